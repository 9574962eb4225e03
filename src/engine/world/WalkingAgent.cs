using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Invalid: there is no ground to walk on. Partial: the way ends before the destination, as near as one can get.</summary>
public enum PathStatus { Complete, Partial, Invalid }

/// <summary>
/// Walks its object to a destination on the <see cref="NavigationArea"/> around it: about obstacles, aside for others,
/// turning as people do.
/// </summary>
public sealed class WalkingAgent : Component
{
    const float Touching = 0.02f, Patience = 1.5f;

    readonly List<Vector2> path = [];
    NavigationArea? area;
    Vector2 asked;
    bool hasAsked;
    float sinceAsked, blocked;

    public float Speed { get; set; } = 1.5f;
    /// <summary>Degrees a second.</summary>
    public float TurnRate { get; set; } = 240;
    public float Radius { get; set; } = 0.5f;
    /// <summary>Who has the higher number steps aside; equals both do.</summary>
    public int Priority { get; set; } = 50;

    public bool IsStopped { get; private set; }
    public void Stop() => IsStopped = true;
    public void Resume() => IsStopped = false;

    public PathStatus Status { get; private set; } = PathStatus.Complete;
    public bool CanArrive => Status == PathStatus.Complete;
    public bool IsOnArea => Area is { } ground && ground.Contains(Transform.Position);

    /// <summary>Where the way ends. After it was set to a place that can't be reached, this becomes the nearest one that can.</summary>
    public Vector3 Destination
    {
        get => Area is { } ground && hasAsked ? ground.ToWorld(Goal, ground.HeightOf(Transform.Position)) : Transform.Position;
        set => GoTo(value);
    }

    /// <summary>Along the way; while the way is still being looked for, as the bird flies.</summary>
    public float RemainingDistance
    {
        get
        {
            if (!hasAsked) return 0;
            if (path.Count == 0) return WantsPath ? Vector2.Distance(Place, Goal) : 0;
            float length = Vector2.Distance(Place, path[0]);
            for (int i = 1; i < path.Count; i++) length += Vector2.Distance(path[i - 1], path[i]);
            return length;
        }
    }

    /// <summary>Puts the walker somewhere else at once; it forgets where it was going.</summary>
    public void Warp(Vector3 position)
    {
        Transform.Position = position;
        area = null;
        Halt();
    }

    // ---- for the area and the others; all on the area's plane ----

    internal NavigationArea? Area => area.Alive() is { IsRunning: true } ? area : area = NavigationArea.Around(Transform.Position);
    internal Vector2 Place => Area?.ToPlace(Transform.Position) ?? default;
    internal Vector2 Goal { get; private set; }
    internal Vector2 Velocity { get; private set; }
    internal bool WantsPath { get; private set; }
    /// <summary>Elbows give way a little: it takes a gap as narrow as that, and so it must get through.</summary>
    float Width => Radius * 0.9f;
    internal bool IsWalking => path.Count > 0 && !IsStopped;

    void GoTo(Vector3 destination)
    {
        if (Area is not { } ground) { Status = PathStatus.Invalid; return; }
        var (to, place) = (ground.ToPlace(destination), Place);
        // Some callers say so in every step.
        if (hasAsked && to == asked && (path.Count > 0 || WantsPath || Vector2.Distance(place, Goal) < Radius)) return;
        (asked, Goal, hasAsked, blocked) = (to, to, true, 0);
        WantsPath = false;
        if (Vector2.Distance(place, to) < Touching) { path.Clear(); Status = PathStatus.Complete; }
        else if (ground.Grid.Sees(place, to, Radius)) { path.Clear(); path.Add(to); Status = PathStatus.Complete; }
        else Ask(ground);
    }

    void Ask(NavigationArea ground)
    {
        WantsPath = true;
        sinceAsked = 0;
        ground.Paths.Ask(this);
    }

    internal void TakePath(Vector2 to, List<Vector2> found, PathStatus status)
    {
        path.Clear();
        path.AddRange(found);
        WantsPath = to != asked;
        if (WantsPath) { Area?.Paths.Ask(this); return; } // it has changed its mind meanwhile
        Goal = found[^1];
        Status = status;
    }

    internal void NoPath()
    {
        Halt();
        Status = PathStatus.Invalid;
    }

    void Halt()
    {
        path.Clear();
        hasAsked = WantsPath = false;
        Velocity = Vector2.Zero;
    }

    protected internal override void OnDisable() => Velocity = Vector2.Zero;

    protected internal override void OnEnable()
    {
        if (WantsPath && Area is { } ground) Ask(ground); // nobody looked for it meanwhile
    }

    protected internal override void OnAnimate()
    {
        if (!IsWalking && Velocity == Vector2.Zero) return;
        if (Area is not { } ground) return;
        float time = Clock.Delta;
        if (time <= 0) return;
        var place = Place;
        var wish = IsWalking ? Wish(ground, place, time) : Vector2.Zero;
        var goal = wish == Vector2.Zero ? wish : blocked > Patience ? wish : SidestepChoice.Choose(this, ground, place, wish);
        var change = goal - Velocity;
        float most = Speed * 3.5f * time;
        Velocity = change.Length() <= most ? goal : Velocity + Vector2.Normalize(change) * most;
        if (wish != Vector2.Zero) Wait(wish, time);
        if (Velocity.LengthSquared() > 1e-6f) Move(ground, place, time);
    }

    /// <summary>Straight to the next turn of the way, slower just before the end.</summary>
    Vector2 Wish(NavigationArea ground, Vector2 place, float time)
    {
        while (path.Count > 1 && (ground.Grid.Sees(place, path[1], Width) || Vector2.Distance(place, path[0]) < Touching)) path.RemoveAt(0);
        sinceAsked += time;
        if (sinceAsked > 1 && !WantsPath && !ground.Grid.Sees(place, path[0], Width)) Ask(ground); // pushed off the way

        var way = path[0] - place;
        float left = way.Length();
        if (path.Count == 1 && (left < Touching || left < Speed * time * 0.5f || SidestepChoice.IsTaken(this, place, Goal)))
        {
            // Where somebody stands already, beside is as good.
            if (left >= Speed * time) asked = Goal = place;
            path.Clear();
            return Vector2.Zero;
        }
        float speed = path.Count == 1 ? MathF.Min(Speed, 0.15f * Speed + left * 4) : Speed;
        return way / left * speed;
    }

    /// <summary>Whom others have held up for long pushes through for a while: nobody stands in a corner for ever.</summary>
    void Wait(Vector2 wish, float time)
    {
        bool gets = Vector2.Dot(Velocity, Vector2.Normalize(wish)) > Speed * 0.2f;
        if (blocked > Patience) blocked = blocked > Patience + 1 ? 0 : blocked + time;
        else blocked = gets ? MathF.Max(0, blocked - time) : blocked + time;
    }

    void Move(NavigationArea ground, Vector2 place, float time)
    {
        var before = Transform.Position;
        float height = ground.HeightOf(before);
        var ahead = ground.ToWorld(place + Velocity, height) - ground.ToWorld(place, height);
        float yaw = Transform.EulerAngles.Y, wanted = Angles.Degrees(MathF.Atan2(ahead.X, ahead.Z));
        float left = Angles.Difference(yaw, wanted), turn = Math.Clamp(left * MathF.Min(1, 10 * time), -TurnRate * time, TurnRate * time);
        Transform.EulerAngles = new(0, yaw + turn, 0);

        // First turn, then go: nobody walks sideways.
        float pace = Math.Clamp(1.4f - MathF.Abs(left - turn) / 70, 0, 1);
        var next = place + Velocity * (pace * time);
        float room = ground.Grid.Free(next);
        if (room < Width && room < ground.Grid.Free(place)) next += ground.Grid.Inwards(next) * MathF.Min(Width - room, Speed * time);
        if (ground.Grid.Free(next) <= 0 && ground.Grid.Free(place) > 0) return;
        Transform.Position = ground.ToWorld(next, height);
    }
}
