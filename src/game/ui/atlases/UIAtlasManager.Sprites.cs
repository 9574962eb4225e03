/*
 * Turns ids of the game's data into sprites and the materials that their atlases are drawn with.
 * An id leads through the data tables to a sprite name, which is then looked up in the atlas group
 * of its kind. A name that is null or unknown gives a null sprite, but the material of the group's
 * first atlas. Until a group is set up, both come out as null. Sprite and material are separate
 * calls, so a caller has to pair getters of the same group.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

public sealed partial class UIAtlasManager
{
    /// <summary>
    /// Sprite names, so they must match the atlases exactly. The first is looked up among the items
    /// and also among the field categories.
    /// </summary>
    const string QUESTION = "QuestionMark", RANDOM_POTATO = "icon_item_202_901", RANDOM_JEWEL = "icon_item_302_901";

    // ---- what all screens share ----

    public Sprite? GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON icon_enum) => GetSpriteFromCommonAtlasByName(CUiCommonAtlasData.GetData(icon_enum).mName);
    public Sprite? GetSpriteFromCommonAtlasByName(string? name) => mDictionaryUICommon.Find(name);
    public Sprite? GetSpriteFromEtcAtlas(CUiEtcAtlasData.ICON_ETC icon_enum) => GetSpriteFromEtcAtlasByName(CUiEtcAtlasData.GetData(icon_enum).mUiEtcIconName);
    public Sprite? GetSpriteFromEtcAtlasByName(string? name) => mDictionaryUIIconEtc.Find(name);
    public Sprite? GetTitleAtlasByName(string? name) => mDictionaryUITitle.Find(name);
    /// <summary>
    /// Null matches no sprite, so MaterialOf falls to index 0, the first atlas of the group. The
    /// other getters that pass null work the same way: a sprite from a second atlas of such a group
    /// would be drawn with the first one's material.
    /// </summary>
    public Material? GetCommonAtlasMaterial() => mDictionaryUICommon.MaterialOf(null);
    public Material? GetEtcIconMaterial() => mDictionaryUIIconEtc.MaterialOf(null);
    public Material? GetTitleAtlasMaterial() => mDictionaryUITitle.MaterialOf(null);

    // ---- characters and monsters ----

    public Sprite? GetSpriteFromCharacterAtlasByName(string? name) => mDictionaryUIIconCharacter.Find(name);
    /// <summary>Who has no icon is shown as the first character.</summary>
    public Sprite? GetCharacterIcon(int character_id) =>
        mDictionaryUIIconCharacter.Find(CCharacterData.GetData(character_id).mIconAtlasName) ?? mDictionaryUIIconCharacter.Find(CCharacterData.GetData(1).mIconAtlasName);
    public Material? GetCharacterIconMaterial() => mDictionaryUIIconCharacter.MaterialOf(null);

    public Sprite? GetMonsterIcon(int monster_id) => mDictionaryUIIconMonster.Find(CMonsterData.GetData(monster_id).mImageAtlasName);
    public Sprite? GetMonsterFaceIcon(int monster_id) => mDictionaryUIIconMonster.Find(CMonsterData.GetData(monster_id).mFaceAtlasName);
    /// <summary>
    /// Asked for by name, because the group may spread over several atlases. Image and face have
    /// names of their own and can lie in different ones, hence a material getter for each.
    /// </summary>
    public Material? GetMonsterIconMaterial(int monster_id) => mDictionaryUIIconMonster.MaterialOf(CMonsterData.GetData(monster_id).mImageAtlasName);
    public Material? GetMonsterFaceIconMaterial(int monster_id) => mDictionaryUIIconMonster.MaterialOf(CMonsterData.GetData(monster_id).mFaceAtlasName);

    // ---- spirits ----

    public Sprite? GetSpiritIcon(int spirit_id) =>
        SpiritGroupOf(spirit_id)?.Find(CSpiritResourceData.GetData(CSpiritData.GetData(spirit_id).mSpiritResourceId).mIconAtlasName);
    /// <summary>
    /// The spirit only selects the group by its element; within it the first atlas's material is
    /// taken. Without a group the result is null.
    /// </summary>
    public Material? GetSpiritIconMaterial(int spirit_id) => SpiritGroupOf(spirit_id)?.MaterialOf(null);

    /// <summary>
    /// The atlas group that belongs to the spirit's main element. An element without one is logged
    /// and gives null, which both callers pass on through "?.", so one icon with its material can
    /// log twice.
    /// </summary>
    static AtlasGroup? SpiritGroupOf(int spirit_id)
    {
        var group = SpiritGroup(CSpiritData.GetData(spirit_id).mElementMain);
        if (group is null) SystemLog.OutputLogError("顔グラフィックを参照した精霊の属性が不定です.");
        return group;
    }

    public Sprite? GetElementCategoryIcon(int element_category) => mDictionaryUIIconEtc.Find(CElementData.GetData(element_category).mElementIconName);

    /// <summary>
    /// The rank chooses the pair of frames and the evolution one of the two: level 1 takes
    /// mFrameIconName1, level 2 and above mFrameIconName2.
    /// </summary>
    public Sprite? GetSpiritRankFrame(int spirit_id)
    {
        var (rank, isEvolved) = RankOf(spirit_id);
        return mDictionaryUIIconEtc.Find(isEvolved ? rank.mFrameIconName2 : rank.mFrameIconName1);
    }

    /// <summary>
    /// Chosen like the rank frame, but this sprite lies in the common atlas, so it goes with
    /// GetCommonAtlasMaterial and not with GetEtcIconMaterial.
    /// </summary>
    public Sprite? GetSpiritRankFrameGauge(int spirit_id)
    {
        var (rank, isEvolved) = RankOf(spirit_id);
        return mDictionaryUICommon.Find(isEvolved ? rank.mGaugeFrameIconName2 : rank.mGaugeFrameIconName1);
    }

    static (CSpiritRankData.SSpiritRankData Rank, bool IsEvolved) RankOf(int spirit_id)
    {
        var spirit = CSpiritData.GetData(spirit_id);
        return (CSpiritRankData.GetData(spirit.mRankId), spirit.mEvoLevel > 1);
    }

    // ---- items and recipes ----

    public Sprite? GetSpriteFromItemAtlasByName(string? name) => mDictionaryUIIconItem.Find(name);
    public Sprite? GetItemIcon(int item_id) => mDictionaryUIIconItem.Find(ItemIconName(item_id));
    public Sprite? GetItemIconQuestion() => mDictionaryUIIconItem.Find(QUESTION);
    public Sprite? GetItemIconRandomPotato() => mDictionaryUIIconItem.Find(RANDOM_POTATO);
    public Sprite? GetItemIconRandomJewel() => mDictionaryUIIconItem.Find(RANDOM_JEWEL);
    /// <summary>
    /// Comes from the etc atlas although it starts from an item, so GetItemIconMaterial doesn't fit
    /// it.
    /// </summary>
    public Sprite? GetItemCategoryIcon(int item_id) => mDictionaryUIIconEtc.Find(CItemCategoryData.GetData(CItemData.GetData(item_id).mItemCategory).mAtlasName);

    /// <summary>
    /// Uses the same name as GetItemIcon, which keeps the material on the atlas that holds the
    /// sprite. If the name is unknown, the sprite is null while the material is still the first
    /// atlas's.
    /// </summary>
    public Material? GetItemIconMaterial(int item_id) => mDictionaryUIIconItem.MaterialOf(ItemIconName(item_id));
    public Material? GetMaterialFromItemAtlasByName(string? name) => mDictionaryUIIconItem.MaterialOf(name);
    public Material? GetItemIconQuestionMaterial() => mDictionaryUIIconItem.MaterialOf(QUESTION);
    public Material? GetItemIconRandomPotatoMaterial() => mDictionaryUIIconItem.MaterialOf(RANDOM_POTATO);
    public Material? GetItemIconRandomJewelMaterial() => mDictionaryUIIconItem.MaterialOf(RANDOM_JEWEL);

    /// <summary>
    /// Two steps: the item names an icon id, and that id's resource names the sprite. Items with
    /// the same icon id therefore share one picture.
    /// </summary>
    static string? ItemIconName(int item_id) => CItemResourceData.GetData(CItemData.GetData(item_id).mItemIconId).mAtlasName;

    public Sprite? GetRecipeIcon(int recipe_id) => mDictionaryUIIconRecipe.Find(CRecipeResourceData.GetData(CRecipeData.GetData(recipe_id).mRecipeIconId).mAtlasName);
    public Material? GetRecipeIconMaterial() => mDictionaryUIIconRecipe.MaterialOf(null);

    // ---- furniture ----

    public Sprite? GetSpriteFromFurnitureAtlasByName(string? name) => mDictionaryUIIconFurniture.Find(name);

    public Sprite? GetFurnitureIcon(int layout_obj_id, int color_num)
    {
        var resource = FurnitureResource(layout_obj_id);
        // Only 1 to 3 choose a changed colour; 0, 4 or a negative number show the normal one. If
        // the chosen name isn't in the atlas the result is null, with no second try for the normal
        // icon.
        return mDictionaryUIIconFurniture.Find(color_num switch
        {
            1 => resource.mIconAtlasNameChange1,
            2 => resource.mIconAtlasNameChange2,
            3 => resource.mIconAtlasNameChange3,
            _ => resource.mIconAtlasNameNomal,
        });
    }

    public Sprite? GetFurnitureCategoryIcon(int layout_obj_id) =>
        mDictionaryUIIconEtc.Find(CLayoutObjectCategoryData.GetData(CLayoutObjectData.GetData(layout_obj_id).mObjectCategory).mIconAtlasName);

    /// <summary>All colours of a piece lie in one atlas.</summary>
    public Material? GetFurnitureIconMaterial(int layout_obj_id) => mDictionaryUIIconFurniture.MaterialOf(FurnitureResource(layout_obj_id).mIconAtlasNameNomal);
    /// <summary>
    /// Despite its name, the argument is matched against sprite names. One that no sprite bears
    /// gives the first atlas's material.
    /// </summary>
    public Material? GetMaterialFromFurnitureIconMaterial(string? atlas_name) => mDictionaryUIIconFurniture.MaterialOf(atlas_name);

    static CLayoutObjectResourceData.SLayoutObjectResourceData FurnitureResource(int layout_obj_id) =>
        CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(layout_obj_id).mResourceId);

    // ---- lands ----

    public Sprite? GetSpriteFromAreaMapAtlasByName(string? name) => mDictionaryUIIconAreaMap.Find(name);
    public Sprite? GetAreaMapIcon(int land_id) => mDictionaryUIIconAreaMap.Find(LandResource(land_id).mAreaSelectionMapAtlasName);
    public Sprite? GetSpriteFromAreaMapObjAtlasByName(string? name) => mDictionaryUIIconAreaMapObj.Find(name);

    public Sprite? GetAreaMapObjIcon(int land_id, int atlas_no)
    {
        var resource = LandResource(land_id);
        // Numbers count from 1 to 9. Others give a null name, for which Find returns null without
        // a message.
        return mDictionaryUIIconAreaMapObj.Find(atlas_no switch
        {
            1 => resource.mAreaSelectionObjAtlasName1,
            2 => resource.mAreaSelectionObjAtlasName2,
            3 => resource.mAreaSelectionObjAtlasName3,
            4 => resource.mAreaSelectionObjAtlasName4,
            5 => resource.mAreaSelectionObjAtlasName5,
            6 => resource.mAreaSelectionObjAtlasName6,
            7 => resource.mAreaSelectionObjAtlasName7,
            8 => resource.mAreaSelectionObjAtlasName8,
            9 => resource.mAreaSelectionObjAtlasName9,
            _ => null,
        });
    }

    public Sprite? GetSpriteFromFieldCategoryAtlasByName(string? name) => mDictionaryUIIconFieldCategory.Find(name);
    public Sprite? GetLandIcon(int land_id) => mDictionaryUIIconFieldCategory.Find(LandResource(land_id).mIconAtlasName);
    public Sprite? GetLandIconChange(int land_id) => mDictionaryUIIconFieldCategory.Find(LandResource(land_id).mIconAtlasNameChange);
    public Sprite? GetLandIconQuestion() => mDictionaryUIIconFieldCategory.Find(QUESTION);

    static CWorldLandResourceData.SWorldLandResourceData LandResource(int land_id) =>
        CWorldLandResourceData.GetData(CWorldLandData.GetData(land_id).mLandResourceId);

    // ---- quests and cards ----

    /// <summary>-1 stands for a fight.</summary>
    public Sprite? GetQuestTypeIcon(int quest_type) =>
        GetSpriteFromEtcAtlas(quest_type == -1 ? CUiEtcAtlasData.ICON_ETC.ICON_QUEST_TYPE_BATTLE : CQuestCategoryData.GetData(quest_type).mResourceId);

    /// <summary>
    /// Rests on the order of the enum: a status before QUEST_ACHIEVED has no stamp, QUEST_ACHIEVED
    /// itself has the start stamp, and one after it the clear stamp. A new status gets its stamp by
    /// where it is inserted.
    /// </summary>
    public Sprite? GetQuestStatusIcon(CQuestEnum.QUEST_STATUS quest_status) => quest_status switch
    {
        < CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED => null,
        CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED => GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_TITLE_QUEST_START),
        _ => GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_TITLE_QUEST_CLEAR),
    };

    public Sprite? GetQuestStampIcon(bool is_open) =>
        GetSpriteFromCommonAtlas(is_open ? CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_POPUP_QUEST_OPEN : CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_POPUP_QUEST_COMP);

    public Sprite? GetCardParts(int card_id, int parts_id) => mDictionaryUICardParts.Find(CardPartName(card_id, parts_id));
    public Material? GetCardPartsMaterials(int card_id, int parts_id) => mDictionaryUICardParts.MaterialOf(CardPartName(card_id, parts_id));

    /// <summary>
    /// parts_id is an index from 0: with three names, 0 to 2 are found, while 3 or -1 give null, as
    /// does a card without a list. The sprite is then null, but GetCardPartsMaterials still returns
    /// the first atlas's material.
    /// </summary>
    static string? CardPartName(int card_id, int parts_id) =>
        CCardCollectionResourceData.GetData(CCardCollectionData.GetData(card_id).mResourceId).AtlasNames?.ElementAtOrDefault(parts_id);
}
