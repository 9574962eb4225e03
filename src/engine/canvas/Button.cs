namespace Mossbell.Engine;

/// <summary>Things to do when something happens, in the order in which they were added.</summary>
public sealed class Listeners
{
    readonly List<Action> actions = [];

    public int Count => actions.Count;
    public void Add(Action action) => actions.Add(action);
    public void Remove(Action action) => actions.Remove(action);
    public void Clear() => actions.Clear();
    public void Invoke() { foreach (var action in actions.ToArray()) action(); }
}

public sealed class Listeners<T>
{
    readonly List<Action<T>> actions = [];

    public int Count => actions.Count;
    public void Add(Action<T> action) => actions.Add(action);
    public void Remove(Action<T> action) => actions.Remove(action);
    public void Clear() => actions.Clear();
    public void Invoke(T value) { foreach (var action in actions.ToArray()) action(value); }
}

/// <summary>Something that can be pressed. It gives way under the finger and fades while it can't be used.</summary>
public class Button : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float Give = 0.94f, Spring = 0.35f;
    float pressed;
    bool down;

    public bool Interactable { get; set; } = true;
    /// <summary>The picture that takes the colours; by default the one on the same object.</summary>
    public Graphic? Target { get; set; }
    public Color NormalColor { get; set; } = Color.White;
    public Color PressedColor { get; set; } = new(0.86f, 0.84f, 0.80f);
    public Color DisabledColor { get; set; } = new(0.78f, 0.78f, 0.78f, 0.6f);

    public Listeners Clicked { get; } = new();
    public bool IsPressed => down;

    protected internal override void OnCreate() => Target ??= Object.Get<Graphic>();
    protected internal override void OnDisable() { down = false; pressed = 0; Show(); }

    public void OnPointerDown(PointerEvent e) { if (Interactable) down = true; }
    public void OnPointerUp(PointerEvent e) => down = false;
    public void OnPointerClick(PointerEvent e) { if (Interactable) Clicked.Invoke(); }

    protected internal override void OnAnimate()
    {
        float goal = down ? 1 : 0;
        if (pressed != goal) pressed = MathF.Abs(goal - pressed) < 0.01f ? goal : pressed + (goal - pressed) * (down ? 0.7f : Spring);
        Show();
    }

    float shown;
    void Show()
    {
        if (Target.Alive() is { } target) target.Color = !Interactable ? DisabledColor : Color.Lerp(NormalColor, PressedColor, pressed);
        if (shown == pressed) return;
        // Only the change is written, so that an animation may scale the button as well.
        Transform.LocalScale *= (1 + (Give - 1) * pressed) / (1 + (Give - 1) * shown);
        shown = pressed;
    }
}
