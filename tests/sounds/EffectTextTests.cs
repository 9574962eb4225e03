/*
 * Checks how one line of an effect sheet becomes a tune: its layers, note times, loudness and
 * loop, and the messages for mistakes. Read puts the line into a small sheet, whose own loudness
 * is the one used when the effect names none.
 */
using Mossbell.Sounds;

namespace Mossbell.Tests;

public class EffectTextTests
{
    static Tune Read(string effect)
    {
        // The effect stands in the second line, indented by two, and the places in the messages
        // count from there.
        var sheet = TemplateNode.Parse("Sheet loudness=-25\n  " + effect, "x.sounds");
        return EffectText.Read(sheet.Children[0], sheet);
    }

    [Fact]
    public void Layers_play_their_notes_one_after_the_other()
    {
        var tune = Read("Coin loudness=-20 | glockenspiel play=\"a5 . a5+d6\" every=0.1 times=2 | sweep play=a4 at=0.5 bend=12");
        Assert.Equal((-20, false), (tune.Loudness, tune.Loops));
        // Three places of 0.1 s make one round, so the second starts at 0.3. The dot is a rest,
        // and the plus sounds a5 (81) and d6 (86) together.
        Assert.Equal(["81@0", "81@0.2", "86@0.2", "81@0.3", "81@0.5", "86@0.5"], tune.Parts[0].Notes.Select(static n => FormattableString.Invariant($"{n.Pitch}@{n.At:0.##}")));
        Assert.Equal(0.5, Assert.Single(tune.Parts[1].Notes).At, 1e-6);
    }

    [Fact]
    public void A_loop_is_as_long_as_it_says()
    {
        var tune = Read("Wind loop=1.5 | gust begin=300 seconds=2");
        Assert.Equal((-25, true), (tune.Loudness, tune.Loops));
        // The gust lasts 2 s, but the loop keeps its 1.5 s.
        Assert.Equal(1.5f, Band.Play(tune, "Wind").Seconds);
    }

    [Theory]
    [InlineData("Pop | trumpet", "x.sounds(2,9): Nobody plays the \"trumpet\".")]
    [InlineData("Pop | sweep bent=3", "x.sounds(2,15): \"bent\" can't be set here.")]
    [InlineData("Pop | drum play=\"a3 h\"", "x.sounds(2,14): play: \"h\" is no note: write a4, f#5, bb3.")]
    [InlineData("Pop", "x.sounds(2,1): Pop has no layers.")]
    public void Mistakes_are_told_with_their_place(string effect, string expected) => Assert.Equal(expected, Assert.Throws<TextMistake>(() => Read(effect)).Message);
}
