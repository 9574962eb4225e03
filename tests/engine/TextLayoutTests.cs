/*
 * Checks where text breaks into lines and what its tags do, with the typefaces of the built
 * content, which must be there before these tests can run. Set lays a text out at size 20, and
 * Lines turns the result back into strings to compare. The tests of the typewriter and of best fit
 * go through a Text component instead, and judge it by what is painted or by the size it chose.
 */
using System.Text;

namespace Mossbell.Tests;

public class TextLayoutTests : Stage
{
    readonly Typeface face, heading;

    public TextLayoutTests()
    {
        Resources.Open(Repository.BuiltContent);
        (face, heading) = (Typeface.Body!, Typeface.Heading!);
    }

    TextLayout Set(string text, float width = 0, float align = 0, float spacing = 1)
    {
        var layout = new TextLayout();
        layout.Set(text, face, heading, 20, width, align, spacing);
        return layout;
    }

    /// <summary>
    /// Letters with the same Y make a line, so an empty line leaves no entry here. A letter is a
    /// whole code point, which may not fit into a char, hence the Rune.
    /// </summary>
    static string[] Lines(TextLayout layout) =>
        [.. layout.Letters.GroupBy(static l => l.Y).Select(static line => line.Aggregate(new StringBuilder(), static (text, l) => text.Append(new Rune(l.Letter))).ToString())];

    [Theory]
    [InlineData("The quick brown fox jumps over the lazy dog", 120)]
    [InlineData("A supercalifragilistic word that is too long for any line", 90)]
    [InlineData("「きっと、六が出る」と彼は言った。それから、ゆっくりとサイコロを振った……！", 100)]
    [InlineData("ファーンは（ちょっと）笑って、「ねえ、リンゴを３個ちょうだい。」と言ったよー。", 82)]
    [InlineData("Fern は mossy な wood で「Hello!」と言った。", 110)]
    public void Lines_fit_and_no_sign_stands_where_it_may_not(string text, float width)
    {
        const string neverFirst = "、。，．！？」』）］ー…っゃゅょッャュョァィゥェォ,.!?)", neverLast = "「『（［(";
        // Twenty widths, 3 apart, shift the breaks so that other signs come to stand at the ends
        // of lines.
        for (float w = width; w < width + 60; w += 3)
        {
            var layout = Set(text, w);
            var lines = Lines(layout);
            // With a single line the two loops below would check nothing.
            Assert.True(layout.LineCount > 1);
            // Blanks are left out of the comparison because the one at a break is missing from the
            // lines.
            Assert.Equal(text.Replace(" ", ""), string.Concat(lines).Replace(" ", ""));
            foreach (var line in lines.Skip(1)) Assert.DoesNotContain(line[0], neverFirst);
            foreach (var line in lines.SkipLast(1)) Assert.DoesNotContain(line[^1], neverLast);
            Assert.All(layout.Letters, l => Assert.True(l.X + face.Advance(l.Letter) * 20 <= w + 0.1f, $"\"{(char)l.Letter}\" stands out at {w}"));
        }
    }

    [Fact]
    public void Latin_words_stay_whole()
    {
        // The width is counted in the letter m and so follows the typeface: "The quick" fits, but
        // not with "brown" after it.
        Assert.Equal(["The quick", "brown fox"], Lines(Set("The quick brown fox", face.Advance('m') * 20 * 6.5f)));
        // LineCount tells of the empty line that Lines cannot show; a wrong count gives an empty
        // array and so fails the comparison.
        Assert.Equal(["one", "", "three"], Set("one\n\nthree") is { LineCount: 3 } l ? [Lines(l)[0], "", Lines(l)[1]] : []);
    }

    [Fact]
    public void Tags_set_size_colour_and_weight_until_they_are_closed()
    {
        var letters = Set("a<color=red>b<size=30>c</size></color><b>d</b>e").Letters;
        Assert.Equal("abcde", Lines(Set("a<color=red>b</color>cde"))[0]);
        Assert.Equal([20f, 20, 30, 20, 20], letters.Select(static l => l.Size));
        Assert.Equal([false, true, true, false, false], letters.Select(static l => l.Color is not null));
        Assert.Equal([face, face, face, heading, face], letters.Select(static l => l.Face));
        // An unknown tag, a lone < and a closing tag that closes nothing stay as plain text.
        Assert.Equal("<what>2<3</b>", Lines(Set("<what>2<3</b>"))[0]);
    }

    [Fact]
    public void What_a_player_typed_is_never_a_tag() =>
        Assert.Equal("<color=red>Ann</color>!", Lines(Set($"<b>{TextLayout.Escape("<color=red>Ann</color>")}</b>!"))[0]);

    [Fact]
    public void A_typewriter_shows_the_first_letters_and_counts_no_tags()
    {
        var canvas = new SceneObject("Canvas", null, onCanvas: true).Add<Canvas>();
        var text = new Text { Value = "<color=red>ab</color> c", Visible = 4 };
        new SceneObject("Text", canvas.Object, onCanvas: true).Add(text);
        // The four visible signs are a, b, the blank and c, and three of them have a picture. Were
        // tags counted, 4 would end inside the first tag.
        Assert.Equal(3, Shown());
        text.Visible = 1;
        Assert.Equal(1, Shown());
        text.Visible = -1;
        Assert.Equal(3, Shown());

        int Shown()
        {
            var painter = new Painter();
            painter.Begin();
            painter.Paint(canvas, 1);
            return painter.Vertices.Length / 4; // a blank has no picture
        }
    }

    [Fact]
    public void Best_fit_makes_letters_smaller_until_they_fit()
    {
        var text = new Text { Value = "A rather long name for a button", Size = 30, BestFit = 8 };
        new SceneObject("Text", null, onCanvas: true).Add(text);
        text.Rect.Size = new(120, 40);
        // Size is where the fitting begins and BestFit how far it may go; a result strictly
        // between 8 and 20 shows that it shrank but did not just drop to the smallest.
        Assert.True(text.Layout.Height <= 40.5f && text.ShownSize is > 8 and < 20, $"{text.Layout.Height} high at {text.ShownSize}");
    }

    [Fact]
    public void Letters_beyond_the_first_plane_are_one_letter() => Assert.Equal(2, Set("𠮷野").Letters.Count);
}
