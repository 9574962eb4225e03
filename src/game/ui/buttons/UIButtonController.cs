using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>Stands on every button of the game: it runs the screen's callbacks, and lets one touch act at most once.</summary>
public class UIButtonController : Component, IWidget
{
    Button mButton = null!;
    List<Action> mListEventFuncOnClick = [];
    COMMON_SOUND_ENUM mSoundDefine;
    bool mIsInitialized;

    public virtual void Initialize()
    {
        if (mIsInitialized) return;
        mIsInitialized = true;
        mButton = Object.Get<Button>() ?? throw new InvalidOperationException($"{Object} is no button.");
        mButton.Clicked.Add(ButtonFunc);
    }

    public void AddListenerOnClick(Action? func) { if (func is not null) mListEventFuncOnClick.Add(func); }
    public void RemoveListenerOnClick(Action func) => mListEventFuncOnClick.Remove(func);
    public void RemoveAllListenersOnClick() => mListEventFuncOnClick.Clear();

    /// <summary>In place of all others.</summary>
    public void SetListenerOnClick(Action? func)
    {
        RemoveAllListenersOnClick();
        AddListenerOnClick(func);
    }

    public void SetSoundSE(COMMON_SOUND_ENUM sound_define) => mSoundDefine = sound_define;

    public void SetInteractable(bool is_interactable) => mButton.Interactable = is_interactable;
    public bool IsInteractable() => mButton.Interactable;

    public void SetEnable(bool is_enable)
    {
        mButton.Enabled = is_enable;
        if (Object.Get<UIButtonColorTintExtension>() is { } tint) tint.Enabled = is_enable;
    }

    public bool IsEnable() => mButton.Enabled;
    public void SetTargetGraphic(Graphic graphic) => mButton.Target = graphic;

    /// <summary>A press counts when it is the first of its frame, made with one finger, and nothing is being waited for.</summary>
    public void ButtonFunc()
    {
        if (UIManager.IsConnecting() || UIManager.TryButtonDown() || InputManager.GetTouchCount() > 1) return;
        CommonButtonFunc();
        Run(mListEventFuncOnClick);
    }

    public void CommonButtonFunc()
    {
        UIManager.SetButtonDown(true);
        UIManager.PlaySE(mSoundDefine);
    }

    /// <summary>A callback may add another to the same list: it then runs as well.</summary>
    protected static void Run(List<Action> callbacks) { for (int i = 0; i < callbacks.Count; i++) callbacks[i](); }
}
