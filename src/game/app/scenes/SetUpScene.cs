using Mossbell.Engine;
using static Mossbell.Game.DefineResource;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

public sealed class SetUpScene : Component
{
    protected override void OnCreate() => new SetUpSceneManager().Regist();
}

/// <summary>Loads what every language needs, and the player's state, which tells the language.</summary>
public sealed class SetUpSceneManager : SceneBase
{
    public override void LoadStart()
    {
        ResourceLoader.Load(PATH_PREFAB_UI + "Canvas", RESOURCE_CATEGORY.UI);
        UIManager.Load(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR);
        UIManager.Load(UI_CALL_DEFINITION.DIALOG_WINDOW_DOWNLOAD);
        UIManager.Load(UI_CALL_DEFINITION.DIALOG_WINDOW_01);
        UIManager.Load(UI_CALL_DEFINITION.DIALOG_WINDOW_02);
        UIManager.Load(UI_CALL_DEFINITION.LOADING);
        ResourceLoader.Load(PATH_PREFAB_UI_COMMON + "UI_Transition_01", RESOURCE_CATEGORY.UI);
        ResourceLoader.Load(PATH_PREFAB_UI_COMMON + "UI_StatusBar", RESOURCE_CATEGORY.UI);
        ResourceLoader.Load(PATH_PREFAB_UI_COMMON + "UI_Connecting", RESOURCE_CATEGORY.UI);
        SoundResourceManager.Load("Sound/SE/se_01_001_01_2", RESOURCE_CATEGORY.COMMON);
        SoundResourceManager.Load("Sound/SE/se_01_005_01_2", RESOURCE_CATEGORY.COMMON);
        BinaryDataSetter.LoadExceptText();
    }

    public override bool Loading()
    {
        ResourceLoader.UpdateInHaste();
        return ResourceLoader.IsEndAll();
    }

    public override void LoadEnd()
    {
        UIManager.CreateBaseUI();
        FadeSystem.SetTransition();
        BinaryDataSetter.SetupExceptText();
        // After an error the game may start again, with the state that everybody holds already.
        var player = PlayerManager.GetPlayerDataManager().Alive() ?? new SceneObject("PlayerData").Add<PlayerDataManager>();
        player.SetupPlayerData(static () => SceneStateManager.ChangeScene(DefineScene.SCENE.SET_UP_BUNDLE));
        // The texts of the tips aren't there yet. The title closes the window.
        (UIManager.Open(UI_CALL_DEFINITION.LOADING) as UILoadingManager)?.GetLoadingController()?.SetTipsActive(false);
    }

    public override void Update() => UIManager.SetButtonDown(false);
}
