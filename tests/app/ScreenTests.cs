/*
 * Resizes the window and checks the part of it that the game uses, the size the world is drawn in
 * and the conversions between window and canvas. The canvas is 960 by 540 whatever the window.
 * Window points count from the lower left, UI positions from the upper left and canvas points from
 * the middle.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class ScreenTests : Stage
{
    [Theory]
    [InlineData(1920, 1080, 1920, 1080, 1440, 810)]
    [InlineData(2160, 1080, 1920, 1080, 1620, 810)]
    [InlineData(2400, 1080, 1920, 1080, 1800, 810)]
    [InlineData(2048, 1536, 2048, 1152, 1080, 810)]
    [InlineData(1280, 720, 1280, 720, 1280, 720)]
    public void The_game_fills_the_largest_wide_part_of_any_window(int width, int height, float areaWidth, float areaHeight, int drawnWidth, int drawnHeight)
    {
        // The window has its size before Initialize works out the area from it.
        Screen.Resize(width, height);
        GameSystem.Initialize();
        Assert.Equal((areaWidth, areaHeight), (ScreenManager.GetWidth(), ScreenManager.GetHeight()));
        Assert.Equal((drawnWidth, drawnHeight), Screen.WorldSize);

        // Half of what the area leaves free: (240, 0) for 2400 by 1080, and (0, 192) for 2048 by
        // 1536.
        var corner = new Vector2(width - areaWidth, height - areaHeight) / 2; // the lower left one
        // Y is turned round: the lower left corner of the area is at 540, the upper right one at
        // 0.
        Near(new(0, 540), ScreenManager.GetUIScreenPos(corner));
        Near(new(960, 0), ScreenManager.GetUIScreenPos(corner + new Vector2(areaWidth, areaHeight)));
        Near(corner, ExtensionMethods.CanvasToScreenPoint(new(-480, -270)));
        Near(new(width / 2f, height / 2f), ExtensionMethods.CanvasToScreenPoint(Vector2.Zero));
        Near(new(areaWidth, areaHeight), ScreenManager.GetUIScreenSize(new(960, 540)));
    }

    /// <summary>
    /// The tolerance grows with the distance from zero: 0.001 at the origin, about 1 at a length of
    /// 1000.
    /// </summary>
    static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.001f * (1 + expected.Length()), $"{actual} instead of {expected}");

    [Fact]
    public void The_world_is_drawn_as_finely_as_asked_but_never_finer_than_the_window()
    {
        Screen.Resize(1280, 720);
        GameSystem.SetImageQuality(DefineCommon.IMAGE_QUALITY.HIGH);
        // The window's 720 lines are the limit here; the low quality stays below it with 540.
        Assert.Equal((1280, 720), Screen.WorldSize);
        GameSystem.SetImageQuality(DefineCommon.IMAGE_QUALITY.LOW);
        Assert.Equal((960, 540), Screen.WorldSize);
        // An invalid quality logs an error and leaves the size as it was.
        GameSystem.SetImageQuality(DefineCommon.IMAGE_QUALITY.NONE);
        Assert.Equal(["Error:画質指定が不正です."], TakeErrors());
        Assert.Equal((960, 540), Screen.WorldSize);
    }

    [Fact]
    public void A_camera_keeps_its_proportions_when_the_window_changes()
    {
        Screen.Resize(1920, 1080);
        var thing = new SceneObject("camera");
        var camera = thing.Add<Camera>();
        thing.Add(new CameraAspectRatioController { aspect = new(4, 3) });
        // 4:3 at a height of 1080 is 1440 wide, 0.75 of the window, with 0.125 free on each side.
        // It holds before any step has run.
        Near(new(0.125f, 0), camera.Viewport.Min);
        Near(new(0.75f, 1), camera.Viewport.Size);
        Screen.Resize(800, 600);
        // The window is now 4:3 itself, and one step is enough for the camera to fill it.
        Step();
        Assert.Equal(Viewport.Full, camera.Viewport);
    }
}
