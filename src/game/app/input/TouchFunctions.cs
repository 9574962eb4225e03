using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Finds what lies under the finger in the world.</summary>
public static class TouchFunctions
{
    static bool mRaycastEnable;

    /// <summary>Off while a screen is open, so that touches on it reach nothing behind.</summary>
    public static void SetRaycastEnable(bool enable) => mRaycastEnable = enable;
    public static bool IsRaycastEnable() => mRaycastEnable;

    /// <summary>What the main camera sees under the finger; nothing while this is off.</summary>
    public static bool GetTouchedRaycastHit(out Hit hit, int layerMask = Layers.All)
    {
        hit = default;
        return mRaycastEnable && Camera.Main is { } camera && Rays.Cast(camera.ScreenToRay(InputManager.GetTouchInfo(0).mPosition), out hit, layerMask);
    }

    /// <summary>The point at a distance from the main camera.</summary>
    public static Vector3 GetTouchedWorldPosition(float distance) =>
        Camera.Main?.ScreenToWorld(new(InputManager.GetTouchPos(0), distance)) ?? Vector3.Zero;
}
