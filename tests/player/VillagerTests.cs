/*
 * Covers the bond between the player and single villagers: affection levels, vitality that
 * recovers over time, and the bonus from a house they like. The constructor fills the affection
 * and character tables, and a test adds a record with AddLoveParam before changing it. Records are
 * changed by copying one with new values and passing it to SetLoveParam. Times are passed in as
 * plain seconds, so no clock is involved.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class VillagerTests : PlayerStage
{
    public VillagerTests()
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        // Level 3 is disabled, which makes 2 the highest level; the open row for level 4 behind
        // the gap must not be reached.
        GameTables.Fill("Character/CharacterLovelityData", """
            mLOVELITY_TYPE_ID | mLovelityNeedExp | mChapterIdEn
            0                 | 10               | CHAPTER_01
            1                 | 20               | CHAPTER_01
            2                 | 30               | CHAPTER_02
            3                 | 40               | DISABLE
            4                 | 50               | CHAPTER_03
            """);
        GameTables.Fill("Character/CharacterData", """
            mCHARACTER_ID | mVitality | mVillagersSkillId1 | mCharacterSpecies | mCharacterLikeHouseId | mCharacterPlofileId | mCharacterExplainTextId
            101           | 10        | 7                  | ELF               | 3                     | 1                   | 1
            102           | 10        |                    | FAUN              |                       | 1                   |
            """);
    }

    /// <summary>
    /// From level 0, 35 points pay 10 and then 20; the last 5 are dropped because level 2 is the
    /// top. With 29, one level is paid and 19 stay, one short of the next. The array lists the
    /// levels reached by the call.
    /// </summary>
    [Theory]
    [InlineData(0, 9, false, 0, 9, new int[0])]
    [InlineData(0, 35, true, 2, 0, new[] { 1, 2 })]
    [InlineData(1, 20, true, 2, 0, new[] { 2 })]
    [InlineData(0, 29, true, 1, 19, new[] { 1 })]
    [InlineData(2, 99, false, 2, 0, new int[0])]
    public void Affection_grows_up_to_the_last_chapter(int level, int gained, bool isLevelUp, int newLevel, int exp, int[] levels)
    {
        Player.AddLoveParam(101, false);
        Player.SetLoveParam(101, Player.GetLoveParam(101) with { mLevel = level });
        Assert.Equal(isLevelUp, Player.IncreaseLoveExp(101, gained));
        var love = Player.GetLoveParam(101);
        Assert.Equal((newLevel, exp), (love.mLevel, love.mExp));
        Assert.Equal(levels, love.mListLevelUp);
    }

    [Fact]
    public void Spent_vitality_takes_its_time()
    {
        Player.AddLoveParam(101, true);
        // Each spent point adds 180 seconds: 1000 + 3 × 180 = 1540.
        Player.DecreaseFieldVillagerVitality(101, 3, 1000);
        Assert.Equal((7, 1000L, 1540L), Vitality());
        // Recovery is already running, so the start stays at 1000 and two more points move the end
        // to 1900.
        Player.DecreaseFieldVillagerVitality(101, 2, 1100);
        Assert.Equal((5, 1000L, 1900L), Vitality());
        // Returned points move the start to the given time and leave the end alone while vitality
        // is short of 10.
        Player.IncreaseFieldVillagerVitality(101, 4, 1700);
        Assert.Equal((9, 1700L, 1900L), Vitality());
        // Vitality stops at 0, but the end grows by the full 12 points asked for: 1900 + 2160 =
        // 4060.
        Player.DecreaseFieldVillagerVitality(101, 12, 1700);
        Assert.Equal((0, 1700L, 4060L), Vitality());
        // Vitality stops at the villager's 10, and reaching it sets both times to -1.
        Player.IncreaseFieldVillagerVitality(101, 12, 1800);
        Assert.Equal((10, -1L, -1L), Vitality());

        (int, long, long) Vitality() => Player.GetLoveParam(101) is var love ? (love.mVitality, love.mVitalityRecoverTimeBase, love.mVitalityRecoverTimeEnd) : default;
    }

    [Fact]
    public void Whom_the_player_does_not_know_has_no_record()
    {
        // An unknown villager reads as level -1 with vitality 20, not the 10 of the table row.
        Assert.Equal((-1, 20), (Player.GetLoveParam(102).mLevel, Player.GetLoveParam(102).mVitality));
        Assert.False(Player.IncreaseLoveExp(102, 50));
        Player.SetLoveParam(102, default);
        Assert.Single(TakeErrors());
        Assert.Empty(Player.GetDictionaryLoveParam());
        Player.AddListTownVillager(101);
        Player.AddListTownVillager(102);
        Assert.Equal([101], Player.GetListDiscoveredVillager());
    }

    /// <summary>
    /// Villager 101 likes style 3, so the level 2 house gives 2.5 and any other style 1.5. Without
    /// a house for the species the normal rate of row 0 applies; its 9 would show a wrong pick.
    /// </summary>
    [Theory, InlineData(1, 3, 2.5f), InlineData(1, 4, 1.5f), InlineData(0, 3, 1f)]
    public void A_house_that_they_like_makes_them_fonder(int species, int style, float rate)
    {
        GameTables.Fill("Town/TownBuildingLevelData", "mTOWN_BUILDING_LEVEL_ID | mNormalRate | mFavoriteRate\n0 | 1 | 9\n2 | 1.5 | 2.5");
        GameTables.Fill("Town/TownBuildingData", $"mBUILDING_ID | mBuildingLv | mBuildingSpeciesId\n1 | 2 | {style}");
        Data.mDictionaryBuildingParam[1] = new(1, species);
        Assert.Equal(rate, Player.GetLovelityUpRate(101));
    }
}
