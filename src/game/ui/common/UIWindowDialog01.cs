/*
 * Shows one dialog prefab in several layouts. Open stores the type in mDialogType, switches on the
 * buttons and the section that go with it, fits the height of the message and puts default texts
 * back. The caller then fills in the texts and hands over the button actions, which pass through
 * the inherited Answer. SetItem and SetLayoutObject read mDialogType to find the icon and name to
 * fill, so they have to come after Open.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.DefineUI.UI_DIALOG_01_TYPE;

namespace Mossbell.Game;

/// <summary>A message, with a thing that the player has or pays, two codes, or a box to tick.</summary>
public sealed class UIWindowDialog01Manager() : UIScreen<UIWindowDialog01Controller>(panel: 1, sound: COMMON_SE_WINDOW_OPEN)
{
    /// <summary>
    /// The result can be null, so callers need a check before they use it.
    /// </summary>
    public UIWindowDialog01Controller? GetWindowDialog01Controller() => Controller;
}

/// <summary>Choose the layout with <see cref="Open"/>; then set its texts, and an action for each of its buttons.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_01")]
public sealed class UIWindowDialog01Controller : UIDialogController
{
    [At] Animator mAnimator = null!;
    /// <summary>
    /// Until the first Open this is NONE, so SetItem or SetLayoutObject called earlier only writes
    /// an error to the log.
    /// </summary>
    DefineUI.UI_DIALOG_01_TYPE mDialogType = NONE;
    [At("Text_Dialog")] Text mTextDialog = null!;
    /// <summary>What the message has when nothing stands below it.</summary>
    float mTextHeight;
    [At("Button_OK")] UIButtonController mButtonControllerOK = null!;
    [At("Button_Left_OK")] UIButtonController mButtonControllerLeftOK = null!;
    [At("Button_Right_Cancel")] UIButtonControllerAndroidReturn mButtonControllerRightCancel = null!;
    [At("Button_OK/Text_OK")] Text mTextButtonOK = null!;
    [At("Button_Left_OK/Text_Left_OK")] Text mTextButtonLeftOK = null!;
    [At("Button_Right_Cancel/Text_Right_Cancel")] Text mTextButtonRightCancel = null!;

    [At("Item_Consume")] SceneObject mItemConsumeRootObject = null!;
    [At("Item_Consume/Icon_Item")] Image mImageIconItemConsume = null!;
    [At("Item_Consume/Text_ItemName")] Text mTextItemNameConsume = null!;
    [At("Item_Consume/PreNum/Text_PreNum")] Text mTextItemNumConsumePre = null!;
    [At("Item_Consume/PostNum/Text_PostNum")] Text mTextItemNumConsumePost = null!;
    [At("Item_Have")] SceneObject mItemHaveRootObject = null!;
    [At("Item_Have/Icon_Item")] Image mImageIconItemHave = null!;
    [At("Item_Have/Text_ItemName")] Text mTextItemNameHave = null!;
    [At("Item_Have/HaveNum/Text_HaveNum")] Text mTextItemNumHave = null!;

    [At("PassKey")] SceneObject mPassKeyRootObject = null!;
    [At("PassKey/Text_Dialog")] Text mTextPassKeyTop = null!;
    [At("PassKey/Text_Attention")] Text mTextPassKeyAttention = null!;
    [At("PassKey/InputField_PassKey")] TextEntry mRootInputField01 = null!;
    [At("PassKey/InputField_Password")] TextEntry mRootInputField02 = null!;
    [At("PassKey/InputField_PassKey/Text_Default")] Text mTextInputField01_Default = null!;
    [At("PassKey/InputField_Password/Text_Default")] Text mTextInputField02_Default = null!;
    [At("PassKey/Issue_PassKey")] SceneObject mRootIssue01 = null!;
    [At("PassKey/Issue_PassKey/Text_Title")] Text mTextIssue01_Title = null!;
    [At("PassKey/Issue_PassKey/Text_PassKey")] Text mTextIssue01 = null!;
    [At("PassKey/Issue_PassKey/Button_Copy")] UIButtonController mButtonControllerIssue01 = null!;
    [At("PassKey/Issue_Password")] SceneObject mRootIssue02 = null!;
    [At("PassKey/Issue_Password/Text_Title")] Text mTextIssue02_Title = null!;
    [At("PassKey/Issue_Password/Text_Password")] Text mTextIssue02 = null!;
    [At("PassKey/Issue_Password/Button_Copy")] UIButtonController mButtonControllerIssue02 = null!;

    [At("Confirmation")] SceneObject mConfirmationRootObject = null!;
    [At("Confirmation/Toggle_Confirmation")] UIToggleController mToggleControllerConfirmation = null!;
    [At("Confirmation/Text_Confirmation")] Text mTextConfirmation = null!;

    public override void Initialize()
    {
        // The full height is read once, before Open changes the rectangle. Open subtracts from
        // this stored value and not from the current height; otherwise the message would get
        // shorter with each opening.
        mTextHeight = mTextDialog.Rect.Height;
        // Null goes through Answer together with the default sound of each method, so the three
        // buttons are set up before a caller brings actions of its own.
        SetFuncButtonOK(null);
        SetFuncButtonLeftOK(null);
        SetFuncButtonRightCancel(null);
        SetCopy(mButtonControllerIssue01, mTextIssue01);
        SetCopy(mButtonControllerIssue02, mTextIssue02);

        static void SetCopy(UIButtonController button, Text code)
        {
            button.SetSoundSE(COMMON_SE_ENTER_01);
            // The lambda reads code.Value at the click, not here, so it copies what SetTextIssue01
            // or SetTextIssue02 has written in the meantime.
            button.SetListenerOnClick(() => SystemFunctions.CopyText(code.Value));
        }
    }

    public void Open(DefineUI.UI_DIALOG_01_TYPE dialog_type)
    {
        // The type is stored even when it turns out to be unknown. SetThing then refuses to draw,
        // since it accepts only the two item types.
        mDialogType = dialog_type;
        mAnimator.Play("UI_Window_Dialog_01_Controller_In");
        // A type is known by its place in the enum, so a new one has to stand between BUTTON_01
        // and CONFIRMATION. PASS_KEY_01, for example, makes isOne and isIssue true: a single OK
        // button and two issued codes. CONFIRMATION makes both false and gets the left and right
        // pair.
        bool isKnown = dialog_type is >= BUTTON_01 and <= CONFIRMATION, isOne = dialog_type is BUTTON_01 or ITEM_HAVE or PASS_KEY_01, isIssue = dialog_type == PASS_KEY_01;
        // Since isKnown is part of all three conditions, an unknown type leaves no button on. A
        // known one gets either the single OK or the pair, never both.
        mButtonControllerOK.Object.SetActive(isKnown && isOne);
        mButtonControllerLeftOK.Object.SetActive(isKnown && !isOne);
        mButtonControllerRightCancel.Object.SetActive(isKnown && !isOne);
        // Each section is set on every call, not just switched on, so whatever the previous type
        // showed disappears when the dialog is opened with another.
        mItemConsumeRootObject.SetActive(dialog_type == ITEM_CONSUME);
        mItemHaveRootObject.SetActive(dialog_type == ITEM_HAVE);
        mPassKeyRootObject.SetActive(dialog_type is PASS_KEY_01 or PASS_KEY_02);
        mConfirmationRootObject.SetActive(dialog_type == CONFIRMATION);
        if (!isKnown)
        {
            // The sections and buttons are already off at this point. The return leaves the
            // message, its height and the button labels as the last valid Open made them.
            SystemLog.OutputLogError("ダイアログウインドウのタイプ指定が不正です.");
            return;
        }
        // The two pass key types share one section with two faces: PASS_KEY_01 shows the issued
        // codes with their copy buttons, and PASS_KEY_02 shows the input fields. For other types
        // these switches have no visible effect, because the PassKey object above them is off.
        mRootIssue01.SetActive(isIssue);
        mRootIssue02.SetActive(isIssue);
        mRootInputField01.Object.SetActive(!isIssue);
        mRootInputField02.Object.SetActive(!isIssue);
        // The message gives up the height of the section below it. With a stored height of 300 and
        // a section of 80 it gets 220, and the next plain message subtracts 0 and has 300 again.
        // ITEM_CONSUME also uses the height of the Item_Have object, so the two item sections are
        // treated as equally high. The pass key types keep the full height.
        mTextDialog.Rect.Height = mTextHeight - (dialog_type is ITEM_CONSUME or ITEM_HAVE ? mItemHaveRootObject.Rect!.Height : dialog_type == CONFIRMATION ? mConfirmationRootObject.Rect!.Height : 0);
        // Only the message and the button labels are put back here. Item names, numbers, codes,
        // typed input and the tick keep their last values until the caller sets them.
        SetTextDialog("");
        // Both OK buttons take the same text. Labels of the caller's own must be set after Open,
        // or these defaults overwrite them.
        SetTextButtonOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        SetTextButtonLeftOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        SetTextButtonRightCancel(UIManager.GetCommonUIText(ID_UI_TEXT_0000003));
    }

    public void SetTextDialog(string text) => mTextDialog.Value = text;
    public void SetTextButtonOK(string text) => mTextButtonOK.Value = text;
    public void SetTextButtonLeftOK(string text) => mTextButtonLeftOK.Value = text;
    public void SetTextButtonRightCancel(string text) => mTextButtonRightCancel.Value = text;

    // ---- a thing ----

    public void SetItem(int item_id) => SetThing(UIManager.GetItemName(item_id), icon => icon.SetItem(item_id));
    /// <summary>
    /// The colour number only matters for the icon; the name is looked up by the furniture id
    /// alone.
    /// </summary>
    public void SetLayoutObject(int layout_obj_id, int color_num) => SetThing(UIManager.GetFurnitureName(layout_obj_id), icon => icon.SetFurniture(layout_obj_id, color_num));

    /// <summary>
    /// Shared by items and furniture: the caller looks up the name, and draw paints whichever icon
    /// the layout uses. This way the choice between the Have and Consume objects is made here
    /// alone.
    /// </summary>
    void SetThing(string name, Action<Image> draw)
    {
        // With any other layout the call is logged and dropped before an icon or name is touched.
        if (mDialogType is not (ITEM_HAVE or ITEM_CONSUME))
        {
            SystemLog.OutputLogError("ダイアログウインドウのタイプ設定が, アイテムの設定を必要としていません.");
            return;
        }
        draw(mDialogType == ITEM_HAVE ? mImageIconItemHave : mImageIconItemConsume);
        (mDialogType == ITEM_HAVE ? mTextItemNameHave : mTextItemNameConsume).Value = name;
    }

    /// <summary>
    /// Unlike SetThing, the number setters don't look at mDialogType. In another layout they write
    /// into a section that is switched off.
    /// </summary>
    public void SetTextItemNumConsumePre(int num) => mTextItemNumConsumePre.Value = num.ToString();
    public void SetTextItemNumConsumePost(int num) => mTextItemNumConsumePost.Value = num.ToString();
    public void SetTextItemNumHave(int num) => mTextItemNumHave.Value = num.ToString();

    // ---- two codes, to take along or to type ----

    public void SetTextPassKeyTop(string text) => mTextPassKeyTop.Value = text;
    public void SetTextPassKeyAttention(string text) => mTextPassKeyAttention.Value = text;
    public void SetTextInputField01_Default(string text) => mTextInputField01_Default.Value = text;
    /// <summary>
    /// This fills the entry itself, as if typed, and GetTextPassKeyInputField01 returns it.
    /// SetTextInputField01_Default writes to a separate label, which never comes back as input.
    /// </summary>
    public void SetTextInputField01_Input(string text) => mRootInputField01.Value = text;
    public void SetTextInputField02_Default(string text) => mTextInputField02_Default.Value = text;
    public void SetTextInputField02_Input(string text) => mRootInputField02.Value = text;
    /// <summary>
    /// The text is returned just as the entry holds it, neither trimmed nor checked, so any test of
    /// its form is up to the caller.
    /// </summary>
    public string GetTextPassKeyInputField01() => mRootInputField01.Value;
    public string GetTextPassKeyInputField02() => mRootInputField02.Value;
    public void SetTextIssue01_Title(string text) => mTextIssue01_Title.Value = text;
    public void SetTextIssue01(string text) => mTextIssue01.Value = text;
    public void SetTextIssue02_Title(string text) => mTextIssue02_Title.Value = text;
    public void SetTextIssue02(string text) => mTextIssue02.Value = text;

    // ---- a box to tick ----

    public void SetToggleConfirmation(bool is_on) => mToggleControllerConfirmation.SetOn(is_on);
    public void SetTextConfirmation(string text) => mTextConfirmation.Value = text;

    // ---- buttons ----

    public void SetInteractableButtonOK(bool is_interactable) => mButtonControllerOK.SetInteractable(is_interactable);
    public void SetInteractableButtonLeftOK(bool is_interactable) => mButtonControllerLeftOK.SetInteractable(is_interactable);
    public void SetInteractableButtonRightCancel(bool is_interactable) => mButtonControllerRightCancel.SetInteractable(is_interactable);

    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Answer(mButtonControllerOK, action, sound);
    public void SetFuncButtonLeftOK(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Answer(mButtonControllerLeftOK, action, sound);
    /// <summary>
    /// Cancel differs from the two OK buttons in its default sound; a caller that wants another one
    /// passes it along with the action.
    /// </summary>
    public void SetFuncButtonRightCancel(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_CANCEL) => Answer(mButtonControllerRightCancel, action, sound);

    public override void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_01);
}
