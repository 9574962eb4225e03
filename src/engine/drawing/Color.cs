/*
 * Holds a colour as four floats and turns it into vectors or packed bytes for drawing. Text goes
 * through TryParse, which looks in the palette before it reads hex digits; Parse wraps it and
 * throws where it returns false. Nothing clamps the parts until they are packed.
 */
using System.Globalization;
using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Red, green, blue and opacity from 0 to 1. Written "#f7b84b", "#f7b84b80" or by a name of the palette.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1) : IParsable<Color>
{
    /// <summary>
    /// Must stay above Palette: static fields are set in the order they are written, and Palette
    /// reads these three.
    /// </summary>
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    /// <summary>The house colours, for templates and code alike.</summary>
    public static readonly Dictionary<string, Color> Palette = new()
    {
        ["white"] = White, ["black"] = Black, ["clear"] = Clear,
        ["ink"] = Hex(0x5a4032), ["paper"] = Hex(0xfbf4e4), ["wood"] = Hex(0x8a6144), ["bark"] = Hex(0x6b4630),
        ["leaf"] = Hex(0x7cb85c), ["moss"] = Hex(0x4f7f52), ["sky"] = Hex(0x9ed1f2), ["water"] = Hex(0x5aaee0),
        ["berry"] = Hex(0xe2574c), ["sun"] = Hex(0xf7b84b), ["petal"] = Hex(0xf2a9b8), ["night"] = Hex(0x35406b), ["stone"] = Hex(0xb9b2a6),
    };

    /// <summary>
    /// Ignores the top eight bits and leaves opacity at 1.
    /// </summary>
    public static Color Hex(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    public Color WithAlpha(float a) => this with { A = a };
    public Vector4 Vector => new(R, G, B, A);
    public Vector3 Rgb => new(R, G, B);
    /// <summary>Bytes in the order red, green, blue, opacity.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;
    /// <summary>
    /// Adding a half rounds to the nearest byte instead of down: 0.5 gives 127.5, then 128.
    /// </summary>
    static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// t isn't clamped, so values outside 0 to 1 overshoot the ends.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    public static bool TryParse(string? text, IFormatProvider? provider, out Color color)
    {
        color = White;
        if (text is null) return false;
        if (Palette.TryGetValue(text, out color)) return true;
        // The length is checked first, so text[0] is never read from an empty string.
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, null, out uint value)) return false;
        // With nine characters the lowest byte is opacity: "#f7b84b80" splits into f7b84b and 80,
        // which is 128 / 255, about 0.5.
        color = text.Length == 7 ? Hex(value) : Hex(value >> 8).WithAlpha((value & 255) / 255f);
        return true;
    }
}
