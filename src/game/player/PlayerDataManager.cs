using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Owns the player's state; everybody else reads and changes it through these operations. They hand out copies of
/// records, and the lists and dictionaries themselves. Unless they say so, they don't save.
/// </summary>
public sealed partial class PlayerDataManager : Component
{
    PlayerData mPlayerData = null!; // until a save is loaded or a new game is made

    public PlayerData GetPlayerData() => mPlayerData;
    public void SetPlayerData(PlayerData player_data) => mPlayerData = player_data;
    public bool CheckPlayerData() => mPlayerData is not null;

    public bool IsInitialized() => mPlayerData.mIsInitialized;
    public bool IsStarted() => mPlayerData.mIsStarted;
    public void SetStartedFlag(bool is_started) => mPlayerData.mIsStarted = is_started;

    public BinaryDataSetter.LANGUAGE_TYPE GetLanguageType() =>
        CheckPlayerData() && IsInitialized() ? mPlayerData.mLanguageType : BinaryDataSetter.LANGUAGE_TYPE.JP;
    public void SetLanguageType(BinaryDataSetter.LANGUAGE_TYPE type) => mPlayerData.mLanguageType = type;

    // ---- names ----

    public string GetPlayerCharacterName() => mPlayerData.mPlayerCharacterName;
    public string GetPlayerTownName() => mPlayerData.mPlayerTownName;

    /// <summary>Saves. An empty name becomes the usual one.</summary>
    public void SetPlayerCharacterName(string set_name)
    {
        mPlayerData.mPlayerCharacterName = NameOrDefault(set_name, DefineText.TEXT_CALL_DEFINITION.TEXT_DEFAULT_PLAYER_NAME);
        SavePlayerData();
    }

    /// <inheritdoc cref="SetPlayerCharacterName"/>
    public void SetPlayerTownName(string set_town_name)
    {
        mPlayerData.mPlayerTownName = NameOrDefault(set_town_name, DefineText.TEXT_CALL_DEFINITION.TEXT_DEFAULT_TOWN_NAME);
        SavePlayerData();
    }

    string NameOrDefault(string name, DefineText.TEXT_CALL_DEFINITION usual)
    {
        name = SystemFunctions.ReplaceText(name).Trim();
        return name.Length > 0 ? name : UIManager.GetCodeText(usual, mPlayerData.mLanguageType);
    }

    // ---- level and gold ----

    public int GetLevel() => mPlayerData.mLevel;
    public void SetLevel(int level) => mPlayerData.mLevel = level;
    public int GetExp() => mPlayerData.mExp;
    public void SetExp(int exp) => mPlayerData.mExp = exp;

    /// <summary>What is gained at the highest level is lost.</summary>
    public void IncreaseExp(int num)
    {
        mPlayerData.mExp += num;
        while (mPlayerData.mLevel < DefineCommon.PLAYER_LEVEL_MAX)
        {
            int next = CPlayerLevelData.GetData(mPlayerData.mLevel).mNext;
            if (next <= 0 || mPlayerData.mExp < next) return;
            mPlayerData.mExp -= next;
            mPlayerData.mLevel++;
        }
        (mPlayerData.mLevel, mPlayerData.mExp) = (DefineCommon.PLAYER_LEVEL_MAX, 0);
    }

    public int GetGold() => mPlayerData.mGold;
    public void IncreaseGold(int num) => mPlayerData.mGold = (int)Math.Min((long)mPlayerData.mGold + num, DefineCommon.GOLD_MAX);

    public void DecreaseGold(int num)
    {
        if (num > mPlayerData.mGold) SystemLog.OutputLogWarning("所持金が 0 を下回りました.");
        mPlayerData.mGold = Math.Max(mPlayerData.mGold - num, 0);
    }

    // ---- the story ----

    public int GetStoryProgress() => mPlayerData.mStoryProgress;
    public void SetStoryProgress(int progress) => mPlayerData.mStoryProgress = progress;

    public string GetStringDayAnnounce() => mPlayerData.mStringDayAnnounce;
    public void SetStringDayAnnounce(string day) => mPlayerData.mStringDayAnnounce = day;

    // ---- settings ----

    public PlayerConfigurationParameter GetConfigurationParam() => mPlayerData.mConfigurationParam;

    /// <summary>The volumes are heard at once.</summary>
    public void SetConfigurationParam(PlayerConfigurationParameter configuration_param)
    {
        mPlayerData.mConfigurationParam = configuration_param;
        SoundManager.mBGMVolumeMaster = configuration_param.mVolumeBGM / 100f;
        SoundManager.ChangeBGMVolume(1, 0.1f);
        SoundManager.mSEVolumeMaster = configuration_param.mVolumeSE / 100f;
        SoundManager.ChangeAllSEVolume(1);
    }
}
