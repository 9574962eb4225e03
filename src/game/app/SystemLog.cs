using System.Diagnostics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Where the game tells of bad arguments, missing rows and impossible states; it then goes on.</summary>
public static class SystemLog
{
    public static void OutputLogError(string message)
    {
        Log.Error("Error:" + message);
        if (Debugger.IsAttached) Debugger.Break();
    }

    public static void Assert(bool holds, string message) { if (!holds) OutputLogError(message); }

    // These are said for the reader of the code and written nowhere.
    public static void OutputLogMessage(string message) { }
    public static void OutputLogMessageNS(string message) { }
    public static void OutputLogWarning(string message) { }
}
