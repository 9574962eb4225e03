using Mossbell.Engine;

namespace Mossbell.Sounds;

/// <summary>
/// Reads a tune as one writes it down.
/// <code>
/// tune tempo=96 beats=3 room=0.3
/// part tree bells level=-3 pan=-0.3
/// part harp harp level=-6 from=d3
///
/// section A
/// chords | D         | G/B     |
/// tree   | a5 f#5 e5 | b4 _ _  |
/// harp   | 1 5 8 10 8 5        |
///
/// section A2 like=A
/// harp   | 1 [5 8] 10          |
///
/// play A A2
/// </code>
/// What stands between two bars shares the bar evenly; "[ ]" shares one of its places again. "_" holds the note on,
/// "." is a rest, "%" repeats the bar before. Notes are written a5, together a5+f#5, with a quick one before e5/a5;
/// "!" after one is strong, "'" is short. Numbers play the chord: 1, 3, 5, 8 are its degrees, 0 its bass note, "*" all
/// voices close together, "*2" the second of them. Drums take x, X for a strong stroke, o for a light one.
/// A line shorter than its section is repeated; lines of the same part go on where the last one ended.
/// "flute = tree -12" plays what the tree plays, an octave lower; "harp -" is silent. A number after the name is how loud the line is.
/// </summary>
public sealed partial class TuneText
{
    readonly record struct Place(string Text, double At, double Length, int Row, int Column);

    sealed record Word(string Text, int Column, List<Word> Inner);

    sealed class Line { public List<List<Place>> Bars { get; } = []; public float Loud { get; init; } = 1; public int Shift { get; init; } public int Row { get; init; } }

    sealed class Section(int row)
    {
        public int Row { get; } = row;
        public Dictionary<string, Line> Lines { get; init; } = [];
        public HashSet<string> Own { get; } = [];
        public float Tempo { get; init; }
    }

    readonly string file;
    readonly Dictionary<string, Section> sections = [];
    readonly List<Section> order = [];
    readonly Dictionary<string, Part> parts = [];
    Tune? tune;
    Section? section;
    float tempo = 100, swing = 0.5f;
    int beats = 4;

    TuneText(string file) => this.file = file;

    /// <exception cref="TextMistake">With the place of the first mistake.</exception>
    public static Tune Read(string text, string file)
    {
        var reader = new TuneText(file);
        int row = 0;
        foreach (var line in text.EnumerateLines())
        {
            row++;
            if (line.IsWhiteSpace() || line.TrimStart()[0] == '#') continue;
            reader.ReadLine(line.ToString(), row);
        }
        return reader.Perform();
    }

    void ReadLine(string line, int row)
    {
        var words = new Words(line, 0, file, row);
        string first = words.Next();
        switch (first)
        {
            case "tune": ReadTune(words); break;
            case "part": ReadPart(words); break;
            case "section": ReadSection(words); break;
            case "play":
                while (!words.AtEnd)
                {
                    string name = words.Next();
                    order.Add(sections.GetValueOrDefault(name) ?? throw words.Mistake($"There is no section \"{name}\"."));
                }
                break;
            default: ReadNotes(first, words, line, row); break;
        }
    }

    void ReadTune(Words words)
    {
        var s = new Settings(words);
        tempo = s.Number("tempo", 100);
        beats = (int)s.Number("beats", 4);
        swing = s.Number("swing", 0.5f);
        tune = new Tune { Loops = s.Flag("loop", true), Room = s.Number("room", 0.3f), Size = s.Number("size", 1), Loudness = s.Number("loudness", -20) };
        s.End();
    }

    void ReadPart(Words words)
    {
        string name = words.Next(), kind = words.Next();
        var instrument = Instruments.Find(kind) ?? throw words.Mistake($"Nobody plays the \"{kind}\".");
        var s = new Settings(words);
        parts[name] = new Part(name, instrument) { Level = s.Number("level", 0), Pan = s.Number("pan", 0), From = s.Read("from", instrument.From, static t => Pitch.Read(t)) };
        s.End();
    }

    void ReadSection(Words words)
    {
        string name = words.Next();
        var s = new Settings(words);
        var before = s.Read("like", null, Named);
        sections[name] = section = new Section(words.Row) { Lines = before is null ? [] : new(before.Lines), Tempo = s.Number("tempo", before?.Tempo ?? tempo) };
        s.End();
    }

    Section? Named(string name) => sections.TryGetValue(name, out var found) ? found : throw new FormatException($"There is no section \"{name}\" above.");

    void ReadNotes(string name, Words words, string line, int row)
    {
        if (section is null) throw words.Mistake($"\"{name}\" stands before the first section.");
        if (name != "chords" && !parts.ContainsKey(name)) throw words.Mistake($"No part is called \"{name}\".");
        float loud = 1;
        if (!words.AtBar && !words.AtEnd)
        {
            string word = words.Next();
            if (word == "-") { section.Lines.Remove(name); return; }
            if (word == "=") { Copy(name, words); return; }
            loud = Number(word, words);
        }
        // The first line of a part in a section replaces what the section took over; the next ones go on.
        if (section.Own.Add(name)) section.Lines[name] = new Line { Loud = loud, Row = row };
        var bars = section.Lines[name].Bars;
        int from = line.IndexOf('|') + 1;
        if (from == 0) throw words.Mistake("The notes begin after a \"|\".");
        while (from < line.Length)
        {
            int to = line.IndexOf('|', from);
            if (to < 0) to = line.Length;
            if (!string.IsNullOrWhiteSpace(line[from..to])) ReadBar(line, from, to, row, bars);
            from = to + 1;
        }
    }

    void Copy(string name, Words words)
    {
        string other = words.Next();
        if (!section!.Lines.TryGetValue(other, out var line)) throw words.Mistake($"\"{other}\" has no notes in this section yet.");
        var copy = new Line { Loud = line.Loud, Shift = line.Shift + (words.AtEnd ? 0 : (int)Number(words.Next(), words)), Row = words.Row };
        copy.Bars.AddRange(line.Bars);
        section.Lines[name] = copy;
        section.Own.Add(name);
    }

    static float Number(string text, Words words)
    {
        try { return Values.Number(text); }
        catch (FormatException e) { throw words.Mistake(e.Message); }
    }

    void ReadBar(string line, int from, int to, int row, List<List<Place>> bars)
    {
        if (line[from..to].Trim() == "%")
        {
            if (bars.Count == 0) throw new TextMistake("There is no bar before to repeat.", file, row, from + 1);
            bars.Add(bars[^1]);
            return;
        }
        int at = from;
        var bar = new List<Place>();
        Spread(ReadGroup(null), 0, 1);
        bars.Add(bar);

        // Up to the "]" of the "[" at a column, or to the end of the bar.
        List<Word> ReadGroup(int? open)
        {
            var words = new List<Word>();
            while (true)
            {
                while (at < to && line[at] == ' ') at++;
                if (at == to && open is null || at < to && line[at] == ']' && open is not null) { at++; return words; }
                int word = at;
                if (at == to) throw new TextMistake("A \"[\" is never closed.", file, row, open!.Value);
                if (line[at] == ']') throw new TextMistake("A \"]\" has no \"[\" before it.", file, row, at + 1);
                if (line[at] == '[') { at++; words.Add(new Word("[", word + 1, ReadGroup(word + 1))); continue; }
                while (at < to && line[at] is not (' ' or '[' or ']')) at++;
                words.Add(new Word(line[word..at], word + 1, []));
            }
        }

        void Spread(List<Word> words, double start, double length)
        {
            double each = length / words.Count;
            foreach (var word in words)
            {
                if (word.Inner.Count > 0) Spread(word.Inner, start, each);
                else bar.Add(new Place(word.Text, start, each, row, word.Column));
                start += each;
            }
        }
    }
}
