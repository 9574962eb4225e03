using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>The real town with its people, left to itself.</summary>
public class TownHourTests : Stage
{
    public TownHourTests() => Resources.Open(Repository.BuiltContent);

    static MyTownManager Town => World.FindComponent<MyTownManager>()!;

    /// <summary>Watches that nobody stands in a wall, and that who walks gets somewhere.</summary>
    sealed class Watch(TownCharacterController person, NavigationArea ground)
    {
        const float Patience = 12;

        Vector3 last;
        float still;
        public bool HasWalked { get; private set; }

        public string? Look(float time)
        {
            var at = person.Transform.Position;
            if (!ground.Contains(at)) return $"{person.Object.Name} {person.mCharacterId} is off the ground at {at}.";
            bool walks = person.GetActionState() == TownCharacterController.ACTION_STATE.WALK;
            HasWalked |= walks;
            still = walks && Vector3.Distance(at, last) < 0.05f ? still + time : 0;
            last = at;
            return still > Patience ? $"{person.Object.Name} {person.mCharacterId} is stuck at {at}." : null;
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_town_lives_for_an_hour(bool late)
    {
        TownVisit.Arrive(late);
        var ground = World.FindComponent<NavigationArea>()!;
        var people = Town.GetTownCharacterManager().GetDictionaryCharacterObject().Values.Select(p => new Watch(p.Get<TownCharacterController>()!, ground)).ToList();
        Clock.Scale = 3;
        var troubles = new HashSet<string>();
        for (float time = 0; time < 3600; time += 1)
        {
            Step(10);
            foreach (var person in people) if (person.Look(1) is { } trouble) troubles.Add(trouble);
        }
        Assert.Empty(troubles);
        Assert.Contains(people, static p => p.HasWalked);
    }

    [Fact]
    public void Restless_fingers_and_many_visits_leave_no_trace_in_memory()
    {
        TownVisit.Arrive(late: true);
        var monkey = new Monkey();
        Visit();
        Visit();
        var (memory, components) = (GC.GetTotalMemory(true), World.Components.Count);
        for (int i = 0; i < 6; i++) Visit();
        Assert.InRange(GC.GetTotalMemory(true), 0, memory * 1.03 + 1_000_000);
        Assert.InRange(World.Components.Count, 0, components * 1.03);

        void Visit()
        {
            for (int i = 0; i < 60; i++)
            {
                for (int moves = 0; moves < 12; moves++) { monkey.Act(); Step(); }
                Monkey.Rest();
                var point = new Vector2(Chance.Int(0, Screen.Width), Chance.Int(0, Screen.Height));
                World.Touches.Press(0, point);
                World.Touches.Release(0, point);
                Step(5);
            }
            SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
            Step(300);
            Assert.Equal((DefineScene.SCENE.MYTOWN, SceneStateManager.SCENE_BASE_PHASE.UPADATE), (SceneStateManager.GetSceneLevel(), SceneStateManager.GetPhase()));
        }
    }
}
