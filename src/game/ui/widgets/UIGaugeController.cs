/*
 * Runs the shown value towards a goal in equal steps, by way of a state manager with two states.
 * Initialize comes first; then SetValueGoal and SetStateMoving start a run, OnUpdate drives
 * ProcessMoving, and SetFinished ends it exactly on the goal.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Shows a value against its maximum, and can run to another value: the whole way takes a second.</summary>
public sealed class UIGaugeController : Component
{
    public enum GAUGE_STATE { NONE = -1, WAIT, MOVING }

    /// <summary>The part of the maximum that one frame moves.</summary>
    const float GAUGE_MOVE_SPEED = 0.033333335f;

    StateManager<GAUGE_STATE>? mStateManager;
    Image? mImageGauge;
    float mValueNow, mValueGoal, mValueMax;
    /// <summary>1 upwards, -1 downwards.</summary>
    float mGaugeMove;

    public void Initialize(Image gauge)
    {
        mImageGauge = gauge;
        mGaugeMove = 1;
        // Later calls keep the states that the first one registered.
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(GAUGE_STATE.WAIT, static () => { });
        mStateManager.RegistState(GAUGE_STATE.MOVING, ProcessMoving);
        mStateManager.SetInitState(GAUGE_STATE.WAIT);
    }

    public void SetValueMax(float value) { mValueMax = value; Draw(); }
    public void SetValueNow(float value) { mValueNow = value; Draw(); }
    public void SetValueGoal(float value) => mValueGoal = value;
    public float GetValueNow() => mValueNow;

    public void SetStateMoving()
    {
        // Fixed for the whole run: a goal set afterwards on the other side makes the next step
        // jump to it.
        mGaugeMove = mValueGoal < mValueNow ? -1 : 1;
        mStateManager!.SetNextState(GAUGE_STATE.MOVING);
    }

    /// <summary>Jumps to the goal.</summary>
    public void SetFinished()
    {
        SetValueNow(mValueGoal);
        SetStateWait();
    }

    public void SetStateWait() => mStateManager!.SetNextState(GAUGE_STATE.WAIT);

    /// <summary>
    /// A run that is asked for but not yet entered counts too.
    /// </summary>
    public bool IsMoving() => mStateManager!.GetStateEnum() == GAUGE_STATE.MOVING
        || mStateManager.IsRegistNextState() && mStateManager.GetNextStateEnum() == GAUGE_STATE.MOVING;

    protected override void OnUpdate() => mStateManager?.Update();

    void ProcessMoving()
    {
        // With a maximum of 300 a step is about 10: from 0 towards 95 the tenth reaches 100, the
        // product below turns negative, and SetFinished sets 95.
        mValueNow += mGaugeMove * mValueMax * GAUGE_MOVE_SPEED;
        // Without a maximum it would never arrive.
        if ((mValueGoal - mValueNow) * mGaugeMove <= 0 || mValueMax <= 0) SetFinished();
        else Draw();
    }

    /// <summary>
    /// Without a maximum the gauge is full, and nothing is divided by 0.
    /// </summary>
    void Draw() { if (mImageGauge.Alive() is { } image) image.FillAmount = mValueMax > 0 ? mValueNow / mValueMax : 1; }
}
