/*
 * Pins down the order in which a step runs its stages, by letting small components write what
 * happens to them into one list. The subclasses of Teller differ only in their UpdateOrder, so
 * their places in a stage show what that attribute does. The list is static and outlives a test,
 * and adding a Teller writes to it at once. Each test therefore clears it after building its
 * objects and before the step it looks at.
 */
using System.Collections;

namespace Mossbell.Tests;

public class StepOrderTests : Stage
{
    static readonly List<string> told = [];

    class Teller : Component
    {
        protected override void OnCreate() => told.Add($"{Name} created");
        protected override void OnStart() => told.Add($"{Name} started");
        protected override void OnUpdate() => told.Add($"{Name} updated");
        protected override void OnAnimate() => told.Add($"{Name} animated");
        protected override void OnLateUpdate() => told.Add($"{Name} late");
    }

    [UpdateOrder(UpdateOrderAttribute.Early)] sealed class EarlyTeller : Teller;
    [UpdateOrder(UpdateOrderAttribute.MainLoop)] sealed class MainTeller : Teller;
    [UpdateOrder(UpdateOrderAttribute.Last)] sealed class LastTeller : Teller;

    sealed class Worker : Component
    {
        protected override void OnStart() => StartRoutine(Work());
        static IEnumerator Work()
        {
            told.Add("routine began");
            yield return null;
            told.Add("routine went on");
            // Inner runs up to its own yield in the step that hands it over, and when it ends,
            // Work goes on within that same step. Waiting for it thus costs one step, not two.
            yield return Inner();
            told.Add("routine ended");
        }
        static IEnumerator Inner() { yield return null; told.Add("inner ended"); }
    }

    [Fact]
    public void A_step_goes_through_its_stages_in_their_order()
    {
        new SceneObject("drag").Add<LastTeller>();
        new SceneObject("first").Add<Teller>();
        new SceneObject("main").Add<MainTeller>();
        new SceneObject("camera").Add<EarlyTeller>();
        new SceneObject("second").Add<Teller>();
        told.Clear();

        World.Step(() => told.Add("drawn"));

        // Starts follow the order of adding and all come before the first update. The later stages
        // sort by rank: Early, MainLoop, no attribute, Last. Equals, such as first and second,
        // keep the order of adding.
        Assert.Equal(
        [
            "drag started", "first started", "main started", "camera started", "second started",
            "camera updated", "main updated", "first updated", "second updated", "drag updated",
            "camera animated", "main animated", "first animated", "second animated", "drag animated",
            "camera late", "main late", "first late", "second late", "drag late",
            "drawn",
        ], told);
    }

    [Fact]
    public void Routines_go_on_one_piece_a_step_between_updates_and_motions()
    {
        var teller = new SceneObject("a").Add<Teller>();
        new SceneObject("b").Add<Worker>();
        told.Clear();
        Step();
        // The routine begins inside OnStart and runs to its first yield there, hence before the
        // first update of a.
        Assert.Equal(["a started", "routine began", "a updated", "a animated", "a late"], told);
        told.Clear();
        Step();
        Assert.Equal(["a updated", "routine went on", "a animated", "a late"], told);
        told.Clear();
        Step();
        Assert.Equal(["a updated", "inner ended", "routine ended", "a animated", "a late"], told);
        teller.Destroy();
    }

    [Fact]
    public void What_was_destroyed_is_still_drawn_around_but_runs_no_more()
    {
        var (first, second) = (new SceneObject("first"), new SceneObject("second"));
        first.Add<Teller>();
        second.Add<Teller>();
        Step();
        told.Clear();
        first.Destroy();
        World.Step(() => told.Add($"drawn with {World.Every<Teller>().Count}"));
        // The destroyed teller gets no more calls, yet Every still counts it while the drawing
        // callback runs; it drops out by the end of the step.
        Assert.Equal(["second updated", "second animated", "second late", "drawn with 2"], told);
        Assert.Single(World.Every<Teller>());
    }

    sealed class Bungler : Component { protected override void OnUpdate() => throw new InvalidOperationException("clumsy"); }

    [Fact]
    public void One_component_s_mistake_is_logged_once_and_the_others_go_on()
    {
        new SceneObject("clumsy").Add<Bungler>();
        new SceneObject("other").Add<Teller>();
        told.Clear();
        Step(2);
        // Two updates in two steps show that the throw ended neither of them.
        Assert.Equal(2, told.Count(static t => t == "other updated"));
        Assert.Contains("clumsy", Assert.Single(TakeErrors()));
    }
}
