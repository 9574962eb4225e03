/*
 * Carries values from one scene to the next in the player's data: where to go, which stage, event
 * or talk to run, and where the player last stood. One scene sets a value before it ends and the
 * next one reads it. Reading doesn't clear a value, so it stays until it is set again or
 * mPlayerData is replaced. The setters neither check nor save. All of them need mPlayerData, which
 * is null after SetupPlayerData finds no game, until CreatePlayerData has run.
 */
namespace Mossbell.Game;

/// <summary>What one scene leaves for the next.</summary>
public sealed partial class PlayerDataManager
{
    public int GetDestTownId() => mPlayerData.mTownId;
    public void SetDestTownId(int id) => mPlayerData.mTownId = id;
    public int GetDestBuildingAnchorId() => mPlayerData.mBuildingAnchorId;
    public void SetDestBuildingAnchorId(int id) => mPlayerData.mBuildingAnchorId = id;

    public int GetChallengingStageId() => mPlayerData.mChallengingStageId;
    public void SetChallengingStageId(int id) => mPlayerData.mChallengingStageId = id;
    public int GetNextStageLayoutId() => mPlayerData.mNextStageLayoutId;
    public void SetNextStageLayoutId(int id) => mPlayerData.mNextStageLayoutId = id;
    public FieldPlayerParameter GetLastFieldPlayerParameter() => mPlayerData.mLastFieldPlayerParam;
    public void SetLastFieldPlayerParameter(FieldPlayerParameter param) => mPlayerData.mLastFieldPlayerParam = param;
    public bool GetFieldSecretFlag() => mPlayerData.mFieldSecretFlag;
    public void SetFieldSecretFlag(bool is_secret) => mPlayerData.mFieldSecretFlag = is_secret;

    public DefineSanctuary.SANCTUARY_DISTRICT GetMoveSanctuary() => mPlayerData.mMoveSanctuary;
    public void SetMoveSanctuary(DefineSanctuary.SANCTUARY_DISTRICT district) => mPlayerData.mMoveSanctuary = district;

    /// <summary>
    /// CheckAddQuest calls Initialize on this record, so an event has to be handed over after that
    /// call, not before it.
    /// </summary>
    public PlayerEventParameter GetEventParam() => mPlayerData.mEventParam;
    public void SetEventParam(PlayerEventParameter param) => mPlayerData.mEventParam = param;
    public PlayerReplayEventParameter GetReplayEventParam() => mPlayerData.mReplayEventParam;
    public void SetReplayEventParam(PlayerReplayEventParameter param) => mPlayerData.mReplayEventParam = param;
    public bool IsEventDoDefault() => mPlayerData.mEventDoDefault;
    public void SetEventDoDefault(bool does_default) => mPlayerData.mEventDoDefault = does_default;

    public int GetSpiritTalkId() => mPlayerData.mSpiritTalkId;
    public void SetSpiritTalkId(int id) => mPlayerData.mSpiritTalkId = id;
    /// <summary>
    /// The flag and the replayed id are set separately; clearing the flag leaves the last id in
    /// place.
    /// </summary>
    public bool IsReplaySpiritTalk() => mPlayerData.mIsReplaySpiritTalk;
    public void SetReplaySpiritTalkFlag(bool is_replay) => mPlayerData.mIsReplaySpiritTalk = is_replay;
    public int GetReplaySpiritId() => mPlayerData.mReplaySpiritId;
    public void SetReplaySpiritId(int id) => mPlayerData.mReplaySpiritId = id;
}
