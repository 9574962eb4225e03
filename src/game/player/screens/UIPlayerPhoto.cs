/*
 * Shows a captured picture in a frame with the player's name and today's date, and offers buttons
 * to save, share and close. The photo window manager calls Setup with its callbacks and the
 * picture for each photo, and turns the save button off once the file is written. It switches the
 * animator between the bare frame and the view with buttons around its own capture of the window.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Game;

/// <summary>Shows a photo in its frame.</summary>
public sealed class UIPlayerPhotoManager() : UIScreen<UIPlayerPhotoController>(panel: 1)
{
    public UIPlayerPhotoController? GetPlayerPhotoController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Photo")]
public sealed class UIPlayerPhotoController : UIPart
{
    const string TEXT_DATE_FORMAT = "yyyy.MM.dd";

    [At] Animator mAnimator = null!;
    [At("Main/Sprite_Photo")] RawImage mRawImage = null!;
    [At("Main/Date/Text_CharacterName")] Text mTextPlayerName = null!;
    [At("Main/Date/Text_Date")] Text mTextDate = null!;
    [At("Button/Button_Save")] UIButtonController mButtonControllerSave = null!;
    [At("Button/Button_Cooperation")] UIButtonController mButtonControllerTweet = null!;
    [At("Button/Button_Close")] UIButtonControllerAndroidReturn mButtonControllerClose = null!;

    public override void Initialize() => mButtonControllerClose.SetSoundSE(COMMON_SE_CANCEL);

    public void Setup(Action save_func, Action tweet_func, Action close_func, Texture tex_capture)
    {
        mButtonControllerSave.SetListenerOnClick(save_func);
        mButtonControllerTweet.SetListenerOnClick(tweet_func);
        mButtonControllerClose.SetListenerOnClick(close_func);
        // Saving the previous photo may have turned the button off, so each new photo turns it on
        // again.
        SetInteractableSaveButton(true);
        mRawImage.Texture = tex_capture;
        // Escaped so that characters in the name are shown as text and not taken as layout marks.
        mTextPlayerName.Value = TextLayout.Escape(PlayerManager.GetPlayerDataManager()!.GetPlayerCharacterName());
        mTextDate.Value = TimeManager.LocalNow.ToString(TEXT_DATE_FORMAT);
    }

    /// <summary>
    /// Drops the window's hold on the picture when it closes.
    /// </summary>
    public void ReleaseCaptureTexture() => mRawImage.Texture = null;
    public void SetInteractableSaveButton(bool b) => mButtonControllerSave.SetInteractable(b);

    /// <summary>As the photo is kept: the frame alone.</summary>
    public void SetAnimationImmediateCapture() => mAnimator.Play("UI_Photo_Controller_Photo", 0);
    /// <summary>With the buttons.</summary>
    public void SetAnimationImmediateNormal() => mAnimator.Play("UI_Photo_Controller_Normal", 0);
}
