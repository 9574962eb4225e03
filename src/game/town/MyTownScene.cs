/*
 * Takes the town through its life as a scene. MyTownScene registers a MyTownSceneManager, which
 * creates the MyTownManager in Init, requests resources in LoadStart, builds the town in LoadEnd
 * and runs it in Update until Exit.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>The root of the town's template.</summary>
public sealed class MyTownScene : Component
{
    protected override void OnCreate() => new MyTownSceneManager().Regist();
}

/// <summary>Loads the town, runs it and lets go of it.</summary>
public sealed class MyTownSceneManager : SceneBase
{
    static readonly UI_ATLAS[] Atlases = [UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_CHARACTER];

    MyTownManager mMyTownManager = null!;

    public override void Init()
    {
        mMyTownManager = new SceneObject("MyTownManager", World.Find("MyTownScene")).Add<MyTownManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        foreach (var atlas in Atlases) UIManager.AtlasManager.LoadStart(atlas);
        mMyTownManager.LoadResource();
    }

    /// <summary>
    /// Passes on IsEndAll, so true stands for loading that has ended, not for loading under way.
    /// </summary>
    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        // The atlases are set up before Initialize, which builds the UI that may draw from them.
        foreach (var atlas in Atlases) UIManager.AtlasManager.Setup(atlas);
        mMyTownManager.Initialize();
    }

    public override void Update()
    {
        // While a connection is open the whole town stands still, windows included.
        if (UIManager.IsConnecting()) return;
        UIManager.SetButtonDown(false);
        // A touch on a panel isn't one on the town behind it.
        bool isGuarded = UIManager.TryPreventRaycastUiDown();
        if (isGuarded)
        {
            UIManager.SetPreventRaycastUiDown(false);
            InputManager.SetEnable(false);
        }
        mMyTownManager.Execute();
        // Input is off for the length of Execute and no longer, so the next step can read touches
        // again.
        if (isGuarded) InputManager.SetEnable(true);
    }

    public override void Exit()
    {
        foreach (var atlas in Atlases) UIManager.AtlasManager.Release(atlas);
        CleanUp();
    }
}
