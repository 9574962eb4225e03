/*
 * Shows a button with the icon of the first waiting talk and the number of talks, and hides it
 * when none waits. SetStatus supplies the ids, and GetSpiritTalkId later gives the first of that
 * same list to whoever handles the click set with SetFuncButton.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Spirits talk to each other, and the player may listen: the face of one of them and how many talks wait.</summary>
[Template(DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_Button_SpiritTalk")]
public sealed class UIButtonSpiritTalkController : UIPart
{
    [At("Button")] UIButtonController mButtonController = null!;
    [At("Button/MaskSpirit/Icon_Spirit")] Image mImageIconSpirit = null!;
    [At("Button/Sprite_Base_Num/Text_Num")] Text mTextTalkNum = null!;
    [At("Button/Text_Button")] Text mTextButton = null!;
    List<int> mListSpiritTalkId = [];

    /// <summary>
    /// The button and its text are used at once, so the fields marked At must be filled before this
    /// runs.
    /// </summary>
    public override void Initialize()
    {
        mButtonController.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        mTextButton.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_SPIRIT_TALK);
    }

    public void SetStatus(List<int> talk_ids)
    {
        // The list is kept, not copied: a later change by the caller alters what GetSpiritTalkId
        // returns, but not the icon or the number.
        mListSpiritTalkId = talk_ids;
        SetButtonActive(talk_ids.Count > 0);
        // An empty list has no first talk to take the icon from, so the old picture and number
        // stay on the hidden button.
        if (talk_ids.Count == 0) return;
        mImageIconSpirit.Sprite = UIManager.AtlasManager.GetSpiritIcon(CSpiritTalkData.GetData(talk_ids[0]).mIconSpiritId);
        mTextTalkNum.Value = talk_ids.Count.ToString();
    }

    /// <summary>The first that waits, or -1.</summary>
    public int GetSpiritTalkId() => mListSpiritTalkId.Count > 0 ? mListSpiritTalkId[0] : -1;

    public void SetButtonActive(bool b) => mButtonController.Object.SetActive(b);
    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);
    public bool IsButtonInteractable() => mButtonController.IsInteractable();
    public void SetFuncButton(Action action) => mButtonController.SetListenerOnClick(action);
}
