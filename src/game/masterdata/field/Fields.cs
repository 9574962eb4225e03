namespace Mossbell.Game;

/// <summary>The fields of the lands, each with up to three stages, and what opens them.</summary>
public abstract class CFieldData : Table<CFieldData.SFieldData>
{
    public struct SFieldData
    {
        public int mFIELD_ID;
        public int mConditionFieldId; // -1: the field listed before this one
        public int mFieldStageId1, mFieldStageId2, mFieldStageId3;
        public int mParentLandId;
        public int mFieldNameId;
        public int mConditionFieldId2;
        public int mFieldStageId4;
        public int mConditionQuestId, mConditionQuestProgress; // asked only of a land's fourth field
    }
}

/// <summary>The stages: what entering takes, what clearing gives, and the first floor.</summary>
public abstract class CFieldStageData : Table<CFieldStageData.SFieldStageData>
{
    public struct SFieldStageData
    {
        public int mFIELD_STAGE_ID;
        public CFieldStageDifficultyData.DIFFICULTY mDifficulty;
        public int mConsumeVitality, mExp, mMoney;
        public int mFirstClearItemId, mFirstClearItemNum, mNormalClearItemId, mNormalClearItemNum;
        public int mMissionId1, mMissionClearItemId1, mMissionClearNum1;
        public int mMissionId2, mMissionClearItemId2, mMissionClearNum2;
        public int mStageItemId, mParentFieldId, mStageLayoutId;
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

public abstract class CFieldStageDifficultyData : Table<CFieldStageDifficultyData.SFieldStageDifficultyData>
{
    public enum DIFFICULTY { GATHER_01, BATTLE_01, BATTLE_02, BATTLE_03, MAX }

    public struct SFieldStageDifficultyData
    {
        public DIFFICULTY mDIFFICULTY;
        public CFieldStageDifficultyNameText.DIFFICULTY_NAME_ID mNameId;
        public int mBaseColorRed, mBaseColorGreen, mBaseColorBlue;
    }
}

/// <summary>The floors of the stages: each names its board, its music and the next floor.</summary>
public abstract class CFieldStageLayoutData : Table<CFieldStageLayoutData.SFieldStageLayoutData>
{
    public struct SFieldStageLayoutData
    {
        public int mSTAGE_LAYOUT_ID;
        public string mPath;
        public int mNextStageLayoutId; // -1: the last floor
        public int mSoundBgmResourceId;
    }
}

/// <summary>What villagers find on a stage: three things of each kind, from common to rare.</summary>
public abstract class CFieldStageItemData : Table<CFieldStageItemData.SFieldStageItemData>
{
    public struct SFieldStageItemData
    {
        public int mSTAGE_ITEM_ID;
        public int mStoneDropItemId1, mStoneDropItemId2, mStoneDropItemId3;
        public int mFloatDropItemId1, mFloatDropItemId2, mFloatDropItemId3;
        public int mFishDropItemId1, mFishDropItemId2, mFishDropItemId3;
        public int mVegetableDropItemId1, mVegetableDropItemId2, mVegetableDropItemId3;
        public int mTreasureDropItemId1, mTreasureDropItemId2, mTreasureDropItemId3;
    }
}

/// <summary>The areas of the event land, and when they can be visited. Days are yyyymmdd, times hhmm.</summary>
public abstract class CFieldStageEventData : Table<CFieldStageEventData.SFieldStageEventData>
{
    public struct SFieldStageEventData
    {
        public int mFieldId;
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
public abstract class CFieldEventResourceData : Table<CFieldEventResourceData.SFieldEventResourceData>
{
    public struct SFieldEventResourceData
    {
        public int mEVENT_BANNER_RESOURCE_ID;
        public string? mBannerTexturePath;
    }
}

/// <summary>What lies around a board's hexes: the ground, its weather, and the sound of steps on it.</summary>
public abstract class CFieldBgResourceData : Table<CFieldBgResourceData.SFieldBgResourceData>
{
    public struct SFieldBgResourceData
    {
        public int mBG_RES_ID;
        public string mResourcePath;
        public bool mIsSetY; // obstacles sink in a little
        public int mFieldEffectCameraId01, mFieldEffectGroundId01, mFieldEffectProb01;
        public int mFieldEffectCameraId02, mFieldEffectGroundId02, mFieldEffectProb02;
        public int mFieldEffectCameraId03, mFieldEffectGroundId03, mFieldEffectProb03;
        public int mMoveNormalEffectId01, mMoveFrogEffectId01, mMoveNormalSeId01, mMoveFrogSeId01;
        public int mMoveNormalEffectId02, mMoveFrogEffectId02, mMoveNormalSeId02, mMoveFrogSeId02; // on the board's other hexes; -1: as above
        public bool mIsExpandedForward;
    }
}

/// <summary>What stands in the way on a board, and how it looks once the ogre has crossed the land.</summary>
public abstract class CFieldObstacleResourceData : Table<CFieldObstacleResourceData.SFieldObstacleResourceData>
{
    public struct SFieldObstacleResourceData
    {
        public int mOBSTACLE_RESOURCE_ID;
        public string mResourcePath;
        public string mResourcePath_Change;
    }
}

public abstract class CFieldNameText : Table<CFieldNameText.SFieldNameText>
{
    public struct SFieldNameText
    {
        public int mFIELD_NAME_ID;
        public string mFieldName;
    }
}

public abstract class CFieldStageDifficultyNameText : Table<CFieldStageDifficultyNameText.SFieldStageDifficultyNameText>
{
    public enum DIFFICULTY_NAME_ID { DIFFICULTY_GATHER_01, DIFFICULTY_BATTLE_01, DIFFICULTY_BATTLE_02, DIFFICULTY_BATTLE_03, MAX }

    public struct SFieldStageDifficultyNameText
    {
        public DIFFICULTY_NAME_ID mDIFFICULTY_NAME_ID;
        public string mDifficultyName;
    }
}
