/*
 * Checks a horizontal list that reuses a few cells for many items, with looping, centring, paging
 * and arrow buttons. Make builds a view 300 wide, records created and filled cells in made and
 * filled, and starts at the wanted item. Cells then writes down the items with their positions, in
 * brackets when hidden. Scrolling to the right makes Position negative, so item 5 of width 100 is
 * at the left edge when it is -500.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class TableViewTests : UIStage
{
    readonly List<int> made = [], filled = [];
    UITableViewController list = null!;

    SceneObject Content => list.Object.Find("Content")!;
    float Position => Content.Rect!.AnchoredPosition.X;

    /// <summary>The cells that are seen or wait at the edge, as "item@position"; hidden ones in brackets.</summary>
    string Cells => string.Join(" ", Content.Children.Where(c => c != list.mCellBase).OrderBy(static c => c.Rect!.AnchoredPosition.X)
        .Select(static c => { var text = $"{c.Get<Text>()!.Value}@{c.Rect!.AnchoredPosition.X}"; return c.IsActive ? text : $"({text})"; }));

    void Make(string settings, int count, int start, float cell = 100)
    {
        list = Lay($"""
            List size=300x100 | image | scrollView content=Content | UITableViewController mDirection=horizontal mCellBase=Cell_Base {settings}
              Content left=0 size=300x100
                Cell_Base left=0 size={cell}x100 | text takesTouches=no
            """).Get<UITableViewController>()!;
        list.Initialize();
        list.Setup((index, _) => made.Add(index), (index, thing) => { filled.Add(index); thing.Get<Text>()!.Value = index.ToString(); });
        list.SetData(count, start);
    }

    /// <summary>
    /// Four cells serve a view of 300: three in sight and one in reserve. Looping continues with
    /// item 0 at 400 after item 3 at 300. Centring adds (300 - 100) / 2 = 100 at both ends, so ten
    /// items take 1200 and item 5 stands at 600, in the middle for -500. Cells behind the end are
    /// hidden, though they were filled with the numbers 0 and 1.
    /// </summary>
    [Theory]
    [InlineData("", 10, 0, 100, 1000, 0, "0@0 1@100 2@200 3@300")]
    [InlineData("mLoop", 3, 2, 100, 300, 0, "0@0 1@100 2@200")]                              // all fit: no round, from the start
    [InlineData("mLoop", 3, 2, 110, 330, 0, "0@0 1@110 2@220")]                              // the last one begins inside
    [InlineData("mLoop", 4, 3, 100, 400, -300, "3@300 0@400 1@500 2@600")]
    [InlineData("mCentering", 10, 5, 100, 1200, -500, "3@400 4@500 5@600 6@700")]
    [InlineData("mCentering", 2, 1, 200, 500, 0, "0@50 1@250")]
    [InlineData("", 10, 8, 100, 1000, -800, "8@800 9@900 (0@1000) (1@1100)")]
    [InlineData("", 0, 0, 100, 0, 0, "")]
    public void Cells_begin_with_the_wanted_one(string settings, int count, int start, float cell, float length, float position, string cells)
    {
        Make(settings, count, start, cell);
        Assert.Equal((length, position, cells), (Content.Rect!.Width, Position, Cells));
        // A cell is filled once, right for the index it was made for, hidden ones included.
        Assert.Equal(made, filled);
    }

    [Fact]
    public void Cells_that_leave_come_back_with_new_data()
    {
        Make("", 10, 8);
        // The list started at -800, but 1000 of content in a view of 300 ends at -700.
        Step(60); // the view pulls its content back to the end
        Assert.Equal(-700, Position, 0.1f);
        Assert.Equal("6@600 7@700 8@800 9@900", Cells);
        int cells = made.Count;
        // Steps of 70 are shorter than a cell, so cells change over one at a time. The later jump
        // from 0 to -450 replaces several at once; neither may create a new cell.
        for (float at = -700; at <= 0; at += 70) list.SetScrollPos(at);
        Assert.Equal("0@0 1@100 2@200 3@300", Cells);
        list.SetScrollPos(-450);
        Assert.Equal("4@400 5@500 6@600 7@700", Cells);
        Assert.Equal(cells, made.Count);
    }

    [Fact]
    public void A_round_list_has_no_end()
    {
        Make("mLoop", 5, 0);
        list.SetScrollPos(120);
        // At 120 the view begins at -120, inside the cell from -200 to -100, and counting back
        // from 0 gives 4 and then 3. At -1130 the first cell is number 11, and 11 modulo 5 is item
        // 1.
        Assert.Equal("3@-200 4@-100 0@0 1@100", Cells);
        list.SetScrollPos(-1130);
        Assert.Equal("1@1100 2@1200 3@1300 4@1400", Cells);
    }

    /// <summary>
    /// The list starts at -200. A last movement of 5 is a flick and moves one cell in its
    /// direction, 2 is too slow. Moved by 70 to -270, the nearest cell is the one at -300.
    /// </summary>
    [Theory]
    [InlineData(-100, 2, 0, -200)]  // within half a cell and slow: back
    [InlineData(-100, -5, 0, -300)] // a flick to the left: on
    [InlineData(-100, 5, 0, -100)]  // and to the right: back one
    [InlineData(-70, 0, -70, -300)] // another cell is nearest
    public void A_drag_ends_on_a_cell(float _, float last, float moved, float expected)
    {
        Make("mPaging", 10, 2);
        var e = new PointerEvent();
        list.OnDragBegin(e);
        Content.Rect!.AnchoredPosition += new Vector2(moved, 0);
        typeof(PointerEvent).GetProperty("Delta")!.SetValue(e, new Vector2(last, 0));
        list.OnDragEnd(e);
        Assert.True(list.IsMoving());
        Step(10);
        Assert.Equal(expected, Position, 0.01f);
        Assert.False(list.IsMoving());
    }

    [Fact]
    public void Arrows_step_to_the_ends_and_no_further()
    {
        Make("mPaging", 3, 0, 300);
        var (back, front) = (Lay("Back at=-100,200 size=50 | image | button"), Lay("Front at=100,200 size=50 | image | button"));
        list.SetArrowButton(back.Get<Button>(), front.Get<Button>());
        // Make had set the data before the buttons were known. Setting it again lets the list
        // start out with both arrows in place.
        list.SetData(3, 0);
        var seen = new List<(float, bool, bool)>();
        foreach (float x in (ReadOnlySpan<float>)[100, 100, 100, -100, -100, -100])
        {
            Tap(x, 200);
            Step(12);
            seen.Add((MathF.Round(Position), back.Get<Button>()!.Interactable, front.Get<Button>()!.Interactable));
        }
        Assert.Equal([(-300, true, true), (-600, true, false), (-600, true, false), (-300, true, true), (0, false, true), (0, false, true)], seen);
    }

    [Fact]
    public void A_long_list_allocates_nothing_while_it_is_scrolled()
    {
        Make("", 1000, 0);
        // The former filling made a string for each index, which would be counted as well.
        // Creating needs no callback any more, since the cells exist by now.
        list.Setup(null, static (_, _) => { });
        // One scroll before the measuring keeps the costs of a first run out of the count.
        list.SetScrollPos(-1000);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 900; i++) list.SetScrollPos(-i * 90);
        // 900 calls may take less than 1000 bytes together. An object takes more than one byte, so
        // a single allocation per call would already fail, while a few odd bytes do not.
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1000, $"{GC.GetAllocatedBytesForCurrentThread() - before} bytes");
    }
}
