using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonUiText;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>What scenes ask and tell most often, in dialog 02.</summary>
public static partial class UIManager
{
    static UIWindowDialog02Controller? OpenDialog(string text)
    {
        var dialog = (Open(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_02) as UIWindowDialog02Manager)?.GetWindowDialog02Controller();
        dialog?.SetTextDialog(text);
        return dialog;
    }

    /// <summary>A question with two answers, yes and no unless others are given.</summary>
    public static void Ask(string text, Action? ok, Action? cancel = null, COMMON_UI_TEXT okLabel = ID_UI_TEXT_0000001, COMMON_UI_TEXT cancelLabel = ID_UI_TEXT_0000002)
    {
        if (OpenDialog(text) is not { } dialog) return;
        dialog.SetButtonTwo();
        dialog.SetTextButtonOK(GetCommonUIText(okLabel));
        dialog.SetTextButtonCancel(GetCommonUIText(cancelLabel));
        dialog.SetFuncButtonOK(ok);
        dialog.SetFuncButtonCancel(cancel);
    }

    /// <summary>A message that the player confirms.</summary>
    public static void Tell(string text, Action? after = null)
    {
        if (OpenDialog(text) is not { } dialog) return;
        dialog.SetButtonOne();
        dialog.SetTextButtonCenter(GetCommonUIText(ID_UI_TEXT_0000004));
        dialog.SetFuncButtonCenter(after);
    }

    /// <summary>Before the player leaves the game for the browser.</summary>
    public static void AskForSite(CLinkUrl.LINK_ENUM site, Action? closed = null) => AskForSite(() => CLinkUrl.GetData(site).Address, closed);

    public static void AskForSite(Func<string?> address, Action? closed = null) => Ask(GetCommonUIText(UI_TEXT_DIALOG_02_WEB), () =>
    {
        closed?.Invoke();
        Engine.Device.OpenLink(address());
    }, closed);
}
