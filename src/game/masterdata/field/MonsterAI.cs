using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// How one monster decides: the first rule whose conditions hold is taken. Each monster has a file of its own, which is
/// read for every enemy; in between the table is empty.
/// </summary>
[Counted]
public abstract class CMonsterAIData : Table<CMonsterAIData.SMonsterAIData>
{
    public static TableRows<int, SMonsterAIData>? mMonsterAIDataStructDic => Rows;

    public struct SMonsterAIData
    {
        public int mID_MONSTER_AI;
        public CMonsterAIConditionData.MONSTER_AI_CONDITION mMonsterAICondition1, mMonsterAICondition2; // both must hold
        [KeyOf<CMonsterData>] public int mConditionMonster;
        public int mConditionTurn; // the first turn of the rule, counted from 0
        public bool mCutFlag; // may replace what the monster is still about to do
        public CMonsterAIConditionTargetData.MONSTER_AI_CONDITION_TARGET mMonsterAIConditionTarget; // who is asked for the conditions
        public CMonsterAITargetData.MONSTER_AI_TARGET mMonsterAITarget;
        public int mProbability;
        public int mLimitCount, mRevivalTurn; // how often before the rule rests, and for how long; 0: never rests
        public CMonsterAIActionEnum.MONSTER_AI_ACTION mMonsterAiAction;
        public CMonsterAICategoryData.MONSTER_AI_CATEGORY mMonsterAICategory;
    }

    /// <summary>A monster's rules in the order in which they are tried; none when its file is missing or damaged.</summary>
    public static List<SMonsterAIData> RulesOf(TextResource? resource)
    {
        try
        {
            if (!Setup(resource)) Log.Error("The rules of a monster are missing.");
            return [.. Enumerable.Range(0, mMonsterAIDataStructDic?.Count ?? 0).Select(GetData)];
        }
        catch (InvalidDataException e)
        {
            Log.Error($"The rules of a monster are damaged: {e.Message}");
            return [];
        }
        finally { Clear(); } // or the next monster would go by these rules
    }
}

public static class CMonsterAIConditionTargetData
{
    public enum MONSTER_AI_CONDITION_TARGET { NONE, PLAYER, ENEMY, USER, MAX }
}

public static class CMonsterAITargetData
{
    public enum MONSTER_AI_TARGET { NONE, CONDITION_TARGET, PLAYER, ENEMY, USER, TREE, TREASUREBOX, MAX }
}

public static class CMonsterAIActionEnum
{
    public enum MONSTER_AI_ACTION { ATTACK_01, ABILITY_01, ABILITY_02, ABILITY_03, ABILITY_04, ABILITY_05, MAX }
}

public static class CMonsterAICategoryData
{
    public enum MONSTER_AI_CATEGORY
    {
        TYPE_ASSAULT, TYPE_AMBUSH,
        /// <summary>Runs away; all others come closer.</summary>
        TYPE_CHICKEN,
        TYPE_SUPPORT, TYPE_RUNDAM, TYPE_RANGE, MAX,
    }
}

public static class CMonsterAIConditionData
{
    public enum MONSTER_AI_CONDITION
    {
        NONE,
        HP_100_PERCENT, HP_80_PERCENT, HP_60_PERCENT, HP_50_PERCENT, HP_40_PERCENT, HP_20_PERCENT,
        MAXIMUM_HP_HIGH, MAXIMUM_HP_LOW, NOW_HP_HIGH, NOW_HP_LOW, NOW_ATK_HIGH, NOW_ATK_LOW, NOW_DEF_HIGH, NOW_DEF_LOW,
        ELEMENT_FIRE, ELEMENT_WATER, ELEMENT_WIND, ELEMENT_LIGHT, ELEMENT_DARK,
        BEAST_TYPE, MARINE_TYPE, BIRD_TYPE, PLANT_TYPE, INSECT_TYPE, MATTER_TYPE, ZAKO_TYPE, DRAGON_TYPE,
        GOOD_STATUS, BAD_STATUS, ATK_UP, ATK_DOWN, DEF_UP, DEF_DOWN,
        ELEMENT_FIRE_UP, ELEMENT_FIRE_DOWN, ELEMENT_WATER_UP, ELEMENT_WATER_DOWN, ELEMENT_WIND_UP, ELEMENT_WIND_DOWN,
        ELEMENT_LIGHT_UP, ELEMENT_LIGHT_DOWN, ELEMENT_DARK_UP, ELEMENT_DARK_DOWN, ELEMENT_ALL_UP, ELEMENT_ALL_DOWN,
        SWORD_ELEMENT_FIRE, SWORD_ELEMENT_WATER, SWORD_ELEMENT_WIND, SWORD_ELEMENT_LIGHT, SWORD_ELEMENT_DARK,
        COUNTER, COUNTER_MAGIC, ABSORB_MAGIC, VACCINATION, HUMMING, ANGEL, POISON, BURN, SEAL, SLEEP, TIRED,
        DONT_MOVE, DONT_ACTION, ZOMBIE, FROG,
        SPECIFIC_LIVE, SPECIFIC_DEAD, MAX,
    }
}
