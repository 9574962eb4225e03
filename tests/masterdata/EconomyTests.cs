/*
 * Fills the tables from the built content and holds the game's balance within ranges: turns in a
 * fight, levels, prices against earnings, and whether things that are asked for can be found.
 * Journey sends a Traveller through the lands, and many tests compare its stops with the tables;
 * others look at the tables alone. The constructor must have filled the static tables before
 * anything reads them, and Dispose empties them again for other tests. A change to the content can
 * therefore fail a test here without any change to the code.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>What the built tables make of a patient player, who visits each board once in the order in which they open, and some twice.</summary>
public class EconomyTests : Stage
{
    /// <summary>
    /// These are the lands' IDs and also places in the journey: stops[land - 1] is the arrival in a
    /// land and stops[land] the departure. They must go on from 1 without a gap.
    /// </summary>
    static readonly int[] lands = [1, 2, 3];

    public EconomyTests()
    {
        Resources.Open(Repository.BuiltContent);
        foreach (var table in TableClass.WithoutTexts) { table.Clear(); table.Setup(Resources.Load<TextResource>(table.Path)); }
    }

    public override void Dispose()
    {
        foreach (var table in TableClass.WithoutTexts) table.Clear();
        base.Dispose();
    }

    /// <summary>The player as they arrive in each land, and once more as they leave the last.</summary>
    static List<Traveller> Journey()
    {
        var player = new Traveller();
        // The same player travels on, so each stop needs a copy; otherwise all would show the end
        // of the journey.
        var stops = new List<Traveller> { player.Copy() };
        foreach (int land in lands)
        {
            // The stop is taken after the second visits, so stops[1] includes all that the first
            // land gives.
            foreach (var stage in Traveller.StagesOf(land)) player.Visit(stage);
            player.VisitAgain(land, 4);
            stops.Add(player.Copy());
        }
        return stops;
    }

    [Fact]
    public void Monsters_fall_and_bite_within_a_sensible_number_of_turns()
    {
        var stops = Journey();
        // Everything out of range is gathered first, so that one run names every monster that
        // needs attention.
        var odd = new List<string>();
        foreach (int land in lands)
            foreach (var monster in Traveller.MonstersOf(land))
            {
                // For land 1 these are stops[0], a new player, and stops[1].
                var (early, late) = (stops[land - 1], stops[land]);
                // Large ones wait on a land's last board, where the player has learnt a good deal.
                if (monster.mIsDragon) Expect("blows to fell", late.BlowsToFell(monster), 6, 16);
                else { Expect("blows to fell at first", early.BlowsToFell(monster), 1.5, 5); Expect("blows to fell in the end", late.BlowsToFell(monster), 0.8, 3); }
                // Bites are checked at both ends of the land, for large monsters too, which are
                // allowed to be more dangerous: 3 bites at first instead of 7.
                Expect("bites to bear at first", early.BitesToBear(monster), monster.mIsDragon ? 3 : 7, 30);
                Expect("bites to bear in the end", late.BitesToBear(monster), monster.mIsDragon ? 5 : 10, 80);

                void Expect(string what, double turns, double least, double most)
                {
                    if (turns < least || turns > most) odd.Add($"{monster.mMONSTER_ID}: {turns:F1} {what}, not {least} to {most}");
                }
            }
        Assert.Empty(odd);
    }

    [Fact]
    public void A_spirit_that_is_feared_makes_short_work_of_a_large_monster()
    {
        var stops = Journey();
        // Large monsters of LIGHT and DARK are left out. The others must fall to 2 to 6 skills of
        // a player who has finished the land.
        foreach (int land in lands)
            foreach (var monster in Traveller.MonstersOf(land).Where(static m => m.mIsDragon && m.mElement != CElementData.ELEMENT.LIGHT && m.mElement != CElementData.ELEMENT.DARK))
                Assert.InRange(stops[land].SkillsToFell(monster), 2, 6);
    }

    [Fact]
    public void Each_land_leaves_the_player_ready_for_the_next()
    {
        // Four levels for three lands: the start, then one after each land.
        var levels = Journey().ConvertAll(static p => p.Level);
        Assert.Equal(1, levels[0]);
        Assert.InRange(levels[1], 7, 9);
        Assert.InRange(levels[2], 13, 16);
        Assert.InRange(levels[3], 19, 24);
    }

    [Fact]
    public void Even_the_frailest_friend_can_come_along_and_most_come_some_times()
    {
        // Sorted from the weakest, so rested[0] must manage even the most tiring board once. The
        // one in the middle, rested[Count / 2], must manage 3 to 12 visits to each.
        var rested = (from c in CCharacterData.mCharacterDataStructDic!.Values where c.mCharacterType == CCharacterTypeEnum.CHARACTER_TYPE.TAKE_FIELD_LOVE orderby c.mVitality select c.mVitality).ToList();
        Assert.All(lands.SelectMany(Traveller.StagesOf), stage =>
        {
            Assert.True(rested[0] >= stage.mConsumeVitality);
            Assert.InRange(rested[rested.Count / 2] / stage.mConsumeVitality, 3, 12);
        });
    }

    [Fact]
    public void The_next_house_is_some_boards_away()
    {
        foreach (int land in lands)
        {
            // Prices are divided by what one visit brings: a house for 1000 at 250 a visit is 4
            // visits away. The division is done in double, so that 16.5 isn't cut to 16 and let
            // through.
            int visit = Traveller.GoldFrom(land);
            Assert.InRange(NextHome(land) / (double)visit, 3, 16);
            Assert.InRange(Buildings(CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER).Min(static b => b.mDevMoney) / (double)visit, 1, 10);
        }
    }

    /// <summary>What the player's house costs next for somebody who has bought what the lands before could pay.</summary>
    static int NextHome(int land)
    {
        // The houses are paid for in turn until the gold runs out. With 500 and houses at 200 and
        // 400, 300 is left after the first, so the answer is 400.
        int gold = Journey()[land - 1].Gold;
        foreach (var home in Buildings(CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME)) if ((gold -= home.mDevMoney) < 0) return home.mDevMoney;
        // With every house paid for there is no next one. The 0 then fails the test's lower bound
        // of 3.
        return 0;
    }

    [Fact]
    public void The_first_land_pays_for_a_good_beginning_and_not_for_everything()
    {
        int gold = Journey()[1].Gold;
        int house = Buildings(CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME).First().mDevMoney, neighbour = Buildings(CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER).Min(static b => b.mDevMoney);
        // A few things for the room are taken to cost a quarter of all furniture of the first
        // craft level.
        int room = Furniture().Where(static f => f.mDevCraftLevel == 1).Sum(static f => f.mDevMoney) / 4;
        Assert.True(gold >= house + neighbour, $"{gold} don't pay for the first larger house, {house}, and for a neighbour's, {neighbour}.");
        Assert.True(room < gold / 2, $"A few things for the room cost {room} of {gold}.");

        // The neighbours' houses aren't counted here, only the player's own and the furniture. The
        // first land may bring less than a tenth of that.
        int everything = Buildings(CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME).Sum(static b => b.mDevMoney) + Furniture().Sum(static f => f.mDevMoney);
        Assert.True(gold < everything / 10, $"{gold} of {everything} come from the first land.");
    }

    [Fact]
    public void The_next_spirit_costs_less_than_an_evening()
    {
        // Several recipes can lead to the same spirit, so the cheapest of each group counts.
        // Sorted, first[2] is the third cheapest spirit and first[4] the dearest of the five.
        var first = CRecipeData.mRecipeDataStructDic!.Values.GroupBy(static r => CRecipeSpiritData.GetData(r.mRecipeSpiritId).mDestSpiritId1).Select(static g => g.Min(Price)).Order().ToList();
        Assert.Equal(5, first.Count);
        Assert.True(first[2] < Traveller.GoldFrom(1) * 2 && first[4] < Traveller.GoldFrom(2) * 2, $"The five spirits cost {string.Join(", ", first)} each.");

        // The third of them to grow up does so in the last land.
        var stops = Journey();
        Assert.All(stops[1].Spirits, static s => Assert.InRange(s.mLevel, 5, 12));
        Assert.All(stops[3].Spirits, static s => Assert.InRange(s.mLevel, 20, 32));
        // The spirits of the beginning are used, as they haven't grown up yet. Their materials are
        // valued by mComposeCoin here, not by what the shop pays as in Worth.
        foreach (var spirit in stops[0].Spirits)
        {
            var needs = CSpiritData.GetData(spirit.mSpiritId).EvoMaterials;
            Assert.InRange(needs.Sum(static n => n.Num * CItemData.GetData(n.ItemId).mComposeCoin), 200, Traveller.GoldFrom(2) * 3);
        }
    }

    /// <summary>
    /// Materials count at what the shop would pay for them, since using them up means not selling
    /// them.
    /// </summary>
    static int Price(CRecipeData.SRecipeData recipe) => CRecipeSpiritData.GetData(recipe.mRecipeSpiritId).mGrowthCost + Worth(recipe.Materials);
    static int Worth(Need[] things) => things.Sum(static t => t.Num * CItemData.GetData(t.ItemId).mShopBuyback);

    [Fact]
    public void Nobody_grows_rich_by_buying_and_selling()
    {
        // Things without a shop price can't be bought there and are passed over. For the others
        // even an equal price is refused.
        Assert.DoesNotContain(CItemData.mItemDataStructDic!.Values, static i => i.mShopPrice > 0 && i.mShopBuyback >= i.mShopPrice);
        // Furniture is made from money and materials, so both are set against what it sells for.
        Assert.DoesNotContain(Furniture(), static f => f.mSellMoney >= f.mDevMoney + Worth(f.Materials));
    }

    [Fact]
    public void Whatever_is_asked_for_can_be_had()
    {
        var found = Traveller.Found();
        var asked = CRecipeData.mRecipeDataStructDic!.Values.SelectMany(static r => r.Materials)
            .Concat(Furniture().SelectMany(static f => f.Materials)).Concat(CSpiritData.mSpiritDataStructDic!.Values.SelectMany(static s => s.EvoMaterials))
            .Concat(CTownBuildingData.mTownBuildingDataStructDic!.Values.SelectMany(static b => b.Materials));
        // Quests and requests have a negative ID where they want no item.
        var wanted = CQuestEventData.mQuestEventDataStructDic!.Values.SelectMany(static q => q.m_data.Values).Select(static s => s.mTargetItem)
            .Concat(CRequestData.mRequestDataStructDic!.Values.Select(static r => r.mNeedItemId)).Where(static id => id >= 0);
        // What remains is asked for somewhere but found nowhere, each ID once.
        Assert.Empty(asked.Select(static n => n.ItemId).Concat(wanted).Except(found));
    }

    [Fact]
    public void Things_are_found_where_they_say()
    {
        // This goes from the item to the board: each board that an item names must really give it.
        // Negative places are empty.
        var wrong = from item in CItemData.mItemDataStructDic!.Values from stage in item.CollectingStageIds
                    where stage >= 0 && !Traveller.FoundOn(CFieldStageData.GetData(stage)).Contains(item.mITEM_ID) select $"{item.mITEM_ID} on {stage}";
        Assert.Empty(wrong);
    }

    /// <summary>
    /// Buildings that cost nothing are left out, or the cheapest neighbour would be free and the
    /// comparisons with a visit's gold would mean nothing.
    /// </summary>
    static IEnumerable<CTownBuildingData.STownBuildingData> Buildings(CTownBuildingCategoryData.BUILDING_CATEGORY category) =>
        CTownBuildingData.mTownBuildingDataStructDic!.Values.Where(b => b.mBuildingCategory == category && b.mDevMoney > 0);

    static IEnumerable<CLayoutObjectData.SLayoutObjectData> Furniture() => CLayoutObjectData.mLayoutObjectDataStructDic!.Values.Where(static f => f.mDevMoney > 0);
}
