/*
 * Holds the state that online features ask for: visits, presents, minigame ranks and the key for
 * moving to another device. Visits and the moving key live in mPlayerData and so belong to the
 * saved data, while the server's answers are plain fields that last as long as the manager.
 * Callers must accept null arrays and a null score.
 */
namespace Mossbell.Game;

/// <summary>What is kept for a game server, which this edition doesn't have.</summary>
public sealed partial class PlayerDataManager
{
    public long GetUserId() => mPlayerData.mUserId;
    public bool IsForcedToDownloadBundle() => mPlayerData.mIsForcedToDownloadBundle;
    public void SetForcedToDownloadBundle(bool is_forced) => mPlayerData.mIsForcedToDownloadBundle = is_forced;
    public bool IsDebugDate() => false;
    /// <summary>
    /// Ignores its argument, so IsDebugDate stays false.
    /// </summary>
    public void SetDebugDateFlag(bool is_debug) { }

    public List<string> GetListVisit() => mPlayerData.mListVisit;
    public List<string> GetListVisitPresent() => mPlayerData.mListVisitPresent;
    /// <summary>
    /// Adds to the list and doesn't replace what is there; an id that is already listed isn't added
    /// again.
    /// </summary>
    public void SetVisitPresentUserId(string user_id) => AddOnce(mPlayerData.mListVisitPresent, user_id);

    // ---- answers of the server, kept while the game runs; nothing fills them here ----

    public string[]? mArraySendTicketUserId;
    public UserPresentInfo[]? mArrayUserPresentInfo;
    public FinishFieldStageMinigameScore? mMinigameScore;
    public int mMinigameRank;
    /// <summary>
    /// Unlike the arrays above, this list is never null, just empty.
    /// </summary>
    public readonly List<FixedMinigameRankInfo> mListFixedMinigameRankNotReceivedInfo = [];

    public string[]? GetArraySendTicketUserId() => mArraySendTicketUserId;
    public UserPresentInfo[]? GetArrayUserPresentInfo() => mArrayUserPresentInfo;
    public FinishFieldStageMinigameScore? GetMinigameHighscore() => mMinigameScore;
    public int GetMinigameRank() => mMinigameRank;
    /// <summary>Rewards of closed rankings that wait for the player.</summary>
    public List<FixedMinigameRankInfo> GetListNotReceivedRank() => mListFixedMinigameRankNotReceivedInfo;

    // ---- moving to another device ----

    public bool IsMovingData() => mPlayerData.mIsMovingData;
    public bool IsSendMovingWelcome() => mPlayerData.mIsSendMovingWelcome;
    public void GetMovingKey(out string passkey, out string password) => (passkey, password) = (mPlayerData.mMovingPasskey, mPlayerData.mMovingPassword);
    /// <summary>
    /// Setting the key also marks the move as under way.
    /// </summary>
    public void SetMovingKey(string passkey, string password) =>
        (mPlayerData.mMovingPasskey, mPlayerData.mMovingPassword, mPlayerData.mIsMovingData) = (passkey, password, true);
    /// <summary>
    /// Clears both flags but leaves passkey and password, so GetMovingKey still returns them
    /// afterwards.
    /// </summary>
    public void InactiveMovingFlag() => mPlayerData.mIsMovingData = mPlayerData.mIsSendMovingWelcome = false;
}
