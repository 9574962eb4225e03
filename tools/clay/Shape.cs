/*
 * Answers how far a point lies from simple solids, each in its own local space. Ball, Box, Cone
 * and Hexagon use closed formulas; the last three measure to a core shrunk by the rounding, then
 * subtract it. Blade and Strand first place the point through Along and measure sideways from
 * there. Strand holds two curves, a parabola and an arc, and IsRing picks between them. Nothing
 * changes after construction.
 */
using System.Numerics;

namespace Mossbell.Clay;

/// <summary>A shape about its own origin, as the distance to its surface; negative inside.</summary>
public abstract class Shape
{
    public abstract float Distance(Vector3 p);
    /// <summary>A sphere about all of it.</summary>
    public abstract (Vector3 Centre, float Radius) Bounds { get; }
    /// <summary>From 0 at the bottom or beginning to 1 at the top or end.</summary>
    public abstract float Along(Vector3 p);

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Matrix4x4 Turned(Vector3 from, Vector3 to)
    {
        // Both must have length 1, as the dot product is taken as a cosine. The cross product
        // vanishes for equal and opposite directions alike; the sign of dot tells them apart.
        var axis = Vector3.Cross(from, to);
        float dot = Math.Clamp(Vector3.Dot(from, to), -1, 1);
        if (axis.LengthSquared() < 1e-9f) return dot > 0 ? Matrix4x4.Identity : Matrix4x4.CreateRotationX(MathF.PI);
        return Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(dot));
    }

    /// <summary>Good near the surface, and exact on it.</summary>
    protected static float Oval(Vector3 p, Vector3 r)
    {
        // k0 is 1 on the surface, and k1 turns the scaled excess back into a length: radii of 2
        // and p = (4, 0, 0) give 2 · 1 / 1 = 2. At the centre k1 is 0, so the smallest radius is
        // used.
        float k0 = (p / r).Length(), k1 = (p / (r * r)).Length();
        return k1 < 1e-6f ? -MathF.Min(r.X, MathF.Min(r.Y, r.Z)) : k0 * (k0 - 1) / k1;
    }
}

sealed class Ball(Vector3 radii) : Shape
{
    public Vector3 Radii => radii;
    public override float Distance(Vector3 p) => Oval(p, radii);
    public override (Vector3, float) Bounds => (Vector3.Zero, MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z)));
    public override float Along(Vector3 p) => p.Y / radii.Y * 0.5f + 0.5f;
}

sealed class Box(Vector3 half, float round) : Shape
{
    public Vector3 Half => half;
    public float Round => round;

    public override float Distance(Vector3 p)
    {
        // The core is smaller by round, and taking round off the distance puts the faces back at
        // half: 1 with round 0.2 gives a core of 0.8. This holds while round is at most the
        // smallest half.
        var q = Vector3.Abs(p) - (half - new Vector3(round));
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - round;
    }

    public override (Vector3, float) Bounds => (Vector3.Zero, half.Length());
    public override float Along(Vector3 p) => p.Y / half.Y * 0.5f + 0.5f;
}

/// <summary>Stands on its origin.</summary>
sealed class Cone(float low, float high, float height, float round) : Shape
{
    public float Low => low;
    public float High => high;
    public float Height => height;
    public float Round => round;

    public override float Distance(Vector3 p)
    {
        float r1 = MathF.Max(low - round, 0.001f), r2 = MathF.Max(high - round, 0.001f), h = height / 2 - round;
        // Distance from the axis and height from the middle are enough for a round body. ca
        // reaches to the nearer end disc, cb to the slanted side; behind both is inside.
        var q = new Vector2(new Vector2(p.X, p.Z).Length(), p.Y - height / 2);
        var k1 = new Vector2(r2, h);
        var k2 = new Vector2(r2 - r1, 2 * h);
        var ca = new Vector2(q.X - MathF.Min(q.X, q.Y < 0 ? r1 : r2), MathF.Abs(q.Y) - h);
        var cb = q - k1 + k2 * Math.Clamp(Vector2.Dot(k1 - q, k2) / Vector2.Dot(k2, k2), 0, 1);
        float side = cb.X < 0 && ca.Y < 0 ? -1 : 1;
        return side * MathF.Sqrt(MathF.Min(ca.LengthSquared(), cb.LengthSquared())) - round;
    }

    public override (Vector3, float) Bounds => (new(0, height / 2, 0), new Vector2(MathF.Max(low, high), height / 2).Length());
    public override float Along(Vector3 p) => p.Y / height;
}

/// <summary>Stands on its origin.</summary>
sealed class Hexagon(float low, float high, float height, float round) : Shape
{
    public float Low => low;
    public float High => high;
    public float Height => height;
    public float Round => round;

    public override float Distance(Vector3 p)
    {
        // Folding to positive x and z leaves two flats to test. radius is the distance to a flat,
        // not to a corner, and follows the height from low to high.
        float x = MathF.Abs(p.X), z = MathF.Abs(p.Z), radius = low + (high - low) * Math.Clamp(p.Y / height, 0, 1);
        float across = MathF.Max(z * 0.8660254f + x * 0.5f, x) - radius + round, along = MathF.Abs(p.Y - height / 2) - height / 2 + round;
        return MathF.Min(MathF.Max(across, along), 0) + new Vector2(MathF.Max(across, 0), MathF.Max(along, 0)).Length() - round;
    }

    /// <summary>
    /// Corners lie 1 / 0.866 = 1.155 times as far out as the flats, so 1.16 covers them.
    /// </summary>
    public override (Vector3, float) Bounds => (new(0, height / 2, 0), new Vector2(MathF.Max(low, high) * 1.16f, height / 2).Length());
    public override float Along(Vector3 p) => p.Y / height;
}

/// <summary>A leaf without thickness, arched from its foot to its tip.</summary>
sealed class Blade(Vector3 to, float width, float arch) : Shape
{
    public Vector3 To => to;
    public float Width => width;
    public float Arch => arch;
    /// <summary>
    /// Measures to the straight line from foot to tip, less a radius that shrinks from 0.3 of the
    /// width to nothing at the tip; arch enters only the bounds.
    /// </summary>
    public override float Distance(Vector3 p) { float t = Math.Clamp(Along(p), 0, 1); return (p - to * t).Length() - width * 0.3f * (1 - t); }
    public override (Vector3, float) Bounds => (to / 2, to.Length() / 2 + width + arch);
    public override float Along(Vector3 p) => Vector3.Dot(p, to) / MathF.Max(to.LengthSquared(), 1e-9f);
}

/// <summary>
/// A round or flattened thread along a curve: a capsule, straight or bent; a petal; a ring or a part of one.
/// </summary>
sealed class Strand : Shape
{
    /// <summary>
    /// Solved so that t = 0.5 gives via and t = 1 gives to. With to = (0, 2, 0) and via = (1, 1,
    /// 0), a is (4, 2, 0) and b is (-4, 0, 0).
    /// </summary>
    readonly Vector3 a, b; // the curve is a·t + b·t², or an arc about the y axis
    readonly Vector3 radii, face;
    readonly float flat, radius, halfArc;

    /// <param name="via">A point in the middle that the curve goes through.</param>
    /// <param name="radii">At the beginning, in the middle and at the end.</param>
    /// <param name="flat">How thick it is for its width.</param>
    /// <param name="facing">Where the flat side looks, as far as the direction allows; by default to +z.</param>
    public Strand(Vector3 to, Vector3 via, Vector3 radii, float flat, float roll, Vector3? facing = null)
    {
        (this.radii, this.flat) = (Vector3.Max(radii, new(0.002f)), flat);
        (a, b) = (4 * via - to, 2 * to - 4 * via);
        var along = to.LengthSquared() < 1e-9f ? Vector3.UnitY : Vector3.Normalize(to);
        face = facing ?? Vector3.UnitZ;
        // A facing close to the direction of the strand leaves too little across it to build on,
        // so another axis takes over, even for a facing the caller gave.
        if (MathF.Abs(Vector3.Dot(along, face)) > 0.85f) face = MathF.Abs(along.Y) > 0.85f ? Vector3.UnitZ : Vector3.UnitY;
        face = Vector3.Normalize(face - along * Vector3.Dot(face, along));
        if (roll != 0) face = Vector3.Transform(face, Quaternion.CreateFromAxisAngle(along, roll * MathF.PI / 180));
    }

    /// <summary>A ring, or the part of it towards +z.</summary>
    public Strand(float radius, float arc, float thickness)
    {
        (this.radius, halfArc, radii, flat) = (radius, arc * MathF.PI / 360, new(thickness), 1);
        face = Vector3.UnitY;
    }

    public bool IsRing => radius > 0;
    public bool IsClosed => IsRing && halfArc >= MathF.PI - 0.001f;
    public bool IsStraight => !IsRing && b.LengthSquared() < 1e-6f;
    public float Flat => flat;
    public float Thickest => MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));

    /// <summary>How many straight pieces follow the curve and its swelling.</summary>
    public int Steps(float error)
    {
        // A chord over the angle 2u misses the circle by radius · (1 - cos u), solved here for u.
        // A full ring of radius 1 with error 0.01 gives 3.14 / 0.1415, so 23 pieces.
        if (IsRing) return Math.Max(3, (int)MathF.Ceiling(halfArc / MathF.Acos(1 - MathF.Min(error / radius, 0.35f))));
        // A quarter of b is how far the middle of the curve lies from the middle of its chord. The
        // miss falls with the square of the number of pieces, hence the root below: 0.08 with an
        // error of 0.01 gives 3.
        float bend = b.Length() / 4 + MathF.Abs(radii.Y - (radii.X + radii.Z) / 2);
        return bend <= error ? 1 : Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(bend / error)), 2, 24);
    }

    public float Length => IsRing ? radius * halfArc * 2 : (At(0.5f) - At(0)).Length() + (At(1) - At(0.5f)).Length();

    public Vector3 At(float t)
    {
        if (!IsRing) return (a + b * t) * t;
        var (sin, cos) = MathF.SinCos((t * 2 - 1) * halfArc);
        return new(sin * radius, 0, cos * radius);
    }

    public Vector3 Direction(float t)
    {
        if (IsRing) { var (sin, cos) = MathF.SinCos((t * 2 - 1) * halfArc); return new(cos, 0, -sin); }
        var d = a + b * (2 * t);
        return d.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(d);
    }

    /// <summary>Where the flat side looks.</summary>
    public Vector3 Face(float t)
    {
        var along = Direction(t);
        var side = face - along * Vector3.Dot(face, along);
        return side.LengthSquared() < 1e-6f ? Vector3.Normalize(Vector3.Cross(along, new(0.3f, 0.1f, 0.9f))) : Vector3.Normalize(side);
    }

    /// <summary>
    /// A straight run between the ends plus a bulge that is 0 at both and full at t = 0.5. Radii 1,
    /// 3, 2 give 1.5 + 1.5 = 3 in the middle.
    /// </summary>
    public float Radius(float t) => radii.X + (radii.Z - radii.X) * t + (radii.Y - (radii.X + radii.Z) / 2) * 4 * t * (1 - t);

    public override float Along(Vector3 p)
    {
        if (IsRing) return halfArc < 0.001f ? 0 : Math.Clamp(MathF.Atan2(p.X, p.Z) / (2 * halfArc) + 0.5f, 0, 1);
        var to = a + b;
        if (IsStraight) return Math.Clamp(Vector3.Dot(p, to) / MathF.Max(to.LengthSquared(), 1e-9f), 0, 1);
        // Seven samples choose the start, since a bent curve can have more than one nearest spot
        // and the steps below only find the one close by.
        float best = 0, near = float.MaxValue;
        for (int i = 0; i <= 6; i++)
        {
            float t = i / 6f, d = (At(t) - p).LengthSquared();
            if (d < near) (near, best) = (d, t);
        }
        for (int i = 0; i < 3; i++)
        {
            // Newton's step on half the squared distance: off · slope is its first derivative,
            // bend its second. Where bend is not clearly positive a step could lead away, so the
            // best so far stays.
            var (off, slope) = (At(best) - p, a + b * (2 * best));
            float bend = slope.LengthSquared() + 2 * Vector3.Dot(off, b);
            if (bend < 1e-6f) break;
            best = Math.Clamp(best - Vector3.Dot(off, slope) / bend, 0, 1);
        }
        return best;
    }

    public override float Distance(Vector3 p)
    {
        float t = Along(p), r = Radius(t);
        var off = p - At(t);
        if (flat >= 0.999f) return off.Length() - r;
        var side = Face(t);
        float through = Vector3.Dot(off, side), across = (off - side * through).Length();
        return Oval(new(across, through, 0), new(r, r * flat, 1));
    }

    public override (Vector3, float) Bounds
    {
        get
        {
            if (IsRing) return (Vector3.Zero, radius + radii.X);
            var middle = (a + b) / 2;
            float reach = 0;
            for (int i = 0; i <= 8; i++) reach = MathF.Max(reach, (At(i / 8f) - middle).Length() + Radius(i / 8f));
            return (middle, reach);
        }
    }
}
