/*
 * Shows an item's name, icon and category above a list of the stages where it can be collected.
 * The manager loads the prefab of the rows together with the screen, because SetupItem makes them
 * on the spot through AddPlace. SetupItem replaces the rows of the item before, and stages in
 * lands that the player has not discovered get none, so the list can stay empty.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Where an item can be found.</summary>
public sealed class UIItemHintManager() : UIScreen<UIItemHintController>(panel: 1, sound: COMMON_SE_TIPS)
{
    public UIItemHintController? GetItemHintController() => Controller;

    public override void Load()
    {
        base.Load();
        ResourceLoader.Load(UIItemHintController.Place.PATH, RESOURCE_CATEGORY.UI);
    }
}

[Template(PATH_PREFAB_UI_COMMON + "UI_ItemHint")]
public sealed class UIItemHintController : UIPart
{
    public delegate void DecideDelegate();

    [At("Content/ItemName/Text_ItemName")] Text mTextName = null!;
    [At("Content/ItemName/Icon_Item")] Image mImageItem = null!;
    [At("Content/ItemName/Icon_ItemCategory")] Image mImageCategory = null!;
    [At("List/Scroll_View/Scroll_Contents")] SceneObject mItemHintScrollViewContents = null!;
    [At("Content/Button_Ok")] UIButtonController mButtonControllerOK = null!;

    /// <summary>A stage of a land where the item lies.</summary>
    [Template(PATH)]
    public sealed class Place : UIPart
    {
        /// <summary>
        /// Shared by the Template attribute and the manager's Load, so the prefab loaded ahead is
        /// the one that the rows are made from.
        /// </summary>
        internal const string PATH = PATH_PREFAB_UI_COMMON + "UI_ItemHint_List";

        /// <summary>
        /// The prefab's Field node carries the land and its Area node the field, so paths and
        /// contents are one level apart.
        /// </summary>
        [At("Field/Text_Field")] public Text mLand = null!;
        [At("Field/Icon_FieldCategory")] public Image mLandIcon = null!;
        [At("Area/Text_Area")] public Text mField = null!;
        [At("Difficulty/Text_Difficulty")] public Text mDifficulty = null!;
    }

    public override void Initialize() => mButtonControllerOK.SetSoundSE(COMMON_SE_ENTER_03);

    /// <param name="decide_func">Closes the screen. Without one the button keeps doing what it did.</param>
    public void SetupItem(DecideDelegate? decide_func, int item_id)
    {
        // A negative id leaves everything as it was, the earlier rows and the button's listener
        // included.
        if (item_id < 0) return;
        var player = PlayerManager.GetPlayerDataManager()!;
        mTextName.Value = UIManager.GetItemName(item_id);
        mImageItem.SetItem(item_id);
        // An item not yet discovered still shows its name and picture; only the tint differs.
        mImageItem.Color = player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item_id) ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
        mImageCategory.Sprite = UIManager.AtlasManager.GetItemCategoryIcon(item_id);
        // AddPlace only appends, so without this the places of the item before would stay in the
        // list.
        mItemHintScrollViewContents.DestroyChildren();
        // Entries below 0 are no stage: 12, -1, 30 gives two rows at most.
        foreach (int stage in CItemData.GetData(item_id).CollectingStageIds) if (stage >= 0) AddPlace(player, stage);
        if (decide_func is not null) mButtonControllerOK.SetListenerOnClick(decide_func.Invoke);
    }

    void AddPlace(PlayerDataManager player, int stage)
    {
        // Goes from the stage to its field and from there to the land, whose discovery decides
        // whether there is a row.
        var field = CFieldData.GetData(CFieldStageData.GetData(stage).mParentFieldId);
        if (!player.IsDiscoveredLand(field.mParentLandId)) return;
        var place = Make<Place>(mItemHintScrollViewContents);
        place.mLand.Value = CWorldLandNameText.GetData(CWorldLandData.GetData(field.mParentLandId).mLandNameId).mLandName;
        place.mLandIcon.Sprite = UIManager.AtlasManager.GetLandIcon(field.mParentLandId);
        place.mField.Value = CFieldNameText.GetData(field.mFieldNameId).mFieldName;
        // The difficulty is the stage's position among the three of its field: stage 7 in a field
        // with 5, 7 and 9 gives 1, which picks the row of the difficulty table. A stage that is
        // not among them gives -1 and an empty text, with no look-up.
        int difficulty = Array.IndexOf([field.mFieldStageId1, field.mFieldStageId2, field.mFieldStageId3], stage);
        place.mDifficulty.Value = difficulty < 0 ? "" : CFieldStageDifficultyNameText.GetData(CFieldStageDifficultyData.GetData(difficulty).mNameId).mDifficultyName;
    }
}
