/*
 * Checks spirits together with the tables that hang on them. For each spirit, FormMistakes tests
 * its own values and its links to earlier and later forms, and SkillMistakes the skills it may
 * draw. LinkMistakes and LevelMistakes then run once over the whole tables. An id that finds no
 * row is mostly passed over, as these rules concern how existing rows fit together.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CActiveSkillData;
using static Mossbell.Game.CSpiritData;
using static Mossbell.Game.CSpiritExpTypeData;
using static Mossbell.Game.CSpiritLinkData;
using static Mossbell.Game.CSpiritRankData;
using static Mossbell.Game.CSpiritSkillData;

namespace Mossbell.Builder;

public sealed class SpiritCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) =>
        tables.Rows<SSpiritData>().SelectMany(s => FormMistakes(s, tables).Concat(SkillMistakes(s, tables))).Concat(LinkMistakes(tables)).Concat(LevelMistakes(tables));

    static IEnumerable<TextMistake> FormMistakes(Row<SSpiritData> spirit, Tables tables)
    {
        var value = spirit.Value;
        if (spirit.Key < 1) yield return spirit.Mistake("Spirits are numbered from 1: 0 stands for none in some places.");
        if (value.mElementMain is < CElementData.ELEMENT.FIRE or > CElementData.ELEMENT.DARK)
            yield return spirit.Mistake("A spirit belongs to fire, water, wind, light or dark.");
        if (value.mCharacterVoice is < 0 or > 3) yield return spirit.Mistake("There are the voices 0 to 3.");
        // A negative earlier id means a first form: -1 requires level 1, and 12 requires level 2.
        if (value.mEvoLevel != (value.mEvoBeforeSpiritId < 0 ? 1 : 2))
            yield return spirit.Mistake("mEvoLevel is 1 for a first form and 2 for an evolved one.");
        // The two forms must name each other. This test and the next cover both directions, so the
        // mistake is found from whichever row still holds the link.
        if (tables.Find<SSpiritData>(value.mEvoAfterSpiritId) is { } after && after.Value.mEvoBeforeSpiritId != spirit.Key)
            yield return spirit.Mistake($"The spirit {after.Key} doesn't name it as its earlier form.");
        if (tables.Find<SSpiritData>(value.mEvoBeforeSpiritId) is { } before && before.Value.mEvoAfterSpiritId != spirit.Key)
            yield return spirit.Mistake($"The spirit {before.Key} doesn't name it as its later form.");
        // Follows earlier forms only; the later ones mirror them by the tests above.
        if (tables.ComesBack<SSpiritData>(spirit.Key, static s => s.mEvoBeforeSpiritId))
            yield return spirit.Mistake("Its earlier forms lead back to itself.");
    }

    /// <summary>The player aims before it is drawn which of the candidates comes, so all must be aimed alike.</summary>
    static IEnumerable<TextMistake> SkillMistakes(Row<SSpiritData> spirit, Tables tables)
    {
        var value = spirit.Value;
        if (tables.Find<SSpiritSkillData>(value.mSpiritSkillId) is not { } skills) yield break;
        for (int level = 1; level <= 5; level++)
        {
            foreach (bool isAssault in new[] { true, false })
            {
                // The candidates for this level, in the same order as the chances below.
                int[] candidates = isAssault ? skills.Value.Assault(level) : skills.Value.Support(level);
                var (first, second) = isAssault ? (value.mAssaultSkillProb, value.mAssaultSkillProb2) : (value.mSupportSkillProb, value.mSupportSkillProb2);
                // The third chance is what the first two leave: 60 and 30 leave 10, while 60 and
                // 40 leave 0, so the third candidate is never drawn. With three entries here, a
                // fourth candidate would run past the end.
                int[] chances = [first, second, 100 - first - second];
                // The first candidate counts even with a chance of 0, so a negative id there is
                // always reported.
                var drawn = candidates.Where((_, i) => i == 0 || chances[i] > 0).ToList();
                // Goes on to the next kind of skill, since a missing candidate can't be compared
                // with the others.
                if (drawn.Exists(static id => id < 0)) { yield return skills.Mistake($"The spirit {spirit.Key} may draw a skill of level {level} that is missing."); continue; }
                var aims = from id in drawn let skill = tables.Find<SActiveSkillData>(id) where skill is not null
                           let s = skill.Value select (s.mSkillTarget, s.mSkillExtentType, s.mRange, s.mSkillCategory, s.mUseMana);
                // Tuples compare by value, so more than one distinct entry means that two
                // candidates differ in at least one of the five values.
                if (aims.Distinct().Count() > 1)
                    yield return skills.Mistake($"The skills of level {level} that the spirit {spirit.Key} may draw differ in target, area, range, category or mana.");
            }
        }
    }

    static IEnumerable<TextMistake> LinkMistakes(Tables tables)
    {
        foreach (var link in tables.Rows<SSpiritLinkData>())
        {
            if (link.Value.mPassiveSkill != link.Key) yield return link.Mistake("A link and its passive skill have the same number.");
            if (link.Value.mLinkSpiritId1 < 1 || link.Value.mLinkSpiritId2 < 1) yield return link.Mistake("A link joins two or three spirits.");
            // A negative earlier id marks a first form, so 0 or more is reported; ids without a
            // spirit row pass.
            foreach (int id in link.Value.LinkSpiritIds)
                if (tables.Find<SSpiritData>(id) is { Value.mEvoBeforeSpiritId: >= 0 })
                    yield return link.Mistake($"The spirit {id} is no first form.");
        }
    }

    /// <summary>
    /// Without the table there is no file to place a mistake in, so it ends early.
    /// </summary>
    static IEnumerable<TextMistake> LevelMistakes(Tables tables)
    {
        if (!tables.Has<SSpiritExpTypeData>()) return [];
        // DefaultIfEmpty makes this 0 when there are no ranks, where Max alone would throw.
        int highest = tables.Rows<SSpiritRankData>().Select(static r => Math.Max(r.Value.mMaxLevel1, r.Value.mMaxLevel2)).DefaultIfEmpty().Max();
        // The highest level needs no row: with 50, levels 1 to 49 are looked up. The inner Max
        // keeps the count from becoming -1, which Range refuses.
        return from level in Enumerable.Range(1, Math.Max(0, highest - 1)) where tables.Find<SSpiritExpTypeData>(level) is null
               select tables.Mistake<SSpiritExpTypeData>($"The level {level} is missing.");
    }
}
