/*
 * Holds the help pages: a main menu, contact, legal texts, credits and a password page. Each
 * manager gives access to its controller, and most controllers merely pass the opener's actions on
 * to their buttons, so what a button does is decided outside. The page with the legal texts is
 * different: it registers its own handlers, which open the rule screen and choose what it shows.
 * The credits page loads a second prefab with the names and places it in its scroll view.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>The first of the help pages.</summary>
public sealed class UIHelpMainMenuManager() : UIMenuScreen<UIHelpMainMenuController>(category: RESOURCE_CATEGORY.TEMP)
{
    public UIHelpMainMenuController? GetHelpMainController() => Controller;
}

[Template(PATH_PREFAB_UI_HELP + "UI_Help_Main")]
public sealed class UIHelpMainMenuController : UIPart
{
    [At("Button/Button_Help")] UIButtonController mButtonHelpControllerQuestion = null!;
    [At("Button/Button_Contact")] UIButtonController mButtonHelpControllerContact = null!;
    /// <summary>
    /// The path has to match the node in the prefab, which is called Button_PassKey although the
    /// action is set through SetFuncButtonCredit.
    /// </summary>
    [At("Button/Button_PassKey")] UIButtonController mButtonHelpControllerCredit = null!;
    [At("Button/Button_Other")] UIButtonController mButtonHelpControllerOther = null!;

    public void SetFuncButtonQuestion(Action action) => mButtonHelpControllerQuestion.SetListenerOnClick(action);
    public void SetFuncButtonContact(Action action) => mButtonHelpControllerContact.SetListenerOnClick(action);
    public void SetFuncButtonCredit(Action action) => mButtonHelpControllerCredit.SetListenerOnClick(action);
    public void SetFuncButtonOther(Action action) => mButtonHelpControllerOther.SetListenerOnClick(action);
}

/// <summary>How to reach us.</summary>
public sealed class UIHelpContactManager() : UIMenuScreen<UIHelpContactController>(category: RESOURCE_CATEGORY.TEMP)
{
    public UIHelpContactController? GetHelpContactController() => Controller;
}

[Template(PATH_PREFAB_UI_HELP + "UI_Help_Contact")]
public sealed class UIHelpContactController : UIPart
{
    [At("Contact/Button_Question")] UIButtonController mButtonControllerQuestion = null!;
    [At("Contact/Button_Privacy")] UIButtonController mButtonControllerPrivacyPolicy = null!;
    [At("Contact/Button_Contact")] UIButtonController mButtonControllerContact = null!;

    public override void Initialize()
    {
        // The sounds are the same whichever actions the opener sets later, so they are assigned
        // once here.
        foreach (var button in (ReadOnlySpan<UIButtonController>)[mButtonControllerQuestion, mButtonControllerPrivacyPolicy, mButtonControllerContact]) button.SetSoundSE(COMMON_SE_ENTER_01);
    }

    public void SetFuncButtonQuestion(Action action) => mButtonControllerQuestion.SetListenerOnClick(action);
    public void SetFuncButtonPrivacyPolicy(Action action) => mButtonControllerPrivacyPolicy.SetListenerOnClick(action);
    public void SetFuncButtonContact(Action action) => mButtonControllerContact.SetListenerOnClick(action);
}

/// <summary>The terms and the privacy policy.</summary>
public sealed class UIHelpOtherManager() : UIMenuScreen<UIHelpOtherController>(category: RESOURCE_CATEGORY.TEMP)
{
    public UIHelpOtherController? GetHelpOtherController() => Controller;
}

[Template(PATH_PREFAB_UI_HELP + "UI_Help_Other")]
public sealed class UIHelpOtherController : UIPart
{
    [At("List/UI_Button_Help_Other_Rule")] UIButtonController mUIButtonOtherControllerRule = null!;
    [At("List/UI_Button_Help_Other_PrivacyPolicy")] UIButtonController mUIButtonOtherControllerPrivacyPolicy = null!;

    public override void Initialize()
    {
        mUIButtonOtherControllerRule.SetSoundSE(COMMON_SE_ENTER_01);
        // Registered by the controller itself, so the opener of this page has no actions to
        // supply.
        mUIButtonOtherControllerRule.SetListenerOnClick(ProcessRule);
        mUIButtonOtherControllerPrivacyPolicy.SetSoundSE(COMMON_SE_ENTER_01);
        mUIButtonOtherControllerPrivacyPolicy.SetListenerOnClick(ProcessPrivacyPolicy);
    }

    /// <summary>
    /// Gives null when the opened screen isn't a UIRuleManager or has no controller; the click then
    /// shows no text.
    /// </summary>
    static UIRuleController? OpenPage() => (UIManager.Open(DefineUI.UI_CALL_DEFINITION.RULE) as UIRuleManager)?.GetRuleController();

    /// <summary>
    /// Both handlers open the same screen and differ in the text they ask it for, so the screen
    /// must be open before its controller is called.
    /// </summary>
    public static void ProcessRule() => OpenPage()?.OpenRule();
    public static void ProcessPrivacyPolicy() => OpenPage()?.OpenPrivacyPolicy();
}

/// <summary>Who made the game.</summary>
public sealed class UIHelpCreditManager() : UIScreen<UIHelpCreditController>(panel: 1, RESOURCE_CATEGORY.TEMP)
{
    public UIHelpCreditController? GetHelpCreditController() => Controller;

    public override void Load()
    {
        base.Load();
        // The names are a prefab of their own, which the controller fetches in Initialize, so they
        // are loaded together with the screen. The end credits use the same path.
        ResourceLoader.Load(UIHelpCreditController.PATH_STAFF);
    }
}

[Template(PATH_PREFAB_UI_HELP + "UI_Credit")]
public sealed class UIHelpCreditController : UIPart
{
    /// <summary>The list of names, in each language.</summary>
    internal const string PATH_STAFF = PATH_PREFAB_UI_HELP + "UI_Staff";

    [At("Scroll_View")] ScrollView mScrollViewRoot = null!;
    [At("Button_Close")] UIButtonControllerAndroidReturn mUIButtonControllerClose = null!;

    public override void Initialize()
    {
        mUIButtonControllerClose.SetSoundSE(COMMON_SE_CANCEL);
        // The names go under the scroll view's content so that they scroll with it. If the prefab
        // can't be fetched, the list stays empty and the close button still works.
        ResourceLoader.GetDataAsSceneObject(PATH_STAFF)?.Instantiate(mScrollViewRoot.Content);
    }

    /// <summary>Begins at the top.</summary>
    public void Open() => mScrollViewRoot.NormalizedPosition = new(0, 1);

    /// <summary>
    /// Closing is left to the opener: Initialize gives this button a sound but no action.
    /// </summary>
    public void SetFuncButtonClose(Action action) => mUIButtonControllerClose.SetListenerOnClick(action);
}

/// <summary>The password with which a game moves to another device. Without a server nothing opens it.</summary>
public sealed class UIHelpPasswordManager() : UIMenuScreen<UIHelpPasswordController>(category: RESOURCE_CATEGORY.TEMP)
{
    public UIHelpPasswordController? GetHelpPasswordController() => Controller;
}

[Template(PATH_PREFAB_UI_HELP + "UI_Help_Password")]
public sealed class UIHelpPasswordController : UIPart
{
    [At("Password/Button_Password")] UIButtonController mButtonControllerPassword = null!;

    /// <summary>
    /// The page has this one button, and the opener's action does all the work of the password.
    /// </summary>
    public void SetFunc(Action action) => mButtonControllerPassword.SetListenerOnClick(action);
}
