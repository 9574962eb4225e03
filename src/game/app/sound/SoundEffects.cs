/*
 * Keeps the list of sound effects in the order they were started. Starting by sound or path goes
 * through a check that lets each path begin once a step, then creates a SoundInfoSE and appends
 * it. Update in the other half of the class calls UpdateSEList, which drops finished effects, and
 * afterwards empties the set of started paths. Stopping an effect therefore silences it at once,
 * but its entry stays until the next update. Initialize has to run first, because the tracks hang
 * under the manager's object.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>Sound effects. Each one that is started gets a number, by which it can be paused, changed and stopped.</summary>
public static partial class SoundManager
{
    /// <summary>When more than these are heard, a new effect ends the oldest one that doesn't loop.</summary>
    public const int SE_TRACK_MAX = 64;
    public const int SE_ID_MAX = 9999;
    const int NO_EFFECT = -1;

    /// <summary>
    /// Multiplied in whenever a track's volume is applied, so effects already playing keep the old
    /// value until their next ChangeVolume.
    /// </summary>
    public static float mSEVolumeMaster = DEFAULT_MASTER_VOLUME_SE;

    static List<SoundInfoSE> mSETrackList = [];
    /// <summary>
    /// Paths started since the last Update, which clears the set.
    /// </summary>
    static HashSet<string> mListStartedSE = [];
    static int mSETrackID;

    // ---- starting ----

    public static int PlaySE(COMMON_SOUND_ENUM sound_define, bool is_loop = false, SceneObject? linked_object = null) =>
        PlaySE(SoundResourceManager.PathOf(sound_define), is_loop, linked_object);

    /// <summary>The effect's number; -1 when it has begun in this step already. It must have been loaded before, or is silent.</summary>
    public static int PlaySE(string? sound_path, bool is_loop = false, SceneObject? linked_object = null, float delay = 0)
    {
        // Add answers false for a path already in the set, so a second request in the same step
        // gives -1 and the sound isn't doubled.
        if (string.IsNullOrEmpty(sound_path) || !mListStartedSE.Add(sound_path)) return NO_EFFECT;
        return PlaySE(SoundResourceManager.GetAudioClip(sound_path), is_loop, linked_object, delay);
    }

    /// <summary>
    /// No path is checked here, so the same clip can start several times in one step.
    /// </summary>
    public static int PlaySE(SoundClip? clip, bool is_loop = false) => PlaySE(clip, is_loop, null, 0);

    static int PlaySE(SoundClip? clip, bool is_loop, SceneObject? linked_object, float delay)
    {
        // The test comes before the new track is added: with 64 in the list a 65th still joins,
        // and the next one ends a track first. New tracks are appended, so the first that doesn't
        // loop is the oldest. If all of them loop, nothing is removed and the list grows.
        if (mSETrackList.Count > SE_TRACK_MAX && mSETrackList.FindIndex(static t => !t.mAudioSource.Loop) is >= 0 and var oldest) Remove(oldest);
        // Numbers run from 1 to 9999; after 9999 comes 1 again.
        if (++mSETrackID > SE_ID_MAX) mSETrackID = 1;
        var track = new SoundInfoSE(mSETrackID, mSoundManagerObj);
        mSETrackList.Add(track);
        track.Play(clip, is_loop, linked_object, delay);
        return mSETrackID;
    }

    static void Remove(int index)
    {
        mSETrackList[index].Delete();
        mSETrackList.RemoveAt(index);
    }

    static void UpdateSEList()
    {
        // Runs backwards, so that removing an entry doesn't shift those still to be visited.
        for (int i = mSETrackList.Count - 1; i >= 0; i--)
        {
            // Stopped before the next check, so that it can be dropped in the same pass.
            if (mSETrackList[i].IsAbandoned) mSETrackList[i].Stop();
            if (mSETrackList[i].IsOver) Remove(i);
        }
    }

    // ---- finding ----

    public static SoundInfoSE? SearchSE(int id) => mSETrackList.Find(t => t.mTrackID == id);
    public static SoundInfoSE? SearchSE(COMMON_SOUND_ENUM sound_define) => SearchSEs(sound_define) is [var first, ..] ? first : null;
    public static List<SoundInfoSE> SearchSEs(int id) => mSETrackList.FindAll(t => t.mTrackID == id);

    /// <summary>
    /// Compares the clip's name with the resource path, so an effect without a clip isn't found.
    /// </summary>
    public static List<SoundInfoSE> SearchSEs(COMMON_SOUND_ENUM sound_define) =>
        SoundResourceManager.PathOf(sound_define) is { } path ? mSETrackList.FindAll(t => t.mAudioSource.Clip?.Name == path) : [];

    // ---- changing ----

    public static void PauseSE(int id) => SearchSE(id)?.Pause();
    public static void PauseSE(COMMON_SOUND_ENUM sound_define) => SearchSE(sound_define)?.Pause();
    public static void ReplaySE(int id) => SearchSE(id)?.Play();
    public static void ReplaySE(COMMON_SOUND_ENUM sound_define) => SearchSE(sound_define)?.Play();
    /// <summary>
    /// Numbers come round again, so several tracks may share one; all of them stop here, while
    /// pausing and replaying take the first.
    /// </summary>
    public static void StopSE(int id) => SearchSEs(id).ForEach(static t => t.Stop());
    public static void StopSE(COMMON_SOUND_ENUM sound_define) => SearchSEs(sound_define).ForEach(static t => t.Stop());
    public static void StopAllSE() => mSETrackList.ForEach(static t => t.Stop());
    public static void ChangeSEVolume(int id, float volume) => SearchSE(id)?.ChangeVolume(volume);
    public static void ChangeAllSEVolume(float volume) => mSETrackList.ForEach(t => t.ChangeVolume(volume));
}
