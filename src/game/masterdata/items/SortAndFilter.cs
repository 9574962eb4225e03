/*
 * Lists the choices for sorting and filtering items, furniture, recipes, spirits and what powers
 * spirits up. The tables come in pairs: a sort row names an order and a filter row names a choice,
 * mostly with the value that it selects. In both, mTextId leads to the label in a matching text
 * table. Nothing here sorts or filters by itself: the rows tell their reader what to offer and
 * what to compare with. The Rows of each table can be null.
 */
namespace Mossbell.Game;

/// <summary>
/// The orders in which item lists can stand. In this and the other sort tables, a flag says that the screen offers the order.
/// </summary>
[Folder("SortFilter")]
public abstract class CItemShopSortCategoryData : Table<CItemShopSortCategoryData.SItemShopSortCategoryData>
{
    public static TableRows<int, SItemShopSortCategoryData>? mItemShopSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Each sort table has an enum of its own, and the same name can have another number there:
    /// NAME is 5 here, 4 for recipes and 11 for spirits. A stored number is good only with the enum
    /// that it came from.
    /// </summary>
    public enum ITEM_SORT_CATEGORY { DEFAULT, CATALOG, APPEAR, GET, PRICE, NAME, TIME, FAVORITE, MAX }

    public struct SItemShopSortCategoryData
    {
        public ITEM_SORT_CATEGORY mITEM_SORT_CATEGORY;
        /// <summary>
        /// The flags don't exclude each other, so one row can serve several screens. A new value in
        /// the enum shows up nowhere until its row has a flag set.
        /// </summary>
        public bool mFlagList, mFlagBuy, mFlagSell, mFlagFarm, mFlagMine, mFlagPresent, mFlagCatalog;
        [KeyOf<CItemShopSortText>, Needed] public int mTextId;
    }
}

/// <summary>
/// The filters of item lists. In this and the other filter tables, what a choice selects stands in a column of its own:
/// the choices are numbered otherwise than the things.
/// </summary>
[Folder("SortFilter")]
public abstract class CItemShopFilterCategoryData : Table<CItemShopFilterCategoryData.SItemShopFilterCategoryData>
{
    public static TableRows<int, SItemShopFilterCategoryData>? mItemShopFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// These values number the choices from WOOD, 0, to TICKET, 15, and MAX, 16, is their count. A
    /// loop over the choices has to stop before it.
    /// </summary>
    public enum ITEM_FILTER_CATEGORY
    {
        WOOD, STONE, FLOAT, MEAT, SEAFOOD, VEGETABLE, TREASURE, BUD, SEED, POTATO, JEWEL, CHARGE_HEAL, CHARGE_TIME,
        WORLD_CHENGE, SPECIAL_LAND_OPEN, TICKET, MAX,
    }

    public struct SItemShopFilterCategoryData
    {
        public ITEM_FILTER_CATEGORY mITEM_FILTER_CATEGORY;
        /// <summary>
        /// Compare an item's category with this column, not with the choice's own number.
        /// </summary>
        [KeyOf<CItemCategoryData>] public CItemCategoryData.ITEM_CATEGORY mItemCategory;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CItemShopFilterText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CFurnitureShopSortCategoryData : Table<CFurnitureShopSortCategoryData.SFurnitureShopSortCategoryData>
{
    public static TableRows<int, SFurnitureShopSortCategoryData>? mFurnitureShopSortCategoryDataStructDic => Rows;

    /// <summary>
    /// The numbers agree with ITEM_SORT_CATEGORY but for one: 6 is MAKABLE here and TIME there.
    /// Code that casts between the two would seem to work until somebody picks that order.
    /// </summary>
    public enum FURNITURE_SORT_CATEGORY { DEFAULT, CATALOG, APPEAR, GET, PRICE, NAME, MAKABLE, FAVORITE, MAX }

    public struct SFurnitureShopSortCategoryData
    {
        public FURNITURE_SORT_CATEGORY mFURNITURE_SORT_CATEGORY;
        public bool mFlagBuy, mFlagSell, mFlagSet, mFlagCatalog, mFlagColor;
        [KeyOf<CFurnitureShopSortText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CFurnitureShopFilterCategoryData : Table<CFurnitureShopFilterCategoryData.SFurnitureShopFilterCategoryData>
{
    public static TableRows<int, SFurnitureShopFilterCategoryData>? mFurnitureShopFilterCategoryDataStructDic => Rows;

    public enum FURNITURE_FILTER_CATEGORY { DESK, CHAIR, BED, SHELF, SMALL, WALL, OTHERS, FLOOR_CHIP, WALL_PAPER, FLOOR_PAPER, FENCE, MAX }

    public struct SFurnitureShopFilterCategoryData
    {
        public FURNITURE_FILTER_CATEGORY mFURNITURE_FILTER_CATEGORY;
        /// <summary>
        /// The value to hold against a piece's category. It keeps the enum above free to follow the
        /// order of the choices.
        /// </summary>
        [KeyOf<CLayoutObjectCategoryData>] public CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY mObjectCategory;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mIconAtlasName;
        [KeyOf<CFurnitureShopFilterText>, Needed] public int mTextId;
    }
}

/// <summary>The colour filters of furniture. The window knows them by heart; there is no file.</summary>
public abstract class CFurnitureColorFilterCategoryData : Table<CFurnitureColorFilterCategoryData.SFurnitureColorFilterCategoryData>
{
    public static TableRows<int, SFurnitureColorFilterCategoryData>? mFurnitureColorFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// Nine colours, 0 to 8, then NOMAL, 9, which is no colour but a question about the piece. The
    /// choices can overlap: a piece that is brown by default fits both BROWN and NOMAL, so don't
    /// sort pieces into just one of them.
    /// </summary>
    public enum FURNITURE_COLOR_FILTER_CATEGORY
    {
        WHITE, BLACK, GRAY, RED, BLUE, GREEN, YELLOW, ORANGE, BROWN,
        /// <summary>A piece in its normal colour, whichever that is.</summary>
        NOMAL,
        MAX,
    }

    /// <summary>
    /// The only filter row without a column for what it selects, so the choice itself has to stand
    /// for the colour. With no file behind the table, a new colour takes a change to the window as
    /// well as to the enum.
    /// </summary>
    public struct SFurnitureColorFilterCategoryData
    {
        public FURNITURE_COLOR_FILTER_CATEGORY mFURNITURE_COLOR_FILTER_CATEGORY;
        [KeyOf<CFurnitureColorFilterText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CRecipeSortCategoryData : Table<CRecipeSortCategoryData.SRecipeSortCategoryData>
{
    public static TableRows<int, SRecipeSortCategoryData>? mRecipeSortCategoryDataStructDic => Rows;

    /// <summary>
    /// APPEAR and GET are absent and MAKE takes their place, so the numbers shift from there on:
    /// PRICE is 3 here and 4 for items and furniture.
    /// </summary>
    public enum RECIPE_SORT_CATEGORY { DEFAULT, CATALOG, MAKE, PRICE, NAME, TIME, FAVORITE, MAX }

    public struct SRecipeSortCategoryData
    {
        public RECIPE_SORT_CATEGORY mRECIPE_SORT_CATEGORY;
        public bool mFlagHokora, mFlagCatalog;
        [KeyOf<CRecipeSortText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CRecipeFilterCategoryData : Table<CRecipeFilterCategoryData.SRecipeFilterCategoryData>
{
    public static TableRows<int, SRecipeFilterCategoryData>? mRecipeFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// Names and numbers match RECIPE_CATEGORY, from FIRE, 0, to LI_DA, 7. Read mRecipeCategory all
    /// the same: a value added to one enum alone would break a cast without any error.
    /// </summary>
    public enum RECIPE_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, ALL, FI_WA_WI, LI_DA, MAX }

    public struct SRecipeFilterCategoryData
    {
        public RECIPE_FILTER_CATEGORY mRECIPE_FILTER_CATEGORY;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CRecipeCategoryData>] public CRecipeCategoryData.RECIPE_CATEGORY mRecipeCategory;
        [KeyOf<CRecipeFilterText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CSpiritSortCategoryData : Table<CSpiritSortCategoryData.SSpiritSortCategoryData>
{
    public static TableRows<int, SSpiritSortCategoryData>? mSpiritSortCategoryDataStructDic => Rows;

    public enum SPIRIT_SORT_CATEGORY { DEFAULT, CATALOG, APPEAR, LEVEL, EVOLUTION_LEVEL, SKILL_LEVEL, COST, HP, ATK_POWER, DEF_POWER, ELEMENT_POWER, NAME, MAX }

    /// <summary>
    /// Like the other sort rows, this says what to sort by but not which end comes first. The
    /// direction has to come from the reader.
    /// </summary>
    public struct SSpiritSortCategoryData
    {
        public SPIRIT_SORT_CATEGORY mSPIRIT_SORT_CATEGORY;
        public bool mFlagList, mFlagCatalog;
        [KeyOf<CSpiritSortText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CSpiritFilterCategoryData : Table<CSpiritFilterCategoryData.SSpiritFilterCategoryData>
{
    public static TableRows<int, SSpiritFilterCategoryData>? mSpiritFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// Two questions share one list: the first five choices ask for an element, the last two for
    /// the evolution level. Each row therefore has a column for both.
    /// </summary>
    public enum SPIRIT_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, EVO_01, EVO_02, MAX }

    public struct SSpiritFilterCategoryData
    {
        public SPIRIT_FILTER_CATEGORY mSPIRIT_FILTER_CATEGORY;
        /// <summary>
        /// 0 can't mean "any element", as it is ELEMENT.NORMAL. An enum can hold -1 though no name
        /// belongs to it, so test for that before using the value as a key. A FIRE choice would
        /// have ELEMENT.FIRE here and -1 in mEvoLevel, and EVO_01 the other way round.
        /// </summary>
        [KeyOf<CElementData>] public CElementData.ELEMENT mElement; // -1 here or below: the choice says nothing about it
        public int mEvoLevel;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CSpiritFilterText>, Needed] public int mTextId;
    }
}

/// <summary>The orders of the list of what can power a spirit up.</summary>
[Folder("SortFilter")]
public abstract class CPotatoSortCategoryData : Table<CPotatoSortCategoryData.SPotatoSortCategoryData>
{
    public static TableRows<int, SPotatoSortCategoryData>? mPotatoSortCategoryDataStructDic => Rows;

    public enum POTATO_SORT_CATEGORY { DEFAULT, GET, EXP, NAME, MAX }

    /// <summary>
    /// No flags here, unlike in the other sort rows, so a row has no means to hide its order from a
    /// screen.
    /// </summary>
    public struct SPotatoSortCategoryData
    {
        public POTATO_SORT_CATEGORY mPOTATO_SORT_CATEGORY;
        [KeyOf<CPotatoSortText>, Needed] public int mTextId;
    }
}

[Folder("SortFilter")]
public abstract class CPotatoFilterCategoryData : Table<CPotatoFilterCategoryData.SPotatoFilterCategoryData>
{
    public static TableRows<int, SPotatoFilterCategoryData>? mPotatoFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// FIRE is 0 here and 1 in ELEMENT, so compare with mElement: a cast would turn WATER, 1, into
    /// ELEMENT.FIRE. No choice stands for NORMAL.
    /// </summary>
    public enum POTATO_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, MAX }

    public struct SPotatoFilterCategoryData
    {
        public POTATO_FILTER_CATEGORY mPOTATO_FILTER_CATEGORY;
        [KeyOf<CElementData>] public CElementData.ELEMENT mElement;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CPotatoFilterText>, Needed] public int mTextId;
    }
}

/// <summary>
/// The label tables share one shape, an int id and a string, but each has ids of its own: 3 here
/// and 3 in CRecipeSortText are different labels. An mTextId makes sense only with the table that
/// its KeyOf names.
/// </summary>
[Folder("Text")]
public abstract class CItemShopSortText : Table<CItemShopSortText.SItemShopSortText>
{
    public static TableRows<int, SItemShopSortText>? mItemShopSortTextStructDic => Rows;

    public struct SItemShopSortText
    {
        public int mITEM_SORT_TEXT_ID;
        public string mSortName;
    }
}

[Folder("Text")]
public abstract class CItemShopFilterText : Table<CItemShopFilterText.SItemShopFilterText>
{
    public static TableRows<int, SItemShopFilterText>? mItemShopFilterTextStructDic => Rows;

    public struct SItemShopFilterText
    {
        public int mITEM_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

[Folder("Text")]
public abstract class CFurnitureShopSortText : Table<CFurnitureShopSortText.SFurnitureShopSortText>
{
    public static TableRows<int, SFurnitureShopSortText>? mFurnitureShopSortTextStructDic => Rows;

    public struct SFurnitureShopSortText
    {
        public int mFURNITURE_SORT_TEXT_ID;
        public string mSortName;
    }
}

[Folder("Text")]
public abstract class CFurnitureShopFilterText : Table<CFurnitureShopFilterText.SFurnitureShopFilterText>
{
    public static TableRows<int, SFurnitureShopFilterText>? mFurnitureShopFilterTextStructDic => Rows;

    public struct SFurnitureShopFilterText
    {
        public int mFURNITURE_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

/// <summary>
/// Has no Folder, just like the colour table that points here. The two change together: the mTextId
/// of each colour is Needed and has to find its label among these rows.
/// </summary>
public abstract class CFurnitureColorFilterText : Table<CFurnitureColorFilterText.SFurnitureColorFilterText>
{
    public static TableRows<int, SFurnitureColorFilterText>? mFurnitureColorFilterTextStructDic => Rows;

    public struct SFurnitureColorFilterText
    {
        public int mFURNITURE_COLOR_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

[Folder("Text")]
public abstract class CRecipeSortText : Table<CRecipeSortText.SRecipeSortText>
{
    public static TableRows<int, SRecipeSortText>? mRecipeSortTextStructDic => Rows;

    public struct SRecipeSortText
    {
        public int mRECIPE_SORT_TEXT_ID;
        public string mSortName;
    }
}

[Folder("Text")]
public abstract class CRecipeFilterText : Table<CRecipeFilterText.SRecipeFilterText>
{
    public static TableRows<int, SRecipeFilterText>? mRecipeFilterTextStructDic => Rows;

    public struct SRecipeFilterText
    {
        /// <summary>
        /// The id of the label, though its name lacks the ending that the other label tables use.
        /// The text itself is mFilterName.
        /// </summary>
        public int mRECIPE_FILTER_TEXT;
        public string mFilterName;
    }
}

[Folder("Text")]
public abstract class CSpiritSortText : Table<CSpiritSortText.SSpiritSortText>
{
    public static TableRows<int, SSpiritSortText>? mSpiritSortTextStructDic => Rows;

    public struct SSpiritSortText
    {
        public int mSPIRIT_SORT_TEXT_ID;
        public string mSortName;
    }
}

[Folder("Text")]
public abstract class CSpiritFilterText : Table<CSpiritFilterText.SSpiritFilterText>
{
    /// <summary>
    /// Labels for both sorts of spirit choices, elements and evolution levels, so the ids follow
    /// neither ELEMENT nor mEvoLevel.
    /// </summary>
    public static TableRows<int, SSpiritFilterText>? mSpiritFilterTextStructDic => Rows;

    public struct SSpiritFilterText
    {
        public int mSPIRIT_FILTER_TEXT_ID;
        public string mFilterName;
    }
}

[Folder("Text")]
public abstract class CPotatoSortText : Table<CPotatoSortText.SPotatoSortText>
{
    public static TableRows<int, SPotatoSortText>? mPotatoSortTextStructDic => Rows;

    public struct SPotatoSortText
    {
        public int mPOTATO_SORT_TEXT_ID;
        public string mSortName;
    }
}

[Folder("Text")]
public abstract class CPotatoFilterText : Table<CPotatoFilterText.SPotatoFilterText>
{
    public static TableRows<int, SPotatoFilterText>? mPotatoFilterTextStructDic => Rows;

    public struct SPotatoFilterText
    {
        public int mPOTATO_FILTER_TEXT_ID;
        /// <summary>
        /// Not nullable by its type, but a struct left at its default still holds null here, as C#
        /// fills it with zeros. Show a label only from a row that was found.
        /// </summary>
        public string mFilterName;
    }
}
