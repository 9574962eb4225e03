/*
 * Checks how TuneText.Read turns the text of a tune into timed notes, and how it words its
 * complaints. Each test puts lines under a common head and reads the whole; the tests for notes
 * flatten one part into a string such as "69@0+1", pitch 69 at second 0 for one second. Times and
 * places of mistakes hang on that head, so a change to it moves the expected values.
 */
using Mossbell.Sounds;

namespace Mossbell.Tests;

public class TuneTextTests
{
    const string Head = """
        tune tempo=60 beats=4
        part flute flute
        part harp harp from=c4
        part drum drum from=c3
        section A

        """;

    /// <summary>Notes as "pitch@beat+length".</summary>
    static string Notes(Tune tune, string part) =>
        string.Join(' ', tune.Parts.Single(p => p.Name == part).Notes.Select(static n => FormattableString.Invariant($"{n.Pitch}@{n.At:0.##}+{n.Seconds:0.##}")));

    /// <summary>
    /// Entries share a bar evenly: in "a4 _ . [b4 c5]" each gets one second, "_" holds a4 for a
    /// second more, "." is silent and the brackets halve the last second.
    /// </summary>
    [Theory]
    [InlineData("flute | a4 b4 c#5 d5 |", "flute", "69@0+1 71@1+1 73@2+1 74@3+1")]
    [InlineData("flute | a4 _ . [b4 c5] | _ bb4 |", "flute", "69@0+2 71@3+0.5 72@3.5+2.5 70@6+2")] // held on across the bar
    [InlineData("flute | a4+c5 [. [d5 e5]] |", "flute", "69@0+2 72@0+2 74@3+0.5 76@3.5+0.5")]
    [InlineData("flute | a4 | % | b4 |\nflute | c5 |", "flute", "69@0+4 69@4+4 71@8+4 72@12+4")]
    [InlineData("chords | C | G/B |\nflute | 0 1 3 5 8 10 12 . |", "flute", "60@0+0.5 60@0.5+0.5 64@1+0.5 67@1.5+0.5 72@2+0.5 76@2.5+0.5 79@3+0.5 71@4+0.5 67@4.5+0.5 71@5+0.5 74@5.5+0.5 79@6+0.5 83@6.5+0.5 86@7+0.5")]
    [InlineData("chords | C F |\nflute | *1+*3 |", "flute", "60@0+2 67@0+2 60@2+2 69@2+2")] // held, it moves with the harmony, each voice the shortest way
    [InlineData("flute | a4 b4 |\nharp = flute -12", "harp", "57@0+2 59@2+2")]
    [InlineData("flute | a4 |\ndrum | x . o X |", "drum", "48@0+1 48@2+1 48@3+1")]
    public void Notes_stand_where_they_are_written(string lines, string part, string expected) =>
        Assert.Equal(expected, Notes(TuneText.Read($"{Head}{lines}\nplay A", "x.tune"), part));

    [Fact]
    public void A_section_like_another_changes_what_it_says()
    {
        var tune = TuneText.Read(Head + """
            flute | a4 | b4 |
            drum  | x |
            section B like=A tempo=120
            flute | c5 |
            flute | d5 |
            drum -
            play A B
            """, "x.tune");

        // Section A ends at second 8. Twice the tempo makes B's bars two seconds long, hence 8+2
        // and 10+2.
        Assert.Equal("69@0+4 71@4+4 72@8+2 74@10+2", Notes(tune, "flute"));
        // The drum's single bar repeats to fill A's two, and "-" silences it in B.
        Assert.Equal("48@0+4 48@4+4", Notes(tune, "drum"));
        Assert.Equal(12, tune.Seconds);
    }

    [Theory]
    [InlineData("flute | a4 h4 |", "x.tune(6,12): \"h4\" is no note: write a4, f#5, bb3.")]
    [InlineData("flute | a4 | b4 | c5 |\nharp | a4 | b4 |", "x.tune(7,1): harp has 2 bars, which doesn't go into the section's 3.")]
    [InlineData("flute | a4 [b4 c5 |", "x.tune(6,12): A \"[\" is never closed.")]
    [InlineData("flute | 1 |", "x.tune(6,9): \"1\" needs a chord, and the section has none here.")]
    [InlineData("chords | Cx |\nflute | 1 |", "x.tune(6,10): \"Cx\" is no chord that the band knows.")]
    [InlineData("tuba | a4 |", "x.tune(6,1): No part is called \"tuba\".")]
    [InlineData("part tuba tuba", "x.tune(6,11): Nobody plays the \"tuba\".")]
    public void Mistakes_are_told_with_their_place(string lines, string expected) =>
        Assert.Equal(expected, Assert.Throws<TextMistake>(() => TuneText.Read($"{Head}{lines}\nplay A", "x.tune")).Message);
}
