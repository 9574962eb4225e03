/*
 * Defines items and the tables around them. An item row leads by id to its icon, name, reading and
 * description, and, where it applies, to a growth row for planting and a trade row for presents.
 * Its category is an enum value whose row gives an icon, a name and the tab that lists it, and the
 * tab's flags tell which lists offer it. CItemDefine goes the other way, from a role known to code
 * to an item id. The numbered slots are gathered by array properties and by Returns, which uses
 * the statically imported ITEM_CATEGORY. The static table properties may be null.
 */
using static Mossbell.Game.CItemCategoryData;

namespace Mossbell.Game;

/// <summary>Every item. Its id is what recipes, prizes, drops and the player's stock name it by.</summary>
[Folder("Item")]
public abstract class CItemData : Table<CItemData.SItemData>
{
    public static TableRows<int, SItemData>? mItemDataStructDic => Rows;

    public struct SItemData
    {
        public int mITEM_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public CItemCategoryData.ITEM_CATEGORY mItemCategory;
        /// <summary>
        /// Has no KeyOf mark, unlike the collecting stages below, so the declaration does not tie
        /// it to the stage table.
        /// </summary>
        public int mSaleFieldStageId;
        public CElementData.ELEMENT mElement;
        public int mShopPrice, mShopBuyback; // 0: the shop neither sells nor buys it
        /// <summary>
        /// Trade and growth are not marked Needed, while icon and texts are: an item may well be
        /// neither a present that earns something back nor a thing to plant. Check that there is
        /// such a row before using it.
        /// </summary>
        [KeyOf<CItemTreasureTradeData>] public int mItemTreasureTradeId;
        [KeyOf<CItemGrowthData>] public int mItemGrowthId;
        public int mItemRankId; // 0 to 2
        /// <summary>
        /// Five of six slots; the sixth is declared further down. Read them through
        /// CollectingStageIds so that it is not forgotten.
        /// </summary>
        [KeyOf<CFieldStageData>] public int mCollectingStageId1, mCollectingStageId2, mCollectingStageId3, mCollectingStageId4, mCollectingStageId5;
        /// <summary>
        /// The id of a row in CItemResourceData, which in turn names the sprite; it is not a sprite
        /// by itself.
        /// </summary>
        [KeyOf<CItemResourceData>, Needed] public int mItemIconId;
        [KeyOf<CItemDescriptionText>, Needed] public int mItemDescriptionId;
        [KeyOf<CItemNameText>, Needed] public int mItemNameId;
        [KeyOf<CItemKanaText>, Needed] public int mItemKanaId;
        public int mComposeCoin, mSpiritPowerUpExp;
        /// <summary>
        /// Belongs with the five stage slots above, though other fields stand between them.
        /// </summary>
        [KeyOf<CFieldStageData>] public int mCollectingStageId6;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;

        /// <summary>
        /// A new array of six at each read, in slot order and with unused slots left in, so a
        /// caller has to skip ids that name no stage.
        /// </summary>
        public readonly int[] CollectingStageIds => [mCollectingStageId1, mCollectingStageId2,
            mCollectingStageId3, mCollectingStageId4, mCollectingStageId5, mCollectingStageId6];
    }
}

/// <summary>The kinds of items, each with its icon and the tab that lists it.</summary>
[Folder("Item")]
public abstract class CItemCategoryData : Table<CItemCategoryData.SItemCategoryData>
{
    public static TableRows<int, SItemCategoryData>? mItemCategoryDataStructDic => Rows;

    /// <summary>
    /// Rows store these numbers, from WOOD at 0 to TICKET at 19, with MAX at 20 as the count. A new
    /// kind goes just before MAX, or the later ones change their meaning. It also needs a row in
    /// this table, and an arm in SItemTreasureTradeData.Returns if villagers are to give it.
    /// </summary>
    public enum ITEM_CATEGORY
    {
        WOOD, STONE, FLOAT, MEAT, SEAFOOD, VEGETABLE, TREASURE, BUD, SEED, POTATO, JEWEL, CHARGE_HEAL, CHARGE_TIME,
        EVENT_ITEM, WORLD_CHENGE, FANG, RACER, CAPACITY, SPECIAL_LAND_OPEN, TICKET, MAX,
    }

    public struct SItemCategoryData
    {
        public ITEM_CATEGORY mITEM_CATEGORY;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CItemCategoryNameText>, Needed] public int mItemCategoryNameId;
        /// <summary>
        /// An item has no tab of its own; it gets one through its category, so changing this moves
        /// all items of the kind together.
        /// </summary>
        public CItemTabCategoryData.ITEM_TAB_CATEGORY mItemTabCategory;
    }
}

/// <summary>The tabs of the item lists, and which lists offer them.</summary>
[Folder("Item")]
public abstract class CItemTabCategoryData : Table<CItemTabCategoryData.SItemTabCategoryData>
{
    public static TableRows<int, SItemTabCategoryData>? mItemTabCategoryDataStructDic => Rows;

    /// <summary>
    /// The numbers differ from those of ITEM_CATEGORY even for the same name: TREASURE is 4 here
    /// and 6 there. Get the tab from the category's row and don't cast one enum to the other.
    /// </summary>
    public enum ITEM_TAB_CATEGORY { MATERIAL, FOOD, HARVEST, MINING, TREASURE, OTHERS, ALL, MAX }

    public struct SItemTabCategoryData
    {
        public ITEM_TAB_CATEGORY mITEM_TAB_CATEGORY;
        /// <summary>
        /// One flag for each list. They are independent, so a tab can be offered when selling and
        /// be absent when buying.
        /// </summary>
        public bool mFlagList, mFlagBuy, mFlagSell, mFlagFarm, mFlagMine, mFlagPresent, mFlagCatalog;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CItemTabCategoryNameText>, Needed] public int mItemTabCategoryNameId;
    }
}

/// <summary>Item icons.</summary>
[Folder("Item")]
public abstract class CItemResourceData : Table<CItemResourceData.SItemResourceData>
{
    public static TableRows<int, SItemResourceData>? mItemResourceDataStructDic => Rows;

    public struct SItemResourceData
    {
        public int mITEM_ICON_ID;
        /// <summary>
        /// Items share an icon by holding the same icon id, so a changed sprite name shows on each
        /// of them.
        /// </summary>
        [SpriteIn("UI_Icon_Item_Atlas_")] public string mAtlasName;
    }
}

/// <summary>The items that code names by their role.</summary>
[Folder("Item")]
public abstract class CItemDefine : Table<CItemDefine.SItemDefine>
{
    public static TableRows<int, SItemDefine>? mItemDefineStructDic => Rows;

    public enum ITEM_ENUM
    {
        /// <summary>Takes half an hour off whatever is being built or is growing.</summary>
        REDUCTION_MID,
        /// <summary>Left by a hatched egg; spent to move a land.</summary>
        EGG_SHELL,
        /// <summary>Opens a closed event area for a while.</summary>
        SPECIAL_KEY,
        /// <summary>
        /// These follow the three above as 3 and 4, which makes MAX 5. A new role goes after them,
        /// so that the stored numbers keep their meaning.
        /// </summary>
        TUTORIAL_FARM_001, TUTORIAL_MINE_001, MAX,
    }

    public struct SItemDefine
    {
        public ITEM_ENUM mITEM_ENUM;
        /// <summary>
        /// Lets code ask for a role and leave the actual id to the data: for EGG_SHELL, find the
        /// row with value 1 and use its mItemId. Marked Needed, as a role without an item would
        /// leave that code with nothing to give or take.
        /// </summary>
        [KeyOf<CItemData>, Needed] public int mItemId;
    }
}

/// <summary>How a planted bud or seed grows, and what it may become.</summary>
[Folder("Item")]
public abstract class CItemGrowthData : Table<CItemGrowthData.SItemGrowthData>
{
    public static TableRows<int, SItemGrowthData>? mItemGrowthDataStructDic => Rows;

    public struct SItemGrowthData
    {
        public int mITEM_GROWTH_ID;
        /// <summary>
        /// In the same unit, one REDUCTION_MID is worth 30: a plant with 90 minutes to go has 60
        /// left after it.
        /// </summary>
        public int mGrowthTime; // minutes
        /// <summary>
        /// The only result marked Needed, so a growth row has at least one outcome and up to five.
        /// Each rate goes with the id of the same number.
        /// </summary>
        [KeyOf<CItemData>, Needed] public int mDestItemId1; public int mDestItemRate1;
        [KeyOf<CItemData>] public int mDestItemId2; public int mDestItemRate2;
        [KeyOf<CItemData>] public int mDestItemId3; public int mDestItemRate3;
        /// <summary>
        /// Points back to an item, while items point here by mItemGrowthId. When adding a plant,
        /// set both ends so that they agree.
        /// </summary>
        [KeyOf<CItemData>, Needed] public int mSeedItemId;
        /// <summary>
        /// Results 4 and 5 come after the seed id, apart from the first three. Code that goes over
        /// the results should use the two arrays below, which close this gap.
        /// </summary>
        [KeyOf<CItemData>] public int mDestItemId4; public int mDestItemRate4;
        [KeyOf<CItemData>] public int mDestItemId5; public int mDestItemRate5;
        public CItemGrowthTypeEnum.GROWTH_TYPE mGrowthType;
        /// <summary>
        /// Unlike the field of the same name in SItemData, this has no KeyOf mark and so may be
        /// without a matching icon row.
        /// </summary>
        public int mItemIconId;

        /// <summary>
        /// Runs in parallel with DestItemRates: index 3 is mDestItemId4 here and mDestItemRate4
        /// there. Unused slots stay in, so the length is five and a picked index fits both arrays.
        /// A slot added to one must be added to the other at the same place.
        /// </summary>
        public readonly int[] DestItemIds => [mDestItemId1, mDestItemId2, mDestItemId3, mDestItemId4, mDestItemId5];
        public readonly int[] DestItemRates => [mDestItemRate1, mDestItemRate2, mDestItemRate3, mDestItemRate4, mDestItemRate5];
    }
}

/// <summary>Whether screens tell what will grow, or keep it a surprise.</summary>
public static class CItemGrowthTypeEnum
{
    /// <summary>
    /// NORMAL is 0, so a row that leaves the type unset counts as NORMAL.
    /// </summary>
    public enum GROWTH_TYPE { NORMAL, RANDOM_5, MAX }
}

/// <summary>What villagers may give back for a present: three candidates of each kind, with their counts.</summary>
[Folder("Item")]
public abstract class CItemTreasureTradeData : Table<CItemTreasureTradeData.SItemTreasureTradeData>
{
    public static TableRows<int, SItemTreasureTradeData>? mItemTreasureTradeDataStructDic => Rows;

    /// <summary>
    /// Thirty pairs of item and count, three for each of ten kinds, which Returns picks by
    /// category. Returns(ITEM_CATEGORY.BUD) gives the three mBudReturn pairs in slot order, while
    /// TREASURE or TICKET falls to the default arm and gives an empty array, so check the length
    /// before drawing one. Unused slots are passed on as they are, and the caller has to leave them
    /// out.
    /// </summary>
    public struct SItemTreasureTradeData
    {
        public int mITEM_TREASURE_TRADE_ID;
        /// <summary>
        /// The count belongs to the item on the same line. None of the ids is marked Needed, so a
        /// kind may have fewer than three candidates.
        /// </summary>
        [KeyOf<CItemData>] public int mWoodReturnItemId1; public int mWoodReturnNum1;
        [KeyOf<CItemData>] public int mWoodReturnItemId2; public int mWoodReturnNum2;
        [KeyOf<CItemData>] public int mWoodReturnItemId3; public int mWoodReturnNum3;
        [KeyOf<CItemData>] public int mStoneReturnItemId1; public int mStoneReturnNum1;
        [KeyOf<CItemData>] public int mStoneReturnItemId2; public int mStoneReturnNum2;
        [KeyOf<CItemData>] public int mStoneReturnItemId3; public int mStoneReturnNum3;
        [KeyOf<CItemData>] public int mFloatReturnItemId1; public int mFloatReturnNum1;
        [KeyOf<CItemData>] public int mFloatReturnItemId2; public int mFloatReturnNum2;
        [KeyOf<CItemData>] public int mFloatReturnItemId3; public int mFloatReturnNum3;
        [KeyOf<CItemData>] public int mVegetableReturnItemId1; public int mVegetableReturnNum1;
        [KeyOf<CItemData>] public int mVegetableReturnItemId2; public int mVegetableReturnNum2;
        [KeyOf<CItemData>] public int mVegetableReturnItemId3; public int mVegetableReturnNum3;
        [KeyOf<CItemData>] public int mBudReturnItemId1; public int mBudReturnNum1;
        [KeyOf<CItemData>] public int mBudReturnItemId2; public int mBudReturnNum2;
        [KeyOf<CItemData>] public int mBudReturnItemId3; public int mBudReturnNum3;
        [KeyOf<CItemData>] public int mSeedReturnItemId1; public int mSeedReturnNum1;
        [KeyOf<CItemData>] public int mSeedReturnItemId2; public int mSeedReturnNum2;
        [KeyOf<CItemData>] public int mSeedReturnItemId3; public int mSeedReturnNum3;
        [KeyOf<CItemData>] public int mPotatoReturnItemId1; public int mPotatoReturnNum1;
        [KeyOf<CItemData>] public int mPotatoReturnItemId2; public int mPotatoReturnNum2;
        [KeyOf<CItemData>] public int mPotatoReturnItemId3; public int mPotatoReturnNum3;
        [KeyOf<CItemData>] public int mJewelReturnItemId1; public int mJewelReturnNum1;
        [KeyOf<CItemData>] public int mJewelReturnItemId2; public int mJewelReturnNum2;
        [KeyOf<CItemData>] public int mJewelReturnItemId3; public int mJewelReturnNum3;
        /// <summary>
        /// Seafood and meat come last here, but are 4 and 3 in ITEM_CATEGORY. The field order does
        /// not follow the enum, so a slot can't be worked out from the category's number; Returns
        /// names each field instead.
        /// </summary>
        [KeyOf<CItemData>] public int mSeafoodReturnItemId1; public int mSeafoodReturnNum1;
        [KeyOf<CItemData>] public int mSeafoodReturnItemId2; public int mSeafoodReturnNum2;
        [KeyOf<CItemData>] public int mSeafoodReturnItemId3; public int mSeafoodReturnNum3;
        [KeyOf<CItemData>] public int mMeatReturnItemId1; public int mMeatReturnNum1;
        [KeyOf<CItemData>] public int mMeatReturnItemId2; public int mMeatReturnNum2;
        [KeyOf<CItemData>] public int mMeatReturnItemId3; public int mMeatReturnNum3;

        /// <summary>The three candidates of a kind with their counts; none for kinds that nobody gives.</summary>
        public readonly (int Item, int Num)[] Returns(ITEM_CATEGORY kind) => kind switch
        {
            ITEM_CATEGORY.WOOD => [(mWoodReturnItemId1, mWoodReturnNum1), (mWoodReturnItemId2, mWoodReturnNum2), (mWoodReturnItemId3, mWoodReturnNum3)],
            ITEM_CATEGORY.STONE => [(mStoneReturnItemId1, mStoneReturnNum1), (mStoneReturnItemId2, mStoneReturnNum2), (mStoneReturnItemId3, mStoneReturnNum3)],
            ITEM_CATEGORY.FLOAT => [(mFloatReturnItemId1, mFloatReturnNum1), (mFloatReturnItemId2, mFloatReturnNum2), (mFloatReturnItemId3, mFloatReturnNum3)],
            ITEM_CATEGORY.VEGETABLE => [(mVegetableReturnItemId1, mVegetableReturnNum1), (mVegetableReturnItemId2, mVegetableReturnNum2), (mVegetableReturnItemId3, mVegetableReturnNum3)],
            ITEM_CATEGORY.BUD => [(mBudReturnItemId1, mBudReturnNum1), (mBudReturnItemId2, mBudReturnNum2), (mBudReturnItemId3, mBudReturnNum3)],
            ITEM_CATEGORY.SEED => [(mSeedReturnItemId1, mSeedReturnNum1), (mSeedReturnItemId2, mSeedReturnNum2), (mSeedReturnItemId3, mSeedReturnNum3)],
            ITEM_CATEGORY.POTATO => [(mPotatoReturnItemId1, mPotatoReturnNum1), (mPotatoReturnItemId2, mPotatoReturnNum2), (mPotatoReturnItemId3, mPotatoReturnNum3)],
            ITEM_CATEGORY.JEWEL => [(mJewelReturnItemId1, mJewelReturnNum1), (mJewelReturnItemId2, mJewelReturnNum2), (mJewelReturnItemId3, mJewelReturnNum3)],
            ITEM_CATEGORY.SEAFOOD => [(mSeafoodReturnItemId1, mSeafoodReturnNum1), (mSeafoodReturnItemId2, mSeafoodReturnNum2), (mSeafoodReturnItemId3, mSeafoodReturnNum3)],
            ITEM_CATEGORY.MEAT => [(mMeatReturnItemId1, mMeatReturnNum1), (mMeatReturnItemId2, mMeatReturnNum2), (mMeatReturnItemId3, mMeatReturnNum3)],
            _ => [],
        };
    }
}

[Folder("Text")]
public abstract class CItemNameText : Table<CItemNameText.SItemNameText>
{
    public static TableRows<int, SItemNameText>? mItemNameTextStructDic => Rows;

    public struct SItemNameText
    {
        public int mITEM_NAME_ID;
        /// <summary>
        /// The article and plural are stored as text beside the name, so a sentence with a count
        /// can take the plural as it is.
        /// </summary>
        public string mArticle, mItemName, mPlural;
    }
}

/// <summary>How the name is read; lists are sorted by it.</summary>
[Folder("Text")]
public abstract class CItemKanaText : Table<CItemKanaText.SItemKanaText>
{
    public static TableRows<int, SItemKanaText>? mItemKanaTextStructDic => Rows;

    public struct SItemKanaText
    {
        public int mITEM_KANA_ID;
        /// <summary>
        /// Has its own id in the item row, apart from the name's. Two items may share a name row
        /// and still differ here, and a renamed item needs this changed as well to sort correctly.
        /// </summary>
        public string mItemKana;
    }
}

/// <summary>
/// Found by mItemDescriptionId, which is marked Needed: unlike a piece of furniture, an item is
/// expected to have a description.
/// </summary>
[Folder("Text")]
public abstract class CItemDescriptionText : Table<CItemDescriptionText.SItemDescriptionText>
{
    public static TableRows<int, SItemDescriptionText>? mItemDescriptionTextStructDic => Rows;

    public struct SItemDescriptionText
    {
        public int mITEM_DESCRIPTION_ID;
        public string mItemDescription;
    }
}

[Folder("Text")]
public abstract class CItemCategoryNameText : Table<CItemCategoryNameText.SItemCategoryNameText>
{
    public static TableRows<int, SItemCategoryNameText>? mItemCategoryNameTextStructDic => Rows;

    public struct SItemCategoryNameText
    {
        public int mITEM_CATEGORY_NAME_ID;
        /// <summary>
        /// Holds the name of a category, not of an item, in spite of the same field name as in
        /// SItemNameText.
        /// </summary>
        public string mItemName;
    }
}

[Folder("Text")]
public abstract class CItemTabCategoryNameText : Table<CItemTabCategoryNameText.SItemTabCategoryNameText>
{
    public static TableRows<int, SItemTabCategoryNameText>? mItemTabCategoryNameTextStructDic => Rows;

    public struct SItemTabCategoryNameText
    {
        public int mITEM_TAB_CATEGORY_NAME_ID;
        /// <summary>
        /// Here the same field name stands for a tab's label, found by mItemTabCategoryNameId in
        /// the tab's row.
        /// </summary>
        public string mItemName;
    }
}
