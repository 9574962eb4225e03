/*
 * Checks how quests, requests and cards move on as the player does things. The constructor fills
 * tables shared by the tests and only then calls CheckAddQuest, which builds the player's quest
 * list from them. The tests change status, progress, affection, items or monsters and read the
 * result as Statuses, one digit for each quest in list order, or as OpenCards. Adding or
 * reordering a quest row therefore changes the expected strings in several tests.
 */
using Mossbell.Game;
using static Mossbell.Game.CQuestEnum;

namespace Mossbell.Tests;

public class QuestTests : PlayerStage
{
    public QuestTests()
    {
        // The tables below fill the English chapter column, so the language has to be set before
        // the rows are checked.
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        // Each row tries another condition: 2 waits for 1, 3 for both 1 and 2, 8 for 2 through the
        // second column alone, 4 for quest 1 and affection 2, 5 for affection 1. Quest 6 is shut
        // by its chapter and 7 is free from the start.
        GameTables.Fill("Quest/QuestData", """
            mQUEST_ID | mCategoryID     | mLeadQuestID | mLeadQuest02ID | mOffererID | mLeadLovelityTypeID | mNextQuestEnableTiming | mEventId | mChapterIdEn
            1         | MAIN_STORY      |              |                | 101        |                     | IMMEDIATELY            | 1        | CHAPTER_01
            2         | MAIN_STORY      | 1            |                | 101        |                     | RELOCATION             | 2        | CHAPTER_01
            3         | CHARACTER_QUEST | 1            | 2              | 101        |                     |                        | 2        | CHAPTER_01
            4         | CHARACTER_QUEST | 1            |                | 101        | 2                   |                        | 2        | CHAPTER_01
            5         | CHARACTER_QUEST |              |                | 101        | 1                   |                        | 2        | CHAPTER_01
            6         | CHARACTER_QUEST |              |                | 101        | 0                   |                        | 2        | DISABLE
            7         | CHARACTER_QUEST |              |                | 101        | 0                   |                        | 2        | CHAPTER_01
            8         | CHARACTER_QUEST |              | 2              | 101        | 0                   |                        | 2        | CHAPTER_01
            """);
        // Event 1 is a chain of six kinds of step: talk, hunt three, hunt two, bring two items,
        // enter map 0, leave map 1. Its last progress, 60, is also where quest 1 stands once it is
        // complete.
        GameTables.Fill("Quest/QuestEventData", """
            mQUEST_EVENT_ID | mProgress | mEventTrigger | mTargetMap | mTargetCharacter | mTargetMonster | mTargetItem | mTargetNum
            1               | 10        | TRIG_TALK     |            | 101              |                |             |
            1               | 20        | TRIG_TALK     |            |                  | 7              |             | 3
            1               | 30        | TRIG_TALK     |            |                  | 7              |             | 2
            1               | 40        | TRIG_TALK     |            | 101              |                | 5           | 2
            1               | 50        | TRIG_MAPIN    | 0          |                  |                |             |
            1               | 60        | TRIG_MAPOUT   | 1          |                  |                |             |
            2               | 10        | TRIG_MAPIN    | 1          |                  |                |             |
            """);
        // Map 1 belongs to field stage 4, which ties step 60 of event 1 to the stage flags set in
        // the test below.
        GameTables.Fill("Common/MapData", "mMAP_ID | mCategory | mFieldStageId\n0 | MAP_TOWN |\n1 | MAP_FIELD | 4");
        GameTables.Fill("Item/ItemData", "mITEM_ID\n5");
        // A level of affection costs 10, so each gain of 10 lifts character 101 by one.
        GameTables.Fill("Character/CharacterLovelityData", "mLOVELITY_TYPE_ID | mLovelityNeedExp\n0 | 10\n1 | 10\n2 | 10");
        GameTables.Fill("Character/CharacterData", "mCHARACTER_ID\n101");
        // Again one condition for each card: 1 and 2 follow the progress of quest 1, 3 a completed
        // card 1, 4 the character 101. Card 5 is shut by its chapter.
        GameTables.Fill("CardCollection/CardCollectionData", """
            mCARD_ID | mCardNameId=1 | mResourceId=1 | mAddCardQuestId | mAddCardQuestProgress | mAddCardCompleteCardId | mAddCardCharacterId | mChapterIdEn
            1        |               |               | 1               | 20                    |                        |                     | CHAPTER_01
            2        |               |               | 1               | 60                    |                        |                     | CHAPTER_01
            3        |               |               |                 |                       | 1                      |                     | CHAPTER_01
            4        |               |               |                 |                       |                        | 101                 | CHAPTER_01
            5        |               |               |                 |                       |                        |                     | DISABLE
            """);
        Player.CheckAddQuest();
    }

    /// <summary>
    /// In these strings 0 is disabled, 1 enabled, 2 running and 4 complete. "10000010" says that
    /// only quests 1 and 7 are enabled.
    /// </summary>
    string Statuses => string.Concat(Player.GetListQuest().Select(static quest => (int)quest.mStatus));
    int[] OpenCards => [.. Player.GetListCardCollectionParam().Where(static card => card.mIsOpen).Select(static card => card.mCardId)];

    [Fact]
    public void Quests_open_when_those_before_them_are_complete()
    {
        Assert.Equal("10000010", Statuses);
        Player.SetQuestStatusById(1, QUEST_STATUS.QUEST_COMPLETE);
        Assert.Equal(("41011010", 60, 2), (Statuses, Player.GetQuestProgressById(1), Player.GetStoryProgress())); // nobody knows 101 yet, who so holds nothing back
        // Quest 1 has the timing IMMEDIATELY, so completing it opened its followers at once. Quest
        // 2 has RELOCATION: 3 and 8 stay at 0 when it completes.
        Player.SetQuestStatusById(2, QUEST_STATUS.QUEST_COMPLETE);
        Assert.Equal("44011010", Statuses);
        // These calls open 3 and 8. The string keeps its eight digits, so calling again adds no
        // quest twice.
        Player.CheckAddQuest();
        Player.CheckAddQuest();
        Assert.Equal("44111011", Statuses);
    }

    [Fact]
    public void Affection_opens_quests()
    {
        // Once 101 is known, affection counts, and completing quest 1 no longer opens 4 and 5 as
        // it did in the test before.
        Player.AddLoveParam(101, false);
        Player.SetQuestStatusById(1, QUEST_STATUS.QUEST_COMPLETE);
        Assert.Equal("41000010", Statuses);
        // The first 10 reach affection 1 and open quest 5, the next 10 reach affection 2 and open
        // quest 4. IncreaseLoveExp looks at the quests itself, without CheckAddQuest.
        Player.IncreaseLoveExp(101, 10);
        Assert.Equal("41001010", Statuses);
        Player.IncreaseLoveExp(101, 10);
        Assert.Equal("41011010", Statuses);
    }

    [Fact]
    public void A_running_quest_knows_whether_its_step_is_done()
    {
        Player.SetQuestStatusById(1, QUEST_STATUS.QUEST_RUNNING);
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Step(20));
        // Five of monster 7 count as three, because the count stops at the target. Monster 8 is
        // not hunted for, but is still noted as discovered.
        Player.AddDefeatEnemy(new() { [7] = 5, [8] = 1 });
        Assert.Equal((3, 2), (Player.GetQuestParamById(1).mMonsterCount, Data.mListDiscoveredMonster.Count));
        Assert.Equal(QUEST_STATUS.QUEST_ACHIEVED, Check([], EVENT_TRIGGER.TRIG_TALK));
        Assert.Equal((QUEST_STATUS.QUEST_RUNNING, 0), (Step(30), Player.GetQuestParamById(1).mMonsterCount)); // the next hunt counts anew
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Step(40));
        Player.AddItem(5, 2);
        // The two items are there, but step 40 has the trigger TRIG_TALK, so a check for
        // TRIG_MAPIN leaves it running. MAX is accepted for steps of each trigger tried here.
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Check(null, EVENT_TRIGGER.TRIG_MAPIN));
        Assert.Equal(QUEST_STATUS.QUEST_ACHIEVED, Check(null, EVENT_TRIGGER.MAX));
        Assert.Equal(QUEST_STATUS.QUEST_ACHIEVED, Step(50));

        // Step 50 was achieved as soon as it was set, so the status is put back by hand to try the
        // lists of maps. The step is done only when target map 0 is in the list, wherever it
        // stands.
        Player.SetQuestStatusById(1, QUEST_STATUS.QUEST_RUNNING);
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Check([], EVENT_TRIGGER.MAX));
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Check([1], EVENT_TRIGGER.MAX));
        Assert.Equal(QUEST_STATUS.QUEST_ACHIEVED, Check([1, 0], EVENT_TRIGGER.MAX));

        Step(60);
        // Leaving map 1 is not enough for step 60. Even with stage 4 challenged and attained the
        // quest keeps running, until the last field run is marked as cleared.
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Check([1], EVENT_TRIGGER.MAX));
        Player.SetChallengeStage(4, true);
        Player.SetAttainStage(4, true);
        Assert.Equal(QUEST_STATUS.QUEST_RUNNING, Check([1], EVENT_TRIGGER.MAX));
        Player.SetLastFieldPlayerParameter(new() { mIsClear = true });
        Assert.Equal(QUEST_STATUS.QUEST_ACHIEVED, Check([1], EVENT_TRIGGER.MAX));

        // This local function hides the Step of the base class, so within this test Step sets a
        // progress and does not run the world. Setting a progress also takes an achieved quest
        // back to running, unless the new step is already done.
        QUEST_STATUS Step(int progress)
        {
            Player.SetQuestProgressById(1, progress);
            return Player.GetQuestParamById(1).mStatus;
        }
        QUEST_STATUS Check(List<int>? maps, EVENT_TRIGGER trigger)
        {
            Player.GetQuestParamById(1).CheckAchieved(maps, trigger);
            return Player.GetQuestParamById(1).mStatus;
        }
    }

    [Fact]
    public void Cards_open_with_the_story()
    {
        // The four cards with an open chapter enter the list closed, and card 5 does not enter it.
        Player.CheckNewCard();
        Assert.Equal([1, 2, 3, 4], Player.GetListCardCollectionParam().Select(static card => card.mCardId));
        Assert.Empty(OpenCards);
        Player.SetQuestProgressById(1, 20);
        Assert.Equal([1], OpenCards);
        // Parts 0 to 11 make card 1 complete, which is what card 3 waits for. The next line makes
        // 101 known for card 4.
        for (int part = 0; part < 12; part++) Player.AddCardCollection(1, part);
        Player.AddLocateParam(101, 1, true);
        Player.SetQuestProgressById(1, 60);
        // Card 1 opened on reaching step 20, but card 2, tied to the last step 60, stays closed
        // until the quest is complete.
        Assert.Equal([1, 3, 4], OpenCards);
        Player.SetQuestStatusById(1, QUEST_STATUS.QUEST_COMPLETE);
        Assert.Equal([1, 2, 3, 4], OpenCards);
    }

    [Fact]
    public void Quests_and_requests_follow_their_tables()
    {
        GameTables.Fill("Quest/RequestData", "mREQUEST_ID | mNeedItemId | mNeedNum\n8 | 5 | 3\n9 | 5 | 1");
        Player.CheckAddRequest();
        Player.SetRequestStatus(8, QUEST_STATUS.QUEST_RUNNING);
        Player.SetQuestStatusById(7, QUEST_STATUS.QUEST_RUNNING);
        // Compared with the first table, request 9 is gone and 7 is new. The quest table below
        // likewise keeps 7, adds 9 and drops the rest.
        GameTables.Fill("Quest/RequestData", "mREQUEST_ID | mNeedItemId | mNeedNum\n7 | 5 | 3\n8 | 5 | 3");
        GameTables.Fill("Quest/QuestData", "mQUEST_ID | mEventId\n7 | 2\n9 | 2");
        Player.CheckAddRequest();
        Player.CheckAddQuest();
        // What is kept holds its place and its status, and new entries go to the end, so 8 stands
        // before 7 whatever the order of the table.
        Assert.Equal([8, 7], Player.GetListRequestParam().Select(static request => request.mRequestId));
        // A request that is gone reads as one with the id -1 and not as null.
        Assert.Equal((QUEST_STATUS.QUEST_RUNNING, 3, -1), (Player.GetRequestParam(8).mStatus, Player.GetRequestParam(8).mNeedNum, Player.GetRequestParam(9).mRequestId));
        Assert.Equal("21", Statuses);
    }

    [Fact]
    public void A_quest_that_is_not_there_reads_as_the_first()
    {
        Assert.Equal(1, Player.GetQuestParamById(99).mQuestId);
        Player.SetQuestStatusById(99, QUEST_STATUS.QUEST_COMPLETE);
        Data.mListQuest.Clear();
        // With an empty list there is no first quest to fall back on, and a disabled one is
        // returned, so callers get no null.
        Assert.Equal(QUEST_STATUS.QUEST_DISABLE, Player.GetQuestParamById(1).mStatus);
        Assert.Equal(2, TakeErrors().Count);
    }
}
