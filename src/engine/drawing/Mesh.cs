using System.Numerics;
using System.Runtime.InteropServices;

namespace Mossbell.Engine;

/// <summary>Packed, so that the graphics card reads it as it is.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    public Vector3 Position;
    /// <summary>x, y, z as signed bytes; the fourth is how open the spot is to the sky, 127 for wide open.</summary>
    public uint Normal;
    public uint Color;
    public Vector2 Uv;
    /// <summary>Two joint numbers and their two weights, a byte each.</summary>
    public uint Joints;

    public const int Size = 32;

    public static uint PackNormal(Vector3 n, float open = 1) =>
        Signed(n.X) | Signed(n.Y) << 8 | Signed(n.Z) << 16 | Signed(open) << 24;
    static uint Signed(float v) => (byte)(sbyte)MathF.Round(Math.Clamp(v, -1, 1) * 127);
}

/// <summary>Triangles of one material.</summary>
public readonly record struct MeshPart(string Material, int Start, int Count);

/// <summary>A node that moves the vertices tied to it, with the way from the mesh's space to its own.</summary>
public readonly record struct MeshJoint(string Node, Matrix4x4 FromMesh);

public sealed class Mesh
{
    static int lastId;
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public required string Name { get; init; }
    public required MeshVertex[] Vertices { get; init; }
    /// <summary>Triangles, clockwise when seen from the front.</summary>
    public required ushort[] Indices { get; init; }
    public required MeshPart[] Parts { get; init; }
    public MeshJoint[] Joints { get; init; } = [];
    /// <summary>The same shape with fewer triangles, for what is small on the screen.</summary>
    public Mesh? Coarse { get; init; }

    /// <summary>A white sheet of ten by ten units that faces up.</summary>
    public static readonly Mesh Plane = new()
    {
        Name = "Plane", Indices = [0, 1, 2, 0, 2, 3], Parts = [new("Unlit/Plane", 0, 6)],
        Vertices = Array.ConvertAll((Vector2[])[new(0, 0), new(0, 1), new(1, 1), new(1, 0)], static uv => new MeshVertex
        {
            Position = new(uv.X * 10 - 5, 0, uv.Y * 10 - 5), Normal = MeshVertex.PackNormal(Vector3.UnitY), Color = uint.MaxValue, Uv = uv, Joints = 255u << 16,
        }),
    };

    Vector3? min, max;
    public Vector3 Min { get { Measure(); return min!.Value; } }
    public Vector3 Max { get { Measure(); return max!.Value; } }
    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Extents => (Max - Min) / 2;

    void Measure()
    {
        if (min is not null) return;
        var (low, high) = Vertices.Length == 0 ? (Vector3.Zero, Vector3.Zero) : (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var v in Vertices.AsSpan()) { low = Vector3.Min(low, v.Position); high = Vector3.Max(high, v.Position); }
        (min, max) = (low, high);
    }
}
