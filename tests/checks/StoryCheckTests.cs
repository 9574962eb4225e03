/*
 * Checks what the story's tables must agree on: quests with their steps and texts, orders,
 * requests, tutorial pages and message tags. Each test passes its tables straight to
 * Checking.Mistakes and compares the whole list, so one message too many fails it as surely as one
 * too few. Several rules tie two tables together, and the message then stands at the row where the
 * conflict shows. That can be another table than the one with the wrong cell.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

/// <summary>Quests, requests and the guides.</summary>
public class StoryCheckTests
{
    /// <summary>
    /// The text 1 has a title, thanks and the title of one step. It is enough for a quest with the
    /// single step 10 and too little for one that goes on to 20.
    /// </summary>
    const string Texts = """
        mQUEST_UI_TEXT_ID | mQuestUiTextCategory | mQuestUiText_jp | mQuestUiText_en
        1                 | QUEST_TITLE          | 卵              | An egg
        1                 | QUEST_THANKS         | どうも          | Thanks
        1                 | EVENT_TITLE_01       | 歩く            | Walk
        """;

    [Fact]
    public void A_quest_needs_its_titles_and_steps_that_can_be_done()
    {
        // Quest 2 belongs to the main story but waits for 3, a higher number. Its steps reach 20,
        // so it needs a second step title, which the text 1 lacks. Quest 3 waits for itself
        // through the second lead column, so both columns are looked at; it has no event and needs
        // no step titles. The first step has mOpenWorld set, and no message about the egg comes.
        var mistakes = Checking.Mistakes<QuestCheck>(
            ("Text/QuestUiText", Texts),
            ("Quest/QuestData", """
                mQUEST_ID | mCategoryID     | mLeadQuestID | mLeadQuest02ID | mEventId | mTextId
                1         | CHARACTER_QUEST |              |                | 1        | 1
                2         | MAIN_STORY      | 3            |                | 2        | 1
                3         | CHARACTER_QUEST |              | 3              |          | 1
                """),
            ("Quest/QuestEventData", """
                mQUEST_EVENT_ID | mProgress | mEventTrigger | mTargetCharacter | mTargetMap | mTargetItem | mTargetNum | mOpenWorld
                1               | 10        | TRIG_TALK     | 1                |            | 5           | 2          | 1
                2               | 10        | TRIG_TALK     |                  | 1          |             |            |
                2               | 15        | TRIG_MAPIN    |                  | 1          |             |            |
                2               | 20        | TRIG_MAPOUT   | 1                | 1          | 5           |            |
                """),
            ("Quest/QuestEventDefine", """
                mQUEST_EVENT_ENUM | mQuestId | mProgress
                OPEN_FARM         | 1        | 10
                OPEN_MINE         | 1        | 20
                """));

        // Step 15 is no multiple of ten. The step 20 names the item 5 without a number, while the
        // first step names it with 2 and passes. OPEN_MINE points to step 20 of quest 1, whose
        // only step is 10.
        Assert.Equal([
            "QuestData 3: The main story counts upwards.",
            "QuestData 3: Its text EVENT_TITLE_02 is missing.",
            "QuestData 4: It waits for itself to be complete.",
            "QuestEventData 3: TRIG_TALK needs a character.",
            "QuestEventData 4: Steps count in tens, from 10 up to 200.",
            "QuestEventData 5: It must say how many.",
            "QuestEventDefine 3: The quest 1 has no step 20.",
        ], mistakes);
    }

    /// <summary>
    /// Without the column mOpenWorld no step opens the world. The fault lies in the table as a
    /// whole, so the message carries the header's number 1.
    /// </summary>
    [Fact]
    public void Somebody_must_give_the_first_egg() =>
        Assert.Equal(["QuestEventData 1: No step gives the egg of the land 1, without which the world map stays closed."], Checking.Mistakes<QuestCheck>(("Quest/QuestEventData", """
            mQUEST_EVENT_ID | mProgress | mTargetCharacter
            1               | 10        | 1
            """)));

    /// <summary>
    /// The order's number decides which targets there are: 0 fills [0], 1 fills [0] to [2] and 9
    /// fills none. The Japanese column is read before the English one, which puts row 4 ahead of
    /// row 3. Leaving a target out is allowed, as the English text of order 1 does with [2].
    /// </summary>
    [Fact]
    public void An_order_names_only_targets_that_it_is_given() =>
        Assert.Equal(["QuestOrderUIText 4: Nothing stands for [0] here.", "QuestOrderUIText 3: Nothing stands for [3] here."], Checking.Mistakes<OrderTextCheck>(("Text/QuestOrderUIText", """
            mQUEST_ORDER_ID | mQuestOrderUIText_jp | mQuestOrderUIText_en
            0               | [0]と話す            | Talk to [0]
            1               | [0]に[1]を[2]個      | Bring [0] [3] [1]
            9               | [0]へ行く            | Go there
            """)));

    /// <summary>
    /// An item and a number above zero belong together: 5 with 0 asks for nothing, and 1 without an
    /// item gives nothing. Both requests begin at message 0, spoken by 7, which suits request 1 but
    /// not request 2 of character 8. That conflict is told at the message's row.
    /// </summary>
    [Fact]
    public void A_request_asks_for_something_and_gives_something() =>
        Assert.Equal(["RequestData 3: It asks for nothing.", "RequestData 3: It gives nothing.", "RequestMessageText 2: The request 2 begins here, but somebody else speaks.", "RequestData 3: It waits for itself to be complete."], Checking.Mistakes<RequestCheck>(
            ("Quest/RequestData", """
                mREQUEST_ID | mCharacterId | mRequestMessageId | mLeadRequestId | mNeedItemId | mNeedLayoutOBJId | mNeedNum | mRewardItemId | mRewardNum
                1           | 7            | 0                 |                | 5           |                  | 1        | 5             | 1
                2           | 8            | 0                 | 2              |             | 5                | 0        |               | 1
                """),
            ("Text/RequestMessageText", """
                mREQUEST_MESSAGE_ID | mCharacterId | mText_jp | mText_en
                0                   | 7            | ほしい   | I want one
                """)));

    /// <summary>
    /// Pages count from 0 without gaps, and the jump from 0 to 2 is told at the row after the gap.
    /// What a page needs depends on its type: a text page takes a title and no picture, an image
    /// page needs one, and a message window needs a speaker. The present's window has its speaker,
    /// yet fails because a talk is already going on there.
    /// </summary>
    [Fact]
    public void A_tutorials_pages_are_counted_and_have_what_their_window_shows() =>
        Assert.Equal([
            "TutorialData 3: The page 1 of TUTORIAL_WORLD_01 is missing.",
            "TutorialData 3: The page needs a title.",
            "TutorialData 4: Somebody must say it.",
            "TutorialData 5: The page needs a picture.",
            "TutorialData 6: Somebody is talking already: it needs a dialog.",
            "TutorialData 7: A page of text has no picture.",
        ], Checking.Mistakes<TutorialCheck>(("Tutorial/TutorialData", """
            mTUTORIAL_TYPE               | mNum | mTutorialPageType    | mTutorialPageTitle | mTutorialPageText | mTutorialPageCharacter | mImagePath
            TUTORIAL_WORLD_01            | 0    | TUTO_PAGE_TXT_A      | 1                  | 1                 |                        |
            TUTORIAL_WORLD_01            | 2    | TUTO_PAGE_TXT_A      |                    | 1                 |                        |
            TUTORIAL_ITEM_MENU_01        | 0    | TUTO_PAGE_MES_WINDOW |                    | 1                 |                        |
            TUTORIAL_STAGE_02            | 0    | TUTO_PAGE_IMG_A      | 1                  | 1                 |                        |
            TUTORIAL_VILLAGER_PRESENT_01 | 0    | TUTO_PAGE_MES_WINDOW |                    | 1                 | 1                      |
            TUTORIAL_STAGE_01            | 0    | TUTO_PAGE_TXT_A      | 1                  | 1                 |                        | Apple
            """)));

    /// <summary>
    /// Only the search words count, not the names of the tags. ITEM stands first and matches the
    /// beginning of ITEMS, so the later tag would never be reached.
    /// </summary>
    [Fact]
    public void No_tag_begins_with_an_earlier_one() =>
        Assert.Equal(["MessageTextTagEnum 4: ITEMS would be taken for ITEM."], Checking.Mistakes<MessageTagCheck>(("Common/MessageTextTagEnum", """
            mID_MESSAGETEXT_TAG | mSearchWord
            TAG_PLAYER          | PLAYER
            TAG_TOWN            | ITEM
            TAG_CHARACTER       | ITEMS
            """)));
}
