/*
 * Adds up the chances in each row of the tables that draw one of several candidates, and reports
 * sums that don't fit the kind of draw. Find pairs each table with a rule and with the columns
 * that hold its chances. OneComes demands exactly 100, OneMayCome allows anything up to 100. A
 * further table needs a line in Find under the rule that suits its draw.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCharacterReturnGiftData;
using static Mossbell.Game.CFieldBgResourceData;
using static Mossbell.Game.CFieldMiniGamePrizeItemGroupData;
using static Mossbell.Game.CFieldMiniGamePrizeLayoutOBJGroupData;
using static Mossbell.Game.CFieldMinigame01RankOfflineEnum;
using static Mossbell.Game.CFieldMinigame01RemarkConditionEnum;
using static Mossbell.Game.CFieldTreasureBoxData;
using static Mossbell.Game.CFieldTreeItemData;
using static Mossbell.Game.CItemGrowthData;
using static Mossbell.Game.CMonsterGenerateData;
using static Mossbell.Game.CMonsterItemData;
using static Mossbell.Game.CRecipeSpiritData;
using static Mossbell.Game.CSanctuaryFarmMessageEnum;
using static Mossbell.Game.CSanctuaryMineMessageEnum;

namespace Mossbell.Builder;

/// <summary>
/// Chances are percent. Where one of the candidates must come, what is left short of 100 would fall to the first one, and
/// where none may come, whatever stands beyond 100 would never come.
/// </summary>
public sealed class ChanceCheck : Check
{
    /// <summary>
    /// SCharacterReturnGiftData stands here twice because it has two draws, and each must reach 100
    /// by itself. Added together, 90 and 110 would hide each other. Where a record has its chances
    /// in single columns, the lambda gathers them into an array.
    /// </summary>
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. OneComes<SItemGrowthData>(tables, static r => r.DestItemRates),
        .. OneComes<SRecipeSpiritData>(tables, static r => r.DestSpiritRates),
        .. OneComes<SMonsterGenerateData>(tables, static r => r.MonsterProbs),
        .. OneComes<SFieldMiniGamePrizeItemGroupData>(tables, static r => r.PrizeItemRates),
        .. OneComes<SFieldMiniGamePrizeLayoutOBJGroupData>(tables, static r => r.PrizeLayoutOBJRates),
        .. OneComes<SFieldMinigame01RemarkConditionEnum>(tables, static r => r.TextRates),
        .. OneComes<SFieldMinigame01RankOfflineEnum>(tables, static r => r.TextRates),
        .. OneComes<SSanctuaryFarmMessageEnum>(tables, static r => [r.mTextRate1, r.mTextRate2, r.mTextRate3]),
        .. OneComes<SSanctuaryMineMessageEnum>(tables, static r => [r.mTextRate1, r.mTextRate2, r.mTextRate3]),
        .. OneComes<SCharacterReturnGiftData>(tables, static r => r.GiftItemRates),
        .. OneComes<SCharacterReturnGiftData>(tables, static r => r.FavoriteReturnRates),
        .. OneMayCome<SMonsterItemData>(tables, static r => r.DropItemRates),
        .. OneMayCome<SFieldTreeItemData>(tables, static r => r.DropItemRates),
        .. OneMayCome<SFieldTreasureBoxData>(tables, static r => r.TreasureItemProbs),
        .. OneMayCome<SFieldBgResourceData>(tables, static r => [r.mFieldEffectProb01, r.mFieldEffectProb02, r.mFieldEffectProb03]),
    ];

    /// <summary>
    /// Chances of 50, 30 and 20 pass, while 50, 30 and 10 are reported with the sum 90. A row
    /// without any chance adds up to 0 and is reported too, since one candidate must come.
    /// </summary>
    static IEnumerable<TextMistake> OneComes<TRecord>(Tables tables, Func<TRecord, int[]> chances) where TRecord : struct =>
        from row in tables.Rows<TRecord>() let sum = chances(row.Value).Sum() where sum != 100 select row.Mistake($"The chances add up to {sum}, not to 100.");

    /// <summary>
    /// What is left short of 100 is the chance that nothing comes: 30 and 20 leave 50 for nothing,
    /// and a sum of 0 is allowed. Chances of 70 and 40 are reported with 110.
    /// </summary>
    static IEnumerable<TextMistake> OneMayCome<TRecord>(Tables tables, Func<TRecord, int[]> chances) where TRecord : struct =>
        from row in tables.Rows<TRecord>() let sum = chances(row.Value).Sum() where sum > 100 select row.Mistake($"The chances add up to {sum}, which is more than 100.");
}
