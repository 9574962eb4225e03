/*
 * Holds what a recipe costs, makes and is called, split over tables that are joined by ids. A
 * CRecipeData row is the centre: mRecipeSpiritId leads to the time, the gold and the spirits, and
 * other ids lead to the icon, the name, its reading and the description. Materials and the two
 * DestSpirit arrays gather numbered columns for code that loops over them. Each table class passes
 * a struct of its own to Table<T>, and the Rows it hands out can be null, so a reader has to check
 * that first.
 */
namespace Mossbell.Game;

/// <summary>What the shrine can make: six materials go in, a spirit comes out.</summary>
[Folder("Recipe"), Counted]
public abstract class CRecipeData : Table<CRecipeData.SRecipeData>
{
    public static TableRows<int, SRecipeData>? mRecipeDataStructDic => Rows;

    public struct SRecipeData
    {
        public int mRECIPE_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public CRecipeCategoryData.RECIPE_CATEGORY mRecipeCategory;
        [KeyOf<CRecipeSpiritData>, Needed] public int mRecipeSpiritId;
        /// <summary>
        /// On these lines KeyOf belongs to the id alone, as the count after the semicolon is a
        /// declaration of its own. Materials names each pair by hand, so a seventh slot would have
        /// to be added there too.
        /// </summary>
        [KeyOf<CItemData>] public int mSourceItemId1; public int mSourceItemNum1;
        [KeyOf<CItemData>] public int mSourceItemId2; public int mSourceItemNum2;
        [KeyOf<CItemData>] public int mSourceItemId3; public int mSourceItemNum3;
        [KeyOf<CItemData>] public int mSourceItemId4; public int mSourceItemNum4;
        [KeyOf<CItemData>] public int mSourceItemId5; public int mSourceItemNum5;
        [KeyOf<CItemData>] public int mSourceItemId6; public int mSourceItemNum6;
        [KeyOf<CRecipeResourceData>, Needed] public int mRecipeIconId;
        [KeyOf<CRecipeDescriptionText>, Needed] public int mRecipeDescriptionId;
        [KeyOf<CRecipeNameText>, Needed] public int mRecipeNameId;
        [KeyOf<CRecipeKanaText>, Needed] public int mRecipeKanaId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        public bool mIsTrial;

        /// <summary>
        /// Need.Of keeps the slots' order but leaves out those whose item id is 0 or less: (5, 2),
        /// (0, 0), (7, 1) and three more empty slots give two needs, so an index here is no slot
        /// number. The count isn't checked, and an item that stands in two slots gives two needs.
        /// Each read builds a new array; keep it in a local when looping.
        /// </summary>
        public readonly Need[] Materials => Need.Of((mSourceItemId1, mSourceItemNum1), (mSourceItemId2, mSourceItemNum2),
            (mSourceItemId3, mSourceItemNum3), (mSourceItemId4, mSourceItemNum4), (mSourceItemId5, mSourceItemNum5), (mSourceItemId6, mSourceItemNum6));
    }
}

/// <summary>The kinds of recipes. They are no elements: compare them only with each other.</summary>
[Folder("Recipe")]
public abstract class CRecipeCategoryData : Table<CRecipeCategoryData.SRecipeCategoryData>
{
    public static TableRows<int, SRecipeCategoryData>? mRecipeCategoryDataStructDic => Rows;

    /// <summary>
    /// FIRE is 0 here but 1 in ELEMENT, which starts with NORMAL. A cast between them lands on the
    /// wrong kind: WATER, 1, would become ELEMENT.FIRE.
    /// </summary>
    public enum RECIPE_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, ALL, FI_WA_WI, LI_DA, MAX }

    public struct SRecipeCategoryData
    {
        public RECIPE_CATEGORY mRECIPE_CATEGORY;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        public int mRecipeCategoryNameId;
    }
}

/// <summary>Recipe icons.</summary>
[Folder("Recipe")]
public abstract class CRecipeResourceData : Table<CRecipeResourceData.SRecipeResourceData>
{
    public static TableRows<int, SRecipeResourceData>? mRecipeResourceDataStructDic => Rows;

    public struct SRecipeResourceData
    {
        public int mRECIPE_ICON_ID;
        [SpriteIn("UI_Icon_Recipe_Atlas")] public string mAtlasName;
    }
}

/// <summary>What making a recipe takes in time and gold, and the spirits it may call.</summary>
[Folder("Recipe")]
public abstract class CRecipeSpiritData : Table<CRecipeSpiritData.SRecipeSpiritData>
{
    public static TableRows<int, SRecipeSpiritData>? mRecipeSpiritDataStructDic => Rows;

    public struct SRecipeSpiritData
    {
        public int mRECIPE_SPIRIT_ID;
        public int mGrowthTime; // minutes
        public int mGrowthCost;
        /// <summary>
        /// Only the first spirit is marked Needed, so slots 2 to 10 can be empty.
        /// </summary>
        [KeyOf<CSpiritData>, Needed] public int mDestSpiritId1; public int mDestSpiritRate1;
        [KeyOf<CSpiritData>] public int mDestSpiritId2; public int mDestSpiritRate2;
        [KeyOf<CSpiritData>] public int mDestSpiritId3; public int mDestSpiritRate3;
        [KeyOf<CSpiritData>] public int mDestSpiritId4; public int mDestSpiritRate4;
        [KeyOf<CSpiritData>] public int mDestSpiritId5; public int mDestSpiritRate5;
        [KeyOf<CSpiritData>] public int mDestSpiritId6; public int mDestSpiritRate6;
        [KeyOf<CSpiritData>] public int mDestSpiritId7; public int mDestSpiritRate7;
        [KeyOf<CSpiritData>] public int mDestSpiritId8; public int mDestSpiritRate8;
        [KeyOf<CSpiritData>] public int mDestSpiritId9; public int mDestSpiritRate9;
        [KeyOf<CSpiritData>] public int mDestSpiritId10; public int mDestSpiritRate10;

        /// <summary>
        /// An index means the same slot here and in DestSpiritRates, so both must keep the same
        /// length and order. Unlike in Materials, empty slots stay in and both arrays have ten
        /// entries: dropping one on this side alone would pair the later spirits with the wrong
        /// rates.
        /// </summary>
        public readonly int[] DestSpiritIds => [mDestSpiritId1, mDestSpiritId2, mDestSpiritId3, mDestSpiritId4,
            mDestSpiritId5, mDestSpiritId6, mDestSpiritId7, mDestSpiritId8, mDestSpiritId9, mDestSpiritId10];
        public readonly int[] DestSpiritRates => [mDestSpiritRate1, mDestSpiritRate2, mDestSpiritRate3, mDestSpiritRate4,
            mDestSpiritRate5, mDestSpiritRate6, mDestSpiritRate7, mDestSpiritRate8, mDestSpiritRate9, mDestSpiritRate10];
    }
}

/// <summary>
/// The id numbers the text and not the recipe: go through mRecipeNameId, as two recipes may point
/// to the same row.
/// </summary>
[Folder("Text")]
public abstract class CRecipeNameText : Table<CRecipeNameText.SRecipeNameText>
{
    public static TableRows<int, SRecipeNameText>? mRecipeNameTextStructDic => Rows;

    public struct SRecipeNameText
    {
        public int mRECIPE_NAME_ID;
        public string mRecipeName;
    }
}

/// <summary>How the name is read; lists are sorted by it.</summary>
[Folder("Text")]
public abstract class CRecipeKanaText : Table<CRecipeKanaText.SRecipeKanaText>
{
    public static TableRows<int, SRecipeKanaText>? mRecipeKanaTextStructDic => Rows;

    public struct SRecipeKanaText
    {
        /// <summary>
        /// Recipes come here by mRecipeKanaId and not by the name's id, so a new recipe needs a
        /// reading as well as a name.
        /// </summary>
        public int mRECIPE_KANA_ID;
        public string mRecipeKana;
    }
}

[Folder("Text")]
public abstract class CRecipeDescriptionText : Table<CRecipeDescriptionText.SRecipeDescriptionText>
{
    public static TableRows<int, SRecipeDescriptionText>? mRecipeDescriptionTextStructDic => Rows;

    public struct SRecipeDescriptionText
    {
        public int mRECIPE_DESCRIPTION_ID;
        public string mRecipeDescription;
    }
}

[Folder("Text")]
public abstract class CRecipeCategoryNameText : Table<CRecipeCategoryNameText.SRecipeCategoryNameText>
{
    public static TableRows<int, SRecipeCategoryNameText>? mRecipeCategoryNameTextStructDic => Rows;

    public struct SRecipeCategoryNameText
    {
        public int mRECIPE_CATEGORY_NAME_ID;
        public string mRecipeCategoryName;
    }
}
