using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>A model's text as nodes in their places and the lumps on them.</summary>
sealed class Plan
{
    /// <param name="Mirrored">Made by "pair" for the other side of x.</param>
    public sealed record Node(TemplateNode Source, string Path, int Parent, Matrix4x4 Place, bool Mirrored, bool Hidden)
    {
        /// <summary>Its place without the mirror, as the scene object stands.</summary>
        public Matrix4x4 Flat => Mirrored ? mirror * Place * mirror : Place;
        /// <summary>Its own clay and that of its "still" parts, which can't move by themselves, each with the way to the model's space.</summary>
        public List<(TemplateNode Source, Matrix4x4 Place)> Clay { get; } = [];
    }

    static readonly Matrix4x4 mirror = Matrix4x4.CreateScale(-1, 1, 1);
    readonly List<Lump> lumps = [];
    readonly float softness, blur;

    public List<Node> Nodes { get; } = [];
    public Sculpture Sculpture { get; }
    /// <summary>From one end to the other.</summary>
    public float Size { get; }
    /// <summary>The size of the smallest thing that soft clay shows.</summary>
    public float Grain { get; }
    /// <summary>How much more than usual the surface may be off.</summary>
    public float Coarse { get; }
    public bool OnGround { get; }
    public bool Bends => lumps.Exists(static l => l.Node != 0);

    public Plan(TemplateNode model)
    {
        (softness, blur) = (Number(model, "soft", 0.05f), Number(model, "blur", 0));
        Walk(model, "", -1, Matrix4x4.Identity, false, false);
        for (int i = 0; i < Nodes.Count; i++) ReadClay(i);
        Size = Measure();
        Grain = Number(model, "grain", Math.Clamp(Size / 85, 0.012f, 0.08f));
        Coarse = Number(model, "coarse", 1);
        OnGround = model.Value("floats") is null;
        // What sticks needs the clay that it sticks to.
        var bare = new Sculpture(lumps, Grain * 4, i => Nodes[i].Hidden);
        for (int i = 0; i < Nodes.Count; i++) ReadClay(i, bare);
        if (lumps.Count == 0) throw new TextMistake("The model has no clay.", model.File, model.Row);
        Sculpture = new Sculpture(lumps, Grain * 4, i => Nodes[i].Hidden);
    }

    void Walk(TemplateNode node, string path, int parent, Matrix4x4 above, bool mirrored, bool hidden)
    {
        var place = parent < 0 ? Matrix4x4.Identity : Placed(node) * above;
        int number = parent;
        hidden |= node.Value("hidden") is not null;
        if (!IsStill(node))
        {
            number = Nodes.Count;
            Nodes.Add(new Node(parent >= 0 && above != Nodes[parent].Place ? Moved(node, place, Nodes[parent]) : node, path, parent, place, mirrored, hidden));
        }
        Nodes[number].Clay.Add((node, mirrored ? place * mirror : place));
        foreach (var child in node.Children)
        {
            Walk(child, Below(child.Name), number, place, mirrored, hidden);
            // "pair" on ArmL makes an ArmR on the other side.
            if (child.Value("pair") is null) continue;
            if (!child.Name.EndsWith('L')) throw new TextMistake("The name of a pair's left one ends with L.", child.File, child.Row);
            var name = child.Name[..^1] + "R";
            Walk(child with { Name = name }, Below(name), number, place, true, hidden);
        }
        string Below(string name) => Nodes[number].Path.Length == 0 ? name : Nodes[number].Path + "/" + name;
    }

    static bool IsStill(TemplateNode node) => node.Value("still") is not null;

    /// <summary>An object that stands in a still part, told from the object above it.</summary>
    static TemplateNode Moved(TemplateNode node, Matrix4x4 place, Node parent)
    {
        Matrix4x4.Invert(parent.Place, out var back);
        Matrix4x4.Decompose(place * back, out _, out var turn, out var at);
        var angles = Angles.ToEuler(turn);
        return node with { Settings = [
            .. node.Settings.Where(static s => s.Key is not ("pos" or "rot")),
            new("pos", FormattableString.Invariant($"{at.X},{at.Y},{at.Z}"), node.File, node.Row, 1), new("rot", FormattableString.Invariant($"{angles.X},{angles.Y},{angles.Z}"), node.File, node.Row, 1)] };
    }

    /// <param name="bare">What things can stick to; without it, all that doesn't stick is read.</param>
    void ReadClay(int number, Sculpture? bare = null)
    {
        foreach (var (source, place) in Nodes[number].Clay)
            foreach (var line in source.Clay)
                if (Lump.Sticks(line) == bare is not null)
                    lumps.AddRange(Lump.Read(line, number, place, softness, blur, bare is null ? null : (from, direction) => Touch(from, direction, place)));

        // A thing sticks to the clay of its own node and of those above it: an eye to the head, not to the hat's brim.
        (Vector3, Vector3)? Touch(Vector3 from, Vector3 direction, Matrix4x4 place)
        {
            Matrix4x4.Invert(place, out var back);
            if (bare!.Touch(Vector3.Transform(from, place), Vector3.TransformNormal(direction, place), l => IsAbove(l.Node, number)) is not { } met) return null;
            return (Vector3.Transform(met.Spot, back), Vector3.Normalize(Vector3.TransformNormal(met.Normal, back)));
        }
    }

    bool IsAbove(int node, int below)
    {
        for (; below >= 0; below = Nodes[below].Parent) if (below == node) return true;
        return false;
    }

    float Measure()
    {
        var (low, high) = (new Vector3(1e9f), new Vector3(-1e9f));
        foreach (var lump in lumps)
        {
            if (lump.Use != LumpUse.Add) continue;
            var (centre, reach) = lump.Bounds;
            (low, high) = (Vector3.Min(low, centre - new Vector3(reach)), Vector3.Max(high, centre + new Vector3(reach)));
        }
        return lumps.Count == 0 ? 1 : (high - low).Length();
    }

    static float Number(TemplateNode node, string key, float otherwise) => node.Value(key) is { } text ? Values.Number(text) : otherwise;

    static Matrix4x4 Placed(TemplateNode node) =>
        Matrix4x4.CreateScale(IsStill(node) ? Number(node, "scale", 1) : 1) * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(Vector(node, "rot"))) * Matrix4x4.CreateTranslation(Vector(node, "pos"));

    public static Vector3 Vector(TemplateNode node, string key) => node.Value(key) is { } text ? (Vector3)Values.Read(typeof(Vector3), text)! : Vector3.Zero;
}
