namespace Mossbell.Engine;

/// <summary>
/// Says when the next step of the game is due, thirty times a second whatever the display does. A step that comes a
/// little late is made up for; a machine that is too slow slows the game down instead of skipping steps.
/// </summary>
public sealed class Pace
{
    public const double StepSeconds = 1.0 / Clock.StepsPerSecond;

    double due = double.NegativeInfinity;

    /// <param name="now">Seconds on a clock that only goes forward.</param>
    /// <returns>Seconds until the next step; when they are 0, the step is to be made now.</returns>
    public double Wait(double now)
    {
        if (now < due) return due - now;
        due = now - due > StepSeconds ? now + StepSeconds : due + StepSeconds;
        return 0;
    }
}
