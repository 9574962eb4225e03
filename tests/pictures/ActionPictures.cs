/*
 * Draws sheets in which each row is an action and each column a later moment of it. Sheet loads
 * tables, effects and actions, puts an actor and a target into each cell and works out at which
 * step each actor has to begin. Director then starts them one by one while the scene runs, so that
 * a single picture at the last step catches them all at different moments. Both share the list of
 * actors, which is complete before Director is added.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Pictures;

/// <summary>Actions with their effects, a row each, in eight moments. What to look for: does one see what happens, and to whom?</summary>
public class ActionPictures
{
    /// <summary>
    /// Moments is the number of columns, and Width the distance between them in world units.
    /// </summary>
    const int Moments = 8;
    const float Width = 2.9f;

    [Fact]
    public void How_Fern_hits() => Sheet("strikes", "Figures/Fern", "Monsters/Sprout",
        ["Strikes/Plain/1", "Strikes/Fire/2", "Strikes/Water/3", "Strikes/Wind/4", "Strikes/Light/5", "Strikes/Dark/6"]);

    [Fact]
    public void What_spirits_do() => Sheet("spirits-act", "Figures/Fern", "Monsters/Sulk",
        ["Spirits/Fire/Strikes1", "Spirits/Water/Strikes3", "Spirits/Wind/Helps1", "Spirits/Light/Helps3", "Spirits/Dark/Strikes2", "Spirits/Link/Link"]);

    [Fact]
    public void What_Fern_does_on_boards() => Sheet("fern-acts", "Figures/Fern", "Town/TreasureBox",
        ["Fern/BATTLE_RUN_01", "Fern/DAMAGE_01", "Fern/DEATH_01", "Fern/GET_START_01", "Fern/CLEAR_START_01", "Fern/TIMEUP_LOOP_01"]);

    [Fact]
    public void As_a_frog_and_a_zombie() { Sheet("frog-acts", "Figures/FernFrog", "Monsters/Acorn", ["Frog/RUN", "Frog/STRIKE", "Frog/GET_LOOP_01"]); Sheet("zombie-acts", "Figures/FernZombie", "Monsters/Acorn", ["Fern/SPECIAL_01"]); }

    [Fact]
    public void What_monsters_do() => Sheet("monsters-act", "Monsters/Teacrab", "Figures/Fern",
        ["Monsters/Teacrab/RUN_01", "Monsters/Teacrab/SKILL_1", "Monsters/Teacrab/SKILL_2", "Monsters/Teacrab/DAMAGE_01", "Monsters/Teacrab/DEATH_01", "Monsters/Teacrab/UNIQUE_01"]);

    [Fact]
    public void Trees_and_boxes() { Sheet("trees-act", "Trees/Board/Birch", "Figures/Fern", ["Tree/IDLE_02", "Tree/DAMAGE_01", "Tree/DEATHRIGHT_01"]); Sheet("boxes-act", "Town/TreasureBox", "Figures/Fern", ["Box/YES", "Box/NO"]); }

    /// <summary>
    /// The model performs the actions and the target receives them. Action paths are given without
    /// their leading "Actions/".
    /// </summary>
    static void Sheet(string name, string model, string target, string[] actions)
    {
        var actors = new List<(ActionController Actor, string Path, ActionController Target, int Begin)>();
        // The picture is taken after this many steps, and the begin of each actor is counted back
        // from it.
        const int Steps = 75;
        PictureStage.Take("actions/" + name, () =>
        {
            foreach (var table in TableClass.WithoutTexts) table.Setup(Resources.Load<TextResource>(table.Path));
            ResourceLoader.Initialize();
            EffectManager.LoadResource();
            EffectManager.Initialize();
            var paths = Array.ConvertAll(actions, static a => "Actions/" + a);
            ActionManager.Load(paths);
            // Loading is driven by hand here, as no steps run yet. It has to be finished before
            // the cells are built, because they use the loaded actions at once.
            while (!ResourceLoader.IsEndAll()) { ResourceLoader.UpdateInHaste(); EffectResourceManager.Update(); ActionManager.Update(); }

            var light = new SceneObject("Light").Add<Daylight>();
            (light.ShadowReach, light.FogStart, light.FogEnd) = (40, 1000, 2000);
            var camera = new SceneObject("Main Camera").Add<Camera>();
            (camera.Clear, camera.Background) = (ClearMode.Color, Color.Palette["moss"]);
            // Eight columns of 2.9 are 23.2 wide, which at 16:9 leaves a height of 13.05. Six rows
            // get 2.175 each; with few rows the limit of 4.2 keeps them from drifting apart.
            float high = Moments * Width * 9 / 16, rowHeight = MathF.Min(high / paths.Length, 4.2f);
            camera.FieldOfView = 16;
            camera.Far = 400;
            camera.Transform.LocalEulerAngles = new(16, 180, 0);
            // The 8 degrees are half the field of view above and must change with it. The camera
            // then stands about 46 units away, just where the full height fits, and well before
            // the fog starts.
            camera.Transform.LocalPosition = -camera.Transform.Forward * (high / 2 / MathF.Tan(Angles.Radians(8)));
            camera.Object.Add<CameraShake>().Pause(); // all see the same
            for (int row = 0; row < paths.Length; row++)
                for (int moment = 0; moment < Moments; moment++)
                {
                    // The camera is turned by 180 degrees, so x runs to the left in the picture
                    // and the minus puts the first moment on the left, at 10.15. Row 0 is the
                    // topmost.
                    var at = new Vector3((moment - (Moments - 1) / 2f) * -Width, ((paths.Length - 1) / 2f - row) * rowHeight - 0.5f, 0);
                    var actor = Put(model, at + new Vector3(0.65f, 0, 0), -70);
                    var victim = Put(target, at - new Vector3(0.65f, 0, 0), 70);
                    var action = ActionManager.GetData(paths[row])!;
                    actor.AddActionData(action, paths[row]);
                    // Steps the action has run when the picture is taken. The 0.6 picks a point
                    // inside each eighth. For one second at 30 steps, the first column runs 2
                    // steps and begins at 73, the last runs 28 and begins at 47. The begin has to
                    // be 1 or more, or Director never meets it.
                    int lasts = (int)((moment + 0.6f) / Moments * action.actionLength * Clock.StepsPerSecond);
                    actors.Add((actor, paths[row], victim, Steps - lasts));
                }
            new SceneObject("Director").Add<Director>().Actors = actors;
        }, Steps, 1600, 900, int.MaxValue);
    }

    /// <summary>
    /// Init comes right after the controller is added, so callers get an actor that can take action
    /// data.
    /// </summary>
    static ActionController Put(string model, Vector3 at, float turn)
    {
        var thing = Resources.Load<Template>("Models/" + model)!.Instantiate();
        thing.Transform.LocalPosition = at;
        thing.Transform.LocalEulerAngles = new(0, turn, 0);
        var actor = thing.Add<ActionController>();
        actor.Init();
        return actor;
    }

    /// <summary>Lets each begin so that the picture shows its moment.</summary>
    sealed class Director : Component
    {
        public List<(ActionController Actor, string Path, ActionController Target, int Begin)> Actors = [];
        /// <summary>
        /// Counted up before the comparison, so the first update is step 1.
        /// </summary>
        int step;

        protected override void OnUpdate()
        {
            step++;
            // Effects move on once a step from here, before new actions start.
            EffectManager.Update();
            foreach (var (actor, path, target, begin) in Actors)
            {
                // Equality makes each actor start exactly once.
                if (step != begin) continue;
                actor.Play(path);
                actor.SetTargetData(target.Object);
            }
        }
    }
}
