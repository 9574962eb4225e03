/*
 * Copies another camera's view to the camera on its own object: Initialize takes the kind of
 * projection and the field of view once, and Follow repeats the place, rotation and orthographic
 * size in each late update.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Sees what another camera sees, so that what it draws lies over that camera's picture.</summary>
public sealed class TrackingCamera : Component
{
    Transform mSelfTransform = null!, mParentCameraTransform = null!;
    Camera mSelfCamra = null!, mParentCamera = null!;

    public void Initialize(SceneObject parent_camera)
    {
        (mSelfTransform, mSelfCamra) = (Transform, Object.Get<Camera>()!);
        (mParentCameraTransform, mParentCamera) = (parent_camera.Transform, parent_camera.Get<Camera>()!);
        mSelfCamra.Orthographic = mParentCamera.Orthographic;
        mSelfCamra.FieldOfView = mParentCamera.FieldOfView;
        Follow();
    }

    /// <summary>
    /// Once the other camera is gone, the last view stays.
    /// </summary>
    protected override void OnLateUpdate() { if (mParentCamera.Alive() is not null) Follow(); }

    void Follow()
    {
        // Local values match only under parents that are placed alike.
        mSelfTransform.LocalPosition = mParentCameraTransform.LocalPosition;
        mSelfTransform.LocalRotation = mParentCameraTransform.LocalRotation;
        mSelfCamra.OrthographicSize = mParentCamera.OrthographicSize;
    }
}
