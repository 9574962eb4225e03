using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Says what a thing is that answers a tap. Its object bears the tag as well.</summary>
public sealed class TownObjectData : Component
{
    public const string Tag = "MyTownObject";

    public enum OBJECT_SPECIES
    {
        FLOOR, LAYOUT_OBJECT, MYHOME, POST, FLOOR_DISUSE, NPC, BUILDING, CARPENTER, FURNITURE, SHOP, RACE, BOARD, HOKORA, MINE, FARM, GATE,
        LOTTERY, PAINT, CONSTRUCTION,
    }

    public OBJECT_SPECIES mObjectSpecies;
    /// <summary>The building site that it belongs to.</summary>
    public int mBuildingAnchorId;
    /// <summary>The tile of a floor or of a piece of furniture: x × 100 + z.</summary>
    public int mFloorId;

    public static void Put(SceneObject thing, OBJECT_SPECIES species, int building_anchor_id)
    {
        thing.Tag = Tag;
        var data = thing.GetOrAdd<TownObjectData>();
        (data.mObjectSpecies, data.mBuildingAnchorId) = (species, building_anchor_id);
    }
}
