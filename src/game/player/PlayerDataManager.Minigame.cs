namespace Mossbell.Game;

/// <summary>The player's best in the minigame of the fields. Each of the four is a record of its own.</summary>
public sealed partial class PlayerDataManager
{
    public int GetFieldMinigameHighScore() => mPlayerData.mFieldMinigameHighScore;
    public int GetFieldMinigameStep() => mPlayerData.mFieldMinigameStep;
    public int GetFieldMinigameTurn() => mPlayerData.mFieldMinigameTurn;
    public int GetFieldMinigameBonus() => mPlayerData.mFieldMinigameBonus;

    public void SetFieldMinigameHighScore(int score) => mPlayerData.mFieldMinigameHighScore = Math.Max(mPlayerData.mFieldMinigameHighScore, score);
    public void SetFieldMinigameStep(int step) => mPlayerData.mFieldMinigameStep = Math.Max(mPlayerData.mFieldMinigameStep, step);
    public void SetFieldMinigameTurn(int turn) => mPlayerData.mFieldMinigameTurn = Math.Max(mPlayerData.mFieldMinigameTurn, turn);
    public void SetFieldMinigameBonus(int bonus) => mPlayerData.mFieldMinigameBonus = Math.Max(mPlayerData.mFieldMinigameBonus, bonus);
}
