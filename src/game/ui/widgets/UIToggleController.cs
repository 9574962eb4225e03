/*
 * Polls a toggle once per update and compares it with the state last known, so that a change by
 * the player reaches the listeners. SetOn writes both the toggle and the remembered state, which
 * leaves OnUpdate nothing to notice. Initialize has to run before anything that touches the
 * toggle; listeners and the sound can be set earlier.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>Runs a screen's callbacks when the player switches a toggle; what code switches calls nobody.</summary>
public sealed class UIToggleController : Component, IWidget
{
    Toggle mToggle = null!;
    List<Action<bool>> mListEventFuncOnClick = [];
    COMMON_SOUND_ENUM mSoundDefine;
    bool mIsInitialized, mIsOn;

    public void Initialize()
    {
        if (mIsInitialized) return;
        mIsInitialized = true;
        mToggle = Object.Get<Toggle>()!;
        mIsOn = mToggle.IsOn;
    }

    public bool IsOn() => mToggle.IsOn;
    public void SetOn(bool is_on) { mToggle.IsOn = is_on; mIsOn = mToggle.IsOn; }
    public void SetSoundSE(COMMON_SOUND_ENUM sound_define) => mSoundDefine = sound_define;

    public void AddListenerOnClick(Action<bool>? func) { if (func is not null) mListEventFuncOnClick.Add(func); }
    public void RemoveListenerOnClick(Action<bool> func) => mListEventFuncOnClick.Remove(func);
    public void RemoveAllListenersOnClick() => mListEventFuncOnClick.Clear();

    /// <summary>In place of all others.</summary>
    public void SetListenerOnClick(Action<bool>? func)
    {
        RemoveAllListenersOnClick();
        AddListenerOnClick(func);
    }

    public void SetEnable(bool is_enable) => mToggle.Enabled = is_enable;
    public bool IsEnable() => mToggle.Enabled;

    protected override void OnUpdate()
    {
        if (!mIsInitialized || mToggle.IsOn == mIsOn) return;
        mIsOn = mToggle.IsOn;
        UIManager.SetButtonDown(true);
        UIManager.PlaySE(mSoundDefine);
        // Counting by index lets a callback add or remove listeners without an exception, and each
        // one gets the toggle's state as it is at its turn.
        for (int i = 0; i < mListEventFuncOnClick.Count; i++) mListEventFuncOnClick[i](mToggle.IsOn);
    }
}
