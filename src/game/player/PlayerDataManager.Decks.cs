/*
 * Reads and writes the decks, kept as a grid of spirit ids with a row for each deck, and works out
 * their cost and strength. Calls without a deck number use the selected deck. Ids become records
 * in GetArraySpiritDeckParameter, and SpiritFunctions calculates from those records and, for most
 * values, the player's level. Reading a deck by its number can also change and save the player's
 * data, so the totals can do that too.
 */
using static Mossbell.Game.DefineSpirit;

namespace Mossbell.Game;

/// <summary>The five decks of three spirits, of which one is in use.</summary>
public sealed partial class PlayerDataManager
{
    const string NoSuchSet = "装備精霊セットの参照範囲外です.", NotThreeSpirits = "精霊指定の配列の長さが不正です.";

    public int GetSelectedSpiritDeckIndex() => mPlayerData.mSelectedSpiritDeckIndex;
    /// <summary>
    /// The number isn't checked here. With one outside the decks, GetArraySpiritDeck throws, while
    /// the records come back as empty spirits.
    /// </summary>
    public void SetSelectedSpiritDeckIndex(int index) => mPlayerData.mSelectedSpiritDeckIndex = index;

    /// <summary>What the spirits of a deck may cost together.</summary>
    public int GetSpiritPower() => CPlayerLevelData.GetData(mPlayerData.mLevel).mCost;

    public int[] GetArraySpiritDeck() => GetArraySpiritDeck(mPlayerData.mSelectedSpiritDeckIndex);
    /// <summary>
    /// Builds a new array, so changes to it don't reach the deck; SetArraySpiritDeck writes them.
    /// </summary>
    public int[] GetArraySpiritDeck(int num) => [.. Enumerable.Range(0, SPIRIT_EQUIP_NUM).Select(place => mPlayerData.mArraySpiritDeck[num, place])];

    public void SetArraySpiritDeck(int num, int[] array_spirit)
    {
        // A shorter array leaves the remaining places as they were, and a longer one throws past
        // the last place.
        for (int place = 0; place < array_spirit.Length; place++) mPlayerData.mArraySpiritDeck[num, place] = array_spirit[place];
    }

    /// <summary>
    /// Logs the caller's complaint for a wrong number, so that callers only need to choose what to
    /// return instead.
    /// </summary>
    static bool IsDeckNumber(int num, string complaint)
    {
        if (num is >= 0 and < SPIRIT_ARRAY_NUM) return true;
        SystemLog.OutputLogError(complaint);
        return false;
    }

    static bool IsThree(int length)
    {
        if (length == SPIRIT_EQUIP_NUM) return true;
        SystemLog.OutputLogError(NotThreeSpirits);
        return false;
    }

    public PlayerSpiritParameter[] GetArraySpiritDeckParameter() => GetArraySpiritDeckParameter(mPlayerData.mSelectedSpiritDeckIndex);

    /// <summary>A spirit whose chapter is no longer part of the game leaves the deck, which saves.</summary>
    public PlayerSpiritParameter[] GetArraySpiritDeckParameter(int num)
    {
        if (!IsDeckNumber(num, NoSuchSet)) return [NoSpirit, NoSpirit, NoSpirit];
        var deck = GetArraySpiritDeck(num);
        for (int place = 0; place < deck.Length; place++)
        {
            // Empty places need no check, and spirits still in the game stay.
            if (deck[place] < 0 || IsSpiritInGame(deck[place])) continue;
            // Both the saved grid and the local copy are cleared. The records below are looked up
            // from the copy, and the spirit may still be in the player's stock.
            deck[place] = mPlayerData.mArraySpiritDeck[num, place] = -1;
            SavePlayerData();
        }
        return GetArraySpiritDeckParameter(deck);
    }

    /// <summary>The records of three spirits; -1 and those that the player doesn't have give the empty one.</summary>
    public PlayerSpiritParameter[] GetArraySpiritDeckParameter(int[] array_index)
    {
        // A wrong length is only logged; the result still has one record for each id given.
        IsThree(array_index.Length);
        return Array.ConvertAll(array_index, id => id >= 0 && FindSpirit(id) is >= 0 and var index ? mPlayerData.mListSpiritStock[index] : NoSpirit);
    }

    /// <summary>
    /// The search runs over records, so a spirit that stands in the deck but isn't in the player's
    /// stock isn't found.
    /// </summary>
    public bool IsArraySpiritEquipContains(int equip_num, int spirit_id) =>
        IsDeckNumber(equip_num, NoSuchSet) && Array.Exists(GetArraySpiritDeckParameter(equip_num), spirit => spirit.mSpiritId == spirit_id);

    // ---- what a deck costs and is worth ----

    public int GetSpiritDeckCost() => GetSpiritDeckCost(mPlayerData.mSelectedSpiritDeckIndex);
    /// <summary>
    /// The overloads lead from a deck number or ids to records, and then to SpiritFunctions. A
    /// wrong number or length gives -1, which callers must tell apart from a cost.
    /// </summary>
    public int GetSpiritDeckCost(int num) => IsDeckNumber(num, "精霊デッキ番号が参照範囲外です.") ? GetSpiritDeckCost(GetArraySpiritDeckParameter(num)) : -1;
    public int GetSpiritDeckCost(int[] array_index) => IsThree(array_index.Length) ? GetSpiritDeckCost(GetArraySpiritDeckParameter(array_index)) : -1;
    public int GetSpiritDeckCost(PlayerSpiritParameter[] array_spirit_param) => IsThree(array_spirit_param.Length) ? SpiritFunctions.GetSpiritDeckCost(array_spirit_param) : -1;

    /// <summary>
    /// These totals look up the selected deck anew on every call, so a change of deck or stock
    /// shows at once.
    /// </summary>
    public int GetTotalMaxHp() => SpiritFunctions.GetTotalHp(mPlayerData.mLevel, GetArraySpiritDeckParameter());
    public int GetTotalAttackPower() => SpiritFunctions.GetTotalAttackPower(mPlayerData.mLevel, GetArraySpiritDeckParameter());
    public int GetTotalDefencePower() => SpiritFunctions.GetTotalDefencePower(mPlayerData.mLevel, GetArraySpiritDeckParameter());
    public int GetTotalElementPower(CElementData.ELEMENT element) => SpiritFunctions.GetTotalElementPower(GetArraySpiritDeckParameter(), element);
    public int GetTotalBattlePoint() => SpiritFunctions.GetTotalBattlePoint(mPlayerData.mLevel, GetArraySpiritDeckParameter());
}
