/*
 * Supplies two ways of moving for HvTextureMotion, which calls Move in each update and then writes
 * Offsets to the material. One adds a fixed amount and wraps around, the other follows a sine.
 * Amounts are per update and not scaled by time, so the pace follows the update rate.
 */
using System.Numerics;

namespace Mossbell.Game;

/// <summary>Scrolls by the same amount in each step.</summary>
public class HvUVScroll(bool hasMasks) : HvTextureMotion(hasMasks)
{
    public Vector2 mTexture1Offset = new(0.8f), mTexture2Offset = new(0.3f);
    public float mTexture1Move_x = 0.001f, mTexture1Move_y = 0.001f, mTexture2Move_x = -0.001f, mTexture2Move_y = -0.001f;

    public HvUVScroll() : this(false) { }

    protected override (Vector2, Vector2) Offsets => (mTexture1Offset, mTexture2Offset);

    protected override void Move()
    {
        mTexture1Offset = Around(mTexture1Offset + new Vector2(mTexture1Move_x, mTexture1Move_y));
        mTexture2Offset = Around(mTexture2Offset + new Vector2(mTexture2Move_x, mTexture2Move_y));
    }

    static Vector2 Around(Vector2 offset) => new(Around(offset.X), Around(offset.Y));

    /// <summary>
    /// Keeps the offset above 0 and up to 1: 1.25 becomes 0.25, and 0 becomes 1. It wraps once, so
    /// a step must be smaller than a whole texture.
    /// </summary>
    static float Around(float offset)
    {
        if (offset >= 1) offset--;
        return offset <= 0 ? offset + 1 : offset;
    }
}

public sealed class HvUVScrollAlphaMask() : HvUVScroll(true);

/// <summary>Swings to and fro about its offsets.</summary>
public sealed class HvUVScrollSinCurveAlphaMask() : HvTextureMotion(true)
{
    public Vector2 mTexture1Offset, mTexture2Offset;
    public float mTexture1Amplitude_x = 1, mTexture1Amplitude_y = 1, mTexture2Amplitude_x = -1, mTexture2Amplitude_y = -1;
    /// <summary>In radians a step.</summary>
    public float mSpeed = 0.01f;
    float mCounter;

    protected override (Vector2, Vector2) Offsets => (
        mTexture1Offset + MathF.Sin(mCounter) * new Vector2(mTexture1Amplitude_x, mTexture1Amplitude_y),
        mTexture2Offset + MathF.Sin(mCounter) * new Vector2(mTexture2Amplitude_x, mTexture2Amplitude_y));

    /// <summary>
    /// At 0.01 a full swing takes about 628 updates, 2π / 0.01.
    /// </summary>
    protected override void Move() => mCounter += mSpeed;
}
