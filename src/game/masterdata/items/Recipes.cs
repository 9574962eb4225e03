namespace Mossbell.Game;

/// <summary>What the shrine can make: six materials go in, a spirit comes out.</summary>
public abstract class CRecipeData : Table<CRecipeData.SRecipeData>
{
    public struct SRecipeData
    {
        public int mRECIPE_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public CRecipeCategoryData.RECIPE_CATEGORY mRecipeCategory;
        public int mRecipeSpiritId;
        public int mSourceItemId1, mSourceItemNum1, mSourceItemId2, mSourceItemNum2, mSourceItemId3, mSourceItemNum3;
        public int mSourceItemId4, mSourceItemNum4, mSourceItemId5, mSourceItemNum5, mSourceItemId6, mSourceItemNum6;
        public int mRecipeIconId, mRecipeDescriptionId, mRecipeNameId, mRecipeKanaId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        public bool mIsTrial;
    }
}

/// <summary>The kinds of recipes. They are no elements: compare them only with each other.</summary>
public abstract class CRecipeCategoryData : Table<CRecipeCategoryData.SRecipeCategoryData>
{
    public enum RECIPE_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, ALL, FI_WA_WI, LI_DA, MAX }

    public struct SRecipeCategoryData
    {
        public RECIPE_CATEGORY mRECIPE_CATEGORY;
        public string mAtlasName;
        public int mRecipeCategoryNameId;
    }
}

/// <summary>Recipe icons.</summary>
public abstract class CRecipeResourceData : Table<CRecipeResourceData.SRecipeResourceData>
{
    public struct SRecipeResourceData
    {
        public int mRECIPE_ICON_ID;
        public string mAtlasName;
    }
}

/// <summary>What making a recipe takes in time and gold, and the spirits it may call.</summary>
public abstract class CRecipeSpiritData : Table<CRecipeSpiritData.SRecipeSpiritData>
{
    public struct SRecipeSpiritData
    {
        public int mRECIPE_SPIRIT_ID;
        public int mGrowthTime; // minutes
        public int mGrowthCost;
        public int mDestSpiritId1, mDestSpiritRate1, mDestSpiritId2, mDestSpiritRate2, mDestSpiritId3, mDestSpiritRate3, mDestSpiritId4, mDestSpiritRate4, mDestSpiritId5, mDestSpiritRate5;
        public int mDestSpiritId6, mDestSpiritRate6, mDestSpiritId7, mDestSpiritRate7, mDestSpiritId8, mDestSpiritRate8, mDestSpiritId9, mDestSpiritRate9, mDestSpiritId10, mDestSpiritRate10;
    }
}

public abstract class CRecipeNameText : Table<CRecipeNameText.SRecipeNameText>
{
    public struct SRecipeNameText
    {
        public int mRECIPE_NAME_ID;
        public string mRecipeName;
    }
}

/// <summary>How the name is read; lists are sorted by it.</summary>
public abstract class CRecipeKanaText : Table<CRecipeKanaText.SRecipeKanaText>
{
    public struct SRecipeKanaText
    {
        public int mRECIPE_KANA_ID;
        public string mRecipeKana;
    }
}

public abstract class CRecipeDescriptionText : Table<CRecipeDescriptionText.SRecipeDescriptionText>
{
    public struct SRecipeDescriptionText
    {
        public int mRECIPE_DESCRIPTION_ID;
        public string mRecipeDescription;
    }
}

public abstract class CRecipeCategoryNameText : Table<CRecipeCategoryNameText.SRecipeCategoryNameText>
{
    public struct SRecipeCategoryNameText
    {
        public int mRECIPE_CATEGORY_NAME_ID;
        public string mRecipeCategoryName;
    }
}
