using System.Numerics;
using System.Runtime.InteropServices;
using Mossbell.Engine;

namespace Mossbell.Desktop;

/// <summary>The place and colour of one copy of a mesh, as the shader takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Vector4 Row0, Row1, Row2, Color;

    public Instance(in Matrix4x4 m, Color color)
    {
        Row0 = new(m.M11, m.M21, m.M31, m.M41);
        Row1 = new(m.M12, m.M22, m.M32, m.M42);
        Row2 = new(m.M13, m.M23, m.M33, m.M43);
        Color = color.Vector;
    }
}

/// <summary>For what throws shadows: the view in which they would be seen, and how far they fall for each unit of height.</summary>
readonly record struct Shading(Matrix4x4 Seen, float PerHeight);

readonly record struct DrawItem(Renderer Renderer, Mesh Mesh, int Part, Material Material);

/// <summary>
/// What one view sees, sorted so that copies of a mesh follow each other: first what covers, then, from far to near,
/// what can be seen through. It keeps its memory from step to step.
/// </summary>
sealed class DrawList
{
    const ulong SeeThrough = 1ul << 63;
    const float SmallRadius = 0.125f; // of half the picture's height: below this the coarse mesh does

    ulong[] keys = new ulong[256];
    DrawItem[] items = new DrawItem[256];
    readonly Vector4[] planes = new Vector4[6], seenPlanes = new Vector4[6];

    public int Count { get; private set; }
    public int FirstSeeThrough { get; private set; }
    public ReadOnlySpan<DrawItem> Items => items.AsSpan(0, Count);

    /// <param name="sortingLayer">Only what stands on that sorting layer; null for the scene itself.</param>
    /// <param name="isFlat">What is far looks as large as what is near.</param>
    public void Collect(in Matrix4x4 clip, Vector3 eye, int mask, string? sortingLayer, float picturePerUnit, bool isFlat, Shading? shading = null)
    {
        Count = 0;
        TakePlanes(clip, planes);
        if (shading is { } shade) TakePlanes(shade.Seen, seenPlanes);
        var all = World.Current.Every<Renderer>();
        for (int i = 0; i < all.Count; i++)
        {
            var renderer = all[i];
            if (!renderer.IsRunning || !Layers.Contains(mask, renderer.Object.Layer) || renderer.SortingLayer != sortingLayer || shading is not null && !renderer.CastsShadow) continue;
            if (renderer.Mesh is not { } mesh) continue;

            var matrix = renderer.Transform.Matrix;
            var centre = Vector3.Transform(mesh.Centre, matrix);
            float radius = mesh.Extents.Length() * matrix.LargestScale();
            float limbs = renderer is SkinnedMeshRenderer ? 0.3f : 0; // they reach out
            float reach = radius * (1 + limbs);
            if (!Sees(planes, centre, reach) || !Sees(planes, centre, mesh.Extents + new Vector3(mesh.Extents.Length() * limbs), matrix)) continue;
            if (shading is { PerHeight: var fall } && !Sees(seenPlanes, centre, reach + MathF.Max(centre.Y + reach, 0) * fall)) continue;

            float distance = Vector3.Distance(centre, eye);
            bool small = radius * picturePerUnit / (isFlat ? 1 : MathF.Max(distance, 0.1f)) < SmallRadius;
            if (small && mesh.Coarse is { } coarse) mesh = coarse;
            var materials = renderer.DrawnMaterials;
            for (int part = 0; part < mesh.Parts.Length; part++)
                Add(renderer, mesh, part, materials[Math.Min(part, materials.Length - 1)], distance);
        }
        Array.Sort(keys, items, 0, Count);
        FirstSeeThrough = Count;
        while (FirstSeeThrough > 0 && (keys[FirstSeeThrough - 1] & SeeThrough) != 0) FirstSeeThrough--;
    }

    void Add(Renderer renderer, Mesh mesh, int part, Material material, float distance)
    {
        if (material.Color.A <= 0) return;
        if (Count == keys.Length) { Array.Resize(ref keys, Count * 2); Array.Resize(ref items, Count * 2); }
        ulong order = (ulong)(Math.Clamp(renderer.DrawingOrder, -8192, 8191) + 8192) << 48;
        keys[Count] = material.Color.A < 1 || material.Shader == Material.Water
            ? SeeThrough | order | (ulong)(uint)(int.MaxValue - BitConverter.SingleToInt32Bits(distance))
            : order | (ulong)(material.Id & 0xffff) << 28 | (ulong)(mesh.Id & 0xffffff) << 4 | (uint)part;
        items[Count++] = new(renderer, mesh, part, material);
    }

    /// <summary>The six sides of what the matrix shows, depth from 0 to 1.</summary>
    static void TakePlanes(in Matrix4x4 m, Vector4[] planes)
    {
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (planes[0], planes[1], planes[2], planes[3], planes[4], planes[5]) = (w + x, w - x, w + y, w - y, z, w - z);
        for (int i = 0; i < 6; i++) planes[i] /= new Vector3(planes[i].X, planes[i].Y, planes[i].Z).Length();
    }

    /// <summary>The same for a box, which large things need: their ball is much larger than they are.</summary>
    static bool Sees(Vector4[] planes, Vector3 centre, Vector3 extents, in Matrix4x4 matrix)
    {
        var x = new Vector3(matrix.M11, matrix.M12, matrix.M13) * extents.X;
        var y = new Vector3(matrix.M21, matrix.M22, matrix.M23) * extents.Y;
        var z = new Vector3(matrix.M31, matrix.M32, matrix.M33) * extents.Z;
        foreach (var plane in planes)
        {
            var n = new Vector3(plane.X, plane.Y, plane.Z);
            if (Vector3.Dot(n, centre) + plane.W < -(MathF.Abs(Vector3.Dot(n, x)) + MathF.Abs(Vector3.Dot(n, y)) + MathF.Abs(Vector3.Dot(n, z)))) return false;
        }
        return true;
    }

    static bool Sees(Vector4[] planes, Vector3 centre, float radius)
    {
        var point = new Vector4(centre, 1);
        for (int i = 0; i < 6; i++) if (Vector4.Dot(planes[i], point) < -radius) return false;
        return true;
    }
}
