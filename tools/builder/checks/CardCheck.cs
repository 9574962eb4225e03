/*
 * Makes sure that the card lottery has something to begin with and that no card waits for itself.
 * A card is open from the start when its quest, its card to complete and its character are all
 * negative; a table without cards needs none.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCardCollectionData;

namespace Mossbell.Builder;

public sealed class CardCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        var cards = tables.Rows<SCardCollectionData>();
        if (cards.Count > 0 && !cards.Any(static c => c.Value is { mAddCardQuestId: < 0, mAddCardCompleteCardId: < 0, mAddCardCharacterId: < 0 }))
            yield return tables.Mistake<SCardCollectionData>("The lottery needs a card that is open from the start.");
        // The search starts anew from each card, so two cards that wait for each other are both
        // reported.
        foreach (var card in cards)
            if (tables.ComesBack<SCardCollectionData>(card.Key, static c => c.mAddCardCompleteCardId))
                yield return card.Mistake("It waits for itself to be complete.");
    }
}
