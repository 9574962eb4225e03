/*
 * Gives a test a canvas and plays fingers, wheel and keys on it. The constructor opens the built
 * content, sizes the screen and only then makes the canvas, on which tests lay objects. Each touch
 * call turns canvas units into pixels and steps the world once, so its effect can be checked right
 * after.
 */
using System.Numerics;

namespace Mossbell.Tests;

/// <summary>A canvas to press on. Points are canvas units from its middle.</summary>
public class CanvasStage : Stage
{
    public Canvas Canvas { get; }

    public CanvasStage()
    {
        Resources.Open(Repository.BuiltContent);
        Screen.Resize(960, 540);
        Canvas = MakeCanvas();
    }

    /// <summary>
    /// Called from the base constructor, so an override runs before the constructor body of its own
    /// class.
    /// </summary>
    protected virtual Canvas MakeCanvas()
    {
        // An orthographic size of 270 is half the screen's height, so one canvas unit is one
        // pixel.
        var camera = Build("Camera pos=0,0,-100 | camera orthographic orthographicSize=270").Get<Camera>()!;
        var canvas = Build("Canvas size=960x540 | canvas").Get<Canvas>()!;
        canvas.Camera = camera;
        return canvas;
    }

    /// <summary>From a template's text.</summary>
    public static SceneObject Build(string text, SceneObject? parent = null) =>
        new Template("test", TemplateNode.Parse(text, "test").Assemble(static _ => null)).Instantiate(parent);

    public SceneObject Lay(string text) => Build(text, Canvas.Object);

    /// <summary>
    /// The middle (0, 0) becomes pixel (480, 270), which fits only a screen of 960x540.
    /// </summary>
    static Vector2 Pixel(float x, float y) => new(x + 480, y + 270);

    public static void Press(float x, float y, int finger = 0) { World.Touches.Press(finger, Pixel(x, y)); Step(); }
    public static void Move(float x, float y, int finger = 0) { World.Touches.Move(finger, Pixel(x, y)); Step(); }
    public static void Release(float x, float y, int finger = 0) { World.Touches.Release(finger, Pixel(x, y)); Step(); }
    public static void Tap(float x, float y) { Press(x, y); Release(x, y); }
    public static void Wheel(float x, float y, float clicks) { World.Touches.Wheel(clicks, Pixel(x, y)); Step(); }

    /// <summary>In even moves, one a step.</summary>
    public static void Drag(Vector2 from, Vector2 to, int moves = 5)
    {
        Press(from.X, from.Y);
        for (int i = 1; i <= moves; i++) { var at = Vector2.Lerp(from, to, (float)i / moves); Move(at.X, at.Y); }
        Release(to.X, to.Y);
    }

    public static void Type(params object[] strokes)
    {
        // A stroke is a Key or a string; anything else fails the cast. All strokes fall into one
        // step.
        foreach (var stroke in strokes) if (stroke is Key key) { Keyboard.Press(key); Keyboard.Release(key); } else Keyboard.Type((string)stroke);
        Step();
    }
}
