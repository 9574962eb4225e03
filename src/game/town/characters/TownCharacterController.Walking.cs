/*
 * Chooses where a character walks, judges how the walk goes and finds partners for a talk. Places
 * are children of numbered groups under one parent; ChooseTarget stays in the group of
 * mTargetAnchor or draws another, and GoToPlaceIn gives the place to the agent. ProcessWalk then
 * asks HasArrived, IsStuck and CheckTalk, and CheckTalk can put both characters into the talk
 * state. Code that uses mNavMeshAgent relies on CanWalk having been tested first.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCharacterLocateMoveTypeEnum;
using static Mossbell.Game.TownCharacterManager;

namespace Mossbell.Game;

// Where to, and whom they meet on the way.
public sealed partial class TownCharacterController
{
    const int NAVMESH_PRIORITY_STOP = 40, NAVMESH_PRIORITY_MOVE = 50;
    const float TOWN_CHARACTER_ARRIVAL_DISTANCE = 0.8f; // between two who talk
    const float MERCHANT_CHARACTER_RECOMMEND_DISTANCE = 3;
    public const float MostRadiusForNarrowGroups = 0.7f;
    /// <summary>Who comes no nearer for so many seconds goes somewhere else.</summary>
    const float Patience = 5;

    /// <summary>Met on this walk, without a talk: they don't try each other again at every step.</summary>
    readonly List<int> mListTalkCharacterId = [];
    bool mIsPossibleTalk = true;
    float mNearest, mTimeStuck;

    /// <summary>
    /// False without an agent, which SetMoveType adds only for PATROL and WANDER, and while
    /// VisibleMesh has it switched off.
    /// </summary>
    bool CanWalk => mNavMeshAgent.Alive() is { Enabled: true };

    void StopAgent()
    {
        if (!CanWalk) return;
        mNavMeshAgent!.Destination = Transform.Position;
        mNavMeshAgent.Stop();
        mNavMeshAgent.Priority = NAVMESH_PRIORITY_STOP;
    }

    void StartAgent()
    {
        if (!CanWalk) return;
        mNavMeshAgent!.Destination = Transform.Position;
        mNavMeshAgent.Resume();
        mNavMeshAgent.Priority = NAVMESH_PRIORITY_MOVE;
        (mNearest, mTimeStuck) = (float.MaxValue, 0);
    }

    // ---- where to ----

    void ChooseTarget()
    {
        if (mMoveType == CHARACTER_MOVE_TYPE.PATROL) GoToPlaceIn(mTargetAnchor?.Parent);
        else if (mMoveType == CHARACTER_MOVE_TYPE.WANDER)
        {
            // The percentage is for staying in the group: at 70, rolls 0 to 69 stay. Otherwise a
            // group is drawn two levels up, and it can be the same one.
            if (Chance.Int(0, 100) < mMoveAdjancentProbability) GoToPlaceIn(mTargetAnchor?.Parent);
            else if (CanWalk && mNavMeshAgent!.IsOnArea) GoToPlaceIn(mTargetAnchor?.Parent?.Parent?.Object.Find($"{GroupName}{ChooseGroup():000}")?.Transform);
        }
    }

    /// <summary>The thickets to both sides close a group each.</summary>
    bool IsOpen(int group) => group switch { RightGroup => mIsOpenRightTree, LeftGroup => mIsOpenLeftTree, _ => true };

    int ChooseGroup()
    {
        // A large character avoids groups 0 and 6. Even with both thickets closed it still has 2,
        // 3, 7 and 8, so the draw below is never empty.
        bool isLarge = mNavMeshAgent!.Radius > MostRadiusForNarrowGroups;
        Span<int> groups = stackalloc int[RandomGroups];
        int count = 0;
        for (int group = 0; group < RandomGroups; group++)
            if (group != WorkshopGroup && IsOpen(group) && !(isLarge && group is 0 or ShopGroup)) groups[count++] = group;
        return groups[Chance.Int(0, count)];
    }

    /// <summary>Any but the last: that one is for those who are placed there.</summary>
    void GoToPlaceIn(Transform? group)
    {
        // Each early return leaves target and destination as they were. With fewer than two
        // children nothing is left to draw once the last is kept back.
        if (group is null || !CanWalk || mNavMeshAgent!.Status == PathStatus.Invalid || group.Object.Children.Count < 2) return;
        // The upper end is excluded: five children give names from 000 to 003.
        if (group.Object.Find($"{Chance.Int(0, group.Object.Children.Count - 1):000}") is not { } place) return;
        mTargetAnchor = place.Transform;
        mNavMeshAgent.Destination = mTargetAnchor.Position;
    }

    /// <summary>Finds out at which group of places they are.</summary>
    void CheckCloseAnchor()
    {
        if (mDictionaryCharacterAnchor is null || mMoveType is not (CHARACTER_MOVE_TYPE.WANDER or CHARACTER_MOVE_TYPE.MERCHANT)) return;
        mMoveMostCloseAnchor = "";
        float best = float.MaxValue;
        int number = -1;
        foreach (var (name, group) in mDictionaryCharacterAnchor)
        {
            // The place in the dictionary serves as the group number, so the dictionary has to be
            // filled in group order.
            number++;
            if (number >= RandomGroups || !IsOpen(number)) continue;
            float distance = Vector3.DistanceSquared(group.Position, Transform.Position);
            if (distance < best) (mMoveMostCloseAnchor, best) = (name, distance);
        }
    }

    // ---- on the way ----

    bool HasArrived() => !CanWalk || Vector3.DistanceSquared(Transform.Position, mNavMeshAgent!.Destination) < 4 * mNavMeshAgent.Radius * mNavMeshAgent.Radius;

    bool IsStuck()
    {
        // Call it once a step, since it adds the time itself. Only a gain of more than 0.1 on the
        // best distance restarts the clock: from 3.0, 2.95 doesn't and 2.85 does.
        float left = mNavMeshAgent!.RemainingDistance;
        if (left < mNearest - 0.1f) (mNearest, mTimeStuck) = (left, 0);
        return (mTimeStuck += Clock.Delta) > Patience;
    }

    /// <summary>Looks ahead for somebody who likes a chat as well.</summary>
    void CheckTalk()
    {
        if (!mIsPossibleTalk) return;
        var eyes = Transform.Position + new Vector3(0, 0.3f * mSelfCollider.Height, 0);
        if (!Rays.Cast(new(eyes, Transform.Forward), out var hit, length: (mSelfCollider.Radius + mWalkSpeed) * 5)) return;
        if (hit.Object?.Get<TownCharacterController>() is not { mIsPossibleTalk: true, CanWalk: true } other) return;

        // With 50 on both sides, about one try in four succeeds. The single & draws both rolls in
        // any case.
        bool bothLike = Chance.Int(0, 101) < mTalkProbability & Chance.Int(0, 101) < other.mTalkProbability;
        // One refusal holds for the rest of this walk. The list is this character's own, so the
        // other may still begin a talk.
        if (!bothLike || mListTalkCharacterId.Contains(other.mCharacterId)) { mListTalkCharacterId.Add(other.mCharacterId); return; }
        // Both get the same distance and time. Two radii of 0.5 make 1.8.
        float distance = mSelfCollider.Radius + other.mSelfCollider.Radius + TOWN_CHARACTER_ARRIVAL_DISTANCE;
        float time = Chance.Float(TOWN_CHARACTER_TALK_TIME_MIN, TOWN_CHARACTER_TALK_TIME_MAX);
        other.BeginTalk(this, distance, time);
        BeginTalk(other, distance, time);
    }

    void BeginTalk(TownCharacterController partner, float distance, float time)
    {
        (mTransformTargetTalkCharacter, mDistTalk, mWaitTime) = (partner.Transform, distance, time);
        SetStateTalk();
    }

    public bool CheckRecommendDistance(float distance) => distance < MERCHANT_CHARACTER_RECOMMEND_DISTANCE;

    // ---- turning ----

    const float PLAYER_AVATAR_DEFAULT_ROTATE_SPEED = 0.5f, MUL_TIME_DELTA = 30;

    void TurnTo(Vector3 position)
    {
        var way = position - Transform.Position;
        if (way.X != 0 || way.Z != 0) TurnTo(Angles.Looking(way with { Y = 0 }));
    }

    /// <summary>
    /// Each step covers 15 times the delta of what is left: a quarter at 1/60 of a second, all of
    /// it from 1/15 on.
    /// </summary>
    void TurnTo(Quaternion rotation) =>
        Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, rotation, MathF.Min(1, Clock.Delta * PLAYER_AVATAR_DEFAULT_ROTATE_SPEED * MUL_TIME_DELTA));
}
