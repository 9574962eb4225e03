/*
 * Switches one window between a page of rules and a scrolled text. From the rules, the rule button
 * opens the terms and OK leads back; a text opened through OpenRule or OpenPrivacyPolicy has an OK
 * that closes the window. The OK button is shared, so each change of page gives it a new action,
 * sound and label.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>The rules, before the very first start; the help pages show the terms with it.</summary>
public sealed class UIRuleManager() : UIScreen<UIRuleController>(panel: 1)
{
    public UIRuleController? GetRuleController() => Controller;

    public override void Load()
    {
        base.Load();
        // ShowText fetches these two by path and does not load them itself, so they are loaded
        // along with the window.
        ResourceLoader.Load(UIRuleController.PATH_TERMS, RESOURCE_CATEGORY.UI);
        ResourceLoader.Load(UIRuleController.PATH_PRIVACY_POLICY, RESOURCE_CATEGORY.UI);
    }
}

[Template(PATH_PREFAB_UI_TITLE + "UI_Rule")]
public sealed class UIRuleController : UIPart
{
    internal const string PATH_TERMS = PATH_PREFAB_UI_TITLE + "UI_Terms", PATH_PRIVACY_POLICY = PATH_PREFAB_UI_TITLE + "UI_PrivacyPolicy";

    [At("Rule")] SceneObject mRuleRootObject = null!;
    [At("WebView")] SceneObject mWebViewRootObject = null!;
    [At("WebView/Page")] ScrollView mPage = null!;
    [At("Rule/Button_Rule")] UIButtonController mButtonControllerRule = null!;
    [At("Button_OK")] UIButtonController mButtonControllerOK = null!;
    [At("Button_OK/Text_Button")] Text mTextButtonOK = null!;
    [At("Button_Close")] UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    /// <summary>The terms were opened from the page of rules, and show.</summary>
    bool mIsWebView;
    /// <summary>
    /// Kept apart from the button, because a text page borrows OK; SetWebViewOff puts this action
    /// back.
    /// </summary>
    Action? mFuncOK;

    public override void Initialize()
    {
        mButtonControllerRule.SetListenerOnClick(SetWebViewOn);
        mButtonControllerClose.SetSoundSE(COMMON_SE_CANCEL);
        SetFuncClose(Close);
        // Until SetFuncOK is called mFuncOK is null, so OK starts without an action.
        SetWebViewOff();
    }

    public void Open() => SetWebViewOff();

    public void SetWebViewOff()
    {
        mIsWebView = false;
        ShowPage(isRule: true);
        SetButtonOK(mFuncOK, COMMON_SE_SOUND_NONE, ID_UI_TEXT_0000024);
    }

    public void SetWebViewOn()
    {
        mIsWebView = true;
        UIManager.PlaySE(COMMON_SE_TIPS);
        SetButtonOK(SetWebViewOff, COMMON_SE_CANCEL, ID_UI_TEXT_0000013);
        ShowText(PATH_TERMS);
    }

    public void OpenRule() => OpenText(PATH_TERMS);
    public void OpenPrivacyPolicy() => OpenText(PATH_PRIVACY_POLICY);

    void OpenText(string path)
    {
        SetButtonOK(Close, COMMON_SE_CANCEL, ID_UI_TEXT_0000004);
        ShowText(path);
    }

    void ShowText(string path)
    {
        ShowPage(isRule: false);
        // The earlier text goes first, or the new one would be added beside it.
        mPage.Content!.DestroyChildren();
        // If nothing is found under the path, the page stays empty.
        ResourceLoader.GetDataAsSceneObject(path)?.Instantiate(mPage.Content);
        // The scroll view is reused, so without this a new text would open where the last one was
        // left.
        mPage.NormalizedPosition = new(0, 1);
    }

    void ShowPage(bool isRule)
    {
        mRuleRootObject.SetActive(isRule);
        mWebViewRootObject.SetActive(!isRule);
        // Only the rules have the close button; a text is left through OK.
        mButtonControllerClose.Object.SetActive(isRule);
    }

    void Close()
    {
        // Goes back to the rules first, so that no text is left standing for the next opening.
        SetWebViewOff();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.RULE);
    }

    void SetButtonOK(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound, CCommonUiText.COMMON_UI_TEXT label)
    {
        mButtonControllerOK.SetListenerOnClick(action);
        mButtonControllerOK.SetSoundSE(sound);
        mTextButtonOK.Value = UIManager.GetCommonUIText(label);
    }

    public void SetFuncOK(Action action)
    {
        mFuncOK = action;
        // While the terms cover the rules, OK must keep leading back, so the action is only
        // stored.
        if (!mIsWebView) mButtonControllerOK.SetListenerOnClick(action);
    }

    /// <summary>
    /// Replaces the Close from Initialize, so the given action has to close the window itself.
    /// </summary>
    public void SetFuncClose(Action action) => mButtonControllerClose.SetListenerOnClick(action);
}
