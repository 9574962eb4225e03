using System.Numerics;
using System.Text;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>
/// Turns a model's text into its mesh and the template that the game instantiates. <see cref="Lump"/> tells how clay is
/// written, <see cref="Part"/> what nodes can say. The model's first line may set "soft" and "blur" for all clay, "grain",
/// the size of the smallest thing that soft clay shows, "coarse=2" for fewer triangles, and "floats" for what casts no
/// shade on the ground below it.
/// </summary>
public static class Sculptor
{
    /// <summary>What a model says to the sculptor alone.</summary>
    static readonly HashSet<string> ours = ["soft", "blur", "grain", "coarse", "floats"];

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
        return (kiln.Bake(fine, 1, kiln.Bake(coarse, 0.5f, null)), Template(plan.Nodes, meshPath, plan.Bends));
    }

    static List<(Sculpture Part, Surface Surface)> Soft(Plan plan) =>
        [.. plan.Sculpture.SoftParts().Select(part => (part, Surface.Of(part, plan.Grain).CutByLook(part.LookAt)))];

    /// <summary>The same model with all its triangles, for pictures from near, and its nodes alone.</summary>
    public static (Mesh Mesh, string Nodes) MakeForPictures(TemplateNode model)
    {
        var plan = new Plan(model);
        var mesh = new Kiln(plan, model.Name).Bake(Soft(plan), 3, null);
        return (mesh, Template(plan.Nodes, null, plan.Bends));
    }

    /// <summary>The model's nodes without their clay, their components, and a renderer for the mesh; without a mesh the nodes alone.</summary>
    static string Template(List<Plan.Node> nodes, string? meshPath, bool bends)
    {
        var text = new StringBuilder();
        WritePart(0, 0);
        return text.ToString();

        void Write(Setting setting) => text.Append(' ').Append(setting.Key).Append("=\"").Append(setting.Value.Replace("\\", "\\\\").Replace("\"", "\\\"")).Append('"');

        void WritePart(int number, int depth)
        {
            var part = nodes[number].Part;
            text.Append(' ', depth * 2).Append(part.Name);
            foreach (var setting in part.Settings)
                if (!ours.Contains(setting.Key)) Write(setting);
            text.Append('\n');
            // What the model says of its own renderer, as "castsShadow=no", joins the mesh.
            bool shows = number == 0 && !bends && meshPath is not null;
            if (meshPath is not null) foreach (var component in part.Source.Components)
            {
                text.Append(' ', depth * 2 + 2).Append("| ").Append(component.Type);
                foreach (var setting in component.Settings) Write(setting);
                if (shows && component.Type.Equals(nameof(MeshRenderer), StringComparison.OrdinalIgnoreCase)) { text.Append(" mesh=").Append(meshPath); shows = false; }
                text.Append('\n');
                foreach (var line in component.Body.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)) text.Append(' ', depth * 2 + 2).Append("> ").Append(line).Append('\n');
            }
            if (shows) text.Append("  | MeshRenderer mesh=").Append(meshPath).Append('\n');
            for (int i = number + 1; i < nodes.Count; i++) if (nodes[i].Parent == number) WritePart(i, depth + 1);
            if (number == 0 && bends && meshPath is not null) text.Append("  msh | SkinnedMeshRenderer mesh=").Append(meshPath).Append('\n');
        }
    }
}
