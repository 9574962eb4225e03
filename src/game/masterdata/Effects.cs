/*
 * Links the effects that code names to the resources that show them, in two steps: CEffectDefine
 * turns an EFFECT_ENUM member into a resource id, and CEffectResourceData turns that id into a
 * path. Through the step between, the data can give a role another effect without a change in
 * code. Colours stand in a table apart, with keys of their own.
 */
namespace Mossbell.Game;

/// <summary>Visual effects, by the id that code, actions and scripts name them by.</summary>
[Folder("Effect")]
public abstract class CEffectResourceData : Table<CEffectResourceData.SEffectResourceData>
{
    public static TableRows<int, SEffectResourceData>? mEffectResourceDataStructDic => Rows;

    public struct SEffectResourceData
    {
        public int mEFFECT_RESOURCE_ID;
        [Resource] public string? mResourcePath;
    }
}

/// <summary>The effects that code names.</summary>
[Folder("Effect")]
public abstract class CEffectDefine : Table<CEffectDefine.SEffectDefine>
{
    public static TableRows<int, SEffectDefine>? mEffectDefineStructDic => Rows;

    /// <summary>
    /// The members number from 0 without a gap, so MAX is 61 and equals their count. Rows are keyed
    /// by int, so a name inserted in the middle shifts the keys of those after it.
    /// </summary>
    public enum EFFECT_ENUM
    {
        TOUCH_START, TOUCH_FOLLOW, MYTOWN, MYTOWN_SUB, HOKORA, FARM, MINE, SUMMON_SPIRIT, FARM_PLANT_EMPTY, FARM_PLANT_GROWTH, FARM_PLANT_COMPLETE,
        FARM_HARVEST_TOUCH, FARM_HARVEST_GET, FARM_SEED, MINE_PLANT_EMPTY, MINE_PLANT_GROWTH, MINE_PLANT_COMPLETE, MINE_HARVEST_TOUCH,
        MINE_HARVEST_GET, MINE_SEED, FURNITURE_SMALL, FURNITURE_MEDIUM, FURNITURE_LARGE, COMPLETE_CONSTRUCTION, APPEAR_BUILDING,
        COMPLETE_CONSTRUCTION_HOME, APPEAR_BUILDING_HOME, LAND_MOVE_SRC, LAND_MOVE_DEST, FIELD_GENERATE_ENEMY, FIELD_BOSS, FIELD_SKILL_TARGET,
        FIELD_DICE_FOLLOW, FIELD_DICE_DECIDE, FIELD_DICE_CHANGE, FIELD_MANA_HEX, FIELD_CLEAR_HEX, FIELD_CLEAR_END, FIELD_WARP_HEX, FIELD_WARP_START,
        FIELD_WARP_END, FIELD_POISON_HEX, FIELD_BURN_HEX, FIELD_ENEMY_CALLED, FIELD_TREASURE_POINT_MINIGAME01, FIELD_DICE_POINT_MINIGAME01,
        FIELD_POINT_DISAPPEAR_MINIGAME01, UI_TITLE_LOGO, UI_TITLE_LOOP, UI_LEVEL_UP, UI_LOVE_LEVEL_UP, UI_STATUS_UP, UI_GOOD_HARVEST,
        UI_POWER_UP_NORMAL, UI_POWER_UP_SPECIAL, UI_EVOLUTION, UI_SPIRIT_LINK, UI_STAGE_CLEAR, UI_LOTTERY, CHARACTER_HEART, CHARACTER_WAIWAI, MAX,
    }

    public struct SEffectDefine
    {
        public EFFECT_ENUM mEFFECT_ENUM;
        /// <summary>
        /// Not marked as Needed, so a role may hold a value below 0 and then has no effect.
        /// </summary>
        [KeyOf<CEffectResourceData>] public int mResourceId;
    }
}

/// <summary>The colours that actions give their effects, from 0 to 255.</summary>
[Folder("Effect")]
public abstract class CEffectColorData : Table<CEffectColorData.SEffectColorData>
{
    public static TableRows<int, SEffectColorData>? mEffectColorDataStructDic => Rows;

    public struct SEffectColorData
    {
        public int mEFFECT_COLOR_ID;
        public string mName;
        /// <summary>
        /// On the scale to 255, so they have to be divided by 255 where fractions are wanted, as
        /// DefineColor.Of does.
        /// </summary>
        public int mRed, mGreen, mBlue;
    }
}
