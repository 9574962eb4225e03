using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

/// <summary>
/// Somebody who tries everything, for minutes of play: whatever they press, the game goes on, logs no error, lets them back
/// out into the town and doesn't grow. MOSSBELL_PLAY=300 plays so many rounds.
/// </summary>
public class CuriousPlayTests : Stage
{
    const int Actions = 60, WaysOut = 100;
    static readonly int Rounds = int.TryParse(Environment.GetEnvironmentVariable("MOSSBELL_PLAY"), out int rounds) ? rounds : 12;

    readonly Random mood = new(5);
    readonly Queue<string> done = [];
    readonly List<string> mistakes = [];

    [Theory, InlineData("ja", false), InlineData("en", true)]
    public void Whatever_they_try_they_get_back_to_the_town(string language, bool late)
    {
        Log.Written += Note;
        try { Play(language, late); }
        finally { Log.Written -= Note; }
    }

    void Note(LogLevel level, string message) { if (level == LogLevel.Error) mistakes.Add(message); }

    void Play(string language, bool late)
    {
        Machine.Language = language;
        Resources.Open(Repository.BuiltContent);
        if (late) TownVisit.Arrive(late); else GameStart.Begin();
        ComeBack();
        Load? first = null;
        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < Actions; i++) { Try(); Check(); }
            ComeBack();
            if (round % 3 != 2) continue;
            SceneStateManager.ChangeScene(SCENE.TITLE);
            Until(static () => World.FindComponent<UITitleController>() is not null);
            var now = Load.Measure();
            first ??= now;
            Assert.False(now.IsHeavierThan(first.Value), $"It grew from {first} to {now}.");
            ComeBack();
        }
    }

    // ---- what they try ----

    void Try()
    {
        switch (mood.Next(20))
        {
            case < 9: PressSomething(); break;
            case < 12: Did("tap", Tap, Anywhere()); break;
            case < 15: Drag(Anywhere(), Anywhere()); break;
            case 15: Did("wheel", static at => World.Touches.Wheel(at.X > at.Y ? 2 : -2, at), Anywhere()); break;
            case 16: Key((Key)mood.Next(Enum.GetValues<Key>().Length)); break;
            case 17: Keyboard.Type("もmoss <b>"); Step(); break;
            case 18: World.Focus(false); Step(); World.Focus(true); break;
            default: Step(mood.Next(90)); break;
        }
    }

    /// <param name="isLeaving">Rather what closes a screen, if there is such a button.</param>
    void PressSomething(bool isLeaving = false)
    {
        var buttons = new List<(string Path, Vector2 Middle)>();
        foreach (var button in World.Every<Button>())
            if (button.IsRunning && button.Interactable && MiddleOf(button) is var at && IsOnTop(button, at)) buttons.Add((PathOf(button.Object), at));
        if (isLeaving && buttons.FindAll(static b => b.Path[b.Path.LastIndexOf('/')..] is "/Button_Return" or "/Button_Close" or "/Button_Cancel") is { Count: > 0 } exits) buttons = exits;
        if (buttons.Count == 0) { Step(10); return; }
        var (path, middle) = buttons[mood.Next(buttons.Count)];
        Did(path, Tap, middle);
    }

    static bool IsOnTop(Button button, Vector2 at)
    {
        for (var under = World.Pointer.Topmost(at); under is not null; under = under.Parent) if (under == button.Object) return true;
        return false;
    }

    static Vector2 MiddleOf(Button button)
    {
        var rect = button.Object.Rect!;
        var canvas = button.Object.GetAbove<Canvas>()!;
        var middle = canvas.Transform.ToLocal(rect.ToWorld(new(rect.Min + rect.Size / 2, 0)));
        return canvas.ToScreen(new(middle.X, middle.Y));
    }

    static string PathOf(SceneObject thing) => thing.Parent is { } parent ? $"{PathOf(parent)}/{thing.Name}" : thing.Name;

    Vector2 Anywhere() => new(mood.Next(Screen.Width), mood.Next(Screen.Height));
    static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    static void Tap(Vector2 at)
    {
        World.Touches.Press(0, at);
        World.Touches.Release(0, at);
        Step(6);
    }

    void Drag(Vector2 from, Vector2 to)
    {
        Remember($"drag {from} {to}");
        World.Touches.Press(0, from);
        for (int i = 1; i <= 5; i++) { World.Touches.Move(0, Vector2.Lerp(from, to, i / 5f)); Step(); }
        World.Touches.Release(0, to);
        Step(4);
    }

    void Key(Key key)
    {
        Remember($"key {key}");
        Keyboard.Press(key);
        Step(4);
        Keyboard.Release(key);
    }

    void Did(string what, Action<Vector2> act, Vector2 at)
    {
        Remember($"{what} {at}");
        act(at);
    }

    void Remember(string what)
    {
        done.Enqueue(what);
        if (done.Count > 25) done.Dequeue();
    }

    // ---- what must hold ----

    void Fail(string why) => Assert.Fail($"{why} What was done last:\n{string.Join('\n', done)}");
    void Check() { if (mistakes.Count > 0) Fail(mistakes[0]); }

    static bool IsFree() => SceneStateManager.GetPhase() == SceneStateManager.SCENE_BASE_PHASE.UPADATE && UIManager.IsClosedAll()
        && World.FindComponent<MyTownManager>() is { State: MyTownManager.MYTOWN_STATE.NORMAL };

    void ComeBack()
    {
        for (int i = 0; !IsFree(); i++)
        {
            if (i == WaysOut) Fail($"There is no way back to the town from {SceneStateManager.GetSceneLevel()}, {SceneStateManager.GetPhase()}, {World.FindComponent<MyTownManager>()?.State}.");
            if (World.FindComponent<UITitleController>() is { } title && title.IsWait()) Tap(Middle);
            if (Typing.Current is not null) Key(Engine.Key.Enter);
            PressSomething(isLeaving: SceneStateManager.GetSceneLevel() == SCENE.MYTOWN);
            Check();
        }
        Step(30);
        if (!IsFree()) { ComeBack(); return; }
        var camera = World.FindComponent<MyTownCameraController>()!.Transform;
        bool hasMoved = false;
        foreach (float way in (float[])[300, -600])
        {
            var place = camera.Position;
            Drag(Middle, Middle + new Vector2(way, 0));
            hasMoved |= camera.Position != place;
        }
        if (!hasMoved) Fail("The camera stands still.");
    }

    void Until(Func<bool> isReached)
    {
        for (int i = 0; !isReached(); i++) { Assert.True(i < 1000, "Never reached."); Step(); }
        Check();
    }

    /// <summary>What a game that runs for days must not gather.</summary>
    readonly record struct Load(long Memory, int Things, int Components)
    {
        public static Load Measure()
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            GC.Collect();
            return new(GC.GetTotalMemory(true), Count(World.Roots), World.Components.Count);
        }

        static int Count(IReadOnlyList<SceneObject> things)
        {
            int count = things.Count;
            foreach (var thing in things) count += Count(thing.Children);
            return count;
        }

        public bool IsHeavierThan(Load before) => Things > before.Things * 1.05f || Components > before.Components * 1.05f || Memory > before.Memory * 1.1f;
    }
}
