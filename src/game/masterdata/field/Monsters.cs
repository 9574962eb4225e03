/*
 * Holds what is known of the monsters: their values, what they bring out, leave behind and can do,
 * and how the picture book sorts, filters and names them. CMonsterData is the centre, and its keys
 * lead to skills, model, drops, hole, name and description. Tribes work without a row of their
 * own: the number of the tribe is itself the key of its name, so two enums must stay in step.
 * Rates and chances stand beside the ids they belong to, and the arrays built from them are
 * matched by index. The rules by which a monster decides are read elsewhere, by CMonsterAIData.
 */
namespace Mossbell.Game;

/// <summary>Every monster, in battle and in the picture book.</summary>
[Folder("Monster")]
public abstract class CMonsterData : Table<CMonsterData.SMonsterData>
{
    /// <summary>
    /// Can be null, so a reader has to check before looking up a monster.
    /// </summary>
    public static TableRows<int, SMonsterData>? mMonsterDataStructDic => Rows;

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
        /// <summary>
        /// Leads to the monsters that a hole brings out, so it matters together with
        /// mIsMonsterHole.
        /// </summary>
        [KeyOf<CMonsterGenerateData>] public int mMonsterGenerateId;
        public CElementData.ELEMENT mElement;
        public int mAIType; // 3: never moves
        public int mHp, mMov, mAtk, mDef;
        [KeyOf<CMonsterSkillData>] public int mAttackSkillId;
        /// <summary>
        /// The three special skills carry a chance each; the plain attack above has none.
        /// </summary>
        [KeyOf<CMonsterSkillData>] public int mSpecialSkillId1; public int mSpecialSkillProb1;
        [KeyOf<CMonsterSkillData>] public int mSpecialSkillId2; public int mSpecialSkillProb2;
        [KeyOf<CMonsterSkillData>] public int mSpecialSkillId3; public int mSpecialSkillProb3;
        public int mExp, mMoney;
        public string mAIPath;
        [KeyOf<CMonsterItemData>, Needed] public int mMonsterItemId;
        [KeyOf<CCommonModelResourceData>, Needed] public int mModelResourceId;
        [KeyOf<CMonsterNameText>, Needed] public int mMonsterNameId;
        [KeyOf<CMonsterDescriptionText>] public int mMonsterDescriptionId;
        /// <summary>
        /// Six places, none of them marked as needed, so a monster may have fewer stages or none.
        /// </summary>
        [KeyOf<CFieldStageData>] public int mStageId1, mStageId2, mStageId3, mStageId4, mStageId5, mStageId6;
        [SpriteIn("UI_Icon_Monster")] public string? mImageAtlasName, mFaceAtlasName;
        /// <summary>
        /// The key is the tribe's own number, with no row of CMonsterTribeTypeEnum in between.
        /// BEAST_TYPE is 0 and so finds the name whose key is 0, ID_MONSTER_TRIBE_TYPE_NAME_001.
        /// </summary>
        [KeyOf<CMonsterTribeTypeNameText>, Needed] public CMonsterTribeTypeEnum.MONSTER_TRIBE_TYPE mTribeType;
        public CMonsterDirectionEnum.MONSTER_DIRECTION mMonsterDirection;
        /// <summary>
        /// The chance that others are called at all, apart from the two chances below, which belong
        /// to the single monsters.
        /// </summary>
        public int mDivisionProb;
        /// <summary>
        /// Refers back to this same table, so a called monster is a full monster with its own
        /// values and may have mIsDivision set as well.
        /// </summary>
        [KeyOf<CMonsterData>] public int mDivisionMonsterId1; public int mDivisionMonsterProb1;
        [KeyOf<CMonsterData>] public int mDivisionMonsterId2; public int mDivisionMonsterProb2;
        public int mDivisionLimitCount;
        /// <summary>
        /// The -1 has no name in the enum and must be written out: left unset, the field would be
        /// 0, which is a value like any other and not the sign for no resistance.
        /// </summary>
        [KeyOf<CAddStatusResistanceTypeData>] public CAddStatusResistanceTypeData.RESISTANCE_TYPE mResistanceTypeId; // -1: resists nothing
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;

        /// <summary>
        /// Always six entries in a new array. Places without a stage aren't left out, so the length
        /// says nothing about how many stages a monster has.
        /// </summary>
        public readonly int[] StageIds => [mStageId1, mStageId2, mStageId3, mStageId4, mStageId5, mStageId6];
    }
}

public static class CMonsterSizeCategoryData
{
    /// <summary>
    /// The sizes rise from 0 to 3, so they can be compared by number; MAX is 4.
    /// </summary>
    public enum MONSTER_SIZE_CATEGORY { SIZE_S, SIZE_M, SIZE_L, SIZE_LL, MAX }
}

public static class CMonsterDirectionEnum
{
    /// <summary>
    /// The three front directions are 0 to 2 and the three back ones 3 to 5, in the same order, so
    /// adding 3 to a front direction gives the back one of the same side: RIGHT_FRONT is 1 and
    /// RIGHT_BACK is 4.
    /// </summary>
    public enum MONSTER_DIRECTION { FRONT, RIGHT_FRONT, LEFT_FRONT, BACK, RIGHT_BACK, LEFT_BACK, MAX }
}

/// <summary>What comes out of a monster hole, and how often.</summary>
[Folder("Monster")]
public abstract class CMonsterGenerateData : Table<CMonsterGenerateData.SMonsterGenerateData>
{
    public static TableRows<int, SMonsterGenerateData>? mMonsterGenerateDataStructDic => Rows;

    public struct SMonsterGenerateData
    {
        public int mMONSTER_GENERATE_ID;
        /// <summary>
        /// Both are counted in turns, not in monsters.
        /// </summary>
        public int mIntervalTurnCount, mLimitTurnCount;
        /// <summary>
        /// Seven pairs of monster and chance. The monster may itself be any row of CMonsterData,
        /// and none of the seven is marked as needed.
        /// </summary>
        [KeyOf<CMonsterData>] public int mMonsterId1; public int mMonsterProb1;
        [KeyOf<CMonsterData>] public int mMonsterId2; public int mMonsterProb2;
        [KeyOf<CMonsterData>] public int mMonsterId3; public int mMonsterProb3;
        [KeyOf<CMonsterData>] public int mMonsterId4; public int mMonsterProb4;
        [KeyOf<CMonsterData>] public int mMonsterId5; public int mMonsterProb5;
        [KeyOf<CMonsterData>] public int mMonsterId6; public int mMonsterProb6;
        [KeyOf<CMonsterData>] public int mMonsterId7; public int mMonsterProb7;

        /// <summary>
        /// Seven entries in the order of MonsterProbs, unused places included: index 6 is
        /// mMonsterId7 and goes with mMonsterProb7.
        /// </summary>
        public readonly int[] MonsterIds => [mMonsterId1, mMonsterId2, mMonsterId3, mMonsterId4, mMonsterId5, mMonsterId6, mMonsterId7];
        /// <summary>
        /// Has to keep the order of MonsterIds. A pair added to only one of the arrays would leave
        /// an id without its chance, or a chance without its id.
        /// </summary>
        public readonly int[] MonsterProbs => [mMonsterProb1, mMonsterProb2, mMonsterProb3, mMonsterProb4, mMonsterProb5, mMonsterProb6, mMonsterProb7];
    }
}

/// <summary>What a beaten monster leaves. The chances add up to 100 or less.</summary>
[Folder("Monster")]
public abstract class CMonsterItemData : Table<CMonsterItemData.SMonsterItemData>
{
    public static TableRows<int, SMonsterItemData>? mMonsterItemDataStructDic => Rows;

    public struct SMonsterItemData
    {
        public int mMONSTER_ITEM_ID;
        /// <summary>
        /// With a sum of at most 100, one roll can be shared out among the five. Rates of 30 and 20
        /// and no others would leave 50 for nothing at all, so raising a rate means checking the
        /// sum of the row.
        /// </summary>
        [KeyOf<CItemData>] public int mDropItemId1; public int mDropItemRate1;
        [KeyOf<CItemData>] public int mDropItemId2; public int mDropItemRate2;
        [KeyOf<CItemData>] public int mDropItemId3; public int mDropItemRate3;
        [KeyOf<CItemData>] public int mDropItemId4; public int mDropItemRate4;
        [KeyOf<CItemData>] public int mDropItemId5; public int mDropItemRate5;

        /// <summary>
        /// A new array of five at each call, matched with DropItemRates by index. An item and its
        /// rate must be moved together.
        /// </summary>
        public readonly int[] DropItemIds => [mDropItemId1, mDropItemId2, mDropItemId3, mDropItemId4, mDropItemId5];
        public readonly int[] DropItemRates => [mDropItemRate1, mDropItemRate2, mDropItemRate3, mDropItemRate4, mDropItemRate5];
    }
}

/// <summary>What monsters can do. Each monster model has one row of <see cref="CMonsterActionTimeData"/> for each, in this order.</summary>
[Folder("Monster")]
public abstract class CMonsterActionEnum : Table<CMonsterActionEnum.SMonsterActionEnum>
{
    public static TableRows<int, SMonsterActionEnum>? mMonsterActionEnumStructDic => Rows;

    /// <summary>
    /// The value is the place of the action within a model's rows: RUN_01 is 0, DEATH_01 is 3 and
    /// ATTACK_01 is 4, and MAX makes 15 rows a model. A new name in the middle would shift the rows
    /// of all models. The AI has another numbering, in which ATTACK_01 is 0, so a plain cast from
    /// there would give RUN_01.
    /// </summary>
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
[Folder("Monster")]
public abstract class CMonsterActionTimeData : Table<CMonsterActionTimeData.SMonsterActionTimeData>
{
    public static TableRows<int, SMonsterActionTimeData>? mMonsterActionTimeDataStructDic => Rows;

    public struct SMonsterActionTimeData
    {
        public int mMONSTER_ACTION_TIME_ID;
        /// <summary>
        /// May be null: a model without a file for an action still has the row, which keeps the
        /// later actions in their places.
        /// </summary>
        [Resource] public string? mResourcePath;
    }
}

/// <summary>The clips that the monsters' actions name.</summary>
[Folder("Monster")]
public abstract class CMonsterMotionResourceData : Table<CMonsterMotionResourceData.SMonsterMotionResourceData>
{
    public static TableRows<int, SMonsterMotionResourceData>? mMonsterMotionResourceDataStructDic => Rows;

    public struct SMonsterMotionResourceData
    {
        public int mMONSTER_MOTION_RESOURCE_ID;
        /// <summary>
        /// Unlike the path of an action file, this one isn't declared as nullable.
        /// </summary>
        [Resource] public string mResourcePath;
    }
}

/// <summary>
/// The row is nothing but its id, so the table only tells which species there are.
/// </summary>
[Folder("Monster")]
public abstract class CMonsterSpeciesData : Table<CMonsterSpeciesData.SMonsterSpeciesData>
{
    public static TableRows<int, SMonsterSpeciesData>? mMonsterSpeciesDataStructDic => Rows;

    public struct SMonsterSpeciesData
    {
        public int mMONSTER_SPECIES_ID;
    }
}

/// <summary>
/// Again only ids. Nothing in the row tells which species a subspecies belongs to; a monster names
/// both.
/// </summary>
[Folder("Monster")]
public abstract class CMonsterSubSpeciesData : Table<CMonsterSubSpeciesData.SMonsterSubSpeciesData>
{
    public static TableRows<int, SMonsterSubSpeciesData>? mMonsterSubSpeciesDataStructDic => Rows;

    public struct SMonsterSubSpeciesData
    {
        public int mMONSTER_SUB_SPECIES_ID;
    }
}

/// <summary>The tribes of monsters. The tribe is the key of its name; there is no file.</summary>
public abstract class CMonsterTribeTypeEnum : Table<CMonsterTribeTypeEnum.SMonsterTribeTypeEnum>
{
    public static TableRows<int, SMonsterTribeTypeEnum>? mMonsterTribeTypeEnumStructDic => Rows;

    /// <summary>
    /// The order is bound to MONSTER_TRIBE_TYPE_NAME_ID: the values 0 to 7 stand for the names 001
    /// to 008. Moving a tribe here without its name there would show monsters under the wrong
    /// tribe.
    /// </summary>
    public enum MONSTER_TRIBE_TYPE { BEAST_TYPE, MARINE_TYPE, BIRD_TYPE, PLANT_TYPE, INSECT_TYPE, MATTER_TYPE, ZAKO_TYPE, DRAGON_TYPE, MAX }

    public struct SMonsterTribeTypeEnum
    {
        public MONSTER_TRIBE_TYPE mMONSTER_TRIBE_TYPE;
        /// <summary>
        /// An enum of the text table, not a number of its own, so a name can't be given that the
        /// enum doesn't know.
        /// </summary>
        public CMonsterTribeTypeNameText.MONSTER_TRIBE_TYPE_NAME_ID mMonsterTribeTypeNameId;
    }
}

/// <summary>The orders of the picture book's monsters.</summary>
[Folder("SortFilter")]
public abstract class CMonsterSortCategoryData : Table<CMonsterSortCategoryData.SMonsterSortCategoryData>
{
    public static TableRows<int, SMonsterSortCategoryData>? mMonsterSortCategoryDataStructDic => Rows;

    public enum MONSTER_SORT_CATEGORY { CATALOG, NAME, MAX }

    public struct SMonsterSortCategoryData
    {
        public MONSTER_SORT_CATEGORY mMONSTER_SORT_CATEGORY;
        [KeyOf<CMonsterSortText>, Needed] public int mTextId;
    }
}

/// <summary>The filters of the picture book's monsters: by element or by tribe.</summary>
[Folder("SortFilter")]
public abstract class CMonsterFilterCategoryData : Table<CMonsterFilterCategoryData.SMonsterFilterCategoryData>
{
    public static TableRows<int, SMonsterFilterCategoryData>? mMonsterFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// The tribes start at 5 but can't be turned into MONSTER_TRIBE_TYPE by taking away 5, because
    /// MATTER_TYPE is left out. INSECT_TYPE is 9 and gives the right 4, but ZAKO_TYPE is 10 and
    /// would give 5, which is MATTER_TYPE. Take the tribe from mTribeType of the row instead.
    /// </summary>
    public enum MONSTER_FILTER_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, BEAST_TYPE, MARINE_TYPE, BIRD_TYPE, PLANT_TYPE, INSECT_TYPE, ZAKO_TYPE, DRAGON_TYPE, MAX }

    public struct SMonsterFilterCategoryData
    {
        public MONSTER_FILTER_CATEGORY mMONSTER_FILTER_CATEGORY;
        [KeyOf<CElementData>] public CElementData.ELEMENT mElement; // -1 here or below: the choice says nothing about it
        /// <summary>
        /// A filter by element needs -1 here, for 0 is BEAST_TYPE and would narrow the choice to
        /// that tribe. It is compared as a tribe, although the attribute names the table of tribe
        /// names.
        /// </summary>
        [KeyOf<CMonsterTribeTypeNameText>] public CMonsterTribeTypeEnum.MONSTER_TRIBE_TYPE mTribeType;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mAtlasName;
        [KeyOf<CMonsterFilterText>, Needed] public int mTextId;
    }
}

/// <summary>
/// Has its own ids. A monster finds its name by mMonsterNameId, not by its MONSTER_ID.
/// </summary>
[Folder("Text")]
public abstract class CMonsterNameText : Table<CMonsterNameText.SMonsterNameText>
{
    public static TableRows<int, SMonsterNameText>? mMonsterNameTextStructDic => Rows;

    public struct SMonsterNameText
    {
        public int mMONSTER_NAME_ID;
        public string mMonsterName;
    }
}

[Folder("Text")]
public abstract class CMonsterTribeTypeNameText : Table<CMonsterTribeTypeNameText.SMonsterTribeTypeNameText>
{
    public static TableRows<int, SMonsterTribeTypeNameText>? mMonsterTribeTypeNameTextStructDic => Rows;

    /// <summary>
    /// The values start at 0 while the names start at 001, so each value is one less than the
    /// number in its name: ID_MONSTER_TRIBE_TYPE_NAME_008 is 7, which is DRAGON_TYPE.
    /// </summary>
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

/// <summary>
/// Optional for a monster, whose key for it isn't marked as needed, so a reader must expect to find
/// no description.
/// </summary>
[Folder("Text")]
public abstract class CMonsterDescriptionText : Table<CMonsterDescriptionText.SMonsterDescriptionText>
{
    public static TableRows<int, SMonsterDescriptionText>? mMonsterDescriptionTextStructDic => Rows;

    public struct SMonsterDescriptionText
    {
        public int mMONSTER_DESCRIPTION_ID;
        public string mMonsterDescription;
    }
}

/// <summary>
/// Labels for the sort orders, reached by mTextId of CMonsterSortCategoryData and not by the number
/// of the order.
/// </summary>
[Folder("Text")]
public abstract class CMonsterSortText : Table<CMonsterSortText.SMonsterSortText>
{
    public static TableRows<int, SMonsterSortText>? mMonsterSortTextStructDic => Rows;

    public struct SMonsterSortText
    {
        public int mMONSTER_SORT_TEXT_ID;
        public string mSortName;
    }
}

/// <summary>
/// Labels for the filters. They are texts of their own, so changing the name of a tribe elsewhere
/// doesn't change the label of its filter.
/// </summary>
[Folder("Text")]
public abstract class CMonsterFilterText : Table<CMonsterFilterText.SMonsterFilterText>
{
    public static TableRows<int, SMonsterFilterText>? mMonsterFilterTextStructDic => Rows;

    public struct SMonsterFilterText
    {
        public int mMONSTER_FILTER_TEXT;
        public string mFilterName;
    }
}
