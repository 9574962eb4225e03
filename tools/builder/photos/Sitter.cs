using System.Numerics;
using Mossbell.Clay;
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>A model that sits for its pictures: sculpted once, posed by the game's own motions.</summary>
public sealed class Sitter
{
    /// <summary>There is one world at a time, as in the game.</summary>
    static readonly Lock world = new();

    readonly Template nodes;

    public Mesh Mesh { get; }
    /// <summary>The joints' matrices before any motion.</summary>
    public Matrix4x4[] AtRest { get; }

    public Sitter(TemplateNode model)
    {
        (Mesh, var text) = Sculptor.MakeForPictures(model);
        nodes = new Template(model.Name, TemplateNode.Parse(text, model.File));
        AtRest = Pose([]);
    }

    /// <summary>The joints' matrices at a time of each motion, one motion over the other.</summary>
    /// <exception cref="FormatException">When a motion moves what the model lacks.</exception>
    public Matrix4x4[] Pose(IEnumerable<(Clip Clip, float Time)> motions)
    {
        var pose = new Matrix4x4[Mesh.Joints.Length];
        string? missing = null;
        void Listen(LogLevel level, string message) { if (level == LogLevel.Error) missing = message; }
        lock (world)
        {
            World.Begin();
            Log.Written += Listen;
            try
            {
                var root = nodes.Instantiate();
                foreach (var (clip, time) in motions)
                {
                    var animator = root.Add<Animator>();
                    animator.States = new([clip]);
                    animator.Play(clip.Name, 0);
                    animator.Advance(clip.Wrap == WrapMode.Loop ? time : MathF.Min(time, clip.Length * 0.999f));
                }
                var renderer = root.Add<SkinnedMeshRenderer>();
                (renderer.Mesh, renderer.Root) = (Mesh, root);
                renderer.Pose(pose);
            }
            finally { Log.Written -= Listen; }
        }
        return missing is null ? pose : throw new FormatException(missing);
    }
}
