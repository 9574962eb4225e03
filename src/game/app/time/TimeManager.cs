namespace Mossbell.Game;

/// <summary>Refreshes the stopwatches, first thing in each step.</summary>
public static class TimeManager
{
    static List<TimeSupervision> mTimeList = [];

    /// <summary>Where the time comes from: the device, or a test.</summary>
    public static TimeProvider Source = TimeProvider.System;
    public static DateTimeOffset LocalNow => Source.GetLocalNow();

    public static void Initialize() => mTimeList.Clear();
    public static void Update() { for (int i = 0; i < mTimeList.Count; i++) mTimeList[i].Update(); }
    public static void Add(TimeSupervision time) => mTimeList.Add(time);
    public static void Remove(TimeSupervision time) => mTimeList.Remove(time);
}
