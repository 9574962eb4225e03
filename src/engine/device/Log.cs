namespace Mossbell.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Where everything that went wrong is told. Tests listen; the desktop program also writes to a file.</summary>
public static class Log
{
    static readonly HashSet<string> told = [];

    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message);
    public static void Warning(string message) => Write(LogLevel.Warning, message);
    public static void Error(string message) => Write(LogLevel.Error, message);

    /// <summary>For what would otherwise be said again in every step.</summary>
    public static void ErrorOnce(string message) { if (told.Add(message)) Error(message); }

    /// <inheritdoc cref="ErrorOnce"/>
    public static void WarnOnce(string message) { if (told.Add(message)) Warning(message); }

    internal static void Forget() => told.Clear();

    /// <summary>One component's mistake doesn't stop the game: the others go on.</summary>
    internal static void Failure(Component component, Exception e) => ErrorOnce($"{component.GetType().Name} on {component.Object}: {e}");

    static void Write(LogLevel level, string message)
    {
        if (Written is { } listeners) listeners(level, message);
        else Console.Error.WriteLine($"{level}: {message}");
    }
}
