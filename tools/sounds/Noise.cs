namespace Mossbell.Sounds;

/// <summary>Chance that falls out the same in every build.</summary>
struct Noise(uint seed)
{
    uint state = seed * 2654435761u + 12345;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13; state ^= state >> 17; state ^= state << 5;
        return (int)state / 2147483648f;
    }
}
