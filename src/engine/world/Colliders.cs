using System.Numerics;

namespace Mossbell.Engine;

/// <summary>A shape that rays can hit. It moves, turns and grows with its object; hidden or disabled it isn't there.</summary>
public abstract class Collider : Component
{
    Vector3 centre;
    float radius;
    int measured = -1;

    /// <summary>The space in which the shape's numbers count.</summary>
    internal virtual Transform Space => Transform;

    /// <summary>The middle of the shape and half its size, in its own space.</summary>
    private protected abstract (Vector3 Centre, Vector3 Extents) Bounds { get; }

    /// <summary>Where a ray enters the shape, all in its own space; the direction needn't be one unit long. No hit when the shape contains the origin.</summary>
    private protected abstract bool Enter(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal);

    /// <summary>After a change of the shape.</summary>
    private protected void Reshape() => measured = -1;

    internal bool Cast(in Ray ray, float limit, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        var space = Space;
        if (measured != space.Version) Measure(space);

        // Most shapes are far from the ray: a ball about them tells.
        var way = centre - ray.Origin;
        float along = Vector3.Dot(way, ray.Direction);
        if (along < -radius || along - radius > limit || way.LengthSquared() - along * along > radius * radius) return false;

        if (!Matrix4x4.Invert(space.Matrix, out var inverse)) return false;
        if (!Enter(Vector3.Transform(ray.Origin, inverse), Vector3.TransformNormal(ray.Direction, inverse), out distance, out normal) || distance > limit) return false;
        normal = Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(inverse)));
        return true;
    }

    void Measure(Transform space)
    {
        var (middle, extents) = Bounds;
        centre = space.ToWorld(middle);
        radius = extents.Length() * space.Matrix.LargestScale() + 1e-4f;
        measured = space.Version;
    }
}

public sealed class BoxCollider : Collider
{
    Vector3 middle, size = Vector3.One;

    public Vector3 Centre { get => middle; set { middle = value; Reshape(); } }
    /// <summary>A negative size counts as its amount.</summary>
    public Vector3 Size { get => size; set { size = value; Reshape(); } }

    private protected override (Vector3, Vector3) Bounds => (middle, Vector3.Abs(size) / 2);

    private protected override bool Enter(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        var half = Vector3.Abs(size) / 2;
        origin -= middle;
        normal = default;
        distance = float.NegativeInfinity;
        float end = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            if (direction[axis] == 0)
            {
                if (MathF.Abs(origin[axis]) > half[axis]) return false;
                continue;
            }
            float near = (-half[axis] - origin[axis]) / direction[axis], far = (half[axis] - origin[axis]) / direction[axis];
            if (near > far) (near, far) = (far, near);
            end = MathF.Min(end, far);
            if (near <= distance) continue;
            distance = near;
            normal = default;
            normal[axis] = -MathF.Sign(direction[axis]);
        }
        return distance >= 0 && distance <= end;
    }
}

public sealed class SphereCollider : Collider
{
    Vector3 middle;
    float reach = 0.5f;

    public Vector3 Centre { get => middle; set { middle = value; Reshape(); } }
    public float Radius { get => reach; set { reach = value; Reshape(); } }

    private protected override (Vector3, Vector3) Bounds => (middle, new(MathF.Abs(reach)));

    private protected override bool Enter(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal) =>
        CapsuleCollider.Enter(origin - middle, direction, MathF.Abs(reach), 0, out distance, out normal);
}

/// <summary>An upright rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    Vector3 middle;
    float reach = 0.5f, height = 2;

    public Vector3 Centre { get => middle; set { middle = value; Reshape(); } }
    public float Radius { get => reach; set { reach = value; Reshape(); } }
    /// <summary>From end to end, the round parts included.</summary>
    public float Height { get => height; set { height = value; Reshape(); } }

    float Straight => MathF.Max(0, MathF.Abs(height) / 2 - MathF.Abs(reach));

    private protected override (Vector3, Vector3) Bounds => (middle, new(MathF.Abs(reach), Straight + MathF.Abs(reach), MathF.Abs(reach)));

    private protected override bool Enter(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal) =>
        Enter(origin - middle, direction, MathF.Abs(reach), Straight, out distance, out normal);

    /// <param name="straight">Half the length of the part between the round ends.</param>
    internal static bool Enter(Vector3 origin, Vector3 direction, float radius, float straight, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        if ((origin - OnAxis(origin, straight)).LengthSquared() <= radius * radius) return false;

        // The side first; where that is met beyond an end, the end's ball is.
        var flat = new Vector3(1, 0, 1);
        if (Meet(origin * flat, direction * flat, radius, out distance) && MathF.Abs(origin.Y + direction.Y * distance) <= straight) { }
        else
        {
            float top = float.PositiveInfinity, bottom = float.PositiveInfinity;
            if (Meet(origin - new Vector3(0, straight, 0), direction, radius, out float t)) top = t;
            if (Meet(origin + new Vector3(0, straight, 0), direction, radius, out t)) bottom = t;
            distance = MathF.Min(top, bottom);
        }
        if (distance < 0 || float.IsInfinity(distance)) return false;
        var point = origin + direction * distance;
        normal = point - OnAxis(point, straight);
        return true;
    }

    static Vector3 OnAxis(Vector3 point, float straight) => new(0, Math.Clamp(point.Y, -straight, straight), 0);

    /// <summary>Where a line comes within the radius of zero; behind the origin counts as not at all.</summary>
    static bool Meet(Vector3 origin, Vector3 direction, float radius, out float distance)
    {
        float a = direction.LengthSquared(), b = Vector3.Dot(origin, direction), c = origin.LengthSquared() - radius * radius;
        float root = b * b - a * c;
        distance = 0;
        if (a < 1e-12f || root < 0) return false;
        distance = (-b - MathF.Sqrt(root)) / a;
        return distance >= 0;
    }
}

/// <summary>The triangles of a mesh, from their front. Without one of its own it takes the mesh that its object shows, or one below it.</summary>
public sealed class MeshCollider : Collider
{
    Mesh? mesh;
    Renderer? drawn;

    public Mesh? Mesh { get => mesh ?? Drawn.Alive()?.Mesh; set { mesh = value; Reshape(); } }

    Renderer? Drawn => drawn ??= Object.GetBelow<Renderer>(true);
    internal override Transform Space => mesh is null && Drawn.Alive() is { } renderer ? renderer.Transform : Transform;

    private protected override (Vector3, Vector3) Bounds => Mesh is { } m ? (m.Centre, m.Extents) : default;

    private protected override bool Enter(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.PositiveInfinity, default);
        if (Mesh is not { } m) return false;
        var vertices = m.Vertices;
        var indices = m.Indices;
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            var a = vertices[indices[i]].Position;
            var ab = vertices[indices[i + 1]].Position - a;
            var ac = vertices[indices[i + 2]].Position - a;
            var across = Vector3.Cross(direction, ac);
            float facing = Vector3.Dot(ab, across);
            if (facing <= 1e-12f) continue; // its back, or its edge
            var from = origin - a;
            float u = Vector3.Dot(from, across) / facing;
            if (u is < 0 or > 1) continue;
            var other = Vector3.Cross(from, ab);
            float v = Vector3.Dot(direction, other) / facing;
            if (v < 0 || u + v > 1) continue;
            float t = Vector3.Dot(ac, other) / facing;
            if (t < 0 || t >= distance) continue;
            distance = t;
            normal = Vector3.Cross(ab, ac);
        }
        return distance < float.PositiveInfinity;
    }
}
