/*
 * Shows the landmark button, slides it in and out and passes clicks on. Initialize sets sound and
 * label, while the action comes from outside through SetFuncButton. Motion and interactability are
 * independent: closing only plays the animation, so a caller that wants no more clicks must also
 * call SetButtonInteractable.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The town's button for the landmark. It comes out while the player is on the green.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Set_Symbol")]
public sealed class UIButtonSetSymbolController : UIPart
{
    public const string OPEN_ANIM_NAME = "UI_Button_Set_Furniture_Controller_In", CLOSE_ANIM_NAME = "UI_Button_Set_Furniture_Controller_Out";

    [At("Button")] UIButtonController mButtonController = null!;
    [At] Animator mAnimator = null!;
    [At("Button/Text_Button")] Text mTextLabel = null!;

    public override void Initialize()
    {
        mButtonController.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        mTextLabel.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0508012);
    }

    /// <param name="moment">As it is when the motion has ended.</param>
    public void SetAnimationOpen(bool moment) => mAnimator.Play(OPEN_ANIM_NAME, moment ? 1 : 0);
    /// <summary>
    /// With moment the animation starts at its end, 1, so the button is away without a visible
    /// slide.
    /// </summary>
    public void SetAnimationClose(bool moment) => mAnimator.Play(CLOSE_ANIM_NAME, moment ? 1 : 0);
    /// <summary>
    /// Compares just the name of the state; it doesn't tell whether the motion is over.
    /// </summary>
    public bool IsOpenAnimationState() => mAnimator.State == OPEN_ANIM_NAME;

    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);
    public bool IsButtonInteractable() => mButtonController.IsInteractable();
    public void SetFuncButton(Action action) => mButtonController.SetListenerOnClick(action);
}
