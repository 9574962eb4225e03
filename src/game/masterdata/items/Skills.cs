namespace Mossbell.Game;

/// <summary>What the player's side can do on a board: the normal attack and the spirits' skills.</summary>
public abstract class CActiveSkillData : Table<CActiveSkillData.SActiveSkillData>
{
    public struct SActiveSkillData
    {
        public int mACTIVE_SKILL_ID;
        public CSkillCategoryData.SKILL_CATEGORY mSkillCategory;
        public bool mIsMagic;
        public CElementData.ELEMENT mElement;
        public int mSkillLevel;
        public int mPower; // percent of a basic hit, or of the full HP when it heals
        public bool mIsDirect; // takes no notice of the defence
        public bool mIsContradictBad, mIsContradictGood, mIsContradictAll; // ends the target's statuses of that kind
        public int mAccuracy, mCritical; // percent
        public int mRange;
        public CSkillTargetData.SKILL_TARGET mSkillTarget;
        public CSkillExtentTypeData.SKILL_EXTENT_TYPE mSkillExtentType;
        public int mUseMana;
        public CAddStatusData.ADD_STATUS mAddStatus1;
        public int mAddStatusProb1, mAddStatusPower1, mAddStatusCount1;
        public CAddStatusData.ADD_STATUS mAddStatus2;
        public int mAddStatusProb2, mAddStatusPower2, mAddStatusCount2;
        public CAddStatusData.ADD_STATUS mAddStatus3;
        public int mAddStatusProb3, mAddStatusPower3, mAddStatusCount3;
        public int mSkillNormalActionId, mSkillNameId, mSkillDescriptionId;
        public string mIconAtlasName;
    }
}

/// <summary>What a skill does to whom it reaches.</summary>
public static class CSkillCategoryData
{
    public enum SKILL_CATEGORY { NONE, DAMAGE, HEAL, CURE_BAD_STATUS, ABSORB, RUNE_GAUGE, TRAP, WARP, SKIP_ENEMY_PHASE, MAX }
}

/// <summary>Whom a skill reaches on the hexes of its area.</summary>
public static class CSkillTargetData
{
    public enum SKILL_TARGET { NONE, PLAYER, ENEMY, TREE, ENEMY_AND_TREE, HEX_EMPTY, MAX }
}

/// <summary>The player's normal attacks. The skill depends on the steps that are left: the first for one, the sixth for six.</summary>
public abstract class CActiveSkillDefine : Table<CActiveSkillDefine.SActiveSkillDefine>
{
    public enum ACTIVE_SKILL_ENUM
    {
        ENEMY_NORMAL, ENEMY_POWER, ENEMY_FIRE, ENEMY_WATER, ENEMY_WIND, ENEMY_LIGHT, ENEMY_DARK,
        TREE_NORMAL, TREE_POWER, TREE_FIRE, TREE_WATER, TREE_WIND, TREE_LIGHT, TREE_DARK, MAX,
    }

    public struct SActiveSkillDefine
    {
        public ACTIVE_SKILL_ENUM mACTIVE_SKILL_ENUM;
        public int mSkillId01, mSkillId02, mSkillId03, mSkillId04, mSkillId05, mSkillId06;
    }
}

/// <summary>What monsters can do.</summary>
public abstract class CMonsterSkillData : Table<CMonsterSkillData.SMonsterSkillData>
{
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
        public int mSkillActionId, mSkillNameId, mSkillDescriptionId;
    }
}

/// <summary>What a spirit link gives the whole deck. The coefficients are percent: 100 changes nothing.</summary>
public abstract class CPassiveSkillData : Table<CPassiveSkillData.SPassiveSkillData>
{
    public struct SPassiveSkillData
    {
        public int mPASSIVE_SKILL_ID;
        public int mAttackPowerCoefficient, mDefencePowerCoefficient;
        public int mFirePowerCoefficient, mWaterPowerCoefficient, mWindPowerCoefficient, mLightPowerCoefficient, mDarkPowerCoefficient;
        public int mHitPointCoefficient;
        public CAddStatusData.ADD_STATUS mAddStatus1;
        public int mAddStatusPower1, mAddStatusCount1;
        public CAddStatusData.ADD_STATUS mAddStatus2;
        public int mAddStatusPower2, mAddStatusCount2;
        public CAddStatusLinkData.ADD_STATUS_LINK mLinkAddStatus1;
        public int mLinkAddStatusPower1;
        public CAddStatusLinkData.ADD_STATUS_LINK mLinkAddStatus2;
        public int mLinkAddStatusPower2;
        public bool mDyingFlag; // the link statuses sleep until the HP falls to a quarter
        public int mSkillNormalActionId, mSkillNameId, mSkillDescriptionId;
    }
}

/// <summary>The shapes of skill areas, each with its marker for ranges 1 to 7.</summary>
public abstract class CSkillExtentTypeData : Table<CSkillExtentTypeData.SSkillExtentTypeData>
{
    public enum SKILL_EXTENT_TYPE { NONE, USER, SINGLE, CIRCLE, LINE_ALL_DIRECTION, LINE_DUAL_DIRECTION, LINE_SINGLE_DIRECTION, CONE, ALL, MAX }

    public struct SSkillExtentTypeData
    {
        public SKILL_EXTENT_TYPE mSKILL_EXTENT_TYPE;
        public int mSkillExtentEffect01, mSkillExtentEffect02, mSkillExtentEffect03, mSkillExtentEffect04, mSkillExtentEffect05, mSkillExtentEffect06, mSkillExtentEffect07;
        public int mSkillExtentNameId;
    }
}

/// <summary>Short common actions that every character and monster on a board knows.</summary>
public abstract class CSkillActionSkipData : Table<CSkillActionSkipData.SSkillActionSkipData>
{
    public enum SKILL_ACTION_SKIP { NONE, ATTACK_NORMAL, ATTACK_FIRE, ATTACK_WATER, ATTACK_WIND, ATTACK_LIGHT, ATTACK_DARK, CUT, HEAL, STATUS, GET, MAX }

    public struct SSkillActionSkipData
    {
        public SKILL_ACTION_SKIP mSKILL_ACTION_SKIP;
        public int mCharacterActionTimeId, mMonsterActionTimeId;
    }
}

/// <summary>The elements of spirits, monsters, skills and items.</summary>
public abstract class CElementData : Table<CElementData.SElementData>
{
    public enum ELEMENT { NORMAL, FIRE, WATER, WIND, LIGHT, DARK, MAX }

    public struct SElementData
    {
        public ELEMENT mELEMENT;
        public string mElementIconName;
        public string mBgImagePath;
        public int mNameId;
    }
}

public abstract class CActiveSkillNameText : Table<CActiveSkillNameText.SActiveSkillNameText>
{
    public struct SActiveSkillNameText
    {
        public int mACTIVE_SKILL_NAME_ID;
        public string mSkillName;
    }
}

public abstract class CActiveSkillDescriptionText : Table<CActiveSkillDescriptionText.SActiveSkillDescriptionText>
{
    public struct SActiveSkillDescriptionText
    {
        public int mACTIVE_SKILL_DESCRIPTION_ID;
        public string mSkillDescription;
    }
}

public abstract class CPassiveSkillNameText : Table<CPassiveSkillNameText.SPassiveSkillNameText>
{
    public struct SPassiveSkillNameText
    {
        public int mPASSIVE_SKILL_NAME_ID;
        public string mSkillName;
    }
}

public abstract class CPassiveSkillDescriptionText : Table<CPassiveSkillDescriptionText.SPassiveSkillDescriptionText>
{
    public struct SPassiveSkillDescriptionText
    {
        public int mPASSIVE_SKILL_DESCRIPTION_ID;
        public string mSkillDescription;
    }
}

public abstract class CMonsterSkillNameText : Table<CMonsterSkillNameText.SMonsterSkillNameText>
{
    public struct SMonsterSkillNameText
    {
        public int mMONSTER_SKILL_NAME_ID;
        public string mSkillName;
    }
}

public abstract class CMonsterSkillDescriptionText : Table<CMonsterSkillDescriptionText.SMonsterSkillDescriptionText>
{
    public struct SMonsterSkillDescriptionText
    {
        public int mMONSTER_SKILL_DESCRIPTION_ID;
        public string mSkillDESCRIPTION;
    }
}

public abstract class CSkillExtentNameText : Table<CSkillExtentNameText.SSkillExtentNameText>
{
    public struct SSkillExtentNameText
    {
        public int mSKILL_EXTENT_NAME_ID;
        public string mExtentName;
    }
}

public abstract class CElementNameText : Table<CElementNameText.SElementNameText>
{
    public struct SElementNameText
    {
        public int mELEMENT_NAME;
        public string mName;
    }
}
