using System.Numerics;

namespace Mossbell.Clay;

/// <summary>Triangles without colours: corners, and three numbers for each, clockwise from the front.</summary>
public sealed record Surface(List<Vector3> Points, List<int> Triangles)
{
    /// <summary>
    /// Finds the surface of a field within a box: a corner for each small cube that the surface cuts, moved onto it,
    /// and a square for each edge that it crosses. Far from the surface whole blocks are passed over.
    /// </summary>
    public static Surface Of(Func<Vector3, float> field, Vector3 low, Vector3 high, float step)
    {
        const int Block = 4;
        int nx = Count(high.X - low.X), ny = Count(high.Y - low.Y), nz = Count(high.Z - low.Z);
        int Count(float length) => ((int)(length / step) + 2 + Block) / Block * Block + 1;
        var d = new float[nx * ny * nz];
        Array.Fill(d, 1e9f);
        int At(int x, int y, int z) => x + nx * (y + ny * z);

        float blockReach = step * Block * 0.87f * 1.6f; // half the diagonal, and some room: not all distances are exact
        for (int bz = 0; bz < nz - 1; bz += Block)
            for (int by = 0; by < ny - 1; by += Block)
                for (int bx = 0; bx < nx - 1; bx += Block)
                {
                    if (MathF.Abs(field(low + new Vector3(bx + Block / 2, by + Block / 2, bz + Block / 2) * step)) > blockReach) continue;
                    for (int z = bz; z <= bz + Block; z++)
                        for (int y = by; y <= by + Block; y++)
                            for (int x = bx; x <= bx + Block; x++)
                                if (d[At(x, y, z)] >= 1e9f) d[At(x, y, z)] = field(low + new Vector3(x, y, z) * step);
                }

        var corner = new int[d.Length];
        var points = new List<Vector3>();
        for (int z = 0; z < nz - 1; z++)
            for (int y = 0; y < ny - 1; y++)
                for (int x = 0; x < nx - 1; x++)
                {
                    corner[At(x, y, z)] = -1;
                    int inside = 0;
                    bool known = true;
                    for (int i = 0; i < 8; i++)
                    {
                        float value = d[At(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
                        if (value >= 1e9f) known = false;
                        if (value < 0) inside++;
                    }
                    if (!known || inside is 0 or 8) continue;
                    corner[At(x, y, z)] = points.Count;
                    points.Add(low + Middle(x, y, z) * step);
                }

        Vector3 Middle(int x, int y, int z)
        {
            var sum = Vector3.Zero;
            int cuts = 0;
            for (int a = 0; a < 8; a++)
                for (int bit = 1; bit < 8; bit <<= 1)
                {
                    int b = a | bit;
                    if (b == a) continue;
                    float da = d[At(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2))], db = d[At(x + (b & 1), y + (b >> 1 & 1), z + (b >> 2))];
                    if (da < 0 == db < 0) continue;
                    sum += Vector3.Lerp(new(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2)), new(x + (b & 1), y + (b >> 1 & 1), z + (b >> 2)), da / (da - db));
                    cuts++;
                }
            return sum / cuts;
        }

        var triangles = new List<int>();
        for (int z = 1; z < nz - 1; z++)
            for (int y = 1; y < ny - 1; y++)
                for (int x = 1; x < nx - 1; x++)
                {
                    float here = d[At(x, y, z)];
                    if (here >= 1e9f) continue;
                    Cross(here, d[At(x + 1, y, z)], corner[At(x, y - 1, z - 1)], corner[At(x, y, z - 1)], corner[At(x, y, z)], corner[At(x, y - 1, z)]);
                    Cross(here, d[At(x, y + 1, z)], corner[At(x - 1, y, z - 1)], corner[At(x - 1, y, z)], corner[At(x, y, z)], corner[At(x, y, z - 1)]);
                    Cross(here, d[At(x, y, z + 1)], corner[At(x - 1, y - 1, z)], corner[At(x, y - 1, z)], corner[At(x, y, z)], corner[At(x - 1, y, z)]);
                }

        void Cross(float here, float there, int a, int b, int c, int e)
        {
            if (there >= 1e9f || here < 0 == there < 0 || a < 0 || b < 0 || c < 0 || e < 0) return;
            // In left-handed space clockwise faces the viewer.
            if (here < 0) triangles.AddRange([a, c, b, a, e, c]); else triangles.AddRange([a, b, c, a, c, e]);
        }

        for (int i = 0; i < points.Count; i++) points[i] = Onto(field, points[i], step);
        return new(points, triangles);
    }

    /// <summary>Moves a point that is close to the surface onto it.</summary>
    public static Vector3 Onto(Func<Vector3, float> field, Vector3 p, float step)
    {
        for (int i = 0; i < 2; i++)
        {
            float d = field(p);
            if (MathF.Abs(d) > step) break;
            p -= Sculpture.Slope(field, p, step * 0.25f) * d;
        }
        return p;
    }
}
