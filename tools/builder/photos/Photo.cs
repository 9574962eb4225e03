using System.Numerics;

namespace Mossbell.Builder;

/// <summary>How a model is shown.</summary>
/// <param name="Turn">Degrees to the side; 0 shows the face.</param>
/// <param name="Tilt">Degrees from above.</param>
/// <param name="Crop">"full", "head" or "bust": the head with as much of the body as there is room for.</param>
/// <param name="Margin">Free room at the edges, as a part of the picture.</param>
public sealed record Photo(float Turn = 0, float Tilt = 8, string Crop = "full", float Margin = 0.03f)
{
    /// <summary>Takes the picture: red, green, blue and opacity bytes, already multiplied.</summary>
    public byte[] Take(Sitter sitter, Matrix4x4[] pose, int width, int height)
    {
        var turn = Matrix4x4.CreateRotationY((180 + Turn) * MathF.PI / 180) * Matrix4x4.CreateRotationX(-Tilt * MathF.PI / 180);
        var room = new Darkroom(sitter.Mesh, pose, turn);
        var (low, high) = room.Bounds(static _ => true);
        float distance = (high - low).Length() * 5;
        (low, high) = room.Bounds(Crop == "full" ? static _ => true : IsHead(sitter.Mesh), distance);

        var (size, free) = (high - low, new Vector2(width, height) * (1 - Margin * 2));
        float scale = Crop == "bust" ? MathF.Min(free.X / size.X, free.Y * 0.8f / size.Y) : MathF.Min(free.X / size.X, free.Y / size.Y);
        var corner = new Vector2(low.X + high.X, low.Y + high.Y) / 2 + new Vector2(-width, height) / (2 * scale);
        if (Crop == "bust") corner.Y = high.Y + height * Margin / scale;
        return room.Print(width, height, corner, scale, distance);
    }

    static Func<int, bool> IsHead(Engine.Mesh mesh)
    {
        var head = Array.ConvertAll(mesh.Joints, static j => j.Node.EndsWith("/Head", StringComparison.Ordinal) || j.Node.Contains("/Head/"));
        return Array.Exists(head, static h => h) ? i => head[i] : static _ => true;
    }
}
