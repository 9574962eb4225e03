using System.Numerics;
using System.Runtime.InteropServices;

namespace Mossbell.Engine;

[StructLayout(LayoutKind.Sequential)]
public record struct CanvasVertex(Vector3 Position, Vector2 Uv, uint Color);

/// <summary>Vertices, four to a quad, that one draw call takes.</summary>
/// <param name="Clip">The rectangle outside which nothing shows, in world units: left, bottom, right, top; null for none.</param>
public readonly record struct CanvasBatch(Texture Texture, Material? Material, Vector4? Clip, int Start, int Count);

/// <summary>Walks a canvas from back to front and writes down what is to be drawn. It keeps its memory from step to step.</summary>
public sealed class Painter
{
    readonly List<CanvasVertex> vertices = [];
    readonly List<CanvasBatch> batches = [];
    Matrix4x4 matrix;
    float alpha;
    Vector4? clip;
    Texture texture = Texture.White;
    Material? material;
    int start, changedFrom;
    IReadOnlyList<Component>? changing;

    public ReadOnlySpan<CanvasVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<CanvasBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Device pixels for a unit of the canvas, so that letters are made in the size in which they show.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    public void Begin() { vertices.Clear(); batches.Clear(); start = 0; }

    public void Paint(Canvas canvas, float pixelsPerUnit)
    {
        PixelsPerUnit = pixelsPerUnit;
        alpha = 1;
        clip = null;
        Walk(canvas.Object);
        Close();
    }

    void Walk(SceneObject thing)
    {
        if (!thing.IsActive) return;
        float alphaBefore = alpha;
        var clipBefore = clip;
        var components = thing.Components;
        bool cuts = false, changes = false;
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            if (components[i] is CanvasGroup group) alpha *= group.Alpha;
            else if (components[i] is Mask) cuts = true;
            else if (components[i] is PaintEffect) changes = true;
        }
        if (alpha > 0.001f)
        {
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is not Graphic { Enabled: true } graphic) continue;
                matrix = thing.Transform.Matrix;
                changing = changes ? components : null;
                changedFrom = vertices.Count;
                graphic.Paint(this);
                Change();
                changing = null;
            }
            if (cuts) { Close(); clip = Narrowed(thing.Rect!); }
            var children = thing.Children;
            for (int i = 0; i < children.Count; i++) Walk(children[i]);
            if (cuts) Close();
        }
        alpha = alphaBefore;
        clip = clipBefore;
    }

    Vector4 Narrowed(RectTransform rect)
    {
        var low = rect.ToWorld(new(rect.Min, 0));
        var high = rect.ToWorld(new(rect.Min + rect.Size, 0));
        var own = new Vector4(low.X, low.Y, high.X, high.Y);
        return clip is not { } outer ? own
            : new(MathF.Max(own.X, outer.X), MathF.Max(own.Y, outer.Y), MathF.Min(own.Z, outer.Z), MathF.Min(own.W, outer.W));
    }

    /// <summary>What the next shapes are drawn with.</summary>
    public void Use(Texture texture, Material? material = null)
    {
        if (ReferenceEquals(texture, this.texture) && ReferenceEquals(material, this.material)) return;
        Close();
        this.texture = texture;
        this.material = material;
    }

    /// <summary>Lets the object's effects work on what was painted since they last did.</summary>
    void Change()
    {
        if (changing is null || vertices.Count == changedFrom) return;
        for (int i = 0; i < changing.Count; i++)
            if (changing[i] is PaintEffect { Enabled: true } effect) effect.Change(vertices, changedFrom);
        changedFrom = vertices.Count;
    }

    void Close()
    {
        Change();
        if (vertices.Count > start) batches.Add(new(texture, material, clip, start, vertices.Count - start));
        start = vertices.Count;
    }

    /// <summary>An upright rectangle in the widget's own space.</summary>
    public void Quad(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Color color)
    {
        uint packed = color.WithAlpha(color.A * alpha).Packed;
        Add(min, uvMin, packed);
        Add(new(max.X, min.Y), new(uvMax.X, uvMin.Y), packed);
        Add(max, uvMax, packed);
        Add(new(min.X, max.Y), new(uvMin.X, uvMax.Y), packed);
    }

    public void Triangle(Vector2 a, Vector2 b, Vector2 c, Vector2 uvA, Vector2 uvB, Vector2 uvC, Color color)
    {
        uint packed = color.WithAlpha(color.A * alpha).Packed;
        Add(a, uvA, packed); Add(b, uvB, packed); Add(c, uvC, packed); Add(c, uvC, packed);
    }

    /// <summary>The nearest point that falls on a whole device pixel: letters blur between two. Turned and scaled widgets stay as they are.</summary>
    public Vector2 OnPixel(Vector2 point)
    {
        if (matrix.M11 != 1 || matrix.M22 != 1 || matrix.M12 != 0) return point;
        var origin = new Vector2(matrix.M41, matrix.M42);
        var pixel = (point + origin) * PixelsPerUnit;
        return new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) / PixelsPerUnit - origin;
    }

    void Add(Vector2 at, Vector2 uv, uint color) => vertices.Add(new(Vector3.Transform(new Vector3(at, 0), matrix), uv, color));
}
