/*
 * Describes the town's buildings in tables that refer to each other by id. A row of
 * CTownBuildingData is one building at one level; from it ids lead to its style, looks, name and
 * description, and to the row that follows it. The kind of building is an enum value that is also
 * the key of the category table. How a house affects affection is kept apart, by level, in
 * CTownBuildingLevelData.
 */
namespace Mossbell.Game;

/// <summary>The kinds of buildings, with the place of the one that there is only once.</summary>
[Folder("Town")]
public abstract class CTownBuildingCategoryData : Table<CTownBuildingCategoryData.STownBuildingCategoryData>
{
    public static TableRows<int, STownBuildingCategoryData>? mTownBuildingCategoryDataStructDic => Rows;

    /// <summary>
    /// The order gives the numbers, from MYHOME 0 to POST 13, so a kind put in between would shift
    /// those after it. MAX has to stay last to be the count, now 14.
    /// </summary>
    public enum BUILDING_CATEGORY { MYHOME, CARPENTER, FURNITURE, SHOP, RACE, BOARD, HOKORA, MINE, FARM, GATE, VILLAGER, LOTTERY, PAINT, POST, MAX }

    public struct STownBuildingCategoryData
    {
        public BUILDING_CATEGORY mBUILDING_CATEGORY;
        /// <summary>
        /// Leads to a place, not to a building: what stands there is a matter of CTownBuildingData.
        /// </summary>
        [KeyOf<CTownBuildingAnchorData>] public int mBuildingAnchorId;
        [KeyOf<CSoundBgmResourceData>] public int mSoundBgmResourceId;
    }
}

/// <summary>Every building at every level, and what the carpenter needs for it.</summary>
[Folder("Town")]
public abstract class CTownBuildingData : Table<CTownBuildingData.STownBuildingData>
{
    public static TableRows<int, STownBuildingData>? mTownBuildingDataStructDic => Rows;

    public struct STownBuildingData
    {
        public int mBUILDING_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public CTownBuildingCategoryData.BUILDING_CATEGORY mBuildingCategory;
        [KeyOf<CTownBuildingSpeciesData>] public int mBuildingSpeciesId;
        public int mBuildingLv;
        /// <summary>
        /// Points into this same table. A higher level is thus another row with its own id, costs
        /// and looks, and code that keeps a building's id must change it when the building grows.
        /// </summary>
        [KeyOf<CTownBuildingData>] public int mNextBuildingId;
        /// <summary>
        /// Number and item belong together by their ending, 1 to 6. Materials joins them.
        /// </summary>
        [KeyOf<CItemData>] public int mDevItemId1; public int mDevItemNum1;
        [KeyOf<CItemData>] public int mDevItemId2; public int mDevItemNum2;
        [KeyOf<CItemData>] public int mDevItemId3; public int mDevItemNum3;
        [KeyOf<CItemData>] public int mDevItemId4; public int mDevItemNum4;
        [KeyOf<CItemData>] public int mDevItemId5; public int mDevItemNum5;
        [KeyOf<CItemData>] public int mDevItemId6; public int mDevItemNum6;
        /// <summary>
        /// These two, like the time and the carpenter's level, aren't part of Materials and have to
        /// be checked separately.
        /// </summary>
        public int mDevDwarf, mDevMoney;
        public int mDevTime; // in minutes
        public int mDevCraftLevel; // the carpenter's level
        [KeyOf<CQuestData>] public int mTrigerQuestID; // switches the building on
        /// <summary>
        /// Looks and name are marked Needed, the description isn't.
        /// </summary>
        [KeyOf<CTownBuildingResourceData>, Needed] public int mResourceId;
        [KeyOf<CTownBuildingNameText>, Needed] public int mBuildingNameId;
        [KeyOf<CTownBuildingDescriptionText>] public int mBuildingDescriptionId;
        public int mWallpaperId, mFloorpaperId;
        /// <summary>
        /// One chapter for each language, so a building can belong to CHAPTER_01 in one and be
        /// DISABLE, and thus absent, in the other.
        /// </summary>
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;

        /// <summary>
        /// Hands the six pairs to Need.Of at each access, so keep the result when looping. A
        /// seventh pair of fields would count only once it is added here.
        /// </summary>
        public readonly Need[] Materials => Need.Of((mDevItemId1, mDevItemNum1), (mDevItemId2, mDevItemNum2), (mDevItemId3, mDevItemNum3), (mDevItemId4, mDevItemNum4), (mDevItemId5, mDevItemNum5), (mDevItemId6, mDevItemNum6));
    }
}

/// <summary>The styles of houses that villagers like.</summary>
[Folder("Town")]
public abstract class CTownBuildingSpeciesData : Table<CTownBuildingSpeciesData.STownBuildingSpeciesData>
{
    public static TableRows<int, STownBuildingSpeciesData>? mTownBuildingSpeciesDataStructDic => Rows;

    public struct STownBuildingSpeciesData
    {
        public int mBUILDING_SPECIES_ID;
        public int mBuilding_Species_Num;
        [KeyOf<CTownBuildingSpeciesNameText>, Needed] public int mBuildingSpeciesNameID;
    }
}

/// <summary>
/// A building's style is named in two steps: mBuildingSpeciesId finds the species, and its
/// mBuildingSpeciesNameID finds the row here.
/// </summary>
[Folder("Text")]
public abstract class CTownBuildingSpeciesNameText : Table<CTownBuildingSpeciesNameText.STownBuildingSpeciesNameText>
{
    public static TableRows<int, STownBuildingSpeciesNameText>? mTownBuildingSpeciesNameTextStructDic => Rows;

    public struct STownBuildingSpeciesNameText
    {
        public int mBUILDING_SPECIES_NAME_ID;
        public string mBuildingSpeciesName;
    }
}

/// <summary>How fast affection grows in a house of a level, more in a liked style. Level 0 is for those without a house.</summary>
[Folder("Town")]
public abstract class CTownBuildingLevelData : Table<CTownBuildingLevelData.STownBuildingLevelData>
{
    public static TableRows<int, STownBuildingLevelData>? mTownBuildingLevelDataStructDic => Rows;

    public struct STownBuildingLevelData
    {
        /// <summary>
        /// The key is a level, not a building's id: a house of level 2 takes row 2, whichever house
        /// it is.
        /// </summary>
        public int mTOWN_BUILDING_LEVEL_ID;
        public float mNormalRate, mFavoriteRate;
    }
}

/// <summary>
/// Found by mBuildingNameId rather than the building's own id, so the rows of several levels can
/// share one name.
/// </summary>
[Folder("Text")]
public abstract class CTownBuildingNameText : Table<CTownBuildingNameText.STownBuildingNameText>
{
    public static TableRows<int, STownBuildingNameText>? mTownBuildingNameTextStructDic => Rows;

    public struct STownBuildingNameText
    {
        public int mTOWN_BUILDING_NAME_ID;
        public string mBuildingName;
    }
}

/// <summary>
/// Found by mBuildingDescriptionId, independently of the name, so levels with the same name can
/// still be described differently.
/// </summary>
[Folder("Text")]
public abstract class CTownBuildingDescriptionText : Table<CTownBuildingDescriptionText.STownBuildingDescriptionText>
{
    public static TableRows<int, STownBuildingDescriptionText>? mTownBuildingDescriptionTextStructDic => Rows;

    public struct STownBuildingDescriptionText
    {
        public int mTOWN_BUILDING_DESCRIPTION_ID;
        public string mBuildingDescription;
    }
}
