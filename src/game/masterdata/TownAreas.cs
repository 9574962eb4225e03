namespace Mossbell.Game;

/// <summary>The towns; there is one.</summary>
public static class CTownCategoryData
{
    public enum TOWN_CATEGORY { MYTOWN, MAX }
}

/// <summary>The areas of the town.</summary>
[Folder("Town")]
public abstract class CTownData : Table<CTownData.STownData>
{
    public static TableRows<int, STownData>? mTownDataStructDic => Rows;

    public enum TOWN_AREA
    {
        HOME, CARPENTER, FURNITURE, PARK, HOUSE_C, HOUSE_R, HOUSE_L, PARK_R, PARK_L, ITEM, LOTTERY, COLOR, RESERVE_01, RESERVE_02, RESERVE_03,
        HOKORA = 16, FARM, MINE, WORLD, MAX,
    }

    public struct STownData
    {
        public TOWN_AREA mTOWN_AREA;
        public CTownCategoryData.TOWN_CATEGORY mTownCategory;
        [KeyOf<CTownBuildingAnchorData>] public int mBuildingAnchorId;
        [KeyOf<CTownResourceData>] public int mTownResourceId; // without one the camera never stops here
        [KeyOf<CTownNameText>] public int mTownNameId;
    }
}

[Folder("Text")]
public abstract class CTownNameText : Table<CTownNameText.STownNameText>
{
    public static TableRows<int, STownNameText>? mTownNameTextStructDic => Rows;

    public struct STownNameText
    {
        public int mTOWN_NAME_ID;
        public string mTownName;
    }
}

/// <summary>The node of the town's ground from which the camera looks at an area.</summary>
[Folder("Town")]
public abstract class CTownResourceData : Table<CTownResourceData.STownResourceData>
{
    public static TableRows<int, STownResourceData>? mTownResourceDataStructDic => Rows;

    public struct STownResourceData
    {
        public int mTOWN_RESOURCE_ID;
        public string? mIconAtlasName, mCharacterAnchorsName;
        public string? mCameraAnchorName;
    }
}

/// <summary>The town as it grows: what stands to its left and right, and how many villagers walk in it.</summary>
[Folder("Town")]
public abstract class CTownProgressEnum : Table<CTownProgressEnum.STownProgressEnum>
{
    public static TableRows<int, STownProgressEnum>? mTownProgressEnumStructDic => Rows;

    public enum TOWN_PROGRESS { TOWN_PROGRESS_01, TOWN_PROGRESS_02, TOWN_PROGRESS_03, MAX }

    public struct STownProgressEnum
    {
        public TOWN_PROGRESS mTOWN_PROGRESS;
        public int mNeedBuildingNum;
        [Resource] public string? mLeftObjectPath, mRightObjectPath;
        public string? mCharacterRootPath;
        public int mVillagerMax;
    }
}
