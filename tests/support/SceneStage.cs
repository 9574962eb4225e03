using Mossbell.Game;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Tests;

/// <summary>Scenes that tell what is called in them, for tests of the way from one to the next.</summary>
public class SceneStage : Stage
{
    protected static List<string> Told { get; } = [];
    /// <summary>Runs in place of a scene's own code at the call that it is named after, as "TITLE LoadEnd".</summary>
    protected static Dictionary<string, Action> When { get; } = [];

    public sealed class TellingScene : Component
    {
        protected override void OnCreate() => new Teller().Regist();
    }

    sealed class Teller : SceneBase
    {
        readonly SCENE scene = SceneStateManager.GetSceneLevel();

        public Teller() => Tell("Create");

        void Tell(string call)
        {
            Told.Add($"{scene} {call}");
            When.GetValueOrDefault(Told[^1])?.Invoke();
        }

        public override void Init() => Tell("Init");
        public override void LoadStart() => Tell("LoadStart");
        public override bool Loading() { Tell("Loading"); return ResourceLoader.IsEndAll(); }
        public override void LoadEnd() => Tell("LoadEnd");
        public override void Update() => Tell("Update");
        public override void Exit() => Tell("Exit");
    }

    public SceneStage()
    {
        Told.Clear();
        When.Clear();
        ComponentTypes.Add(typeof(SceneStage).Assembly);
        Open();
        ResourceLoader.Initialize();
        InputManager.Initialize();
        SceneStateManager.Initialize();
        FadeSystem.Initialize();
        SoundManager.Initialize();
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.LOADING);
    }

    protected static void Open(params ReadOnlySpan<(string, object)> files) => SmallContent.Open(
    [
        .. files,
        (SCENE_PATH_SET_UP + ".template", "Root | TellingScene"),
        (SCENE_PATH_TITLE + ".template", "Root | TellingScene"),
        (SCENE_PATH_WORLD + ".template", "Root | TellingScene"),
        (SCENE_PATH_MYTOWN + ".template", "Root | TellingScene"),
        (SCENE_PATH_MYHOME + ".template", "Root"), // registers no scene
    ]);

    /// <summary>A step of the managers that the scenes need, in the order of the main loop.</summary>
    protected static void StepScene()
    {
        Step();
        ResourceLoader.Update();
        FadeSystem.Update();
        InputManager.Update();
        SceneStateManager.Update();
    }

    protected static void StepUntil(Func<bool> isReached)
    {
        for (int steps = 0; !isReached(); steps++)
        {
            Assert.True(steps < 500, $"Never reached; the last call was {Told.LastOrDefault()}.");
            StepScene();
        }
    }

    protected static void StepUntil(string call) => StepUntil(() => Told.LastOrDefault() == call);

    /// <summary>Goes on until a scene is in its updates.</summary>
    protected static void EnterScene(SCENE scene) => StepUntil(() =>
    {
        if (SceneStateManager.GetPhase() != SceneStateManager.SCENE_BASE_PHASE.UPADATE) return false;
        if (SceneStateManager.GetSceneLevel() == scene) return true;
        SceneStateManager.ChangeScene(scene);
        return false;
    });
}
