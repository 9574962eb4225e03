namespace Mossbell.Engine;

/// <summary>Plays one clip. Time goes on with the sound that is heard, or with the steps where there is no sound device.</summary>
public sealed class AudioSource : Component
{
    internal double Position; // in the clip's frames; negative while a delayed start waits

    public SoundClip? Clip { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    /// <summary>A paused source reads as not playing.</summary>
    public bool IsPlaying { get; internal set; }
    public bool IsPaused { get; private set; }
    public float Time { get => Clip is null ? 0 : (float)(Position / Clip.Rate); set { if (Clip is not null) Position = value * (double)Clip.Rate; } }

    public void Play() => PlayDelayed(0);

    public void PlayDelayed(float seconds)
    {
        lock (Mixer.Gate)
        {
            if (Clip is null) return;
            Position = -seconds * (double)Clip.Rate;
            IsPaused = false;
            IsPlaying = true;
            Mixer.Add(this);
        }
    }

    public void Pause()
    {
        lock (Mixer.Gate) { if (IsPlaying) (IsPlaying, IsPaused) = (false, true); }
    }

    public void UnPause()
    {
        lock (Mixer.Gate)
        {
            if (!IsPaused) return;
            (IsPlaying, IsPaused) = (true, false);
            Mixer.Add(this);
        }
    }

    public void Stop()
    {
        lock (Mixer.Gate) { IsPlaying = IsPaused = false; Position = 0; }
    }

    protected internal override void OnDisable() => Stop();
}

/// <summary>Adds up all sources that play. The sound device asks for samples from its own thread.</summary>
public static class Mixer
{
    public const int Rate = 44100;

    internal static readonly Lock Gate = new();
    static readonly List<AudioSource> playing = [];

    /// <summary>Set by whoever takes the samples; without, the steps of the game move the time on.</summary>
    public static bool HasListener { get; set; }

    internal static void Add(AudioSource source) { if (!playing.Contains(source)) playing.Add(source); }

    internal static void Step()
    {
        if (!HasListener) Mix([], Rate / Clock.StepsPerSecond);
    }

    /// <summary>Fills pairs of left and right. An empty span lets the time go by unheard.</summary>
    public static void Mix(Span<float> into, int frames)
    {
        lock (Gate)
        {
            into.Clear();
            foreach (var source in playing) Mix(source, into, frames);
            playing.RemoveAll(static s => !s.IsPlaying);
        }
        foreach (ref float sample in into) sample = SoftLimit(sample);
    }

    static void Mix(AudioSource source, Span<float> into, int frames)
    {
        if (!source.IsPlaying || source.Clip is not { Frames: > 0 } clip) { source.IsPlaying = false; return; }
        double step = (double)clip.Rate / Rate, at = source.Position;
        float volume = source.Volume / short.MaxValue;
        int last = clip.Frames - 1, second = clip.Channels - 1;
        if (into.IsEmpty)
        {
            at += step * frames;
            if (at > last) { if (source.Loop) at %= clip.Frames; else source.IsPlaying = false; }
            source.Position = source.IsPlaying ? at : 0;
            return;
        }
        for (int i = 0; i < frames; i++, at += step)
        {
            if (at < 0) continue;
            if (at > last)
            {
                if (!source.Loop) { source.IsPlaying = false; at = 0; break; }
                at %= clip.Frames;
            }
            int index = (int)at, next = index < last ? index + 1 : source.Loop ? 0 : last;
            float part = (float)(at - index);
            float left = clip.Samples[index * clip.Channels], right = clip.Samples[index * clip.Channels + second];
            left += (clip.Samples[next * clip.Channels] - left) * part;
            right += (clip.Samples[next * clip.Channels + second] - right) * part;
            into[i * 2] += left * volume;
            into[i * 2 + 1] += right * volume;
        }
        source.Position = at;
    }

    /// <summary>Loud moments bend instead of crackling.</summary>
    static float SoftLimit(float x) => MathF.Abs(x) < 0.7f ? x : MathF.CopySign(0.7f + 0.3f * MathF.Tanh((MathF.Abs(x) - 0.7f) / 0.3f), x);
}
