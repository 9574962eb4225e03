/*
 * Describes the tables for what a board holds and asks: mana points, treasure boxes, treasure
 * points, and missions with their texts. Rows are flat structs whose fields are filled one by one
 * from the file, so lists appear as numbered fields. The treasure box gathers its numbered fields
 * into arrays for code that wants to loop over them. Other tables are referred to by int or enum
 * keys, marked with KeyOf. Two static classes hold only enums; they have no file and are not found
 * by TableClass.
 */
namespace Mossbell.Game;

/// <summary>Hexes that give mana and shine again after some turns.</summary>
[Folder("Field")]
public abstract class CFieldManaPointData : Table<CFieldManaPointData.SFieldManaPointData>
{
    public static TableRows<int, SFieldManaPointData>? mFieldManaPointDataStructDic => Rows;

    public struct SFieldManaPointData
    {
        public int mMANA_POINT_ID;
        public bool mIsGaugeFull;
        public int mManaIncrement;
        public int mInterval;
        /// <summary>
        /// Marked as needed, unlike the end effect below, which a row may go without.
        /// </summary>
        [KeyOf<CEffectResourceData>, Needed] public int mLoopEffectId;
        [KeyOf<CEffectResourceData>] public int mEndEffectId;
    }
}

/// <summary>Treasure boxes: one of five things inside, or five monsters.</summary>
[Folder("Field")]
public abstract class CFieldTreasureBoxData : Table<CFieldTreasureBoxData.SFieldTreasureBoxData>
{
    public static TableRows<int, SFieldTreasureBoxData>? mFieldTreasureBoxDataStructDic => Rows;

    public struct SFieldTreasureBoxData
    {
        public int mTREASURE_BOX_ID;
        /// <summary>
        /// The attribute covers only the declaration up to the semicolon, so the chance on the same
        /// line is a plain number and not a key.
        /// </summary>
        [KeyOf<CItemData>] public int mTreasureItemId1; public int mTreasureItemProb1;
        [KeyOf<CItemData>] public int mTreasureItemId2; public int mTreasureItemProb2;
        [KeyOf<CItemData>] public int mTreasureItemId3; public int mTreasureItemProb3;
        [KeyOf<CItemData>] public int mTreasureItemId4; public int mTreasureItemProb4;
        [KeyOf<CItemData>] public int mTreasureItemId5; public int mTreasureItemProb5;
        [KeyOf<CCommonModelResourceData>, Needed] public int mResourceId;
        public bool mIsTrap;
        public int mTreasureTrapProb;
        [KeyOf<CMonsterData>] public int mTreasureMonsterId1; public int mTreasureMonsterProb1;
        [KeyOf<CMonsterData>] public int mTreasureMonsterId2; public int mTreasureMonsterProb2;
        [KeyOf<CMonsterData>] public int mTreasureMonsterId3; public int mTreasureMonsterProb3;
        [KeyOf<CMonsterData>] public int mTreasureMonsterId4; public int mTreasureMonsterProb4;
        [KeyOf<CMonsterData>] public int mTreasureMonsterId5; public int mTreasureMonsterProb5;
        [KeyOf<CMonsterData>] public int mTreasureMonsterId6; public int mTreasureMonsterProb6;
        public bool mIsForMinigame;
        /// <summary>
        /// Stored in the file as a four-byte integer, like the other enums.
        /// </summary>
        public CFieldTreasureBoxMinigame01TypeEnum.TREASURE_BOX_MINIGAME01_TYPE mMinigame01Type;
        public int mMinigame01Distance, mMinigame01Score;
        /// <summary>
        /// These belong to the five items above by number, though they stand at the end of the row:
        /// mNum3 goes with mTreasureItemId3.
        /// </summary>
        public int mNum1, mNum2, mNum3, mNum4, mNum5;

        /// <summary>
        /// Items, chances and numbers share one index: entry 2 of each comes from the fields that
        /// end in 3. Every call builds a new array, so writing to it does not change the row, and a
        /// loop should fetch it once.
        /// </summary>
        public readonly int[] TreasureItemIds => [mTreasureItemId1, mTreasureItemId2, mTreasureItemId3, mTreasureItemId4, mTreasureItemId5];
        public readonly int[] TreasureItemProbs => [mTreasureItemProb1, mTreasureItemProb2, mTreasureItemProb3, mTreasureItemProb4, mTreasureItemProb5];
        public readonly int[] Nums => [mNum1, mNum2, mNum3, mNum4, mNum5];
        /// <summary>
        /// Six entries, one more than the items have, so a loop over monsters must not borrow the
        /// items' length. The chances below use the same index.
        /// </summary>
        public readonly int[] TreasureMonsterIds => [mTreasureMonsterId1, mTreasureMonsterId2,
            mTreasureMonsterId3, mTreasureMonsterId4, mTreasureMonsterId5, mTreasureMonsterId6];
        public readonly int[] TreasureMonsterProbs => [mTreasureMonsterProb1, mTreasureMonsterProb2,
            mTreasureMonsterProb3, mTreasureMonsterProb4, mTreasureMonsterProb5, mTreasureMonsterProb6];
    }
}

/// <summary>
/// Not derived from AnyTable, so no file is read for it; it only names the values of
/// mMinigame01Type, from NEAR_01 as 0 to FAR_01 as 2.
/// </summary>
public static class CFieldTreasureBoxMinigame01TypeEnum
{
    public enum TREASURE_BOX_MINIGAME01_TYPE { NEAR_01, MIDDLE_01, FAR_01, MAX }
}

/// <summary>Loaded, and asked by nothing.</summary>
[Folder("Field")]
public abstract class CFieldTreasurePointData : Table<CFieldTreasurePointData.SFieldTreasurePointData>
{
    public static TableRows<int, SFieldTreasurePointData>? mFieldTreasurePointDataStructDic => Rows;

    public struct SFieldTreasurePointData
    {
        public int mTREASURE_POINT_ID;
        /// <summary>
        /// Id and chance alternate here, as in the treasure box, but without KeyOf, so nothing in
        /// this row marks the ids as keys.
        /// </summary>
        public int mTreasureItemId1, mTreasureItemProb1, mTreasureItemId2, mTreasureItemProb2, mTreasureItemId3, mTreasureItemProb3;
        public int mTreasureItemId4, mTreasureItemProb4, mTreasureItemId5, mTreasureItemProb5;
        public int mResourceId;
    }
}

/// <summary>The two further goals of each stage.</summary>
[Folder("Field")]
public abstract class CFieldMissionData : Table<CFieldMissionData.SFieldMissionData>
{
    public static TableRows<int, SFieldMissionData>? mFieldMissionDataStructDic => Rows;

    public struct SFieldMissionData
    {
        public int mID_FIELD_MISSION;
        /// <summary>
        /// Every row carries all the columns below, whatever its kind of mission, because the
        /// layout is fixed.
        /// </summary>
        public CFieldMissionEnum.FIELD_MISSION mFieldMission;
        public int mNumber;
        [KeyOf<CItemData>] public int mItemId;
        [KeyOf<CCharacterData>] public int mCharacterId;
        [KeyOf<CSpiritData>] public int mSpiritId;
        [KeyOf<CMonsterData>] public int mMonsterId;
        [KeyOf<CElementData>] public CElementData.ELEMENT mElement;
        [KeyOf<CAddStatusData>] public CAddStatusData.ADD_STATUS mAddStatus;
        /// <summary>
        /// An int key here, while the field of the same name in SFieldMissionText is the text it
        /// leads to.
        /// </summary>
        [KeyOf<CFieldMissionText>, Needed] public int mFieldMissionText;
    }
}

public static class CFieldMissionEnum
{
    /// <summary>
    /// Numbered by position, from NO_SPIRIT as 0 to NO_DAMAGE as 21, with MAX at 22. Rows store
    /// these numbers, so a new kind goes just before MAX; anywhere else it would give existing
    /// missions another meaning.
    /// </summary>
    public enum FIELD_MISSION
    {
        NO_SPIRIT, NEED_ELEMENT, DISUSE_ELEMENT, NEED_SPIRIT, DISUSE_SPIRIT, LIMIT_COST, NO_ASSAULT, NEED_ASSAULT_1, NO_SUPPORT, LINK_SPIRIT_2, LINK_SPIRIT_3,
        NEED_CHARACTER, ALL_TREE, TOTAL_TREE, ALL_TREASURE, GET_ITEM, SUBJUGATION_BOSS, SUBJUGATION_MONSTER, ADD_STATUS_PLAYER, LIMIT_TURN, TOTAL_CLEAR, NO_DAMAGE, MAX,
    }
}

/// <summary>A mission's words; "[ITEM]" and its like stand for what it asks.</summary>
[Folder("Text")]
public abstract class CFieldMissionText : Table<CFieldMissionText.SFieldMissionText>
{
    public static TableRows<int, SFieldMissionText>? mFieldMissionTextStructDic => Rows;

    public struct SFieldMissionText
    {
        public int mFIELD_MISSION_TEXT_ID;
        public string mFieldMissionText;
    }
}
