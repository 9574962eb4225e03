namespace Mossbell.Sounds;

/// <summary>A filter of the second order.</summary>
struct Filter
{
    double b0, b1, b2, a1, a2, x1, x2, y1, y2;

    public float Step(float x)
    {
        double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        (x2, x1, y2, y1) = (x1, x, y1, y);
        return (float)y;
    }

    /// <summary>Runs round a sound that repeats, so that it doesn't show where it begins.</summary>
    public void Run(float[] samples, bool loops)
    {
        for (int i = loops ? Math.Max(0, samples.Length - Sound.Rate) : samples.Length; i < samples.Length; i++) Step(samples[i]);
        for (int i = 0; i < samples.Length; i++) samples[i] = Step(samples[i]);
    }

    static Filter Of(double b0, double b1, double b2, double a0, double a1, double a2) => new() { b0 = b0 / a0, b1 = b1 / a0, b2 = b2 / a0, a1 = a1 / a0, a2 = a2 / a0 };

    static (double Cos, double Alpha) At(double frequency, double q)
    {
        double w = 2 * Math.PI * Math.Min(frequency, Sound.Rate * 0.47) / Sound.Rate;
        return (Math.Cos(w), Math.Sin(w) / (2 * q));
    }

    public static Filter Low(double frequency, double q = 0.707) { var (c, a) = At(frequency, q); return Of((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a); }
    public static Filter High(double frequency, double q = 0.707) { var (c, a) = At(frequency, q); return Of((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + a, -2 * c, 1 - a); }
    /// <summary>Lets only the neighbourhood of a frequency through, at its full strength.</summary>
    public static Filter Band(double frequency, double q) { var (c, a) = At(frequency, q); return Of(a, 0, -a, 1 + a, -2 * c, 1 - a); }

    /// <summary>Raises or lowers the neighbourhood of a frequency.</summary>
    public static Filter Bell(double frequency, double q, double decibels)
    {
        var (c, a) = At(frequency, q);
        double gain = Math.Pow(10, decibels / 40);
        return Of(1 + a * gain, -2 * c, 1 - a * gain, 1 + a / gain, -2 * c, 1 - a / gain);
    }

    /// <summary>Raises or lowers all above a frequency.</summary>
    public static Filter Shelf(double frequency, double q, double decibels)
    {
        var (c, a) = At(frequency, q);
        double g = Math.Pow(10, decibels / 40), r = 2 * Math.Sqrt(g) * a;
        return Of(g * (g + 1 + (g - 1) * c + r), -2 * g * (g - 1 + (g + 1) * c), g * (g + 1 + (g - 1) * c - r),
            g + 1 - (g - 1) * c + r, 2 * (g - 1 - (g + 1) * c), g + 1 - (g - 1) * c - r);
    }
}
