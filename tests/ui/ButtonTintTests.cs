/*
 * Checks that a button's tint reaches an image inside it and is taken back afterwards. The
 * constructor lays out a button with an Icon child, the tests press, move or disable, and Near
 * compares the icon's colour with its own colour multiplied by the button's. The expected colours
 * are worked out here from the hex values in the layout, so both have to be changed together.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class ButtonTintTests : UIStage
{
    readonly SceneObject button;

    public ButtonTintTests() => button = Lay("""
        Button size=100x40 | image color=#808080 | button pressedColor=#800000 disabledColor=#404040 | UIButtonColorTintExtension
          Icon at=-30,0 size=20 | image color=#ffcc66 takesTouches=no
        """);

    Color Icon => button.Find("Icon")!.Get<Image>()!.Color;
    static readonly Color own = Color.Hex(0xffcc66);

    static void Near(Color expected, Color actual) => Assert.True((expected.Vector - actual.Vector).Length() < 0.002f, $"{actual} instead of {expected}");
    /// <summary>
    /// The pressed colour #800000 has no green or blue, so those factors are held at 0.01: the
    /// icon's green of 0.8 becomes 0.008 and not 0.
    /// </summary>
    static Color Pressed => new(own.R * 128 / 255, own.G * 0.01f, own.B * 0.01f); // a black part would never come back
    static Color Disabled => new(own.R * 64 / 255, own.G * 64 / 255, own.B * 64 / 255);

    [Fact]
    public void What_is_inside_takes_the_tint_while_the_finger_is_on_the_button()
    {
        Press(0, 0);
        Near(Pressed, Icon);
        Move(0, 100);
        Near(own, Icon);
        Move(0, 0);
        Near(Pressed, Icon);
        Release(0, 0);
        Near(own, Icon);
    }

    [Fact]
    public void A_button_that_is_disabled_under_the_finger_gets_its_own_colours_back_later()
    {
        Press(0, 0);
        // The release comes while the button is disabled. Once it is enabled again the icon must
        // show its own colour, not the pressed one left over from before.
        button.Get<Button>()!.Interactable = false;
        Step();
        Near(Disabled, Icon);
        Release(0, 0);
        button.Get<Button>()!.Interactable = true;
        Step();
        Near(own, Icon);
    }

    [Fact]
    public void A_button_made_on_a_hidden_page_takes_the_tint_as_well()
    {
        var page = Lay("""
            Page size=100 hidden
              Button size=100x40 | image | button disabledColor=#404040 | UIButtonColorTintExtension
                Icon at=-30,0 size=20 | image color=#ffcc66 takesTouches=no
            """);
        page.Find("Button")!.Get<Button>()!.Interactable = false;
        page.SetActive(true);
        Step();
        Near(Disabled, page.Find("Button/Icon")!.Get<Image>()!.Color);
    }

    [Fact]
    public void A_press_whose_end_is_lost_goes_away_by_itself()
    {
        // The extension is told of a press directly, with no finger on the screen, so no release
        // will follow. The tint lasts two steps and is gone after the third.
        button.Get<UIButtonColorTintExtension>()!.OnPointerDown(new());
        Step(2);
        Near(Pressed, Icon);
        Step();
        Near(own, Icon);
    }
}
