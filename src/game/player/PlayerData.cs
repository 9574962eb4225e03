using System.Text.Json.Serialization;

namespace Mossbell.Game;

/// <summary>Everything that the player has done. The fields' names and order are also those of the save file.</summary>
public sealed class PlayerData
{
    /// <summary>The game has been started from the title.</summary>
    public bool mIsStarted;
    public bool mIsForcedToDownloadBundle;

    // What a game server knows the player by; this edition has none.
    public bool mIsMovingData, mIsSendMovingWelcome;
    public string mMovingPasskey = "", mMovingPassword = "";
    public long mUserId;
    public string mAuthToken = "";
    public long mExpireAuthToken;
    public string mUserItemLastModifyId = "";
    public long mUserItemLastModifyUTime;
    public string mUserPlayFieldStageId = "", mFollowUserModifyId = "", mUserToken = "", mClientToken = "";

    /// <summary>A new game was made; without this mark the state counts for nothing.</summary>
    public bool mIsInitialized;
    public string mPlayerCharacterName = "", mPlayerTownName = "";
    public int mLevel;
    public int mExp;
    public int mGold;
    /// <summary>Older saves kept their lottery tickets here; now they are an item.</summary>
    public int mLotteryTicket;

    public List<PlayerSpiritParameter> mListSpiritStock = [];
    /// <summary>The spirits of each deck; -1 is an empty place.</summary>
    [JsonIgnore] public int[,] mArraySpiritDeck = new int[DefineSpirit.SPIRIT_ARRAY_NUM, DefineSpirit.SPIRIT_EQUIP_NUM];
    public int mSelectedSpiritDeckIndex;
    /// <summary>The villagers who come along to the fields; -1 is nobody.</summary>
    public int[] mArrayFieldVillagerId = new int[2];

    public List<string> mListFollow = [], mListFriend = [], mListRecieveMaxUserId = [], mListVisit = [], mListVisitPresent = [], mListSendLoveUserId = [];
    public string mLastAccessServerDay = "";
    public int mFollowNum, mFollowerNum;
    public PlayerMyCardParameter mMyCardParameter;

    /// <summary>By character.</summary>
    [JsonIgnore] public Dictionary<int, PlayerLoveParameter> mDictionaryLoveParam = [];
    public List<PlayerItemParameter> mListItemParam = [];
    public List<PlayerCardCollectionParameter> mListCardCollectionParam = [];

    /// <summary>The highest sum that the levels of the villagers' houses have reached.</summary>
    public int mTotalVillagerBuildingLv;
    public List<PlayerCharacterLocateParameter> mListLocateParam = [];
    /// <summary>By building anchor.</summary>
    [JsonIgnore] public Dictionary<int, PlayerTownBuildingParameter> mDictionaryBuildingParam = [];
    public PlayerDwarfParameter[] mDwarfParam = new PlayerDwarfParameter[10];
    public int mMyHomeId;

    /// <summary>A landmark for the town was won once.</summary>
    public bool mIsHaveSymbol;
    [JsonIgnore] public Dictionary<(int Id, int Color), PlayerFurnitureParameter> mDictionaryFurnitureParam = [];
    public int mTownSymbolId;
    public PlayerFurnitureLayoutParameter mFurnitureLayoutRoom1F = new(), mFurnitureLayoutRoom2F = new(), mFurnitureLayoutRoomB1 = new();

    /// <summary>The lands whose eggs wait to be placed; one may be there several times.</summary>
    public List<int> mListLandEgg = [];
    [JsonIgnore] public Dictionary<int, PlayerEventFieldParameter> mDictionaryEventFieldParam = [];
    [JsonIgnore] public Dictionary<int, PlayerLandParameter> mDictionaryLandParam = [];
    [JsonIgnore] public Dictionary<int, PlayerFieldStageParameter> mDictionaryStageParam = [];
    public int mOgreFixPointId;
    public int mLastChallengingLandId, mLastChallengingAreaId;

    public DefineSanctuary.SANCTUARY_DISTRICT mMoveSanctuary;
    public PlayerHokoraFlowerParameter[] mHokoraFlowerParam = new PlayerHokoraFlowerParameter[DefineSanctuary.SANCTUARY_HOKORA_FLOWER_NUM];
    public PlayerFarmHillParameter[] mFarmHillParam = new PlayerFarmHillParameter[DefineSanctuary.SANCTUARY_FARM_HILL_NUM];
    public PlayerMineDepositParameter[] mMineDepositParam = new PlayerMineDepositParameter[DefineSanctuary.SANCTUARY_MINE_DEPOSIT_NUM];

    public List<int> mListFavoriteItem = [];
    [JsonIgnore] public List<(int Id, int Color)> mListFavoriteFurniture = [];
    public List<int> mListFavoriteRecipe = [];
    public List<int> mListDiscoveredItem = [], mListDiscoveredMonster = [], mListDiscoveredRecipe = [], mListDiscoveredFurniture = [];
    /// <summary>Eggs by their lands.</summary>
    public List<int> mListDiscoveredEgg = [], mListDiscoveredLand = [];
    public List<int> mListDiscoveredHome = [], mListDiscoveredSpirit = [], mListDiscoveredVillager = [];

    // What was looked at and is no longer marked as new.
    public List<int> mListShopCheckedItem = [], mListShopCheckedFurniture = [];
    public List<int> mListPictureBookCheckedItem = [], mListPictureBookCheckedMonster = [], mListPictureBookCheckedRecipe = [],
        mListPictureBookCheckedFurniture = [], mListPictureBookCheckedEgg = [], mListPictureBookCheckedHome = [], mListPictureBookCheckedSpirit = [];
    public List<int> mListVillagerCheckedCharacter = [];
    [JsonIgnore] public Dictionary<CTutorialData.TUTORIAL_TYPE, bool> mDictionaryTutorialComplete = [];
    public List<int> mListSpiritTalkChecked = [];

    /// <summary>Since when the shop has each piece of furniture, and when each recipe was last cooked.</summary>
    [JsonIgnore] public Dictionary<int, long> mDictionaryDisplayStartTimeFurniture = [], mDictionaryRecipeCookTimeLast = [];

    public List<PlayerQuestParameter> mListQuest = [];
    /// <summary>A number that the events of a quest keep.</summary>
    [JsonIgnore] public Dictionary<int, int> mDictionaryQuestValue = [];
    public List<PlayerRequestParameter> mListRequest = [];
    /// <summary>The request whose event is running.</summary>
    public PlayerRequestParameter mRequestEventParam;

    public int mFieldMinigameHighScore, mFieldMinigameStep, mFieldMinigameTurn, mFieldMinigameBonus;
    public PlayerConfigurationParameter mConfigurationParam;
    public int mStoryProgress;
    public BinaryDataSetter.LANGUAGE_TYPE mLanguageType;
    public string mStringDayAnnounce = "";

    // What one scene leaves for the next.
    public int mTownId, mBuildingAnchorId, mChallengingStageId, mNextStageLayoutId;
    public FieldPlayerParameter mLastFieldPlayerParam;
    [JsonIgnore] public PlayerEventParameter mEventParam;
    [JsonIgnore] public PlayerReplayEventParameter mReplayEventParam;
    public bool mEventDoDefault;
    public int mSpiritTalkId;
    public bool mIsReplaySpiritTalk;
    public int mReplaySpiritId;
    public bool mFieldSecretFlag;
}
