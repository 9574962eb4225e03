using System.Numerics;

namespace Mossbell.Builder;

/// <summary>How a model is shown.</summary>
/// <param name="Turn">Degrees to the side; 0 shows the face.</param>
/// <param name="Tilt">Degrees from above.</param>
/// <param name="Crop">"full", "head", or "bust": faces of one size, whatever hats and ears stand out, above as much of the body as there is room for.</param>
/// <param name="Margin">Free room at the edges, as a part of the picture.</param>
public sealed record Photo(float Turn = 0, float Tilt = 8, string Crop = "full", float Margin = 0.03f)
{
    const float FaceSize = 0.55f, MostHat = 0.52f; // parts of a bust's width, and of its height above the eyes

    /// <summary>Takes the picture: red, green, blue and opacity bytes, already multiplied.</summary>
    public byte[] Take(Sitter sitter, Matrix4x4[] pose, int width, int height)
    {
        var turn = Matrix4x4.CreateRotationY((180 + Turn) * MathF.PI / 180) * Matrix4x4.CreateRotationX(-Tilt * MathF.PI / 180);
        var room = new Darkroom(sitter.Mesh, pose, turn);
        // A face keeps its place whatever it says.
        var rest = Crop == "full" ? room : new Darkroom(sitter.Mesh, sitter.AtRest, turn);
        var (near, far) = rest.Bounds(static _ => true);
        float distance = (far - near).Length() * 5;

        var (low, high) = Crop == "full" ? rest.Bounds(static _ => true, distance) : Of("/Head", true);
        var free = new Vector2(width, height) * (1 - Margin * 2);
        float scale = MathF.Min(free.X / (high.X - low.X), free.Y / (high.Y - low.Y));
        var corner = new Vector2(low.X + high.X, low.Y + high.Y) / 2 + new Vector2(-width, height) / (2 * scale);
        if (Crop == "bust")
        {
            var (faceLow, faceHigh) = Of("/Head", false);
            var (eyesLow, eyesHigh) = Of("/Eyes", false);
            scale = MathF.Min(width * FaceSize / MathF.Min(faceHigh.X - faceLow.X, faceHigh.Y - faceLow.Y), height * MostHat / (high.Y - (eyesLow.Y + eyesHigh.Y) / 2));
            corner = new((faceLow.X + faceHigh.X - width / scale) / 2, high.Y + height * Margin / scale);
        }
        return room.Print(width, height, corner, scale, distance);

        (Vector3 Low, Vector3 High) Of(string node, bool below)
        {
            var chosen = Array.ConvertAll(sitter.Mesh.Joints, j => j.Node.EndsWith(node, StringComparison.Ordinal) || below && j.Node.Contains(node + "/", StringComparison.Ordinal));
            return rest.Bounds(Array.Exists(chosen, static c => c) ? i => chosen[i] : static _ => true, distance);
        }
    }
}
