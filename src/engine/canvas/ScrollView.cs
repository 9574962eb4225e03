using System.Numerics;

namespace Mossbell.Engine;

/// <summary>What happens at the ends: the content springs back, stops, or goes on for ever.</summary>
public enum ScrollMovement { Elastic, Clamped, Free }

/// <summary>
/// Moves its content under the finger, lets it glide on, and brings it back when it left its ends. What is seen of
/// the content is the rectangle of the content's parent.
/// </summary>
[UpdateOrder(50)] // after those that move the content themselves
public sealed class ScrollView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd, IWheel
{
    const float Step = 1f / Clock.StepsPerSecond; // lists move on while the game's time stands still
    const float Slowing = 0.135f;                 // what is left of the speed after a second
    const float Return = 0.3f, WheelGlide = 0.4f; // parts of the way in each step
    const float Rubber = 0.55f;

    Vector2 dragged, shown, wheel;
    bool isDragging;

    public SceneObject? Content { get; set; }
    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;
    public ScrollMovement Movement { get; set; }
    public bool Inertia { get; set; } = true;
    /// <summary>Units that one click of the wheel moves; with 0 the view leaves the wheel to others.</summary>
    public float WheelStep { get; set; } = 60;
    public Scrollbar? HorizontalBar { get; set; }
    public Scrollbar? VerticalBar { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Told once a step in which the content lies elsewhere, whoever moved it.</summary>
    public Listeners Moved { get; } = new();

    public void StopMovement() { Velocity = Vector2.Zero; wheel = Vector2.Zero; }

    /// <summary>How far the content is scrolled, from 0 to 1: x from its left end, y from its lower end.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (hidden, before) = Ends();
            return new(hidden.X > 0 ? before.X / hidden.X : 0, hidden.Y > 0 ? before.Y / hidden.Y : 1);
        }
        set
        {
            if (Content.Alive() is null) return;
            var (hidden, before) = Ends();
            Place += before - Vector2.Max(hidden, Vector2.Zero) * value;
        }
    }

    Vector2 Place { get => Content!.Rect!.AnchoredPosition; set => Content!.Rect!.AnchoredPosition = value; }
    RectTransform Seen => Content!.Parent!.Rect!;

    protected internal override void OnCreate()
    {
        HorizontalBar.Alive()?.Moved.Add(value => MoveTo(new(value, NormalizedPosition.Y)));
        VerticalBar.Alive()?.Moved.Add(value => MoveTo(new(NormalizedPosition.X, 1 - value)));
        if (Content.Alive() is not null) shown = Place;

        void MoveTo(Vector2 position) { StopMovement(); NormalizedPosition = position; }
    }

    protected internal override void OnDisable() { isDragging = false; StopMovement(); }

    // ---- the finger ----

    public void OnPointerDown(PointerEvent e) => StopMovement();

    public void OnDragBegin(PointerEvent e)
    {
        if (Content.Alive() is null) return;
        isDragging = true;
        dragged = Place;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragging || Content.Alive() is null) return;
        dragged += Allowed(e.Delta);
        var beyond = Beyond(dragged - Place);
        Place = Movement switch
        {
            ScrollMovement.Clamped => dragged + beyond,
            ScrollMovement.Elastic => dragged + beyond - new Vector2(Stretched(beyond.X, Seen.Width), Stretched(beyond.Y, Seen.Height)),
            _ => dragged,
        };
    }

    public void OnDragEnd(PointerEvent e) => isDragging = false;

    /// <summary>Ever less gives way the further the content is pulled off its end.</summary>
    static float Stretched(float beyond, float room) => room <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * Rubber / room + 1)) * room * MathF.Sign(beyond);

    public bool TakesWheel
    {
        get
        {
            if (Content.Alive() is null || WheelStep == 0) return false;
            var (hidden, _) = Ends();
            return Horizontal && (hidden.X > 0.5f || Movement == ScrollMovement.Free) || Vertical && (hidden.Y > 0.5f || Movement == ScrollMovement.Free);
        }
    }

    /// <summary>Up and down where the list goes that way, else left and right.</summary>
    public void OnWheel(PointerEvent e)
    {
        Velocity = Vector2.Zero;
        wheel += Vertical ? new Vector2(0, -e.Wheel * WheelStep) : new Vector2(e.Wheel * WheelStep, 0);
    }

    // ---- by itself ----

    protected internal override void OnLateUpdate()
    {
        if (Content.Alive() is null) return;
        if (isDragging) Velocity = Inertia ? Vector2.Lerp(Velocity, (Place - shown) / Step, 0.4f) : Vector2.Zero;
        else Glide();
        ShowBars();
        if (Place == shown) return;
        shown = Place;
        Moved.Invoke();
    }

    void Glide()
    {
        if (wheel != Vector2.Zero)
        {
            var part = wheel.LengthSquared() < 1 ? wheel : wheel * WheelGlide;
            wheel -= part;
            Place += part;
            if (Movement != ScrollMovement.Free) Place += Beyond(Vector2.Zero);
            return;
        }
        if (Velocity != Vector2.Zero)
        {
            Velocity = Allowed(Velocity) * MathF.Pow(Slowing, Step);
            if (Velocity.LengthSquared() < 25) Velocity = Vector2.Zero;
            Place += Velocity * Step;
        }
        if (Movement == ScrollMovement.Free) return;
        var beyond = Beyond(Vector2.Zero);
        if (beyond == Vector2.Zero) return;
        // Off its end the content loses its speed and comes back.
        Velocity = new(beyond.X == 0 ? Velocity.X : Velocity.X * 0.5f, beyond.Y == 0 ? Velocity.Y : Velocity.Y * 0.5f);
        Place += Movement == ScrollMovement.Clamped || beyond.LengthSquared() < 0.25f ? beyond : beyond * Return;
    }

    Vector2 Allowed(Vector2 move) => new(Horizontal ? move.X : 0, Vertical ? move.Y : 0);

    /// <summary>How much of the content is out of sight in all, and how much of that on the left and below.</summary>
    (Vector2 Hidden, Vector2 Before) Ends()
    {
        var content = Content!.Rect!;
        var scale = new Vector2(content.LocalScale.X, content.LocalScale.Y);
        var (size, room) = (content.Size * scale, Seen.Size);
        var corner = new Vector2(content.LocalPosition.X, content.LocalPosition.Y) + content.Min * scale;
        // Content that is smaller than what can be seen rests where its pivot says.
        var spare = Vector2.Max(room - size, Vector2.Zero);
        return (size + spare - room, Seen.Min - corner + spare * content.Pivot);
    }

    /// <summary>The way back inside for content that is moved by so much.</summary>
    Vector2 Beyond(Vector2 move)
    {
        var (hidden, before) = Ends();
        before -= move;
        return Allowed(before - Vector2.Clamp(before, Vector2.Zero, hidden));
    }

    void ShowBars()
    {
        if (HorizontalBar.Alive() is null && VerticalBar.Alive() is null) return;
        var (hidden, _) = Ends();
        var position = NormalizedPosition;
        Show(HorizontalBar, hidden.X, Seen.Width, position.X);
        Show(VerticalBar, hidden.Y, Seen.Height, 1 - position.Y);

        static void Show(Scrollbar? bar, float hidden, float room, float value)
        {
            if (bar.Alive() is not { } there) return;
            there.Object.SetActive(hidden > 0.5f);
            there.Size = room / MathF.Max(room + hidden, 1);
            there.Value = value;
        }
    }
}
