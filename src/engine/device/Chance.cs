namespace Mossbell.Engine;

/// <summary>All luck of the game comes from here, so that a test can fix it.</summary>
public static class Chance
{
    static Random random = new();

    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>From the first up to, but without, the second.</summary>
    public static int Int(int from, int below) => below <= from ? from : random.Next(from, below);

    /// <summary>Both ends included.</summary>
    public static float Float(float from, float to) => from + (to - from) * (random.Next(0, 1 << 24) / (float)((1 << 24) - 1));
}
