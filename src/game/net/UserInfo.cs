/*
 * Keeps one UserInfo for the whole program, made at first use and reached through UserInfoManager.
 */
namespace Mossbell.Game;

/// <summary>Who the player is to a game server.</summary>
public sealed class UserInfo
{
    public uint user_id;
    public string user_token = "", client_token = "", auth_token = "";
    public long expire_auth_token, expire_auth_token_remaing_time;
    public string user_item_last_modify_id = "";
    public long user_item_last_modify_utime;
    public string user_play_field_stage_id = "";
    public string app_version = "1.0.0";
}

public static class UserInfoManager
{
    static UserInfo? info_ins;
    public static UserInfo Instance => info_ins ??= new UserInfo();

    public static string get_app_version() => Instance.app_version;
    /// <summary>
    /// Later commands carry this version in their X-Zandel-Client-Version header; one already sent
    /// keeps the old value.
    /// </summary>
    public static void set_app_version(string app_ver) => Instance.app_version = app_ver;
}
