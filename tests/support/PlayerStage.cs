/*
 * Makes a new player manager with data at level 1 for each test, as xUnit constructs the class
 * anew for every one.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>A player who has done nothing yet.</summary>
public class PlayerStage : Stage
{
    protected PlayerDataManager Player { get; }
    protected PlayerData Data => Player.GetPlayerData();

    protected PlayerStage()
    {
        Player = new SceneObject("PlayerData").Add<PlayerDataManager>();
        Player.SetPlayerData(new() { mIsInitialized = true, mLevel = 1, mLanguageType = GameMain.LANGUAGE });
    }
}
