/*
 * Turns another player's data into what a card shows. SetUserInfo joins the fetched user
 * information with this player's own lists of follows, friends, visits and sent tickets, all
 * looked up by the same user id. GetLoginTimeText takes a last login in unix seconds, as kept in
 * FriendInfo, and words its distance from the last known server time. Neither method changes the
 * player's data.
 */
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>Other players, as their cards show them.</summary>
public static class FriendUIUtility
{
    static readonly DateTime serviceStart = new(2017, 4, 13);

    public sealed class FriendInfo
    {
        public int mIconCharacter;
        public string mID = "";
        /// <summary>Unix seconds.</summary>
        public long mLastLoginTime, mRegistTime;
        public string mName = "", mTownName = "", mComment = "";
        public int mLevel, mLovePoint;
        public bool mIsTicketSend;
        public int mSkinId;
        public SpriteInfo[] mArraySpiritInfo = [];
        public bool mIsFollow, mIsFriend, mIsVisit;
        public int mLovelityRank;
    }

    /// <summary>
    /// The registration time is the moment of this call, not something from the user information. A
    /// missing list of sent tickets counts as no ticket sent, and without ranking information the
    /// rank comes from the user information.
    /// </summary>
    public static FriendInfo SetUserInfo(PlayerDataManager player_data_manager, string user_id, UserInformation user_information, RankInfo? ranking_info) => new()
    {
        mIconCharacter = (int)user_information.icon_id,
        mID = user_id,
        mLastLoginTime = user_information.last_access_utime,
        mRegistTime = TimeSupervision.GetUnixTime(),
        mName = user_information.user_name,
        mTownName = user_information.town_name,
        mComment = user_information.comment,
        mLevel = (int)user_information.level,
        mLovePoint = (int)user_information.received_love_point_this_month,
        mIsTicketSend = player_data_manager.GetArraySendTicketUserId()?.Contains(user_id) ?? false,
        mSkinId = (int)user_information.skin_id,
        mArraySpiritInfo = user_information.sprite_list,
        mIsFollow = player_data_manager.GetListFollow().Contains(user_id),
        mIsFriend = player_data_manager.GetListFriend().Contains(user_id),
        mIsVisit = player_data_manager.GetListVisit().Contains(user_id),
        mLovelityRank = (int)(ranking_info?.rank ?? user_information.rank_love_point_this_month),
    };

    /// <summary>How long ago somebody was there.</summary>
    public static string GetLoginTimeText(long login_time)
    {
        // A time below 1 means that no login is known. Counting from serviceStart then makes the
        // gap long enough for the "not come" text.
        var login = login_time < 1 ? serviceStart : TimeSupervision.GetDateTime(login_time);
        var past = TimeSupervision.GetDateTime(ServerInfoManager.Instance.last_server_utime) - login;
        // The first arm that fits wins, so the larger units must come first: Hours and Minutes are
        // only the remainders below a day and an hour. A gap of 1 day and 5 hours gives 1 with the
        // one-day text, 3 hours 59 minutes gives 3 with the hour text, and 4 minutes falls through
        // to "now". So does a login later than the server time, whose parts are negative.
        return past switch
        {
            { Days: > 30 } => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_NOT_COME),
            { Days: 1 } => past.Days + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_ONE_DAY_AGO),
            { Days: > 1 } => past.Days + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_DAYS_AGO),
            { Hours: >= 1 } => past.Hours + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_HOUR_WITHIN),
            { Minutes: >= 5 } => past.Minutes + UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_MINUTE_WITHIN),
            _ => UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_TIME_NOW),
        };
    }
}
