using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>All screens that are built, in the real game.</summary>
public class EveryScreenTests : Stage
{
    void Begin(string language)
    {
        Machine.Language = language;
        Resources.Open(Repository.BuiltContent);
        FilledScreens.Begin();
    }

    [Theory, InlineData("ja"), InlineData("en")]
    public void Every_screen_opens_and_closes(string language)
    {
        Begin(language);
        var left = typeof(UIClassBase).Assembly.GetTypes().Where(static t => !t.IsAbstract && t.IsSubclassOf(typeof(UIClassBase))).ToHashSet();
        foreach (var screen in FilledScreens.All)
        {
            left.Remove(FilledScreens.Open(screen).GetType());
            Step(screen.Steps);
            UIManager.Close(screen.Kind);
            Step();
            Assert.True(UIManager.IsClosed(screen.Kind));
            Assert.Empty(TakeErrors().Select(error => $"{screen.Name}: {error}"));
        }
        Assert.True(UIManager.IsClosedAll());
        Assert.Empty(left); // add them to FilledScreens, so that they are tried here and seen in the pictures
    }

    /// <summary>Whatever somebody presses, the game goes on, and every screen can still be closed.</summary>
    [Fact]
    public void Random_touches_and_keys_break_no_screen()
    {
        Begin("en");
        var monkey = new Monkey();
        // The error's button leads back to the title, and the screens go with their scene.
        var screens = FilledScreens.All.Where(static s => s.Kind != DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR).ToArray();
        foreach (var screen in screens)
        {
            for (int i = 0; i < 2000; i++)
            {
                if (UIManager.IsClosed(screen.Kind)) FilledScreens.Open(screen);
                monkey.Act();
                Step();
            }
            Monkey.Rest();
            Step();
            foreach (var other in screens) UIManager.Close(other.Kind);
            Step(60);
            Assert.True(UIManager.IsClosedAll(), screen.Name);
            Assert.Empty(TakeErrors().Select(error => $"{screen.Name}: {error}"));
        }
    }
}
