namespace Mossbell.Game;

/// <summary>Where and how a character shows up in town: the first entry that the player's progress allows.</summary>
[Folder("Character")]
public abstract class CCharacterLocate : GroupTable<CCharacterLocate.CLOCATEID, CCharacterLocate.SCharacterLocate>
{
    public static TableRows<int, CLOCATEID>? mCharacterLocateStructDic => Rows;

    public sealed class CLOCATEID : TableGroup<SCharacterLocate>
    {
        public int mLOCATEID => Key;
    }

    public struct SCharacterLocate
    {
        public int mLOCATEID, mLocateNo;
        public string? mSetCharacterAnchor; // absent: anywhere
        public int mBuilding_TownArea;
        public int mBuilding_Level; // of their house; -1 in the first entry marks who leads the species
        public int mAppearTotalBuildingLevel;
        public CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE mPlacementType;
        public int mProbability; // in percent, like the others
        public CCharacterLocateMoveTypeEnum.CHARACTER_MOVE_TYPE mMoveType;
        public float mInitRotate, mMoveSpeed;
        public int mMoveAdjacentProbability, mTalkProbability, mLookShopProbability;
        [KeyOf<CQuestData>] public int mAPPEAR_QUEST_ID; public int mAPPEAR_QUEST_PROGRESS;
        [KeyOf<CQuestData>] public int mDISAPPEAR_QUEST_ID; public int mDISAPPEAR_QUEST_PROGRESS;
    }
}

/// <summary>How the town places a character; the tonttu come to the colours of the player's furniture.</summary>
[Folder("Character")]
public abstract class CCharacterLocatePlacementTypeEnum : Table<CCharacterLocatePlacementTypeEnum.SCharacterLocatePlacementTypeEnum>
{
    public static TableRows<int, SCharacterLocatePlacementTypeEnum>? mCharacterLocatePlacementTypeEnumStructDic => Rows;

    public enum LOCATE_PLACEMENT_TYPE
    {
        FIX, WANDER, SETTLE, TONTTU_RAINBOW, TONTTU_WHITE, TONTTU_BLACK, TONTTU_GRAY, TONTTU_RED, TONTTU_BLUE, TONTTU_GREEN, TONTTU_ORANGE,
        TONTTU_YELLOW, TONTTU_BROWN, ETC, MAX,
    }

    public struct SCharacterLocatePlacementTypeEnum
    {
        public LOCATE_PLACEMENT_TYPE mLOCATE_PLACEMENT_TYPE;
        public int mOffset;
    }
}

/// <summary>How a character walks.</summary>
[Folder("Character")]
public abstract class CCharacterLocateMoveTypeEnum : Table<CCharacterLocateMoveTypeEnum.SCharacterLocateMoveTypeEnum>
{
    public static TableRows<int, SCharacterLocateMoveTypeEnum>? mCharacterLocateMoveTypeEnumStructDic => Rows;

    public enum CHARACTER_MOVE_TYPE { PATROL, WANDER, STAY, MERCHANT, MAX }

    public struct SCharacterLocateMoveTypeEnum
    {
        public CHARACTER_MOVE_TYPE mCHARACTER_MOVE_TYPE;
        public int mOffset;
    }
}
