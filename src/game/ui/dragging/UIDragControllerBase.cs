/*
 * Leads a touch on an icon through the states WAIT, TOUCHED and PICKED. OnPointerDown starts it,
 * ProcessTouched decides in each frame between tap, pick, sideways move and status, and
 * ProcessPicked moves the copy until the finger lifts. All ways out go through SetStateWait, which
 * puts the copy back and lets the list scroll again. Initialize has to run before the first touch,
 * and the flags, callbacks and status controller are to be set after it, since it clears them.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>
/// An icon of a list that can be tapped, held for its status, or picked up and dropped elsewhere. A sideways move gives
/// the touch back to the list.
/// </summary>
[UpdateOrder(UpdateOrderAttribute.Last)] // on release the screen must still find the icon picked
public class UIDragControllerBase : Component, IPointerDown
{
    public enum DRAG_STATE { NONE = -1, WAIT, TOUCHED, PICKED }

    /// <summary>Seconds after which a touch is no tap any more, but a wish to see the status.</summary>
    const float HOLD_TIME = 0.5f;
    /// <summary>The sine of 15 degrees: a flatter move isn't upwards.</summary>
    const float UP_SINE = 0.25881904f;

    protected StateManager<DRAG_STATE>? mStateManager;
    protected bool mIsEnable, mIsClickEnable, mIsDraggedOnlyUp;
    /// <summary>The copy of the icon that follows the finger, and where it rests.</summary>
    protected SceneObject? mDraggingObject, mParentObject;
    protected ScrollView? mScrollRect;
    float mTimeCount;
    UIStatusMiniControllerBase? mStatusMiniController;
    bool mIsStatusMiniOpened;
    public Action? mFuncWait, mFuncPicked, mFuncTouch;

    public virtual void Initialize()
    {
        // The states are registered only once, so Initialize can be called again for an icon in
        // reuse. Such a call resets the settings below, but keeps the current state, the dragged
        // copy, its parent and the list.
        if (mStateManager is null)
        {
            mStateManager = new();
            mStateManager.Initialize();
            mStateManager.RegistState(DRAG_STATE.WAIT, static () => { });
            mStateManager.RegistState(DRAG_STATE.TOUCHED, ProcessTouched);
            mStateManager.RegistState(DRAG_STATE.PICKED, ProcessPicked);
            mStateManager.SetInitState(DRAG_STATE.WAIT);
        }
        // Picking is off until SetEnable allows it, while taps work from the start.
        mIsDraggedOnlyUp = mIsEnable = false;
        mIsClickEnable = true;
        mTimeCount = 0;
        mStatusMiniController = null;
        mIsStatusMiniOpened = false;
        mFuncWait = mFuncPicked = mFuncTouch = null;
    }

    public void SetEnable(bool is_enable) => mIsEnable = is_enable;
    public void SetClickEnable(bool is_enable) => mIsClickEnable = is_enable;
    public void SetDraggedOnlyUp(bool is_only_up) => mIsDraggedOnlyUp = is_only_up;
    public void SetDraggingObject(SceneObject? dragging_object) => mDraggingObject = dragging_object;
    public void SetParentObject(SceneObject? parent) => mParentObject = parent;
    public void SetScrollRect(ScrollView? scroll_rect) => mScrollRect = scroll_rect;
    public void SetStatusMiniController(UIStatusMiniControllerBase? controller) => mStatusMiniController = controller;

    /// <summary>
    /// With two or more fingers down, a new touch doesn't start anything.
    /// </summary>
    public virtual void OnPointerDown(PointerEvent e) { if (InputManager.GetTouchCount() < 2) SetStateTouched(); }

    // ---- states ----

    public void SetStateTouched()
    {
        // The list is held still while it's undecided what the touch means. SetStateWait releases
        // it, so a touch must always end there.
        if (mScrollRect.Alive() is { } list) list.Horizontal = false;
        mStateManager!.SetNextState(DRAG_STATE.TOUCHED);
    }

    public void SetStatePicked()
    {
        mFuncPicked?.Invoke();
        UIManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_SHOP_PLUS);
        mStateManager!.SetNextState(DRAG_STATE.PICKED);
    }

    public void SetStateWait()
    {
        // This callback comes after every touch, also after a tap or a sideways move, and not just
        // after a drop. It runs before the copy is put away, so it still finds the copy where it
        // was let go.
        mFuncWait?.Invoke();
        ResetDraggingObject();
        if (mScrollRect.Alive() is { } list) list.Horizontal = true;
        mTimeCount = 0;
        mIsStatusMiniOpened = false;
        mStateManager!.SetNextState(DRAG_STATE.WAIT);
    }

    public bool IsPicked() => mStateManager!.GetStateEnum() == DRAG_STATE.PICKED;

    public void ResetDraggingObject()
    {
        if (mDraggingObject.Alive() is not { } copy) return;
        // The parent is set back first, so that the zero position below counts from the resting
        // place and not from the mask panel.
        copy.SetParent(mParentObject, false);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.SetActive(false);
    }

    protected override void OnUpdate() => mStateManager?.Update();

    /// <summary>
    /// The count is tested first, so touch 0 is only asked for when there is one. A touch in
    /// RELEASE still counts as present, but no longer as held.
    /// </summary>
    static bool IsHeld => InputManager.GetTouchCount() > 0 && InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE;

    void ProcessTouched()
    {
        mTimeCount += Clock.Delta;
        if (!IsHeld)
        {
            // Letting go after 0.3 seconds is a tap; after 0.6 it isn't, and the icon just returns
            // to WAIT. The tap's action runs before mFuncWait.
            if (mTimeCount < HOLD_TIME && mIsClickEnable) mFuncTouch?.Invoke();
            SetStateWait();
        }
        else if (IsPickedStarted())
        {
            // Picking is tested before the sideways move. If the icon may be dragged in any
            // direction, a sideways move therefore picks it up; only with mIsDraggedOnlyUp does a
            // flat one reach the next branch.
            SetStatePicked();
            // Without a copy the icon still counts as picked, and there is merely nothing to draw.
            if (mDraggingObject.Alive() is not { } copy) return;
            copy.SetActive(true);
            // The new parent comes before FollowFinger, because the position set there is local to
            // it. Doing both now keeps the copy from showing at its old place for a frame.
            copy.SetParent(UIManager.GetMaskPanel(1), false);
            FollowFinger();
        }
        else if (MathF.Abs(InputManager.GetMoveDiff(0).X) > DefineInput.ICON_DRAG_OUT_RANGE) SetStateWait();
        else if (!mIsStatusMiniOpened && mTimeCount >= HOLD_TIME && mStatusMiniController.Alive() is { } status)
        {
            // The flag lets the status open once per touch. The touch goes on afterwards, so the
            // icon can still be picked up.
            status.SetActive();
            mIsStatusMiniOpened = true;
            UIManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_CURSOR_02);
        }
    }

    public bool IsPickedStarted()
    {
        if (!mIsEnable) return false;
        var move = InputManager.GetMoveDiff(0);
        float distance = move.Length();
        // Suppose both moves are long enough: (30, 10) has a length of about 31.6 and 10 / 31.6 =
        // 0.32, which is upwards, while (40, 10) gives 0.24 and is too flat. The distance is
        // tested first, which also keeps a move of length zero from being divided by, given a
        // range that isn't negative.
        return distance > DefineInput.ICON_DRAG_OUT_RANGE && (!mIsDraggedOnlyUp || move.Y / distance > UP_SINE);
    }

    void ProcessPicked()
    {
        // The copy follows once more in the frame of the release, so it is at the last touch
        // position when mFuncWait runs.
        FollowFinger();
        if (!IsHeld) SetStateWait();
    }

    void FollowFinger() { if (mDraggingObject.Alive() is { } copy) copy.Transform.LocalPosition = DraggedPosition; }

    /// <summary>Where a picked icon is drawn: above the finger, so that it stays in sight.</summary>
    internal static Vector3 DraggedPosition =>
        ExtensionMethods.ScreenToCanvasPoint(new(InputManager.GetTouchPos(0), 0)) + new Vector3(0, DefineInput.ICON_DRAGGED_POSITION_Y, 0);
}
