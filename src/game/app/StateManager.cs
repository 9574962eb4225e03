/*
 * Maps enum values to handlers in a list and tracks the current, previous and requested state as
 * indexes into it, -1 meaning none. An owner calls Initialize, registers its states, picks the
 * first with SetInitState and then calls Update once a step; handlers move on by calling
 * SetNextState. States are found by a search through the list, so they must be registered before
 * they are named.
 */
namespace Mossbell.Game;

/// <summary>
/// The states of one owner, with a handler for each. A request for another state takes effect at the end of the next
/// <see cref="Update"/>, after the current handler has run once more; the last request wins.
/// </summary>
public sealed class StateManager<T> where T : struct, Enum
{
    public readonly record struct StateDesc(T state_enum, Action state_func);

    public const int STATE_COUNT_MAX = 10000;
    const int None = -1;

    readonly List<StateDesc> mStateManager = [];
    int mPrevStateIndex, mStateIndex, mNextStateIndex, mStateCount;

    /// <summary>
    /// Without it the indexes are 0, and the first state would count as already requested.
    /// Registered handlers stay.
    /// </summary>
    public void Initialize()
    {
        mPrevStateIndex = mStateIndex = mNextStateIndex = None;
        mStateCount = 0;
    }

    public void RegistState(T state, Action handler) => mStateManager.Add(new(state, handler));

    public void SetInitState(T state) => SetInitState(GetStateIndex(state));
    public void SetInitState(int index) => mStateIndex = index;
    public void SetNextState(T state) => SetNextState(GetStateIndex(state));
    /// <summary>
    /// An index of -1, as an unregistered state gives, withdraws a pending request.
    /// </summary>
    public void SetNextState(int index) => mNextStateIndex = index;
    public void SetPrevState(T state) => SetPrevState(GetStateIndex(state));
    public void SetPrevState(int index) => mPrevStateIndex = index;

    public void Update()
    {
        if (mStateManager.Count == 0) { SystemLog.OutputLogError("[StateManager]Error!State が登録されていません"); return; }
        if (mStateIndex < 0) { SystemLog.OutputLogError($"[StateManager]Error!登録されていない State [{mStateIndex}]"); return; }
        mStateManager[mStateIndex].state_func();
        // A request for the current state counts too: it restarts the frame count at 0.
        if (IsRegistNextState()) ChangeState();
        else if (mStateCount < STATE_COUNT_MAX) mStateCount++;
    }

    /// <summary>
    /// Needs a pending request; without one the current index becomes -1 and Update only logs from
    /// then on.
    /// </summary>
    public void ChangeState()
    {
        mPrevStateIndex = mStateIndex;
        mStateIndex = mNextStateIndex;
        mNextStateIndex = None;
        mStateCount = 0;
    }

    public T GetStateEnum() => mStateManager[mStateIndex].state_enum;
    public T GetPrevStateEnum() => StateAt(mPrevStateIndex, "前の State が登録されていない状態で, 参照しようとしました.");
    public T GetNextStateEnum() => StateAt(mNextStateIndex, "次の State が登録されていない状態で, 参照しようとしました.");

    /// <summary>
    /// Falls back to the enum's zero value, which needn't be a registered state.
    /// </summary>
    T StateAt(int index, string complaint)
    {
        if (index >= 0) return mStateManager[index].state_enum;
        SystemLog.OutputLogError(complaint);
        return default;
    }

    public int GetStateIndex() => mStateIndex;

    public int GetStateIndex(T state)
    {
        for (int i = 0; i < mStateManager.Count; i++)
            if (EqualityComparer<T>.Default.Equals(mStateManager[i].state_enum, state)) return i;
        SystemLog.OutputLogError("登録されていないステート名です:" + state);
        return None;
    }

    public bool IsRegistNextState() => mNextStateIndex >= 0;
    /// <summary>True while the current state's handler runs for the first time.</summary>
    public bool IsCurrentStateBegin() => mStateCount == 0;
    public int GetCurrentStateFrame() => mStateCount;
}
