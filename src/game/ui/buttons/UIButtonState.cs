using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Says whether a widget is held, and whether that has just begun.</summary>
public sealed class UIButtonState : Component, IPointerDown, IPointerUp, IPointerExit
{
    int counter;

    /// <summary>True through the first update after the press.</summary>
    public bool pushed { get; set; }
    public bool pressed { get; set; }

    public void OnPointerDown(PointerEvent e) { pushed = pressed = true; counter = 0; }
    public void OnPointerUp(PointerEvent e) => pressed = false;
    public void OnPointerExit(PointerEvent e) => pushed = pressed = false;

    protected override void OnUpdate()
    {
        if (!pressed) return;
        if (counter > 0) pushed = false;
        counter++;
    }
}
