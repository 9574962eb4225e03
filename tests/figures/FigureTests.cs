/*
 * Loads each model from the built content and checks that it has the nodes asked for by name and
 * that none of its clips pushes the mesh below the floor. Everybody lists the models from the
 * source folder and turns each file into the path that Resources.Load takes; both theories run
 * once for each path. The constructor opens the built content, so a model must have been built
 * before it is tested here.
 */
using System.Numerics;

namespace Mossbell.Tests;

/// <summary>All figures, monsters and spirits as the game gets them.</summary>
public class FigureTests : Stage
{
    public FigureTests() => Resources.Open(Repository.BuiltContent);

    public static TheoryData<string> Everybody
    {
        get
        {
            // Files whose names don't begin with a capital are passed over.
            // Content/Models/Figures/Ann.model would become "Models/Figures/Ann", with forward
            // slashes on every system.
            var all = new TheoryData<string>();
            foreach (var folder in (string[])["Figures", "Monsters", "Spirits"])
                foreach (var file in Directory.EnumerateFiles(Path.Combine(Repository.Root, "content/Models", folder), "*.model", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                    if (char.IsUpper(Path.GetFileName(file)[0])) all.Add(Path.GetRelativePath(Path.Combine(Repository.Root, "content"), file).Replace('\\', '/')[..^".model".Length]);
            return all;
        }
    }

    /// <summary>Effects, balloons and shadows hang on these; faces are made with the others.</summary>
    [Theory, MemberData(nameof(Everybody))]
    public void It_has_the_nodes_that_others_look_for(string path)
    {
        var figure = Resources.Load<Template>(path)!.Instantiate();
        // These must be at exactly this place below Reference, while the parts of the face may be
        // at any depth.
        foreach (var name in (string[])["EP_01", "EP_02", "EP_03", "EP_04", "Hips", "Middle", "R_weapon_loc", "Shadow_loc", "Top", "Top_Fix"])
            Assert.True(figure.Find("Reference/" + name) is not null, name);
        foreach (var name in (string[])["Eyes", "EyesHappy", "EyesShut", "Mouth", "MouthOpen", "MouthO", "MouthSad", "BrowL", "BrowR"])
            Assert.True(figure.FindDeep(name) is not null, name);
    }

    [Theory, MemberData(nameof(Everybody))]
    public void No_motion_sinks_into_the_floor(string path)
    {
        var figure = Resources.Load<Template>(path)!.Instantiate();
        var player = figure.Get<ClipPlayer>()!;
        var skin = figure.GetAllBelow<SkinnedMeshRenderer>(true).Single();
        var bones = new Matrix4x4[skin.Mesh!.Joints.Length];
        // Both are measured before a clip is played, as playing moves the bones.
        float height = figure.Find("Reference/Top")!.Transform.Position.Y, atRest = Lowest();
        var sunk = new List<string>();
        foreach (var clip in player.States.Select(static s => s.Clip).ToArray())
            for (int moment = 0; moment <= 8; moment++)
            {
                // Nine moments are looked at, from the start to just before the end, which the
                // factor 0.999 keeps out of reach. With a speed of 0 the step poses the figure
                // without moving the time on.
                player.Play(clip.Name);
                (player[clip.Name]!.Time, player[clip.Name]!.Speed) = (clip.Length * moment / 8 * 0.999f, 0);
                Step();
                // A figure may sink by 6 % of its height below the floor, or below its lowest
                // point at rest if that is deeper. At a height of 2 and a rest at 0 the limit is
                // -0.12.
                if (Lowest() is var lowest && lowest < MathF.Min(atRest, 0) - 0.06f * height) sunk.Add($"{clip.Name} at {moment}/8: {lowest:F2}");
            }
        Assert.Empty(sunk);

        float Lowest()
        {
            skin.Pose(bones);
            float lowest = float.MaxValue;
            foreach (var v in skin.Mesh!.Vertices)
            {
                // Joints packs two bones into one number: their places in the two low bytes, their
                // weights from 0 to 255 in the two high ones. 0x00FF0003 is bone 3 alone.
                var bone = bones[v.Joints & 255] * ((v.Joints >> 16 & 255) / 255f) + bones[v.Joints >> 8 & 255] * ((v.Joints >> 24) / 255f);
                // A matrix of zeros would put the vertex at height 0 wherever it belongs, so it is
                // left out.
                if (bone != default) lowest = MathF.Min(lowest, Vector3.Transform(v.Position, bone).Y);
            }
            return lowest;
        }
    }
}
