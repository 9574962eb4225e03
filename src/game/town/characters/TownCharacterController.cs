using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCharacterLocateMoveTypeEnum;

namespace Mossbell.Game;

/// <summary>
/// The everyday life of somebody in the town: standing about, strolling from place to place, chatting with whom they meet,
/// turning to a player who has been quiet for long. Events take them out of it and give them back.
/// </summary>
public sealed partial class TownCharacterController : Component
{
    public enum ACTION_STATE
    {
        WAIT, WAIT_LONG, WALK, TALK, THINK, LOOK, RECOMMEND, RETURN_INIT, TURN_TO_CAMERA, SURPRISED, CELEBRATE_LOAD_WAIT, CELEBRATE, TOUCH_WAIT, EVENT_WAIT,
    }

    const float ADD_Y = 0.04f; // above the ground
    const float TurnRate = 240;

    public int mCharacterId { get; set; }
    CHARACTER_MOVE_TYPE mMoveType;
    int mMoveAdjancentProbability, mLookShopProbability, mTalkProbability;

    Dictionary<string, Transform>? mDictionaryCharacterAnchor;
    /// <summary>The group of places where they count as being, and the place that they stand at or walk to.</summary>
    string mMoveMostCloseAnchor = "";
    Transform? mTargetAnchor;
    bool mIsOpenLeftTree, mIsOpenRightTree, mIsLookShop, mIsLookLottery, mIsLookPaint;

    CapsuleCollider mSelfCollider = null!;
    WalkingAgent? mNavMeshAgent;
    float mWalkSpeed;
    Vector3 mInitializePosition;

    bool mIsInitialized, mIsUpdate;
    bool mIsInitializedAfterActive = true;

    // ---- what the town says when it places them ----

    public void Initialize(int character_id)
    {
        mCharacterId = character_id;
        mMoveType = CHARACTER_MOVE_TYPE.WANDER;
        ResourceLoader.ResourceLoaderCharacter.SetCharacterCollider(Object, character_id);
        mSelfCollider = Object.Get<CapsuleCollider>()!;
        ActiveMesh(false);
        DrawWaitTimes();
        Transform.SetPosition(0, 0.5f, 0);
        mInitializePosition = Transform.Position;
        mActionController = Object.GetOrAdd<ActionController>();
        mActionController.Init();
    }

    public void SetProbability(int move_adjacent, int look_shop, int talk) => (mMoveAdjancentProbability, mLookShopProbability, mTalkProbability) = (move_adjacent, look_shop, talk);
    public void SetDictionary(string most_close_anchor, Dictionary<string, Transform> anchors) => (mMoveMostCloseAnchor, mDictionaryCharacterAnchor) = (most_close_anchor, anchors);
    public void SetIsOpenLeftTree(bool b) => mIsOpenLeftTree = b;
    public void SetIsOpenRightTree(bool b) => mIsOpenRightTree = b;
    public void SetIsLookShop(bool b) => mIsLookShop = b;
    public void SetIsLookLottery(bool b) => mIsLookLottery = b;
    public void SetIsLookPaint(bool b) => mIsLookPaint = b;

    public void SetTransform(Transform anchor)
    {
        SetPosition(anchor.Position);
        mTargetAnchor = anchor;
    }

    public void SetPosition(Vector3 position) => Transform.Position = mInitializePosition = position with { Y = ADD_Y };
    public void SetInitPosition() => mInitializePosition = Transform.Position;
    public void InitializePosition() => Transform.Position = mInitializePosition;
    public Vector3 GetInitializePos() => mInitializePosition;

    /// <summary>Who stays where they are needs no feet.</summary>
    public void SetMoveType(CHARACTER_MOVE_TYPE type)
    {
        mMoveType = type;
        if (type is not (CHARACTER_MOVE_TYPE.PATROL or CHARACTER_MOVE_TYPE.WANDER)) return;
        mNavMeshAgent = Object.GetOrAdd<WalkingAgent>();
        mNavMeshAgent.Radius = mSelfCollider.Radius;
        mNavMeshAgent.TurnRate = TurnRate;
        mNavMeshAgent.Enabled = mSelfCollider.Enabled;
    }

    public void SetMoveSpeed(float speed)
    {
        mWalkSpeed = speed;
        if (mNavMeshAgent.Alive() is { } agent) agent.Speed = speed;
    }

    public CHARACTER_MOVE_TYPE GetMoveType() => mMoveType;
    public Collider GetCollider() => mSelfCollider;
    public string GetMoveMostCloseAnchor() => mMoveMostCloseAnchor;
    public bool GetIsInitialize() => mIsInitialized;

    // ---- shown and hidden ----

    /// <summary>Before the first step: they stay hidden until <see cref="ActiveMesh"/>.</summary>
    public void SetInitializedAfterActive(bool b) => mIsInitializedAfterActive = b;

    public void ActiveMesh(bool active)
    {
        mIsUpdate = active;
        VisibleMesh(active);
    }

    public void VisibleMesh(bool active)
    {
        foreach (var child in Object.Children) child.SetActive(active);
        if (mNavMeshAgent.Alive() is { } agent) agent.Enabled = active;
        mSelfCollider.Enabled = active;
        if (active)
        {
            CheckQuestEmotion();
            SetResidentEmotion();
        }
        else ReleaseEmotion();
    }

    // ---- each step ----

    protected override void OnUpdate()
    {
        if (!mIsInitialized)
        {
            mIsInitialized = mIsEmotionActive = true;
            Learn(EverydayActions);
            StopMoving();
            if (mIsInitializedAfterActive) ActiveMesh(true);
        }
        if (!mIsUpdate) return;
        mStateManager.Update();
        CountNoOperation();
        if (mIsEmotionActive && SceneStateManager.GetSceneLevelNext() != SceneStateManager.GetSceneLevel()) DestroyEmotion();
    }
}
