/*
 * Plays the buttons in, takes one choice and carries it out only after they have played out.
 * SetStateOpen begins it; a button or a tap elsewhere leads to Choose, which keeps the callback
 * and starts the closing clip. ProcessClosing waits for that clip, closes the talk window and runs
 * what was kept.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>What the player may do after a villager's words: give them something, ask for their wish, look at it. A tap elsewhere does none of it.</summary>
[Template(PATH)]
public sealed class UIButtonMessageController : UIPart
{
    public enum UI_BUTTON_MESSAGE_STATE { NONE = -1, TUTORIAL, OPEN, CLOSING, CLOSED }

    internal const string PATH = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Message";

    StateManager<UI_BUTTON_MESSAGE_STATE> mStateManager = new();
    [At] Animator mAnimator = null!;
    [At("Button/Button_Present")] UIButtonController mButtonControllerPresent = null!;
    [At("Button/Button_Wish")] UIButtonController mButtonControllerWish = null!;
    [At("Button/Button_Confirmation")] UIButtonController mButtonControllerConfirmation = null!;
    public Action? mFuncPresent, mFuncWish, mFuncConfirmation, mFuncOutside;
    /// <summary>What the player chose.</summary>
    Action? mChosen;

    public static UIButtonMessageController Create()
    {
        var buttons = Make<UIButtonMessageController>(UIManager.GetMaskPanel()!);
        // Stays hidden until SetStateOpen, which lets the owner set callbacks and buttons
        // beforehand.
        buttons.Object.SetActive(false);
        return buttons;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.OPEN, ProcessOpen);
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.CLOSING, ProcessClosing);
        // Does nothing, so the chosen callback does not run again while the closing clip stands at
        // its end.
        mStateManager.RegistState(UI_BUTTON_MESSAGE_STATE.CLOSED, static () => { });
        mStateManager.SetInitState(UI_BUTTON_MESSAGE_STATE.OPEN);
    }

    public override void Initialize()
    {
        // The field is read at the press and not here, so the owner may still change a callback
        // after Initialize.
        mButtonControllerPresent.SetListenerOnClick(() => Choose(mFuncPresent));
        mButtonControllerWish.SetListenerOnClick(() => Choose(mFuncWish));
        mButtonControllerConfirmation.SetListenerOnClick(() => Choose(mFuncConfirmation));
    }

    protected override void OnUpdate() => mStateManager.Update();

    public void SetButtonPresentActive(bool b) => mButtonControllerPresent.Object.SetActive(b);
    public void SetButtonWishActive(bool b) => mButtonControllerWish.Object.SetActive(b);
    public void SetButtonConfirmationActive(bool b) => mButtonControllerConfirmation.Object.SetActive(b);
    public void SetButtonPresentInteractable(bool b) => mButtonControllerPresent.SetInteractable(b);
    public void SetButtonWishInteractable(bool b) => mButtonControllerWish.SetInteractable(b);
    public void SetButtonConfirmationInteractable(bool b) => mButtonControllerConfirmation.SetInteractable(b);

    public void SetStateOpen()
    {
        Object.SetActive(true);
        mAnimator.Play("UI_Button_Message_Controller_In", 0);
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.OPEN);
    }

    /// <summary>The tap that ended the words must not also choose.</summary>
    void ProcessOpen() { if (mAnimator.NormalizedTime >= 1 && InputManager.IsClick(0)) Choose(mFuncOutside); }

    void Choose(Action? action)
    {
        // Once the closing clip plays, the choice is made. If Present is pressed and then Wish
        // during the clip, Present's callback is the one that runs.
        if (mAnimator.State == "UI_Button_Message_Controller_Out") return;
        mChosen = action;
        SetStateClosing();
    }

    public void SetStateClosing()
    {
        mAnimator.Play("UI_Button_Message_Controller_Out", 0);
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.CLOSING);
    }

    void ProcessClosing()
    {
        if (mAnimator.NormalizedTime < 1) return;
        // The order counts: the state leaves CLOSING first, then the window closes, and only then
        // does the callback run. A callback that opens the next conversation would otherwise have
        // it shut again by this Close.
        mStateManager.SetNextState(UI_BUTTON_MESSAGE_STATE.CLOSED);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
        mChosen?.Invoke();
    }
}
