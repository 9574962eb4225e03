/*
 * Plain records without behaviour. Strings, the sprite list and the nested score start out empty
 * rather than null, so a newly made record can be read at once.
 */
namespace Mossbell.Game;

// What a game server tells of its users and their games.

public sealed class UserInformation
{
    public string pseudo_user_id = "", user_name = "";
    public uint level;
    public string comment = "", town_name = "";
    public uint skin_id, icon_id;
    public SpriteInfo[] sprite_list = [];
    public long last_access_utime, elapsed_sec_last_access;
    public uint received_love_point_this_month, rank_love_point_this_month;
}

public sealed class SpriteInfo
{
    public uint sprite_id, sprite_level;
}

public sealed class RankInfo
{
    public uint rank;
    /// <summary>
    /// A string here but a uint in UserPresentInfo, so matching the two needs a conversion.
    /// </summary>
    public string user_id = "";
    public uint love_point;
}

public sealed class UserPresentInfo
{
    public string user_present_id = "";
    public uint user_id, item_id, item_num;
    public string message = "";
    public bool is_received;
    /// <summary>
    /// Unsigned, unlike last_access_utime in UserInformation; C# won't compare a long variable with
    /// a ulong one without a cast.
    /// </summary>
    public ulong create_date_utime, expire_date_utime, received_date_utime;
}

public class FinishFieldStageMinigameScore
{
    public uint score, step, turn, bonus;
}

public sealed class FixedMinigameRankInfo
{
    public uint minigame_id;
    public bool is_fixed_rank;
    public FinishFieldStageMinigameScore high_score = new();
    public uint rank;
    public bool is_received_reward;
}
