using System.Numerics;

namespace Mossbell.Engine;

/// <summary>What a finger does to a widget. Positions are device pixels; the drag since the last step is in canvas units.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal set; }
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    public Vector2 Delta { get; internal set; }
    /// <summary>The widget that was pressed.</summary>
    public SceneObject? Pressed { get; internal set; }
    /// <summary>The widget under the finger now.</summary>
    public SceneObject? Under { get; internal set; }
    public bool IsDragging { get; internal set; }
    public float Wheel { get; internal set; }
}

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// <summary>Lifted on the widget that was pressed, without a drag between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IDragBegin { void OnDragBegin(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IDragEnd { void OnDragEnd(PointerEvent e); }
/// <summary>Takes the wheel; where nobody does, it becomes a pinch.</summary>
public interface IWheel { bool TakesWheel { get; } void OnWheel(PointerEvent e); }

/// <summary>Brings touches to the widgets. An event goes to the widget that was hit, or to the nearest one above it that wants it.</summary>
public sealed class Pointer
{
    const float DragStart = 8; // canvas units

    readonly Dictionary<int, PointerEvent> fingers = [];
    readonly List<SceneObject> hits = [];

    internal void Step()
    {
        var touches = World.Current.Touches.Now;
        for (int i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began) Press(touch);
            else if (fingers.TryGetValue(touch.Finger, out var e)) Follow(touch, e);
        }
    }

    void Press(Touch touch)
    {
        var e = new PointerEvent { Finger = touch.Finger, Position = touch.Position, PressPosition = touch.Position };
        fingers[touch.Finger] = e;
        e.Pressed = e.Under = Topmost(touch.Position);
        Find<IPointerEnter>(e.Under)?.OnPointerEnter(e);
        Find<IPointerDown>(e.Pressed)?.OnPointerDown(e);
    }

    void Follow(Touch touch, PointerEvent e)
    {
        float units = UnitsPerPixel;
        e.Delta = (touch.Position - e.Position) * units;
        e.Position = touch.Position;

        var under = Topmost(touch.Position);
        if (under != e.Under)
        {
            Find<IPointerExit>(e.Under)?.OnPointerExit(e);
            e.Under = under;
            Find<IPointerEnter>(under)?.OnPointerEnter(e);
        }

        bool over = touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
        if (!e.IsDragging && (touch.Position - e.PressPosition).Length() * units > DragStart && Find<IDrag>(e.Pressed) is not null)
        {
            e.IsDragging = true;
            Find<IDragBegin>(e.Pressed)?.OnDragBegin(e);
        }
        if (e.IsDragging && e.Delta != Vector2.Zero) Find<IDrag>(e.Pressed)?.OnDrag(e);
        if (!over) return;

        fingers.Remove(touch.Finger);
        Find<IPointerUp>(e.Pressed)?.OnPointerUp(e);
        var clicked = Find<IPointerClick>(e.Pressed);
        if (clicked is not null && !e.IsDragging && touch.Phase == TouchPhase.Ended && ReferenceEquals(clicked, Find<IPointerClick>(under))) clicked.OnPointerClick(e);
        if (e.IsDragging) Find<IDragEnd>(e.Pressed)?.OnDragEnd(e);
        e.IsDragging = false;
        Find<IPointerExit>(e.Under)?.OnPointerExit(e);
    }

    /// <summary>Gives the wheel to the widget under the mouse that wants it; false when there is none.</summary>
    internal bool Wheel(float clicks, Vector2 position)
    {
        for (var at = Topmost(position); at != null; at = at!.Parent)
        {
            if (at!.Get<IWheel>() is not { TakesWheel: true } taker) continue;
            taker.OnWheel(new PointerEvent { Position = position, Under = at, Wheel = clicks });
            return true;
        }
        return false;
    }

    static float UnitsPerPixel => Canvas.Resolution.Y / (Screen.GameArea.Height * Screen.Height);

    static T? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from.Alive(); at is not null; at = at.Parent)
            for (int i = 0; i < at.Components.Count; i++)
                if (at.Components[i] is T found && at.Components[i].IsRunning) return found;
        return null;
    }

    public SceneObject? Topmost(Vector2 screen)
    {
        Under(screen, hits);
        return hits.Count > 0 ? hits[0] : null;
    }

    /// <summary>Every widget under a point that takes touches, the topmost first.</summary>
    public void Under(Vector2 screen, List<SceneObject> into)
    {
        into.Clear();
        var canvases = World.Current.Every<Canvas>();
        for (int below = int.MaxValue; ;)
        {
            // From the highest sorting layer to the lowest; there are five canvases, so no list is sorted.
            Canvas? next = null;
            int best = -1;
            for (int i = 0; i < canvases.Count; i++)
            {
                if (!canvases[i].IsRunning || canvases[i].Camera.Alive() is null) continue;
                int rank = SortingLayers.Rank(canvases[i].SortingLayer);
                if (rank < below && rank > best) (next, best) = (canvases[i], rank);
            }
            if (next is null) return;
            below = best;
            Collect(next.Object, next.Camera!.ScreenToWorld(new(screen, 1)) with { Z = next.Transform.Position.Z }, into);
        }
    }

    static void Collect(SceneObject thing, Vector3 point, List<SceneObject> into)
    {
        if (!thing.IsActive) return;
        bool inside = true, own = false;
        for (int i = 0; i < thing.Components.Count; i++)
        {
            var component = thing.Components[i];
            if (!component.Enabled) continue;
            if (component is CanvasGroup { TakesTouches: false }) return;
            if (component is Mask) inside = thing.Rect!.Contains(point);
            if (component is Graphic { TakesTouches: true } or Hotspot && thing.Rect is { } rect && rect.Contains(point)) own = true;
        }
        if (!inside) return;
        for (int i = thing.Children.Count - 1; i >= 0; i--) Collect(thing.Children[i], point, into);
        if (own) into.Add(thing);
    }
}

/// <summary>Takes touches within its rectangle without showing anything.</summary>
public sealed class Hotspot : Component;
