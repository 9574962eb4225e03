namespace Mossbell.Game;

public static class DefineInput
{
    public const int TOUCH_MAX = 10;

    // seconds
    public const float IS_TOUCH_TIME = 0.1f, IS_LONG_TOUCH_TIME = 0.5f, IS_FLICK_TIME = 2.0f;

    // units of the 960 x 540 picture
    public const float INPUT_RANGE = 40, FLICK_RANGE = 60, CLICK_RANGE = 30;

    public const float MOUSE_WHEEL_SCALE = 200;

    /// <summary>How far above the finger a dragged icon is drawn, in canvas units.</summary>
    public const float ICON_DRAGGED_POSITION_Y = 64;
    /// <summary>How far a finger moves sideways before it drags an icon, in device pixels.</summary>
    public const float ICON_DRAG_OUT_RANGE = 30;
}
