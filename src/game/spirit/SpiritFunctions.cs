/*
 * Answers questions about a single spirit from the data tables: its first form, its highest level,
 * the experience to the next level, its values at a level, and which element beats which. The
 * value methods all read an initial value and six growth rates from the spirit's row and leave the
 * arithmetic to Grow. Nothing is stored; results depend only on the arguments and the tables.
 */
using static Mossbell.Game.CElementData;

namespace Mossbell.Game;

/// <summary>The rules of spirits: how they grow and what three of them are worth together.</summary>
public static partial class SpiritFunctions
{
    /// <summary>The form in which the spirit was born; links and talks go by it.</summary>
    public static int GetFirstForm(int spirit_id)
    {
        while (spirit_id >= 1 && CSpiritData.GetData(spirit_id).mEvoBeforeSpiritId is >= 1 and var before) spirit_id = before;
        // Reached when no earlier form is named, so the chain in the table has to end. An id below
        // 1 comes back unchanged, without a lookup.
        return spirit_id;
    }

    /// <summary>
    /// The limit depends on both rank and stage: the rank's row holds one limit for each of the two
    /// stages. Any other stage is logged and gives -1.
    /// </summary>
    public static int GetSpiritLevelMax(int spirit_id)
    {
        var spirit = CSpiritData.GetData(spirit_id);
        if (spirit.mEvoLevel is 1 or 2)
        {
            var rank = CSpiritRankData.GetData(spirit.mRankId);
            return spirit.mEvoLevel == 1 ? rank.mMaxLevel1 : rank.mMaxLevel2;
        }
        SystemLog.OutputLogError("精霊の進化段階が不正です.");
        return -1;
    }

    /// <summary>The experience that it takes to leave the level.</summary>
    public static int GetSpiritNextExp(int spirit_id, int level)
    {
        // The level picks the row and the spirit's experience type picks the column; a type
        // without a column gives -1.
        var next = CSpiritExpTypeData.GetData(level);
        return CSpiritData.GetData(spirit_id).mExpType switch
        {
            CSpiritExpTypeEnum.SPIRIT_EXP_TYPE.EXP_80_01_TYPE => next.mNext_80,
            CSpiritExpTypeEnum.SPIRIT_EXP_TYPE.EXP_100_01_TYPE => next.mNext_100,
            CSpiritExpTypeEnum.SPIRIT_EXP_TYPE.EXP_105_01_TYPE => next.mNext_105,
            CSpiritExpTypeEnum.SPIRIT_EXP_TYPE.EXP_125_01_TYPE => next.mNext_125,
            _ => -1,
        };
    }

    public static bool IsWeakPoint(ELEMENT attack_element, ELEMENT defence_element)
    {
        // Water beats fire, wind beats water and fire beats wind, while light and dark beat each
        // other. A NORMAL defender has no weak point.
        switch (defence_element)
        {
            case ELEMENT.NORMAL: return false;
            case ELEMENT.FIRE: return attack_element == ELEMENT.WATER;
            case ELEMENT.WATER: return attack_element == ELEMENT.WIND;
            case ELEMENT.WIND: return attack_element == ELEMENT.FIRE;
            case ELEMENT.LIGHT: return attack_element == ELEMENT.DARK;
            case ELEMENT.DARK: return attack_element == ELEMENT.LIGHT;
        }
        // Only a defence element outside the cases above gets here, whatever the attack element
        // is.
        SystemLog.OutputLogError("攻撃属性が不定です.");
        return false;
    }

    // ---- values at a level ----

    public static int GetSpiritHp(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        // The rates go in by position and are all floats, so a swapped pair would compile and
        // quietly change the curve.
        return Grow(s.mHpInitial, level, s.mHpGrowth20, s.mHpGrowth40, s.mHpGrowth50, s.mHpGrowth60, s.mHpGrowth80, s.mHpGrowth100);
    }

    public static int GetSpiritAttackPower(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return Grow(s.mAtkInitial, level, s.mAtkGrowth20, s.mAtkGrowth40, s.mAtkGrowth50, s.mAtkGrowth60, s.mAtkGrowth80, s.mAtkGrowth100);
    }

    public static int GetSpiritDefencePower(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return Grow(s.mDefInitial, level, s.mDefGrowth20, s.mDefGrowth40, s.mDefGrowth50, s.mDefGrowth60, s.mDefGrowth80, s.mDefGrowth100);
    }

    public static int GetSpiritElementPowerMain(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return Grow(s.mElementPowerMainInitial, level, s.mElementPowerMainGrowth20, s.mElementPowerMainGrowth40, s.mElementPowerMainGrowth50,
            s.mElementPowerMainGrowth60, s.mElementPowerMainGrowth80, s.mElementPowerMainGrowth100);
    }

    public static int GetSpiritElementPowerSub(int spirit_id, int level)
    {
        var s = CSpiritData.GetData(spirit_id);
        return Grow(s.mElementPowerSubInitial, level, s.mElementPowerSubGrowth20, s.mElementPowerSubGrowth40, s.mElementPowerSubGrowth50,
            s.mElementPowerSubGrowth60, s.mElementPowerSubGrowth80, s.mElementPowerSubGrowth100);
    }

    /// <summary>Each rate is added level by level, up to the level in its name.</summary>
    static int Grow(int initial, int level, float to20, float to40, float to50, float to60, float to80, float to100)
    {
        // Level 1 or lower gives the initial value, as the first step is the one to level 2.
        // Fractions are kept until the end: 100 at level 22 with rates 2.5 and 3 gains 19 times
        // 2.5 and 2 times 3, which makes 153.5 and returns 153.
        float value = initial;
        for (int i = 2; i <= level; i++) value += i switch { <= 20 => to20, <= 40 => to40, <= 50 => to50, <= 60 => to60, <= 80 => to80, _ => to100 };
        return (int)value;
    }
}
