/*
 * Wraps an audio source on an object of its own, so that each effect has its own clip, loop and
 * volume. SoundManager creates it, starts it, asks at each update whether it is abandoned or over,
 * and then deletes it.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>One sound effect while it is heard.</summary>
public sealed class SoundInfoSE
{
    public float mVolume = 1;
    public readonly int mTrackID;
    public readonly AudioSource mAudioSource;
    readonly SceneObject mAudioObject;
    SceneObject? mLinkedObject;
    /// <summary>
    /// Tells an effect that was never linked from one whose object has gone; the first must not
    /// count as abandoned.
    /// </summary>
    bool mIsLinked;

    public SoundInfoSE(int track_id, SceneObject parent)
    {
        mTrackID = track_id;
        mAudioObject = new SceneObject("SE_" + track_id, parent);
        mAudioSource = mAudioObject.Add<AudioSource>();
    }

    /// <summary>Neither heard nor paused.</summary>
    public bool IsOver => mAudioSource is { IsPlaying: false, IsPaused: false };

    /// <summary>What it belongs to is hidden or gone.</summary>
    public bool IsAbandoned => mIsLinked && mLinkedObject.Alive() is not { IsActiveInScene: true };

    public void Play(SoundClip? clip, bool is_loop = false, SceneObject? linked_object = null, float delay = 0)
    {
        mLinkedObject = linked_object;
        mIsLinked = linked_object != null;
        mAudioSource.Clip = clip;
        mAudioSource.Loop = is_loop;
        // Applies the master volume before the sound starts; a new track has a volume of its own
        // of 1.
        ChangeVolume(mVolume);
        mAudioSource.PlayDelayed(delay);
    }

    /// <summary>A paused effect goes on from where it was.</summary>
    public void Play()
    {
        if (mAudioSource.IsPaused) mAudioSource.UnPause();
        else mAudioSource.Play();
    }

    public void Pause() => mAudioSource.Pause();
    public void Stop() => mAudioSource.Stop();

    public void ChangeVolume(float volume)
    {
        mVolume = Math.Clamp(volume, 0, 1);
        mAudioSource.Volume = mVolume * SoundManager.mSEVolumeMaster;
    }

    /// <summary>
    /// Takes the source along with its object, so the track can't be used afterwards; SoundManager
    /// removes it from the list right away.
    /// </summary>
    public void Delete() => mAudioObject.Destroy();
}
