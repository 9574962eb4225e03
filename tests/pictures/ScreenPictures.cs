/*
 * Walks through the filled screens and then the loose panels in one play, and saves a picture of
 * each. Both loops open, wait, save and remove, so nothing is left over in the next picture.
 */
using Mossbell.Game;
using Mossbell.Tests;

namespace Mossbell.Pictures;

/// <summary>Every screen in both languages, at its fullest. Look whether a text is cut.</summary>
public class ScreenPictures
{
    [Theory, InlineData("ja"), InlineData("en")]
    public void Every_screen_at_its_fullest(string language) => PictureStage.Play(() =>
    {
        FilledScreens.Begin();
        foreach (var screen in FilledScreens.All)
        {
            FilledScreens.Open(screen);
            for (int i = 0; i < screen.Steps; i++) World.Current.Step();
            PictureStage.Save($"screen {screen.Name} {language}");
            UIManager.Close(screen.Kind);
            // The closed screen gets one step to go before the next one opens.
            World.Current.Step();
        }
        foreach (var (name, make) in FilledScreens.Panels)
        {
            var panel = make();
            for (int i = 0; i < 45; i++) World.Current.Step();
            PictureStage.Save($"screen {name} {language}");
            panel.Destroy();
        }
    }, language: language);
}
