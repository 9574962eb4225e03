/*
 * Turns the written motions into clips with tracks of keys. Read has ReadAll join continued lines
 * into statements, and ReadClip splits each into a head and its motions. A Motion sorts its words
 * in the constructor, and Tracks then makes keys from the verb, repeats them and hands them out to
 * the targets. Times in the finished keys are seconds from the clip's beginning. Text that can't
 * be understood ends in an exception, and ClipSet.TryParse turns a FormatException into an empty
 * set.
 */
using System.Globalization;

namespace Mossbell.Engine;

/// <summary>
/// Motions in a line each:
/// <code>
/// walk 0.8 loop: swing LegL x 30, swing LegR x -30, bob Body 0.05
/// Open 0.4 then Idle: show Panel, pop Panel, fade Panel for 0.2
/// </code>
/// After the name come the length in seconds, "loop" or "hold", and "then" with the next state. A motion is a verb,
/// its target ("." is the object itself), numbers, and if need be "at" its beginning and "for" its length in seconds.
/// A line that ends with a comma goes on in the next one.
/// "LegL+LegR" moves both; "Arm*" moves ArmL, and ArmR as its mirror image. "times 3" does the motion three times over.
/// "tint Lamp sun" colours a thing, "flow Water x 1" lets its texture run.
/// "lean" and "reach" go somewhere, stay and come back; "shake" swings out and ends at rest; "wink" closes and opens.
/// What the clip "rest" says holds in all others of the set, unless they move the same thing themselves.
/// </summary>
static class ClipText
{
    public static IEnumerable<Clip> Read(string text)
    {
        // ReadAll is lazy; the list makes it run to the end here, so mistakes surface in this
        // call.
        var clips = ReadAll(text).ToList();
        if (clips.Find(static c => c.Name == "rest") is not { } rest) return clips;
        clips.Remove(rest);
        // A track of "rest" gives way only to one with the same target, kind, axis and name:
        // "swing ArmL x 30" replaces "pose ArmL x 10", but not "pose ArmL z 10". The added tracks
        // keep their own key times, and Track.At holds the last value after those.
        return clips.ConvertAll(clip => clip with { Tracks = [.. clip.Tracks, .. rest.Tracks.Where(r => !Array.Exists(clip.Tracks, t => t.Target == r.Target && t.Kind == r.Kind && t.Axis == r.Axis && t.Name == r.Name))] });
    }

    static IEnumerable<Clip> ReadAll(string text)
    {
        string open = "";
        // Lines count from 0, and first is where the statement began, so a mistake in a continued
        // one is reported there.
        int number = -1, first = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Trim();
            // Blank lines and remarks are skipped even amid a continued statement, without ending
            // it.
            if (line.Length == 0 || line[0] == '#') continue;
            if (open.Length == 0) first = number;
            open += open.Length > 0 ? " " + line : line;
            if (line[^1] == ',') continue;
            yield return LineMistake.In(first, () => ReadClip(open));
            open = "";
        }
        if (open.Length > 0) throw new LineMistake($"\"{open}\" ends with a comma, but nothing follows.", first);
    }

    static Clip ReadClip(string line)
    {
        int colon = line.IndexOf(':');
        // Without a colon the whole line is the head, and the clip has a length but no tracks.
        var head = (colon < 0 ? line : line[..colon]).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float length = 1;
        var wrap = WrapMode.Once;
        string? then = null;
        // The words may come in any order. What is none of the known ones must be a number, so a
        // misspelt "lop" throws, and so does a "then" with nothing after it.
        for (int i = 1; i < head.Length; i++)
        {
            if (head[i] == "loop") wrap = WrapMode.Loop;
            else if (head[i] == "hold") wrap = WrapMode.Hold;
            else if (head[i] == "then" && i + 1 < head.Length) then = head[++i];
            else length = Number(head[i]);
        }
        // Animator and ClipPlayer divide by the length and take remainders of it.
        if (length <= 0) throw new FormatException($"{head[0]}: the length must be above 0.");
        var tracks = new List<Track>();
        if (colon >= 0)
            foreach (var motion in line[(colon + 1)..].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                tracks.AddRange(new Motion(motion, length).Tracks());
        return new(head[0], length, wrap, then, [.. tracks]);
    }

    /// <summary>
    /// The invariant culture reads "0.5" alike on systems that write a decimal comma.
    /// </summary>
    static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float n) ? n : throw new FormatException($"\"{text}\" is no number.");

    /// <summary>One verb with its words.</summary>
    sealed class Motion
    {
        readonly string text, verb, target;
        readonly List<float> numbers = [];
        readonly List<string> words = [];
        /// <summary>
        /// In seconds. Once the constructor is done, length is that of a single round, not of all
        /// the times together.
        /// </summary>
        readonly float start, length, clip;
        readonly bool hasLength;
        readonly int times = 1;

        public Motion(string text, float clipLength)
        {
            this.text = text;
            clip = clipLength;
            var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (parts.Length < 2) throw new FormatException($"\"{text}\" needs a target.");
            (verb, target) = (parts[0], parts[1]);
            float? given = null;
            for (int i = 2; i < parts.Length; i++)
            {
                // Takes the next word along, so that seconds don't end up among the plain numbers,
                // which are amounts.
                if (parts[i] is "at" or "for" && i + 1 < parts.Length)
                {
                    float seconds = Number(parts[i + 1]);
                    if (parts[i] == "at") start = seconds; else given = seconds;
                    i++;
                }
                else if (parts[i] == "times" && i + 1 < parts.Length) times = Math.Max(1, (int)Number(parts[++i]));
                else if (float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out float n)) numbers.Add(n);
                else words.Add(parts[i]);
            }
            // Without "for", a wink takes 0.18 seconds a time, an entrance or exit at most 0.35,
            // and the rest run to the clip's end. "pop Panel at 0.3" in a clip of 0.4 gets 0.1.
            length = given ?? (verb == "wink" ? 0.18f * times : IsEntrance ? MathF.Min(0.35f, clip - start) : clip - start);
            if (length <= 0) throw new FormatException($"\"{text}\" begins after the clip has ended.");
            hasLength = given is not null;
            // "for 0.6 times 3" makes three rounds of 0.2 each.
            length /= times;
        }

        bool IsEntrance => verb is "pop" or "unpop" or "fade" or "unfade" or "slide" or "unslide" or "drop";
        /// <summary>
        /// "slide Panel 0 50" gives 0 at place 0 and 50 at place 1; a number left out falls back to
        /// the verb's own.
        /// </summary>
        float Amount(float otherwise, int at = 0) => at < numbers.Count ? numbers[at] : otherwise;
        int Axis(int otherwise) => words.Contains("x") ? 0 : words.Contains("y") ? 1 : words.Contains("z") ? 2 : otherwise;

        public IEnumerable<Track> Tracks()
        {
            // These name further targets as separate words, as in "show Panel Lamp", and take no
            // part in repeating or mirroring.
            if (verb is "show" or "hide") return Everything(verb == "show" ? 1 : 0);
            // Made into a list once, as each target below goes through it again.
            var own = times == 1 ? [.. Own()] : Own().Select(Repeat).ToList();
            return target.Split('+').SelectMany(name => name[^1] != '*' ? own.Select(t => t with { Target = name })
                : own.Select(t => t with { Target = name[..^1] + "L" }).Concat(own.Select(t => Mirror(t) with { Target = name[..^1] + "R" })));
        }

        /// <summary>
        /// Later rounds leave out their first key, which would fall on the same moment as the last
        /// key of the round before. A swing of four keys, three times over, has 4 + 3 + 3 = 10.
        /// Each round thus sets out from the value where the previous one ended.
        /// </summary>
        Track Repeat(Track track) => track with
        {
            Keys = [.. track.Keys, .. Enumerable.Range(1, times - 1).SelectMany(i => track.Keys.Skip(1).Select(k => k with { Time = k.Time + i * length }))],
        };

        /// <summary>
        /// A mirror across x turns round turns about y and z and moves along x. All else stays, so
        /// both arms turn the same way about x.
        /// </summary>
        static Track Mirror(Track track) => track is { Kind: TrackKind.Turn, Axis: > 0 } or { Kind: TrackKind.Move, Axis: 0 }
            ? track with { Keys = Array.ConvertAll(track.Keys, static k => k with { Value = -k.Value }) } : track;

        IEnumerable<Track> Own()
        {
            switch (verb)
            {
                // Entrances and exits
                case "fade": return [Make(TrackKind.Alpha, 0, (0, 0), (1, 1))];
                case "unfade": return [Make(TrackKind.Alpha, 0, (0, 1), (1, 0))];
                // Back overshoots: from 0 the scale is near 1.09 at half time and then settles at
                // 1.
                case "pop": return Even(Ease.Back, (0, Amount(0)), (1, 1));
                case "unpop": return Even(Ease.In, (0, 1), (1, Amount(0)));
                // The numbers are where it comes from, and it ends at 0, its own place; "unslide"
                // runs the other way.
                case "slide": return [Make(TrackKind.Move, 0, Ease.Out, (0, Amount(0)), (1, 0)), Make(TrackKind.Move, 1, Ease.Out, (0, Amount(0, 1)), (1, 0))];
                case "unslide": return [Make(TrackKind.Move, 0, Ease.In, (0, 0), (1, Amount(0))), Make(TrackKind.Move, 1, Ease.In, (0, 0), (1, Amount(0, 1)))];
                case "drop": return [Make(TrackKind.Move, 1, Ease.Bounce, (0, Amount(200)), (1, 0))];
                // Rhythms and gestures: they end where they began
                case "swing": return [Wave(TrackKind.Turn, Axis(2), Amount(20))];
                case "sway": return [Wave(TrackKind.Move, Axis(0), Amount(4))];
                // Rises twice within its length and never to the other side, as a body does with
                // two steps.
                case "bob": return [Make(TrackKind.Move, Axis(1), Ease.Smooth, (0, 0), (0.25f, Amount(0.05f)), (0.5f, 0), (0.75f, Amount(0.05f)), (1, 0))];
                case "hop": return [Hop()];
                case "shake": return [Make(TrackKind.Turn, Axis(1), Ease.Smooth, (0, 0), (0.25f, Amount(20)), (0.75f, -Amount(20)), (1, 0))];
                // The two middle keys are equal, which makes the stay between a quarter and three
                // quarters of the time.
                case "lean": return [Make(TrackKind.Turn, Axis(0), Ease.Smooth, (0, 0), (0.25f, Amount(20)), (0.75f, Amount(20)), (1, 0))];
                case "reach": return [Make(TrackKind.Move, Axis(1), Ease.Smooth, (0, 0), (0.25f, Amount(0.1f)), (0.75f, Amount(0.1f)), (1, 0))];
                // At 0.18 seconds it closes in 0.072, stays shut for 0.018 and opens in 0.09.
                case "wink": return [Make(TrackKind.Scale, 1, Ease.Smooth, (0, 1), (0.4f, 0.08f), (0.5f, 0.08f), (1, 1))];
                case "pulse": return Even(Ease.Smooth, (0, 1), (0.5f, 1 + Amount(0.06f)), (1, 1));
                case "blink": return [Make(TrackKind.Alpha, 0, Ease.Smooth, (0, 1), (0.5f, Amount(0.25f)), (1, 1))];
                // An amount of 0.1 brings the height to 0.9 and both widths to 1.05, so the volume
                // stays nearly the same.
                case "squash": return
                [
                    Make(TrackKind.Scale, 1, Ease.Smooth, (0, 1), (0.5f, 1 - Amount(0.1f)), (1, 1)),
                    Make(TrackKind.Scale, 0, Ease.Smooth, (0, 1), (0.5f, 1 + Amount(0.1f) / 2), (1, 1)),
                    Make(TrackKind.Scale, 2, Ease.Smooth, (0, 1), (0.5f, 1 + Amount(0.1f) / 2), (1, 1)),
                ];
                // Poses and turns
                case "spin": return [Make(TrackKind.Turn, Axis(1), Ease.Linear, (0, 0), (1, Amount(360)))];
                case "tilt": return [Make(TrackKind.Turn, Axis(0), Ease.Smooth, (0, 0), (1, Amount(20)))];
                // Both keys are equal and Track.At holds the first value before its time, so the
                // pose stands through the whole clip, whatever "at" says.
                case "pose": return [Make(TrackKind.Turn, Axis(0), Ease.Step, (0, Amount(20)), (1, Amount(20)))];
                case "move": return [Make(TrackKind.Move, Axis(1), Ease.Smooth, (0, 0), (1, Amount(1)))];
                case "flow": return [Make(TrackKind.Offset, Axis(0), Ease.Linear, (0, 0), (1, Amount(1)))];
                case "tint": return Tint();
                case "grow": return Even(Ease.Smooth, (0, 1), (1, Amount(1.2f)));
                case "keys": return [Keys()];
                default: throw new FormatException($"\"{verb}\" is no motion.");
            }
        }

        /// <summary>For good, or "for" a while.</summary>
        IEnumerable<Track> Everything(float active)
        {
            // Step keeps the old value until a key's moment. "show Panel at 0.2 for 0.1" gives 0
            // from the start, 1 at 0.2 and 0 again at 0.3; without "at" it is on from the start,
            // and without "for" it stays on.
            var keys = new List<TrackKey> { new(0, start > 0 ? 1 - active : active, Ease.Step) };
            if (start > 0) keys.Add(new(start, active, Ease.Step));
            if (hasLength) keys.Add(new(start + length, 1 - active, Ease.Step));
            foreach (var name in (string[])[target, .. words]) yield return new(name, TrackKind.Active, 0, null, [.. keys]);
        }

        /// <summary>Up ever slower, down ever faster.</summary>
        Track Hop() => new(target, TrackKind.Move, 1, null,
            [new(start, 0, Ease.Linear), new(start + length / 2, Amount(0.4f), Ease.Out), new(start + length, 0, Ease.In)]);

        /// <summary>"tint Leaves #ffd080": towards a colour, which is laid over the thing's own.</summary>
        Track[] Tint()
        {
            var color = words.Count == 1 ? Color.Parse(words[0]) : throw new FormatException($"\"{text}\" needs a colour.");
            // Begins at 1 in each channel, which leaves the thing's own colour as it is.
            return [Make(TrackKind.Tint, 0, Ease.Smooth, (0, 1), (1, color.R)), Make(TrackKind.Tint, 1, Ease.Smooth, (0, 1), (1, color.G)), Make(TrackKind.Tint, 2, Ease.Smooth, (0, 1), (1, color.B))];
        }

        Track[] Even(Ease ease, params (float, float)[] keys) =>
            [Make(TrackKind.Scale, 0, ease, keys), Make(TrackKind.Scale, 1, ease, keys), Make(TrackKind.Scale, 2, ease, keys)];

        /// <summary>To one side, to the other and back, with the same speed each time it passes the middle.</summary>
        Track Wave(TrackKind kind, int axis, float amount) => new(target, kind, axis, null,
            [new(start, 0, Ease.Linear), new(start + length / 4, amount, Ease.Out), new(start + length * 3 / 4, -amount, Ease.Smooth), new(start + length, 0, Ease.In)]);

        /// <summary>
        /// For fades, which ease out. "fade Panel at 0.1 for 0.2" has its keys at 0.1 and 0.3
        /// seconds.
        /// </summary>
        Track Make(TrackKind kind, int axis, params (float, float)[] keys) => Make(kind, axis, Ease.Out, keys);

        /// <summary>Keys at fractions of the motion's time.</summary>
        Track Make(TrackKind kind, int axis, Ease ease, params (float Part, float Value)[] keys) =>
            new(target, kind, axis, null, Array.ConvertAll(keys, k => new TrackKey(start + k.Part * length, k.Value, ease)));

        /// <summary>"keys Arm turn-x 0=0 0.5=30 1=0": seconds and values.</summary>
        Track Keys()
        {
            var keys = new List<TrackKey>();
            string? property = null;
            // An ease named among the words holds for the keys after it, until another is named.
            var ease = Ease.Smooth;
            foreach (var word in words)
            {
                int equals = word.IndexOf('=');
                // Pairs such as "0.5=30" are no numbers to the constructor and so arrive among the
                // words. Their times count from "at" and aren't scaled by the length. They must be
                // written in rising order, since Track.At searches forward.
                if (equals > 0) keys.Add(new(start + Number(word[..equals]), Number(word[(equals + 1)..]), ease));
                else if (Enum.TryParse<Ease>(word, true, out var given)) ease = given;
                else property = word;
            }
            if (property is null || keys.Count == 0) throw new FormatException($"\"{text}\" needs a property and keys.");
            // A leading underscore marks a material parameter, which keeps its name as written and
            // has no axis.
            if (property[0] == '_') return new(target, TrackKind.Parameter, 0, property, [.. keys]);
            // "turn-x" becomes turn and 0, and "alpha" alone gets axis 0. A letter such as "w"
            // gives -1, which the next line refuses.
            var (kind, axis) = property.Split('-') is [var name, var letter] ? (name, "xyz".IndexOf(letter, StringComparison.Ordinal)) : (property, 0);
            if (!Enum.TryParse<TrackKind>(kind, true, out var found) || axis < 0) throw new FormatException($"\"{property}\" can't be moved.");
            return new(target, found, axis, null, [.. keys]);
        }
    }
}
