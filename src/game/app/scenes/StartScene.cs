/*
 * Registers a scene that queues nothing itself, waits until the resource loader is idle and then
 * asks for the title, and holds a small component that starts an animation clip.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Passes straight on to the title.</summary>
public sealed class StartScene : Component
{
    protected override void OnCreate() => new StartSceneManager().Regist();
}

public sealed class StartSceneManager : SceneBase
{
    public override void Init() => UIManager.CreateBaseUI();
    public override bool Loading() => ResourceLoader.IsEndAll();
    public override void Update() => SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE);
    public override void Exit() => UIManager.CleanUpManager();
}

/// <summary>Plays its object's first clip, once.</summary>
public sealed class StartAnimation : Component
{
    /// <summary>
    /// An object without a ClipPlayer is left as it is.
    /// </summary>
    protected override void OnStart() => Object.Get<ClipPlayer>()?.Play();
}
