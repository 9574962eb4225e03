/*
 * Plays a finger on laid-out widgets and checks which events their components hear, and in what
 * order. Listener writes them into a static list, which the constructor empties because xUnit
 * makes a new instance for each test. Coordinates start in the middle, so a button of 100 by 40
 * reaches from -50 to 50 and from -20 to 20.
 */
namespace Mossbell.Tests;

public class PointerTests : CanvasStage
{
    static readonly List<string> told = [];

    sealed class Listener : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public void OnPointerDown(PointerEvent e) => told.Add("down");
        public void OnPointerUp(PointerEvent e) => told.Add("up");
        public void OnPointerClick(PointerEvent e) => told.Add("click");
        public void OnPointerEnter(PointerEvent e) => told.Add("enter");
        public void OnPointerExit(PointerEvent e) => told.Add("exit");
    }

    public PointerTests() => told.Clear();

    [Fact]
    public void All_components_of_a_button_hear_a_press_and_its_label_doesnt_count_as_leaving()
    {
        var button = Lay("Button size=100x40 | image | button\n  Text size=60x20 | text value=OK");
        int clicks = 0;
        button.Get<Button>()!.Clicked.Add(() => clicks++);
        button.Add<Listener>();

        Press(45, 0);  // beside the label
        Move(40, 3);
        Move(10, 0);   // on the label
        Release(10, 0);

        // Going from the image onto the label, its child, adds no exit and enter. The one exit
        // comes after the click, when the finger is gone.
        Assert.Equal(["enter", "down", "up", "click", "exit"], told);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_drag_inside_a_button_moves_the_list_and_cancels_the_click()
    {
        var list = Lay("""
            List size=200x200 | image | scrollView content=Content horizontal=no
              Content top=0 size=200x600
                Cell top=0 size=200x100 | image | button
            """);
        var cell = list.Find("Content/Cell")!;
        cell.Add<Listener>();

        Press(0, 50);
        Move(0, 55); // a trembling finger is no drag
        Assert.Equal(["enter", "down"], told);
        Move(0, 80);
        // A move of 5 was no drag, but 30 in all is one. The list then takes over, and the cell
        // hears up at once, while the finger is still down.
        Assert.Equal(["enter", "down", "up"], told);
        Assert.False(cell.Get<Button>()!.IsPressed);
        Release(0, 80);

        Assert.DoesNotContain("click", told);
        Assert.True(list.Find("Content")!.Rect!.AnchoredPosition.Y > 10);
    }

    [Theory]
    [InlineData(49, true)]  // the button gives way under the finger, yet its edge still belongs to it
    [InlineData(53, false)]
    public void A_button_keeps_its_size_for_the_finger(float x, bool isClicked)
    {
        Lay("Button size=100x40 | image | button").Add<Listener>();
        Press(49, 0);
        Step(10);
        Release(x, 0);
        Assert.Equal(isClicked, told.Contains("click"));
    }

    [Fact]
    public void A_button_that_is_pressed_while_it_pops_up_keeps_its_size()
    {
        var page = Lay("Page size=200 | animator\n  > In 0.5: pop Button\n  Button size=100x40 | image | button");
        // These taps fall into the time of the pop, while the scale is changing. A press that took
        // the scale of that moment for the button's own would leave it at a wrong size.
        for (int i = 0; i < 5; i++) Tap(0, 0);
        Step(30);
        Assert.Equal(1, page.Find("Button")!.Transform.Scale.X, 3);
    }

    sealed class Absent : Component, ITouchFilter { public bool TakesTouches => false; }

    [Fact]
    public void A_widget_that_lets_touches_through_leaves_them_to_what_lies_behind()
    {
        Lay("Behind size=100 | image").Add<Listener>();
        var front = Lay("Front size=100 | image\n  Child size=100 | image");
        Tap(0, 0);
        Assert.Empty(told);
        // The filter sits on Front alone, but Child has an image too, so the click below shows
        // that the filter also covers what hangs under its object.
        front.Add<Absent>();
        Tap(0, 0);
        Assert.Contains("click", told);
    }
}
