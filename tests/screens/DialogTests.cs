/*
 * Plays the question, lesson and talk windows of the real game by tapping, and checks which
 * callbacks run and what is open afterwards. A window is opened through its manager, the game is
 * stepped on, and then buttons or the middle of the screen are tapped. The callbacks write into
 * local lists and flags, which the assertions read. Questions and talks also open the next window
 * from the callback of the one before, so closing the first must not take the second with it.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

public class DialogTests : ScreenStage
{
    const string DIALOG = "UI_Window_Dialog_02/Controller/";

    [Theory, InlineData("Button_OK", "yes"), InlineData("Button_Cancel", "no")]
    public void A_question_takes_one_answer(string button, string expected)
    {
        var answers = new List<string>();
        UIManager.Ask("Stay?", () => answers.Add("yes"), () => answers.Add("no"));
        Step(20);
        // The button is kept as an object, so that the same one can be pressed again once its
        // window has closed.
        var pressed = Find(DIALOG + button);
        Tap(pressed);
        Assert.False(IsOpen(DIALOG_WINDOW_02));
        Tap(pressed);
        Assert.Equal([expected], answers);
    }

    [Fact]
    public void An_answer_may_lead_to_the_next_question()
    {
        bool isDone = false;
        UIManager.Ask("Stay?", () => UIManager.Tell("Then sit down.", () => isDone = true));
        Step(20);
        Tap(DIALOG + "Button_OK");
        Assert.True(IsOpen(DIALOG_WINDOW_02));
        Assert.Equal("Then sit down.", TextOf(DIALOG + "Text_Dialog"));
        Step(20);
        Tap(DIALOG + "Button_Center");
        Assert.True(isDone);
        Assert.False(IsOpen(DIALOG_WINDOW_02));
    }

    /// <summary>The arrows, the cover and the flag of a lesson hang on its end, even when it has no pages.</summary>
    [Fact]
    public void Whoever_waits_for_a_lesson_hears_of_its_end()
    {
        bool isDone = false;
        // No lesson has the number 9999, yet the callback must run within Open, without a step,
        // and one error is reported.
        new TutorialManager().Open((CTutorialData.TUTORIAL_TYPE)9999, () => isDone = true, false);
        Assert.True(isDone);
        Assert.Single(TakeErrors());

        isDone = false;
        var lesson = CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01;
        // OpenOnce depends on this flag, so it is cleared first and must be set again at the end.
        Player.SetTutorialCompleteFlag(lesson, false);
        TutorialManager.OpenOnce(lesson, () => isDone = true);
        Step(20);
        // Picks the return button nearest to the middle, or null when the popup has none, as on
        // all pages before the last.
        static UIButtonControllerAndroidReturn? Close() => World.Find("UI_Tutorial_Popup")!.GetAllBelow<UIButtonControllerAndroidReturn>().MinBy(static b => MathF.Abs(b.Transform.Position.X));
        // Turns one page fewer than there are: with three pages it taps the arrow twice and stands
        // on the last.
        for (int pages = CTutorialData.GetData((int)lesson)!.m_data.Count; pages > 1; pages--)
        {
            Assert.Null(Close());
            Tap("UI_Tutorial_Popup/Controller/Button_Arrow_R");
            Step(40);
        }
        Assert.False(isDone);
        Tap(Close()!.Object);
        Assert.True(isDone);
        Assert.True(Player.IsTutorialComplete(lesson));
        Assert.False(IsOpen(TUTORIAL_POP));
    }

    [Fact]
    public void Pages_of_a_talk_turn_with_taps_and_the_end_may_begin_another()
    {
        var talks = new List<string>();
        void Talk(string name, Action? end)
        {
            var talk = ((UIMessageSystemTalkManager)UIManager.Open(MESSAGE_TALK_WINDOW)!).GetMessageSystemTalkController()!;
            talk.SetMessageType(DefineUI.UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT);
            talk.AddMessage(name + " begins.");
            talk.AddMessage(name + " ends.");
            talk.mFuncClose = () => { talks.Add(name); end?.Invoke(); };
            talk.SetCharacter(11);
        }
        Talk("One", () => Talk("Two", null));
        var shown = new List<string>();
        for (int taps = 0; taps < 20 && IsOpen(MESSAGE_TALK_WINDOW); taps++)
        {
            Step(3);
            Tap(Middle);
            // Several taps may meet the same page, so a text is noted only once. The window is
            // asked first, because this very tap may have closed it.
            if (IsOpen(MESSAGE_TALK_WINDOW) && TextOf("UI_Message_System_Talk/Controller/Conversation/Text_Message") is { Length: > 0 } text && !shown.Contains(text)) shown.Add(text);
        }
        Assert.Equal(["One", "Two"], talks);
        Assert.Equal(["One begins.", "One ends.", "Two begins.", "Two ends."], shown);
    }
}
