/*
 * Tests how the player's furniture is counted, placed, discovered and saved. Pieces are kept by id
 * and colour, so (1, 0) and (1, 3) are two entries of the same piece. The constructor fills a
 * small table before each test, in which 1 is a chair and 2 a landmark.
 */
using Mossbell.Game;
using static Mossbell.Game.LayoutObjectPlacement;

namespace Mossbell.Tests;

public class FurnitureTests : PlayerStage
{
    public FurnitureTests() => GameTables.Fill("LayoutObject/LayoutObjectData", "mLAYOUT_OBJ_ID | mObjectCategory\n1 | CHAIR\n2 | LANDMARK");

    [Fact]
    public void Pieces_are_counted_by_colour_and_by_where_they_are()
    {
        Player.AddLayoutObject(1, 0, 9997);
        Player.AddLayoutObject(1, 0, 5);
        Player.AddLayoutObject(1, 3, 5);
        Player.PlaceLayoutObject(1, 3, 4);
        Player.PutAwayLayoutObject(1, 3, 5);
        Player.RemoveLayoutObject(1, 3, 2);
        // 9997 + 5 is capped at 9999 for colour 0, and 5 - 2 leaves 3 of colour 3; the total adds
        // both and may pass the cap.
        Assert.Equal((9999, 3, 10002), (Player.GetLayoutObjectNum(1, 0), Player.GetLayoutObjectNum(1, 3), Player.GetLayoutObjectNumTotal(1)));
        // Putting away 5 when 4 are placed changes nothing. Removing doesn't look at placed
        // pieces, so 3 owned less 4 placed gives -1.
        Assert.Equal((4, -1), (Player.GetLayoutObjectNumOnlyPlaced(1, 3), Player.GetLayoutObjectNumNotIncludedPlaced(1, 3)));
        Player.RemoveLayoutObject(1, 3, 3);
        // An entry goes when its count reaches zero, even with pieces still placed.
        Assert.False(Data.mDictionaryFurnitureParam.ContainsKey((1, 3)));
    }

    [Fact]
    public void Pieces_that_are_not_there_cannot_go()
    {
        Player.AddLayoutObject(1, 0, 1);
        Player.RemoveLayoutObject(1, 0, 2);
        Player.RemoveLayoutObject(1, 1, 1);
        Assert.Equal((1, -1L), (Player.GetLayoutObjectNum(1, 0), Player.GetFurnitureTimeGetLast(1, 1)));
        // The two removals and the question for a colour never owned each log an error.
        Assert.Equal(3, TakeErrors().Count);
    }

    [Fact]
    public void Only_a_landmark_that_was_won_counts()
    {
        Player.AddLayoutObject(1, 0, 1);
        // A grant of zero makes the landmark discovered but not owned.
        Player.AddLayoutObject(2, 0, 0);
        Assert.Equal((false, true), (Player.IsHaveSymbol(), Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.FURNITURE, 2)));
        Player.AddLayoutObject(2, 0, 1);
        Assert.True(Player.IsHaveSymbol());
    }

    [Fact]
    public void A_room_keeps_all_but_its_free_tiles()
    {
        Player.SetFurnitureLayoutRoom2F(101, 1, 102, 2, new() { [305] = new(7, 1, 2, 3), [306] = new(FLOOR_FILLED, null), [307] = new(FLOOR_VACANT, null) }, []);
        Player.SavePlayerData();
        Player.LoadPlayerData();
        Player.GetFurnitureLayoutRoom2F(out int wall, out int wallColor, out int floor, out int floorColor, out var layout, out var chips);
        Assert.Equal((101, 1, 102, 2, 0), (wall, wallColor, floor, floorColor, chips.Count));
        Assert.Equal([(305, new(7, 1, 2, 3)), (306, new(FLOOR_FILLED, null))], layout.Select(static tile => (tile.Key, tile.Value)));
    }
}
