using Mossbell.Engine;

namespace Mossbell.Desktop;

/// <summary>Writes what the game logs into a file beside the player's data, and to the console. The log of the last run is kept.</summary>
sealed class LogFile : IDisposable
{
    readonly StreamWriter? file;

    public LogFile(string folder)
    {
        var path = Path.Combine(folder, "mossbell.log");
        try
        {
            if (File.Exists(path)) File.Move(path, Path.Combine(folder, "mossbell.last.log"), true);
            file = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Console.Error.WriteLine($"No log is kept: {e.Message}"); }
        Log.Written += Write;
    }

    void Write(LogLevel level, string message)
    {
        var line = $"{DateTime.Now:HH:mm:ss.fff} {level}: {message}";
        lock (this) file?.WriteLine(line);
        if (level == LogLevel.Error) Console.Error.WriteLine(line);
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }
}
