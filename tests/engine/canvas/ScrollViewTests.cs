/*
 * Drives a scroll view with a simulated finger, wheel and scrollbar, and checks where its content
 * comes to rest. Make lays out a view 200 high over content that is 600 high unless told
 * otherwise, steps once and keeps the root in list. Content and Y read through list, so a test
 * calls Make before it uses them. Y grows as the content goes up: 0 is its beginning and 600 - 200
 * = 400 its end.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class ScrollViewTests : CanvasStage
{
    SceneObject Content => list.Find("Content")!;
    float Y => Content.Rect!.AnchoredPosition.Y;
    SceneObject list = null!;

    /// <summary>
    /// A second call replaces list, so that Content and Y then speak of the new view and no longer
    /// of the first.
    /// </summary>
    ScrollView Make(string settings = "horizontal=no", string content = "top=0 size=200x600")
    {
        list = Lay($"""
            List size=200x200 | image | scrollView content=Content verticalBar=Bar {settings}
              Content {content}
              Bar right=0 top=0 bottom=0 w=10 | image | scrollbar handle=Handle direction=topToBottom
                Handle stretch | image
            """);
        Step();
        return list.Get<ScrollView>()!;
    }

    [Fact]
    public void The_content_springs_back_from_beyond_its_end()
    {
        Make();
        // The finger goes down by 100 at the beginning. Content that followed it fully would stand
        // at -100.
        Press(0, 50);
        Move(0, -50);
        Assert.InRange(Y, -99, -10); // it gives way less than the finger moves
        Release(0, -50);
        Step(30);
        Assert.Equal(0, Y, 0.01f);
    }

    [Fact]
    public void A_flick_glides_on_and_a_press_stops_it()
    {
        var view = Make(content: "top=0 size=200x5000");
        Drag(new(0, -80), new(0, 80), 4);
        float after = Y;
        Step(3);
        Assert.True(Y > after + 50);
        Press(0, 0);
        float stopped = Y;
        Step(5);
        Assert.Equal(stopped, Y);

        // The finger that stopped the glide must be lifted before the next drag can begin.
        Release(0, 0);
        view.Inertia = false;
        Drag(new(0, -80), new(0, 80), 4);
        float let = Y;
        Step(3);
        Assert.Equal(let, Y);
    }

    [Fact]
    public void A_clamped_view_stops_at_its_ends_and_a_free_one_never()
    {
        Make("horizontal=no movement=clamped");
        Drag(new(0, 80), new(0, -80));
        Step(30);
        Assert.Equal(0, Y);

        // Without inertia only the finger counts: from 80 to -80 is -160, and no end holds it
        // back.
        var free = Make("horizontal=no movement=free inertia=no");
        Drag(new(0, 80), new(0, -80));
        Step(30);
        Assert.Equal(-160, Y, 1f);
        Assert.True(free.TakesWheel);
    }

    [Fact]
    public void A_frozen_axis_stays()
    {
        var view = Make("vertical=no", "left=0 top=0 size=600x600");
        view.Horizontal = true;
        Drag(new(50, 50), new(-50, 90));
        Assert.Equal(0, Y);
        Assert.True(Content.Rect!.AnchoredPosition.X < -50);
    }

    [Fact]
    public void The_wheel_moves_by_its_step_but_not_beyond_the_end_and_is_left_alone_where_all_is_seen()
    {
        var view = Make("horizontal=no wheelStep=100");
        // One notch goes 100. Twenty more ask for 2000, but the end is at 400.
        Wheel(0, 0, -1);
        Step(20);
        Assert.Equal(100, Y, 0.1f);
        Wheel(0, 0, -20);
        Step(30);
        Assert.Equal(400, Y, 0.1f);

        // Content of 150 fits into 200, so it must return to 0 and leave the wheel and the bar
        // with nothing to do.
        Content.Rect!.Height = 150;
        Step(20);
        Assert.Equal(0, Y, 0.1f);
        Assert.False(view.TakesWheel);
        Assert.False(list.Find("Bar")!.IsActive);
    }

    [Fact]
    public void The_scrollbar_shows_the_place_and_moves_it()
    {
        var view = Make();
        var bar = list.Find("Bar")!.Get<Scrollbar>()!;
        Assert.Equal((0f, 1 / 3f), (bar.Value, bar.Size));
        // The handle fills a third of the bar, about 67 of 200, which leaves it some 133 to
        // travel. Moving 190 therefore surely reaches the end, where the normalized position is 0.
        Drag(new(95, 90), new(95, -100), 10);
        Step();
        Assert.Equal(400, Y, 0.5f);
        Assert.Equal(0, view.NormalizedPosition.Y, 0.01f);
    }

    [Fact]
    public void Moved_is_told_once_a_step_whoever_moves_the_content()
    {
        var view = Make();
        int told = 0;
        view.Moved.Add(() => told++);
        Step(3);
        Assert.Equal(0, told);
        // Two changes before one step make a single call.
        Content.Rect!.AnchoredPosition = new(0, 30);
        Content.Rect.AnchoredPosition = new(0, 60);
        Step(3);
        Assert.Equal(1, told);
    }
}
