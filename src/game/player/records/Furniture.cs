using System.Text.Json.Serialization;

namespace Mossbell.Game;

/// <summary>So many pieces of a kind and colour, and how many of them stand in rooms.</summary>
public struct PlayerFurnitureParameter
{
    public int mCount, mPlaced;
    /// <summary>Unix seconds.</summary>
    public long mTimeGetFirst, mTimeGetLast;
}

/// <summary>A room of the player's home.</summary>
public struct PlayerFurnitureLayoutParameter
{
    public int mWallPaperFurnitureId, mWallPaperFurnitureColor, mFloorPaperFurnitureId, mFloorPaperFurnitureColor;
    /// <summary>The furniture and what lies under it, by tile.</summary>
    [JsonIgnore] public Dictionary<int, PlayerFurnitureLayoutData> mLayout = [], mLayoutChip = [];

    public PlayerFurnitureLayoutParameter() { }

    public void Initialize() => this = new() { mWallPaperFurnitureId = -1, mFloorPaperFurnitureId = -1 };
}

/// <summary>What a tile of a room holds.</summary>
public struct PlayerFurnitureLayoutData(int id, int color, int rot, int pattern)
{
    public int FurnitureId = id, FurnitureColor = color, FurnitureRot = rot, FurniturePattern = pattern;

    public PlayerFurnitureLayoutData(int id) : this(id, 0, 0, 0) { }
}
