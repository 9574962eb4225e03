namespace Mossbell.Engine;

/// <summary>Where a letter's picture is, and how it lies about the pen; all in pixels, y downwards.</summary>
public readonly record struct Glyph(int X, int Y, int Width, int Height, int OffsetX, int OffsetY);

/// <summary>One texture with every letter that was shown lately, each in the sizes in which it was shown.</summary>
public static class GlyphSheet
{
    const int Side = 2048, Gap = 1;

    static readonly Dictionary<(Typeface Face, int Letter, int Pixels, int Outline), Glyph> glyphs = [];
    static int penX, penY, rowHeight;

    public static Texture Texture { get; private set; } = New();

    static Texture New() => new("Letters", Side, Side, new byte[Side * Side * 4]);

    /// <param name="outline">Pixels by which the letter is fattened, for the line around it.</param>
    public static Glyph Get(Typeface face, int letter, int pixels, int outline = 0)
    {
        if (glyphs.TryGetValue((face, letter, pixels, outline), out var known)) return known;
        var drawn = face.Draw(letter, pixels, out int w, out int h, out int x, out int y);
        if (outline > 0 && drawn.Length > 0)
        {
            drawn = Fatten(drawn, w, h, outline);
            (w, h, x, y) = (w + outline * 2, h + outline * 2, x - outline, y - outline);
        }
        var (atX, atY) = Place(w, h);
        for (int row = 0; row < h; row++)
            for (int column = 0; column < w; column++)
                Texture.Pixels.AsSpan(((atY + row) * Side + atX + column) * 4, 4).Fill(drawn[row * w + column]);
        if (h > 0) Texture.ChangedRows(atY, h);
        return glyphs[(face, letter, pixels, outline)] = new(atX, atY, w, h, x, y);
    }

    static (int X, int Y) Place(int width, int height)
    {
        if (penX + width + Gap > Side) { penX = 0; penY += rowHeight + Gap; rowHeight = 0; }
        if (penY + height + Gap > Side)
        {
            // Full: begin a new sheet. What this picture has already taken from the old one stays whole.
            glyphs.Clear();
            (penX, penY, rowHeight) = (0, 0, 0);
            Texture = New();
        }
        var at = (penX, penY);
        penX += width + Gap;
        rowHeight = Math.Max(rowHeight, height);
        return at;
    }

    /// <summary>Each pixel takes the greatest of those within a circle.</summary>
    static byte[] Fatten(byte[] source, int width, int height, int by)
    {
        int wide = width + by * 2, high = height + by * 2;
        var result = new byte[wide * high];
        for (int dy = -by; dy <= by; dy++)
            for (int dx = -by; dx <= by; dx++)
            {
                float reach = by + 0.5f - MathF.Sqrt(dx * dx + dy * dy);
                if (reach <= 0) continue;
                float strength = MathF.Min(1, reach);
                for (int y = 0; y < height; y++)
                    for (int x = 0; x < width; x++)
                    {
                        ref byte to = ref result[(y + by + dy) * wide + x + by + dx];
                        byte value = (byte)(source[y * width + x] * strength);
                        if (value > to) to = value;
                    }
            }
        return result;
    }
}
