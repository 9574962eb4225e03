/*
 * Holds at most one sparkle, driven by the touch tracking of InputManager. Begin makes it, Move
 * shifts it, Release starts the clock anew and Fade advances it. It dies away in stages: the inner
 * children stop emitting on release, their parent at 0.5 seconds, and at 1 second the whole object
 * is destroyed.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The sparkle that follows the first finger and fades after it.</summary>
static class TouchEffect
{
    const float TIME_TOUCH_EFFECT_VANISH_START = 0.5f, TIME_TOUCH_EFFECT_DESTROY = 1.0f;

    static SceneObject? mTouchEffectFollow;
    static float mTimeCount;

    /// <summary>The object with the particles, whose children carry more of them.</summary>
    static SceneObject? Particles => mTouchEffectFollow.Alive() is { Children: [var first, ..] } ? first : null;

    public static void Begin(Vector2 position)
    {
        // A sparkle still fading from the last touch has to go first, or its reference would be
        // lost and nothing here could destroy it.
        End();
        mTouchEffectFollow = UIManager.CreateTouchEffect(position);
    }

    public static void Move(Vector2 position)
    {
        if (mTouchEffectFollow.Alive() is { } effect) UIManager.MoveTouchEffect(effect, position);
    }

    public static void Release()
    {
        mTimeCount = 0;
        foreach (var child in Particles?.Children ?? []) StopEmission(child);
    }

    /// <summary>For each step without the finger.</summary>
    public static void Fade()
    {
        if (mTouchEffectFollow == null) return;
        mTimeCount += Clock.Delta;
        // The later limit is tested first, since a time of 1.0 also passes the test for 0.5. In
        // steps of 0.25 seconds, emission stops at the second and the object goes at the fourth.
        if (mTimeCount >= TIME_TOUCH_EFFECT_DESTROY) End();
        else if (mTimeCount >= TIME_TOUCH_EFFECT_VANISH_START) StopEmission(Particles);
    }

    public static void End()
    {
        mTouchEffectFollow.Alive()?.Destroy();
        mTouchEffectFollow = null;
        mTimeCount = 0;
    }

    static void StopEmission(SceneObject? thing) { if (thing?.Get<ParticleSystem>() is { } particles) particles.Emits = false; }
}
