/*
 * Reckons with averages from the game's tables, without chance, how a player fares. Visit adds the
 * gold and experience of one board and raises the levels of player and spirits; the fight methods
 * then use these levels to tell how many hits fell a monster or the player. The static methods
 * answer what a board or land holds and is worth, and need no traveller. The tables must be set up
 * before any of this is called.
 */
using Mossbell.Game;
using static Mossbell.Game.CFieldStageData;
using static Mossbell.Game.CMonsterData;

namespace Mossbell.Tests;

/// <summary>A player in numbers: what boards give them, and how a fight goes on an average day.</summary>
sealed class Traveller
{
    /// <summary>
    /// Used by Visit to estimate the harvest during one board; the growth time is thereby counted
    /// in minutes.
    /// </summary>
    const int MinutesOnBoard = 5, Hills = 3;
    /// <summary>What happens on a board, by its difficulty.</summary>
    static readonly (int Monsters, int Trees, int Finds)[] visits = [(3, 4, 3), (4, 3, 3), (6, 2, 3)];

    /// <summary>
    /// What is left towards the next level; levels already reached have been paid from it.
    /// </summary>
    int exp;

    public int Level { get; private set; } = 1;
    public int Gold { get; private set; }
    /// <summary>Those of the shrine's guide: fire and wind attack, water helps.</summary>
    public PlayerSpiritParameter[] Spirits { get; private init; } = [Spirit(1010011), Spirit(3010321), Spirit(2010151)];

    static PlayerSpiritParameter Spirit(int id) => new() { mSpiritId = id, mLevel = 1, mSkillLevel = 1 };

    /// <summary>
    /// The copy gets an array of its own and takes exp along, so it reaches its next level after
    /// the same gain.
    /// </summary>
    public Traveller Copy() => new() { exp = exp, Level = Level, Gold = Gold, Spirits = [.. Spirits] };

    // ---- boards ----

    /// <summary>In the order in which they open.</summary>
    public static IEnumerable<SFieldStageData> StagesOf(int land) => CFieldStageData.mFieldStageDataStructDic!.Values.Where(s => LandOf(s) == land).OrderBy(static s => s.mDifficulty);
    /// <summary>
    /// Slots without a stage hold negative ids and are skipped before the lookup.
    /// </summary>
    public static IEnumerable<SMonsterData> MonstersOf(int land) => CMonsterData.mMonsterDataStructDic!.Values.Where(m => m.StageIds.Any(s => s >= 0 && LandOf(CFieldStageData.GetData(s)) == land));

    static int LandOf(SFieldStageData stage) => CFieldData.GetData(stage.mParentFieldId).mParentLandId;
    static IEnumerable<SMonsterData> MonstersOn(SFieldStageData stage) => CMonsterData.mMonsterDataStructDic!.Values.Where(m => m.StageIds.Contains(stage.mFIELD_STAGE_ID));
    /// <summary>
    /// The land is in the hundreds and thousands of the id: 10203 / 100 is 102, and 102 % 100 gives
    /// land 2.
    /// </summary>
    static IEnumerable<CFieldTreeData.SFieldTreeData> TreesOf(int land) => CFieldTreeData.mFieldTreeDataStructDic!.Values.Where(t => t.mTREE_ID / 100 % 100 == land);
    static IEnumerable<CFieldTreasureBoxData.SFieldTreasureBoxData> BoxesOf(int land) => CFieldTreasureBoxData.mFieldTreasureBoxDataStructDic!.Values.Where(t => t.mTREASURE_BOX_ID / 100 % 100 == land);

    public void Visit(SFieldStageData stage)
    {
        // The difficulty is the index into visits, so it must be 0, 1 or 2.
        var (monsters, _, _) = visits[(int)stage.mDifficulty];
        // Average throws on an empty sequence, so a stage needs at least one monster.
        int gained = stage.mExp + (int)(monsters * MonstersOn(stage).Average(static m => m.mExp));
        Gold += GoldFrom(stage);

        // Each level takes its mNext and the rest carries over: with 35 exp and needs of 10 and
        // then 20, two levels are gained and 5 remain.
        exp += gained;
        while (exp >= CPlayerLevelData.GetData(Level).mNext) exp -= CPlayerLevelData.GetData(Level++).mNext;

        // Meanwhile potatoes grow at home, and each spirit has its share.
        var bud = CItemGrowthData.GetData(CItemData.GetData(CItemDefine.GetData(CItemDefine.ITEM_ENUM.TUTORIAL_FARM_001).mItemId).mItemGrowthId);
        // Multiplied first and divided last, to lose little in whole numbers: 20 exp a potato and
        // a growth time of 10 give 20 * 3 * 5 / 10 = 30.
        int potatoes = CItemData.GetData(bud.mDestItemId1).mSpiritPowerUpExp * Hills * MinutesOnBoard / bud.mGrowthTime;
        // With 100 gained and 30 from potatoes each of three spirits gets 43; the remainder is
        // dropped.
        for (int i = 0; i < Spirits.Length; i++) Grow(ref Spirits[i], (gained + potatoes) / Spirits.Length);
    }

    static void Grow(ref PlayerSpiritParameter spirit, int exp)
    {
        spirit.mExp += exp;
        while (spirit.mExp >= SpiritFunctions.GetSpiritNextExp(spirit.mSpiritId, spirit.mLevel))
        {
            // The price is that of the old level, as mLevel rises only after it is read.
            spirit.mExp -= SpiritFunctions.GetSpiritNextExp(spirit.mSpiritId, spirit.mLevel++);
            // Beyond its highest level a spirit turns into its next form. Level and remaining exp
            // stay, and the loop goes on with the needs of the new id.
            if (spirit.mLevel > SpiritFunctions.GetSpiritLevelMax(spirit.mSpiritId)) spirit.mSpiritId = CSpiritData.GetData(spirit.mSpiritId).mEvoAfterSpiritId;
        }
    }

    public void VisitAgain(int land, int times)
    {
        // The boards with the most exp come first, each at most once, so times beyond the number
        // of boards adds nothing.
        foreach (var stage in StagesOf(land).OrderByDescending(static s => s.mExp).Take(times)) Visit(stage);
    }

    /// <summary>What a visit to a land brings, what is found there sold.</summary>
    public static int GoldFrom(int land) => (int)StagesOf(land).Average(GoldFrom);

    /// <summary>
    /// Sums the board's own money and, for each kind of thing met, the count from visits times its
    /// average worth.
    /// </summary>
    static int GoldFrom(SFieldStageData stage)
    {
        var (monsters, trees, finds) = visits[(int)stage.mDifficulty];
        double drops = MonstersOn(stage).Average(static m => m.mMoney + Worth(CMonsterItemData.GetData(m.mMonsterItemId)));
        double wood = TreesOf(LandOf(stage)).Average(static t => Worth(CFieldTreeItemData.GetData(t.mTreeItemId)));
        // An item listed in several slots counts once for each, which weights the average.
        double find = FindsOn(stage).Average(static id => (double)CItemData.GetData(id).mShopBuyback);
        return (int)(stage.mMoney + monsters * drops + trees * wood + finds * find);
    }

    static double Worth(CMonsterItemData.SMonsterItemData drops) => Worth(drops.DropItemIds, drops.DropItemRates);
    static double Worth(CFieldTreeItemData.SFieldTreeItemData drops) => Worth(drops.DropItemIds, drops.DropItemRates);
    /// <summary>
    /// The expected price of all slots, with rates in percent and negative ids as empty slots: 40
    /// gold at 25 and 10 gold at 50 make 10 + 5 = 15.
    /// </summary>
    static double Worth(int[] items, int[] rates) => items.Zip(rates, static (id, rate) => id < 0 ? 0 : CItemData.GetData(id).mShopBuyback * rate / 100.0).Sum();

    // ---- finds ----

    static IEnumerable<int> FindsOn(SFieldStageData stage) =>
        Enum.GetValues<CItemCategoryData.ITEM_CATEGORY>().SelectMany(kind => CFieldStageItemData.GetData(stage.mStageItemId).DropItemIds(kind)).Where(static id => id >= 0);

    /// <summary>
    /// Monsters and finds go by the stage, but trees and boxes by its land, so boards of one land
    /// share the latter.
    /// </summary>
    public static HashSet<int> FoundOn(SFieldStageData stage) =>
    [
        .. FindsOn(stage),
        .. MonstersOn(stage).SelectMany(static m => CMonsterItemData.GetData(m.mMonsterItemId).DropItemIds),
        .. TreesOf(LandOf(stage)).SelectMany(static t => CFieldTreeItemData.GetData(t.mTreeItemId).DropItemIds),
        .. BoxesOf(LandOf(stage)).SelectMany(static b => b.TreasureItemIds),
    ];

    /// <summary>Found, grown, or for sale.</summary>
    public static HashSet<int> Found() =>
    [
        .. CFieldStageData.mFieldStageDataStructDic!.Values.SelectMany(FoundOn),
        .. CItemGrowthData.mItemGrowthDataStructDic!.Values.SelectMany(static g => g.DestItemIds),
        .. from item in CItemData.mItemDataStructDic!.Values where item.mShopPrice > 0 select item.mITEM_ID,
    ];

    // ---- fights, as the board reckons them ----

    int Attack => SpiritFunctions.GetTotalAttackPower(Level, Spirits);

    /// <summary>With one, two or three steps left, which is usual beside a monster.</summary>
    public double BlowsToFell(SMonsterData monster)
    {
        var blows = CActiveSkillDefine.GetData(CActiveSkillDefine.ACTIVE_SKILL_ENUM.ENEMY_NORMAL);
        // Half the attack times the power in percent, less a quarter of the defence, and at least
        // 1, averaged over the three step counts. Attack 100, power 120 and defence 40 make 60 -
        // 10 = 50, so 200 hp take 4 blows. The result is not rounded up.
        double hit = new[] { 1, 2, 3 }.Average(steps => Math.Max(1, Attack / 2 * CActiveSkillData.GetData(blows.SkillId(steps)).mPower / 100.0 - monster.mDef / 4));
        return monster.mHp / hit;
    }

    /// <summary>By the spirit whose element the monster fears.</summary>
    public double SkillsToFell(SMonsterData monster)
    {
        // First throws if the monster fears none of the elements at hand.
        var spirit = Spirits.First(s => SpiritFunctions.IsWeakPoint(CSpiritData.GetData(s.mSpiritId).mElementMain, monster.mElement));
        int power = CActiveSkillData.GetData(CSpiritSkillData.GetData(CSpiritData.GetData(spirit.mSpiritId).mSpiritSkillId).Assault(1)[0]).mPower;
        // Attack 100, power 200 and defence 40 make 90 before the factors and 216 after them, so
        // 432 hp take 2 skills.
        return monster.mHp / (1.2 * (Attack / 2 * power / 100.0 - monster.mDef / 4) * 2);
    }

    public double BitesToBear(SMonsterData monster)
    {
        int power = CMonsterSkillData.GetData(monster.mAttackSkillId).mPower;
        double bite = monster.mAtk / 2 * power / 100.0 - SpiritFunctions.GetTotalDefencePower(Level, Spirits) / 4;
        int friends = Spirits.Count(s => CSpiritData.GetData(s.mSpiritId).mElementMain == monster.mElement);
        // Spirits of the monster's own element soften the bite: with one of them and no further
        // element power, 60 becomes 60 * 100 / 150 = 40, with two it becomes 30.
        bite = bite * 100 / (friends * 50 + 100 + SpiritFunctions.GetTotalElementPower(Spirits, monster.mElement));
        // Strong defence can push the bite to zero or below; counting at least 1 keeps the
        // quotient finite and positive.
        return SpiritFunctions.GetTotalHp(Level, Spirits) / Math.Max(1, bite);
    }
}
