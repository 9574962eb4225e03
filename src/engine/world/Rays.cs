using System.Numerics;

namespace Mossbell.Engine;

/// <summary>What a ray met first. A hit that isn't one has no object.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, float Distance, Vector3 Normal)
{
    public SceneObject? Object => Collider.Alive()?.Object;
}

public static class Rays
{
    /// <summary>
    /// The nearest collider on a ray. One that contains the ray's origin is ignored, so that a walker can look ahead
    /// from within its own shape.
    /// </summary>
    /// <param name="layerMask">Only objects on these layers, a bit each.</param>
    public static bool Cast(in Ray ray, out Hit hit, int layerMask = Layers.All, float length = float.PositiveInfinity)
    {
        hit = default;
        var straight = ray with { Direction = Vector3.Normalize(ray.Direction) };
        var all = World.Current.Every<Collider>();
        for (int i = 0; i < all.Count; i++)
        {
            var collider = all[i];
            if (!collider.IsRunning || !Layers.Contains(layerMask, collider.Object.Layer)) continue;
            if (!collider.Cast(straight, length, out float distance, out var normal)) continue;
            length = distance;
            hit = new(collider, straight.At(distance), distance, normal);
        }
        return hit.Collider is not null;
    }
}
