/*
 * Describes what the player's side and the monsters can do on a board. Active and monster skills
 * are separate tables that share the enums for effect, target, area and element, and both turn
 * their three status slots into SkillStatus arrays. A normal attack starts in CActiveSkillDefine,
 * where SkillId picks the id of a CActiveSkillData row by the steps left. Passive skills hold
 * percentages and statuses for the deck instead. Areas, elements and texts are tables of their
 * own, reached by ids or enum values, and the Rows of each table can be null.
 */
namespace Mossbell.Game;

/// <summary>What the player's side can do on a board: the normal attack and the spirits' skills.</summary>
[Folder("Skill")]
public abstract class CActiveSkillData : Table<CActiveSkillData.SActiveSkillData>
{
    public static TableRows<int, SActiveSkillData>? mActiveSkillDataStructDic => Rows;

    public struct SActiveSkillData
    {
        public int mACTIVE_SKILL_ID;
        public CSkillCategoryData.SKILL_CATEGORY mSkillCategory;
        public bool mIsMagic;
        public CElementData.ELEMENT mElement;
        public int mSkillLevel;
        /// <summary>
        /// At 150 a skill strikes half as hard again as a basic hit; at 25 a healing skill gives
        /// back 50 of 200 full HP. The same number reads differently by what the skill does, so
        /// look at mSkillCategory before changing it.
        /// </summary>
        public int mPower; // percent of a basic hit, or of the full HP when it heals
        public bool mIsDirect; // takes no notice of the defence
        public bool mIsContradictBad, mIsContradictGood, mIsContradictAll; // ends the target's statuses of that kind
        public int mAccuracy, mCritical; // percent
        public int mRange;
        public CSkillTargetData.SKILL_TARGET mSkillTarget;
        public CSkillExtentTypeData.SKILL_EXTENT_TYPE mSkillExtentType;
        public int mUseMana;
        /// <summary>
        /// Each status takes four columns that belong together. AddStatuses repeats the grouping by
        /// hand, so a fourth slot would need a fourth entry there.
        /// </summary>
        public CAddStatusData.ADD_STATUS mAddStatus1;
        public int mAddStatusProb1, mAddStatusPower1, mAddStatusCount1;
        public CAddStatusData.ADD_STATUS mAddStatus2;
        public int mAddStatusProb2, mAddStatusPower2, mAddStatusCount2;
        public CAddStatusData.ADD_STATUS mAddStatus3;
        public int mAddStatusProb3, mAddStatusPower3, mAddStatusCount3;
        [KeyOf<CCharacterActionTimeData>, Needed] public int mSkillNormalActionId;
        [KeyOf<CActiveSkillNameText>, Needed] public int mSkillNameId;
        [KeyOf<CActiveSkillDescriptionText>, Needed] public int mSkillDescriptionId;
        public string mIconAtlasName;

        /// <summary>
        /// Gives three entries in slot order, filled or not: nothing is left out as in Need.Of, so
        /// the caller has to pass over unused ones. The last three arguments are all ints, so
        /// swapping the chance, the strength and the turns would still compile. Each read builds a
        /// new array.
        /// </summary>
        public readonly SkillStatus[] AddStatuses =>
        [
            new(mAddStatus1, mAddStatusProb1, mAddStatusPower1, mAddStatusCount1),
            new(mAddStatus2, mAddStatusProb2, mAddStatusPower2, mAddStatusCount2),
            new(mAddStatus3, mAddStatusProb3, mAddStatusPower3, mAddStatusCount3),
        ];
    }
}

/// <summary>A status that a skill may add to whom it hits, with its chance, its strength and the turns that it lasts.</summary>
public readonly record struct SkillStatus(CAddStatusData.ADD_STATUS Status, int Prob, int Power, int Count);

/// <summary>What a skill does to whom it reaches.</summary>
public static class CSkillCategoryData
{
    /// <summary>
    /// Active and monster skills share this enum, so a change touches both tables. NONE is 0 and
    /// thus what a struct left at its default holds; MAX, 9, is the count and no category.
    /// </summary>
    public enum SKILL_CATEGORY { NONE, DAMAGE, HEAL, CURE_BAD_STATUS, ABSORB, RUNE_GAUGE, TRAP, WARP, SKIP_ENEMY_PHASE, MAX }
}

/// <summary>Whom a skill reaches on the hexes of its area.</summary>
public static class CSkillTargetData
{
    /// <summary>
    /// ENEMY_AND_TREE is a value of its own, 4, and no combination of flags. Code that asks whether
    /// a skill reaches trees has to test for both TREE and ENEMY_AND_TREE.
    /// </summary>
    public enum SKILL_TARGET { NONE, PLAYER, ENEMY, TREE, ENEMY_AND_TREE, HEX_EMPTY, MAX }
}

/// <summary>The player's normal attacks. The skill depends on the steps that are left: the first for one, the sixth for six.</summary>
[Folder("Skill")]
public abstract class CActiveSkillDefine : Table<CActiveSkillDefine.SActiveSkillDefine>
{
    public static TableRows<int, SActiveSkillDefine>? mActiveSkillDefineStructDic => Rows;

    /// <summary>
    /// Seven attacks on enemies, 0 to 6, then the same seven on trees, 7 to 13: adding 7 goes from
    /// one to the other as long as both halves keep the same order. POWER stands between NORMAL and
    /// FIRE, so these are no ELEMENT values: ENEMY_FIRE is 2, ELEMENT.FIRE is 1.
    /// </summary>
    public enum ACTIVE_SKILL_ENUM
    {
        ENEMY_NORMAL, ENEMY_POWER, ENEMY_FIRE, ENEMY_WATER, ENEMY_WIND, ENEMY_LIGHT, ENEMY_DARK,
        TREE_NORMAL, TREE_POWER, TREE_FIRE, TREE_WATER, TREE_WIND, TREE_LIGHT, TREE_DARK, MAX,
    }

    public struct SActiveSkillDefine
    {
        public ACTIVE_SKILL_ENUM mACTIVE_SKILL_ENUM;
        /// <summary>
        /// Needed covers all six, and SkillId can return any of them. It holds the steps within the
        /// list at both ends: 0 or fewer give mSkillId01, 3 give mSkillId03 and 9 give mSkillId06,
        /// so no count of steps throws.
        /// </summary>
        [KeyOf<CActiveSkillData>, Needed] public int mSkillId01, mSkillId02, mSkillId03, mSkillId04, mSkillId05, mSkillId06;

        /// <summary>The skill for the steps that are left.</summary>
        public readonly int SkillId(int steps) => steps switch { <= 1 => mSkillId01, 2 => mSkillId02, 3 => mSkillId03, 4 => mSkillId04, 5 => mSkillId05, _ => mSkillId06 };
    }
}

/// <summary>What monsters can do.</summary>
[Folder("Skill")]
public abstract class CMonsterSkillData : Table<CMonsterSkillData.SMonsterSkillData>
{
    public static TableRows<int, SMonsterSkillData>? mMonsterSkillDataStructDic => Rows;

    /// <summary>
    /// Close to SActiveSkillData but a type of its own, with no level, no mana cost, no mIsDirect
    /// and no flags that end statuses. A column added to one doesn't reach the other.
    /// </summary>
    public struct SMonsterSkillData
    {
        public int mMONSTER_SKILL_ID;
        public CSkillCategoryData.SKILL_CATEGORY mSkillCategory;
        public bool mIsMagic;
        public CElementData.ELEMENT mElement;
        public int mPower, mAccuracy, mCritical; // percent
        public int mRange;
        public CSkillTargetData.SKILL_TARGET mSkillTarget;
        public CSkillExtentTypeData.SKILL_EXTENT_TYPE mSkillExtentType;
        public CAddStatusData.ADD_STATUS mAddStatus1;
        public int mAddStatusProb1, mAddStatusPower1, mAddStatusCount1;
        public CAddStatusData.ADD_STATUS mAddStatus2;
        public int mAddStatusProb2, mAddStatusPower2, mAddStatusCount2;
        public CAddStatusData.ADD_STATUS mAddStatus3;
        public int mAddStatusProb3, mAddStatusPower3, mAddStatusCount3;
        [KeyOf<CMonsterActionTimeData>, Needed] public int mSkillActionId;
        /// <summary>
        /// The name and the description aren't Needed, as they are for active skills, so whoever
        /// shows them must allow for a monster skill without texts.
        /// </summary>
        [KeyOf<CMonsterSkillNameText>] public int mSkillNameId;
        [KeyOf<CMonsterSkillDescriptionText>] public int mSkillDescriptionId;

        /// <summary>
        /// Three entries here too, used or not. As both kinds of skills give SkillStatus, the same
        /// code can apply either.
        /// </summary>
        public readonly SkillStatus[] AddStatuses =>
        [
            new(mAddStatus1, mAddStatusProb1, mAddStatusPower1, mAddStatusCount1),
            new(mAddStatus2, mAddStatusProb2, mAddStatusPower2, mAddStatusCount2),
            new(mAddStatus3, mAddStatusProb3, mAddStatusPower3, mAddStatusCount3),
        ];
    }
}

/// <summary>What a spirit link gives the whole deck. The coefficients are percent: 100 changes nothing.</summary>
[Folder("Skill")]
public abstract class CPassiveSkillData : Table<CPassiveSkillData.SPassiveSkillData>
{
    public static TableRows<int, SPassiveSkillData>? mPassiveSkillDataStructDic => Rows;

    public struct SPassiveSkillData
    {
        public int mPASSIVE_SKILL_ID;
        /// <summary>
        /// 120 raises a value by a fifth and 80 lowers it by as much. 0 isn't neutral but takes the
        /// value away, so a column without effect needs 100, while a struct left at its default
        /// holds 0.
        /// </summary>
        public int mAttackPowerCoefficient, mDefencePowerCoefficient;
        public int mFirePowerCoefficient, mWaterPowerCoefficient, mWindPowerCoefficient, mLightPowerCoefficient, mDarkPowerCoefficient;
        public int mHitPointCoefficient;
        /// <summary>
        /// These statuses have no chance column, so they don't fill a SkillStatus, which asks for a
        /// Prob.
        /// </summary>
        public CAddStatusData.ADD_STATUS mAddStatus1;
        public int mAddStatusPower1, mAddStatusCount1;
        public CAddStatusData.ADD_STATUS mAddStatus2;
        public int mAddStatusPower2, mAddStatusCount2;
        /// <summary>
        /// ADD_STATUS_LINK is another enum than ADD_STATUS, so the two sorts of slots can't be
        /// mixed without a cast. A link status has a strength but no count of turns.
        /// </summary>
        public CAddStatusLinkData.ADD_STATUS_LINK mLinkAddStatus1;
        public int mLinkAddStatusPower1;
        public CAddStatusLinkData.ADD_STATUS_LINK mLinkAddStatus2;
        public int mLinkAddStatusPower2;
        /// <summary>
        /// With 200 full HP the limit is 50. The flag is one for both link slots, so they wake
        /// together.
        /// </summary>
        public bool mDyingFlag; // the link statuses sleep until the HP falls to a quarter
        [KeyOf<CCharacterActionTimeData>, Needed] public int mSkillNormalActionId;
        [KeyOf<CPassiveSkillNameText>, Needed] public int mSkillNameId;
        [KeyOf<CPassiveSkillDescriptionText>, Needed] public int mSkillDescriptionId;
    }
}

/// <summary>The shapes of skill areas, each with its marker for ranges 1 to 7.</summary>
[Folder("Skill")]
public abstract class CSkillExtentTypeData : Table<CSkillExtentTypeData.SSkillExtentTypeData>
{
    public static TableRows<int, SSkillExtentTypeData>? mSkillExtentTypeDataStructDic => Rows;

    public enum SKILL_EXTENT_TYPE { NONE, USER, SINGLE, CIRCLE, LINE_ALL_DIRECTION, LINE_DUAL_DIRECTION, LINE_SINGLE_DIRECTION, CONE, ALL, MAX }

    public struct SSkillExtentTypeData
    {
        public SKILL_EXTENT_TYPE mSKILL_EXTENT_TYPE;
        [KeyOf<CEffectResourceData>] public int mSkillExtentEffect01, mSkillExtentEffect02, mSkillExtentEffect03;
        [KeyOf<CEffectResourceData>] public int mSkillExtentEffect04, mSkillExtentEffect05, mSkillExtentEffect06, mSkillExtentEffect07;
        [KeyOf<CSkillExtentNameText>] public int mSkillExtentNameId;

        /// <summary>
        /// The array starts at 0 but the ranges at 1: the marker for range 3 is Effects[2]. Range
        /// 0, or 8 and above, falls outside the array and throws, so check it first. The ids aren't
        /// Needed, so an entry can be empty even for a valid range.
        /// </summary>
        public readonly int[] Effects => [mSkillExtentEffect01, mSkillExtentEffect02, mSkillExtentEffect03,
            mSkillExtentEffect04, mSkillExtentEffect05, mSkillExtentEffect06, mSkillExtentEffect07];
    }
}

/// <summary>Short common actions that every character and monster on a board knows.</summary>
[Folder("Skill")]
public abstract class CSkillActionSkipData : Table<CSkillActionSkipData.SSkillActionSkipData>
{
    public static TableRows<int, SSkillActionSkipData>? mSkillActionSkipDataStructDic => Rows;

    /// <summary>
    /// ATTACK_NORMAL to ATTACK_DARK follow the order of ELEMENT, one higher because NONE comes
    /// first: ELEMENT.FIRE is 1, ATTACK_FIRE is 2. A new element has to go into both enums at the
    /// same place to keep that step.
    /// </summary>
    public enum SKILL_ACTION_SKIP { NONE, ATTACK_NORMAL, ATTACK_FIRE, ATTACK_WATER, ATTACK_WIND, ATTACK_LIGHT, ATTACK_DARK, CUT, HEAL, STATUS, GET, MAX }

    public struct SSkillActionSkipData
    {
        public SKILL_ACTION_SKIP mSKILL_ACTION_SKIP;
        /// <summary>
        /// Characters and monsters take their timing from different tables, so pick the column by
        /// who acts. Neither is Needed: an action may have an entry for one side only.
        /// </summary>
        [KeyOf<CCharacterActionTimeData>] public int mCharacterActionTimeId;
        [KeyOf<CMonsterActionTimeData>] public int mMonsterActionTimeId;
    }
}

/// <summary>The elements of spirits, monsters, skills and items.</summary>
[Folder("Spirit")]
public abstract class CElementData : Table<CElementData.SElementData>
{
    public static TableRows<int, SElementData>? mElementDataStructDic => Rows;

    /// <summary>
    /// NORMAL is 0, a real element and also what an unset field holds. "No element" therefore needs
    /// another mark, such as the -1 in the spirit filters.
    /// </summary>
    public enum ELEMENT { NORMAL, FIRE, WATER, WIND, LIGHT, DARK, MAX }

    public struct SElementData
    {
        public ELEMENT mELEMENT;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mElementIconName;
        /// <summary>
        /// Unlike the icon, this can be null, so check it before loading an image.
        /// </summary>
        [Resource] public string? mBgImagePath;
        [KeyOf<CElementNameText>, Needed] public int mNameId;
    }
}

/// <summary>
/// Active, passive and monster skills each have an mSkillNameId, but each leads to a name table of
/// its own: the same number stands for different texts, and only the KeyOf on the field tells which
/// table is meant.
/// </summary>
[Folder("Text")]
public abstract class CActiveSkillNameText : Table<CActiveSkillNameText.SActiveSkillNameText>
{
    public static TableRows<int, SActiveSkillNameText>? mActiveSkillNameTextStructDic => Rows;

    public struct SActiveSkillNameText
    {
        public int mACTIVE_SKILL_NAME_ID;
        public string mSkillName;
    }
}

[Folder("Text")]
public abstract class CActiveSkillDescriptionText : Table<CActiveSkillDescriptionText.SActiveSkillDescriptionText>
{
    public static TableRows<int, SActiveSkillDescriptionText>? mActiveSkillDescriptionTextStructDic => Rows;

    public struct SActiveSkillDescriptionText
    {
        public int mACTIVE_SKILL_DESCRIPTION_ID;
        public string mSkillDescription;
    }
}

[Folder("Text")]
public abstract class CPassiveSkillNameText : Table<CPassiveSkillNameText.SPassiveSkillNameText>
{
    public static TableRows<int, SPassiveSkillNameText>? mPassiveSkillNameTextStructDic => Rows;

    public struct SPassiveSkillNameText
    {
        public int mPASSIVE_SKILL_NAME_ID;
        public string mSkillName;
    }
}

[Folder("Text")]
public abstract class CPassiveSkillDescriptionText : Table<CPassiveSkillDescriptionText.SPassiveSkillDescriptionText>
{
    public static TableRows<int, SPassiveSkillDescriptionText>? mPassiveSkillDescriptionTextStructDic => Rows;

    public struct SPassiveSkillDescriptionText
    {
        public int mPASSIVE_SKILL_DESCRIPTION_ID;
        public string mSkillDescription;
    }
}

[Folder("Text")]
public abstract class CMonsterSkillNameText : Table<CMonsterSkillNameText.SMonsterSkillNameText>
{
    public static TableRows<int, SMonsterSkillNameText>? mMonsterSkillNameTextStructDic => Rows;

    public struct SMonsterSkillNameText
    {
        public int mMONSTER_SKILL_NAME_ID;
        public string mSkillName;
    }
}

[Folder("Text")]
public abstract class CMonsterSkillDescriptionText : Table<CMonsterSkillDescriptionText.SMonsterSkillDescriptionText>
{
    public static TableRows<int, SMonsterSkillDescriptionText>? mMonsterSkillDescriptionTextStructDic => Rows;

    public struct SMonsterSkillDescriptionText
    {
        public int mMONSTER_SKILL_DESCRIPTION_ID;
        public string mSkillDESCRIPTION;
    }
}

/// <summary>
/// Reached by mSkillExtentNameId, which isn't Needed, so a shape can go without a name.
/// </summary>
[Folder("Text")]
public abstract class CSkillExtentNameText : Table<CSkillExtentNameText.SSkillExtentNameText>
{
    public static TableRows<int, SSkillExtentNameText>? mSkillExtentNameTextStructDic => Rows;

    public struct SSkillExtentNameText
    {
        public int mSKILL_EXTENT_NAME_ID;
        public string mExtentName;
    }
}

/// <summary>
/// mELEMENT_NAME is the id of a text and no ELEMENT. Take it from mNameId in the element's row
/// instead of casting the element.
/// </summary>
[Folder("Text")]
public abstract class CElementNameText : Table<CElementNameText.SElementNameText>
{
    public static TableRows<int, SElementNameText>? mElementNameTextStructDic => Rows;

    public struct SElementNameText
    {
        public int mELEMENT_NAME;
        public string mName;
    }
}
