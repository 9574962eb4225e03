/*
 * Opens the lessons of the tutorial table one after another in a single play and saves a picture
 * of each page. The screens have to be filled first, and each lesson's windows are closed before
 * the next opens, or they would show in its pictures.
 */
using Mossbell.Game;
using Mossbell.Tests;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Pictures;

/// <summary>Every page of every lesson in both languages. Look whether the pictures show what the texts say.</summary>
public class LessonPictures
{
    [Theory, InlineData("ja"), InlineData("en")]
    public void Every_lesson(string language) => PictureStage.Play(() =>
    {
        FilledScreens.Begin();
        foreach (var (lesson, rows) in CTutorialData.mTutorialDataStructDic!)
        {
            new TutorialManager().Open((CTutorialData.TUTORIAL_TYPE)lesson, null, true);
            Step(130); // talk is written letter by letter
            var popup = World.Find("UI_Tutorial_Popup");
            // A lesson without an active popup has no pages to turn and gets one picture, however
            // many rows it has.
            int pages = popup is { IsActive: true } ? rows.m_data.Count : 1;
            for (int page = 0; page < pages; page++)
            {
                if (page > 0)
                {
                    // Page 0 is already open, so three pages take two clicks.
                    popup!.Find("Controller/Button_Arrow_R")!.Get<Button>()!.Clicked.Invoke();
                    Step(20);
                }
                PictureStage.Save($"lesson {lesson:00} {page} {language}");
            }
            foreach (var kind in (DefineUI.UI_CALL_DEFINITION[])[TUTORIAL_POP, MESSAGE_TALK_WINDOW, DIALOG_WINDOW_02, DIALOG_WINDOW_01]) UIManager.Close(kind);
            Step(1);
        }
    }, language: language);

    static void Step(int count) { for (int i = 0; i < count; i++) World.Current.Step(); }
}
