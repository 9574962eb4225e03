using Mossbell.Engine;

namespace Mossbell.Game;

// The run of an action: its start, its pause, its targets.
public sealed partial class ActionController
{
    ACTION_PROC_STATE mProcessState;
    /// <summary>Empty once an action that doesn't loop has ended.</summary>
    public string? mActionNameNow { get; private set; }
    public string? mActionNameBefore { get; private set; }
    /// <summary>Stays true until the next action's first step.</summary>
    public bool mIsActionEnd { get; private set; }
    /// <summary>The game's time in the latest step of an action; 0 before the first.</summary>
    public float nowTime { get; private set; }

    readonly List<SceneObject?> targetObjList = [], uniqueEffectTargetObjList = [];
    readonly List<bool> mListMiss = [];
    readonly List<int> seList = [];
    string? playingAnimation = "";
    float elapsedTime;
    int uniqueEffectCount, randomEffectNum, effectSuppressionLevel;
    bool mIsPause, mIsActionCancellation, isCameraCancellation, isShakeUser;

    public void Play(string? name) => ChangeActionState(name, null, 1);
    public void Play(string? name, List<bool>? list_miss, float speed) => ChangeActionState(name, list_miss, speed);
    public void ChangeActionState(string? name) => ChangeActionState(name, null, 1);

    /// <summary>Nothing happens while the character is paused, nor when it has no such action.</summary>
    /// <param name="list_miss">Which of the hits miss; those past its end don't.</param>
    public void ChangeActionState(string? name, List<bool>? list_miss, float speed)
    {
        if (name is null || mIsPause || GetActionData(name) is not { } action) return;
        StopEffectAll();
        mActionNameBefore = mActionNameNow;
        mActionNameNow = name;
        ForgetRun();
        SetActionDataPlayFlag(action, false);
        mListMiss.Clear();
        if (list_miss is not null) mListMiss.AddRange(list_miss);
        mIsActionCancellation = isCameraCancellation = false;
        foreach (var clip in player.States) clip.Speed = speed;
        EndCameraClip(action);
        StartCameraClip(action);
        if (mActionNameNow != mActionNameBefore)
        {
            EndShake();
            PlayFirstClips(action);
        }
        SetProcStateMain();
    }

    void ForgetRun()
    {
        elapsedTime = 0;
        targetObjList.Clear();
        uniqueEffectTargetObjList.Clear();
        seList.Clear();
        uniqueEffectCount = 0;
    }

    public void SetProcStateMain() => mProcessState = ACTION_PROC_STATE.ACTION_STATE_MAIN;
    public void SetProcStateIdle() => mProcessState = ACTION_PROC_STATE.ACTION_STATE_IDLE;

    /// <summary>Stops the character, its sounds, and every effect in the game.</summary>
    public void Pause(bool flag)
    {
        if (string.IsNullOrEmpty(mActionNameNow)) return;
        mIsPause = flag;
        if (GetPlayingAnimationClip() is { } clip) clip.Speed = flag ? 0 : 1;
        if (Running is { camAnimUse: true } action) camAnim.Alive()?.SetSpeed(action.camAnimPath, flag ? 0 : 1);
        if (!flag) camShake.Alive()?.Restart();
        foreach (int sound in seList) if (flag) SoundManager.PauseSE(sound); else SoundManager.ReplaySE(sound);
        if (flag) EffectManager.PauseAll(); else EffectManager.ReplayAll();
    }

    public void Pause() => Pause(!mIsPause);
    public bool IsPause() => mIsPause;

    // ---- targets: the start of an action forgets them ----

    public void SetTargetData(SceneObject? obj) => SetTargetData([obj]);
    public void SetTargetData(IEnumerable<SceneObject?> objects) => Replace(targetObjList, [.. objects]);
    public void SetUniqueEffectTargetData(SceneObject? obj) => SetUniqueEffectTargetData([obj]);
    public void SetUniqueEffectTargetData(IEnumerable<SceneObject?> objects) => Replace(uniqueEffectTargetObjList, [.. objects]);

    static void Replace(List<SceneObject?> targets, SceneObject?[] by)
    {
        targets.Clear();
        targets.AddRange(by);
    }

    /// <summary>Which one of a group of effects or sounds is chosen.</summary>
    public void SetRandomEffectNum(int num) => randomEffectNum = num;
    /// <summary>From 1 on, the action shows no effects.</summary>
    public void SetEffectSuppressionLevel(int level) => effectSuppressionLevel = level;

    // ---- clips ----

    public static string? GetMotionResourcePath(int motion_id, int type) => ActionResources.Motion(motion_id, type);

    /// <summary>A clip's name in the player.</summary>
    static string? KeyOf(ActionFileDataLight animData, int type) =>
        animData.path.Contains("special", StringComparison.Ordinal) ? animData.path : GetMotionResourcePath(animData.id, type);

    void PlayFirstClips(ActionTimeData action)
    {
        foreach (var entry in action.animationData)
        {
            if (!entry.use || entry.targetTime > 0) continue;
            PlayAnimation(entry, action.type);
            entry.played = true;
        }
    }

    public void PlayAnimation(ActionFileDataLight animData, int type)
    {
        if (KeyOf(animData, type) is not { } key || player[key] is not { } clip) return;
        if (playingAnimation == key && !animData.isLoop) player.Stop();
        player.CrossFade(key, player.IsPlaying ? 0.2f : 0);
        clip.Wrap = WrapMode.Hold; // the action begins anew, not the clip
        playingAnimation = key;
    }

    public void StopAnimation(ActionFileDataLight animData, int type)
    {
        if (!player.IsPlaying || KeyOf(animData, type) is not { } key || player[key] is null) return;
        player.Stop();
        playingAnimation = null;
    }
}
