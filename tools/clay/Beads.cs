/*
 * Turns one hard lump into a Surface. Make picks a builder by shape: Turned spins an outline about
 * the y axis for balls, cones and hexagons, Swept follows a strand, Box and Leaves do the rest.
 * They work in the lump's own space; Make then moves the points into the model and notes the lump
 * as each triangle's look. The allowed error, set by Kiln, decides through Sides how many flat
 * sides a curve gets.
 */
using System.Numerics;

namespace Mossbell.Clay;

/// <summary>Meshes for hard lumps, made straight from their measures: few triangles, and crisp.</summary>
static class Beads
{
    /// <param name="error">How far flat sides may be off the round shape.</param>
    public static Surface Make(Lump lump, float error)
    {
        // Turned puts corners at the outline's distance from the axis, and the flats of a hexagon
        // lie at 0.866 of that; times 1.1547 this is 1, so six.Low and six.High measure to the
        // flats.
        var local = lump.Shape switch
        {
            Ball ball => Turned(Arc(Vector2.Zero, 1, -90, 90, Math.Max(3, (Sides(Widest(ball.Radii), error) + 1) / 2)), Around(Widest(ball.Radii), error), p => p * ball.Radii),
            Box box => Box(box.Half, box.Round, error),
            Cone cone => Turned(Rim(cone.Low, cone.High, cone.Height, cone.Round, error), Math.Max(6, Around(MathF.Max(cone.Low, cone.High), error)), static p => p),
            Hexagon six => Turned(Rim(six.Low * 1.1547f, six.High * 1.1547f, six.Height, six.Round * 1.1547f, error), 6, static p => p),
            Blade blade => Leaves.Blade(blade),
            _ => Swept((Strand)lump.Shape, error),
        };
        // Only now, since Box needs its middle at the origin to tell which way a triangle faces.
        for (int i = 0; i < local.Points.Count; i++) local.Points[i] = Vector3.Transform(local.Points[i], lump.ToModel);
        for (int i = 0; i < local.Triangles.Count; i += 3) local.Looks.Add(lump);
        return local;
    }

    static float Widest(Vector3 r) => MathF.Max(r.X, MathF.Max(r.Y, r.Z));

    /// <summary>How many flat sides a circle needs. Eyes and noses are small, but looked at most.</summary>
    static int Sides(float radius, float error)
    {
        // The middle of a flat side lies radius * (1 - cos(π / n)) inside the circle. With off as
        // that gap over the radius, n follows; the floor of 1e-4 avoids dividing by zero.
        float off = error / MathF.Max(radius, 1e-4f);
        // Below a quarter the gap is held to a twentieth, so the count jumps: 0.25 gives 5 sides,
        // but 0.2 counts as 0.05 and gives 10.
        if (off < 0.25f) off = MathF.Min(off, 0.05f);
        return Math.Clamp((int)MathF.Ceiling(MathF.PI / MathF.Acos(1 - MathF.Min(off, 0.35f))), 4, 64);
    }

    /// <summary>The same for what goes all the way round: in steps of four, so that a band's corners lie on those of the hat below it.</summary>
    static int Around(float radius, float error) => Sides(radius, error) is var n && n <= 6 ? n : (n + 1) / 4 * 4 + 2;

    static List<Vector2> Arc(Vector2 middle, float radius, float from, float to, int steps)
    {
        var points = new List<Vector2>();
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * MathF.PI / 180);
            points.Add(middle + new Vector2(cos, sin) * radius);
        }
        return points;
    }

    /// <summary>The outline of a cone or cylinder with rounded edges, from the middle of the bottom to that of the top.</summary>
    static List<Vector2> Rim(float low, float high, float height, float round, float error)
    {
        round = MathF.Min(round, height / 2);
        var points = new List<Vector2> { new(0, 0) };
        // An arc is a quarter of a circle, so it takes a quarter of the sides: 10 give 2 steps.
        int steps = round <= error ? 0 : Math.Max(1, Sides(round, error) / 4);
        if (steps == 0) { points.Add(new(low, 0)); points.Add(new(high, height)); }
        else
        {
            // With low below round the arc would begin beyond the axis, so one point takes its
            // place.
            if (low > round) points.AddRange(Arc(new(low - round, round), round, -90, 0, steps));
            else points.Add(new(low, round));
            if (high > round) points.AddRange(Arc(new(high - round, height - round), round, 0, 90, steps));
        }
        points.Add(new(0, height));
        return points;
    }

    /// <summary>Turns an outline (distance from the axis, height) about the y axis.</summary>
    static Surface Turned(List<Vector2> outline, int sides, Func<Vector3, Vector3> shape)
    {
        var surface = new Surface([], [], []);
        var rings = new int[outline.Count];
        for (int i = 0; i < outline.Count; i++)
        {
            rings[i] = surface.Points.Count;
            var (r, y) = (outline[i].X, outline[i].Y);
            // On the axis one point serves all sides, and the bands below leave out the triangles
            // that would have no width there.
            if (r < 1e-4f) { surface.Points.Add(shape(new(0, y, 0))); continue; }
            for (int s = 0; s < sides; s++)
            {
                // Half a step on, so that a flat side and not a corner faces +x.
                var (sin, cos) = MathF.SinCos((s + 0.5f) / sides * MathF.Tau);
                surface.Points.Add(shape(new(cos * r, y, sin * r)));
            }
        }
        for (int i = 0; i + 1 < outline.Count; i++)
        {
            bool low = outline[i].X < 1e-4f, high = outline[i + 1].X < 1e-4f;
            if (low && high) continue;
            for (int s = 0; s < sides; s++)
            {
                int next = (s + 1) % sides;
                int a = rings[i] + (low ? 0 : s), b = rings[i] + (low ? 0 : next), c = rings[i + 1] + (high ? 0 : s), d = rings[i + 1] + (high ? 0 : next);
                if (!low) surface.Triangles.AddRange([a, c, b]);
                if (!high) surface.Triangles.AddRange([b, c, d]);
            }
        }
        return surface;
    }

    /// <summary>Rings along a curve, with round ends.</summary>
    static Surface Swept(Strand strand, float error)
    {
        // Twice the error will do, yet with no fewer than 6 sides unless the plain error asks for
        // fewer: where that gives 10 and the double 4, the strand gets 6.
        int sides = strand.Flat < 0.6f ? 6 : Math.Min(Sides(strand.Thickest, error), Math.Max(6, Sides(strand.Thickest, error * 2)));
        int caps = Math.Max(1, Sides(MathF.Max(strand.Radius(0), strand.Radius(1)), error * 2) / 4), steps = strand.IsClosed ? Around(strand.Length / MathF.Tau, error) : strand.Steps(error);

        var surface = new Surface([], [], []);
        if (strand.IsClosed)
        {
            // t = 1 is the same place as t = 0, so it gets no ring and the last ring joins the
            // first.
            for (int i = 0; i < steps; i++) Ring((float)i / steps, 0, 1);
            for (int i = 0; i < steps; i++) Join(i * sides, (i + 1) % steps * sides);
            return surface;
        }
        for (int i = 0; i < caps; i++) Cap(0, -90 + 90f * i / caps);
        for (int i = 0; i <= steps; i++) Ring((float)i / steps, 0, 1);
        for (int i = 1; i <= caps; i++) Cap(1, 90f * i / caps);
        // The rings were added from end to end, caps + (steps + 1) + caps of them, and there is
        // one gap fewer than rings.
        for (int i = 0; i < caps * 2 + steps; i++) Join(i * sides, (i + 1) * sides);
        return surface;

        void Cap(float t, float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // The outermost ring keeps a fiftieth of the width: shrunk to a point, half of its
            // triangles would have no area.
            Ring(t, sin * strand.Radius(t), MathF.Max(cos, 0.02f));
        }

        void Ring(float t, float along, float width)
        {
            var (direction, face) = (strand.Direction(t), strand.Face(t));
            var (middle, side) = (strand.At(t) + direction * along, Vector3.Cross(direction, face));
            float r = strand.Radius(t) * width;
            for (int s = 0; s < sides; s++)
            {
                var (sin, cos) = MathF.SinCos((s + 0.5f) / sides * MathF.Tau);
                surface.Points.Add(middle + side * (cos * r) + face * (sin * r * strand.Flat));
            }
        }

        void Join(int low, int high)
        {
            for (int s = 0; s < sides; s++)
            {
                int n = (s + 1) % sides;
                surface.Triangles.AddRange([low + s, high + s, low + n, low + n, high + s, high + n]);
            }
        }
    }

    /// <summary>A ball whose eighths are drawn apart to the corners of a box.</summary>
    static Surface Box(Vector3 half, float round, float error)
    {
        var surface = new Surface([], [], []);
        // Each quarter turn has steps + 1 columns of its own and each half of the height as many
        // rows: 2 steps make 12 columns and 6 rows, none leaves the 8 corners.
        int steps = round < error * 2 ? 0 : Math.Max(1, Sides(round, error) / 4), columns = 4 * (steps + 1), rows = 2 * (steps + 1);
        var inner = half - new Vector3(steps == 0 ? 0 : round);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                var (x, z) = Eighth(column % (steps + 1), column / (steps + 1));
                var (across, y) = Eighth(row % (steps + 1), row / (steps + 1) - 1);
                if (row < steps + 1) across = MathF.Abs(across);
                var (right, front) = (column / (steps + 1) is 0 or 3 ? 1 : -1, column / (steps + 1) < 2 ? 1 : -1);
                // A corner of the inner box plus round in the ball's direction. Neighbouring
                // quarters share a direction where they meet but not a corner, and the gap between
                // is the flat side.
                surface.Points.Add(inner * new Vector3(right, row < steps + 1 ? -1 : 1, front) + new Vector3(x * across, y, z * across) * (steps == 0 ? 0 : round));
            }
        for (int row = 0; row + 1 < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int a = row * columns + column, b = row * columns + (column + 1) % columns;
                surface.Triangles.AddRange([a, a + columns, b, b, a + columns, b + columns]);
            }
        int quarter = steps + 1, top = (rows - 1) * columns;
        surface.Triangles.AddRange([0, quarter, 2 * quarter, 0, 2 * quarter, 3 * quarter]);
        surface.Triangles.AddRange([top, top + 2 * quarter, top + quarter, top, top + 3 * quarter, top + 2 * quarter]);
        // Backwards, because RemoveRange shifts what follows. The sum of the corners points
        // outwards from the middle of the box, so a triangle that faces against it is turned over.
        for (int i = surface.Triangles.Count - 3; i >= 0; i -= 3)
        {
            var (a, b, c) = (surface.Points[surface.Triangles[i]], surface.Points[surface.Triangles[i + 1]], surface.Points[surface.Triangles[i + 2]]);
            var facing = Vector3.Cross(b - a, c - a);
            if (facing.LengthSquared() < 1e-14f) surface.Triangles.RemoveRange(i, 3); // where eighths meet in one point
            else if (Vector3.Dot(facing, a + b + c) < 0) (surface.Triangles[i + 1], surface.Triangles[i + 2]) = (surface.Triangles[i + 2], surface.Triangles[i + 1]);
        }
        return surface;

        (float Cos, float Sin) Eighth(int step, int quarter)
        {
            var (sin, cos) = MathF.SinCos((quarter + (steps == 0 ? 0.5f : (float)step / steps)) * MathF.PI / 2);
            return (cos, sin);
        }
    }
}
