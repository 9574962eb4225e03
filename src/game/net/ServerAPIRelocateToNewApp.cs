/*
 * Sends the moving id and token as the relocate_to_new_app command and hands the saved game to
 * done_callback. Failures go to the callbacks inherited from ZandelServerAPIBase.
 */
namespace Mossbell.Game;

public enum OSType { unknown, iOS, Android }

/// <summary>Fetches the game that the player has on another device.</summary>
public sealed class ServerAPIRelocateToNewApp(OSType os, string moving_user_id, string moving_token) : ZandelServerAPIBase
{
    sealed class Param
    {
        public OSType os;
        public string moving_user_id = "", moving_token = "";
    }

    public Action<ZandelProtocolV1RelocateToNewAppResult>? done_callback;

    /// <summary>
    /// done_callback is looked up when the answer comes, not when send is called; if it is null
    /// then, the result is dropped.
    /// </summary>
    public void send() => POST<Param, ZandelProtocolV1RelocateToNewAppResult>("relocate_to_new_app",
        new() { os = os, moving_user_id = moving_user_id, moving_token = moving_token }, result => done_callback?.Invoke(result));
}

public sealed class ZandelProtocolV1RelocateToNewAppResult
{
    public PlayerDataSave game_data = new();
    public ulong last_modify_utime;
}
