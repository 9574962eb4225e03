using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Clay;

public enum LumpKind { Ball, Capsule, Petal, Box, Cone, Hexagon, Ring, Leaf }

/// <summary>What a lump does: adds to the shape, takes away from it, or only colours it.</summary>
public enum LumpUse { Add, Cut, Paint }

/// <summary>
/// One soft shape of a model, written as a line in its file:
/// <code>
/// * ball r=0.4,0.36,0.36 color=$fur                              half sizes along x, y and z
/// * capsule at=0.2,1.3,0 to=0.36,1.6,-0.05 r=0.07,0.02           radii at both ends; three: the second is the middle's
/// * capsule to=0.3,0.2,0 via=0.2,0,0 r=0.05                      "via" bends it: a point that it goes through
/// * petal to=0,0.3,0 r=0.1 flat=0.2                              pointed and thin: ears, petals, wings, ribbons
/// * box size=1,0.2,0.6 round=0.05 color=wood hard
/// * cone r=0.5,0.1 h=0.8 color=berry
/// * hexagon r=0.5,0.4 h=0.2
/// * ring r=0.2,0.05 arc=180                                      "arc" leaves the part towards +z
/// * leaf to=0.16,0.3,0 r=0.04 round=0.1                          a blade without thickness, arched by "round": grass
/// </code>
/// <list type="bullet">
/// <item>"soft" is how far it melts into what came before it; "hard" keeps it apart with a mesh of its own, crisp and cheap.</item>
/// <item>"mirror" makes a second one on the other side of x.</item>
/// <item>"cut" takes its shape away; "paint" only colours the clay of its node, with a crisp edge; "bands=0.05" paints stripes across its y.</item>
/// <item>"top" is a second colour that it runs into, towards its upper end. "blur=0.1" lets the colours of neighbours run into each other: leaves, clouds.</item>
/// <item>"stick" lays it on the surface as seen from the front ("stick=back", "up", "side"); the z of its places then lifts it off.</item>
/// <item>"by=0.1,0,0" moves all its places, so that a piece can leave open where a thing goes.</item>
/// <item>"stretch=1,1,0.5" widens or flattens any shape, "turn" turns it, "roll" turns a petal about its length.</item>
/// <item>"rough=0.03,9" makes it uneven: how high, how often. "leaves=60 leaf=0.14" lets so many leaves of that length stick out.</item>
/// <item>"open" frees it from the shade that folds and corners have: large flat things with few corners, as walls.</item>
/// <item>"material=Unlit/Glow" names another way to be drawn. What melts together has one material; another begins a surface of its own.</item>
/// </list>
/// </summary>
public sealed class Lump
{
    public LumpKind Kind { get; }
    public Shape Shape { get; }
    public LumpUse Use { get; private init; }
    public int Node { get; private init; }
    public string Material { get; private init; } = "Clay";
    public bool Hard { get; private init; }
    public float Soft { get; private init; }
    public Vector3 Color { get; private init; }
    /// <summary>What the colour runs into.</summary>
    public Vector3? Top { get; private init; }
    /// <summary>How far its colour mixes with that of neighbours that blur as well; 0 for a crisp border.</summary>
    public float Blur { get; private init; }
    /// <summary>The width of painted stripes; 0 for one whole spot.</summary>
    public float Bands { get; private init; }
    /// <summary>How many leaves stick out of the surface, and how long they are.</summary>
    public int Leaves { get; private init; }
    public float LeafLength { get; private init; }
    public bool Open { get; private init; }
    /// <summary>How the surface is roughened: height and frequency.</summary>
    public Vector2 Rough { get; private init; }

    /// <summary>From the lump's own space to the model's, and back.</summary>
    public Matrix4x4 ToModel { get; }
    readonly Matrix4x4 fromModel;
    readonly Vector3 centre;
    readonly float reach, shrink;

    Lump(Matrix4x4 toModel, LumpKind kind, Shape shape, Vector3 stretch)
    {
        (ToModel, Kind, Shape) = (toModel, kind, shape);
        Matrix4x4.Invert(toModel, out fromModel);
        var (middle, radius) = shape.Bounds;
        centre = Vector3.Transform(middle, toModel);
        reach = radius * MathF.Max(stretch.X, MathF.Max(stretch.Y, stretch.Z));
        shrink = MathF.Min(stretch.X, MathF.Min(stretch.Y, stretch.Z));
    }

    // ---- reading ----

    static readonly HashSet<string> known =
    [
        "at", "to", "via", "by", "r", "size", "h", "round", "arc", "flat", "roll", "stretch", "turn", "color", "top", "blur", "bands",
        "soft", "hard", "mirror", "cut", "paint", "stick", "rough", "leaves", "leaf", "material", "open",
    ];

    /// <summary>Where a line meets the clay that is there already: the spot and the surface's direction, in the node's space.</summary>
    public delegate (Vector3 Spot, Vector3 Normal)? Touch(Vector3 from, Vector3 direction);

    public static bool Sticks(TemplateComponent line) => line.Settings.Exists(static s => s.Key == "stick");
    public static bool IsMirrored(TemplateComponent line) => line.Settings.Exists(static s => s.Key == "mirror");

    /// <param name="node">The number of the node that moves the lump.</param>
    /// <param name="place">From the node's space to the model's.</param>
    /// <param name="touch">For what sticks; the mirror image of such a line is read by itself, since the clay may be uneven.</param>
    public static IEnumerable<Lump> Read(TemplateComponent line, int node, Matrix4x4 place, float softness, float blur, Touch? touch = null)
    {
        if (!Enum.TryParse<LumpKind>(line.Type, true, out var kind)) throw line.Mistake($"\"{line.Type}\" is no shape.");
        foreach (var setting in line.Settings)
            if (!known.Contains(setting.Key)) throw setting.Mistake($"A shape has no \"{setting.Key}\".");

        var at = Value("at", Vector3.Zero);
        var turn = Matrix4x4.CreateFromQuaternion(Angles.FromEuler(Value("turn", Vector3.Zero)));
        Vector3 to = Has("to") ? Value("to", at) : at + new Vector3(0, 0.2f, 0), via = Value("via", (at + to) / 2);
        var by = Value("by", Vector3.Zero);
        (at, to, via) = (at + by, to + by, via + by);
        Vector3? facing = null;
        if (Text("stick") is { } side)
        {
            var normal = Lay(side, ref at);
            facing = normal;
            if (kind is LumpKind.Capsule or LumpKind.Petal) { Lay(side, ref to); if (Has("via")) Lay(side, ref via); else via = (at + to) / 2; }
            else turn *= kind is LumpKind.Ball or LumpKind.Box ? Shape.Turned(Vector3.UnitZ, normal) : Shape.Turned(Vector3.UnitY, normal);
        }

        var stretch = Value("stretch", Vector3.One);
        var shape = ShapeOf();
        Vector3 color = Rgb("color", Engine.Color.White);
        Vector3? top = Has("top") ? Rgb("top", Engine.Color.White) : null;
        var material = Text("material") ?? "Clay";
        var own = Matrix4x4.CreateScale(stretch) * turn * Matrix4x4.CreateTranslation(at);
        var size = stretch * new Vector3(place.M11, place.M12, place.M13).Length();
        yield return Make(own * place);
        if (Has("mirror") && touch is null) yield return Make(own * Matrix4x4.CreateScale(-1, 1, 1) * place);

        Lump Make(Matrix4x4 toModel) => new(toModel, kind, shape, size)
        {
            Node = node, Hard = Has("hard") || kind == LumpKind.Leaf || touch is not null && !Has("soft") && !Has("paint") && !Has("cut"),
            Use = Has("cut") ? LumpUse.Cut : Has("paint") || Has("bands") ? LumpUse.Paint : LumpUse.Add,
            Soft = Value("soft", softness), Material = material, Blur = Has("paint") || Has("bands") ? 0 : Value("blur", material.StartsWith(Engine.Material.Foliage, StringComparison.Ordinal) ? 0.1f : blur),
            Color = color, Top = top, Bands = Value("bands", 0f), Open = Has("open"), Leaves = Value("leaves", 0), LeafLength = Value("leaf", 0.15f), Rough = Value("rough", Vector2.Zero),
        };

        Shape ShapeOf()
        {
            float h = Value("h", 0.2f);
            switch (kind)
            {
                case LumpKind.Ball: return new Ball(Value("r", new Vector3(0.1f)));
                case LumpKind.Box:
                    var half = Value("size", new Vector3(0.2f)) / 2;
                    return new Box(half, Value("round", MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.35f));
                case LumpKind.Cone: { var r = Value("r", new Vector2(0.1f)); return new Cone(r.X, r.Y, h, Value("round", 0.03f)); }
                case LumpKind.Hexagon: { var r = Value("r", new Vector2(0.1f)); return new Hexagon(r.X, r.Y, h, Value("round", 0.03f)); }
                case LumpKind.Ring: { var r = Value("r", new Vector2(0.1f)); return new Strand(r.X, Value("arc", 360f), r.Y); }
                case LumpKind.Leaf: return new Blade(to - at, Value("r", new Vector2(0.1f)).X, Value("round", 0.1f));
                default:
                    bool petal = kind == LumpKind.Petal;
                    var radii = Radii(petal);
                    return new Strand(to - at, via - at, radii, Value("flat", petal ? 0.25f : 1), Value("roll", 0f), facing);
            }
        }

        // One radius for all, one for each end, or start, middle and end. A petal's one is its middle's.
        Vector3 Radii(bool petal)
        {
            int count = Text("r")?.Count(static c => c == ',') ?? 0;
            if (count == 2) return Value("r", Vector3.Zero);
            var r = Value("r", new Vector2(0.1f));
            return petal && count == 0 ? new(0.008f, r.X, 0.008f) : new(r.X, (r.X + r.Y) / 2, r.Y);
        }

        Vector3 Lay(string side, ref Vector3 point)
        {
            var from = side switch { "true" or "front" => Vector3.UnitZ, "back" => -Vector3.UnitZ, "up" => Vector3.UnitY, "side" => Vector3.UnitX, "down" => -Vector3.UnitY, _ => throw Mistake("stick", $"\"{side}\" is no side: front, back, up, down and side are.") };
            float lift = Vector3.Dot(point, from);
            var start = point - from * lift + from * 3;
            if (touch!(start, -from) is not { } met) throw Mistake("stick", "There is no clay to stick to.");
            point = met.Spot + met.Normal * lift;
            return met.Normal;
        }

        string? Text(string key) { foreach (var s in line.Settings) if (s.Key == key) return s.Value; return null; }
        bool Has(string key) => Text(key) is not null;
        TextMistake Mistake(string key, string message) => line.Settings.Find(s => s.Key == key).Mistake(message);
        Vector3 Rgb(string key, Color otherwise) { var c = Value(key, otherwise); return new(c.R, c.G, c.B); }
        T Value<T>(string key, T otherwise)
        {
            if (Text(key) is not { } text) return otherwise;
            try { return (T)Values.Read(typeof(T), text)!; }
            catch (FormatException e) { throw Mistake(key, e.Message); }
        }
    }

    // ---- the shape as a distance ----

    public (Vector3 Centre, float Reach) Bounds => (centre, reach);

    /// <summary>A distance that is never too large: from the sphere about the lump.</summary>
    public float AtLeast(Vector3 p) => Vector3.Distance(p, centre) - reach;

    /// <summary>How far a point of the model is from the surface; negative inside.</summary>
    public float Distance(Vector3 model)
    {
        var p = Vector3.Transform(model, fromModel);
        float d = Shape.Distance(p) * shrink;
        if (Rough.X > 0)
        {
            float f = Rough.Y;
            d += Rough.X * MathF.Sin(model.X * f) * MathF.Sin(model.Y * f * 1.1f + 1) * MathF.Sin(model.Z * f * 0.9f + 2);
        }
        if (Bands > 0)
        {
            float high = p.Y / (Bands * 2);
            d = MathF.Max(d, (MathF.Abs(high - MathF.Floor(high) - 0.5f) - 0.25f) * Bands * 2);
        }
        return d;
    }

    /// <summary>Blades take the light as the ground below them does, so that grass shows no edges.</summary>
    public Vector3 NormalAt(Vector3 model) =>
        Kind == LumpKind.Leaf ? Vector3.Normalize(new Vector3(0, 1, 0) + 0.35f * (model - centre) / reach) : Sculpture.Slope(Distance, model, 0.002f);

    public Vector3 ColorAt(Vector3 model) =>
        Top is { } other ? Vector3.Lerp(Color, other, Math.Clamp(Shape.Along(Vector3.Transform(model, fromModel)), 0, 1)) : Color;

    /// <summary>Equal for lumps that can't be told apart where they meet.</summary>
    public (Vector3, Vector3?, string, Shape?) Look => Blur > 0 ? (new(-1), null, Material, null) : (Color, Top, Material, Top is null ? null : Shape);
}
