/*
 * Turns the player's state into a form that can be written and back again. Serialize copies the
 * decks, dictionaries and pair lists into plain lists, and DeSerialize fills the player from them.
 * SavePlayerData calls the first just before encrypting, and Read calls the second just after
 * decrypting. Two lists that belong together match by position, so entry 3 of the keys goes with
 * entry 3 of the values. A new dictionary needs its two lists here, a Split in Serialize and a
 * Join in DeSerialize, or it won't come back from these lists.
 */
namespace Mossbell.Game;

/// <summary>The state as it is written: dictionaries and tables are laid out in lists.</summary>
public sealed class PlayerDataSave
{
    /// <summary>
    /// The same object that was handed to Serialize, not a copy; DeSerialize changes and returns it
    /// too.
    /// </summary>
    public PlayerData mPlayerData = null!;
    /// <summary>Deck after deck, three places each.</summary>
    public List<int> mListSpiritDeck = [];
    /// <summary>
    /// From here on the lists go in pairs. They start empty, so a pair that a save doesn't mention
    /// is joined into an empty dictionary instead of failing.
    /// </summary>
    public List<int> mListLoveParamKey = [];
    public List<PlayerLoveParameter> mListLoveParamValue = [];
    public List<int> mListBuildingParamKey = [];
    public List<PlayerTownBuildingParameter> mListBuildingParamValue = [];
    /// <summary>
    /// The furniture dictionary is keyed by two numbers, so its key takes two lists and the three
    /// lists must have equal counts.
    /// </summary>
    public List<int> mListFurnitureParamKey1 = [], mListFurnitureParamKey2 = [];
    public List<PlayerFurnitureParameter> mListFurnitureParamValue = [];
    /// <summary>
    /// The layouts are marked JsonIgnore in the room's record, so they reach the save only through
    /// these lists.
    /// </summary>
    public List<int> mListFurnitureLayoutRoom1FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom1FValue = [];
    public List<int> mListFurnitureLayoutChipRoom1FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoom1FValue = [];
    public List<int> mListFurnitureLayoutRoom2FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoom2FValue = [];
    public List<int> mListFurnitureLayoutChipRoom2FKey = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoom2FValue = [];
    public List<int> mListFurnitureLayoutRoomB1Key = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutRoomB1Value = [];
    public List<int> mListFurnitureLayoutChipRoomB1Key = [];
    public List<PlayerFurnitureLayoutData> mListFurnitureLayoutChipRoomB1Value = [];
    public List<int> mListLandParamKey = [];
    public List<PlayerLandParameter> mListLandParamValue = [];
    public List<int> mListEventFieldParamKey = [];
    public List<PlayerEventFieldParameter> mListEventFieldParamValue = [];
    public List<int> mListStageParamKey = [];
    public List<PlayerFieldStageParameter> mListStageParamValue = [];
    public List<CTutorialData.TUTORIAL_TYPE> mListTutorialCompleteKey = [];
    public List<bool> mListTutorialCompleteValue = [];
    public List<int> mListQuestValueKey = [], mListQuestValueValue = [];
    public List<int> mListDisplayStartTimeFurnitureKey = [];
    public List<long> mListDisplayStartTimeFurnitureValue = [];
    public List<int> mListRecipeCookTimeLastKey = [];
    public List<long> mListRecipeCookTimeLastValue = [];
    /// <summary>
    /// No dictionary but a list of pairs: order and repeated pairs survive.
    /// </summary>
    public List<int> mListFavoriteFurniture1 = [], mListFavoriteFurniture2 = [];

    /// <summary>
    /// The lists are new, but records in them still share their inner lists with the running game,
    /// so write the result before the state changes again.
    /// </summary>
    public static PlayerDataSave Serialize(PlayerData player_data)
    {
        // Cast walks the table with the last index running fastest, which gives the deck after
        // deck order that DeSerialize counts on.
        var save = new PlayerDataSave { mPlayerData = player_data, mListSpiritDeck = [.. player_data.mArraySpiritDeck.Cast<int>()] };
        (save.mListLoveParamKey, save.mListLoveParamValue) = Split(player_data.mDictionaryLoveParam);
        (save.mListBuildingParamKey, save.mListBuildingParamValue) = Split(player_data.mDictionaryBuildingParam);
        (var furniture, save.mListFurnitureParamValue) = Split(player_data.mDictionaryFurnitureParam);
        (save.mListFurnitureParamKey1, save.mListFurnitureParamKey2) = Split(furniture);
        (save.mListFurnitureLayoutRoom1FKey, save.mListFurnitureLayoutRoom1FValue) = Split(player_data.mFurnitureLayoutRoom1F.mLayout);
        (save.mListFurnitureLayoutChipRoom1FKey, save.mListFurnitureLayoutChipRoom1FValue) = Split(player_data.mFurnitureLayoutRoom1F.mLayoutChip);
        (save.mListFurnitureLayoutRoom2FKey, save.mListFurnitureLayoutRoom2FValue) = Split(player_data.mFurnitureLayoutRoom2F.mLayout);
        (save.mListFurnitureLayoutChipRoom2FKey, save.mListFurnitureLayoutChipRoom2FValue) = Split(player_data.mFurnitureLayoutRoom2F.mLayoutChip);
        (save.mListFurnitureLayoutRoomB1Key, save.mListFurnitureLayoutRoomB1Value) = Split(player_data.mFurnitureLayoutRoomB1.mLayout);
        (save.mListFurnitureLayoutChipRoomB1Key, save.mListFurnitureLayoutChipRoomB1Value) = Split(player_data.mFurnitureLayoutRoomB1.mLayoutChip);
        (save.mListLandParamKey, save.mListLandParamValue) = Split(player_data.mDictionaryLandParam);
        (save.mListEventFieldParamKey, save.mListEventFieldParamValue) = Split(player_data.mDictionaryEventFieldParam);
        (save.mListStageParamKey, save.mListStageParamValue) = Split(player_data.mDictionaryStageParam);
        (save.mListTutorialCompleteKey, save.mListTutorialCompleteValue) = Split(player_data.mDictionaryTutorialComplete);
        (save.mListQuestValueKey, save.mListQuestValueValue) = Split(player_data.mDictionaryQuestValue);
        (save.mListDisplayStartTimeFurnitureKey, save.mListDisplayStartTimeFurnitureValue) = Split(player_data.mDictionaryDisplayStartTimeFurniture);
        (save.mListRecipeCookTimeLastKey, save.mListRecipeCookTimeLastValue) = Split(player_data.mDictionaryRecipeCookTimeLast);
        (save.mListFavoriteFurniture1, save.mListFavoriteFurniture2) = Split(player_data.mListFavoriteFurniture);
        return save;
    }

    /// <summary>
    /// Keys and Values of an unchanged dictionary run in the same order, which is what keeps the
    /// two lists matched.
    /// </summary>
    static (List<TKey>, List<TValue>) Split<TKey, TValue>(Dictionary<TKey, TValue> dictionary) where TKey : notnull => ([.. dictionary.Keys], [.. dictionary.Values]);
    /// <summary>
    /// Takes pairs apart by position: (5, 1) and (7, 0) become [5, 7] and [1, 0].
    /// </summary>
    static (List<int>, List<int>) Split(List<(int, int)> pairs) => (pairs.ConvertAll(static pair => pair.Item1), pairs.ConvertAll(static pair => pair.Item2));

    /// <exception cref="InvalidDataException">When lists that belong together don't fit.</exception>
    public PlayerData DeSerialize()
    {
        // A save without a player is refused here, before anything is filled in.
        var data = mPlayerData ?? throw new InvalidDataException("There is no player in it.");
        var deck = data.mArraySpiritDeck;
        // The table already in the player sets the expected size. Without this check a short list
        // would fail with an index error, which Read doesn't catch, and a long one would lose its
        // end unnoticed.
        if (mListSpiritDeck.Count != deck.Length) throw new InvalidDataException("The decks aren't whole.");
        // Division gives the deck and the remainder the place: with three places, entry 4 goes to
        // deck 1, place 1.
        for (int i = 0; i < deck.Length; i++) deck[i / DefineSpirit.SPIRIT_EQUIP_NUM, i % DefineSpirit.SPIRIT_EQUIP_NUM] = mListSpiritDeck[i];

        data.mDictionaryLoveParam = Join(mListLoveParamKey, mListLoveParamValue);
        data.mDictionaryBuildingParam = Join(mListBuildingParamKey, mListBuildingParamValue);
        // The inner Join rebuilds the number pairs and the outer one uses them as keys, so a wrong
        // count in any of the three lists is noticed.
        data.mDictionaryFurnitureParam = Join(Join(mListFurnitureParamKey1, mListFurnitureParamKey2, Pair), mListFurnitureParamValue);
        data.mFurnitureLayoutRoom1F.mLayout = Join(mListFurnitureLayoutRoom1FKey, mListFurnitureLayoutRoom1FValue);
        data.mFurnitureLayoutRoom1F.mLayoutChip = Join(mListFurnitureLayoutChipRoom1FKey, mListFurnitureLayoutChipRoom1FValue);
        data.mFurnitureLayoutRoom2F.mLayout = Join(mListFurnitureLayoutRoom2FKey, mListFurnitureLayoutRoom2FValue);
        data.mFurnitureLayoutRoom2F.mLayoutChip = Join(mListFurnitureLayoutChipRoom2FKey, mListFurnitureLayoutChipRoom2FValue);
        data.mFurnitureLayoutRoomB1.mLayout = Join(mListFurnitureLayoutRoomB1Key, mListFurnitureLayoutRoomB1Value);
        data.mFurnitureLayoutRoomB1.mLayoutChip = Join(mListFurnitureLayoutChipRoomB1Key, mListFurnitureLayoutChipRoomB1Value);
        data.mDictionaryLandParam = Join(mListLandParamKey, mListLandParamValue);
        data.mDictionaryEventFieldParam = Join(mListEventFieldParamKey, mListEventFieldParamValue);
        data.mDictionaryStageParam = Join(mListStageParamKey, mListStageParamValue);
        data.mDictionaryTutorialComplete = Join(mListTutorialCompleteKey, mListTutorialCompleteValue);
        data.mDictionaryQuestValue = Join(mListQuestValueKey, mListQuestValueValue);
        data.mDictionaryDisplayStartTimeFurniture = Join(mListDisplayStartTimeFurnitureKey, mListDisplayStartTimeFurnitureValue);
        data.mDictionaryRecipeCookTimeLast = Join(mListRecipeCookTimeLastKey, mListRecipeCookTimeLastValue);
        data.mListFavoriteFurniture = Join(mListFavoriteFurniture1, mListFavoriteFurniture2, Pair);
        // An event that was running when the game was saved isn't resumed: the quest goes back to
        // -1 and the progress to 10, while the trigger id stays as it was saved.
        data.mEventParam.Initialize();
        data.mReplayEventParam.Initialize();
        return data;
    }

    /// <summary>
    /// A named method so that Join can take it as its last argument for both furniture keys and
    /// favorites.
    /// </summary>
    static (int, int) Pair(int first, int second) => (first, second);

    /// <summary>
    /// A key that occurs twice makes the Dictionary constructor throw an ArgumentException, which
    /// Read treats as an unreadable save.
    /// </summary>
    static Dictionary<TKey, TValue> Join<TKey, TValue>(List<TKey> keys, List<TValue> values) where TKey : notnull => new(Join(keys, values, KeyValuePair.Create));

    /// <summary>
    /// Zip stops at the end of the shorter list, so the counts are compared first; otherwise 5 keys
    /// with 4 values would quietly lose an entry.
    /// </summary>
    static List<TPair> Join<TFirst, TSecond, TPair>(List<TFirst> firsts, List<TSecond> seconds, Func<TFirst, TSecond, TPair> pair) =>
        firsts.Count == seconds.Count ? [.. firsts.Zip(seconds, pair)] : throw new InvalidDataException($"{firsts.Count} keys have {seconds.Count} values.");
}
