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
        var screens = FilledScreens.All.ToArray();
        for (int i = 0; i < 10_000; i++)
        {
            if (i % 200 == 0)
            {
                foreach (var screen in screens) UIManager.Close(screen.Kind);
                FilledScreens.Open(screens[i / 200 % screens.Length]);
            }
            monkey.Act();
            Step();
        }
        Monkey.Rest();
        foreach (var screen in screens) UIManager.Close(screen.Kind);
        Step(60);
        Assert.True(UIManager.IsClosedAll());
    }
}
