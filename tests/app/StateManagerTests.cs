/*
 * Drives a StateManager by hand and compares the lines that its state actions write into told. Red
 * and Green are registered and Red is the first state; Blue stays unregistered, which the test of
 * unknown states relies on. Each line holds the frame count that the action saw, so the list shows
 * the order of the actions and where the count began again.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class StateManagerTests : Stage
{
    enum Light { Red, Green, Blue }

    readonly List<string> told = [];
    readonly StateManager<Light> states = new();

    public StateManagerTests()
    {
        states.Initialize();
        states.RegistState(Light.Red, () => told.Add($"red {states.GetCurrentStateFrame()}"));
        states.RegistState(Light.Green, () => told.Add($"green {states.GetCurrentStateFrame()}"));
        states.SetInitState(Light.Red);
    }

    [Fact]
    public void A_request_takes_effect_after_the_current_state_has_run_once_more()
    {
        states.Update();
        states.SetNextState(Light.Green);
        Assert.Equal(Light.Red, states.GetStateEnum());
        // Red still runs here as frame 1 and only then does Green take over, so Green's own first
        // run is in the next Update.
        states.Update();
        Assert.Equal((Light.Green, Light.Red, true), (states.GetStateEnum(), states.GetPrevStateEnum(), states.IsCurrentStateBegin()));
        states.Update();
        states.Update();
        Assert.Equal(["red 0", "red 1", "green 0", "green 1"], told);
    }

    [Fact]
    public void The_last_request_wins_and_the_current_state_can_begin_anew()
    {
        states.Update();
        states.SetNextState(Light.Green);
        // Asking for the current state isn't ignored: Red ends after frame 1 and starts again at
        // 0, with itself as the previous state.
        states.SetNextState(Light.Red);
        states.Update();
        states.Update();
        Assert.Equal(["red 0", "red 1", "red 0"], told);
        Assert.Equal(Light.Red, states.GetPrevStateEnum());
    }

    [Fact]
    public void Steps_are_counted_up_to_a_limit()
    {
        // One update more than the limit: the count stays at 10000.
        for (int i = 0; i < 10001; i++) states.Update();
        Assert.Equal(10000, states.GetCurrentStateFrame());
    }

    [Fact]
    public void An_unknown_state_is_told_and_cancels_the_request_before_it()
    {
        states.SetNextState(Light.Green);
        states.SetNextState(Light.Blue);
        Assert.False(states.IsRegistNextState());
        states.GetPrevStateEnum();
        states.GetNextStateEnum();
        var empty = new StateManager<Light>();
        empty.Initialize();
        empty.Update();
        empty.RegistState(Light.Red, () => told.Add("never"));
        // Registering isn't enough: without SetInitState the current state is still -1, so Red's
        // action doesn't run.
        empty.Update();
        Assert.Empty(told);
        Assert.Equal(
        [
            "Error:登録されていないステート名です:Blue",
            "Error:前の State が登録されていない状態で, 参照しようとしました.",
            "Error:次の State が登録されていない状態で, 参照しようとしました.",
            "Error:[StateManager]Error!State が登録されていません",
            "Error:[StateManager]Error!登録されていない State [-1]",
        ], TakeErrors());
    }
}
