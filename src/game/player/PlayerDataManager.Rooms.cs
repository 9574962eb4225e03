/*
 * Converts the furnished rooms between the form that is saved and the Tiles dictionaries that
 * furnishing code works with. The getters pass a stored room to GetRoom, which splits it into out
 * values, and the setters go the other way through Room, which builds a complete new record. Both
 * directions create fresh dictionaries, so a change to a fetched layout reaches the player's data
 * only through the matching setter. The setters change memory only; writing to disk is a separate
 * step.
 */
using static Mossbell.Game.LayoutObjectPlacement;
using Tiles = System.Collections.Generic.Dictionary<int, Mossbell.Game.LayoutObjectPlacement.LayoutData>;

namespace Mossbell.Game;

/// <summary>The three rooms of the player's home, kept without their models and without the free tiles.</summary>
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// Hands out wallpaper, floor paper and two tile dictionaries that belong to the caller. Adding
    /// or removing a tile in them leaves the stored room as it was.
    /// </summary>
    public void GetFurnitureLayoutRoom1F(out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Tiles dic_layout, out Tiles dic_layout_chip) => GetRoom(mPlayerData.mFurnitureLayoutRoom1F,
        out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);

    public void GetFurnitureLayoutRoom2F(out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Tiles dic_layout, out Tiles dic_layout_chip) => GetRoom(mPlayerData.mFurnitureLayoutRoom2F,
        out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);

    public void GetFurnitureLayoutRoomB1(out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Tiles dic_layout, out Tiles dic_layout_chip) => GetRoom(mPlayerData.mFurnitureLayoutRoomB1,
        out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color, out dic_layout, out dic_layout_chip);

    /// <summary>
    /// Replaces the whole room, so the caller must pass both dictionaries and all four paper
    /// values, even when just one tile has changed.
    /// </summary>
    public void SetFurnitureLayoutRoom1F(int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color, Tiles dic_layout, Tiles dic_layout_chip) =>
        mPlayerData.mFurnitureLayoutRoom1F = Room(wall_paper_id, wall_paper_color, floor_paper_id, floor_paper_color, dic_layout, dic_layout_chip);

    public void SetFurnitureLayoutRoom2F(int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color, Tiles dic_layout, Tiles dic_layout_chip) =>
        mPlayerData.mFurnitureLayoutRoom2F = Room(wall_paper_id, wall_paper_color, floor_paper_id, floor_paper_color, dic_layout, dic_layout_chip);

    public void SetFurnitureLayoutRoomB1(int wall_paper_id, int wall_paper_color, int floor_paper_id, int floor_paper_color, Tiles dic_layout, Tiles dic_layout_chip) =>
        mPlayerData.mFurnitureLayoutRoomB1 = Room(wall_paper_id, wall_paper_color, floor_paper_id, floor_paper_color, dic_layout, dic_layout_chip);

    static void GetRoom(in PlayerFurnitureLayoutParameter room,
        out int wallId, out int wallColor, out int floorId, out int floorColor, out Tiles layout, out Tiles chips)
    {
        (wallId, wallColor) = (room.mWallPaperFurnitureId, room.mWallPaperFurnitureColor);
        (floorId, floorColor) = (room.mFloorPaperFurnitureId, room.mFloorPaperFurnitureColor);
        // Layout and chips are separate dictionaries with keys of their own, so the same tile
        // number may appear in both.
        layout = PlayerFurnitureLayoutDataToPlacementLayoutData(room.mLayout);
        chips = PlayerFurnitureLayoutDataToPlacementLayoutData(room.mLayoutChip);
    }

    static PlayerFurnitureLayoutParameter Room(int wallId, int wallColor, int floorId, int floorColor, Tiles layout, Tiles chips) => new()
    {
        mWallPaperFurnitureId = wallId, mWallPaperFurnitureColor = wallColor,
        mFloorPaperFurnitureId = floorId, mFloorPaperFurnitureColor = floorColor,
        mLayout = PlacementLayoutDataToPlayerFurnitureLayoutData(layout),
        mLayoutChip = PlacementLayoutDataToPlayerFurnitureLayoutData(chips),
    };

    /// <summary>
    /// Vacant tiles come back as absent keys, not as FLOOR_VACANT entries, so readers must be ready
    /// for a tile that isn't there. The dictionary passed in must not be null.
    /// </summary>
    static Tiles PlayerFurnitureLayoutDataToPlacementLayoutData(Dictionary<int, PlayerFurnitureLayoutData> saved)
    {
        var working = new Tiles(saved.Count);
        foreach (var (tile, data) in saved) working.Add(tile, new(data.FurnitureId, data.FurnitureColor, data.FurnitureRot, data.FurniturePattern));
        return working;
    }

    /// <summary>
    /// The reverse of the method above, except that it drops vacant tiles. If tile 5 is
    /// FLOOR_VACANT and tile 6 holds furniture 12, just tile 6 is saved, and a later load returns
    /// one entry.
    /// </summary>
    static Dictionary<int, PlayerFurnitureLayoutData> PlacementLayoutDataToPlayerFurnitureLayoutData(Tiles working)
    {
        var saved = new Dictionary<int, PlayerFurnitureLayoutData>();
        foreach (var (tile, data) in working)
            if (data.layoutObjectId != FLOOR_VACANT) saved.Add(tile, new(data.layoutObjectId, data.layoutObjectColor, data.layoutObjectRot, data.layoutObjectPattern));
        return saved;
    }
}
