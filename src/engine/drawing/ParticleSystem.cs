using System.Globalization;
using System.Numerics;

namespace Mossbell.Engine;

public enum ParticleShape { Point, Cone, Sphere, Circle, Box }

/// <summary>A value between two ends, written "0.4..0.9" or "1".</summary>
public readonly record struct Span(float From, float To) : IParsable<Span>
{
    public float Pick() => From == To ? From : Chance.Float(From, To);

    public static Span Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var span) ? span : throw new FormatException($"\"{text}\" should be a number or two as \"1..2\".");

    public static bool TryParse(string? text, IFormatProvider? provider, out Span span)
    {
        var ends = (text ?? "").Split("..");
        span = default;
        if (!float.TryParse(ends[0], NumberStyles.Float, CultureInfo.InvariantCulture, out float from)) return false;
        float to = from;
        if (ends.Length > 1 && !float.TryParse(ends[1], NumberStyles.Float, CultureInfo.InvariantCulture, out to)) return false;
        span = new(from, to);
        return true;
    }
}

public struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Life, Size, Turn, TurnSpeed;
    public Color Color;
}

/// <summary>Many small sprites that are born, fly and fade. The settings are a template's; the game plays, stops and tints.</summary>
public sealed class ParticleSystem : Component
{
    Particle[] particles = [];
    float owed, time;
    int burstsDone;
    bool stoppedEmitting;

    // ---- how it looks ----

    public Sprite? Sprite { get; set; }
    /// <summary>Adds its light instead of covering what lies behind.</summary>
    public bool Glows { get; set; }
    /// <summary>Particles a second.</summary>
    public float Rate { get; set; } = 10;
    /// <summary>Particles at once at the beginning, and again with every <see cref="Duration"/> while it loops.</summary>
    public int Burst { get; set; }
    public float Duration { get; set; } = 1;
    public bool Loop { get; set; } = true;
    /// <summary>Seconds before the first particle.</summary>
    public float Delay { get; set; }
    public Span Life { get; set; } = new(1, 1);
    public Span Speed { get; set; } = new(1, 1);
    public Span Size { get; set; } = new(0.2f, 0.2f);
    public Span Turn { get; set; }
    /// <summary>Degrees a second.</summary>
    public Span Spin { get; set; }
    public float Gravity { get; set; }
    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }
    public ParticleShape Shape { get; set; } = ParticleShape.Cone;
    /// <summary>The cone's opening in degrees, upwards.</summary>
    public float Angle { get; set; } = 25;
    public Vector3 Area { get; set; } = new(0.2f);
    public Color StartColor { get; set; } = Color.White;
    /// <summary>Colours and sizes over a particle's life, from birth to end, evenly spaced.</summary>
    public Color[] Colors { get; set; } = [Color.White, Color.White.WithAlpha(0)];
    public float[] Sizes { get; set; } = [1];
    /// <summary>Particles stay where they are when the system moves.</summary>
    public bool InWorld { get; set; } = true;
    public int Most { get; set; } = 200;
    public string? SortingLayer { get; set; }
    public int DrawingOrder { get; set; }
    public bool PlayAutomatically { get; set; } = true;

    // ---- what the game changes ----

    public float SizeFactor { get; set; } = 1;
    public float SpeedFactor { get; set; } = 1;
    public float SimulationSpeed { get; set; } = 1;
    public bool Emits { get; set; } = true;
    /// <summary>Set, it goes on from there: bursts of the time between are neither missed nor made up for.</summary>
    public float Time { get => time; set { time = value; burstsDone = BurstsUntilNow; } }

    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }
    public bool IsStopped => !IsPlaying && !IsPaused;
    public int Count { get; private set; }
    public ReadOnlySpan<Particle> Particles => particles.AsSpan(0, Count);

    protected internal override void OnCreate() { if (PlayAutomatically) Play(false); }

    /// <summary>Begins, anew after a stop, or goes on after a pause.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsPlaying && !IsPaused || stoppedEmitting) (time, owed, burstsDone) = (0, 0, 0);
        IsPlaying = true;
        IsPaused = stoppedEmitting = false;
        if (withChildren) Below(static p => p.Play(false));
    }

    public void Pause(bool withChildren = true)
    {
        if (IsPlaying) { IsPlaying = false; IsPaused = true; }
        if (withChildren) Below(static p => p.Pause(false));
    }

    /// <summary>Ends emission; what lives lives out its time, unless it is cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        stoppedEmitting = true;
        if (clear) Count = 0;
        IsPlaying = Count > 0;
        IsPaused = false;
        if (withChildren) Below(clear ? static p => p.Stop(false, true) : static p => p.Stop(false));
    }

    void Below(Action<ParticleSystem> action)
    {
        foreach (var system in Object.GetAllBelow<ParticleSystem>(true)) if (!ReferenceEquals(system, this)) action(system);
    }

    protected internal override void OnAnimate()
    {
        if (IsPlaying) Simulate(Clock.Delta * SimulationSpeed);
    }

    void Simulate(float delta)
    {
        time += delta;
        Emit(delta);
        int alive = 0;
        float keep = MathF.Max(0, 1 - Drag * delta);
        for (int i = 0; i < Count; i++)
        {
            var p = particles[i];
            p.Age += delta;
            if (p.Age >= p.Life) continue;
            p.Velocity *= keep;
            p.Velocity.Y -= Gravity * delta;
            p.Position += p.Velocity * delta;
            p.Turn += p.TurnSpeed * delta;
            particles[alive++] = p;
        }
        Count = alive;
        bool finished = stoppedEmitting || !Loop && Time >= Delay + Duration;
        if (finished && Count == 0) IsPlaying = false;
    }

    void Emit(float delta)
    {
        float since = Time - Delay;
        // The step in which a short emission ends still counts.
        if (!Emits || stoppedEmitting || since < 0 || !Loop && since - delta > Duration) return;
        int bursts = BurstsUntilNow;
        for (; burstsDone < bursts; burstsDone++) for (int i = 0; i < Burst; i++) Bear();
        for (owed += Rate * delta; owed >= 1; owed--) Bear();
    }

    int BurstsUntilNow => time < Delay ? 0 : Loop ? (int)((time - Delay) / Duration) + 1 : 1;

    void Bear()
    {
        if (Count >= Most) return;
        if (Count == particles.Length) Array.Resize(ref particles, Math.Min(Most, Math.Max(16, Count * 2)));
        var (offset, direction) = Begin();
        if (InWorld)
        {
            offset = Transform.ToWorld(offset);
            direction = Vector3.Transform(direction, Transform.Rotation);
        }
        particles[Count++] = new Particle
        {
            Position = offset, Velocity = direction * (Speed.Pick() * SpeedFactor), Life = Life.Pick(), Size = Size.Pick() * SizeFactor,
            Turn = Turn.Pick(), TurnSpeed = Spin.Pick(), Color = StartColor,
        };
    }

    (Vector3 Offset, Vector3 Direction) Begin()
    {
        static float Any() => Chance.Float(-1, 1);
        switch (Shape)
        {
            case ParticleShape.Cone:
            {
                var direction = Vector3.Transform(Vector3.UnitY, Quaternion.CreateFromAxisAngle(Vector3.UnitY, Chance.Float(0, MathF.Tau)) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, Chance.Float(0, Angles.Radians(Angle))));
                return (new Vector3(Any(), 0, Any()) * Area, direction);
            }
            case ParticleShape.Sphere:
            {
                var direction = new Vector3(Any(), Any(), Any());
                direction = direction == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(direction);
                return (direction * Area, direction);
            }
            case ParticleShape.Circle: // in the plane of a canvas
            {
                var (sin, cos) = MathF.SinCos(Chance.Float(0, MathF.Tau));
                return (new Vector3(cos, sin, 0) * Area, new(cos, sin, 0));
            }
            case ParticleShape.Box: return (new Vector3(Any(), Any(), Any()) * Area, Vector3.UnitY);
            default: return (Vector3.Zero, Vector3.UnitY);
        }
    }

    /// <summary>How a particle looks at its age.</summary>
    public Color ColorOf(in Particle p) => p.Color * Along(Colors, p.Age / p.Life, Color.Lerp);
    public float SizeOf(in Particle p) => p.Size * Along(Sizes, p.Age / p.Life, static (a, b, t) => a + (b - a) * t);

    static T Along<T>(T[] values, float part, Func<T, T, float, T> blend)
    {
        float at = Math.Clamp(part, 0, 1) * (values.Length - 1);
        int index = Math.Min((int)at, values.Length - 2);
        return values.Length == 1 ? values[0] : blend(values[index], values[index + 1], at - index);
    }
}
