/*
 * Throws ten thousand random actions at a page of widgets, one frame after each, then lets it
 * settle and checks that scroll views are within their range and pressables are back at full size.
 */
namespace Mossbell.Tests;

public class MonkeyTests : CanvasStage
{
    [Theory, InlineData("Pieces/Style"), InlineData("Scenes/Widgets")]
    public void Random_touches_and_keys_break_nothing(string page)
    {
        var thing = Resources.Load<Template>(page)!.Instantiate(Canvas.Object);
        var monkey = new Monkey();
        for (int i = 0; i < 10000; i++)
        {
            monkey.Act();
            Step();
        }
        // At rest again, everything stands where it can be seen.
        Monkey.Rest();
        Step(120);
        foreach (var view in thing.GetAllBelow<ScrollView>())
            Assert.InRange(view.NormalizedPosition.Y, -0.01f, 1.01f);
        // Right arrows are mirrored, so their resting scale is -1 and not 1. A widget left shrunk
        // by a press would fail here.
        foreach (var widget in thing.GetAllBelow<Pressable>())
            Assert.Equal(widget.Name.StartsWith("Arrow_Right") ? -1 : 1, widget.Transform.LocalScale.X, 0.01f);
    }
}
