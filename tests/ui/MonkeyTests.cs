using System.Numerics;

namespace Mossbell.Tests;

/// <summary>Somebody who presses everything.</summary>
public class MonkeyTests : CanvasStage
{
    [Theory, InlineData("Pieces/Style"), InlineData("Scenes/Widgets")]
    public void Random_touches_and_keys_break_nothing(string page)
    {
        var thing = Resources.Load<Template>(page)!.Instantiate(Canvas.Object);
        var random = new Random(7);
        var keys = Enum.GetValues<Key>();
        for (int i = 0; i < 10000; i++)
        {
            int finger = random.Next(10) == 0 ? 1 : 0;
            var at = new Vector2(random.Next(-20, 980), random.Next(-20, 560));
            switch (random.Next(12))
            {
                case < 3: World.Touches.Press(finger, at); break;
                case < 7: World.Touches.Move(finger, at); break;
                case < 10: World.Touches.Release(finger, at); break;
                case 10: World.Touches.Wheel(random.Next(-3, 4), at); break;
                default:
                    var key = keys[random.Next(keys.Length)];
                    if (random.Next(2) == 0) Keyboard.Press(key); else Keyboard.Release(key);
                    Keyboard.Type(random.Next(2) == 0 ? "あ" : "x😀");
                    break;
            }
            Step();
        }
        // At rest again, everything stands where it can be seen.
        for (int finger = 0; finger < 2; finger++) World.Touches.Release(finger, Vector2.Zero);
        Step(120);
        foreach (var view in thing.GetAllBelow<ScrollView>())
            Assert.InRange(view.NormalizedPosition.Y, -0.01f, 1.01f);
        foreach (var widget in thing.GetAllBelow<Pressable>())
            Assert.Equal(widget.Name.StartsWith("Arrow_Right") ? -1 : 1, widget.Transform.LocalScale.X, 0.01f);
    }
}
