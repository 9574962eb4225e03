namespace Mossbell.Sounds;

/// <summary>Whatever holds a note: flutes, reeds, horns, bowed strings, voices. One turn of its wave is drawn soft and loud; the breath goes between the two.</summary>
public sealed class Held : Instrument
{
    const int Turn = 2048;

    /// <summary>How fast the higher tones fall off, played softly and loudly: 1 is a saw, 3 nearly a pure tone.</summary>
    public float Fall { get; init; } = 2;
    public float FallLoud { get; init; } = 1.5f;
    /// <summary>How much there is of the even tones; a clarinet has nearly none.</summary>
    public float Even { get; init; } = 1;
    /// <summary>Where the instrument begins to swallow high tones, in Hz.</summary>
    public float Ceiling { get; init; } = 4000;
    /// <summary>What its body or mouth favours: frequency and how much more.</summary>
    public (float Frequency, float More)[] Formants { get; init; } = [];

    public float Attack { get; init; } = 0.05f;
    public float Release { get; init; } = 0.1f;
    /// <summary>The noise of air, while it sounds and when it begins.</summary>
    public float Breath { get; init; }
    public float Chiff { get; init; }
    /// <summary>In hundredths of a semitone and turns a second; it begins late.</summary>
    public float Vibrato { get; init; } = 12;
    public float VibratoRate { get; init; } = 5;
    /// <summary>How many play together, and how far apart they are.</summary>
    public int Players { get; init; } = 1;
    public float Apart { get; init; } = 8;

    public override bool Rings => false;

    public override Sound Play(float frequency, float seconds, float force, int take)
    {
        int held = (int)(Math.Max(seconds, Attack) * Sound.Rate), frames = held + (int)(Release * Sound.Rate);
        float[] soft = Draw(frequency, Fall), loud = Draw(frequency, FallLoud);
        var swell = Swell(frames, held, force);
        var left = new float[frames];
        var right = Players == 1 ? left : new float[frames];
        var noise = new Noise((uint)take + 31);
        for (int p = 0; p < Players; p++) Blow(p % 2 == 0 ? left : right, soft, loud, swell, frequency, p, ref noise);
        if (Breath + Chiff > 0) Breathe(left, swell, frequency, ref noise);
        return new Sound(left, right);
    }

    float[] Draw(float frequency, float fall)
    {
        var wave = new float[Turn + 1];
        float power = 0;
        for (int n = 1; n * frequency < Sound.Rate * 0.45f && n <= 60; n++)
        {
            float at = n * frequency, level = MathF.Pow(n, -fall) * (n % 2 == 0 ? Even : 1);
            foreach (var (centre, more) in Formants) level *= 1 + more * MathF.Exp(-3 * MathF.Pow(MathF.Log2(at / centre), 2));
            level /= 1 + MathF.Pow(at / Ceiling, 3);
            if (level < 1e-4f) continue;
            power += level * level;
            float phase = n * n * 0.7f; // keeps the tones from piling up in one peak
            for (int i = 0; i <= Turn; i++) wave[i] += level * MathF.Sin(2 * MathF.PI * n * i / Turn + phase);
        }
        for (int i = 0; i <= Turn; i++) wave[i] /= MathF.Sqrt(power); // all notes as strong, wherever the body favours them
        return wave;
    }

    float[] Swell(int frames, int held, float force)
    {
        var swell = new float[frames];
        float attack = Attack * Sound.Rate * (1.4f - force * 0.6f), release = frames - held;
        for (int i = 0; i < frames; i++)
        {
            float rise = i < attack ? 0.5f - 0.5f * MathF.Cos(MathF.PI * i / attack) : 1;
            float settle = 0.86f + 0.14f * MathF.Exp(-Math.Max(0, i - attack) / (0.25f * Sound.Rate));
            float end = i < held ? 1 : 0.5f + 0.5f * MathF.Cos(MathF.PI * (i - held) / release);
            swell[i] = rise * settle * end * force;
        }
        return swell;
    }

    void Blow(float[] to, float[] soft, float[] loud, float[] swell, float frequency, int player, ref Noise noise)
    {
        double phase = Players == 1 ? 0 : (noise.Next() + 1) * Turn / 2;
        double apart = Players == 1 ? 0 : Apart * (2.0 * player / (Players - 1) - 1);
        double shake = noise.Next() * Math.PI, drift = noise.Next() * Math.PI, own = 1 + noise.Next() * 0.15;
        double step = 0;
        for (int i = 0; i < to.Length; i++)
        {
            float seconds = (float)i / Sound.Rate;
            if (i % 32 == 0)
            {
                float late = Math.Clamp((seconds - 0.18f) / 0.4f, 0, 1);
                double cents = apart + late * Vibrato * Math.Sin(shake + 2 * Math.PI * VibratoRate * own * seconds) + 2 * Math.Sin(drift + seconds * 2.1 * own) - 14 * Math.Exp(-seconds / 0.02);
                step = frequency * Math.Pow(2, cents / 1200) * Turn / Sound.Rate;
            }
            int at = (int)phase;
            float part = (float)(phase - at), bright = swell[i];
            float quiet = soft[at] + (soft[at + 1] - soft[at]) * part, strong = loud[at] + (loud[at + 1] - loud[at]) * part;
            to[i] += (quiet + (strong - quiet) * bright) * bright;
            phase += step;
            if (phase >= Turn) phase -= Turn;
        }
    }

    void Breathe(float[] to, float[] swell, float frequency, ref Noise noise)
    {
        var near = Filter.Band(frequency * 2, 2);
        var air = Filter.Band(3500, 0.6);
        for (int i = 0; i < to.Length; i++)
        {
            float white = noise.Next(), start = Chiff * MathF.Exp(-i / (0.018f * Sound.Rate));
            to[i] += (near.Step(white) + 0.35f * air.Step(white)) * (Breath * swell[i] + start * Math.Min(1, i / 60f) * swell[Math.Min(i + 1500, swell.Length - 1)]);
        }
    }
}
