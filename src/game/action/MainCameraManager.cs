/*
 * Looks the main camera up once, in Initialize, and serves later requests from the object kept
 * then; Destroy drops the instance, so the next one needs Initialize again.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Hands out the scene's main camera, as it was found first.</summary>
public sealed class MainCameraManager
{
    static MainCameraManager? mInstance;
    SceneObject? mMainCameraObject;
    bool mIsInitialized;

    public static MainCameraManager Instance => mInstance ??= new();
    public static void Destroy() => mInstance = null;

    public void Initialize()
    {
        if (mIsInitialized) return;
        mMainCameraObject = Camera.Main?.Object;
        SystemLog.Assert(mMainCameraObject != null, "[MainCameraManager] Initialize > main camera is not found !!!");
        // Set even when no camera was found, so this instance doesn't search again.
        mIsInitialized = true;
    }

    public SceneObject? GetMainCameraObject() => mMainCameraObject;
    public Camera? GetMainCamera() => mMainCameraObject.Alive()?.Get<Camera>();
    public void SetActive(bool _active) => mMainCameraObject.Alive()?.SetActive(_active);
}
