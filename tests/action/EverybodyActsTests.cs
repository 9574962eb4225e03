/*
 * Runs the built game content instead of made-up data. One test plays every action of each sheet
 * on a fitting model and checks its clip, hits and end; the other measures what thirty actors cost
 * per step. No component updates the managers here, so each loop calls them itself after Step, and
 * Load does so until nothing is left to fetch.
 */
using System.Diagnostics;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>The game's own characters, monsters, trees and boxes with all that they can do.</summary>
public class EverybodyActsTests : Stage
{
    public EverybodyActsTests()
    {
        Resources.Open(Repository.BuiltContent);
        // The tables come before the effects and actions, which look up their paths by number.
        foreach (var table in TableClass.WithoutTexts) table.Setup(Resources.Load<TextResource>(table.Path));
        ResourceLoader.Initialize();
        EffectManager.LoadResource();
        EffectManager.Initialize();
    }

    static void Load(IEnumerable<string> actions)
    {
        ActionManager.Load(actions);
        while (!ResourceLoader.IsEndAll()) UpdateManagers();
    }

    static void UpdateManagers()
    {
        ResourceLoader.UpdateInHaste();
        EffectResourceManager.Update();
        EffectManager.Update();
        SoundManager.Update();
        ActionManager.Update();
    }

    static ActionController Actor(string model, IEnumerable<string> actions)
    {
        var actor = Resources.Load<Template>(model)!.Instantiate().Add<ActionController>();
        actor.Init();
        // The path doubles as the action's name, so tests play an action by the path it was loaded
        // from.
        foreach (var action in actions) actor.AddActionData(ActionManager.GetData(action), action);
        return actor;
    }

    /// <summary>
    /// The slash keeps out folders whose names merely begin the same, and the fixed order makes
    /// runs comparable.
    /// </summary>
    static IEnumerable<string> In(string folder) => Resources.Paths.Where(p => p.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal).ToArray();

    /// <summary>Each sheet of actions with somebody who has the nodes that its clips move.</summary>
    public static TheoryData<string, string> Sheets
    {
        get
        {
            var all = new TheoryData<string, string>();
            var folder = Path.Combine(Repository.Root, "content/Actions");
            foreach (var file in Directory.EnumerateFiles(folder, "*.actions", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                // Drops the extension: Monsters/X.actions becomes the sheet Actions/Monsters/X,
                // and the model of a monster has the same path below Models.
                var sheet = Path.GetRelativePath(folder, file).Replace('\\', '/')[..^".actions".Length];
                var name = Path.GetFileName(sheet);
                // Sheets whose file name begins with a small letter are left out.
                if (char.IsUpper(name[0])) all.Add("Actions/" + sheet, sheet switch { "Tree" => "Trees/Board/Oak", "Box" => "Town/TreasureBox", "Frog" => "Figures/FernFrog", _ when sheet.StartsWith("Monsters/", StringComparison.Ordinal) => sheet, _ => "Figures/Fern" });
            }
            return all;
        }
    }

    [Theory, MemberData(nameof(Sheets))]
    public void Every_action_has_its_clip_strikes_and_ends(string sheet, string model)
    {
        var actions = In(sheet);
        Assert.NotEmpty(actions);
        Load(actions);
        var actor = Actor("Models/" + model, actions);
        var target = Actor("Models/Figures/Barrow", []);
        foreach (var path in actions)
        {
            var action = actor.GetActionData(path)!;
            actor.Play(path);
            actor.SetTargetData(target.Object);
            Assert.True(actor.GetPlayingAnimationClip() is not null, path);
            int hits = 0, steps = 0;
            // Steps before it asks, because an action just started still counts as ended until its
            // first step.
            do
            {
                Step();
                UpdateManagers();
                hits += actor.GetListAttackCollisionData().Count;
                // Two steps more than the length allows are tolerated, so one second may take 32;
                // beyond that the test fails instead of running on.
                Assert.True(++steps <= action.actionLength * Clock.StepsPerSecond + 2, $"{path} doesn't end.");
            }
            while (!actor.IsActionEnd());
            // The path is in both halves only so that a failure names the action.
            Assert.Equal((path, action.collisionData.Count), (path, hits));
        }
    }

    [Fact]
    public void Thirty_of_them_with_effects_cost_little()
    {
        string[] figures = ["Fern", "Barrow", "Pim", "Tansy", "Hob", "Sorrel", "Bramble", "Tuff", "Merle", "Gekko"];
        var actions = In("Actions/Strikes").ToArray();
        Load(actions);
        var actors = Enumerable.Range(0, 30).Select(i => Actor("Models/Figures/" + figures[i % figures.Length], actions)).ToArray();
        double best = double.MaxValue; // the machine may be busy with other things
        for (int round = 0; round < 12; round++)
        {
            for (int i = 0; i < actors.Length; i++)
            {
                // Shifts by one each round, so actors get different actions each time; each aims
                // at the next one and the last at the first.
                actors[i].Play(actions[(i + round) % actions.Length]);
                actors[i].SetTargetData(actors[(i + 1) % actors.Length].Object);
            }
            long start = Stopwatch.GetTimestamp();
            // Loading and sound are left out of the measurement, as is the start of the actions
            // above.
            for (int i = 0; i < 30; i++) { Step(); EffectManager.Update(); ActionManager.Update(); }
            // The average of the round's 30 steps, each with all thirty actors.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / 30);
        }
        Assert.True(best < 1.5, $"A step takes {best:F2} ms.");
    }
}
