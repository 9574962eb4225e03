/*
 * Works out what a deck of three is worth: cost, hit points, attack, defence, element power and
 * battle point, and which link its spirits form. Each WithoutLink method checks the length with
 * IsDeck and adds up the single spirits through Sum; its counterpart with the link hands that
 * result to Link, which scales it by a percentage from the link's passive skill. A deck of the
 * wrong length is logged and gives -1, or null from GetLinkFlags. Nothing is kept between calls,
 * so each linked total looks the link up afresh.
 */
using static Mossbell.Game.CElementData;

namespace Mossbell.Game;

/// <summary>A deck: two spirits that attack, one that supports. An empty place has an id below 0.</summary>
public static partial class SpiritFunctions
{
    /// <summary>
    /// Only the length is tested, not the entries, so a deck with empty places passes. Callers must
    /// turn false into their own failure value before they index or slice the array.
    /// </summary>
    static bool IsDeck(PlayerSpiritParameter[] array_spirit_param, string complaint = "精霊パラメータ配列の長さが不正です.")
    {
        if (array_spirit_param.Length == DefineSpirit.SPIRIT_EQUIP_NUM) return true;
        SystemLog.OutputLogError(complaint);
        return false;
    }

    /// <summary>
    /// Empty places are skipped before value is called, so no row is looked up for an id below 0; a
    /// deck of empty places sums to 0.
    /// </summary>
    static int Sum(ReadOnlySpan<PlayerSpiritParameter> spirits, Func<int, int, int> value)
    {
        int sum = 0;
        foreach (var spirit in spirits) if (spirit.mSpiritId >= 0) sum += value(spirit.mSpiritId, spirit.mLevel);
        return sum;
    }

    public static int GetSpiritDeckCost(PlayerSpiritParameter[] array_spirit_param) =>
        IsDeck(array_spirit_param) ? Sum(array_spirit_param, static (id, _) => CSpiritData.GetData(id).mCost) : -1;

    // ---- without a link ----

    public static int GetTotalHpWithoutLink(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        IsDeck(array_spirit_param) ? CPlayerLevelData.GetData(player_level).mHp + Sum(array_spirit_param, GetSpiritHp) : -1;

    /// <summary>
    /// Only places 0 and 1, the attackers, add to the player's own attack; the supporter's attack
    /// doesn't count.
    /// </summary>
    public static int GetTotalAttackPowerWithoutLink(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        IsDeck(array_spirit_param) ? CPlayerLevelData.GetData(player_level).mAtk + Sum(array_spirit_param.AsSpan(0, 2), GetSpiritAttackPower) : -1;

    /// <summary>
    /// Only the supporter in place 2 adds to the player's own defence, so the order of the array
    /// changes the result.
    /// </summary>
    public static int GetTotalDefencePowerWithoutLink(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        IsDeck(array_spirit_param) ? CPlayerLevelData.GetData(player_level).mDef + Sum(array_spirit_param.AsSpan(2), GetSpiritDefencePower) : -1;

    /// <summary>
    /// All three places count here, and the player's level adds nothing.
    /// </summary>
    public static int GetTotalElementPowerWithoutLink(PlayerSpiritParameter[] array_spirit_param, ELEMENT element) =>
        IsDeck(array_spirit_param) ? Sum(array_spirit_param, (id, level) => ElementPower(id, level, element)) : -1;

    /// <summary>
    /// The main element is tested first, so a spirit with the same element in both columns gives
    /// its main power only. An element that it has in neither gives 0.
    /// </summary>
    static int ElementPower(int spirit_id, int level, ELEMENT element)
    {
        var spirit = CSpiritData.GetData(spirit_id);
        return element == spirit.mElementMain ? GetSpiritElementPowerMain(spirit_id, level)
            : element == spirit.mElementSub ? GetSpiritElementPowerSub(spirit_id, level) : 0;
    }

    // ---- with the link that they form ----

    public static int GetTotalHp(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        Link(GetTotalHpWithoutLink(player_level, array_spirit_param), array_spirit_param, static skill => skill.mHitPointCoefficient);

    public static int GetTotalAttackPower(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        Link(GetTotalAttackPowerWithoutLink(player_level, array_spirit_param), array_spirit_param, static skill => skill.mAttackPowerCoefficient);

    public static int GetTotalDefencePower(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        Link(GetTotalDefencePowerWithoutLink(player_level, array_spirit_param), array_spirit_param, static skill => skill.mDefencePowerCoefficient);

    public static int GetTotalElementPower(PlayerSpiritParameter[] array_spirit_param, ELEMENT element) =>
        Link(GetTotalElementPowerWithoutLink(array_spirit_param, element), array_spirit_param, skill => element switch
        {
            ELEMENT.FIRE => skill.mFirePowerCoefficient,
            ELEMENT.WATER => skill.mWaterPowerCoefficient,
            ELEMENT.WIND => skill.mWindPowerCoefficient,
            ELEMENT.LIGHT => skill.mLightPowerCoefficient,
            ELEMENT.DARK => skill.mDarkPowerCoefficient,
            _ => 100,
        });

    /// <summary>
    /// Without a link the total passes through unchanged, which also carries the -1 of a bad deck
    /// out, since GetSpiritLinkId gives -1 for it too. Otherwise 100 percent is neutral and the
    /// fraction is cut off: 1001 at 110 percent is 1101.1 and becomes 1101.
    /// </summary>
    static int Link(int total, PlayerSpiritParameter[] spirits, Func<CPassiveSkillData.SPassiveSkillData, int> percent)
    {
        int link = GetSpiritLinkId(spirits);
        return link < 0 ? total : (int)((float)total * percent(CPassiveSkillData.GetData(CSpiritLinkData.GetData(link).mPassiveSkill)) / 100);
    }

    public static int GetTotalBattlePoint(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        // Checked here first, so that the -1 results of the single totals are never added together
        // as if they were points.
        if (!IsDeck(array_spirit_param, "精霊指定の配列の長さが不正です.")) return -1;
        int sum = GetTotalHp(player_level, array_spirit_param)
            + GetTotalAttackPower(player_level, array_spirit_param) + GetTotalDefencePower(player_level, array_spirit_param);
        // Steps through the enum by value, so every element to be counted has to lie between FIRE
        // and DARK. Each total is already cut to a whole number before it is added.
        for (var element = ELEMENT.FIRE; element <= ELEMENT.DARK; element++) sum += GetTotalElementPower(array_spirit_param, element);
        return sum;
    }

    // ---- links ----

    /// <summary>The first link whose members are all in the deck; -1 when there is none.</summary>
    public static int GetSpiritLinkId(PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        var deck = FirstForms(array_spirit_param);
        // The first two members are required and the third is optional. The tests for 1 or more
        // keep an unused member of -1 from matching an empty place of the deck, which is also
        // below 0. If several links fit, the order of the table decides.
        foreach (var (id, link) in CSpiritLinkData.mSpiritLinkDataStructDic ?? [])
            if (link.mLinkSpiritId1 >= 1 && deck.Contains(link.mLinkSpiritId1) && link.mLinkSpiritId2 >= 1 && deck.Contains(link.mLinkSpiritId2)
                && (link.mLinkSpiritId3 < 1 || deck.Contains(link.mLinkSpiritId3))) return id;
        return -1;
    }

    /// <summary>The first link to which the spirit belongs; -1 when there is none.</summary>
    public static int GetSpiritLinkId(int spirit_id)
    {
        int first = GetFirstForm(spirit_id);
        foreach (var (id, link) in CSpiritLinkData.mSpiritLinkDataStructDic ?? []) if (link.LinkSpiritIds.Contains(first)) return id;
        return -1;
    }

    /// <summary>Which places of the deck take part in the link. Of two spirits of a kind it is the first.</summary>
    public static bool[]? GetLinkFlags(int link_id, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return null;
        var deck = FirstForms(array_spirit_param);
        var members = CSpiritLinkData.GetData(link_id).LinkSpiritIds;
        // A place counts when its first form is a member and doesn't occur earlier in the deck.
        // First forms 7, 7, 9 with members 7 and 9 give true, false, true.
        return [.. deck.Select((id, place) => id >= 0 && members.Contains(id) && Array.IndexOf(deck, id) == place)];
    }

    /// <summary>
    /// Links are compared by first form, so an evolved spirit still fits the link of the form it
    /// came from. Empty places keep their id below 0.
    /// </summary>
    static int[] FirstForms(PlayerSpiritParameter[] spirits) => Array.ConvertAll(spirits, static spirit => GetFirstForm(spirit.mSpiritId));
}
