/*
 * Gives TimeManager a clock that moves only when a test moves it, and checks the game date and the
 * stopwatches against it. Dates follow the clock's local zone, while last_server_utime counts
 * seconds. A stopwatch takes in the time only at TimeManager.Update, so moving the clock alone
 * changes nothing.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class TimeTests : Stage
{
    /// <summary>A clock that stands still in a zone nine hours ahead.</summary>
    sealed class StillClock : TimeProvider
    {
        public DateTimeOffset Now;
        public override DateTimeOffset GetUtcNow() => Now;
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(9), "East", "East");
    }

    /// <summary>
    /// In the clock's zone this is 23:59:59.9 on 29 February, a tenth of a second before midnight.
    /// </summary>
    readonly StillClock clock = new() { Now = new(2024, 2, 29, 14, 59, 59, 900, TimeSpan.Zero) };

    public TimeTests() => TimeManager.Source = clock;

    [Fact]
    public void The_day_changes_at_the_players_midnight()
    {
        var info = ServerInfoManager.Instance;
        long before = info.last_server_utime;
        Assert.Equal("20240229", info.last_server_game_date);
        clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal("20240301", info.last_server_game_date);
        Assert.Equal(before + 1, info.last_server_utime);
        Assert.Equal(new DateTime(1970, 1, 1, 9, 0, 0), TimeSupervision.GetDateTime(0));
    }

    [Fact]
    public void A_stopwatch_counts_whole_seconds_once_a_step()
    {
        var watch = TimeSupervision.Create();
        // Made without Create, so TimeManager.Update doesn't reach it and it stays at 0.
        var still = new TimeSupervision();
        watch.SetOffsetSeconds(60);
        clock.Now += TimeSpan.FromSeconds(2.5);
        Assert.Equal(0, watch.GetSeconds());
        TimeManager.Update();
        // The offset of 60 and the 2.5 s that passed make 62.5, cut to 62.
        Assert.Equal((62, 0), (watch.GetSeconds(), still.GetSeconds()));
        watch.ResetCheckTime();
        Assert.Equal(0, watch.GetSeconds());
        TimeManager.Remove(watch);
        TimeManager.Update();
        Assert.Equal(0, watch.GetSeconds());
    }
}
