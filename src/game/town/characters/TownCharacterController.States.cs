/*
 * Runs the character's daily life as a state machine. The constructor ties handlers to states,
 * OnUpdate steps the machine, and the SetState methods prepare timers, agent and emotions before
 * asking for a state. ProcessWait ends in DecideNextState, which can lead to a long idle or a
 * walk, and both return through SetStateWait. Talks, turning to the player and surprises branch
 * off and rejoin at DecideNextState or SetStateWait. The states share mTimeCount, mWaitTime and
 * mProcessStep, so one finds what another has left there.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCharacterLocateMoveTypeEnum;
using static Mossbell.Game.TownCharacterManager;

namespace Mossbell.Game;

// What they do. Each state has a way in, which asks for it, and a handler for its steps.
public sealed partial class TownCharacterController
{
    const float TOWN_CHARACTER_WAIT_TIME_MIN = 2, TOWN_CHARACTER_WAIT_TIME_MAX = 10;
    const float TOWN_CHARACTER_RECOMMEND_TIME_MIN = 1, TOWN_CHARACTER_RECOMMEND_TIME_MAX = 4;
    const float TOWN_CHARACTER_TALK_TIME_MIN = 3, TOWN_CHARACTER_TALK_TIME_MAX = 6;
    const float TOWN_CHARACTER_LOOK_TIME_MIN = 3, TOWN_CHARACTER_LOOK_TIME_MAX = 10;
    const float NO_OPERATION_TIME_MIN = 15, NO_OPERATION_TIME_MAX = 60;
    const float SurpriseTime = 2;
    const int PROBABILITY_WAIT_LONG = 10; // percent
    static readonly string ByTheShops = $"{GroupName}{ShopGroup:000}";

    readonly StateManager<ACTION_STATE> mStateManager = new();
    /// <summary>Two who want to talk first walk up to each other: 0, and 1 when they have met.</summary>
    int mProcessStep;
    float mTimeCount, mWaitTime, mNoOperationTimeCount, mNoOperationWaitTime;
    Transform? mTransformTargetTalkCharacter;
    float mDistTalk;
    bool mIsSurprised;
    Vector3 mSuriprizedTargetPosition;

    public TownCharacterController()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(ACTION_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(ACTION_STATE.WAIT_LONG, ProcessWaitLong);
        mStateManager.RegistState(ACTION_STATE.WALK, ProcessWalk);
        mStateManager.RegistState(ACTION_STATE.TALK, ProcessTalk);
        mStateManager.RegistState(ACTION_STATE.LOOK, DecideNextState);
        mStateManager.RegistState(ACTION_STATE.RECOMMEND, DecideNextState);
        mStateManager.RegistState(ACTION_STATE.RETURN_INIT, static () => { });
        mStateManager.RegistState(ACTION_STATE.TURN_TO_CAMERA, ProcessTurnToCamera);
        mStateManager.RegistState(ACTION_STATE.SURPRISED, ProcessSurprised);
        mStateManager.RegistState(ACTION_STATE.CELEBRATE_LOAD_WAIT, ProcessCelebrateLoadWait);
        mStateManager.RegistState(ACTION_STATE.CELEBRATE, ProcessCelebrate);
        mStateManager.RegistState(ACTION_STATE.TOUCH_WAIT, () => TurnTo(Quaternion.Identity));
        // Cleared at each step of the event, so CheckTalk neither starts a talk from them nor
        // picks them as a partner. The end of a later walk allows it again.
        mStateManager.RegistState(ACTION_STATE.EVENT_WAIT, () => mIsPossibleTalk = false);
        mStateManager.SetInitState(ACTION_STATE.WAIT);
    }

    public ACTION_STATE GetActionState() => mStateManager.GetStateEnum();
    public bool GetEventWait() => GetActionState() == ACTION_STATE.EVENT_WAIT;

    void DrawWaitTimes()
    {
        mWaitTime = Chance.Float(TOWN_CHARACTER_WAIT_TIME_MIN, TOWN_CHARACTER_WAIT_TIME_MAX);
        ResetNoOperation();
    }

    void ResetNoOperation() => (mNoOperationTimeCount, mNoOperationWaitTime) = (0, Chance.Float(NO_OPERATION_TIME_MIN, NO_OPERATION_TIME_MAX));

    /// <summary>How long the player has touched nothing.</summary>
    void CountNoOperation()
    {
        // For other move types the count stands still, so a quiet player doesn't make them turn
        // while they wait.
        if (mMoveType is not (CHARACTER_MOVE_TYPE.PATROL or CHARACTER_MOVE_TYPE.WANDER)) return;
        if (InputManager.IsPointMove() || InputManager.IsClick(0)) mNoOperationTimeCount = 0;
        else mNoOperationTimeCount += Clock.Delta;
    }

    /// <summary>By the shops, how much they like to look decides when they stand longer.</summary>
    void DecideNextState()
    {
        // Rolls run from 0 to 99. With a shop probability of 30, rolls 30 to 39 give the long idle
        // by the shops, and 0 to 9 give it elsewhere.
        int roll = Chance.Int(0, 100), from = mMoveMostCloseAnchor == ByTheShops ? mLookShopProbability : 0;
        // Without a dictionary of places they wait again. With one, PATROL and WANDER walk, while
        // the rest keep their state, so one who is waiting rolls anew at the next step.
        if (roll >= from && roll < from + PROBABILITY_WAIT_LONG) SetStateWaitLong();
        else if (mDictionaryCharacterAnchor is null) SetStateWait();
        else if (mMoveType is CHARACTER_MOVE_TYPE.PATROL or CHARACTER_MOVE_TYPE.WANDER) SetStateMoving();
    }

    // ---- standing about ----

    public void SetStateWait()
    {
        StopAgent();
        // Refreshes the group name that DecideNextState compares with the shops.
        CheckCloseAnchor();
        CheckQuestEmotion();
        // The walk is over, so those who were passed by on it may be tried again on the next.
        mListTalkCharacterId.Clear();
        mProcessStep = 0;
        mTimeCount = 0;
        mWaitTime = Chance.Float(TOWN_CHARACTER_WAIT_TIME_MIN, TOWN_CHARACTER_WAIT_TIME_MAX);
        ShowHowTheyFeel();
        mStateManager.SetNextState(ACTION_STATE.WAIT);
    }

    void ProcessWait()
    {
        mTimeCount += Clock.Delta;
        if (mTimeCount > mWaitTime) DecideNextState();
        else if (mNoOperationTimeCount > mNoOperationWaitTime)
        {
            // A failed roll draws a new limit of 15 to 60. Otherwise the count would stay above
            // the old one and the roll would repeat at every step.
            if (Chance.Int(0, 100) < mTalkProbability) SetStateTurnToCamera();
            else ResetNoOperation();
        }
    }

    public void SetStateWaitLong()
    {
        mTimeCount = 0;
        PlayLongIdle();
        mStateManager.SetNextState(ACTION_STATE.WAIT_LONG);
    }

    void ProcessWaitLong()
    {
        // Looks one step ahead: with a length of 3 and steps of 0.5, it goes on at 2 and ends at
        // 2.5.
        mTimeCount += Clock.Delta;
        if (mTimeCount + Clock.Delta < mTimeIdle02Length) return; // one step before the motion ends
        StopMoving();
        SetStateWait();
    }

    // ---- walking ----

    public void SetStateMoving()
    {
        // Sets the destination to where they stand, so it must come before ChooseTarget. If no
        // place is found, that destination remains, ProcessWalk sees an arrival and they wait
        // again.
        StartAgent();
        ChooseTarget();
        StartMoving();
        mStateManager.SetNextState(ACTION_STATE.WALK);
    }

    void ProcessWalk()
    {
        if (mIsSurprised) return;
        if (HasArrived())
        {
            StopMoving();
            SetStateWait();
            mIsPossibleTalk = true;
        }
        else if (IsStuck()) SetStateMoving();
        // Also runs on the arrival step, when talking is allowed again and the list of those met
        // is empty.
        CheckTalk();
    }

    // ---- talking ----

    public void SetStateTalk()
    {
        // BeginTalk has already set partner, distance and time. A wait may have stopped the agent,
        // and walking up to the partner needs it running.
        if (CanWalk) mNavMeshAgent!.Resume();
        (mNearest, mTimeStuck) = (float.MaxValue, 0);
        ReleaseEmotion();
        SetResidentEmotion();
        mIsPossibleTalk = false;
        mProcessStep = 0;
        StartMoving();
        mStateManager.SetNextState(ACTION_STATE.TALK);
    }

    void ProcessTalk()
    {
        // The partner can vanish during the talk. Both run this state for themselves, and neither
        // ends it for the other.
        if (mTransformTargetTalkCharacter is not { Object.IsDestroyed: false } partner) { EndTalk(); return; }
        if (mProcessStep == 0)
        {
            if (CanWalk) mNavMeshAgent!.Destination = partner.Position;
            // Near enough, the talk starts. Who can't walk or comes no nearer gives up; CanWalk is
            // tested first because IsStuck needs the agent.
            if (Vector3.Distance(partner.Position, Transform.Position) < mDistTalk)
            {
                mProcessStep = 1;
                StartTalking();
                StopAgent();
            }
            else if (!CanWalk || IsStuck()) EndTalk();
            return;
        }
        mTimeCount += Clock.Delta;
        if (mTimeCount >= mWaitTime) EndTalk();
        TurnTo(partner.Position);
    }

    void EndTalk()
    {
        ReleaseEmotion();
        SetResidentEmotion();
        // Before DecideNextState, which may set them walking again.
        StopMoving();
        DecideNextState();
    }

    // ---- to the player ----

    public void SetStateTurnToCamera()
    {
        StopAgent();
        StartTalking();
        ReleaseEmotion();
        SetLookEmotion();
        mTimeCount = 0;
        // Also restarts the quiet time, so the same silence doesn't turn them again at the next
        // wait.
        DrawWaitTimes();
        mStateManager.SetNextState(ACTION_STATE.TURN_TO_CAMERA);
    }

    void ProcessTurnToCamera()
    {
        mTimeCount += Clock.Delta;
        if (mTimeCount > mWaitTime)
        {
            // Before DecideNextState: that may lead to SetStateWait and show a heart, which a
            // later release would hide at once.
            ReleaseEmotion();
            DecideNextState();
            SetResidentEmotion();
        }
        TurnTo(Quaternion.Identity);
    }

    // ---- for shops ----

    public void SetStateLook()
    {
        ReleaseRequestEmotion();
        mProcessStep = 0;
        mWaitTime = Chance.Float(TOWN_CHARACTER_LOOK_TIME_MIN, TOWN_CHARACTER_LOOK_TIME_MAX);
        StartMoving();
        mStateManager.SetNextState(ACTION_STATE.LOOK);
    }

    public void SetStateRecommend()
    {
        mWaitTime = Chance.Float(TOWN_CHARACTER_RECOMMEND_TIME_MIN, TOWN_CHARACTER_RECOMMEND_TIME_MAX);
        StartMoving();
        mStateManager.SetNextState(ACTION_STATE.RECOMMEND);
    }

    // ---- a new building ----

    public void SetStateSurprised(bool is_heart_emotion, string most_close_character_anchor, Vector3 target_position)
    {
        // Brings their group up to date before the comparison, so a wanderer reacts only when the
        // given group is the nearest open one.
        CheckCloseAnchor();
        if (mMoveMostCloseAnchor != most_close_character_anchor) return;
        if (CanWalk)
        {
            mNavMeshAgent!.Stop();
            mNavMeshAgent.Priority = NAVMESH_PRIORITY_STOP;
        }
        mIsSurprised = true;
        StopMoving();
        ReleaseEmotion();
        mTimeCount = 0;
        mSuriprizedTargetPosition = target_position;
        mWaitTime = SurpriseTime;
        if (is_heart_emotion) SetHeartEmotion(); else SetExclamationEmotion();
        mStateManager.SetNextState(ACTION_STATE.SURPRISED);
    }

    void ProcessSurprised()
    {
        if (CanWalk) mNavMeshAgent!.Destination = Transform.Position;
        mTimeCount += Clock.Delta;
        if (mTimeCount > mWaitTime) EndSurprise();
        TurnTo(mSuriprizedTargetPosition);
    }

    void EndSurprise()
    {
        // Still set, it would make ProcessWalk return at every step of the next walk.
        mIsSurprised = false;
        SetStateWait();
    }

    // ---- events ----

    /// <summary>An event has them, until it says <see cref="SetStateWait"/>.</summary>
    public void SetStateEventWait()
    {
        // The timers are left alone, since SetStateWait resets the count and draws a new wait when
        // the event ends.
        StopMoving();
        ReleaseEmotion();
        if (CanWalk) mNavMeshAgent!.Stop();
        mStateManager.SetNextState(ACTION_STATE.EVENT_WAIT);
    }
}
