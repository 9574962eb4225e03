using Mossbell.Engine;
using static Mossbell.Game.CTownBuildingCategoryData;

namespace Mossbell.Game;

/// <summary>
/// Everybody who walks through the town. Who is there is decided anew when the player comes from the title or from the
/// lands; coming back from anywhere else, they find everybody where they were.
/// </summary>
public sealed partial class TownCharacterManager
{
    public const string GroupName = "CharacterAnchors";

    public delegate CTownProgressEnum.TOWN_PROGRESS GetTownProgressDelegate();
    public delegate bool CheckBuildingActiveDelegate(int building_anchor_id);

    /// <summary>Where somebody was placed, and how.</summary>
    public struct SetCharacterInfo
    {
        /// <summary>Their group of places in the town; in the record of a house there is none.</summary>
        public string? mAnchorName;
        /// <summary>The house, or -1 in the town.</summary>
        public int mBuildingAnchorId;
        public CCharacterLocateMoveTypeEnum.CHARACTER_MOVE_TYPE mMoveType;
        public float mInitRotate, mMoveSpeed;
        public int mMoveAdjancentProbability, mLookShopProbability, mTalkProbability;
        /// <summary>Looks for a house; has a quest to offer; waits for the report of one; asks for something, or has been given it.</summary>
        public bool mIsSettle, mIsTrouble, mIsAchieve, mIsRequest, mIsRequestComplete;
        /// <summary>The floor of the house, or -1 in the town.</summary>
        public int mLocateFloor;
    }

    // ---- kept from scene to scene ----

    /// <summary>The town places everybody anew when it is next entered.</summary>
    public static bool mIsChangeVillager;
    static Dictionary<int, SetCharacterInfo> mCharacterSetAnchor = [];
    /// <summary>Who was last seen inside a house.</summary>
    static Dictionary<int, SetCharacterInfo> mCharacterHouseSet = [];
    static Dictionary<int, int> mDictionaryCharacterInFloor = [];
    /// <summary>Houses whose people's requests are as fresh as the town.</summary>
    static List<int> mListHomeRecheck = [];
    static Dictionary<string, Transform> mDictionaryAnchor = [];

    // ---- of one town ----

    PlayerDataManager mPlayerData = null!;
    Transform mTransformGround = null!;
    Template? mShadow;
    readonly Dictionary<int, SceneObject> mDictionaryCharacterObject = [];
    readonly List<SceneObject> mListMerchant = [];
    /// <summary>The next free place of each group.</summary>
    readonly Dictionary<string, int> mAnchorCharacterNum = [];
    bool mIsOpenLeftTree, mIsOpenRightTree, mIsLookShop, mIsLookLottery, mIsLookPaint;

    /// <summary>A new day for the town: forgets who stands where, and offers the quests that waited for it.</summary>
    public static void ClearHomeInfoRecheck()
    {
        mListHomeRecheck.Clear();
        mCharacterSetAnchor.Clear();
        mCharacterHouseSet.Clear();
        mDictionaryCharacterInFloor.Clear();
        InitializeEventParam();
        NextRelocationQuestEnable();
    }

    /// <summary>No event is pending.</summary>
    public static void InitializeEventParam()
    {
        var param = new PlayerEventParameter();
        param.Initialize();
        PlayerManager.GetPlayerDataManager()!.SetEventParam(param);
    }

    public static void NextRelocationQuestEnable()
    {
        foreach (var quest in PlayerManager.GetPlayerDataManager()!.GetListQuest().ToArray())
            if (quest.mStatus == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE && CQuestData.GetData(quest.mQuestId).mNextQuestEnableTiming == CQuestEnum.NEXT_QUEST_ENABLE_TIMING.RELOCATION)
                PlayerQuestParameter.NextQuestEnable();
    }

    // ---- the town appears ----

    public void LoadResource(GetTownProgressDelegate callback)
    {
        mPlayerData = PlayerManager.GetPlayerDataManager()!;
        mPlayerData.CheckRemoveCharacter();
        var progress = callback();
        mVillagerMax = CTownProgressEnum.GetData(progress).mVillagerMax;
        mIsOpenRightTree = progress >= CTownProgressEnum.TOWN_PROGRESS.TOWN_PROGRESS_02;
        mIsOpenLeftTree = progress >= CTownProgressEnum.TOWN_PROGRESS.TOWN_PROGRESS_03;
        RemoveDisableCharacterHouse();
        if (mIsChangeVillager) LoadCharacter();
        else
        {
            LoadPastCharacter();
            LoadPastMerchantCharacter();
            LoadWorkingDwarf();
        }
        LoadCommonResource();
    }

    public void Initialize(Transform ground_transform, CheckBuildingActiveDelegate callback)
    {
        mTransformGround = ground_transform;
        mShadow = ResourceLoader.GetDataAsSceneObject(ShadowPath);
        mDictionaryAnchor = [];
        for (int i = 0; mTransformGround.Object.Find($"{GroupName}{i:000}") is { } group; i++)
        {
            mDictionaryAnchor[group.Name] = group.Transform;
            mAnchorCharacterNum[group.Name] = 0;
        }
        mIsLookShop = Stands(BUILDING_CATEGORY.SHOP);
        mIsLookLottery = Stands(BUILDING_CATEGORY.LOTTERY);
        mIsLookPaint = Stands(BUILDING_CATEGORY.PAINT);
        mPlayerData.EndDawrfEventWait();

        if (mIsChangeVillager)
        {
            mCharacterSetAnchor = [];
            SetupCharacter();
            AddVillagerList();
            ResetLovelityPresent();
            mIsChangeVillager = false;
            mListHomeRecheck = [.. CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic?.Keys ?? []];
        }
        else
        {
            SetPastCharacter();
            SetPastMerchantCharacter();
            AddVillagerList();
            SetupWorkingDwarf();
            ResetLovelityPresent();
            InitializeEventParam();
        }

        bool Stands(BUILDING_CATEGORY category) => callback(CTownBuildingCategoryData.GetData(category).mBuildingAnchorId);
    }

    public void Update() { }

    // ---- everybody ----

    IEnumerable<TownCharacterController> Everybody => mDictionaryCharacterObject.Values.Select(static character => character.Get<TownCharacterController>()!);

    /// <summary>When a talk ends.</summary>
    public void ReStartCharacterEmotion() { foreach (var character in Everybody) character.ReStartEmotion(); }
    /// <summary>When one begins.</summary>
    public void StopCharacterEmotion() { foreach (var character in Everybody) character.StopEmotion(); }

    public void SetActiveAllCharacter(bool b)
    {
        foreach (var character in Everybody)
        {
            character.ActiveMesh(b);
            if (!b) continue;
            character.Object.Get<EventCharacterController>()!.Enabled = false;
            character.StopMoving();
            character.ReleaseEmotion();
            character.SetStateWait();
        }
        SetupWorkingDwarf();
    }

    public void SetActiveCharacter(int character_id, bool b)
    {
        if (GetAnchorObject(character_id) is not { } character) return;
        character.Get<TownCharacterController>()!.ActiveMesh(b);
        if (b) character.Get<EventCharacterController>()!.mIsUpdate = false;
    }

    /// <summary>An event gives back those whom it had.</summary>
    public void ResetEventWaitCharacter()
    {
        foreach (var character in Everybody)
        {
            if (!character.GetEventWait()) continue;
            character.SetStateWait();
            var actor = character.Object.Get<EventCharacterController>()!;
            actor.mIsUpdate = false;
            actor.StopAction();
        }
    }

    public SceneObject? GetAnchorObject(int character_id) => mDictionaryCharacterObject.GetValueOrDefault(character_id).Alive();
    public Dictionary<int, SceneObject> GetDictionaryCharacterObject() => mDictionaryCharacterObject;
}
