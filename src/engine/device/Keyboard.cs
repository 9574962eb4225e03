namespace Mossbell.Engine;

public enum Key { Left, Right, Up, Down, Escape, Enter, Backspace, Delete, Home, End, Tab, Space, W, A, S, D, C, V, X, Control, Shift, Alt }

/// <summary>A key that went down, or a text that was finished.</summary>
public readonly record struct Stroke(Key? Key, string Text);

/// <summary>Keys as the window reports them, and the text that the system's input method has composed.</summary>
public static class Keyboard
{
    static readonly HashSet<Key> held = [];
    static readonly List<Stroke> waiting = [], strokes = [];

    public static void Press(Key key) { held.Add(key); waiting.Add(new(key, "")); }
    public static void Release(Key key) => held.Remove(key);
    public static void Type(string text) => waiting.Add(new(null, text));

    public static bool IsHeld(Key key) => held.Contains(key);
    /// <summary>What was typed since the last step, repeats included, in its order.</summary>
    public static IReadOnlyList<Stroke> Strokes => strokes;
    public static bool WasPressed(Key key)
    {
        foreach (var stroke in strokes) if (stroke.Key == key) return true;
        return false;
    }
    /// <summary>Text that the input method is still composing.</summary>
    public static string Composing { get; set; } = "";

    /// <summary>From -1 to 1.</summary>
    public static float Horizontal => (IsHeld(Key.Right) || IsHeld(Key.D) ? 1 : 0) - (IsHeld(Key.Left) || IsHeld(Key.A) ? 1 : 0);
    public static float Vertical => (IsHeld(Key.Up) || IsHeld(Key.W) ? 1 : 0) - (IsHeld(Key.Down) || IsHeld(Key.S) ? 1 : 0);

    internal static void Step()
    {
        strokes.Clear();
        strokes.AddRange(waiting);
        waiting.Clear();
    }

    public static void Forget() { held.Clear(); waiting.Clear(); strokes.Clear(); Composing = ""; }
}
