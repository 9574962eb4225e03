using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Where one can walk, as cells that each know how far the nearest obstacle is.</summary>
sealed class WalkGrid
{
    readonly Vector2 corner;
    readonly float[] free; // from the cell's middle to the edge of the area; 0 outside

    public float Cell { get; }
    public int Width { get; }
    public int Height { get; }

    /// <param name="obstacles">Points that can't be walked on whatever the shapes say.</param>
    public WalkGrid(AreaShapes shapes, float cell, IEnumerable<Vector2> obstacles)
    {
        var (min, max) = shapes.Bounds;
        Cell = cell;
        corner = min - new Vector2(cell); // a border that is never free, so that no walk runs off the grid
        (Width, Height) = ((int)MathF.Ceiling((max.X - corner.X) / cell) + 1, (int)MathF.Ceiling((max.Y - corner.Y) / cell) + 1);
        var walkable = new bool[Width * Height];
        shapes.Paint(walkable, Width, corner, cell);
        foreach (var point in obstacles) walkable[CellAt(point)] = false;
        free = Array.ConvertAll(walkable, static w => w ? float.MaxValue : 0);
        Measure();
    }

    /// <summary>Exact distances, first down the columns and then along the rows, each as the lowest of many parabolas.</summary>
    void Measure()
    {
        int longest = Math.Max(Width, Height);
        var line = new float[longest];
        var lowest = new int[longest];
        var from = new float[longest + 1];
        for (int x = 0; x < Width; x++) Along(x, Width, Height);
        for (int y = 0; y < Height; y++) Along(y * Width, 1, Width);
        for (int i = 0; i < free.Length; i++) free[i] = free[i] == 0 ? 0 : (MathF.Sqrt(free[i]) - 0.5f) * Cell;

        void Along(int first, int stride, int count)
        {
            int last = -1;
            for (int i = 0; i < count; i++)
            {
                line[i] = free[first + i * stride];
                if (line[i] == float.MaxValue) continue;
                float meet = 0;
                while (last >= 0 && (meet = (line[i] + i * i - line[lowest[last]] - lowest[last] * lowest[last]) / (2f * (i - lowest[last]))) <= from[last]) last--;
                lowest[++last] = i;
                from[last] = last == 0 ? float.NegativeInfinity : meet;
            }
            if (last < 0) return;
            from[last + 1] = float.PositiveInfinity;
            for (int i = 0, k = 0; i < count; i++)
            {
                while (from[k + 1] < i) k++;
                free[first + i * stride] = (i - lowest[k]) * (i - lowest[k]) + line[lowest[k]];
            }
        }
    }

    public float Free(int cell) => free[cell];

    /// <summary>How far the edge of the area is.</summary>
    public float Free(Vector2 point) => Between(free, point);

    /// <summary>What the cells about a point say, blended.</summary>
    public float Between(float[] values, Vector2 point)
    {
        var at = (point - corner) / Cell - new Vector2(0.5f);
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        if (x < 0 || y < 0 || x >= Width - 1 || y >= Height - 1) return 0;
        int i = y * Width + x;
        float u = at.X - x, v = at.Y - y;
        return (values[i] * (1 - u) + values[i + 1] * u) * (1 - v) + (values[i + Width] * (1 - u) + values[i + Width + 1] * u) * v;
    }

    /// <summary>Towards where there is more room.</summary>
    public Vector2 Inwards(Vector2 point)
    {
        var way = new Vector2(
            Free(point + new Vector2(Cell, 0)) - Free(point - new Vector2(Cell, 0)),
            Free(point + new Vector2(0, Cell)) - Free(point - new Vector2(0, Cell)));
        return way == Vector2.Zero ? way : Vector2.Normalize(way);
    }

    /// <summary>Whether somebody that wide can go straight from one point to the other.</summary>
    public bool Sees(Vector2 from, Vector2 to, float radius)
    {
        var way = to - from;
        float length = way.Length();
        if (length < 1e-4f) return true;
        way /= length;
        for (float at = 0; ;)
        {
            float room = Free(from + way * at) - radius;
            if (room < 0) return false;
            if (at >= length) return true;
            at = MathF.Min(length, at + MathF.Max(room, Cell / 2)); // nothing is nearer than the room there is
        }
    }

    public int CellAt(Vector2 point)
    {
        var at = (point - corner) / Cell;
        return Math.Clamp((int)at.Y, 0, Height - 1) * Width + Math.Clamp((int)at.X, 0, Width - 1);
    }

    public Vector2 Middle(int cell) => corner + new Vector2(cell % Width + 0.5f, cell / Width + 0.5f) * Cell;

    /// <summary>The nearest cell with room for a radius, or -1.</summary>
    public int Nearest(Vector2 point, float radius)
    {
        int best = -1, middle = CellAt(point);
        float nearest = float.MaxValue;
        for (int ring = 0; ring < Math.Max(Width, Height); ring++)
        {
            if (best >= 0 && (ring - 1) * Cell > nearest) break;
            int x0 = middle % Width, y0 = middle / Width;
            for (int y = Math.Max(0, y0 - ring); y <= Math.Min(Height - 1, y0 + ring); y++)
                for (int x = x0 - ring; x <= x0 + ring; x += y == y0 - ring || y == y0 + ring ? 1 : Math.Max(1, ring * 2))
                {
                    if (x < 0 || x >= Width || free[y * Width + x] < radius || free[y * Width + x] <= 0) continue;
                    float distance = Vector2.Distance(Middle(y * Width + x), point);
                    if (distance < nearest) (best, nearest) = (y * Width + x, distance);
                }
        }
        return best;
    }

    /// <summary>The cells that somebody that wide can get to.</summary>
    public HashSet<int> Reach(Vector2 from, float radius)
    {
        var reached = new HashSet<int>();
        var open = new Stack<int>();
        if (Nearest(from, radius) is >= 0 and var first) open.Push(first);
        while (open.TryPop(out int cell))
            if (free[cell] > 0 && free[cell] >= radius && reached.Add(cell))
                foreach (int next in (ReadOnlySpan<int>)[cell + 1, cell - 1, cell + Width, cell - Width]) open.Push(next); // the border is never free
        return reached;
    }
}
