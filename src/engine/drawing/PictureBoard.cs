using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// Shows a sprite on a flat board in the scene, upright and towards +z. The board's texture is that sprite alone, so that
/// offsets count in parts of it: of several frames one is seen, at first that in the lower left corner.
/// </summary>
public sealed class PictureBoard : Component
{
    public Sprite? Sprite { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;
    /// <summary>How many frames lie side by side, and one above the other.</summary>
    public Vector2 Frames { get; set; } = Vector2.One;
    public bool Round { get; set; }

    protected internal override void OnCreate()
    {
        if (Sprite is null) return;
        var material = new Material("Picture") { MainTexture = new Texture(Sprite.Name, Sprite.Width, Sprite.Height, Sprite.Pixels()) };
        Object.Add(new MeshRenderer { Mesh = Board(), SharedMaterials = [material], CastsShadow = false });
    }

    Mesh Board()
    {
        const int Corners = 20;
        // Clockwise, as seen from the front.
        Vector2[] outline = Round
            ? [.. Enumerable.Range(0, Corners).Select(static i => i * MathF.Tau / Corners).Select(static turn => new Vector2(0.5f) + 0.49f * new Vector2(MathF.Sin(turn), MathF.Cos(turn)))]
            : [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        ushort[] fan = [.. Enumerable.Range(1, outline.Length - 2).SelectMany(static i => (ushort[])[0, (ushort)i, (ushort)(i + 1)])];
        return new()
        {
            Name = Sprite!.Name, Indices = fan, Parts = [new("Picture", 0, fan.Length)],
            Vertices = Array.ConvertAll(outline, corner => new MeshVertex
            {
                // Seen from +z, what is left in the picture lies at +x.
                Position = new((0.5f - corner.X) * Size.X, (corner.Y - 0.5f) * Size.Y, 0),
                Normal = MeshVertex.PackNormal(Vector3.UnitZ), Color = uint.MaxValue, Uv = corner / Frames, Joints = 255u << 16,
            }),
        };
    }
}
