/*
 * Checks how tags in square brackets inside game texts are replaced by names and numbers. The
 * constructor fills small tables for items, furniture, a quest and a request, and creates the
 * player whose names the tags read. The tests then pass texts to the converters of UIManager, and
 * some fill more tables or change the language first. A tag that cannot be resolved has to stay as
 * it was written. Where an error is expected, TakeErrors fetches it.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class TextTagTests : UIStage
{
    readonly PlayerDataManager player;

    public TextTagTests()
    {
        // The search words come from the enum names without their first four characters, so a new
        // tag needs no change here. MAX closes the enum and is no tag.
        Tables.Fill("Common/MessageTextTagEnum", "mID_MESSAGETEXT_TAG | mSearchWord\n" + string.Join('\n', Enum.GetValues<CMessageTextTagEnum.ID_MESSAGETEXT_TAG>()
            .Where(static tag => tag != CMessageTextTagEnum.ID_MESSAGETEXT_TAG.MAX).Select(static tag => $"{tag} | {tag.ToString()[4..]}")));
        Tables.Fill("Item/ItemData", """
            mITEM_ID | mItemNameId
            3        | 30
            5        | 50
            """);
        // The words are the same in the jp and en columns, so tests with these names do not depend
        // on the language.
        Tables.Fill("Text/ItemNameText", """
            mITEM_NAME_ID | mArticle_jp | mItemName_jp | mPlural_jp | mArticle_en | mItemName_en | mPlural_en
            30            | a           | pear         | pears      | a           | pear         | pears
            50            | an          | apple        | apples     | an          | apple        | apples
            """);
        Tables.Fill("LayoutObject/LayoutObjectData", "mLAYOUT_OBJ_ID | mLayoutObjectNameId\n7 | 70");
        Tables.Fill("Text/LayoutObjectNameText", """
            mLAYOUT_OBJECT_NAME_ID | mArticle_jp | mLayoutObjectName_jp | mPlural_jp | mArticle_en | mLayoutObjectName_en | mPlural_en
            70                     | the         | armchair             | armchairs  | the         | armchair             | armchairs
            """);
        // Quest 1 leads to event 4 and has two rewards: two of item 5, then one of furniture 7,
        // with -1 for the missing item. Event 4 asks for twelve of item 3 at progress 10, and
        // request 8 for three of item 5.
        Tables.Fill("Quest/QuestData", "mQUEST_ID | mEventId | mReward01ItemId | mReward01Num | mReward02ItemId | mReward02LayoutObjectID | mReward02Num\n1 | 4 | 5 | 2 | -1 | 7 | 1");
        Tables.Fill("Quest/QuestEventData", "mQUEST_EVENT_ID | mProgress | mTargetItem | mTargetNum\n4 | 10 | 3 | 12");
        Tables.Fill("Quest/RequestData", "mREQUEST_ID | mNeedItemId | mNeedNum | mRewardItemId | mRewardLayoutObjId | mRewardNum\n8 | 5 | 3 | -1 | 7 | 2");

        player = new SceneObject("PlayerData").Add<PlayerDataManager>();
        player.SetPlayerData(new() { mPlayerCharacterName = "Fern", mPlayerTownName = "Mossbell" });
    }

    /// <summary>
    /// The number in an event tag is the progress, so 10 finds the row and 20 leaves the tag. In a
    /// reward tag it picks the first or second reward. [A_AN] takes the article of the item tag
    /// right after it and stays when other text follows. A number that is missing where needed, or
    /// given where none belongs, leaves the tag alone too.
    /// </summary>
    [Theory]
    [InlineData("Hello [PLAYER], of [TOWN]!", "Hello Fern, of Mossbell!")]
    [InlineData("3 times [ITEM,5]", "3 times apple")] // the number is the tag's own
    [InlineData("[ITEM] [PLAYER,1] [SONG,2] [", "[ITEM] [PLAYER,1] [SONG,2] [")]
    [InlineData("[EVENT_TARGET_NUM,10] [EVENT_TARGET_ITEM,10] [EVENT_TARGET_ITEM,20]", "12 pear [EVENT_TARGET_ITEM,20]")]
    [InlineData("[QUEST_REWARD_NUM,1] [QUEST_REWARD,1], [QUEST_REWARD_NUM,2] [QUEST_REWARD,2]", "2 apple, 1 armchair")]
    [InlineData("Bring [A_AN] [REQUEST_TARGET_ITEM]: [REQUEST_TARGET_NUM] [REQUEST_TARGET_ITEMS]", "Bring an apple: 3 apples")]
    [InlineData("[A_AN] or [A_AN] [REQUEST_TARGET_ITEM]", "[A_AN] or an apple")]
    [InlineData("[REQUEST_REWARD_NUM] [REQUEST_REWARD]", "2 armchair")]
    [InlineData("[GIFT_ITEM]", "[GIFT_ITEM]")]
    public void Tags_are_replaced_by_what_they_name(string text, string expected)
    {
        player.SetEventParam(new() { mQuestId = 1 });
        player.SetRequestEvent(new() { mRequestId = 8 });
        Assert.Equal(expected, UIManager.ConvertTagText(text));
    }

    /// <summary>A name is no markup, whatever the player calls themselves.</summary>
    [Fact]
    public void Names_are_shown_as_they_were_typed()
    {
        // Both names look like markup. The result has to equal the escaped text, so the converter
        // must escape what it inserts.
        player.SetPlayerData(new() { mPlayerCharacterName = "<size=9>", mPlayerTownName = "<b>" });
        Assert.Equal(TextLayout.Escape("<size=9> of <b>"), UIManager.ConvertTagText("[PLAYER] of [TOWN]"));
    }

    [Fact]
    public void Without_a_quest_or_request_their_tags_stay()
    {
        const string Text = "[EVENT_TARGET_ITEM,10] [A_AN] [REQUEST_TARGET_ITEM]";
        // An id of -1 stands for no quest and no request. [A_AN] then has no item to take its
        // article from and stays as well.
        player.SetEventParam(new() { mQuestId = -1 });
        player.SetRequestEvent(new() { mRequestId = -1 });
        Assert.Equal(Text, UIManager.ConvertTagText(Text));
    }

    [Fact]
    public void A_reward_that_a_quest_cannot_have_is_told()
    {
        player.SetEventParam(new() { mQuestId = 1 });
        // The quest table has columns for two rewards. Asking for a third keeps the tag and
        // reports one error.
        Assert.Equal("[QUEST_REWARD,3]", UIManager.ConvertTagText("[QUEST_REWARD,3]"));
        Assert.Equal(["Error:指定した報酬番号が表にない番号です"], TakeErrors());
    }

    [Fact]
    public void Places_are_named_by_what_they_are()
    {
        // A house is named after the species living there. A field goes from stage 21 to its
        // parent field 2 and on to name 9. A title map has no name, so its tag stays. FAUN is
        // missing from the species table below, which does no harm because neither of those two
        // maps asks for it.
        Tables.Fill("Common/MapData", """
            mMAP_ID | mCategory | mFieldStageId | mCharacterSpecies
            1       | MAP_HOUSE | -1            | ELF
            2       | MAP_FIELD | 21            | FAUN
            3       | MAP_TITLE | -1            | FAUN
            """);
        Tables.Fill("Character/CharacterSpeciesEnum", "mCHARACTER_SPECIES | mCaracterSpeciesNameId\nELF | 1");
        Tables.Fill("Text/CharacterSpeciesNameText", "mCHARACTER_SPECIES_NAME_ID | mCharacterSpeciesName_jp | mCharacterSpeciesName_en\n1 | エルフ | Elf");
        Tables.Fill("Field/FieldStageData", "mFIELD_STAGE_ID | mParentFieldId\n21 | 2");
        Tables.Fill("Field/FieldData", "mFIELD_ID | mFieldNameId\n2 | 9");
        Tables.Fill("Text/FieldNameText", "mFIELD_NAME_ID | mFieldName_jp | mFieldName_en\n9 | 草原 | Meadow");
        Assert.Equal("エルフの家, 草原, [MAP,3]", UIManager.ConvertTagText("[MAP,1], [MAP,2], [MAP,3]"));
        // From here on the English columns and the English way of forming a house name apply.
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        Assert.EndsWith("'s house", UIManager.ConvertTagText("[MAP,1]"));
    }

    [Fact]
    public void Presents_name_what_was_given_and_what_came_back()
    {
        const string Text = "[A_AN] [GIFT_ITEM] for [GIFT_RETURN_NUM] [GIFT_RETURN] [ITEM,3]";
        // The arguments are the item given, the item returned and how many came back. [ITEM,3]
        // stays here, although ConvertTagText would replace it: this converter knows the gift tags
        // and the article alone.
        Assert.Equal("an apple for 2 pear [ITEM,3]", UIManager.ConvertReturnGiftText(Text, 5, 3, 2));
        // With -1 for the items and the number nothing can be named, and the text comes back
        // unchanged.
        Assert.Equal(Text, UIManager.ConvertReturnGiftText(Text, -1, -1, -1));
    }

    [Fact]
    public void A_land_s_own_texts_need_no_number()
    {
        Tables.Fill("World/WorldLandData", "mLAND_ID | mLandNameId | mEggNameId\n1 | 1 | 1");
        Tables.Fill("Text/WorldLandNameText", "mLAND_NAME_ID | mLandName_jp | mLandName_en\n1 | はじまりの草原 | First Meadow");
        Tables.Fill("Text/WorldEggNameText", "mEGG_NAME_ID | mEggName_jp | mEggName_en\n1 | 草原のたまご | Meadow Egg");
        // The land is passed as an argument, so [LAND] and [EGG] carry no number, and [PLAYER] is
        // left alone. In ConvertTagText the same land has to be named inside the tag, as [LAND,1].
        Assert.Equal("草原のたまごから、はじまりの草原! [PLAYER]", UIManager.ConvertLandText("[EGG]から、[LAND]! [PLAYER]", 1));
        Assert.Equal("はじまりの草原", UIManager.ConvertTagText("[LAND,1]"));
        Assert.Equal("[LAND]", UIManager.ConvertLandText("[LAND]", -1));
    }

    [Fact]
    public void Missions_use_fixed_words()
    {
        // -1 marks what the mission does not ask for, so [CHARACTER] stays in the text. [0] takes
        // the number and [ITEM] the item's name.
        CFieldMissionData.SFieldMissionData mission = new() { mNumber = 4, mItemId = 3, mCharacterId = -1, mSpiritId = -1, mMonsterId = -1, mElement = (CElementData.ELEMENT)(-1), mAddStatus = (CAddStatusData.ADD_STATUS)(-1) };
        Assert.Equal("Find 4 pear with [CHARACTER]", UIManager.ConvertMissionText(mission, "Find [0] [ITEM] with [CHARACTER]"));
        // A number of 0 counts as not given: the tag stays and is not replaced by "0".
        mission.mNumber = 0;
        Assert.Equal("[0]", UIManager.ConvertMissionText(mission, "[0]"));
    }

    [Fact]
    public void What_is_unknown_is_as_long_as_its_name_in_Japanese_only()
    {
        // This row supplies the question mark in both languages.
        Tables.Fill("Text/CommonUiText", "mCOMMON_UI_TEXT | mText_jp | mText_en\nID_UI_TEXT_0001010 | ？ | ?");
        Assert.Equal("？？？", UIManager.ConvertTextQuestionMark("りんご"));
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        // In English the result is five marks, although "an apple" has eight characters; the
        // Japanese word of three gave three.
        Assert.Equal("?????", UIManager.ConvertTextQuestionMark("an apple"));
    }

    /// <summary>
    /// Number 0 is the normal colour, whose category leads to the name in the tag table. Number 1
    /// exists as a column but holds -1, and number 4 has no column; the two report different errors
    /// and give a colour with full red.
    /// </summary>
    [Theory]
    [InlineData(0, 191, "あか", null)]
    [InlineData(1, 255, "", "Error:取得すべき色情報が不正です.")]
    [InlineData(4, 255, "", "Error:家具の色番号の指定が不正です.")]
    public void Furniture_has_a_colour_and_its_name(int number, int red, string name, string? error)
    {
        Tables.Fill("LayoutObject/LayoutObjectData", "mLAYOUT_OBJ_ID | mResourceId\n7 | 1");
        Tables.Fill("LayoutObject/LayoutObjectResourceData", "mLAYOUT_OBJ_RESOURCE_ID | mObjectColorNomal | mObjectColorChange1\n1 | RED | -1");
        Tables.Fill("LayoutObject/LayoutObjectColorCategoryData", "mLAYOUT_OBJ_COLOR_CATEGORY | mLayoutObjColorTagName\nRED | 3");
        Tables.Fill("Text/LayoutObjectColorTagText", "mLAYOUT_OBJ_COLOR_TAG_NAME_ID | mLayoutObjectTagName_jp | mLayoutObjectTagName_en\n3 | あか | red");
        Assert.Equal(red, MathF.Round(UIManager.GetFurnitureColor(7, number).R * 255));
        // SingleOrDefault also fails when more than one error was reported. The errors are taken
        // before the name is asked for, so the count at the end belongs to the name alone: one for
        // number 4, none for the others.
        Assert.Equal(error, TakeErrors().SingleOrDefault());
        if (number != 1) Assert.Equal(name, UIManager.GetFurnitureColorName(7, number));
        Assert.Equal(number == 4 ? 1 : 0, TakeErrors().Count);
    }
}
