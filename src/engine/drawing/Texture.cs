using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// A picture of red, green, blue and opacity bytes, first row at the top; the colours are already multiplied by the
/// opacity. The renderer keeps a copy and asks for <see cref="Version"/>.
/// </summary>
public class Texture(string name, int width, int height, byte[] pixels)
{
    static int lastId;
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public string Name { get; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;
    public byte[] Pixels { get; } = pixels;
    public int Version { get; private set; } = 1;
    /// <summary>Drawn side by side without end, instead of stopping at its edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>The rows that changed since the renderer last took them: from, up to but without.</summary>
    public (int From, int To) Rows { get; private set; } = (0, height);

    public void Changed() => ChangedRows(0, Height);

    public void ChangedRows(int from, int count)
    {
        Rows = Rows.To == Rows.From ? (from, from + count) : (Math.Min(Rows.From, from), Math.Max(Rows.To, from + count));
        Version++;
    }

    /// <summary>The renderer has them all.</summary>
    public void Taken() => Rows = (0, 0);

    public static readonly Texture White = new("White", 1, 1, [255, 255, 255, 255]);
}

/// <summary>A texture that cameras draw into. Its pixels live on the graphics card.</summary>
public sealed class RenderTexture(string name, int width, int height) : Texture(name, width, height, []);

/// <summary>A named part of a texture.</summary>
/// <param name="X">From the left, in pixels.</param>
/// <param name="Y">From the top, in pixels.</param>
/// <param name="Border">Left, bottom, right and top edges that keep their size when the sprite is stretched, in pixels.</param>
/// <param name="Density">Pixels for one unit of the canvas.</param>
public sealed record Sprite(string Name, Texture Texture, int X, int Y, int Width, int Height, Vector4 Border, float Density)
{
    /// <summary>In canvas units.</summary>
    public Vector2 Size => new Vector2(Width, Height) / Density;
    public bool HasBorder => Border != Vector4.Zero;

    /// <summary>The sprite's own pixels, without those of its neighbours.</summary>
    public byte[] Pixels()
    {
        var pixels = new byte[Width * Height * 4];
        for (int row = 0; row < Height; row++)
            Texture.Pixels.AsSpan(((Y + row) * Texture.Width + X) * 4, Width * 4).CopyTo(pixels.AsSpan(row * Width * 4));
        return pixels;
    }

    /// <summary>The same with colours that aren't multiplied by the opacity, as other programs want them.</summary>
    public byte[] Straight()
    {
        var pixels = Pixels();
        for (int i = 0; i < pixels.Length; i += 4)
            for (int part = 0; part < 3; part++) pixels[i + part] = (byte)(pixels[i + 3] == 0 ? 0 : Math.Min(255, pixels[i + part] * 255 / pixels[i + 3]));
        return pixels;
    }

    public override string ToString() => Name;
}
