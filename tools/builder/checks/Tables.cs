using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>A row with the place where it is written.</summary>
public sealed record Row<TRecord>(TRecord Value, int Key, string File, int Number) where TRecord : struct
{
    public TextMistake Mistake(string message) => new(message, File, Number);
}

/// <summary>All tables under content/, for the checks. Their records name them: Rows&lt;CItemData.SItemData&gt;().</summary>
public sealed class Tables(IEnumerable<TableRecords> files)
{
    sealed record Known<TRecord>(IReadOnlyList<Row<TRecord>> Rows, Dictionary<int, Row<TRecord>> ByKey) where TRecord : struct;

    readonly ILookup<Type, TableRecords> files = files.ToLookup(static f => f.Columns.Record);
    readonly Dictionary<Type, object> known = [];

    public static Tables Read(IEnumerable<(string Path, string Text)> sources) => new(sources.SelectMany(static s => TableRecords.Read(s.Path, s.Text)));

    /// <summary>Every file, a text table's once for each language.</summary>
    public IEnumerable<TableRecords> Files => files.SelectMany(static f => f);

    public bool Has<TRecord>() where TRecord : struct => files.Contains(typeof(TRecord));

    /// <summary>The rows in the order of the file; a text table's in the first language.</summary>
    public IReadOnlyList<Row<TRecord>> Rows<TRecord>() where TRecord : struct => KnownOf<TRecord>().Rows;

    public Row<TRecord>? Find<TRecord>(int key) where TRecord : struct => KnownOf<TRecord>().ByKey.GetValueOrDefault(key);

    /// <summary>The rows file by file, for tables that have many, as the talks.</summary>
    public IEnumerable<IReadOnlyList<Row<TRecord>>> FilesOf<TRecord>() where TRecord : struct =>
        from file in files[typeof(TRecord)] where file.Language != "_en"
        select file.Rows.ConvertAll(r => new Row<TRecord>((TRecord)r.Record, (int)r.Key, file.File, r.Row));

    /// <summary>True when following the rows comes back to the first: floors without end, monsters that call each other.</summary>
    public bool ComesBack<TRecord>(int first, params Func<TRecord, int>[] next) where TRecord : struct
    {
        var seen = new HashSet<int>();
        var open = new Stack<int>([first]);
        while (open.TryPop(out int at))
            if (Find<TRecord>(at) is { } row)
                foreach (var step in next)
                {
                    int further = step(row.Value);
                    if (further == first) return true;
                    if (seen.Add(further)) open.Push(further);
                }
        return false;
    }

    /// <summary>For what is wrong with the table as a whole.</summary>
    public TextMistake Mistake<TRecord>(string message) where TRecord : struct => new(message, files[typeof(TRecord)].First().File, 1);

    Known<TRecord> KnownOf<TRecord>() where TRecord : struct
    {
        if (known.TryGetValue(typeof(TRecord), out var table)) return (Known<TRecord>)table;
        var rows = FilesOf<TRecord>().SelectMany(static f => f).ToList();
        var made = new Known<TRecord>(rows, rows.GroupBy(static r => r.Key).ToDictionary(static g => g.Key, static g => g.First()));
        known[typeof(TRecord)] = made;
        return made;
    }
}
