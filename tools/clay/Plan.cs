using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>A model's text as nodes in their places and the lumps on them.</summary>
sealed class Plan
{
    public sealed record Node(Part Part, string Path, int Parent, Matrix4x4 Place, bool Hidden);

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
    public bool Bends => Nodes.Count > 1;

    public Plan(TemplateNode model)
    {
        (softness, blur) = (Number(model, "soft", 0.05f), Number(model, "blur", 0));
        Walk(new Part(model), "", -1, Matrix4x4.Identity, false);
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

    void Walk(Part part, string path, int parent, Matrix4x4 above, bool hidden)
    {
        var place = parent < 0 ? Matrix4x4.Identity : part.Place * above;
        int number = Nodes.Count;
        hidden |= part.Value("hidden") is not null;
        Nodes.Add(new Node(part, path, parent, place, hidden));
        foreach (var child in part.Children) Walk(child, path.Length == 0 ? child.Name : path + "/" + child.Name, number, place, hidden);
    }

    /// <param name="bare">What things can stick to; without it, all that doesn't stick is read.</param>
    void ReadClay(int number, Sculpture? bare = null)
    {
        var node = Nodes[number];
        foreach (var (line, within) in node.Part.Lumps)
        {
            if (Lump.Sticks(line) != (bare is not null)) continue;
            Read(line, within * node.Place);
            if (bare is not null && Lump.IsMirrored(line)) Read(line, Part.Mirror * within * node.Place);
        }

        void Read(TemplateComponent line, Matrix4x4 place)
        {
            Matrix4x4.Invert(place, out var back);
            lumps.AddRange(Lump.Read(line, number, place, softness, blur, bare is null ? null : Touch));

            // A thing sticks to the clay of its own node and of those above it: an eye to the head, not to the hat's brim.
            (Vector3, Vector3)? Touch(Vector3 from, Vector3 direction) =>
                bare!.Touch(Vector3.Transform(from, place), Vector3.TransformNormal(direction, place), l => IsAbove(l.Node, number)) is { } met
                    ? (Vector3.Transform(met.Spot, back), Vector3.Normalize(Vector3.TransformNormal(met.Normal, back))) : null;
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
}
