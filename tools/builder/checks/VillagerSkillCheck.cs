/*
 * Tests which kinds of items a villager's skill can bring, whether their chances fit into 100, and
 * whether the skill has any effect.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CItemCategoryData.ITEM_CATEGORY;

namespace Mossbell.Builder;

/// <summary>Stages hold five kinds of things for villagers to find.</summary>
public sealed class VillagerSkillCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var skill in tables.Rows<CVillagersSkillData.SVillagersSkillData>())
        {
            var value = skill.Value;
            // The third kind gets the rest: 50 and 30 leave 20. A negative rest is reported below.
            int left = 100 - value.mItemCategory1Prob - value.mItemCategory2Prob;
            // A kind matters only if it can come up, so unused ones may hold any category.
            foreach (var (kind, chance) in new[] { (value.mItemCategory1, value.mItemCategory1Prob), (value.mItemCategory2, value.mItemCategory2Prob), (value.mItemCategory3, left) })
                if (value.mGetProb > 0 && chance > 0 && kind is not (STONE or FLOAT or SEAFOOD or VEGETABLE or TREASURE)) yield return skill.Mistake($"Villagers find no {kind}.");
            if (left < 0) yield return skill.Mistake("The chances of the kinds add up to more than 100.");
            if (value is { mGetProb: 0, mMoneyMultiply: <= 100 }) yield return skill.Mistake("It does nothing.");
        }
    }
}
