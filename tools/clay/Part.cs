using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>
/// A node of a model. "pair" on ArmL makes an ArmR on the other side of x, with all that is below it; what the text
/// itself says of ArmR is added to that. A "still" part can't move by itself: its clay, and what is below it, belongs
/// to the part above; it alone may have a scale.
/// </summary>
sealed class Part
{
    /// <param name="Place">From the space in which the line was written to the part's.</param>
    public readonly record struct Clay(TemplateComponent Line, Matrix4x4 Place);

    public static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    public string Name { get; }
    public TemplateNode Source { get; }
    public List<Clay> Lumps { get; }
    public List<Setting> Settings { get; }
    public List<Part> Children { get; } = [];

    public Part(TemplateNode source, bool mirrored = false)
    {
        Source = source;
        Name = mirrored && source.Name[^1] == 'L' ? source.Name[..^1] + "R" : source.Name;
        Lumps = source.Clay.ConvertAll(line => new Clay(line, mirrored ? Mirror : Matrix4x4.Identity));
        Settings = source.Settings.FindAll(static s => s.Key != "pair");
        if (mirrored) Put(Vector("pos") * new Vector3(-1, 1, 1), Vector("rot") * new Vector3(1, -1, -1));
        foreach (var child in source.Children)
        {
            Add(new Part(child, mirrored));
            if (child.Value("pair") is null) continue;
            if (child.Name[^1] != 'L') throw new TextMistake("The name of a pair's left one ends with L.", child.File, child.Row);
            Add(new Part(child, !mirrored));
        }
    }

    void Add(Part part)
    {
        if (part.Value("still") is not null) { Take(part); return; }
        if (Children.Find(c => c.Name == part.Name) is not { } known) { Children.Add(part); return; }
        known.Lumps.AddRange(part.Lumps);
        foreach (var child in part.Children) known.Add(child);
    }

    void Take(Part still)
    {
        var place = Matrix4x4.CreateScale(still.Value("scale") is { } scale ? Values.Number(scale) : 1) * still.Place;
        Lumps.AddRange(still.Lumps.ConvertAll(clay => clay with { Place = clay.Place * place }));
        foreach (var child in still.Children)
        {
            Matrix4x4.Decompose(child.Place * place, out _, out var turn, out var at);
            child.Put(at, Angles.ToEuler(turn));
            Add(child);
        }
    }

    public string? Value(string key) { foreach (var s in Settings) if (s.Key == key) return s.Value; return null; }
    Vector3 Vector(string key) => Value(key) is { } text ? (Vector3)Values.Read(typeof(Vector3), text)! : Vector3.Zero;

    /// <summary>In the space of the part above.</summary>
    public Matrix4x4 Place => Matrix4x4.CreateFromQuaternion(Angles.FromEuler(Vector("rot"))) * Matrix4x4.CreateTranslation(Vector("pos"));

    void Put(Vector3 position, Vector3 angles)
    {
        Settings.RemoveAll(static s => s.Key is "pos" or "rot");
        foreach (var (key, v) in ((string, Vector3)[])[("pos", position), ("rot", angles)])
            if (v != Vector3.Zero) Settings.Add(new(key, FormattableString.Invariant($"{v.X},{v.Y},{v.Z}"), Source.File, Source.Row, 1));
    }
}
