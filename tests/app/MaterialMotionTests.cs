/*
 * Adds one motion component at a time to a small model and reads the offsets or the opacity of its
 * second material after a counted number of steps. The two scrolls sit on the model and find the
 * material by a part of its name, "eyes" in "fern eyes". The key animations sit on the mesh and
 * take the material by its index.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class MaterialMotionTests : Stage
{
    readonly SceneObject model, mesh;
    readonly Material material;

    public MaterialMotionTests()
    {
        model = new SceneObject("model");
        mesh = new SceneObject("mesh", model);
        var renderer = mesh.Add<MeshRenderer>();
        // "body" comes first, so a component that moved the first material instead would leave the
        // observed one still.
        renderer.SharedMaterials = [new("body"), new("fern eyes")];
        material = renderer.Materials[1];
    }

    /// <summary>
    /// The steps add up over the calls of a test: 100, 150 and 150 read at 100, 250 and 400.
    /// </summary>
    float AfterSteps(int count) { Step(count); return material.GetOffset("_MainTex").X; }

    [Fact]
    public void A_scroll_goes_round()
    {
        var scroll = (HvUVScroll)model.Add(new HvUVScroll { mTargetMaterialName = "eyes" });
        // The readings fit a start at 0.8 and 0.001 a step: 0.9 after 100, then 1.05 less a whole
        // turn after 250.
        Assert.Equal(0.9f, AfterSteps(100), 3);
        Assert.Equal(0.05f, AfterSteps(150), 3);
        // AfterSteps runs before the second offset is read, so both belong to step 400. With X at
        // 0.2, Y of the other texture is 0.9.
        Assert.Equal(0.9f, AfterSteps(150) + material.GetOffset("_Texture2").Y - 0.2f, 3);
        scroll.SetMaterial("hat");
        Assert.Equal(["(hat)マテリアルなかったんよ"], TakeErrors());
    }

    [Fact]
    public void A_mask_moves_with_its_texture()
    {
        model.Add(new HvUVScrollAlphaMask { mTargetMaterialName = "eyes" });
        Assert.Equal(0.81f, AfterSteps(10), 3);
        Assert.Equal(material.GetOffset("_MainTex"), material.GetOffset("_AlphaMask"));
        Assert.Equal(Vector2.Zero, material.GetOffset("_Texture2"));
    }

    [Fact]
    public void Eyes_are_open_for_a_while_and_then_shut()
    {
        model.Add(new HvUVPattern());
        Assert.Equal(0, AfterSteps(50));
        Assert.Equal(0.5f, AfterSteps(30));
        Assert.Equal(0, AfterSteps(60));
    }

    [Fact]
    public void Opacity_blends_from_key_to_key_and_begins_again()
    {
        var animation = (HvAlphaAnimation)mesh.Add(new HvAlphaAnimation { mMaterialIndex = 1, mListAlphaAnimationParam = [new(0, 1), new(30, 0)] });
        // Opacity falls by 1/30 a step. The 30th step shows the first key again instead of 0, and
        // 15 more bring back 0.5.
        foreach (var (steps, alpha) in (ReadOnlySpan<(int, float)>)[(15, 0.5f), (14, 1 / 30f), (1, 1), (15, 0.5f)])
        {
            Step(steps);
            Assert.Equal(alpha, material.Color.A, 2);
        }
        // The step moves on from 24 to 25, which leaves 1 - 25/30.
        animation.SetFrame(24);
        Step();
        Assert.Equal(5 / 30f, material.Color.A, 2);
    }

    /// <summary>
    /// One key, or two on the same frame, leave a span of zero to divide by; the exact 0.5 rules
    /// out a NaN.
    /// </summary>
    [Theory, InlineData(new[] { 0 }), InlineData(new[] { 10, 10 })]
    public void Keys_without_time_between_them_do_no_harm(int[] frames)
    {
        mesh.Add(new HvAlphaAnimation { mMaterialIndex = 1, mListAlphaAnimationParam = [.. frames.Select(static frame => new HvAlphaAnimation.AlphaAnimationParameter(frame, 0.5f))] });
        Step(25);
        Assert.Equal(0.5f, material.Color.A);
    }

    [Fact]
    public void A_started_animation_ends_after_its_last_key()
    {
        var animation = (HvUVAnimation)mesh.Add(new HvUVAnimation { mMaterialIndex = 1, mListUVAnimationParam = [new(0, 0.25f, 0.5f), new(10, 0.75f, 0)] });
        // Nothing moves before StartAnimation. The first step after it shows the first key, the
        // tenth the last one.
        Assert.Equal(0, AfterSteps(5));
        animation.StartAnimation();
        Assert.Equal(0.25f, AfterSteps(1));
        // The key's 0.5 for Y arrives with its sign turned, and on the mask as well.
        Assert.Equal(-0.5f, material.GetOffset("_AlphaMask").Y);
        Assert.Equal(0.75f, AfterSteps(9));
        Assert.True(animation.IsAnimationEnd());
        animation.StopAnimation();
        // Stopping goes back to the first key instead of staying at 0.75.
        Assert.Equal(0.25f, AfterSteps(1));
    }
}
