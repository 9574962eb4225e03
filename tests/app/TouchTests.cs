/*
 * Feeds touches and wheel turns in window pixels to World.Touches and checks what InputManager and
 * TouchFunctions make of them. New input shows only after StepTouch, which steps the world and
 * then updates InputManager. A touch goes through PUSH, MOVE and RELEASE to NONE, and clicks and
 * flicks are asked for in the step of the release.
 */
using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.InputManager;

namespace Mossbell.Tests;

/// <summary>The window is 1920 x 1080, so two pixels are one unit.</summary>
public class TouchTests : Stage
{
    static readonly Vector2 middle = new(960, 540);

    public TouchTests()
    {
        Screen.Resize(1920, 1080);
        InputManager.Initialize();
    }

    static TOUCH_STATE StepTouch(int count = 1)
    {
        for (int i = 0; i < count; i++) { Step(); InputManager.Update(); }
        return GetTouchInfo(0).mState;
    }

    /// <summary>
    /// The release comes one step after the last move, so 13 moves take 14 steps, 0.47 s at 30
    /// steps a second, and 14 moves take 0.5 s, too long for a click. Exactly 30 units is too far
    /// for a click and still too short for a flick.
    /// </summary>
    [Theory]
    [InlineData(13, 58, true, false)]   // 0.47 s, 29 units
    [InlineData(14, 58, false, false)]  // 0.5 s
    [InlineData(2, 60, false, false)]   // 30 units
    [InlineData(2, 122, false, true)]   // 61 units
    [InlineData(60, 122, false, false)] // 2 s on the way
    public void Clicks_are_short_and_near_and_flicks_go_far(int steps, float pixels, bool isClick, bool isFlick)
    {
        World.Touches.Press(0, middle);
        StepTouch();
        for (int i = 1; i <= steps; i++) // always on the move, so that it never rests
        {
            World.Touches.Move(0, middle + new Vector2(pixels * i / steps, 0));
            StepTouch();
        }
        World.Touches.Release(0, middle + new Vector2(pixels, 0));
        Assert.Equal(TOUCH_STATE.RELEASE, StepTouch());
        Assert.Equal((isClick, isFlick), (IsClick(0), IsFlick()));

        // Disabling hides a click or flick at once, before the next step.
        InputManager.SetEnable(false);
        Assert.False(IsClick(0) || IsFlick());
        Assert.Equal(TOUCH_STATE.NONE, StepTouch());
    }

    [Fact]
    public void A_flick_is_timed_from_the_last_rest()
    {
        World.Touches.Press(0, middle);
        // These three seconds of rest don't count: the 200 pixels that follow are 100 units within
        // one step, which makes a flick.
        StepTouch(90);
        World.Touches.Move(0, middle + new Vector2(200, 0));
        StepTouch();
        World.Touches.Release(0, middle + new Vector2(200, 0));
        StepTouch();
        Assert.True(IsFlick());
        Assert.True(GetFlickDir().X > 0);
    }

    [Fact]
    public void A_click_within_one_step_is_not_lost()
    {
        // Both events arrive before the same step; the release shows one step later, so PUSH isn't
        // skipped.
        World.Touches.Press(0, middle);
        World.Touches.Release(0, middle);
        Assert.Equal(TOUCH_STATE.PUSH, StepTouch());
        Assert.Equal(TOUCH_STATE.RELEASE, StepTouch());
        Assert.True(IsClick(0));
    }

    [Fact]
    public void A_finger_is_released_at_the_edge_and_pressed_anew_where_it_comes_back()
    {
        World.Touches.Press(0, new(1900, 540));
        StepTouch();
        // The picture ends at x = 1920: beyond it the finger is released once and then is nothing,
        // although it was never lifted. Coming back at 1910 is a new press, so mBeganPos is 1910
        // and not 1900.
        foreach (var (x, state) in (ReadOnlySpan<(float, TOUCH_STATE)>)[
            (1930, TOUCH_STATE.RELEASE), (1950, TOUCH_STATE.NONE), (1940, TOUCH_STATE.NONE), (1910, TOUCH_STATE.PUSH), (1800, TOUCH_STATE.MOVE)])
        {
            World.Touches.Move(0, new(x, 540));
            Assert.Equal(state, StepTouch());
        }
        Assert.Equal(new(1910, 540), GetTouchInfo(0).mBeganPos);
    }

    [Fact]
    public void A_touch_in_the_bars_is_nothing()
    {
        // At 16:9 the picture is 1920 wide in this window of 2160, which leaves a bar of 120 on
        // either side; x = 60 is in the left one.
        Screen.Resize(2160, 1080);
        World.Touches.Press(0, new(60, 540));
        StepTouch(2);
        World.Touches.Release(0, new(60, 540));
        Assert.Equal(TOUCH_STATE.NONE, StepTouch());
        Assert.False(IsClick(0));
    }

    [Fact]
    public void Two_fingers_pinch_and_an_eleventh_is_ignored()
    {
        World.Touches.Press(0, middle);
        StepTouch();
        Assert.Equal(0, GetPinchDistance());
        for (int finger = 1; finger < 12; finger++) World.Touches.Press(finger, middle + new Vector2(finger * 40, 0));
        StepTouch();
        Assert.True(IsPinchStart());
        // Fingers 0 and 1 are 40 pixels apart, which is 20 units. The count takes in the twelve
        // fingers that are down, even though index 11 holds none.
        Assert.Equal((40, 20, 12), (GetPinchDistance(), GetPinchDistance_Screen(), GetTouchCount()));
        Assert.Equal(-1, GetTouchInfo(11).mFingerID);
    }

    [Theory, InlineData(960, 540), InlineData(5, 1075)]
    public void The_wheel_pinches_wherever_the_mouse_is(float x, float y)
    {
        World.Touches.Wheel(1, new(x, y));
        StepTouch();
        float start = GetPinchDistance();
        StepTouch(2);
        Assert.Equal(2, GetTouchCount());
        Assert.True(start > 0 && GetPinchDistance() > start);
        StepTouch(10);
        Assert.Equal((0, false), (GetTouchCount(), IsClick(0)));
    }

    [Fact]
    public void The_finger_picks_what_the_main_camera_sees()
    {
        new SceneObject("Main Camera").Add<Camera>();
        var box = new SceneObject("box") { Layer = Layers.FrontObject };
        box.Transform.LocalPosition = new(0, 0, 10);
        box.Add<BoxCollider>();
        World.Touches.Press(0, middle);
        StepTouch();

        Assert.True(TouchFunctions.GetTouchedRaycastHit(out var hit));
        Assert.Equal(box, hit.Object);
        Assert.False(TouchFunctions.GetTouchedRaycastHit(out _, Layers.Mask(Layers.TownFloor)));
        TouchFunctions.SetRaycastEnable(false);
        // hit still holds the box from the first cast, so the null below shows that a refused cast
        // clears it.
        Assert.False(TouchFunctions.GetTouchedRaycastHit(out hit));
        Assert.Null(hit.Object);
    }
}
