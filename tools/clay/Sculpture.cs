using System.Numerics;

namespace Mossbell.Clay;

/// <summary>All lumps of a model as one field of distances, with colours and the nodes that move them.</summary>
public sealed class Sculpture(IReadOnlyList<Lump> lumps)
{
    readonly Lump[] soft = [.. lumps.Where(static l => !l.Hard && l.Use != LumpUse.Paint)];
    readonly Lump[] hard = [.. lumps.Where(static l => l.Hard && l.Use == LumpUse.Add)];
    readonly Lump[] paint = [.. lumps.Where(static l => l.Use == LumpUse.Paint)];

    public IReadOnlyList<Lump> Hard => hard;
    public IReadOnlyList<Lump> Soft => soft;

    /// <summary>What melts together, a sculpture a material.</summary>
    public IEnumerable<(string Material, Sculpture Part)> SoftParts() =>
        soft.GroupBy(static l => l.Material).Select(group => (group.Key, new Sculpture([.. group, .. paint])));

    /// <summary>To the surface of everything that melts together.</summary>
    public float Distance(Vector3 p)
    {
        float d = 1e9f;
        foreach (var lump in soft)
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

    /// <summary>To the nearest thing of any kind: what takes light away.</summary>
    public float DistanceToAll(Vector3 p)
    {
        float d = soft.Length > 0 ? Distance(p) : 1e9f;
        foreach (var lump in hard) if (lump.AtLeast(p) < d) d = MathF.Min(d, lump.Distance(p));
        return d;
    }

    public static Vector3 Slope(Func<Vector3, float> field, Vector3 p, float e)
    {
        var slope = new Vector3(
            field(p + new Vector3(e, 0, 0)) - field(p - new Vector3(e, 0, 0)),
            field(p + new Vector3(0, e, 0)) - field(p - new Vector3(0, e, 0)),
            field(p + new Vector3(0, 0, e)) - field(p - new Vector3(0, 0, e)));
        return slope == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(slope);
    }

    /// <summary>Colours meet in a narrower seam than the shapes.</summary>
    public Vector3 ColorAt(Vector3 p)
    {
        float d = 1e9f;
        var color = Vector3.One;
        foreach (var lump in soft)
        {
            float other = lump.Distance(p);
            if (lump.Use == LumpUse.Cut) { if (-other > d - 0.004f) (d, color) = (-other, lump.ColorAt(p)); continue; }
            float seam = MathF.Max(lump.Soft * 0.25f, 0.004f);
            float h = Math.Clamp(0.5f + 0.5f * (d - other) / seam, 0, 1);
            color = Vector3.Lerp(color, lump.ColorAt(p), h);
            d = MathF.Min(d, other);
        }
        return Painted(p, color);
    }

    public Vector3 Painted(Vector3 p, Vector3 color)
    {
        foreach (var lump in paint) color = Vector3.Lerp(color, lump.ColorAt(p), Math.Clamp(0.5f - lump.Distance(p) / 0.012f, 0, 1));
        return color;
    }

    /// <summary>The two nodes nearest to a point of the surface, and the first one's share.</summary>
    public (int First, int Second, float Share) NodesAt(Vector3 p)
    {
        float near = 1e9f, far = 1e9f;
        int first = 0, second = 0;
        foreach (var lump in soft)
        {
            if (lump.Use != LumpUse.Add) continue;
            float d = lump.Distance(p);
            if (lump.Node == first && near < 1e9f) { near = MathF.Min(near, d); continue; }
            if (d < near) { (far, second) = (near, first); (near, first) = (d, lump.Node); }
            else if (d < far) (far, second) = (d, lump.Node);
        }
        if (far >= 1e9f) return (first, first, 1);
        const float seam = 0.12f;
        float t = Math.Clamp((far - near) / seam, 0, 1);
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
            float free = MathF.Min(DistanceToAll(at), h);
            if (onGround) free = MathF.Min(free, MathF.Max(at.Y, 0) * 1.5f + h * 0.25f);
            hidden += (h - free) / h * 0.25f;
        }
        return Math.Clamp(1 - 1.1f * hidden, 0, 1);
    }
}
