using System.Text.Json.Serialization;

namespace Mossbell.Game;

/// <summary>Everything that the player has done. The names of the fields are also those in the save file.</summary>
public sealed class PlayerData
{
    /// <summary>The game has been started from the title.</summary>
    public bool mIsStarted;
    /// <summary>A new game was made; without this mark the state counts for nothing.</summary>
    public bool mIsInitialized;
    public string mPlayerCharacterName = "", mPlayerTownName = "";
    public int mLevel;
    public int mExp;
    /// <summary>Older saves kept their lottery tickets here; now they are an item.</summary>
    public int mLotteryTicket;
    public List<PlayerItemParameter> mListItemParam = [];
    public DefineSanctuary.SANCTUARY_DISTRICT mMoveSanctuary;
    public PlayerConfigurationParameter mConfigurationParam;
    public BinaryDataSetter.LANGUAGE_TYPE mLanguageType;
    public int mTownId;
    public int mChallengingStageId;
    public bool mIsReplaySpiritTalk;
    /// <summary>The request whose event is running.</summary>
    public PlayerRequestParameter mRequestEventParam;
    [JsonIgnore] public PlayerEventParameter mEventParam;
}

/// <summary>What the running event is about; without one the quest is -1.</summary>
public struct PlayerEventParameter
{
    public int mTriggerId, mQuestId, mQuestProgress;
    public DefineScene.SCENE mNextScene;
}

public struct PlayerRequestParameter
{
    public int mRequestId;
    public CQuestEnum.QUEST_STATUS mStatus;
    public int mNeedLayoutObjId, mNeedColor, mNeedItemId, mNeedNum;
}

public struct PlayerItemParameter
{
    public int mItemId, mCount;
    /// <summary>Unix seconds.</summary>
    public long mTimeGetFirst, mTimeGetLast;
}

public record struct PlayerConfigurationParameter
{
    /// <summary>From 0 to 100.</summary>
    public int mVolumeBGM, mVolumeSE;
    public bool mIsProductionSkippedSkill, mIsPushNoticeNotice, mIsPushNoticeVitality, mIsPushNoticeHarvest, mIsPushNoticeSpirit, mIsPushNoticeHouse, mIsPushNoticeRace;

    public void Initialize() => this = new() { mVolumeBGM = 50, mVolumeSE = 50 };
}

/// <summary>So many of an item, as rewards and costs name them.</summary>
public sealed class UserItem
{
    public int item_id, num;
}
