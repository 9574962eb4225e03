namespace Mossbell.Game;

/// <summary>How the player shows themselves to others.</summary>
public struct PlayerMyCardParameter
{
    public int mIconCharacterId, mIconSkinResourceId;
    public string mMyCardComment;
    public int mLovePoint;
}

public record struct PlayerConfigurationParameter
{
    /// <summary>From 0 to 100.</summary>
    public int mVolumeBGM, mVolumeSE;
    public bool mIsProductionSkippedSkill;
    public bool mIsPushNoticeNotice, mIsPushNoticeVitality, mIsPushNoticeHarvest, mIsPushNoticeSpirit, mIsPushNoticeHouse, mIsPushNoticeRace;

    public void Initialize() => this = new() { mVolumeBGM = 50, mVolumeSE = 50 };
}

/// <summary>The days on which the player came by, on a card of ten.</summary>
public struct PlayerLoginParameter
{
    const int CardDays = 10;

    public bool mIsLogin;
    public int mLoginCardId, mCountLoginDays;
    public DateTime mNextLoginTime;

    public void Initialize() => (mIsLogin, mLoginCardId, mCountLoginDays) = (false, 0, CardDays);

    public void Login(long now)
    {
        mIsLogin = true;
        mNextLoginTime = TimeSupervision.GetDateTime(now).Date.AddDays(1);
        mCountLoginDays++;
        NextLoginCard();
    }

    public void ReLoginCheck(long now)
    {
        if (TimeSupervision.GetDateTime(now) > mNextLoginTime) mIsLogin = false;
    }

    /// <summary>A full card starts again, unless its campaign is one that ends.</summary>
    public void NextLoginCard()
    {
        if (mCountLoginDays > CardDays && CLoginBonusData.GetData(mLoginCardId).mType != CLoginBonusTypeEnum.LOGIN_BONUS_TYPE.ONCE) mCountLoginDays = 1;
    }
}
