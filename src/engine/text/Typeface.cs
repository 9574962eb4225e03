using System.Runtime.InteropServices;
using static StbTrueTypeSharp.StbTrueType;

namespace Mossbell.Engine;

/// <summary>A TrueType font: measures letters without a window, and makes their pictures at the size in which they show.</summary>
public sealed unsafe class Typeface
{
    readonly stbtt_fontinfo font;
    readonly Dictionary<int, (int Glyph, float Advance)> letters = [];

    public string Name { get; }
    /// <summary>For a letter one unit high: above the base line, below it, and between two base lines.</summary>
    public float Ascent { get; }
    public float Descent { get; }
    public float LineHeight { get; }

    public Typeface(string name, byte[] bytes)
    {
        Name = name;
        font = CreateFont(bytes, 0) ?? throw new InvalidDataException("This is no TrueType font.");
        int ascent, descent, gap;
        stbtt_GetFontVMetrics(font, &ascent, &descent, &gap);
        float em = stbtt_ScaleForMappingEmToPixels(font, 1);
        (Ascent, Descent, LineHeight) = (ascent * em, -descent * em, (ascent - descent + gap) * em);
    }

    /// <summary>The typefaces that the game is set in.</summary>
    public static Typeface? Body => Resources.Load<Typeface>("Fonts/Body");
    public static Typeface? Heading => Resources.Load<Typeface>("Fonts/Heading");

    /// <summary>How far a letter moves the pen, for a size of one unit.</summary>
    public float Advance(int letter) => Letter(letter).Advance;

    public bool Has(int letter) => Letter(letter).Glyph != 0;

    (int Glyph, float Advance) Letter(int letter)
    {
        if (letters.TryGetValue(letter, out var known)) return known;
        int glyph = stbtt_FindGlyphIndex(font, letter), advance, bearing;
        stbtt_GetGlyphHMetrics(font, glyph, &advance, &bearing);
        return letters[letter] = (glyph, advance * stbtt_ScaleForMappingEmToPixels(font, 1));
    }

    /// <summary>How much of each pixel the letter covers. The offset leads from the pen on the base line to the upper left corner, y downwards.</summary>
    internal byte[] Draw(int letter, float pixels, out int width, out int height, out int offsetX, out int offsetY)
    {
        float scale = stbtt_ScaleForMappingEmToPixels(font, pixels);
        int w, h, x, y;
        byte* drawn = stbtt_GetGlyphBitmap(font, scale, scale, Letter(letter).Glyph, &w, &h, &x, &y);
        (width, height, offsetX, offsetY) = (w, h, x, y);
        if (drawn is null) return [];
        var pixelsOut = new byte[w * h];
        Marshal.Copy((nint)drawn, pixelsOut, 0, pixelsOut.Length);
        stbtt_FreeBitmap(drawn, null);
        return pixelsOut;
    }
}
