using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Keeps a thing of the canvas over something in the scene.</summary>
public sealed class UIBalloonController : Component
{
    SceneObject? mObjectTarget;

    public void SetObject(SceneObject target) => mObjectTarget = target;

    protected override void OnLateUpdate() => Follow();

    public void Follow()
    {
        if (mObjectTarget != null && Camera.Main is { } camera) Transform.LocalPosition = camera.WorldToCanvasPoint(mObjectTarget!.Transform.Position);
    }
}
