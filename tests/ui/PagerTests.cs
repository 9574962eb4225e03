/*
 * Checks on which page a paging scroll view comes to rest and what its indicators show. Make
 * builds four pages of 600x300 with gaps of 40 and 20, so neighbours lie 640 apart sideways and
 * 320 apart upwards. Place and Indicators read back the content's position and the toggles, "x"
 * for the one that is on.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class PagerTests : UIStage
{
    T Make<T>(string grid = "columns=4") where T : UIPagingScrollView
    {
        // The page range is written as a nested string because the interpolated text would take
        // its braces for an expression. The layout then receives {1..4} literally and makes four
        // pages.
        var pager = Lay($"""
            Pager size=600x300 | image | scrollView content=Content movement=free | {typeof(T).Name} mIndicatorBase=Page_Control/Base
              Content left=0 bottom=0 size=600x300 | grid cellSize=600x300 spacing=40x20 fit {grid}
                Page_{"{1..4}"} | image
              Page_Control bottom=-40 size=100x20 | toggleGroup | row spacing=5
                Base size=20 | image | toggle
            """).Get<T>()!;
        pager.Initialize();
        pager.SetNumberOfPages(4);
        return pager;
    }

    static Vector2 Place(UIPagingScrollView pager) => pager.Object.Find("Content")!.Rect!.AnchoredPosition;
    static string Indicators(UIPagingScrollView pager) =>
        string.Concat(pager.Object.Find("Page_Control")!.Children.Where(static c => c.IsActive).Select(static c => c.Get<Toggle>()!.IsOn ? "x" : "."));

    /// <summary>
    /// Dragging to -1300 lands on page 2, as -1280 is nearest. At -100 page 0 is nearest, but a
    /// last movement of -5 counts as a flick to page 1, while -3 does not.
    /// </summary>
    [Theory]
    [InlineData(0, -1300, 0, 2)]  // the nearest page
    [InlineData(0, -100, -5, 1)]  // a flick onwards
    [InlineData(0, -100, -3, 0)]  // too slow
    [InlineData(1, -600, 6, 0)]
    [InlineData(0, 50, 9, 0)]     // nothing before the first page
    [InlineData(3, -1950, -9, 3)] // nor after the last
    public void A_drag_ends_on_a_page(int from, float x, float last, int expected)
    {
        var pager = Make<UIPagingScrollViewControllerX>();
        if (from > 0) { pager.SetPageIndexWithAnimation(from); pager.SetPageIndexWithAnimation(from); Step(12); }
        var e = new PointerEvent();
        pager.OnDragBegin(e);
        pager.Object.Find("Content")!.Rect!.AnchoredPosition = new(x, 0);
        // OnDragEnd judges the flick by this last movement, so it must be set first. Reflection
        // finds the property by name: renaming it breaks the test at run time, not in the
        // compiler.
        typeof(PointerEvent).GetProperty("Delta")!.SetValue(e, new Vector2(last, 0));
        pager.OnDragEnd(e);
        Step(12);
        Assert.Equal((expected, expected * -640f), (pager.GetPageIndex(), Place(pager).X));
    }

    [Fact]
    public void The_first_page_of_a_tower_is_the_lowest()
    {
        var pager = Make<UIPagingScrollViewControllerY>("columns=1 upwards");
        Assert.Equal(3 * 320, pager.Object.Find("Content/Page_4")!.Rect!.LocalPosition.Y - pager.Object.Find("Content/Page_1")!.Rect!.LocalPosition.Y);
        pager.SetPageIndex(1);
        // Pages are stacked upwards, so showing the second one moves the content down by 320.
        Assert.Equal((new Vector2(0, -320), ".x.."), (Place(pager), Indicators(pager)));
        pager.SetNumberOfPages(2);
        Step();
        Assert.Equal(".x", Indicators(pager));
    }
}
