using System.Numerics;
using System.Runtime.InteropServices;

namespace Mossbell.Engine;

/// <summary>Changes what the graphic on the same object has painted, before it is drawn.</summary>
public abstract class PaintEffect : Component
{
    /// <summary>The shapes so far, four corners each, in the space of the world.</summary>
    protected internal abstract void Change(List<CanvasVertex> vertices, int from);
}

/// <summary>The same shapes once more behind, in one colour.</summary>
public class Shadow : PaintEffect
{
    public Color EffectColor { get; set; } = Color.Hex(0x5a4032).WithAlpha(0.35f);
    public Vector2 EffectDistance { get; set; } = new(0, -3);

    protected internal override void Change(List<CanvasVertex> vertices, int from) => AddShadow(vertices, from, vertices.Count - from, EffectDistance);

    /// <summary>Appends an unchanged copy of the range; the range itself becomes its shadow, which so lies behind.</summary>
    protected void AddShadow(List<CanvasVertex> vertices, int from, int count, Vector2 distance)
    {
        var shift = Vector3.TransformNormal(new(distance, 0), Transform.Matrix);
        for (int i = 0; i < count; i++) vertices.Add(vertices[from + i]);
        var range = CollectionsMarshal.AsSpan(vertices).Slice(from, count);
        foreach (ref var vertex in range)
        {
            vertex.Position += shift;
            vertex.Color = EffectColor.WithAlpha(EffectColor.A * (vertex.Color >> 24) / 255f).Packed;
        }
    }
}

/// <summary>A line about the shapes.</summary>
public class Outline : Shadow
{
    public Outline() => EffectDistance = new(1, 1);

    protected internal override void Change(List<CanvasVertex> vertices, int from)
    {
        int count = vertices.Count - from;
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)])
        {
            AddShadow(vertices, from, count, EffectDistance * corner);
            from += count;
        }
    }
}
