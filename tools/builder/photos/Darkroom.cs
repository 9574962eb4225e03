using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>
/// Draws a posed mesh without a graphics card, in the light of the game's own shader, on nothing: clear all around,
/// smooth at the edges.
/// </summary>
sealed class Darkroom
{
    /// <summary>Each pixel is the mean of so many rows and columns.</summary>
    const int Samples = 3;
    const int ShadowSize = 1024;

    static readonly Daylight day = new();
    /// <summary>Where a shadow is asked for, about a point: evenly spread in a circle, from its rim inwards.</summary>
    static readonly Vector2[] SoftEdge = [.. Enumerable.Range(0, 20).Select(static i => new Vector2(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f)) * MathF.Sqrt((19.5f - i) / 20) * 5)];

    readonly Mesh mesh;
    readonly bool[] glows; // for each part
    readonly Vector3[] places, normals;
    readonly Vector3 lightX, lightY, toSun, shadowCentre;
    readonly float shadowScale;
    float[] shadow = [];

    /// <param name="bones">From the mesh's space to the scene, a matrix a joint.</param>
    /// <param name="turn">From the scene to the camera, which looks along +z.</param>
    public Darkroom(Mesh mesh, Matrix4x4[] bones, Matrix4x4 turn)
    {
        this.mesh = mesh;
        glows = Array.ConvertAll(mesh.Parts, static p => p.Material.StartsWith(Material.Unlit, StringComparison.Ordinal));
        (places, normals) = (new Vector3[mesh.Vertices.Length], new Vector3[mesh.Vertices.Length]);
        for (int i = 0; i < places.Length; i++)
        {
            ref readonly var v = ref mesh.Vertices[i];
            var normal = new Vector3((sbyte)v.Normal, (sbyte)(v.Normal >> 8), (sbyte)(v.Normal >> 16)) / 127;
            if (bones.Length == 0) { (places[i], normals[i]) = (v.Position, normal); }
            else
            {
                var bone = bones[v.Joints & 255] * ((v.Joints >> 16 & 255) / 255f) + bones[v.Joints >> 8 & 255] * ((v.Joints >> 24) / 255f);
                (places[i], normals[i]) = (Vector3.Transform(v.Position, bone), Vector3.TransformNormal(normal, bone));
            }
            places[i] = Vector3.Transform(places[i], turn);
            normals[i] = Vector3.TransformNormal(normals[i], turn);
        }

        // The sun stands to the camera as it does in the game, whichever way the figure is turned.
        toSun = Vector3.Transform(day.ToSun, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        lightX = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, toSun));
        lightY = Vector3.Cross(toSun, lightX);
        var (low, high) = Bounds(static _ => true);
        shadowCentre = (low + high) / 2;
        shadowScale = ShadowSize * 0.49f / ((high - low).Length() / 2);
    }

    /// <summary>What the camera sees of the corners that the given joints move; hidden clay, shrunk to a point, doesn't count.</summary>
    /// <param name="distance">From the camera to the origin; none for the box about them in space.</param>
    public (Vector3 Low, Vector3 High) Bounds(Func<int, bool> joint, float? distance = null)
    {
        var (low, high) = (new Vector3(1e9f), new Vector3(-1e9f));
        for (int i = 0; i < places.Length; i++)
        {
            uint joints = mesh.Vertices[i].Joints;
            if (normals[i] == Vector3.Zero || !joint((int)((joints >> 16 & 255) >= 128 ? joints & 255 : joints >> 8 & 255))) continue;
            var p = distance is { } d ? new(Project(places[i], d), 0) : places[i];
            (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        }
        return (low, high);
    }

    Vector3 InLight(Vector3 p)
    {
        p -= shadowCentre;
        return new(Vector3.Dot(p, lightX) * shadowScale + ShadowSize / 2, Vector3.Dot(p, lightY) * shadowScale + ShadowSize / 2, Vector3.Dot(p, toSun));
    }

    void DrawShadow()
    {
        shadow = new float[ShadowSize * ShadowSize];
        Array.Fill(shadow, -1e9f);
        var seen = new Vector3[places.Length];
        // Thinner than it looks, so that it throws no shadow on itself.
        for (int i = 0; i < seen.Length; i++) seen[i] = InLight(places[i] - normals[i] * 0.015f);
        // Faces lie on the skin: theirs would look like tears.
        var isFace = Array.ConvertAll(mesh.Joints, static j => j.Node[(j.Node.LastIndexOf('/') + 1)..] is var node && (node.StartsWith("Eyes") || node.StartsWith("Mouth") || node.StartsWith("Brow")));
        for (int t = 0; t < mesh.Indices.Length; t += 3)
            if (isFace.Length == 0 || !isFace[mesh.Vertices[mesh.Indices[t]].Joints & 255])
                Fill(seen, mesh.Indices, t, ShadowSize, ShadowSize, true, new Shadow(shadow));
    }

    float Lit(Vector3 p)
    {
        var at = InLight(p);
        float lit = 0;
        for (int i = 0; i < SoftEdge.Length; i++)
        {
            if (i == 5 && lit is 0 or 5) return lit / 5; // far from the shadow's edge
            int x = Math.Clamp((int)(at.X + SoftEdge[i].X), 0, ShadowSize - 1), y = Math.Clamp((int)(at.Y + SoftEdge[i].Y), 0, ShadowSize - 1);
            if (shadow[y * ShadowSize + x] < at.Z + 0.014f) lit++;
        }
        return lit / SoftEdge.Length;
    }

    /// <summary>Takes the samples of a triangle; a struct, so that each use has a loop of its own.</summary>
    interface IPlot
    {
        void Put(int at, float depth, int triangle, Vector3 weights);
    }

    readonly struct Shadow(float[] depths) : IPlot
    {
        public void Put(int at, float depth, int triangle, Vector3 weights) { if (depth > depths[at]) depths[at] = depth; }
    }

    readonly struct Seen(float[] depths, int[] triangles, Vector3[] weights) : IPlot
    {
        public void Put(int at, float depth, int triangle, Vector3 w) { if (depth < depths[at]) (depths[at], triangles[at], weights[at]) = (depth, triangle, w); }
    }

    /// <summary>Tells each sample whose middle lies in the triangle.</summary>
    /// <param name="both">Also when it shows its back.</param>
    static void Fill<T>(Vector3[] places, ushort[] indices, int triangle, int width, int height, bool both, T plot) where T : struct, IPlot
    {
        Vector3 a = places[indices[triangle]], b = places[indices[triangle + 1]], c = places[indices[triangle + 2]];
        float area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (both ? MathF.Abs(area) < 1e-9f : area < 1e-9f) return;
        int left = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - 0.5f)), right = Math.Min(width - 1, (int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - 0.5f));
        int top = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - 0.5f)), bottom = Math.Min(height - 1, (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - 0.5f));
        // The weights of the corners grow evenly along a row.
        float stepU = (b.Y - c.Y) / area, stepV = (c.Y - a.Y) / area;
        for (int y = top; y <= bottom; y++)
        {
            float px = left + 0.5f, py = y + 0.5f;
            float u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area, v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
            for (int x = left; x <= right; x++, u += stepU, v += stepV)
            {
                float w = 1 - u - v;
                if (u >= 0 && v >= 0 && w >= 0) plot.Put(y * width + x, a.Z * u + b.Z * v + c.Z * w, triangle, new(u, v, w));
            }
        }
    }

    /// <summary>Red, green, blue and opacity bytes, the colours multiplied by the opacity.</summary>
    /// <param name="corner">What the picture's upper left corner shows, in the camera's units.</param>
    /// <param name="scale">Pixels for a unit.</param>
    /// <param name="distance">From the camera to the origin: far away there is no perspective.</param>
    public byte[] Print(int width, int height, Vector2 corner, float scale, float distance)
    {
        DrawShadow();
        int w = width * Samples, h = height * Samples;
        var (depths, triangles, weights) = (new float[w * h], new int[w * h], new Vector3[w * h]);
        Array.Fill(depths, 1e9f);
        Array.Fill(triangles, -1);
        var seen = Array.ConvertAll(places, p =>
        {
            var flat = Project(p, distance);
            return new Vector3((flat.X - corner.X) * scale * Samples, (corner.Y - flat.Y) * scale * Samples, p.Z);
        });
        for (int t = 0; t < mesh.Indices.Length; t += 3) Fill(seen, mesh.Indices, t, w, h, false, new Seen(depths, triangles, weights));

        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                var (sum, last) = (Vector3.Zero, Vector3.Zero);
                int covered = 0, shaded = -1;
                for (int i = 0; i < Samples * Samples; i++)
                {
                    int at = (y * Samples + i / Samples) * w + x * Samples + i % Samples;
                    if (triangles[at] < 0) continue;
                    if (triangles[at] != shaded) (shaded, last) = (triangles[at], Shade(triangles[at], weights[at], distance));
                    sum += last;
                    covered++;
                }
                if (covered == 0) continue;
                sum *= 255f / (Samples * Samples);
                int to = (y * width + x) * 4;
                (pixels[to], pixels[to + 1], pixels[to + 2], pixels[to + 3]) = (Byte(sum.X), Byte(sum.Y), Byte(sum.Z), (byte)(255 * covered / (Samples * Samples)));
            }
        return pixels;

        static byte Byte(float v) => (byte)Math.Clamp(v + 0.5f, 0, 255);
    }

    /// <summary>Where the camera sees a point, in its units at the origin.</summary>
    public static Vector2 Project(Vector3 p, float distance) => new Vector2(p.X, p.Y) * (distance / (distance + p.Z));

    /// <summary>The same sums as in the shader lit.frag.</summary>
    Vector3 Shade(int triangle, Vector3 weights, float distance)
    {
        var (i, j, k) = (mesh.Indices[triangle], mesh.Indices[triangle + 1], mesh.Indices[triangle + 2]);
        var albedo = Albedo(i) * weights.X + Albedo(j) * weights.Y + Albedo(k) * weights.Z;
        if (glows[Array.FindIndex(mesh.Parts, p => triangle < p.Start + p.Count)]) return albedo;
        albedo *= albedo;
        var place = places[i] * weights.X + places[j] * weights.Y + places[k] * weights.Z;
        var n = Vector3.Normalize(normals[i] * weights.X + normals[j] * weights.Y + normals[k] * weights.Z);
        float open = 0.45f + 0.55f * MathF.Max(0, Open(i) * weights.X + Open(j) * weights.Y + Open(k) * weights.Z);

        float facing = Vector3.Dot(n, toSun);
        float direct = Smooth((facing + 0.15f) / 0.7f) * (facing > -0.15f ? Lit(place) : 1);
        float edge = 1 - MathF.Max(Vector3.Dot(n, Vector3.Normalize(new Vector3(0, 0, -distance) - place)), 0);
        var light = Vector3.Lerp(Rgb(day.Ground), Rgb(day.Sky), n.Y * 0.5f + 0.5f) * (0.72f * open) + Rgb(day.Sun) * (direct * 0.95f * (0.6f + 0.4f * open));
        var c = albedo * light + new Vector3(1, 0.94f, 0.82f) * (edge * edge * edge * (0.1f + 0.14f * direct));
        c /= c * 0.22f + new Vector3(0.86f);
        return Vector3.Min(Vector3.SquareRoot(c), Vector3.One);

        Vector3 Albedo(int v) { uint c = mesh.Vertices[v].Color; return new Vector3(c & 255, c >> 8 & 255, c >> 16 & 255) / 255; }
        float Open(int v) => (sbyte)(mesh.Vertices[v].Normal >> 24) / 127f;
        static float Smooth(float t) { t = Math.Clamp(t, 0, 1); return t * t * (3 - 2 * t); }
    }

    static Vector3 Rgb(Color c) => new(c.R, c.G, c.B);
}
