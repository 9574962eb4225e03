using System.Numerics;

namespace Mossbell.Engine;

/// <summary>The window's picture in device pixels, and the largest 16:9 area in its middle that the game fills.</summary>
public static class Screen
{
    public const float Aspect = 16f / 9f;

    public static int Width { get; private set; } = 1440;
    public static int Height { get; private set; } = 810;
    /// <summary>Grows when the window changes its size.</summary>
    public static int Version { get; private set; }

    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width == Width && height == Height)) return;
        Width = width; Height = height;
        Version++;
    }

    /// <summary>The world is drawn at no more than so many lines; canvases always at the window's own size.</summary>
    public static int MostLines { get; set; } = 810;

    /// <summary>The size at which the world is drawn.</summary>
    public static (int Width, int Height) WorldSize
    {
        get
        {
            float scale = MathF.Min(1, (float)MostLines / Height);
            return ((int)(Width * scale), (int)(Height * scale));
        }
    }

    /// <summary>In fractions of the window, from its lower left corner.</summary>
    public static Viewport GameArea => Viewport.Fit(Width, Height, Aspect);
}

/// <summary>A part of a picture in fractions, from its lower left corner.</summary>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Full = new(0, 0, 1, 1);

    /// <summary>The largest centred part of a width and height that has the given aspect.</summary>
    public static Viewport Fit(float width, float height, float aspect)
    {
        float ratio = width / height / aspect;
        return ratio < 1 ? new(0, (1 - ratio) / 2, 1, ratio) : new((1 - 1 / ratio) / 2, 0, 1 / ratio, 1);
    }

    public Vector2 Min => new(X, Y);
    public Vector2 Size => new(Width, Height);
}
