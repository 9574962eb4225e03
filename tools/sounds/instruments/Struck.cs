namespace Mossbell.Sounds;

/// <summary>One of the tones of a bar or bell: its frequency and strength beside the lowest, and the seconds until it is gone.</summary>
public readonly record struct Overtone(float Ratio, float Level, float Seconds);

/// <summary>Bars, bells, tines and blocks: a few pure tones, each dying away at its own pace, after the knock of a mallet.</summary>
public sealed class Struck(params Overtone[] tones) : Instrument
{
    /// <summary>The knock: how strong, and around which frequency.</summary>
    public float Knock { get; init; } = 0.1f;
    public float KnockAt { get; init; } = 1500;
    /// <summary>How much shorter higher notes ring: 1 halves the time with each octave.</summary>
    public float Shorter { get; init; } = 0.6f;
    /// <summary>Each bell is two that differ by a hair; they beat this often in a second.</summary>
    public float Beat { get; init; }

    public override Sound Play(float frequency, float seconds, float force, int take)
    {
        float longer = MathF.Pow(440 / frequency, Shorter);
        int frames = Frames(tones.Max(t => t.Seconds) * longer);
        var left = Ring(frequency - Beat / 2, frames, longer, force, take);
        return Beat == 0 ? new Sound(left) : new Sound(left, Ring(frequency + Beat / 2, frames, longer, force, take));
    }

    float[] Ring(float frequency, int frames, float longer, float force, int take)
    {
        var samples = new float[frames];
        for (int k = 0; k < tones.Length; k++)
        {
            double w = 2 * Math.PI * frequency * tones[k].Ratio / Sound.Rate;
            if (w > 0.9 * Math.PI) continue;
            // A harder stroke brings out the higher tones.
            double level = tones[k].Level * Math.Pow(force / 0.8, 1 + 0.5 * k);
            double fall = Math.Pow(10, -3 / (tones[k].Seconds * longer * Sound.Rate));
            double turn = 2 * fall * Math.Cos(w), keep = fall * fall, before = 0, now = level * Math.Sin(w);
            int last = Math.Min(frames, Frames(tones[k].Seconds * longer));
            for (int i = 1; i < last; i++)
            {
                samples[i] += (float)now;
                (before, now) = (now, turn * now - keep * before);
            }
        }
        if (Knock > 0)
        {
            var noise = new Noise((uint)take + 1);
            var colour = Filter.Band(KnockAt, 0.9);
            float level = Knock * force * 3;
            for (int i = 0; i < frames && level > 1e-4f; i++, level *= 0.994f) samples[i] += colour.Step(noise.Next()) * level;
        }
        Fade(samples, frames / 8);
        return samples;
    }
}
