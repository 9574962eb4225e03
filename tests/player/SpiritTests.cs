/*
 * Checks how spirits are gained, grow, evolve and add to the player's strength in a deck, by
 * driving Player's methods against small tables. xunit makes a new instance per test case, so the
 * constructor fills the tables again before the test body runs. Most tests write
 * Data.mListSpiritStock directly, call Player, and read the outcome back through its getters.
 * Where Player refuses a call, the test looks at the messages that TakeErrors hands over.
 */
using Mossbell.Game;
using static Mossbell.Game.CElementData;

namespace Mossbell.Tests;

public class SpiritTests : PlayerStage
{
    public SpiritTests()
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        // Spirits 1 and 2 form one evolution chain, 3 stands outside it, and 4 is marked DISABLE.
        // The expected values below are computed from these numbers, so changing a cell means
        // working them out again.
        GameTables.Fill("Spirit/SpiritData", """
            mSPIRIT_ID | mEvoLevel=1 | mEvoBeforeSpiritId | mEvoAfterSpiritId | mRuneExpItemId | mCost | mHpInitial | mHpGrowth20 | mHpGrowth40 | mAtkInitial | mDefInitial | mElementMain | mElementPowerMainInitial | mElementSub | mElementPowerSubInitial | mChapterIdEn=CHAPTER_01
            1          |             |                    | 2                 | 51             | 3     | 100        | 2.5         | 1           | 10          | 7           | FIRE         | 5                        | WATER       | 2                       |
            2          | 2           | 1                  |                   | 52             | 4     | 200        |             |             | 20          | 9           | FIRE         | 6                        |             |                         |
            3          |             |                    |                   | 53             | 5     | 50         |             |             | 30          | 11          | WATER        | 7                        |             |                         |
            4          |             |                    |                   | 54             | 6     | 1          |             |             | 1           | 1           | WIND         | 1                        |             |                         | DISABLE
            """);
        GameTables.Fill("Spirit/SpiritRankData", "mSPIRIT_RANK_ID | mMaxLevel1 | mMaxLevel2\nID_SPIRIT_RANK_01 | 20 | 40");
        // The second argument of Range is a count, giving rows for levels 1 to 19. Leaving level 1
        // takes 10 points and leaving level 19 takes 190; level 20 needs no row because growth
        // stops there for spirit 1.
        GameTables.Fill("Spirit/SpiritExpTypeData", string.Join('\n', Enumerable.Range(1, 19).Select(static level => $"{level} | {10 * level}").Prepend("mSPIRIT_LEVEL_ID | mNext_80")));
        GameTables.Fill("Player/PlayerLevelData", "mPLAYER_LEVEL_ID | mHp | mAtk | mDef | mCost\n1 | 40 | 4 | 3 | 12");
        // The link names 3 before 1 while the linked deck below holds 1 before 3, so a link has to
        // be found whatever the order.
        GameTables.Fill("Spirit/SpiritLinkData", "mSPIRIT_LINK_ID | mLinkSpiritId1 | mLinkSpiritId2 | mPassiveSkill\n8 | 3 | 1 | 80");
        GameTables.Fill("Skill/PassiveSkillData", "mPASSIVE_SKILL_ID | mHitPointCoefficient | mAttackPowerCoefficient | mDefencePowerCoefficient | mFirePowerCoefficient | mWaterPowerCoefficient | mWindPowerCoefficient | mLightPowerCoefficient | mDarkPowerCoefficient\n80 | 150 | 100 | 100 | 200 | 100 | 100 | 100 | 100");
    }

    [Fact]
    public void A_second_spirit_of_a_kind_is_an_item_instead()
    {
        // A new spirit enters the stock and yields -1; the duplicate yields 51, its
        // mRuneExpItemId. Tuple elements are evaluated from left to right, which makes the second
        // call the duplicate.
        Assert.Equal((-1, 51), (Player.AddSpiritStock(1), Player.AddSpiritStock(1)));
        Player.EvolutionSpirit(1);
        // The stock now holds 2 in place of 1, yet another 1 still counts as a duplicate and does
        // not come back beside its evolved form.
        Assert.Equal((51, 2), (Player.AddSpiritStock(1), Assert.Single(Player.GetListSpiritStock()).mSpiritId));
        Assert.Equal((2, 2, -1), (Player.CheckEvolutionAfterSpiritHave(1), Player.CheckEvolutionAfterSpiritHave(2), Player.CheckEvolutionAfterSpiritHave(3)));
    }

    /// <summary>
    /// Level 1 with 25 points pays 10 for level 2 and keeps 15, short of the 20 needed next. At the
    /// cap of 20 the remaining points are dropped, and a stored level of 25 is pulled down to 20
    /// even by a gain of 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 25, 2, 15)]
    [InlineData(18, 5, 999, 20, 0)]
    [InlineData(20, 0, 999, 20, 0)]
    [InlineData(25, 9, 0, 20, 0)]
    public void Spirits_grow_up_to_what_their_rank_allows(int level, int exp, int gained, int newLevel, int newExp)
    {
        Data.mListSpiritStock = [new() { mSpiritId = 1, mLevel = level, mExp = exp, mSkillLevel = 4, mSkillExp = 1 }];
        Player.IncreaseSpiritExp(1, gained);
        Assert.Equal((newLevel, newExp, 4), (Player.GetSpiritParameter(1).mLevel, Player.GetSpiritParameter(1).mExp, Player.GetSpiritParameter(1).mSkillLevel));
    }

    /// <summary>
    /// Seven points from level 1 pay for two levels and leave one. Level 5 is the top: 4 with 1 + 5
    /// points buys one level, and the other three points are lost.
    /// </summary>
    [Theory, InlineData(4, 1, 5, 5, 0), InlineData(1, 0, 7, 3, 1), InlineData(5, 0, 2, 5, 0), InlineData(1, 1, 1, 1, 2)]
    public void Three_points_raise_a_skill(int level, int exp, int gained, int newLevel, int newExp)
    {
        Data.mListSpiritStock = [new() { mSpiritId = 1, mLevel = 1, mSkillLevel = level, mSkillExp = exp }];
        Player.IncreaseSpiritSkillExp(1, gained);
        Assert.Equal((newLevel, newExp), (Player.GetSpiritParameter(1).mSkillLevel, Player.GetSpiritParameter(1).mSkillExp));
    }

    [Fact]
    public void An_evolved_spirit_keeps_its_places()
    {
        Data.mListSpiritStock = [new() { mSpiritId = 1, mLevel = 20, mExp = 3, mSkillLevel = 2, mTimeGet = 99 }, new() { mSpiritId = 3, mLevel = 1 }];
        Player.SetArraySpiritDeck(0, [3, 1, -1]);
        Player.SetArraySpiritDeck(4, [-1, -1, 1]);
        Player.EvolutionSpirit(1);
        // Evolution replaces the entry at its own index and raises the level by one, from 20 to
        // 21. Experience, skill level and mTimeGet carry over.
        Assert.Equal(new() { mSpiritId = 2, mLevel = 21, mExp = 3, mSkillLevel = 2, mTimeGet = 99 }, Player.GetListSpiritStock()[0]);
        // Deck 4 is checked beside deck 0 because the new id must replace the old one in every
        // deck that held it, not just the first.
        Assert.Equal([3, 2, -1, -1, -1, 2], [.. Player.GetArraySpiritDeck(0), .. Player.GetArraySpiritDeck(4)]);
        Assert.True(Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.SPIRIT, 2));
        // Spirit 2 has no mEvoAfterSpiritId, so a further evolution is refused with one error.
        Player.EvolutionSpirit(2);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_deck_is_worth_more_when_it_links()
    {
        Data.mListSpiritStock = [new() { mSpiritId = 1, mLevel = 22 }, new() { mSpiritId = 3, mLevel = 1 }];
        Player.SetArraySpiritDeck(0, [1, -1, -1]);
        // Level 22 gives 19 steps of 2.5 up to level 20, rounded down to 47, and 2 steps of 1
        // after it. Defence stays at the player's own 3, because a spirit in the first place lends
        // attack but not defence.
        Assert.Equal((40 + 100 + 47 + 2, 14, 3, 5, 3, 12), (Player.GetTotalMaxHp(), Player.GetTotalAttackPower(), Player.GetTotalDefencePower(), Player.GetTotalElementPower(ELEMENT.FIRE), Player.GetSpiritDeckCost(), Player.GetSpiritPower()));
        Player.SetArraySpiritDeck(0, [1, -1, 3]);
        // The link scales the sum, player included: 40 + 149 + 50 = 239, and 150 percent of it
        // rounds down to 358. Fire doubles from 5 to 10, water adds 2 + 7, and spirit 3 in the
        // last place brings defence 11 but no attack.
        Assert.Equal((358, 14, 14, 10, 9), (Player.GetTotalMaxHp(), Player.GetTotalAttackPower(), Player.GetTotalDefencePower(), Player.GetTotalElementPower(ELEMENT.FIRE), Player.GetTotalElementPower(ELEMENT.WATER)));
        Assert.Equal(358 + 14 + 14 + 10 + 9, Player.GetTotalBattlePoint());
    }

    [Fact]
    public void A_deck_only_holds_spirits_that_are_there()
    {
        // Spirit 4 is disabled and 99 has no table row; spirit 3, put in the deck below, is valid
        // but not owned. All three read as -1 through GetArraySpiritDeckParameter.
        Data.mListSpiritStock = [new() { mSpiritId = 4, mLevel = 1 }, new() { mSpiritId = 99, mLevel = 1 }];
        Player.SetArraySpiritDeck(2, [4, 99, 3]);
        Assert.Equal([-1, -1, -1], Player.GetArraySpiritDeckParameter(2).Select(static spirit => spirit.mSpiritId));
        // Loading clears 4 and 99 out of both stock and deck. The id 3 stays in the deck although
        // it is not owned, and so it adds nothing to the cost.
        Player.LoadPlayerData();
        Assert.Equal([-1, -1, 3], Player.GetArraySpiritDeck(2));
        Assert.Equal((0, -1, 0), (Player.GetSpiritDeckCost(2), Player.GetSpiritDeckCost(5), Player.GetSpiritStockNum()));
        Assert.Equal(["Error:精霊デッキ番号が参照範囲外です."], TakeErrors());
    }

    [Fact]
    public void Growth_of_a_spirit_that_is_not_there_changes_nothing()
    {
        // Spirit 3 has a table row, so it is the missing stock entry that makes these calls fail,
        // and none of them may create one.
        Player.SetSpiritLevel(3, 4);
        Player.IncreaseSpiritExp(3, 4);
        Player.IncreaseSpiritSkillExp(3, 4);
        Assert.Empty(Player.GetListSpiritStock());
        Assert.All(TakeErrors(), static error => Assert.Equal("Error:指定の精霊が存在しません.", error));
    }
}
