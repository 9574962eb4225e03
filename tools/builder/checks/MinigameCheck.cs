/*
 * Checks the order of the score bands as they stand in the table, from the first row to the last.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CFieldMinigame01RankOfflineEnum;

namespace Mossbell.Builder;

/// <summary>A score takes the first band that fits, so the order of the rows decides.</summary>
public sealed class MinigameCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        var bands = tables.Rows<SFieldMinigame01RankOfflineEnum>();
        if (bands.Count == 0) yield break;
        if (bands[0].Key != 0) yield return bands[0].Mistake("The band for a run without a record stands first.");
        // Starts at 2 because the first row stands outside the descending order; equal starts are
        // reported too, so 500 after 500 fails.
        for (int i = 2; i < bands.Count; i++)
            if (bands[i].Value.mSTART_POINT >= bands[i - 1].Value.mSTART_POINT)
                yield return bands[i].Mistake("The bands stand from the highest to the lowest.");
        if (bands[^1].Value.mSTART_POINT > 0) yield return bands[^1].Mistake("The last band begins at 0, so that every score has one.");
    }
}
