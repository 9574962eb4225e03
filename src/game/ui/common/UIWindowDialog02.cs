using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>A message with one, two or three buttons.</summary>
public class UIWindowDialog02Manager() : UIScreen<UIWindowDialog02Controller>(DefineResource.PATH_PREFAB_UI_COMMON, "UI_Window_Dialog_02", 1)
{
    public UIWindowDialog02Controller? mUIWindowDialog02Controller => Controller;

    public override void Open()
    {
        base.Open();
        UIManager.PlaySE(COMMON_SE_WINDOW_OPEN);
    }
}

/// <summary>The player's choice runs the action of the button; then the dialog closes.</summary>
public class UIWindowDialog02Controller : UIScreenController
{
    Animator mAnimator = null!;
    Text mTextDialog = null!, mTextButtonOK = null!, mTextButtonCancel = null!, mTextButtonCenter = null!;
    UIButtonController mButtonControllerOK = null!, mButtonControllerCenter = null!;
    UIButtonControllerAndroidReturn mButtonControllerCancel = null!;

    public override void Initialize()
    {
        mAnimator = Object.Find("Controller")!.Get<Animator>()!;
        mTextDialog = Widget<Text>("Text_Dialog");
        (mButtonControllerOK, mTextButtonOK) = ButtonAt<UIButtonController>("Button_OK", "Text_OK");
        (mButtonControllerCancel, mTextButtonCancel) = ButtonAt<UIButtonControllerAndroidReturn>("Button_Cancel", "Text_Cancel");
        (mButtonControllerCenter, mTextButtonCenter) = ButtonAt<UIButtonController>("Button_Center", "Text_Center");
        mButtonControllerOK.AddListenerOnClick(ProcessClose);
        mButtonControllerCancel.AddListenerOnClick(ProcessClose);
        mButtonControllerCenter.AddListenerOnClick(ProcessClose);
        mButtonControllerCancel.SetSoundSE(COMMON_SE_CANCEL);
    }

    /// <summary>The middle button alone.</summary>
    public void SetButtonOne() => mAnimator.Play("UI_Window_Dialog_02_Controller_One");
    /// <summary>OK and Cancel.</summary>
    public void SetButtonTwo() => mAnimator.Play("UI_Window_Dialog_02_Controller_Two");
    public void SetButtonThree() => mAnimator.Play("UI_Window_Dialog_02_Controller_Three");

    public void SetTextDialog(string text) => mTextDialog.Value = text;
    public void SetTextButtonOK(string text) => mTextButtonOK.Value = text;
    public void SetTextButtonCancel(string text) => mTextButtonCancel.Value = text;
    public void SetTextButtonCenter(string text) => mTextButtonCenter.Value = text;

    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Install(mButtonControllerOK, sound, action, ProcessClose);
    /// <summary>The dialog stays open.</summary>
    public void SetFuncButtonOKWithoutClose(Action? action) => Install(mButtonControllerOK, COMMON_SE_ENTER_03, action);
    public void SetFuncButtonCancel(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL) => Install(mButtonControllerCancel, sound, action, ProcessClose);
    public void SetFuncButtonCenter(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL) => Install(mButtonControllerCenter, sound, action, ProcessClose);
    /// <summary>The dialog stays open, and the button makes no sound of its own.</summary>
    protected void SetFuncButtonCenterWithoutClose(Action action) => Install(mButtonControllerCenter, COMMON_SE_SOUND_NONE, action);

    static void Install(UIButtonController button, COMMON_SOUND_ENUM sound, params ReadOnlySpan<Action?> actions)
    {
        button.RemoveAllListenersOnClick();
        foreach (var action in actions) button.AddListenerOnClick(action);
        button.SetSoundSE(sound);
    }

    public virtual void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_02);
}
