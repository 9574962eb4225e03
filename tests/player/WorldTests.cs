/*
 * Checks the records Player keeps about lands, eggs, stages, missions and timed event fields.
 * Several of them come into being through one particular call, and setters used before it have no
 * effect, so the order of calls is much of what is tested. The tests read results through getters,
 * or look into Data to prove that no record was made.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class WorldTests : PlayerStage
{
    [Fact]
    public void Lands_have_their_points_and_eggs_wait()
    {
        // A land without a record ignores the change; SetAppearLand has to create it first, even
        // when it sets the land as not appeared.
        Player.ChangeLandPoint(3, 1010);
        Assert.Equal(-1, Player.GetLandPointId(3));
        Player.SetAppearLand(3, false, 505);
        Player.ChangeLandPoint(3, 1010);
        Assert.Equal((1010, false), (Player.GetLandPointId(3), Player.IsAppearLand(3)));

        Player.AddLandEgg(4);
        Player.AddLandEgg(4);
        Player.RemoveLandEgg(4);
        // The reset forgets the land but keeps the egg. Two eggs of one kind count twice in the
        // list, less the one removed, and once among the discovered.
        Player.ResetWorldPlayerData();
        Assert.Equal((1, 1, -1), (Player.GetListLandEgg().Count, Data.mListDiscoveredEgg.Count, Player.GetLandPointId(3)));
    }

    [Fact]
    public void A_stage_is_known_once_it_was_entered()
    {
        // Before SetChallengeStage makes the record these two calls are lost, which is why the
        // next stage still reads as closed at the end.
        Player.SetAttainStage(1, true);
        Player.SetNextStageOpened(1, true);
        Assert.Empty(Data.mDictionaryStageParam);
        Player.SetChallengeStage(1, true);
        Player.SetAttainStage(1, true);
        Player.SetChallengeStage(1, false);
        Assert.Equal((false, true, false), (Player.IsChallengeStage(1), Player.IsAttainStage(1), Player.IsNextStageOpened(1)));
    }

    /// <summary>
    /// ALL_TREE stores 9999 or 0 by the flag and ignores the 37, while TOTAL_TREE stores the count
    /// itself.
    /// </summary>
    [Theory, InlineData(0, true, 37, 9999), InlineData(0, false, 37, 0), InlineData(1, false, 37, 37), InlineData(2, true, 37, -1)]
    public void Felling_all_trees_is_done_or_not(int mission, bool isAttained, int num, int expected)
    {
        GameTables.Fill("Field/FieldStageData", "mFIELD_STAGE_ID | mMissionId1 | mMissionId2\n1 | 10 | 11");
        GameTables.Fill("Field/FieldMissionData", "mID_FIELD_MISSION | mFieldMission\n10 | ALL_TREE\n11 | TOTAL_TREE");
        Assert.Equal(-1, Player.GetAttainStageMissionNum(1, mission));
        Player.SetChallengeStage(1, true);
        Player.SetAttainStageMission(1, mission, isAttained, num);
        Assert.Equal((expected, isAttained && mission < 2), (Player.GetAttainStageMissionNum(1, mission), Player.IsAttainStageMission(1, mission)));
        // Index 2 is past the two missions, and it is passed in four calls, counting the read
        // before the stage is known.
        if (mission > 1) Assert.Equal(4, TakeErrors().Count);
    }

    /// <summary>
    /// Fixes the local zone at nine hours ahead of UTC, so that midnight does not depend on the
    /// machine running the test.
    /// </summary>
    sealed class Clock : TimeProvider { public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(9), "east", "east"); }

    [Fact]
    public void A_field_with_a_time_limit_opens_again_the_next_morning()
    {
        TimeManager.Source = new Clock();
        long evening = new DateTimeOffset(2026, 4, 1, 23, 30, 0, TimeSpan.FromHours(9)).ToUnixTimeSeconds(), midnight = evening + 1800;
        Player.OpenEventFieldParam(7, 30, evening);
        Assert.Equal((true, evening, midnight), (Player.GetEventFieldParam(7).mIsOpen, Player.GetEventFieldParam(7).mOpenTime, Player.GetEventFieldParam(7).mCloseTime));
        Player.CloseEventFieldParam(7);
        Player.CloseEventFieldParam(8);
        // At exactly midnight the closed record must survive; one second later it is removed. The
        // dictionary being empty also proves that closing the unknown field 8 created nothing.
        Player.ResetEventFieldParam(midnight);
        Assert.True(Player.GetEventFieldParam(7).mIsClosed);
        Player.ResetEventFieldParam(midnight + 1);
        Assert.Empty(Data.mDictionaryEventFieldParam);
    }
}
