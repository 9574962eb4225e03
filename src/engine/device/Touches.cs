using System.Numerics;

namespace Mossbell.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>One finger in one step. Positions are device pixels from the window's lower left corner.</summary>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position);

/// <summary>
/// Turns what the window reports into fingers that change at most once a step. The mouse is finger 0, its
/// second button finger 1, and the wheel two fingers that move apart or together.
/// </summary>
public sealed class Touches
{
    enum Kind { Press, Move, Release }
    readonly record struct Event(int Finger, Kind Kind, Vector2 Position);

    readonly List<Event> waiting = [], later = [];
    readonly List<Touch> held = [], now = [];
    readonly WheelPinch pinch = new();
    bool isCancelling;
    readonly List<(float Clicks, Vector2 Position)> wheel = [];

    public IReadOnlyList<Touch> Now => now;
    public int Count => now.Count;
    /// <summary>The fingers are the wheel's: they pinch the scene and press no button.</summary>
    public bool IsWheel => now.Count > 0 && held.Count == 0;

    public void Press(int finger, Vector2 position) => waiting.Add(new(finger, Kind.Press, position));
    public void Move(int finger, Vector2 position) => waiting.Add(new(finger, Kind.Move, position));
    public void Release(int finger, Vector2 position) => waiting.Add(new(finger, Kind.Release, position));

    /// <summary>Clicks of the wheel: away from the player is positive.</summary>
    public void Wheel(float clicks, Vector2 position) => wheel.Add((clicks, position));

    internal void Step()
    {
        now.Clear();
        for (int i = held.Count - 1; i >= 0; i--)
            if (held[i].Phase is TouchPhase.Ended or TouchPhase.Cancelled) held.RemoveAt(i);
            else held[i] = held[i] with { Phase = isCancelling ? TouchPhase.Cancelled : TouchPhase.Stationary };
        isCancelling = false;

        later.Clear();
        foreach (var e in waiting) if (!Take(e)) later.Add(e);
        waiting.Clear();
        waiting.AddRange(later);

        foreach (var (clicks, position) in wheel)
            if (!World.Current.Pointer.Wheel(clicks, position) && held.Count == 0) pinch.Turn(clicks, position);
        wheel.Clear();

        now.AddRange(held);
        if (held.Count == 0) pinch.Step(now);
        else pinch.Stop();
    }

    /// <summary>A press or a release is seen for a whole step; what follows it waits for the next one.</summary>
    bool Take(Event e)
    {
        foreach (var before in later) if (before.Finger == e.Finger) return false;
        int at = held.Count - 1;
        while (at >= 0 && held[at].Finger != e.Finger) at--;
        if (e.Kind == Kind.Press)
        {
            if (at >= 0) return held[at].Phase is TouchPhase.Moved or TouchPhase.Stationary; // it is down already
            held.Add(new(e.Finger, TouchPhase.Began, e.Position));
            return true;
        }
        if (at < 0) return true;
        if (held[at].Phase is not (TouchPhase.Moved or TouchPhase.Stationary)) return false;
        if (e.Kind == Kind.Release) held[at] = new(e.Finger, TouchPhase.Ended, e.Position);
        else if (e.Position != held[at].Position) held[at] = new(e.Finger, TouchPhase.Moved, e.Position);
        return true;
    }

    /// <summary>For when the window loses the fingers: in the next step they end without a click.</summary>
    public void CancelAll()
    {
        waiting.Clear();
        isCancelling = true;
    }

    /// <summary>Two fingers about the mouse that glide apart or together while the wheel turns.</summary>
    sealed class WheelPinch
    {
        const float Click = 0.06f, Glide = 0.02f, Start = 0.2f, Least = 0.03f, Most = 0.6f; // of the game area's height
        const int Rest = 4;

        Vector2 middle;
        float half, left;
        int idle;
        bool down;

        public void Turn(float clicks, Vector2 position)
        {
            if (!down) middle = Inside(position);
            left += clicks * Click;
        }

        static float Height => Screen.GameArea.Height * Screen.Height;

        /// <summary>As near as both fingers stay within the game area.</summary>
        static Vector2 Inside(Vector2 position)
        {
            var size = new Vector2(Screen.Width, Screen.Height);
            Vector2 min = Screen.GameArea.Min * size, reach = new(Most * Height, 1);
            return Vector2.Clamp(position, min + reach, min + Screen.GameArea.Size * size - reach);
        }

        public void Stop() { down = false; left = 0; }

        public void Step(List<Touch> now)
        {
            if (!down)
            {
                if (left == 0) return;
                (down, half, idle) = (true, Start, 0);
                Add(now, TouchPhase.Began);
                return;
            }
            float move = Math.Clamp(left, -Glide, Glide);
            left -= move;
            half += move;
            idle = move == 0 ? idle + 1 : 0;
            // Cancelled, not lifted: a lifted finger would be a click.
            if (idle > Rest || half is < Least or > Most) { Add(now, TouchPhase.Cancelled); down = false; }
            else Add(now, move == 0 ? TouchPhase.Stationary : TouchPhase.Moved);
        }

        void Add(List<Touch> now, TouchPhase phase)
        {
            var reach = new Vector2(half * Height, 0);
            now.Add(new(0, phase, middle - reach));
            now.Add(new(1, phase, middle + reach));
        }
    }
}
