/*
 * Turns short clay descriptions into meshes and measures the result: closed surfaces, colours,
 * places, mirrored pairs and hidden parts. Nearly all tests go through Sculpt, which parses the
 * text and returns the mesh together with the template of the nodes that remain. They pick out
 * parts by vertex colour, so each part under test has a colour of its own. The last test also
 * builds a small scene to pose the mesh.
 */
using System.Numerics;
using Mossbell.Clay;

namespace Mossbell.Tests;

public class SculptorTests : Stage
{
    static (Mesh Mesh, string Template) Sculpt(string text) => Sculptor.Make(TemplateNode.Parse(text, "Test.model"), "Test_mesh");

    const string Face = """
        Head
          * ball r=0.5 color=#f0a060
          * ball at=0.3,0,0.2 r=0.35 color=#ffffff soft=0.08
          * ball at=-0.2,0.1,0 r=0.12 color=#4040a0 paint stick
        """;

    [Fact]
    public void Each_level_of_a_mesh_is_closed_and_turned_outwards()
    {
        var fine = Sculpt(Face).Mesh;
        // The coarse level keeps at least 20 triangles (60 indices) and at most half of the fine
        // ones.
        Assert.InRange(fine.Coarse!.Indices.Length, 60, fine.Indices.Length / 2);
        foreach (var mesh in (Mesh[])[fine, fine.Coarse])
        {
            // By their places, since a point has a corner for each colour that meets there.
            var edges = new Dictionary<(Vector3, Vector3), int>();
            // The sum of a · (b × c) is six times the signed volume. Only its sign is used: it
            // turns negative when the triangles face inwards.
            float volume = 0;
            for (int i = 0; i < mesh.Indices.Length; i += 3)
            {
                Vector3 a = At(i), b = At(i + 1), c = At(i + 2);
                volume += Vector3.Dot(a, Vector3.Cross(b, c));
                foreach (var edge in ((Vector3, Vector3)[])[(a, b), (b, c), (c, a)]) edges[edge] = edges.GetValueOrDefault(edge) + 1;
            }
            // In a closed surface each edge is shared by two triangles that run along it in
            // opposite directions. A hole leaves the reverse at 0, a flipped or doubled triangle
            // gives 2. Places are compared exactly, so even a tiny gap fails.
            Assert.All(edges, e => Assert.Equal((1, 1), (e.Value, edges.GetValueOrDefault((e.Key.Item2, e.Key.Item1)))));
            Assert.True(volume > 0, "clockwise is the front");
            Vector3 At(int i) => mesh.Vertices[mesh.Indices[i]].Position;
        }
    }

    [Fact]
    public void Colours_meet_in_a_crisp_border()
    {
        var mesh = Sculpt(Face).Mesh;
        // Three balls give three colours and no mixtures, even where soft=0.08 blends the shapes.
        Assert.Equal(3, mesh.Vertices.Select(static v => v.Color).Distinct().Count());
        // One colour for each triangle keeps the border on the edges; mixed corners would shade
        // from one colour to the other.
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            Assert.True(mesh.Vertices[mesh.Indices[i]].Color == mesh.Vertices[mesh.Indices[i + 1]].Color && mesh.Vertices[mesh.Indices[i]].Color == mesh.Vertices[mesh.Indices[i + 2]].Color);
    }

    [Theory]
    [InlineData("stick", 0, 0, 0.5f)]
    [InlineData("stick=back", 0, 0, -0.5f)]
    [InlineData("stick=up", 0, 0.5f, 0)]
    public void What_sticks_lies_on_the_surface(string stick, float x, float y, float z)
    {
        // The small ball has no place of its own, so stick alone carries it from the centre to the
        // surface, at the distance 0.5.
        var mesh = Sculpt($"Ball\n  * ball r=0.5 color=white\n  * ball r=0.02 color=black {stick}").Mesh;
        var button = mesh.Vertices.Where(static v => v.Color == Color.Black.Packed).Select(static v => v.Position).ToList();
        // Assert.All passes on an empty list, so the button must be shown to exist first.
        Assert.NotEmpty(button);
        // The ball's radius 0.02 plus 0.01 of leeway.
        Assert.All(button, p => Assert.InRange(Vector3.Distance(p, new(x, y, z)), 0, 0.03f));
    }

    [Fact]
    public void A_pair_is_mirrored_and_its_right_side_can_have_more()
    {
        var (mesh, template) = Sculpt("""
            Figure
              * ball r=0.2
              ArmL pair pos=0.5,0,0 rot=0,0,20
                HandL pos=0.1,0,0
                  * ball r=0.1 color=white hard
              ArmR
                HandR
                  * ball at=0,0.3,0 r=0.05 color=berry hard
              Badge still pos=0,0.4,0 scale=0.5
                * ball r=0.2 color=sun hard
            """);

        // Only nodes with clay that can move get a joint: the arms hold none themselves, and the
        // still Badge goes into the root, whose path is empty. Sorting keeps the order of joints
        // out of the test.
        Assert.Equal(["", "ArmL/HandL", "ArmR/HandR"], mesh.Joints.Select(static j => j.Node).Order(StringComparer.Ordinal));
        Assert.DoesNotContain("Badge", template);
        var (low, high) = Bounds(Color.White);
        Assert.Equal(-low.X, high.X, 2);
        Assert.True(Bounds(Color.Palette["berry"]).High.X < 0, "the right hand's own thing");
        // The badge's scale halves its radius to 0.1, so its top is at 0.4 + 0.1 = 0.5.
        Assert.Equal(0.5f, Bounds(Color.Palette["sun"]).High.Y, 2);

        (Vector3 Low, Vector3 High) Bounds(Color color)
        {
            // Aggregate throws on an empty list, so a colour that is nowhere on the mesh fails the
            // test.
            var points = mesh.Vertices.Where(v => v.Color == color.Packed).Select(static v => v.Position).ToList();
            return (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        }
    }

    [Fact]
    public void Clay_of_a_hidden_node_shrinks_to_nothing_until_it_is_shown()
    {
        var mesh = Sculpt("Head\n  * ball r=0.5\n  Smile hidden\n    * ball at=0,0,0.5 r=0.1 hard").Mesh;
        var root = new SceneObject("Head");
        var smile = new SceneObject("Smile", root);
        var skin = new SceneObject("msh", root).Add<SkinnedMeshRenderer>();
        skin.Mesh = mesh;
        var pose = new Matrix4x4[mesh.Joints.Length];

        smile.SetActive(false);
        skin.Pose(pose);
        // A default matrix is all zeros, not the identity, and draws the joint's clay together
        // into one point. The root comes first and stays as it is.
        Assert.Equal([false, true], mesh.Joints.Select((j, i) => pose[i] == default).ToArray());
        smile.SetActive(true);
        // The same array is filled again, so the bone of the shown node must replace its zeros.
        skin.Pose(pose);
        Assert.All(pose, static bone => Assert.NotEqual(default, bone));
    }
}
