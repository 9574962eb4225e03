/*
 * Brings the title up through a fixed row of calls: Init hangs a TitleGameManager under the
 * TitleScene object, LoadStart asks for the files, effects and atlas, Loading reports when the
 * loader is done, and LoadEnd sets up what has arrived. Update then drives the game manager, and
 * Exit lets go of it and of the atlas that LoadStart asked for. Init has to come before LoadEnd
 * and Update, which use the manager unchecked.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The root of the title's template.</summary>
public sealed class TitleScene : Component
{
    protected override void OnCreate() => new TitleSceneManager().Regist();
}

/// <summary>Loads the title, runs it and lets go of it.</summary>
public sealed class TitleSceneManager : SceneBase
{
    TitleGameManager? mTitleGameManager;

    public override void Init()
    {
        mTitleGameManager = new SceneObject("TitleGameManager", World.Find("TitleScene")).Add<TitleGameManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        ResourceLoader.Load(TitleGameManager.CameraPath);
        ResourceLoader.Load(TitleGameManager.BackgroundPath);
        ResourceLoader.Load(TitleGameManager.ScreenPath);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_TITLE_LOGO);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_TITLE_LOOP);
        UIManager.AtlasManager.LoadStart(DefineUI.UI_ATLAS.TITLE);
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        mTitleGameManager!.Initialize();
        UIManager.AtlasManager.Setup(DefineUI.UI_ATLAS.TITLE);
    }

    public override void Update()
    {
        // Leaves before the press below is looked at, so this method does not clear a press while
        // a connection is going on.
        if (UIManager.IsConnecting()) return;
        // The press that closed a page must not also start the game.
        if (UIManager.TryButtonDown()) { UIManager.SetButtonDown(false); return; }
        mTitleGameManager!.UpdateGame();
    }

    public override void Exit()
    {
        mTitleGameManager = null;
        UIManager.AtlasManager.Release(DefineUI.UI_ATLAS.TITLE);
        CleanUp();
    }
}
