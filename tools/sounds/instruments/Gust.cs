namespace Mossbell.Sounds;

/// <summary>Noise whose colour slides: wind, whooshes, water, brushes, fire.</summary>
public sealed class Gust : Instrument
{
    /// <summary>The colour in Hz, at the beginning and at the end.</summary>
    public float Begin { get; init; } = 800;
    public float End { get; init; } = 800;
    /// <summary>How much of it whistles: 0.5 is broad, 10 nearly a tone.</summary>
    public float Narrow { get; init; } = 1;
    public float Rise { get; init; } = 0.05f;
    public float Seconds { get; init; } = 0.3f;
    /// <summary>How unsteady it blows, from 0 to 1, and how often that changes in a second.</summary>
    public float Flutter { get; init; }
    public float FlutterRate { get; init; } = 9;

    public override Sound Play(float frequency, float seconds, float force, int take)
    {
        int frames = (int)((Rise + Seconds) * Sound.Rate);
        return new Sound(Blow(frames, force, new Noise((uint)take * 2 + 5)), Blow(frames, force, new Noise((uint)take * 2 + 6)));
    }

    float[] Blow(int frames, float force, Noise noise)
    {
        var samples = new float[frames];
        float low = 0, band = 0, from = 1, to = 1 + noise.Next() * Flutter, turn = 0;
        for (int i = 0; i < frames; i++)
        {
            float t = (float)i / Sound.Rate, part = (float)i / frames;
            if ((turn += FlutterRate / Sound.Rate) >= 1) (turn, from, to) = (0, to, 1 + noise.Next() * Flutter);
            float unsteady = from + (to - from) * (0.5f - 0.5f * MathF.Cos(MathF.PI * turn));

            // A filter that may slide while it sounds.
            float colour = Begin * MathF.Pow(End / Begin, part) * (0.6f + 0.4f * unsteady), g = MathF.Tan(MathF.PI * Math.Min(colour / Sound.Rate, 0.45f)), k = 1 / Narrow;
            float high = (noise.Next() - low - (g + k) * band) / (1 + g * (g + k)), middle = g * high + band, bottom = g * middle + low;
            (band, low) = (g * high + middle, g * middle + bottom);

            float swell = t < Rise ? 0.5f - 0.5f * MathF.Cos(MathF.PI * t / Rise) : 0.5f + 0.5f * MathF.Cos(MathF.PI * (t - Rise) / Seconds);
            samples[i] = middle * k * swell * unsteady * force;
        }
        return samples;
    }
}
