namespace Mossbell.Sounds;

/// <summary>A string: what the finger pulls runs round and loses a little of its brightness with every turn.</summary>
public sealed class Plucked : Instrument
{
    /// <summary>Seconds until a string of 220 Hz is silent, and how much shorter higher ones ring.</summary>
    public float Ring { get; init; } = 3;
    public float Shorter { get; init; } = 0.5f;
    /// <summary>What each turn takes from the high tones, up to 0.5.</summary>
    public float Soft { get; init; } = 0.1f;
    /// <summary>Where on the string it is pulled, from the bridge.</summary>
    public float At { get; init; } = 0.2f;
    /// <summary>How high the tones reach that a strong pull wakes, in Hz.</summary>
    public float Bright { get; init; } = 4000;
    /// <summary>Seconds that it takes to stop the string after the note; 0 lets it ring.</summary>
    public float Damp { get; init; }
    /// <summary>Each note has two strings, apart by this many hundredths of a semitone.</summary>
    public float Apart { get; init; } = 0.8f;

    public override bool Rings => Damp == 0;

    public override Sound Play(float frequency, float seconds, float force, int take)
    {
        float ring = Ring * MathF.Pow(220 / frequency, Shorter);
        int frames = Frames(Damp > 0 ? Math.Min(ring, seconds + Damp) : ring);
        float apart = MathF.Pow(2, Apart / 2400);
        var one = Pull(frequency / apart, frames, ring, force, (uint)take * 2);
        var two = Pull(frequency * apart, frames, ring, force, (uint)take * 2 + 1);
        for (int i = 0; i < frames; i++) (one[i], two[i]) = (one[i] * 0.65f + two[i] * 0.35f, one[i] * 0.35f + two[i] * 0.65f);
        int fade = Damp > 0 ? (int)(Damp * Sound.Rate) : frames / 5;
        Fade(one, fade);
        Fade(two, fade);
        return new Sound(one, two);
    }

    float[] Pull(float frequency, int frames, float ring, float force, uint take)
    {
        double period = Sound.Rate / frequency;
        int length = (int)(period - Soft - 0.4);
        // What is left of the period is less than a sample: an all-pass filter delays by it.
        double rest = period - Soft - length, pass = (1 - rest) / (1 + rest);
        double keep = Math.Pow(10, -3 / (frequency * ring));
        var line = Shape(length, frequency, force, take);
        var samples = new float[frames];
        double last = 0, lossed = 0, passed = 0;
        for (int i = 0, at = 0; i < frames; i++)
        {
            double now = line[at];
            samples[i] = (float)now;
            double loss = keep * ((1 - Soft) * now + Soft * last);
            passed = pass * (loss - passed) + lossed;
            (last, lossed) = (now, loss);
            line[at] = passed;
            if (++at == length) at = 0;
        }
        return samples;
    }

    /// <summary>The string as the finger lets it go.</summary>
    double[] Shape(int length, float frequency, float force, uint take)
    {
        var line = new double[length];
        double reach = Bright * (0.25 + force);
        for (int n = 1; n < length / 2 && n * frequency < reach * 3; n++)
        {
            double level = Math.Sin(n * Math.PI * At) / n * Math.Exp(-n * frequency / reach) * force;
            for (int i = 0; i < length; i++) line[i] += level * Math.Sin(2 * Math.PI * n * i / length);
        }
        var noise = new Noise(take + 7);
        double soft = 0, mean = 0;
        for (int i = 0; i < length; i++) { soft += 0.3 * (noise.Next() - soft); line[i] += soft * 0.12 * force; mean += line[i] / length; }
        for (int i = 0; i < length; i++) line[i] -= mean;
        return line;
    }
}
