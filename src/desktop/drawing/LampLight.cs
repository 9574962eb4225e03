using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Desktop;

/// <summary>The few lamps that light the picture: those nearest to what the camera looks at.</summary>
sealed class LampLight
{
    const int Most = 12;

    readonly List<(float Distance, Lamp Lamp)> near = [];
    readonly Vector4[] places = new Vector4[Most], colors = new Vector4[Most];

    public int Count { get; private set; }
    /// <summary>Place and reach of a chosen lamp, and its light.</summary>
    public (Vector3 Place, float Reach, Vector4 Color) this[int lamp] =>
        (new(places[lamp].X, places[lamp].Y, places[lamp].Z), 1 / MathF.Sqrt(places[lamp].W), colors[lamp]);

    public void Choose(Camera camera, Daylight daylight)
    {
        Count = 0;
        if (daylight.Lamps <= 0) return;
        near.Clear();
        var (origin, forward) = (camera.Transform.Position, camera.Transform.Forward);
        var target = origin + forward * (forward.Y < -0.05f ? MathF.Min(-origin.Y / forward.Y, 80) : 10);
        var all = World.Current.Every<Lamp>();
        for (int i = 0; i < all.Count; i++) if (all[i].IsRunning) near.Add((Vector3.DistanceSquared(all[i].Transform.Position, target), all[i]));
        near.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        Count = Math.Min(near.Count, Most);
        // Those that will soon have to go are faint already, so that none goes out at once.
        float end = near.Count > Most ? MathF.Sqrt(near[Most].Distance) : float.PositiveInfinity;
        for (int i = 0; i < Count; i++)
        {
            var (distance, lamp) = near[i];
            float share = Math.Clamp((end - MathF.Sqrt(distance)) / 2, 0, 1);
            places[i] = new(lamp.Transform.Position, 1 / (lamp.Reach * lamp.Reach));
            colors[i] = lamp.Color.Vector * (lamp.Strength * daylight.Lamps * share);
        }
    }

    public void Set(Shader shader)
    {
        shader.Set("lampCount", Count);
        if (Count == 0) return;
        shader.Set("lampPlaces", places.AsSpan(0, Count));
        shader.Set("lampColors", colors.AsSpan(0, Count));
    }
}
