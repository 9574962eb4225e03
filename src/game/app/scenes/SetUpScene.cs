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
        foreach (var screen in (ReadOnlySpan<UI_CALL_DEFINITION>)[
            UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR, UI_CALL_DEFINITION.DIALOG_WINDOW_DOWNLOAD,
            UI_CALL_DEFINITION.DIALOG_WINDOW_01, UI_CALL_DEFINITION.DIALOG_WINDOW_02, UI_CALL_DEFINITION.LOADING]) UIManager.Load(screen);
        foreach (var name in (ReadOnlySpan<string>)["UI_Transition_01", "UI_StatusBar", "UI_Connecting"])
            ResourceLoader.Load(PATH_PREFAB_UI_COMMON + name, RESOURCE_CATEGORY.UI);
        foreach (var name in (ReadOnlySpan<string>)["se_01_001_01_2", "se_01_005_01_2"])
            SoundResourceManager.Load("Sound/SE/" + name, RESOURCE_CATEGORY.COMMON);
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
        new SceneObject("PlayerData").Add<PlayerDataManager>().SetupPlayerData(static () => SceneStateManager.ChangeScene(DefineScene.SCENE.SET_UP_BUNDLE));
        UIManager.Open(UI_CALL_DEFINITION.LOADING);
    }

    public override void Update() => UIManager.SetButtonDown(false);
}
