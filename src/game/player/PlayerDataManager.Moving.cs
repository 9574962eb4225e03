/*
 * Fetches a game from the server by user id and token and puts it in place of the current one.
 * NetworkRequestRelocateToNewApp sends the request; RelocateToNewAppApiSuccess swaps mPlayerData
 * and saves, and RelocateToNewAppApiError deals with a refusal. Timeouts, maintenance and
 * unexpected errors go to the common handlers. Dialogs go through Tell, which gives them
 * retryMoving, the last request with its arguments.
 */
using static Mossbell.Game.DefineText.TEXT_CALL_DEFINITION;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>The game moves here from another device. No screen of this edition offers it.</summary>
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// The error codes with an answer of their own in RelocateToNewAppApiError; other codes offer a
    /// retry.
    /// </summary>
    const int InvalidMovingToken = 120102, AlreadyMoved = 900001;

    Action? retryMoving;

    public void NetworkRequestRelocateToNewApp(Action? action_success, Action? action_failed, string moving_user_id, string moving_token)
    {
        // A retry runs this whole method again, so it also sets and saves the welcome flag again,
        // which a refusal has cleared.
        retryMoving = () => NetworkRequestRelocateToNewApp(action_success, action_failed, moving_user_id, moving_token);
        // Saved before the request goes out, so the flag is kept even if the game stops while
        // waiting for the answer.
        mPlayerData.mIsSendMovingWelcome = true;
        SavePlayerData();

        new ServerAPIRelocateToNewApp(OSType.unknown, moving_user_id, moving_token)
        {
            // An answer from the server leads to one of the two actions. Timeout, maintenance and
            // unintended errors call neither here; they only open a dialog.
            done_callback = result =>
            {
                if (RelocateToNewAppApiSuccess(result)) action_success?.Invoke();
                else action_failed?.Invoke();
            },
            error_callback = error =>
            {
                mPlayerData.mIsSendMovingWelcome = false;
                SavePlayerData();
                RelocateToNewAppApiError(error);
                action_failed?.Invoke();
            },
            unintended_error_callback = CommonApiUnintendedError,
            timeout_callback = CommonApiTimeout,
            maintenance_callback = CommonApiMaintenance,
        }.send();
    }

    /// <summary>False when what came is no game; the player then keeps theirs.</summary>
    public bool RelocateToNewAppApiSuccess(ZandelProtocolV1RelocateToNewAppResult result)
    {
        // If DeSerialize throws, the assignment doesn't happen and mPlayerData is still the old
        // game. Exceptions of other kinds pass through to the caller.
        try { mPlayerData = result.game_data.DeSerialize(); }
        catch (Exception e) when (e is InvalidDataException or ArgumentException)
        {
            CommonApiUnintendedError(e);
            return false;
        }
        InactiveMovingFlag();
        // Comes after the swap, so what is written is the game that was received.
        SavePlayerData();
        HideConnecting();
        return true;
    }

    public void RelocateToNewAppApiError(ZandelProtocolV1ResponseError error)
    {
        // For an invalid token no dialog opens and telling the player is left to action_failed.
        // AlreadyMoved gets CLOSE, because repeating the same request wouldn't help.
        if (error.code == InvalidMovingToken) HideConnecting();
        else Tell(error.code == AlreadyMoved ? UI_DIALOG_ERROR_MOVE_TYPE.CLOSE : UI_DIALOG_ERROR_MOVE_TYPE.RETRY, $"{Text(TEXT_NETWORK_ERROR)}\n{Text(TEXT_NETWORK_ERROR_CODE)}{error.code}");
        Mossbell.Engine.Log.Info("エラー! " + error.name);
    }

    // ---- what can happen to any request ----

    public void CommonApiUnintendedError(Exception error)
    {
        Tell(UI_DIALOG_ERROR_MOVE_TYPE.RETRY, Text(TEXT_NETWORK_ERROR));
        SystemLog.OutputLogError("ネットワークエラー：" + error.Message);
    }

    public void CommonApiTimeout()
    {
        Tell(UI_DIALOG_ERROR_MOVE_TYPE.RETRY, Text(TEXT_NETWORK_ERROR_TIMEOUT));
        SystemLog.OutputLogError("接続タイムアウト.");
    }

    public void CommonApiMaintenance(ZandelProtocolV1ResponseMaintenance maintenance)
    {
        Tell(UI_DIALOG_ERROR_MOVE_TYPE.MAINTENANCE, maintenance.description, maintenance.url);
        SystemLog.OutputLogMessage("メンテナンス中.");
    }

    /// <summary>The server has renewed the player's token.</summary>
    public void CommonApiReauth()
    {
        // Takes over the renewed token at once, but writes it out only for a game that has begun.
        mPlayerData.mAuthToken = UserInfoManager.Instance.auth_token;
        mPlayerData.mExpireAuthToken = UserInfoManager.Instance.expire_auth_token;
        if (mPlayerData.mIsInitialized) SavePlayerData();
        SystemLog.OutputLogMessage("認証トークン取り直し.");
    }

    static string Text(DefineText.TEXT_CALL_DEFINITION text) => UIManager.GetCodeText(text, GameMain.LANGUAGE);

    static void HideConnecting()
    {
        if (UIManager.IsConnecting()) UIManager.GetConnecting(0).SetActive(false);
    }

    void Tell(UI_DIALOG_ERROR_MOVE_TYPE move, string message, string? url = null)
    {
        HideConnecting();
        // Without an error window the message isn't shown; the methods that call Tell write their
        // own log lines as well.
        if ((UIManager.Open(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR) as UIWindowDialogErrorManager)?.GetWindowDialogErrorController() is not { } dialog) return;
        // The dialog gets the request as it is now; one started later doesn't change a dialog that
        // is already set up.
        dialog.SetFuncRetry(retryMoving);
        dialog.SetMoveType(move);
        dialog.Open(message, url);
    }
}
