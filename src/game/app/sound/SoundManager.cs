using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Plays the music and the sound effects. Two music tracks take turns, so that one piece can fade into the next; a third
/// one is for the sounds of a place.
/// </summary>
public static partial class SoundManager
{
    public const float DEFAULT_MASTER_VOLUME_BGM = 1, DEFAULT_MASTER_VOLUME_SE = 1;
    public const int BGM_TRACK_MAX = 3, BGM_TRACK_ENV = 2;
    /// <summary>How long one piece of music takes to fade into the next, in seconds.</summary>
    public const float CROSS_FADE_SEC = 1;

    /// <summary>What the player chose, from 0 to 1. It is heard at the next change of volume.</summary>
    public static float mBGMVolumeMaster = DEFAULT_MASTER_VOLUME_BGM;

    static SoundInfoBGM[] mBGMTrack = [];
    static int mBGMTrackNow;
    static SceneObject mSoundManagerObj = null!;

    static SoundInfoBGM NowTrack => mBGMTrack[mBGMTrackNow];

    public static void Initialize()
    {
        mSoundManagerObj = new SceneObject("SoundManager", World.Find("GameMain"));
        mBGMTrack = [.. Enumerable.Range(0, BGM_TRACK_MAX).Select(static _ => new SoundInfoBGM(mSoundManagerObj))];
        mBGMTrackNow = 0;
        mBGMVolumeMaster = DEFAULT_MASTER_VOLUME_BGM;
        mSEVolumeMaster = DEFAULT_MASTER_VOLUME_SE;
        mSETrackID = 0;
    }

    public static void Update()
    {
        UpdateSEList();
        foreach (var track in mBGMTrack) track.Update();
        mListStartedSE.Clear();
    }

    /// <summary>The number of the track that plays it.</summary>
    public static int PlayBGM(int bgm_id, float fade_second)
    {
        NowTrack.Play(bgm_id, fade_second);
        return mBGMTrackNow;
    }

    /// <summary>The piece that is playing anyway goes on; then the answer is -1.</summary>
    public static int PlayBGM_CrossFade(int bgm_id, float fade_second)
    {
        if (bgm_id == NowTrack.GetBgmId()) return -1;
        NowTrack.Stop(fade_second);
        mBGMTrackNow = 1 - mBGMTrackNow;
        return PlayBGM(bgm_id, fade_second);
    }

    public static int PlayEnvBGM(int bgm_id, float fade_second)
    {
        mBGMTrack[BGM_TRACK_ENV].Play(bgm_id, fade_second);
        return BGM_TRACK_ENV;
    }

    public static int PreloadBGM(int bgm_id)
    {
        NowTrack.Preload(bgm_id);
        return mBGMTrackNow;
    }

    public static void StopBGM(float fade_second) => NowTrack.Stop(fade_second);
    public static void PauseBGM(float fade_second) => NowTrack.Pause(fade_second);
    public static void UnPauseBGM(float fade_second) => NowTrack.UnPause(fade_second);
    public static void ChangeBGMVolume(float volume, float fade_second) => NowTrack.ChangeVolume(volume, fade_second);
    public static void ChangeMasterBGMVolume(float volume) => ChangeBGMVolume(volume, 0);

    public static void ReleaseAllBGM()
    {
        foreach (var track in mBGMTrack)
        {
            track.Stop(0);
            track.Release();
        }
    }
}
