/*
 * Shows a popup with a villager's icon and the names of the old and the new level of fondness.
 * Whoever opens the screen fetches the controller, calls Open for the effect and sound, fills in
 * icon and levels, and waits for IsWait before closing.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A villager has become fonder of the player.</summary>
public sealed class UILovelityLevelUpManager() : UIScreen<UILovelityLevelUpController>()
{
    public UILovelityLevelUpController? GetLevelUpController() => Controller;

    /// <summary>
    /// The tutorial is asked for after the popup has gone.
    /// </summary>
    public override void Close()
    {
        base.Close();
        TutorialManager.OpenOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_LOVELITY_01);
    }
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_LoveLevelUp")]
public sealed class UILovelityLevelUpController : UIPart
{
    [At] Animator mAnimator = null!;
    [At("LevelUpStatus/Villager_01/MaskVillager/Icon_Villager")] Image IconVillager1 = null!;
    [At("LevelUpStatus/LoveLevel/PreLoveLevel/Text_PreLevel")] Text mTextPreLevel = null!;
    [At("LevelUpStatus/LoveLevel/PostLoveLevel/Text_PostLevel")] Text mTextPostLevel = null!;

    public void Open()
    {
        UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LOVE_LEVEL_UP, Object);
        UIManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LEVELUP_LOVERITY);
    }

    public void SetCharacterIcon(int character_id) => IconVillager1.SetCharacter(character_id);

    public void SetLevelUp(int past_level, int post_level)
    {
        mTextPreLevel.Value = RelationOf(past_level);
        mTextPostLevel.Value = RelationOf(post_level);
    }

    /// <summary>
    /// Turns a level number into the relation's name from the text table; the love gauge uses it
    /// too, so both show the same wording.
    /// </summary>
    public static string RelationOf(int level) => CCharacterLovelityNameText.GetData(level).mCharacterLovelityName;

    /// <summary>Everything is there; the player may go on.</summary>
    public bool IsWait() => mAnimator.NormalizedTime >= 1;
}
