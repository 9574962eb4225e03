/*
 * Leads from the title screen into the town through a state machine. Initialize builds the states,
 * the camera, the background and the screen; UpdateGame then runs the handler of the current
 * state. Each SetState method tells the screen controller or window what to show and which
 * callback leads on, then asks for the state. A first start goes through WARNING, GAME_LOGO, WAIT
 * and RULE, a later one through GAME_LOGO and WAIT, and both end in StartGame and ChangeScene.
 * OTHER_UI holds the title still while another window is open.
 */
using System.Collections;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// The way from the logo into the game: on the very first start past a warning page and the rules, later with one tap.
/// </summary>
public sealed class TitleGameManager : Component
{
    public enum TITLE_STATE { NONE = -1, WARNING = 0, GAME_LOGO = 2, WAIT = 3, RULE = 4, OTHER_UI = 5 }

    public const string CameraPath = DefineResource.PATH_PREFAB_TITLE + "TitleMainCamera";
    public const string BackgroundPath = DefineResource.PATH_PREFAB_TITLE + "pre_title_bg_000_002";
    public const string ScreenPath = DefineResource.PATH_PREFAB_UI_TITLE + "UI_Title";

    /// <summary>
    /// Null until Initialize has run; State and UpdateGame need it.
    /// </summary>
    StateManager<TITLE_STATE>? mStateManager;
    PlayerDataManager mPlayerDataManager = null!;
    UITitleController mUITitleController = null!;
    bool mIsFirstStart;

    static int TitleMusic => CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_TITLE).mSoundBgmResourceId;

    public TITLE_STATE State => mStateManager!.GetStateEnum();

    public void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mPlayerDataManager.SetConfigurationParam(mPlayerDataManager.GetConfigurationParam());
        // Read once: this object keeps to it even after StartGame has set the stored flag.
        mIsFirstStart = !mPlayerDataManager.IsStarted();

        // A second Initialize keeps the state machine and its handlers, and just asks for the
        // first state again further down.
        if (mStateManager is null)
        {
            mStateManager = new();
            mStateManager.Initialize();
            mStateManager.RegistState(TITLE_STATE.WARNING, ProcessWarning);
            mStateManager.RegistState(TITLE_STATE.GAME_LOGO, ProcessGameLogo);
            mStateManager.RegistState(TITLE_STATE.WAIT, ProcessWait);
            mStateManager.RegistState(TITLE_STATE.RULE, ProcessRule);
            mStateManager.RegistState(TITLE_STATE.OTHER_UI, ProcessOtherUI);
            // The logo's handler would take a tap that ends just now for the warning page's own.
            mStateManager.SetInitState(mIsFirstStart ? TITLE_STATE.WARNING : TITLE_STATE.GAME_LOGO);
        }

        if (ResourceLoader.GetDataAsSceneObject(CameraPath)?.Instantiate(Object) is { } camera)
        {
            camera.GetOrAdd<CameraAspectRatioController>();
            camera.Name = "Main Camera";
        }
        if (ResourceLoader.GetDataAsSceneObject(BackgroundPath)?.Instantiate(Object) is { } background) background.Name = "Title_BG";
        // A missing camera or background is skipped, but the controller needs an object to sit on,
        // so an empty one takes the screen's place.
        var screen = ResourceLoader.GetDataAsSceneObject(ScreenPath)?.Instantiate(UIManager.GetMaskPanel()) ?? new SceneObject("UI_Title", UIManager.GetMaskPanel(), true);
        screen.Name = "UI_Title";
        mUITitleController = screen.Add<UITitleController>();
        mUITitleController.Initialize();

        // Comes after the controller is initialized, since both methods call it.
        if (mIsFirstStart) SetStateWarning(); else SetStateGameLogo();
        TownCharacterManager.mIsChangeVillager = true;
        TownCharacterManager.ClearHomeInfoRecheck();
    }

    public void UpdateGame() => mStateManager!.Update();

    // ---- entering states ----

    public void SetStateWarning()
    {
        mUITitleController.SetStateWarning();
        // No callback here: the OK button is what leads on to the logo.
        mUITitleController.SetFuncNext(null);
        mUITitleController.SetFuncButtonWarningOK(SetStateGameLogo);
        mStateManager!.SetNextState(TITLE_STATE.WARNING);
    }

    public void SetStateGameLogo()
    {
        mUITitleController.SetStateGameLogo();
        // The logo can end in two ways, through this callback or through a tap in ProcessGameLogo.
        // Both start the title music without a fade and go on to WAIT.
        mUITitleController.SetFuncNext(() =>
        {
            SetStateWait();
            SoundManager.PlayBGM(TitleMusic, 0);
        });
        mStateManager!.SetNextState(TITLE_STATE.GAME_LOGO);
    }

    public void SetStateWait()
    {
        mUITitleController.SetStateWait();
        // Drops the logo's callback, which would otherwise still be set after a tap has cut the
        // logo short.
        mUITitleController.SetFuncNext(null);
        mStateManager!.SetNextState(TITLE_STATE.WAIT);
        // Must come last: it asks for OTHER_UI in place of the WAIT just requested, and in the
        // other order WAIT would be the final request.
        if (mPlayerDataManager.IsProgressLost) TellOfLostProgress();
    }

    void TellOfLostProgress()
    {
        // Cleared before the window opens, because closing it leads back to SetStateWait, which
        // would tell the player again.
        mPlayerDataManager.IsProgressLost = false;
        UIManager.Tell(UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_PROGRESS_LOST, GameMain.LANGUAGE), SetStateWait);
        SetStateOtherUI();
    }

    public void SetStateRule()
    {
        if ((UIManager.Open(DefineUI.UI_CALL_DEFINITION.RULE) as UIRuleManager)?.GetRuleController() is { } rule)
        {
            rule.Open();
            rule.SetFuncOK(StartGame);
            // Closing without OK goes back to WAIT. It is still a first start, so the next tap
            // opens the rules again.
            rule.SetFuncClose(() =>
            {
                SetStateWait();
                UIManager.Close(DefineUI.UI_CALL_DEFINITION.RULE);
            });
        }
        mStateManager!.SetNextState(TITLE_STATE.RULE);
    }

    /// <summary>
    /// The handler of this state does nothing, so taps meant for a window don't start the game.
    /// Whoever enters it must lead back with SetStateWait, as the windows opened in this class do.
    /// </summary>
    public void SetStateOtherUI() => mStateManager!.SetNextState(TITLE_STATE.OTHER_UI);

    // ---- states ----

    void ProcessWarning() { }
    void ProcessRule() { }
    void ProcessOtherUI() { }

    void ProcessGameLogo()
    {
        if (!InputManager.IsClick(0)) return;
        // Ends the logo's sound, which could otherwise run on over the music.
        SoundManager.StopSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LOGO);
        SoundManager.PlayBGM(TitleMusic, 0);
        SetStateWait();
    }

    void ProcessWait()
    {
        if (!InputManager.IsClick(0)) return;
        // The rules have to be accepted on a first start; later a tap goes straight into the game.
        if (!mIsFirstStart) { StartGame(); return; }
        SetStateRule();
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN);
    }

    // ---- into the game ----

    public void StartGame()
    {
        // On a first start this is reached through OK in the rules, so leaving the title earlier
        // doesn't set the flag here.
        if (mIsFirstStart) mPlayerDataManager.SetStartedFlag(true);
        ChangeScene();
    }

    /// <summary>Brings the stored state up to the content of today, then enters the town.</summary>
    public void ChangeScene()
    {
        var player = mPlayerDataManager;
        player.SetChallengingStageId(-1);
        player.SetDestTownId(0);
        player.CheckAddQuest();
        player.CheckAddRequest();
        player.CheckSettleHome();
        player.CheckAddCharacter(false, -1);
        // Follows CheckAddQuest, because it corrects a quest the player already holds and should
        // see one added there.
        CheckTutorial();
        // Catches a level above the maximum as well as one exactly at it; in both cases the
        // experience goes back to 0.
        if (player.GetLevel() >= DefineCommon.PLAYER_LEVEL_MAX)
        {
            player.SetLevel(DefineCommon.PLAYER_LEVEL_MAX);
            player.SetExp(0);
        }
        player.DiscoverAllRecipe();
        player.LimitItemList();
        player.CheckInvalidItem();
        player.SetReplaySpiritTalkFlag(false);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_02);
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
    }

    /// <summary>Puts the tutorial quest on the step after the last tutorial that was finished.</summary>
    public void CheckTutorial()
    {
        int id = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_HOKORA).mQuestId;
        var quest = mPlayerDataManager.GetQuestParamById(id);
        // An answer with a different id isn't this quest. Quests that are neither running nor
        // achieved, such as completed ones, stay untouched.
        if (quest.mQuestId != id || quest.mStatus is not (CQuestEnum.QUEST_STATUS.QUEST_RUNNING or CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED)) return;

        bool Done(CTutorialData.TUTORIAL_TYPE tutorial) => mPlayerDataManager.IsTutorialComplete(tutorial);
        // The first unfinished tutorial in this order decides. With HOKORA_01 done and FARM_01
        // open the result is 30, even if MINE_01 is done; with all three done it is 70.
        int progress =
            !Done(CTutorialData.TUTORIAL_TYPE.TUTORIAL_HOKORA_01) ? 10 :
            !Done(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FARM_01) ? 30 :
            !Done(CTutorialData.TUTORIAL_TYPE.TUTORIAL_MINE_01) ? 50 : 70;
        // With not even the first tutorial done, the quest also goes back from running or achieved
        // to enabled.
        if (progress == 10) mPlayerDataManager.SetQuestStatusById(id, CQuestEnum.QUEST_STATUS.QUEST_ENABLE);
        mPlayerDataManager.SetQuestProgressById(id, progress);
    }

    // ---- for support and development ----

    /// <summary>Asks before the help page opens in the browser.</summary>
    public void OpenQuestion() => UIManager.AskForSite(CLinkUrl.LINK_ENUM.FAQ_SITE, SetStateWait);

    public void SetEventSkip()
    {
        // Goes through a copy, so that a status change which alters the list can't break the loop.
        foreach (var quest in mPlayerDataManager.GetListQuest().ToArray()) mPlayerDataManager.SetQuestStatusById(quest.mQuestId, CQuestEnum.QUEST_STATUS.QUEST_DISABLE);
    }

    /// <summary>Completes every open quest, those that lead to it first, one a step.</summary>
    public IEnumerator SetEventAllClear()
    {
        bool english = GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN;
        // Count is read anew each round, so quests that join the end of the list on the way are
        // reached too.
        for (int i = 0; i < mPlayerDataManager.GetListQuest().Count; i++)
        {
            int id = mPlayerDataManager.GetListQuest()[i].mQuestId;
            var quest = CQuestData.GetData(id);
            // The chapter depends on the language; quests whose chapter doesn't exist are passed
            // over here.
            if (IsComplete(id) || !PlayerDataManager.ExistChapter(english ? quest.mChapterIdEn : quest.mChapterId)) continue;
            // Climbs from the nearest leading quest to the farthest, until an id is negative. If 3
            // is led by 2 and 2 by 1, the order is 2, 1 and then 3.
            for (var at = quest; at.mLeadQuestID >= 0; at = CQuestData.GetData(at.mLeadQuestID)) yield return Complete(at.mLeadQuestID);
            yield return Complete(id);
        }

        bool IsComplete(int id) => mPlayerDataManager.GetQuestParamById(id).mStatus == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE;

        // Sets the status once, then waits step by step until it reads back as complete, so that
        // the next quest isn't begun before this one is done.
        IEnumerator Complete(int id)
        {
            if (IsComplete(id)) yield break;
            mPlayerDataManager.SetQuestStatusById(id, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
            while (!IsComplete(id)) yield return null;
        }
    }
}
