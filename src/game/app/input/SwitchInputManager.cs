using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The two axes by which the player walks through the town, from -1 to 1.</summary>
public static class SwitchInputManager
{
    public static float GetLeftAxisX() => Keyboard.Horizontal;
    public static float GetLeftAxisY() => Keyboard.Vertical;
}
