/*
 * Turns the character's actions into paths and plays them through the ActionController. Learn must
 * have added an action's data before Play asks for its path. Joy takes two states: the first waits
 * for its three actions to load, the second plays them in turn and ends in EndSurprise.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCharacterActionEnum;
using static Mossbell.Game.ResourceLoader;

namespace Mossbell.Game;

// How their body shows it.
public sealed partial class TownCharacterController
{
    public static readonly CHARACTER_ACTION[] EverydayActions = [CHARACTER_ACTION.IDLE_01, CHARACTER_ACTION.IDLE_02, CHARACTER_ACTION.WALK, CHARACTER_ACTION.TALK];
    static readonly CHARACTER_ACTION[] joy = [CHARACTER_ACTION.JOY_START, CHARACTER_ACTION.JOY_LOOP, CHARACTER_ACTION.JOY_END];

    ActionController mActionController = null!;
    float mTimeIdle02Length;
    /// <summary>
    /// What is still to be played of the joy, as paths.
    /// </summary>
    readonly Queue<string> mListJoyAction = [];

    string? PathOf(CHARACTER_ACTION action) => ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(mCharacterId, (int)action, 0);

    void Learn(CHARACTER_ACTION[] actions)
    {
        // An action for which this character has no path is left out.
        foreach (var action in actions) if (PathOf(action) is { Length: > 0 } path) mActionController.AddActionData(ActionManager.GetData(path), path);
    }

    void Play(CHARACTER_ACTION action) => mActionController.Play(PathOf(action));

    public void StopMoving() => Play(CHARACTER_ACTION.IDLE_01);

    public void StartMoving()
    {
        mTimeCount = 0;
        Play(CHARACTER_ACTION.WALK);
    }

    void StartTalking() => Play(CHARACTER_ACTION.TALK);

    void PlayLongIdle()
    {
        Play(CHARACTER_ACTION.IDLE_02);
        // Without a playing clip the length is 0.
        mTimeIdle02Length = mActionController.GetPlayingAnimationClip()?.Length ?? 0;
    }

    // ---- joy ----

    public void SetStateCelebrateLoadWait()
    {
        foreach (var action in joy) ActionManager.Load(PathOf(action), DefineResource.RESOURCE_CATEGORY.TEMP_OLD);
        mStateManager.SetNextState(ACTION_STATE.CELEBRATE_LOAD_WAIT);
    }

    /// <summary>
    /// Waits for the whole loader, not just for the joy.
    /// </summary>
    void ProcessCelebrateLoadWait() { if (IsEndAll()) SetStateCelebrate(); }

    public void SetStateCelebrate()
    {
        Learn(joy);
        Play(CHARACTER_ACTION.JOY_START);
        mListJoyAction.Clear();
        // The first action is playing already, so only the loop and the end are queued.
        foreach (var action in joy.AsSpan(1)) mListJoyAction.Enqueue(PathOf(action) ?? "");
        SetHeartEmotion();
        mStateManager.SetNextState(ACTION_STATE.CELEBRATE);
    }

    void ProcessCelebrate()
    {
        // Its own place as destination keeps the character from walking on.
        if (CanWalk) mNavMeshAgent!.Destination = Transform.Position;
        if (mActionController.IsActionEnd())
        {
            if (mListJoyAction.TryDequeue(out var next)) mActionController.Play(next);
            else EndSurprise();
        }
        TurnTo(mSuriprizedTargetPosition);
    }
}
