namespace Mossbell.Engine;

public enum Key { Left, Right, Up, Down, Escape, Enter, Backspace, Delete, Home, End, Tab, Space, W, A, S, D, C, V, X, Control, Shift, Alt }

/// <summary>Keys as the window reports them, and the text that the system's input method has composed.</summary>
public static class Keyboard
{
    static readonly HashSet<Key> held = [];
    static readonly List<Key> waiting = [], pressed = [];
    static string typing = "";

    public static void Press(Key key) { held.Add(key); waiting.Add(key); }
    public static void Release(Key key) => held.Remove(key);
    public static void Type(string text) => typing += text;

    public static bool IsHeld(Key key) => held.Contains(key);
    /// <summary>Keys pressed since the last step, repeats included, in their order.</summary>
    public static IReadOnlyList<Key> Pressed => pressed;
    public static bool WasPressed(Key key) => pressed.Contains(key);
    /// <summary>Text finished since the last step.</summary>
    public static string Typed { get; private set; } = "";
    /// <summary>Text that the input method is still composing.</summary>
    public static string Composing { get; set; } = "";

    /// <summary>From -1 to 1.</summary>
    public static float Horizontal => (IsHeld(Key.Right) || IsHeld(Key.D) ? 1 : 0) - (IsHeld(Key.Left) || IsHeld(Key.A) ? 1 : 0);
    public static float Vertical => (IsHeld(Key.Up) || IsHeld(Key.W) ? 1 : 0) - (IsHeld(Key.Down) || IsHeld(Key.S) ? 1 : 0);

    internal static void Step()
    {
        pressed.Clear();
        pressed.AddRange(waiting);
        waiting.Clear();
        Typed = typing;
        typing = "";
    }

    public static void Forget() { held.Clear(); waiting.Clear(); pressed.Clear(); typing = Typed = Composing = ""; }
}
