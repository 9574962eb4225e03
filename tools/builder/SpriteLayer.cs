/*
 * Draws one component of a sprite's sheet onto the sprite's canvas. Draw chooses the method by the
 * component's type; each works out its rectangle with Area and takes its settings through Text,
 * Number and Paint, which fall back to a default when a setting is absent. A value that can't be
 * read becomes a mistake with the layer's place. The order of drawing matters: within a shape the
 * shadow comes first, then the fill, then the line.
 */
using System.Numerics;
using Mossbell.Engine;
using SkiaSharp;

namespace Mossbell.Builder;

/// <summary>One thing drawn on a sprite, in canvas units from the upper left corner.</summary>
sealed class SpriteLayer(TemplateComponent layer, Vector2 sprite)
{
    public void Draw(SKCanvas canvas, Icons icons, Photographer photographer, Products products)
    {
        switch (layer.Type)
        {
            case "icon": DrawIcon(canvas, icons); break;
            case "rect": DrawShape(canvas, static (p, r, round) => p.AddRoundRect(r, round, round)); break;
            case "oval": DrawShape(canvas, static (p, r, _) => p.AddOval(r)); break;
            case "path": DrawShape(canvas, (p, r, _) => AddPath(p, r)); break;
            case "photo": DrawPhoto(canvas, photographer, products); break;
            case "glow": DrawGlow(canvas); break;
            default: throw layer.Mistake($"\"{layer.Type}\" can't be drawn: icon, rect, oval, path, glow and photo can.");
        }
    }

    void DrawIcon(SKCanvas canvas, Icons icons)
    {
        var picture = icons.Find(Text("name") ?? "") ?? throw layer.Mistake($"There is no icon \"{Text("name")}\".");
        var area = Area(0);
        using var paint = new SKPaint();
        // SrcIn keeps only the icon's outline and fills it with the tint, while Modulate
        // multiplies its colours and so keeps the details. With both settings, tint wins.
        if (Text("tint") is not null) paint.ColorFilter = SKColorFilter.CreateBlendMode(Paint("tint", Color.White), SKBlendMode.SrcIn);
        else if (Text("shade") is not null) paint.ColorFilter = SKColorFilter.CreateBlendMode(Paint("shade", Color.White), SKBlendMode.Modulate);
        if (Number("shadow", 0) is > 0 and var depth) paint.ImageFilter = SKImageFilter.CreateDropShadow(0, depth, depth / 2, depth / 2, Paint("shadowcolor", Color.Hex(0x5a4032).WithAlpha(0.35f)));
        canvas.Save();
        // The steps work on the picture from last to first: its middle goes to the origin, it is
        // scaled and perhaps mirrored, turned, and then moved to the area's middle. So it turns
        // about its own middle. An area 64 wide gives a picture of 32 the scale 2, or -2 with
        // "flip".
        canvas.Translate(area.MidX, area.MidY);
        canvas.RotateDegrees(Number("turn", 0));
        canvas.Scale(area.Width / picture.CullRect.Width * (Text("flip") is null ? 1 : -1), area.Height / picture.CullRect.Height);
        canvas.Translate(-picture.CullRect.MidX, -picture.CullRect.MidY);
        canvas.DrawPicture(picture, paint);
        canvas.Restore();
    }

    void DrawPhoto(SKCanvas canvas, Photographer photographer, Products products)
    {
        var area = Area(0);
        // The photo is taken in pixels, Density for each canvas unit, and then drawn back into the
        // area in units.
        int width = (int)(area.Width * SpriteMaker.Density), height = (int)(area.Height * SpriteMaker.Density);
        var photo = new Photo(Number("turn", 0), Number("tilt", 8), Text("crop") ?? "full", Number("margin", 0.03f));
        try
        {
            var pixels = photographer.Take(photo, Text("model") ?? "", Text("motion"), Number("time", 0), Text("expression"), width, height, products);
            using var picture = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
            canvas.DrawImage(picture, area, SKSamplingOptions.Default);
        }
        catch (FormatException e) { throw layer.Mistake(e.Message); }
    }

    void DrawShape(SKCanvas canvas, Action<SKPathBuilder, SKRect, float> add)
    {
        float width = Number("width", Text("line") is null ? 0 : 2), shadow = Number("shadow", 0);
        // Half of a line lies outside its path, so the path shrinks by that much: 40 units with a
        // line of 2 give a path of 38, and the line ends at 40.
        var area = Area(width / 2);
        // A given size is kept as it is, and the shadow then falls below it.
        if (Text("size") is null) area.Bottom -= shadow; // room for the shadow below
        using var outline = new SKPathBuilder();
        add(outline, area, Number("round", 0));
        using var path = outline.Detach();

        using var paint = new SKPaint { IsAntialias = true };
        // The blur stays on the paint, so it softens shadow, fill and line alike.
        if (Number("blur", 0) is > 0 and var blur) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        if (shadow > 0)
        {
            canvas.Save();
            canvas.Translate(0, shadow);
            paint.Color = Paint("shadowcolor", Color.Hex(0x5a4032).WithAlpha(0.35f));
            // The shadow includes the line's width, so that it is as large as the outlined shape.
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = width;
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
        if (Text("fill") is not null)
        {
            paint.Style = SKPaintStyle.Fill;
            paint.Color = Paint("fill", Color.White);
            if (Text("fill2") is not null)
                paint.Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), [Paint("fill", Color.White), Paint("fill2", Color.White)], SKShaderTileMode.Clamp);
            canvas.DrawPath(path, paint);
            // A shader takes the place of the paint's colour, so the line would otherwise be drawn
            // in the gradient.
            paint.Shader = null;
        }
        if (width > 0 && Text("line") is not null)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeCap = SKStrokeCap.Round;
            paint.Color = Paint("line", Color.Black);
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Light that fades from the middle to the edge; "core" is the part that stays full. With "fill2" it goes over to that colour, which fills the corners.</summary>
    void DrawGlow(SKCanvas canvas)
    {
        var area = Area(0);
        var color = Paint("fill", Color.White);
        // Below 1, so that the stops stay in order and some room is left for the fade.
        float core = Math.Clamp(Number("core", 0), 0, 0.98f);
        using var paint = new SKPaint { IsAntialias = true };
        // Flattens the circle to the area's shape about its middle: for 200 by 100 the radius of
        // 100 becomes 50 in height.
        var shape = SKMatrix.CreateScale(1, area.Height / area.Width, area.MidX, area.MidY);
        if (Text("fill2") is not null)
        {
            paint.Shader = SKShader.CreateRadialGradient(new(area.MidX, area.MidY), area.Width / 2, [color, color, Paint("fill2", Color.White)], [0, core, 1], SKShaderTileMode.Clamp, shape);
            // Paints the whole canvas and not only the area; beyond the edge, Clamp goes on with
            // "fill2".
            canvas.DrawPaint(paint);
            return;
        }
        // Light falls quickly at first and then slowly: with a core of 0.2 it is down to 35% at
        // 0.2 + 0.8 * 0.45 = 0.56 of the way, and gone at 1.
        paint.Shader = SKShader.CreateRadialGradient(new(area.MidX, area.MidY), area.Width / 2,
            [color, color, color.WithAlpha((byte)(color.Alpha * 0.35f)), color.WithAlpha(0)], [0, core, core + (1 - core) * 0.45f, 1], SKShaderTileMode.Clamp, shape);
        canvas.DrawOval(area, paint);
    }

    /// <summary>An SVG path in a square of 100 units, brought to the layer's size.</summary>
    void AddPath(SKPathBuilder path, SKRect area)
    {
        using var drawn = SKPath.ParseSvgPathData(Text("d") ?? "") ?? throw layer.Mistake("The path can't be read.");
        // Width and height are scaled apart, so a path may be stretched; its point 50,50 lands in
        // the area's middle.
        path.AddPath(drawn, SKMatrix.CreateScaleTranslation(area.Width / 100, area.Height / 100, area.Left, area.Top));
    }

    /// <summary>The whole sprite, or "size" at "at", which is its middle as seen from the sprite's.</summary>
    SKRect Area(float inset)
    {
        var size = Text("size") is { } text ? (Vector2)Read(typeof(Vector2), text) : sprite;
        // Positive y goes down. On a sprite of 100 by 60, "at" 10,-5 gives the middle 60,25, and a
        // size of 20 by 20 then reaches from 50,15 to 70,35.
        var middle = sprite / 2 + (Text("at") is { } at ? (Vector2)Read(typeof(Vector2), at) : Vector2.Zero);
        return new SKRect(middle.X - size.X / 2 + inset, middle.Y - size.Y / 2 + inset, middle.X + size.X / 2 - inset, middle.Y + size.Y / 2 - inset);
    }

    /// <summary>
    /// The first setting with the key counts; null means there is none, which is how "flip", "line"
    /// or "fill2" are switched off.
    /// </summary>
    string? Text(string key) { foreach (var s in layer.Settings) if (s.Key == key) return s.Value; return null; }
    float Number(string key, float otherwise) => Text(key) is { } text ? (float)Read(typeof(float), text) : otherwise;
    SKColor Paint(string key, Color otherwise)
    {
        var c = Text(key) is { } text ? (Color)Read(typeof(Color), text) : otherwise;
        // Parts from 0 to 1 become bytes and lose their fraction: 0.35 gives 89.
        return new SKColor((byte)(c.R * 255), (byte)(c.G * 255), (byte)(c.B * 255), (byte)(c.A * 255));
    }

    object Read(Type type, string text)
    {
        try { return Values.Read(type, text)!; }
        catch (FormatException e) { throw layer.Mistake(e.Message); }
    }
}
