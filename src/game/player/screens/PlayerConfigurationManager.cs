/*
 * Hands the stored settings to the settings screen and writes them back when the player leaves.
 * Open remembers the settings as they were; the return button leaves at once if nothing differs,
 * and otherwise asks whether to keep or drop the changes. Both ways out save the player data,
 * close the screen and call the closed callback. Initialize must run before Open, which reads from
 * the data manager.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>Opens the settings, and keeps or drops what the player changed.</summary>
public sealed class PlayerConfigurationManager
{
    PlayerDataManager mPlayerDataManager = null!;
    UIConfigurationController mUIConfigurationController = null!;
    PlayerConfigurationParameter mOriginalParam;
    Action? mFuncClosed;

    public void Initialize() => mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
    public void SetFuncClosed(Action? callback) => mFuncClosed = callback;

    public void Open()
    {
        // Without the screen or its controller nothing is set up and Open ends here.
        if (UIManager.Open(DefineUI.UI_CALL_DEFINITION.CONFIGURATION) is not UIConfigurationManager screen || screen.GetConfigurationController() is not { } controller) return;
        mOriginalParam = mPlayerDataManager.GetConfigurationParam();
        mUIConfigurationController = controller;
        controller.SetStatus(mOriginalParam);
        controller.SetFuncDecide(ProcessDecide);
        screen.GetWindowMenuController()!.SetFuncReturn(Return);
    }

    void Return()
    {
        if (mUIConfigurationController.GetConfigurationParam() == mOriginalParam) ProcessReturn();
        else UIManager.Ask(UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_CONFIGURATION_CONFIRM), ProcessDecide, ProcessReturn, ID_UI_TEXT_0000022, ID_UI_TEXT_0000023);
    }

    /// <summary>Leaves with what the player changed.</summary>
    public void ProcessDecide()
    {
        // Read before Close, while the screen that holds the edited values is still open.
        var changed = mUIConfigurationController.GetConfigurationParam();
        Close();
        Store(changed);
        // Only in a field does the game's speed follow the new setting at once: 1.5 with
        // mIsProductionSkippedSkill set, otherwise 1.
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.FIELD) GameSystem.SetTimeScale(changed.mIsProductionSkippedSkill ? 1.5f : 1);
        UIManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03);
    }

    /// <summary>Leaves with everything as it was.</summary>
    public void ProcessReturn()
    {
        Store(mOriginalParam);
        Close();
    }

    void Store(PlayerConfigurationParameter param)
    {
        mPlayerDataManager.SetConfigurationParam(param);
        mPlayerDataManager.SavePlayerData();
    }

    void Close()
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.CONFIGURATION);
        mFuncClosed?.Invoke();
    }
}
