/*
 * Checks the maths between angles, cameras, the window and a canvas against values worked out by
 * hand. CameraAt gives the window a known size, 1440 by 810, before it places a camera, so that
 * pixel values can be told in advance. Some tests pin single results, others go there and back and
 * must end where they began. Near compares by distance, which leaves room for rounding.
 */
using System.Numerics;

namespace Mossbell.Tests;

/// <summary>Left-handed, y up, z forward; angles turn about z, then x, then y.</summary>
public class SpaceTests : Stage
{
    static void Near(Vector3 expected, Vector3 actual, float by = 0.01f) => Assert.True(Vector3.Distance(expected, actual) < by, $"{actual} should be {expected}");

    static Camera CameraAt(Vector3 position, Vector3 angles)
    {
        Screen.Resize(1440, 810);
        var thing = new SceneObject("Main Camera");
        thing.Transform.LocalPosition = position;
        thing.Transform.LocalEulerAngles = angles;
        return thing.Add<Camera>();
    }

    [Fact]
    public void The_board_s_camera_looks_down_at_the_origin_with_x_on_its_left()
    {
        var camera = CameraAt(new(0, 9, 9), new(45, 180, 0));
        // The camera looks along (0, -0.707, -0.707), so the origin lies mid-view at a depth of (9
        // + 9) * 0.707 = 12.73.
        Near(new(0.5f, 0.5f, 9 * MathF.Sqrt(2)), camera.WorldToViewport(Vector3.Zero));
        Assert.True(camera.WorldToViewport(new(1, 0, 0)).X < 0.5f);
        Assert.True(camera.WorldToViewport(new(0, 1, 0)).Y > 0.5f);
        Near(-Vector3.UnitX, camera.Transform.Right);
    }

    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]   // from +z towards +x
    [InlineData(90, 0, 0, 0, -1, 0)]  // down
    [InlineData(30, 0, 90, 0, -0.5f, 0.8660254f)] // z first: it doesn't move the forward axis
    public void Angles_turn_forward(float x, float y, float z, float toX, float toY, float toZ) =>
        Near(new(toX, toY, toZ), Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(new(x, y, z))));

    /// <summary>
    /// 90, 40, 0 is the odd case: looking straight down, y and z turn about the same line, so
    /// ToEuler has to choose a split, and here z must come back as 0.
    /// </summary>
    [Theory]
    [InlineData(45, 180, 0), InlineData(30, 350, 10), InlineData(330, 20, 300), InlineData(0, 0, 0), InlineData(90, 40, 0)]
    public void Angles_read_back_as_they_were_within_a_turn(float x, float y, float z)
    {
        Near(new(x, y, z), Angles.ToEuler(Angles.FromEuler(new(x, y, z))), 0.1f);
        var back = Angles.ToEuler(Angles.FromEuler(new(x - 360, y - 360, z - 720)));
        Assert.All((float[])[back.X, back.Y, back.Z], static a => Assert.InRange(a, 0, 359.999f));
    }

    [Fact]
    public void Points_go_from_the_window_to_the_world_and_back()
    {
        var camera = CameraAt(new(3, 5, -8), new(20, 10, 0));
        foreach (bool flat in (bool[])[false, true])
        {
            camera.Orthographic = flat;
            var point = new Vector3(4, 1, 2);
            var screen = camera.WorldToScreen(point);
            Near(point, camera.ScreenToWorld(screen));
            Near(point, camera.ViewportToWorld(camera.ScreenToViewport(screen)));
            var ray = camera.ScreenToRay(new(screen.X, screen.Y));
            Assert.Equal(0, Vector3.Cross(ray.Direction, point - ray.Origin).Length(), 0.01f);
        }
        camera.Viewport = new(0.5f, 0, 0.5f, 1);
        // The view now fills the right half, 720 to 1440, so what lies straight ahead falls on 720
        // + 360 = 1080.
        Assert.Equal(1080, camera.WorldToScreen(camera.Transform.Position + camera.Transform.Forward).X, 0.1f);
    }

    [Fact]
    public void A_canvas_point_is_the_same_spot_in_any_window()
    {
        var camera = CameraAt(new(0, 0, -100), default);
        (camera.Orthographic, camera.OrthographicSize) = (true, 270);
        var canvas = new SceneObject("Canvas", null, onCanvas: true).Add<Canvas>();
        canvas.Camera = camera;
        // The view is 2 * 270 units high, which makes 810 / 540 = 1.5 pixels a unit, and 477 is 3
        // units short of the right edge at 480.
        Near(new(1440 - 3 * 1.5f, 810 / 2, 0), new(canvas.ToScreen(new(477, 0)), 0), 0.1f);

        Screen.Resize(2000, 900); // wider than 16:9: bars on both sides
        camera.Viewport = Screen.GameArea;
        var corner = canvas.ToScreen(new(-480, -270));
        // A 16:9 area 900 high is 1600 wide, which leaves (2000 - 1600) / 2 = 200 on the left.
        Near(new(200, 0, 0), new(corner, 0), 0.1f);
        Near(new(-480, -270, 0), new(canvas.FromScreen(corner), 0), 0.1f);
        Screen.Resize(1440, 810);
    }
}
