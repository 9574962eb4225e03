using System.Collections;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Owns the player's state; everybody else reads and changes it through these operations.</summary>
public sealed partial class PlayerDataManager : Component
{
    PlayerData? mPlayerData;

    public PlayerData GetPlayerData() => mPlayerData!;
    public bool CheckPlayerData() => mPlayerData is not null;
    public bool IsInitialized() => mPlayerData!.mIsInitialized;

    // ---- the start of a run ----

    /// <summary>Loads the save, if there is one, and with it the language of the run.</summary>
    public void SetupPlayerData(Action done)
    {
        if (!LoadPlayerData()) mPlayerData = null;
        GameMain.LANGUAGE = mPlayerData is { mIsInitialized: true } saved ? saved.mLanguageType
            : Device.Current.Language == "ja" ? BinaryDataSetter.LANGUAGE_TYPE.JP : BinaryDataSetter.LANGUAGE_TYPE.EN;
        done();
    }

    public void CreatePlayerData()
    {
        mPlayerData = new PlayerData { mIsInitialized = true, mLevel = 1, mLanguageType = GameMain.LANGUAGE };
        mPlayerData.mConfigurationParam.Initialize();
        SavePlayerData();
    }

    public bool IsStarted() => mPlayerData!.mIsStarted;
    public void SetStartedFlag(bool isStarted) => mPlayerData!.mIsStarted = isStarted;

    public string GetPlayerCharacterName() => mPlayerData!.mPlayerCharacterName;
    public string GetPlayerTownName() => mPlayerData!.mPlayerTownName;

    // ---- level ----

    public int GetLevel() => mPlayerData!.mLevel;
    public void SetLevel(int level) => mPlayerData!.mLevel = level;
    public int GetExp() => mPlayerData!.mExp;
    public void SetExp(int exp) => mPlayerData!.mExp = exp;

    // ---- items ----

    public int GetLotteryTicketOld() => mPlayerData!.mLotteryTicket;
    public void SetLotteryTicket(int count) => mPlayerData!.mLotteryTicket = count;

    public List<PlayerItemParameter> GetListItem() => mPlayerData!.mListItemParam;

    /// <summary>The state is saved in the next step.</summary>
    public void AddItemList(List<UserItem> items)
    {
        foreach (var item in items) AddItem(item.item_id, item.num);
        StartRoutine(SavePlayerDataRoutine());
    }

    public void AddItem(int id, int count)
    {
        var items = mPlayerData!.mListItemParam;
        long now = ServerInfoManager.Instance.last_server_utime;
        int at = items.FindIndex(item => item.mItemId == id);
        var item = at >= 0 ? items[at] : new() { mItemId = id, mTimeGetFirst = now };
        item.mCount = Math.Min(item.mCount + count, DefineCommon.ITEM_MAX);
        item.mTimeGetLast = now;
        if (at >= 0) items[at] = item; else items.Add(item);
    }

    IEnumerator SavePlayerDataRoutine()
    {
        yield return null;
        SavePlayerData();
    }

    // ---- settings ----

    public PlayerConfigurationParameter GetConfigurationParam() => mPlayerData!.mConfigurationParam;

    // ---- what one scene leaves for the next ----

    public void SetDestTownId(int id) => mPlayerData!.mTownId = id;
    public int GetDestTownId() => mPlayerData!.mTownId;
    public void SetChallengingStageId(int id) => mPlayerData!.mChallengingStageId = id;
    public int GetChallengingStageId() => mPlayerData!.mChallengingStageId;
    public PlayerEventParameter GetEventParam() => mPlayerData!.mEventParam;
    public void SetEventParam(PlayerEventParameter param) => mPlayerData!.mEventParam = param;
    public PlayerRequestParameter GetRequestEventParam() => mPlayerData!.mRequestEventParam;
    public void SetRequestEvent(PlayerRequestParameter param) => mPlayerData!.mRequestEventParam = param;
    public void SetReplaySpiritTalkFlag(bool isReplay) => mPlayerData!.mIsReplaySpiritTalk = isReplay;
    public DefineSanctuary.SANCTUARY_DISTRICT GetMoveSanctuary() => mPlayerData!.mMoveSanctuary;
    public void SetMoveSanctuary(DefineSanctuary.SANCTUARY_DISTRICT district) => mPlayerData!.mMoveSanctuary = district;
}
