/*
 * Creates the town's managers, connects them through callbacks and drives them step by step.
 * LoadResource requests what they need, Initialize builds the town once loading has ended, and
 * Execute then runs at each step; the three must come in that order. The managers don't call one
 * another's screens directly: shops, talks and building events get delegates that lead back here.
 * mStateManager decides whether taps are read, while the managers are updated in every state.
 */
using Mossbell.Engine;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>
/// The town, where the player comes home to: it owns everything that is in it and ties it together. While a screen is
/// open it waits.
/// </summary>
public sealed partial class MyTownManager : Component
{
    /// <summary>
    /// InitializeStates registers a handler for every value, so a new state needs its line there
    /// too.
    /// </summary>
    public enum MYTOWN_STATE { INFO, NORMAL, WAITING_UI, TALKING, DURING_FADEIN, DURING_FADEOUT }

    const string MainCamera = PATH_PREFAB_MYTOWN + "MyTownMainCamera", FrontCamera = PATH_PREFAB_MYHOME + "MyHomeFrontCamera";

    readonly StateManager<MYTOWN_STATE> mStateManager = new();
    /// <summary>
    /// Set by LoadResource and used from Initialize onwards.
    /// </summary>
    PlayerDataManager mPlayerDataManager = null!;

    readonly TownGenerate mTownGenerate = new();
    readonly TownCharacterManager mCharacterManager = new();
    readonly TownLoginBonusManager mTownLoginBonusManager = new();
    /// <summary>
    /// Made by mTownGenerate while loading and fetched in Initialize. Until then this field is
    /// null, as are the ground, the placement and the cameras.
    /// </summary>
    TownBuildingManager mBuildingManager = null!;
    LayoutObjectPlacement mLayoutObjectPlacement = null!;
    Transform mGroundTransform = null!;

    SceneObject mMainCamera = null!, mFrontCamera = null!;
    MyTownCameraController mCameraController = null!;
    EventCameraController mEventCameracontroller = null!;
    SceneObject mEventUIManager = null!;
    EventFadeController mEventFadeController = null!;

    readonly CarpenterWindowManager mCarpenterWindowManager = new();
    readonly ItemShopWindowManager mItemShopWindowManager = new();
    readonly FurnitureShopWindowManager mFurnitureShopWindowManager = new();
    readonly FurnitureColorChangeWindowManager mFurnitureColorChangeWindowManager = new();
    readonly LotteryShopWindowManager mLotteryShopWindowManager = new();
    readonly SimbolWindowManager mSimbolWindowManager = new();
    readonly CommonTalkEventManager mCommonTalkEventManager = new();
    readonly TownBuildingEventManager mBuildingEventManager = new();

    public CommonTalkEventManager GetCommonTalkEventManager() => mCommonTalkEventManager;
    public TownCharacterManager GetTownCharacterManager() => mCharacterManager;
    /// <summary>
    /// The HUD's button callbacks compare this with NORMAL before they act.
    /// </summary>
    public MYTOWN_STATE State => mStateManager.GetStateEnum();

    // ---- loading ----

    public void LoadResource()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        ResourceLoader.Load(MainCamera);
        ResourceLoader.Load(FrontCamera);
        LoadHud();
        // Goes before the characters, who are given GetTownProgressEnum: that method reads player
        // data which TownGenerate fetches in its own LoadResource.
        mTownGenerate.LoadResource(Transform);
        mCharacterManager.LoadResource(mTownGenerate.GetTownProgressEnum);
        mCarpenterWindowManager.LoadResource();
        mItemShopWindowManager.LoadResource();
        mFurnitureShopWindowManager.LoadResource();
        mFurnitureColorChangeWindowManager.LoadResource();
        mLotteryShopWindowManager.LoadResource();
        mSimbolWindowManager.LoadResource();
        SoundResourceManager.Load(CSceneData.SCENE.MYTOWN);
        mCommonTalkEventManager.LoadResource();
        mBuildingEventManager.LoadResource();
    }

    // ---- building ----

    public void Initialize()
    {
        InitializeStates();
        // The clock is read once, in UTC ticks, and the same value goes to the buildings and to
        // the carpenter, so both reckon from the same moment.
        long now = TimeManager.Source.GetUtcNow().Ticks;
        // The destination is used up here: it is read, then set back to HOME. Someone sent to the
        // carpenter arrives there once, and the next arrival is at home unless a new destination
        // has been set.
        mTownData = CTownData.GetData(mPlayerDataManager.GetDestTownId());
        mPlayerDataManager.SetDestTownId((int)CTownData.TOWN_AREA.HOME);

        mBuildingManager = mTownGenerate.GetTownBuildingManager();
        // The callbacks are in place before mTownGenerate.Initialize, because that call
        // initializes the building manager, which may already need them.
        mBuildingManager.SetAppearBuildingFunc(mCharacterManager.ResumptionDwarf);
        mBuildingManager.SetNotifyCarpenterLevelFunc(mCharacterManager.ChangeDwarfInfomation);
        mBuildingManager.SetOpenShortcutTimeFunc(OpenShortcutTime);
        mTownGenerate.Initialize(false, now);
        // The ground is instantiated by the call above, so it can't be fetched earlier. Cameras,
        // characters and the camera anchors come after it.
        mGroundTransform = mTownGenerate.GetGroundTransform();
        mLayoutObjectPlacement = mTownGenerate.GetLayoutObjectPlacement();

        mTownLoginBonusManager.Initialize();
        // With no login bonus to show, BeginFreePlay is called instead.
        mTownLoginBonusManager.SetFuncNoLoginBonus(BeginFreePlay);
        SetupDictionaryCameraAnchor();
        InitializeCameras();
        mCharacterManager.Initialize(mGroundTransform, mTownGenerate.IsActivatedBuilding);
        // From here on methods of mBuildingManager are handed out as delegates. They are bound to
        // the object at this moment, so the field must already be set.
        InitializeShops(now);
        InitializeHud();
        mCommonTalkEventManager.Initialize(mCarpenterWindowManager.SetCarpenterMapSettleInEvent, mBuildingManager.SetBuilding, CheckGetSymbolLayoutObject);
        mBuildingEventManager.Initialize();
        mBuildingEventManager.mCharacterActiveDelegate = mCharacterManager.SetActiveAllCharacter;
        // Lets a building event clear the HUD away and bring it back without knowing its parts.
        mBuildingEventManager.mEnableAlwaysUIDelegate = SetEnableAlwaysUI;

        SetCameraPos(mTownData.mTOWN_AREA);
        // The town's tune starts before CheckOpenUI, which may fade to a shop's. The other way
        // round, the town would play inside the shop.
        SoundManager.PlayBGM(TownMusic, 0);
        // Entering a shop locks the camera and the buttons, so both must exist by now.
        CheckOpenUI(mTownData.mTOWN_AREA);
        // Comes last: when a quest is replayed it puts the state to WAITING_UI, and nothing after
        // it in this method changes that.
        InitializeMenu();
    }

    void InitializeStates()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(MYTOWN_STATE.INFO, ProcessInfo);
        mStateManager.RegistState(MYTOWN_STATE.NORMAL, ProcessNormal);
        // Does nothing on purpose. While a screen is open neither taps nor a change of town are
        // looked at, yet Execute goes on updating the windows.
        mStateManager.RegistState(MYTOWN_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(MYTOWN_STATE.TALKING, ProcessTalking);
        mStateManager.RegistState(MYTOWN_STATE.DURING_FADEIN, ProcessFadeIn);
        mStateManager.RegistState(MYTOWN_STATE.DURING_FADEOUT, ProcessFadeOut);
        mStateManager.SetInitState(MYTOWN_STATE.INFO);
    }

    void InitializeCameras()
    {
        mMainCamera = Make(MainCamera, "Main Camera");
        // The main camera carries two controllers, one for events and one for free play. Both work
        // from the ground's transform, so the ground must have been built.
        mEventCameracontroller = mMainCamera.GetOrAdd<EventCameraController>();
        mEventCameracontroller.Initialize();
        mEventCameracontroller.InitializePosition();
        mEventCameracontroller.SetGroundTransform(mGroundTransform);
        mCameraController = mMainCamera.GetOrAdd<MyTownCameraController>();
        mCameraController.Initialize(mGroundTransform);
        mEventCameracontroller.InitializeSize();

        mEventUIManager = new SceneObject("EventUIManager", Object);
        mEventFadeController = new SceneObject("EventFadeController", Object).Add<EventFadeController>();
        mEventFadeController.Initialize();
        EffectManager.SetCamera(mMainCamera);

        mFrontCamera = Make(FrontCamera, "Front Camera");
        // The front camera follows the main one, which therefore has to be made first.
        mFrontCamera.GetOrAdd<TrackingCamera>().Initialize(mMainCamera);
        mLayoutObjectPlacement.mCameraController = mCameraController;

        // Expects the template at path to be loaded. Both cameras hang below this object and get
        // the same control of their aspect ratio.
        SceneObject Make(string path, string name)
        {
            var camera = ResourceLoader.GetDataAsSceneObject(path)!.Instantiate(Object);
            camera.Name = name;
            camera.GetOrAdd<CameraAspectRatioController>();
            return camera;
        }
    }

    void InitializeShops(long now)
    {
        // Developing a building also lays out the outer lanes anew, after the building itself is
        // done. The other building work goes straight to mBuildingManager.
        mCarpenterWindowManager.Initialize(
            anchor =>
            {
                mBuildingManager.DevelopBuilding(anchor);
                mTownGenerate.SetupGround();
            },
            mBuildingManager.ExtendBuilding, mBuildingManager.RelocateBuilding, mBuildingManager.Rebuilding, StartBuildEvent,
            () => ChangeTownInUI(DefineScene.SCENE.MYTOWN, 0, 0, DefineSanctuary.SANCTUARY_DISTRICT.NONE), () => Leave(BUILDING_CATEGORY.CARPENTER, ResumptionCarpenterAndFurniture), now);
        mItemShopWindowManager.Initialize(() => Leave(BUILDING_CATEGORY.SHOP, Resumption));
        mFurnitureShopWindowManager.Initialize(() => Leave(BUILDING_CATEGORY.FURNITURE, ResumptionCarpenterAndFurniture));
        mFurnitureColorChangeWindowManager.Initialize(() => Leave(BUILDING_CATEGORY.PAINT, Resumption));
        mLotteryShopWindowManager.Initialize(() => Leave(BUILDING_CATEGORY.LOTTERY, Resumption));
        // Leaving without a choice just resumes. With a choice the symbol is placed before the
        // data is saved, so the save comes after the change.
        mSimbolWindowManager.Initialize(Resumption, (id, _) =>
        {
            Resumption();
            mLayoutObjectPlacement.PlaceSymbol(id);
            mPlayerDataManager.SavePlayerData();
        });

        // Resumes first and looks for a closing event second. Resumption asks for NORMAL and
        // enables the buttons, so run last it would override what an event had just set up.
        static void Leave(BUILDING_CATEGORY shop, Action resume)
        {
            resume();
            EventOccurrenceManager.CheckBuildingCloseEvent(shop, SceneStateManager.GetSceneLevel());
        }
    }

    /// <summary>Shows how the carpenter's people set to work.</summary>
    public void StartBuildEvent(TownBuildingEventManager.StartDelegate? end_fade_wait_func, TownBuildingEventManager.EndDelegate? end_func)
    {
        (mBuildingEventManager.mStartDelegate, mBuildingEventManager.mEndDelegate) = (end_fade_wait_func, end_func);
        // Both delegates are replaced before the event starts, so it can't call those of an
        // earlier one. A null clears the old delegate.
        mBuildingEventManager.StartEvent();
    }

    // ---- each step ----

    public void Execute()
    {
        // The state goes first, so a window opened by a tap gets its first update in the same
        // step. The updates below don't depend on the state.
        mStateManager.Update();
        mLayoutObjectPlacement.Execute();
        mCarpenterWindowManager.Update();
        mItemShopWindowManager.Update();
        mFurnitureShopWindowManager.Update();
        mFurnitureColorChangeWindowManager.Update();
        mLotteryShopWindowManager.Update();
        mSimbolWindowManager.Update();
        mBuildingManager.Update();
        mCharacterManager.Update();
        mTownGenerate.UpdateSymbolSEVolume();
        mCommonTalkEventManager.Update();
        mBuildingEventManager.Update();
        CheckOgre();
    }
}
