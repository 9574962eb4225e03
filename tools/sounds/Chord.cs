namespace Mossbell.Sounds;

/// <summary>A chord by its usual name, as Em7 or G/B: the lowest note, and the tones above the root in semitones.</summary>
public sealed record Chord(int Root, int Bass, int[] Tones)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 2, 4, 7], ["madd9"] = [0, 2, 3, 7], ["9"] = [0, 2, 4, 10], ["m9"] = [0, 2, 3, 10], ["maj9"] = [0, 2, 4, 11],
        ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10], ["aug"] = [0, 4, 8],
    };

    /// <exception cref="FormatException">When the text names no chord.</exception>
    public static Chord Read(string text)
    {
        var parts = text.Split('/');
        int root = Pitch.ReadClass(parts[0], out int length);
        if (length == 0 || parts.Length > 2 || !kinds.TryGetValue(parts[0][length..], out var tones)) throw new FormatException($"\"{text}\" is no chord that the band knows.");
        int bass = parts.Length == 1 ? root : Pitch.ReadClass(parts[1], out length);
        return length == 0 ? throw new FormatException($"\"{text}\" has no bass note after its \"/\".") : new Chord(root, bass, tones);
    }

    /// <summary>A degree counted from the root as musicians do: 1 and 8 the root, 3 the third, 5 the fifth, 7 the seventh, 10 the third above; 0 is the bass note.</summary>
    public int Degree(int degree, int from)
    {
        if (degree == 0) return AtOrAbove(Bass, from);
        int octave = (degree - 1) / 7, step = (degree - 1) % 7;
        int tone = step switch { 0 => 0, 2 => Among(2, 5), 4 => Among(6, 8, 7), 6 => Among(9, 11), _ => -1 };
        if (tone < 0) throw new FormatException($"The chord has no {degree}.");
        return AtOrAbove(Root, from) + 12 * octave + tone;
    }

    int Among(int low, int high, int otherwise = -1) => Array.FindLast(Tones, t => t >= low && t <= high) is > 0 and var tone ? tone : otherwise;

    /// <summary>Its tones as low as they can lie above a pitch. A great seventh rubs against the root, which the bass has anyway.</summary>
    public int[] Voices(int from) => [.. Tones.Where(t => t > 0 || !Tones.Contains(11)).Select(t => AtOrAbove(Root + t, from)).Order()];

    /// <summary>The n-th of these voices; beyond the last they begin again an octave higher.</summary>
    public int Voice(int number, int from)
    {
        var voices = Voices(from);
        return voices[(number - 1) % voices.Length] + 12 * ((number - 1) / voices.Length);
    }

    static int AtOrAbove(int note, int from) => from + ((note - from) % 12 + 12) % 12;
}
