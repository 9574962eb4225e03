/*
 * Covers lumps with flat leaf quads and builds single arched blades, both as plain triangle lists.
 * Make asks Spot for a rough place in the lump's own space, takes it into model space, pulls it
 * onto the given surface and lays two triangles there. Blade works apart from these, from one
 * shape's own measures. Nothing is random or kept between calls, so equal input gives equal
 * leaves.
 */
using System.Numerics;

namespace Mossbell.Clay;

/// <summary>Small blades that stick out of a shape, hanging a little, so that a crown has an edge of leaves and not of clay.</summary>
static class Leaves
{
    /// <param name="distance">To the surface on which they grow.</param>
    public static Surface Make(Lump lump, Func<Vector3, float> distance, float detail)
    {
        var surface = new Surface([], [], []);
        int count = (int)(lump.Leaves * detail);
        // Count times length squared stays about the same, so coverage holds: at detail 0.5, 60
        // leaves of 0.14 become 30 of about 0.2.
        float length = lump.LeafLength / MathF.Sqrt(detail); // fewer, but larger
        for (int i = 0; i < count; i++)
        {
            // Evenly spread: each a golden angle further.
            float share = (i + 0.5f) / count, around = i * 2.399963f;
            var p = Vector3.Transform(Spot(lump, share, new(MathF.Cos(around), MathF.Sin(around))), lump.ToModel);
            if (distance(p) < -0.4f * length) continue; // inside its neighbour
            p = Surface.Onto(distance, p, length);
            var normal = Sculpture.Slope(distance, p, 0.02f);
            if (normal.Y < -0.4f) continue;
            // This is straight down, flattened into the surface. It shrinks to nothing where the
            // normal is vertical, hence the substitute below.
            var down = Vector3.Cross(normal, Vector3.Cross(normal, Vector3.UnitY));
            if (down.LengthSquared() < 0.01f) down = Vector3.Cross(normal, Vector3.UnitX);
            var along = Vector3.Transform(Vector3.Normalize(down), Quaternion.CreateFromAxisAngle(normal, MathF.Sin(i * 12.9898f) * 1.1f));
            var tip = (along * 0.85f + normal * 0.5f) * length;
            var side = Vector3.Cross(normal, along) * (length * 0.4f);
            int first = surface.Points.Count;
            // The foot sinks a little so that no gap shows beneath it.
            p -= normal * (length * 0.12f);
            surface.Points.AddRange([p, p + tip / 2 - side, p + tip, p + tip / 2 + side]);
            // Wound counter-clockwise as seen from outside; Looks takes one entry for each
            // triangle.
            surface.Triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
            surface.Looks.AddRange([lump, lump]);
        }
        return surface;
    }

    /// <summary>Close to the lump's surface, in its own space.</summary>
    static Vector3 Spot(Lump lump, float share, Vector2 around)
    {
        switch (lump.Shape)
        {
            case Cone cone:
                // A share of 0.25 gives height 0.5, so a quarter of the leaves land in the upper
                // half.
                float high = 1 - MathF.Sqrt(share), r = cone.Low + (cone.High - cone.Low) * high; // more where it is wide
                return new(around.X * r, high * cone.Height, around.Y * r);
            case Strand strand:
                share *= 0.9f;
                var (face, side) = (strand.Face(share), Vector3.Cross(strand.Direction(share), strand.Face(share)));
                return strand.At(share) + (side * around.X + face * around.Y) * strand.Radius(share);
            case Box box:
                var half = box.Half;
                float z = 1 - 2 * share, width = MathF.Sqrt(1 - z * z);
                var ray = new Vector3(around.X * width, z, around.Y * width);
                // Dividing by the largest ratio puts the ray on a face: (0.6, 0.8, 0) with halves
                // 0.3, 0.2, 0.3 becomes (0.15, 0.2, 0).
                return ray / MathF.Max(MathF.Abs(ray.X) / half.X, MathF.Max(MathF.Abs(ray.Y) / half.Y, MathF.Abs(ray.Z) / half.Z));
            default:
                float y = 1 - 2 * share, ring = MathF.Sqrt(1 - y * y);
                return new Vector3(around.X * ring, y, around.Y * ring) * (lump.Shape is Ball ball ? ball.Radii : new Vector3(lump.Shape.Bounds.Radius));
        }
    }

    /// <summary>Lighter towards the tips.</summary>
    public static Vector3 ColorAt(Lump lump, float distance, Vector3 p) =>
        Vector3.Lerp(lump.ColorAt(p) * 0.94f, Vector3.Min((lump.Top ?? lump.Color) * 1.1f, Vector3.One), Math.Clamp(distance / lump.LeafLength, 0, 1));

    /// <summary>One blade of grass, petal or palm leaf: arched from its foot to its tip, and seen from both sides.</summary>
    public static Surface Blade(Blade blade)
    {
        var surface = new Surface([], [], []);
        var to = blade.To;
        // A nearly upright blade has no usable cross product with Y, so Z stands in.
        var side = Vector3.Cross(to, MathF.Abs(to.Y) > 0.999f * to.Length() ? Vector3.UnitZ : Vector3.UnitY);
        side = Vector3.Normalize(side) * blade.Width;
        int steps = blade.Arch > 0.15f ? 4 : 2;
        for (int i = 0; i < steps; i++)
        {
            float t = (float)i / steps, wide = i == 0 ? 0.5f : 1.15f - t * t;
            // The lift is zero at both ends and peaks halfway, at Arch times the length.
            var middle = to * t + Vector3.UnitY * (blade.Arch * to.Length() * 4 * t * (1 - t));
            surface.Points.AddRange([middle - side * wide, middle + side * wide]);
            int at = i * 2;
            if (i + 1 < steps) Both(at, at + 1, at + 2).AddRange([at + 1, at + 3, at + 2, at + 1, at + 2, at + 3]);
            else Both(at, at + 1, at + 2);
        }
        // Must come last: the final step's triangles already point to this index, 2 * steps.
        surface.Points.Add(to);
        return surface;

        List<int> Both(int a, int b, int c) { surface.Triangles.AddRange([a, b, c, a, c, b]); return surface.Triangles; }
    }
}
