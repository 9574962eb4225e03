/*
 * Tests a handful of small interface parts one by one: toggle, menu frame, status window, touch
 * guard, sibling order, outline, gauge and text field. Each test lays out what it needs, acts
 * through touches, keys or direct calls, and steps frames where the part needs time to react. They
 * share no fields, so a test can be changed without regard to the others.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class SmallWidgetTests : UIStage
{
    [Fact]
    public void A_toggle_calls_back_when_the_player_switches_it_and_not_when_code_does()
    {
        var toggle = Lay("Toggle size=50 | image | toggle").Add<UIToggleController>();
        toggle.Initialize();
        var told = new List<bool>();
        toggle.AddListenerOnClick(told.Add);
        // Inside the callback TryButtonDown must still return true, so the toggle itself must not
        // have used up the frame's button press.
        toggle.AddListenerOnClick(_ => Assert.True(UIManager.TryButtonDown()));
        toggle.SetOn(true);
        Step(2);
        Assert.Empty(told);
        Tap(0, 0);
        Step();
        Assert.Equal([false], told);
    }

    [Theory, InlineData(2), InlineData(3)]
    public void The_frame_of_the_menu_pages_has_its_return_button_where_guided_taps_expect_it(int id)
    {
        ResourceLoader.Load($"Prefabs/UI/Common/UI_Window_Menu_{id:00}");
        FinishLoading();
        var frame = UIManager.GetWindowMenu(id).Get<UIWindowMenuController>()!;
        int returns = 0;
        frame.AddReturnListener(() => returns++);
        // Tapping before the pop-in is over would prove nothing about the hidden button. After it,
        // the same point is tapped three times: without the button, with it, and with the listener
        // removed. Just the second tap may count.
        Step(15); // it pops in
        Tap(-450, 185);
        Assert.Equal(0, returns);
        frame.SetReturnButton(true);
        Tap(-450, 185);
        Assert.Equal(1, returns);
        frame.ResetReturnListener();
        Tap(-450, 185);
        Assert.Equal(1, returns);
    }

    sealed class Status : UIStatusMiniControllerBase
    {
        public bool IsShown = true;
        public override void SetInactive() => IsShown = false;
    }

    [Theory, InlineData(30, true), InlineData(31, false)]
    public void A_small_status_stays_while_the_finger_rests(float move, bool stays)
    {
        var status = new Status();
        // The finger goes down before the status exists, as when a long touch opens it. A move of
        // 30 is still a rest, 31 closes it, and letting go closes it in either case.
        Press(0, 0);
        Lay("Status").Add(status);
        Move(move, 0);
        Assert.Equal(stays, status.IsShown);
        Release(move, 0);
        Assert.False(status.IsShown);
    }

    [Fact]
    public void A_guarded_widget_keeps_its_touches_from_the_scene()
    {
        Lay("Guard size=100 | image | UIPreventTouch\n  Child at=100,0 size=50 | image");
        // The guard covers -50 to 50 and its child 75 to 125, so this press meets the child alone.
        // The guard must therefore watch over what is below it as well.
        Press(110, 0);
        Assert.True(UIManager.TryPreventRaycastUiDown());
        Release(110, 0);
        // The flag is cleared by hand, so the next check shows what the press beside the guard
        // does and not what the first one left behind.
        UIManager.SetPreventRaycastUiDown(false);
        Press(0, 200);
        Assert.False(UIManager.TryPreventRaycastUiDown());
    }

    [Fact]
    public void Siblings_stand_in_the_order_of_their_numbers()
    {
        var parent = Lay("""
            Parent
              A | UISiblingIndex mSiblingIndex=2
              B | UISiblingIndex mSiblingIndex=1
              C | UISiblingIndex mSiblingIndex=2
            """);
        Step();
        // A and C share the number 2 and keep the order they had, so the sort has to be stable.
        Assert.Equal("BAC", string.Concat(parent.Children.Select(static c => c.Name)));
        parent.Find("C")!.Get<UISiblingIndex>()!.mSiblingIndex = 0;
        Step();
        Assert.Equal("CBA", string.Concat(parent.Children.Select(static c => c.Name)));

        // D has no UISiblingIndex. It goes to the end and is reported, and the others are still
        // sorted.
        _ = new SceneObject("D", parent, true);
        parent.Find("A")!.Get<UISiblingIndex>()!.SortProcess();
        Assert.Equal("CBAD", string.Concat(parent.Children.Select(static c => c.Name)));
        Assert.Equal(["Error:D: Sibling Index が設定されていません."], TakeErrors());
    }

    [Fact]
    public void A_round_outline_begins_above_and_goes_clockwise()
    {
        Lay("Box size=10 | image | UICustomOutline effectDistance=2,1");
        var painter = new Painter();
        painter.Begin();
        painter.Paint(Canvas, 1);
        // Sixteen copies around the image and the image itself make 17 quads of 4 vertices. The
        // first copy is shifted up by 1, the fourth one after it is a quarter turn on and shifted
        // right by 2. The image comes last, unshifted, so that it covers its outline.
        Assert.Equal(17 * 4, painter.Vertices.Length);
        var corner = new Vector3(-5, -5, 0);
        Assert.Equal(corner + new Vector3(0, 1, 0), painter.Vertices[0].Position);
        Assert.True(Vector3.Distance(corner + new Vector3(2, 0, 0), painter.Vertices[4 * 4].Position) < 0.001f);
        Assert.Equal(corner, painter.Vertices[16 * 4].Position);
    }

    /// <summary>
    /// With a maximum of 300 the gauge moves 10 a frame, so 100 takes 10 frames in both directions.
    /// A goal that is already reached still takes one frame. A maximum of 0 also ends after one and
    /// shows a full gauge.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 300, 10)]
    [InlineData(100, 0, 300, 10)]
    [InlineData(50, 50, 300, 1)]
    [InlineData(0, 5, 0, 1)] // nothing to divide by
    public void A_gauge_runs_a_thirtieth_of_its_length_in_a_frame(float from, float to, float most, int frames)
    {
        var image = Lay("Gauge size=100x10 | image fill=horizontal").Get<Image>()!;
        var gauge = image.Object.Add<UIGaugeController>();
        gauge.Initialize(image);
        gauge.SetValueMax(most);
        gauge.SetValueNow(from);
        gauge.SetValueGoal(to);
        gauge.SetStateMoving();
        Step(); // the request takes a frame
        int count = 0;
        // The cap of 99 turns a gauge that never arrives into a failed comparison instead of an
        // endless loop.
        while (gauge.IsMoving() && count < 99) { Step(); count++; }
        Assert.Equal((frames, to), (count, gauge.GetValueNow()));
        Assert.Equal(most > 0 ? to / most : 1, image.FillAmount);
    }

    /// <summary>
    /// The field holds 8 characters, so "the old name" was cut to "the old ", with its space,
    /// before the typing began. Escape brings that text back, and the emoji is dropped.
    /// </summary>
    [Theory]
    [InlineData("Fern😀", Key.Enter, "Fern")]
    [InlineData("Fernandinho", Key.Enter, "Fernandi")]
    [InlineData("Fern", Key.Escape, "the old ")]
    public void A_text_field_hands_over_what_the_game_can_show(string typed, Key end, string expected)
    {
        var field = Lay("Field size=200x40 | image | textEntry label=Text\n  Text stretch | text").Add<UIInputFieldController>();
        field.Initialize(20, 8);
        field.SetInputText("the old name");
        var told = new List<string>();
        field.AddListerOnPointerClick(() => told.Add("opened"));
        field.SetReflectionTouchKeyBoardAction(text => told.Add("first " + text));
        field.AddListerOnEndEdit(told.Add);
        Tap(0, 0);
        // Control and A select the old text, so the typing replaces it instead of adding to it.
        Keyboard.Press(Key.Control);
        Type(Key.A);
        Keyboard.Release(Key.Control);
        Type(typed, end);
        Step();
        Assert.Equal(["opened", "first " + expected, expected], told);
        Assert.Equal(expected, field.Object.Get<TextEntry>()!.Value);
    }
}
