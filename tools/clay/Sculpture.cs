using System.Numerics;

namespace Mossbell.Clay;

/// <summary>All lumps of a model as one field of distances, with colours and the nodes that move them.</summary>
public sealed class Sculpture
{
    /// <summary>How far from a joint the clay follows both sides.</summary>
    const float Seam = 0.12f;

    readonly Lump[] soft, hard, paint, solid;
    readonly Dictionary<(int, int, int), Lump[]> near = [];
    readonly float cell;

    /// <param name="cell">The size of the blocks that each keep a list of the lumps near them.</param>
    /// <param name="isHidden">Whether a node is hidden at first: then it throws no shade.</param>
    public Sculpture(IReadOnlyList<Lump> lumps, float cell, Func<int, bool> isHidden)
    {
        (All, this.cell) = (lumps, cell);
        soft = [.. lumps.Where(static l => !l.Hard && l.Use != LumpUse.Paint)];
        hard = [.. lumps.Where(static l => l.Hard && l.Use == LumpUse.Add)];
        paint = [.. lumps.Where(static l => l.Use == LumpUse.Paint)];
        solid = [.. hard.Where(l => !isHidden(l.Node))];
        HasSoft = Array.Exists(soft, static l => l.Use == LumpUse.Add);
    }

    public IReadOnlyList<Lump> All { get; }
    public IReadOnlyList<Lump> Hard => hard;
    public bool HasSoft { get; }

    /// <summary>What melts together, a sculpture a material.</summary>
    public IEnumerable<Sculpture> SoftParts() => soft.GroupBy(static l => l.Material).Select(group => new Sculpture([.. group, .. paint], cell, static _ => false));

    public (Vector3 Low, Vector3 High) SoftBounds()
    {
        var (low, high) = (new Vector3(1e9f), new Vector3(-1e9f));
        foreach (var lump in soft)
        {
            if (lump.Use != LumpUse.Add) continue;
            var (centre, reach) = lump.Bounds;
            var room = new Vector3(reach + lump.Soft * 0.5f + lump.Rough.X + 0.02f); // what melts together swells
            (low, high) = (Vector3.Min(low, centre - room), Vector3.Max(high, centre + room));
        }
        return (low, high);
    }

    /// <summary>The soft lumps that matter near a point.</summary>
    Lump[] Near(Vector3 p)
    {
        var key = ((int)MathF.Floor(p.X / cell), (int)MathF.Floor(p.Y / cell), (int)MathF.Floor(p.Z / cell));
        if (near.TryGetValue(key, out var known)) return known;
        var middle = (new Vector3(key.Item1, key.Item2, key.Item3) + new Vector3(0.5f)) * cell;
        return near[key] = Array.FindAll(soft, l => l.AtLeast(middle) < cell * 1.8f + l.Soft + Seam);
    }

    /// <summary>To the surface of everything that melts together; exact only near it.</summary>
    public float Distance(Vector3 p) => Distance(p, Near(p));

    /// <summary>Good at any distance.</summary>
    public float FarDistance(Vector3 p) => Distance(p, soft);

    static float Distance(Vector3 p, Lump[] lumps)
    {
        float d = 1e9f;
        foreach (var lump in lumps)
        {
            if (lump.Use == LumpUse.Cut) { d = MathF.Max(d, -lump.Distance(p)); continue; }
            if (lump.AtLeast(p) > d + lump.Soft) continue;
            float other = lump.Distance(p);
            if (MathF.Abs(d - other) >= lump.Soft) { d = MathF.Min(d, other); continue; }
            float h = 0.5f + 0.5f * (d - other) / lump.Soft;
            d = d + (other - d) * h - lump.Soft * h * (1 - h);
        }
        return d;
    }

    public static Vector3 Slope(Func<Vector3, float> field, Vector3 p, float e)
    {
        // Four corners of a cube tell as much as six points along the axes.
        Vector3 a = new(e, -e, -e), b = new(-e, -e, e), c = new(-e, e, -e), d = new(e, e, e);
        var slope = a * field(p + a) + b * field(p + b) + c * field(p + c) + d * field(p + d);
        return slope == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(slope);
    }

    /// <summary>Whose colour a spot of the soft surface has: the nearest lump's, or what was painted over it.</summary>
    public Lump LookAt(Vector3 p)
    {
        float near = 1e9f;
        Lump? owner = null;
        foreach (var lump in Near(p))
        {
            float d = lump.Distance(p);
            if (lump.Use == LumpUse.Cut) { if (-d > near - 0.004f) (near, owner) = (-d, lump); }
            else if (d < near) (near, owner) = (d, lump);
        }
        return Painted(p, owner ?? soft[0]);
    }

    /// <summary>The last paint over a lump, or the lump itself.</summary>
    public Lump Painted(Vector3 p, Lump lump)
    {
        for (int i = paint.Length - 1; i >= 0; i--)
            if (paint[i].Node == lump.Node && paint[i].AtLeast(p) < 0 && paint[i].Distance(p) < 0) return paint[i];
        return lump;
    }

    /// <summary>The colours of all that blurs near a point, the nearest strongest.</summary>
    public Vector3 BlurredColor(Vector3 p)
    {
        var near = Array.FindAll(Near(p), static l => l.Blur > 0 && l.Use == LumpUse.Add);
        if (near.Length == 0) return Vector3.One;
        float nearest = near.Min(l => l.Distance(p)), sum = 0;
        var color = Vector3.Zero;
        foreach (var lump in near)
        {
            float weight = MathF.Exp((nearest - lump.Distance(p)) / lump.Blur);
            color += lump.ColorAt(p) * weight;
            sum += weight;
        }
        return color / sum;
    }

    public bool IsPainted(Lump lump) => Array.Exists(paint, p => p.Node == lump.Node);

    /// <summary>The two nodes nearest to a point of the surface, and the first one's share.</summary>
    public (int First, int Second, float Share) NodesAt(Vector3 p)
    {
        float near = 1e9f, far = 1e9f;
        int first = 0, second = 0;
        foreach (var lump in Near(p))
        {
            if (lump.Use != LumpUse.Add) continue;
            float d = lump.Distance(p);
            if (near < 1e9f && lump.Node == first) near = MathF.Min(near, d);
            else if (d < near) (far, second, near, first) = (near, first, d, lump.Node);
            else if (d < far) (far, second) = (d, lump.Node);
        }
        if (far >= 1e9f) return (first, first, 1);
        float t = Math.Clamp((far - near) / Seam, 0, 1);
        return (first, second, 0.5f + 0.5f * (t * t * (3 - 2 * t)));
    }

    /// <summary>How much of the sky a spot sees: 1 in the open, less in folds and near the ground.</summary>
    public float Openness(Vector3 p, Vector3 normal, bool onGround, float reach)
    {
        float hidden = 0;
        for (int i = 1; i <= 4; i++)
        {
            float h = reach * i / 4;
            var at = p + normal * h;
            float free = MathF.Min(HasSoft ? FarDistance(at) : h, h);
            foreach (var lump in solid) if (lump.AtLeast(at) < free) free = MathF.Min(free, lump.Distance(at));
            if (onGround) free = MathF.Min(free, MathF.Max(at.Y, 0) * 1.5f + h * 0.25f);
            hidden += (h - free) / h * 0.25f;
        }
        return Math.Clamp(1 - 1.1f * hidden, 0, 1);
    }

    /// <summary>Where a line from outside first meets the soft clay that is chosen.</summary>
    public (Vector3 Spot, Vector3 Normal)? Touch(Vector3 from, Vector3 direction, Func<Lump, bool> chosen)
    {
        var lumps = Array.FindAll(soft, l => chosen(l));
        float gone = 0;
        for (int i = 0; i < 200 && gone < 8; i++)
        {
            float d = Distance(from + direction * gone, lumps);
            if (d < 0.0005f) return (from + direction * gone, Slope(p => Distance(p, lumps), from + direction * gone, 0.004f));
            gone += MathF.Max(d * 0.7f, 0.0005f);
        }
        return null;
    }
}
