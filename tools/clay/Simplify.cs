using System.Numerics;

namespace Mossbell.Clay;

/// <summary>
/// Takes edges out of a surface, the least missed first: each corner remembers the planes that once met there, and
/// moving it away from them has its price. Corners of different colours hold on to each other less readily.
/// </summary>
static class Simplify
{
    /// <summary>A sum of squared distances to planes, as the upper half of a symmetric matrix.</summary>
    struct Quadric
    {
        double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww;

        public static Quadric Plane(Vector3 n, float d, double weight) => new()
        {
            xx = n.X * n.X * weight, xy = n.X * n.Y * weight, xz = n.X * n.Z * weight, xw = n.X * d * weight,
            yy = n.Y * n.Y * weight, yz = n.Y * n.Z * weight, yw = n.Y * d * weight,
            zz = n.Z * n.Z * weight, zw = n.Z * d * weight, ww = (double)d * d * weight,
        };

        public void Add(in Quadric o)
        {
            xx += o.xx; xy += o.xy; xz += o.xz; xw += o.xw; yy += o.yy; yz += o.yz; yw += o.yw; zz += o.zz; zw += o.zw; ww += o.ww;
        }

        public readonly double At(Vector3 p) =>
            p.X * (xx * p.X + 2 * xy * p.Y + 2 * xz * p.Z + 2 * xw) + p.Y * (yy * p.Y + 2 * yz * p.Z + 2 * yw) + p.Z * (zz * p.Z + 2 * zw) + ww;
    }

    /// <param name="error">The distance that the new surface may be off, roughly.</param>
    public static Surface Run(Surface surface, float error, Func<Vector3, Vector3> colorAt)
    {
        var points = surface.Points.ToArray();
        var triangles = surface.Triangles.ToArray();
        int count = points.Length, faces = triangles.Length / 3;
        var colors = Array.ConvertAll(points, p => colorAt(p));
        var quadrics = new Quadric[count];
        var around = new List<int>[count];
        for (int i = 0; i < count; i++) around[i] = [];
        var gone = new bool[faces];
        for (int f = 0; f < faces; f++)
        {
            var (a, b, c) = (triangles[f * 3], triangles[f * 3 + 1], triangles[f * 3 + 2]);
            var cross = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            float area = cross.Length();
            if (area > 1e-12f)
            {
                var n = cross / area;
                var plane = Quadric.Plane(n, -Vector3.Dot(n, points[a]), area);
                quadrics[a].Add(plane); quadrics[b].Add(plane); quadrics[c].Add(plane);
            }
            around[a].Add(f); around[b].Add(f); around[c].Add(f);
        }

        var stamp = new int[count];
        var queue = new PriorityQueue<(int A, int B, int StampA, int StampB), double>();
        for (int f = 0; f < faces; f++)
            for (int i = 0; i < 3; i++)
            {
                int a = triangles[f * 3 + i], b = triangles[f * 3 + (i + 1) % 3];
                if (a < b) Push(a, b);
            }

        double limit = (double)error * error * AverageArea();
        double AverageArea() { double sum = 0; for (int f = 0; f < faces; f++) sum += Vector3.Cross(points[triangles[f * 3 + 1]] - points[triangles[f * 3]], points[triangles[f * 3 + 2]] - points[triangles[f * 3]]).Length(); return sum / Math.Max(faces, 1) * 12; }

        while (queue.TryDequeue(out var edge, out double cost) && cost < limit)
        {
            if (stamp[edge.A] != edge.StampA || stamp[edge.B] != edge.StampB) continue;
            var (target, _) = Best(edge.A, edge.B);
            // Two triangles share an edge; where its ends meet at more corners, joining them would pinch the surface.
            if (Neighbours(edge.A).Intersect(Neighbours(edge.B)).Count() != 2) continue;
            if (Folds(edge.A, edge.B, target) || Folds(edge.B, edge.A, target)) continue;
            Join(edge.A, edge.B, target);
        }

        var number = new int[count];
        Array.Fill(number, -1);
        var result = new Surface([], []);
        for (int f = 0; f < faces; f++)
        {
            if (gone[f]) continue;
            for (int i = 0; i < 3; i++)
            {
                int p = triangles[f * 3 + i];
                if (number[p] < 0) { number[p] = result.Points.Count; result.Points.Add(points[p]); }
                result.Triangles.Add(number[p]);
            }
        }
        return result;

        HashSet<int> Neighbours(int point)
        {
            var found = new HashSet<int>();
            foreach (int f in around[point])
                for (int i = 0; i < 3 && !gone[f]; i++) if (triangles[f * 3 + i] != point) found.Add(triangles[f * 3 + i]);
            return found;
        }

        void Push(int a, int b) => queue.Enqueue((a, b, stamp[a], stamp[b]), Best(a, b).Cost);

        (Vector3 Target, double Cost) Best(int a, int b)
        {
            var sum = quadrics[a];
            sum.Add(quadrics[b]);
            var middle = (points[a] + points[b]) / 2;
            double ca = sum.At(points[a]), cb = sum.At(points[b]), cm = sum.At(middle);
            var (target, cost) = cm <= ca && cm <= cb ? (middle, cm) : ca <= cb ? (points[a], ca) : (points[b], cb);
            var length = (points[a] - points[b]).LengthSquared();
            // Long thin triangles shade badly, and a seam between colours should stay where it is.
            return (target, Math.Max(cost, 0) + length * length * 0.02 + (colors[a] - colors[b]).LengthSquared() * length * 0.02);
        }

        bool Folds(int moved, int other, Vector3 target)
        {
            foreach (int f in around[moved])
            {
                if (gone[f]) continue;
                var (a, b, c) = (triangles[f * 3], triangles[f * 3 + 1], triangles[f * 3 + 2]);
                if (a == other || b == other || c == other) continue;
                var before = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
                var (pa, pb, pc) = (a == moved ? target : points[a], b == moved ? target : points[b], c == moved ? target : points[c]);
                var after = Vector3.Cross(pb - pa, pc - pa);
                if (Vector3.Dot(before, after) < 0.2f * before.Length() * after.Length()) return true;
            }
            return false;
        }

        void Join(int a, int b, Vector3 target)
        {
            if ((points[b] - target).LengthSquared() < (points[a] - target).LengthSquared()) colors[a] = colors[b];
            points[a] = target;
            quadrics[a].Add(quadrics[b]);
            stamp[a]++; stamp[b]++;
            foreach (int f in around[b])
            {
                if (gone[f]) continue;
                for (int i = 0; i < 3; i++) if (triangles[f * 3 + i] == b) triangles[f * 3 + i] = a;
                if (triangles[f * 3] == triangles[f * 3 + 1] || triangles[f * 3 + 1] == triangles[f * 3 + 2] || triangles[f * 3] == triangles[f * 3 + 2]) gone[f] = true;
                else around[a].Add(f);
            }
            around[a].RemoveAll(f => gone[f]);
            foreach (int n in Neighbours(a)) Push(Math.Min(a, n), Math.Max(a, n));
        }
    }
}
