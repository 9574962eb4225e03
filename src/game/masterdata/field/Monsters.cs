namespace Mossbell.Game;

/// <summary>Every monster, in battle and in the picture book.</summary>
public abstract class CMonsterData : Table<CMonsterData.SMonsterData>
{
    public struct SMonsterData
    {
        public int mMONSTER_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public int mSpecies, mSubSpecies;
        public CMonsterSizeCategoryData.MONSTER_SIZE_CATEGORY mSize;
        public float mModelScale; // in the model viewer
        public float mMonsterDiameter; // of its shadow
        public float mModelDisplaceY;
        public bool mIsFlying;
        public bool mIsDragon; // a boss
        public bool mIsMonsterHole; // stands still and brings out others
        public bool mIsInitialBack; // starts turned away
        public bool mIsDivision; // calls others when it is hurt
        public bool mIsDirection;
        public bool mIsInitialHidden;
        public int mMonsterGenerateId;
        public CElementData.ELEMENT mElement;
        public int mAIType; // 3: never moves
        public int mHp, mMov, mAtk, mDef;
        public int mAttackSkillId;
        public int mSpecialSkillId1, mSpecialSkillProb1, mSpecialSkillId2, mSpecialSkillProb2, mSpecialSkillId3, mSpecialSkillProb3;
        public int mExp, mMoney;
        public string mAIPath;
        public int mMonsterItemId, mModelResourceId, mMonsterNameId, mMonsterDescriptionId;
        public int mStageId1, mStageId2, mStageId3, mStageId4, mStageId5, mStageId6;
        public string mImageAtlasName, mFaceAtlasName;
        public CMonsterTribeTypeEnum.MONSTER_TRIBE_TYPE mTribeType;
        public CMonsterDirectionEnum.MONSTER_DIRECTION mMonsterDirection;
        public int mDivisionProb;
        public int mDivisionMonsterId1, mDivisionMonsterProb1, mDivisionMonsterId2, mDivisionMonsterProb2;
        public int mDivisionLimitCount;
        public CAddStatusResistanceTypeData.RESISTANCE_TYPE mResistanceTypeId; // -1: resists nothing
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
    }
}

public static class CMonsterSizeCategoryData
{
    public enum MONSTER_SIZE_CATEGORY { SIZE_S, SIZE_M, SIZE_L, SIZE_LL, MAX }
}

public static class CMonsterDirectionEnum
{
    public enum MONSTER_DIRECTION { FRONT, RIGHT_FRONT, LEFT_FRONT, BACK, RIGHT_BACK, LEFT_BACK, MAX }
}

/// <summary>What comes out of a monster hole, and how often.</summary>
public abstract class CMonsterGenerateData : Table<CMonsterGenerateData.SMonsterGenerateData>
{
    public struct SMonsterGenerateData
    {
        public int mMONSTER_GENERATE_ID;
        public int mIntervalTurnCount, mLimitTurnCount;
        public int mMonsterId1, mMonsterProb1, mMonsterId2, mMonsterProb2, mMonsterId3, mMonsterProb3, mMonsterId4, mMonsterProb4;
        public int mMonsterId5, mMonsterProb5, mMonsterId6, mMonsterProb6, mMonsterId7, mMonsterProb7;
    }
}

/// <summary>What a beaten monster leaves. The chances add up to 100 or less.</summary>
public abstract class CMonsterItemData : Table<CMonsterItemData.SMonsterItemData>
{
    public struct SMonsterItemData
    {
        public int mMONSTER_ITEM_ID;
        public int mDropItemId1, mDropItemRate1, mDropItemId2, mDropItemRate2, mDropItemId3, mDropItemRate3, mDropItemId4, mDropItemRate4, mDropItemId5, mDropItemRate5;
    }
}

/// <summary>What monsters can do. Each monster model has one row of <see cref="CMonsterActionTimeData"/> for each, in this order.</summary>
public abstract class CMonsterActionEnum : Table<CMonsterActionEnum.SMonsterActionEnum>
{
    public enum MONSTER_ACTION
    {
        RUN_01, BATTLE_IDLE_01, DAMAGE_01, DEATH_01, ATTACK_01, ABILITY_01, ABILITY_02, ABILITY_03, ABILITY_04,
        BATTLE_IDLE_RAGE_01, BATTLE_IDLE_BACK_01, UNIQUE_01, UNIQUE_02, UNIQUE_03, UNIQUE_04, MAX,
    }

    public struct SMonsterActionEnum
    {
        public MONSTER_ACTION mMONSTER_ACTION;
        public int mOffset;
    }
}

/// <summary>The monsters' action files.</summary>
public abstract class CMonsterActionTimeData : Table<CMonsterActionTimeData.SMonsterActionTimeData>
{
    public struct SMonsterActionTimeData
    {
        public int mMONSTER_ACTION_TIME_ID;
        public string? mResourcePath;
    }
}

/// <summary>The clips that the monsters' actions name.</summary>
public abstract class CMonsterMotionResourceData : Table<CMonsterMotionResourceData.SMonsterMotionResourceData>
{
    public struct SMonsterMotionResourceData
    {
        public int mMONSTER_MOTION_RESOURCE_ID;
        public string mResourcePath;
    }
}

public abstract class CMonsterSpeciesData : Table<CMonsterSpeciesData.SMonsterSpeciesData>
{
    public struct SMonsterSpeciesData
    {
        public int mMONSTER_SPECIES_ID;
    }
}

public abstract class CMonsterSubSpeciesData : Table<CMonsterSubSpeciesData.SMonsterSubSpeciesData>
{
    public struct SMonsterSubSpeciesData
    {
        public int mMONSTER_SUB_SPECIES_ID;
    }
}

/// <summary>The tribes of monsters. The tribe is the key of its name; there is no file.</summary>
public abstract class CMonsterTribeTypeEnum : Table<CMonsterTribeTypeEnum.SMonsterTribeTypeEnum>
{
    public enum MONSTER_TRIBE_TYPE { BEAST_TYPE, MARINE_TYPE, BIRD_TYPE, PLANT_TYPE, INSECT_TYPE, MATTER_TYPE, ZAKO_TYPE, DRAGON_TYPE, MAX }

    public struct SMonsterTribeTypeEnum
    {
        public MONSTER_TRIBE_TYPE mMONSTER_TRIBE_TYPE;
        public CMonsterTribeTypeNameText.MONSTER_TRIBE_TYPE_NAME_ID mMonsterTribeTypeNameId;
    }
}

/// <summary>The orders of the picture book's monsters.</summary>
public abstract class CMonsterSortCategoryData : Table<CMonsterSortCategoryData.SMonsterSortCategoryData>
{
    public enum MONSTER_SORT_CATEGORY { CATALOG, NAME, MAX }

    public struct SMonsterSortCategoryData
    {
        public MONSTER_SORT_CATEGORY mMONSTER_SORT_CATEGORY;
        public int mTextId;
    }
}

/// <summary>The filters of the picture book's monsters: by element or by tribe.</summary>
public abstract class CMonsterFilterCategoryData : Table<CMonsterFilterCategoryData.SMonsterFilterCategoryData>
{
    public enum MONSTER_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, BEAST_TYPE, MARINE_TYPE, BIRD_TYPE, PLANT_TYPE, INSECT_TYPE, ZAKO_TYPE, DRAGON_TYPE, MAX }

    public struct SMonsterFilterCategoryData
    {
        public MONSTER_FILTER_CATEGORY mMONSTER_FILTER_CATEGORY;
        public CElementData.ELEMENT mElement; // -1 here or below: the choice says nothing about it
        public CMonsterTribeTypeEnum.MONSTER_TRIBE_TYPE mTribeType;
        public string mAtlasName;
        public int mTextId;
    }
}

public abstract class CMonsterNameText : Table<CMonsterNameText.SMonsterNameText>
{
    public struct SMonsterNameText
    {
        public int mMONSTER_NAME_ID;
        public string mMonsterName;
    }
}

public abstract class CMonsterTribeTypeNameText : Table<CMonsterTribeTypeNameText.SMonsterTribeTypeNameText>
{
    public enum MONSTER_TRIBE_TYPE_NAME_ID
    {
        ID_MONSTER_TRIBE_TYPE_NAME_001, ID_MONSTER_TRIBE_TYPE_NAME_002, ID_MONSTER_TRIBE_TYPE_NAME_003, ID_MONSTER_TRIBE_TYPE_NAME_004,
        ID_MONSTER_TRIBE_TYPE_NAME_005, ID_MONSTER_TRIBE_TYPE_NAME_006, ID_MONSTER_TRIBE_TYPE_NAME_007, ID_MONSTER_TRIBE_TYPE_NAME_008, MAX,
    }

    public struct SMonsterTribeTypeNameText
    {
        public MONSTER_TRIBE_TYPE_NAME_ID mMONSTER_TRIBE_TYPE_NAME_ID;
        public string mMonsterTrybeTypeName;
    }
}

public abstract class CMonsterDescriptionText : Table<CMonsterDescriptionText.SMonsterDescriptionText>
{
    public struct SMonsterDescriptionText
    {
        public int mMONSTER_DESCRIPTION_ID;
        public string mMonsterDescription;
    }
}

public abstract class CMonsterSortText : Table<CMonsterSortText.SMonsterSortText>
{
    public struct SMonsterSortText
    {
        public int mMONSTER_SORT_TEXT_ID;
        public string mSortName;
    }
}

public abstract class CMonsterFilterText : Table<CMonsterFilterText.SMonsterFilterText>
{
    public struct SMonsterFilterText
    {
        public int mMONSTER_FILTER_TEXT;
        public string mFilterName;
    }
}
