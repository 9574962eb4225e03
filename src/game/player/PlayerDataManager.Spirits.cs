/*
 * Manages the spirits the player owns: getting them, raising their levels and skills, evolving
 * them and noting their talks. The stock is a list searched by spirit id, and growth methods fetch
 * a record, change it and put it back with SetSpiritParameter. A spirit that isn't owned is
 * represented by a record with a negative id, which those methods test before they go on.
 * Evolution changes the id itself, so it must also update the decks, which refer to spirits by id.
 */
namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    const string NoSuchSpirit = "指定の精霊が存在しません.";

    public List<PlayerSpiritParameter> GetListSpiritStock() => mPlayerData.mListSpiritStock;
    /// <summary>
    /// Can be lower than the length of the stock, since spirits without a data row or with a
    /// chapter outside the game aren't counted.
    /// </summary>
    public int GetSpiritStockNum() => mPlayerData.mListSpiritStock.Count(static spirit => IsSpiritInGame(spirit.mSpiritId));
    public bool CheckSpiritHave(int spirit_id) => FindSpirit(spirit_id) >= 0;

    int FindSpirit(int spirit_id) => mPlayerData.mListSpiritStock.FindIndex(spirit => spirit.mSpiritId == spirit_id);

    static bool IsSpiritInGame(int spirit_id) =>
        CSpiritData.mSpiritDataStructDic?.TryGetValue(spirit_id, out var row) == true && ExistChapter(row.mChapterId, row.mChapterIdEn);

    /// <summary>A new spirit gives -1. Of those that the player has already, in whatever form, it is an item to give in their place.</summary>
    public int AddSpiritStock(int spirit_id)
    {
        // Compares with the first form of each owned spirit. If 3 evolved into 4 and the player
        // owns 4, adding 3 counts as known.
        bool isKnown = mPlayerData.mListSpiritStock.Exists(spirit => SpiritFunctions.GetFirstForm(spirit.mSpiritId) == spirit_id);
        // Just returns the item's id; the caller has to hand the item over.
        if (isKnown) return CSpiritData.GetData(spirit_id).mRuneExpItemId;

        mPlayerData.mListSpiritStock.Add(new() { mSpiritId = spirit_id, mLevel = 1, mSkillLevel = 1, mTimeGet = TimeSupervision.GetUnixTime() });
        AddOnce(mPlayerData.mListDiscoveredSpirit, spirit_id);
        return -1;
    }

    public PlayerSpiritParameter GetSpiritParameter(int spirit_id)
    {
        if (FindSpirit(spirit_id) is >= 0 and var index) return mPlayerData.mListSpiritStock[index];
        SystemLog.OutputLogError(NoSuchSpirit);
        return NoSpirit;
    }

    /// <summary>
    /// Built anew for each request, so a caller may change it freely. Callers recognise it by
    /// mSpiritId below zero.
    /// </summary>
    static PlayerSpiritParameter NoSpirit
    {
        get
        {
            var none = new PlayerSpiritParameter();
            none.Initialize();
            return none;
        }
    }

    /// <summary>The new record may have another id, as after an evolution.</summary>
    public void SetSpiritParameter(PlayerSpiritParameter spirit_param, int spirit_id)
    {
        if (FindSpirit(spirit_id) is >= 0 and var index) mPlayerData.mListSpiritStock[index] = spirit_param;
        else SystemLog.OutputLogError(NoSuchSpirit);
    }

    // ---- growth ----

    /// <summary>False for a spirit that the player doesn't have or the game no longer knows.</summary>
    bool CanGrow(int spirit_id, out PlayerSpiritParameter spirit, out int max)
    {
        spirit = GetSpiritParameter(spirit_id);
        // The -1 avoids asking for the maximum level of a spirit that isn't owned, and makes the
        // test below fail.
        max = spirit.mSpiritId < 0 ? -1 : SpiritFunctions.GetSpiritLevelMax(spirit_id);
        return max > 0;
    }

    public void SetSpiritLevel(int spirit_id, int level)
    {
        if (!CanGrow(spirit_id, out var spirit, out int max)) return;
        // Experience counts from the start of the current level, so it is reset together with the
        // level.
        spirit.mLevel = Math.Clamp(level, 1, max);
        spirit.mExp = 0;
        SetSpiritParameter(spirit, spirit_id);
    }

    public void SetSpiritSkillLevel(int spirit_id, int skill_level)
    {
        var spirit = GetSpiritParameter(spirit_id);
        if (spirit.mSpiritId < 0) return;
        spirit.mSkillLevel = Math.Clamp(skill_level, 1, DefineSpirit.SPIRIT_SKILL_LEVEL_MAX);
        spirit.mSkillExp = 0;
        SetSpiritParameter(spirit, spirit_id);
    }

    public void IncreaseSpiritExp(int spirit_id, int exp)
    {
        if (!CanGrow(spirit_id, out var spirit, out int max)) return;
        spirit.mExp += exp;
        // One gain can bring several levels. With 50 exp at level 3, a gain of 200 and steps of
        // 100 and 120, the spirit reaches level 5 with 30 left. A step of zero or less ends the
        // loop, which would otherwise go on without using up exp.
        while (spirit.mLevel < max && SpiritFunctions.GetSpiritNextExp(spirit_id, spirit.mLevel) is > 0 and var next && spirit.mExp >= next)
        {
            spirit.mExp -= next;
            spirit.mLevel++;
        }
        // Experience beyond the last level is dropped.
        if (spirit.mLevel >= max) (spirit.mLevel, spirit.mExp) = (max, 0);
        SetSpiritParameter(spirit, spirit_id);
    }

    public void IncreaseSpiritSkillExp(int spirit_id, int skill_exp)
    {
        var spirit = GetSpiritParameter(spirit_id);
        if (spirit.mSpiritId < 0) return;
        // Each skill level costs the same, so a division replaces the loop. If the gauge were 100,
        // 70 plus 250 would give three levels and leave 20.
        int total = spirit.mSkillExp + skill_exp;
        spirit.mSkillLevel += total / DefineSpirit.SPIRIT_SKILL_GAUGE_MAX;
        spirit.mSkillExp = total % DefineSpirit.SPIRIT_SKILL_GAUGE_MAX;
        if (spirit.mSkillLevel >= DefineSpirit.SPIRIT_SKILL_LEVEL_MAX) (spirit.mSkillLevel, spirit.mSkillExp) = (DefineSpirit.SPIRIT_SKILL_LEVEL_MAX, 0);
        SetSpiritParameter(spirit, spirit_id);
    }

    /// <summary>The spirit keeps its places in stock and decks.</summary>
    public void EvolutionSpirit(int spirit_id)
    {
        if (!CanGrow(spirit_id, out var spirit, out int max)) return;
        int next = CSpiritData.GetData(spirit_id).mEvoAfterSpiritId;
        if (next < 1)
        {
            SystemLog.OutputLogError("進化先の存在しない精霊を進化させようとしました.");
            return;
        }
        spirit.mSpiritId = next;
        // The new form carries on above the old form's maximum, whatever level the spirit had: a
        // maximum of 20 gives 21.
        spirit.mLevel = max + 1;
        // Searches by the old id, which the stock still holds at this point.
        SetSpiritParameter(spirit, spirit_id);

        for (int deck = 0; deck < DefineSpirit.SPIRIT_ARRAY_NUM; deck++)
            for (int place = 0; place < DefineSpirit.SPIRIT_EQUIP_NUM; place++)
                if (mPlayerData.mArraySpiritDeck[deck, place] == spirit_id) mPlayerData.mArraySpiritDeck[deck, place] = next;
        AddOnce(mPlayerData.mListDiscoveredSpirit, next);
    }

    /// <summary>The owned spirit that is this one or a later form of it, or -1.</summary>
    public int CheckEvolutionAfterSpiritHave(int spirit_id)
    {
        // Walks back from each owned spirit through its earlier forms. If 5 came from 4 and 4 from
        // 3, owning 5 answers a question about 3 with 5, while a question about 6 gives -1.
        foreach (var spirit in mPlayerData.mListSpiritStock)
            for (int form = spirit.mSpiritId; form >= 1; form = CSpiritData.GetData(form).mEvoBeforeSpiritId)
                if (form == spirit_id) return spirit.mSpiritId;
        return -1;
    }

    // ---- talks ----

    public bool IsSpiritTalkChecked(int spirit_talk_id) => mPlayerData.mListSpiritTalkChecked.Contains(spirit_talk_id);
    public void AddSpiritTalkChecked(int spirit_talk_id) => AddOnce(mPlayerData.mListSpiritTalkChecked, spirit_talk_id);
}
