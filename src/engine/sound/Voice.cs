namespace Mossbell.Engine;

/// <summary>A clip on its way to the ear. Changes of volume, and an end in the middle, take a moment: a jump would crackle.</summary>
sealed class Voice(AudioSource source, SoundClip clip, double seconds)
{
    const float Glide = 1f / (0.008f * Mixer.Rate); // from silence to full volume

    double position = seconds * clip.Rate; // in frames; negative while a delayed start waits
    float volume = seconds <= 0 ? source.Volume : 0; // a beginning is heard as it is, the middle of a sound fades in
    volatile bool isEnding;

    public bool IsOver { get; private set; }
    public double Seconds => position / clip.Rate;

    public void End() => isEnding = true;

    public void Mix(Span<float> into, int frames)
    {
        double step = (double)clip.Rate / Mixer.Rate;
        if (into.IsEmpty)
        {
            position += step * frames;
            IsOver = isEnding || !TryWrap();
            return;
        }
        for (int i = 0; i < frames; i++, position += step)
        {
            float target = isEnding ? 0 : source.Volume;
            volume = volume < target ? Math.Min(target, volume + Glide) : Math.Max(target, volume - Glide);
            if (position < 0 && !isEnding) continue;
            if (isEnding && volume == 0 || !TryWrap()) { IsOver = true; return; }
            int at = (int)position;
            float part = (float)(position - at);
            into[i * 2] += Between(at, part, 0) * volume;
            into[i * 2 + 1] += Between(at, part, clip.Channels - 1) * volume;
        }
    }

    bool TryWrap()
    {
        if (position < clip.Frames) return true;
        if (!source.Loop) return false;
        position %= clip.Frames;
        return true;
    }

    /// <summary>The curve through four neighbours; a straight line would dull the high tones.</summary>
    float Between(int at, float part, int channel)
    {
        float a = Sample(at - 1, channel), b = Sample(at, channel), c = Sample(at + 1, channel), d = Sample(at + 2, channel);
        return (b + 0.5f * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)))) / short.MaxValue;
    }

    float Sample(int at, int channel)
    {
        if (at < 0 || at >= clip.Frames)
        {
            if (!source.Loop) return 0;
            at = (at + clip.Frames) % clip.Frames;
        }
        return clip.Samples[at * clip.Channels + channel];
    }
}
