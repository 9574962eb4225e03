/*
 * Starts the game as new, plays until a given moment is reached and saves a picture some steps
 * later. "logo" and "title" wait for the same animator state and differ only in the steps that
 * follow, 75 and 160.
 */
using Mossbell.Game;

namespace Mossbell.Pictures;

/// <summary>The first minute of a new game, as a player sees it.</summary>
public class TitlePictures
{
    [Theory]
    [InlineData("ja", "warning", 60)]
    [InlineData("en", "warning", 60)]
    [InlineData("en", "logo", 75)]
    [InlineData("ja", "title", 160)]
    [InlineData("en", "title", 160)]
    public void A_first_start(string language, string moment, int steps) => PictureStage.Take($"title {moment} {language}", () =>
    {
        // Replaces the device that PictureStage has just set, and must do so before the game
        // starts.
        Device.Current = new NoDevice { Language = language };
        GameStart.Begin();
        Until(static () => World.FindComponent<UITitleController>() is not null);
        if (moment == "warning") return;
        // Agrees again after each step until the logo's state is reached.
        Until(static () => { Title.AgreeToWarning(); return World.FindComponent<Animator>()!.State.EndsWith("GameLogo", StringComparison.Ordinal); });
    }, steps);

    static UITitleController Title => World.FindComponent<UITitleController>()!;

    static void Until(Func<bool> isThere)
    {
        for (int i = 0; i < 1000; i++)
        {
            World.Current.Step();
            if (isThere()) return;
        }
        Assert.Fail("It never came so far.");
    }
}
