/*
 * Runs a fade as a small state machine over one shared range, which FadeUpdate writes into the
 * mask's material. A request from FadeInStart or FadeOutStart passes through its start phase,
 * where FadeTo sets the target, then UPDATE until the time is over, then END, where it rests until
 * the next request. Initialize has to come first, SetTransition once the canvases exist, and
 * Update once a step. While the continue flag is set, a request skips straight to END.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Game;

/// <summary>Covers and uncovers the whole picture between two scenes. A range of 0 is covered, 1 is open.</summary>
public static class FadeSystem
{
    public enum FADE_SYSTEM_PHASE { NONE, WAIT, IN_START, OUT_START, UPDATE, END, MAX }

    /// <param name="mTime">In seconds.</param>
    public record struct FadeParam(float mRange, float mTime);

    const float DEFAULT_TIME = 0.5f;
    static readonly FadeParam Open = new(1, 0);

    static FadeParam mFadeParamNow = Open, mFadeParamTarget = Open;
    static float mStartRange;
    static StateManager<FADE_SYSTEM_PHASE> mStateManager = new();
    static SceneObject? mTransition;
    static Image? mImageMask;
    static bool mIsInitialized;
    /// <summary>The running scene neither fades in nor out.</summary>
    static bool mIsContinue;

    public static void Initialize()
    {
        // The state manager's own Initialize doesn't clear its handlers, so a second run would
        // register each of them twice.
        if (mIsInitialized) return;
        mIsInitialized = true;
        mFadeParamNow = mFadeParamTarget = Open;
        mIsContinue = false;
        mStateManager.Initialize();
        mStateManager.RegistState(FADE_SYSTEM_PHASE.WAIT, static () => { });
        mStateManager.RegistState(FADE_SYSTEM_PHASE.IN_START, static () => FadeTo(1));
        mStateManager.RegistState(FADE_SYSTEM_PHASE.OUT_START, static () => FadeTo(0));
        mStateManager.RegistState(FADE_SYSTEM_PHASE.UPDATE, FadeUpdate);
        mStateManager.RegistState(FADE_SYSTEM_PHASE.END, FadeEnd);
        mStateManager.SetInitState(FADE_SYSTEM_PHASE.WAIT);
    }

    /// <summary>Takes the mask, as soon as there are canvases to hold it.</summary>
    public static void SetTransition()
    {
        if (mTransition != null) return;
        mTransition = UIManager.GetTransition(1, 1);
        mImageMask = mTransition.Alive()?.Find("Image_Mask")?.Get<Image>();
    }

    public static void Update()
    {
        if (mIsInitialized) mStateManager.Update();
        else SystemLog.OutputLogError("FadeSystem の初期化が完了していません.");
    }

    public static void FadeInStart() => mStateManager.SetNextState(FADE_SYSTEM_PHASE.IN_START);
    public static void FadeOutStart() => mStateManager.SetNextState(FADE_SYSTEM_PHASE.OUT_START);
    /// <summary>
    /// Still true right after a new request, until the next Update leaves END; ask only after that.
    /// </summary>
    public static bool IsFadeEnd() => mStateManager.GetStateEnum() == FADE_SYSTEM_PHASE.END;

    public static void ContinueCheck() => mIsContinue = SceneStateManager.GetSceneLevel()
        is SCENE.SET_UP or SCENE.SET_UP_BUNDLE or SCENE.START or SCENE.EVENT or SCENE.SPIRIT_TALK
        or (>= SCENE.DEBUG and <= SCENE.VIEW_SOUND) or SCENE.VIEW_ACTION;

    public static void SetContinueFlag(bool isContinue) => mIsContinue = isContinue;
    /// <summary>The next fade starts from here.</summary>
    public static void SetParamNowRange(float range) => mFadeParamNow.mRange = range;
    public static void SetEnable(bool enable) => mTransition.Alive()?.SetActive(enable);

    static void FadeTo(float range)
    {
        // The same Update takes this up, so a caller that waits for IsFadeEnd isn't held up; the
        // range stays as it was.
        if (mIsContinue) { mStateManager.SetNextState(FADE_SYSTEM_PHASE.END); return; }
        SetEnable(true);
        // Starting from the present range lets a fade that interrupts another go on without a
        // jump.
        mStartRange = mFadeParamNow.mRange;
        mFadeParamNow.mTime = 0;
        mFadeParamTarget = new(range, DEFAULT_TIME);
        mStateManager.SetNextState(FADE_SYSTEM_PHASE.UPDATE);
    }

    static void FadeUpdate()
    {
        bool isOver = mFadeParamNow.mTime > mFadeParamTarget.mTime;
        if (!mIsContinue)
        {
            // Fading out from 1, 0.25 of 0.5 seconds gives 1 + (0 - 1) * 0.5 = 0.5. At the end the
            // target itself is written, so that FadeEnd can compare with exactly 1.
            mFadeParamNow.mRange = isOver ? mFadeParamTarget.mRange
                : mStartRange + (mFadeParamTarget.mRange - mStartRange) * (mFadeParamNow.mTime / mFadeParamTarget.mTime);
            if (mImageMask.Alive() is { } mask)
            {
                if (isOver) mask.OwnMaterial.Color = Color.Black;
                mask.OwnMaterial.SetFloat("_Range", mFadeParamNow.mRange);
            }
            mFadeParamNow.mTime += Clock.Delta;
        }
        // A continue flag set in mid-fade ends it here, with the range left where it stood.
        if (mIsContinue || isOver) mStateManager.SetNextState(FADE_SYSTEM_PHASE.END);
    }

    /// <summary>An open mask is put away, so that touches reach what lies behind it; a closed one keeps the picture covered.</summary>
    static void FadeEnd()
    {
        if (mFadeParamNow.mRange == 1) SetEnable(false);
    }
}
