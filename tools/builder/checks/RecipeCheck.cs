/*
 * Follows recipe 0 to its spirit row and reports that row when the growth time is above 30
 * minutes.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CRecipeData;
using static Mossbell.Game.CRecipeSpiritData;

namespace Mossbell.Builder;

/// <summary>The shrine's guide makes recipe 0 and finishes it with a single time item.</summary>
public sealed class RecipeCheck : Check
{
    const int minutesOfTimeItem = 30;

    /// <summary>
    /// Without a recipe 0, or when its spirit id finds no row, nothing is reported. A growth time
    /// of 30 passes, 31 doesn't.
    /// </summary>
    public override IEnumerable<TextMistake> Find(Tables tables) =>
        from recipe in tables.Rows<SRecipeData>() where recipe.Key == 0
        let spirit = tables.Find<SRecipeSpiritData>(recipe.Value.mRecipeSpiritId)
        where spirit is not null && spirit.Value.mGrowthTime > minutesOfTimeItem
        select spirit.Mistake($"The player's first recipe must be ready within {minutesOfTimeItem} minutes.");
}
