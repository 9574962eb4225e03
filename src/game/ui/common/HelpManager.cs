/*
 * Opens the help screens and hangs the way onward and back on their buttons. SetStateMain is the
 * hub: its buttons lead to the other SetState methods, and BackFrom closes a page and enters the
 * hub again, wiring it anew. The callback given to Initialize runs only when the player returns
 * from the main page itself.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>The way through the help pages.</summary>
public sealed class HelpManager
{
    Action? mFuncClosed;

    /// <summary>
    /// Read when the player leaves, not when the page opens, so a later call replaces it even then.
    /// Null means that nobody waits.
    /// </summary>
    public void Initialize(Action? close_func) => mFuncClosed = close_func;

    public void SetStateMain()
    {
        if (UIManager.Open(UI_CALL_DEFINITION.HELP_MAIN) is not UIHelpMainMenuManager screen || screen.GetHelpMainController() is not { } page) return;
        page.SetFuncButtonQuestion(SetStateQuestion);
        page.SetFuncButtonContact(SetStateContact);
        page.SetFuncButtonCredit(SetStateCredit);
        page.SetFuncButtonOther(SetStateOther);
        // The page is closed before the callback runs, so whatever the callback opens comes after
        // it.
        screen.GetWindowMenuController()!.SetFuncReturn(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.HELP_MAIN);
            mFuncClosed?.Invoke();
        });
    }

    public void SetStateQuestion()
    {
        UIManager.AskForSite(CLinkUrl.LINK_ENUM.FAQ_SITE);
        UIManager.PlaySE(COMMON_SE_ENTER_01);
    }

    public void SetStateContact()
    {
        UIManager.Close(UI_CALL_DEFINITION.HELP_MAIN);
        if (UIManager.Open(UI_CALL_DEFINITION.HELP_CONTACT) is not UIHelpContactManager screen || screen.GetHelpContactController() is not { } page) return;
        page.SetFuncButtonQuestion(static () => UIManager.AskForSite(CLinkUrl.LINK_ENUM.FAQ_SITE));
        page.SetFuncButtonPrivacyPolicy(UIHelpOtherController.ProcessPrivacyPolicy);
        // Hands over the method itself, so the address isn't put together while the page is being
        // wired.
        page.SetFuncButtonContact(static () => UIManager.AskForSite(ContactAddress));
        screen.GetWindowMenuController()!.SetFuncReturn(() => BackFrom(UI_CALL_DEFINITION.HELP_CONTACT));
        UIManager.PlaySE(COMMON_SE_ENTER_01);
    }

    public void SetStateCredit()
    {
        // The main page isn't closed first, as it is for contact and other; the way back is still
        // BackFrom, which asks for the main page again.
        if ((UIManager.Open(UI_CALL_DEFINITION.HELP_CREDIT) as UIHelpCreditManager)?.GetHelpCreditController() is not { } page) return;
        page.Open();
        page.SetFuncButtonClose(() => BackFrom(UI_CALL_DEFINITION.HELP_CREDIT));
        UIManager.PlaySE(COMMON_SE_TIPS);
    }

    public void SetStateOther()
    {
        UIManager.Close(UI_CALL_DEFINITION.HELP_MAIN);
        if (UIManager.Open(UI_CALL_DEFINITION.HELP_OTHER) is not UIHelpOtherManager screen) return;
        screen.GetWindowMenuController()!.SetFuncReturn(() => BackFrom(UI_CALL_DEFINITION.HELP_OTHER));
        UIManager.PlaySE(COMMON_SE_ENTER_01);
    }

    void BackFrom(UI_CALL_DEFINITION page)
    {
        UIManager.Close(page);
        SetStateMain();
    }

    /// <summary>With what helps to find a fault: the game's version, the machine and its system.</summary>
    static string ContactAddress()
    {
        // Each value is escaped, since a space or an ampersand in a model name would break the
        // query: "A 1&2" becomes "A%201%262". The address in the link table must have no query of
        // its own, because the question mark is added here.
        var device = Device.Current;
        return $"{CLinkUrl.GetData(CLinkUrl.LINK_ENUM.INQUIRY_SITE).Address}?app_ver={Uri.EscapeDataString(GameMain.Instance!.VERSION)}" +
            $"&phone_model={Uri.EscapeDataString(device.Model)}&os_ver={Uri.EscapeDataString(device.System)}";
    }
}
