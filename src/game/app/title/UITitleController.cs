/*
 * Pairs each page of the title with an animator clip and a state. A SetState method starts the
 * clip and asks for the state, OnUpdate runs the state machine, and the two logo states call
 * mFuncNext once their clip has ended. The warning is left through its button, and the waiting
 * page only has its time counted. Initialize has to come first, as the SetState methods and the
 * queries use the state machine unchecked.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>The title's screen: fills in its texts, plays its pages and says when one has played through.</summary>
public sealed class UITitleController : Component
{
    public enum TITLE_STATE { NONE = -1, COMPANY_LOGO = 0, WARNING = 1, GAME_LOGO = 3, WAIT = 4 }

    const int EffectCanvas = 3;

    Animator? mAnimator;
    StateManager<TITLE_STATE>? mStateManager;
    UIButtonController? mButtonControllerWarningOK;
    SceneObject? mGameLogoEffectObject, mTitleLoopEffectObject;
    Action? mFuncNext;

    public void Initialize()
    {
        // Only the first call builds the machine. A later Initialize keeps it and its current
        // state, while the texts, the button and the animator are looked up again.
        if (mStateManager is null)
        {
            mStateManager = new();
            mStateManager.Initialize();
            mStateManager.RegistState(TITLE_STATE.COMPANY_LOGO, ProcessCompanyLogo);
            mStateManager.RegistState(TITLE_STATE.WARNING, ProcessWarning);
            mStateManager.RegistState(TITLE_STATE.GAME_LOGO, ProcessGameLogo);
            mStateManager.RegistState(TITLE_STATE.WAIT, ProcessWait);
            mStateManager.SetInitState(TITLE_STATE.COMPANY_LOGO);
        }
        mAnimator = Object.Find("Controller")?.Get<Animator>();

        SetText("Controller/Title/Text_Version", UIManager.GetCommonUIText(UI_TEXT_TITLE_VERSION_TITLE) + GameMain.Instance?.VERSION);
        SetText("Controller/Title/Text_Copyright", UIManager.GetCommonUIText(UI_TEXT_TITLE_COPYRIGHT));
        SetText("Controller/Title/Text_Start", UIManager.GetCommonUIText(UI_TEXT_TITLE_START));
        SetText("Controller/Warning/Text_Title", UIManager.GetCommonUIText(UI_TEXT_TITLE_WARNING_TITLE));
        SetText("Controller/Warning/Text_Warning", UIManager.GetCommonUIText(UI_TEXT_TITLE_WARNING));
        SetText("Controller/Warning/Button_OK/Text_Button", UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        if (Object.Find("Controller/Warning/Button_OK") is { } button)
        {
            mButtonControllerWarningOK = button.GetComponentWithCheck<UIButtonController>();
            mButtonControllerWarningOK.Initialize();
            mButtonControllerWarningOK.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        }
        // With this reference gone, the next SetStateWait plays the loop effect anew. The callback
        // goes too, so SetFuncNext belongs after Initialize.
        mTitleLoopEffectObject = mGameLogoEffectObject = null;
        mFuncNext = null;
    }

    void SetText(string path, string text)
    {
        // A missing object or Text is passed over, so one absent label does not stop the others
        // from being filled in.
        if (Object.Find(path)?.Get<Text>() is { } widget) widget.Value = text;
    }

    // ---- entering states ----

    public void SetStateCompanyLogo()
    {
        mAnimator?.Play("UI_Title_Controller_CompanyLogo_01");
        mStateManager!.SetNextState(TITLE_STATE.COMPANY_LOGO);
    }

    public void SetStateWarning()
    {
        mAnimator?.Play("UI_Title_Controller_Warning");
        mStateManager!.SetNextState(TITLE_STATE.WARNING);
    }

    public void SetStateGameLogo()
    {
        mAnimator?.Play("UI_Title_Controller_GameLogo");
        mButtonControllerWarningOK?.SetEnable(false);
        mGameLogoEffectObject = ShowEffect(CEffectDefine.EFFECT_ENUM.UI_TITLE_LOGO);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LOGO);
        mStateManager!.SetNextState(TITLE_STATE.GAME_LOGO);
    }

    public void SetStateWait()
    {
        mAnimator?.Play("UI_Title_Controller_Loop");
        // The logo's effect is only switched off, not destroyed, and makes room for the loop.
        mGameLogoEffectObject.Alive()?.SetActive(false);
        // Kept in the field so that entering this page again does not put a second loop effect on
        // top of the first.
        if (mTitleLoopEffectObject == null) mTitleLoopEffectObject = ShowEffect(CEffectDefine.EFFECT_ENUM.UI_TITLE_LOOP);
        mStateManager!.SetNextState(TITLE_STATE.WAIT);
    }

    SceneObject? ShowEffect(CEffectDefine.EFFECT_ENUM which)
    {
        var effect = EffectManager.Play(which);
        // The caller's field then stays null, and SetStateWait will try again the next time it
        // runs.
        if (effect == null) return null;
        effect.SetParent(Object, false);
        UIManager.SetEffectSortingLayer(effect, EffectCanvas);
        return effect;
    }

    public void SetFuncNext(Action? func) => mFuncNext = func;

    /// <summary>
    /// Clears the earlier listeners first, or they would run along with the new one. The button is
    /// found in Initialize; before that the call does nothing.
    /// </summary>
    public void SetFuncButtonWarningOK(Action func)
    {
        mButtonControllerWarningOK?.RemoveAllListenersOnClick();
        mButtonControllerWarningOK?.AddListenerOnClick(func);
    }

    /// <summary>Presses the warning's button for whoever can't, when the page is up.</summary>
    public void AgreeToWarning()
    {
        // Tests for equality, so repeated calls press the button at one frame count and not at
        // each one after it. By the same reckoning as WaitingFor, that is one second into the
        // page. The caller has to ask at every step, or the count can slip by.
        if (mStateManager!.GetStateEnum() == TITLE_STATE.WARNING && mStateManager.GetCurrentStateFrame() == Clock.StepsPerSecond) mButtonControllerWarningOK?.ButtonFunc();
    }

    /// <summary>Seconds since the title began to wait.</summary>
    public float WaitingFor => IsWait() ? mStateManager!.GetCurrentStateFrame() / (float)Clock.StepsPerSecond : 0;

    public bool IsWait() => mStateManager!.GetStateEnum() == TITLE_STATE.WAIT;

    // ---- states ----

    protected override void OnUpdate() => mStateManager?.Update();

    void ProcessCompanyLogo() => GoOnAtEnd();
    void ProcessGameLogo() => GoOnAtEnd();
    void ProcessWarning() { }
    void ProcessWait() { }

    void GoOnAtEnd()
    {
        // A normalized time of 1 means the clip has run its full length; at 0.5 it is half over.
        // The callback stays set, so it runs again on each update for as long as the state lasts.
        if (mAnimator is { NormalizedTime: >= 1 }) mFuncNext?.Invoke();
    }
}
