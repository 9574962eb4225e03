using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// A button tints only its own picture. This tints everything else inside it as well, while it is held and while it
/// can't be used, and takes the tint away again.
/// </summary>
public sealed class UIButtonColorTintExtension : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>So many frames may a press last without a finger before it counts as lost.</summary>
    static int INCORRECT_STATE_FRAME = 2;
    /// <summary>In place of 0, from which no colour comes back.</summary>
    const float LEAST = 0.01f;

    Button? mButton;
    bool mIsInteractablePrev = true;
    /// <summary>Held; and the finger has slipped off meanwhile.</summary>
    bool mIsPressing, mIsPressingExiting;
    bool mIsChangeColor, mIsCollected;
    Color mPressedColor, mDisabledColor;
    int mIncorrectStateCounter;
    List<Image> mListChildrenImage = [];
    List<RawImage> mListChildrenRawImage = [];
    List<Text> mListChildrenText = [];
    List<Outline> mListChildrenOutline = [];

    protected override void OnCreate()
    {
        mButton = Object.Get<Button>();
        if (mButton is not null) UpdateColorSettings();
    }

    /// <summary>With the first tint: many buttons are made while their page is still hidden.</summary>
    void Collect()
    {
        if (mIsCollected) return;
        mIsCollected = true;
        Collect(mListChildrenImage);
        Collect(mListChildrenRawImage);
        Collect(mListChildrenText);
        Collect(mListChildrenOutline);
    }

    void Collect<T>(List<T> into) where T : Component
    {
        Object.CollectBelow(into);
        var own = (mButton!.Target.Alive() ?? Object.Get<Graphic>())?.Object;
        into.RemoveAll(graphic => graphic.Object == own);
    }

    public void UpdateColorSettings()
    {
        if (mButton is null) return;
        mPressedColor = Tint(mButton.PressedColor);
        mDisabledColor = Tint(mButton.DisabledColor);

        static Color Tint(Color color) => new(AboveZero(color.R), AboveZero(color.G), AboveZero(color.B));
        static float AboveZero(float part) => part == 0 ? LEAST : part;
    }

    public void MultiplyColor(Color color)
    {
        if (mIsChangeColor) return;
        mIsChangeColor = true;
        Collect();
        ChangeColors(own => own * color);
    }

    public void RestorationColor(Color color)
    {
        if (!mIsChangeColor) return;
        mIsChangeColor = false;
        ChangeColors(own => new(own.R / color.R, own.G / color.G, own.B / color.B, own.A));
    }

    void ChangeColors(Func<Color, Color> change)
    {
        foreach (var image in mListChildrenImage) image.Color = change(image.Color);
        foreach (var image in mListChildrenRawImage) image.Color = change(image.Color);
        foreach (var text in mListChildrenText) (text.Color, text.OutlineColor) = (change(text.Color), change(text.OutlineColor));
        foreach (var outline in mListChildrenOutline) outline.EffectColor = change(outline.EffectColor);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (mButton is not { Interactable: true }) return;
        MultiplyColor(mPressedColor);
        mIsPressing = true;
    }

    public void OnPointerUp(PointerEvent e)
    {
        mIncorrectStateCounter = 0;
        // When the finger slipped off, the colours came back already, and this changes nothing.
        if (mButton is { Interactable: true }) EndPress();
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (!mIsPressing) return;
        OnPointerUp(e);
        mIsPressing = mIsPressingExiting = true;
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (!mIsPressingExiting) return;
        OnPointerDown(e);
        mIsPressingExiting = false;
    }

    protected override void OnUpdate()
    {
        if (mButton is null) return;
        if (mButton.Interactable != mIsInteractablePrev)
        {
            mIsInteractablePrev = mButton.Interactable;
            if (mIsInteractablePrev) RestorationColor(mDisabledColor);
            else
            {
                // A count button often stops taking presses while it is held.
                if (mIsPressing) EndPress();
                MultiplyColor(mDisabledColor);
            }
        }
        if (mIsPressing && InputManager.GetTouchCount() == 0 && ++mIncorrectStateCounter > INCORRECT_STATE_FRAME) EndPress();
    }

    void EndPress()
    {
        RestorationColor(mPressedColor);
        mIsPressing = mIsPressingExiting = false;
        mIncorrectStateCounter = 0;
    }
}
