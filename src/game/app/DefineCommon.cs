namespace Mossbell.Game;

/// <summary>Limits of the game and defaults of the screen.</summary>
public static class DefineCommon
{
    public const bool DEBUG_MODE = false;

    public const float DEFAULT_FRAME_RATE = 30, DEFAULT_TIME_SCALE = 1;
    public const float DEFAULT_SCREEN_WIDTH = 960, DEFAULT_SCREEN_HEIGHT = 540, DEFAULT_SCREEN_ASPECT = 16f / 9f;

    public const int PLAYER_LEVEL_MAX = 150;
    public const int GOLD_MAX = 999999999;
    /// <summary>Of one item or one piece of furniture.</summary>
    public const int ITEM_MAX = 9999;
    /// <summary>Pieces of furniture made in one order.</summary>
    public const int FURNITURE_DEV_MAX = 999;
    /// <summary>Seconds until a villager has recovered a point of vitality.</summary>
    public const int VITALITY_RECOVER_TIME = 180;

    // For a game server, which this edition doesn't have.
    public const int NOTICE_BANNER_MAX = 2, FOLLOW_MAX = 50, FRIEND_SEND_SELFBACK_MAX = 10;

    public enum IMAGE_QUALITY { NONE = -1, LOW = 10, NORMAL = 20, HIGH = 30 }
    public enum PUSH_NOTICE { NONE = -1, NOTICE, MAX }
}
