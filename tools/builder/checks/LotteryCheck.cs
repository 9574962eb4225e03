/*
 * Checks that a prize row can give something and that the draw still has prizes when cards no
 * longer count. Find tests each row through GivesSomething, which branches on the kind of prize
 * and asks HasPieces or HasCommon whether matching furniture or items exist. A last test over the
 * whole table adds up the rates of all prizes but cards.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCommonCategoryObjectData;
using static Mossbell.Game.CItemData;
using static Mossbell.Game.CLayoutObjectData;
using static Mossbell.Game.CLotteryPrizeListOffline;

namespace Mossbell.Builder;

public sealed class LotteryCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        var prizes = tables.Rows<SLotteryPrizeListOffline>();
        foreach (var prize in prizes)
        {
            if (prize.Value.mBallID != prize.Key) yield return prize.Mistake("A prize and its ball have the same number.");
            if (!GivesSomething(prize.Value, tables)) yield return prize.Mistake("There is nothing to win.");
        }
        // An empty table isn't reported; otherwise the rates of the other kinds must add up to at
        // least 1.
        if (prizes.Count > 0 && prizes.Where(static p => p.Value.mPrizeKind != CATEGORY_OBJECT.CARD).Sum(static p => p.Value.mRate) < 1)
            yield return tables.Mistake<SLotteryPrizeListOffline>("Once all cards are complete, there is nothing left to win.");
    }

    /// <summary>
    /// A furniture prize with its own id needs only a number; otherwise a series is drawn by rate,
    /// and one with rate 0 isn't looked at: with rates 100 and 0, the second series may be unset.
    /// </summary>
    static bool GivesSomething(SLotteryPrizeListOffline prize, Tables tables) => prize.mPrizeKind switch
    {
        CATEGORY_OBJECT.CARD => true,
        CATEGORY_OBJECT.ITEM => prize is { mPrizeItemID1: > 0, mNum1: > 0 } && (prize.mPrizeItemID2 < 0 || prize.mNum2 > 0 && prize.mPrizeItemRate1 + prize.mPrizeItemRate2 > 0),
        CATEGORY_OBJECT.FURNITURE when prize.mPrizeLayOutObjID >= 0 => prize.mNum1 > 0,
        CATEGORY_OBJECT.FURNITURE => prize.mPrizeItemRate1 + prize.mPrizeItemRate2 > 0
            && (prize.mPrizeItemRate1 == 0 || prize.mNum1 > 0 && HasPieces(prize.mPrizeLayOutObjSeriesID1, tables))
            && (prize.mPrizeItemRate2 == 0 || prize.mNum2 > 0 && HasPieces(prize.mPrizeLayOutObjSeriesID2, tables)),
        CATEGORY_OBJECT.COMMON_MATERIAL => prize.mNum1 > 0 && HasCommon(null, tables),
        > CATEGORY_OBJECT.COMMON_MATERIAL and < CATEGORY_OBJECT.MAX => prize.mNum1 > 0 && HasCommon(prize.mPrizeKind.ToString()["COMMON_".Length..], tables),
        _ => false,
    };

    static bool HasPieces(int series, Tables tables) => series >= 0 && tables.Rows<SLayoutObjectData>().Any(p => p.Value.mLayoutObjSeriesId == series);

    /// <summary>
    /// Only items of rank 0 count, and null takes any category. Categories are compared by name:
    /// the caller cuts COMMON_ off the prize kind, so renaming a member of either enum breaks the
    /// match.
    /// </summary>
    static bool HasCommon(string? category, Tables tables) =>
        tables.Rows<SItemData>().Any(i => i.Value.mItemRankId == 0 && (category is null || i.Value.mItemCategory.ToString() == category));
}
