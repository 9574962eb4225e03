using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The place for a connection to a game server before the start. This edition needs none and goes on.</summary>
public sealed class NetWorkSetUp : Component
{
    protected override void OnCreate() => new NetWorkSetUpScene().Regist();
    protected override void OnUpdate() => SceneStateManager.ChangeScene(DefineScene.SCENE.START);
}

public sealed class NetWorkSetUpScene : SceneBase
{
    public override bool Loading() => true;
}
