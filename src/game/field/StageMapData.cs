namespace Mossbell.Game;

/// <summary>A floor of a stage: the board of hexes and what stands on it. -1 is none.</summary>
public struct StageMapData
{
    public StageMapParameter mMapParam;
    /// <summary>Each at the place of its own id.</summary>
    public List<StageHexData> mListHexData;
    public int mStartHexId;
    /// <summary>In degrees.</summary>
    public int mStartRotate;
    /// <summary>The corners of the camera's way: left back and right forward.</summary>
    public int mCameraLimitHexIdLB, mCameraLimitHexIdRF;
    /// <summary>Where an event puts its cast.</summary>
    public int[] mArrayDestinationHexId;
    /// <summary>Everything that has to be loaded for the floor.</summary>
    public List<int> mListEnemyId, mListTreeId, mListTreasureBoxId, mListObstacleId, mListManaPointId;
    public int mTotalTreeNum, mTotalTreasureBoxNum;
    public List<int> mListLayoutItemId;
    public int mExpLimit, mMoneyLimit;
}

public struct StageMapParameter
{
    public int mWidth, mDepth, mGroundId, mGroundModelId, mGroundEventId;
}

public sealed class StageHexData
{
    public StageHexParameter mHexParam = new();
    public int mEnemyId = -1, mEnemyModelId = -1, mEnemySubId = -1;
    public int mTreeId = -1, mTreeModelId = -1, mTreeSubId = -1;
    public bool mTreeIsMonster, mTreeIsMonster02;
    public int mTreasureBoxId = -1;
    /// <summary>In percent.</summary>
    public int mTreasureBoxProb = 100;
    public int mWarpDestinationHexId = -1;
    public bool mFlagObstacle1, mFlagObstacle2, mFlagObstacle3;
    public int mObstacleId1 = -1, mObstacleModelId1 = -1, mObstacleSeasonId1 = -1;
    public int mObstacleId2 = -1, mObstacleModelId2 = -1, mObstacleSeasonId2 = -1;
    public int mObstacleId3 = -1, mObstacleModelId3 = -1, mObstacleSeasonId3 = -1;
    public bool mFlagManaPoint;
    public int mManaPointId = -1;
    /// <summary>In percent.</summary>
    public int mManaPointProb = 100;
}

public sealed class StageHexParameter
{
    public int mHexId = -1;
    /// <summary>Column and row; odd rows stand half a hex aside.</summary>
    public int mHexX = -1, mHexZ = -1;
    public bool mEnabled = true;
    /// <summary>Ground of the second kind, with its own steps.</summary>
    public bool mIsAnother;
    public bool mIsStart, mIsClear, mIsAdvance, mIsMinigame01T, mIsMinigame01D, mIsCameraLimitLB, mIsCameraLimitRF;
    public int mCategory;
    /// <summary>Within one step, in the order in which ways are looked for.</summary>
    public List<int> mListNeighbors = [];
    public int mNeighborHexBackLeft = -1, mNeighborHexBackRight = -1, mNeighborHexLeft = -1, mNeighborHexRight = -1, mNeighborHexForwardLeft = -1, mNeighborHexForwardRight = -1;
}
