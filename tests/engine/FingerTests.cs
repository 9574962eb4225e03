/*
 * Checks how raw presses, moves and releases become touches that change phase once per step, and
 * how buttons and scene components see them. Input is queued on World.Touches between steps; each
 * Step then publishes the touches of that step in Now. Phases gathers these over several steps, so
 * a test can compare the whole sequence.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class FingerTests : CanvasStage
{
    static TouchPhase[] Phases(int steps)
    {
        var seen = new List<TouchPhase>();
        for (int i = 0; i < steps; i++) { Step(); seen.AddRange(World.Touches.Now.Select(static t => t.Phase)); }
        return [.. seen];
    }

    /// <summary>
    /// Press and release come between the same two steps, but each phase gets a step of its own, or
    /// Began would be lost. Six steps are watched for four phases: the last two must bring nothing.
    /// </summary>
    [Fact]
    public void A_click_within_one_step_is_spread_over_two_and_two_clicks_over_four()
    {
        var at = new Vector2(100, 100);
        for (int i = 0; i < 2; i++) { World.Touches.Press(0, at); World.Touches.Release(0, at); }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], Phases(6));
    }

    [Fact]
    public void A_resting_finger_stays_and_a_moving_one_is_where_it_was_last()
    {
        World.Touches.Press(0, new(100, 100));
        Assert.Equal([TouchPhase.Began, TouchPhase.Stationary, TouchPhase.Stationary], Phases(3));
        // Several moves before a step are merged into one touch at the last position, 104.
        for (int i = 0; i < 5; i++) World.Touches.Move(0, new(100 + i, 100));
        Step();
        Assert.Equal(new(0, TouchPhase.Moved, new(104, 100)), Assert.Single(World.Touches.Now));
    }

    [Fact]
    public void A_window_that_loses_the_fingers_lets_go_of_its_buttons_without_a_click()
    {
        var button = Lay("Button size=100 | image | button").Get<Button>()!;
        button.Clicked.Add(static () => Assert.Fail("It was never lifted."));
        Press(0, 0);
        Assert.True(button.IsPressed);
        World.Touches.CancelAll();
        World.Touches.Press(0, new(480, 270)); // it comes back at once
        // The cancelled touch is reported before the new one begins, although both were queued
        // together and use the same finger number.
        Assert.Equal([TouchPhase.Cancelled, TouchPhase.Began, TouchPhase.Stationary], Phases(3));
        Assert.True(button.IsPressed);
        World.Touches.CancelAll();
        Step(2);
        Assert.False(button.IsPressed);
        Assert.Equal(0, World.Touches.Count);
    }

    sealed class Watch : Component
    {
        public readonly List<bool> Seen = [];
        public bool Flag;
        /// <summary>
        /// Notes whether a click arrived before this update, then clears the flag so that each step
        /// is judged alone.
        /// </summary>
        protected override void OnUpdate() { Seen.Add(Flag); Flag = false; }
    }

    [Fact]
    public void The_scene_sees_a_press_of_a_button_in_the_same_step()
    {
        var button = Lay("Button size=100 | image | button").Get<Button>()!;
        var watch = new SceneObject("Scene").Add<Watch>();
        button.Clicked.Add(() => watch.Flag = true);
        World.Touches.Press(0, new(480, 270));
        World.Touches.Release(0, new(480, 270));
        Step(3);
        // The first step brings Began, the second Ended and with it the click. The second entry is
        // true only if buttons are handled before the components update; otherwise it would come
        // one step later.
        Assert.Equal([false, true, false], watch.Seen);
    }

    [Theory, InlineData(1), InlineData(-1)]
    public void The_wheel_is_two_fingers_that_part_or_meet_and_never_click(float clicks)
    {
        World.Touches.Wheel(clicks, new(400, 300));
        Step();
        Assert.Equal(2, World.Touches.Count);
        var apart = new List<float>();
        // The limit of 30 keeps the test from hanging if the fingers never leave. Their middle
        // must stay at the pointer, and no Ended may appear, since that could count as a click.
        for (int i = 0; i < 30 && World.Touches.Count == 2; i++)
        {
            var (a, b) = (World.Touches.Now[0], World.Touches.Now[1]);
            Assert.NotEqual(a.Finger, b.Finger);
            Assert.Equal(new(400, 300), (a.Position + b.Position) / 2);
            Assert.NotEqual(TouchPhase.Ended, a.Phase);
            apart.Add(Vector2.Distance(a.Position, b.Position));
            Step();
        }
        Assert.Equal(0, World.Touches.Count);
        Assert.Equal(MathF.Sign(clicks), MathF.Sign(apart[^1] - apart[0]));
    }
}
