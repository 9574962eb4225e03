using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Something under the finger: it gives way while it is held and fades while it can't be used.</summary>
public abstract class Pressable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    const float Give = 0.94f, Spring = 0.35f;
    float pressed;
    bool held, over;

    public bool Interactable { get; set; } = true;
    /// <summary>The picture that takes the colours; by default the one on the same object.</summary>
    public Graphic? Target { get; set; }
    public Color NormalColor { get; set; } = Color.White;
    public Color PressedColor { get; set; } = new(0.86f, 0.84f, 0.80f);
    public Color DisabledColor { get; set; } = new(0.9f, 0.88f, 0.84f, 0.55f);

    public bool IsPressed => held && over;

    protected internal override void OnCreate() => Target ??= Object.Get<Graphic>();
    protected internal override void OnDisable() { held = over = false; pressed = 0; Show(); }

    public void OnPointerDown(PointerEvent e) { if (Interactable) held = over = true; }
    public void OnPointerUp(PointerEvent e) => held = false;
    public void OnPointerEnter(PointerEvent e) => over = true;
    public void OnPointerExit(PointerEvent e) => over = false;

    protected internal override void OnAnimate()
    {
        float goal = IsPressed ? 1 : 0;
        if (pressed != goal) pressed = MathF.Abs(goal - pressed) < 0.01f ? goal : pressed + (goal - pressed) * (goal > 0 ? 0.7f : Spring);
        Show();
    }

    /// <summary>The screen point that lies on the widget as it gave way where this one lies on it at rest.</summary>
    internal Vector2 Follow(Vector2 screen)
    {
        if (Object.GetAbove<Canvas>()?.Camera.Alive() is not { } camera) return screen;
        var pivot = camera.WorldToScreen(Transform.Position);
        return new Vector2(pivot.X, pivot.Y) + (screen - new Vector2(pivot.X, pivot.Y)) * Transform.Squeeze;
    }

    void Show()
    {
        if (Target.Alive() is { } target) target.Color = !Interactable ? DisabledColor : Color.Lerp(NormalColor, PressedColor, pressed);
        Transform.Squeeze = 1 + (Give - 1) * pressed;
    }
}

public class Button : Pressable, IPointerClick
{
    public Listeners Clicked { get; } = new();

    public void OnPointerClick(PointerEvent e) { if (Interactable) Clicked.Invoke(); }
}
