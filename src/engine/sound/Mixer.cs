namespace Mossbell.Engine;

/// <summary>Adds up all that plays. The sound device asks for samples from its own thread.</summary>
public static class Mixer
{
    public const int Rate = 44100;

    static readonly Lock gate = new();
    static readonly List<Voice> voices = [];

    /// <summary>Set by whoever takes the samples; without, the steps of the game move the time on.</summary>
    public static bool HasListener { get; set; }

    internal static void Add(Voice voice) { lock (gate) voices.Add(voice); }

    internal static void Silence() { lock (gate) voices.Clear(); }

    internal static void Step()
    {
        if (!HasListener) Mix([], Rate / Clock.StepsPerSecond);
    }

    /// <summary>Fills pairs of left and right. An empty span lets the time go by unheard.</summary>
    public static void Mix(Span<float> into, int frames)
    {
        into.Clear();
        lock (gate)
        {
            foreach (var voice in voices) voice.Mix(into, frames);
            voices.RemoveAll(static v => v.IsOver);
        }
        foreach (ref float sample in into) sample = SoftLimit(sample);
    }

    /// <summary>Loud moments bend instead of crackling.</summary>
    static float SoftLimit(float x) => MathF.Abs(x) < 0.7f ? x : MathF.CopySign(0.7f + 0.3f * MathF.Tanh((MathF.Abs(x) - 0.7f) / 0.3f), x);
}
