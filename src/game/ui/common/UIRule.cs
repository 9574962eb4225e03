using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>The rules, before the very first start; the help pages show the terms with it.</summary>
public sealed class UIRuleManager() : UIScreen<UIRuleController>(DefineResource.PATH_PREFAB_UI_TITLE, "UI_Rule", 1)
{
    public UIRuleController? mUIRuleController => Controller;
}

/// <summary>A page of the game's own, and one that stands for the terms: they open in the browser.</summary>
public sealed class UIRuleController : UIScreenController
{
    SceneObject mRuleRootObject = null!, mWebViewRootObject = null!;
    Text mTextButtonOK = null!;
    UIButtonController mButtonControllerOK = null!;
    UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    bool mIsWebView;
    Action? mFuncOK;

    public override void Initialize()
    {
        mRuleRootObject = Object.Find("Controller/Rule")!;
        mWebViewRootObject = Object.Find("Controller/WebView")!;
        Widget<Text>("Rule/Title/Text_Title").Value = UIManager.GetCommonUIText(UI_TEXT_TITLE_RULE_TITLE);
        Widget<Text>("Rule/Text_Rule").Value = UIManager.GetCommonUIText(UI_TEXT_TITLE_RULE_ANNOUNCE);
        var (rule, label) = ButtonAt<UIButtonController>("Rule/Button_Rule");
        label.Value = UIManager.GetCommonUIText(UI_TEXT_TITLE_RULE);
        rule.AddListenerOnClick(SetWebViewOn);
        (mButtonControllerOK, mTextButtonOK) = ButtonAt<UIButtonController>("Button_OK");
        mButtonControllerClose = Widget<UIButtonControllerAndroidReturn>("Button_Close");
        mButtonControllerClose.Initialize();
        mButtonControllerClose.SetSoundSE(COMMON_SE_CANCEL);
        SetFuncClose(Close);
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
        ShowSite(CLinkUrl.LINK_ENUM.TERMS_SITE);
    }

    public void OpenRule() => OpenSite(CLinkUrl.LINK_ENUM.TERMS_SITE);
    public void OpenPrivacyPolicy() => OpenSite(CLinkUrl.LINK_ENUM.PRIVACY_POLICY_SITE);

    void OpenSite(CLinkUrl.LINK_ENUM site)
    {
        SetButtonOK(Close, COMMON_SE_CANCEL, ID_UI_TEXT_0000004);
        ShowSite(site);
    }

    void ShowSite(CLinkUrl.LINK_ENUM site)
    {
        ShowPage(isRule: false);
        Device.OpenLink(CLinkUrl.GetData(site).Address);
    }

    void ShowPage(bool isRule)
    {
        mRuleRootObject.SetActive(isRule);
        mWebViewRootObject.SetActive(!isRule);
        mButtonControllerClose.Object.SetActive(isRule);
    }

    void Close()
    {
        SetWebViewOff();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.RULE);
    }

    void SetButtonOK(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound, CCommonUiText.COMMON_UI_TEXT label)
    {
        mButtonControllerOK.RemoveAllListenersOnClick();
        mButtonControllerOK.AddListenerOnClick(action);
        mButtonControllerOK.SetSoundSE(sound);
        mTextButtonOK.Value = UIManager.GetCommonUIText(label);
    }

    public void SetFuncOK(Action action)
    {
        mFuncOK = action;
        if (!mIsWebView) SetWebViewOff();
    }

    public void SetFuncClose(Action action)
    {
        mButtonControllerClose.RemoveAllListenersOnClick();
        mButtonControllerClose.AddListenerOnClick(action);
    }
}
