using System.Numerics;
using System.Text;

namespace Mossbell.Engine;

/// <summary>A mistake in a text that somebody wrote, with its place.</summary>
public sealed class TextMistake(string message, string file, int row, int column = 1) : Exception($"{file}({row},{column}): {message}")
{
    public string File { get; } = file;
    public int Row { get; } = row;
    public int Column { get; } = column;
    public string Bare { get; } = message;
}

public readonly record struct Setting(string Key, string Value, string File, int Row, int Column)
{
    public TextMistake Mistake(string message) => new(message, File, Row, Column);
}

/// <summary>One component of a template: its type's name, its settings and the lines that begin with ">".</summary>
public sealed record TemplateComponent(string Type, string File, int Row, int Column)
{
    public List<Setting> Settings { get; init; } = [];
    public StringBuilder Body { get; init; } = new();
    /// <summary>The place of the first of those lines; gaps between them are kept, so that each line tells its row.</summary>
    public (string File, int Row) BodyPlace { get; private set; }

    public TextMistake Mistake(string message) => new(message, File, Row, Column);

    public void AddLine(ReadOnlySpan<char> line, string file, int row)
    {
        if (Body.Length == 0) BodyPlace = (file, row);
        else for (int gap = row - BodyPlace.Row - Lines; gap > 0; gap--) Body.Append('\n');
        Body.Append(line).Append('\n');
    }

    int Lines { get { int lines = 0; foreach (var chunk in Body.GetChunks()) lines += chunk.Span.Count('\n'); return lines; } }

    public void TakeBody(TemplateComponent other)
    {
        Body.Clear().Append(other.Body);
        BodyPlace = other.BodyPlace;
    }

    public TemplateComponent Copy() => this with { Settings = [.. Settings], Body = new StringBuilder(Body.ToString()) };
}

/// <summary>
/// The tree that a template's text describes.
/// <code>
/// UI_Title stretch
///   Controller stretch | animator
///     > state Loop loop 4, pulse Text_Start
///     Text_Start bottom=60 size=480x40 | text size=26 color=white
///     Button_OK use=Pieces/Button top=20
///       Text_Button | text value="OK"
/// </code>
/// Indentation shows what is below what. After the name come the object's own settings, then its components,
/// each after a "|"; a line that begins with "|" adds components to the object above it. "use" takes another
/// template as it is, and the lines below change its children by their names. "Star_{1..3}" is three objects, and "step=1.7,0,0"
/// puts each so far from the last.
/// "$label=OK" gives a name a value for everything below, where "$label" then stands for it: so a piece leaves open
/// what its users decide. Lines that begin with "*" are lumps of clay, for the sculptor of the content builder.
/// </summary>
public sealed record TemplateNode(string Name, string File, int Row)
{
    public List<Setting> Settings { get; init; } = [];
    public List<TemplateComponent> Components { get; init; } = [];
    public List<TemplateComponent> Clay { get; init; } = [];
    public List<TemplateNode> Children { get; init; } = [];

    public string? Value(string key)
    {
        foreach (var setting in Settings) if (setting.Key == key) return setting.Value;
        return null;
    }

    TemplateNode Copy(string name) => this with
    {
        Name = name,
        Settings = [.. Settings],
        Components = Components.ConvertAll(static c => c.Copy()),
        Clay = Clay.ConvertAll(static c => c.Copy()),
        Children = Children.ConvertAll(static c => c.Copy(c.Name)),
    };

    // ---- reading ----

    /// <exception cref="TextMistake">With the place of the first mistake.</exception>
    public static TemplateNode Parse(string text, string file)
    {
        TemplateNode? root = null;
        var open = new List<(int Indent, TemplateNode Node)>();
        int row = 0;
        foreach (var line in text.EnumerateLines())
        {
            row++;
            var content = line.TrimStart();
            int indent = line.Length - content.Length;
            if (content.IsEmpty || content[0] == '#') continue;
            if (line[..indent].Contains('\t')) throw new TextMistake("Indent with blanks, not with tabs.", file, row);

            if (content[0] is '>' or '|' or '*')
            {
                // It belongs to the object that it is indented under, also after that object's children.
                while (content[0] != '>' && open.Count > 1 && open[^1].Indent >= indent) open.RemoveAt(open.Count - 1);
                if (open.Count == 0) throw new TextMistake($"\"{content[0]}\" needs an object above it.", file, row, indent + 1);
                var above = open[^1].Node;
                if (content[0] == '|') ReadComponents(above, new Words(line.ToString(), indent, file, row));
                else if (content[0] == '*') above.Clay.Add(ReadComponent(new Words(line.ToString(), indent + 1, file, row)));
                else if (above.Components.Count == 0) throw new TextMistake("\">\" needs a component above it.", file, row, indent + 1);
                else above.Components[^1].AddLine(content[1..].Trim(), file, row);
                continue;
            }

            while (open.Count > 0 && open[^1].Indent >= indent) open.RemoveAt(open.Count - 1);
            var node = ReadObject(new Words(line.ToString(), indent, file, row));
            if (open.Count > 0) open[^1].Node.Children.Add(node);
            else if (root is null) root = node;
            else throw new TextMistake("A template has one object at its top.", file, row, indent + 1);
            open.Add((indent, node));
        }
        if (root is null) throw new TextMistake("The template is empty.", file, 1);
        return root.Expand();
    }

    static TemplateNode ReadObject(Words words)
    {
        var node = new TemplateNode(words.Next(), words.File, words.Row);
        while (!words.AtEnd && !words.AtBar) node.Settings.Add(words.NextSetting());
        ReadComponents(node, words);
        return node;
    }

    static void ReadComponents(TemplateNode node, Words words)
    {
        while (words.AtBar)
        {
            words.SkipBar();
            node.Components.Add(ReadComponent(words));
        }
    }

    static TemplateComponent ReadComponent(Words words)
    {
        if (words.AtEnd) throw words.Mistake("A name is missing.");
        var component = new TemplateComponent(words.Next(), words.File, words.Row, words.Column);
        while (!words.AtEnd && !words.AtBar) component.Settings.Add(words.NextSetting());
        return component;
    }

    /// <summary>"Star_{1..3}" becomes three children; "{01..12}" keeps the zeros.</summary>
    TemplateNode Expand()
    {
        for (int i = 0; i < Children.Count; i++)
        {
            var child = Children[i].Expand();
            int from = child.Name.IndexOf('{'), to = child.Name.IndexOf('}');
            if (from < 0) continue;
            var ends = to < from ? [] : child.Name[(from + 1)..to].Split("..");
            if (ends.Length != 2 || !int.TryParse(ends[0], out int first) || !int.TryParse(ends[1], out int last) || last < first)
                throw new TextMistake($"\"{child.Name}\": numbers are written {{1..5}}.", File, child.Row);
            Children.RemoveAt(i);
            for (int n = first; n <= last; n++)
            {
                var copy = child.Copy(child.Name[..from] + n.ToString().PadLeft(ends[0].Length, '0') + child.Name[(to + 1)..]);
                copy.Step(n - first);
                Children.Insert(i++, copy);
            }
            i--;
        }
        return this;
    }

    /// <summary>"step" is how far each of several copies stands from the one before.</summary>
    void Step(int count)
    {
        if (Value("step") is not { } step) return;
        var place = (Vector3)Values.Read(typeof(Vector3), Value("pos") ?? "0")! + (Vector3)Values.Read(typeof(Vector3), step)! * count;
        Settings.RemoveAll(static s => s.Key == "step");
        Replace(Settings, new("pos", FormattableString.Invariant($"{place.X},{place.Y},{place.Z}"), File, Row, 1));
    }

    // ---- pieces ----

    /// <summary>Puts the pieces named by "use" in their places, and the values in place of their names.</summary>
    public TemplateNode Assemble(Func<string, TemplateNode?> find)
    {
        var whole = Assemble(find, 0).Copy(Name);
        whole.Fill([]);
        return whole;
    }

    TemplateNode Assemble(Func<string, TemplateNode?> find, int depth)
    {
        if (depth > 20) throw new TextMistake("This piece uses itself.", File, Row);
        var result = this;
        if (Value("use") is { } use)
        {
            var piece = find(use) ?? throw new TextMistake($"There is no template \"{use}\" to use.", File, Row);
            result = piece.Assemble(find, depth + 1).Copy(Name);
            result.Change(this);
        }
        for (int i = 0; i < result.Children.Count; i++) result.Children[i] = result.Children[i].Assemble(find, depth + 1);
        return result;
    }

    void Change(TemplateNode by)
    {
        foreach (var setting in by.Settings) if (setting.Key != "use") Replace(Settings, setting);
        foreach (var component in by.Components)
        {
            var own = Components.Find(c => c.Type.Equals(component.Type, StringComparison.OrdinalIgnoreCase));
            if (own is null) { Components.Add(component.Copy()); continue; }
            foreach (var setting in component.Settings) Replace(own.Settings, setting);
            if (component.Body.Length > 0) own.TakeBody(component);
        }
        Clay.AddRange(by.Clay.ConvertAll(static c => c.Copy()));
        foreach (var child in by.Children)
        {
            var at = this;
            foreach (var name in child.Name.Split('/'))
            {
                var below = at.Children.Find(c => c.Name == name);
                if (below is null) at.Children.Add(below = new TemplateNode(name, child.File, child.Row));
                at = below;
            }
            if (child.Value("use") is { } use) Replace(at.Settings, new("use", use, child.File, child.Row, 1));
            at.Change(child);
        }
    }

    void Fill(Dictionary<string, string> names)
    {
        if (Settings.Exists(static s => s.Key[0] == '$'))
        {
            var outer = names;
            names = new(names);
            // A value may name others of the same object, whichever comes first; its own name means the one further out.
            var waiting = Settings.FindAll(static s => s.Key[0] == '$');
            foreach (var setting in waiting) names.Remove(setting.Key);
            while (waiting.Count > 0)
            {
                int ready = Math.Max(0, waiting.FindIndex(s => !waiting.Exists(other => other.Key != s.Key && Names(s.Value, other.Key))));
                var (next, known) = (waiting[ready], names);
                if (Names(next.Value, next.Key) && outer.TryGetValue(next.Key, out var above)) known = new(names) { [next.Key] = above };
                names[next.Key] = Filled(next, known).Value;
                waiting.RemoveAt(ready);
            }
            Settings.RemoveAll(static s => s.Key[0] == '$');
        }
        FillAll(Settings);
        foreach (var component in Components) FillAll(component.Settings);
        foreach (var lump in Clay) FillAll(lump.Settings);
        foreach (var child in Children) child.Fill(names);

        void FillAll(List<Setting> settings)
        {
            for (int i = 0; i < settings.Count; i++) if (settings[i].Value.Contains('$')) settings[i] = Filled(settings[i], names);
        }
    }

    static bool Names(string value, string name)
    {
        int at = value.IndexOf(name, StringComparison.Ordinal);
        return at >= 0 && (at + name.Length == value.Length || !char.IsLetterOrDigit(value[at + name.Length]));
    }

    /// <summary>"$fur" is replaced where a letter doesn't follow; an unknown name is a mistake.</summary>
    Setting Filled(Setting setting, Dictionary<string, string> names)
    {
        string value = setting.Value;
        for (int at = value.IndexOf('$'); at >= 0 && at + 1 < value.Length; at = value.IndexOf('$', at))
        {
            int end = at + 1;
            while (end < value.Length && char.IsLetterOrDigit(value[end])) end++;
            if (end == at + 1) break;
            if (!names.TryGetValue(value[at..end], out var given)) throw setting.Mistake($"{value[at..end]} has no value here.");
            value = value[..at] + given + value[end..];
            at += given.Length;
            if (at >= value.Length) break;
        }
        return setting with { Value = value };
    }

    static void Replace(List<Setting> settings, Setting setting)
    {
        int at = settings.FindIndex(s => s.Key.Equals(setting.Key, StringComparison.OrdinalIgnoreCase));
        if (at >= 0) settings[at] = setting; else settings.Add(setting);
    }
}

/// <summary>Takes a line apart: words, quoted texts, key=value, and the bars between components.</summary>
public sealed class Words(string line, int at, string file, int row)
{
    public string File => file;
    public int Row => row;
    public int Column { get; private set; } = at + 1;

    public bool AtEnd { get { Skip(); return at >= line.Length; } }
    public bool AtBar { get { Skip(); return at < line.Length && line[at] == '|'; } }
    public void SkipBar() { Skip(); at++; }

    void Skip() { while (at < line.Length && line[at] == ' ') at++; }

    public TextMistake Mistake(string message) => new(message, file, row, Column);

    /// <summary>Up to the next blank, or a whole quoted text.</summary>
    public string Next()
    {
        Skip();
        Column = at + 1;
        return Read(static c => c == ' ');
    }

    /// <summary>"key=value", or a bare word that stands for itself and "true".</summary>
    public Setting NextSetting()
    {
        Skip();
        Column = at + 1;
        string key = Read(static c => c is ' ' or '=');
        if (key.Length == 0) throw Mistake("A name is missing before \"=\".");
        if (at >= line.Length || line[at] != '=') return new(key, "true", file, row, Column);
        at++;
        return new(key, Read(static c => c == ' '), file, row, Column);
    }

    string Read(Func<char, bool> ends)
    {
        if (at < line.Length && line[at] == '"') return ReadQuoted();
        int from = at;
        while (at < line.Length && !ends(line[at])) at++;
        return line[from..at];
    }

    string ReadQuoted()
    {
        var text = new StringBuilder();
        for (at++; at < line.Length; at++)
        {
            char c = line[at];
            if (c == '"') { at++; return text.ToString(); }
            if (c == '\\' && at + 1 < line.Length) { c = line[++at]; if (c == 'n') c = '\n'; }
            text.Append(c);
        }
        throw Mistake("The quotation mark is never closed.");
    }
}
