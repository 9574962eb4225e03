/*
 * Checks a vertical list that shows several items per line and reuses its cells. Make builds a
 * list 250 high with cells of 100 and notes the created cells in made, while Lines writes down
 * what stands where. There the Y that grows downwards is turned round with 0 - Y, so the top line
 * reads 0 and not -0.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class TableViewMultiTests : UIStage
{
    UITableViewMultiController list = null!;
    readonly List<int> made = [];

    SceneObject Content => list.Object.Find("Content")!;

    /// <summary>Line by line: the items that are seen, and "-" for cells that are hidden.</summary>
    string Lines => string.Join(" ", Content.Children.Where(c => c != list.mCellBase).GroupBy(static c => 0 - c.Rect!.AnchoredPosition.Y).OrderBy(static l => l.Key)
        .Select(static l => $"{l.Key}:{string.Join(",", l.OrderBy(static c => c.Rect!.AnchoredPosition.X).Select(static c => c.IsActive ? c.Get<Text>()!.Value : "-"))}"));

    void Make(int stages, int count, int start, float scale = 1)
    {
        list = Lay($"""
            List size=400x250 | image | scrollView content=Content | UITableViewMultiController mStages={stages} mCellBase=Cell_Base
              Content top=0 left=0 size=400x250 scale={scale}
                Cell_Base left=0 top=0 size=100 | text takesTouches=no
            """).Get<UITableViewMultiController>()!;
        list.Initialize();
        list.Setup((index, _) => made.Add(index), static (index, cell) => cell.Get<Text>()!.Value = index.ToString());
        list.SetData(count, start);
    }

    [Theory]
    [InlineData(3, 7, 5, 300, 0, "0:0,1,2 100:3,4,5 200:6")]                             // all fit
    [InlineData(4, 20, 9, 500, 200, "200:8,9,10,11 300:12,13,14,15 400:16,17,18,19 500:-,-,-,-")]
    [InlineData(1, 4, 2, 400, 200, "200:2 300:3 400:- 500:-")]
    [InlineData(2, 0, 0, 0, 0, "")]
    public void Lines_begin_with_the_wanted_one(int stages, int count, int start, float length, float position, string lines)
    {
        Make(stages, count, start);
        Assert.Equal((length, position, lines), (Content.Rect!.Height, list.GetScrollPos(), Lines));
    }

    [Fact]
    public void Whole_lines_are_refilled_and_the_last_one_stays_partly_empty()
    {
        Make(3, 20, 0);
        Assert.Equal("0:0,1,2 100:3,4,5 200:6,7,8 300:9,10,11", Lines);
        int cells = made.Count;
        list.SetScrollPos(450);
        // Position 450 lies in the line at 400, but the four lines must end with the last one at
        // 600, so they begin at 300. The cell after item 19 is hidden.
        Assert.Equal("300:9,10,11 400:12,13,14 500:15,16,17 600:18,19,-", Lines);
        list.SetScrollPos(40);
        Assert.Equal("0:0,1,2 100:3,4,5 200:6,7,8 300:9,10,11", Lines);
        Assert.Equal(cells, made.Count);
    }

    [Fact]
    public void Larger_content_needs_fewer_lines_and_a_line_can_be_brought_to_the_middle()
    {
        Make(2, 40, 0, scale: 2);
        // At twice the size 125 of the content is visible: two lines and one in reserve. At normal
        // size 250 needs three and one.
        Assert.Equal("0:0,1 100:2,3 200:4,5", Lines);
        Make(2, 40, 8);
        list.SetData(40, -1); // from where it stands
        Assert.StartsWith("400:8,9 ", Lines);
        list.SetPosSelectDataCenter(8);
        // There is no item 99, so the position must stay. Item 8 is in the line from 400 to 500,
        // whose middle 450 less half the view, 125, gives 325.
        list.SetPosSelectDataCenter(99);
        Assert.Equal(325, list.GetScrollPos());
    }
}
