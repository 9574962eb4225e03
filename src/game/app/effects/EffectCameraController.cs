/*
 * Initialize ties the effect camera to a main camera and takes over its depth and kind of
 * projection once. OnLateUpdate then copies pose and zoom, and does nothing unless both cameras
 * were found. EffectMeshBillboard works on its own: it looks up its particle system and
 * Camera.Main at the start and turns the particles on update.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Keeps the effect camera where the main camera is.</summary>
[UpdateOrder(CameraShake.AfterCameras + 2)] // when that has been shaken
public sealed class EffectCameraController : Component
{
    Camera? mEffectCameraSetting, mMainCameraSetting;
    Transform? mEffectCameraTransform, mMainCameraTransform;
    SceneObject? mMainCamera;

    public void Initialize(SceneObject main_camera)
    {
        (mEffectCameraSetting, mEffectCameraTransform) = (Object.Get<Camera>(), Transform);
        (mMainCamera, mMainCameraTransform, mMainCameraSetting) = (main_camera, main_camera.Transform, main_camera.Get<Camera>());
        if (mEffectCameraSetting is null || mMainCameraSetting is null) return;
        // Taken once: a main camera at depth 0 gives 1 here, and a later change isn't followed
        // until Initialize runs again.
        mEffectCameraSetting.Depth = mMainCameraSetting.Depth + 1;
        mEffectCameraSetting.Orthographic = mMainCameraSetting.Orthographic;
    }

    protected override void OnLateUpdate()
    {
        if (mMainCamera == null || mEffectCameraSetting is null || mMainCameraSetting is null) return;
        // Local values are copied, so the two coincide in the world only while their parents'
        // transforms agree.
        mEffectCameraTransform!.LocalPosition = mMainCameraTransform!.LocalPosition;
        mEffectCameraTransform.LocalRotation = mMainCameraTransform.LocalRotation;
        mEffectCameraTransform.LocalScale = mMainCameraTransform.LocalScale;
        mEffectCameraSetting.FieldOfView = mMainCameraSetting.FieldOfView;
        mEffectCameraSetting.OrthographicSize = mMainCameraSetting.OrthographicSize;
    }
}

/// <summary>Turns a particle object so that its particles face the main camera.</summary>
public sealed class EffectMeshBillboard : Component
{
    ParticleSystem? mParticle;
    Camera? mTargetCamera;

    protected override void OnStart()
    {
        mParticle = Object.GetBelow<ParticleSystem>();
        mTargetCamera = Camera.Main;
    }

    protected override void OnUpdate()
    {
        // The view direction reversed, not the direction to the camera's position, so particles at
        // the picture's edge are turned like those in its middle.
        if (mParticle != null && mTargetCamera != null) mParticle!.Transform.Forward = -mTargetCamera!.Transform.Forward;
    }
}
