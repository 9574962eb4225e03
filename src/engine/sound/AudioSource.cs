namespace Mossbell.Engine;

/// <summary>Plays one clip. Time goes on with the sound that is heard, or with the steps where there is no sound device.</summary>
public sealed class AudioSource : Component
{
    Voice? voice;
    SoundClip? clip;
    double reached; // when it was paused, in seconds

    /// <summary>Another clip ends the one that plays.</summary>
    public SoundClip? Clip { get => clip; set { if (clip == value) return; Stop(); clip = value; } }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>A paused source reads as not playing.</summary>
    public bool IsPlaying => voice is { IsOver: false };
    public bool IsPaused { get; private set; }

    public void Play() => PlayDelayed(0);

    public void PlayDelayed(float seconds)
    {
        Stop();
        Begin(-seconds);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        double now = voice!.Seconds;
        Stop();
        (IsPaused, reached) = (true, now);
    }

    public void UnPause()
    {
        if (IsPaused) Begin(reached);
    }

    public void Stop()
    {
        voice?.End();
        (voice, IsPaused) = (null, false);
    }

    void Begin(double seconds)
    {
        IsPaused = false;
        if (clip is { Frames: > 0 }) Mixer.Add(voice = new Voice(this, clip, seconds));
    }

    protected internal override void OnDisable() => Stop();
}
