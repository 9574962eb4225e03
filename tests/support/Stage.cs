using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>A fresh world for a test. What is logged as an error fails the test, unless it expects it.</summary>
public class Stage : IDisposable
{
    readonly List<string> errors = [];

    public Stage()
    {
        ComponentTypes.Add(typeof(GameMain).Assembly);
        GameState.Forget();
        GameTables.Forget();
        Keyboard.Forget();
        World.Begin();
        Screen.Resize(1440, 810);
        Device.Current = Machine;
        Chance.Seed(1);
        Log.Written += Listen;
    }

    public NoDevice Machine { get; } = new();
    public static World World => World.Current;

    /// <summary>The errors so far; taking them makes them expected.</summary>
    public IReadOnlyList<string> TakeErrors() { var taken = errors.ToArray(); errors.Clear(); return taken; }

    void Listen(LogLevel level, string message) { if (level == LogLevel.Error) errors.Add(message); }

    public static void Step(int count = 1) { for (int i = 0; i < count; i++) World.Step(); }

    public virtual void Dispose()
    {
        Log.Written -= Listen;
        Directory.Delete(Machine.DataFolder, true);
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }
}
