using System.Numerics;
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
        foreach (var screen in FilledScreens.All)
        {
            FilledScreens.Open(screen);
            Assert.False(UIManager.IsClosed(screen.Kind));
            Step(screen.Steps);
            UIManager.Close(screen.Kind);
            Step();
            Assert.True(UIManager.IsClosed(screen.Kind));
            Assert.Empty(TakeErrors().Select(error => $"{screen.Name}: {error}"));
        }
        Assert.True(UIManager.IsClosedAll());
    }

    /// <summary>Whatever somebody presses, the game goes on, and every screen can still be closed.</summary>
    [Fact]
    public void Random_touches_and_keys_break_no_screen()
    {
        Begin("en");
        var random = new Random(7);
        var keys = Enum.GetValues<Key>();
        var screens = FilledScreens.All.ToArray();
        for (int i = 0; i < 10_000; i++)
        {
            if (i % 200 == 0)
            {
                foreach (var screen in screens) UIManager.Close(screen.Kind);
                FilledScreens.Open(screens[i / 200 % screens.Length]);
            }
            Disturb(random, keys);
            Step();
        }
        for (int finger = 0; finger < 2; finger++) World.Touches.Release(finger, Vector2.Zero);
        foreach (var screen in screens) UIManager.Close(screen.Kind);
        Step(60);
        Assert.True(UIManager.IsClosedAll());
    }

    static void Disturb(Random random, Key[] keys)
    {
        int finger = random.Next(10) == 0 ? 1 : 0;
        var at = new Vector2(random.Next(-20, Screen.Width + 20), random.Next(-20, Screen.Height + 20));
        switch (random.Next(12))
        {
            case < 4: World.Touches.Press(finger, at); break;
            case < 6: World.Touches.Move(finger, at); break;
            case < 10: World.Touches.Release(finger, at); break;
            case 10: World.Touches.Wheel(random.Next(-3, 4), at); break;
            default:
                var key = keys[random.Next(keys.Length)];
                if (random.Next(2) == 0) Keyboard.Press(key); else Keyboard.Release(key);
                Keyboard.Type(random.Next(2) == 0 ? "あ" : "x😀");
                break;
        }
    }
}
