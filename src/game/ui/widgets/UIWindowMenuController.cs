using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The frame that the menu pages share, with its return button.</summary>
public sealed class UIWindowMenuController : Component
{
    UIButtonControllerAndroidReturn mButtonControllerReturn = null!;

    /// <summary>The button starts hidden and without callbacks.</summary>
    public void Initialize()
    {
        mButtonControllerReturn = Object.Find("Controller/Button_Return")!.GetOrAdd<UIButtonControllerAndroidReturn>();
        mButtonControllerReturn.Initialize();
        mButtonControllerReturn.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL);
        ResetReturnListener();
        SetReturnButton(false);
    }

    public void AddReturnListener(Action func) => mButtonControllerReturn.AddListenerOnClick(func);
    public void ResetReturnListener() => mButtonControllerReturn.RemoveAllListenersOnClick();
    public void SetReturnButton(bool is_visible) => mButtonControllerReturn.Object.SetActive(is_visible);
    public void SetReturnButtonInteractable(bool is_interactable) => mButtonControllerReturn.SetInteractable(is_interactable);
}
