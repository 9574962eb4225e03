namespace Mossbell.Game;

/// <summary>The game's clock, which is the device's. The fields are for a game server, which this edition doesn't have.</summary>
public sealed class ServerInfo
{
    public sealed class PlayableClientVersions
    {
        public string[] android = [], ios = [], other = [];
    }

    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    public string current_client_version = "";
    public PlayableClientVersions playable_client_versions = new();
    public long real_last_server_utime;
    public string real_last_server_game_date = "";

    /// <summary>Whole seconds since 1970 in UTC.</summary>
    public long last_server_utime => TimeSupervision.GetUnixTime();

    /// <summary>The player's calendar day as "yyyyMMdd"; it changes at midnight where the player lives.</summary>
    public string last_server_game_date => TimeManager.LocalNow.ToString("yyyyMMdd", System.Globalization.CultureInfo.InvariantCulture);
}

public static class ServerInfoManager
{
    static ServerInfo? info_ins;
    public static ServerInfo Instance => info_ins ??= new ServerInfo();
}
