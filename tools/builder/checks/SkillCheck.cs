/*
 * Walks the active skills and then the monster skills, and sends both through Common for the rules
 * on category, target and area that they share. Each loop adds rules of its own: range and marker
 * for active skills, numbering and area for monster skills. The last test looks at a single row of
 * the action skip table.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CActiveSkillData;
using static Mossbell.Game.CMonsterSkillData;
using static Mossbell.Game.CSkillActionSkipData;
using static Mossbell.Game.CSkillCategoryData;
using static Mossbell.Game.CSkillTargetData;
using static Mossbell.Game.CSkillCategoryData.SKILL_CATEGORY;
using static Mossbell.Game.CSkillExtentTypeData.SKILL_EXTENT_TYPE;
using static Mossbell.Game.CSkillExtentTypeData;
using static Mossbell.Game.CSkillTargetData.SKILL_TARGET;

namespace Mossbell.Builder;

public sealed class SkillCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var skill in tables.Rows<SActiveSkillData>())
        {
            var (value, range) = (skill.Value, skill.Value.mRange);
            foreach (var mistake in Common(skill, value.mSkillCategory, value.mSkillTarget, value.mSkillExtentType)) yield return mistake;
            // Areas from CIRCLE to CONE need a range of at least 1, while others are only held to
            // the upper limit of 7. This must be tested before the marker, which is read at range
            // - 1: a range of 0 would read index -1.
            if (range > 7 || value.mSkillExtentType is >= CIRCLE and <= CONE && range < 1)
                yield return skill.Mistake("A skill reaches 1 to 7 hexes.");
            else if (value.mSkillExtentType is >= CIRCLE and <= CONE && tables.Find<SSkillExtentTypeData>((int)value.mSkillExtentType)?.Value.Effects[range - 1] < 0)
                yield return skill.Mistake($"{value.mSkillExtentType} has no marker for the range {range}.");
        }
        foreach (var skill in tables.Rows<SMonsterSkillData>())
        {
            var value = skill.Value;
            foreach (var mistake in Common(skill, value.mSkillCategory, value.mSkillTarget, value.mSkillExtentType)) yield return mistake;
            if (skill.Key < 1) yield return skill.Mistake("Monster skills are numbered from 1: 0 stands for none.");
            // The comparison goes by the order of the enum's members, so what lies between
            // LINE_ALL_DIRECTION and CONE is accepted for monsters that damage or absorb.
            if (value is { mSkillCategory: DAMAGE or ABSORB, mSkillTarget: ENEMY or ENEMY_AND_TREE, mSkillExtentType: < LINE_ALL_DIRECTION or > CONE })
                yield return skill.Mistake("Only lines and cones leave out the monster that uses the skill.");
        }
        // A table without this row passes; only a row with a negative time id is reported.
        if (tables.Find<SSkillActionSkipData>((int)CSkillActionSkipData.SKILL_ACTION_SKIP.GET) is { Value.mCharacterActionTimeId: < 0 } get)
            yield return get.Mistake("The player must be able to pick things up.");
    }

    /// <summary>
    /// Generic because the two skill tables have different records; the caller takes the three
    /// values out, and the row serves to place the mistake.
    /// </summary>
    static IEnumerable<TextMistake> Common<TRecord>(Row<TRecord> skill, SKILL_CATEGORY category, SKILL_TARGET target, SKILL_EXTENT_TYPE extent) where TRecord : struct
    {
        if (category is not (DAMAGE or HEAL or CURE_BAD_STATUS or ABSORB))
            yield return skill.Mistake($"A skill of the category {category} does nothing.");
        if (target is not (PLAYER or ENEMY or TREE or ENEMY_AND_TREE)) yield return skill.Mistake($"A skill for {target} reaches nobody.");
        if (extent is <= SKILL_EXTENT_TYPE.NONE or >= SKILL_EXTENT_TYPE.MAX) yield return skill.Mistake("A skill needs an area.");
    }
}
