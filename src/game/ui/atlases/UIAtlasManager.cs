/*
 * Sorts the game's sprite atlases into static groups and loads, opens and frees them by kind, or
 * by element for spirits. A call takes a UI_ATLAS value, GroupsOf turns it into groups, and
 * Checked logs a complaint when there are none; the work itself is done by AtlasGroup. Loading has
 * to be started before Setup is called for the same kind. The groups are static, so what one
 * instance loads or releases changes for every other. A new kind needs a group and a case in
 * GroupsOf, and a place in the parameterless Release if it belongs to one scene.
 */
using static Mossbell.Game.CElementData.ELEMENT;
using static Mossbell.Game.DefineResource.RESOURCE_CATEGORY;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>
/// Finds the sprites of icons, frames and stamps, and what they are drawn with. Some atlases stay for the run, others
/// for one scene: it queues them with <see cref="LoadStart"/>, and once they have loaded <see cref="Setup"/> opens them.
/// </summary>
public sealed partial class UIAtlasManager
{
    /// <summary>
    /// The first argument decides how long a group is kept: COMMON groups are left alone when a
    /// scene ends, TEMP_RELEASE groups are let go. Item atlas names are put together from the
    /// numbers, so "001" gives UI_Icon_Item_Atlas_001. The furniture group starts without names and
    /// gets them in LoadStart.
    /// </summary>
    static AtlasGroup
        mDictionaryUICommon = new(COMMON, "", "UI_Common_Atlas"),
        mDictionaryUIIconCharacter = new(TEMP_RELEASE, "", "UI_Icon_Character_Atlas_01"),
        mDictionaryUIIconSpiritFire = new(TEMP_RELEASE, "", "UI_Icon_Spirit_Fire_Atlas_01"),
        mDictionaryUIIconSpiritWater = new(TEMP_RELEASE, "", "UI_Icon_Spirit_Water_Atlas_01"),
        mDictionaryUIIconSpiritWind = new(TEMP_RELEASE, "", "UI_Icon_Spirit_Wind_Atlas_01"),
        mDictionaryUIIconSpiritLight = new(TEMP_RELEASE, "", "UI_Icon_Spirit_Light_Atlas_01"),
        mDictionaryUIIconSpiritDark = new(TEMP_RELEASE, "", "UI_Icon_Spirit_Dark_Atlas_01"),
        mDictionaryUIIconItem = new(COMMON, "アイテムアイコンのもつアトラス番号の情報が不正です.", [.. "001 002 003 101 102 103 201 202 301 302 401 501 601 602 603 604 605".Split(' ').Select(static n => "UI_Icon_Item_Atlas_" + n)]),
        mDictionaryUIIconMonster = new(TEMP_RELEASE, "モンスターアイコンのもつアトラス番号の情報が不正です.", "UI_Icon_Monster_Atlas_01", "UI_Icon_Monster_Atlas_02", "UI_Icon_MonsterBoss_Atlas_01", "UI_Icon_Monster_Face_Atlas"),
        mDictionaryUIIconRecipe = new(TEMP_RELEASE, "", "UI_Icon_Recipe_Atlas"),
        mDictionaryUIIconFurniture = new(COMMON, "家具アイコンのもつアトラス番号の情報が不正です."),
        mDictionaryUIIconAreaMap = new(TEMP_RELEASE, "", "UI_Worldmap_Atlas"),
        mDictionaryUIIconAreaMapObj = new(TEMP_RELEASE, "", "UI_Worldmap_Obj_Atlas"),
        mDictionaryUIIconFieldCategory = new(COMMON, "", "UI_Icon_Fieldcategory_Atlas"),
        mDictionaryUICardParts = new(TEMP_RELEASE, "カードアイコンのもつアトラス番号の情報が不正です.", "UI_CardParts_Atlas_01", "UI_CardParts_Atlas_02"),
        mDictionaryUITitle = new(TEMP_RELEASE, "", "UI_Title_Atlas"),
        mDictionaryUIIconEtc = new(COMMON, "", "UI_Icon_Etc_Atlas");

    /// <summary>
    /// An array because ICON_SPIRIT stands for five groups, one for each element, while other known
    /// kinds have one. An unknown value gives an empty array rather than null, so callers can loop
    /// over it and do nothing.
    /// </summary>
    static AtlasGroup[] GroupsOf(UI_ATLAS atlas_define) => atlas_define switch
    {
        UI_ATLAS.COMMON => [mDictionaryUICommon],
        UI_ATLAS.ICON_CHARACTER => [mDictionaryUIIconCharacter],
        UI_ATLAS.ICON_SPIRIT => [mDictionaryUIIconSpiritFire, mDictionaryUIIconSpiritWater, mDictionaryUIIconSpiritWind, mDictionaryUIIconSpiritLight, mDictionaryUIIconSpiritDark],
        UI_ATLAS.ICON_ITEM => [mDictionaryUIIconItem],
        UI_ATLAS.ICON_MONSTER => [mDictionaryUIIconMonster],
        UI_ATLAS.ICON_RECIPE => [mDictionaryUIIconRecipe],
        UI_ATLAS.ICON_FURNITURE => [mDictionaryUIIconFurniture],
        UI_ATLAS.ICON_AREA_MAP => [mDictionaryUIIconAreaMap],
        UI_ATLAS.ICON_AREA_MAP_OBJ => [mDictionaryUIIconAreaMapObj],
        UI_ATLAS.ICON_FIELD_CATEGORY => [mDictionaryUIIconFieldCategory],
        UI_ATLAS.CARD_PARTS => [mDictionaryUICardParts],
        UI_ATLAS.TITLE => [mDictionaryUITitle],
        UI_ATLAS.ICON_ETC => [mDictionaryUIIconEtc],
        _ => [],
    };

    /// <summary>
    /// Reaches one spirit group alone, so that a scene can load one element instead of the five
    /// that ICON_SPIRIT covers. Any other element gives null, and the calls below then do nothing
    /// and log nothing.
    /// </summary>
    static AtlasGroup? SpiritGroup(CElementData.ELEMENT element) => element switch
    {
        FIRE => mDictionaryUIIconSpiritFire,
        WATER => mDictionaryUIIconSpiritWater,
        WIND => mDictionaryUIIconSpiritWind,
        LIGHT => mDictionaryUIIconSpiritLight,
        DARK => mDictionaryUIIconSpiritDark,
        _ => null,
    };

    public void LoadStart(UI_ATLAS atlas_define)
    {
        // Has to come before the group starts loading, since the names say what to load. They are
        // made anew at each call from the keys of the layout object table, which must be filled by
        // then: without a table the list is empty. Keys of 0 or less are left out, and 1012300 to
        // 1012399 all give the same name, which Distinct keeps once.
        if (atlas_define == UI_ATLAS.ICON_FURNITURE) mDictionaryUIIconFurniture.Names = FurnitureAtlases();
        foreach (var group in Checked(atlas_define, "読み込みアトラスの指定が不正です.")) group.LoadStart();
    }

    public void Setup(UI_ATLAS atlas_define)
    {
        foreach (var group in Checked(atlas_define, "セットアップするアトラスの指定が不正です.")) group.Setup();
    }

    public void Release(UI_ATLAS atlas_define)
    {
        foreach (var group in Checked(atlas_define, "読み込みアトラスの指定が不正です.")) group.Release();
    }

    /// <summary>What belonged to the scene that is being left.</summary>
    public void Release()
    {
        // These are the kinds whose groups are marked TEMP_RELEASE above, and the two must be kept
        // in step. Each kind listed needs a case in GroupsOf, because the first group is read
        // without looking at the length.
        foreach (var kind in (ReadOnlySpan<UI_ATLAS>)[UI_ATLAS.ICON_CHARACTER, UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_MONSTER, UI_ATLAS.ICON_RECIPE,
            UI_ATLAS.ICON_AREA_MAP, UI_ATLAS.ICON_AREA_MAP_OBJ, UI_ATLAS.CARD_PARTS, UI_ATLAS.TITLE])
            if (!GroupsOf(kind)[0].IsEmpty) Release(kind);
    }

    static AtlasGroup[] Checked(UI_ATLAS atlas_define, string complaint)
    {
        var groups = GroupsOf(atlas_define);
        // Logs but doesn't throw: the caller gets the empty array and its loop ends at once.
        if (groups.Length == 0) SystemLog.OutputLogError(complaint);
        return groups;
    }

    // ---- the spirits of one element ----

    public void LoadStartSpirit(CElementData.ELEMENT element) => SpiritGroup(element)?.LoadStart();
    public void SetupSpirit(CElementData.ELEMENT element) => SpiritGroup(element)?.Setup();
    public void ReleaseSpirit(CElementData.ELEMENT element) => SpiritGroup(element)?.Release();

    /// <summary>A hundred pieces of furniture share an atlas: 1012399 is in UI_Icon_Furniture_Atlas_10_123.</summary>
    static string[] FurnitureAtlases() =>
        [.. (CLayoutObjectData.mLayoutObjectDataStructDic?.Keys ?? []).Where(static key => key > 0)
            .Select(static key => $"UI_Icon_Furniture_Atlas_{key / 100000:00}_{key % 100000 / 100:000}").Distinct()];
}
