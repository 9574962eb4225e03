/*
 * Adds press, long press and repetition to the common button by means of a small state machine
 * that OnUpdate drives. A press runs the touched callbacks at once and goes to TOUCHED; after the
 * threshold the long callbacks run and TOUCHED_LONG follows, where the update callbacks run once
 * per interval. Letting go, a second finger or a disabled button leads back to WAIT. Clicks still
 * take the path of the base class, apart from these states.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A button that also acts when it is held, first after a while and then again and again.</summary>
public sealed class UIButtonControllerTouch : UIButtonController, IPointerDown
{
    public enum BUTTON_TOUCH_STATE { NONE = -1, WAIT, TOUCHED, TOUCHED_LONG }

    StateManager<BUTTON_TOUCH_STATE>? mStateManager;
    /// <summary>In seconds.</summary>
    float mTouchTimeCount, mTouchTimeThreshold, mTouchTimeUpdateInterval;
    List<Action> mListEventFuncOnTouched = [], mListEventFuncOnTouchedLong = [], mListEventFuncOnTouchedLongUpdate = [];

    /// <summary>
    /// The state machine is built only once, but the times go back to 0 with each call, so
    /// SetThreshold and SetInterval belong after it. Left at 0, the long press comes with the first
    /// update of a hold and the repetition with each one after.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        if (mStateManager is null)
        {
            mStateManager = new();
            mStateManager.Initialize();
            mStateManager.RegistState(BUTTON_TOUCH_STATE.WAIT, static () => { });
            mStateManager.RegistState(BUTTON_TOUCH_STATE.TOUCHED, ProcessTouched);
            mStateManager.RegistState(BUTTON_TOUCH_STATE.TOUCHED_LONG, ProcessTouchedLong);
            mStateManager.SetInitState(BUTTON_TOUCH_STATE.WAIT);
        }
        mTouchTimeCount = mTouchTimeThreshold = mTouchTimeUpdateInterval = 0;
    }

    /// <summary>Seconds until holding counts as a long press.</summary>
    public void SetThreshold(float seconds) => mTouchTimeThreshold = seconds;
    /// <summary>Seconds between the repetitions after that.</summary>
    public void SetInterval(float seconds) => mTouchTimeUpdateInterval = seconds;

    public void AddListenerOnTouched(Action func) => mListEventFuncOnTouched.Add(func);
    public void RemoveListenerOnTouched(Action func) => mListEventFuncOnTouched.Remove(func);
    public void RemoveAllListenersOnTouched() => mListEventFuncOnTouched.Clear();

    public void AddListenerOnTouchedLong(Action func) => mListEventFuncOnTouchedLong.Add(func);
    public void RemoveListenerOnTouchedLong(Action func) => mListEventFuncOnTouchedLong.Remove(func);
    public void RemoveAllListenersOnTouchedLong() => mListEventFuncOnTouchedLong.Clear();

    public void AddListenerOnTouchedLongUpdate(Action func) => mListEventFuncOnTouchedLongUpdate.Add(func);
    public void RemoveListenerOnTouchedLongUpdate(Action func) => mListEventFuncOnTouchedLongUpdate.Remove(func);
    public void RemoveAllListenersOnTouchedLongUpdate() => mListEventFuncOnTouchedLongUpdate.Clear();

    public void RemoveAllListeners()
    {
        RemoveAllListenersOnClick();
        RemoveAllListenersOnTouched();
        RemoveAllListenersOnTouchedLong();
        RemoveAllListenersOnTouchedLongUpdate();
    }

    public void OnPointerDown(PointerEvent e)
    {
        // Before Initialize there is no state machine, and the press is ignored.
        if (mStateManager is null || !IsInteractable()) return;
        // A second finger calls off a hold that is already running, and the touched callbacks
        // don't run.
        if (InputManager.GetTouchCount() > 1) { SetStateWait(); return; }
        Run(mListEventFuncOnTouched);
        mStateManager.SetNextState(BUTTON_TOUCH_STATE.TOUCHED);
    }

    protected override void OnUpdate() => mStateManager?.Update();

    void SetStateWait()
    {
        mTouchTimeCount = 0;
        mStateManager!.SetNextState(BUTTON_TOUCH_STATE.WAIT);
    }

    void ProcessTouched()
    {
        if (!IsHeldFor(mTouchTimeThreshold)) return;
        // IsHeldFor has set the count back to 0 by now, so the first repetition comes a full
        // interval later. If a callback disables the button, the next update notices and returns
        // to WAIT.
        Run(mListEventFuncOnTouchedLong);
        mStateManager!.SetNextState(BUTTON_TOUCH_STATE.TOUCHED_LONG);
    }

    void ProcessTouchedLong() { if (IsHeldFor(mTouchTimeUpdateInterval)) Run(mListEventFuncOnTouchedLongUpdate); }

    /// <summary>Counts on while one finger holds the button, and starts anew when the time is over.</summary>
    bool IsHeldFor(float seconds)
    {
        // With a threshold of 0.5 and steps of 1/60 second, 29 steps make 0.483, below the limit
        // of 0.492, and the 30th passes it.
        mTouchTimeCount += Clock.Delta;
        // Asked before the time is, so a finger lifted in the very update that would complete the
        // time triggers nothing. The count comes first because touch 0 is read only when there is
        // one.
        if (InputManager.GetTouchCount() != 1 || InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.RELEASE || !IsInteractable()) { SetStateWait(); return false; }
        // The sum of many steps falls a hair short of the time.
        if (mTouchTimeCount < seconds - Clock.Delta / 2) return false;
        // What went beyond the time is dropped: a step of 0.35 seconds with an interval of 0.1
        // gives one repetition, not three.
        mTouchTimeCount = 0;
        return true;
    }
}
