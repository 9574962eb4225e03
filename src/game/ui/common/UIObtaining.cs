/*
 * Fills and closes the dialog that shows one obtained thing: an item, a piece of furniture, a card
 * or an egg. Each public Set method for a thing first lets ObtainedThing choose the icons, the
 * name and the new mark, then calls SetTexts for the quantity and the description. An egg has its
 * own picture and centred name, which SetTexts clears, so SetEgg fills them last. The light and
 * the OK action are set apart from the thing, and showing another thing leaves them as they are.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>What the player has got: one thing, and how many of it.</summary>
public sealed class UIObtainingManager() : UIScreen<UIObtainingController>(panel: 1, sound: COMMON_SE_WINDOW_OPEN)
{
    public UIObtainingController? GetObtainingController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Obtaining")]
public sealed class UIObtainingController : UIDialogController
{
    [At] ObtainedThing mThing = null!;
    [At("Item/Icon_Egg")] RawImage mRawImageIconEgg = null!;
    [At("ItemName/Text_ItemName_Center")] Text mTextItemNameCenter = null!;
    [At("Text/Text_Quantity")] Text mTextQuantity = null!;
    [At("Text/Text_Description")] Text mTextDescription = null!;
    [At("Button_OK")] UIButtonController mButtonControllerOK = null!;

    /// <summary>
    /// Runs the button through Answer once without an action, so that it has its default sound
    /// before a caller hands one in.
    /// </summary>
    public override void Initialize() => SetFuncButtonOK(null);

    public void SetItem(int item_id, int num, bool is_new) => SetItem(item_id, num, is_new, UI_TEXT_ITEM_OBTAIN_NORMAL);
    public void SetItemHarvest(int item_id, int num, bool is_new) => SetItem(item_id, num, is_new, UI_TEXT_ITEM_OBTAIN_HARVEST);
    public void SetItemBuy(int item_id, int num, bool is_new) => SetItem(item_id, num, is_new, UI_TEXT_ITEM_OBTAIN_BUY);

    void SetItem(int item_id, int num, bool is_new, COMMON_UI_TEXT description)
    {
        mThing.SetItem(item_id, is_new);
        SetTexts(description, num);
    }

    public void SetFurniture(int layout_obj_id, int color_num, int num, bool is_new) => SetFurniture(layout_obj_id, color_num, num, is_new, UI_TEXT_ITEM_OBTAIN_NORMAL);
    public void SetFurnitureCreate(int layout_obj_id, int color_num, int num, bool is_new) => SetFurniture(layout_obj_id, color_num, num, is_new, UI_TEXT_ITEM_OBTAIN_CREATE);
    /// <summary>
    /// There is no is_new here: a colour change turns the mark off, whatever the piece.
    /// </summary>
    public void SetFurnitureColorChange(int layout_obj_id, int color_num, int num) => SetFurniture(layout_obj_id, color_num, num, false, UI_TEXT_ITEM_OBTAIN_COLOR);

    void SetFurniture(int layout_obj_id, int color_num, int num, bool is_new, COMMON_UI_TEXT description)
    {
        mThing.SetFurniture(layout_obj_id, color_num, is_new);
        SetTexts(description, num);
    }

    public void SetCard(int card_id, int parts_id, bool is_new)
    {
        mThing.SetCard(card_id, parts_id, is_new);
        SetTexts(UI_TEXT_ITEM_OBTAIN_NORMAL);
    }

    /// <summary>The egg of a land; its picture has been loaded.</summary>
    public void SetEgg(int land_id, bool is_new)
    {
        // Two tables are needed: the land gives the id of the egg's name and the id of its
        // resource row, and that row gives the paths of the picture and its mask.
        var land = CWorldLandData.GetData(land_id);
        var resource = CWorldLandResourceData.GetData(land.mLandResourceId);
        mThing.SetNone(is_new);
        // Must come before the lines below, since SetTexts hides the egg picture and empties the
        // centred name.
        SetTexts(UI_TEXT_ITEM_OBTAIN_NORMAL);
        mRawImageIconEgg.Object.SetActive(true);
        mRawImageIconEgg.SetMasked(UIManager.GetPicture(resource.mEggTexturePath), UIManager.GetTexture(resource.mEggMaskTexturePath));
        mTextItemNameCenter.Value = CWorldEggNameText.GetData(land.mEggNameId).mEggName;
    }

    /// <summary>
    /// Resets what only an egg uses, so that an item shown after an egg keeps none of it. Without a
    /// number the quantity is emptied, as for cards and eggs. A num of 0 is still a number and
    /// prints the prefix text followed by 0.
    /// </summary>
    void SetTexts(COMMON_UI_TEXT description, int? num = null)
    {
        mRawImageIconEgg.Object.SetActive(false);
        mTextItemNameCenter.Value = "";
        mTextQuantity.Value = num is { } count ? UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + count : "";
        mTextDescription.Value = UIManager.GetCommonUIText(description);
    }

    /// <summary>
    /// Overrules the is_new of the last Set call; the next one sets the mark anew.
    /// </summary>
    public void SetNewObjectActive(bool is_active) => mThing.mNewIconObject.SetActive(is_active);
    public void SetLightActive(bool is_active) => mThing.mItemLight.SetActive(is_active);
    public void SetFuncButtonOK(Action? action, COMMON_SOUND_ENUM sound = COMMON_SE_ENTER_03) => Answer(mButtonControllerOK, action, sound);

    /// <summary>The next thing shines again, unless somebody dims it.</summary>
    public override void ProcessClose()
    {
        // No Set method for a thing touches the light, so a dimming would stay on this controller
        // if it were not undone here.
        SetLightActive(true);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.OBTAIN_WINDOW);
    }
}

/// <summary>A thing with its name, its kind, a light behind it and a mark when it is new.</summary>
sealed class ObtainedThing
{
    [At] public SceneObject mRoot = null!;
    [At("Light")] public SceneObject mItemLight = null!;
    [At("Sprite_New")] public SceneObject mNewIconObject = null!;
    [At("Item/Icon_Item")] public Image mImageIconItem = null!;
    [At("Item/Icon_Card")] public Image mImageIconCard = null!;
    [At("ItemName/Icon_ItemCategory")] public Image mImageIconItemCategory = null!;
    [At("ItemName/Icon_FurnitureCategory")] public Image mImageIconFurnitureCategory = null!;
    [At("ItemName/Text_ItemName")] public Text mTextItemName = null!;

    public void SetItem(int item_id, bool is_new)
    {
        Show(is_new, UIManager.GetItemName(item_id), mImageIconItem, mImageIconItemCategory);
        mImageIconItem.SetItem(item_id);
        mImageIconItemCategory.Sprite = UIManager.AtlasManager.GetItemCategoryIcon(item_id);
    }

    public void SetFurniture(int layout_obj_id, int color_num, bool is_new)
    {
        Show(is_new, UIManager.GetFurnitureName(layout_obj_id), mImageIconItem, mImageIconFurnitureCategory);
        mImageIconItem.SetFurniture(layout_obj_id, color_num);
        mImageIconFurnitureCategory.Sprite = UIManager.AtlasManager.GetFurnitureCategoryIcon(layout_obj_id);
    }

    public void SetCard(int card_id, int parts_id, bool is_new)
    {
        // The card row holds only the id of its name, so the text takes a second lookup.
        Show(is_new, CCardNameText.GetData(CCardCollectionData.GetData(card_id).mCardNameId).mCardName, mImageIconCard, mImageIconItemCategory);
        mImageIconCard.SetCardParts(card_id, parts_id);
        // The same icon serves each card, as card_id plays no part in it.
        mImageIconItemCategory.SetEtc(CUiEtcAtlasData.ICON_ETC.ICON_COLLECTION_CARD);
    }

    /// <summary>
    /// Leaves all four images off and the name empty, but the new mark still follows is_new.
    /// </summary>
    public void SetNone(bool is_new) => Show(is_new, "");

    void Show(bool is_new, string name, params ReadOnlySpan<Image> shown)
    {
        // Goes through all four images and not just the wanted ones, so that a card shown after
        // furniture loses the furniture's icon and category. For an item, shown holds Icon_Item
        // and Icon_ItemCategory, and the other two go off. An image added to this class must join
        // this list, or it keeps its last state.
        foreach (var image in (ReadOnlySpan<Image>)[mImageIconItem, mImageIconCard, mImageIconItemCategory, mImageIconFurnitureCategory]) image.Object.SetActive(shown.Contains(image));
        mNewIconObject.SetActive(is_new);
        mTextItemName.Value = name;
    }
}
