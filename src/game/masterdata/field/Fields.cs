using static Mossbell.Game.CItemCategoryData;

namespace Mossbell.Game;

/// <summary>The fields of the lands, each with up to three stages, and what opens them.</summary>
[Folder("Field")]
public abstract class CFieldData : Table<CFieldData.SFieldData>
{
    public static TableRows<int, SFieldData>? mFieldDataStructDic => Rows;

    public struct SFieldData
    {
        public int mFIELD_ID;
        [KeyOf<CFieldData>] public int mConditionFieldId; // -1: the field listed before this one
        [KeyOf<CFieldStageData>, Needed] public int mFieldStageId1;
        [KeyOf<CFieldStageData>] public int mFieldStageId2, mFieldStageId3;
        [KeyOf<CWorldLandData>, Needed] public int mParentLandId;
        [KeyOf<CFieldNameText>, Needed] public int mFieldNameId;
        [KeyOf<CFieldData>] public int mConditionFieldId2;
        public int mFieldStageId4;
        [KeyOf<CQuestData>] public int mConditionQuestId; public int mConditionQuestProgress; // asked only of a land's fourth field

        public readonly int[] FieldStageIds => [mFieldStageId1, mFieldStageId2, mFieldStageId3];
    }
}

/// <summary>The stages: what entering takes, what clearing gives, and the first floor.</summary>
[Folder("Field")]
public abstract class CFieldStageData : Table<CFieldStageData.SFieldStageData>
{
    public static TableRows<int, SFieldStageData>? mFieldStageDataStructDic => Rows;

    public struct SFieldStageData
    {
        public int mFIELD_STAGE_ID;
        public CFieldStageDifficultyData.DIFFICULTY mDifficulty;
        public int mConsumeVitality, mExp, mMoney;
        [KeyOf<CItemData>] public int mFirstClearItemId; public int mFirstClearItemNum;
        [KeyOf<CItemData>] public int mNormalClearItemId; public int mNormalClearItemNum;
        [KeyOf<CFieldMissionData>, Needed] public int mMissionId1;
        [KeyOf<CItemData>] public int mMissionClearItemId1; public int mMissionClearNum1;
        [KeyOf<CFieldMissionData>, Needed] public int mMissionId2;
        [KeyOf<CItemData>] public int mMissionClearItemId2; public int mMissionClearNum2;
        [KeyOf<CFieldStageItemData>, Needed] public int mStageItemId;
        [KeyOf<CFieldData>, Needed] public int mParentFieldId;
        [KeyOf<CFieldStageLayoutData>, Needed] public int mStageLayoutId;
        public int mLimitTurn;
        public CFieldMinigameEnum.FIELD_MINIGAME_ENUM mMinigameEnum;
    }
}

/// <summary>The kinds of play on a board.</summary>
public static class CFieldMinigameEnum
{
    public enum FIELD_MINIGAME_ENUM
    {
        NORMAL,
        /// <summary>As many steps as one hit point allows, for a score.</summary>
        MINIGAME_01,
        /// <summary>A small game without results.</summary>
        MINIGAME_02,
        MAX,
    }
}

[Folder("Field")]
public abstract class CFieldStageDifficultyData : Table<CFieldStageDifficultyData.SFieldStageDifficultyData>
{
    public static TableRows<int, SFieldStageDifficultyData>? mFieldStageDifficultyDataStructDic => Rows;

    public enum DIFFICULTY { GATHER_01, BATTLE_01, BATTLE_02, BATTLE_03, MAX }

    public struct SFieldStageDifficultyData
    {
        public DIFFICULTY mDIFFICULTY;
        public CFieldStageDifficultyNameText.DIFFICULTY_NAME_ID mNameId;
        public int mBaseColorRed, mBaseColorGreen, mBaseColorBlue;
    }
}

/// <summary>The floors of the stages: each names its board, its music and the next floor.</summary>
[Folder("Field")]
public abstract class CFieldStageLayoutData : Table<CFieldStageLayoutData.SFieldStageLayoutData>
{
    public static TableRows<int, SFieldStageLayoutData>? mFieldStageLayoutDataStructDic => Rows;

    public struct SFieldStageLayoutData
    {
        public int mSTAGE_LAYOUT_ID;
        [Resource] public string? mPath; // none: the board is still to be drawn
        [KeyOf<CFieldStageLayoutData>] public int mNextStageLayoutId; // -1: the last floor
        [KeyOf<CSoundBgmResourceData>, Needed] public int mSoundBgmResourceId;
    }
}

/// <summary>What villagers find on a stage: three things of each kind, from common to rare.</summary>
[Folder("Field")]
public abstract class CFieldStageItemData : Table<CFieldStageItemData.SFieldStageItemData>
{
    public static TableRows<int, SFieldStageItemData>? mFieldStageItemDataStructDic => Rows;

    public struct SFieldStageItemData
    {
        public int mSTAGE_ITEM_ID;
        [KeyOf<CItemData>] public int mStoneDropItemId1, mStoneDropItemId2, mStoneDropItemId3;
        [KeyOf<CItemData>] public int mFloatDropItemId1, mFloatDropItemId2, mFloatDropItemId3;
        [KeyOf<CItemData>] public int mFishDropItemId1, mFishDropItemId2, mFishDropItemId3;
        [KeyOf<CItemData>] public int mVegetableDropItemId1, mVegetableDropItemId2, mVegetableDropItemId3;
        [KeyOf<CItemData>] public int mTreasureDropItemId1, mTreasureDropItemId2, mTreasureDropItemId3;

        /// <summary>The three things of a kind that villagers find.</summary>
        public readonly int[] DropItemIds(ITEM_CATEGORY kind) => kind switch
        {
            ITEM_CATEGORY.STONE => [mStoneDropItemId1, mStoneDropItemId2, mStoneDropItemId3],
            ITEM_CATEGORY.FLOAT => [mFloatDropItemId1, mFloatDropItemId2, mFloatDropItemId3],
            ITEM_CATEGORY.SEAFOOD => [mFishDropItemId1, mFishDropItemId2, mFishDropItemId3],
            ITEM_CATEGORY.VEGETABLE => [mVegetableDropItemId1, mVegetableDropItemId2, mVegetableDropItemId3],
            ITEM_CATEGORY.TREASURE => [mTreasureDropItemId1, mTreasureDropItemId2, mTreasureDropItemId3],
            _ => [],
        };
    }
}

/// <summary>The areas of the event land, and when they can be visited. Days are yyyymmdd, times hhmm.</summary>
[Folder("Field")]
public abstract class CFieldStageEventData : Table<CFieldStageEventData.SFieldStageEventData>
{
    public static TableRows<int, SFieldStageEventData>? mFieldStageEventDataStructDic => Rows;

    public struct SFieldStageEventData
    {
        [KeyOf<CFieldData>, Needed] public int mFieldId;
        public int mFieldEventId;
        public int mOpenDay, mOpenTime, mCloseDay, mCloseTime; // 0: always
        public int mLimitTime; // minutes that an area stays open once a key was used; 0: needs none
        public int mOpenWeek; // Monday is 0; -1: every day
        public int mEventBannerResourceId;
    }
}

public static class CFieldStageEventEnum
{
    public enum FIELD_EVENT_ID { ID_FIELD_EVENT_501_01, ID_FIELD_EVENT_501_02, ID_FIELD_EVENT_501_03, ID_FIELD_EVENT_501_04, ID_FIELD_EVENT_501_05, MAX }
}

/// <summary>The pictures of event areas.</summary>
[Folder("Field")]
public abstract class CFieldEventResourceData : Table<CFieldEventResourceData.SFieldEventResourceData>
{
    public static TableRows<int, SFieldEventResourceData>? mFieldEventResourceDataStructDic => Rows;

    public struct SFieldEventResourceData
    {
        public int mEVENT_BANNER_RESOURCE_ID;
        [Resource] public string? mBannerTexturePath;
    }
}

/// <summary>What lies around a board's hexes: the ground, its weather, and the sound of steps on it.</summary>
[Folder("Field")]
public abstract class CFieldBgResourceData : Table<CFieldBgResourceData.SFieldBgResourceData>
{
    public static TableRows<int, SFieldBgResourceData>? mFieldBgResourceDataStructDic => Rows;

    public struct SFieldBgResourceData
    {
        public int mBG_RES_ID;
        [Resource] public string mResourcePath;
        public bool mIsSetY; // obstacles sink in a little
        [KeyOf<CEffectResourceData>] public int mFieldEffectCameraId01, mFieldEffectGroundId01;
        public int mFieldEffectProb01;
        [KeyOf<CEffectResourceData>] public int mFieldEffectCameraId02, mFieldEffectGroundId02;
        public int mFieldEffectProb02;
        [KeyOf<CEffectResourceData>] public int mFieldEffectCameraId03, mFieldEffectGroundId03;
        public int mFieldEffectProb03;
        [KeyOf<CEffectResourceData>] public int mMoveNormalEffectId01, mMoveFrogEffectId01;
        [KeyOf<CSoundSeResourceData>, Needed] public int mMoveNormalSeId01, mMoveFrogSeId01;
        [KeyOf<CEffectResourceData>] public int mMoveNormalEffectId02, mMoveFrogEffectId02;
        [KeyOf<CSoundSeResourceData>] public int mMoveNormalSeId02, mMoveFrogSeId02; // on the board's other hexes; -1: as above
        public bool mIsExpandedForward;
    }
}

/// <summary>What stands in the way on a board, and how it looks once the ogre has crossed the land.</summary>
[Folder("Field")]
public abstract class CFieldObstacleResourceData : Table<CFieldObstacleResourceData.SFieldObstacleResourceData>
{
    public static TableRows<int, SFieldObstacleResourceData>? mFieldObstacleResourceDataStructDic => Rows;

    public struct SFieldObstacleResourceData
    {
        public int mOBSTACLE_RESOURCE_ID;
        [Resource] public string mResourcePath;
        [Resource] public string? mResourcePath_Change;
    }
}

[Folder("Text")]
public abstract class CFieldNameText : Table<CFieldNameText.SFieldNameText>
{
    public static TableRows<int, SFieldNameText>? mFieldNameTextStructDic => Rows;

    public struct SFieldNameText
    {
        public int mFIELD_NAME_ID;
        public string mFieldName;
    }
}

[Folder("Text")]
public abstract class CFieldStageDifficultyNameText : Table<CFieldStageDifficultyNameText.SFieldStageDifficultyNameText>
{
    public static TableRows<int, SFieldStageDifficultyNameText>? mFieldStageDifficultyNameTextStructDic => Rows;

    public enum DIFFICULTY_NAME_ID { DIFFICULTY_GATHER_01, DIFFICULTY_BATTLE_01, DIFFICULTY_BATTLE_02, DIFFICULTY_BATTLE_03, MAX }

    public struct SFieldStageDifficultyNameText
    {
        public DIFFICULTY_NAME_ID mDIFFICULTY_NAME_ID;
        public string mDifficultyName;
    }
}
