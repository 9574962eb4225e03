using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Sits on the main camera and follows the clip that <see cref="CameraAnimation"/> plays; then the camera is as it was before.</summary>
[UpdateOrder(CameraShake.AfterCameras + 1)]
public sealed class CameraAnimationTracking : Component
{
    CameraAnimation? camAnim;

    public bool isTrackingStart { get; private set; }

    protected override void OnCreate() => camAnim = World.Find("CameraAnimationRoot")?.Get<CameraAnimation>();

    protected override void OnLateUpdate()
    {
        if (!isTrackingStart || camAnim == null) return;
        if (!camAnim!.IsPlayingAnimation()) { TrackingEnd(); return; }
        (Transform.LocalPosition, Transform.LocalRotation) = (camAnim.GetPosition(), camAnim.GetRotate());
        if (Object.Get<Camera>() is { } camera) camera.FieldOfView = camAnim.GetScale().Z;
    }

    public void TrackingStart()
    {
        // There may be no such clip to play, which would else remember the camera.
        if (!isTrackingStart) camAnim.Alive()?.Remember();
        isTrackingStart = true;
    }

    public void TrackingEnd()
    {
        if (!isTrackingStart || camAnim == null) return;
        isTrackingStart = false;
        (Transform.LocalPosition, Transform.LocalRotation) = (camAnim!.GetOriginPosition(), camAnim.GetOriginRotate());
        if (Object.Get<Camera>() is { } camera) camera.FieldOfView = camAnim.GetOriginScale().Z;
    }

    public bool IsTracking() => isTrackingStart;
}
