/*
 * Checks how the text of a motion becomes tracks, without a scene or a clock: a text is parsed and
 * single tracks are read at a chosen time. At looks only into the first clip and throws if it has
 * no matching track. Axis 0 is x and axis 2 is z.
 */
namespace Mossbell.Tests;

public class MotionTextTests
{
    static float At(string motions, string target, TrackKind kind, int axis, float time) =>
        Array.Find(ClipSet.Parse(motions, null).Clips[0].Tracks, t => t.Target == target && t.Kind == kind && t.Axis == axis)!.At(time);

    /// <summary>
    /// The star stands for both sides and turns the right one the opposite way, 60 against -60.
    /// Names joined by a plus all get the same angle.
    /// </summary>
    [Theory]
    [InlineData("wave 1: pose Arm* z 60", "ArmL", 60)]
    [InlineData("wave 1: pose Arm* z 60", "ArmR", -60)]
    [InlineData("wave 1: pose ArmL+ArmR z 60", "ArmR", 60)]
    [InlineData("wave 1: lean Head z 10", "Head", 10)]
    public void A_pair_is_moved_as_a_mirror_image_and_a_list_alike(string motions, string target, float turn) =>
        Assert.Equal(turn, At(motions, target, TrackKind.Turn, 2, 0.5f), 3);

    /// <summary>
    /// Two rounds in one second take 0.5 s each, so the peak of 12 comes a quarter into each round,
    /// at 0.125 and 0.625.
    /// </summary>
    [Fact]
    public void A_motion_done_several_times_repeats_within_its_length()
    {
        const string motions = "nod 1: shake Head x 12 times 2";
        Assert.Equal(12, At(motions, "Head", TrackKind.Turn, 0, 0.125f), 3);
        Assert.Equal(12, At(motions, "Head", TrackKind.Turn, 0, 0.625f), 3);
        Assert.Equal(0, At(motions, "Head", TrackKind.Turn, 0, 1), 3);
    }

    [Fact]
    public void What_rests_holds_in_all_clips_that_do_not_say_otherwise()
    {
        var clips = ClipSet.Parse("rest: show Eyes, hide Happy\nidle 1:\nlaugh 1: hide Eyes, show Happy for 0.5", null);
        Assert.Equal(["idle", "laugh"], clips.Clips.Select(c => c.Name));
        Assert.Equal(1, Active(clips["idle"]!, "Eyes", 0));
        Assert.Equal(0, Active(clips["laugh"]!, "Eyes", 0));
        Assert.Equal(1, Active(clips["laugh"]!, "Happy", 0.4f));
        Assert.Equal(0, Active(clips["laugh"]!, "Happy", 0.6f));

        // Single also demands that a clip has just one track per target: its own motion replaces
        // the resting one instead of standing beside it.
        static float Active(Clip clip, string target, float time) => Assert.Single(clip.Tracks, t => t.Target == target).At(time);
    }
}
