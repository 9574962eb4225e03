/*
 * Turns the distance field of a sculpture into triangles, then cuts those along the colour
 * borders. Of samples the field on a grid near the surface, gives each cut cube one point, joins
 * the four cubes around a crossed grid edge and at last pulls the points onto the surface. It
 * leaves Looks empty; CutByLook asks for the colour at each point and returns a new surface with
 * one look for each triangle. SplitThinLooks goes before the cutting, to find colours that lie
 * between two points.
 */
using System.Numerics;

namespace Mossbell.Clay;

/// <summary>Corners, three numbers for each triangle, clockwise from the front, and whose colour each triangle has.</summary>
public sealed record Surface(List<Vector3> Points, List<int> Triangles, List<Lump> Looks)
{
    /// <summary>
    /// Finds the surface of a sculpture: a corner for each small cube that the surface cuts, moved onto it,
    /// and a square for each edge that it crosses. Far from the surface whole blocks are passed over.
    /// </summary>
    public static Surface Of(Sculpture sculpture, float step)
    {
        const int Block = 4;
        var (low, high) = sculpture.SoftBounds();
        low -= new Vector3(step); // the outermost cubes have no neighbours to join
        int nx = Count(high.X - low.X), ny = Count(high.Y - low.Y), nz = Count(high.Z - low.Z);
        // Whole blocks of cubes, and one sample more than cubes: 10.5 steps give (10 + 2 + 4) / 4
        // · 4 + 1 = 17 samples for 16 cubes.
        int Count(float length) => ((int)(length / step) + 2 + Block) / Block * Block + 1;
        var d = new float[nx * ny * nz];
        // 1e9 means not sampled. Real distances are capped at 1e8 below, so none is taken for
        // that.
        Array.Fill(d, 1e9f);
        int At(int x, int y, int z) => x + nx * (y + ny * z);

        var points = new List<Vector3>();
        var triangles = new List<int>();
        var blocks = new List<(int X, int Y, int Z)>();
        float blockReach = step * Block * 0.87f * 1.6f; // half the diagonal, and some room: not all distances are exact
        for (int bz = 0; bz < nz - 1; bz += Block)
            for (int by = 0; by < ny - 1; by += Block)
                for (int bx = 0; bx < nx - 1; bx += Block)
                {
                    // The sign does not matter, so blocks deep inside are passed over too. The
                    // reach is 4 · 0.87 · 1.6, about 5.6 steps.
                    if (MathF.Abs(sculpture.FarDistance(low + new Vector3(bx + Block / 2, by + Block / 2, bz + Block / 2) * step)) > blockReach) continue;
                    blocks.Add((bx, by, bz));
                    // The last layer belongs to the next block as well; the test for 1e9 keeps it
                    // from being sampled again.
                    for (int z = bz; z <= bz + Block; z++)
                        for (int y = by; y <= by + Block; y++)
                            for (int x = bx; x <= bx + Block; x++)
                                if (d[At(x, y, z)] >= 1e9f) d[At(x, y, z)] = MathF.Min(sculpture.Distance(low + new Vector3(x, y, z) * step), 1e8f);
                }

        var corner = new int[d.Length];
        Array.Fill(corner, -1);
        foreach (var (bx, by, bz) in blocks)
            for (int z = bz; z < bz + Block; z++)
                for (int y = by; y < by + Block; y++)
                    for (int x = bx; x < bx + Block; x++)
                    {
                        int inside = 0;
                        // The bits of i choose a corner of the cube: 1 for x, 2 for y, 4 for z, so
                        // 5 is x + 1 and z + 1.
                        for (int i = 0; i < 8; i++) if (d[At(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))] < 0) inside++;
                        if (inside is 0 or 8) continue;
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
                    // Setting a bit gives the other end of an edge. Where it is set already the
                    // edge is taken from its other end, so each of the 12 is met once.
                    int b = a | bit;
                    if (b == a) continue;
                    float da = d[At(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2))], db = d[At(x + (b & 1), y + (b >> 1 & 1), z + (b >> 2))];
                    if (da < 0 == db < 0) continue;
                    // The distance is taken as linear along the edge: -1 and 3 cross at -1 / -4 =
                    // 0.25.
                    sum += Vector3.Lerp(new(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2)), new(x + (b & 1), y + (b >> 1 & 1), z + (b >> 2)), da / (da - db));
                    cuts++;
                }
            // cuts is above 0, as a cube with corners on both sides has an edge that changes sign.
            return sum / cuts;
        }

        // A second pass, because a square needs the points of cubes in neighbouring blocks. It
        // starts at 1 since each edge looks one cube back.
        foreach (var (bx, by, bz) in blocks)
            for (int z = Math.Max(bz, 1); z < bz + Block; z++)
                for (int y = Math.Max(by, 1); y < by + Block; y++)
                    for (int x = Math.Max(bx, 1); x < bx + Block; x++)
                    {
                        float here = d[At(x, y, z)];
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

        for (int i = 0; i < points.Count; i++) points[i] = Onto(sculpture.Distance, points[i], step);
        return new(points, triangles, []);
    }

    /// <summary>Moves a point that is close to the surface onto it.</summary>
    public static Vector3 Onto(Func<Vector3, float> field, Vector3 p, float step)
    {
        // The second round takes up what an inexact distance left over. A point more than a step
        // away stays where it is.
        for (int i = 0; i < 2; i++)
        {
            float d = field(p);
            if (MathF.Abs(d) > step) break;
            p -= Sculpture.Slope(field, p, step * 0.25f) * d;
        }
        return p;
    }

    /// <summary>Halves edges that cross a third colour between those of their ends; null when there are none.</summary>
    Surface? SplitThinLooks(List<Lump> looks, Func<Vector3, Lump> lookAt)
    {
        var (points, triangles) = (new List<Vector3>(Points), new List<int>(Triangles.Count));
        // Keyed by the edge, so both triangles beside it use one middle point and no crack opens.
        var halves = new Dictionary<(int, int), int>();
        for (int i = 0; i < Triangles.Count; i += 3) Add(Triangles[i], Triangles[i + 1], Triangles[i + 2], 3);
        return points.Count == Points.Count ? null : new(points, triangles, []);

        void Add(int a, int b, int c, int untried)
        {
            if (untried == 0) { triangles.AddRange([a, b, c]); return; }
            // Tries the edge from a to b, then turns the corners round to bring up the next;
            // untried counts down the three. Turning keeps the winding.
            int half = Half(a, b);
            if (half < 0) { Add(b, c, a, untried - 1); return; }
            Add(b, c, half, untried - 1);
            Add(c, a, half, untried - 1);
        }

        int Half(int a, int b)
        {
            // Middles made in this round have no entry in looks, so edges to them wait for the
            // next call.
            if (a >= Points.Count || b >= Points.Count || looks[a].Look == looks[b].Look) return -1;
            if (a > b) (a, b) = (b, a);
            if (halves.TryGetValue((a, b), out int known)) return known;
            var middle = (Points[a] + Points[b]) / 2;
            var look = lookAt(middle).Look;
            if (look == looks[a].Look || look == looks[b].Look) return halves[(a, b)] = -1;
            points.Add(middle);
            return halves[(a, b)] = points.Count - 1;
        }
    }

    /// <summary>
    /// Cuts triangles where two colours meet, so that each has one colour and the border is a fine line.
    /// </summary>
    public Surface CutByLook(Func<Vector3, Lump> lookAt, int halvings = 2)
    {
        var looks = Points.ConvertAll(p => lookAt(p));
        // Each halving looks up the colours anew on the finer surface; the count ends the
        // recursion where colours stay thin.
        if (halvings > 0 && SplitThinLooks(looks, lookAt) is { } finer) return finer.CutByLook(lookAt, halvings - 1);
        var (points, triangles, owners) = (new List<Vector3>(Points), new List<int>(Triangles.Count), new List<Lump>());
        var cuts = new Dictionary<(int, int), int>();
        for (int i = 0; i < Triangles.Count; i += 3)
        {
            var (a, b, c) = (Triangles[i], Triangles[i + 1], Triangles[i + 2]);
            bool ab = Same(a, b), bc = Same(b, c), ca = Same(c, a);
            // Two equal pairs make all three equal. With one equal pair the odd corner goes to
            // Split first, and the order round the triangle is kept.
            if (ab && bc) Add(a, b, c, looks[a]);
            else if (ab) Split(c, a, b);
            else if (bc) Split(a, b, c);
            else if (ca) Split(b, c, a);
            else
            {
                // Three colours meet: a middle point gives each corner two triangles of its own.
                int middle = points.Count;
                points.Add((Points[a] + Points[b] + Points[c]) / 3);
                int x = Cut(a, b), y = Cut(b, c), z = Cut(c, a);
                Add(a, x, middle, looks[a]); Add(a, middle, z, looks[a]);
                Add(b, y, middle, looks[b]); Add(b, middle, x, looks[b]);
                Add(c, z, middle, looks[c]); Add(c, middle, y, looks[c]);
            }
        }
        return new(points, triangles, owners);

        bool Same(int a, int b) => ReferenceEquals(looks[a], looks[b]) || looks[a].Look == looks[b].Look;

        void Add(int a, int b, int c, Lump look) { triangles.AddRange([a, b, c]); owners.Add(look); }

        // One corner has a colour of its own.
        void Split(int alone, int b, int c)
        {
            int x = Cut(alone, b), y = Cut(alone, c);
            Add(alone, x, y, looks[alone]);
            Add(x, b, c, looks[b]);
            Add(x, c, y, looks[b]);
        }

        int Cut(int a, int b)
        {
            if (a > b) (a, b) = (b, a);
            if (cuts.TryGetValue((a, b), out int known)) return known;
            float low = 0, high = 1;
            // Seven halvings narrow the change of colour to 1/128 of the edge; low stays in a's
            // colour.
            for (int i = 0; i < 7; i++)
            {
                float half = (low + high) / 2;
                if (lookAt(Vector3.Lerp(Points[a], Points[b], half)).Look == looks[a].Look) low = half; else high = half;
            }
            // Kept off the ends, where a triangle would have almost no area.
            points.Add(Vector3.Lerp(Points[a], Points[b], Math.Clamp((low + high) / 2, 0.02f, 0.98f)));
            return cuts[(a, b)] = points.Count - 1;
        }
    }
}
