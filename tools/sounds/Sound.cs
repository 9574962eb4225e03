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

    /// <summary>Adds another sound from a moment on. What would reach beyond the end begins anew at the start.</summary>
    public void Add(Sound other, double seconds, float left, float right)
    {
        int at = (int)(seconds * Rate) % Frames;
        if (at < 0) at += Frames;
        Mix(other.Left, Left, at, left);
        Mix(other.Right, Right, at, right);

        static void Mix(float[] from, float[] to, int at, float gain)
        {
            for (int i = 0; i < from.Length; i++)
            {
                to[at] += from[i] * gain;
                if (++at == to.Length) at = 0;
            }
        }
    }

    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);
    public static float Decibels(double gain) => (float)(20 * Math.Log10(gain + 1e-12));
}
