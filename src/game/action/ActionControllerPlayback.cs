/*
 * Moves a running action forward by one step: MainProc advances elapsedTime, lets the tracks of
 * the ActionTimeData fire what has come due, and leaves it to StepEnd to loop the action or go
 * idle. The played flags on the entries keep them from firing twice in a round, so they have to be
 * reset together with elapsedTime, as StepEnd and ChangeActionState do.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

// One step of an action: time goes on, and what is due happens, track by track.
public sealed partial class ActionController
{
    /// <summary>The hits of this step, in the order of the action.</summary>
    public List<ActionCollisionData> mListCollisionData { get; } = [];
    readonly List<ActionAddStatusData> mListAddStatusData = [];
    readonly List<ActionUniqueEffectData> uniqueEffectData = [];
    /// <summary>
    /// isActionEvent lasts for one step: a hit or a status sets it, and StepEnd then puts off the
    /// end.
    /// </summary>
    bool isSePlayTiming, isActionEvent;

    void ForgetFired()
    {
        mListCollisionData.Clear();
        mListAddStatusData.Clear();
        uniqueEffectData.Clear();
        isSePlayTiming = false;
    }

    /// <summary>Hidden characters have no steps: what was told in their last one is told no more.</summary>
    internal static void ForgetFiredOfHidden()
    {
        var all = World.Current.Every<ActionController>();
        for (int i = 0; i < all.Count; i++) if (!all[i].IsRunning) all[i].ForgetFired();
    }

    public void MainProc()
    {
        if (Running is not { } action) return;
        nowTime = Clock.Now;
        isActionEvent = false;
        // Paused steps still run, but their time stands still. Otherwise time follows the first
        // clip's speed: a delta of 0.02 at speed 1.5 adds 0.03.
        if (!mIsPause) elapsedTime += Clock.Delta * (player.States.Count > 0 ? player.States[0].Speed : 1);
        if (action.cancellationTime > 0 && elapsedTime > action.cancellationTime) mIsActionCancellation = true;
        StepCameraClip(action);
        StepAnimations(action);
        SweepEffects();
        StepEffects(action);
        StepSounds(action);
        StepHits(action);
        StepStatuses(action);
        StepCamera(action);
        StepUniqueEffects(action);
        // Has to come last: it sets elapsedTime back to 0, and entries due in this step would be
        // lost.
        StepEnd(action);
    }

    /// <summary>True once, when the time has come.</summary>
    bool Fires(bool use, float targetTime, ref bool played) => use && !played && elapsedTime >= targetTime && (played = true);

    void StepAnimations(ActionTimeData action)
    {
        foreach (var entry in action.animationData)
        {
            // The end is checked before the start, so a clip whose two times pass in one step
            // still starts, and stops in the next. Comparing with playingAnimation keeps an
            // expired entry from stopping a clip that has taken over since.
            if (entry.use && entry.endTime > entry.targetTime && elapsedTime >= entry.endTime && playingAnimation == KeyOf(entry, action.type)) StopAnimation(entry, action.type);
            if (Fires(entry.use, entry.targetTime, ref entry.played)) PlayAnimation(entry, action.type);
        }
    }

    void StepSounds(ActionTimeData action)
    {
        foreach (var entry in action.seFileData)
        {
            // A sound of a random group plays even without use. IsChosen comes last because it
            // marks entries as played, which must wait until one is due.
            if (!entry.use && !entry.isRandom || entry.played || elapsedTime < entry.targetTime || !IsChosen(action.seFileData, entry)) continue;
            isSePlayTiming = entry.played = true;
            ActionPlaySe(entry.path);
        }
    }

    /// <summary>Of a group, only one effect or sound has its turn; the others count as done.</summary>
    bool IsChosen<T>(List<T> track, T due) where T : ActionFileEntry
    {
        if (due.Group is not { } group) return true;
        int number = 0;
        // Counts places within the group, entries without use included. With three entries and
        // randomEffectNum 1, the second is chosen and the others are marked as played; with 3,
        // none is chosen. The chosen one still waits for its own time.
        foreach (var entry in track) if (entry.Group == group) entry.Choose(number++ == randomEffectNum);
        return due.IsChosen;
    }

    void StepHits(ActionTimeData action)
    {
        for (int i = 0; i < action.collisionData.Count; i++)
        {
            var hit = action.collisionData[i];
            if (!Fires(hit.use, hit.targetTime, ref hit.played)) continue;
            isActionEvent = true;
            mListCollisionData.Add(hit);
            // mListMiss goes by position in collisionData. A hit that misses is listed all the
            // same; it just isn't shown on the targets.
            if (i >= mListMiss.Count || !mListMiss[i]) ShowOnTargets(hit, targetObjList);
        }
    }

    void StepStatuses(ActionTimeData action)
    {
        foreach (var entry in action.addStatusData)
        {
            if (!Fires(entry.use, entry.targetTime, ref entry.played)) continue;
            isActionEvent = true;
            mListAddStatusData.Add(entry);
        }
    }

    void StepUniqueEffects(ActionTimeData action)
    {
        foreach (var entry in action.uniqueEffectData)
        {
            // Suppression is tested before Fires, so a suppressed entry stays unplayed and can
            // still fire late if the level drops to 0 during the action.
            if (effectSuppressionLevel > 0 || !Fires(entry.use, entry.targetTime, ref entry.played)) continue;
            uniqueEffectCount++;
            uniqueEffectData.Add(entry);
            ShowOnTargets(entry, uniqueEffectTargetObjList);
        }
    }

    void StepCamera(ActionTimeData action)
    {
        foreach (var entry in action.cameraData)
        {
            bool shakes = Fires(entry.use, entry.targetTime, ref entry.played);
            bool zooms = Fires(entry.use && entry.fovUse, entry.fovTargetTime, ref entry.playedFov);
            bool moves = Fires(entry.use && entry.coordinateUse, entry.coordinateTargetTime, ref entry.playedCoordinate);
            // The flags are already set here, so what came due without a camera shake object is
            // dropped, not made up for later.
            if (camShake == null) continue;
            if (shakes) { camShake!.Shake(entry); isShakeUser = true; }
            if (zooms) camShake!.FOV(entry);
            if (moves && entry.isOwnFocus) camShake!.Coordinate(entry, Transform.LocalPosition, true);
            else if (moves) camShake!.Coordinate(entry);
        }
    }

    void EndShake()
    {
        // Ends the shake only if this controller started one since the last EndShake.
        if (isShakeUser) camShake.Alive()?.ShakeEnd();
        isShakeUser = false;
    }

    // ---- the end ----

    void StepEnd(ActionTimeData action)
    {
        // Whoever waits for the end has then seen every hit.
        mIsActionEnd = !isActionEvent && action.actionLength <= elapsedTime + Clock.Scale * ACT_SHORTCUT_TIME;
        if (!mIsActionEnd) return;
        mIsActionCancellation = isCameraCancellation = true;
        // This forgets the targets too, so the next round of a loop has none until they are set
        // again.
        ForgetRun();
        EndCameraClip(action);
        if (action.isLoop)
        {
            SetActionDataPlayFlag(action, false);
            PlayFirstClips(action);
            StartCameraClip(action);
            return;
        }
        SetProcStateIdle();
        // With the name emptied, starting the same action again counts as a change in
        // ChangeActionState, which then plays its first clips at once.
        mActionNameNow = playingAnimation = "";
        EndShake();
        StopEffectAll();
    }

    public static void SetActionDataPlayFlag(ActionTimeData actData, bool flag)
    {
        foreach (var entry in actData.animationData) entry.played = entry.ended = flag;
        foreach (var entry in actData.effectFileData) entry.played = entry.ended = flag;
        foreach (var entry in actData.seFileData) entry.played = entry.ended = flag;
        foreach (var entry in actData.collisionData) entry.played = flag;
        foreach (var entry in actData.addStatusData) entry.played = flag;
        foreach (var entry in actData.cameraData) entry.played = entry.playedFov = entry.playedCoordinate = flag;
        foreach (var entry in actData.timeControllData) entry.played = flag;
        foreach (var entry in actData.uniqueEffectData) entry.played = flag;
        actData.camAnimPlayed = flag;
    }

    // ---- the camera's clip, played around "CameraAnimationObject" ----

    void StepCameraClip(ActionTimeData action)
    {
        if (!action.camAnimUse) return;
        if (action.camEndTime > 0) isCameraCancellation = elapsedTime > action.camEndTime;
        if (action.camAnimPlayed) return;
        action.camAnimPlayed = true;
        // ChangeActionState and a loop start the clip without setting camAnimPlayed, so the first
        // step still gets here; the tracking check keeps it from starting a clip already being
        // tracked.
        if (mainCamAnim.Alive() is { isTrackingStart: false }) StartCameraClip(action);
    }

    void StartCameraClip(ActionTimeData action)
    {
        if (!action.camAnimUse || mainCamAnim == null || camAnim == null || camAnimObject == null) return;
        (camAnimObject!.Transform.LocalPosition, camAnimObject.Transform.LocalRotation) = (Transform.LocalPosition, Transform.LocalRotation);
        mainCamAnim!.TrackingStart();
        camAnim!.Play(action.camAnimPath);
    }

    void EndCameraClip(ActionTimeData action)
    {
        if (!action.camAnimUse) return;
        mainCamAnim.Alive()?.TrackingEnd();
        camAnim.Alive()?.End(action.camAnimPath);
    }

    /// <summary>
    /// Leaves camAnimPlayed alone, so once a step has set it, the clip stays ended until the action
    /// loops or is started anew.
    /// </summary>
    public void CameraAnimationEnd() { if (Running is { } action) EndCameraClip(action); }
}
