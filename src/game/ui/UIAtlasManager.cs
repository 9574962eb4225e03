/*
 * Answers requests for the sprites of game content, by id or by atlas name, and for the materials
 * to draw them with. A sprite and its material come from two separate calls, so a caller asks both
 * with the same id. In the bodies here the lookups return null whatever their argument, and the
 * load, setup and release calls change nothing. Callers therefore need a path that works without a
 * picture.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>Finds the sprites of icons, frames and stamps, and what they are drawn with.</summary>
public sealed partial class UIAtlasManager
{
    /// <summary>
    /// These bodies are empty, so calling them twice, in another order or not at all leaves the
    /// answers of the lookups as they are.
    /// </summary>
    public void Initialize() { }
    public void LoadStart(UI_ATLAS atlas_define) { }
    public void Setup(UI_ATLAS atlas_define) { }
    public void Release(UI_ATLAS atlas_define) { }
    public void Release() { }
    public void LoadStartSpirit(int element) { }
    public void SetupSpirit(int element) { }
    public void ReleaseSpirit(int element) { }

    /// <summary>
    /// The result is nullable and null is an ordinary answer here, not an exception, so test it
    /// before reading the sprite's size or texture.
    /// </summary>
    public Sprite? GetSpriteFromCommonAtlasByName(string name) => null;
    public Sprite? GetSpriteFromCharacterAtlasByName(string name) => null;
    public Sprite? GetCharacterIcon(int character_id) => null;
    public Sprite? GetSpiritIcon(int spirit_id) => null;
    public Sprite? GetSpriteFromItemAtlasByName(string name) => null;
    public Sprite? GetItemIcon(int item_id) => null;
    public Sprite? GetItemIconQuestion() => null;
    public Sprite? GetItemIconRandomPotato() => null;
    public Sprite? GetItemIconRandomJewel() => null;
    public Sprite? GetMonsterIcon(int monster_id) => null;
    public Sprite? GetMonsterFaceIcon(int monster_id) => null;
    public Sprite? GetRecipeIcon(int recipe_id) => null;
    public Sprite? GetSpriteFromFurnitureAtlasByName(string name) => null;
    /// <summary>
    /// The colour number picks the sprite only. GetFurnitureIconMaterial takes no colour, so one
    /// furniture id has one material for all its colours.
    /// </summary>
    public Sprite? GetFurnitureIcon(int layout_obj_id, int color_num) => null;
    public Sprite? GetSpriteFromAreaMapAtlasByName(string name) => null;
    public Sprite? GetAreaMapIcon(int land_id) => null;
    public Sprite? GetSpriteFromAreaMapObjAtlasByName(string name) => null;
    public Sprite? GetAreaMapObjIcon(int land_id, int atlas_no) => null;
    public Sprite? GetSpriteFromFieldCategoryAtlasByName(string name) => null;
    public Sprite? GetLandIcon(int land_id) => null;
    public Sprite? GetLandIconChange(int land_id) => null;
    public Sprite? GetLandIconQuestion() => null;
    public Sprite? GetSpriteFromEtcAtlasByName(string name) => null;
    public Sprite? GetItemCategoryIcon(int item_id) => null;
    public Sprite? GetFurnitureCategoryIcon(int layout_obj_id) => null;
    public Sprite? GetElementCategoryIcon(int element_category) => null;
    public Sprite? GetSpiritRankFrame(int spirit_id) => null;
    public Sprite? GetSpiritRankFrameGauge(int spirit_id) => null;
    public Sprite? GetQuestTypeIcon(int quest_type) => null;
    public Sprite? GetQuestStatusIcon(int quest_status) => null;
    public Sprite? GetQuestStampIcon(bool is_open) => null;
    public Sprite? GetCardParts(int card_id, int parts_id) => null;
    public Sprite? GetTitleAtlasByName(string name) => null;

    /// <summary>
    /// The getters without a parameter can't tell one icon from another; those that take an id or a
    /// name leave room for a material that differs by icon.
    /// </summary>
    public Material? GetCommonAtlasMaterial() => null;
    public Material? GetCharacterIconMaterial() => null;
    public Material? GetRecipeIconMaterial() => null;
    public Material? GetEtcIconMaterial() => null;
    public Material? GetTitleAtlasMaterial() => null;
    public Material? GetSpiritIconMaterial(int spirit_id) => null;
    public Material? GetItemIconMaterial(int item_id) => null;
    public Material? GetMaterialFromItemAtlasByName(string name) => null;
    public Material? GetItemIconQuestionMaterial() => null;
    public Material? GetItemIconRandomPotatoMaterial() => null;
    public Material? GetItemIconRandomJewelMaterial() => null;
    public Material? GetMonsterIconMaterial(int monster_id) => null;
    public Material? GetMonsterFaceIconMaterial(int monster_id) => null;
    public Material? GetFurnitureIconMaterial(int layout_obj_id) => null;
    public Material? GetMaterialFromFurnitureIconMaterial(string atlas_name) => null;
    /// <summary>
    /// Takes the same pair of ids as GetCardParts, so pass both calls the same values.
    /// </summary>
    public Material? GetCardPartsMaterials(int card_id, int parts_id) => null;
}
