using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

public sealed class CardCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        var cards = tables.Rows<CCardCollectionData.SCardCollectionData>();
        if (cards.Count > 0 && !cards.Any(static c => c.Value is { mAddCardQuestId: < 0, mAddCardCompleteCardId: < 0, mAddCardCharacterId: < 0 }))
            yield return tables.Mistake<CCardCollectionData.SCardCollectionData>("The lottery needs a card that is open from the start.");
        foreach (var card in cards)
            if (Chain.ComesBack(card.Key, id => tables.Find<CCardCollectionData.SCardCollectionData>(id) is { } at ? [at.Value.mAddCardCompleteCardId] : [])) yield return card.Mistake("It waits for itself to be complete.");
    }
}
