using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Furnishes a room on its grid of tiles.</summary>
public sealed partial class LayoutObjectPlacement : Component
{
    /// <summary>What a tile holds when it isn't the tile on which a piece of furniture is anchored.</summary>
    public const int FLOOR_VACANT = -1, FLOOR_FILLED = -2, FLOOR_CHARACTER = -3;

    /// <summary>A tile of a room while it is shown.</summary>
    public struct LayoutData(int id, int color, int rot, int pattern)
    {
        public int layoutObjectId = id, layoutObjectColor = color, layoutObjectRot = rot, layoutObjectPattern = pattern;
        public SceneObject? layoutObject;

        public LayoutData(int id, SceneObject? model) : this(id, 0, 0, 0) => layoutObject = model;
    }
}
