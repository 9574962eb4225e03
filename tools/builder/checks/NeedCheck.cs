/*
 * Runs one generic check over the lists of needed items of four tables, each handed in with a
 * function that takes the list from a row.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>What recipes, buildings, furniture and evolutions ask for: each thing once, and at least one of it.</summary>
public sealed class NeedCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. Find<CRecipeData.SRecipeData>(tables, static r => r.Materials),
        .. Find<CTownBuildingData.STownBuildingData>(tables, static r => r.Materials),
        .. Find<CLayoutObjectData.SLayoutObjectData>(tables, static r => r.Materials),
        .. Find<CSpiritData.SSpiritData>(tables, static r => r.EvoMaterials),
    ];

    /// <summary>
    /// Needs are grouped by item, so one item gives one mistake: asked for twice with the number 0,
    /// it is reported only as doubled.
    /// </summary>
    static IEnumerable<TextMistake> Find<TRecord>(Tables tables, Func<TRecord, Need[]> needs) where TRecord : struct =>
        from row in tables.Rows<TRecord>()
        from item in needs(row.Value).GroupBy(static n => n.ItemId)
        where item.Count() > 1 || item.First().Num < 1
        select row.Mistake(item.Count() > 1 ? $"It asks for the item {item.Key} twice." : $"It asks for the item {item.Key}, but for none of it.");
}
