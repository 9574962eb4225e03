/*
 * Holds whether a drop place is waiting or selected, and shows its area object only while
 * selected. UIDropManagerBase sets this state as the icon moves.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A place where icons can be dropped; it shows itself while one hovers over it.</summary>
public class UIDropControllerBase : Component
{
    public enum SPIRIT_ICON_DROP_STATE { NONE = -1, WAIT, SELECTED }

    protected StateManager<SPIRIT_ICON_DROP_STATE> mStateManager = new();
    SceneObject? mDropAreaObject;

    protected override void OnCreate()
    {
        mStateManager.Initialize();
        // Both states have empty actions: they only mark the condition, and the visible change is
        // made in SetState.
        mStateManager.RegistState(SPIRIT_ICON_DROP_STATE.WAIT, static () => { });
        mStateManager.RegistState(SPIRIT_ICON_DROP_STATE.SELECTED, static () => { });
        mStateManager.SetInitState(SPIRIT_ICON_DROP_STATE.WAIT);
    }

    public void SetDropAreaObject(SceneObject? drop_area) => mDropAreaObject = drop_area;
    public void SetWait() => SetState(SPIRIT_ICON_DROP_STATE.WAIT);
    public void SetSelected() => SetState(SPIRIT_ICON_DROP_STATE.SELECTED);

    void SetState(SPIRIT_ICON_DROP_STATE state)
    {
        // A missing or destroyed area is skipped, but the state still changes.
        mDropAreaObject.Alive()?.SetActive(state == SPIRIT_ICON_DROP_STATE.SELECTED);
        mStateManager.SetNextState(state);
    }

    protected override void OnUpdate() => mStateManager.Update();
}
