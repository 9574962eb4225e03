/*
 * Shows a message whose buttons are laid out by an animator state: the caller plays one of the
 * three layouts, then sets texts and actions. Actions normally pass through the inherited Answer,
 * while the WithoutClose methods put the listener and the sound straight on the button. The error
 * and download dialogs derive from this controller and use its middle button.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>A message with one, two or three buttons.</summary>
public sealed class UIWindowDialog02Manager() : UIScreen<UIWindowDialog02Controller>(panel: 1, sound: COMMON_SE_WINDOW_OPEN)
{
    public UIWindowDialog02Controller? GetWindowDialog02Controller() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_02")]
public class UIWindowDialog02Controller : UIDialogController
{
    [At] Animator mAnimator = null!;
    [At("Text_Dialog")] Text mTextDialog = null!;
    [At("Button_OK")] UIButtonController mButtonControllerOK = null!;
    [At("Button_Cancel")] UIButtonControllerAndroidReturn mButtonControllerCancel = null!;
    [At("Button_Center")] UIButtonController mButtonControllerCenter = null!;
    [At("Button_OK/Text_OK")] Text mTextButtonOK = null!;
    [At("Button_Cancel/Text_Cancel")] Text mTextButtonCancel = null!;
    [At("Button_Center/Text_Center")] Text mTextButtonCenter = null!;

    public override void Initialize()
    {
        // All three buttons are set up, whatever layout is played later, because the layout
        // methods touch only the animator and no listener.
        SetFuncButtonOK(null);
        SetFuncButtonCancel(null);
        SetFuncButtonCenter(null);
    }

    /// <summary>The middle button alone.</summary>
    public void SetButtonOne() => mAnimator.Play("UI_Window_Dialog_02_Controller_One");
    /// <summary>OK and Cancel.</summary>
    public void SetButtonTwo() => mAnimator.Play("UI_Window_Dialog_02_Controller_Two");
    /// <summary>
    /// Shows all three buttons. The state is found by its name, as in the other two layouts, so
    /// renaming it in the animator needs the same change here.
    /// </summary>
    public void SetButtonThree() => mAnimator.Play("UI_Window_Dialog_02_Controller_Three");

    public void SetTextDialog(string text) => mTextDialog.Value = text;
    public void SetTextButtonOK(string text) => mTextButtonOK.Value = text;
    public void SetTextButtonCancel(string text) => mTextButtonCancel.Value = text;
    public void SetTextButtonCenter(string text) => mTextButtonCenter.Value = text;

    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Answer(mButtonControllerOK, action, sound);
    public void SetFuncButtonCancel(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL) => Answer(mButtonControllerCancel, action, sound);
    /// <summary>
    /// The middle button has the cancel sound by default, unlike OK, so a caller using it to
    /// confirm may want to pass another.
    /// </summary>
    public void SetFuncButtonCenter(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL) => Answer(mButtonControllerCenter, action, sound);

    /// <summary>The dialog stays open.</summary>
    public void SetFuncButtonOKWithoutClose(Action? action)
    {
        // The listener bypasses Answer, so an action that should end the dialog has to call
        // ProcessClose itself. The sound is fixed here and is no parameter.
        mButtonControllerOK.SetListenerOnClick(action);
        mButtonControllerOK.SetSoundSE(COMMON_SE_ENTER_03);
    }

    /// <summary>The dialog stays open, and the button makes no sound of its own.</summary>
    protected void SetFuncButtonCenterWithoutClose(Action action)
    {
        // Only derived dialogs can call this. They play a sound inside the action instead, and
        // closing is left to that action too.
        mButtonControllerCenter.SetListenerOnClick(action);
        mButtonControllerCenter.SetSoundSE(COMMON_SE_SOUND_NONE);
    }

    /// <summary>
    /// Derived dialogs override this with their own id. Without that, closing them would be asked
    /// for under the id of this window.
    /// </summary>
    public override void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_02);
}
