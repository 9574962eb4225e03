/*
 * Holds the town's sites and the player's state of them, loads what they need and runs later
 * changes through a small state machine. LoadResource comes first: it fetches the player's data,
 * lists the sites and queues their models. Initialize then needs those resources loaded, for it
 * sets up each listed site at once. From then on Update reads the clock and runs the current
 * state, which is WAITING_LOAD only between a call of SetBuilding and the placing of its models.
 */
using Mossbell.Engine;
using static Mossbell.Game.CEffectDefine.EFFECT_ENUM;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>
/// Puts on each of the town's building sites what the player's state says: a building with its people's signboard, or the
/// sign of an empty lot. Later changes appear once their models have loaded.
/// </summary>
public sealed partial class TownBuildingManager
{
    public enum MYTOWN_STATE { NORMAL, WAITING_LOAD }

    /// <summary>
    /// Called while a carpenter's building is set up, thus already within Initialize; set it before
    /// that to hear the first level.
    /// </summary>
    public delegate void NotifyCarpenterLevelDelegate(int building_level);
    public delegate void AppearBuildingDelegate(int anchor_id);
    public delegate void OpenPresentBoxDelegate();

    /// <param name="characterSpecies">Whose signboard to show; -1 for those who live there.</param>
    readonly record struct LoadingBuildingData(int anchorId, int buildingId, int characterSpecies);

    readonly StateManager<MYTOWN_STATE> mStateManager = new();
    /// <summary>
    /// The sites that belong to a town category and have a resource row. LoadResource fills it by
    /// adding, without clearing it first.
    /// </summary>
    readonly List<int> mListAnchorId = [];
    /// <summary>
    /// Changes asked for by SetBuilding, kept until their models can be placed.
    /// </summary>
    readonly List<LoadingBuildingData> mListLoadingBuildingData = [];

    /// <summary>
    /// Set by LoadResource; nearly all questions about a site go through it.
    /// </summary>
    PlayerDataManager mPlayerDataManager = null!;
    /// <summary>
    /// Set by Initialize; the names of the nodes are searched below it.
    /// </summary>
    Transform mGroundTransform = null!;
    /// <summary>
    /// May outlive its object, since clearing a site destroys the post box; so it is asked whether
    /// it is alive before use.
    /// </summary>
    PostObjectController? mPostObjectController;
    UIBalloonPresentController? mUIBalloonPresentController;
    /// <summary>
    /// The furniture site, or -1 as long as LoadResource has found none.
    /// </summary>
    int mGnomeBuildingAnchorId = -1;
    bool mIsInitialized;

    NotifyCarpenterLevelDelegate? mNotifyCarpenterLevelDelegate;
    AppearBuildingDelegate? mAppearBuildingDelegate;
    OpenPresentBoxDelegate? mOpenPresentBoxDelegate;
    Action<int, Action>? mOpenShortcutTime;

    public void SetNotifyCarpenterLevelFunc(NotifyCarpenterLevelDelegate func) => mNotifyCarpenterLevelDelegate = func;
    public void SetAppearBuildingFunc(AppearBuildingDelegate func) => mAppearBuildingDelegate = func;
    public void SetOpenPresentBoxFunc(OpenPresentBoxDelegate func) => mOpenPresentBoxDelegate = func;
    public void SetOpenShortcutTimeFunc(Action<int, Action> func) => mOpenShortcutTime = func;

    public TownBuildingManager()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(MYTOWN_STATE.NORMAL, ProcessNormal);
        mStateManager.RegistState(MYTOWN_STATE.WAITING_LOAD, ProcessWaitingLoad);
        mStateManager.SetInitState(MYTOWN_STATE.NORMAL);
    }

    // ---- loading ----

    public void LoadResource()
    {
        // Must come first, as the loop below asks the player's state about each site.
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        foreach (var path in (string[])[PATH_PREFAB_MYTOWN + "pre_construction", PATH_PREFAB_MYTOWN + "pre_construction_home", PATH_PREFAB_UI_MYTOWN + "UI_Farm_HarvestTime", UIBalloonPresentController.TemplatePath]) ResourceLoader.Load(path);
        foreach (var effect in (CEffectDefine.EFFECT_ENUM[])[COMPLETE_CONSTRUCTION, COMPLETE_CONSTRUCTION_HOME, APPEAR_BUILDING, APPEAR_BUILDING_HOME]) EffectResourceManager.Load(effect);

        foreach (var (id, site) in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic ?? [])
        {
            if (site.mTownCategory >= 0 && site.mBuildingCategory == BUILDING_CATEGORY.FURNITURE) mGnomeBuildingAnchorId = id;
            if (site.mTownCategory >= 0 && site.mBuildingAnchorResourceId >= 0) mListAnchorId.Add(id);
            // The mask is loaded for built sites too, because RemoveBuildingAll puts it back on
            // them.
            if (site.mBuildingAnchorResourceId >= 0) Queue(NodesOf(id).mBuildingAnchorMaskResourcePath);
            if (mPlayerDataManager.IsBuilding(id)) LoadBuilding(id);
        }
    }

    /// <summary>
    /// The level is raised before the resource row is read, so that the model of the new level is
    /// loaded and not that of the old one.
    /// </summary>
    void LoadBuilding(int anchor_id)
    {
        var site = mPlayerDataManager.GetBuildingParam(anchor_id);
        var building = CTownBuildingData.GetData(site.mBuildingId);
        if (building.mBuildingCategory is BUILDING_CATEGORY.CARPENTER or BUILDING_CATEGORY.FURNITURE) CheckLevelCarpenterAndFurniture(anchor_id, ref building);
        var resource = CTownBuildingResourceData.GetData(building.mResourceId);
        Queue(resource.mResourcePath);
        Queue(resource.mIconResourcePath);
        Queue(resource.mIconMaskResourcePath);
        Queue(SignboardOf(site.mCharacterSpeciesId));
    }

    /// <summary>These two grow with the story. The chain of levels can't come back to itself: the builder proves it.</summary>
    void CheckLevelCarpenterAndFurniture(int anchor_id, ref CTownBuildingData.STownBuildingData building)
    {
        // Climbs while the next level names a quest and that quest is complete. With 10 leading to
        // 11 and 11 to 12, and only the quest of 11 complete, the site ends at 11. A next level
        // without a quest also ends the climb.
        while (building.mNextBuildingId >= 0 && CTownBuildingData.GetData(building.mNextBuildingId) is { mTrigerQuestID: >= 0 } next && IsComplete(next.mTrigerQuestID))
        {
            // Written to the player's state, so that SetupTownBuilding later places the same level
            // as was loaded here.
            mPlayerDataManager.SetBuildingParam(anchor_id, mPlayerDataManager.GetBuildingParam(anchor_id) with { mBuildingId = building.mNextBuildingId });
            building = next;
        }
    }

    /// <summary>
    /// Lets callers pass optional paths, such as a missing signboard, without a check of their own.
    /// </summary>
    static void Queue(string? path) { if (!string.IsNullOrEmpty(path)) ResourceLoader.Load(path); }

    /// <summary>
    /// A negative species means nobody and gives null, which Queue and PlaceSignboard both pass
    /// over.
    /// </summary>
    static string? SignboardOf(int species) => species < 0 ? null : CCharacterSpeciesEnum.GetData(species).mSignboardResourcePath;

    bool IsComplete(int quest_id) => mPlayerDataManager.GetQuestStatus(quest_id) == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE;

    // ---- every step ----

    /// <param name="is_event">An event plays before the town.</param>
    /// <param name="network_request_local_time">The device's clock when the scene began, in ticks.</param>
    public void Initialize(Transform ground_transform, bool is_event, long network_request_local_time)
    {
        // The ground must be set before the sites, whose nodes are searched below it.
        mGroundTransform = ground_transform;
        mTimeInitServer = ServerInfoManager.Instance.last_server_utime;
        mTimeInitLocal = network_request_local_time;
        // ReadClock builds on the two values just set. With a server time of 1000 and a device
        // clock 25,000,000 ticks past the start, it gives 1002: the half second is cut off.
        mTimeCurrent = mTimePrev = ReadClock();
        foreach (int anchor in mListAnchorId) SetupTownBuilding(anchor);
        mIsInitialized = true;
    }

    public void Update()
    {
        // Keeps the states from running before the sites are set up.
        if (!mIsInitialized) return;
        mTimeCurrent = ReadClock();
        mStateManager.Update();
        // Stored after the state has run, so that during its step the two times span the time
        // since the last one.
        mTimePrev = mTimeCurrent;
    }

    // ---- questions ----

    static CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData NodesOf(int anchor_id) =>
        CTownBuildingAnchorData.GetData(anchor_id) is { mBuildingAnchorResourceId: >= 0 } site ? CTownBuildingAnchorResourceData.GetData(site.mBuildingAnchorResourceId) : default;

    /// <summary>
    /// Null stands for a missing name as well as a missing node, and callers take both as nothing
    /// to do.
    /// </summary>
    SceneObject? FindNode(string? name) => string.IsNullOrEmpty(name) ? null : mGroundTransform.Object.Find(name);

    static BUILDING_CATEGORY CategoryOf(int anchor_id) => CTownBuildingAnchorData.GetData(anchor_id).mBuildingCategory;

    /// <summary>
    /// A site without a building has level 0.
    /// </summary>
    public int GetBuildingLevel(int anchor_id) =>
        mPlayerDataManager.GetBuildingParam(anchor_id).mBuildingId is >= 0 and var building ? CTownBuildingData.GetData(building).mBuildingLv : 0;

    /// <summary>Of the furniture shop.</summary>
    public int GetGnomeBuildingLevel() => GetBuildingLevel(mGnomeBuildingAnchorId);

    /// <summary>
    /// Goes by the building number alone, so a house that is still being built or held back by a
    /// quest counts too.
    /// </summary>
    public int GetVillagerBuildingNum() => mListAnchorId.Count(anchor =>
        mPlayerDataManager.GetBuildingParam(anchor).mBuildingId is >= 0 and var building && CTownBuildingData.GetData(building).mBuildingCategory == BUILDING_CATEGORY.VILLAGER);
}
