using System.Numerics;

namespace Mossbell.Engine;

public enum WrapMode { Once, Loop, Hold }

/// <summary>What a track moves. All but Active are changes to how the object stands by itself.</summary>
public enum TrackKind { Move, Turn, Scale, Size, Alpha, Tint, Offset, Active, Parameter }

/// <summary>A value over time: straight or eased between keys.</summary>
/// <param name="Axis">0 for x or red, 1 for y or green, 2 for z or blue; ignored by kinds of one value.</param>
/// <param name="Name">The material parameter, or null.</param>
public sealed record Track(string Target, TrackKind Kind, int Axis, string? Name, TrackKey[] Keys)
{
    public float At(float time)
    {
        if (time <= Keys[0].Time) return Keys[0].Value;
        for (int i = 1; i < Keys.Length; i++)
        {
            if (time >= Keys[i].Time) continue;
            var (a, b) = (Keys[i - 1], Keys[i]);
            return a.Value + (b.Value - a.Value) * Easing.Apply(b.Ease, (time - a.Time) / (b.Time - a.Time));
        }
        return Keys[^1].Value;
    }
}

/// <param name="Ease">The way from the key before to this one.</param>
public readonly record struct TrackKey(float Time, float Value, Ease Ease);

public enum Ease { Linear, Smooth, In, Out, Back, Bounce, Step }

public static class Easing
{
    public static float Apply(Ease ease, float t) => ease switch
    {
        Ease.Smooth => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.In => t * t,
        Ease.Out => 1 - (1 - t) * (1 - t),
        Ease.Back => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
        Ease.Bounce => Bounce(t),
        Ease.Step => t < 1 ? 0 : 1,
        _ => t,
    };

    static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + 0.9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + 0.984375f,
    };
}

/// <summary>A motion of an object and what is below it.</summary>
/// <param name="Then">The state that follows at the end, for animators.</param>
public sealed record Clip(string Name, float Length, WrapMode Wrap, string? Then, Track[] Tracks);

/// <summary>Clips in the order in which they were written; the first is what an animator starts with.</summary>
public sealed class ClipSet(IEnumerable<Clip> clips) : IParsable<ClipSet>
{
    readonly List<Clip> clips = [.. clips];

    public IReadOnlyList<Clip> Clips => clips;
    public Clip? this[string name] => clips.Find(c => c.Name == name);

    /// <summary>See <see cref="ClipText"/> for how motions are written.</summary>
    public static ClipSet Parse(string text, IFormatProvider? provider) => new(ClipText.Read(text));

    public static bool TryParse(string? text, IFormatProvider? provider, out ClipSet result)
    {
        try { result = Parse(text ?? "", provider); return true; }
        catch (FormatException) { result = new([]); return false; }
    }
}
