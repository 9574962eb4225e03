/*
 * Joins the surfaces of a plan into one indexed mesh. The constructor gathers the materials and
 * numbers the nodes that need a joint, and each call of Bake uses both unchanged, so all levels of
 * detail share joints and parts. Bake feeds soft surfaces, then the lumps shaped by Beads, then
 * leaves to Take, which settles the winding and has Corner add or reuse vertices in one shared
 * list. At the end the indices of each material are laid one after another.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Clay;

/// <summary>Bakes surfaces into a mesh: colours, light in the folds, and the nodes that bend it.</summary>
sealed class Kiln
{
    const int MostJoints = 48;
    const float SharpEdge = 0.76f; // cosine: where a face turns further from the shape's own slope, it is flat
    const float TooSmall = 0.028f; // of the whole: what nobody sees from afar

    readonly Plan plan;
    readonly string name;
    readonly Sculpture sculpture;
    readonly MeshJoint[] joints;
    /// <summary>
    /// From a node's number to its joint's, or -1 where the node has none.
    /// </summary>
    readonly int[] jointOf;
    readonly SortedSet<string> materials = new(StringComparer.Ordinal);

    public Kiln(Plan plan, string name)
    {
        (this.plan, this.name, sculpture) = (plan, name, plan.Sculpture);
        jointOf = new int[plan.Nodes.Count];
        Array.Fill(jointOf, -1);
        var found = new List<MeshJoint>();
        foreach (var lump in sculpture.All)
        {
            // Taken before the checks below: a second lump on a node gets no new joint, but may
            // bring a new material.
            materials.Add(lump.Material);
            if (!plan.Bends || lump.Use != LumpUse.Add || jointOf[lump.Node] >= 0) continue;
            var node = plan.Nodes[lump.Node];
            if (found.Count == MostJoints) throw new TextMistake($"Only {MostJoints} nodes can have clay.", node.Part.Source.File, node.Part.Source.Row);
            jointOf[lump.Node] = found.Count;
            Matrix4x4.Invert(node.Place, out var back);
            found.Add(new(node.Path, back));
        }
        joints = [.. found];
    }

    /// <param name="detail">1 for the fine mesh, less for the coarse one, more for pictures.</param>
    public Mesh Bake(List<(Sculpture Part, Surface Surface)> soft, float detail, Mesh? coarse)
    {
        var vertices = new List<MeshVertex>();
        // All levels of a mesh have the same parts in the same order.
        var parts = new SortedDictionary<string, List<ushort>>(materials.ToDictionary(static m => m, static _ => new List<ushort>()), StringComparer.Ordinal);

        foreach (var (part, surface) in soft) Take(surface, p => Sculpture.Slope(part.Distance, p, plan.Grain * 0.3f),
            (p, look) => look.Blur > 0 ? part.BlurredColor(p) : look.ColorAt(p),
            p =>
            {
                var (first, second, share) = part.NodesAt(p);
                // The low bytes hold two joints, the high ones their weights, which add up to 255:
                // a share of 0.8 gives 204 and 51.
                uint weight = (uint)MathF.Round(share * 255);
                return (uint)jointOf[first] | (uint)jointOf[second] << 8 | weight << 16 | 255 - weight << 24;
            });
        foreach (var lump in sculpture.Hard)
        {
            if (detail < 1 && (lump.Bounds.Reach < TooSmall * plan.Size || plan.Nodes[lump.Node].Hidden)) continue;
            // Detail counts squared: half the detail allows four times the error, twice the detail
            // a quarter.
            float error = plan.Size * 0.0028f * plan.Coarse / (detail * detail);
            var bead = Beads.Make(lump, plan.Nodes[lump.Node].Hidden ? error * 2 : error); // faces shown for a moment
            if (sculpture.IsPainted(lump)) bead = bead.CutByLook(p => sculpture.Painted(p, lump));
            Take(bead, lump.NormalAt, static (p, look) => look.ColorAt(p), _ => JointOf(lump), lump.Shape is Box or Cone or Hexagon);
        }
        foreach (var (part, _) in soft) foreach (var lump in part.All) GrowLeaves(lump, part);
        foreach (var lump in sculpture.Hard) GrowLeaves(lump, null);

        // A single joint with the full weight of 255; a node without one, at -1, falls back to
        // joint 0.
        uint JointOf(Lump lump) => (uint)Math.Max(jointOf[lump.Node], 0) | 255u << 16;

        void GrowLeaves(Lump lump, Sculpture? part)
        {
            if (lump.Leaves == 0) return;
            Func<Vector3, float> distance = part is null ? lump.Distance : part.Distance;
            Take(Leaves.Make(lump, distance, detail), p => Sculpture.Slope(distance, p, plan.Grain), (p, _) => Leaves.ColorAt(lump, distance(p), p), _ => JointOf(lump));
        }

        void Take(Surface surface, Func<Vector3, Vector3> normalAt, Func<Vector3, Lump, Vector3> colorAt, Func<Vector3, uint> jointsAt, bool crisp = false)
        {
            var normals = surface.Points.ConvertAll(p => normalAt(p));
            // A surface is closed and turned one way; which way shows in the sum.
            float outwards = 0;
            for (int i = 0; i < surface.Triangles.Count; i += 3)
            {
                var (a, b, c) = (surface.Points[surface.Triangles[i]], surface.Points[surface.Triangles[i + 1]], surface.Points[surface.Triangles[i + 2]]);
                // Larger triangles weigh more, as the cross product grows with the area, so a few
                // odd normals hardly sway the sum. Below zero, b and c change places in every
                // triangle.
                outwards += Vector3.Dot(Vector3.Cross(b - a, c - a), normals[surface.Triangles[i]]);
            }
            // Where colours meet, a point has a corner for each; and so it has at a sharp edge.
            var known = new Dictionary<(int, Vector3, (Vector3, Vector3?, string, Shape?)), ushort>();
            for (int i = 0; i < surface.Triangles.Count; i += 3)
            {
                var look = surface.Looks[i / 3];
                var (a, b, c) = (surface.Triangles[i], surface.Triangles[i + 1], surface.Triangles[i + 2]);
                if (outwards < 0) (b, c) = (c, b);
                var face = crisp ? Vector3.Cross(surface.Points[b] - surface.Points[a], surface.Points[c] - surface.Points[a]) : Vector3.Zero;
                // A triangle without area keeps the slope's normals, as normalizing zero would
                // give NaN.
                if (face != Vector3.Zero) face = Vector3.Normalize(face);
                parts[look.Material].AddRange([Corner(a, face, look), Corner(b, face, look), Corner(c, face, look)]);
            }

            ushort Corner(int point, Vector3 face, Lump look)
            {
                // Beyond about 40 degrees the face's own normal wins, and as the normal is part of
                // the key in known, the point gets a vertex for each such direction.
                var normal = face != Vector3.Zero && Vector3.Dot(face, normals[point]) < SharpEdge ? face : normals[point];
                if (known.TryGetValue((point, normal, look.Look), out ushort number)) return number;
                // Indices are ushort and count through all surfaces of the mesh, so 65535 vertices
                // are the most.
                if (vertices.Count >= ushort.MaxValue) throw new TextMistake("The model has too many corners: make its grain coarser.", name, 1);
                var p = surface.Points[point];
                var color = colorAt(p, look);
                // Without joints jointsAt isn't called: jointOf holds only -1 then, which would
                // spoil the bytes packed for soft surfaces.
                vertices.Add(new MeshVertex
                {
                    Position = p, Normal = MeshVertex.PackNormal(normal, look.Open ? 1 : sculpture.Openness(p, normal, plan.OnGround, 0.22f)),
                    Color = new Color(color.X, color.Y, color.Z).Packed, Joints = joints.Length > 0 ? jointsAt(p) : 255u << 16,
                });
                return known[(point, normal, look.Look)] = (ushort)(vertices.Count - 1);
            }
        }

        var all = new List<ushort>();
        var ranges = new List<MeshPart>();
        // A material without triangles in this level still gets a range, of length 0, which keeps
        // the parts alike in all levels.
        foreach (var (material, indices) in parts) { ranges.Add(new(material, all.Count, indices.Count)); all.AddRange(indices); }
        return new Mesh { Name = name, Vertices = [.. vertices], Indices = [.. all], Parts = [.. ranges], Joints = joints, Coarse = coarse };
    }
}
