/*
 * Shows a scrolling text with a title and up to three buttons. The manager opens the window and
 * then moves the text back to its start. Left and Close pass their actions through the inherited
 * Answer, while the right button gets its listener directly and begins with an action that closes
 * the dialog and opens a web page.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>A long text under a title.</summary>
public sealed class UIWindowDialog03Manager() : UIScreen<UIWindowDialog03Controller>(panel: 1, sound: COMMON_SE_WINDOW_OPEN)
{
    public UIWindowDialog03Controller? GetWindowDialog03Controller() => Controller;

    public override void Open()
    {
        // The controller is read only after the base has opened the screen, and the reset is
        // skipped if there is none.
        base.Open();
        Controller?.ResetScroll();
    }
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_03")]
public sealed class UIWindowDialog03Controller : UIDialogController
{
    [At("Title/Text_Title")] Text mTextTitle = null!;
    [At("Scroll_View_Text/Text_Only")] Text mTextOnly = null!;
    /// <summary>
    /// This is the same object as mTextOnly, taken by its rectangle, since scrolling moves the text
    /// object itself.
    /// </summary>
    [At("Scroll_View_Text/Text_Only")] RectTransform mRectTransform = null!;
    [At("Button_Left")] UIButtonController mButtonControllerLeft = null!;
    [At("Button_Right")] UIButtonControllerAndroidReturn mButtonControllerRight = null!;
    [At("Button_Close")] UIButtonController mButtonControllerClose = null!;
    [At("Button_Left/Text_Button")] Text mTextButtonLeft = null!;
    [At("Button_Right/Text_Button")] Text mTextButtonRight = null!;

    public override void Initialize()
    {
        SetFuncButtonLeft(null);
        // This is the action until a caller sets another one. It closes the dialog on its own, as
        // SetFuncButtonRight requires.
        SetFuncButtonRight(OpenOfficialOfflinePage);
        SetFuncButtonClose(null);
    }

    /// <summary>
    /// When the same controller is opened again, a text that was scrolled by 400 would otherwise
    /// start 400 away from its beginning.
    /// </summary>
    public void ResetScroll() => mRectTransform.AnchoredPosition = Vector2.Zero;

    public void SetTextTitle(string text) => mTextTitle.Value = text;
    public void SetTextOnly(string text) => mTextOnly.Value = text;
    public void SetTextButtonLeft(string text) => mTextButtonLeft.Value = text;
    public void SetTextButtonRight(string text) => mTextButtonRight.Value = text;

    public void SetFuncButtonLeft(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Answer(mButtonControllerLeft, action, sound);
    public void SetFuncButtonClose(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL) => Answer(mButtonControllerClose, action, sound);

    /// <summary>The dialog stays open.</summary>
    public void SetFuncButtonRight(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL)
    {
        // Answer isn't involved here, so the dialog closes only if the action calls ProcessClose,
        // as OpenOfficialOfflinePage does.
        mButtonControllerRight.SetListenerOnClick(action);
        mButtonControllerRight.SetSoundSE(sound);
    }

    public void SetActiveButtonClose(bool is_shown) => mButtonControllerClose.Object.SetActive(is_shown);

    public void OpenOfficialOfflinePage()
    {
        // The dialog is closed before the link is opened, so it's no longer up when the player
        // returns from the page.
        ProcessClose();
        Device.OpenLink(CLinkUrl.GetData(CLinkUrl.LINK_ENUM.SITE_TOP).Address);
    }

    public override void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_03);
}
