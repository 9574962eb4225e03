/*
 * Builds tiny scenes, photographs each after one step and compares single points with the expected
 * colours. See sets up the world and the camera, calls the test's build action and then turns the
 * world coordinates of each expectation into a pixel. Sheet makes the coloured squares that most
 * of the scenes consist of. An expected colour of null stands for the black background.
 */
using System.Numerics;

namespace Mossbell.Pictures;

/// <summary>Reads single points of small pictures: a mirrored or misplaced world would show nowhere else.</summary>
public class DrawingTests
{
    /// <summary>
    /// Each channel is fully on or off, so a colour survives the rounding in See.
    /// </summary>
    static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);

    /// <summary>Builds a scene before a camera that looks straight at the origin along +z and sees 8 by 4.5 units.</summary>
    static void See(Action build, params (float X, float Y, Color? Color)[] expected) => PictureStage.WithWindow(_ =>
    {
        World.Begin();
        Screen.Resize(640, 360);
        var camera = new SceneObject("Main Camera").Add(new Camera { Orthographic = true, OrthographicSize = 2.25f, Clear = ClearMode.Color, Background = Color.Black });
        // Sheets with a smaller z are nearer to the camera.
        camera.Transform.LocalPosition = new(0, 0, -10);
        build();
        // The scene runs one step between being built and being photographed.
        World.Current.Step();
        var photo = Device.Current.TakePicture(160, 90, (Camera)camera);
        foreach (var (x, y, color) in expected)
        {
            // 160 by 90 pixels show 8 by 4.5 units, so a unit is 20 pixels and the origin is at
            // 80, 45. Rows count downwards, hence the minus, and a pixel has four bytes. The point
            // 3, 0 is column 140 in row 45 and starts at byte (45 * 160 + 140) * 4 = 29360.
            int at = ((int)(45 - y * 20) * 160 + (int)(80 + x * 20)) * 4;
            // Rounding to 0 or 1 lets shading and an alpha of 0.99 pass, but not a wrong colour.
            Color seen = new(MathF.Round(photo.Pixels[at] / 255f), MathF.Round(photo.Pixels[at + 1] / 255f), MathF.Round(photo.Pixels[at + 2] / 255f));
            Assert.True(seen == (color ?? Color.Black), $"At {x}, {y} is {seen} and not {color}");
        }
    });

    /// <summary>A sheet that faces the camera, one unit wide.</summary>
    static MeshRenderer Sheet(float x, float y, float z, Color color)
    {
        var sheet = new SceneObject("Sheet");
        sheet.Transform.LocalPosition = new(x, y, z);
        // The plane lies flat by itself and is tipped up to face the camera.
        sheet.Transform.LocalEulerAngles = new(-90, 0, 0);
        sheet.Transform.LocalScale = new(0.1f);
        var renderer = sheet.Add<MeshRenderer>();
        renderer.Mesh = Mesh.Plane;
        renderer.Material.Color = color;
        return renderer;
    }

    /// <summary>
    /// The opposite points must be black, or a mirrored axis would go unnoticed.
    /// </summary>
    [Fact] public void X_is_right_and_y_is_up() => See(static () => { Sheet(3, 0, 0, red); Sheet(0, 1.5f, 0, green); }, (3, 0, red), (-3, 0, null), (0, 1.5f, green), (0, -1.5f, null));

    /// <summary>
    /// The two pairs are made in opposite order, so neither first nor last drawn can win both.
    /// </summary>
    [Fact]
    public void What_is_near_covers_what_is_far_whichever_was_made_first() =>
        See(static () => { Sheet(0, 0, 1, red); Sheet(0, 0, 2, green); Sheet(2, 0, 2, green); Sheet(2, 0, 1, red); }, (0, 0, red), (2, 0, red));

    /// <summary>
    /// At 0 the nearer red was made first and must still be drawn last. At 2 blue is farther than
    /// red, but its higher drawing order puts it on top.
    /// </summary>
    [Fact]
    public void See_through_things_follow_their_drawing_order_and_then_their_distance() => See(static () =>
    {
        Sheet(0, 0, 1, red.WithAlpha(0.99f));
        Sheet(0, 0, 2, green.WithAlpha(0.99f));
        Sheet(2, 0, 1, red.WithAlpha(0.99f));
        Sheet(2, 0, 1.5f, blue.WithAlpha(0.99f)).DrawingOrder = 1;
    }, (0, 0, red), (2, 0, blue));

    /// <summary>
    /// Three ways to be invisible: a layer this camera leaves out, a disabled renderer and an
    /// inactive object. The green sheet proves that a layer set by hand can still be seen.
    /// </summary>
    [Fact]
    public void A_camera_draws_its_own_layers_and_nothing_hidden() => See(static () =>
    {
        Sheet(0, 0, 0, red).Object.Layer = Layers.UI3D;
        Sheet(2, 0, 0, red).Enabled = false;
        Sheet(-2, 0, 0, red).Object.SetActive(false);
        Sheet(0, 1.5f, 0, green).Object.Layer = Layers.FrontObject;
    }, (0, 0, null), (2, 0, null), (-2, 0, null), (0, 1.5f, green));

    [Fact]
    public void Texture_rows_count_down_and_v_counts_up() => See(static () =>
    {
        // The first row of pixels is red and appears on top, the second is blue.
        var flag = new Texture("Flag", 1, 2, [255, 0, 0, 255, 0, 0, 255, 255]) { Repeats = true };
        Sheet(0, 0, 0, Color.White).Material.MainTexture = flag;
        var scrolled = Sheet(2, 0, 0, Color.White);
        scrolled.Material.MainTexture = flag;
        // Half a texture is one of its two rows, and as the texture repeats, the colours change
        // places.
        scrolled.Material.SetOffset("_MainTex", new(0, 0.5f));
    }, (0, 0.3f, red), (0, -0.3f, blue), (2, 0.3f, blue), (2, -0.3f, red));

    [Fact]
    public void A_model_can_stand_between_two_canvases() => See(static () =>
    {
        var camera = Camera.Main!;
        foreach (var (layer, x, color) in ((string, float, Color)[])[("UI_CANVAS_04", 0, red), ("UI_CANVAS_03", 0.3f, green)])
        {
            var canvas = new SceneObject(layer, null, onCanvas: true);
            canvas.Add(new Canvas { Camera = camera, SortingLayer = layer });
            // At this scale a box of 100 is one unit wide, and an x of 0.3 becomes a position of
            // 30.
            canvas.Transform.LocalScale = new(0.01f);
            var box = new SceneObject("Box", canvas, onCanvas: true);
            box.Rect!.Size = new(100, 100);
            box.Rect.AnchoredPosition = new(x * 100, 0);
            box.Add<Image>().Color = color;
        }
        // Its layer counts for more than its distance: blue covers red at -0.4, 0.4, and green
        // covers blue in the middle.
        Sheet(0, 0, 5, blue).SortingLayer = "UI_CANVAS_04_EFFECT"; // far behind both
    }, (0.6f, 0, green), (-0.4f, 0.4f, blue), (0, 0, green));
}
