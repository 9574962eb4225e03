namespace Mossbell.Sounds;

/// <summary>One plain tone that slides: pops, chirps, boings, drops.</summary>
public sealed class Sweep : Instrument
{
    /// <summary>How many semitones it slides, fast at first or all the way.</summary>
    public float Bend { get; init; }
    public bool Fast { get; init; } = true;
    public float Rise { get; init; } = 0.003f;
    public float Seconds { get; init; } = 0.15f;
    /// <summary>How dark it is: 1 buzzes, 4 is nearly pure.</summary>
    public float Dark { get; init; } = 3;
    /// <summary>It trembles this many semitones, this often in a second.</summary>
    public float Wobble { get; init; }
    public float WobbleRate { get; init; } = 12;

    public override Sound Play(float frequency, float seconds, float force, int take)
    {
        var samples = new float[Frames(Rise + Seconds)];
        double phase = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            float t = (float)i / Sound.Rate, part = (float)i / samples.Length;
            float slid = Bend * (Fast ? (1 - MathF.Exp(-5 * part)) / 0.9933f : part) + Wobble * MathF.Sin(2 * MathF.PI * WobbleRate * t);
            float now = frequency * MathF.Pow(2, slid / 12);
            phase += 2 * Math.PI * now / Sound.Rate;
            float sum = 0;
            for (int n = 1; n <= 8 && n * now < Sound.Rate * 0.45f; n++) sum += MathF.Pow(n, -Dark) * (float)Math.Sin(n * phase);
            float swell = t < Rise ? t / Rise : MathF.Pow(1 - (t - Rise) / Seconds, 2);
            samples[i] = sum * swell * force;
        }
        return new Sound(samples);
    }
}
