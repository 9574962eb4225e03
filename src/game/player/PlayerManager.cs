using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Where everybody finds the player's state.</summary>
public static class PlayerManager
{
    static PlayerDataManager? mPlayerDataManager;

    /// <summary>Null until the first scene has made it.</summary>
    public static PlayerDataManager? GetPlayerDataManager()
    {
        if (mPlayerDataManager == null) mPlayerDataManager = World.Find("PlayerData")?.Get<PlayerDataManager>();
        return mPlayerDataManager;
    }
}
