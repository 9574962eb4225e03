/*
 * Checks single rules of the player data: levels, gold, names, cooking times, minigame records and
 * the text that tells when others were last there. A test sets a state through Player or straight
 * in Data, both from the base class, calls the method in question and reads the result. Tables a
 * rule needs are filled within its own test.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class PlayerTests : PlayerStage
{
    /// <summary>
    /// Level 1 asks for 10 and level 2 for 20, so 35 gained from nothing ends at level 3 with 5
    /// left. At 149, a gain of 99 pays the 40 for level 150 and the rest is dropped, as nothing is
    /// gathered at the highest level.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 4, 1, 9)]
    [InlineData(1, 5, 5, 2, 0)]
    [InlineData(1, 0, 35, 3, 5)]
    [InlineData(149, 0, 40, 150, 0)]
    [InlineData(149, 0, 99, 150, 0)]
    [InlineData(150, 0, 99, 150, 0)]
    [InlineData(4, 0, 99, 4, 99)] // the table has no such level
    public void Experience_raises_the_level_up_to_the_highest(int level, int exp, int gained, int newLevel, int newExp)
    {
        GameTables.Fill("Player/PlayerLevelData", "mPLAYER_LEVEL_ID | mNext\n1 | 10\n2 | 20\n3 | 30\n149 | 40\n150 | 0");
        Player.SetLevel(level);
        Player.SetExp(exp);
        Player.IncreaseExp(gained);
        Assert.Equal((newLevel, newExp), (Player.GetLevel(), Player.GetExp()));
        // Only the row with the missing level may log errors, and its 99 experience stays as it
        // is.
        if (level == 4) TakeErrors();
    }

    /// <summary>
    /// A negative change is taken as a decrease: 5 less 7 stops at 0. Adding int.MaxValue to 5
    /// would overflow an int and turn negative, yet the result must be the upper bound.
    /// </summary>
    [Theory, InlineData(999999990, 100, 999999999), InlineData(5, int.MaxValue, 999999999), InlineData(5, -7, 0), InlineData(5, -3, 2)]
    public void Gold_has_its_bounds(int gold, int change, int expected)
    {
        Data.mGold = gold;
        if (change > 0) Player.IncreaseGold(change);
        else Player.DecreaseGold(-change);
        Assert.Equal(expected, Player.GetGold());
    }

    /// <summary>
    /// Spaces around a name are cut off. The frog does not count as part of a name either, so
    /// nothing is left and the usual name of the language steps in.
    /// </summary>
    [Theory]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.EN, "  Bram ", "Bram")]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.EN, " 🐸 ", "Fern")]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.JP, "", "シダ")]
    public void An_empty_name_becomes_the_usual_one_and_is_saved(BinaryDataSetter.LANGUAGE_TYPE language, string name, string expected)
    {
        Player.SetLanguageType(language);
        Player.SetPlayerCharacterName(name);
        // Loading throws away what is in memory, so the name survives only if setting it also
        // saved it.
        Assert.True(Player.LoadPlayerData());
        Assert.Equal(expected, Player.GetPlayerCharacterName());
    }

    [Fact]
    public void Recipes_remember_when_they_were_cooked()
    {
        Assert.Equal(-1, Player.GetRecipeCookTimeLast(3));
        Player.SetRecipeCookTimeLast(3);
        Assert.InRange(Player.GetRecipeCookTimeLast(3), TimeSupervision.GetUnixTime() - 5, TimeSupervision.GetUnixTime());
    }

    [Fact]
    public void Best_results_of_the_minigame_never_fall()
    {
        // The lower step 10 is ignored after 12, while the higher score 500 replaces 400.
        Player.SetFieldMinigameStep(12);
        Player.SetFieldMinigameHighScore(400);
        Player.SetFieldMinigameStep(10);
        Player.SetFieldMinigameHighScore(500);
        Assert.Equal((12, 500), (Player.GetFieldMinigameStep(), Player.GetFieldMinigameHighScore()));
    }

    sealed class Noon : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(2026, 4, 10, 12, 0, 0, TimeSpan.Zero);
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }

    /// <summary>
    /// The rows sit on the edges: 4 minutes is still now and 5 is the first to be counted, 30 days
    /// is counted and 31 is not. A single day has a text of its own.
    /// </summary>
    [Theory]
    [InlineData(4, "now")]
    [InlineData(5, "5m")]
    [InlineData(59, "59m")]
    [InlineData(60 * 2, "2h")]
    [InlineData(60 * 24, "1d")]
    [InlineData(60 * 24 * 30, "30days")]
    [InlineData(60 * 24 * 31, "long ago")]
    [InlineData(-1, "long ago")] // never
    public void Others_were_there_a_while_ago(int minutes, string text)
    {
        // With the clock standing still, the time taken here and the one the tested method
        // compares it with are the same, so 5 minutes cannot slip over its edge.
        TimeManager.Source = new Noon();
        // Both language columns get the same text, so the result does not depend on the language
        // in use.
        GameTables.Fill("Text/CommonUiText", "mCOMMON_UI_TEXT | mText_jp | mText_en\n" + string.Join('\n', new[]
        {
            ("NOW", "now"), ("MINUTE_WITHIN", "m"), ("HOUR_WITHIN", "h"), ("DAYS_AGO", "days"), ("NOT_COME", "long ago"), ("ONE_DAY_AGO", "d"),
        }.Select(static row => $"ID_UI_TEXT_FRIEND_MENU_TIME_{row.Item1} | {row.Item2} | {row.Item2}")));
        Assert.Equal(text, FriendUIUtility.GetLoginTimeText(minutes < 0 ? 0 : TimeSupervision.GetUnixTime() - 60 * minutes));
    }
}
