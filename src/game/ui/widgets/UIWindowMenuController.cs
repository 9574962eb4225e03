namespace Mossbell.Game;

/// <summary>The frame that the menu pages share, with its return button.</summary>
public sealed class UIWindowMenuController : UIPart
{
    [At("Button_Return")] UIButtonControllerAndroidReturn mButtonControllerReturn = null!;

    /// <summary>The button starts hidden and without callbacks.</summary>
    public override void Initialize()
    {
        mButtonControllerReturn.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL);
        ResetReturnListener();
        SetReturnButton(false);
    }

    public void AddReturnListener(Action func) => mButtonControllerReturn.AddListenerOnClick(func);
    public void ResetReturnListener() => mButtonControllerReturn.RemoveAllListenersOnClick();
    public void SetReturnButton(bool is_visible) => mButtonControllerReturn.Object.SetActive(is_visible);
    public void SetReturnButtonInteractable(bool is_interactable) => mButtonControllerReturn.SetInteractable(is_interactable);

    /// <summary>Shows the button, which now does this alone.</summary>
    public void SetFuncReturn(Action func)
    {
        SetReturnButton(true);
        mButtonControllerReturn.SetListenerOnClick(func);
    }
}
