/*
 * Goes through the rules of all monster AI files and tests the target, then both conditions
 * against it. CanAsk decides which pairs fit; the two SPECIFIC conditions also need a monster
 * named in the row. A rule can be reported several times, as no test stops the others.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CMonsterAIConditionData.MONSTER_AI_CONDITION;
using static Mossbell.Game.CMonsterAIConditionTargetData;
using static Mossbell.Game.CMonsterAIData;

namespace Mossbell.Builder;

/// <summary>A monster that comes upon a rule it can't ask stops deciding for that turn.</summary>
public sealed class MonsterRuleCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var rule in tables.FilesOf<SMonsterAIData>().SelectMany(static f => f))
        {
            var subject = rule.Value.mMonsterAIConditionTarget;
            if (subject is MONSTER_AI_CONDITION_TARGET.NONE or >= MONSTER_AI_CONDITION_TARGET.MAX)
                yield return rule.Mistake("A rule asks the player, the enemies or the monster itself.");
            foreach (var condition in new[] { rule.Value.mMonsterAICondition1, rule.Value.mMonsterAICondition2 })
            {
                if (!CanAsk(condition, subject)) yield return rule.Mistake($"{condition} can't be asked of {subject}.");
                if (condition is SPECIFIC_LIVE or SPECIFIC_DEAD && rule.Value.mConditionMonster < 0)
                    yield return rule.Mistake($"{condition} needs mConditionMonster.");
            }
        }
    }

    /// <summary>
    /// The ranges go by the numeric order of the enum, so a member put between MAXIMUM_HP_HIGH and
    /// ELEMENT_DARK falls under the first arm. Conditions that no arm covers can be asked of any
    /// subject, so a new one outside the ranges passes until it is listed here.
    /// </summary>
    static bool CanAsk(CMonsterAIConditionData.MONSTER_AI_CONDITION condition, MONSTER_AI_CONDITION_TARGET subject) => condition switch
    {
        >= MAXIMUM_HP_HIGH and <= ELEMENT_DARK => subject is MONSTER_AI_CONDITION_TARGET.ENEMY or MONSTER_AI_CONDITION_TARGET.USER,
        (>= BEAST_TYPE and <= DRAGON_TYPE) or TIRED or >= MAX => false,
        ELEMENT_ALL_UP or ELEMENT_ALL_DOWN => subject == MONSTER_AI_CONDITION_TARGET.USER,
        SPECIFIC_LIVE or SPECIFIC_DEAD => subject == MONSTER_AI_CONDITION_TARGET.ENEMY,
        _ => true,
    };
}
