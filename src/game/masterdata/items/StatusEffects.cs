/*
 * Holds the tables behind the conditions that characters can be under. A CAddStatusData row leads
 * by key to its name in CAddStatusNameText and by EFFECT_POINT to the spots where its effects are
 * tied. The link table numbers its statuses by a shorter enum of its own, while the resistance
 * table lists members of ADD_STATUS. Nothing here puts a status on or takes it off; the code only
 * shapes the rows that Table hands out.
 */
namespace Mossbell.Game;

/// <summary>The lasting conditions of those on a board: how each looks, sounds and is called.</summary>
[Folder("Skill")]
public abstract class CAddStatusData : Table<CAddStatusData.SAddStatusData>
{
    /// <summary>
    /// Asks Rows anew at each access and may give null, so callers test it before a lookup.
    /// </summary>
    public static TableRows<int, SAddStatusData>? mAddStatusDataStructDic => Rows;

    /// <summary>
    /// Members are numbered by position, from NORMAL at 0 to MAX at 54, which is the count of the
    /// others. A new member in the middle shifts all later numbers, and with them any stored as
    /// ints. ANGEL_FIRE and ANGEL_WATER (52, 53) stand apart from the other angels (33 to 35), so a
    /// single range check can't cover all five.
    /// </summary>
    public enum ADD_STATUS
    {
        NORMAL,
        ATTACK_UP, DEFENCE_UP, FIRE_UP, WATER_UP, WIND_UP, LIGHT_UP, DARK_UP, ALL_ELEMENT_UP,
        ATTACK_DOWN, DEFENCE_DOWN, FIRE_DOWN, WATER_DOWN, WIND_DOWN, LIGHT_DOWN, DARK_DOWN, ALL_ELEMENT_DOWN,
        FIRE_WEAPON, WATER_WEAPON, WIND_WEAPON, LIGHT_WEAPON, DARK_WEAPON,
        REFLECT_ATTACK, REFLECT_MAGIC, ABSORB_MAGIC, PREVENT_STATUS,
        POISON, BURNED, SEALED, TIRED_NORMAL, TIRED_DARK, SLEEP, HUMMING,
        ANGEL_LIGHT, ANGEL_DARK, ANGEL_WIND,
        NO_MOVE, NO_ACTION, ZOMBIE, FROG,
        DICE_SET_1, DICE_SET_2, DICE_SET_5, DICE_SET_6, DICE_PLUS, DICE_123, DICE_456, DICE_16, DICE_DOUBLE,
        KILLED, DANGER, PERCENT_DAMAGE,
        ANGEL_FIRE, ANGEL_WATER, MAX,
    }

    public struct SAddStatusData
    {
        public ADD_STATUS mADD_STATUS;
        public bool mIsBadStatus, mIsPlayerStatus, mIsEnemyStatus, mIsEnableToCured;
        [KeyOf<CEffectResourceData>] public int mStartEffectResourceId;
        public CEffectPointData.EFFECT_POINT mStartEffectPoint;
        /// <summary>
        /// The plain and the Frog effect share the one loop point below; the end effects are paired
        /// in the same way.
        /// </summary>
        [KeyOf<CEffectResourceData>] public int mLoopEffectResourceId, mLoopEffectResourceIdFrog;
        public CEffectPointData.EFFECT_POINT mLoopEffectPoint;
        [KeyOf<CEffectResourceData>] public int mEndEffectResourceId, mEndEffectResourceIdFrog;
        public CEffectPointData.EFFECT_POINT mEndEffectPoint;
        [KeyOf<CSoundSeResourceData>] public int mSeResourceId;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mIconAtlasName;
        [KeyOf<CCharacterData>] public int mCharacterId; // the player's shape while it lasts
        [Resource] public string? mTexturePath; // the die's
        [KeyOf<CEffectResourceData>] public int mDiceEffect;
        [KeyOf<CAddStatusNameText>] public int mAddStatusTextId;
    }
}

/// <summary>The statuses that a spirit link gives for a whole stage.</summary>
[Folder("Skill")]
public abstract class CAddStatusLinkData : Table<CAddStatusLinkData.SAddStatusLinkData>
{
    public static TableRows<int, SAddStatusLinkData>? mAddStatusLinkDataStructDic => Rows;

    /// <summary>
    /// Not interchangeable with ADD_STATUS by a cast: LINK_HUMMING is 1 here, but 1 there is
    /// ATTACK_UP and HUMMING is 32.
    /// </summary>
    public enum ADD_STATUS_LINK
    {
        LINK_NONE, LINK_HUMMING, LINK_ANGEL_LIGHT, LINK_ANGEL_DARK, LINK_ANGEL_WIND, LINK_DICE_PLUS, LINK_ATTACK_UP, LINK_DEFENCE_UP,
        LINK_FIRE_UP, LINK_WATER_UP, LINK_WIND_UP, LINK_LIGHT_UP, LINK_DARK_UP, LINK_ALL_ELEMENT_UP, MAX,
    }

    public struct SAddStatusLinkData
    {
        public ADD_STATUS_LINK mADD_STATUS_LINK;
        [KeyOf<CEffectResourceData>] public int mStartEffectResourceId;
        public CEffectPointData.EFFECT_POINT mStartEffectPoint;
        [KeyOf<CSoundSeResourceData>] public int mSeResourceId;
        public int mCharacterId;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mIconAtlasName;
    }
}

/// <summary>The statuses that a monster never takes.</summary>
[Folder("Skill")]
public abstract class CAddStatusResistanceTypeData : Table<CAddStatusResistanceTypeData.SAddStatusResistanceTypeData>
{
    public static TableRows<int, SAddStatusResistanceTypeData>? mAddStatusResistanceTypeDataStructDic => Rows;

    public enum RESISTANCE_TYPE { ALL, ATTACK_DEFENCE, POISON_BURNED, TIRED_SLEEP_SEALED, NO_MOVE_ACTION, OTHER_THAN_PARAM_DOWN, MAX }

    public struct SAddStatusResistanceTypeData
    {
        public RESISTANCE_TYPE mRESISTANCE_TYPE;
        public CAddStatusData.ADD_STATUS mResistedStatus01, mResistedStatus02, mResistedStatus03, mResistedStatus04, mResistedStatus05;
        public CAddStatusData.ADD_STATUS mResistedStatus06, mResistedStatus07, mResistedStatus08, mResistedStatus09, mResistedStatus10;

        /// <summary>
        /// Builds a new array of ten at each read, in column order and with nothing filtered out. A
        /// row with two statuses and the other columns at 0 gives those two and eight times NORMAL,
        /// so the length doesn't tell how many are resisted.
        /// </summary>
        public readonly CAddStatusData.ADD_STATUS[] ResistedStatuses => [mResistedStatus01, mResistedStatus02, mResistedStatus03, mResistedStatus04, mResistedStatus05,
            mResistedStatus06, mResistedStatus07, mResistedStatus08, mResistedStatus09, mResistedStatus10];
    }
}

[Folder("Text")]
public abstract class CAddStatusNameText : Table<CAddStatusNameText.SAddStatusNameText>
{
    public static TableRows<int, SAddStatusNameText>? mAddStatusNameTextStructDic => Rows;

    public struct SAddStatusNameText
    {
        public int mADD_STATUS_TEXT_ID;
        public string mAddStatusName;
    }
}

/// <summary>Where effects are tied to a character's model.</summary>
public static class CEffectPointData
{
    /// <summary>
    /// A point left at 0 means REFERENCE_ROOT; there is no member for having no point.
    /// </summary>
    public enum EFFECT_POINT { REFERENCE_ROOT, EP_01, EP_02, EP_03, EP_04, HIPS, MIDDLE, R_WEAPON_LOC, SHADOW_LOC, TOP, TOP_FIX, MAX }
}
