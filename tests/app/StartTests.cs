using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

/// <summary>Plays the built game as a player does: by what is on the screen.</summary>
public class StartTests : Stage
{
    void Begin(string language)
    {
        Machine.Language = language;
        Resources.Open(Repository.BuiltContent);
        GameStart.Begin();
    }

    static void StepUntil(Func<bool> isReached)
    {
        for (int steps = 0; !isReached(); steps++)
        {
            Assert.True(steps < 1000, $"Never reached; the game is at {SceneStateManager.GetSceneLevel()}, {SceneStateManager.GetPhase()}.");
            Step();
        }
    }

    static void Tap(Vector2 point)
    {
        World.Touches.Press(0, point);
        World.Touches.Release(0, point);
        Step(3);
    }

    static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    /// <param name="path">From the screen's name on.</param>
    static void Tap(string path)
    {
        int cut = path.IndexOf('/');
        var rect = World.Find(path[..cut])!.Find(path[(cut + 1)..])!.Rect!;
        var canvas = rect.Object.GetAbove<Canvas>()!;
        var middle = canvas.Transform.ToLocal(rect.ToWorld(new(rect.Min + rect.Size / 2, 0)));
        Tap(canvas.ToScreen(new(middle.X, middle.Y)));
    }

    static bool IsTitleReady() => World.FindComponent<UITitleController>() is { } title && title.IsWait();

    [Theory, InlineData("ja", BinaryDataSetter.LANGUAGE_TYPE.JP), InlineData("en", BinaryDataSetter.LANGUAGE_TYPE.EN)]
    public void A_new_player_reads_and_agrees_and_the_next_time_a_tap_is_enough(string device, BinaryDataSetter.LANGUAGE_TYPE language)
    {
        Begin(device);
        StepUntil(static () => World.Find("UI_Title") is not null);
        Assert.Equal(language, GameMain.LANGUAGE);
        Assert.Equal(15, Assert.Single(PlayerManager.GetPlayerDataManager()!.GetListItemParam()).mCount);

        Step(60);
        Assert.False(IsTitleReady());
        Tap("UI_Title/Controller/Warning/Button_OK");
        StepUntil(IsTitleReady);
        Tap(Middle);
        StepUntil(static () => !UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.RULE));
        Step(15);
        Tap("UI_Rule/Controller/Button_OK");
        StepUntil(static () => SceneStateManager.GetSceneLevel() == SCENE.MYTOWN);

        GameState.Forget();
        World.Begin();
        Begin("none"); // the save knows the language
        StepUntil(IsTitleReady);
        Assert.Equal(language, GameMain.LANGUAGE);
        Tap(Middle);
        StepUntil(static () => SceneStateManager.GetSceneLevel() == SCENE.MYTOWN);
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void There_is_one_main_loop()
    {
        Begin("en");
        Step();
        var main = GameMain.Instance;
        Assert.True(new SceneObject("another").Add<GameMain>() == null);
        Assert.Same(main, GameMain.Instance);
    }
}
