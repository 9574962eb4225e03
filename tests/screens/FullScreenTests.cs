/*
 * Checks the two layers that cover the whole scene: a colour filter and pages of text. Both
 * controllers are given their settings first and are then started by a SetState call, after which
 * the game is stepped until they finish. The filter is followed through its image colour, the
 * pages through the text that is shown after each step.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

public class FullScreenTests : ScreenStage
{
    static Color Shown => Find("UI_FullScreen/Controller/Screen").Get<Image>()!.Color;

    /// <summary>A time of nothing, or less, means at once.</summary>
    [Fact]
    public void The_scene_fades_to_a_colour_and_back_in_the_given_time()
    {
        foreach (float time in new[] { 1, 0.1f, 0, -1 })
        {
            // The steps that the fade lasts, and three to spare. A time of -1 gives a negative
            // product, which is raised to 0, so only 3 steps are allowed.
            int most = Math.Max((int)(time * Clock.StepsPerSecond), 0) + 3;
            var screen = ((UIFullScreenManager)UIManager.Open(FULLSCREEN_FILTER)!).GetUIFullScreenController()!;
            screen.SetColor(0.2f, 0.4f, 0.6f, 0.8f);
            screen.SetTimeFade(time);
            screen.SetStateMove();
            StepUntil(() => !screen.IsMoving(), most);
            Assert.Equal(new(0.2f, 0.4f, 0.6f, 0.8f), Shown);

            screen.SetTimeFade(time);
            screen.SetStateStopFilter();
            StepUntil(static () => !IsOpen(FULLSCREEN_FILTER), most);
            // The image can still be read after the window has closed, and must be left fully
            // transparent.
            Assert.Equal(0, Shown.A);
        }
    }

    [Fact]
    public void Pages_over_the_scene_turn_with_taps_or_by_themselves()
    {
        foreach (bool isAuto in new[] { false, true })
        {
            bool isClosed = false;
            var screen = ((UIFullScreenTextManager)UIManager.Open(FULLSCREEN_MESSAGE)!).GetUIFullScreenTextController()!;
            screen.AddMessage("Long ago.", 0);
            screen.AddMessage("The end.", 0);
            screen.SetTimeFade(0.2f);
            screen.SetIsAuto(isAuto);
            screen.SetTimeNextPaging(0.5f);
            screen.SetCloseAction(() => isClosed = true);
            screen.SetStateWriting();
            var shown = new List<string>();
            for (int i = 0; i < 300 && IsOpen(FULLSCREEN_MESSAGE); i++)
            {
                Step();
                string text = TextOf("UI_Message_FullScreen/Controller/Text_Message");
                if (text.Length > 0 && !shown.Contains(text)) shown.Add(text);
                // Without the automatic turning, a tap comes after every tenth step; otherwise
                // nothing is touched.
                if (!isAuto && i % 10 == 9) Tap(Middle);
            }
            Assert.Equal(["Long ago.", "The end."], shown);
            Assert.False(IsOpen(FULLSCREEN_MESSAGE));
            // The close action runs when taps have ended the pages, but not when they ended by
            // themselves.
            Assert.Equal(!isAuto, isClosed);
        }
    }
}
