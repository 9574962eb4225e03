using Mossbell.Engine;
using static Mossbell.Game.DefineText.TEXT_CALL_DEFINITION;

namespace Mossbell.Game;

/// <summary>Shown while a scene loads, with a tip to read. It stays in front for the whole run.</summary>
public sealed class UILoadingManager() : UIScreen<UILoadingController>(DefineResource.PATH_PREFAB_UI_COMMON, "UI_Loading", 3)
{
    public UILoadingController? mUILoadingController => Controller;
}

public sealed class UILoadingController : UIScreenController
{
    SceneObject mTips = null!;
    Text mTextTips = null!, mTextTipsTitle = null!;

    public override void Initialize()
    {
        mTips = Object.Find("Tips")!;
        mTextTips = mTips.Find("Text_Tips")!.Get<Text>()!;
        mTextTipsTitle = mTips.Find("Title/Text_Title")!.Get<Text>()!;
        mTips.Find("Icon/Text_Icon")!.Get<Text>()!.Value = UIManager.GetCodeText(TEXT_LOADING_UI_TIPS, GameMain.LANGUAGE);
        Object.Find("LoadingAnimation/Text_Loading")!.Get<Text>()!.Value = UIManager.GetCodeText(TEXT_LOADING_UI_NOW_LOADING, GameMain.LANGUAGE);
    }

    public void SetTipsActive(bool isShown) => mTips.SetActive(isShown);

    public void SetTipsMessage()
    {
        if (CTipsData.Length == 0) { SetTipsActive(false); return; }
        var tip = CTipsData.GetData(Chance.Int(0, CTipsData.Length));
        mTextTipsTitle.Value = CTipsPageText.GetData(tip.mTipsTitleTextId).mTipsPageText;
        mTextTips.Value = CTipsPageText.GetData(tip.mTipsPageTextId).mTipsPageText;
    }
}
