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

    [UpdateOrder(UpdateOrderAttribute.MainLoop)] sealed class MainTeller : Teller;
    [UpdateOrder(UpdateOrderAttribute.Last)] sealed class LastTeller : Teller;

    [Fact]
    public void A_step_goes_through_its_stages_in_their_order()
    {
        told.Clear();
        new SceneObject("drag").Add<LastTeller>();
        new SceneObject("first").Add<Teller>();
        new SceneObject("main").Add<MainTeller>();
        new SceneObject("second").Add<Teller>();
        told.Clear();

        World.Step(() => told.Add("drawn"));

        Assert.Equal(
        [
            "drag started", "first started", "main started", "second started",
            "main updated", "first updated", "second updated", "drag updated",
            "main animated", "first animated", "second animated", "drag animated",
            "main late", "first late", "second late", "drag late",
            "drawn",
        ], told);
    }
}
