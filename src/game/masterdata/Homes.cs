namespace Mossbell.Game;

/// <summary>The player's house, level by level from 1. The next level has the next key.</summary>
[Folder("Home")]
public abstract class CHomeData : Table<CHomeData.SHomeData>
{
    public static TableRows<int, SHomeData>? mHomeDataStructDic => Rows;

    public struct SHomeData
    {
        public int mHOME_ID;
        [KeyOf<CTownBuildingData>, Needed] public int mBuildingId;
        [KeyOf<CHomeData>] public int mNextHomeId;
        [KeyOf<CHomeRoomResourceData>] public int mResourceId1F, mResourceId2F, mResourceIdB1;
    }
}

/// <summary>The rooms of the player's house.</summary>
[Folder("Home")]
public abstract class CHomeRoomResourceData : Table<CHomeRoomResourceData.SHomeRoomResourceData>
{
    public static TableRows<int, SHomeRoomResourceData>? mHomeRoomResourceDataStructDic => Rows;

    public struct SHomeRoomResourceData
    {
        public int mHOME_ROOM_RESOURCE_ID;
        [KeyOf<CHomeRoomCameraRangeData>, Needed] public int mRoomCameraRangeId; // also the room's size: 0 small, 1 medium, 2 large
        public string mResourcePath, mCustomFloorResourcePath;
        public string mFloorMaterialName, mWallMaterialName; // stands in the names of the materials that take paper
        public string? mIconTexturePath, mIconMaskTexturePath;
        [KeyOf<CSoundBgmResourceData>] public int mSoundBgmResourceId;
    }
}

/// <summary>How far the camera of a room moves and zooms.</summary>
[Folder("Home")]
public abstract class CHomeRoomCameraRangeData : Table<CHomeRoomCameraRangeData.SHomeRoomCameraRangeData>
{
    public static TableRows<int, SHomeRoomCameraRangeData>? mHomeRoomCameraRangeDataStructDic => Rows;

    public struct SHomeRoomCameraRangeData
    {
        public int mHOME_ROOM_CAMERA_RANGE_ID;
        public float mPositionCenterZ, mPositionLimitX, mPositionLimitZ;
        public float mOrthoSizeMin, mOrthoSizeMax, mStartOrthoSize;
    }
}
