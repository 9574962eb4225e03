using System.Numerics;
using System.Runtime.InteropServices;
using Mossbell.Clay;
using Mossbell.Engine;
using SkiaSharp;

namespace Mossbell.Builder;

/// <summary>
/// Draws the sprites of a sheet and packs them into one texture.
/// <code>
/// Common
///   Star size=40 | icon name=star
///   Panel size=48 border=16 | rect round=14 fill=paper line=wood width=2.5 shadow=2
/// </code>
/// A "photo" shows a model: "photo model=Models/Figures/Fern turn=20 crop=bust expression=happy", also in a pose, as
/// "motion=wave time=0.4". See <see cref="Photo"/> for its other words.
/// "Each folder=Models/Furniture | photo turn=30" is a sprite for each model of a folder, by the model's name.
/// A sheet whose own name begins small is a piece for others, as with models.
/// A sheet with a single sprite is just that picture, for what shows whole textures; "repeats" lets it go on at its edges,
/// for walls and floors. "Name pieces=4x3" is cut into Name_01 to Name_12, row by row.
/// A sprite is as large as "size" says, in canvas units; its layers are drawn one over the other. Parts below it follow,
/// each with a size of its own, its middle "at" a place seen from the sprite's: "Hat use=Sprites/Parts/hat at=0,-12".
/// </summary>
public sealed class SpriteMaker(Icons icons) : Maker
{
    public const int Density = 2; // pixels a unit: sharp at 1080 lines
    const int Gap = 8, Width = 1024;

    readonly Photographer photographer = new();

    public override string Ending => ".sprites";
    public override string Version => base.Version + icons.Version + typeof(Sculptor).Assembly.ManifestModule.ModuleVersionId + typeof(Template).Assembly.ManifestModule.ModuleVersionId;

    public override void Make(Source source, Products products)
    {
        if (char.IsLower(Path.GetFileName(source.Path)[0])) return;
        var sheet = products.Assemble(source);
        sheet = sheet with { Children = [.. sheet.Children.SelectMany(node => node.Value("folder") is { } folder ? products.ModelsIn(folder).Select(model => Of(node, model)) : [node])] };
        var drawn = sheet.Children.SelectMany(node => Cut(node, Draw(node, products))).ToList();
        if (drawn.Count == 0) throw new TextMistake("The sheet has no sprites.", source.Path, sheet.Row);
        bool repeats = sheet.Value("repeats") is not null;
        if (repeats && drawn.Count > 1) throw new TextMistake("A picture that repeats has its sheet to itself.", source.Path, sheet.Row);

        // The tallest first, row after row.
        var places = new Dictionary<TemplateNode, SKPointI>();
        var (gap, least) = drawn.Count == 1 ? (0, 0) : (Gap, Width);
        int x = gap, y = gap, row = 0, width = Math.Max(least, drawn.Max(static d => d.Picture.Width) + gap);
        foreach (var (node, picture) in drawn.OrderByDescending(static d => d.Picture.Height))
        {
            if (x + picture.Width + gap > width) { x = gap; y += row + gap; row = 0; }
            places[node] = new(x, y);
            x += picture.Width + gap;
            row = Math.Max(row, picture.Height);
        }
        using var whole = new SKBitmap(width, y + row + gap, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(whole))
            foreach (var (node, picture) in drawn) Put(canvas, picture, places[node]);

        var texture = new Texture(source.Name, whole.Width, whole.Height, MemoryMarshal.AsBytes(whole.GetPixelSpan()).ToArray()) { Repeats = repeats };
        var sprites = drawn.ConvertAll(d => new Sprite(d.Node.Name, texture, places[d.Node].X, places[d.Node].Y, d.Picture.Width, d.Picture.Height, Border(d.Node) * Density, Density));
        products.Write(source.Name + ".sheet", SheetFile.Write(new SpriteSheet(texture, [.. sprites])));
        foreach (var (_, picture) in drawn) picture.Dispose();
    }

    /// <summary>With its outermost pixels spread into the gap: drawn smaller or at its very edge, it would take in what lies beside it.</summary>
    static void Put(SKCanvas canvas, SKBitmap picture, SKPointI at)
    {
        const int Spread = Gap / 2;
        var (w, h) = (picture.Width, picture.Height);
        canvas.DrawBitmap(picture, at.X, at.Y, SKSamplingOptions.Default);
        Copy(0, 0, w, 1, 0, -Spread, w, Spread);
        Copy(0, h - 1, w, h, 0, h, w, Spread);
        Copy(0, 0, 1, h, -Spread, 0, Spread, h);
        Copy(w - 1, 0, w, h, w, 0, Spread, h);

        void Copy(int left, int top, int right, int bottom, int x, int y, int width, int height) =>
            canvas.DrawBitmap(picture, new SKRect(left, top, right, bottom), SKRect.Create(at.X + x, at.Y + y, width, height), SKSamplingOptions.Default);
    }

    static TemplateNode Of(TemplateNode each, string model) => each with
    {
        Name = Path.GetFileName(model),
        Components = each.Components.ConvertAll(c => c.Type != "photo" ? c : c with { Settings = [.. c.Settings, new("model", model, c.File, c.Row, c.Column)] }),
    };

    /// <summary>The parts of a picture, row by row, as Name_01 and so on; the picture itself if it has none.</summary>
    static IEnumerable<(TemplateNode Node, SKBitmap Picture)> Cut(TemplateNode node, SKBitmap picture)
    {
        if (node.Value("pieces") is not { } text) { yield return (node, picture); yield break; }
        var pieces = (Vector2)Values.Read(typeof(Vector2), text)!;
        int width = picture.Width / (int)pieces.X, height = picture.Height / (int)pieces.Y;
        for (int i = 0; i < pieces.X * pieces.Y; i++)
        {
            var part = new SKBitmap(width, height, picture.ColorType, picture.AlphaType);
            using (var canvas = new SKCanvas(part)) canvas.DrawBitmap(picture, -(i % (int)pieces.X) * width, -(i / (int)pieces.X) * height, SKSamplingOptions.Default);
            yield return (node with { Name = $"{node.Name}_{i + 1:00}" }, part);
        }
        picture.Dispose();
    }

    static Vector4 Border(TemplateNode node) => node.Value("border") is { } text ? (Vector4)Values.Read(typeof(Vector4), text)! : Vector4.Zero;

    SKBitmap Draw(TemplateNode sprite, Products products)
    {
        var size = Pair(sprite, "size") ?? new(48);
        var bitmap = new SKBitmap((int)MathF.Ceiling(size.X * Density), (int)MathF.Ceiling(size.Y * Density), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Density);
        Draw(canvas, sprite, size, products);
        return bitmap;
    }

    void Draw(SKCanvas canvas, TemplateNode node, Vector2 size, Products products)
    {
        foreach (var layer in node.Components) new SpriteLayer(layer, size).Draw(canvas, icons, photographer, products);
        foreach (var part in node.Children)
        {
            var own = Pair(part, "size") ?? size;
            var corner = (size - own) / 2 + (Pair(part, "at") ?? Vector2.Zero);
            canvas.Save();
            canvas.Translate(corner.X, corner.Y);
            Draw(canvas, part, own, products);
            canvas.Restore();
        }
    }

    static Vector2? Pair(TemplateNode node, string key) => node.Value(key) is { } text ? (Vector2)Values.Read(typeof(Vector2), text)! : null;
}
