using System.Reflection;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>
/// Writes the game's tables from text. The file's path names the table: Binary/Town/EggData.table is read by CEggData.
/// <code>
/// mEggId | mLandId=-1 | mName
/// 1      | 3          | Speckled egg
/// 2      |            | Plain egg
/// </code>
/// The first line names columns, with what an empty cell means; columns that aren't named are 0, no or absent.
/// Cells hold numbers, texts, yes and no, or names of an enum. "\n" is a new line, "-" alone is an absent text.
/// A text table has each text twice, as mText_jp and mText_en, and becomes one file for each language.
/// </summary>
public sealed class TableMaker : Maker
{
    static readonly string[] languages = ["_jp", "_en"];

    public override string Ending => ".table";
    public override string Version => base.Version + typeof(GameMain).Assembly.ManifestModule.ModuleVersionId;

    public override void Make(Source source, Products products)
    {
        var table = TableText.Read(source.Text, source.Path);
        if (!table.Headers.Exists(static h => Array.Exists(languages, h.Name.EndsWith))) products.Write(source.Name + ".bytes", Write(table, ""));
        else foreach (var language in languages) products.Write(source.Name + language + ".bytes", Write(table, language));
    }

    static byte[] Write(TableText table, string language)
    {
        var type = RecordOf(table);
        var columns = Columns.Of(type);
        var fields = table.Headers.ConvertAll(header =>
        {
            if (language != "" && Array.Exists(languages, l => l != language && header.Name.EndsWith(l, StringComparison.Ordinal))) return null;
            var name = language != "" && header.Name.EndsWith(language, StringComparison.Ordinal) ? header.Name[..^language.Length] : header.Name;
            return Array.Find(columns.Fields, f => f.Name == name) ?? throw new TextMistake($"{type.Name} has no column {name}.", table.File, header.Row, header.Column);
        });

        var records = new List<(object Record, int Row)>();
        foreach (var row in table.Rows)
        {
            object record = Activator.CreateInstance(type)!;
            for (int i = 0; i < fields.Count; i++)
                if (fields[i] is { } field) field.SetValue(record, Value(field, row.Cells[i], table.Headers[i], table.File));
            records.Add((record, row.Number));
        }

        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        bool grouped = type.DeclaringType!.BaseType!.GetGenericTypeDefinition() == typeof(GroupTable<>);
        var keys = new HashSet<(object, object?)>();
        foreach (var (record, row) in records)
            if (!keys.Add((columns.Key(record), grouped ? columns.SubKey(record) : null))) throw new TextMistake($"The key {columns.Key(record)} is there twice.", table.File, row);
        if (!grouped) foreach (var (record, _) in records) RecordWriter.Write(writer, columns, record);
        else foreach (var group in records.GroupBy(r => (int)columns.Key(r.Record))) RecordWriter.WriteGroup(writer, columns, group.Key, [.. group.Select(static g => g.Record)]);
        return bytes.ToArray();
    }

    static Type RecordOf(TableText table)
    {
        var name = Path.GetFileNameWithoutExtension(table.File);
        return typeof(GameMain).Assembly.GetType($"Mossbell.Game.C{name}")?.GetNestedType("S" + name)
            ?? throw new TextMistake($"The game has no table C{name} with a record S{name}.", table.File, 1);
    }

    static object? Value(FieldInfo field, TableCell cell, TableHeader header, string file)
    {
        string text = cell.Text.Length > 0 ? cell.Text : header.Default ?? "";
        if (field.FieldType == typeof(string)) return text == "-" ? null : text.Replace("\\n", "\n");
        if (text.Length == 0) return Activator.CreateInstance(field.FieldType);
        try { return Values.Read(field.FieldType, text); }
        catch (FormatException e) { throw new TextMistake($"{header.Name}: {e.Message}", file, cell.Row, cell.Column); }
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
