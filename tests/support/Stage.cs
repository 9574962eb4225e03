using System.Reflection;
using System.Runtime.CompilerServices;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>A fresh world for a test. What is logged as an error fails the test, unless it expects it.</summary>
public class Stage : IDisposable
{
    readonly List<string> errors = [];

    public Stage()
    {
        ComponentTypes.Add(typeof(GameMain).Assembly);
        ForgetGame();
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

    /// <summary>The game's static managers as they are when the program starts; tables that were read stay.</summary>
    public static void ForgetGame()
    {
        foreach (var type in typeof(GameMain).Assembly.GetTypes())
        {
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(AnyTable)) || type.IsEnum || type.IsDefined(typeof(CompilerGeneratedAttribute))) continue;
            var fields = type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
            var own = Array.FindAll(fields, static f => f is { IsInitOnly: false, IsLiteral: false });
            if (own.Length == 0) continue;
            foreach (var field in own) field.SetValue(null, field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null);
            Initialize(type);
        }
    }

    /// <summary>Runs the static initialisers again; reflection's own way runs them only once.</summary>
    static unsafe void Initialize(Type type)
    {
        if (type.TypeInitializer is { } initializer) ((delegate*<void>)initializer.MethodHandle.GetFunctionPointer())();
    }

    public virtual void Dispose()
    {
        Log.Written -= Listen;
        Directory.Delete(Machine.DataFolder, true);
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }
}
