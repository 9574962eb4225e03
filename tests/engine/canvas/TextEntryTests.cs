/*
 * Opens a text entry with simulated presses, types into it and checks what is shown and what is
 * handed over. The constructor lays out an entry with a limit of 8 and gathers in ended whatever
 * Ended tells. During editing Typing.Current holds the text and the label shows it; tests step
 * after the closing key or press before they read the outcome.
 */
namespace Mossbell.Tests;

public class TextEntryTests : CanvasStage
{
    readonly TextEntry entry;
    readonly List<string> ended = [];

    public TextEntryTests()
    {
        entry = Lay("""
            Name size=200x40 | image | textEntry label=Text hint=Hint limit=8
              Text stretch | text wrap=no
              Hint stretch | text value="Name?"
            """).Get<TextEntry>()!;
        entry.Ended.Add(ended.Add);
    }

    string Shown => entry.Label!.Value;

    [Fact]
    public void A_press_opens_it_and_enter_or_a_press_elsewhere_takes_the_text()
    {
        Tap(0, 0);
        Assert.True(Machine.IsEnteringText);
        Type("Fe");
        Assert.False(entry.Hint!.IsActive);
        // The x comes after Enter has closed the entry and must be lost.
        Type("rn", Key.Enter, "x");
        Step();
        Assert.Equal(["Fern"], ended);
        Assert.False(Machine.IsEnteringText);

        Tap(0, 0);
        Type("y");
        // The entry is 40 high around 0, so 15 is within its edge at 20.
        Press(0, 15); // still inside
        Release(0, 15);
        Assert.NotNull(Typing.Current);
        Press(0, 200);
        Step();
        Assert.Equal("Ferny", ended[^1]);
    }

    [Fact]
    public void Escape_brings_back_the_text_from_before()
    {
        entry.Value = "Fern";
        Tap(0, 0);
        // Before Escape the text is "Ferx".
        Type(Key.Backspace, "x", Key.Escape);
        Step();
        Assert.Equal(("Fern", "Fern"), (entry.Value, Shown));
        Assert.Empty(ended);
    }

    [Fact]
    public void The_keyboard_moves_chooses_copies_and_pastes_whole_letters()
    {
        entry.Value = "ab👨‍👩‍👧";
        // The family is one letter to the reader but eight UTF-16 units, so the value has ten,
        // more than the limit of 8. With 0 the text still goes in.
        entry.Limit = 0;
        Tap(0, 0);
        Type(Key.End, Key.Backspace);
        Assert.Equal("ab", Shown);
        // Shift and two steps left choose "ab", which is cut and pasted back. The next paste loses
        // its line break and gives "abcd".
        Keyboard.Press(Key.Shift);
        Type(Key.Left, Key.Left);
        Keyboard.Release(Key.Shift);
        Keyboard.Press(Key.Control);
        Type(Key.X, Key.V);
        Machine.Clipboard = "c\nd";
        Type(Key.V);
        Keyboard.Release(Key.Control);
        Assert.Equal("abcd", Shown);
        Type(Key.Home, Key.Delete, "z");
        Assert.Equal("zbcd", Shown);
    }

    [Fact]
    public void What_is_composed_is_shown_in_its_place_and_keeps_its_keys()
    {
        entry.Value = "シダ";
        Tap(0, 0);
        Type(Key.Home);
        Keyboard.Composing = "もり";
        // While something is composed, Enter mustn't close the entry nor Backspace delete from the
        // text.
        Type(Key.Enter, Key.Backspace);
        Assert.Equal("もりシダ", Shown);
        Assert.Equal("シダ", Typing.Current!.Text);
        Keyboard.Composing = "";
        Type("森", Key.Enter);
        Step();
        Assert.Equal("森シダ", entry.Value);
    }

    [Fact]
    public void Text_beyond_the_limit_is_dropped_and_no_tag_is_read()
    {
        Tap(0, 0);
        Type("<b>123456789");
        Assert.Equal("<b>12345", Typing.Current!.Text);
        // Eight letters laid out mean that "<b>" counts as three plain ones.
        Assert.Equal(8, entry.Label!.Layout.Letters.Count);
    }
}
