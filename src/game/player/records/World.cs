namespace Mossbell.Game;

/// <summary>A land that hatched, and its point on the world map.</summary>
public struct PlayerLandParameter
{
    public bool mIsAppear;
    public int mPointId;
}

public struct PlayerFieldStageParameter
{
    /// <summary>It was entered; it was cleared; the world map has shown what that opens.</summary>
    public bool mIsChallenge, mIsAttain, mIsNextStageOpened;
    public bool mAttainMissionFlag01;
    public int mAttainMissionNum01;
    public bool mAttainMissionFlag02;
    public int mAttainMissionNum02;
}

/// <summary>A field that opens for a limited time once a day. Times are in unix seconds.</summary>
public struct PlayerEventFieldParameter
{
    public bool mIsOpen, mIsClosed;
    public long mOpenTime, mCloseTime;
    /// <summary>From the next morning on it can be opened again.</summary>
    public long mNextInitializeTime;

    public void Initialize() => (mIsOpen, mIsClosed, mOpenTime, mCloseTime) = (false, false, -1, -1);

    public void Open(long open_time, long close_time)
    {
        (mIsOpen, mIsClosed, mOpenTime, mCloseTime) = (true, false, open_time, close_time);
        var tomorrow = TimeSupervision.GetDateTime(open_time).Date.AddDays(1);
        mNextInitializeTime = new DateTimeOffset(tomorrow, TimeManager.Source.LocalTimeZone.GetUtcOffset(tomorrow)).ToUnixTimeSeconds();
    }

    public void Close() => (mIsOpen, mIsClosed, mOpenTime, mCloseTime) = (false, true, -1, -1);

    public readonly bool ResetField(long now_time) => mNextInitializeTime < now_time;
}
