namespace Mossbell.Sounds;

/// <summary>The room in which all is heard: eight echoes that feed each other until they are too many to tell apart.</summary>
public sealed class Room
{
    static readonly float[] lengths = [0.0297f, 0.0371f, 0.0411f, 0.0437f, 0.0531f, 0.0613f, 0.0677f, 0.0743f];
    static readonly float[] spreads = [0.0047f, 0.0036f, 0.0127f, 0.0093f];

    readonly float[][] lines;
    readonly int[] at = new int[8];
    readonly float[] keep = new float[8], dull = new float[8];
    readonly Spread[] left, right;
    readonly float[] early;
    int earlyAt;

    sealed class Spread(int length)
    {
        readonly float[] line = new float[length];
        int at;

        public float Step(float x)
        {
            float old = line[at], y = old - 0.6f * x;
            line[at] = x + 0.6f * y;
            if (++at == line.Length) at = 0;
            return y;
        }
    }

    /// <param name="size">1 is a wooden hall in which a sound is gone after some two seconds.</param>
    public Room(float size)
    {
        float seconds = 1.9f * size;
        lines = Array.ConvertAll(lengths, l => new float[(int)(l * MathF.Sqrt(size) * Sound.Rate)]);
        for (int i = 0; i < 8; i++) keep[i] = MathF.Pow(10, -3 * lines[i].Length / (seconds * Sound.Rate));
        left = Array.ConvertAll(spreads, s => new Spread((int)(s * Sound.Rate)));
        right = Array.ConvertAll(spreads, s => new Spread((int)(s * 1.07f * Sound.Rate)));
        early = new float[(int)(0.012f * size * Sound.Rate) + 1];
    }

    /// <summary>What the room gives back of a sound; of one that repeats, as if it had always been playing.</summary>
    public void Answer(Sound sound, Sound answer, bool loops)
    {
        int before = loops ? Math.Min(sound.Frames, 6 * Sound.Rate) : 0;
        for (int i = -before; i < sound.Frames; i++)
        {
            int from = i < 0 ? i + sound.Frames : i;
            var (l, r) = Step(sound.Left[from], sound.Right[from]);
            if (i >= 0) (answer.Left[i], answer.Right[i]) = (l, r);
        }
    }

    (float Left, float Right) Step(float l, float r)
    {
        // A moment passes before the first wall answers.
        float middle = early[earlyAt];
        early[earlyAt] = (l + r) * 0.5f;
        if (++earlyAt == early.Length) earlyAt = 0;
        float side = (l - r) * 0.3f, a = middle + side, b = middle - side;
        foreach (var spread in left) a = spread.Step(a);
        foreach (var spread in right) b = spread.Step(b);

        Span<float> echoes = stackalloc float[8];
        float sum = 0;
        for (int i = 0; i < 8; i++)
        {
            dull[i] += 0.55f * (lines[i][at[i]] - dull[i]); // walls swallow the high tones first
            echoes[i] = dull[i] * keep[i];
            sum += echoes[i];
        }
        sum *= 0.25f;
        for (int i = 0; i < 8; i++)
        {
            lines[i][at[i]] = echoes[i] - sum + (i % 2 == 0 ? a : b) * 0.35f;
            if (++at[i] == lines[i].Length) at[i] = 0;
        }
        return (a * 0.2f + echoes[0] - echoes[2] + echoes[4] - echoes[6], b * 0.2f + echoes[1] - echoes[3] + echoes[5] - echoes[7]);
    }
}
