/*
 * Writes a record for each character from the space to U+2122 that the typeface has, with its
 * advance times the size as length: 0.5 at size 22 gives 11. The typeface comes through Resources,
 * so FontMaker must have made it in the stage before.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>Measures the letters of English names, for a typeface and a size: "Fonts/Body 22".</summary>
public sealed class LetterMaker : Maker
{
    public override string Ending => ".letters";
    public override int Stage => 1;

    public override void Make(Source source, Products products)
    {
        if (source.Text.Split(' ') is not [var font, var size]) throw new TextMistake("A typeface and a size are needed.", source.Path, 1);
        // The text isn't needed; the call notes the font as read, so that another font makes the
        // letters stale.
        products.ReadContent(font + ".font");
        Typeface face;
        lock (EngineTurn) face = Resources.Load<Typeface>(font) ?? throw new TextMistake($"There is no typeface {font}.", source.Path, 1);

        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        var columns = Columns.Of(typeof(CLetterSizeData.SLetterSizeData));
        for (int letter = ' '; letter <= '\u2122'; letter++)
            if (face.Has(letter)) RecordWriter.Write(writer, columns, new CLetterSizeData.SLetterSizeData { mLETTER_ID = letter, mLetter = ((char)letter).ToString(), mLength = face.Advance(letter) * Values.Number(size.Trim()) });
        products.Write(source.Name + ".bytes", bytes.ToArray());
    }
}
