using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// Finds ways through a grid, a little in each step, so that a long search never holds up the game. Whoever asked
/// first is served first.
/// </summary>
sealed class PathFinder(WalkGrid grid)
{
    const int CellsAStep = 600;
    static readonly (int X, int Y)[] sides = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    readonly Queue<WalkingAgent> waiting = new();
    readonly PriorityQueue<int, float> open = new();
    readonly float[] cost = new float[grid.Width * grid.Height];
    readonly int[] before = new int[grid.Width * grid.Height], seen = new int[grid.Width * grid.Height];
    readonly List<Vector2> way = [];
    int search;

    WalkingAgent? asker;
    Vector2 from, to;
    float radius, least;
    int start, goal, nearest;

    public void Ask(WalkingAgent agent) { if (!waiting.Contains(agent)) waiting.Enqueue(agent); }

    public void Step()
    {
        for (int cells = CellsAStep; cells > 0;)
        {
            if (asker is null && !Begin()) return;
            if (asker is not null && Search(ref cells)) End();
        }
    }

    bool Begin()
    {
        if (!waiting.TryDequeue(out var next)) return false;
        if (!next.IsRunning || !next.WantsPath) return true;
        (from, to, radius) = (next.Place, next.Goal, next.Radius);
        start = grid.Nearest(from, 0);
        goal = grid.Nearest(to, radius);
        if (start < 0 || goal < 0) { next.NoPath(); return true; }
        asker = next;
        search++;
        open.Clear();
        (cost[start], before[start], seen[start]) = (0, start, search);
        (nearest, least) = (start, Distance(start));
        open.Enqueue(start, Estimate(start));
        return true;
    }

    float Distance(int cell)
    {
        int x = Math.Abs(cell % grid.Width - goal % grid.Width), y = Math.Abs(cell / grid.Width - goal / grid.Width);
        return Math.Max(x, y) + 0.4142f * Math.Min(x, y);
    }

    /// <summary>A little too much, so that of two equal ways only one is followed.</summary>
    float Estimate(int cell) => cost[cell] + Distance(cell) * 1.01f;

    /// <summary>True when it is over: the goal is found, or all that can be reached was seen.</summary>
    bool Search(ref int cells)
    {
        while (open.TryDequeue(out int cell, out float total))
        {
            if (total > Estimate(cell)) continue; // a better way here was found since
            float left = Distance(cell);
            if (left < least) (nearest, least) = (cell, left);
            if (cell == goal) return true;
            int x = cell % grid.Width, y = cell / grid.Width;
            for (int i = 0; i < sides.Length; i++)
            {
                int nextX = x + sides[i].X, nextY = y + sides[i].Y, next = nextY * grid.Width + nextX;
                if (nextX < 0 || nextY < 0 || nextX >= grid.Width || nextY >= grid.Height) continue;
                float room = grid.Free(next);
                // Somebody who stands in a corner too narrow may still walk out of it.
                if (room <= 0 || room < radius && room <= grid.Free(cell)) continue;
                float price = cost[cell] + (i < 4 ? 1 : 1.4142f) * (1 + 0.5f * MathF.Max(0, 1 - (room - radius) / 0.6f)); // not along the walls
                if (seen[next] == search && cost[next] <= price) continue;
                (cost[next], before[next], seen[next]) = (price, cell, search);
                open.Enqueue(next, Estimate(next));
            }
            if (--cells <= 0) return false;
        }
        return true;
    }

    void End()
    {
        bool arrives = nearest == goal;
        way.Clear();
        for (int cell = nearest; cell != start; cell = before[cell]) way.Add(grid.Middle(cell));
        way.Reverse();
        // The very point that was asked for, when one can stand there.
        if (arrives && grid.Free(to) >= radius) { if (way.Count > 0) way[^1] = to; else way.Add(to); }
        else if (way.Count == 0) way.Add(grid.Middle(nearest));
        Straighten();
        bool wasMoved = Vector2.Distance(way[^1], to) > MathF.Max(radius, grid.Cell * 2);
        asker!.TakePath(to, way, arrives && !wasMoved ? PathStatus.Complete : PathStatus.Partial);
        asker = null;
    }

    /// <summary>Leaves out every turn that isn't needed.</summary>
    void Straighten()
    {
        int kept = 0;
        var at = from;
        for (int i = 0; i < way.Count; i++)
        {
            if (i + 1 < way.Count && grid.Sees(at, way[i + 1], radius)) continue;
            at = way[kept++] = way[i];
        }
        way.RemoveRange(kept, way.Count - kept);
    }
}
