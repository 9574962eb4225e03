using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// Finds the way past the others: tries a few directions and takes the one that leads on best and meets nobody soon.
/// </summary>
static class SidestepChoice
{
    const float Ahead = 2.2f; // seconds
    static readonly float[] turns = [0, -14, 14, -28, 28, -45, 45, -70, 70, -100, 100], paces = [1, 0.5f];

    readonly record struct Other(Vector2 Place, Vector2 Velocity, float Radius, int Priority, bool Stands);
    static readonly List<Other> near = [];

    public static Vector2 Choose(WalkingAgent walker, NavigationArea ground, Vector2 place, Vector2 wish)
    {
        FindNear(walker, place);
        if (near.Count == 0) return wish;
        var best = Vector2.Zero;
        float least = 1.2f + Danger(walker, place, Vector2.Zero); // standing still is dull, too
        foreach (float pace in paces)
            foreach (float turn in turns)
            {
                var (sin, cos) = MathF.SinCos(Angles.Radians(turn));
                var way = new Vector2(wish.X * cos - wish.Y * sin, wish.X * sin + wish.Y * cos) * pace;
                float price = (way - wish).Length() / walker.Speed + 0.6f * (way - walker.Velocity).Length() / walker.Speed;
                if (turn > 0) price += 0.08f; // two who meet both keep to the right
                if (price >= least) continue;
                if (ground.Grid.Free(place + way * 0.4f) < walker.Radius * 0.9f) price += 1;
                price += Danger(walker, place, way);
                if (price < least) (best, least) = (way, price);
            }
        return best;
    }

    /// <summary>Whether somebody stands so near to the goal that there is no room for both, and the walker has come up to them.</summary>
    public static bool IsTaken(WalkingAgent walker, Vector2 place, Vector2 goal)
    {
        if (Vector2.Distance(place, goal) > walker.Radius * 4) return false;
        FindNear(walker, place);
        foreach (var other in near)
        {
            float both = other.Radius + walker.Radius;
            if (other.Stands && Vector2.Distance(other.Place, goal) < both && Vector2.Distance(other.Place, place) < both + 0.1f) return true;
        }
        return false;
    }

    static void FindNear(WalkingAgent walker, Vector2 place)
    {
        near.Clear();
        var all = World.Current.Every<WalkingAgent>();
        for (int i = 0; i < all.Count; i++)
        {
            var other = all[i];
            if (ReferenceEquals(other, walker) || !other.IsRunning || !ReferenceEquals(other.Area, walker.Area)) continue;
            float reach = walker.Radius + other.Radius + (walker.Speed + other.Speed) * Ahead;
            var at = other.Place;
            if (Vector2.DistanceSquared(at, place) < reach * reach) near.Add(new(at, other.Velocity, other.Radius, other.Priority, other.Velocity == Vector2.Zero));
        }
    }

    /// <summary>How soon that way leads into somebody: 0 for not at all.</summary>
    static float Danger(WalkingAgent walker, Vector2 place, Vector2 way)
    {
        float most = 0;
        foreach (var other in near)
        {
            if (!other.Stands && other.Priority > walker.Priority) continue; // they step aside
            // Of two who both step aside, each does half.
            var own = other.Stands || other.Priority < walker.Priority ? way : way * 2 - walker.Velocity;
            most = MathF.Max(most, Danger(other.Place - place, own - other.Velocity, walker.Radius + other.Radius));
        }
        return most;
    }

    static float Danger(Vector2 between, Vector2 speed, float both)
    {
        float gap = between.LengthSquared() - both * both, towards = Vector2.Dot(between, speed);
        if (towards <= 0) return 0;
        if (gap < 0) return 2 + 2 * towards / (between.Length() * speed.Length() + 1e-4f); // too near already: away
        float fast = speed.LengthSquared(), root = towards * towards - fast * gap;
        if (root < 0) return 0;
        float time = (towards - MathF.Sqrt(root)) / fast;
        return time > Ahead ? 0 : 3 * (1 - time / Ahead);
    }
}
