using Mossbell.Engine;

namespace Mossbell.Sounds;

/// <summary>
/// Reads a sheet of sound effects. Each is a handful of layers, and each layer some notes of an instrument:
/// <code>
/// Interface loudness=-26 room=0.1
///   Ok   | marimba play="a5 d6" every=0.07 | woodblock play=d7 level=-12
///   Coin loudness=-24 | glockenspiel play="b6 e7" every=0.06
///   Rain loop=3 | sweep play=e6 bend=5 seconds=0.03 times=60 every=0.05 stray=0.04 detune=9
/// </code>
/// A layer begins "at" a time and plays a note "every" so many seconds, held for "hold"; "times" repeats them all,
/// "stray" shifts each by chance and "detune" moves its pitch. "loop" is the length of a sound that goes on for ever.
/// "sweep" and "gust" are instruments that one tunes by their own settings.
/// </summary>
public static class EffectText
{
    public static Tune Read(TemplateNode effect, TemplateNode sheet)
    {
        float loop = Number(effect, "loop", 0);
        var tune = new Tune
        {
            Loops = loop > 0, Seconds = loop, Loudness = Number(effect, "loudness", Number(sheet, "loudness", -22)),
            Room = Number(effect, "room", Number(sheet, "room", 0.1f)), Size = Number(effect, "size", Number(sheet, "size", 0.4f)),
        };
        if (effect.Components.Count == 0) throw new TextMistake($"{effect.Name} has no layers.", effect.File, effect.Row);
        foreach (var layer in effect.Components) tune.Parts.Add(ReadLayer(layer, effect.File, tune));
        return tune;
    }

    static float Number(TemplateNode node, string key, float otherwise) => node.Value(key) is { } text ? Values.Number(text) : otherwise;

    static Part ReadLayer(TemplateComponent layer, string file, Tune tune)
    {
        var s = new Settings(layer.Settings, file, layer.Row);
        var instrument = layer.Type switch
        {
            "sweep" => new Sweep
            {
                Bend = s.Number("bend", 0), Fast = !s.Flag("slow", false), Rise = s.Number("rise", 0.003f), Seconds = s.Number("seconds", 0.15f),
                Dark = s.Number("dark", 3), Wobble = s.Number("wobble", 0), WobbleRate = s.Number("wobblerate", 12),
            },
            "gust" => new Gust
            {
                Begin = s.Number("begin", 800), End = s.Number("end", 800), Narrow = s.Number("narrow", 1), Rise = s.Number("rise", 0.05f),
                Seconds = s.Number("seconds", 0.3f), Flutter = s.Number("flutter", 0), FlutterRate = s.Number("flutterrate", 9),
            },
            _ => Instruments.Find(layer.Type) ?? throw new TextMistake($"Nobody plays the \"{layer.Type}\".", file, layer.Row, layer.Column),
        };
        var part = new Part(layer.Type, instrument) { Level = s.Number("level", 0), Pan = s.Number("pan", 0), From = instrument.From };

        double at = s.Number("at", 0), every = s.Number("every", 0.08f);
        float hold = s.Number("hold", (float)every), force = s.Number("force", 0.8f), stray = s.Number("stray", 0), detune = s.Number("detune", 0);
        int times = (int)s.Number("times", 1);
        var notes = s.Read("play", [[part.From]], static text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Tones).ToArray());
        s.End();
        var chance = new Noise((uint)(layer.Row * 31 + layer.Column));
        for (int i = 0; i < times * notes.Length; i++, at += every)
            foreach (int tone in notes[i % notes.Length])
                part.Notes.Add(new Note(Math.Max(0, at + stray * chance.Next()), hold, tone + detune * chance.Next(), force));
        if (!tune.Loops) tune.Seconds = Math.Max(tune.Seconds, at - every + hold);
        return part;
    }

    /// <summary>"." is a rest, "a5+d6" sounds together.</summary>
    static int[] Tones(string text) => text == "." ? [] : [.. text.Split('+').Select(static t => Pitch.Read(t))];
}
