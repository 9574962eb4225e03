using System.Reflection;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>
/// Writes the game's tables from text. The file's path names the table, see <see cref="FolderAttribute"/>.
/// <code>
/// mEggId | mLandId=-1 | mName
/// 1      | 3          | Speckled egg
/// 2      |            | Plain egg
/// </code>
/// The first line names columns, with what an empty cell means. Without that it means -1 for another table's key, an
/// absent text where the record allows it (string?), else 0, no or a text without letters; so do columns that aren't named.
/// Cells hold numbers, texts, yes and no, or names of an enum; "\n" is a new line.
/// A table in two languages has each text twice, as mText_jp and mText_en.
/// </summary>
public sealed class TableMaker : Maker
{
    static readonly string[] languages = ["_jp", "_en"];

    public override string Ending => ".table";
    public override string Version => base.Version + typeof(GameMain).Assembly.ManifestModule.ModuleVersionId;

    public override void Make(Source source, Products products)
    {
        var text = TableText.Read(source.Text, source.Path);
        var table = TableOf(source.Path);
        if (text.Headers.Exists(static h => Array.Exists(languages, h.Name.EndsWith))) foreach (var language in languages) products.Write(source.Name + language + ".bytes", Write(text, table, language));
        else products.Write(source.Name + ".bytes", Write(text, table, ""));
    }

    static byte[] Write(TableText table, Type type, string language)
    {
        var columns = Columns.Of(RecordOf(type));
        var fields = table.Headers.ConvertAll(header =>
        {
            if (language != "" && Array.Exists(languages, l => l != language && header.Name.EndsWith(l, StringComparison.Ordinal))) return null;
            var name = language != "" && header.Name.EndsWith(language, StringComparison.Ordinal) ? header.Name[..^language.Length] : header.Name;
            return Array.Find(columns.Fields, f => f.Name == name) ?? throw new TextMistake($"{columns.Record.Name} has no column {name}.", table.File, header.Row, header.Column);
        });

        var blanks = Array.ConvertAll(columns.Fields, Blank);
        var records = new List<(object Record, int Row)>();
        foreach (var row in table.Rows)
        {
            object record = Activator.CreateInstance(columns.Record)!;
            for (int i = 0; i < columns.Fields.Length; i++) columns.Fields[i].SetValue(record, blanks[i]);
            for (int i = 0; i < fields.Count; i++)
                if (fields[i] is { } field && (row.Cells[i].Text is { Length: > 0 } text || (text = table.Headers[i].Default) is not null))
                    field.SetValue(record, Value(field, text, row.Cells[i], table));
            records.Add((record, row.Number));
        }

        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        bool grouped = type.BaseType!.GetGenericTypeDefinition() == typeof(GroupTable<,>);
        var keys = new HashSet<(object, object?)>();
        foreach (var (record, row) in records)
            if (!keys.Add((columns.Key(record), grouped ? columns.SubKey(record) : null))) throw new TextMistake($"The key {columns.Key(record)} is there twice.", table.File, row);
        if (!grouped) foreach (var (record, _) in records) RecordWriter.Write(writer, columns, record);
        else foreach (var group in records.GroupBy(r => (int)columns.Key(r.Record))) RecordWriter.WriteGroup(writer, columns, group.Key, [.. group.Select(static g => g.Record)]);
        return bytes.ToArray();
    }

    static Type TableOf(string path)
    {
        var parts = path.Split('/');
        string name = Path.GetFileNameWithoutExtension(path), folder = parts.Length > 1 ? parts[^2] : "";
        if (Find(name) is { } table)
        {
            var wanted = table.GetCustomAttribute<FolderAttribute>()?.Name;
            return wanted == folder ? table : throw new TextMistake(wanted is null ? $"The game reads C{name} from files in a folder {name}." : $"The game looks for this table in Binary/{wanted}.", path, 1);
        }
        return Find(folder) ?? throw new TextMistake($"The game has no table C{name}.", path, 1);

        static Type? Find(string name) => typeof(GameMain).Assembly.GetType($"Mossbell.Game.C{name}") is { } type && type.IsSubclassOf(typeof(AnyTable)) ? type : null;
    }

    static Type RecordOf(Type table) => table.GetNestedType("S" + table.Name[1..]) ?? throw new FormatException($"{table.Name} has no record S{table.Name[1..]}.");

    static object? Value(FieldInfo field, string text, TableCell cell, TableText table)
    {
        if (field.FieldType == typeof(string)) return text.Replace("\\n", "\n");
        if (field.FieldType.IsEnum && int.TryParse(text, out int number)) return Enum.ToObject(field.FieldType, number);
        try { return Values.Read(field.FieldType, text); }
        catch (FormatException e) { throw new TextMistake($"{field.Name}: {e.Message}", table.File, cell.Row, cell.Column); }
    }

    static object? Blank(FieldInfo field)
    {
        if (field.FieldType == typeof(string)) return new NullabilityInfoContext().Create(field).ReadState == NullabilityState.Nullable ? null : "";
        if (!field.IsDefined(typeof(KeyOfAttribute))) return Activator.CreateInstance(field.FieldType);
        return field.FieldType.IsEnum ? Enum.ToObject(field.FieldType, -1) : -1;
    }
}

public sealed record TableHeader(string Name, string? Default, int Row, int Column);
public sealed record TableCell(string Text, int Row, int Column);
public sealed record TableRow(int Number, List<TableCell> Cells);

/// <summary>A text of rows and columns divided by "|". Lines that begin with "#" are for people.</summary>
public sealed record TableText(string File, List<TableHeader> Headers, List<TableRow> Rows)
{
    public static TableText Read(string text, string file)
    {
        List<TableHeader>? headers = null;
        var rows = new List<TableRow>();
        int number = 0;
        foreach (var line in text.EnumerateLines())
        {
            number++;
            if (line.IsWhiteSpace() || line.TrimStart()[0] == '#') continue;
            var cells = Split(line.ToString(), number);
            if (headers is null)
            {
                headers = cells.ConvertAll(static c => c.Text.Split('=', 2) is [var name, var otherwise]
                    ? new TableHeader(name.Trim(), otherwise.Trim(), c.Row, c.Column) : new TableHeader(c.Text, null, c.Row, c.Column));
                continue;
            }
            if (cells.Count != headers.Count) throw new TextMistake($"The row has {cells.Count} cells, the table {headers.Count} columns.", file, number);
            rows.Add(new(number, cells));
        }
        return new(file, headers ?? throw new TextMistake("The table has no columns.", file, 1), rows);
    }

    static List<TableCell> Split(string line, int row)
    {
        var cells = new List<TableCell>();
        for (int from = 0; from <= line.Length;)
        {
            int to = line.IndexOf('|', from);
            if (to < 0) to = line.Length;
            cells.Add(new(line[from..to].Trim(), row, from + 1));
            from = to + 1;
        }
        return cells;
    }
}
