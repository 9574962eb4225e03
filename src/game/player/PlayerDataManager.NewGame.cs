/*
 * Decides at startup whether there is a game to go on with, and builds a new one when asked.
 * SetupPlayerData either keeps the loaded data and its language, or leaves mPlayerData null and
 * takes the language from the device. CreatePlayerData relies on that language for the default
 * names, so it has to run afterwards. It first creates the data object, since all its helpers
 * write into mPlayerData, then fills decks, plots, rooms, cards, quests, requests and the town,
 * and saves at the end.
 */
using Mossbell.Engine;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.DefineSanctuary;

namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    /// <summary>Loads the save, if there is one, and with it the language of the run.</summary>
    public void SetupPlayerData(Action callback)
    {
        // IsInitialized is asked only after a successful load. A save that loads but was never
        // begun counts as no save.
        if (LoadPlayerData() && IsInitialized()) GameMain.LANGUAGE = GetLanguageType();
        else
        {
            mPlayerData = null!;
            // Any device language but "ja" gives English, so "fr" does too.
            GameMain.LANGUAGE = Device.Current.Language == "ja" ? BinaryDataSetter.LANGUAGE_TYPE.JP : BinaryDataSetter.LANGUAGE_TYPE.EN;
        }
        callback();
    }

    /// <summary>Begins a new game, and saves it.</summary>
    public void CreatePlayerData()
    {
        mPlayerData = new()
        {
            mIsInitialized = true,
            mLevel = 1,
            mLanguageType = GameMain.LANGUAGE,
            mPlayerCharacterName = UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_DEFAULT_PLAYER_NAME, GameMain.LANGUAGE),
            mPlayerTownName = UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_DEFAULT_TOWN_NAME, GameMain.LANGUAGE),
            mArrayFieldVillagerId = [-1, -1],
            mMyCardParameter = new() { mIconCharacterId = 101, mMyCardComment = "" },
            mStoryProgress = 1,
            mTownSymbolId = -1,
        };
        for (int deck = 0; deck < DefineSpirit.SPIRIT_ARRAY_NUM; deck++) SetArraySpiritDeck(deck, [-1, -1, -1]);
        mPlayerData.mConfigurationParam.Initialize();
        mPlayerData.mRequestEventParam.Initialize();
        // By reference, so that Initialize works on the array's own elements and not on copies.
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan()) dwarf.Initialize();
        PreparePlots();
        PrepareRooms();

        DiscoverAllRecipe();
        AddFirstCards();
        CheckAddQuest();
        CheckAddRequest();
        BuildFirstTown();
        // Last, so that the save holds the finished town and lists.
        SavePlayerData();
    }

    public void DiscoverAllRecipe()
    {
        // Before the recipe table is loaded this adds nothing. Repeated calls add only recipes
        // that aren't in the list yet.
        foreach (int id in CRecipeData.mRecipeDataStructDic?.Keys ?? []) AddOnce(mPlayerData.mListDiscoveredRecipe, id);
    }

    /// <summary>
    /// The state is set after Initialize, so each plot ends up EMPTY whatever Initialize puts
    /// there.
    /// </summary>
    void PreparePlots()
    {
        foreach (ref var plot in mPlayerData.mHokoraFlowerParam.AsSpan()) { plot.Initialize(); plot.mHokoraFlowerState = HOKORA_FLOWER_STATE.EMPTY; }
        foreach (ref var plot in mPlayerData.mFarmHillParam.AsSpan()) { plot.Initialize(); plot.mFarmHillState = FARM_HILL_STATE.EMPTY; }
        foreach (ref var plot in mPlayerData.mMineDepositParam.AsSpan()) { plot.Initialize(); plot.mMineDepositState = MINE_DEPOSIT_STATE.EMPTY; }
    }

    /// <summary>
    /// All three floors start alike, with wallpaper 101, floor 102 and two empty lists.
    /// </summary>
    void PrepareRooms()
    {
        const int WallPaper = 101, FloorPaper = 102;
        mPlayerData.mFurnitureLayoutRoom1F = Room(WallPaper, 0, FloorPaper, 0, [], []);
        mPlayerData.mFurnitureLayoutRoom2F = Room(WallPaper, 0, FloorPaper, 0, [], []);
        mPlayerData.mFurnitureLayoutRoomB1 = Room(WallPaper, 0, FloorPaper, 0, [], []);
    }

    /// <summary>Cards without any condition are open from the start.</summary>
    void AddFirstCards()
    {
        // Doesn't look for cards already in the list, so it is meant for the fresh data of a new
        // game only.
        foreach (var (id, row) in CCardCollectionData.mCardCollectionDataStructDic ?? [])
        {
            if (!ExistChapter(row.mChapterId, row.mChapterIdEn)) continue;
            // A card with -1 in all three conditions starts open; with -1, 5, -1 it is added too,
            // but closed.
            bool isOpen = row is { mAddCardQuestId: < 0, mAddCardCompleteCardId: < 0, mAddCardCharacterId: < 0 };
            mPlayerData.mListCardCollectionParam.Add(NewCard(id) with { mIsOpen = isOpen });
        }
    }

    void BuildFirstTown()
    {
        (BUILDING_CATEGORY Category, int Building)[] buildings =
        [
            (BUILDING_CATEGORY.CARPENTER, 200001), (BUILDING_CATEGORY.FURNITURE, 300001), (BUILDING_CATEGORY.SHOP, 400001),
            (BUILDING_CATEGORY.HOKORA, 700001), (BUILDING_CATEGORY.MINE, 800001), (BUILDING_CATEGORY.FARM, 900001),
            (BUILDING_CATEGORY.LOTTERY, 1100001), (BUILDING_CATEGORY.PAINT, 1200001), (BUILDING_CATEGORY.POST, 1300001),
        ];
        // Before the Employ calls, which read these buildings' records back.
        foreach (var (category, building) in buildings) SetBuilding(AnchorOf(category), building, null, -1);
        Employ(BUILDING_CATEGORY.CARPENTER, CCharacterSpeciesEnum.CHARACTER_SPECIES.DWARF);
        Employ(BUILDING_CATEGORY.FURNITURE, CCharacterSpeciesEnum.CHARACTER_SPECIES.GNOME);
        SetMyHome(1, null);

        // Copies the stored record and changes the species alone, so the building set above is
        // kept.
        void Employ(BUILDING_CATEGORY category, CCharacterSpeciesEnum.CHARACTER_SPECIES species) =>
            SetBuildingParam(AnchorOf(category), GetBuildingParam(AnchorOf(category)) with { mCharacterSpeciesId = (int)species });
    }
}
