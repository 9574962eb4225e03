using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A camera that the player drags with one finger and zooms with two. Each kind decides how far.</summary>
public abstract class CameraController : Component
{
    /// <summary>In device pixels.</summary>
    protected const float DragStart = 30;

    protected float mPositionLimitLeft, mPositionLimitRight, mPositionLimitForward, mPositionLimitBack;
    protected Vector2 mPreTouchPosition;
    protected float mPreTouchDistance;
    protected bool mIsPinch, mIsDragging;

    protected virtual void ProcessCameraZoom() { }
    protected virtual void ProcessCameraMove() { }

    public void CameraControlBase()
    {
        int fingers = InputManager.GetTouchCount();
        if (fingers == 2) ProcessCameraZoom();
        else if (mIsPinch) mIsPinch = fingers != 0; // the finger that stays after a pinch doesn't drag
        else if (InputManager.GetMoveDistance(0) > DragStart) ProcessCameraMove();
        else mIsDragging = false;
    }

    /// <summary>Where the camera goes so that the ground under the finger stays under it.</summary>
    protected Vector3 GetCameraMovePosition()
    {
        var before = GetGroundPosition(mPreTouchPosition);
        mPreTouchPosition = InputManager.GetTouchInfo(0).mPosition;
        return Transform.LocalPosition - (GetGroundPosition(mPreTouchPosition) - before);
    }

    /// <summary>The point of the ground that is seen at a point of the screen; none when the main camera looks along the ground.</summary>
    protected static Vector3 GetGroundPosition(Vector2 screen)
    {
        if (Camera.Main?.ScreenToRay(screen) is not { Direction.Y: not 0 } ray) return Vector3.Zero;
        return ray.At(-ray.Origin.Y / ray.Direction.Y) with { Y = 0 };
    }
}
