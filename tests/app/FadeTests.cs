/*
 * Runs FadeSystem on a bare transition and reads its progress from the mask's material, where a
 * range of 1 is the open picture and 0 the covered one. The constructor finishes loading the
 * transition before SetTransition, and only then looks up the object and its mask. Fade then
 * updates the system step by step and collects the ranges for the tests.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

public class FadeTests : SceneStage
{
    readonly SceneObject transition;
    readonly Material mask;

    public FadeTests()
    {
        const string Transition = DefineResource.PATH_PREFAB_UI_COMMON + "UI_Transition_01";
        Open((Transition + ".template", "Root stretch\n  Image_Mask stretch | image"));
        ResourceLoader.Load(Transition);
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        FadeSystem.SetTransition();
        transition = World.Find("UI_Transition_01")!;
        mask = transition.Find("Image_Mask")!.Get<Image>()!.OwnMaterial;
    }

    float Range => mask.GetFloat("_Range", 1);

    /// <summary>The range in each step from the request to the end.</summary>
    List<float> Fade(Action start)
    {
        start();
        var ranges = new List<float>();
        // The range is read after the update and before the step. The limit of 100 ends a fade
        // that would never finish.
        do { FadeSystem.Update(); ranges.Add(Range); Step(); } while (!FadeSystem.IsFadeEnd() && ranges.Count < 100);
        return ranges;
    }

    [Fact]
    public void The_picture_is_covered_and_uncovered_within_half_a_second()
    {
        EnterScene(SCENE.TITLE);
        Assert.False(transition.IsActive);

        var closing = Fade(FadeSystem.FadeOutStart);
        Assert.InRange(closing.Count, 17, 20);
        // Equal to its own sorted copy means that the range never rises on the way; equal
        // neighbours are allowed.
        Assert.Equal(closing.OrderDescending(), closing);
        Assert.Equal(0.5f, closing[^9], 1);
        // One more update after the reported end, then the covered picture must still be shown.
        // After the opening the same update leaves the transition inactive.
        FadeSystem.Update();
        Assert.Equal((0, true), (Range, transition.IsActive));

        var opening = Fade(FadeSystem.FadeInStart);
        Assert.Equal(closing.Count, opening.Count);
        FadeSystem.Update();
        Assert.Equal((1, false), (Range, transition.IsActive));
    }

    [Fact]
    public void A_scene_without_fades_doesn_t_wait_for_one()
    {
        // With this flag the fade ends at the second update and the range stays at 1, so nothing
        // is covered.
        FadeSystem.SetContinueFlag(true);
        FadeSystem.FadeOutStart();
        FadeSystem.Update();
        Assert.False(FadeSystem.IsFadeEnd());
        FadeSystem.Update();
        Assert.True(FadeSystem.IsFadeEnd());
        Assert.Equal(1, Range);
    }

    [Fact]
    public void A_fade_begins_where_the_last_one_was_left()
    {
        EnterScene(SCENE.TITLE);
        FadeSystem.SetParamNowRange(0.4f);
        var ranges = Fade(FadeSystem.FadeInStart);
        // The third reading still shows the 0.4 that was set; a fade that began at 0 would show
        // less.
        Assert.Equal(0.4f, ranges[2], 2);
        Assert.Equal(1, ranges[^1]);
    }
}
