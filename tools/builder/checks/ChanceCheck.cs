using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>
/// Chances are percent. Where one of the candidates must come, what is left short of 100 would fall to the first one, and
/// where none may come, whatever stands beyond 100 would never come.
/// </summary>
public sealed class ChanceCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. OneComes<CItemGrowthData.SItemGrowthData>(tables, static r => r.DestItemRates),
        .. OneComes<CRecipeSpiritData.SRecipeSpiritData>(tables, static r => r.DestSpiritRates),
        .. OneComes<CMonsterGenerateData.SMonsterGenerateData>(tables, static r => r.MonsterProbs),
        .. OneComes<CFieldMiniGamePrizeItemGroupData.SFieldMiniGamePrizeItemGroupData>(tables, static r => r.PrizeItemRates),
        .. OneComes<CFieldMiniGamePrizeLayoutOBJGroupData.SFieldMiniGamePrizeLayoutOBJGroupData>(tables, static r => r.PrizeLayoutOBJRates),
        .. OneComes<CFieldMinigame01RemarkConditionEnum.SFieldMinigame01RemarkConditionEnum>(tables, static r => r.TextRates),
        .. OneComes<CFieldMinigame01RankOfflineEnum.SFieldMinigame01RankOfflineEnum>(tables, static r => r.TextRates),
        .. OneComes<CSanctuaryFarmMessageEnum.SSanctuaryFarmMessageEnum>(tables, static r => [r.mTextRate1, r.mTextRate2, r.mTextRate3]),
        .. OneComes<CSanctuaryMineMessageEnum.SSanctuaryMineMessageEnum>(tables, static r => [r.mTextRate1, r.mTextRate2, r.mTextRate3]),
        .. OneComes<CCharacterReturnGiftData.SCharacterReturnGiftData>(tables, static r => r.GiftItemRates),
        .. OneComes<CCharacterReturnGiftData.SCharacterReturnGiftData>(tables, static r => r.FavoriteReturnRates),
        .. OneMayCome<CMonsterItemData.SMonsterItemData>(tables, static r => r.DropItemRates),
        .. OneMayCome<CFieldTreeItemData.SFieldTreeItemData>(tables, static r => r.DropItemRates),
        .. OneMayCome<CFieldTreasureBoxData.SFieldTreasureBoxData>(tables, static r => r.TreasureItemProbs),
        .. OneMayCome<CFieldBgResourceData.SFieldBgResourceData>(tables, static r => [r.mFieldEffectProb01, r.mFieldEffectProb02, r.mFieldEffectProb03]),
    ];

    static IEnumerable<TextMistake> OneComes<TRecord>(Tables tables, Func<TRecord, int[]> chances) where TRecord : struct =>
        from row in tables.Rows<TRecord>() let sum = chances(row.Value).Sum() where sum != 100 select row.Mistake($"The chances add up to {sum}, not to 100.");

    static IEnumerable<TextMistake> OneMayCome<TRecord>(Tables tables, Func<TRecord, int[]> chances) where TRecord : struct =>
        from row in tables.Rows<TRecord>() let sum = chances(row.Value).Sum() where sum > 100 select row.Mistake($"The chances add up to {sum}, which is more than 100.");
}
