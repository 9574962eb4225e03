namespace Mossbell.Game;

/// <summary>Every item. Its id is what recipes, prizes, drops and the player's stock name it by.</summary>
public abstract class CItemData : Table<CItemData.SItemData>
{
    public struct SItemData
    {
        public int mITEM_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public CItemCategoryData.ITEM_CATEGORY mItemCategory;
        public int mSaleFieldStageId;
        public CElementData.ELEMENT mElement;
        public int mShopPrice, mShopBuyback; // 0: the shop neither sells nor buys it
        public int mItemTreasureTradeId, mItemGrowthId;
        public int mItemRankId; // 0 to 2
        public int mCollectingStageId1, mCollectingStageId2, mCollectingStageId3, mCollectingStageId4, mCollectingStageId5;
        public int mItemIconId, mItemDescriptionId, mItemNameId, mItemKanaId;
        public int mComposeCoin, mSpiritPowerUpExp;
        public int mCollectingStageId6;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
    }
}

/// <summary>The kinds of items, each with its icon and the tab that lists it.</summary>
public abstract class CItemCategoryData : Table<CItemCategoryData.SItemCategoryData>
{
    public enum ITEM_CATEGORY
    {
        WOOD, STONE, FLOAT, MEAT, SEAFOOD, VEGETABLE, TREASURE, BUD, SEED, POTATO, JEWEL, CHARGE_HEAL, CHARGE_TIME,
        EVENT_ITEM, WORLD_CHENGE, FANG, RACER, CAPACITY, SPECIAL_LAND_OPEN, TICKET, MAX,
    }

    public struct SItemCategoryData
    {
        public ITEM_CATEGORY mITEM_CATEGORY;
        public string mAtlasName;
        public int mItemCategoryNameId;
        public CItemTabCategoryData.ITEM_TAB_CATEGORY mItemTabCategory;
    }
}

/// <summary>The tabs of the item lists, and which lists offer them.</summary>
public abstract class CItemTabCategoryData : Table<CItemTabCategoryData.SItemTabCategoryData>
{
    public enum ITEM_TAB_CATEGORY { MATERIAL, FOOD, HARVEST, MINING, TREASURE, OTHERS, ALL, MAX }

    public struct SItemTabCategoryData
    {
        public ITEM_TAB_CATEGORY mITEM_TAB_CATEGORY;
        public bool mFlagList, mFlagBuy, mFlagSell, mFlagFarm, mFlagMine, mFlagPresent, mFlagCatalog;
        public string mAtlasName;
        public int mItemTabCategoryNameId;
    }
}

/// <summary>Item icons.</summary>
public abstract class CItemResourceData : Table<CItemResourceData.SItemResourceData>
{
    public struct SItemResourceData
    {
        public int mITEM_ICON_ID;
        public string mAtlasName;
    }
}

/// <summary>The items that code names by their role.</summary>
public abstract class CItemDefine : Table<CItemDefine.SItemDefine>
{
    public enum ITEM_ENUM
    {
        /// <summary>Takes half an hour off whatever is being built or is growing.</summary>
        REDUCTION_MID,
        /// <summary>Left by a hatched egg; spent to move a land.</summary>
        EGG_SHELL,
        /// <summary>Opens a closed event area for a while.</summary>
        SPECIAL_KEY,
        TUTORIAL_FARM_001, TUTORIAL_MINE_001, MAX,
    }

    public struct SItemDefine
    {
        public ITEM_ENUM mITEM_ENUM;
        public int mItemId;
    }
}

/// <summary>How a planted bud or seed grows, and what it may become.</summary>
public abstract class CItemGrowthData : Table<CItemGrowthData.SItemGrowthData>
{
    public struct SItemGrowthData
    {
        public int mITEM_GROWTH_ID;
        public int mGrowthTime; // minutes
        public int mDestItemId1, mDestItemRate1, mDestItemId2, mDestItemRate2, mDestItemId3, mDestItemRate3;
        public int mSeedItemId;
        public int mDestItemId4, mDestItemRate4, mDestItemId5, mDestItemRate5;
        public CItemGrowthTypeEnum.GROWTH_TYPE mGrowthType;
        public int mItemIconId;
    }
}

/// <summary>Whether screens tell what will grow, or keep it a surprise.</summary>
public static class CItemGrowthTypeEnum
{
    public enum GROWTH_TYPE { NORMAL, RANDOM_5, MAX }
}

/// <summary>What villagers may give back for a present: three candidates of each kind, with their counts.</summary>
public abstract class CItemTreasureTradeData : Table<CItemTreasureTradeData.SItemTreasureTradeData>
{
    public struct SItemTreasureTradeData
    {
        public int mITEM_TREASURE_TRADE_ID;
        public int mWoodReturnItemId1, mWoodReturnNum1, mWoodReturnItemId2, mWoodReturnNum2, mWoodReturnItemId3, mWoodReturnNum3;
        public int mStoneReturnItemId1, mStoneReturnNum1, mStoneReturnItemId2, mStoneReturnNum2, mStoneReturnItemId3, mStoneReturnNum3;
        public int mFloatReturnItemId1, mFloatReturnNum1, mFloatReturnItemId2, mFloatReturnNum2, mFloatReturnItemId3, mFloatReturnNum3;
        public int mVegetableReturnItemId1, mVegetableReturnNum1, mVegetableReturnItemId2, mVegetableReturnNum2, mVegetableReturnItemId3, mVegetableReturnNum3;
        public int mBudReturnItemId1, mBudReturnNum1, mBudReturnItemId2, mBudReturnNum2, mBudReturnItemId3, mBudReturnNum3;
        public int mSeedReturnItemId1, mSeedReturnNum1, mSeedReturnItemId2, mSeedReturnNum2, mSeedReturnItemId3, mSeedReturnNum3;
        public int mPotatoReturnItemId1, mPotatoReturnNum1, mPotatoReturnItemId2, mPotatoReturnNum2, mPotatoReturnItemId3, mPotatoReturnNum3;
        public int mJewelReturnItemId1, mJewelReturnNum1, mJewelReturnItemId2, mJewelReturnNum2, mJewelReturnItemId3, mJewelReturnNum3;
        public int mSeafoodReturnItemId1, mSeafoodReturnNum1, mSeafoodReturnItemId2, mSeafoodReturnNum2, mSeafoodReturnItemId3, mSeafoodReturnNum3;
        public int mMeatReturnItemId1, mMeatReturnNum1, mMeatReturnItemId2, mMeatReturnNum2, mMeatReturnItemId3, mMeatReturnNum3;
    }
}

public abstract class CItemNameText : Table<CItemNameText.SItemNameText>
{
    public struct SItemNameText
    {
        public int mITEM_NAME_ID;
        public string mArticle, mItemName, mPlural;
    }
}

/// <summary>How the name is read; lists are sorted by it.</summary>
public abstract class CItemKanaText : Table<CItemKanaText.SItemKanaText>
{
    public struct SItemKanaText
    {
        public int mITEM_KANA_ID;
        public string mItemKana;
    }
}

public abstract class CItemDescriptionText : Table<CItemDescriptionText.SItemDescriptionText>
{
    public struct SItemDescriptionText
    {
        public int mITEM_DESCRIPTION_ID;
        public string mItemDescription;
    }
}

public abstract class CItemCategoryNameText : Table<CItemCategoryNameText.SItemCategoryNameText>
{
    public struct SItemCategoryNameText
    {
        public int mITEM_CATEGORY_NAME_ID;
        public string mItemName;
    }
}

public abstract class CItemTabCategoryNameText : Table<CItemTabCategoryNameText.SItemTabCategoryNameText>
{
    public struct SItemTabCategoryNameText
    {
        public int mITEM_TAB_CATEGORY_NAME_ID;
        public string mItemName;
    }
}
