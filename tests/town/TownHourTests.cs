/*
 * Runs the real town for a long time and collects what goes wrong with its people, instead of
 * stopping at the first trouble. A Watch for each person present at the start is asked after every
 * ten steps. The test also limits the average time of a step and wants at least one person to have
 * walked.
 */
using System.Diagnostics;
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
            // Counts looks in a row at which a walker moved less than 0.05, and starts again at
            // zero when they move or stop walking. With looks of 1, the thirteenth such look
            // exceeds Patience.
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
        var watch = Stopwatch.StartNew();
        var troubles = new HashSet<string>();
        for (float time = 0; time < 3600; time += 1)
        {
            Step(10);
            foreach (var person in people) if (person.Look(1) is { } trouble) troubles.Add(trouble);
        }
        // 3600 rounds of ten steps make 36,000, so the whole run may take 144 seconds, looks
        // included.
        Assert.InRange(watch.Elapsed.TotalMilliseconds / 36_000, 0, 4);
        Assert.Empty(troubles);
        Assert.Contains(people, static p => p.HasWalked);
    }
}
