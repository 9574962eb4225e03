/*
 * Drives a draggable icon inside a sideways scrolling list, and the places it can be dropped on,
 * with simulated fingers. The constructor wires icon, copy, list and status together, and the
 * icon's callbacks write to told. The tests tell a tap, a rest, a pick and a scroll apart by time
 * and direction, then check where the copy goes. The last test leaves the icon alone and asks a
 * drop manager which place lies under the finger's copy.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class DraggingTests : UIStage
{
    readonly List<string> told = [];
    readonly UIDragControllerBase icon;
    readonly SceneObject copy;

    sealed class Status : UIStatusMiniControllerBase
    {
        public bool WasShown;
        public override void SetActive() => WasShown = true;
    }

    readonly Status status = new();

    public DraggingTests()
    {
        // The list spans -150 to 150 and the icon starts 100 inside it, so the icon covers -50 to
        // 50 and a press at 0,0 meets its middle.
        var list = Lay("""
            List size=300x100 | image | scrollView content=Content vertical=no
              Content left=0 size=900x100
                Icon left=100 size=100 | image | UIDragControllerBase
                  Copy size=100 | image
            """);
        var thing = list.Find("Content/Icon")!;
        copy = thing.Find("Copy")!;
        copy.SetActive(false);
        icon = thing.Get<UIDragControllerBase>()!;
        icon.Initialize();
        icon.SetEnable(true);
        icon.SetDraggingObject(copy);
        icon.SetParentObject(thing);
        icon.SetScrollRect(list.Get<ScrollView>());
        Lay("Status").Add(status);
        icon.SetStatusMiniController(status);
        icon.mFuncTouch = () => told.Add("tapped");
        icon.mFuncPicked = () => told.Add("picked");
        icon.mFuncWait = () => told.Add("rests");
    }

    /// <summary>
    /// The limit between tap and rest lies somewhere between 9 and 20 steps. The wait callback
    /// comes in both cases; the tap is reported just for the short touch.
    /// </summary>
    [Theory]
    [InlineData(9, "tapped rests", false)]
    [InlineData(20, "rests", true)]
    public void A_short_touch_is_a_tap_and_a_long_one_shows_the_status(int steps, string expected, bool showsStatus)
    {
        Press(0, 0);
        Step(steps);
        Release(0, 0);
        Step(2);
        Assert.Equal((expected, showsStatus), (string.Join(' ', told), status.WasShown));
    }

    /// <summary>
    /// A move has to be longer than 30 to count: 31 upwards picks, 30 does nothing yet. With onlyUp
    /// set, 31,5 is left to the list and the icon goes back to rest, while without it the same move
    /// picks.
    /// </summary>
    [Theory]
    [InlineData(0, 31, true, "picked")]
    [InlineData(0, 30, true, "")]
    [InlineData(31, 5, true, "rests")]  // too flat: the list has it
    [InlineData(31, 5, false, "picked")]
    [InlineData(0, -40, true, "")]      // neither up nor away
    public void A_move_picks_the_icon_or_scrolls_the_list(float x, float y, bool onlyUp, string expected)
    {
        icon.SetDraggedOnlyUp(onlyUp);
        Press(0, 0);
        Step();
        Move(x, y);
        // Checked before the release, because letting go may call further callbacks.
        Assert.Equal(expected, string.Join(' ', told));
        Release(x, y);
    }

    [Fact]
    public void The_copy_follows_above_the_finger_and_comes_back()
    {
        Press(0, 0);
        Step();
        Move(0, 40);
        Step();
        Move(120, 60);
        Assert.True(icon.IsPicked());
        // While picked, the copy hangs on the mask panel and stands 64 above the finger: 60 + 64 =
        // 124.
        Assert.Equal((UIManager.GetMaskPanel(1), new Vector3(120, 124, 0), true), (copy.Parent, copy.Transform.LocalPosition, copy.IsActive));
        Release(120, 60);
        Assert.True(icon.Object == copy.Parent && !copy.IsActive && copy.Transform.LocalPosition == Vector3.Zero);
        Step();
        Assert.False(icon.IsPicked());
    }

    [Fact]
    public void A_second_finger_picks_nothing()
    {
        Press(200, 200, finger: 1);
        Press(0, 0);
        Step();
        Move(0, 60);
        Step();
        Assert.Empty(told);
    }

    [Fact]
    public void The_first_of_the_places_under_the_copy_is_chosen()
    {
        var manager = Lay("Manager").Add<UIDropManagerBase>();
        manager.Initialize();
        var places = new[] { "A at=0,150 size=100", "B at=40,150 size=50 scale=2", "C at=40,150 size=100" }.Select(text => Lay(text + " | UIDropControllerBase\n  Shine size=10")).ToArray();
        foreach (var place in places)
        {
            place.Get<UIDropControllerBase>()!.SetDropAreaObject(place.Find("Shine"));
            place.Get<UIDropControllerBase>()!.SetWait();
            manager.AddListDropController(place.Get<UIDropControllerBase>()!, place);
        }
        // The disabled place stays in the manager's list, so C keeps index 2.
        places[1].Get<UIDropControllerBase>()!.Enabled = false;

        // A covers x from -50 to 50 and y from 100 to 200. At 50,86 the middle is 50,150, on A's
        // edge, and A comes before C, which also covers it. At 51 A is out and B, scaled to the
        // same area as C, is disabled, so C wins. At 0,200 the middle is at 264, above them all.
        Assert.Equal((0, "A"), Hover(50, 86)); // the copy's middle is 64 higher: just on the edge
        Assert.Equal((2, "C"), Hover(51, 86));
        Assert.Equal((-1, ""), Hover(0, 200));

        (int, string) Hover(float x, float y)
        {
            Press(x, y);
            manager.CheckSelected();
            Release(x, y);
            return (manager.GetSelectedIndex(), string.Concat(places.Where(static p => p.Find("Shine")!.IsActive).Select(static p => p.Name)));
        }
    }
}
