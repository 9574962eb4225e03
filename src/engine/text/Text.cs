using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Letters on a canvas.</summary>
public sealed class Text : Graphic
{
    readonly TextLayout layout = new();
    (string, Typeface?, float, Vector2, TextAnchor, bool, float, float, bool) laidOut;

    public string Value { get; set; } = "";
    /// <summary>The height of a letter's square, in units of the canvas.</summary>
    public float Size { get; set; } = 22;
    public Typeface? Font { get; set; }
    public bool Bold { get; set; }
    public TextAnchor Align { get; set; } = TextAnchor.MiddleCenter;
    public bool Wrap { get; set; } = true;
    /// <summary>Makes the letters smaller, down to this size, until the text fits its rectangle. 0 leaves them.</summary>
    public float BestFit { get; set; }
    public float LineSpacing { get; set; } = 1;
    /// <summary>Whether tags such as &lt;color=red&gt; are read.</summary>
    public bool Rich { get; set; } = true;
    /// <summary>Shows only that many letters, as a typewriter does; -1 for all.</summary>
    public int Visible { get; set; } = -1;
    public Color OutlineColor { get; set; } = Color.Clear;
    /// <summary>The width of the line around the letters, in units of the canvas.</summary>
    public float OutlineWidth { get; set; }
    public Color ShadowColor { get; set; } = Color.Clear;
    public Vector2 ShadowOffset { get; set; } = new(0, -2);

    public Text() => Color = Color.Palette["ink"];

    /// <summary>The letters in their places, worked out again after a change.</summary>
    public TextLayout Layout { get { Arrange(); return layout; } }

    /// <summary>The size that the text needs with no limit to its width.</summary>
    public Vector2 PreferredSize => Measure(0);

    public Vector2 Measure(float wrapWidth)
    {
        if (Face is not { } face) return Vector2.Zero;
        var measured = new TextLayout();
        measured.Set(Value, face, Typeface.Heading ?? face, Size, wrapWidth, 0, LineSpacing, Rich);
        return new(measured.Width, measured.Height);
    }

    Typeface? Face => Font ?? (Bold ? Typeface.Heading : null) ?? Typeface.Body;

    /// <summary>The size at which the letters stand, after best fit.</summary>
    public float ShownSize { get; private set; }

    void Arrange()
    {
        var size = Rect.Size;
        var now = (Value, Face, Size, size, Align, Wrap, BestFit, LineSpacing, Rich);
        if (now == laidOut) return;
        laidOut = now;
        if (Face is not { } face) return;
        var bold = Typeface.Heading ?? face;
        float align = (int)Align % 3 * 0.5f;
        for (ShownSize = Size; ; ShownSize = MathF.Max(BestFit, ShownSize - 1))
        {
            layout.Set(Value ?? "", face, bold, ShownSize, Wrap ? size.X : 0, align, LineSpacing, Rich);
            if (BestFit <= 0 || ShownSize <= BestFit || (layout.Width <= size.X + 0.5f && layout.Height <= size.Y + 0.5f)) break;
        }
    }

    /// <summary>The upper left corner of the letters in the widget's own space.</summary>
    internal Vector2 Corner
    {
        get
        {
            Arrange();
            var size = Rect.Size;
            float across = Wrap ? 0 : (size.X - layout.Width) * ((int)Align % 3 * 0.5f);
            float down = (size.Y - layout.Height) * ((int)Align / 3 * 0.5f);
            return new(Rect.Min.X + across, Rect.Min.Y + size.Y - down);
        }
    }

    protected internal override void Paint(Painter painter)
    {
        if (string.IsNullOrEmpty(Value)) return;
        var corner = Corner;
        float scale = painter.PixelsPerUnit;
        int outline = OutlineColor.A > 0 && OutlineWidth > 0 ? Math.Max(1, (int)MathF.Round(OutlineWidth * scale)) : 0;

        if (ShadowColor.A > 0) Letters(painter, corner + ShadowOffset, scale, outline, ShadowColor, true);
        if (outline > 0) Letters(painter, corner, scale, outline, OutlineColor, true);
        Letters(painter, corner, scale, 0, Color, false);
    }

    void Letters(Painter painter, Vector2 corner, float scale, int outline, Color color, bool always)
    {
        var letters = layout.Letters;
        int count = Visible < 0 ? letters.Count : Math.Min(Visible, letters.Count);
        for (int i = 0; i < count; i++)
        {
            var letter = letters[i];
            if (letter.Letter is ' ' or '　') continue;
            var glyph = GlyphSheet.Get(letter.Face, letter.Letter, Math.Max(1, (int)MathF.Round(letter.Size * scale)), outline);
            if (glyph.Width == 0) continue;
            var sheet = GlyphSheet.Texture;
            painter.Use(sheet, Material);
            var pen = painter.OnPixel(corner + new Vector2(letter.X, -letter.Y));
            var min = pen + new Vector2(glyph.OffsetX, -glyph.OffsetY - glyph.Height) / scale;
            var uvMin = new Vector2(glyph.X, sheet.Height - glyph.Y - glyph.Height) / sheet.Width;
            var extent = new Vector2(glyph.Width, glyph.Height);
            painter.Quad(min, min + extent / scale, uvMin, uvMin + extent / sheet.Width,
                always ? color : letter.Color is { } own ? own.WithAlpha(own.A * color.A) : color);
        }
    }
}
