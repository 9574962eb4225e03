namespace Mossbell.Game;

/// <summary>
/// The orders in which item lists can stand. In this and the other sort tables, a flag says that the screen offers the order.
/// </summary>
public abstract class CItemShopSortCategoryData : Table<CItemShopSortCategoryData.SItemShopSortCategoryData>
{
    public enum ITEM_SORT_CATEGORY { DEFAULT, CATALOG, APPEAR, GET, PRICE, NAME, TIME, FAVORITE, MAX }

    public struct SItemShopSortCategoryData
    {
        public ITEM_SORT_CATEGORY mITEM_SORT_CATEGORY;
        public bool mFlagList, mFlagBuy, mFlagSell, mFlagFarm, mFlagMine, mFlagPresent, mFlagCatalog;
        public int mTextId;
    }
}

/// <summary>
/// The filters of item lists. In this and the other filter tables, what a choice selects stands in a column of its own:
/// the choices are numbered otherwise than the things.
/// </summary>
public abstract class CItemShopFilterCategoryData : Table<CItemShopFilterCategoryData.SItemShopFilterCategoryData>
{
    public enum ITEM_FILTER_CATEGORY
    {
        WOOD, STONE, FLOAT, MEAT, SEAFOOD, VEGETABLE, TREASURE, BUD, SEED, POTATO, JEWEL, CHARGE_HEAL, CHARGE_TIME,
        WORLD_CHENGE, SPECIAL_LAND_OPEN, TICKET, MAX,
    }

    public struct SItemShopFilterCategoryData
    {
        public ITEM_FILTER_CATEGORY mITEM_FILTER_CATEGORY;
        public CItemCategoryData.ITEM_CATEGORY mItemCategory;
        public string mAtlasName;
        public int mTextId;
    }
}

public abstract class CFurnitureShopSortCategoryData : Table<CFurnitureShopSortCategoryData.SFurnitureShopSortCategoryData>
{
    public enum FURNITURE_SORT_CATEGORY { DEFAULT, CATALOG, APPEAR, GET, PRICE, NAME, MAKABLE, FAVORITE, MAX }

    public struct SFurnitureShopSortCategoryData
    {
        public FURNITURE_SORT_CATEGORY mFURNITURE_SORT_CATEGORY;
        public bool mFlagBuy, mFlagSell, mFlagSet, mFlagCatalog, mFlagColor;
        public int mTextId;
    }
}

public abstract class CFurnitureShopFilterCategoryData : Table<CFurnitureShopFilterCategoryData.SFurnitureShopFilterCategoryData>
{
    public enum FURNITURE_FILTER_CATEGORY { DESK, CHAIR, BED, SHELF, SMALL, WALL, OTHERS, FLOOR_CHIP, WALL_PAPER, FLOOR_PAPER, FENCE, MAX }

    public struct SFurnitureShopFilterCategoryData
    {
        public FURNITURE_FILTER_CATEGORY mFURNITURE_FILTER_CATEGORY;
        public CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY mObjectCategory;
        public string mIconAtlasName;
        public int mTextId;
    }
}

/// <summary>The colour filters of furniture. The window knows them by heart; there is no file.</summary>
public abstract class CFurnitureColorFilterCategoryData : Table<CFurnitureColorFilterCategoryData.SFurnitureColorFilterCategoryData>
{
    public enum FURNITURE_COLOR_FILTER_CATEGORY
    {
        WHITE, BLACK, GRAY, RED, BLUE, GREEN, YELLOW, ORANGE, BROWN,
        /// <summary>A piece in its normal colour, whichever that is.</summary>
        NOMAL,
        MAX,
    }

    public struct SFurnitureColorFilterCategoryData
    {
        public FURNITURE_COLOR_FILTER_CATEGORY mFURNITURE_COLOR_FILTER_CATEGORY;
        public int mTextId;
    }
}

public abstract class CRecipeSortCategoryData : Table<CRecipeSortCategoryData.SRecipeSortCategoryData>
{
    public enum RECIPE_SORT_CATEGORY { DEFAULT, CATALOG, MAKE, PRICE, NAME, TIME, FAVORITE, MAX }

    public struct SRecipeSortCategoryData
    {
        public RECIPE_SORT_CATEGORY mRECIPE_SORT_CATEGORY;
        public bool mFlagHokora, mFlagCatalog;
        public int mTextId;
    }
}

public abstract class CRecipeFilterCategoryData : Table<CRecipeFilterCategoryData.SRecipeFilterCategoryData>
{
    public enum RECIPE_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, ALL, FI_WA_WI, LI_DA, MAX }

    public struct SRecipeFilterCategoryData
    {
        public RECIPE_FILTER_CATEGORY mRECIPE_FILTER_CATEGORY;
        public string mAtlasName;
        public CRecipeCategoryData.RECIPE_CATEGORY mRecipeCategory;
        public int mTextId;
    }
}

public abstract class CSpiritSortCategoryData : Table<CSpiritSortCategoryData.SSpiritSortCategoryData>
{
    public enum SPIRIT_SORT_CATEGORY { DEFAULT, CATALOG, APPEAR, LEVEL, EVOLUTION_LEVEL, SKILL_LEVEL, COST, HP, ATK_POWER, DEF_POWER, ELEMENT_POWER, NAME, MAX }

    public struct SSpiritSortCategoryData
    {
        public SPIRIT_SORT_CATEGORY mSPIRIT_SORT_CATEGORY;
        public bool mFlagList, mFlagCatalog;
        public int mTextId;
    }
}

public abstract class CSpiritFilterCategoryData : Table<CSpiritFilterCategoryData.SSpiritFilterCategoryData>
{
    public enum SPIRIT_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, EVO_01, EVO_02, MAX }

    public struct SSpiritFilterCategoryData
    {
        public SPIRIT_FILTER_CATEGORY mSPIRIT_FILTER_CATEGORY;
        public CElementData.ELEMENT mElement; // -1 here or below: the choice says nothing about it
        public int mEvoLevel;
        public string mAtlasName;
        public int mTextId;
    }
}

/// <summary>The orders of the list of what can power a spirit up.</summary>
public abstract class CPotatoSortCategoryData : Table<CPotatoSortCategoryData.SPotatoSortCategoryData>
{
    public enum POTATO_SORT_CATEGORY { DEFAULT, GET, EXP, NAME, MAX }

    public struct SPotatoSortCategoryData
    {
        public POTATO_SORT_CATEGORY mPOTATO_SORT_CATEGORY;
        public int mTextId;
    }
}

public abstract class CPotatoFilterCategoryData : Table<CPotatoFilterCategoryData.SPotatoFilterCategoryData>
{
    public enum POTATO_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, MAX }

    public struct SPotatoFilterCategoryData
    {
        public POTATO_FILTER_CATEGORY mPOTATO_FILTER_CATEGORY;
        public CElementData.ELEMENT mElement;
        public string mAtlasName;
        public int mTextId;
    }
}

public abstract class CItemShopSortText : Table<CItemShopSortText.SItemShopSortText>
{
    public struct SItemShopSortText
    {
        public int mITEM_SORT_TEXT_ID;
        public string mSortName;
    }
}

public abstract class CItemShopFilterText : Table<CItemShopFilterText.SItemShopFilterText>
{
    public struct SItemShopFilterText
    {
        public int mITEM_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

public abstract class CFurnitureShopSortText : Table<CFurnitureShopSortText.SFurnitureShopSortText>
{
    public struct SFurnitureShopSortText
    {
        public int mFURNITURE_SORT_TEXT_ID;
        public string mSortName;
    }
}

public abstract class CFurnitureShopFilterText : Table<CFurnitureShopFilterText.SFurnitureShopFilterText>
{
    public struct SFurnitureShopFilterText
    {
        public int mFURNITURE_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

public abstract class CFurnitureColorFilterText : Table<CFurnitureColorFilterText.SFurnitureColorFilterText>
{
    public struct SFurnitureColorFilterText
    {
        public int mFURNITURE_COLOR_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

public abstract class CRecipeSortText : Table<CRecipeSortText.SRecipeSortText>
{
    public struct SRecipeSortText
    {
        public int mRECIPE_SORT_TEXT_ID;
        public string mSortName;
    }
}

public abstract class CRecipeFilterText : Table<CRecipeFilterText.SRecipeFilterText>
{
    public struct SRecipeFilterText
    {
        public int mRECIPE_FILTER_TEXT;
        public string mFilterName;
    }
}

public abstract class CSpiritSortText : Table<CSpiritSortText.SSpiritSortText>
{
    public struct SSpiritSortText
    {
        public int mSPIRIT_SORT_TEXT_ID;
        public string mSortName;
    }
}

public abstract class CSpiritFilterText : Table<CSpiritFilterText.SSpiritFilterText>
{
    public struct SSpiritFilterText
    {
        public int mSPIRIT_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

public abstract class CPotatoSortText : Table<CPotatoSortText.SPotatoSortText>
{
    public struct SPotatoSortText
    {
        public int mPOTATO_SORT_TEXT_ID;
        public string mSortName;
    }
}

public abstract class CPotatoFilterText : Table<CPotatoFilterText.SPotatoFilterText>
{
    public struct SPotatoFilterText
    {
        public int mPOTATO_FILTER_TEXT_ID;
        public string mFilterName;
    }
}
