using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Clay;

public enum LumpKind { Ball, Capsule, Box, Cone, Hexagon, Ring, Leaf }

/// <summary>What a lump does: adds to the shape, takes away from it, or only colours it.</summary>
public enum LumpUse { Add, Cut, Paint }

/// <summary>
/// One soft shape of a model, written as a line in its file:
/// <code>
/// * ball r=0.4,0.36,0.36 color=$fur
/// * capsule at=0.2,1.3,0 to=0.36,1.6,-0.05 r=0.07,0.02 color=#f3e6c8 mirror
/// * box size=1,0.2,0.6 round=0.05 color=wood hard
/// * cone r=0.5,0.1 h=0.8 color=berry
/// * ball at=0,0.9,0.3 r=0.1 color=petal paint
/// * ball at=0,1.4,0 r=0.5 color=#5a9e4b top=#b5dd6f leaves=60 leaf=0.14 material=Foliage/Leaves
/// * leaf at=0.1,0,0 to=0.16,0.3,0 r=0.04 color=moss top=leaf
/// </code>
/// "soft" is how far it melts into what came before it; "hard" keeps it apart with a mesh of its own, crisp and cheap.
/// "mirror" makes a second one on the other side of x. "top" is the colour at the upper end. What melts together has one
/// material; a shape of another material begins a surface of its own.
/// </summary>
public sealed class Lump
{
    public LumpKind Kind { get; }
    public LumpUse Use { get; private init; }
    public int Node { get; private init; }
    public string Material { get; private init; } = "Clay";
    public bool Hard { get; private init; }
    public float Soft { get; private init; }
    /// <summary>Half sizes of a ball or box; radii at both ends of a capsule or cone; a ring's own and its thickness.</summary>
    public Vector3 Size { get; }
    /// <summary>A capsule's other end, or how high a cone or hexagon stands.</summary>
    public Vector3 To { get; }
    /// <summary>Of edges, in units; for a leaf, how high it arches as a part of its length.</summary>
    public float Round { get; }
    public Vector3 Color { get; private init; }
    public Vector3 Top { get; private init; }
    /// <summary>How many leaves stick out of the surface, and how long they are.</summary>
    public int Leaves { get; private init; }
    public float LeafLength { get; private init; }
    /// <summary>How the surface is roughened: height and frequency.</summary>
    public Vector2 Rough { get; private init; }

    /// <summary>From the lump's own space to the model's, and back.</summary>
    public Matrix4x4 ToModel { get; private init; }
    readonly Matrix4x4 fromModel;
    readonly Vector3 centre;
    readonly float reach;

    Lump(Matrix4x4 toModel, LumpKind kind, Vector3 size, Vector3 to, float round)
    {
        (ToModel, Kind, Size, To, Round) = (toModel, kind, size, to, round);
        Matrix4x4.Invert(toModel, out fromModel);
        var middle = kind is LumpKind.Capsule or LumpKind.Leaf ? to / 2 : kind is LumpKind.Cone or LumpKind.Hexagon ? new Vector3(0, to.Y / 2, 0) : Vector3.Zero;
        centre = Vector3.Transform(middle, toModel);
        reach = round + kind switch
        {
            LumpKind.Capsule or LumpKind.Leaf => to.Length() / 2 + MathF.Max(size.X, size.Y),
            LumpKind.Cone => new Vector2(MathF.Max(size.X, size.Y), to.Y / 2).Length(),
            LumpKind.Hexagon => new Vector2(size.X * 1.16f, to.Y / 2).Length(),
            LumpKind.Ring => size.X + size.Y,
            _ => kind == LumpKind.Ball ? MathF.Max(size.X, MathF.Max(size.Y, size.Z)) : size.Length(),
        };
    }

    // ---- reading ----

    static readonly HashSet<string> known = ["at", "to", "r", "size", "h", "round", "turn", "color", "soft", "hard", "mirror", "cut", "paint", "rough", "material", "top", "leaves", "leaf"];

    /// <param name="node">The number of the node that moves the lump.</param>
    /// <param name="place">From the node's space to the model's.</param>
    public static IEnumerable<Lump> Read(TemplateComponent line, int node, Matrix4x4 place, float softness, string file)
    {
        if (!Enum.TryParse<LumpKind>(line.Type, true, out var kind)) throw new TextMistake($"\"{line.Type}\" is no shape.", file, line.Row, line.Column);
        foreach (var setting in line.Settings)
            if (!known.Contains(setting.Key)) throw new TextMistake($"A shape has no \"{setting.Key}\".", file, setting.Row, setting.Column);

        var at = Vector("at", Vector3.Zero);
        var turn = Vector("turn", Vector3.Zero);
        var radii = kind is LumpKind.Capsule or LumpKind.Cone or LumpKind.Ring or LumpKind.Leaf ? new Vector3(Pair("r", new(0.1f)), 0) : Vector("r", new(0.1f));
        var size = kind == LumpKind.Box ? Vector("size", new(0.2f)) / 2 : radii;
        float round = Number("round", kind is LumpKind.Box ? MathF.Min(size.X, MathF.Min(size.Y, size.Z)) * 0.35f : kind is LumpKind.Cone or LumpKind.Hexagon ? 0.03f : kind == LumpKind.Leaf ? 0.1f : 0);
        var to = kind is LumpKind.Capsule or LumpKind.Leaf ? Vector("to", new(0, 0.2f, 0)) - at : new Vector3(0, Number("h", 0.2f), 0);
        bool hard = Has("hard") || kind == LumpKind.Leaf;
        var color = Value("color", Engine.Color.White);
        var top = Value("top", color);

        var own = Matrix4x4.CreateFromQuaternion(Angles.FromEuler(turn)) * Matrix4x4.CreateTranslation(at);
        yield return Make(own * place);
        if (Has("mirror")) yield return Make(own * Matrix4x4.CreateScale(-1, 1, 1) * place);

        Lump Make(Matrix4x4 toModel) => new(toModel, kind, size, to, round)
        {
            Node = node, Hard = hard,
            Use = Has("cut") ? LumpUse.Cut : Has("paint") ? LumpUse.Paint : LumpUse.Add,
            Soft = Number("soft", softness), Material = Text("material") ?? "Clay",
            Color = new(color.R, color.G, color.B), Top = new(top.R, top.G, top.B),
            Leaves = (int)Number("leaves", 0), LeafLength = Number("leaf", 0.15f), Rough = Pair("rough", Vector2.Zero),
        };

        string? Text(string key) { foreach (var s in line.Settings) if (s.Key == key) return s.Value; return null; }
        bool Has(string key) => Text(key) is not null;
        TextMistake Mistake(string key, string message) { var s = line.Settings.Find(s => s.Key == key); return new(message, file, s.Row, s.Column); }
        T Value<T>(string key, T otherwise)
        {
            if (Text(key) is not { } text) return otherwise;
            try { return (T)Values.Read(typeof(T), text)!; }
            catch (FormatException e) { throw Mistake(key, e.Message); }
        }
        float Number(string key, float otherwise) => Value(key, otherwise);
        Vector2 Pair(string key, Vector2 otherwise) => Value(key, otherwise);
        Vector3 Vector(string key, Vector3 otherwise) => Value(key, otherwise);
    }

    // ---- the shape as a distance ----

    public (Vector3 Centre, float Reach) Bounds => (centre, reach);

    /// <summary>A distance that is never too large: from the sphere about the lump.</summary>
    public float AtLeast(Vector3 p) => Vector3.Distance(p, centre) - reach;

    /// <summary>How far a point of the model is from the surface; negative inside.</summary>
    public float Distance(Vector3 model)
    {
        var p = Vector3.Transform(model, fromModel);
        float d = Kind switch
        {
            LumpKind.Ball => Ball(p, Size),
            LumpKind.Capsule => Capsule(p, To, Size.X, Size.Y),
            LumpKind.Leaf => Capsule(p, To, Size.X * 0.3f, 0),
            LumpKind.Box => Box(p, Size, Round),
            LumpKind.Cone => Cone(p, To.Y, Size.X, Size.Y, Round),
            LumpKind.Hexagon => Hexagon(p, To.Y, Size.X, Round),
            _ => new Vector2(new Vector2(p.X, p.Z).Length() - Size.X, p.Y).Length() - Size.Y,
        };
        if (Rough.X > 0)
        {
            float f = Rough.Y;
            d += Rough.X * MathF.Sin(model.X * f) * MathF.Sin(model.Y * f * 1.1f + 1) * MathF.Sin(model.Z * f * 0.9f + 2);
        }
        return d;
    }

    public Vector3 ColorAt(Vector3 model)
    {
        if (Top == Color) return Color;
        var p = Vector3.Transform(model, fromModel);
        float part = Kind switch
        {
            LumpKind.Capsule or LumpKind.Leaf => Vector3.Dot(p, To) / MathF.Max(To.LengthSquared(), 1e-9f),
            LumpKind.Cone or LumpKind.Hexagon => p.Y / To.Y,
            _ => p.Y / MathF.Max(Size.Y, 1e-4f) * 0.5f + 0.5f,
        };
        return Vector3.Lerp(Color, Top, Math.Clamp(part, 0, 1));
    }

    /// <summary>Blades take the light as the ground below them does, so that grass shows no edges.</summary>
    public Vector3 NormalAt(Vector3 model) => Kind == LumpKind.Leaf ? Vector3.Normalize(new Vector3(0, 1, 0) + 0.35f * (model - centre) / reach) : Sculpture.Slope(Distance, model, 0.002f);

    static float Ball(Vector3 p, Vector3 r)
    {
        float k0 = (p / r).Length(), k1 = (p / (r * r)).Length();
        return k1 < 1e-6f ? -MathF.Min(r.X, MathF.Min(r.Y, r.Z)) : k0 * (k0 - 1) / k1;
    }

    static float Capsule(Vector3 p, Vector3 to, float r0, float r1)
    {
        float h = Math.Clamp(Vector3.Dot(p, to) / MathF.Max(to.LengthSquared(), 1e-9f), 0, 1);
        return (p - to * h).Length() - (r0 + (r1 - r0) * h);
    }

    static float Box(Vector3 p, Vector3 half, float round)
    {
        var q = Vector3.Abs(p) - half + new Vector3(round);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - round;
    }

    static float Cone(Vector3 p, float h, float r0, float r1, float round)
    {
        float y = Math.Clamp(p.Y, 0, h);
        float across = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - MathF.Max(r0 + (r1 - r0) * (y / h) - round, 0);
        float along = MathF.Max(round - p.Y, p.Y - h + round);
        // The side leans, so the way to it is shorter than straight out.
        float lean = h / MathF.Sqrt(h * h + (r1 - r0) * (r1 - r0));
        across *= lean;
        return MathF.Min(MathF.Max(across, along), 0) + new Vector2(MathF.Max(across, 0), MathF.Max(along, 0)).Length() - round;
    }

    static float Hexagon(Vector3 p, float h, float r, float round)
    {
        float x = MathF.Abs(p.X), z = MathF.Abs(p.Z);
        float across = MathF.Max(z * 0.8660254f + x * 0.5f, x) - r + round, along = MathF.Abs(p.Y - h / 2) - h / 2 + round;
        return MathF.Min(MathF.Max(across, along), 0) + new Vector2(MathF.Max(across, 0), MathF.Max(along, 0)).Length() - round;
    }
}
