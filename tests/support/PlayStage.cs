/*
 * Plays the built game from its start: Begin launches it, StepUntil waits for a state, and Tap
 * presses a thing found by its path, at the pixel in its middle.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>The built game, played by what is on the screen.</summary>
public class PlayStage : Stage
{
    protected void Begin(string language)
    {
        // Set before the start, so that the game begins in this language.
        Machine.Language = language;
        Resources.Open(Repository.BuiltContent);
        GameStart.Begin();
    }

    protected static void StepUntil(Func<bool> isReached, int steps = 1000)
    {
        // Asks before each step, so a state already reached costs none. With the limit at 1000, it
        // fails after the thousandth step.
        for (int i = 0; !isReached(); i++)
        {
            Assert.True(i < steps, $"Never reached; the game is at {SceneStateManager.GetSceneLevel()}, {SceneStateManager.GetPhase()}.");
            Step();
        }
    }

    protected static void Tap(Vector2 point)
    {
        World.Touches.Press(0, point);
        World.Touches.Release(0, point);
        Step(3);
    }

    protected static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    /// <param name="path">From the screen's name on.</param>
    protected static SceneObject Find(string path)
    {
        // The path needs a slash: "Title/Menu/Start" looks for "Menu/Start" inside "Title".
        int cut = path.IndexOf('/');
        return World.Find(path[..cut])!.Find(path[(cut + 1)..]) ?? throw new ArgumentException(path);
    }

    protected static void Tap(string path) => Tap(Find(path));

    protected static void Tap(SceneObject thing) => Tap(PlaceOf(thing));

    /// <summary>The pixel at its middle.</summary>
    protected static Vector2 PlaceOf(SceneObject thing)
    {
        var rect = thing.Rect!;
        var canvas = thing.GetAbove<Canvas>()!;
        // Goes from the rect's space to the world and back into the canvas's, which ToScreen
        // takes.
        var middle = canvas.Transform.ToLocal(rect.ToWorld(new(rect.Min + rect.Size / 2, 0)));
        return canvas.ToScreen(new(middle.X, middle.Y));
    }
}
