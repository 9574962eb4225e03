/*
 * Runs the part of the set-up that depends on the player's language, between SetUpScene and the
 * title. LoadStart puts everything in the loading queue, Loading drives the loader and reports
 * when it has finished, and LoadEnd makes the loaded texts and atlases usable. Then it brings the
 * player's data in order and asks for the title. The lists above the methods decide what is
 * queued, so a screen, panel or effect is added there and not in the methods.
 */
using Mossbell.Engine;
using static Mossbell.Game.CEffectDefine;
using static Mossbell.Game.DefineResource;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

public sealed class SetUpBundleScene : Component
{
    protected override void OnCreate() => new SetUpBundleSceneManager().Regist();
}

/// <summary>Loads the texts of the player's language and what all later scenes share, and makes a new game where there is none.</summary>
public sealed class SetUpBundleSceneManager : SceneBase
{
    public override void Init() => UIManager.CreateBaseUI();

    /// <summary>
    /// Used twice: LoadStart queues these atlases and LoadEnd sets up the same ones, so an entry
    /// added here takes part in both steps.
    /// </summary>
    static readonly UI_ATLAS[] atlases = [UI_ATLAS.COMMON, UI_ATLAS.ICON_ITEM, UI_ATLAS.ICON_FURNITURE, UI_ATLAS.ICON_FIELD_CATEGORY, UI_ATLAS.ICON_ETC];

    static readonly UI_CALL_DEFINITION[] screens =
    [
        UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW, UI_CALL_DEFINITION.INFORMATION, UI_CALL_DEFINITION.OBTAIN_WINDOW, UI_CALL_DEFINITION.OBTAIN_10_WINDOW,
        UI_CALL_DEFINITION.LEVEL_UP, UI_CALL_DEFINITION.LOVE_LEVEL_UP, UI_CALL_DEFINITION.CHOICES, UI_CALL_DEFINITION.SORT_FILTER,
        UI_CALL_DEFINITION.RULE, UI_CALL_DEFINITION.TUTORIAL_POP, UI_CALL_DEFINITION.SPIRIT_STATUS, UI_CALL_DEFINITION.ITEM_SHOPPING, UI_CALL_DEFINITION.SPIRIT_TOP,
        UI_CALL_DEFINITION.ITEM_CONFIRMATION, UI_CALL_DEFINITION.ITEM_HINT, UI_CALL_DEFINITION.QUEST_STATUS, UI_CALL_DEFINITION.PHOTO, UI_CALL_DEFINITION.CONFIGURATION,
    ];

    static readonly string[] panels =
    [
        PATH_PREFAB_UI_COMMON + "UI_Transition_01", PATH_PREFAB_UI_COMMON + "UI_Window_RightSide", PATH_PREFAB_UI_COMMON + "UI_Button_Return",
        PATH_PREFAB_UI_COMMON + "UI_Button_Skip", PATH_PREFAB_UI_COMMON + "UI_Button_World", PATH_PREFAB_UI_COMMON + "UI_MenuBar",
        PATH_PREFAB_UI_COMMON + "UI_StatusBar", PATH_PREFAB_UI_COMMON + "UI_LevelUp", PATH_PREFAB_UI_COMMON + "UI_LevelUpStatus",
        PATH_PREFAB_UI_HELP + "UI_Tutorial_Cover", PATH_PREFAB_UI_HELP + "UI_Tutorial_Arrow",
        PATH_PREFAB_UI_SPIRIT + "UI_PopUp_Name", PATH_PREFAB_UI_SPIRIT + "UI_Spirit_StatusMini", PATH_PREFAB_UI_SPIRIT + "UI_Button_SpiritIcon",
        PATH_PREFAB_UI_SPIRIT + "UI_Button_EvolutionItem",
    ];

    static readonly EFFECT_ENUM[] effects =
    [
        EFFECT_ENUM.TOUCH_START, EFFECT_ENUM.TOUCH_FOLLOW, EFFECT_ENUM.UI_LEVEL_UP, EFFECT_ENUM.UI_LOVE_LEVEL_UP, EFFECT_ENUM.UI_STATUS_UP,
        EFFECT_ENUM.UI_POWER_UP_NORMAL, EFFECT_ENUM.UI_POWER_UP_SPECIAL, EFFECT_ENUM.UI_EVOLUTION,
    ];

    public override void LoadStart()
    {
        // The language must be settled by now. LoadEnd reads the same value again, so a change in
        // between would set up texts other than those queued here.
        BinaryDataSetter.LoadText(GameMain.LANGUAGE);
        ResourceLoader.ResourceLoaderCharacter.LoadCharacterResources(CCharacterDefine.GetData(CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId, RESOURCE_CATEGORY.COMMON);
        LoadShortSkills();
        foreach (var atlas in atlases) UIManager.AtlasManager.LoadStart(atlas);
        foreach (var screen in screens) UIManager.Load(screen);
        foreach (var panel in panels) ResourceLoader.Load(panel, RESOURCE_CATEGORY.UI);
        foreach (var effect in effects) EffectResourceManager.Load(effect, RESOURCE_CATEGORY.UI);
        // For the SET_UP scene this puts the sounds into the COMMON category rather than TEMP.
        SoundResourceManager.Load(CSceneData.SCENE.SET_UP);
    }

    /// <summary>The actions that stand for those of skills when the player skips them.</summary>
    static void LoadShortSkills()
    {
        // Without a table the loop has nothing to go through, and no actions are queued.
        foreach (var skip in CSkillActionSkipData.mSkillActionSkipDataStructDic?.Values ?? [])
        {
            // A negative id means that the row has no action of this kind, while 0 is a valid id.
            // The two checks are independent, so a row can queue both actions, one or none.
            if (skip.mCharacterActionTimeId >= 0) ActionManager.Load(CCharacterActionTimeData.GetData(skip.mCharacterActionTimeId).mResourcePath1, RESOURCE_CATEGORY.COMMON);
            if (skip.mMonsterActionTimeId >= 0) ActionManager.Load(CMonsterActionTimeData.GetData(skip.mMonsterActionTimeId).mResourcePath, RESOURCE_CATEGORY.COMMON);
        }
    }

    public override bool Loading()
    {
        // Each call pushes the loader on before asking it. The answer covers the loader as a
        // whole, not just what this scene has queued.
        ResourceLoader.UpdateInHaste();
        return ResourceLoader.IsEndAll();
    }

    public override void LoadEnd()
    {
        // Must wait until Loading has reported the end, since texts and atlases are set up from
        // what was loaded.
        BinaryDataSetter.SetupText(GameMain.LANGUAGE);
        foreach (var atlas in atlases) UIManager.AtlasManager.Setup(atlas);
        // Relies on the player object that SetUpScene finds or creates; this scene can't run
        // without it.
        PreparePlayer(PlayerManager.GetPlayerDataManager()!);
        SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE);
    }

    /// <summary>
    /// A player who fails either check gets new data and the default number of tickets. An existing
    /// one has old lottery tickets exchanged instead, so the two grants exclude each other.
    /// </summary>
    static void PreparePlayer(PlayerDataManager player)
    {
        if (!player.CheckPlayerData() || !player.IsInitialized())
        {
            player.CreatePlayerData();
            player.AddItemList([new() { item_id = DefineItem.ITEM_ID_TICKET_NEW, num = DefineItem.TICKET_DEFAULT_NUM }]);
        }
        else if (player.GetLotteryTicketOld() is > 0 and var tickets)
        {
            // Exchanges one for one: 7 old tickets become 7 items. Setting the old count to 0
            // afterwards keeps the next start from granting them again.
            player.AddItemList([new() { item_id = DefineItem.ITEM_ID_TICKET_NEW, num = tickets }]);
            player.SetLotteryTicket(0);
        }
    }
}
