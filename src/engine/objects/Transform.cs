using System.Numerics;

namespace Mossbell.Engine;

/// <summary>A place in space: what a re-parented object keeps.</summary>
public readonly record struct Placement(Vector3 Position, Quaternion Rotation, Vector3 Scale);

/// <summary>
/// Where an object is. Space is left-handed: x right, y up, z forward. Angles are degrees;
/// Euler angles turn about z, then x, then y, so that x looks down and y turns from +z towards +x.
/// </summary>
public class Transform(SceneObject owner)
{
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    float squeeze = 1;
    Matrix4x4 matrix;
    bool dirty = true;

    public SceneObject Object { get; } = owner;
    public Transform? Parent => Object.Parent?.Transform;

    /// <summary>Grows whenever the object may have moved: caches compare it.</summary>
    public int Version { get; private set; }

    // ---- local ----

    public virtual Vector3 LocalPosition { get => position; set { if (position == value) return; position = value; Changed(); } }
    public Quaternion LocalRotation { get => rotation; set { if (rotation == value) return; rotation = value; Changed(); } }
    public Vector3 LocalScale { get => scale; set { if (scale == value) return; scale = value; Changed(); } }
    /// <summary>How far it gives way under a finger. Kept beside the scale, which a motion may change meanwhile.</summary>
    internal float Squeeze { get => squeeze; set { if (squeeze == value) return; squeeze = value; Changed(); } }
    public Vector3 LocalEulerAngles { get => Angles.ToEuler(rotation); set => LocalRotation = Angles.FromEuler(value); }

    // ---- world ----

    /// <summary>Local to world, for row vectors.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (!dirty) return matrix;
            var local = Matrix4x4.CreateFromQuaternion(rotation);
            var scale = this.scale * squeeze;
            local.M11 *= scale.X; local.M12 *= scale.X; local.M13 *= scale.X;
            local.M21 *= scale.Y; local.M22 *= scale.Y; local.M23 *= scale.Y;
            local.M31 *= scale.Z; local.M32 *= scale.Z; local.M33 *= scale.Z;
            local.Translation = LocalPosition;
            matrix = Parent is { } above ? local * above.Matrix : local;
            dirty = false;
            return matrix;
        }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent is { } above ? above.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } above ? above.Rotation * rotation : rotation;
        set => LocalRotation = Parent is { } above ? Quaternion.Normalize(Quaternion.Conjugate(above.Rotation) * value) : value;
    }

    public Vector3 EulerAngles { get => Angles.ToEuler(Rotation); set => Rotation = Angles.FromEuler(value); }

    /// <summary>The scales multiplied along the tree; exact as long as nothing is turned inside an uneven scale.</summary>
    public Vector3 Scale
    {
        get => Parent is { } above ? above.Scale * scale : scale;
        set
        {
            var above = Parent?.Scale ?? Vector3.One;
            LocalScale = new(Part(value.X, above.X), Part(value.Y, above.Y), Part(value.Z, above.Z));
            static float Part(float whole, float above) => above == 0 ? 0 : whole / above;
        }
    }

    public Placement World
    {
        get => new(Position, Rotation, Scale);
        set { Scale = value.Scale; Rotation = value.Rotation; Position = value.Position; }
    }

    public Vector3 Forward { get => Vector3.Transform(Vector3.UnitZ, Rotation); set => Rotation = Angles.Looking(value); }
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, Matrix);
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(Matrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public void LookAt(Vector3 target) { if (target != Position) Forward = target - Position; }

    /// <summary>Turns the object about a point of the world by degrees about an axis.</summary>
    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), Angles.Radians(degrees));
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = turn * Rotation;
    }

    /// <summary>Lies in its parent as the other one does in its own.</summary>
    internal virtual void TakeLocal(Transform from) =>
        (LocalPosition, LocalRotation, LocalScale) = (from.LocalPosition, from.LocalRotation, from.LocalScale);

    /// <summary>Everything below moves along, so it is told as well.</summary>
    internal void Changed()
    {
        Version++;
        if (dirty) return;
        dirty = true;
        var below = Object.Children;
        for (int i = 0; i < below.Count; i++) below[i].Transform.Changed();
    }
}

/// <summary>Angles in degrees.</summary>
public static class Angles
{
    public static float Radians(float degrees) => degrees * (MathF.PI / 180);
    public static float Degrees(float radians) => radians * (180 / MathF.PI);

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(Radians(degrees.Y), Radians(degrees.X), Radians(degrees.Z));

    /// <summary>Each angle within [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        float sinX = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.99999f) // straight up or down: only the sum of y and z is known
        {
            x = MathF.CopySign(MathF.PI / 2, sinX);
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX);
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new(Read(x), Read(y), Read(z));

        // A hair below a full turn is none: who blends angles would else go all the way round.
        static float Read(float radians) => Turn(Degrees(radians)) is var degrees && degrees > 359.999f ? 0 : degrees;
    }

    /// <summary>The same direction within [0, 360).</summary>
    public static float Turn(float degrees)
    {
        degrees %= 360;
        if (degrees < 0) degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }

    /// <summary>The shortest way from one direction to another, within [-180, 180].</summary>
    public static float Difference(float from, float to)
    {
        float turn = Turn(to - from);
        return turn > 180 ? turn - 360 : turn;
    }

    /// <summary>The rotation that looks along a direction, upright.</summary>
    public static Quaternion Looking(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        direction = Vector3.Normalize(direction);
        float yaw = MathF.Atan2(direction.X, direction.Z), pitch = -MathF.Asin(Math.Clamp(direction.Y, -1, 1));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }
}

public static class Matrices
{
    /// <summary>By how much a length may grow at most.</summary>
    public static float LargestScale(this in Matrix4x4 m) => MathF.Sqrt(MathF.Max(
        m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13, MathF.Max(
        m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23, m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33)));
}
