using System.Numerics;
using System.Text;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>Turns a model's text into its mesh and the template that the game instantiates.</summary>
public static class Sculptor
{
    sealed class Node(TemplateNode source, string path, int parent, Matrix4x4 place, bool mirrored)
    {
        public readonly TemplateNode Source = source;
        public readonly string Path = path;
        public readonly int Parent = parent;
        public readonly Matrix4x4 Place = place;
        public readonly bool Mirrored = mirrored;
    }

    /// <param name="model">The whole text, pieces in their places.</param>
    /// <param name="meshPath">Where the mesh will lie; the template names it.</param>
    public static (Mesh Mesh, string Template) Make(TemplateNode model, string meshPath)
    {
        var nodes = new List<Node>();
        var lumps = new List<Lump>();
        float softness = Number(model, "soft", 0.05f), step = Number(model, "grain", 0.04f), error = Number(model, "coarse", 1);
        Walk(model, "", -1, Matrix4x4.Identity, false);

        void Walk(TemplateNode node, string path, int parent, Matrix4x4 above, bool mirrored)
        {
            var place = parent < 0 ? Matrix4x4.Identity : Placed(node) * above;
            int number = nodes.Count;
            nodes.Add(new Node(node, path, parent, place, mirrored));
            foreach (var line in node.Clay)
                lumps.AddRange(Lump.Read(line, number, mirrored ? place * Matrix4x4.CreateScale(-1, 1, 1) : place, softness, node.File));
            foreach (var child in node.Children)
            {
                Walk(child, path.Length == 0 ? child.Name : path + "/" + child.Name, number, place, mirrored);
                // "pair" on ArmL makes an ArmR on the other side.
                if (child.Value("pair") is null) continue;
                if (!child.Name.EndsWith('L')) throw new TextMistake("The name of a pair's left one ends with L.", child.File, child.Row);
                var name = child.Name[..^1] + "R";
                Walk(child with { Name = name }, path.Length == 0 ? name : path + "/" + name, number, place, true);
            }
        }

        if (lumps.Count == 0) throw new TextMistake("The model has no clay.", model.File, model.Row);
        var sculpture = new Sculpture(lumps);
        bool bends = nodes.Count > 1;
        bool onGround = model.Value("floats") is null;
        var joints = bends ? nodes.ConvertAll(n => { Matrix4x4.Invert(Flat(n), out var back); return new MeshJoint(n.Path, back); }).ToArray() : [];

        var soft = sculpture.SoftParts().Select(p => new SoftPart(p.Material, p.Part, Surface.Of(p.Part.Distance, Edge(p.Part, -1), Edge(p.Part, 1), step))).ToList();
        var coarse = Bake(meshPath, sculpture, soft.ConvertAll(p => p.Simpler(step * 0.55f * error)), 0.5f, joints, onGround, step, null);
        var mesh = Bake(meshPath, sculpture, soft.ConvertAll(p => p.Simpler(step * 0.14f * error)), 1, joints, onGround, step, coarse);
        return (mesh, Template(model, nodes, meshPath, bends));
    }

    /// <summary>A node's place without the mirror, as the scene object stands.</summary>
    static Matrix4x4 Flat(Node node)
    {
        if (!node.Mirrored) return node.Place;
        var mirror = Matrix4x4.CreateScale(-1, 1, 1);
        return mirror * node.Place * mirror;
    }

    static float Number(TemplateNode node, string key, float otherwise) => node.Value(key) is { } text ? Values.Number(text) : otherwise;

    static Matrix4x4 Placed(TemplateNode node) =>
        Matrix4x4.CreateFromQuaternion(Angles.FromEuler(Vector(node, "rot"))) * Matrix4x4.CreateTranslation(Vector(node, "pos"));

    static Vector3 Vector(TemplateNode node, string key) => node.Value(key) is { } text ? (Vector3)Values.Read(typeof(Vector3), text)! : Vector3.Zero;

    sealed record SoftPart(string Material, Sculpture Shape, Surface Surface)
    {
        public SoftPart Simpler(float error) => this with { Surface = Simplify.Run(Surface, error, Shape.ColorAt) };
    }

    /// <summary>The corner of a box about everything soft.</summary>
    static Vector3 Edge(Sculpture shape, int side)
    {
        var edge = new Vector3(-side * 1e9f);
        foreach (var lump in shape.Soft)
        {
            if (lump.Use != LumpUse.Add) continue;
            var (centre, reach) = lump.Bounds;
            var own = centre + new Vector3(side * (reach + lump.Soft + lump.Rough.X + 0.05f)); // what melts together swells
            edge = side < 0 ? Vector3.Min(edge, own) : Vector3.Max(edge, own);
        }
        return edge;
    }

    static Mesh Bake(string name, Sculpture sculpture, List<SoftPart> soft, float detail, MeshJoint[] joints, bool onGround, float step, Mesh? coarse)
    {
        var vertices = new List<MeshVertex>();
        var parts = new SortedDictionary<string, List<ushort>>(StringComparer.Ordinal);

        foreach (var (material, shape, surface) in soft) Take(surface, material, p => Sculpture.Slope(shape.Distance, p, step * 0.3f), shape.ColorAt, p =>
        {
            var (first, second, share) = shape.NodesAt(p);
            uint weight = (uint)MathF.Round(share * 255);
            return (uint)first | (uint)second << 8 | weight << 16 | 255 - weight << 24;
        });
        foreach (var lump in sculpture.Hard)
            Take(Beads.Make(lump, detail), lump.Material, lump.NormalAt, p => sculpture.Painted(p, lump.ColorAt(p)), _ => (uint)lump.Node | 255u << 16);
        foreach (var (material, shape, _) in soft) foreach (var lump in shape.Soft) GrowLeaves(lump, shape.Distance);
        foreach (var lump in sculpture.Hard) GrowLeaves(lump, lump.Distance);

        void GrowLeaves(Lump lump, Func<Vector3, float> distance)
        {
            if (lump.Leaves == 0) return;
            Take(Leaves.Make(lump, distance, detail), lump.Material, p => Sculpture.Slope(distance, p, step), p => Leaves.ColorAt(lump, distance(p), p), _ => (uint)lump.Node | 255u << 16);
        }

        void Take(Surface surface, string material, Func<Vector3, Vector3> normalAt, Func<Vector3, Vector3> colorAt, Func<Vector3, uint> jointsAt)
        {
            int first = vertices.Count;
            if (first + surface.Points.Count > ushort.MaxValue) throw new TextMistake("The model has too many corners: make its grain coarser.", name, 1);
            foreach (var p in surface.Points)
            {
                var normal = normalAt(p);
                var color = colorAt(p);
                vertices.Add(new MeshVertex
                {
                    Position = p, Normal = MeshVertex.PackNormal(normal, sculpture.Openness(p, normal, onGround, 0.22f)),
                    Color = new Color(color.X, color.Y, color.Z).Packed, Joints = joints.Length > 0 ? jointsAt(p) : 255u << 16,
                });
            }
            if (!parts.TryGetValue(material, out var indices)) parts[material] = indices = [];
            // A surface is closed and turned one way; which way shows in the sum.
            float outwards = 0;
            for (int i = 0; i < surface.Triangles.Count; i += 3)
            {
                var (a, b, c) = (surface.Points[surface.Triangles[i]], surface.Points[surface.Triangles[i + 1]], surface.Points[surface.Triangles[i + 2]]);
                outwards += Vector3.Dot(Vector3.Cross(b - a, c - a), normalAt(a));
            }
            for (int i = 0; i < surface.Triangles.Count; i += 3)
            {
                var (a, b, c) = (surface.Triangles[i], surface.Triangles[i + 1], surface.Triangles[i + 2]);
                if (outwards < 0) (b, c) = (c, b);
                indices.AddRange([(ushort)(first + a), (ushort)(first + b), (ushort)(first + c)]);
            }
        }

        var all = new List<ushort>();
        var ranges = new List<MeshPart>();
        foreach (var (material, indices) in parts) { ranges.Add(new(material, all.Count, indices.Count)); all.AddRange(indices); }
        return new Mesh { Name = name, Vertices = [.. vertices], Indices = [.. all], Parts = [.. ranges], Joints = joints, Coarse = coarse };
    }

    /// <summary>The model's nodes without their clay, and a renderer for the mesh.</summary>
    static string Template(TemplateNode model, List<Node> nodes, string meshPath, bool bends)
    {
        var text = new StringBuilder();
        Write(0, 0);
        return text.ToString();

        void Write(int number, int depth)
        {
            var node = nodes[number];
            var source = node.Source;
            text.Append(' ', depth * 2).Append(source.Name);
            foreach (var setting in source.Settings)
            {
                if (setting.Key is "pair" or "soft" or "grain" or "coarse" or "floats") continue;
                var value = setting.Value;
                if (node.Mirrored && setting.Key is "pos" or "rot")
                {
                    var v = Vector(source, setting.Key);
                    if (node.Mirrored) v = setting.Key == "pos" ? v with { X = -v.X } : new(v.X, -v.Y, -v.Z);
                    value = FormattableString.Invariant($"{v.X},{v.Y},{v.Z}");
                }
                text.Append(' ').Append(setting.Key).Append("=\"").Append(value.Replace("\\", "\\\\").Replace("\"", "\\\"")).Append('"');
            }
            text.Append('\n');
            foreach (var component in source.Components)
            {
                text.Append(' ', depth * 2 + 2).Append("| ").Append(component.Type);
                foreach (var s in component.Settings) text.Append(' ').Append(s.Key).Append("=\"").Append(s.Value.Replace("\\", "\\\\").Replace("\"", "\\\"")).Append('"');
                text.Append('\n');
                foreach (var line in component.Body.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)) text.Append(' ', depth * 2 + 2).Append("> ").Append(line).Append('\n');
            }
            if (number == 0 && !bends) text.Append("  | MeshRenderer mesh=").Append(meshPath).Append('\n');
            for (int i = number + 1; i < nodes.Count; i++) if (nodes[i].Parent == number) Write(i, depth + 1);
            if (number == 0 && bends) text.Append("  msh | SkinnedMeshRenderer mesh=").Append(meshPath).Append('\n');
        }
    }
}
