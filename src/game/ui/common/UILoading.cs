/*
 * Fills the fixed labels of the loading screen in Initialize and, whenever SetTipsMessage is
 * called, draws a tip at random. SetTipsMessage can hide the tips but does not show them again, so
 * after a SetTipsActive(false) the caller has to turn them back on.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineText.TEXT_CALL_DEFINITION;

namespace Mossbell.Game;

/// <summary>Shown while a scene loads, with a tip to read. It stays in front for the whole run.</summary>
public sealed class UILoadingManager() : UIScreen<UILoadingController>(panel: 3)
{
    public UILoadingController? GetLoadingController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Loading")]
public sealed class UILoadingController : UIPart
{
    [At("Tips")] SceneObject mTips = null!;
    [At("Tips/Text_Tips")] Text mTextTips = null!;
    [At("Tips/Title/Text_Title")] Text mTextTipsTitle = null!;
    [At("Tips/Icon/Text_Icon")] Text mTextIcon = null!;
    [At("LoadingAnimation/Text_Loading")] Text mTextLoading = null!;

    protected override string Root => "";

    public override void Initialize()
    {
        mTextIcon.Value = UIManager.GetCodeText(TEXT_LOADING_UI_TIPS, GameMain.LANGUAGE);
        mTextLoading.Value = UIManager.GetCodeText(TEXT_LOADING_UI_NOW_LOADING, GameMain.LANGUAGE);
    }

    public void SetTipsActive(bool isShown) => mTips.SetActive(isShown);

    public void SetTipsMessage()
    {
        // Without tips there is no row to draw, so the panel goes away before the look-up.
        if (CTipsData.Length == 0) { SetTipsActive(false); return; }
        var tip = CTipsData.GetData(Chance.Int(0, CTipsData.Length));
        // A tip holds two ids into one text table, one for its title and one for its body, so both
        // are read from the same draw.
        mTextTipsTitle.Value = CTipsPageText.GetData(tip.mTipsTitleTextId).mTipsPageText;
        mTextTips.Value = CTipsPageText.GetData(tip.mTipsPageTextId).mTipsPageText;
    }
}
