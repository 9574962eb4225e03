namespace Mossbell.Sounds;

/// <summary>Pitches are numbered in semitones; 69 is the A of 440 Hz, written a4. Sharps and flats follow the letter: f#5, bb3.</summary>
public static class Pitch
{
    public static float Frequency(float pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12);

    /// <exception cref="FormatException">When the text names no pitch.</exception>
    public static int Read(ReadOnlySpan<char> text)
    {
        int step = ReadClass(text, out int length);
        if (length == 0 || !int.TryParse(text[length..], out int octave)) throw new FormatException($"\"{text}\" is no note: write a4, f#5, bb3.");
        return 12 * (octave + 1) + step;
    }

    /// <summary>The semitone above c that a text begins with, and how many letters that took: none when it is no note.</summary>
    public static int ReadClass(ReadOnlySpan<char> text, out int length)
    {
        int letter = text.IsEmpty ? -1 : "c d ef g a b".IndexOf(char.ToLowerInvariant(text[0]));
        length = letter < 0 || text[0] == ' ' ? 0 : 1;
        while (length > 0 && length < text.Length && text[length] is '#' or 'b') letter += text[length++] == '#' ? 1 : -1;
        return letter;
    }
}
