/*
 * Runs the strip of icons and the pages behind it in one state machine. The menu button leads from
 * HIDDEN through OPENING to OPENED, and through CLOSING back. An icon pressed in OPENED starts its
 * page's loading; LOADING waits for that, opens the page and moves to the page's own state, which
 * runs its action in each frame. When the page calls back, mPage becomes null and the strip
 * returns to OPENED. Initialize has to follow Create, as it sets the player's data, the callbacks
 * and the table.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>
/// The strip of icons below the picture, from which all pages of the game open. Its scene makes it, and holds its own
/// controls while a page is open.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_MenuBar")]
public sealed partial class UIMenuBarController : UIPart
{
    /// <summary>
    /// OnCreate registers the pages as a range, so they have to stay together with MAP first and
    /// HELP last. A page added after HELP would get no handler.
    /// </summary>
    public enum MENU_BAR_STATE { NONE = -1, LOADING, HIDDEN, OPENING, OPENED, CLOSING, MAP, ITEM, QUEST, PLAYER_STATUS, SPIRIT_MENU, VILLAGER, PICTURE_BOOK, HELP }

    public delegate void OpenedDelegate();
    public delegate void ClosedDelegate();
    public delegate void ScrollStartDelegate();
    public delegate void ScrollEndDelegate();

    StateManager<MENU_BAR_STATE> mStateManager = new();
    PlayerDataManager mPlayerDataManager = null!;
    OpenedDelegate? mOpenedDelegate;
    ClosedDelegate? mCloseDelegate;
    ScrollStartDelegate? mScrollStartDelegate;
    ScrollEndDelegate? mScrollEndDelegate;
    TownMapManager.DecideDelegate? mMapDecideDelegate;

    [At] Animator mAnimator = null!;
    [At("Button_Menu")] UIButtonController mButtonControllerMenu = null!;
    /// <summary>Tell that there is more on a side.</summary>
    [At("Content/Sprite_Gradation_L")] SceneObject mGradationObject_L = null!;
    [At("Content/Sprite_Arrow_L")] SceneObject mArrowObject_L = null!;
    [At("Content/Sprite_Gradation_R")] SceneObject mGradationObject_R = null!;
    [At("Content/Sprite_Arrow_R")] SceneObject mArrowObject_R = null!;
    [At("Content/Table_View")] UITableViewController mUITableViewController = null!;
    [At("Content/Table_View")] RectTransform mTableViewRectTransform = null!;
    [At("Content/Table_View/Scroll_Contents")] RectTransform mScrollRectTransform = null!;
    /// <summary>
    /// Holds the icons in the order in which the table made them. SetSpiritButtonEnable uses a
    /// position in pages as an index here, so the two orders have to agree.
    /// </summary>
    List<UIButtonMenuController> mListButtonMenuController = [];
    /// <summary>
    /// What the last look at the table found, so that the scroll callbacks run once for each change
    /// and not in each frame. Only OPENED looks, so a change during another state is reported when
    /// the strip is open again.
    /// </summary>
    bool mIsScrolling;

    /// <summary>The page that loads or is open, and what it does in each frame.</summary>
    Page? mPage;
    /// <summary>
    /// Keeps the last page's action after that page has closed; ProcessPage therefore tests mPage
    /// before it runs this.
    /// </summary>
    Action mPageUpdate = nothing;

    /// <summary>The next page of spirits guides the player.</summary>
    public bool mIsSpiritTutorial { get; private set; }
    /// <summary>The quest that the next list of quests opens on, or -1.</summary>
    public int mReplayQuestId { get; private set; } = -1;

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(MENU_BAR_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(MENU_BAR_STATE.HIDDEN, nothing);
        mStateManager.RegistState(MENU_BAR_STATE.OPENING, ProcessOpening);
        mStateManager.RegistState(MENU_BAR_STATE.OPENED, ProcessOpened);
        mStateManager.RegistState(MENU_BAR_STATE.CLOSING, ProcessClosing);
        // One handler serves all eight page states, since mPage, not the state, says what to run.
        for (var page = MENU_BAR_STATE.MAP; page <= MENU_BAR_STATE.HELP; page++) mStateManager.RegistState(page, ProcessPage);
        mStateManager.SetInitState(MENU_BAR_STATE.HIDDEN);
    }

    /// <summary>Below the main canvas, still to be initialised.</summary>
    public static UIMenuBarController Create() => Make<UIMenuBarController>(UIManager.GetMaskPanel()!);

    /// <param name="is_reopen_request">Opens the page from which the player left for an event that they wanted to see again.</param>
    public void Initialize(OpenedDelegate? open_func, ClosedDelegate? close_func, TownMapManager.DecideDelegate? map_decide_func,
        ScrollStartDelegate? scroll_start_func, ScrollEndDelegate? scroll_end_func, bool is_reopen_request)
    {
        (mOpenedDelegate, mCloseDelegate, mMapDecideDelegate) = (open_func, close_func, map_decide_func);
        (mScrollStartDelegate, mScrollEndDelegate) = (scroll_start_func, scroll_end_func);
        // Has to be set before the table gets its data: UpdateListIcon asks IsAllowed, which reads
        // it.
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mButtonControllerMenu.SetSoundSE(COMMON_SE_ENTER_01);
        mButtonControllerMenu.SetListenerOnClick(OnClickMenu);
        // CreateListIcon only appends. If the table makes its cells anew, old icons left at the
        // front would shift the positions.
        mListButtonMenuController.Clear();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(CreateListIcon, UpdateListIcon);
        mUITableViewController.SetData(pages.Length, 0);
        // The strip starts at its left end, with more on the right; ProcessOpened works out the
        // real answer once the strip is open.
        ShowMore(false, true);
        mIsSpiritTutorial = mIsScrolling = false;
        SetState(MENU_BAR_STATE.HIDDEN, "Hidden");
        // Comes last because it may queue LOADING, which the change to HIDDEN above would
        // otherwise replace. It also needs the callbacks and the player's data.
        if (is_reopen_request) CheckRePlayQuest(null);
    }

    protected override void OnUpdate() => mStateManager.Update();

    public void SetActive(bool value)
    {
        Object.SetActive(value);
        if (value) SetState(MENU_BAR_STATE.HIDDEN, "Hidden");
    }

    /// <summary>Lets the player open the strip, or shuts it.</summary>
    public void SetEnable(bool value)
    {
        // A menu button that is not interactable is left alone, for true as well as for false.
        if (mButtonControllerMenu.IsInteractable()) mButtonControllerMenu.SetEnable(value);
        // A hidden strip is left out, as CLOSING would play the Out clip for icons that are not on
        // show.
        if (!value && mStateManager.GetStateEnum() != MENU_BAR_STATE.HIDDEN) SetState(MENU_BAR_STATE.CLOSING, "Out");
    }

    public void SetSpiritTutorial() => mIsSpiritTutorial = true;
    /// <summary>
    /// Needs the table to have made its icons already. The next UpdateListIcon for the cell decides
    /// anew from the page and the player's progress, and so replaces what is set here.
    /// </summary>
    public void SetSpiritButtonEnable(bool b) => mListButtonMenuController[Array.FindIndex(pages, static p => p.State == MENU_BAR_STATE.SPIRIT_MENU)].SetButtonInteractable(b);

    /// <summary>
    /// Starts the clip and queues the state together, so that the handlers which wait for
    /// NormalizedTime measure the clip of their own state. "In" plays UI_MenuBar_Controller_In.
    /// </summary>
    void SetState(MENU_BAR_STATE state, string animation)
    {
        mAnimator.Play("UI_MenuBar_Controller_" + animation);
        mStateManager.SetNextState(state);
    }

    // ---- the strip ----

    public void OnClickMenu()
    {
        // In other states, such as while the strip slides or a page is open, a press does nothing.
        if (mStateManager.GetStateEnum() == MENU_BAR_STATE.HIDDEN) SetState(MENU_BAR_STATE.OPENING, "In");
        else if (mStateManager.GetStateEnum() == MENU_BAR_STATE.OPENED) SetState(MENU_BAR_STATE.CLOSING, "Out");
    }

    void ProcessOpening() { if (mAnimator.NormalizedTime >= 1) SetState(MENU_BAR_STATE.OPENED, "Normal"); }
    void ProcessClosing() { if (mAnimator.NormalizedTime >= 1) SetState(MENU_BAR_STATE.HIDDEN, "Hidden"); }

    void ProcessOpened()
    {
        if (mIsScrolling != mUITableViewController.IsMoving())
        {
            mIsScrolling = !mIsScrolling;
            if (mIsScrolling) mScrollStartDelegate?.Invoke(); else mScrollEndDelegate?.Invoke();
        }
        // The position is 0 at the left end and falls below 0 as the strip scrolls on. With a view
        // of 600 and contents of 1000, position 0 gives more on the right only (600 < 1000), and
        // -400 gives more on the left only (1000 is not below 1000).
        float position = mUITableViewController.GetScrollPos(), width = mTableViewRectTransform.Width;
        ShowMore(position < 0, width - position < mScrollRectTransform.Width);
        // Only what is seen whole can be pressed.
        foreach (var icon in mListButtonMenuController)
        {
            // The icon's left edge as seen in the view. In a view of 600, an icon 120 wide that
            // lies at 450 can be pressed at position 0, since 450 is at most 480. At position -460
            // its edge is at -10, so it can't.
            float left = position + icon.Object.Rect!.AnchoredPosition.X;
            // Works with enable and not with interactable, so scrolling does not undo the grey
            // that UpdateListIcon gave to a closed page.
            icon.SetButtonEnable(left >= 0 && left <= width - icon.Object.Rect.Width);
        }
    }

    void ShowMore(bool atLeft, bool atRight)
    {
        mGradationObject_L.SetActive(atLeft);
        mArrowObject_L.SetActive(atLeft);
        mGradationObject_R.SetActive(atRight);
        mArrowObject_R.SetActive(atRight);
    }

    public void CreateListIcon(int index, SceneObject cell)
    {
        var icon = cell.Add<UIButtonMenuController>();
        icon.Initialize();
        mListButtonMenuController.Add(icon);
    }

    public void UpdateListIcon(int index, SceneObject cell)
    {
        var page = pages[index];
        var icon = cell.Get<UIButtonMenuController>()!;
        icon.SetIcon(UIManager.AtlasManager.GetSpriteFromEtcAtlas(page.Icon), UIManager.GetCommonUIText(page.Label));
        // Decided when the table updates the cell, not in each frame, so progress made since then
        // shows only after another update.
        icon.SetButtonInteractable(page.Open is not null && IsAllowed(page));
        // The state is tested at the press, not when the cell is filled, so an icon does nothing
        // while the strip slides or a page is open.
        icon.SetFuncButton(() => { if (mStateManager.GetStateEnum() == MENU_BAR_STATE.OPENED) Open(page); });
    }

    // ---- pages ----

    void Open(Page page)
    {
        // Runs before the loading starts, so the scene is told at the press and not only when the
        // page appears.
        mOpenedDelegate?.Invoke();
        // An entry with NONE has no state to go to. It opens at once, the strip stays OPENED and
        // mPage stays null; only the scene's callback is left to run at the end.
        if (page.State == MENU_BAR_STATE.NONE) { page.Open!(this, () => mCloseDelegate?.Invoke()); return; }
        foreach (var screen in page.Screens) UIManager.Load(screen);
        foreach (var atlas in page.Atlases) UIManager.AtlasManager.LoadStart(atlas);
        // Has to be set before LOADING runs, as ProcessLoading reads it without a test for null.
        mPage = page;
        mStateManager.SetNextState(MENU_BAR_STATE.LOADING);
    }

    void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        var page = mPage!;
        // Open only began to load the atlases. Their Setup has to wait for the end of loading and
        // come before the page opens and draws from them.
        foreach (var atlas in page.Atlases) UIManager.AtlasManager.Setup(atlas);
        // The callback changes no state itself. ProcessPage sees the null at its next update, so
        // it also works when a page closes while it is still opening.
        mPageUpdate = page.Open!(this, () =>
        {
            mPage = null;
            mCloseDelegate?.Invoke();
        });
        // Both requests are cleared only after the page has opened, so the page can read them from
        // the bar that it is given. The quest is dropped whichever page opened, the tutorial only
        // by the page of spirits.
        if (page.State == MENU_BAR_STATE.SPIRIT_MENU) mIsSpiritTutorial = false;
        mReplayQuestId = -1;
        mStateManager.SetNextState(page.State);
    }

    void ProcessPage()
    {
        // A page that has closed leads back to the open strip, not to the hidden one.
        if (mPage is null) SetState(MENU_BAR_STATE.OPENED, "Normal");
        else mPageUpdate();
    }

    /// <summary>After an event that the player wanted to see again, the page opens from which they came.</summary>
    public bool CheckRePlayQuest(Action? openlist_action)
    {
        var replay = mPlayerDataManager.GetReplayEventParam();
        // Ids from 1 up name a quest; 0 and below mean none. A quest goes before a talk with a
        // spirit when both are waiting, and with neither the result is false.
        bool isQuest = replay.mReplayQuestId >= 1;
        if (!isQuest && !mPlayerDataManager.IsReplaySpiritTalk()) return false;
        var page = Array.Find(pages, p => p.State == (isQuest ? MENU_BAR_STATE.QUEST : MENU_BAR_STATE.PICTURE_BOOK))!;
        // Refuses before the replay's data is touched, so the request is still there for a later
        // call.
        if (page.Open is null) return false;
        if (isQuest)
        {
            // The id is taken before Initialize is called on the record, and the record is then
            // stored again. The mark of a spirit talk is not changed here.
            mReplayQuestId = replay.mReplayQuestId;
            replay.Initialize();
            mPlayerDataManager.SetReplayEventParam(replay);
        }
        Open(page);
        // Runs when the loading has been started, not when the page is on the screen.
        openlist_action?.Invoke();
        return true;
    }
}

/// <summary>An icon of the strip.</summary>
public sealed class UIButtonMenuController : UIPart
{
    [At("Button")] UIButtonController mButtonController = null!;
    [At("Button/Icon_Button")] Image mImage = null!;
    [At("Button/Text_Name")] Text mText = null!;

    protected override string Root => "";

    public override void Initialize() => mButtonController.SetSoundSE(COMMON_SE_ENTER_01);

    public void SetIcon(Sprite? sprite, string text) => (mImage.Sprite, mText.Value) = (sprite, text);
    /// <summary>Grey when not.</summary>
    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);
    public bool IsButtonInteractable() => mButtonController.IsInteractable();
    /// <summary>Looks the same when not.</summary>
    public void SetButtonEnable(bool b) => mButtonController.SetEnable(b);
    public bool IsButtonEnable() => mButtonController.IsEnable();
    /// <summary>
    /// UpdateListIcon passes an action bound to one page, so a press opens the page that the cell
    /// got at its last update.
    /// </summary>
    public void SetFuncButton(Action? action) => mButtonController.SetListenerOnClick(action);
}
