/*
 * Sets out the lottery's prizes, the balls that show them and the kinds a prize can have. Each
 * table class only hands its row struct to Table<T> and passes on the inherited Rows, which can be
 * null, under a name of its own. A prize row leads on to the rest: mRate weighs it in the draw,
 * mBallID finds its ball, and mPrizeKind says what sort of thing the prize columns describe.
 */
namespace Mossbell.Game;

/// <summary>The balls in the lottery's drum, one for each prize.</summary>
[Folder("Lottery"), Counted]
public abstract class CLotteryBallData : Table<CLotteryBallData.SLotteryBallData>
{
    public static TableRows<int, SLotteryBallData>? mLotteryBallDataStructDic => Rows;

    public struct SLotteryBallData
    {
        public int mBALL_ID;
        public string? mUseMaterialPath;
        public bool mIsCongratulationsRender;
    }
}

/// <summary>The lottery's prizes, the best first, with their weights in the draw.</summary>
[Folder("Lottery"), Counted]
public abstract class CLotteryPrizeListOffline : Table<CLotteryPrizeListOffline.SLotteryPrizeListOffline>
{
    public static TableRows<int, SLotteryPrizeListOffline>? mLotteryPrizeListOfflineStructDic => Rows;

    public struct SLotteryPrizeListOffline
    {
        public int mPrizeOfflineID;
        [KeyOf<CLotteryBallData>, Needed] public int mBallID;
        /// <summary>
        /// Only the share of the sum counts: with weights 1, 3 and 6 the first prize comes up once
        /// in 10 draws on average, so changing one row shifts the chances of the others too.
        /// </summary>
        public int mRate; // a weight, no percentage
        public CCommonCategoryObjectData.CATEGORY_OBJECT mPrizeKind;
        [KeyOf<CItemData>] public int mPrizeItemID1;
        public int mNum1, mPrizeItemRate1;
        [KeyOf<CItemData>] public int mPrizeItemID2;
        public int mNum2, mPrizeItemRate2;
        [KeyOf<CLayoutObjectData>] public int mPrizeLayOutObjID;
        /// <summary>
        /// The attribute covers both fields, as C# applies it to each name in a declaration.
        /// </summary>
        [KeyOf<CLayoutObjectSeriesData>] public int mPrizeLayOutObjSeriesID1, mPrizeLayOutObjSeriesID2;
    }
}

/// <summary>A second list of prizes that nothing draws from.</summary>
[Folder("Lottery")]
public abstract class CLotteryPrizeList : Table<CLotteryPrizeList.SLotteryPrizeList>
{
    public static TableRows<int, SLotteryPrizeList>? mLotteryPrizeListStructDic => Rows;

    public struct SLotteryPrizeList
    {
        public int mPrizeID;
        public int mBallID;
        public int mRate;
        public CCommonCategoryObjectData.CATEGORY_OBJECT mPrizeKind;
        public int mPrizeItemID1, mNum1, mPrizeItemRate1;
        public int mPrizeItemID2, mNum2, mPrizeItemRate2;
        public int mPrizeLayOutObjID, mPrizeLayOutObjSeriesID;
    }
}

/// <summary>The kinds of prizes.</summary>
public static class CCommonCategoryObjectData
{
    /// <summary>
    /// The values count up from ITEM, 0, and MAX, 15, is the number of kinds and no prize. A kind
    /// put in the middle renumbers those behind it.
    /// </summary>
    public enum CATEGORY_OBJECT
    {
        ITEM, FURNITURE, CARD, EGG,
        COMMON_MATERIAL, COMMON_WOOD, COMMON_STONE, COMMON_FLOAT, COMMON_MEAT, COMMON_SEAFOOD, COMMON_VEGETABLE,
        COMMON_TREASURE, COMMON_BUD, COMMON_SEED, COMMON_CHARGE_HEAL, MAX,
    }
}
