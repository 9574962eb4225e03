/*
 * Shows three questions in two page objects that share one pair of buttons. Each SetReview method
 * hands its texts and actions to SetPage, which switches the page and rewrites both labels. Which
 * question comes next is up to the caller's actions, and so is closing the window, as no method
 * here does either.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCharacterDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>Asks once how the player likes the game.</summary>
public sealed class UIReviewManager() : UIScreen<UIReviewController>(panel: 1, DefineResource.RESOURCE_CATEGORY.TEMP)
{
    public UIReviewController? GetReviewController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Review")]
public sealed class UIReviewController : UIPart
{
    [At("Button_OK")] UIButtonController mUIButtonControllerDecide = null!;
    [At("Button_Cancel")] UIButtonController mUIButtonControllerCancel = null!;
    [At("Button_OK/Text_Button")] Text mTextDecide = null!;
    [At("Button_Cancel/Text_Button")] Text mTextCancel = null!;
    /// <summary>The first question, asked by two of the townsfolk, and the pages after it.</summary>
    [At("Confirmation")] SceneObject mObject01 = null!;
    [At("Review")] SceneObject mObject02 = null!;
    [At("Confirmation/Text_Dialog")] Text mText01 = null!;
    [At("Review/Text_Dialog")] Text mText02 = null!;
    [At("Confirmation/Sprite_Chara_L")] Image mImageLeft = null!;
    [At("Confirmation/Sprite_Chara_R")] Image mImageRight = null!;

    public override void Initialize()
    {
        // The sounds belong to the buttons and not to a page, so setting them once serves all
        // three questions.
        mUIButtonControllerDecide.SetSoundSE(COMMON_SE_ENTER_01);
        mUIButtonControllerCancel.SetSoundSE(COMMON_SE_CANCEL);
    }

    /// <summary>Whether the player likes it.</summary>
    public void SetReview01(Action? decide_func, Action? cancel_func)
    {
        SetPage(mObject01, mText01, UI_TEXT_REVIEW_01, ID_UI_TEXT_0000001, ID_UI_TEXT_0000002, decide_func, cancel_func);
        // Both pictures lie under the first page's object and vanish with it, so the other
        // questions need not clear them.
        SetPicture(mImageLeft, CHARACTER_ENUM.REVIEW_01);
        SetPicture(mImageRight, CHARACTER_ENUM.REVIEW_02);
    }

    /// <summary>To those who do: whether they would tell others.</summary>
    public void SetReview02(Action? decide_func, Action? cancel_func) => SetPage(mObject02, mText02, UI_TEXT_REVIEW_02, UI_TEXT_REVIEW_OK, UI_TEXT_REVIEW_CANCEL, decide_func, cancel_func);
    /// <summary>To those who don't: whether they would tell us.</summary>
    public void SetReview03(Action? decide_func, Action? cancel_func) => SetPage(mObject02, mText02, UI_TEXT_REVIEW_03, ID_UI_TEXT_0000001, ID_UI_TEXT_0000002, decide_func, cancel_func);

    /// <summary>
    /// The message goes into the text handed in, so text must belong to page, and page must be one
    /// of the two objects, or both would be hidden.
    /// </summary>
    void SetPage(SceneObject page, Text text, COMMON_UI_TEXT message, COMMON_UI_TEXT decide, COMMON_UI_TEXT cancel, Action? decide_func, Action? cancel_func)
    {
        // Comparing both objects with the wanted one leaves just one of them on: SetReview02
        // passes mObject02, so the first goes off and the second on.
        mObject01.SetActive(page == mObject01);
        mObject02.SetActive(page == mObject02);
        text.Value = UIManager.GetCommonUIText(message);
        mTextDecide.Value = UIManager.GetCommonUIText(decide);
        mTextCancel.Value = UIManager.GetCommonUIText(cancel);
        // A null action leaves the button with the listener it already has, so a caller that wants
        // a new answer must pass an action for each question.
        if (decide_func is not null) mUIButtonControllerDecide.SetListenerOnClick(decide_func);
        if (cancel_func is not null) mUIButtonControllerCancel.SetListenerOnClick(cancel_func);
    }

    static void SetPicture(Image image, CHARACTER_ENUM character)
    {
        // Sprite and alpha texture are looked up with the same id, so that the mask belongs to the
        // picture.
        int id = CCharacterDefine.GetData(character).mCharacterId;
        image.SetMasked(UIManager.GetSpriteCharacterImage(id), UIManager.GetTextureAlphaCharacterImage(id));
    }
}
