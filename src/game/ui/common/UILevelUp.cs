/*
 * Shows the new level and up to four values that changed, old beside new. SetHp and its siblings
 * pass an icon, a name and both numbers to SetStatus, which fills the first hidden line, so the
 * order of the calls is the order on the screen. Whether a line is taken is recorded only by its
 * being active, so ResetStatus has to run before a new set of values. Open adds just the effect
 * and the sound.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.CUiEtcAtlasData;
using static Mossbell.Game.CUiEtcAtlasData.ICON_ETC;

namespace Mossbell.Game;

/// <summary>The player's new level, and what has grown with it.</summary>
public sealed class UILevelUpManager() : UIScreen<UILevelUpController>()
{
    public UILevelUpController? GetLevelUpController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_LevelUp")]
public sealed class UILevelUpController : UIPart
{
    /// <summary>
    /// Its paths count from the Status node that mListStatus binds it to, and the bare At is that
    /// node.
    /// </summary>
    public sealed class StatusParam
    {
        [At] public SceneObject mRootObject = null!;
        [At("Sprite_Base_Icon/Icon_StatusCategory")] public Image mImageStatusCategory = null!;
        [At("Text_Status")] public Text mTextStatusName = null!;
        [At("Sprite_Base_PreNum/Text_PreNum")] public Text mTextParamPre = null!;
        [At("Sprite_Base_PostNum/Text_PostNum")] public Text mTextParamPost = null!;
    }

    [At] Animator mAnimator = null!;
    [At("Leve/Text_Level")] Text mTextLevel = null!;
    [At("Status_{01..04}")] StatusParam[] mListStatus = null!;

    public override void Initialize() => ResetStatus();

    public void Open()
    {
        UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LEVEL_UP, Object);
        UIManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LEVELUP_PLAYER);
    }

    public void ResetStatus() { foreach (var status in mListStatus) status.mRootObject.SetActive(false); }

    public void SetLevel(int new_level) => mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + new_level;

    public void SetHp(int hp_pre, int hp_post) => SetStatus(ICON_STATUS_HP, UI_TEXT_HP, hp_pre, hp_post);
    public void SetAttackPower(int pre, int post) => SetStatus(ICON_STATUS_ATK, UI_TEXT_ATTACK_POWER, pre, post);
    public void SetDefencePower(int pre, int post) => SetStatus(ICON_STATUS_DEF, UI_TEXT_DEFENCE_POWER, pre, post);
    public void SetSpiritPower(int pre, int post) => SetStatus(ICON_STATUS_COST, UI_TEXT_COST_02, pre, post);

    /// <summary>In the next free line. What stays as it was takes none.</summary>
    void SetStatus(ICON_ETC icon, COMMON_UI_TEXT name, int pre, int post)
    {
        // With HP 100 to 110, attack 20 to 20 and defence 15 to 17, HP takes the first line,
        // defence the second and attack none.
        if (pre == post) return;
        // Find gives null once all four lines are active. A fifth change is then logged and left
        // out, and the four before it stay.
        if (Array.Find(mListStatus, static s => !s.mRootObject.IsActive) is not { } status)
        {
            SystemLog.OutputLogError("パラメータ変化の表示枠が足りません.");
            return;
        }
        // Also marks the line as taken, so that the next call moves on to the one after it.
        status.mRootObject.SetActive(true);
        status.mImageStatusCategory.SetEtc(icon);
        status.mTextStatusName.Value = UIManager.GetCommonUIText(name);
        status.mTextParamPre.Value = pre.ToString();
        status.mTextParamPost.Value = post.ToString();
    }

    /// <summary>Everything is there; the player may go on.</summary>
    public bool IsWait() => mAnimator.NormalizedTime >= 1;
}
