/*
 * Keeps fixed colours of the screens as shared static values, named by purpose and many of them in
 * pairs for a disabled and an enabled state. They are written on the scale to 255, and Of turns
 * them into the fractions that Color takes when the class is initialised.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The colours by which screens tell something: missing, disabled, raised.</summary>
public static class DefineColor
{
    /// <summary>
    /// Where no fourth number stands, Of makes the colour opaque. SPIRIT_PARAM_UP doesn't go
    /// through Of and gives fractions directly, so its 0.5f is half of full green.
    /// </summary>
    public static readonly Color
        COMMON_NOT_ENOUGH = Of(255, 0, 0),
        COMMON_ICON_HIDDEN = Of(0, 0, 0, 80),
        COMMON_ICON_DISCOVERED = Of(255, 255, 255),
        ITEM_ICON_DISABLE = Of(100, 100, 100, 203),
        ITEM_ICON_ENABLE = Of(255, 255, 255),
        ITEM_ICON_BASE_DISABLE = Of(150, 150, 150),
        ITEM_ICON_BASE_ENABLE = Of(255, 255, 255),
        ITEM_ICON_CIRCLE_DISABLE = Of(100, 100, 100, 100),
        ITEM_ICON_CIRCLE_ENABLE = Of(180, 163, 134, 100),
        ITEM_BELT_DISABLE = Of(208, 47, 0, 230),
        ITEM_BELT_ENABLE = Of(158, 113, 50),
        BUILD_ICON_DISABLE = Of(100, 100, 100),
        BUILD_ICON_ENABLE = Of(255, 255, 255),
        BUILD_ICON_BASE_DISABLE = Of(100, 100, 100),
        BUILD_ICON_BASE_ENABLE = Of(255, 255, 255),
        BUILD_ICON_CIRCLE_DISABLE = Of(50, 50, 50, 100),
        BUILD_ICON_CIRCLE_ENABLE = Of(171, 122, 18, 40),
        BUILD_ICON_ORNAMENT_DISABLE = Of(30, 30, 30, 100),
        BUILD_ICON_ORNAMENT_ENABLE = Of(163, 134, 71, 128),
        SPIRIT_PARAM_UP = new(0, 0.5f, 0),
        SPIRIT_SKILL_ASSAULT = Of(196, 43, 43, 180),
        SPIRIT_SKILL_SUPPORT = Of(131, 161, 48, 180),
        FURNITURE_COLOR_WHITE = Of(255, 255, 255),
        FURNITURE_COLOR_BLACK = Of(39, 39, 39),
        FURNITURE_COLOR_GRAY = Of(114, 114, 114),
        FURNITURE_COLOR_RED = Of(191, 59, 59),
        FURNITURE_COLOR_BLUE = Of(72, 124, 210),
        FURNITURE_COLOR_GREEN = Of(70, 151, 30),
        FURNITURE_COLOR_YELLOW = Of(255, 212, 35),
        FURNITURE_COLOR_ORANGE = Of(225, 127, 4),
        FURNITURE_COLOR_BROWN = Of(114, 85, 32),
        FIELD_TURN_DANGER = Of(255, 110, 0),
        FIELD_TURN_DANGER_OUTLINE = Of(144, 23, 0),
        SPIRIT_TALK_OFF = Of(80, 80, 80);

    /// <summary>
    /// The f matters: a division of whole numbers would give 0 for anything from 0 to 254. An alpha
    /// of 80 becomes about 0.31. Nothing is clamped here, so arguments have to stay from 0 to 255.
    /// </summary>
    static Color Of(int red, int green, int blue, int alpha = 255) => new(red / 255f, green / 255f, blue / 255f, alpha / 255f);
}
