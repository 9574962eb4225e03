namespace Mossbell.Game;

/// <summary>Hexes that give mana and shine again after some turns.</summary>
public abstract class CFieldManaPointData : Table<CFieldManaPointData.SFieldManaPointData>
{
    public struct SFieldManaPointData
    {
        public int mMANA_POINT_ID;
        public bool mIsGaugeFull;
        public int mManaIncrement;
        public int mInterval;
        public int mLoopEffectId, mEndEffectId;
    }
}

/// <summary>Treasure boxes: one of five things inside, or five monsters.</summary>
public abstract class CFieldTreasureBoxData : Table<CFieldTreasureBoxData.SFieldTreasureBoxData>
{
    public struct SFieldTreasureBoxData
    {
        public int mTREASURE_BOX_ID;
        public int mTreasureItemId1, mTreasureItemProb1, mTreasureItemId2, mTreasureItemProb2, mTreasureItemId3, mTreasureItemProb3;
        public int mTreasureItemId4, mTreasureItemProb4, mTreasureItemId5, mTreasureItemProb5;
        public int mResourceId;
        public bool mIsTrap;
        public int mTreasureTrapProb;
        public int mTreasureMonsterId1, mTreasureMonsterProb1, mTreasureMonsterId2, mTreasureMonsterProb2, mTreasureMonsterId3, mTreasureMonsterProb3;
        public int mTreasureMonsterId4, mTreasureMonsterProb4, mTreasureMonsterId5, mTreasureMonsterProb5, mTreasureMonsterId6, mTreasureMonsterProb6;
        public bool mIsForMinigame;
        public CFieldTreasureBoxMinigame01TypeEnum.TREASURE_BOX_MINIGAME01_TYPE mMinigame01Type;
        public int mMinigame01Distance, mMinigame01Score;
        public int mNum1, mNum2, mNum3, mNum4, mNum5;
    }
}

public static class CFieldTreasureBoxMinigame01TypeEnum
{
    public enum TREASURE_BOX_MINIGAME01_TYPE { NEAR_01, MIDDLE_01, FAR_01, MAX }
}

/// <summary>Loaded, and asked by nothing.</summary>
public abstract class CFieldTreasurePointData : Table<CFieldTreasurePointData.SFieldTreasurePointData>
{
    public struct SFieldTreasurePointData
    {
        public int mTREASURE_POINT_ID;
        public int mTreasureItemId1, mTreasureItemProb1, mTreasureItemId2, mTreasureItemProb2, mTreasureItemId3, mTreasureItemProb3;
        public int mTreasureItemId4, mTreasureItemProb4, mTreasureItemId5, mTreasureItemProb5;
        public int mResourceId;
    }
}

/// <summary>The two further goals of each stage.</summary>
public abstract class CFieldMissionData : Table<CFieldMissionData.SFieldMissionData>
{
    public struct SFieldMissionData
    {
        public int mID_FIELD_MISSION;
        public CFieldMissionEnum.FIELD_MISSION mFieldMission;
        public int mNumber;
        public int mItemId, mCharacterId, mSpiritId, mMonsterId;
        public CElementData.ELEMENT mElement;
        public CAddStatusData.ADD_STATUS mAddStatus;
        public int mFieldMissionText;
    }
}

public static class CFieldMissionEnum
{
    public enum FIELD_MISSION
    {
        NO_SPIRIT, NEED_ELEMENT, DISUSE_ELEMENT, NEED_SPIRIT, DISUSE_SPIRIT, LIMIT_COST, NO_ASSAULT, NEED_ASSAULT_1, NO_SUPPORT, LINK_SPIRIT_2, LINK_SPIRIT_3,
        NEED_CHARACTER, ALL_TREE, TOTAL_TREE, ALL_TREASURE, GET_ITEM, SUBJUGATION_BOSS, SUBJUGATION_MONSTER, ADD_STATUS_PLAYER, LIMIT_TURN, TOTAL_CLEAR, NO_DAMAGE, MAX,
    }
}

/// <summary>A mission's words; "[ITEM]" and its like stand for what it asks.</summary>
public abstract class CFieldMissionText : Table<CFieldMissionText.SFieldMissionText>
{
    public struct SFieldMissionText
    {
        public int mFIELD_MISSION_TEXT_ID;
        public string mFieldMissionText;
    }
}
