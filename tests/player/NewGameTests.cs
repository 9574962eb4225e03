/*
 * Checks what a new game holds and how a game is brought into line with its tables. FillTables
 * puts small tables in place and has to run before CreatePlayerData, which builds the player's
 * lists from their rows. Leave runs the chain of checks on a game, and the tests look at which
 * entries stay, go or are added. The last test uses the built content and the real start instead,
 * and compares the saved text of the game before and after a reload.
 */
using Mossbell.Game;
using static Mossbell.Game.CQuestEnum;

namespace Mossbell.Tests;

public class NewGameTests : PlayerStage
{
    /// <summary>What the title does before it leaves for the town.</summary>
    static void Leave(PlayerDataManager player)
    {
        player.CheckAddQuest();
        player.CheckAddRequest();
        player.CheckSettleHome();
        player.CheckAddCharacter(false, -1);
        player.DiscoverAllRecipe();
        player.LimitItemList();
        player.CheckInvalidItem();
    }

    /// <summary>
    /// The rows come in contrasting groups that differ in few columns, so an expected list shows
    /// which column let a row in or kept it out.
    /// </summary>
    static void FillTables()
    {
        GameTables.Fill("Recipe/RecipeData", "mRECIPE_ID | mRecipeSpiritId=1 | mRecipeIconId=1 | mRecipeDescriptionId=1 | mRecipeNameId=1 | mRecipeKanaId=1\n0 | | | | |\n1 | | | | |");
        // Card 1 has no condition and is open from the start, card 2 waits for quest 1, and card 3
        // must not enter a new game because its chapter is DISABLE.
        GameTables.Fill("CardCollection/CardCollectionData", """
            mCARD_ID | mCardNameId=1 | mResourceId=1 | mAddCardQuestId | mChapterIdEn
            1        |               |               |                 | CHAPTER_01
            2        |               |               | 1               | CHAPTER_01
            3        |               |               |                 | DISABLE
            """);
        // The two quests differ only in the affection they ask for: type 0 is met at once and
        // enables quest 1, type 1 leaves quest 2 disabled. Both use event 1, whose rows give 10 as
        // the first progress and 30 as the last.
        GameTables.Fill("Quest/QuestData", """
            mQUEST_ID | mOffererID=1 | mLeadLovelityTypeID | mEventId | mTextId=1 | mChapterIdEn
            1         |              | 0                   | 1        |           | CHAPTER_01
            2         |              | 1                   | 1        |           | CHAPTER_01
            """);
        GameTables.Fill("Quest/QuestEventData", "mQUEST_EVENT_ID | mProgress\n1 | 10\n1 | 20\n1 | 30");
        GameTables.Fill("Quest/RequestData", "mREQUEST_ID | mNeedItemId | mNeedNum\n8 | 5 | 3");
        // Categories 0 to 13 get the anchors 10 to 23, so MYHOME lands on site 10 and POST on site
        // 23. Sites 14, 15, 19 and 20 stay out of the town, as no building below has their
        // category.
        GameTables.Fill("Town/TownBuildingCategoryData", "mBUILDING_CATEGORY | mBuildingAnchorId\n" + string.Join('\n', Enumerable.Range(0, 14).Select(static i => $"{(CTownBuildingCategoryData.BUILDING_CATEGORY)i} | {10 + i}")));
        GameTables.Fill("Town/TownBuildingData", """
            mBUILDING_ID | mBuildingCategory
            100001       | MYHOME
            200001       | CARPENTER
            300001       | FURNITURE
            400001       | SHOP
            700001       | HOKORA
            800001       | MINE
            900001       | FARM
            1100001      | LOTTERY
            1200001      | PAINT
            1300001      | POST
            """);
        GameTables.Fill("Home/HomeData", "mHOME_ID | mBuildingId\n1 | 100001");
        GameTables.Fill("Character/CharacterData", "mCHARACTER_ID | mCharacterSpecies | mLocateId\n11 | DWARF | 1\n12 | ELF | 1");
        GameTables.Fill("Character/CharacterLocate", "mLOCATEID | mLocateNo | mPlacementType | mBuilding_Level | mAPPEAR_QUEST_ID\n1 | 1 | FIX | | 1");
        GameTables.Fill("Item/ItemData", "mITEM_ID\n5");
    }

    [Fact]
    public void A_new_game_has_its_town_its_quests_and_empty_hands()
    {
        FillTables();
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        Player.CreatePlayerData();

        Assert.Equal(("Fern", "My Town", 1, 0, 1, 50), (Player.GetPlayerCharacterName(), Player.GetPlayerTownName(), Player.GetLevel(), Player.GetGold(), Player.GetStoryProgress(), Player.GetConfigurationParam().mVolumeSE));
        Assert.Equal([0, 1], Data.mListDiscoveredRecipe);
        Assert.Equal([(1, true, false), (2, false, false)], Data.mListCardCollectionParam.Select(static card => (card.mCardId, card.mIsOpen, card.mIsNew)));
        Assert.Equal([(1, QUEST_STATUS.QUEST_ENABLE, 10, 30), (2, QUEST_STATUS.QUEST_DISABLE, 10, 30)], Data.mListQuest.Select(static quest => (quest.mQuestId, quest.mStatus, quest.mProgress, quest.mLastProgress)));
        // The order counts as well: the home on site 10 comes last, behind the other buildings.
        // The third number is the species, with -1 where none belongs to the building.
        Assert.Equal([(11, 200001, 3), (12, 300001, 4), (13, 400001, -1), (16, 700001, -1), (17, 800001, -1), (18, 900001, -1), (21, 1100001, -1), (22, 1200001, -1), (23, 1300001, -1), (10, 100001, 0)],
            Data.mDictionaryBuildingParam.Select(static site => (site.Key, site.Value.mBuildingId, site.Value.mCharacterSpeciesId)));
        Assert.Equal((1, false, 1001, -1, 10), (Player.GetMyHomeId(), Player.IsBuildMyHome(), Player.GetDwarfParam()[0].mCharacterId, Player.GetFieldVillagerId(1), Player.GetQuestParamById(1).mFirstProgress));
        Assert.Equal((DefineSanctuary.FARM_HILL_STATE.EMPTY, -1), (Player.GetFarmHillParam(2).mFarmHillState, Player.GetFarmHillParam(2).mBudItemId));
        Player.GetFurnitureLayoutRoomB1(out int wall, out _, out int floor, out _, out var layout, out _);
        Assert.Equal((101, 102, 0, -1), (wall, floor, layout.Count, Player.GetArraySpiritDeck(4)[2]));
        Assert.Empty(Player.GetListItemParam());
        // The test asks for no save itself, yet there must be one to load.
        Assert.True(Player.LoadPlayerData());
    }

    [Fact]
    public void Nothing_breaks_when_rows_have_gone_since_the_save()
    {
        FillTables();
        // Only spirit 1 has a row. Of the deck 1, 2, 3 set below, the last two must therefore read
        // as -1.
        GameTables.Fill("Spirit/SpiritData", "mSPIRIT_ID\n1");
        Player.CreatePlayerData();
        var town = Data;
        Player.SetPlayerData(LongGame.Make());
        // The long game gets the buildings of the new one, so that its town fits the rows filled
        // above.
        Data.mDictionaryBuildingParam = town.mDictionaryBuildingParam;
        Player.SetArraySpiritDeck(0, [1, 2, 3]);

        Leave(Player);
        // Quest 200 has no row in the table, and setting its status must still pass without an
        // exception.
        foreach (int quest in (int[])[1, 200]) Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
        Player.CheckRemoveCharacter();

        Assert.Equal([1, 2], Player.GetListQuest().Select(static quest => quest.mQuestId));
        Assert.Equal([8], Player.GetListRequestParam().Select(static request => request.mRequestId));
        // Card 3 is in this list, although a new game leaves it out for its DISABLE chapter.
        Assert.Equal([1, 2, 3], Player.GetListCardCollectionParam().Select(static card => card.mCardId));
        Assert.Equal([1, -1, -1], Player.GetArraySpiritDeckParameter(0).Select(static spirit => spirit.mSpiritId));
        // The spirit list keeps its 300 entries, but only the one whose spirit has a row is
        // counted as stock.
        Assert.Equal((0, 1, 300), (Player.GetListItemParam().Count, Player.GetSpiritStockNum(), Player.GetListSpiritStock().Count));
        TakeErrors();
    }

    [Fact]
    public void The_game_s_own_tables_make_a_game_that_can_go_on()
    {
        // The player of the base class has to go, with a step after it, before the game starts and
        // makes its own. Otherwise two would be there to be found.
        Player.Object.Destroy();
        Step();
        Resources.Open(Repository.BuiltContent);
        GameStart.Begin();
        for (int steps = 0; steps < 300 && SceneStateManager.GetSceneLevel() != DefineScene.SCENE.TITLE; steps++) Step();
        var player = PlayerManager.GetPlayerDataManager()!;
        Leave(player);

        // A table that is null counts as having no rows, and the player's list must then be empty.
        Assert.Equal(CQuestData.mQuestDataStructDic?.Count ?? 0, player.GetListQuest().Count);
        Assert.Equal(CRecipeData.mRecipeDataStructDic?.Count ?? 0, player.GetPlayerData().mListDiscoveredRecipe.Count);
        player.SavePlayerData();
        string saved = RecordJson.Write(PlayerDataSave.Serialize(player.GetPlayerData()));
        Assert.True(player.LoadPlayerData());
        Leave(player);
        // Equal text means that the second pass over the loaded game added, dropped and changed
        // nothing that is saved. The checks must stay repeatable, or a game would drift a little
        // with every start.
        Assert.Equal(saved, RecordJson.Write(PlayerDataSave.Serialize(player.GetPlayerData())));
        TakeErrors(); // not all tables have their rows yet
    }
}
