using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Something visible on a canvas.</summary>
public abstract class Graphic : Component
{
    Material? material;

    public Color Color { get; set; } = Color.White;
    /// <summary>A widget that takes no touches lets them through to what lies behind it.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>How the pixels are drawn, when not plainly. Give each image a copy of its own before changing values.</summary>
    public Material? Material { get => material; set => material = value; }

    public RectTransform Rect => Object.Rect!;

    /// <summary>Copies the material the first time, so that changes show on this widget alone.</summary>
    public Material OwnMaterial => hasOwn ? material! : OwnCopy();
    bool hasOwn;
    Material OwnCopy()
    {
        hasOwn = true;
        return material = material?.Copy() ?? new Material(Name, Material.Canvas);
    }

    protected internal abstract void Paint(Painter painter);
}

public enum ImageFill { None, Horizontal, Vertical, Radial }

/// <summary>A sprite: whole, in nine parts when it has a border, or filled by an amount.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }
    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    public bool KeepAspect { get; set; }
    public ImageFill Fill { get; set; }
    /// <summary>From 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;
    /// <summary>Fills from the right, from the top, or against the clock.</summary>
    public bool FillBackwards { get; set; }
    public bool FlipX { get; set; }
    /// <summary>Lays the sprite side by side from the upper left, in its own size.</summary>
    public bool Tiled { get; set; }

    /// <summary>Takes the sprite's own size.</summary>
    public void SetNativeSize() { if (Sprite is { } s) Rect.Size = s.Size; }

    protected internal override void Paint(Painter painter)
    {
        var (min, size) = (Rect.Min, Rect.Size);
        if (Sprite is not { } sprite) { painter.Use(Texture.White, Material); Filled(painter, min, size, Vector2.Zero, Vector2.One); return; }

        painter.Use(sprite.Texture, Material);
        if (KeepAspect && sprite.Width > 0)
        {
            var fit = sprite.Size * MathF.Min(size.X / sprite.Size.X, size.Y / sprite.Size.Y);
            min += (size - fit) / 2;
            size = fit;
        }
        var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        // v counts upwards, rows downwards
        var uvMin = new Vector2(sprite.X, sprite.Texture.Height - sprite.Y - sprite.Height) / texture;
        var uvMax = uvMin + new Vector2(sprite.Width, sprite.Height) / texture;
        if (FlipX) (uvMin.X, uvMax.X) = (uvMax.X, uvMin.X);
        if (Tiled) Tiles(painter, sprite, min, size, uvMin, uvMax);
        else if (sprite.HasBorder && Fill != ImageFill.Radial) NineParts(painter, sprite, min, size, uvMin, uvMax);
        else Filled(painter, min, size, uvMin, uvMax);
    }

    void Tiles(Painter painter, Sprite sprite, Vector2 min, Vector2 size, Vector2 uvMin, Vector2 uvMax)
    {
        for (float top = min.Y + size.Y; top > min.Y + 0.01f; top -= sprite.Size.Y)
            for (float left = min.X; left < min.X + size.X - 0.01f; left += sprite.Size.X)
            {
                var part = Vector2.Min(new Vector2(min.X + size.X - left, top - min.Y) / sprite.Size, Vector2.One);
                painter.Quad(new(left, top - part.Y * sprite.Size.Y), new(left + part.X * sprite.Size.X, top),
                    new(uvMin.X, uvMax.Y - part.Y * (uvMax.Y - uvMin.Y)), new(uvMin.X + part.X * (uvMax.X - uvMin.X), uvMax.Y), Color);
            }
    }

    void NineParts(Painter painter, Sprite sprite, Vector2 min, Vector2 size, Vector2 uvMin, Vector2 uvMax)
    {
        if (Fill == ImageFill.Horizontal) { float w = size.X * FillAmount; if (FillBackwards) min.X += size.X - w; size.X = w; }
        if (Fill == ImageFill.Vertical) { float h = size.Y * FillAmount; if (FillBackwards) min.Y += size.Y - h; size.Y = h; }
        if (size.X <= 0 || size.Y <= 0) return;

        var border = sprite.Border / sprite.Density;
        // Borders shrink together when the rectangle is too small for them.
        float shrink = MathF.Min(1, MathF.Min(size.X / MathF.Max(border.X + border.Z, 0.001f), size.Y / MathF.Max(border.Y + border.W, 0.001f)));
        border *= shrink;
        var uv = (uvMax - uvMin) / new Vector2(sprite.Width, sprite.Height);
        var middle = size - new Vector2(border.X + border.Z, border.Y + border.W);
        ReadOnlySpan<float> x = [min.X, min.X + border.X, min.X + size.X - border.Z, min.X + size.X];
        ReadOnlySpan<float> y = [min.Y, min.Y + border.Y, min.Y + size.Y - border.W, min.Y + size.Y];
        ReadOnlySpan<float> u = [uvMin.X, uvMin.X + sprite.Border.X * uv.X, uvMax.X - sprite.Border.Z * uv.X, uvMax.X];
        ReadOnlySpan<float> v = [uvMin.Y, uvMin.Y + sprite.Border.Y * uv.Y, uvMax.Y - sprite.Border.W * uv.Y, uvMax.Y];
        // What lies between the borders is cut rather than pressed together: pressed, it would smear.
        var cut = Vector2.Max(Vector2.Zero, new Vector2(u[2] - u[1], v[2] - v[1]) - middle * sprite.Density * Vector2.Abs(uv)) / 2;
        for (int j = 0; j < 3; j++)
            for (int i = 0; i < 3; i++)
            {
                if (x[i + 1] <= x[i] || y[j + 1] <= y[j]) continue;
                var inset = new Vector2(i == 1 ? cut.X : 0, j == 1 ? cut.Y : 0);
                painter.Quad(new(x[i], y[j]), new(x[i + 1], y[j + 1]), new Vector2(u[i], v[j]) + inset, new Vector2(u[i + 1], v[j + 1]) - inset, Color);
            }
    }

    void Filled(Painter painter, Vector2 min, Vector2 size, Vector2 uvMin, Vector2 uvMax)
    {
        float amount = Math.Clamp(FillAmount, 0, 1);
        if (Fill == ImageFill.None) amount = 1;
        if (amount <= 0) return;
        if (Fill == ImageFill.Radial && amount < 1) { Radial(painter, min, size, uvMin, uvMax, amount); return; }
        Vector2 from = Vector2.Zero, to = Vector2.One;
        if (Fill == ImageFill.Horizontal) { if (FillBackwards) from.X = 1 - amount; else to.X = amount; }
        if (Fill == ImageFill.Vertical) { if (FillBackwards) from.Y = 1 - amount; else to.Y = amount; }
        painter.Quad(min + size * from, min + size * to, uvMin + (uvMax - uvMin) * from, uvMin + (uvMax - uvMin) * to, Color);
    }

    /// <summary>A fan about the middle, from the top, clockwise.</summary>
    void Radial(Painter painter, Vector2 min, Vector2 size, Vector2 uvMin, Vector2 uvMax, float amount)
    {
        const int Steps = 32;
        int count = Math.Max(1, (int)MathF.Ceiling(Steps * amount));
        var before = OnEdge(0);
        for (int i = 1; i <= count; i++)
        {
            var next = OnEdge(MathF.Min(amount, (float)i / Steps));
            painter.Triangle(At(new(0.5f)), At(before), At(next), Uv(new(0.5f)), Uv(before), Uv(next), Color);
            before = next;
        }

        Vector2 At(Vector2 p) => min + size * p;
        Vector2 Uv(Vector2 p) => uvMin + (uvMax - uvMin) * p;
        Vector2 OnEdge(float part)
        {
            var (sin, cos) = MathF.SinCos(part * MathF.Tau * (FillBackwards ? -1 : 1));
            float reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
            return new(0.5f + sin * reach, 0.5f + cos * reach);
        }
    }
}

/// <summary>A whole texture, as photos and portraits need it.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture { get; set; }
    /// <summary>The part that is shown: corner and size in fractions, from the lower left.</summary>
    public Vector4 Part { get; set; } = new(0, 0, 1, 1);

    protected internal override void Paint(Painter painter)
    {
        painter.Use(Texture ?? Texture.White, Material);
        painter.Quad(Rect.Min, Rect.Min + Rect.Size, new(Part.X, Part.Y), new(Part.X + Part.Z, Part.Y + Part.W), Color);
    }
}
