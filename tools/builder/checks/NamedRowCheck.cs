using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>The rows that code names by their number.</summary>
public sealed class NamedRowCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. Missing<CItemData.SItemData>(tables, "the lottery's ticket", 605001),
        .. Missing<CRecipeData.SRecipeData>(tables, "made in the shrine's guide", 0, 1, 2),
        .. Missing<CSpiritData.SSpiritData>(tables, "called in the shrine's guide", 2010151, 3010321),
        .. Missing<CLayoutObjectData.SLayoutObjectData>(tables, "the papers of a new room", 101, 102),
        .. Missing<CFieldStageData.SFieldStageData>(tables, "a board that guides the player", 1011, 1021),
    ];

    static IEnumerable<TextMistake> Missing<TRecord>(Tables tables, string what, params int[] keys) where TRecord : struct =>
        from key in keys where tables.Has<TRecord>() && tables.Find<TRecord>(key) is null select tables.Mistake<TRecord>($"The row {key}, {what}, is missing.");
}
