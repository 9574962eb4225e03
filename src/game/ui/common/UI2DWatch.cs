/*
 * Shows one picture at a time, a card, a spirit or a character, and hides the status bar while the
 * screen is open. One of the three setters picks the picture; each goes through Show, which hides
 * the others, hands the picture to the scroll view and resets its place and scale. After that
 * OnUpdate follows two-finger touches and rescales whatever content Show handed over last.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>One picture over the whole screen, to be moved and made larger.</summary>
public sealed class UI2DWatchManager() : UIScreen<UI2DWatchController>(category: DefineResource.RESOURCE_CATEGORY.TEMP)
{
    public UI2DWatchController? GetUI2DWatchController() => Controller;

    public override void Open()
    {
        base.Open();
        UIManager.GetStatusBar().SetActive(false);
    }

    public override void Close()
    {
        // The controller may already be gone when the screen closes, but the status bar has to
        // come back either way.
        Controller.Alive()?.CloseActive();
        UIManager.GetStatusBar().SetActive(true);
        base.Close();
    }
}

[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_2DWatch")]
public sealed class UI2DWatchController : UIPart
{
    const float SCALE_MIN = 1, SCALE_MAX = 2;
    /// <summary>For each device pixel by which the fingers part.</summary>
    const float SCALE_MUL = 0.01f;

    float mPrePinchDistance, mScale = SCALE_MIN;
    /// <summary>Two fingers have been down, and not all are up yet.</summary>
    bool mIsPinch;
    [At("Button_Close")] UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    [At("Scroll_View")] ScrollView mScrollRect = null!;
    [At("Scroll_View/RawImage_Card")] RawImage mRawImage_Card = null!;
    [At("Scroll_View/Spirit")] SceneObject mObjectSpirit = null!;
    [At("Scroll_View/Spirit/Icon_Spirit")] Image mImageSpirit = null!;
    [At("Scroll_View/Character")] SceneObject mObjectCharacter = null!;
    [At("Scroll_View/Character/Icon_Character")] Image mImageCharacter = null!;

    public override void Initialize()
    {
        CloseActive();
        SetButtonFunction(static () =>
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.WATCH_2D);
            UIManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL);
        });
    }

    public void SetButtonFunction(Action action) => mButtonControllerClose.SetListenerOnClick(action);

    public void CloseActive()
    {
        mRawImage_Card.Object.SetActive(false);
        mObjectSpirit.SetActive(false);
        mObjectCharacter.SetActive(false);
    }

    // ---- pictures; whoever opens the screen has loaded them ----

    public void SetRawImage_Card(int card_id)
    {
        Show(mRawImage_Card.Object, mRawImage_Card.Rect);
        var picture = UIManager.GetPicture(CCardCollectionResourceData.GetData(CCardCollectionData.GetData(card_id).mResourceId).mResourcePath);
        mRawImage_Card.SetMasked(picture, null);
        // The card takes the size of its picture; without a picture the rectangle keeps the size
        // it had.
        if (picture is not null) mRawImage_Card.Rect.Size = picture.Size;
    }

    public void SetSpiritImage(int spirit_id)
    {
        Show(mObjectSpirit, mImageSpirit.Rect);
        mImageSpirit.SetMasked(UIManager.GetSpriteSpiritImage(spirit_id), UIManager.GetTextureAlphaSpiritImage(spirit_id));
    }

    public void SetCharacterImage(int character_id)
    {
        Show(mObjectCharacter, mImageCharacter.Rect);
        if (UIManager.GetSpriteCharacterImage(character_id) is { } picture) mImageCharacter.SetMasked(picture, UIManager.GetTextureAlphaCharacterImage(character_id));
    }

    /// <summary>
    /// The object switched on and the rectangle moved can differ: spirit and character switch on a
    /// parent but move the icon inside it. Content must be set before SetScale, which scales
    /// through it.
    /// </summary>
    void Show(SceneObject picture, RectTransform moved)
    {
        CloseActive();
        picture.SetActive(true);
        mScrollRect.Content = moved.Object;
        moved.AnchoredPosition = Vector2.Zero;
        SetScale(SCALE_MIN);
    }

    void SetScale(float scale)
    {
        mScale = Math.Clamp(scale, SCALE_MIN, SCALE_MAX);
        mScrollRect.Content!.Transform.LocalScale = new(mScale, mScale, 1);
    }

    // ---- two fingers ----

    protected override void OnUpdate()
    {
        if (InputManager.GetTouchCount() != 2)
        {
            // When one finger of a pinch is lifted, scrolling stays locked until the other is up
            // too, so the picture isn't dragged by the finger that remains.
            if (mIsPinch && InputManager.GetTouchCount() == 0) SetPinch(false);
            return;
        }
        float distance = InputManager.GetPinchDistance();
        if (InputManager.IsPinchStart())
        {
            SetPinch(true);
            // Makes the first change 0, so the distance left over from an earlier pinch can't make
            // the scale leap.
            mPrePinchDistance = distance;
        }
        // On a screen 1000 wide, changes between 1 and 100 count: parting by 50 adds 0.5, so 1.2
        // becomes 1.7, while 1.8 would reach 2.3 and is held at 2.
        float change = distance - mPrePinchDistance;
        // Less is a trembling finger, more another finger.
        if (MathF.Abs(change) > Screen.Width * 0.001f && MathF.Abs(change) < Screen.Width * 0.1f) SetScale(mScale + change * SCALE_MUL);
        // Stored even when the change was ignored, so small tremors don't add up over several
        // frames.
        mPrePinchDistance = distance;
    }

    void SetPinch(bool is_pinch)
    {
        mIsPinch = is_pinch;
        mScrollRect.Horizontal = mScrollRect.Vertical = !is_pinch;
    }
}
