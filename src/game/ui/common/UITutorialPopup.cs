/*
 * Shows the pages of a tutorial in a table view and offers the close button once the last page has
 * been reached. SetFuncClose and then SetStatus come first; OnUpdate waits for loading to end,
 * builds the table, and from then on keeps the arrows and close buttons in line with the page in
 * view. The table is given CreateTutorialList to equip a cell and UpdateTutorialList to fill it
 * with a page.
 */
using Mossbell.Engine;
using static Mossbell.Game.CTutorialEnum.TUTORIAL_PAGE_TYPE;

namespace Mossbell.Game;

/// <summary>An explanation in pages. They are turned with the arrows; the last one lets the player go.</summary>
public sealed class UITutorialPopupManager() : UIScreen<UITutorialPopupController>(panel: 1)
{
    public UITutorialPopupController? GetTutorialPopupController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Popup")]
public sealed class UITutorialPopupController : UIPart
{
    [At] SceneObject mControllerObject = null!;
    [At("Table_View")] UITableViewController mUITableViewController = null!;
    [At("Button_Arrow_L")] SceneObject mButtonObjectLeft = null!;
    [At("Button_Arrow_R")] SceneObject mButtonObjectRight = null!;
    /// <summary>
    /// The keys must run from 0 without gaps: pages are looked up by the table's index, and the
    /// last one is taken to be the count less one.
    /// </summary>
    TableRows<int, CTutorialData.STutorialData> mDictionaryTutorialData = new();
    List<UITutorialPopupContentController> mListTutorialPopupContentController = [];
    bool mIsReachedLastPage, mIsAbleToClose;
    Action? mFuncClose;

    /// <summary>Before the pages are set.</summary>
    public void SetFuncClose(Action? action) => mFuncClose = action;

    /// <summary>Nothing shows until the pictures of the pages have loaded.</summary>
    public void SetStatus(CTutorialData.TUTORIAL_TYPE tutorial_type, bool is_able_to_close)
    {
        // The type must have a row, as a missing one would throw here.
        mDictionaryTutorialData = CTutorialData.GetData((int)tutorial_type)!.m_data;
        foreach (var page in mDictionaryTutorialData.Values)
            if (page.Image is { Length: > 0 } image) ResourceLoader.Load(image, DefineResource.RESOURCE_CATEGORY.TEMP_RELEASE);
        mIsAbleToClose = is_able_to_close;
        // The hidden object is also the sign for OnUpdate that the table has yet to be built.
        mControllerObject.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (!mControllerObject.IsActive)
        {
            // Asked again at each update; until loading ends the object stays hidden and nothing
            // below runs.
            if (!ResourceLoader.IsEndAll()) return;
            mControllerObject.SetActive(true);
            // CreateTutorialList adds to this list, so cells of an earlier tutorial must be gone
            // before the table is set up.
            mListTutorialPopupContentController.Clear();
            mUITableViewController.Initialize();
            mUITableViewController.ActiveScroll(false);
            mUITableViewController.Setup(CreateTutorialList, UpdateTutorialList);
            mUITableViewController.SetData(mDictionaryTutorialData.Count, 0);
            mUITableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
            // If closing is allowed from the start, the last page counts as reached already.
            mIsReachedLastPage = mIsAbleToClose;
        }
        int page = mUITableViewController.GetNearIndex(), last = mDictionaryTutorialData.Count - 1;
        // Once true it stays true, so turning back keeps the close button. With 3 pages last is 2,
        // and page 0 has only the right arrow. A single page has last 0, which is reached at once,
        // and shows no arrows.
        mIsReachedLastPage |= page >= last;
        // Repeated at each update, so that a cell created later gets the right state too.
        foreach (var content in mListTutorialPopupContentController) content.SetButtonCloseActive(mIsReachedLastPage);
        mButtonObjectLeft.SetActive(page > 0);
        mButtonObjectRight.SetActive(page < last);
    }

    public void CreateTutorialList(int index, SceneObject cell)
    {
        var content = cell.Add<UITutorialPopupContentController>();
        // The action is taken at this moment; one given to the popup afterwards does not reach
        // this cell.
        content.SetFuncClose(mFuncClose);
        mListTutorialPopupContentController.Add(content);
    }

    public void UpdateTutorialList(int index, SceneObject cell)
    {
        cell.Name = $"Tutorial_{index:00}";
        if (!mDictionaryTutorialData.TryGetValue(index, out var page))
        {
            SystemLog.OutputLogError("テーブルビューからのチュートリアルデータ参照が不正です.");
            // Apart from its name, the cell keeps what it had before.
            return;
        }
        // Relies on the component that CreateTutorialList added to the cell.
        cell.Get<UITutorialPopupContentController>()!.SetPage(page);
    }
}

/// <summary>One page: a text, or a picture with a text below.</summary>
public sealed class UITutorialPopupContentController : UIPart
{
    [At("Title/Text_Title")] Text mTextTitle = null!;
    [At("Scroll_View_Image")] ScrollView mImageRootObject = null!;
    [At("Scroll_View_Text")] ScrollView mTextRootObject = null!;
    [At("Scroll_View_Image/Scroll_View_Contents/Contents_Image/Controller_Image/Sprite_Image")] RawImage mRawImage = null!;
    [At("Scroll_View_Image/Scroll_View_Contents/Contents_Text/Text_Image")] Text mTextImage = null!;
    [At("Scroll_View_Text/Text_Only")] Text mTextOnly = null!;
    [At("Button_Close")] UIButtonControllerAndroidReturn mButtonControllerClose = null!;

    protected override string Root => "";

    public void SetPage(CTutorialData.STutorialData page)
    {
        bool hasImage = page.mTutorialPageType == TUTO_PAGE_IMG_A;
        // Both cases are only logged: an unknown type is shown as a text page, and a picture given
        // to a text page is left out.
        if (!hasImage && page.mTutorialPageType != TUTO_PAGE_TXT_A) SystemLog.OutputLogError("チュートリアルのページタイプの指定が不正です.");
        else if (!hasImage && !string.IsNullOrEmpty(page.Image)) SystemLog.OutputLogError("画像付きでないチュートリアルに, 画像を設定しようとしました.");
        mImageRootObject.Object.SetActive(hasImage);
        mTextRootObject.Object.SetActive(!hasImage);
        // A cell can be filled again with another page, so neither view may keep its old scroll
        // position.
        mImageRootObject.NormalizedPosition = mTextRootObject.NormalizedPosition = new(0, 1);
        mTextTitle.Value = CTutorialText.GetData(page.mTutorialPageTitle).mTutorialText;
        (hasImage ? mTextImage : mTextOnly).Value = CTutorialText.GetData(page.mTutorialPageText).mTutorialText;
        // A text page passes null, so that it does not hold on to the picture of an earlier page.
        mRawImage.SetMasked(hasImage ? UIManager.GetPicture(page.Image) : null, null);
    }

    public void SetButtonCloseActive(bool is_active) => mButtonControllerClose.Object.SetActive(is_active);

    public void SetFuncClose(Action? action)
    {
        mButtonControllerClose.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL);
        // The window is told to close first and the action runs after that; with a null action the
        // button just closes.
        mButtonControllerClose.SetListenerOnClick(() =>
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.TUTORIAL_POP);
            action?.Invoke();
        });
    }
}
