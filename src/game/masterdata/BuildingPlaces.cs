namespace Mossbell.Game;

/// <summary>The places for buildings. Saved games know buildings by them.</summary>
[Folder("Town")]
public abstract class CTownBuildingAnchorData : Table<CTownBuildingAnchorData.STownBuildingAnchorData>
{
    public static TableRows<int, STownBuildingAnchorData>? mTownBuildingAnchorDataStructDic => Rows;

    public struct STownBuildingAnchorData
    {
        public int mBUILDING_ANCHOR_ID;
        public CTownCategoryData.TOWN_CATEGORY mTownCategory;
        public CTownBuildingCategoryData.BUILDING_CATEGORY mBuildingCategory;
        public CTownProgressEnum.TOWN_PROGRESS mNeedTownProgress;
        [KeyOf<CTownBuildingAnchorResourceData>] public int mBuildingAnchorResourceId;
    }
}

/// <summary>The nodes of a place on the town's ground and on the maps.</summary>
[Folder("Town")]
public abstract class CTownBuildingAnchorResourceData : Table<CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData>
{
    public static TableRows<int, STownBuildingAnchorResourceData>? mTownBuildingAnchorResourceDataStructDic => Rows;

    public struct STownBuildingAnchorResourceData
    {
        public int mBUILDING_ANCHOR_RESOURCE_ID;
        public string? mUIAnchorName, mBuildingAnchorName, mSignboardAnchorName;
        [Resource] public string? mBuildingAnchorMaskResourcePath; // what covers the place until it is reclaimed
    }
}

/// <summary>
/// What a building looks like, and the rooms of villager houses. A floor is there when both its room and its grid
/// are.
/// </summary>
[Folder("Town")]
public abstract class CTownBuildingResourceData : Table<CTownBuildingResourceData.STownBuildingResourceData>
{
    public static TableRows<int, STownBuildingResourceData>? mTownBuildingResourceDataStructDic => Rows;

    public struct STownBuildingResourceData
    {
        public int mBUILDING_RESOURCE_ID;
        [Resource] public string? mIconResourcePath, mIconMaskResourcePath, mResourcePath;
        [Resource] public string? mRoomResourcePath, mRoom2FResourcePath, mRoomB1ResourcePath;
        public string? mFloorResourcePath, mFloor2FResourcePath, mFloorB1ResourcePath;
        public string? mFloorMaterialName, mWallMaterialName; // stands in the names of the materials that take paper
        [KeyOf<CHomeRoomCameraRangeData>] public int mRoomCameraRangeId, mRoom2FCameraRangeId, mRoomB1CameraRangeId;
    }
}
