/*
 * Describes the minigames: where they take place, which quest opens them, and what they pay. Two
 * families stand side by side, an offline one with prizes by score and one with prizes by rank. In
 * both, the row of a game leads by key to its field and title, while a second table under the same
 * kind of id holds the quest. A prize row leads straight to an item or on to a group, whose ids
 * and rates come as matching arrays for a draw made by the caller. The text tables at the end give
 * titles and group names.
 */
namespace Mossbell.Game;

/// <summary>The minigames that the event land offers.</summary>
[Folder("Field")]
public abstract class CFieldStageMinigameOfflineData : Table<CFieldStageMinigameOfflineData.SFieldStageMinigameOfflineData>
{
    public static TableRows<int, SFieldStageMinigameOfflineData>? mFieldStageMinigameOfflineDataStructDic => Rows;

    public struct SFieldStageMinigameOfflineData
    {
        /// <summary>
        /// Of the same enum as the id in CFieldStageMinigameOfflineEnum, so this id also finds the
        /// quest that opens the game. A new game needs its id in that enum first.
        /// </summary>
        public CFieldStageMinigameOfflineEnum.FIELD_MINIGAME_OFFLINE_ID mFIELD_MINIGAME_OFFLINE_ID;
        [KeyOf<CFieldData>, Needed] public int mFieldId;
        /// <summary>
        /// Plain numbers: neither says by KeyOf which table it belongs to.
        /// </summary>
        public int mRankPrizeID, mEventBannerResourceId;
        [KeyOf<CFieldMinigameTitleNameText>, Needed] public int mMinigameTitleNameId;
    }
}

/// <summary>The quest that opens a minigame.</summary>
[Folder("Field")]
public abstract class CFieldStageMinigameOfflineEnum : Table<CFieldStageMinigameOfflineEnum.SFieldStageMinigameOfflineEnum>
{
    public static TableRows<int, SFieldStageMinigameOfflineEnum>? mFieldStageMinigameOfflineEnumStructDic => Rows;

    /// <summary>
    /// MAX follows 999 and is therefore 1000. It is a limit for the ids, not the number of games,
    /// so it is no use as a count or as the size of an array.
    /// </summary>
    public enum FIELD_MINIGAME_OFFLINE_ID { ID_FIELD_MINIGAME_OFFLINE_999 = 999, MAX }

    public struct SFieldStageMinigameOfflineEnum
    {
        public FIELD_MINIGAME_OFFLINE_ID mFIELD_MINIGAME_OFFLINE_ID;
        /// <summary>
        /// The two belong together: the progress means something only within the quest named beside
        /// it. The quest isn't marked as needed.
        /// </summary>
        [KeyOf<CQuestData>] public int mOpenQuestId; public int mOpenQuestProgress;
    }
}

/// <summary>What a score earns: an item, or draws from a group of items or of furniture.</summary>
[Folder("Field")]
public abstract class CFieldMiniGamePrizeOfflineData : Table<CFieldMiniGamePrizeOfflineData.SFieldMiniGamePrizeOfflineData>
{
    public static TableRows<int, SFieldMiniGamePrizeOfflineData>? mFieldMiniGamePrizeOfflineDataStructDic => Rows;

    public struct SFieldMiniGamePrizeOfflineData
    {
        public int mFIELD_MINIGAME_PRIZE_OFFLINE_ID;
        /// <summary>
        /// The row has no upper limit. With rows that start at 0, 100 and 300, a score of 250
        /// reaches the first two, and whoever reads the table has to choose between them.
        /// </summary>
        public int mStartScore;
        /// <summary>
        /// The order of these three fields is the order of precedence. With -1 here, 7 as the item
        /// group and 3 as the furniture group, the item group 7 counts and the 3 is passed over. An
        /// unused field must hold -1, since 0 isn't -1 and would count as a key.
        /// </summary>
        [KeyOf<CItemData>] public int mPrizeItemId;
        [KeyOf<CFieldMiniGamePrizeItemGroupData>] public int mMinigamePrizeItemGroupId;
        [KeyOf<CFieldMiniGamePrizeLayoutOBJGroupData>] public int mMinigamePrizeLayoutOBJGroupId; // the first that isn't -1 counts
        /// <summary>
        /// Stands once for the row, whichever of the three kinds of prize counts.
        /// </summary>
        public int mPrizeNum;
    }
}

[Folder("Field")]
public abstract class CFieldMiniGamePrizeItemGroupData : Table<CFieldMiniGamePrizeItemGroupData.SFieldMiniGamePrizeItemGroupData>
{
    public static TableRows<int, SFieldMiniGamePrizeItemGroupData>? mFieldMiniGamePrizeItemGroupDataStructDic => Rows;

    public struct SFieldMiniGamePrizeItemGroupData
    {
        public int mMINIGAME_PRIZE_ITEM_GROUP_ID;
        /// <summary>
        /// Five pairs of item and rate, matched by their number. Only the first item is marked as
        /// needed, so a group may consist of a single item.
        /// </summary>
        [KeyOf<CItemData>, Needed] public int mPrizeItem1; public int mPrizeItemRate1;
        [KeyOf<CItemData>] public int mPrizeItem2; public int mPrizeItemRate2;
        [KeyOf<CItemData>] public int mPrizeItem3; public int mPrizeItemRate3;
        [KeyOf<CItemData>] public int mPrizeItem4; public int mPrizeItemRate4;
        [KeyOf<CItemData>] public int mPrizeItem5; public int mPrizeItemRate5;
        /// <summary>
        /// Not the name itself but its key in the text table.
        /// </summary>
        [KeyOf<CFieldMiniGameItemGroupNameText>, Needed] public int mPrizeItemGroupName;
        [SpriteIn("UI_Icon_Item_Atlas_")] public string mAtlasName;

        /// <summary>
        /// Always five entries, with unused places left in, so the caller has to pass over those.
        /// The array is new at each call; keep it in a local when drawing in a loop.
        /// </summary>
        public readonly int[] PrizeItems => [mPrizeItem1, mPrizeItem2, mPrizeItem3, mPrizeItem4, mPrizeItem5];
        /// <summary>
        /// Index for index the rates of PrizeItems: index 0 is the rate of mPrizeItem1. A sixth
        /// pair would have to be added to both arrays, or the indexes no longer match.
        /// </summary>
        public readonly int[] PrizeItemRates => [mPrizeItemRate1, mPrizeItemRate2, mPrizeItemRate3, mPrizeItemRate4, mPrizeItemRate5];
    }
}

/// <summary>
/// The counterpart of the item groups for furniture, with eight pairs instead of five. Code that
/// handles both should go by the length of the arrays and not by a fixed number.
/// </summary>
[Folder("Field")]
public abstract class CFieldMiniGamePrizeLayoutOBJGroupData : Table<CFieldMiniGamePrizeLayoutOBJGroupData.SFieldMiniGamePrizeLayoutOBJGroupData>
{
    public static TableRows<int, SFieldMiniGamePrizeLayoutOBJGroupData>? mFieldMiniGamePrizeLayoutOBJGroupDataStructDic => Rows;

    public struct SFieldMiniGamePrizeLayoutOBJGroupData
    {
        public int mMINIGAME_PRIZE_LAYOUT_OBJ_GROUP_ID;
        [KeyOf<CLayoutObjectData>, Needed] public int mPrizeLayoutOBJ1; public int mPrizeLayoutOBJRate1;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ2; public int mPrizeLayoutOBJRate2;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ3; public int mPrizeLayoutOBJRate3;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ4; public int mPrizeLayoutOBJRate4;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ5; public int mPrizeLayoutOBJRate5;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ6; public int mPrizeLayoutOBJRate6;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ7; public int mPrizeLayoutOBJRate7;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutOBJ8; public int mPrizeLayoutOBJRate8;
        /// <summary>
        /// A key into the text table, as in the item groups. The picture differs, though: here it
        /// comes from a resource row, there from an atlas name.
        /// </summary>
        [KeyOf<CFieldMiniGameLayoutOBJGroupNameText>, Needed] public int mPrizeLayoutOBJGroupName;
        [KeyOf<CLayoutObjectResourceData>, Needed] public int mLayoutOBJResourceId;

        /// <summary>
        /// Eight entries in the order of the fields, unused places included. Index 7 is
        /// mPrizeLayoutOBJ8 and goes with mPrizeLayoutOBJRate8.
        /// </summary>
        public readonly int[] PrizeLayoutOBJs => [mPrizeLayoutOBJ1, mPrizeLayoutOBJ2, mPrizeLayoutOBJ3,
            mPrizeLayoutOBJ4, mPrizeLayoutOBJ5, mPrizeLayoutOBJ6, mPrizeLayoutOBJ7, mPrizeLayoutOBJ8];
        /// <summary>
        /// Must list the rates in the order of PrizeLayoutOBJs. Two swapped entries would still
        /// compile, but give a piece of furniture the chance of another.
        /// </summary>
        public readonly int[] PrizeLayoutOBJRates => [mPrizeLayoutOBJRate1, mPrizeLayoutOBJRate2, mPrizeLayoutOBJRate3,
            mPrizeLayoutOBJRate4, mPrizeLayoutOBJRate5, mPrizeLayoutOBJRate6, mPrizeLayoutOBJRate7, mPrizeLayoutOBJRate8];
    }
}

/// <summary>The dice that lie on the board of the score game: when each comes, how often, and how long it stays.</summary>
[Folder("Field")]
public abstract class CFieldDicePointMinigame01Data : Table<CFieldDicePointMinigame01Data.SFieldDicePointMinigame01Data>
{
    public static TableRows<int, SFieldDicePointMinigame01Data>? mFieldDicePointMinigame01DataStructDic => Rows;

    public struct SFieldDicePointMinigame01Data
    {
        public int mDICE_POINT_MINIGAME;
        public int mAppearTurn, mAppearInterval, mDisappearInterval;
    }
}

/// <summary>Minigame events with a ranking of all players. Their screens exist, but are never opened.</summary>
[Folder("Field")]
public abstract class CFieldStageMinigameData : Table<CFieldStageMinigameData.SFieldStageMinigameData>
{
    public static TableRows<int, SFieldStageMinigameData>? mFieldStageMinigameDataStructDic => Rows;

    public struct SFieldStageMinigameData
    {
        public int mFIELD_MINIGAME_ID; // of the enum; most of its events have no row
        /// <summary>
        /// Not marked as needed, unlike the field of the offline games.
        /// </summary>
        [KeyOf<CFieldData>] public int mFieldId;
        /// <summary>
        /// Day and time are apart, so two moments are compared by day first and by time only when
        /// the days are equal.
        /// </summary>
        public int mStartDay, mStartTime, mEndDay, mEndTime;
        /// <summary>
        /// Names a whole group of rows, not a single prize, because CFieldMinigameRankPrizeData is
        /// grouped by this id.
        /// </summary>
        [KeyOf<CFieldMinigameRankPrizeData>] public int mRankPrizeID;
        public int mEventBannerResourceId;
        [KeyOf<CFieldMinigameTitleNameText>] public int mMinigameTitleNameId;
        /// <summary>
        /// Year times 10000 plus month times 100 plus day. Such numbers sort in the order of time,
        /// but their difference isn't a number of days. It is kept apart from mEndDay, so the two
        /// can differ.
        /// </summary>
        public int mDisplayEndDay; // yyyymmdd
    }
}

[Folder("Field")]
public abstract class CFieldStageMinigameEnum : Table<CFieldStageMinigameEnum.SFieldStageMinigameEnum>
{
    public static TableRows<int, SFieldStageMinigameEnum>? mFieldStageMinigameEnumStructDic => Rows;

    /// <summary>
    /// Two runs with a gap between them: 301 to 380, then 1001 to 1020. A loop from the first id to
    /// MAX would also meet the numbers from 381 to 1000, which have no name.
    /// </summary>
    public enum FIELD_MINIGAME_ID
    {
        ID_FIELD_MINIGAME_SAGE_301 = 301, ID_FIELD_MINIGAME_SAGE_302, ID_FIELD_MINIGAME_SAGE_303, ID_FIELD_MINIGAME_SAGE_304, ID_FIELD_MINIGAME_SAGE_305,
        ID_FIELD_MINIGAME_SAGE_306, ID_FIELD_MINIGAME_SAGE_307, ID_FIELD_MINIGAME_SAGE_308, ID_FIELD_MINIGAME_SAGE_309, ID_FIELD_MINIGAME_SAGE_310,
        ID_FIELD_MINIGAME_SAGE_311, ID_FIELD_MINIGAME_SAGE_312, ID_FIELD_MINIGAME_SAGE_313, ID_FIELD_MINIGAME_SAGE_314, ID_FIELD_MINIGAME_SAGE_315,
        ID_FIELD_MINIGAME_SAGE_316, ID_FIELD_MINIGAME_SAGE_317, ID_FIELD_MINIGAME_SAGE_318, ID_FIELD_MINIGAME_SAGE_319, ID_FIELD_MINIGAME_SAGE_320,
        ID_FIELD_MINIGAME_SAGE_321, ID_FIELD_MINIGAME_SAGE_322, ID_FIELD_MINIGAME_SAGE_323, ID_FIELD_MINIGAME_SAGE_324, ID_FIELD_MINIGAME_SAGE_325,
        ID_FIELD_MINIGAME_SAGE_326, ID_FIELD_MINIGAME_SAGE_327, ID_FIELD_MINIGAME_SAGE_328, ID_FIELD_MINIGAME_SAGE_329, ID_FIELD_MINIGAME_SAGE_330,
        ID_FIELD_MINIGAME_SAGE_331, ID_FIELD_MINIGAME_SAGE_332, ID_FIELD_MINIGAME_SAGE_333, ID_FIELD_MINIGAME_SAGE_334, ID_FIELD_MINIGAME_SAGE_335,
        ID_FIELD_MINIGAME_SAGE_336, ID_FIELD_MINIGAME_SAGE_337, ID_FIELD_MINIGAME_SAGE_338, ID_FIELD_MINIGAME_SAGE_339, ID_FIELD_MINIGAME_SAGE_340,
        ID_FIELD_MINIGAME_SAGE_341, ID_FIELD_MINIGAME_SAGE_342, ID_FIELD_MINIGAME_SAGE_343, ID_FIELD_MINIGAME_SAGE_344, ID_FIELD_MINIGAME_SAGE_345,
        ID_FIELD_MINIGAME_SAGE_346, ID_FIELD_MINIGAME_SAGE_347, ID_FIELD_MINIGAME_SAGE_348, ID_FIELD_MINIGAME_SAGE_349, ID_FIELD_MINIGAME_SAGE_350,
        ID_FIELD_MINIGAME_SAGE_351, ID_FIELD_MINIGAME_SAGE_352, ID_FIELD_MINIGAME_SAGE_353, ID_FIELD_MINIGAME_SAGE_354, ID_FIELD_MINIGAME_SAGE_355,
        ID_FIELD_MINIGAME_SAGE_356, ID_FIELD_MINIGAME_SAGE_357, ID_FIELD_MINIGAME_SAGE_358, ID_FIELD_MINIGAME_SAGE_359, ID_FIELD_MINIGAME_SAGE_360,
        ID_FIELD_MINIGAME_SAGE_361, ID_FIELD_MINIGAME_SAGE_362, ID_FIELD_MINIGAME_SAGE_363, ID_FIELD_MINIGAME_SAGE_364, ID_FIELD_MINIGAME_SAGE_365,
        ID_FIELD_MINIGAME_SAGE_366, ID_FIELD_MINIGAME_SAGE_367, ID_FIELD_MINIGAME_SAGE_368, ID_FIELD_MINIGAME_SAGE_369, ID_FIELD_MINIGAME_SAGE_370,
        ID_FIELD_MINIGAME_SAGE_371, ID_FIELD_MINIGAME_SAGE_372, ID_FIELD_MINIGAME_SAGE_373, ID_FIELD_MINIGAME_SAGE_374, ID_FIELD_MINIGAME_SAGE_375,
        ID_FIELD_MINIGAME_SAGE_376, ID_FIELD_MINIGAME_SAGE_377, ID_FIELD_MINIGAME_SAGE_378, ID_FIELD_MINIGAME_SAGE_379, ID_FIELD_MINIGAME_SAGE_380,
        /// <summary>
        /// From here on the number in the name isn't the value: 001 is 1001 and 020 is 1020. In the
        /// run above the two agree.
        /// </summary>
        ID_FIELD_MINIGAME_SAGE_001 = 1001, ID_FIELD_MINIGAME_SAGE_002, ID_FIELD_MINIGAME_SAGE_003, ID_FIELD_MINIGAME_SAGE_004, ID_FIELD_MINIGAME_SAGE_005,
        ID_FIELD_MINIGAME_SAGE_006, ID_FIELD_MINIGAME_SAGE_007, ID_FIELD_MINIGAME_SAGE_008, ID_FIELD_MINIGAME_SAGE_009, ID_FIELD_MINIGAME_SAGE_010,
        ID_FIELD_MINIGAME_SAGE_011, ID_FIELD_MINIGAME_SAGE_012, ID_FIELD_MINIGAME_SAGE_013, ID_FIELD_MINIGAME_SAGE_014, ID_FIELD_MINIGAME_SAGE_015,
        ID_FIELD_MINIGAME_SAGE_016, ID_FIELD_MINIGAME_SAGE_017, ID_FIELD_MINIGAME_SAGE_018, ID_FIELD_MINIGAME_SAGE_019, ID_FIELD_MINIGAME_SAGE_020,
        /// <summary>
        /// Comes to 1021, one past the last id, although there are only 100 events.
        /// </summary>
        MAX,
    }

    public struct SFieldStageMinigameEnum
    {
        /// <summary>
        /// A plain int, so comparing it with a name of the enum needs a cast.
        /// </summary>
        public int mFIELD_MINIGAME_ID;
        [KeyOf<CQuestData>] public int mOpenQuestId; public int mOpenQuestProgress;
    }
}

/// <summary>What a rank earns. A better rank also earns what the worse ones do.</summary>
[Folder("Field")]
public abstract class CFieldMinigameRankPrizeData : GroupTable<CFieldMinigameRankPrizeData.CFIELD_MINIGAME_PRIZE_ID, CFieldMinigameRankPrizeData.SFieldMinigameRankPrizeData>
{
    /// <summary>
    /// The values are groups, not rows: Count gives the number of prize ids, and the single prizes
    /// are found one step further in.
    /// </summary>
    public static TableRows<int, CFIELD_MINIGAME_PRIZE_ID>? mFieldMinigameRankPrizeDataStructDic => Rows;

    /// <summary>
    /// Holds the rows that share one prize id. The property gives the group's Key the name that the
    /// id has in the rows.
    /// </summary>
    public sealed class CFIELD_MINIGAME_PRIZE_ID : TableGroup<SFieldMinigameRankPrizeData> { public int mFIELD_MINIGAME_PRIZE_ID => Key; }

    public struct SFieldMinigameRankPrizeData
    {
        public int mFIELD_MINIGAME_PRIZE_ID;
        public int mPrizeRankAward;
        /// <summary>
        /// The band of ranks, 1 being the best. Since better ranks also earn the prizes of worse
        /// ones, the search can't stop at the first fit: with bands 1 to 1 and 2 to 10, rank 1
        /// earns both rows and rank 5 only the second.
        /// </summary>
        public int mStartRank, mEndRank;
        /// <summary>
        /// An item goes before a single piece of furniture, and that before a series. Unused fields
        /// need -1, for 0 would be taken as a key.
        /// </summary>
        [KeyOf<CItemData>] public int mPrizeItemID;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayoutObjID;
        [KeyOf<CLayoutObjectSeriesData>] public int mPrizeLayoutObjSeries; // the first that isn't -1 counts
        public int mPrizeNum;
    }
}

/// <summary>
/// Serves both families: offline games and ranked events take their titles from here.
/// </summary>
[Folder("Text")]
public abstract class CFieldMinigameTitleNameText : Table<CFieldMinigameTitleNameText.SFieldMinigameTitleNameText>
{
    public static TableRows<int, SFieldMinigameTitleNameText>? mFieldMinigameTitleNameTextStructDic => Rows;

    public struct SFieldMinigameTitleNameText
    {
        public int mMINIGAME_TITLE_NAME_ID;
        public string mMinigameTitleName;
    }
}

/// <summary>One file for both languages.</summary>
[Folder("Text", SameInAllLanguages = true)]
public abstract class CFieldMiniGameItemGroupNameText : Table<CFieldMiniGameItemGroupNameText.SFieldMiniGameItemGroupNameText>
{
    /// <summary>
    /// Read through mPrizeItemGroupName of the item groups, which holds the key.
    /// </summary>
    public static TableRows<int, SFieldMiniGameItemGroupNameText>? mFieldMiniGameItemGroupNameTextStructDic => Rows;

    public struct SFieldMiniGameItemGroupNameText
    {
        public int mMINIGAME_PRIZE_ITEM_GROUP_NAME_ID;
        public string mPrize_Item_Group_Name;
    }
}

/// <summary>One file for both languages.</summary>
[Folder("Text", SameInAllLanguages = true)]
public abstract class CFieldMiniGameLayoutOBJGroupNameText : Table<CFieldMiniGameLayoutOBJGroupNameText.SFieldMiniGameLayoutOBJGroupNameText>
{
    /// <summary>
    /// Keyed apart from the names of the item groups, so the same number can stand for different
    /// names in the two tables.
    /// </summary>
    public static TableRows<int, SFieldMiniGameLayoutOBJGroupNameText>? mFieldMiniGameLayoutOBJGroupNameTextStructDic => Rows;

    public struct SFieldMiniGameLayoutOBJGroupNameText
    {
        public int mMINIGAME_PRIZE_LAYOUT_OBJ_GROUP_NAME_ID;
        public string mPrize_Layout_OBJ_Group_Name;
    }
}
