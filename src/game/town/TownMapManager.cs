namespace Mossbell.Game;

/// <summary>The map of the town, from which the player jumps to its places.</summary>
public sealed partial class TownMapManager
{
    /// <summary>The chosen place: what counts of the numbers depends on the scene.</summary>
    public delegate void DecideDelegate(DefineScene.SCENE scene, int town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT sunctuary);
}
