using System.Numerics;

namespace Mossbell.Engine;

/// <summary>What stands in the way of people: the meshes below an object, from their shins to their heads.</summary>
static class Obstacles
{
    const float Low = 0.25f, High = 1.2f;

    /// <summary>Points on them, seen from above, no farther apart than a cell.</summary>
    public static IEnumerable<Vector2> Below(SceneObject root, Matrix4x4 toArea, float cell)
    {
        foreach (var renderer in root.GetAllBelow<Renderer>())
        {
            if (renderer.Mesh is not { } mesh) continue;
            var matrix = renderer.Transform.Matrix * toArea;
            for (int i = 0; i < mesh.Indices.Length; i++)
            {
                var from = Vector3.Transform(mesh.Vertices[mesh.Indices[i]].Position, matrix);
                var to = Vector3.Transform(mesh.Vertices[mesh.Indices[i % 3 == 2 ? i - 2 : i + 1]].Position, matrix);
                if (MathF.Max(from.Y, to.Y) < Low || MathF.Min(from.Y, to.Y) > High) continue;
                int steps = 1 + (int)(Vector3.Distance(from, to) / cell);
                for (int step = 0; step <= steps; step++)
                {
                    var point = Vector3.Lerp(from, to, (float)step / steps);
                    if (point.Y is > Low and < High) yield return new(point.X, point.Z);
                }
            }
        }
    }
}
