/*
 * Binds the nodes of the shop lists' common layout to public fields, so that a shop's screen can
 * drive them directly. Apart from the sound of three buttons it has no behaviour of its own: data,
 * labels, listeners and the animator's state are left to whoever holds it.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>The widgets that the lists of all shops have in common; each shop's own screen takes what it needs.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_ItemList_Common")]
public sealed class UIItemListCommonAccessor : UIPart
{
    /// <summary>Its states are called after the buttons that they show.</summary>
    [At] public Animator mAnimator = null!;
    /// <summary>
    /// Index 0 is Toggle_01 and index 7 is Toggle_08. The icons and texts below use the same
    /// pattern, so one index means the same tab in all three arrays.
    /// </summary>
    [At("Upper/Toggle_{01..08}")] public UIToggleController[] mListToggleControllerTab = null!;
    [At("Upper/Toggle_{01..08}/Sprite_Icon")] public Image[] mListImageIconTab = null!;
    [At("Upper/Toggle_{01..08}/Text_Button")] public Text[] mListTextTab = null!;
    [At("Middle/List/Table_View")] public UITableViewMultiController mUITableViewMultiController = null!;
    [At("Middle/List/Table_View/Scroll_Contents")] public RectTransform mTransformScrollContentsRoot = null!;
    [At("Middle/List/Table_View/Scrollbar")] public Scrollbar mScrollbar = null!;
    /// <summary>Says that the list is empty.</summary>
    [At("Middle/Text_Nothing")] public Text mTextNothing = null!;
    [At("Below/Button_Filter")] public UIButtonController mButtonControllerFilter = null!;
    [At("Below/Button_Filter/Text_Filter")] public Text mTextFilter = null!;
    [At("Below/Button_Sort")] public UIButtonController mButtonControllerSort = null!;
    [At("Below/Button_Sort/Text_Sort")] public Text mTextSort = null!;
    [At("Below/Button_Series")] public UIButtonController mButtonControllerSeries = null!;
    [At("Below/Button_Series/Text_Series")] public Text mTextSeries = null!;
    [At("Below/Button_Confirmation")] public UIButtonController mButtonControllerConfirm = null!;
    [At("Below/Button_Confirmation/Text_Confirmation")] public Text mTextConfirm = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The confirm button gets no sound here, so a screen that wants a certain one sets it. The
        // cast gives the bracketed list a type, which foreach can't work out by itself.
        foreach (var button in (ReadOnlySpan<UIButtonController>)[mButtonControllerFilter, mButtonControllerSort, mButtonControllerSeries]) button.SetSoundSE(COMMON_SE_ENTER_01);
    }
}
