/*
 * Checks monsters, then the rows by which monster holes send others out. The flag mIsMonsterHole
 * decides what a row needs: a hole its generating row, any other monster an attack and a file of
 * rules. The rule files are gathered first, so that each monster's path can be looked up.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CMonsterAIData;
using static Mossbell.Game.CMonsterData;
using static Mossbell.Game.CMonsterGenerateData;

namespace Mossbell.Builder;

public sealed class MonsterCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        // Paths are kept without their extension, since mAIPath is compared with them as it
        // stands.
        var rules = tables.FilesOf<SMonsterAIData>().SelectMany(static f => f).Select(static r => Path.ChangeExtension(r.File, null)).ToHashSet();
        foreach (var monster in tables.Rows<SMonsterData>())
        {
            var value = monster.Value;
            if (value is { mIsMonsterHole: true, mMonsterGenerateId: < 0 })
                yield return monster.Mistake("A monster hole needs the row of what comes out.");
            if (value is { mIsMonsterHole: false, mAttackSkillId: < 0 }) yield return monster.Mistake("A monster needs an attack.");
            if (!value.mIsMonsterHole && !rules.Contains(value.mAIPath)) yield return monster.Mistake($"There are no rules in {value.mAIPath}.");
            // The > binds before !=, so the flag is compared with whether the count is above 0:
            // true with 0 and false with 2 both fail.
            if (value.mIsDivision != value.mDivisionLimitCount > 0)
                yield return monster.Mistake("A monster calls others when both mIsDivision and mDivisionLimitCount say so.");
            if (value is { mCatalogNumber: > 0, mMonsterDescriptionId: < 0 }) yield return monster.Mistake("The picture book needs its description.");
            // The -1 ends the trail at a monster that calls nobody, even if its ids are set.
            if (tables.ComesBack<SMonsterData>(monster.Key, static m => m.mIsDivision ? m.mDivisionMonsterId1 : -1, static m => m.mIsDivision ? m.mDivisionMonsterId2 : -1))
                yield return monster.Mistake("The monsters that it calls would call it in turn, without end.");
        }
        foreach (var hole in tables.Rows<SMonsterGenerateData>())
            if (hole.Value.mIntervalTurnCount < 1) yield return hole.Mistake("mIntervalTurnCount is 1 or more.");
    }
}
