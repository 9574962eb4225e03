using Mossbell.Engine;

namespace Mossbell.Game;

public static class GameSystem
{
    static bool mIsPause;

    public static void Initialize()
    {
        SetImageQuality(DefineCommon.IMAGE_QUALITY.NORMAL);
        SetTimeScale(DefineCommon.DEFAULT_TIME_SCALE);
    }

    /// <summary>How finely the world is drawn; letters and pictures of the screens are always drawn at the window's own size.</summary>
    public static void SetImageQuality(DefineCommon.IMAGE_QUALITY quality)
    {
        int lines = quality switch
        {
            DefineCommon.IMAGE_QUALITY.LOW => 540,
            DefineCommon.IMAGE_QUALITY.NORMAL => 810,
            DefineCommon.IMAGE_QUALITY.HIGH => 1080,
            _ => 0,
        };
        if (lines == 0) SystemLog.OutputLogError("画質指定が不正です.");
        else Screen.MostLines = lines;
    }

    public static void SetTimeScale(float scale) => Clock.Scale = scale;
    public static float GetTimeScale() => Clock.Scale;

    public static bool IsPause() => mIsPause;
    public static void SetIsPause(bool pause) => mIsPause = pause;
}
