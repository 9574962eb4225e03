/*
 * Adds mCopyCount shadows at equal angles on an ellipse whose half-axes are EffectDistance.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A round outline: many shadows about the shape.</summary>
public sealed class UICustomOutline : Outline
{
    public int mCopyCount { get; set; } = 16;

    protected override void Change(List<CanvasVertex> vertices, int from)
    {
        int count = vertices.Count - from;
        vertices.EnsureCapacity(vertices.Count + count * mCopyCount);
        for (int i = 0; i < mCopyCount; i++)
        {
            // Copy 0 is shifted along Y alone; copy 4 of 16, a quarter turn on, along X alone.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / mCopyCount);
            AddShadow(vertices, from, count, EffectDistance * new Vector2(sin, cos));
            from += count;
        }
    }
}
