/*
 * Builds a list of choices at run time and reports the chosen indices on OK. SetSort makes buttons
 * of which one is selected, while SetFilter and SetFilterColor make toggles that don't affect each
 * other; the caller then names them through SetSortItemParam or SetItemFilterItemParam. The state
 * lives in the buttons and toggles themselves and is read only when OK is pressed. The three ways
 * of opening share the OK button and the animator, so the last call decides what the window does.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Chooses the order of a list, or what it shows.</summary>
public sealed class UISortFilterManager() : UIScreen<UISortFilterController>(panel: 1)
{
    public UISortFilterController? GetSortFilterController() => Controller;

    public override void Load()
    {
        base.Load();
        // SetSort and SetFilterEntries make their entries from these prefabs, so both must be
        // loaded before either runs.
        ResourceLoader.Load(UIButtonSortController.PATH, RESOURCE_CATEGORY.UI);
        ResourceLoader.Load(UIToggleFilterController.PATH, RESOURCE_CATEGORY.UI);
    }
}

/// <summary>
/// Knows nothing of the list: whoever opens it says how many entries there are and which are chosen, names each of them
/// right after, and is told of the new choice when the player presses OK.
/// </summary>
[Template(PATH_PREFAB_UI_COMMON + "UI_Sort_Filter")]
public sealed class UISortFilterController : UIPart
{
    /// <summary>
    /// The index counts from 0 in the order given to SetSort, and is -1 if no entry is selected.
    /// </summary>
    public delegate void ChangeSortDelegate(int index, bool is_down_sort);
    public delegate void ChangeFilterDelegate(List<int> list_index);
    /// <summary>
    /// Both lists hold positions and not ids; the caller maps them back to its own things.
    /// </summary>
    public delegate void ChangeFilterColorDelegate(List<int> list_filter_index, List<int> list_color_index);

    [At] Animator mAnimator = null!;
    [At("List_Filter/Scroll_View/Scroll_Contents")] SceneObject mTransformScrollContentsFilter = null!;
    [At("List_Sort/Scroll_View/Scroll_Contents")] SceneObject mTransformScrollContentsSort = null!;
    /// <summary>Upwards and downwards.</summary>
    [At("Sequence/Toggle_01")] UIToggleController mToggleControllerSequence_01 = null!;
    [At("Sequence/Toggle_02")] UIToggleController mToggleControllerSequence_02 = null!;
    [At("Switching/Button_Clear")] UIButtonController mUIButtonControllerClear = null!;
    [At("Switching/Button_All")] UIButtonController mUIButtonControllerAll = null!;
    /// <summary>The first of them stands for the last colour.</summary>
    [At("List_Color/Toggle_{01..10}")] UIToggleController[] mListToggleControllerColor = null!;
    [At("Button_OK")] UIButtonController mUIButtonControllerOK = null!;
    /// <summary>
    /// Kept in step with the children of the scroll contents: both are emptied and filled together,
    /// in the same order.
    /// </summary>
    List<UIButtonSortController> mListSort = [];
    List<UIToggleFilterController> mListFilter = [];

    public override void Initialize()
    {
        // Moves the first toggle to the end, so that index 0 is Toggle_02 and index 9 is
        // Toggle_01. Colour indices passed in and reported follow this order. It must run only
        // once, as a second pass would shift the colours again.
        mListToggleControllerColor = [.. mListToggleControllerColor[1..], mListToggleControllerColor[0]];
        foreach (var toggle in (ReadOnlySpan<UIToggleController>)[mToggleControllerSequence_01, mToggleControllerSequence_02, .. mListToggleControllerColor]) toggle.SetSoundSE(COMMON_SE_CURSOR_01);
        mUIButtonControllerClear.SetSoundSE(COMMON_SE_CANCEL);
        mUIButtonControllerClear.SetListenerOnClick(ProcessButtonClear);
        mUIButtonControllerAll.SetSoundSE(COMMON_SE_ENTER_01);
        mUIButtonControllerAll.SetListenerOnClick(ProcessButtonALL);
        mUIButtonControllerOK.SetSoundSE(COMMON_SE_ENTER_03);
    }

    /// <summary>
    /// The change is reported before the window closes, so the choice is read while the window is
    /// still open.
    /// </summary>
    void Answer(Action change) => mUIButtonControllerOK.SetListenerOnClick(() =>
    {
        change();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.SORT_FILTER);
    });

    // ---- the order ----

    /// <param name="list_sort_id">Only their number counts.</param>
    public void SetSort(ChangeSortDelegate change_func, List<int> list_sort_id, int selected_index, bool is_down_sort)
    {
        // Without this, the buttons of the last opening would stay beside the new ones.
        mTransformScrollContentsSort.DestroyChildren();
        mListSort.Clear();
        for (int i = 0; i < list_sort_id.Count; i++)
        {
            var entry = UIButtonSortController.Create(mTransformScrollContentsSort);
            // An index outside the list selects nothing.
            entry.SetSelected(i == selected_index);
            // Makes the buttons act as a group: a click selects its own entry and deselects the
            // rest. The list is read at the click, so entries added after this one are included.
            entry.SetClickAction(() => { foreach (var other in mListSort) other.SetSelected(other == entry); });
            mListSort.Add(entry);
        }
        // The two toggles are set as opposites, and IsDownSort reads only the second.
        mToggleControllerSequence_01.SetOn(!is_down_sort);
        mToggleControllerSequence_02.SetOn(is_down_sort);
        // The getters stand inside the lambda, so they run at the press and not now.
        Answer(() => change_func(GetSelectedIndexSort(), IsDownSort()));
        // Up to 4 entries play Small, 5 to 8 Medium, and 9 or more Large.
        mAnimator.Play("UI_Sort_Filter_Controller_Sort_" + (list_sort_id.Count > 8 ? "Large" : list_sort_id.Count > 4 ? "Medium" : "Small"));
    }

    /// <summary>
    /// Valid only after SetSort, for an index below its count.
    /// </summary>
    public void SetSortItemParam(int index, string name) => mListSort[index].SetName(name);

    public int GetSelectedIndexSort()
    {
        int index = mListSort.FindIndex(static entry => entry.IsSelected());
        // This only logs: the -1 still goes on to the caller's delegate.
        if (index < 0) SystemLog.OutputLogError("選択されているソートボタンがありません.");
        return index;
    }

    public bool IsDownSort() => mToggleControllerSequence_02.IsOn();

    // ---- what is shown ----

    public void SetFilter(ChangeFilterDelegate change_func, List<int> list_filter_id, List<int> list_selected_index) => SetFilter(change_func, list_filter_id.Count, list_selected_index);

    /// <summary>
    /// The overload with a list of ids passes on only its count, as entries are known by position.
    /// </summary>
    public void SetFilter(ChangeFilterDelegate change_func, int item_num, List<int> list_selected_index)
    {
        SetFilterEntries(item_num, list_selected_index);
        Answer(() => change_func(GetListSelectedIndexFilter()));
        PlayFilter("Filter", item_num, 4);
    }

    public void SetFilterColor(ChangeFilterColorDelegate change_func, List<int> list_filter_id, List<int> list_selected_filter_index, List<int> list_selected_color_index) =>
        SetFilterColor(change_func, list_filter_id.Count, list_selected_filter_index, list_selected_color_index, 2);

    /// <summary>
    /// The two public forms differ in the bound for the smallest animation: 4 here, 2 with a list
    /// of ids. With 3 entries this one plays Minimum and the other Small.
    /// </summary>
    public void SetFilterColor(ChangeFilterColorDelegate change_func, int item_num, List<int> list_selected_filter_index, List<int> list_selected_color_index) =>
        SetFilterColor(change_func, item_num, list_selected_filter_index, list_selected_color_index, 4);

    void SetFilterColor(ChangeFilterColorDelegate change_func, int item_num, List<int> list_selected_filter_index, List<int> list_selected_color_index, int least)
    {
        SetFilterEntries(item_num, list_selected_filter_index);
        // Sets each toggle on or off, so that no colour is left over from an earlier choice.
        for (int i = 0; i < mListToggleControllerColor.Length; i++) mListToggleControllerColor[i].SetOn(list_selected_color_index.Contains(i));
        Answer(() => change_func(GetListSelectedIndexFilter(), GetListSelectedIndexColor()));
        PlayFilter("FilterColor", item_num, least);
    }

    void SetFilterEntries(int item_num, List<int> list_selected_index)
    {
        mTransformScrollContentsFilter.DestroyChildren();
        mListFilter.Clear();
        for (int i = 0; i < item_num; i++)
        {
            var entry = UIToggleFilterController.Create(mTransformScrollContentsFilter);
            // Selected indices that match no entry are dropped without a word.
            entry.SetSelected(list_selected_index.Contains(i));
            mListFilter.Add(entry);
        }
    }

    /// <summary>
    /// The smallest bound is tested first. With a least of 4, 3 entries give Minimum, 4 to 6 Small,
    /// 7 to 12 Medium, and 13 or more Large.
    /// </summary>
    void PlayFilter(string form, int count, int least) =>
        mAnimator.Play($"UI_Sort_Filter_Controller_{form}_" + (count < least ? "Minimum" : count < 7 ? "Small" : count > 12 ? "Large" : "Medium"));

    /// <summary>
    /// Call it after SetFilter or SetFilterColor, which make the entries; an index they did not
    /// make throws.
    /// </summary>
    public void SetItemFilterItemParam(int index, string name, Sprite? sprite)
    {
        mListFilter[index].SetName(name);
        mListFilter[index].SetSpriteIconCategory(sprite);
    }

    public List<int> GetListSelectedIndexFilter() => Chosen(mListFilter, static entry => entry.IsSelected());
    public List<int> GetListSelectedIndexColor() => Chosen(mListToggleControllerColor, static toggle => toggle.IsOn());

    /// <summary>
    /// Positions come out in ascending order, however the player clicked: with entries 0 and 2 on,
    /// the result is 0, 2. With none chosen the list is empty, not null.
    /// </summary>
    static List<int> Chosen<T>(IReadOnlyList<T> all, Func<T, bool> isChosen) => [.. Enumerable.Range(0, all.Count).Where(i => isChosen(all[i]))];

    public void ProcessButtonClear() => SetAll(false);
    public void ProcessButtonALL() => SetAll(true);

    /// <summary>
    /// Changes only the toggles; the caller hears of it on OK. The colours are switched in a plain
    /// filter too, but its answer does not read them.
    /// </summary>
    void SetAll(bool is_on)
    {
        foreach (var entry in mListFilter) entry.SetSelected(is_on);
        foreach (var toggle in mListToggleControllerColor) toggle.SetOn(is_on);
    }
}

/// <summary>An order that can be chosen.</summary>
[Template(PATH)]
public sealed class UIButtonSortController : UIPart
{
    /// <summary>
    /// Shared by the template and the manager's Load, so that what is loaded is what Create needs.
    /// </summary>
    internal const string PATH = PATH_PREFAB_UI_COMMON + "UI_Button_Sort";

    [At] UIButtonController mButtonController = null!;
    [At("Text_Sort_Name")] Text mTextSortName = null!;
    [At("Sprite_Cursor")] SceneObject mCursorObject = null!;

    public static UIButtonSortController Create(SceneObject parent) => Make<UIButtonSortController>(parent);

    public override void Initialize() => mButtonController.SetSoundSE(COMMON_SE_CURSOR_01);

    public void SetClickAction(Action action) => mButtonController.SetListenerOnClick(action);
    public void SetName(string name) => mTextSortName.Value = name;
    /// <summary>
    /// The cursor is the only record of the selection, so there is no field beside it that could
    /// disagree.
    /// </summary>
    public bool IsSelected() => mCursorObject.IsActive;
    public void SetSelected(bool is_selected) => mCursorObject.SetActive(is_selected);
}

/// <summary>A kind of things that the list shows or not.</summary>
[Template(PATH)]
public sealed class UIToggleFilterController : UIPart
{
    internal const string PATH = PATH_PREFAB_UI_COMMON + "UI_Toggle_Filter";

    [At] UIToggleController mToggleController = null!;
    [At("Icon_Category")] Image mImageIconCategory = null!;
    [At("Text_Name")] Text mTextFilterName = null!;

    public static UIToggleFilterController Create(SceneObject parent) => Make<UIToggleFilterController>(parent);

    public override void Initialize() => mToggleController.SetSoundSE(COMMON_SE_CURSOR_01);

    public void SetClickAction(Action<bool> action) => mToggleController.SetListenerOnClick(action);
    public void SetName(string name) => mTextFilterName.Value = name;
    public void SetSpriteIconCategory(Sprite? sprite) => mImageIconCategory.Sprite = sprite;
    /// <summary>
    /// Read from the toggle itself, so a click by the player counts without any listener.
    /// </summary>
    public bool IsSelected() => mToggleController.IsOn();
    public void SetSelected(bool is_selected) => mToggleController.SetOn(is_selected);
}
