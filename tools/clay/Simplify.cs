/*
 * Thins out a coloured triangle mesh by joining the two ends of an edge into one point, cheapest
 * edge first. The constructor copies the surface, sums the planes at each point, ties down the
 * colour borders and queues the edges. Until takes edges off the queue, rechecks them with MayJoin
 * and Folds, and lets Join change the mesh and queue the edges around the moved point again. The
 * arrays and the queue live on between calls, so Until is called with growing errors. The surface
 * needs one look for each triangle, since looks also gives the number of triangles.
 */
using System.Numerics;

namespace Mossbell.Clay;

/// <summary>
/// Takes edges out of a surface, the least missed first: each corner remembers the planes that once met there, and
/// moving it away from them has its price. Borders between colours keep their line. It can stop and go on, so that
/// one run gives several levels of detail.
/// </summary>
sealed class Simplify
{
    /// <summary>A sum of squared distances to planes, as the upper half of a symmetric matrix.</summary>
    struct Quadric
    {
        double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww, weight;

        /// <summary>
        /// n must have length 1. The plane y = 2 with weight 1 stores yy = 1, yw = -2 and ww = 4,
        /// so At gives 5 · (5 - 4) + 4 = 9 for a point at y = 5, three squared.
        /// </summary>
        public static Quadric Plane(Vector3 n, Vector3 through, double weight)
        {
            double d = -Vector3.Dot(n, through);
            return new()
            {
                xx = n.X * n.X * weight, xy = n.X * n.Y * weight, xz = n.X * n.Z * weight, xw = n.X * d * weight,
                yy = n.Y * n.Y * weight, yz = n.Y * n.Z * weight, yw = n.Y * d * weight,
                zz = n.Z * n.Z * weight, zw = n.Z * d * weight, ww = d * d * weight, weight = weight,
            };
        }

        public void Add(in Quadric o)
        {
            xx += o.xx; xy += o.xy; xz += o.xz; xw += o.xw; yy += o.yy; yz += o.yz; yw += o.yw; zz += o.zz; zw += o.zw; ww += o.ww; weight += o.weight;
        }

        /// <summary>The mean squared distance of a point.</summary>
        public readonly double At(Vector3 p) => weight <= 0 ? 0 : Math.Max(0,
            p.X * (xx * p.X + 2 * xy * p.Y + 2 * xz * p.Z + 2 * xw) + p.Y * (yy * p.Y + 2 * yz * p.Z + 2 * yw) + p.Z * (zz * p.Z + 2 * zw) + ww) / weight;

        /// <summary>The point with the least distance, where there is one.</summary>
        public readonly Vector3? Lowest()
        {
            double a = yy * zz - yz * yz, b = xz * yz - xy * zz, c = xy * yz - xz * yy, det = xx * a + xy * b + xz * c;
            // The determinant grows with the cube of the weight, so the bound does too. Planes
            // that are nearly parallel, or meet in one line, leave it near zero and have no single
            // lowest point.
            if (Math.Abs(det) < 1e-4 * weight * weight * weight) return null;
            double d = xx * zz - xz * xz, e = xy * xz - xx * yz, f = xx * yy - xy * xy;
            return new((float)(-(a * xw + b * yw + c * zw) / det), (float)(-(b * xw + d * yw + e * zw) / det), (float)(-(c * xw + e * yw + f * zw) / det));
        }
    }

    /// <summary>How a corner may move: freely, along the border between two colours, or not at all.</summary>
    enum Tie : byte { Free, Border, Fixed }

    readonly Vector3[] points;
    readonly int[] corners;     // the point of each triangle's corner
    readonly int[] next, first; // the corners at a point, as a chain
    readonly Lump[] looks;
    readonly bool[] gone;
    readonly Quadric[] quadrics;
    /// <summary>
    /// The order of Tie counts: Best holds the end with the greater value still, and Join keeps the
    /// greater of the two.
    /// </summary>
    readonly Tie[] ties;
    /// <summary>
    /// stamp rises whenever a point moves or is joined away, which makes its queued edges stale.
    /// mark holds the number of the last sweep that met a point, so raising marks clears it all at
    /// once.
    /// </summary>
    readonly int[] stamp, mark;
    readonly PriorityQueue<(int A, int B, int StampA, int StampB), double> queue = new();
    int marks;

    public Simplify(Surface surface)
    {
        points = [.. surface.Points];
        corners = [.. surface.Triangles];
        looks = [.. surface.Looks];
        gone = new bool[looks.Length];
        next = new int[corners.Length];
        first = new int[points.Length];
        Array.Fill(first, -1);
        (quadrics, ties, stamp, mark) = (new Quadric[points.Length], new Tie[points.Length], new int[points.Length], new int[points.Length]);
        for (int c = 0; c < corners.Length; c++) { next[c] = first[corners[c]]; first[corners[c]] = c; }

        for (int f = 0; f < looks.Length; f++)
        {
            var cross = Cross(f);
            float area = cross.Length();
            if (area < 1e-12f) continue;
            var plane = Quadric.Plane(cross / area, points[corners[f * 3]], area);
            for (int i = 0; i < 3; i++) quadrics[corners[f * 3 + i]].Add(plane);
        }
        var borders = new int[points.Length];
        ForEachEdge((a, b, f, other) =>
        {
            if (looks[f].Look == looks[other].Look) return;
            borders[a]++; borders[b]++;
            var along = points[b] - points[a];
            var across = Vector3.Cross(along, Cross(f) + Cross(other));
            if (across.LengthSquared() < 1e-16f) return;
            // A wall stands on the border edge, upright to the surface: sliding along the border
            // is free, leaving it sideways costs.
            var wall = Quadric.Plane(Vector3.Normalize(across), points[a], along.LengthSquared() * 12);
            quadrics[a].Add(wall); quadrics[b].Add(wall);
        });
        // Two border edges mean that a line runs through the point. One, or three and more, is an
        // end or a meeting of lines, which must stay where it is.
        for (int p = 0; p < points.Length; p++) ties[p] = borders[p] == 0 ? Tie.Free : borders[p] == 2 ? Tie.Border : Tie.Fixed;
        // Comes last, as the costs need the finished quadrics and ties.
        ForEachEdge((a, b, _, _) => Push(a, b));
    }

    Vector3 Cross(int f) => Vector3.Cross(points[corners[f * 3 + 1]] - points[corners[f * 3]], points[corners[f * 3 + 2]] - points[corners[f * 3]]);

    void ForEachEdge(Action<int, int, int, int> tell)
    {
        for (int f = 0; f < looks.Length; f++)
            for (int i = 0; i < 3; i++)
            {
                int a = corners[f * 3 + i], b = corners[f * 3 + (i + 1) % 3];
                // Neighbouring triangles run along their shared edge in opposite ways, so a < b
                // reports it once. An edge with a triangle on one side only is left out.
                if (a < b && Across(a, b, f) is >= 0 and var other) tell(a, b, f, other);
            }
    }

    /// <summary>The triangle on the other side of an edge.</summary>
    int Across(int a, int b, int than)
    {
        for (int c = first[a]; c >= 0; c = next[c])
            if (c / 3 != than && !gone[c / 3] && Has(c / 3, b)) return c / 3;
        return -1;
    }

    bool Has(int f, int point) => corners[f * 3] == point || corners[f * 3 + 1] == point || corners[f * 3 + 2] == point;

    /// <param name="error">How far the new surface may be off, roughly.</param>
    public Surface Until(float error)
    {
        // Costs are squared distances, so the error is squared as well. Looking before taking
        // leaves the first edge at or over the limit for a later call.
        double limit = (double)error * error;
        while (queue.TryPeek(out var edge, out double cost) && cost < limit)
        {
            queue.Dequeue();
            // A refused edge is dropped, and comes back only when a Join moves one of its ends.
            if (stamp[edge.A] != edge.StampA || stamp[edge.B] != edge.StampB || !MayJoin(edge.A, edge.B)) continue;
            var (target, _) = Best(edge.A, edge.B);
            if (!Folds(edge.A, edge.B, target) && !Folds(edge.B, edge.A, target)) Join(edge.A, edge.B, target);
        }

        // Numbers the points by first use, which leaves out those joined away. The working arrays
        // are untouched, so the next call can go on from here.
        var number = new int[points.Length];
        Array.Fill(number, -1);
        var result = new Surface([], [], []);
        for (int f = 0; f < looks.Length; f++)
        {
            if (gone[f]) continue;
            for (int i = 0; i < 3; i++)
            {
                int p = corners[f * 3 + i];
                if (number[p] < 0) { number[p] = result.Points.Count; result.Points.Add(points[p]); }
                result.Triangles.Add(number[p]);
            }
            result.Looks.Add(looks[f]);
        }
        return result;
    }

    void Push(int a, int b)
    {
        if (ties[a] == Tie.Fixed && ties[b] == Tie.Fixed) return;
        queue.Enqueue((a, b, stamp[a], stamp[b]), Best(a, b).Cost);
    }

    /// <summary>Two triangles share an edge; where its ends meet at more corners, joining them would pinch the surface.</summary>
    bool MayJoin(int a, int b)
    {
        marks++;
        for (int c = first[a]; c >= 0; c = next[c])
            for (int i = 0; i < 3 && !gone[c / 3]; i++) mark[corners[c / 3 * 3 + i]] = marks;
        int shared = 0, faces = 0;
        Lump? look = null;
        bool border = false;
        // The ends themselves must not count as shared; marks is at least 1 here, so 0 does not
        // match.
        mark[a] = mark[b] = 0;
        for (int c = first[b]; c >= 0; c = next[c])
        {
            int f = c / 3;
            if (gone[f]) continue;
            for (int i = 0; i < 3; i++) if (mark[corners[f * 3 + i]] == marks) { shared++; mark[corners[f * 3 + i]] = 0; }
            if (!Has(f, a)) continue;
            faces++;
            if (look is not null && look.Look != looks[f].Look) border = true;
            look = looks[f];
        }
        // Two tied points may join only along a border edge; across a colour they would draw two
        // borders together.
        return shared == 2 && faces == 2 && (border || ties[a] == Tie.Free || ties[b] == Tie.Free);
    }

    (Vector3 Target, double Cost) Best(int a, int b)
    {
        var sum = quadrics[a];
        sum.Add(quadrics[b]);
        float length = (points[a] - points[b]).LengthSquared();
        double little = length * 1e-5; // where all cost the same, short ones go first
        if (ties[a] != ties[b]) { var held = points[ties[a] > ties[b] ? a : b]; return (held, sum.At(held) + little); }
        var middle = (points[a] + points[b]) / 2;
        // The lowest point counts only within an edge length of the middle, as nearly parallel
        // planes can put it far away.
        if (sum.Lowest() is { } lowest && (lowest - middle).LengthSquared() < length) return (lowest, sum.At(lowest) + little);
        double ca = sum.At(points[a]), cb = sum.At(points[b]), cm = sum.At(middle);
        return cm <= ca && cm <= cb ? (middle, cm + little) : ca <= cb ? (points[a], ca + little) : (points[b], cb + little);
    }

    bool Folds(int moved, int other, Vector3 target)
    {
        for (int c = first[moved]; c >= 0; c = next[c])
        {
            int f = c / 3;
            // Triangles with both ends vanish in Join, so only the others can flip.
            if (gone[f] || Has(f, other)) continue;
            var (p, q) = (points[corners[f * 3 + (c + 1) % 3]], points[corners[f * 3 + (c + 2) % 3]]);
            var (before, after) = (Vector3.Cross(p - points[moved], q - points[moved]), Vector3.Cross(p - target, q - target));
            float size = before.Length();
            // 0.3 is the cosine of about 73 degrees: a triangle may turn that far and no further.
            if (size > 1e-8f && Vector3.Dot(before, after) < 0.3f * size * after.Length()) return true;
            // A needle shades badly, whichever way it looks.
            if (after.Length() < 0.06f * MathF.Max((p - target).LengthSquared(), (q - target).LengthSquared()) && after.Length() < size) return true;
        }
        return false;
    }

    void Join(int a, int b, Vector3 target)
    {
        points[a] = target;
        quadrics[a].Add(quadrics[b]);
        if (ties[b] > ties[a]) ties[a] = ties[b];
        stamp[a]++; stamp[b]++;
        int last = -1;
        for (int c = first[b]; c >= 0; c = next[c])
        {
            if (!gone[c / 3] && Has(c / 3, a)) gone[c / 3] = true;
            corners[c] = a;
            last = c;
        }
        // Hangs a's chain behind b's, so that a has the corners of both; last is the end of b's.
        if (last >= 0) { next[last] = first[a]; first[a] = first[b]; }
        // The chain would grow with what is gone.
        int before = -1;
        for (int c = first[a]; c >= 0; c = next[c])
            if (!gone[c / 3]) before = c;
            else if (before < 0) first[a] = next[c];
            else next[before] = next[c];
        // Position and planes of a have changed, so its edges get new costs; the marks keep a
        // neighbour shared by two triangles from being queued twice.
        marks++;
        for (int c = first[a]; c >= 0; c = next[c])
            for (int i = 0; i < 3; i++)
            {
                int n = corners[c / 3 * 3 + i];
                if (n == a || mark[n] == marks) continue;
                mark[n] = marks;
                Push(Math.Min(a, n), Math.Max(a, n));
            }
    }
}
