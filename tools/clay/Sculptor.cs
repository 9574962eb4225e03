using System.Numerics;
using System.Text;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>Turns a model's text into its mesh and the template that the game instantiates.</summary>
public static class Sculptor
{
    /// <param name="model">The whole text, pieces in their places.</param>
    /// <param name="meshPath">Where the mesh will lie; the template names it.</param>
    public static (Mesh Mesh, string Template) Make(TemplateNode model, string meshPath)
    {
        var plan = new Plan(model);
        var kiln = new Kiln(plan, meshPath);
        var soft = Soft(plan).Select(static s => (s.Part, Simplify: new Simplify(s.Surface))).ToList();
        // One after the other: the coarse surface goes on where the fine one stops.
        var fine = soft.ConvertAll(s => (s.Part, s.Simplify.Until(plan.Size * 0.0014f * plan.Coarse)));
        var coarse = soft.ConvertAll(s => (s.Part, s.Simplify.Until(plan.Size * 0.007f * plan.Coarse)));
        return (kiln.Bake(fine, 1, kiln.Bake(coarse, 0.5f, null)), Template(model, plan.Nodes, meshPath, plan.Bends));
    }

    static List<(Sculpture Part, Surface Surface)> Soft(Plan plan) =>
        [.. plan.Sculpture.SoftParts().Select(part => (part, Surface.Of(part, plan.Grain).CutByLook(part.LookAt)))];

    /// <summary>The same model with all its triangles, for pictures from near, and its nodes alone.</summary>
    public static (Mesh Mesh, string Nodes) MakeForPictures(TemplateNode model)
    {
        var plan = new Plan(model);
        var mesh = new Kiln(plan, model.Name).Bake(Soft(plan), 2, null);
        return (mesh, Template(model, plan.Nodes, null, plan.Bends));
    }

    /// <summary>The model's nodes without their clay, their components, and a renderer for the mesh; without a mesh the nodes alone.</summary>
    static string Template(TemplateNode model, List<Plan.Node> nodes, string? meshPath, bool bends)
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
                if (setting.Key is "pair" or "soft" or "blur" or "grain" or "coarse" or "floats" or "still") continue;
                var value = setting.Value;
                if (node.Mirrored && setting.Key is "pos" or "rot")
                {
                    var v = Plan.Vector(source, setting.Key);
                    if (node.Mirrored) v = setting.Key == "pos" ? v with { X = -v.X } : new(v.X, -v.Y, -v.Z);
                    value = FormattableString.Invariant($"{v.X},{v.Y},{v.Z}");
                }
                text.Append(' ').Append(setting.Key).Append("=\"").Append(value.Replace("\\", "\\\\").Replace("\"", "\\\"")).Append('"');
            }
            text.Append('\n');
            if (meshPath is not null) foreach (var component in source.Components)
            {
                text.Append(' ', depth * 2 + 2).Append("| ").Append(component.Type);
                foreach (var s in component.Settings) text.Append(' ').Append(s.Key).Append("=\"").Append(s.Value.Replace("\\", "\\\\").Replace("\"", "\\\"")).Append('"');
                text.Append('\n');
                foreach (var line in component.Body.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)) text.Append(' ', depth * 2 + 2).Append("> ").Append(line).Append('\n');
            }
            if (number == 0 && !bends && meshPath is not null) text.Append("  | MeshRenderer mesh=").Append(meshPath).Append('\n');
            for (int i = number + 1; i < nodes.Count; i++) if (nodes[i].Parent == number) Write(i, depth + 1);
            if (number == 0 && bends && meshPath is not null) text.Append("  msh | SkinnedMeshRenderer mesh=").Append(meshPath).Append('\n');
        }
    }
}
