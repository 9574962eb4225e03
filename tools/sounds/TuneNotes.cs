/*
 * Turns the sections read so far into timed notes on the parts. For each section in the played
 * order, every line is laid over the section's bars, chord tones are cut where the harmony
 * changes, and each piece becomes notes. Places count in bars from the section's start, notes in
 * seconds from the tune's start; tune.Seconds joins the two, as it holds where the current section
 * begins. Sections therefore go in order, and only once for each reader, because notes and seconds
 * pile up.
 */
using Mossbell.Engine;

namespace Mossbell.Sounds;

/// <summary>From what is written to what is played.</summary>
public sealed partial class TuneText
{
    const double Hair = 1e-6; // sums of thirds and fifths miss by less

    Tune Perform()
    {
        if (tune is null) throw new TextMistake("A tune begins with \"tune\" and its tempo.", file, 1);
        if (order.Count == 0) throw new TextMistake("Nothing is played: end with \"play\" and the sections.", file, 1);
        foreach (var next in order) Perform(next);
        tune.Parts.AddRange(parts.Values.Where(static p => p.Notes.Count > 0));
        return tune;
    }

    void Perform(Section now)
    {
        int bars = now.Lines.Count == 0 ? throw new TextMistake("The section has no notes.", file, now.Row) : now.Lines.Values.Max(static l => l.Bars.Count);
        double bar = beats * 60.0 / now.Tempo;
        var chords = now.Lines.TryGetValue("chords", out var written) ? Places(written, bars).ConvertAll(c => (c.At, Chord: Understand(c, Chord.Read))) : [];
        foreach (var (name, line) in now.Lines)
        {
            // A line of 2 bars goes four times into 8; one of 3 would break off in the middle.
            if (bars % line.Bars.Count != 0) throw new TextMistake($"{name} has {line.Bars.Count} bars, which doesn't go into the section's {bars}.", file, line.Row);
            if (name == "chords") continue;
            foreach (var place in Places(line, bars))
                foreach (var held in WithHarmony(place, chords))
                {
                    // Chords lie in order of time, so the last one begun is the one that sounds.
                    // Before the first there is none, and the chord is null.
                    var chord = chords.FindLast(c => c.At <= held.At + Hair).Chord;
                    parts[name].Notes.AddRange(Understand(held, text => Play(text, held, parts[name], line, chord, bar)));
                }
        }
        // Only after the last line, since all lines of a section start from the same second.
        tune!.Seconds += bars * bar;
    }

    /// <summary>A tone of the chord that is held while the harmony changes moves with it.</summary>
    static IEnumerable<Place> WithHarmony(Place place, List<(double At, Chord)> chords)
    {
        double at = place.At, end = place.At + place.Length;
        if ("*0123456789".Contains(place.Text[0]))
            foreach (var (change, _) in chords)
            {
                // A "1" held for a bar whose chord changes halfway becomes two notes of half a
                // bar. A change within a hair of either end cuts nothing, or a sliver would sound.
                if (change < at + Hair || change > end - Hair) continue;
                yield return place with { At = at, Length = change - at };
                at = change;
            }
        yield return place with { At = at, Length = end - at };
    }

    /// <summary>All that a line plays in its section, with times in bars; what is held on is one.</summary>
    static List<Place> Places(Line line, int bars)
    {
        var places = new List<Place>();
        for (int i = 0; i < bars; i++)
            foreach (var place in line.Bars[i % line.Bars.Count])
            {
                // Holds across bar lines too, but not into the next section. With nothing before
                // it, "_" is dropped and leaves silence.
                if (place.Text == "_" && places.Count > 0) places[^1] = places[^1] with { Length = places[^1].Length + place.Length };
                else if (place.Text != "_") places.Add(place with { At = i + place.At });
            }
        return places;
    }

    T Understand<T>(Place place, Func<string, T> read)
    {
        // Catches only what fails before read returns, so Play must hand back a filled list, not a
        // lazy sequence.
        try { return read(place.Text); }
        catch (FormatException e) { throw new TextMistake(e.Message, file, place.Row, place.Column); }
    }

    List<Note> Play(string text, Place place, Part part, Line line, Chord? chord, double bar)
    {
        var notes = new List<Note>();
        if (text == ".") return notes;
        float force = Accent(place.At) * line.Loud;
        double at = tune!.Seconds + Swung(place.At) * bar, length = place.Length * bar;
        // "!" comes off before "'", so a note with both is written a5'!.
        if (text.EndsWith('!')) { force = MathF.Min(1, force * 1.25f); text = text[..^1]; }
        if (text.EndsWith('\'')) { length *= 0.45; text = text[..^1]; }

        if (text.IndexOf('/') is > 0 and var cut)
        {
            const float Quick = 0.065f;
            notes.Add(new Note(at, Quick, Pitch.Read(text.AsSpan(0, cut)) + line.Shift, force * 0.7f));
            at += Quick;
            text = text[(cut + 1)..];
        }
        // Drums ignore the line's shift, and X its loudness too.
        if (text is "x" or "X" or "o") notes.Add(new Note(at, (float)length, part.From, text == "X" ? 1 : text == "o" ? force * 0.45f : force));
        else foreach (int pitch in PitchesOf(text, part, chord)) notes.Add(new Note(at + notes.Count * part.Instrument.Strum, (float)length, pitch + line.Shift, force));
        return notes;
    }

    static IEnumerable<int> PitchesOf(string text, Part part, Chord? chord)
    {
        if (char.IsLetter(text[0])) return text.Split('+').Select(static t => Pitch.Read(t));
        if (chord is null) throw new FormatException($"\"{text}\" needs a chord, and the section has none here.");
        if (text == "*") return chord.Voices(part.From);
        // Over G from d3, "1" is the root g3, but "*1" the lowest voice, d3.
        return text.Split('+').Select(t => int.TryParse(t.TrimStart('*'), out int n) ? t[0] == '*' && n > 0 ? chord.Voice(n, part.From) : chord.Degree(n, part.From)
            : throw new FormatException($"\"{t}\" is neither a note nor a tone of the chord."));
    }

    /// <summary>The first beat of a bar weighs most, what falls between beats least.</summary>
    float Accent(double at)
    {
        double beat = at % 1 * beats;
        bool onBeat = Math.Abs(beat - Math.Round(beat)) < 0.01;
        return !onBeat ? 0.68f : Math.Round(beat) % beats == 0 ? 0.85f : beats == 4 && Math.Round(beat) == 2 ? 0.79f : 0.75f;
    }

    /// <summary>The second half of a beat comes later when the tune swings.</summary>
    double Swung(double at)
    {
        double beat = at * beats, whole = Math.Floor(beat + Hair), part = Math.Max(0, beat - whole);
        // With swing 0.6, half a beat becomes 0.6 and three quarters 0.8; whole beats stay.
        return (whole + (part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing))) / beats;
    }
}
