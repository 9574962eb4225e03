namespace Mossbell.Sounds;

/// <summary>One note: when it begins and how long it is held, in seconds; how hard it is played, from 0 to 1.</summary>
public readonly record struct Note(double At, float Seconds, float Pitch, float Force);

/// <summary>A player of the band.</summary>
public sealed class Part(string name, Instrument instrument)
{
    public string Name { get; } = name;
    public Instrument Instrument { get; } = instrument;
    /// <summary>How loud the part is heard beside the others, in decibels.</summary>
    public float Level { get; init; }
    public float Pan { get; init; }
    /// <summary>The lowest note that chords are played from.</summary>
    public int From { get; init; }
    public List<Note> Notes { get; } = [];
}

/// <summary>What is played, ready for the band.</summary>
public sealed class Tune
{
    public List<Part> Parts { get; } = [];
    public double Seconds { get; set; }
    /// <summary>What still rings at the end is heard at the beginning.</summary>
    public bool Loops { get; init; } = true;
    /// <summary>How much of the room is heard, and how large it is.</summary>
    public float Room { get; init; } = 0.3f;
    public float Size { get; init; } = 1;
    /// <summary>How loud the whole is, in decibels below the loudest possible (LUFS).</summary>
    public float Loudness { get; init; } = -20;
}
