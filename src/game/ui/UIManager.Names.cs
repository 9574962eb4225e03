/*
 * Turns ids into the names and colours that the player sees. Most lookups take two steps: the id
 * finds a data row, and that row holds the id of a text row with the name. The tag replacement of
 * this class uses the private helpers, where null means that there is no name and the tag stays as
 * it is. Furniture colours go from a furniture id and a colour number to a colour category, which
 * then gives either a Color or a name.
 */
using Mossbell.Engine;
using static Mossbell.Game.CMapCategoryData.MAP_CATEGORY;
using static Mossbell.Game.DefineColor;

namespace Mossbell.Game;

public static partial class UIManager
{
    public static string GetCommonUIText(CCommonUiText.COMMON_UI_TEXT id) => CCommonUiText.GetData(id).mText;

    /// <summary>Texts that are there before, or without, the text tables.</summary>
    public static string GetCodeText(DefineText.TEXT_CALL_DEFINITION text_define, BinaryDataSetter.LANGUAGE_TYPE language) =>
        (language == BinaryDataSetter.LANGUAGE_TYPE.EN ? DefineText.DICTIONARY_TEXT_EN : DefineText.DICTIONARY_TEXT_JP)[text_define];

    // ---- names of things ----

    public static string GetItemName(int item_id) => ItemName(item_id).mItemName;
    public static string GetFurnitureName(int layout_obj_id) => FurnitureName(layout_obj_id).mLayoutObjectName;

    /// <summary>
    /// Returns the whole row, not just the name, because the tags also need its article and plural.
    /// </summary>
    static CItemNameText.SItemNameText ItemName(int id) => CItemNameText.GetData(CItemData.GetData(id).mItemNameId);
    static CLayoutObjectNameText.SLayoutObjectNameText FurnitureName(int id) => CLayoutObjectNameText.GetData(CLayoutObjectData.GetData(id).mLayoutObjectNameId);
    static string CharacterName(int id) => CCharacterNameText.GetData(CCharacterData.GetData(id).mCharacterNameId).mCharacterName;
    static string MonsterName(int id) => CMonsterNameText.GetData(CMonsterData.GetData(id).mMonsterNameId).mMonsterName;
    static string ColorName(int category) => CLayoutObjectColorTagText.GetData(CLayoutObjectColorCategoryData.GetData(category).mLayoutObjColorTagName).mLayoutObjectTagName;

    /// <summary>
    /// A reward is an item or a piece of furniture, and a negative id means none. Id 0 counts as a
    /// real one. The item wins if both are set: (-1, 12) gives the name of furniture 12, and (-1,
    /// -1) gives null.
    /// </summary>
    static string? RewardName(int item_id, int layout_obj_id) =>
        item_id >= 0 ? ItemName(item_id).mItemName : layout_obj_id >= 0 ? FurnitureName(layout_obj_id).mLayoutObjectName : null;

    /// <summary>Of the first building of a kind.</summary>
    static string? BuildingName(CTownBuildingCategoryData.BUILDING_CATEGORY category)
    {
        // A table that isn't loaded yet counts as an empty one, so the answer is null and not an
        // exception.
        foreach (var building in CTownBuildingData.mTownBuildingDataStructDic?.Values ?? [])
            if (building.mBuildingCategory == category) return CTownBuildingNameText.GetData(building.mBuildingNameId).mBuildingName;
        return null;
    }

    static string? MapName(CMapData.SMapData map)
    {
        switch (map.mCategory)
        {
            case MAP_TOWN: return GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_MYTOWN);
            // A field map knows only its stage: the stage gives the parent field, and the field
            // gives the name.
            case MAP_FIELD: return CFieldNameText.GetData(CFieldData.GetData(CFieldStageData.GetData(map.mFieldStageId).mParentFieldId).mFieldNameId).mFieldName;
            case MAP_WORLD: return AreaName(CTownData.TOWN_AREA.WORLD);
            case MAP_MYROOM: return AreaName(CTownData.TOWN_AREA.HOME);
            case MAP_HOUSE:
                // A house is named after the species that lives there, with the possessive put
                // together in code.
                var folk = CCharacterSpeciesNameText.GetData(CCharacterSpeciesEnum.GetData(map.mCharacterSpecies).mCaracterSpeciesNameId).mCharacterSpeciesName;
                return GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? folk + "'s house" : folk + "の家";
            case MAP_FARM: return AreaName(CTownData.TOWN_AREA.FARM);
            case MAP_MINE: return AreaName(CTownData.TOWN_AREA.MINE);
            case MAP_HOKORA: return AreaName(CTownData.TOWN_AREA.HOKORA);
            default:
                SystemLog.OutputLogWarning("マップカテゴリーが名前を取ってこれる物ではありません。");
                return null;
        }
    }

    static string AreaName(CTownData.TOWN_AREA area) => CTownNameText.GetData(CTownData.GetData(area).mTownNameId).mTownName;

    // ---- the colours of furniture: 0 is the normal one, 1 to 3 are those it can be painted in ----

    public static Color GetFurnitureColor(int layout_obj_id, int color_num)
    {
        // The wrong colour number has been logged already, so white is returned without a second
        // message.
        if (FurnitureColorCategory(layout_obj_id, color_num) is not { } category) return FURNITURE_COLOR_WHITE;
        // The category is the index into this list, so the order must follow the category numbers:
        // 0 is white, 3 is red, 8 is brown.
        ReadOnlySpan<Color> colors =
        [
            FURNITURE_COLOR_WHITE, FURNITURE_COLOR_BLACK, FURNITURE_COLOR_GRAY, FURNITURE_COLOR_RED, FURNITURE_COLOR_BLUE,
            FURNITURE_COLOR_GREEN, FURNITURE_COLOR_YELLOW, FURNITURE_COLOR_ORANGE, FURNITURE_COLOR_BROWN,
        ];
        if (category >= 0 && category < colors.Length) return colors[category];
        SystemLog.OutputLogError("取得すべき色情報が不正です.");
        return FURNITURE_COLOR_WHITE;
    }

    /// <summary>
    /// An invalid colour number gives an empty name, so the result is never null on that path.
    /// </summary>
    public static string GetFurnitureColorName(int layout_obj_id, int color_num) =>
        FurnitureColorCategory(layout_obj_id, color_num) is { } category ? ColorName(category) : "";

    /// <summary>
    /// Null means a colour number outside 0 to 3, which keeps it apart from category 0, a real
    /// colour.
    /// </summary>
    static int? FurnitureColorCategory(int layout_obj_id, int color_num)
    {
        if (color_num is < 0 or > 3)
        {
            SystemLog.OutputLogError("家具の色番号の指定が不正です.");
            return null;
        }
        var resource = CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(layout_obj_id).mResourceId);
        // Only 3 can reach the last arm, since the check above has turned away everything else.
        return (int)(color_num switch
        {
            0 => resource.mObjectColorNomal,
            1 => resource.mObjectColorChange1,
            2 => resource.mObjectColorChange2,
            _ => resource.mObjectColorChange3,
        });
    }
}
