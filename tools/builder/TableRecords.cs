/*
 * Turns a table's text into the records the game will read, once for each language if the table
 * has two. Read lets TableText cut the text into headers and cells, finds the game's class by the
 * path and matches the headers to fields of its nested record. Each row starts from the fields'
 * blanks, is filled from left to right and is kept if its key is new; a row whose key is * or a
 * range goes through this once for each key. Classes and fields are found by name through
 * reflection, so renaming one in the game changes what the texts must say.
 */
using System.Reflection;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>A row as the game will read it, and the line on which it stands.</summary>
public sealed record TableRecord(object Record, object Key, int Row);

/// <summary>A table's rows, in one language if it has several.</summary>
public sealed record TableRecords(string File, Type Table, Columns Columns, string Language, List<TableRecord> Rows)
{
    /// <summary>
    /// The ending of a column's name, which TableMaker also puts behind the name of the written
    /// file.
    /// </summary>
    static readonly string[] languages = ["_jp", "_en"];

    /// <summary>
    /// Decides whether the key alone must be unique or the key with its sub key. The table must
    /// derive directly from a generic class, or GetGenericTypeDefinition throws.
    /// </summary>
    public bool IsGrouped { get; } = Table.BaseType!.GetGenericTypeDefinition() == typeof(GroupTable<,>);

    /// <exception cref="TextMistake">With the place of the mistake.</exception>
    public static IEnumerable<TableRecords> Read(string path, string source)
    {
        // The text is parsed at once, but rows are read only while the result is enumerated:
        // mistakes in them surface then, and enumerating twice reads them twice.
        var text = TableText.Read(source, path);
        var table = TableOf(path);
        bool hasLanguages = table.GetCustomAttribute<FolderAttribute>()?.HasLanguages ?? text.Headers.Exists(static h => Array.Exists(languages, h.Name.EndsWith));
        return (hasLanguages ? languages : [""]).Select(language => Read(text, table, language));
    }

    static TableRecords Read(TableText text, Type table, string language)
    {
        var columns = Columns.Of(table.GetNestedType("S" + table.Name[1..]) ?? throw new FormatException($"{table.Name} has no record S{table.Name[1..]}."));
        var fields = text.Headers.ConvertAll(header =>
        {
            // Null keeps the place of the other language's column, so that fields, headers and
            // cells share one index. For _en, mText_jp gives null, mText_en gives the field mText,
            // and mId is read for both.
            if (language != "" && Array.Exists(languages, l => l != language && header.Name.EndsWith(l, StringComparison.Ordinal))) return null;
            var name = language != "" && header.Name.EndsWith(language, StringComparison.Ordinal) ? header.Name[..^language.Length] : header.Name;
            return Array.Find(columns.Fields, f => f.Name == name) ?? throw new TextMistake($"{columns.Record.Name} has no column {name}.", text.File, header.Row, header.Column);
        });

        // Only a text that can't be null has "" as its blank, so this asks for a column with this
        // language's ending or with none. Other fields may go without.
        if (language != "" && Array.Find(columns.Fields, f => Blank(f) is "" && !fields.Contains(f)) is { } lost) throw new TextMistake($"The table needs {lost.Name} in both languages.", text.File, text.Headers[0].Row);

        var blanks = Array.ConvertAll(columns.Fields, Blank);
        var records = new TableRecords(text.File, table, columns, language, []);
        var keys = new HashSet<(object, object?)>();
        foreach (var row in text.Rows)
        {
            // Empty for a plain key, or if the first column isn't the record's first field; the
            // row is then added once, as it stands.
            object[] several = fields[0] == columns.Fields[0] ? [.. KeysOf(fields[0]!.FieldType, row.Cells[0].Text)] : [];
            // The index counts skipped keys too. With 5..7 and "Blow_{1..3}", key 7 takes Blow_3
            // even if a row for 6 stands above, so a list needs a name for every key.
            for (int i = 0; i < several.Length; i++) Add(row with { Cells = row.Cells.ConvertAll(c => c with { Text = Along(c, i, text.File) }) }, several[i]);
            if (several.Length == 0) Add(row, null);
        }
        return records;

        void Add(TableRow row, object? ownKey)
        {
            object record = Activator.CreateInstance(columns.Record)!;
            // Blanks go in first: where Value gives null below, the field keeps what it has.
            for (int i = 0; i < columns.Fields.Length; i++) columns.Fields[i].SetValue(record, blanks[i]);
            for (int i = 0; i < fields.Count; i++)
            {
                if (fields[i] is not { } field) continue;
                var (header, cell) = (text.Headers[i], row.Cells[i]);
                // A default that names no column, such as -1, is left for Value to read. A cell
                // from another column brings its header without that header's default, so
                // borrowing goes one step only.
                if (cell.Text == "" && header.Default is { } other)
                {
                    // Taken from the record, as the cell itself may say * or 5..9. A number suits
                    // int and enum fields alike, but the key's column must already have been read.
                    if (other == columns.Fields[0].Name) cell = row.Cells[0] with { Text = $"{Convert.ToInt32(columns.Key(record))}" };
                    else if (text.Headers.FindIndex(h => h.Name == other) is >= 0 and var from) (header, cell) = (header with { Default = null }, row.Cells[from]);
                }
                field.SetValue(record, i == 0 && ownKey is not null ? ownKey : Value(field, header, cell, text) ?? field.GetValue(record));
            }
            // A key made from * or a range gives way to a row that is there already, while a
            // written key that comes twice is a mistake. Rows of their own must therefore stand
            // above the * that fills the rest.
            var key = columns.Key(record);
            if (keys.Add((key, records.IsGrouped ? columns.SubKey(record) : null))) records.Rows.Add(new(record, key, row.Number));
            else if (ownKey is null) throw new TextMistake($"The key {key} is there twice.", text.File, row.Number);
        }
    }

    /// <summary>"*" stands for every member of the key's enum, "5..9" for these numbers.</summary>
    static IEnumerable<object> KeysOf(Type key, string cell) => cell == "*" ? MembersOf(key) : key == typeof(int) ? TableText.Count(cell).Cast<object>() : [];

    /// <summary>What "{a,b}", "{1..9}", "{MONSTER_ACTION}" or "{MONSTER_ACTION.UNIQUE_01}" stands for in one of several rows.</summary>
    static string Along(TableCell cell, int index, string file)
    {
        // Only the first pair of braces counts, and a text without one is the same in all the
        // rows.
        int from = cell.Text.IndexOf('{'), to = cell.Text.IndexOf('}');
        if (from < 0 || to < from) return cell.Text;
        var inner = cell.Text[(from + 1)..to];
        // A comma makes it a list, then a range is tried, then an enum. For index 1, "Blow_{1..3}"
        // becomes Blow_2.
        string[] names = inner.Contains(',') ? inner.Split(',', StringSplitOptions.TrimEntries) : [.. TableText.Count(inner).Select(static n => $"{n}")];
        if (names.Length == 0) names = MembersFrom(inner);
        return index < names.Length ? cell.Text[..from] + names[index] + cell.Text[(to + 1)..]
            : throw new TextMistake(names.Length == 0 ? $"\"{inner}\" is no list, no 1..9 and no enum." : $"There are more rows than the {names.Length} of {{{inner}}}.", file, cell.Row, cell.Column);
    }

    /// <summary>
    /// An unknown enum or member gives an empty list, which Along reports as a mistake. MAX stays
    /// in, unlike in MembersOf.
    /// </summary>
    static string[] MembersFrom(string name)
    {
        var parts = name.Split('.');
        string[] all = Array.Find(typeof(GameMain).Assembly.GetTypes(), t => t.IsEnum && t.Name == parts[0]) is { } members ? Enum.GetNames(members) : [];
        return parts.Length == 1 ? all : [.. all.SkipWhile(member => member != parts[1])];
    }

    /// <summary>The keys of a table that has a row for each member of an enum.</summary>
    public static IEnumerable<object> MembersOf(Type key) => from name in Enum.GetNames(key) where name != "MAX" select Enum.Parse(key, name);

    /// <summary>
    /// The file's own name is tried first, then its folder's: Quest/forest.table is read as CQuest
    /// if there is no CForest or Cforest that fits the name exactly.
    /// </summary>
    static Type TableOf(string path)
    {
        var parts = path.Split('/');
        string name = Path.GetFileNameWithoutExtension(path), folder = parts.Length > 1 ? parts[^2] : "";
        if (Find(name) is { } table)
        {
            // A table found by its file's name must lie in the folder its attribute names; without
            // the attribute this is null and no folder fits.
            var wanted = table.GetCustomAttribute<FolderAttribute>()?.Name;
            return wanted == folder ? table : throw new TextMistake(wanted is null ? $"The game reads C{name} from files in a folder {name}." : $"The game looks for this table in Binary/{wanted}.", path, 1);
        }
        return Find(folder) ?? throw new TextMistake($"The game has no table C{name}.", path, 1);

        static Type? Find(string name) => typeof(GameMain).Assembly.GetType($"Mossbell.Game.C{name}") is { } type && type.IsSubclassOf(typeof(AnyTable)) ? type : null;
    }

    /// <summary>Null for an empty cell.</summary>
    static object? Value(FieldInfo field, TableHeader header, TableCell cell, TableText table)
    {
        string? text = cell.Text.Length > 0 ? cell.Text : header.Default;
        if (text is null)
        {
            // The names differ where a language's ending was cut off. There an empty cell is a
            // mistake for a text that can't be null, so that no translation is forgotten.
            bool isInLanguage = header.Name != field.Name;
            return isInLanguage && Blank(field) is "" ? throw new TextMistake($"{header.Name} is missing. \"\" stands for a text without letters.", table.File, cell.Row, cell.Column) : null;
        }
        if (field.FieldType == typeof(string)) return Unquoted(text).Replace("\\n", "\n");
        // Numbers are taken before names and needn't belong to a member, so -1 can stand for no
        // key.
        if (field.FieldType.IsEnum && int.TryParse(text, out int number)) return Enum.ToObject(field.FieldType, number);
        try { return Values.Read(field.FieldType, text); }
        catch (FormatException e) { throw new TextMistake($"{field.Name}: {e.Message}", table.File, cell.Row, cell.Column); }
    }

    /// <summary>
    /// What a field holds if nothing is said of it. Read also tells by the "" which texts are
    /// required.
    /// </summary>
    static object? Blank(FieldInfo field)
    {
        if (field.FieldType == typeof(string)) return new NullabilityInfoContext().Create(field).ReadState == NullabilityState.Nullable ? null : "";
        if (!field.IsDefined(typeof(KeyOfAttribute))) return Activator.CreateInstance(field.FieldType);
        return field.FieldType.IsEnum ? Enum.ToObject(field.FieldType, -1) : -1;
    }

    /// <summary>A text that is empty, or begins or ends with a blank, stands in quotation marks.</summary>
    static string Unquoted(string text) =>
        text is ['"', .. var inner, '"'] && (inner.Length == 0 || inner[0] == ' ' || inner[^1] == ' ') ? inner : text;
}
