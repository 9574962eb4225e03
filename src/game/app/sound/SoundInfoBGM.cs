/*
 * Plays one piece of music at a time as a small state machine. Play and Preload lead to LOAD
 * unless the piece is already there, and Update then carries loading, fading and volume changes
 * forward step by step, so nothing proceeds unless it is called regularly. Pause and Stop share
 * one fade-out and differ in what happens at its end. The fade, the track's own volume and the
 * player's setting are kept apart and multiplied in ApplyVolume, so a volume change can run during
 * a fade.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>One track of music: it loads its piece, and fades it in and out.</summary>
public sealed class SoundInfoBGM
{
    public enum STATE { NONE, LOAD, PLAY, PAUSE, FADE_IN, FADE_OUT, STOP, MAX }

    const int NO_MUSIC = -1;

    readonly AudioSource mAudioSource;
    int mBgmId = NO_MUSIC;
    STATE mState;
    /// <summary>
    /// mPlayOnLoad tells ProcessLoad whether to start the piece once it is there or to leave it
    /// stopped.
    /// </summary>
    bool mIsLoaded, mPlayOnLoad;

    /// <summary>The track's own volume; the fade and what the player chose come on top.</summary>
    float mVolume = 1;
    bool mIsChangingVolume;
    float mChangeVolumeSec, mChangeVolumeTime, mInitVolume, mTargetVolume;

    float mFade = 1, mFadeSec, mFadeTime;
    /// <summary>After fading out it waits to go on, rather than to begin anew.</summary>
    bool mIsResume;

    public SoundInfoBGM(SceneObject parent)
    {
        mAudioSource = new SceneObject("BGM", parent).Add<AudioSource>();
        mAudioSource.Loop = true;
    }

    public int GetBgmId() => mBgmId;

    // ---- what is asked of it ----

    public void Preload(int bgm_id)
    {
        // Asking for the piece already held changes nothing, so a Play that still waits for it
        // will start it.
        if (bgm_id != mBgmId) Load(bgm_id, false);
    }

    public void Play(int bgm_id, float fade_second)
    {
        // Stored before the branch, because a piece that must load first reads it only when
        // StartPlay runs.
        mFadeSec = fade_second;
        if (bgm_id == mBgmId && mIsLoaded) StartPlay();
        else Load(bgm_id, true);
    }

    public void Pause(float fade_second) => FadeOut(fade_second, true);
    public void Stop(float fade_second) => FadeOut(fade_second, false);

    public void UnPause(float fade_second)
    {
        mFadeSec = fade_second;
        if (!mIsLoaded) { Load(mBgmId, true); return; } // paused before it could begin
        FadeIn();
        mAudioSource.UnPause();
    }

    public void ChangeVolume(float volume, float change_second)
    {
        mTargetVolume = Math.Clamp(volume, 0, 1);
        mIsChangingVolume = change_second > 0;
        // Starts from the volume reached so far, so a new change can take over from one still
        // running without a jump. A time of 0 or less sets the volume at once and ends a running
        // change.
        if (mIsChangingVolume) (mInitVolume, mChangeVolumeSec, mChangeVolumeTime) = (mVolume, change_second, 0);
        else mVolume = mTargetVolume;
        ApplyVolume();
    }

    /// <summary>The piece goes from memory once nobody else holds it.</summary>
    public void Release()
    {
        mAudioSource.Clip = null;
        (mBgmId, mIsLoaded, mState) = (NO_MUSIC, false, STATE.NONE);
    }

    // ---- how it goes on ----

    public void Update()
    {
        UpdateVolume();
        switch (mState)
        {
            case STATE.LOAD: ProcessLoad(); break;
            case STATE.FADE_IN or STATE.FADE_OUT: ProcessFade(); break;
        }
    }

    void Load(int bgm_id, bool auto_play)
    {
        // Another id empties the track first, so asking for NO_MUSIC leaves it silent and without
        // a piece.
        if (bgm_id != mBgmId) Release();
        if (bgm_id == NO_MUSIC) return;
        (mBgmId, mPlayOnLoad, mState) = (bgm_id, auto_play, STATE.LOAD);
    }

    void ProcessLoad()
    {
        // A piece without a path skips loading and counts as loaded, with no clip.
        if (CSoundBgmResourceData.GetData(mBgmId).mResourcePath is { Length: > 0 } path)
        {
            SoundResourceManager.Load(path); // again in each step: another track may have taken it
            if (!SoundResourceManager.IsLoadEnd(path)) return;
            // The clip must be taken before the next line gives up the resource, or there would be
            // nothing left to fetch.
            mAudioSource.Clip = SoundResourceManager.GetAudioClip(path);
            SoundResourceManager.Release(path); // from now on it is the track's alone
            ResourceLoader.ReleaseUnusedAssets();
        }
        mIsLoaded = true;
        if (mPlayOnLoad) StartPlay();
        else mState = STATE.STOP;
    }

    void StartPlay()
    {
        // The fade sets the volume before the source starts, so a piece that fades in isn't heard
        // at full volume first.
        FadeIn();
        mAudioSource.Play();
    }

    void FadeIn()
    {
        mFadeTime = 0;
        // Without a fade time the piece is in PLAY at once, with the fade at 1.
        mState = mFadeSec > 0 ? STATE.FADE_IN : STATE.PLAY;
        SetFade(mFadeSec > 0 ? 0 : 1);
    }

    void FadeOut(float fade_second, bool is_resume)
    {
        (mFadeSec, mFadeTime, mIsResume) = (fade_second, 0, is_resume);
        if (fade_second > 0) mState = STATE.FADE_OUT;
        else EndFadeOut();
    }

    void EndFadeOut()
    {
        if (mIsResume) mAudioSource.Pause();
        else mAudioSource.Stop();
        mState = mIsResume ? STATE.PAUSE : STATE.STOP;
    }

    void ProcessFade()
    {
        mFadeTime += Clock.Delta;
        // The fade states are entered with a positive mFadeSec. Half a second into a two-second
        // fade the part is 0.25: fading in gives 0.25, fading out 0.75.
        float part = Math.Min(1, mFadeTime / mFadeSec);
        SetFade(mState == STATE.FADE_IN ? part : 1 - part);
        if (part < 1) return;
        if (mState == STATE.FADE_IN) mState = STATE.PLAY;
        else EndFadeOut();
    }

    void UpdateVolume()
    {
        if (!mIsChangingVolume) return;
        mChangeVolumeTime += Clock.Delta;
        mIsChangingVolume = mChangeVolumeTime < mChangeVolumeSec;
        // From 1 to 0.5 in two seconds gives 0.875 after half a second. The last step takes the
        // target itself, so no overshoot or rounding remains.
        mVolume = mIsChangingVolume ? float.Lerp(mInitVolume, mTargetVolume, mChangeVolumeTime / mChangeVolumeSec) : mTargetVolume;
        ApplyVolume();
    }

    void SetFade(float fade)
    {
        mFade = fade;
        ApplyVolume();
    }

    /// <summary>
    /// With a fade of 0.5, a volume of 0.8 and a master of 0.5 the source plays at 0.2.
    /// </summary>
    void ApplyVolume() => mAudioSource.Volume = mFade * mVolume * SoundManager.mBGMVolumeMaster;
}
