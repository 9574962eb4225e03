/*
 * Drives Player's town methods against small building, character and place tables and compares the
 * records they leave in Data. The constructor fills the tables and starts quest 1 at progress 10;
 * tests then move the quest or put buildings straight into Data.mDictionaryBuildingParam.
 * CheckAddCharacter and CheckSettleHome read that state and decide who gets a place, so it has to
 * be set before they are called. Records are found by anchor for buildings and by character id for
 * people.
 */
using Mossbell.Game;
using static Mossbell.Game.CQuestEnum;

namespace Mossbell.Tests;

/// <summary>Buildings, the carpenter's hands, and who lives in the town.</summary>
public class TownTests : PlayerStage
{
    public TownTests()
    {
        GameTables.Fill("Town/TownBuildingData", """
            mBUILDING_ID | mBuildingCategory | mBuildingLv | mDevTime
            11           | VILLAGER          | 1           | 30
            12           | VILLAGER          | 2           | 30
            13           | SHOP              | 1           | 30
            14           | CARPENTER         | 3           | 30
            """);
        GameTables.Fill("Character/CharacterData", """
            mCHARACTER_ID | mCharacterSpecies | mLocateId | mIsMainCharacter=yes | mCharacterType   | mCharacterPlofileId=1 | mCharacterExplainTextId=1 | mVitality=20
            101           | ELF               | 1         |                      | TAKE_FIELD_LOVE  |                       |                           |
            102           | ELF               | 2         |                      | NOT_TAKE_LOVE    |                       |                           |
            103           | FAUN              | 3         |                      | NOT_LOVE         |                       |                           |
            """);
        // Character 103 has two places that follow each other in the story: the first opens with
        // step 10 and ends with step 20, the second opens with step 30. Character 102 has a place
        // that asks for a level 2 house, then one that asks for no house.
        GameTables.Fill("Character/CharacterLocate", """
            mLOCATEID | mLocateNo | mPlacementType | mBuilding_Level | mAPPEAR_QUEST_ID | mAPPEAR_QUEST_PROGRESS | mDISAPPEAR_QUEST_ID | mDISAPPEAR_QUEST_PROGRESS
            1         | 1         | SETTLE         | -1              |                  |                        |                     |
            2         | 1         | SETTLE         | 2               | 1                | 10                     |                     |
            2         | 2         | WANDER         |                 | 1                | 10                     |                     |
            3         | 1         | WANDER         |                 | 1                | 10                     | 1                   | 20
            3         | 2         | FIX            |                 | 1                | 30                     |                     |
            """);
        Data.mListQuest = [new() { mQuestId = 1, mFirstProgress = 10, mProgress = 10, mLastProgress = 30 }];
    }

    /// <summary>
    /// Replaces the whole quest list, so a test can also set the story back to an earlier step.
    /// </summary>
    void Quest(QUEST_STATUS status, int progress) => Data.mListQuest = [new() { mQuestId = 1, mFirstProgress = 10, mProgress = progress, mLastProgress = 30, mStatus = status }];

    [Fact]
    public void Homes_take_their_time_and_shops_stand_at_once()
    {
        long now = 0;
        // The callback receives the start time, which lets the test compare without knowing the
        // clock. An mDevTime of 30 minutes becomes 1800 seconds.
        Player.SetBuilding(5, 11, time => now = time, -1);
        Assert.Equal((true, now, now + 1800, -1), Site(5));
        Player.SetBuilding(6, 13, null, 4);
        // Setting the same shop again with -1 must leave the species 4 from the first call in
        // place.
        Player.SetBuilding(6, 13, null, -1);
        Assert.Equal((false, 0, 0, 4), Site(6));
        // Clearing mIsBuild is what marks the home as finished and enters 11 in the discovered
        // homes. The shop on anchor 6 is not listed there.
        Player.SetBuildingParam(5, Player.GetBuildingParam(5) with { mIsBuild = false });
        Assert.Equal([11], Data.mListDiscoveredHome);
        // IsBuilding still holds for anchor 5 after the work is done: it tells that something
        // stands there, not that work is going on.
        Assert.Equal((true, false, false), (Player.IsBuilding(5), Player.IsBuilding(7), Player.IsReclaim(7)));

        (bool, long, long, int) Site(int anchor) => Player.GetBuildingParam(anchor) is var site ? (site.mIsBuild, site.mTimeStart, site.mTimeEnd, site.mCharacterSpeciesId) : default;
    }

    [Fact]
    public void The_sum_of_all_house_levels_never_falls()
    {
        // Two homes of level 2 make 4, and the carpenter's level 3 is not counted. The later
        // attempt to set 3 must not lower that total.
        Player.SetBuilding(5, 12, null, -1);
        Player.SetBuilding(6, 12, null, -1);
        Player.SetBuilding(7, 14, null, -1);
        Player.CheckTotalBuildingLv();
        Player.SetTotalBuildingLv(3);
        Assert.Equal(4, Player.GetTotalVillagerBuildingLv());
    }

    [Fact]
    public void Dwarfs_go_to_work_and_come_back()
    {
        Player.SetBuilding(7, 14, null, 3);
        // The town gets two dwarfs, and the job on anchor 5 occupies both, leaving none free.
        Player.CheckEmptyDwarf(2);
        Player.WorkDictionaryDwarf(5, 3);
        Assert.Equal((2, 0, 1002), (Player.GetDwarfNum(), Player.GetCanUseDwarf(), Player.GetDwarfParam()[1].mCharacterId));
        Player.EndDictionaryDwarf(5);
        // Ending the job does not free them yet. They are available again once EndDawrfEventWait
        // has run and the job on 5 is ended a second time; the call for anchor 6, which has no
        // job, does not disturb this.
        Assert.Equal(0, Player.GetCanUseDwarf());
        Player.EndDawrfEventWait();
        Player.EndDictionaryDwarf(6);
        Player.EndDictionaryDwarf(5);
        Assert.Equal(2, Player.GetCanUseDwarf());
    }

    /// <summary>
    /// A step counts once the quest has moved past it or is complete. At 10 the first place is
    /// still closed, at 20 it is open, and at 30 it has ended while the second place waits for step
    /// 30 to be finished, which takes QUEST_COMPLETE.
    /// </summary>
    [Theory]
    [InlineData(QUEST_STATUS.QUEST_ENABLE, 10, -1)]
    [InlineData(QUEST_STATUS.QUEST_RUNNING, 10, -1)]
    [InlineData(QUEST_STATUS.QUEST_RUNNING, 20, 1)]
    [InlineData(QUEST_STATUS.QUEST_RUNNING, 30, -1)]
    [InlineData(QUEST_STATUS.QUEST_COMPLETE, 30, 2)]
    public void People_come_and_go_with_the_story(QUEST_STATUS status, int progress, int place)
    {
        Quest(QUEST_STATUS.QUEST_RUNNING, 20);
        // Places 103 at step 20 first, so that the later cases prove a removal or a move. The case
        // expecting place 1 skips this and proves the first arrival instead.
        if (place != 1) Player.CheckAddCharacter(false, -1);
        Quest(status, progress);
        // These cases turn the story back after 103 was placed, so the character is taken out by
        // hand and the last check starts from nobody.
        if (status == QUEST_STATUS.QUEST_ENABLE || progress == 10) Player.RemoveLocateParam(103);
        Player.CheckAddCharacter(false, -1);
        Assert.Equal(place, Player.GetLocateParam(103).mLocateNo);
    }

    [Theory]
    [InlineData(0, false, 2)] // nobody has built for elves: the place of the house is passed over
    [InlineData(11, false, -1)] // the house is too small, and so it stays for the places that follow
    [InlineData(12, true, -1)]
    [InlineData(12, false, 1)]
    public void Houses_decide_who_comes(int house, bool isBeingBuilt, int place)
    {
        // At progress 20 step 10 is behind, so the quest condition of 102 is met and the house
        // alone decides.
        Quest(QUEST_STATUS.QUEST_RUNNING, 20);
        // A level 2 house still being built blocks 102 just as a small one does; the same house,
        // finished, opens place 1.
        if (house > 0) Data.mDictionaryBuildingParam[5] = new(house, 1) { mIsBuild = isBeingBuilt };
        Player.CheckAddCharacter(true, 1);
        Assert.Equal(1, Player.GetLocateParam(101).mLocateNo); // nothing holds them back
        Assert.Equal((place, place >= 0), (Player.GetLocateParam(102).mLocateNo, Player.GetListDiscoveredVillager().Contains(102)));
    }

    [Fact]
    public void A_species_settles_once_and_moves_out_without_its_house()
    {
        Data.mDictionaryBuildingParam[5] = new(11, 1);
        Player.CheckSettleHome();
        Assert.Equal([101], Player.GetListDiscoveredVillager());
        Data.mDictionaryBuildingParam[5] = new(12, 1);
        // Both 101 and 102 are elves. The bigger house would suit 102, but 101 has already settled
        // for the species, so nobody new comes.
        Player.CheckSettleHome();
        Assert.Equal([101], Player.GetListDiscoveredVillager());

        // Without a love record 101 no longer holds the species' turn, and 102 moves in. The place
        // of 101 is untouched by this.
        Player.RemoveLoveParam(101);
        Player.CheckSettleHome();
        Assert.Equal([101, 102], Player.GetListLocateParam().Select(static locate => locate.mCharacterId));
        // Losing the house costs 102 the place but not the love record, so the bond survives
        // moving out.
        Data.mDictionaryBuildingParam.Clear();
        Player.CheckSettleHome();
        Assert.Equal([101], Player.GetListLocateParam().Select(static locate => locate.mCharacterId));
        Assert.Equal([101, 102], Player.GetDictionaryLoveParam().Keys);
    }

    [Fact]
    public void Characters_who_left_the_game_are_forgotten()
    {
        // Character 999 has no table row and stands for someone since removed; 101 shows that
        // valid entries survive.
        foreach (int id in (int[])[101, 999])
        {
            Player.AddLoveParam(id, false);
            Player.AddLocateParam(id, 1, true);
            Data.mListDiscoveredVillager.Add(id);
            Player.AddListVillagerCheckedCharacter(id);
        }
        (Data.mArrayFieldVillagerId[0], Data.mArrayFieldVillagerId[1]) = (999, 101);
        Player.CheckRemoveCharacter();
        // The field array has fixed slots, so the unknown id becomes -1 and 101 keeps its index,
        // whereas the collections checked next drop the entry.
        Assert.Equal([-1, 101], Player.GetArrayFieldVillagerId());
        Assert.Equal([101, 101, 101, 101], [.. Data.mDictionaryLoveParam.Keys, .. Data.mListLocateParam.Select(static locate => locate.mCharacterId), .. Data.mListDiscoveredVillager, .. Data.mListVillagerCheckedCharacter]);
    }
}
