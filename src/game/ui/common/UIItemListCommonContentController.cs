/*
 * Draws one cell of a shop's list from what the list tells it through setters. SetItem,
 * SetFurniture or SetRecipe chooses the thing, and the other setters add numbers, marks, tints and
 * the layout. The cell keeps no data but its index, and each setter touches only its own widgets.
 * What one thing switched on therefore stays on for the next until a setter or Initialize switches
 * it off.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.DefineColor;

namespace Mossbell.Game;

/// <summary>A thing in the lists of the shops: an item, a piece of furniture or a recipe. Lists use their cells again, so they set everything that they show.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_ItemList_Common_List")]
public sealed class UIItemListCommonContentController : UIPart
{
    /// <summary>
    /// The leading slash counts from the top of the prefab instead of from Root, because the
    /// animator sits one node above the button.
    /// </summary>
    [At("/Controller")] Animator mAnimator = null!;
    [At] UIButtonController mButtonControllerBase = null!;
    [At("Name")] SceneObject mName = null!;
    [At("Name/Text_Name")] Text mTextName = null!;
    [At("Name/Sprite_Base")] Image mImageNameSpriteBase = null!;
    [At("Money/Text_Num")] Text mTextMoney = null!;
    [At("Money/Sprite_Base")] Image mImageMoneySpriteBase = null!;
    [At("Size/Text_Num")] Text mTextSize = null!;
    [At("Icon_Item")] Image mImageIconItem = null!;
    [At("Base/Sprite_Base")] Image mImageSpriteBase = null!;
    [At("Base/Sprite_Circle")] Image mImageSpriteCircle = null!;
    [At("Number/Sprite_Time")] SceneObject mTimeIconObject = null!;
    [At("Number/Text_Num")] Text mTextNumber = null!;
    [At("Color")] SceneObject mIconColorObject = null!;
    [At("Color/Sprite_BrushSub")] Image mImageIconColor = null!;
    [At("Icon_Category")] Image mImageIconCategory = null!;
    [At("Sprite_Cursor")] SceneObject mCursorObject = null!;
    [At("Toggle_Star")] UIToggleController mToggleControllerFavorite = null!;
    [At("Sprite_New")] Image mImageIconNew = null!;
    /// <summary>Which piece of the list's data it shows.</summary>
    int mIndex = -1;

    /// <summary>
    /// Paths without a leading slash start here: Name/Text_Name is
    /// Controller/Button/Name/Text_Name. An At without a path is this node itself, the button.
    /// </summary>
    protected override string Root => "Controller/Button";

    public override void Initialize()
    {
        // Hides the marks that only some things have. Texts, tints, the cursor, the star and the
        // index keep their values.
        mIconColorObject.SetActive(false);
        mImageIconCategory.Object.SetActive(false);
        SetNewIconEnable(false);
    }

    /// <summary>
    /// Lets a listener find out later which entry the cell stands for; it is -1 until a list sets
    /// it.
    /// </summary>
    public void SetIndex(int index) => mIndex = index;
    public int GetIndex() => mIndex;

    // ---- the thing ----

    public void SetItem(int item_id)
    {
        // SetFurniture turns the picture off when there is no piece, so a cell used again has to
        // turn it back on here.
        mImageIconItem.Enabled = true;
        mImageIconItem.SetItem(item_id);
        SetItemName(UIManager.GetItemName(item_id));
    }

    /// <param name="layout_obj_id">Below 0 for none, which takes the piece away.</param>
    public void SetFurniture(int layout_obj_id, int color_num, bool color_icon)
    {
        bool isNone = layout_obj_id < 0;
        mImageIconItem.Enabled = !isNone;
        // The colour mark needs both the caller's wish and a piece to take the colour from.
        mIconColorObject.SetActive(color_icon && !isNone);
        SetItemName(isNone ? UIManager.GetCommonUIText(ID_UI_TEXT_0508009) : UIManager.GetFurnitureName(layout_obj_id));
        // Leaves before the look-ups, as a negative id has no picture or colour. Those of the
        // piece before remain set, but their widgets are hidden by now.
        if (isNone) return;
        mImageIconItem.SetFurniture(layout_obj_id, color_num);
        mImageIconColor.Color = UIManager.GetFurnitureColor(layout_obj_id, color_num);
    }

    public void SetRecipe(int recipe_id)
    {
        var recipe = CRecipeData.GetData(recipe_id);
        mImageIconItem.Enabled = true;
        mImageIconItem.Set(UIManager.AtlasManager.GetRecipeIcon(recipe_id), UIManager.AtlasManager.GetRecipeIconMaterial());
        // SetItem and SetFurniture don't hide this icon again. A cell that goes from a recipe to
        // one of them needs Initialize in between.
        mImageIconCategory.Object.SetActive(true);
        mImageIconCategory.Sprite = UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(CRecipeCategoryData.GetData(recipe.mRecipeCategory).mAtlasName);
        SetItemName(CRecipeNameText.GetData(recipe.mRecipeNameId).mRecipeName);
    }

    // ---- its numbers ----

    public void SetMoney(int money) => mTextMoney.Value = money.ToStringMoney();
    /// <summary>In minutes.</summary>
    public void SetTime(int time) => mTextNumber.Value = $"{time / 60:00}:{time % 60:00}";
    /// <summary>
    /// Writes to the same text as SetTime and SetNumNone, so the last call wins and a cell shows a
    /// count or a time, not both.
    /// </summary>
    public void SetNum(int num) => mTextNumber.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + num;
    public void SetNumNone() => mTextNumber.Value = "";
    /// <summary>
    /// The text between the numbers makes this a joining of strings, not a sum: 2 and 3 give "2",
    /// the common text, then "3".
    /// </summary>
    public void SetSize(int size_x, int size_z) => mTextSize.Value = size_x + UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + size_z;
    /// <summary>
    /// Goes by itself: SetTime does not show the icon and SetNum does not hide it, so the list
    /// calls this along with them.
    /// </summary>
    public void SetTimeIconActive(bool is_active) => mTimeIconObject.SetActive(is_active);

    // ---- its name and marks ----

    public void SetItemName(string name) => mTextName.Value = name;
    public void SetItemNameFontSize(int size) => mTextName.Size = size;
    public void SetItemNameEnable(bool is_enable) => mName.SetActive(is_enable);
    public void SetCursorEnable(bool is_enable) => mCursorObject.SetActive(is_enable);
    public void SetNewIconEnable(bool is_enable) => mImageIconNew.Enabled = is_enable;
    public void SetFavorite(bool is_favorite) => mToggleControllerFavorite.SetOn(is_favorite);
    /// <summary>
    /// Shows or hides the whole star, while SetFavorite only switches it between on and off.
    /// </summary>
    public void SetFavoriteEnable(bool is_enable) => mToggleControllerFavorite.Object.SetActive(is_enable);
    /// <summary>
    /// The action gets a bool but not the entry, so it has to know by itself which thing is meant,
    /// for instance through GetIndex.
    /// </summary>
    public void SetFavoriteFuncOnValueChanged(Action<bool> action) => mToggleControllerFavorite.SetListenerOnClick(action);

    public void SetButtonEventListener(Action action) => mButtonControllerBase.SetListenerOnClick(action);
    public void SetButtonEnable(bool is_enable) => mButtonControllerBase.SetEnable(is_enable);

    // ---- what can't be had is dim, what is missing is red ----

    public void SetIconColorDisable(bool is_disable)
    {
        // Tints only the picture and the two sprites behind it. The belts of name and price have
        // their own methods, and pressing is stopped by SetButtonEnable, not by this.
        mImageIconItem.Color = is_disable ? ITEM_ICON_DISABLE : ITEM_ICON_ENABLE;
        mImageSpriteBase.Color = is_disable ? ITEM_ICON_BASE_DISABLE : ITEM_ICON_BASE_ENABLE;
        mImageSpriteCircle.Color = is_disable ? ITEM_ICON_CIRCLE_DISABLE : ITEM_ICON_CIRCLE_ENABLE;
    }

    /// <summary>
    /// Tints the belt behind the price, not the digits. The tint stays until SetMoneyColorEnable,
    /// so a cell used again needs one of the two each time; the same goes for the name below.
    /// </summary>
    public void SetMoneyColorDisable() => mImageMoneySpriteBase.Color = ITEM_BELT_DISABLE;
    public void SetMoneyColorEnable() => mImageMoneySpriteBase.Color = ITEM_BELT_ENABLE;
    public void SetNameColorDisable() => mImageNameSpriteBase.Color = ITEM_BELT_DISABLE;
    public void SetNameColorEnable() => mImageNameSpriteBase.Color = ITEM_BELT_ENABLE;

    // ---- which of price, count, size and time it shows ----

    public void SetAnimationBuy() => Play("Buy");
    public void SetAnimationHave() => Play("Have");
    public void SetAnimationSet() => Play("Set");
    public void SetAnimationSell() => Play("Sell");

    /// <summary>
    /// The layout completes the name of the animator's state: "Buy" plays
    /// UI_ItemList_Common_List_Controller_Buy, so a new layout needs a state named in this way.
    /// </summary>
    void Play(string layout) => mAnimator.Play("UI_ItemList_Common_List_Controller_" + layout);
}
