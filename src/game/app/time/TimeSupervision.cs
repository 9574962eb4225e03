namespace Mossbell.Game;

/// <summary>A stopwatch of whole seconds. It goes by the clock on the wall, so it also counts while the game stands still.</summary>
public sealed class TimeSupervision
{
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    DateTimeOffset mCheckStartTime;
    int mSeconds, mOffsetSeconds;

    public static long GetUnixTime() => TimeManager.Source.GetUtcNow().ToUnixTimeSeconds();
    public static double GetUnixTimeOfDouble() => (TimeManager.Source.GetUtcNow().UtcDateTime - UNIX_EPOCH).TotalSeconds;

    /// <summary>The time on the player's clock.</summary>
    public static DateTime GetDateTime(long unixTime) => GetDateTime((double)unixTime);
    public static DateTime GetDateTime(double unixTime) =>
        TimeZoneInfo.ConvertTimeFromUtc(UNIX_EPOCH.AddMilliseconds(Math.Round(unixTime * 1000)), TimeManager.Source.LocalTimeZone);

    /// <summary>A stopwatch that runs until it is given to <see cref="TimeManager.Remove"/>.</summary>
    public static TimeSupervision Create()
    {
        var time = new TimeSupervision();
        time.Initialize();
        TimeManager.Add(time);
        return time;
    }

    public void Initialize()
    {
        mCheckStartTime = TimeManager.LocalNow;
        mOffsetSeconds = 0;
    }

    public void Update() => mSeconds = mOffsetSeconds + (int)(TimeManager.LocalNow - mCheckStartTime).TotalSeconds;
    public int GetSeconds() => mSeconds;

    public void ResetCheckTime()
    {
        mCheckStartTime = TimeManager.LocalNow;
        mSeconds = 0;
    }

    public void SetOffsetSeconds(int offset) => mOffsetSeconds = offset;
}
