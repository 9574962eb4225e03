/*
 * Fills a window of ten slots, each an ObtainedThing that picks its own icons, name and new mark.
 * The caller addresses the slots by index from 0 to 9 and sets the thing, its visibility and its
 * light separately. Initialize puts in a default description and an OK button without a caller's
 * action, and both can be replaced later.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>Ten things that the player has got at once.</summary>
public sealed class UIObtaining10Manager() : UIScreen<UIObtaining10Controller>(panel: 1, sound: COMMON_SE_WINDOW_OPEN)
{
    public UIObtaining10Controller? GetObtainingController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Obtaining_10")]
public sealed class UIObtaining10Controller : UIDialogController
{
    /// <summary>
    /// Must agree with the range in the path of mThings, since SetLightActive counts up to it.
    /// </summary>
    public const int ITEM_NUM = 10;

    [At("Item_{01..10}")] ObtainedThing[] mThings = null!;
    [At("Text/Text_Description")] Text mTextDescription = null!;
    [At("Button_OK")] UIButtonController mButtonControllerOK = null!;

    public override void Initialize()
    {
        SetTextDescription(UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_ITEM_OBTAIN_10));
        SetFuncButtonOK(null);
    }

    /// <summary>
    /// Filling a slot does not show or hide it, so a caller with 7 things hides slots 7 to 9
    /// itself.
    /// </summary>
    public void SetActive(int index, bool is_active) => mThings[index].mRoot.SetActive(is_active);
    public void SetLightActive(int index, bool is_active) => mThings[index].mItemLight.SetActive(is_active);
    /// <summary>
    /// A short array leaves the later lights as they are, and entries past the tenth are ignored: 3
    /// values set slots 0 to 2.
    /// </summary>
    public void SetLightActive(bool[] array_bool) { for (int i = 0; i < ITEM_NUM && i < array_bool.Length; i++) SetLightActive(i, array_bool[i]); }

    public void SetItem(int index, int item_id, bool is_new) => mThings[index].SetItem(item_id, is_new);
    /// <summary>
    /// There is no colour parameter: colour number 0 is passed for each piece.
    /// </summary>
    public void SetFurniture(int index, int layout_obj_id, bool is_new) => mThings[index].SetFurniture(layout_obj_id, 0, is_new);
    public void SetCard(int index, int card_id, int parts_id, bool is_new) => mThings[index].SetCard(card_id, parts_id, is_new);

    public void SetTextDescription(string text) => mTextDescription.Value = text;
    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Answer(mButtonControllerOK, action, sound);

    /// <summary>The next things shine again, unless somebody dims them.</summary>
    public override void ProcessClose()
    {
        foreach (var thing in mThings) thing.mItemLight.SetActive(true);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.OBTAIN_10_WINDOW);
    }
}
