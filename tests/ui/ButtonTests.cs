/*
 * Clicks and holds button controllers through simulated touches and compares which callbacks ran,
 * and in what order. Make lays out a button and binds a controller whose click adds the button's
 * name to told, which the tests read after pressing, stepping and releasing. World.Touches takes
 * screen points, where 480,270 is the 0,0 of Press, Move and Tap.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class ButtonTests : UIStage
{
    readonly List<string> told = [];

    T Make<T>(string name, float x = 0) where T : UIButtonController, new()
    {
        var button = Bind<T>(Lay($"{name} at={x},0 size=80x40 | image | button"));
        button.AddListenerOnClick(() => told.Add(name));
        return button;
    }

    [Fact]
    public void Only_the_first_press_of_a_frame_counts()
    {
        Make<UIButtonController>("A", -100);
        Make<UIButtonController>("B", 100);
        World.Touches.Press(0, new(380, 270));
        Step();
        World.Touches.Release(0, new(380, 270));
        Step();
        Assert.Equal(["A"], told);

        told.Clear();
        var (a, b) = (Lay("X | button"), Lay("Y | button"));
        foreach (var thing in (ReadOnlySpan<SceneObject>)[a, b]) Bind<UIButtonController>(thing).AddListenerOnClick(() => told.Add(thing.Name));
        // No Step lies between the two invocations, so both clicks fall into one frame and Y's is
        // dropped.
        a.Get<Button>()!.Clicked.Invoke();
        b.Get<Button>()!.Clicked.Invoke();
        Assert.Equal(["X"], told);
    }

    [Fact]
    public void A_press_with_two_fingers_or_during_a_connection_does_nothing()
    {
        Make<UIButtonController>("A");
        Press(200, 200, finger: 1);
        Tap(0, 0);
        Release(200, 200, finger: 1);
        UIManager.GetConnecting(0);
        Tap(0, 0);
        Assert.Empty(told);
        UIManager.GetConnecting(0).SetActive(false);
        Tap(0, 0);
        Assert.Equal(["A"], told);
    }

    [Fact]
    public void A_callback_that_a_callback_adds_runs_in_the_same_click()
    {
        var button = Make<UIButtonController>("A");
        // The inner listener joins while the click is being handed out and must still get its
        // turn. Adding null must not stop the others.
        button.AddListenerOnClick(() => button.AddListenerOnClick(() => told.Add("added")));
        button.AddListenerOnClick(null);
        Tap(0, 0);
        Assert.Equal(["A", "added"], told);
    }

    [Fact]
    public void A_held_button_repeats_until_it_is_let_go_or_disabled()
    {
        var button = Make<UIButtonControllerTouch>("A");
        button.SetThreshold(0.3f);
        button.SetInterval(0.3f);
        // The callbacks capture this variable and the loop counts it, so "touched 0" means inside
        // Press. A threshold of 0.3 takes nine steps, hence long at 9, and the interval adds nine
        // more each time: 18, 27. The next, 36, lies beyond the loop.
        int frame = 0;
        button.AddListenerOnTouched(() => told.Add($"touched {frame}"));
        button.AddListenerOnTouchedLong(() => told.Add($"long {frame}"));
        button.AddListenerOnTouchedLongUpdate(() => told.Add($"again {frame}"));
        Press(0, 0);
        for (frame = 1; frame <= 30; frame++) Step();
        Assert.Equal(["touched 0", "long 9", "again 18", "again 27"], told);

        told.Clear();
        // The finger is still down here. Twenty steps are more than the nine that a repeat needs,
        // so silence means that disabling stopped it.
        button.SetInteractable(false);
        Step(20);
        Release(0, 0);
        Press(0, 0);
        Step(20);
        Assert.Empty(told);
    }

    [Fact]
    public void A_press_tells_that_it_began_through_one_update()
    {
        var state = Lay("A size=80 | image").Add<UIButtonState>();
        World.Touches.Press(0, new(480, 270));
        var seen = new List<(bool, bool)>();
        for (int i = 0; i < 3; i++) { Step(); seen.Add((state.pushed, state.pressed)); }
        Move(200, 0);
        Assert.Equal([(true, true), (false, true), (false, true)], seen);
        Assert.False(state.pressed);
    }
}
