namespace Mossbell.Engine;

/// <summary>The game's time: thirty steps a second, stretched or stopped by <see cref="Scale"/>.</summary>
public static class Clock
{
    public const int StepsPerSecond = 30;

    /// <summary>0 stands still, 1 is normal.</summary>
    public static float Scale { get; set; } = 1;
    /// <summary>Seconds of game time that this step lasts.</summary>
    public static float Delta { get; private set; }
    /// <summary>Seconds of game time since the start.</summary>
    public static float Now => (float)now;
    public static int Frame { get; private set; }

    static double now;

    internal static void Advance()
    {
        Delta = Scale / StepsPerSecond;
        now += Delta;
        Frame++;
    }

    internal static void Reset() { Scale = 1; Delta = 0; now = 0; Frame = 0; }
}
