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
    internal bool HasLetGo;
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
/// <summary>Can let touches through the object and all below it, to whatever lies behind.</summary>
public interface ITouchFilter { bool TakesTouches { get; } }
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
        if (World.Current.Touches.IsWheel) return;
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
        e.Pressed = Topmost(touch.Position);
        GoOver(e, e.Pressed);
        Tell<IPointerDown>(e.Pressed, e, static (taker, e) => taker.OnPointerDown(e));
    }

    void Follow(Touch touch, PointerEvent e)
    {
        float units = UnitsPerPixel;
        var moved = (touch.Position - e.Position) * units;
        bool over = touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
        // A flick ends where the last step saw the finger: its speed is that of the step before.
        if (!over || moved != Vector2.Zero) e.Delta = moved;
        e.Position = touch.Position;
        GoOver(e, WidgetUnder(e));

        if (!e.IsDragging && Vector2.Distance(touch.Position, e.PressPosition) * units > DragStart && Taker<IDrag>(e.Pressed) is { } dragged)
        {
            e.IsDragging = true;
            // A button inside a list lets go as soon as the list moves.
            if (Taker<IPointerUp>(e.Pressed) is { } held && held != dragged) LetGo(e);
            Tell<IDragBegin>(e.Pressed, e, static (taker, e) => taker.OnDragBegin(e));
        }
        if (e.IsDragging && moved != Vector2.Zero) Tell<IDrag>(e.Pressed, e, static (taker, e) => taker.OnDrag(e));
        if (!over) return;

        fingers.Remove(touch.Finger);
        LetGo(e);
        if (!e.IsDragging && touch.Phase == TouchPhase.Ended && Taker<IPointerClick>(e.Pressed) is { } clicked && clicked == Taker<IPointerClick>(e.Under))
            Tell<IPointerClick>(clicked, e, static (taker, e) => taker.OnPointerClick(e));
        if (e.IsDragging) Tell<IDragEnd>(e.Pressed, e, static (taker, e) => taker.OnDragEnd(e));
        e.IsDragging = false;
        GoOver(e, null);
    }

    static void LetGo(PointerEvent e)
    {
        if (e.HasLetGo) return;
        e.HasLetGo = true;
        Tell<IPointerUp>(e.Pressed, e, static (taker, e) => taker.OnPointerUp(e));
    }

    /// <summary>Leaves the widgets that are no longer under the finger and enters the new ones; what holds both is not told.</summary>
    static void GoOver(PointerEvent e, SceneObject? now)
    {
        var before = e.Under.Alive();
        if (ReferenceEquals(before, now)) return;
        e.Under = now;
        for (var at = before; at is not null && !Holds(at, now); at = at.Parent) TellOne<IPointerExit>(at, e, static (taker, e) => taker.OnPointerExit(e));
        for (var at = now; at is not null && !Holds(at, before); at = at.Parent) TellOne<IPointerEnter>(at, e, static (taker, e) => taker.OnPointerEnter(e));
    }

    static bool Holds(SceneObject outer, SceneObject? inner)
    {
        for (var at = inner; at is not null; at = at.Parent) if (ReferenceEquals(at, outer)) return true;
        return false;
    }

    SceneObject? WidgetUnder(PointerEvent e)
    {
        var under = Topmost(e.Position);
        if (Taker<Pressable>(e.Pressed) is not { } held || Taker<Pressable>(under) == held) return under;
        // It gave way, so that its edge slipped from under the finger.
        var again = Topmost(held.Get<Pressable>()!.Follow(e.Position));
        return Taker<Pressable>(again) == held ? again : under;
    }

    /// <summary>Gives the wheel to the widget under the mouse that wants it; false when there is none.</summary>
    internal bool Wheel(float clicks, Vector2 position)
    {
        for (var at = Topmost(position); at is not null; at = at.Parent)
        {
            if (at.Get<IWheel>() is not { TakesWheel: true } taker) continue;
            taker.OnWheel(new PointerEvent { Position = position, Under = at, Wheel = clicks });
            return true;
        }
        return false;
    }

    static SceneObject? Taker<T>(SceneObject? from) where T : class
    {
        for (var at = from.Alive(); at is not null; at = at.Parent)
            for (int i = 0; i < at.Components.Count; i++)
                if (at.Components[i] is T && at.Components[i].IsRunning) return at;
        return null;
    }

    static void Tell<T>(SceneObject? from, PointerEvent e, Action<T, PointerEvent> what) where T : class
    {
        if (Taker<T>(from) is { } taker) TellOne(taker, e, what);
    }

    /// <summary>Every component of the object hears it: a button's sound, tint and callbacks are components of their own.</summary>
    static void TellOne<T>(SceneObject thing, PointerEvent e, Action<T, PointerEvent> what) where T : class
    {
        for (int i = 0; i < thing.Components.Count; i++)
        {
            var component = thing.Components[i];
            if (component is not T taker || !component.IsRunning) continue;
            try { what(taker, e); }
            catch (Exception mistake) { Log.Failure(component, mistake); }
        }
    }

    static float UnitsPerPixel => Canvas.Resolution.Y / (Screen.GameArea.Height * Screen.Height);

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
                int rank = SortingLayers.Rank(canvases[i].SortingLayer) * canvases.Count + i; // of one layer, the newest lies on top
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
            if (component is ITouchFilter { TakesTouches: false }) return;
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
