using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// The camera over a place that is larger than the picture: one finger drags it within a rectangle, two change how much
/// it sees. Whoever needs the picture for a while turns its move mode off.
/// </summary>
[UpdateOrder(UpdateOrderAttribute.Early)]
public abstract class AreaCameraController : CameraController
{
    const float ZoomSpeed = -0.005f;

    protected Camera mCamera = null!;
    /// <summary>An orthographic camera sees between so much and so much.</summary>
    protected float mOrthoSizeMin, mOrthoSizeMax;
    /// <summary>The middle of the rectangle, and half its width and depth.</summary>
    protected Vector3 mPositionCenter;
    protected float mPositionLimitX, mPositionLimitZ;
    protected bool mIsMoving;
    bool mIsCameraMoveMode = true;

    public bool IsMoving() => mIsMoving;

    public void SetCameraMoveMode(bool b)
    {
        mIsCameraMoveMode = b;
        mIsDragging = false;
    }

    /// <summary>While a piece of furniture is dragged over the floor.</summary>
    public virtual void TouchPosMove() { }

    protected override void OnUpdate()
    {
        if (UIManager.TryPreventRaycastUiDown()) mIsDragging = false;
        else if (mIsCameraMoveMode) ProcessCameraMove();
    }

    protected override void ProcessCameraMove()
    {
        if (InputManager.GetTouchCount() == 2) ProcessCameraZoom();
        else if (mIsPinch) mIsPinch = InputManager.GetTouchCount() > 0; // the finger that stays after a pinch doesn't drag
        else if (BeginOrGoOn()) Transform.LocalPosition = Limited(GetCameraMovePosition());
    }

    /// <summary>True while the finger drags; the camera moves from the step after the first.</summary>
    protected bool BeginOrGoOn()
    {
        if (InputManager.GetMoveDistance(0) <= DragStart) return mIsDragging = false;
        if (mIsDragging) return true;
        mPreTouchPosition = InputManager.GetTouchPos(0);
        mIsDragging = true;
        return false;
    }

    protected override void ProcessCameraZoom()
    {
        float distance = InputManager.GetPinchDistance();
        if (InputManager.IsPinchStart()) (mIsPinch, mPreTouchDistance) = (true, distance);
        float change = distance - mPreTouchDistance, amount = MathF.Abs(change) / Screen.Width;
        mPreTouchDistance = distance;
        if (amount is <= 0.001f or >= 0.1f) return;

        // Who sees less may go further: the border of the picture stays on the map.
        float before = mCamera.OrthographicSize;
        mCamera.OrthographicSize = Math.Clamp(before + change * ZoomSpeed, mOrthoSizeMin, mOrthoSizeMax);
        mPositionLimitX += (before - mCamera.OrthographicSize) * DefineCommon.DEFAULT_SCREEN_WIDTH / DefineCommon.DEFAULT_SCREEN_HEIGHT;
        mPositionLimitZ += (before - mCamera.OrthographicSize) * 2;
        Transform.LocalPosition = Limited(Transform.LocalPosition);
    }

    Vector3 Limited(Vector3 position) => position with
    {
        X = Math.Clamp(position.X, mPositionCenter.X - mPositionLimitX, mPositionCenter.X + mPositionLimitX),
        Z = Math.Clamp(position.Z, mPositionCenter.Z - mPositionLimitZ, mPositionCenter.Z + mPositionLimitZ),
    };
}
