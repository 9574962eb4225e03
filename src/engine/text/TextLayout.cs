/*
 * Turns marked-up text into letters with positions, ready to be drawn. Set runs the whole course:
 * Read takes out the tags and measures, then EndOfLine and AddLine take turns until the text is
 * used up, and Align shifts the finished lines. Alignment comes last because the widest line is
 * known only then. The letter and line lists are kept and refilled by Set, so a list got from
 * Letters earlier changes with the next call.
 */
using System.Globalization;
using System.Text;

namespace Mossbell.Engine;

public enum TextAnchor { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>A letter with its pen position on the base line, from the layout's upper left corner, y downwards.</summary>
public readonly record struct PlacedLetter(int Letter, float X, float Y, float Size, Color? Color, Typeface Face);

/// <summary>
/// Breaks a text into lines and puts its letters in their places. It understands &lt;size=20&gt;, &lt;color=red&gt;
/// and &lt;b&gt;, each closed by its own end tag; <see cref="Escape"/> keeps what a player typed from being read as such.
/// </summary>
public sealed class TextLayout
{
    readonly List<PlacedLetter> letters = [];
    /// <summary>
    /// First is an index into the letters. A line ends where the next one's First begins, so an
    /// empty line has the same First as its follower.
    /// </summary>
    readonly List<(int First, float Width)> lines = [];

    public IReadOnlyList<PlacedLetter> Letters => letters;
    public int LineCount => lines.Count;
    public float Width { get; private set; }
    public float Height { get; private set; }

    const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝」』】〉》〕”’…‥ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.!?:;)]}%";
    const string NeverLast = "（［｛「『【〈《〔“‘([{";

    /// <summary>Stands for "&lt;" in text that is no markup.</summary>
    const char Literal = '\uE000';
    public static string Escape(string text) => text.Replace('<', Literal);

    readonly record struct Style(float Size, Color? Color, Typeface Face);
    /// <summary>
    /// The advance is already multiplied by the size, so widths can simply be added up.
    /// </summary>
    readonly record struct Item(int Letter, Style Style, float Advance);

    /// <param name="wrapWidth">0 for lines that end only where the text says so.</param>
    /// <param name="align">0 for left, 0.5 for the middle, 1 for right.</param>
    public void Set(string text, Typeface face, Typeface bold, float size, float wrapWidth, float align, float lineSpacing, bool tags = true)
    {
        letters.Clear(); lines.Clear();
        Width = Height = 0;
        var items = Read(text, new Style(size, null, face), bold, tags);
        int from = 0;
        bool goesOn;
        // The body runs at least once: an empty text still gives one line with a height, and a
        // text that ends in a line break gets an empty last line.
        do
        {
            int to = EndOfLine(items, from, wrapWidth, out int next, out goesOn);
            AddLine(items, from, to, face, size, lineSpacing);
            from = next;
        }
        while (goesOn);
        // A line can be wider than the wrap width, by one broad letter or by spaces at its end.
        // Taking the larger of the two keeps such a line from being shifted to the left.
        Align(MathF.Max(wrapWidth, Width), align, wrapWidth > 0);
    }

    static List<Item> Read(string text, Style style, Typeface bold, bool tags)
    {
        var items = new List<Item>(text.Length);
        var open = new Stack<(string Tag, Style Before)>();
        for (int i = 0; i < text.Length; i++)
        {
            // What Tag refuses falls through and is shown letter by letter, the brackets included.
            if (tags && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end && Tag(text.AsSpan(i + 1, end - i - 1))) { i = end; continue; }
            int letter = text[i] == Literal ? '<' : text[i];
            // Two surrogates become one letter; the step inside the call skips the second half.
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])) letter = char.ConvertToUtf32(text[i], text[++i]);
            // Dropped so that "\r\n" makes one line break, not two.
            if (letter == '\r') continue;
            items.Add(new(letter, style, letter == '\n' ? 0 : style.Face.Advance(letter) * style.Size));
        }
        return items;

        bool Tag(ReadOnlySpan<char> tag)
        {
            if (tag.Length > 1 && tag[0] == '/')
            {
                // Only the innermost open tag can be closed. In "<b><size=20>x</b>" the end tag
                // doesn't match "size", so it appears as text and both styles stay on.
                if (open.Count == 0 || !tag[1..].SequenceEqual(open.Peek().Tag)) return false;
                style = open.Pop().Before;
                return true;
            }
            var before = style;
            string name;
            if (tag.SequenceEqual("b")) { name = "b"; style = style with { Face = bold }; }
            else if (tag.StartsWith("size=") && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out float size)) { name = "size"; style = style with { Size = size }; }
            else if (tag.StartsWith("color=") && NamedColor(tag[6..]) is { } color) { name = "color"; style = style with { Color = color }; }
            else return false;
            open.Push((name, before));
            return true;
        }
    }

    /// <summary>
    /// The four names here win over whatever Color.TryParse makes of them. Null makes the tag count
    /// as plain text.
    /// </summary>
    static Color? NamedColor(ReadOnlySpan<char> name) => name switch
    {
        "red" => Color.Hex(0xd9483b), "green" => Color.Hex(0x3f8f4c), "blue" => Color.Hex(0x3b76c4), "yellow" => Color.Hex(0xe0a21e),
        _ => Color.TryParse(name.ToString(), null, out var color) ? color : null,
    };

    /// <summary>Latin words stay whole; Japanese may break anywhere but before and after some signs.</summary>
    static int EndOfLine(List<Item> items, int from, float wrapWidth, out int next, out bool goesOn)
    {
        float width = 0;
        // Index of the first letter after the latest place where the line may be cut.
        int lastBreak = -1;
        goesOn = true;
        for (int i = from; i < items.Count; i++)
        {
            int letter = items[i].Letter;
            // The break itself belongs to neither line: the end stops before it and the next line
            // starts behind it.
            if (letter == '\n') { next = i + 1; return i; }
            width += items[i].Advance;
            // Spaces may hang over the edge, and the small allowance absorbs rounding in the sum.
            // The first letter is taken however wide it is; otherwise Set would loop forever.
            if (wrapWidth > 0 && width > wrapWidth + 0.01f && i > from && letter != ' ')
            {
                // Without a place to break, the word is cut before the letter that didn't fit.
                // Spaces at the cut go to neither line: "ab cd" with advances of 1 and a wrap
                // width of 4 overflows at "d", breaks at index 3, ends at 2 and goes on at 3.
                int end = lastBreak > from ? lastBreak : i;
                next = end;
                while (next < items.Count && items[next].Letter == ' ') next++;
                while (end > from && items[end - 1].Letter == ' ') end--;
                return end;
            }
            if (i + 1 < items.Count && MayBreak(letter, items[i + 1].Letter)) lastBreak = i + 1;
        }
        goesOn = false;
        next = items.Count;
        return items.Count;
    }

    static bool MayBreak(int before, int after)
    {
        // A run of spaces can be broken only after its last one.
        if (after == ' ') return false;
        if (before == ' ') return true;
        // Two letters below 0x2E80 part only after a hyphen. The lists of signs count as soon as
        // one of the two lies higher.
        if (before < 0x2E80 && after < 0x2E80) return before == '-';
        return !NeverFirst.Contains((char)after) && !NeverLast.Contains((char)before);
    }

    void AddLine(List<Item> items, int from, int to, Typeface face, float size, float lineSpacing)
    {
        // An empty line has no letters to measure, so it takes the size given to Set, even inside
        // a size tag.
        float largest = from == to ? size : 0;
        for (int i = from; i < to; i++) largest = MathF.Max(largest, items[i].Style.Size);
        // The distance to the line above counts in full; the first line starts at its own height.
        float line = face.LineHeight * largest, baseLine = Height + (line - (face.Ascent + face.Descent) * largest) / 2 + face.Ascent * largest;
        // The added spacing goes above the line. With a line of 12 and a spacing of 1.5, the
        // second base line moves down by 6 more, and Height grows from 12 to 30.
        if (lines.Count > 0) baseLine += line * (lineSpacing - 1);
        lines.Add((letters.Count, 0));
        float x = 0;
        for (int i = from; i < to; i++)
        {
            var (letter, style, advance) = items[i];
            letters.Add(new(letter, x, baseLine, style.Size, style.Color, style.Face));
            x += advance;
        }
        lines[^1] = (lines[^1].First, x);
        Width = MathF.Max(Width, x);
        Height += line * (lines.Count > 1 ? lineSpacing : 1);
    }

    void Align(float within, float align, bool wrapped)
    {
        if (align == 0) return;
        float box = wrapped ? within : Width;
        for (int i = 0; i < lines.Count; i++)
        {
            // In a box of 100 a line of 60 moves by 20 for the middle and by 40 for the right.
            // Width still tells the widest line, not the box.
            float shift = (box - lines[i].Width) * align;
            int end = i + 1 < lines.Count ? lines[i + 1].First : letters.Count;
            for (int k = lines[i].First; k < end; k++) letters[k] = letters[k] with { X = letters[k].X + shift };
        }
    }
}
