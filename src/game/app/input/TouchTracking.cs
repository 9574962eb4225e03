/*
 * Turns the engine's touches into the slots that the gesture methods of InputManager read. Update
 * first clears slots that are released or no longer reported, then lets Follow advance the others,
 * and last measures the pinch. Follow asks StateOf for the state and keeps positions, times and
 * the sparkle in line with it.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

public static partial class InputManager
{
    public static void Update()
    {
        var touches = World.Current.Touches.Now;
        for (int id = 0; id < mTouchList.Length; id++) // a release is seen for one step
            if (mTouchList[id].mState == TOUCH_STATE.RELEASE || !IsReported(touches, id)) mTouchList[id].Clear();

        if (mTouchCount == 0)
        {
            mPinchDistance = 0;
            mIsPointMove = false;
            TouchEffect.Fade();
            return;
        }
        for (int i = 0; i < mTouchCount; i++)
            if (touches[i].Finger is >= 0 and < DefineInput.TOUCH_MAX) Follow(touches[i]);
        // In device pixels, and 0 unless fingers 0 and 1 are both followed.
        mPinchDistance = mTouchList[0].mState != TOUCH_STATE.NONE && mTouchList[1].mState != TOUCH_STATE.NONE
            ? Vector2.Distance(mTouchList[0].mPosition, mTouchList[1].mPosition) : 0;
    }

    static bool IsReported(IReadOnlyList<Touch> touches, int id)
    {
        for (int i = 0; i < touches.Count; i++) if (touches[i].Finger == id) return true;
        return false;
    }

    static void Follow(Touch touch)
    {
        ref var slot = ref mTouchList[touch.Finger];
        slot.mPositionPrev = slot.mPosition;
        slot.mPosition = touch.Position;
        // Added before the state is handled, so the step of the release counts: a press and a
        // release three steps of 0.02 later give 0.06.
        slot.mTouchTime += Clock.Delta;
        slot.mFlickTime += Clock.Delta;
        slot.mState = StateOf(touch, slot.mEnable);
        bool first = touch.Finger == 0;
        switch (slot.mState)
        {
            case TOUCH_STATE.PUSH:
                slot.mEnable = true;
                slot.mFingerID = touch.Finger;
                slot.mBeganPos = slot.mFlickBeganPos = slot.mPosition;
                slot.mTouchTime = slot.mFlickTime = 0;
                // Below this scene level no sparkle is made, and Move and Release then find
                // nothing to act on.
                if (first && SceneStateManager.GetSceneLevel() >= DefineScene.SCENE.START) TouchEffect.Begin(slot.mPosition);
                break;
            case TOUCH_STATE.MOVE:
                mIsPointMove = true;
                if (first) TouchEffect.Move(slot.mPosition);
                break;
            case TOUCH_STATE.STAY:
                slot.mFlickBeganPos = slot.mPosition;
                // Only the last sweep counts for a flick: a finger held still for 2 seconds and
                // then swept for 0.1 has a flick time of 0.1, but a touch time of 2.1.
                slot.mFlickTime = 0;
                break;
            case TOUCH_STATE.RELEASE:
                slot.mReleasePos = slot.mPosition;
                if (first) TouchEffect.Release();
                break;
            // NONE and CANCEL free the slot at once, so no release is seen and neither a click nor
            // a flick is reported.
            default:
                slot.Clear();
                mIsPointMove = false;
                if (first) TouchEffect.Fade();
                break;
        }
    }

    /// <summary>A finger that leaves the game area is released there, and pressed anew where it comes back.</summary>
    static TOUCH_STATE StateOf(Touch touch, bool wasPressed)
    {
        if (IsOutOfGameScreen(ScreenManager.GetUIScreenPos(touch.Position))) return wasPressed ? TOUCH_STATE.RELEASE : TOUCH_STATE.NONE;
        var state = (TOUCH_STATE)touch.Phase;
        // The "or" belongs to the pattern, so wasPressed guards both states. A finger already down
        // when the slots were cleared thus begins with a press too.
        return !wasPressed && state is TOUCH_STATE.MOVE or TOUCH_STATE.STAY ? TOUCH_STATE.PUSH : state;
    }
}
