/*
 * Reads a description of ground areas and paints it into a grid of walkable cells. Read brings
 * each line to one of two forms, an open row of points with a reach or a closed ring, so Around
 * and Contains need to know no other kinds. Paint goes through the list in reading order, so a
 * "without" line cuts only from what stands before it.
 */
using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// Shapes on the ground, seen from above, a line each; later ones paint over earlier ones:
/// <code>
/// circle 0,0 12
/// strip 0,0 5,6 14,6 2
/// polygon 0,0 4,0 4,4
/// without box 3,2 2x4 30
/// </code>
/// Points are x,z. A circle ends with its radius, a strip with its width, a box with its size and, if turned, degrees.
/// </summary>
public sealed class AreaShapes : IParsable<AreaShapes>
{
    /// <summary>Everything within a reach of a line of points, or inside them when they are closed.</summary>
    readonly record struct Shape(bool Walkable, Vector2[] Points, float Reach, bool Closed);

    readonly List<Shape> shapes = [];

    /// <summary>The corners of what can be walked on.</summary>
    public (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            // Starts inside out so that the first walkable shape sets both corners. If there is
            // none, min stays above max and the result is zero for both.
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var shape in shapes)
            {
                if (!shape.Walkable) continue;
                var (low, high) = Around(shape);
                (min, max) = (Vector2.Min(min, low), Vector2.Max(max, high));
            }
            return min.X > max.X ? default : (min, max);
        }
    }

    /// <summary>
    /// Aggregate has no start value and throws on no points; Read gives every shape at least one.
    /// </summary>
    static (Vector2 Min, Vector2 Max) Around(in Shape shape) =>
        (shape.Points.Aggregate(Vector2.Min) - new Vector2(shape.Reach), shape.Points.Aggregate(Vector2.Max) + new Vector2(shape.Reach));

    /// <summary>Marks the cells whose middle can be walked on.</summary>
    internal void Paint(bool[] cells, int width, Vector2 corner, float cell)
    {
        // The cells lie row by row, and the width mustn't be zero. Cells that no shape covers keep
        // the value they came with.
        int height = cells.Length / width;
        foreach (var shape in shapes)
        {
            var (min, max) = Around(shape);
            int left = Cell(min.X - corner.X), right = Cell(max.X - corner.X), low = Cell(min.Y - corner.Y), high = Cell(max.Y - corner.Y);
            // Cut to the grid, so a shape may reach beyond it or lie wholly outside.
            for (int y = Math.Max(low, 0); y <= Math.Min(high, height - 1); y++)
                for (int x = Math.Max(left, 0); x <= Math.Min(right, width - 1); x++)
                    if (Contains(shape, corner + new Vector2(x + 0.5f, y + 0.5f) * cell)) cells[y * width + x] = shape.Walkable;
        }

        // A bare cast would round towards zero and put distances just below the corner into cell
        // 0: -0.1 with a cell of 0.25 must give -1.
        int Cell(float distance) => (int)MathF.Floor(distance / cell);
    }

    static bool Contains(in Shape shape, Vector2 p)
    {
        var points = shape.Points;
        bool inside = false;
        for (int i = 0; i < points.Length; i++)
        {
            // The last point pairs with itself, which makes a circle, with its single point, a
            // plain test of distance.
            var (a, b) = (points[i], points[Math.Min(i + 1, points.Length - 1)]);
            if (shape.Closed)
            {
                b = points[(i + 1) % points.Length];
                // Counts the edges to the right of the point; an odd number means inside. For 0,0
                // 4,0 4,4 and the point 3,1 only the edge at x 4 counts, as the slanted one is
                // crossed at x 1. Level edges fail the first test, so nothing is divided by zero.
                if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
                continue;
            }
            var way = b - a;
            // The nearest place on the stretch from a to b. The clamp gives strips round ends, and
            // the test for zero avoids 0/0 where both points are the same.
            float part = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(p - a, way) / way.LengthSquared(), 0, 1);
            if (Vector2.DistanceSquared(p, a + way * part) <= shape.Reach * shape.Reach) return true;
        }
        return inside;
    }

    // ---- reading ----

    public static AreaShapes Parse(string text, IFormatProvider? provider)
    {
        var result = new AreaShapes();
        // Empty lines are kept here and skipped below, so that the index handed to LineMistake
        // still counts them.
        var lines = text.Split('\n', StringSplitOptions.TrimEntries);
        for (int i = 0; i < lines.Length; i++)
            if (lines[i].Length > 0) result.shapes.Add(LineMistake.In(i, () => Read(lines[i])));
        return result;
    }

    static Shape Read(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        bool walkable = words[0] != "without";
        // A strip needs two points and a polygon three. A strip's width is halved into a reach to
        // either side, so its round ends stick out by that much too.
        return (walkable ? words : words[1..]) switch
        {
            ["circle", var at, var radius] => new(walkable, [Point(at)], Values.Number(radius), false),
            ["strip", .. { Length: > 1 } points, var width] => new(walkable, Array.ConvertAll(points, Point), Values.Number(width) / 2, false),
            ["polygon", .. { Length: > 2 } points] => new(walkable, Array.ConvertAll(points, Point), 0, true),
            ["box", var at, var size] => new(walkable, Box(Point(at), Point(size), 0), 0, true),
            ["box", var at, var size, var turn] => new(walkable, Box(Point(at), Point(size), Values.Number(turn)), 0, true),
            _ => throw new FormatException($"\"{line}\" is no shape: circle, strip, polygon and box are."),
        };
    }

    /// <summary>
    /// The vector's Y holds the z of the ground.
    /// </summary>
    static Vector2 Point(string text) { var v = Values.Numbers(text, 2); return new(v[0], v[1]); }

    /// <summary>
    /// The corners go round in order, as Contains needs for a ring. "box 3,2 2x4" gives 2,0 4,0 4,4
    /// 2,4.
    /// </summary>
    static Vector2[] Box(Vector2 middle, Vector2 size, float degrees)
    {
        var turn = Matrix3x2.CreateRotation(-Angles.Radians(degrees)); // as y turns: from +z towards +x
        return Array.ConvertAll((Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)], corner => middle + Vector2.Transform(corner * size / 2, turn));
    }

    /// <summary>
    /// Null reads as an empty text and succeeds without shapes. Only a FormatException counts as
    /// failure; other exceptions reach the caller.
    /// </summary>
    public static bool TryParse(string? text, IFormatProvider? provider, out AreaShapes result)
    {
        try { result = Parse(text ?? "", provider); return true; }
        catch (FormatException) { result = new(); return false; }
    }
}
