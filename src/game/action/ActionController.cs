using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Lets a character act: it holds the character's actions by name and plays one at a time. Its users set the targets after
/// <see cref="Play(string)"/>, read once a step which hits fell in it, and wait for the end, which never comes in a step with a hit.
/// </summary>
[UpdateOrder(UpdateOrderAttribute.MainLoop + 1)] // after the scene, before everybody else: so all see a step's hits exactly once
public sealed partial class ActionController : Component
{
    public enum ACTION_PROC_STATE { ACTION_STATE_IDLE, ACTION_STATE_MAIN, ACTION_STATE_NUM }

    /// <summary>An action ends earlier by this: the next begins in the step in which it would be over.</summary>
    public const float ACT_SHORTCUT_TIME = 0.03f;

    Dictionary<string, ActionTimeData> mDictionaryActionData = [];
    ClipPlayer player = null!;
    CameraShake? camShake;
    CameraAnimationTracking? mainCamAnim;
    CameraAnimation? camAnim;
    SceneObject? camAnimObject;

    protected override void OnCreate()
    {
        player = Object.GetOrAdd<ClipPlayer>();
        Object.GetOrAdd<ActionNodesData>();
        camAnim = World.Find("CameraAnimationRoot")?.Get<CameraAnimation>();
        if (camAnim is not null) camAnimObject = World.Find("CameraAnimationObject");
        mainCamAnim = Camera.Main?.Object.Get<CameraAnimationTracking>();
    }

    /// <summary>Begins anew. What the character shows goes on, but nothing that would never end by itself.</summary>
    public void Init()
    {
        EndShake();
        StopEffectAll();
        mIsPause = mIsActionEnd = mIsActionCancellation = isCameraCancellation = isActionEvent = false;
        mProcessState = ACTION_PROC_STATE.ACTION_STATE_IDLE;
        nowTime = 0;
        ForgetRun();
        ForgetFired();
        camShake = Camera.Main?.Object.GetOrAdd<CameraShake>();
    }

    protected override void OnDestroy()
    {
        EndShake();
        StopEffectAll();
    }

    protected override void OnUpdate()
    {
        ForgetFired();
        if (mProcessState == ACTION_PROC_STATE.ACTION_STATE_MAIN) MainProc();
    }

    // ---- the character's actions ----

    /// <summary>Keeps the action itself. The first of a name stays.</summary>
    public void AddActionData(ActionTimeData? data, string newName)
    {
        if (data is null || !mDictionaryActionData.TryAdd(newName, data)) return;
        // Of these one is chosen when its time comes.
        foreach (var effect in data.effectFileData.Take(data.effectFileDataCnt)) if (effect.isRandom) effect.use = false;
        foreach (var sound in data.seFileData.Take(data.seFileDataCnt)) if (sound.isRandom) sound.use = false;

        if (data.animationDataCnt > 0)
            foreach (var entry in data.animationData)
                if (KeyOf(entry, data.type) is { Length: > 0 } key && ResourceLoader.GetData(key) is Clip clip) player.AddClip(clip, key).Wrap = WrapMode.Loop;
        if (data.camAnimUse && ResourceLoader.GetData(data.camAnimPath) is Clip move) camAnim.Alive()?.SetAnimationClip(move, data.camAnimPath);
    }

    public void ClearActionData() => mDictionaryActionData.Clear();
    public void SetActionList(Dictionary<string, ActionTimeData> dic) => mDictionaryActionData = dic;
    public Dictionary<string, ActionTimeData> GetActionListNoClone() => mDictionaryActionData;
    public Dictionary<string, ActionTimeData> GetActionList() => mDictionaryActionData.ToDictionary(static a => a.Key, static a => a.Value.Clone());
    public ActionTimeData? GetActionData(string key) => mDictionaryActionData.GetValueOrDefault(key);

    ActionTimeData? Running => string.IsNullOrEmpty(mActionNameNow) ? null : GetActionData(mActionNameNow);

    // ---- questions ----

    public bool IsActionEnd() => mIsActionEnd;
    public bool IsActionCancellation() => mIsActionCancellation;
    public bool IsCameraCancellation() => isCameraCancellation;
    public bool IsSePlayTiming() => isSePlayTiming;
    public bool IsCameraShake() => camShake.Alive()?.IsCameraShake() ?? false;
    public bool IsPlayingCameraAnimation() => camAnim.Alive()?.IsPlayingAnimation() ?? false;
    public bool IsPlayingAction(string? name) => mActionNameNow == name;
    public bool IsActionLoop(string? name) => name is not null && GetActionData(name) is { isLoop: true };
    public bool IsPlayingActionLoop() => Running is { isLoop: true };
    public string? GetActionName() => mActionNameNow;
    public string? GetActionNameNow() => mActionNameNow;
    public string? PlayingAnimation() => playingAnimation;

    /// <summary>The clip that plays, with its length and whether it loops. Right after the start of another action that is its first.</summary>
    public ClipState? GetPlayingAnimationClip() => playingAnimation is null ? null : player[playingAnimation];

    /// <summary>The hits of this step.</summary>
    public List<ActionCollisionData> GetListAttackCollisionData() => mListCollisionData;
    public List<ActionCollisionData> GetUnfinishedAttackCollisionData() => Running?.collisionData.FindAll(hit => hit.targetTime > elapsedTime) ?? [];
    public List<ActionAddStatusData> GetAddStatusData() => mListAddStatusData;
    public List<ActionUniqueEffectData> GetUniqueEffectData() => uniqueEffectData;
    public List<ActionUniqueEffectData> GetAfterUniqueEffectData() => Running?.uniqueEffectData ?? [];
    public int GetNextUniqueEffectCount() => uniqueEffectCount;
    public bool IsUseUniqueEffectData() => Running is { } action && (action.isUseUniqueEffectData = action.uniqueEffectDataCnt > 0);
}
