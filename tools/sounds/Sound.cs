namespace Mossbell.Sounds;

/// <summary>What is heard, left and right, while it is being made.</summary>
public sealed class Sound(float[] left, float[] right)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 32000;

    public Sound(int frames) : this(new float[frames], new float[frames]) { }
    public Sound(float[] both) : this(both, both) { }

    public float[] Left { get; } = left;
    public float[] Right { get; } = right;
    public int Frames => Left.Length;
    public float Peak => Math.Max(PeakOf(Left), PeakOf(Right));

    static float PeakOf(float[] samples) { float peak = 0; foreach (float s in samples) peak = Math.Max(peak, Math.Abs(s)); return peak; }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <summary>Adds another sound from a moment on. What reaches beyond the end of a loop is heard at its beginning.</summary>
    public void Add(Sound other, double seconds, float left, float right, bool loops)
    {
        int at = (int)(seconds * Rate);
        if (loops) at = (at % Frames + Frames) % Frames;
        Mix(other.Left, Left, at, left, loops);
        Mix(other.Right, Right, at, right, loops);
    }

    static void Mix(ReadOnlySpan<float> from, Span<float> to, int at, float gain, bool loops)
    {
        while (from.Length > 0)
        {
            int count = Math.Min(from.Length, to.Length - at);
            for (int i = 0; i < count; i++) to[at + i] += from[i] * gain;
            if (!loops) return;
            from = from[count..];
            at = 0;
        }
    }

    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);
    public static float Decibels(double gain) => (float)(20 * Math.Log10(gain + 1e-12));
}
