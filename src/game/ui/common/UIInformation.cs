/*
 * Shows one line of text by means of a small state machine: the In clip plays, a touch starts the
 * Out clip, and the end of that closes the screen. OPENING and CLOSING end when the animator's
 * normalized time reaches 1. SetStateOpening and SetStateClosing start a clip and queue its state
 * together, so that each state tests its own clip. Initialize empties the text, so a message has
 * to be set after it.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A line that slides in, waits for a touch anywhere and slides out.</summary>
public sealed class UIInformationManager() : UIScreen<UIInformationController>()
{
    public UIInformationController? GetInformationController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Information")]
public sealed class UIInformationController : UIPart
{
    public enum UI_INFORMATION_STATE { NONE = -1, OPENING, WAIT, CLOSING }

    StateManager<UI_INFORMATION_STATE> mStateManager = new();
    [At] Animator mAnimator = null!;
    [At("Text_Information")] Text mTextMessage = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(UI_INFORMATION_STATE.OPENING, ProcessOpening);
        mStateManager.RegistState(UI_INFORMATION_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(UI_INFORMATION_STATE.CLOSING, ProcessClosing);
        // No clip is started here, so the first ProcessOpening goes by what the animator already
        // plays.
        mStateManager.SetInitState(UI_INFORMATION_STATE.OPENING);
    }

    protected override void OnUpdate() => mStateManager.Update();

    public override void Initialize() => SetMessage("");

    public void SetMessage(string message) => mTextMessage.Value = message;

    public void SetStateOpening()
    {
        mAnimator.Play("UI_Information_Controller_In");
        mStateManager.SetNextState(UI_INFORMATION_STATE.OPENING);
    }

    public void SetStateWait() => mStateManager.SetNextState(UI_INFORMATION_STATE.WAIT);

    public void SetStateClosing()
    {
        mAnimator.Play("UI_Information_Controller_Out");
        mStateManager.SetNextState(UI_INFORMATION_STATE.CLOSING);
    }

    void ProcessOpening() { if (mAnimator.NormalizedTime >= 1) SetStateWait(); }

    void ProcessWait()
    {
        // MOVE and STAY count as well as PUSH, so a finger that is already down when WAIT begins
        // closes the line without a new press.
        if (InputManager.GetTouchInfo(0).mState is InputManager.TOUCH_STATE.PUSH or InputManager.TOUCH_STATE.MOVE or InputManager.TOUCH_STATE.STAY) SetStateClosing();
    }

    void ProcessClosing()
    {
        if (mAnimator.NormalizedTime < 1) return;
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.INFORMATION);
        // Rewinds for the next showing. Left in CLOSING with the Out clip at its end, the next
        // update would ask to close the screen again.
        SetStateOpening();
    }
}
