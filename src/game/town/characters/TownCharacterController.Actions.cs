using Mossbell.Engine;

namespace Mossbell.Game;

// How their body shows it.
public sealed partial class TownCharacterController
{
    const float Blend = 0.2f;

    ClipPlayer? mMotions;
    float mTimeIdle02Length;

    void InitializeActions() => mMotions = Object.Get<ClipPlayer>();

    void Play(string motion) { if (mMotions.Alive()?[motion] is { } clip && !(clip.IsPlaying && mMotions!.IsPlaying)) mMotions!.CrossFade(motion, Blend); }

    public void StopMoving() => Play("idle");

    public void StartMoving()
    {
        mTimeCount = 0;
        Play("walk");
    }

    void StartTalking() => Play("talk");

    void PlayLongIdle()
    {
        Play("idle2");
        mTimeIdle02Length = mMotions.Alive()?["idle2"]?.Length ?? 0;
    }

    // ---- joy ----

    public void SetStateCelebrateLoadWait() => mStateManager.SetNextState(ACTION_STATE.CELEBRATE_LOAD_WAIT);

    void ProcessCelebrateLoadWait() { if (ResourceLoader.IsEndAll()) SetStateCelebrate(); }

    public void SetStateCelebrate()
    {
        SetHeartEmotion();
        mStateManager.SetNextState(ACTION_STATE.CELEBRATE);
    }

    void ProcessCelebrate()
    {
        if (CanWalk) mNavMeshAgent!.Destination = Transform.Position;
        EndSurprise();
        TurnTo(mSuriprizedTargetPosition);
    }
}
