/*
 * Keeps the player's collected cards as a list in which a card is found by its id. CheckNewCard
 * matches that list to the card table and opens cards by quest, by another card or by character;
 * AddCardCollection then fills in parts and reports completion. Changed records are written back
 * to their place in the list.
 */
namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    public List<PlayerCardCollectionParameter> GetListCardCollectionParam() => mPlayerData.mListCardCollectionParam;
    /// <summary>
    /// Takes a position in the list, not a card id; one outside the list throws.
    /// </summary>
    public PlayerCardCollectionParameter GetCardCollectionParam(int index) => mPlayerData.mListCardCollectionParam[index];

    /// <summary>A card that the player doesn't know comes back closed and without parts.</summary>
    public PlayerCardCollectionParameter GetCardCollectionParamById(int card_id) =>
        FindCard(card_id) is >= 0 and var index ? mPlayerData.mListCardCollectionParam[index] : NewCard(card_id);

    public void SetCardCollectionParam(PlayerCardCollectionParameter param)
    {
        int index = FindCard(param.mCardId);
        if (index >= 0) mPlayerData.mListCardCollectionParam[index] = param;
        else mPlayerData.mListCardCollectionParam.Add(param);
    }

    /// <summary>
    /// Closed cards in the list count too, and an empty list gives true.
    /// </summary>
    public bool CheckCardListComplete() => mPlayerData.mListCardCollectionParam.TrueForAll(static card => card.mIsComplete);

    /// <summary>True when the card is complete with this part.</summary>
    public bool AddCardCollection(int card_id, int part_id)
    {
        int index = FindCard(card_id);
        // A card that isn't in the list gets no part; CheckNewCard has to add it first.
        if (index < 0) return false;
        var card = mPlayerData.mListCardCollectionParam[index];
        // The part must lie from 0 to below CARD_PARTS_NUM, the length that NewCard gives the
        // array.
        card.mIsHave[part_id] = true;
        card.CompleteCheck();
        mPlayerData.mListCardCollectionParam[index] = card;
        return card.mIsComplete;
    }

    /// <summary>Opens the cards whose conditions are met, and brings the collection in line with the table.</summary>
    public void CheckNewCard()
    {
        // Without the loaded table there is nothing to compare with, so no card may be dropped.
        if (CCardCollectionData.IsSetupEnd()) mPlayerData.mListCardCollectionParam.RemoveAll(static card => !CCardCollectionData.mCardCollectionDataStructDic!.ContainsKey(card.mCardId));
        foreach (var (id, row) in CCardCollectionData.mCardCollectionDataStructDic ?? [])
        {
            if (!ExistChapter(row.mChapterId, row.mChapterIdEn)) continue;
            bool isKnown = FindCard(id) >= 0;
            var card = GetCardCollectionParamById(id);
            // An open card stays open, even if its conditions no longer hold.
            if (card.mIsOpen) continue;
            // A negative id means that the condition isn't asked for; those that are must all
            // hold. The character must have a place in the town.
            card.mIsOpen = (row.mAddCardQuestId < 0 || HasReached(row.mAddCardQuestId, row.mAddCardQuestProgress))
                && (row.mAddCardCompleteCardId < 0 || GetCardCollectionParamById(row.mAddCardCompleteCardId).mIsComplete)
                && (row.mAddCardCharacterId < 0 || GetLocateParam(row.mAddCardCharacterId).mLocateNo != -1);
            // A card unknown so far is stored even while closed. A known one is touched only when
            // it opens, so it isn't marked as new on every check.
            if (isKnown && !card.mIsOpen) continue;
            card.mIsNew = true;
            SetCardCollectionParam(card);
        }
    }

    int FindCard(int card_id) => mPlayerData.mListCardCollectionParam.FindIndex(card => card.mCardId == card_id);

    static PlayerCardCollectionParameter NewCard(int card_id) => new() { mCardId = card_id, mIsHave = new bool[DefineCard.CARD_PARTS_NUM] };
}
