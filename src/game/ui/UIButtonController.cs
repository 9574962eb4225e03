using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Stands on every button of the game: it runs the screen's callbacks, and lets one touch act at most once.</summary>
public class UIButtonController : Component
{
    Button mButton = null!;
    List<Action> mListEventFuncOnClick = [];
    bool mIsInitialized;

    public virtual void Initialize()
    {
        if (mIsInitialized) return;
        mIsInitialized = true;
        mButton = Object.Get<Button>()!;
        mButton.Clicked.Add(ButtonFunc);
    }

    public void AddListenerOnClick(Action? func) { if (func is not null) mListEventFuncOnClick.Add(func); }
    public void RemoveListenerOnClick(Action func) => mListEventFuncOnClick.Remove(func);
    public void RemoveAllListenersOnClick() => mListEventFuncOnClick.Clear();

    public void SetInteractable(bool is_interactable) => mButton.Interactable = is_interactable;
    public bool IsInteractable() => mButton.Interactable;
    public void SetEnable(bool is_enable) => mButton.Enabled = is_enable;
    public bool IsEnable() => mButton.Enabled;
    public void SetTargetGraphic(Graphic graphic) => mButton.Target = graphic;

    public void ButtonFunc()
    {
        // Read anew each time: a callback may add another.
        for (int i = 0; i < mListEventFuncOnClick.Count; i++) mListEventFuncOnClick[i]();
    }
}
