/*
 * Checks the two players of text-made clips: Animator, which is always in some state, and
 * ClipPlayer, which plays clips on request. Most tests build a small tree through Make, move the
 * clock with Step, where 30 steps are one second, and then read both the player's time and the
 * object it moves. Expected values are therefore step counts divided by 30 and carried through
 * linear keys. Calls made between steps must show their result before the next step. Tests that
 * provoke an error collect it with TakeErrors.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class AnimationTests : Stage
{
    /// <summary>
    /// The clips are set before the player is added to Root, and they address Box by its name below
    /// Root. C# has no direct cast from T to ClipPlayer, hence the way through Component; a T that
    /// is neither player throws there.
    /// </summary>
    static (T Player, SceneObject Box) Make<T>(string clips) where T : Component, new()
    {
        var root = new SceneObject("Root");
        var box = new SceneObject("Box", root);
        var player = new T();
        if (player is Animator animator) animator.States = ClipSet.Parse(clips, null);
        else ((ClipPlayer)(Component)player).Clips = ClipSet.Parse(clips, null);
        root.Add(player);
        return (player, box);
    }

    const string Screen = """
        Open 0.5: keys Box move-x linear 0=0 0.5=10
        Wait 1 loop: show Box
        Close 0.2 then Closed: hide Box
        Closed 1: hide Box
        """;

    /// <summary>
    /// Open lasts 0.5 s and moves Box by 10. Six steps are 0.2 s, so x is 10 * 0.2 / 0.5 = 4. After
    /// 30 steps the normalized time is 1 / 0.5 = 2: it isn't clamped, while the position stays at
    /// the last key.
    /// </summary>
    [Fact]
    public void An_animator_begins_with_its_first_state_and_runs_on_past_its_end()
    {
        var (animator, box) = Make<Animator>(Screen);
        Assert.Equal(("Open", 0f), (animator.State, animator.NormalizedTime));
        Step(6);
        Assert.Equal(4, box.Transform.LocalPosition.X, 3);
        Step(24);
        Assert.Equal(2, animator.NormalizedTime, 3);
        Assert.Equal(10, box.Transform.LocalPosition.X, 3);
    }

    [Fact]
    public void Play_takes_effect_at_once_but_lets_the_current_state_go_on()
    {
        var (animator, box) = Make<Animator>(Screen);
        Step(30);
        animator.Play("Closed");
        Assert.Equal(("Closed", 0f, false), (animator.State, animator.NormalizedTime, box.IsActive));
        Step(3);
        // Naming the current state without a time leaves it running, so the 3 steps still count as
        // 0.1. Only a time given explicitly, even 0, sets it back.
        animator.Play("Closed");
        Assert.Equal(0.1f, animator.NormalizedTime, 3);
        animator.Play("Closed", 0);
        Assert.Equal(0, animator.NormalizedTime);
        animator.Play("Open", 1);
        Assert.Equal(10, box.Transform.LocalPosition.X, 3);
        // A negative time counts back from the end of the loop: -0.25 becomes 0.75.
        animator.Play("Wait", -0.25f);
        Assert.Equal(0.75f, animator.NormalizedTime, 3);

        // An unknown name leaves the state as it is, and asking for it twice reports a single
        // error.
        animator.Play("Nowhere");
        animator.Play("Nowhere");
        Assert.Equal("Wait", animator.State);
        Assert.Contains("Nowhere", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// Close lasts 0.2 s, which is 6 steps. The seventh step already belongs to Closed, so the time
    /// left over is carried on and not lost at the change.
    /// </summary>
    [Fact]
    public void A_state_hands_over_at_its_end()
    {
        var (animator, _) = Make<Animator>(Screen);
        animator.Play("Close");
        Step(7);
        Assert.Equal("Closed", animator.State);
        Assert.Equal(1 / 30f, animator.NormalizedTime, 3);
    }

    /// <summary>
    /// The 5 steps spent disabled don't count, so the time stays at 5 / 30. Hiding the whole object
    /// is different: when it is shown again the animator goes back to its first state and applies
    /// it at once, with Box at 0 before any step.
    /// </summary>
    [Fact]
    public void Showing_an_object_again_restarts_it_but_a_switched_off_animator_only_stands_still()
    {
        var (animator, box) = Make<Animator>(Screen);
        animator.Play("Closed");
        Step(5);
        animator.Enabled = false;
        Step(5);
        animator.Enabled = true;
        Assert.Equal("Closed", animator.State);
        Assert.Equal(5 / 30f, animator.NormalizedTime, 4);

        animator.Object.SetActive(false);
        Step(5);
        animator.Object.SetActive(true);
        Assert.Equal(("Open", 0f), (animator.State, animator.NormalizedTime));
        Assert.Equal(0, box.Transform.LocalPosition.X, 3);
    }

    /// <summary>
    /// Opener plays B while the template is being instantiated. The animator's own start in its
    /// first state, A, must not overwrite that choice. No step runs before the check.
    /// </summary>
    [Fact]
    public void A_state_that_a_creation_hook_chose_stays()
    {
        ComponentTypes.Add(typeof(Opener).Assembly);
        var screen = new Template("Screen", TemplateNode.Parse("Screen | Opener\n  Panel | animator\n    > A 1\n    > B 1", "Screen")).Instantiate();
        Assert.Equal("B", screen.Find("Panel")!.Get<Animator>()!.State);
    }

    /// <summary>
    /// A speed of 0 stops only what the steps add. Advance still moves the time by the seconds
    /// given: 0.05 / 0.5 = 0.1.
    /// </summary>
    [Fact]
    public void Speed_and_advance_drive_the_time_by_hand()
    {
        var (animator, _) = Make<Animator>(Screen);
        animator.Speed = 0;
        Step(10);
        Assert.Equal(0, animator.NormalizedTime);
        animator.Advance(0.05f);
        Assert.Equal(0.1f, animator.NormalizedTime, 3);
        Assert.Equal(0.5f, animator.Length);
    }

    /// <summary>
    /// The sway is added to the place the object has, even if that place is set in the middle of
    /// the motion. Sixty steps cover two whole loops, so both extremes are seen: 100 - 4 and 100 +
    /// 4. Y, which the motion doesn't touch, keeps the value 5.
    /// </summary>
    [Fact]
    public void A_motion_goes_on_about_the_place_where_the_game_puts_the_object()
    {
        var (_, box) = Make<Animator>("Idle 1 loop: sway Box 4");
        Step(7);
        box.Transform.LocalPosition = new(100, 5, 0);
        var seen = new List<float>();
        for (int i = 0; i < 60; i++) { Step(); seen.Add(box.Transform.LocalPosition.X); }
        Assert.Equal((96, 104), (MathF.Round(seen.Min()), MathF.Round(seen.Max())));
        Assert.Equal(5, box.Transform.LocalPosition.Y);
    }

    [Fact]
    public void Clips_move_everything_that_can_be_seen()
    {
        var screen = new Template("Screen", TemplateNode.Parse("""
            Screen size=100 | animator
              > All 1: tint Image #ff8000, fade Image for 1, keys Image size-x linear 0=0 1=50, keys Image _Range linear 0=0 1=1, show Hidden at 0.5
              > Other 1
              Image size=20 | image color=#808080
              Hidden size=1 hidden
            """, "Screen")).Instantiate();
        var image = screen.Find("Image")!.Get<Image>()!;
        var plane = new SceneObject("Plane").Add<MeshRenderer>();
        plane.Mesh = Mesh.Plane;
        plane.Object.Add(new ClipPlayer { Clips = ClipSet.Parse("run 1 hold: flow . x 2, tint . #ff8000, fade . for 1", null), PlayAutomatically = true });
        Step(15);
        // The tint must go to the renderer's own material; the shared one belongs to other planes
        // too and has to stay white.
        Assert.False(plane.SharedMaterials[0].Color != Color.White, "The change shows on all planes.");
        Assert.Equal(1, plane.Material.GetOffset("_MainTex").X, 3);
        Assert.Equal(0.75f, plane.Material.Color.A, 3);
        // Halfway through, the size key adds 25 to the laid out width of 20, which gives 45.
        Assert.Equal((45f, 0.75f, 0.5f, true), (image.Rect.Width, image.Object.Get<CanvasGroup>()!.Alpha, MathF.Round(image.OwnMaterial.GetFloat("_Range"), 3), screen.Find("Hidden")!.IsActive));
        Step(30);
        // A tint multiplies the image's own colour: 0x80 * 0x80 / 255 is 64.25, so green is
        // rounded to a whole 255th before it is compared with 0x40.
        Assert.Equal(Color.Hex(0x804000), image.Color with { G = MathF.Round(image.Color.G * 255) / 255 });
        Assert.Equal(Color.Hex(0xff8000), plane.Material.Color);
        // Changing to a state without these motions puts the colour and width back at once,
        // without a step.
        screen.Get<Animator>()!.Play("Other");
        Assert.Equal((Color.Hex(0x808080), 20f), (image.Color, image.Rect.Width));
    }

    const string Motions = """
        Once 0.5: keys Box move-x linear 0=0 0.5=10
        Hold 0.5 hold: keys Box move-x linear 0=0 0.5=20
        Loop 0.5 loop: keys Box move-x linear 0=0 0.5=30
        """;

    /// <summary>
    /// Eighteen steps are 0.6 s, 0.1 s past the end of each clip. Once has stopped and let Box
    /// return to 0, Hold stays at 20 and still counts as playing, and Loop is 0.1 s into its second
    /// round: 30 * 0.1 / 0.5 = 6.
    /// </summary>
    [Theory]
    [InlineData("Once", false, 0), InlineData("Hold", true, 20), InlineData("Loop", true, 6)]
    public void A_clip_stops_by_itself_holds_its_end_or_begins_again(string name, bool plays, float x)
    {
        var (player, box) = Make<ClipPlayer>(Motions);
        Assert.False(player.IsPlaying);
        Assert.True(player.Play(name));
        Step(18);
        Assert.Equal(plays, player.IsPlaying);
        Assert.Equal(x, box.Transform.LocalPosition.X, 2);
    }

    [Fact]
    public void Clips_keep_their_order_and_fade_into_each_other()
    {
        var (player, box) = Make<ClipPlayer>(Motions);
        player.AddClip(player["Once"]!.Clip, "Extra");
        player.AddClip(player["Hold"]!.Clip, "Once"); // takes its place
        Assert.Equal(["Once", "Hold", "Loop", "Extra"], player.States.Select(static s => s.Name));
        Assert.Equal(WrapMode.Hold, player["Once"]!.Wrap);

        player.Play("Hold");
        Step(30);
        // The fade lasts 6 steps. Extra stands still at its first key, 0, so x shows the weights
        // alone: 20 at the start, 10 after 3 steps and 0 once Hold has faded out and stopped.
        player.CrossFade("Extra", 0.2f);
        player["Extra"]!.Speed = 0;
        Assert.Equal(20, box.Transform.LocalPosition.X, 2);
        Step(3);
        Assert.Equal(10, box.Transform.LocalPosition.X, 2);
        Step(6);
        Assert.Equal(0, box.Transform.LocalPosition.X, 2);
        Assert.True(player["Extra"]!.IsPlaying && !player["Hold"]!.IsPlaying);

        // With a speed of 0 the step applies the time set by hand without moving it on: half of 10
        // is 5.
        player["Extra"]!.NormalizedTime = 0.5f;
        Step();
        Assert.Equal(5, box.Transform.LocalPosition.X, 2);
        player.Stop();
        Assert.False(player.IsPlaying);
        Assert.False(player.Play("Nothing"));
        Assert.Single(TakeErrors());
    }
}

/// <summary>What a screen's controller does: it plays a state as soon as it exists.</summary>
public sealed class Opener : Component
{
    /// <summary>
    /// Panel and its Animator must already exist when this hook runs; if either were missing, the
    /// call would throw.
    /// </summary>
    protected override void OnCreate() => Object.Find("Panel")!.Get<Animator>()!.Play("B");
}
