/*
 * Checks affection in three independent passes: the levels, the rewards of the villagers and what
 * they give back for gifts. Levels and Rewards compare neighbours, the one by place in the list
 * and the other by the key before, while Gifts judges each row by itself. Tables without rows
 * yield nothing.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCharacterLovelityRewardData;

namespace Mossbell.Builder;

public sealed class AffectionCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) => [.. Levels(tables), .. Rewards(tables), .. Gifts(tables)];

    static IEnumerable<TextMistake> Levels(Tables tables)
    {
        var levels = tables.Rows<CCharacterLovelityData.SCharacterLovelityData>();
        for (int i = 0; i < levels.Count; i++)
        {
            var level = levels[i].Value;
            if (level.mLovelityNameID != levels[i].Key) yield return levels[i].Mistake("A level's name has the level's number.");
            if (level.mLovelityNeedExp < 1) yield return levels[i].Mistake("A level takes at least one point.");
            // Relies on the rows coming in the order of the levels. Equal chapters are fine: 2, 2,
            // 3 passes, while 2, 3, 2 is reported at the third row. The two chapter columns are
            // compared separately, and the first level has nothing before it.
            if (i > 0 && (level.mChapterId < levels[i - 1].Value.mChapterId || level.mChapterIdEn < levels[i - 1].Value.mChapterIdEn)) yield return levels[i].Mistake("A later chapter can't open an earlier level.");
        }
    }

    /// <summary>A villager's rewards end where the level no longer rises.</summary>
    static IEnumerable<TextMistake> Rewards(Tables tables)
    {
        // As a run of rewards goes on while the level rises, a new run must not begin higher than
        // the row before it. If row 9 has level 5, a character may begin at row 10 with level 1,
        // but with level 6 the run before would go on into it.
        foreach (var character in tables.Rows<CCharacterData.SCharacterData>())
            if (tables.Find<SCharacterLovelityRewardData>(character.Value.mLovelityRewardId) is { } first && tables.Find<SCharacterLovelityRewardData>(first.Key - 1) is { } before && before.Value.mLovelityTypeId < first.Value.mLovelityTypeId)
                yield return first.Mistake($"The rewards of the character {character.Key} begin here, but the row continues those before it.");
        // An item or a layout is enough, but the number must be at least 1 in either case.
        foreach (var reward in tables.Rows<SCharacterLovelityRewardData>())
            if (reward.Value is { mRewardItem: < 0, mRewardLayout: < 0 } or { mRewardNum: < 1 }) yield return reward.Mistake("It gives nothing.");
    }

    static IEnumerable<TextMistake> Gifts(Tables tables)
    {
        foreach (var gift in tables.Rows<CCharacterReturnGiftData.SCharacterReturnGiftData>())
        {
            if (gift.Value.ReturnKinds.Length == 0) yield return gift.Mistake("The villager must give something back.");
            if (gift.Value.mFavoriteItemId < 0 || gift.Value.FavoriteReturns.Any(static r => r.Item < 0 || r.Num < 1)) yield return gift.Mistake("It needs a favourite item and all three returns for it.");
            if (gift.Value is { mbirthdayReturnItem: < 0 } or { mbirthdayReturnItemNum: < 1 }) yield return gift.Mistake("It needs something for the birthday.");
        }
    }
}
