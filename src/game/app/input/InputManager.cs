using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// The fingers on the scene, in device pixels that count upwards. What decides a gesture is measured in units of the
/// 960 x 540 picture. The mouse counts as a finger.
/// </summary>
public static partial class InputManager
{
    /// <summary>Numbered like the phases of the engine's touches.</summary>
    public enum TOUCH_STATE { NONE = -1, PUSH, MOVE, STAY, RELEASE, CANCEL }

    public struct TouchInfo
    {
        public TOUCH_STATE mState;
        public Vector2 mBeganPos, mReleasePos, mPosition, mPositionPrev;
        /// <summary>Where the finger last rested.</summary>
        public Vector2 mFlickBeganPos;
        /// <summary>Seconds since the press, and since the finger last rested.</summary>
        public float mTouchTime, mFlickTime;
        /// <summary>The press was seen.</summary>
        public bool mEnable;
        public int mFingerID;

        /// <summary>The times begin below 0, so that a release without a press is no gesture.</summary>
        public static readonly TouchInfo Free = new() { mState = TOUCH_STATE.NONE, mTouchTime = -1, mFlickTime = -1, mFingerID = -1 };
        public void Clear() => this = Free;
    }

    static bool mEnable;
    /// <summary>A place for each finger, by its number.</summary>
    static TouchInfo[] mTouchList = Enumerable.Repeat(TouchInfo.Free, DefineInput.TOUCH_MAX).ToArray();
    /// <summary>Counted by the engine, so that it also holds while buttons are told of a press, before <see cref="Update"/>.</summary>
    static int mTouchCount => World.Current.Touches.Count;
    static float mPinchDistance;
    static bool mIsPointMove;

    public static void Initialize()
    {
        TouchFunctions.SetRaycastEnable(true);
        mEnable = true;
        mPinchDistance = 0;
        mIsPointMove = false;
        Array.Fill(mTouchList, TouchInfo.Free);
        TouchEffect.End();
    }

    /// <summary>While it is off, fingers are followed but no gesture is reported.</summary>
    public static void SetEnable(bool enable) => mEnable = enable;
    public static bool IsEnable() => mEnable;

    // ---- gestures ----

    public static bool IsClick(int id)
    {
        ref readonly var touch = ref mTouchList[id];
        return mEnable && touch.mState == TOUCH_STATE.RELEASE && touch.mTouchTime is > 0 and < DefineInput.IS_LONG_TOUCH_TIME
            && Distance(touch.mBeganPos, touch.mReleasePos) < DefineInput.CLICK_RANGE;
    }

    public static bool IsFlick()
    {
        ref readonly var touch = ref mTouchList[0];
        return mEnable && touch.mState == TOUCH_STATE.RELEASE && touch.mFlickTime is > 0 and < DefineInput.IS_FLICK_TIME
            && Distance(touch.mBeganPos, touch.mReleasePos) > DefineInput.FLICK_RANGE;
    }

    public static Vector2 GetFlickDir() => GetMoveDiff(0);
    public static bool IsPinchStart() => mEnable && (mTouchList[0].mState == TOUCH_STATE.PUSH || mTouchList[1].mState == TOUCH_STATE.PUSH);

    // ---- fingers ----

    public static int GetTouchCount() => mTouchCount;
    public static Vector2 GetTouchPos(int id) => mTouchList[id].mPosition;
    public static float GetTouchTime(int id) => mTouchList[id].mTouchTime;

    public static Vector2 GetMoveDiff(int id) => mTouchList[id].mPosition - mTouchList[id].mBeganPos;
    public static float GetMoveDistance(int id) => GetMoveDiff(id).Length();
    public static float GetMoveDistance_Screen(int id) => Distance(mTouchList[id].mBeganPos, mTouchList[id].mPosition);

    /// <summary>Some finger has moved since all were up.</summary>
    public static bool IsPointMove() => mIsPointMove;

    public static float GetPinchDistance() => mPinchDistance;
    public static float GetPinchDistance_Screen() => Distance(mTouchList[0].mPosition, mTouchList[1].mPosition);

    /// <summary>A copy; a free one when the finger is up.</summary>
    public static TouchInfo GetTouchInfo(int id) => SearchTouchInfoIndex(id) is >= 0 and var index ? mTouchList[index] : TouchInfo.Free;
    public static int SearchTouchInfoIndex(int id) => Array.FindIndex(mTouchList, touch => touch.mFingerID == id);
    public static int SearchTouchInfoEmpty() => Array.FindIndex(mTouchList, static touch => !touch.mEnable);

    /// <summary>For a point in units of the picture; its edges count as inside.</summary>
    public static bool IsOutOfGameScreen(Vector2 position) =>
        position.X is < 0 or > DefineCommon.DEFAULT_SCREEN_WIDTH || position.Y is < 0 or > DefineCommon.DEFAULT_SCREEN_HEIGHT;

    static float Distance(Vector2 from, Vector2 to) => Vector2.Distance(ScreenManager.GetUIScreenPos(from), ScreenManager.GetUIScreenPos(to));
}
