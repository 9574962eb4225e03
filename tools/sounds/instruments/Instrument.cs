namespace Mossbell.Sounds;

/// <summary>Something that sounds when it is played.</summary>
public abstract class Instrument
{
    /// <summary>Where its chords begin when the part doesn't say; a drum's own pitch.</summary>
    public int From { get; init; } = 48;
    /// <summary>Seconds between the tones of a chord.</summary>
    public float Strum { get; init; }
    /// <summary>What its body makes stronger or weaker: frequency, narrowness, decibels.</summary>
    public (float Frequency, float Q, float Decibels)[] Body { get; init; } = [];

    /// <summary>It sounds until it dies away by itself, however long the note is held.</summary>
    public virtual bool Rings => true;

    /// <param name="take">Another number sounds a little different, as no two strokes are the same.</param>
    public abstract Sound Play(float frequency, float seconds, float force, int take);

    /// <summary>How long a tone is worth hearing that falls by 60 decibels in the given time.</summary>
    protected static int Frames(float seconds) => (int)(Math.Clamp(seconds, 0.02f, 6) * Sound.Rate);

    /// <summary>Lets the last moments fade, so that nothing ends with a click.</summary>
    protected static void Fade(float[] samples, int frames)
    {
        frames = Math.Min(frames, samples.Length);
        for (int i = 0; i < frames; i++) samples[^(i + 1)] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / frames);
    }
}
