namespace Mossbell.Game;

/// <summary>What quests, requests and message windows share.</summary>
public static class CQuestEnum
{
    public enum QUEST_STATUS { QUEST_DISABLE, QUEST_ENABLE, QUEST_RUNNING, QUEST_ACHIEVED, QUEST_COMPLETE, MAX }

    /// <summary>What makes a step of a quest happen. MAX means any of them.</summary>
    public enum EVENT_TRIGGER { TRIG_TALK, TRIG_MAPIN, TRIG_MAPOUT, TRIG_UIOPEN, TRIG_UICLOSE, MAX }

    public enum QUEST_UI_TEXT_CATEGORY
    {
        QUEST_TITLE, QUEST_THANKS, EVENT_TITLE_01, EVENT_TITLE_02, EVENT_TITLE_03, EVENT_TITLE_04, EVENT_TITLE_05, EVENT_TITLE_06, EVENT_TITLE_07,
        EVENT_TITLE_08, EVENT_TITLE_09, EVENT_TITLE_10, EVENT_TITLE_11, EVENT_TITLE_12, EVENT_TITLE_13, EVENT_TITLE_14, EVENT_TITLE_15,
        EVENT_TITLE_16, EVENT_TITLE_17, EVENT_TITLE_18, EVENT_TITLE_19, EVENT_TITLE_20, MAX,
    }

    /// <summary>Where a message window shows who speaks.</summary>
    public enum FACE_DISPLAY_TYPE { AUTO, LEFT, RIGHT, NO_DISPLAY, MAX }

    /// <summary>The hex of a stage around which an event is staged.</summary>
    public enum EVENT_ORIGIN { START_HEX, GOAL_HEX_01, GOAL_HEX_02, GOAL_HEX_03, GOAL_HEX_04, GOAL_HEX_05, MAX }

    public enum NEXT_QUEST_ENABLE_TIMING { IMMEDIATELY, RELOCATION, MAX }
}

/// <summary>
/// Who offers each quest, what comes before it and what it pays. Saved games know quests by their ids and steps by
/// their progress.
/// </summary>
[Folder("Quest")]
public abstract class CQuestData : Table<CQuestData.SQuestData>
{
    public static TableRows<int, SQuestData>? mQuestDataStructDic => Rows;

    public struct SQuestData
    {
        public int mQUEST_ID;
        public bool mIsLimitedTime;
        [KeyOf<CQuestCategoryData>] public CQuestCategoryData.QUEST_CATEGORY mCategoryID;
        [KeyOf<CQuestData>] public int mLeadQuestID, mLeadQuest02ID; // complete before this one is offered
        [KeyOf<CCharacterData>, Needed] public int mOffererID;
        [KeyOf<CCharacterLovelityData>] public int mLeadLovelityTypeID;
        public int mExp, mMoney, mLovelity;
        [KeyOf<CItemData>] public int mReward01ItemId; // without an item, the furniture counts
        [KeyOf<CLayoutObjectData>] public int mReward01LayoutObjectID;
        [KeyOf<CLayoutObjectColorCategoryData>] public int mReward01LayoutObjectColor; // -1: the usual colour
        public int mReward01Num;
        [KeyOf<CItemData>] public int mReward02ItemId;
        [KeyOf<CLayoutObjectData>] public int mReward02LayoutObjectID;
        [KeyOf<CLayoutObjectColorCategoryData>] public int mReward02LayoutObjectColor;
        public int mReward02Num;
        public CQuestEnum.NEXT_QUEST_ENABLE_TIMING mNextQuestEnableTiming;
        [KeyOf<CQuestEventData>] public int mEventId;
        [KeyOf<CQuestUiText>, Needed] public int mTextId;
        public string? mTextPath; // its events' messages, without the language
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        [KeyOf<CCharacterData>] public int mLoveReleaseCharaId; // whose affection opens with this quest
        public bool mIsReserved;
    }
}

/// <summary>The steps of each quest, in their order. Their progress counts in tens.</summary>
[Folder("Quest")]
public abstract class CQuestEventData : GroupTable<CQuestEventData.CQUEST_EVENT_ID, CQuestEventData.SQuestEventData>
{
    public static TableRows<int, CQUEST_EVENT_ID>? mQuestEventDataStructDic => Rows;

    public sealed class CQUEST_EVENT_ID : TableGroup<SQuestEventData>
    {
        public int mQUEST_EVENT_ID => Key;
    }

    public struct SQuestEventData
    {
        public int mQUEST_EVENT_ID, mProgress;
        public string? mEventFile;
        public CQuestEnum.EVENT_TRIGGER mEventTrigger;
        [KeyOf<CMapData>] public int mTargetMap;
        [KeyOf<CCharacterData>] public int mTargetCharacter;
        [KeyOf<CTownBuildingCategoryData>] public CTownBuildingCategoryData.BUILDING_CATEGORY mTargetBuildingCategory;
        [KeyOf<CMonsterData>] public int mTargetMonster;
        [KeyOf<CItemData>] public int mTargetItem;
        public int mTargetNum;
        [KeyOf<CCharacterData>] public int mFollowerId;
        [KeyOf<CMapData>] public int mEventBgMap;
        public CQuestEnum.EVENT_ORIGIN mEventBgMapOrigin;
        [KeyOf<CWorldLandData>] public int mOpenWorld; // whose egg the player gets
        [KeyOf<CQuestOrderUIText>] public int mRequestText; // -1: the order is put together from the targets
    }
}

/// <summary>The steps of the story at which the game opens a feature or the world changes.</summary>
[Folder("Quest")]
public abstract class CQuestEventDefine : Table<CQuestEventDefine.SQuestEventDefine>
{
    public static TableRows<int, SQuestEventDefine>? mQuestEventDefineStructDic => Rows;

    public enum QUEST_EVENT_ENUM
    {
        OPEN_HOKORA, OPEN_FARM, OPEN_MINE, OPEN_HOME, OPEN_CARPENTER, OPEN_FURNITURE, OPEN_ITEM, OPEN_LOTTERY, OPEN_COLOR, OPEN_BUILD, OPEN_EXTEND,
        OPEN_RELOCATE, OPEN_REBUILD, OPEN_CHANGE_TOWN_NAME, OPEN_FRIEND, FIELD_SPIRIT, FIELD_VILLAGER, TUTORIAL_RESTRICT_START, TUTORIAL_RESTRICT_END,
        REVIEW, OGRE_APPEAR, OGRE_LAND, OGRE_DEAD, OPEN_2F, CLEAR_CHAPTER_02, BOGLE_OGRE_APPEAR, FROST_OGRE_APPEAR, OGRE_LAND_CHANGE,
        SUN_TOWER_CHANGE, FROST_OGRE_DISAPPEAR,
    }

    public struct SQuestEventDefine
    {
        public QUEST_EVENT_ENUM mQUEST_EVENT_ENUM;
        [KeyOf<CQuestData>, Needed] public int mQuestId;
        public int mProgress;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
    }
}

/// <summary>The kinds of quests and their icons.</summary>
[Folder("Quest")]
public abstract class CQuestCategoryData : Table<CQuestCategoryData.SQuestCategoryData>
{
    public static TableRows<int, SQuestCategoryData>? mQuestCategoryDataStructDic => Rows;

    public enum QUEST_CATEGORY { MAIN_STORY, SUB_STORY, CHARACTER_QUEST, SUBJUATION, HAND_OVER, ETC, MAX }

    public struct SQuestCategoryData
    {
        public QUEST_CATEGORY mQUEST_CATEGORY;
        public CUiEtcAtlasData.ICON_ETC mResourceId;
    }
}
