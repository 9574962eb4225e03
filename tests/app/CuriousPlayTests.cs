/*
 * Plays the game with seeded random choices, through its buttons and touches, until something
 * breaks. Each round makes sixty tries, every one followed by Check, and then ComeBack has to find
 * a way to the free town. After every third round the title is entered and its Load is held
 * against the first one measured there. At the end the player's state is compared with what a
 * newly begun game reads back. The queue of recent tries is there for the message of Fail.
 */
using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

/// <summary>
/// Somebody who tries everything, for minutes of play: the game logs no error, lets them back out into the town, doesn't
/// grow, and keeps what they did when it is killed. MOSSBELL_PLAY=300 plays so many rounds.
/// </summary>
public class CuriousPlayTests : PlayStage
{
    /// <summary>
    /// Tries in a round, passes ComeBack may take before it gives up, and tries kept for the
    /// failure message.
    /// </summary>
    const int Actions = 60, WaysOut = 100, Remembered = 25;
    /// <summary>
    /// A variable that is unset or no number gives 12 rounds.
    /// </summary>
    static readonly int rounds = int.TryParse(Environment.GetEnvironmentVariable("MOSSBELL_PLAY"), out int asked) ? asked : 12;

    readonly Random mood = new(5);
    readonly Monkey monkey = new();
    readonly Queue<string> done = [];

    [Theory, InlineData("ja", false), InlineData("en", true)]
    public void Whatever_they_try_they_get_back_to_the_town(string language, bool isLate)
    {
        Machine.Language = language;
        Resources.Open(Repository.BuiltContent);
        if (isLate) TownVisit.Arrive(late: true); else GameStart.Begin();
        ComeBack();
        Load? first = null;
        for (int round = 0; round < rounds; round++)
        {
            for (int i = 0; i < Actions; i++) Try();
            ComeBack();
            // Rounds 2, 5, 8 and 11 go on to the title, so twelve rounds give four measurements.
            if (round % 3 != 2) continue;
            SceneStateManager.ChangeScene(SCENE.TITLE);
            StepUntil(static () => World.FindComponent<UITitleController>() is not null);
            var now = Load.Measure();
            // The first measurement is only compared with itself. It comes after three rounds, so
            // whatever those loaded already belongs to the base.
            first ??= now;
            Assert.False(now.IsHeavierThan(first.Value), $"It grew from {first} to {now}.");
            ComeBack();
        }

        // No save is asked for here: the state can only come back if the game had written it by
        // itself while it was played.
        var kept = State;
        GameState.Forget();
        World.Begin();
        Begin(language);
        StepUntil(static () => World.FindComponent<UITitleController>() is not null);
        Assert.Equal(kept, State);
    }

    /// <summary>
    /// The whole record as text, so that comparing two strings compares all that is serialized.
    /// </summary>
    static string State => RecordJson.Write(PlayerDataSave.Serialize(PlayerManager.GetPlayerDataManager()!.GetPlayerData()));

    // ---- what they try ----

    void Try()
    {
        if (mood.Next(2) == 0) PressSomething();
        else
        {
            // The monkey's ten acts are not noted one by one; this word marks its turn in the
            // queue.
            Remember("anything");
            for (int i = 0; i < 10; i++) { monkey.Act(); Step(); }
            LetGo();
        }
        Check();
    }

    static void LetGo()
    {
        Monkey.Rest();
        Keyboard.Forget();
        Step(3);
    }

    /// <param name="isLeaving">Rather what closes a screen, if there is such a button.</param>
    void PressSomething(bool isLeaving = false)
    {
        // A button under another window is left out, since a tap at its place would reach what
        // covers it.
        var buttons = World.Every<Button>().Where(static b => b.IsRunning && b.Interactable && IsOnTop(b.Object)).Select(static b => b.Object).ToList();
        // Without a button of these names the whole list stays, and any of them may be pressed.
        if (isLeaving && buttons.FindAll(static b => b.Name is "Button_Return" or "Button_Close" or "Button_Cancel") is { Count: > 0 } exits) buttons = exits;
        if (buttons.Count > 0)
        {
            var button = buttons[mood.Next(buttons.Count)];
            Remember(PathOf(button));
            Tap(button);
        }
        // Runs also when there was no button to press, so ComeBack moves the game on while a scene
        // is still loading.
        Step(5);
    }

    static bool IsOnTop(SceneObject button)
    {
        // The topmost thing may be a child of the button, such as its label, so the search climbs
        // through the parents. Nothing under the pointer gives false.
        for (var under = World.Pointer.Topmost(PlaceOf(button)); under is not null; under = under.Parent) if (under == button) return true;
        return false;
    }

    static string PathOf(SceneObject thing) => thing.Parent is { } parent ? $"{PathOf(parent)}/{thing.Name}" : thing.Name;

    void Remember(string what)
    {
        // Added first and trimmed after, so the queue never holds more than 25.
        done.Enqueue(what);
        if (done.Count > Remembered) done.Dequeue();
    }

    // ---- what must hold ----

    void Fail(string why) => Assert.Fail($"{why} What was done last:\n{string.Join('\n', done)}");
    void Check() { if (TakeErrors() is [var first, ..]) Fail(first); }

    /// <summary>
    /// The pattern also fails when there is no town manager, so every other scene counts as not
    /// free.
    /// </summary>
    static bool IsFree() => SceneStateManager.GetPhase() == SceneStateManager.SCENE_BASE_PHASE.UPADATE && UIManager.IsClosedAll()
        && World.FindComponent<MyTownManager>() is { State: MyTownManager.MYTOWN_STATE.NORMAL };

    /// <summary>
    /// Each pass taps a waiting title, confirms open typing and presses a button. In the town,
    /// buttons that close something are preferred; elsewhere any button may be the way on.
    /// </summary>
    void ComeBack()
    {
        for (int i = 0; !IsFree(); i++)
        {
            if (i == WaysOut) Fail($"There is no way back to the town from {SceneStateManager.GetSceneLevel()}, {SceneStateManager.GetPhase()}, {World.FindComponent<MyTownManager>()?.State}.");
            if (World.FindComponent<UITitleController>() is { } title && title.IsWait()) Tap(Middle);
            if (Typing.Current is not null) { Keyboard.Press(Key.Enter); Step(3); }
            PressSomething(isLeaving: SceneStateManager.GetSceneLevel() == SCENE.MYTOWN);
            Check();
        }
        // Something may still open by itself after the town looks free, so it has to be free
        // thirty steps later too; otherwise the search begins again.
        Step(30);
        // One direction is enough, so a camera that can go no further to one side still passes.
        if (!IsFree()) ComeBack();
        else if (!DragMovesCamera(300) && !DragMovesCamera(-300)) Fail("The camera stands still.");
    }

    static bool DragMovesCamera(float way)
    {
        var camera = Camera.Main!.Transform;
        var place = camera.Position;
        World.Touches.Press(0, Middle);
        // Five equal moves with a step after each: for 300 they reach 60, 120, 180, 240 and 300.
        for (int i = 1; i <= 5; i++) { World.Touches.Move(0, Middle + new Vector2(way * i / 5, 0)); Step(); }
        World.Touches.Release(0, Middle + new Vector2(way, 0));
        Step(5);
        return camera.Position != place;
    }

    /// <summary>What a game that runs for days must not gather.</summary>
    readonly record struct Load(long Memory, int Things, int Components)
    {
        public static Load Measure()
        {
            // Finalizers run between two collections, the second one inside GetTotalMemory(true),
            // so what they let go is not counted.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            return new(GC.GetTotalMemory(true), Count(World.Roots), World.Components.Count);
        }

        /// <summary>
        /// Counts the whole tree: the things of this level and, through recursion, all below them.
        /// </summary>
        static int Count(IReadOnlyList<SceneObject> things) => things.Count + things.Sum(static thing => Count(thing.Children));

        /// <summary>
        /// One measure over its limit is enough. From 200 things, 209 still pass and 211 do not.
        /// </summary>
        public bool IsHeavierThan(Load before) => Things > before.Things * 1.05f || Components > before.Components * 1.05f || Memory > before.Memory * 1.25f; // what was shown lately stays loaded for a while
    }
}
