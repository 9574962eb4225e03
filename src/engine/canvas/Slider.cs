using System.Numerics;

namespace Mossbell.Engine;

public enum Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>A handle that the finger moves along its parent's rectangle.</summary>
public abstract class Sliding : Component, IPointerDown, IDrag
{
    /// <summary>Lies inside the rectangle along which it moves.</summary>
    public SceneObject? Handle { get; set; }
    public Direction Direction { get; set; }
    public bool Interactable { get; set; } = true;

    bool IsUpright => Direction is Direction.BottomToTop or Direction.TopToBottom;
    bool IsBackwards => Direction is Direction.RightToLeft or Direction.TopToBottom;

    public void OnPointerDown(PointerEvent e) { if (Interactable) Press(PartAt(e)); }
    public void OnDrag(PointerEvent e) { if (Interactable) Drag(PartAt(e)); }

    protected abstract void Press(float part);
    protected virtual void Drag(float part) => Press(part);

    /// <summary>How far along its way the finger is, from 0 to 1; beyond that when it left the ends.</summary>
    float PartAt(PointerEvent e)
    {
        var way = (Handle.Alive()?.Parent ?? Object).Rect!;
        var part = (way.FromScreen(e.Position) - way.Min) / Vector2.Max(way.Size, new(0.001f));
        float along = IsUpright ? part.Y : part.X;
        return IsBackwards ? 1 - along : along;
    }

    /// <summary>Puts an object at a point of its way, with the size that it has.</summary>
    protected void Place(SceneObject? thing, float at)
    {
        if (thing.Alive()?.Rect is not { } rect) return;
        rect.AnchoredPosition = IsUpright ? rect.AnchoredPosition with { Y = 0 } : rect.AnchoredPosition with { X = 0 };
        Tie(rect, at, at);
    }

    /// <summary>Makes an object cover a part of the way.</summary>
    protected void Cover(SceneObject? thing, float from, float to)
    {
        if (thing.Alive()?.Rect is not { } rect) return;
        rect.SizeDelta = IsUpright ? rect.SizeDelta with { Y = 0 } : rect.SizeDelta with { X = 0 };
        Place(thing, 0);
        Tie(rect, from, to);
    }

    void Tie(RectTransform rect, float from, float to)
    {
        if (IsBackwards) (from, to) = (1 - to, 1 - from);
        rect.AnchorMin = IsUpright ? rect.AnchorMin with { Y = from } : rect.AnchorMin with { X = from };
        rect.AnchorMax = IsUpright ? rect.AnchorMax with { Y = to } : rect.AnchorMax with { X = to };
    }
}

/// <summary>Chooses a number between two ends.</summary>
public sealed class Slider : Sliding
{
    float value;

    public float Least { get; set; }
    public float Most { get; set; } = 1;
    public bool WholeNumbers { get; set; }
    /// <summary>Reaches from the beginning to the handle.</summary>
    public SceneObject? Fill { get; set; }

    /// <summary>Told only when the value really changes.</summary>
    public Listeners<float> Changed { get; } = new();

    public float Value
    {
        get => value;
        set
        {
            if (Created) value = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Least, Most);
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed.Invoke(value);
        }
    }

    protected internal override void OnCreate()
    {
        value = Math.Clamp(value, Least, Most);
        Show();
    }

    protected override void Press(float part) => Value = Least + (Most - Least) * Math.Clamp(part, 0, 1);

    void Show()
    {
        float part = Most > Least ? (value - Least) / (Most - Least) : 0;
        Place(Handle, part);
        Cover(Fill, 0, part);
    }
}

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public sealed class Scrollbar : Sliding
{
    const float LeastSize = 0.08f;
    float value, size = 1, grip;

    /// <summary>0 for the beginning, 1 for the end.</summary>
    public float Value { get => value; set { if (this.value == value) return; this.value = value; Show(); } }
    /// <summary>The part that is seen.</summary>
    public float Size { get => size; set { if (size == value) return; size = value; Show(); } }

    /// <summary>The player moved it.</summary>
    public Listeners<float> Moved { get; } = new();

    float ShownSize => Math.Clamp(size, LeastSize, 1);

    protected internal override void OnCreate() => Show();

    protected override void Press(float part)
    {
        float from = value * (1 - ShownSize);
        // Beside the handle, its middle comes to the finger.
        grip = part >= from && part <= from + ShownSize ? part - from : ShownSize / 2;
        Drag(part);
    }

    protected override void Drag(float part)
    {
        float room = 1 - ShownSize;
        if (room <= 0) return;
        Value = Math.Clamp((part - grip) / room, 0, 1);
        Moved.Invoke(value);
    }

    void Show()
    {
        float from = Math.Clamp(value, 0, 1) * (1 - ShownSize);
        Cover(Handle, from, from + ShownSize);
    }
}
