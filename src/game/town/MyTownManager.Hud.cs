/*
 * Puts the bars and buttons over the town and switches them off and on as screens, talks and
 * events come and go. LoadHud requests the templates while the scene loads; InitializeHud and
 * InitializeMenu later set up the parts and wire their callbacks, so loading must have ended by
 * then. SetWaittingUI and Resumption are a pair: one hands the player to a screen, the other takes
 * them back, and both move camera, buttons and mStateManager together. SetEnableAlwaysUI hides or
 * shows the parts and leaves the state to its caller.
 */
using Mossbell.Engine;
using static Mossbell.Game.CQuestEnum.QUEST_STATUS;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

// What lies over the town while the player is free, and what becomes of it when a screen opens.
public sealed partial class MyTownManager
{
    UIMenuBarController mUIMenuBarController = null!;
    UIStatusBarController mUIStatusBarController = null!;
    UIButtonController mUIButtonControllerWorld = null!;
    UIButtonSetSymbolController mUIButtonSetSymbolController = null!;
    UIButtonSpiritTalkController mUIButtonSpiritTalkController = null!;

    static int TownMusic => CMapCategoryData.GetData(CMapCategoryData.MAP_CATEGORY.MAP_TOWN).mSoundBgmResourceId;

    static void LoadHud()
    {
        // These are the three types for which Make is called, and Make takes the template from
        // ResourceLoader without loading it. A new part made that way needs its type in this list
        // too.
        foreach (var part in (Type[])[typeof(UIMenuBarController), typeof(UIButtonSetSymbolController), typeof(UIButtonSpiritTalkController)]) ResourceLoader.Load(UIPart.TemplateOf(part)!.Path);
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING);
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_03);
        // Once the REVIEW_01 tutorial is complete, neither the review screen nor the askers'
        // pictures are needed. Anything added below this return is skipped for those players as
        // well.
        if (PlayerManager.GetPlayerDataManager()!.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.REVIEW_01)) return;
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.REVIEW);
        foreach (var asker in (CCharacterDefine.CHARACTER_ENUM[])[CCharacterDefine.CHARACTER_ENUM.REVIEW_01, CCharacterDefine.CHARACTER_ENUM.REVIEW_02]) UIManager.LoadSpriteCharacterImage(CCharacterDefine.GetData(asker).mCharacterId);
    }

    void InitializeHud()
    {
        var bar = UIManager.GetStatusBar();
        bar.SetActive(true);
        mUIStatusBarController = bar.Get<UIStatusBarController>()!;
        // Opening from the status bar makes the town wait and also destroys mObjectWork if it is
        // still alive; closing is a plain Resumption.
        mUIStatusBarController.SetFuncOpen(() =>
        {
            SetWaittingUI();
            mObjectWork.Alive()?.Destroy();
        });
        mUIStatusBarController.SetFuncClose(Resumption);
        mUIStatusBarController.SetStatus(mPlayerDataManager.GetPlayerData());

        mUIButtonSetSymbolController = Make<UIButtonSetSymbolController>();
        mUIButtonSetSymbolController.SetFuncButton(() =>
        {
            // The button may be tapped while a screen, a talk or a fade is under way. Any state
            // but NORMAL is ignored, so the symbol window doesn't open on top of it.
            if (State != MYTOWN_STATE.NORMAL) return;
            mSimbolWindowManager.SetSimbolShopping();
            SetWaittingUI();
        });
        // The area of arrival decides how the button starts: at PARK with a symbol it is open, at
        // HOME it is closed even if the player has one.
        ShowSymbolButton(mTownData.mTOWN_AREA == CTownData.TOWN_AREA.PARK && mPlayerDataManager.IsHaveSymbol(), true);

        var world = UIManager.GetButtonWorld().Find("Controller/Button")!;
        mUIButtonControllerWorld = world.GetOrAdd<UIButtonController>();
        mUIButtonControllerWorld.Initialize();
        mUIButtonControllerWorld.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        mUIButtonControllerWorld.SetListenerOnClick(static () => SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD));
        world.Find("Text_Button")!.Get<Text>()!.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_WORLD);
        // Comes after the button's own setup, because it may have to switch that button off at
        // once.
        RestrictWorld();

        mUIButtonSpiritTalkController = Make<UIButtonSpiritTalkController>();
        mUIButtonSpiritTalkController.SetFuncButton(() =>
        {
            if (State != MYTOWN_STATE.NORMAL) return;
            // Stored before the scene changes, so the choice is already in the player's data when
            // SPIRIT_TALK starts.
            mPlayerDataManager.SetSpiritTalkId(mUIButtonSpiritTalkController.GetSpiritTalkId());
            SceneStateManager.ChangeScene(DefineScene.SCENE.SPIRIT_TALK);
        });
        CheckSpiritTalk();
    }

    void InitializeMenu()
    {
        mUIMenuBarController = Make<UIMenuBarController>();
        mUIMenuBarController.Initialize(SetWaittingUI, Resumption, ChangeTownInUI, () => mCameraController.SetCameraMoveMode(false), () => mCameraController.SetCameraMoveMode(true), false);
        // The player comes back to the list from which they left; the town has nothing to tell them first.
        mUIMenuBarController.CheckRePlayQuest(() => mStateManager.SetInitState(MYTOWN_STATE.WAITING_UI));
    }

    /// <summary>
    /// Instantiates the template that belongs to T under the mask panel and initializes its
    /// controller. The template must already be loaded, as a missing one isn't handled here.
    /// </summary>
    static T Make<T>() where T : UIPart, new()
    {
        var path = UIPart.TemplateOf(typeof(T))!.Path;
        var part = ResourceLoader.GetDataAsSceneObject(path)!.Instantiate(UIManager.GetMaskPanel());
        // Names the part after the last piece of its path: "A/B/Bar" gives "Bar". Without a slash
        // LastIndexOf gives -1, the range starts at 0 and the whole path is the name.
        part.Name = path[(path.LastIndexOf('/') + 1)..];
        var controller = part.GetOrAdd<T>();
        controller.Initialize();
        return controller;
    }

    void ShowSymbolButton(bool isShown, bool atOnce)
    {
        if (isShown) mUIButtonSetSymbolController.SetAnimationOpen(atOnce);
        else mUIButtonSetSymbolController.SetAnimationClose(atOnce);
    }

    void SetMenuEnable(bool isEnabled) => mUIMenuBarController.SetEnable(isEnabled);

    // ---- waiting and going on ----

    /// <summary>A screen has the player's attention.</summary>
    public void SetWaittingUI()
    {
        // Camera, buttons and state have to stop together. The handler of WAITING_UI is empty, so
        // ProcessNormal no longer reads taps until Resumption undoes all three.
        mCameraController.SetCameraMoveMode(false);
        SetInteractable(false);
        mStateManager.SetNextState(MYTOWN_STATE.WAITING_UI);
    }

    /// <summary>The player is back.</summary>
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        SetInteractable(true);
        // Has to follow SetInteractable(true), which has just enabled the world button even if the
        // story still forbids it.
        RestrictWorld();
        mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
        // Enter fades to a shop's own tune, so the way back has to restore the town's.
        SoundManager.PlayBGM_CrossFade(TownMusic, MusicFade);
    }

    public void ResumptionCarpenterAndFurniture()
    {
        Resumption();
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_DOOR_CLOSE);
    }

    void SetInteractable(bool b)
    {
        mUIButtonControllerWorld.SetInteractable(b);
        mUIButtonSpiritTalkController.SetButtonInteractable(b);
        mUIButtonSetSymbolController.SetButtonInteractable(b);
        SetBarInteractable(b);
    }

    void SetBarInteractable(bool b)
    {
        mUIStatusBarController.SetButtonPhotoInteractable(b);
        mUIStatusBarController.SetButtonConfigurationInteractable(b);
    }

    /// <summary>For a while the story keeps the player in the town.</summary>
    void RestrictWorld()
    {
        // Holds from the completion of TUTORIAL_RESTRICT_START until TUTORIAL_RESTRICT_END reaches
        // QUEST_RUNNING. It can switch the button off but never on; that is left to
        // SetInteractable.
        if (mPlayerDataManager.GetQuestStatus(CQuestEventDefine.QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_START) == QUEST_COMPLETE
            && mPlayerDataManager.GetQuestStatus(CQuestEventDefine.QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_END) < QUEST_RUNNING) mUIButtonControllerWorld.SetInteractable(false);
    }

    /// <summary>Talks and events have the picture to themselves.</summary>
    public void SetEnableAlwaysUI(bool value)
    {
        // Read before the objects are switched, because the answer is needed below to put the
        // button back as it was.
        bool isSymbolShown = mUIButtonSetSymbolController.IsOpenAnimationState();
        mUIMenuBarController.SetActive(value);
        mUIButtonControllerWorld.Object.SetActive(value);
        // An id of -1 means there is no spirit talk to offer, so the button stays hidden even when
        // the rest comes back.
        mUIButtonSpiritTalkController.SetButtonActive(value && mUIButtonSpiritTalkController.GetSpiritTalkId() != -1);
        mBuildingManager.SetActiveBalloonPresent(value);
        mUIButtonSetSymbolController.Object.SetActive(value);
        // A symbol button that was closed before the switch is closed again at once, so showing
        // the other parts doesn't bring it up.
        if (!isSymbolShown) ShowSymbolButton(false, true);
        SetBarInteractable(value);
    }
}
