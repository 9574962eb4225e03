using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A small status window that shows while a finger rests on an icon.</summary>
public class UIStatusMiniControllerBase : Component
{
    /// <summary>In device pixels: a finger that moves further wants something else.</summary>
    const float REST_RANGE = 30;

    protected bool mIsEnable;
    protected SceneObject? mParentObject;

    public virtual void Initialize() { }
    public virtual void SetActive() { }
    public virtual void SetInactive() { }

    public void SetParentObject(SceneObject? parent) => mParentObject = parent;
    public void SetEnable(bool is_enable) => mIsEnable = is_enable;

    protected override void OnUpdate()
    {
        bool isHeld = InputManager.GetTouchCount() > 0 && InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE;
        if (!isHeld || InputManager.GetMoveDistance(0) > REST_RANGE) SetInactive();
    }
}
