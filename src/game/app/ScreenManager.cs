using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// The game area is the largest centred 16:9 rectangle of the window, here measured in 960 x 540 units from its upper
/// left corner, y downwards. It follows the window's size.
/// </summary>
public static class ScreenManager
{
    /// <summary>A rectangle in device pixels about its own middle.</summary>
    public readonly record struct ScreenInfo(float mWidth, float mHeight)
    {
        public float mLeft => -mWidth / 2;
        public float mRight => mWidth / 2;
        public float mTop => mHeight / 2;
        public float mBottom => -mHeight / 2;
    }

    static readonly Vector2 Units = new(DefineCommon.DEFAULT_SCREEN_WIDTH, DefineCommon.DEFAULT_SCREEN_HEIGHT);

    static ScreenInfo mInfo => new(Screen.Width * calcAspect().Width, Screen.Height * calcAspect().Height);
    public static ScreenInfo GetScreenInfoDevice() => new(Screen.Width, Screen.Height);

    /// <summary>The game area in fractions of the window.</summary>
    public static Viewport calcAspect() => Screen.GameArea;

    public static float GetLeft() => mInfo.mLeft;
    public static float GetRight() => mInfo.mRight;
    public static float GetTop() => mInfo.mTop;
    public static float GetBottom() => mInfo.mBottom;
    public static float GetWidth() => mInfo.mWidth;
    public static float GetHeight() => mInfo.mHeight;
    public static Vector2 GetSize() => new(mInfo.mWidth, mInfo.mHeight);

    /// <summary>From device pixels to units.</summary>
    public static Vector2 GetUIScreenPos(Vector2 position)
    {
        var fromMiddle = position - new Vector2(Screen.Width, Screen.Height) / 2;
        return Units / GetSize() * fromMiddle * new Vector2(1, -1) + Units / 2;
    }

    /// <summary>From units to device pixels.</summary>
    public static Vector2 GetUIScreenSize(Vector2 size) => size * GetSize() / Units;
}
