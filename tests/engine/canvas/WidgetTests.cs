/*
 * Lays out small canvases and checks toggles, a slider, the row, grid and column layouts, and
 * shadows. Events are gathered in a list, so that their order is tested along with their number.
 * Expected places are written as sums of the sizes in the layout text, and must change with it.
 */
namespace Mossbell.Tests;

public class WidgetTests : CanvasStage
{
    [Fact]
    public void Toggles_of_a_group_switch_each_other_off_and_one_stays_on()
    {
        var group = Lay("""
            Group | toggleGroup
              A at=-100,0 size=50 | image | toggle isOn on=Mark
                Mark size=20 | image
              B at=100,0 size=50 | image | toggle on=Mark
                Mark size=20 | image
            """);
        var (a, b) = (group.Find("A")!.Get<Toggle>()!, group.Find("B")!.Get<Toggle>()!);
        var told = new List<string>();
        a.Changed.Add(on => told.Add($"A {on}"));
        b.Changed.Add(on => told.Add($"B {on}"));

        Tap(100, 0);
        Assert.Equal((false, true), (a.IsOn, b.IsOn));
        Assert.False(group.Find("A/Mark")!.IsActive);
        Assert.True(group.Find("B/Mark")!.IsActive);
        Tap(100, 0); // one stays on
        Assert.True(b.IsOn);
        // The toggle that goes off is told before the one that goes on, and the refused tap isn't
        // told.
        Assert.Equal(["A False", "B True"], told);

        group.Get<ToggleGroup>()!.AllowNone = true;
        Tap(100, 0);
        Assert.False(b.IsOn);
    }

    [Fact]
    public void A_slider_follows_the_finger_and_tells_only_real_changes()
    {
        var slider = Lay("""
            Slider size=200x20 | image | slider most=10 wholeNumbers fill=Fill handle=Handle value=5
              Fill left=0 top=0 bottom=0 | image
              Handle size=20 | image
            """).Get<Slider>()!;
        var told = new List<float>();
        slider.Changed.Add(told.Add);
        Assert.Equal(5, slider.Value);
        // The slider runs from -100 to 100 for 0 to 10. At -95 it would be 0.25, which is still 0
        // and isn't told again; at 82 it is 9.1, so 9; 300 is held at 10, and so is the 99 set
        // afterwards.
        Press(-100, 0);
        Move(-95, 0);
        Move(82, 0);
        Move(300, 0);
        Release(300, 0);
        slider.Value = 99;
        Assert.Equal([0, 9, 10], told);
        Assert.Equal(1, slider.Handle!.Rect!.AnchorMin.X);
        Assert.Equal(200, slider.Fill!.Rect!.Width);
    }

    [Fact]
    public void Lines_and_grids_pass_over_hidden_and_doomed_children()
    {
        var row = Lay("""
            Row size=300x50 | row spacing=10 padding=5,0,5,0
              A size=40 | image
              B size=60 | image
              C size=40 | image
            """);
        row.Find("B")!.SetActive(false);
        Step();
        // LocalPosition is the child's middle seen from the row's middle. Adding half the row,
        // 150, and taking off half of C, 20, gives C's left edge: 55, with no gap for the hidden
        // B.
        Assert.Equal(5 + 40 + 10, row.Find("C")!.Rect!.LocalPosition.X + 150 - 20);
        row.Find("A")!.Destroy();
        // Arranged at once, without a step after Destroy, A must already count as gone.
        row.Get<Row>()!.Arrange();
        Assert.Equal(5, row.Find("C")!.Rect!.LocalPosition.X + 150 - 20);

        var grid = Lay("""
            Grid size=230x10 | grid cellSize=50x40 spacing=10x5 fit
              Cell_{1..7} | image
            """);
        // Four cells and three gaps take 4 * 50 + 3 * 10 = 230, just the width. Seven cells need
        // two rows, and fit raises the height from 10 to 85.
        Assert.Equal(2 * 40 + 5, grid.Rect!.Height); // four stand in a row
        var last = grid.Find("Cell_7")!.Rect!;
        // The seventh cell is third in the second row. Its middle is 145 from the left and 65 from
        // the top, which seen from the grid's middle is (30, -22.5).
        Assert.Equal((2 * 60 + 25 - 115f, -45 - 20 + 42.5f), (last.LocalPosition.X, last.LocalPosition.Y));
    }

    [Fact]
    public void A_layout_leaves_a_child_where_an_animation_moved_it()
    {
        var column = Lay("Column size=100x300 | column\n  A size=40 | image");
        var a = column.Find("A")!.Rect!;
        // The 30 are added to the place that the column chose, and later steps mustn't take them
        // back.
        a.AnchoredPosition += new System.Numerics.Vector2(30, 0);
        float moved = a.AnchoredPosition.X;
        Step(2);
        Assert.Equal(moved, a.AnchoredPosition.X);
    }

    [Fact]
    public void A_shadow_is_painted_behind_in_its_own_colour()
    {
        Lay("Box size=10 | image color=#ffffff80 | shadow effectColor=#000000ff effectDistance=0,-3");
        var painter = new Painter();
        painter.Begin();
        painter.Paint(Canvas, 1);
        // Four corners for the shadow come first, then four for the box, since what is painted
        // later lies on top. The box's lower edge is at -5 and the shadow's 3 below, at -8. The
        // shadow's full alpha is lowered to the 80 of the image.
        Assert.Equal(8, painter.Vertices.Length);
        Assert.Equal((-8f, 0x80000000), (painter.Vertices[0].Position.Y, painter.Vertices[0].Color));
        Assert.Equal((-5f, 0x80ffffff), (painter.Vertices[4].Position.Y, painter.Vertices[4].Color));
    }
}
