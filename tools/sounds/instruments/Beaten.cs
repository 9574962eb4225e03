namespace Mossbell.Sounds;

/// <summary>Drums, brushes and rattles: a skin whose tone sinks as it dies, and noise.</summary>
public sealed class Beaten : Instrument
{
    static readonly (float Ratio, float Level)[] skin = [(1, 1), (1.59f, 0.45f), (2.14f, 0.25f), (2.65f, 0.15f)];

    /// <summary>How strong the skin sounds, the seconds until it is silent, and how many semitones it sinks.</summary>
    public float Skin { get; init; }
    public float Seconds { get; init; } = 0.4f;
    public float Sinks { get; init; } = 4;

    /// <summary>The noise: its strength and colour, and how fast it comes and goes.</summary>
    public float Rattle { get; init; } = 0.3f;
    public float Low { get; init; } = 500;
    public float High { get; init; } = 6000;
    public float Rise { get; init; } = 0.001f;
    public float Sinking { get; init; } = 0.05f;

    public override Sound Play(float frequency, float seconds, float force, int take)
    {
        var samples = new float[Frames(Math.Max(Skin > 0 ? Seconds : 0, Rise + Sinking * 5))];
        if (Skin > 0) Beat(samples, frequency, force);
        if (Rattle > 0) Shake(samples, force, new Noise((uint)take + 77));
        Fade(samples, samples.Length / 4);
        return new Sound(samples);
    }

    void Beat(float[] samples, float frequency, float force)
    {
        double phase = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            float t = (float)i / Sound.Rate;
            phase += 2 * Math.PI * frequency * Math.Pow(2, Sinks * force / 12 * Math.Exp(-t / 0.03)) / Sound.Rate;
            float sum = 0;
            for (int k = 0; k < skin.Length; k++)
                sum += skin[k].Level * MathF.Pow(force, k) * MathF.Exp(-6.9f * t * (1 + 0.9f * k) / Seconds) * (float)Math.Sin(phase * skin[k].Ratio);
            samples[i] += sum * Skin * force * Math.Min(1, i / 40f);
        }
    }

    void Shake(float[] samples, float force, Noise noise)
    {
        var low = Filter.High(Low);
        var high = Filter.Low(High * (0.6f + 0.5f * force));
        for (int i = 0; i < samples.Length; i++)
        {
            float t = (float)i / Sound.Rate, swell = t < Rise ? t / Rise * (t / Rise) : MathF.Exp(-(t - Rise) / Sinking);
            samples[i] += high.Step(low.Step(noise.Next())) * swell * Rattle * force;
        }
    }
}
