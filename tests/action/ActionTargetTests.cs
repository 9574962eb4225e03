/*
 * Tests a model viewer's controller on a model with two looping clips, one and two seconds long:
 * resuming a stopped clip, limiting angles, and turning by mouse.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class ActionTargetTests : Stage
{
    static ActionTargetController Model()
    {
        var model = new SceneObject("Model");
        model.Add(new ClipPlayer { Clips = ClipSet.Parse("walk 1 loop: bob . 1\nrun 2 loop: bob . 1", null) });
        return model.Add<ActionTargetController>();
    }

    [Fact]
    public void A_clip_that_was_stopped_goes_on_from_there()
    {
        var model = Model();
        Assert.Equal(0, model.GetAnimationTime());
        model.Play("walk");
        Step(45);
        // 45 steps are 1.5 seconds, which in a loop of one second is 0.5; the clip's own Time
        // below counts on without wrapping.
        Assert.Equal(0.5f, model.GetAnimationTime(), 3);
        model.Stop();
        model.Play("run");
        model.Play("walk");
        Assert.Equal(0, model.GetAnimationClip("walk")!.Time);
        model.Play("walk");
        // The first walk after run began at 0; only this second request takes up the time from the
        // stop.
        Assert.Equal(1.5f, model.GetAnimationClip("walk")!.Time, 3);
    }

    /// <summary>
    /// Whole turns are taken off first: 725 - 720 = 5. Exactly 360 is within the limits and stays.
    /// </summary>
    [Theory, InlineData(725, 5), InlineData(-725, -5), InlineData(360, 360)]
    public void Angles_stay_within_a_turn(float angle, float clamped) => Assert.Equal(clamped, ActionTargetController.ClampAngle(angle, -360, 360));

    [Fact]
    public void The_mouse_turns_the_model_while_Alt_is_held()
    {
        var model = Model();
        Keyboard.Press(Key.Alt);
        World.Touches.Press(0, new(100, 100));
        Step();
        Assert.Equal(0, model.Transform.LocalEulerAngles.Y);
        World.Touches.Move(0, new(120, 100));
        Step();
        // Twenty pixels to the right turn the model by -5 degrees, read as 355. The step after the
        // press only set the starting point.
        Assert.Equal(355, model.Transform.LocalEulerAngles.Y, 3);
    }
}
