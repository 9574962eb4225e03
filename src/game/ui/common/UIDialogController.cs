using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>A window that closes once the player has answered. The answer runs first, and may open the window anew: then it stays.</summary>
public abstract class UIDialogController : UIPart
{
    bool mIsOpenedAnew;

    public abstract void ProcessClose();

    protected internal override void OnOpen() => mIsOpenedAnew = true;

    protected void Answer(UIButtonController button, Action? action, COMMON_SOUND_ENUM sound)
    {
        button.SetSoundSE(sound);
        button.SetListenerOnClick(() =>
        {
            mIsOpenedAnew = false;
            action?.Invoke();
            if (!mIsOpenedAnew) ProcessClose();
        });
    }
}
