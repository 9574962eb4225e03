/*
 * Sends random touches, wheel turns and keys into the current world, one act for each call of Act.
 * An act may leave a finger pressed, so Rest lifts both at the end.
 */
using System.Numerics;

namespace Mossbell.Tests;

/// <summary>Somebody who presses everything, with up to two fingers.</summary>
public sealed class Monkey
{
    static readonly Key[] keys = Enum.GetValues<Key>();
    /// <summary>
    /// The fixed seed makes each new Monkey repeat the same choices on a screen of the same size.
    /// </summary>
    readonly Random random = new(7);

    public void Act()
    {
        int finger = random.Next(10) == 0 ? 1 : 0;
        var at = new Vector2(random.Next(-20, Screen.Width + 20), random.Next(-20, Screen.Height + 20));
        var touches = World.Current.Touches;
        // Of twelve draws four tap, one presses and holds, three move, two release, one turns the
        // wheel and one uses the keyboard.
        switch (random.Next(12))
        {
            case < 4: touches.Press(finger, at); touches.Release(finger, at); break;
            case 4: touches.Press(finger, at); break;
            case < 8: touches.Move(finger, at); break;
            case < 10: touches.Release(finger, at); break;
            case 10: touches.Wheel(random.Next(-3, 4), at); break;
            default:
                var key = keys[random.Next(keys.Length)];
                if (random.Next(2) == 0) Keyboard.Press(key); else Keyboard.Release(key);
                Keyboard.Type(random.Next(2) == 0 ? "あ" : "x😀");
                break;
        }
    }

    public static void Rest() { for (int finger = 0; finger < 2; finger++) World.Current.Touches.Release(finger, Vector2.Zero); }
}
