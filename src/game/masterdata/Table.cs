using System.Buffers.Binary;
using System.Reflection;
using System.Text;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// A table of the game's content: rows by their key, in the order of the file. The record is the schema: its public
/// fields, in their order, are the columns; the first one is the key. The content builder writes by the same record.
/// <code>public abstract class CEggData : Table&lt;CEggData.SEggData&gt; { public struct SEggData { public int mEggId; public string mName; } }</code>
/// </summary>
public abstract class Table<TRecord> where TRecord : struct
{
    static bool isSetupEnd;

    /// <summary>Null until the table is read.</summary>
    public static OrderedDictionary<int, TRecord>? Rows { get; private set; }

    /// <summary>The number of rows when the table was last read whole.</summary>
    public static int Length { get; private set; }
    public static bool IsSetupEnd() => isSetupEnd;

    /// <summary>A copy of the row. A missing one is logged and comes back empty.</summary>
    public static TRecord GetData(int id)
    {
        if (Rows is not null && Rows.TryGetValue(id, out var row)) return row;
        Log.Error($"Error: ID[{id}] not exist!");
        return default;
    }

    /// <exception cref="InvalidDataException">When the data is damaged; the rows before the damage stay.</exception>
    public static bool Setup(TextResource? resource)
    {
        if (resource is null || Rows is not null) return false;
        var rows = Rows = [];
        var reader = new RecordReader(resource.Bytes);
        var columns = Columns.Of(typeof(TRecord));
        while (reader.TryRead(columns, out var record))
            if (!rows.TryAdd((int)columns.Key(record), (TRecord)record)) throw new InvalidDataException($"The key {columns.Key(record)} is there twice.");
        Length = rows.Count;
        isSetupEnd = true;
        return true;
    }

    public static void Clear()
    {
        isSetupEnd = false;
        Rows = null;
    }
}

/// <summary>A table whose keys stand for groups of rows: the first column is the group's key, the second the row's own.</summary>
public abstract class GroupTable<TRecord> where TRecord : struct
{
    static bool isSetupEnd;

    public static OrderedDictionary<int, TableGroup<TRecord>>? Rows { get; private set; }
    public static int Length { get; private set; }
    public static bool IsSetupEnd() => isSetupEnd;

    /// <summary>The group itself, or null after a note in the log.</summary>
    public static TableGroup<TRecord>? GetData(int id)
    {
        if (Rows is not null && Rows.TryGetValue(id, out var group)) return group;
        Log.Error($"Error: ID[{id}] not exist!");
        return null;
    }

    /// <exception cref="InvalidDataException">When the data is damaged; the groups before the damage stay.</exception>
    public static bool Setup(TextResource? resource)
    {
        if (resource is null || Rows is not null) return false;
        var rows = Rows = [];
        var reader = new RecordReader(resource.Bytes);
        var columns = Columns.Of(typeof(TRecord));
        while (reader.TryReadGroup(columns, out int key, out var records))
        {
            var group = new TableGroup<TRecord>(key);
            foreach (var record in records) group.SetData((int)columns.SubKey(record), (TRecord)record);
            if (!rows.TryAdd(key, group)) throw new InvalidDataException($"The key {key} is there twice.");
        }
        Length = rows.Count;
        isSetupEnd = true;
        return true;
    }

    public static void Clear()
    {
        isSetupEnd = false;
        Rows = null;
    }
}

public sealed class TableGroup<TRecord>(int key) where TRecord : struct
{
    public int Key { get; } = key;
    public OrderedDictionary<int, TRecord> m_data { get; } = [];
    public int Length => m_data.Count;

    public void SetData(int subKey, TRecord record)
    {
        if (!m_data.TryAdd(subKey, record)) throw new InvalidDataException($"The key {subKey} is there twice in the group {Key}.");
    }

    public TRecord GetData(int subKey)
    {
        if (m_data.TryGetValue(subKey, out var record)) return record;
        Log.Error($"Error: ID[{Key}, {subKey}] not exist!");
        return default;
    }
}

/// <summary>The columns of a record, for the reader and the writer alike.</summary>
public sealed class Columns
{
    static readonly Dictionary<Type, Columns> known = [];

    public Type Record { get; }
    public FieldInfo[] Fields { get; }

    Columns(Type record)
    {
        Record = record;
        Fields = record.GetFields(BindingFlags.Instance | BindingFlags.Public);
        Array.Sort(Fields, static (a, b) => a.MetadataToken.CompareTo(b.MetadataToken));
    }

    public static Columns Of(Type record)
    {
        lock (known) return known.TryGetValue(record, out var columns) ? columns : known[record] = new Columns(record);
    }

    public object Key(object record) => Fields[0].GetValue(record)!;
    public object SubKey(object record) => Fields[1].GetValue(record)!;
}

/// <summary>Takes records from a table's bytes: each value after its length in two bytes, the lowest first.</summary>
public ref struct RecordReader(ReadOnlySpan<byte> bytes)
{
    ReadOnlySpan<byte> rest = bytes;

    /// <summary>False at the end, also when that falls inside a record: the record is dropped.</summary>
    public bool TryRead(Columns columns, out object record) => TryRead(columns, 0, record = Activator.CreateInstance(columns.Record)!);

    bool TryRead(Columns columns, int first, object record)
    {
        for (int i = first; i < columns.Fields.Length; i++)
        {
            if (!TryTake(out var value)) return false;
            columns.Fields[i].SetValue(record, Decode(columns.Fields[i].FieldType, value));
        }
        return true;
    }

    public bool TryReadGroup(Columns columns, out int key, out List<object> records)
    {
        (key, records) = (0, []);
        if (!TryTake(out var value)) return false;
        key = (int)Decode(typeof(int), value)!;
        if (rest.Length < 2) return false;
        int count = BinaryPrimitives.ReadInt16LittleEndian(rest);
        rest = rest[2..];
        for (int i = 0; i < count; i++)
        {
            object record = Activator.CreateInstance(columns.Record)!;
            columns.Fields[0].SetValue(record, key);
            if (!TryRead(columns, 1, record)) return false;
            records.Add(record);
        }
        return true;
    }

    bool TryTake(out ReadOnlySpan<byte> value)
    {
        value = default;
        if (rest.Length < 2) { rest = default; return false; }
        int length = BinaryPrimitives.ReadInt16LittleEndian(rest);
        if (length < 0) throw new InvalidDataException("A value has a length below 0.");
        value = rest.Slice(2, Math.Min(length, rest.Length - 2));
        rest = rest[(2 + value.Length)..];
        return true;
    }

    static object? Decode(Type type, ReadOnlySpan<byte> value)
    {
        if (type == typeof(string)) return value.Length == 1 && value[0] == 0 ? null : Encoding.UTF8.GetString(value);
        if (value.Length < (type == typeof(bool) ? 1 : 4)) throw new InvalidDataException("A value is shorter than its kind.");
        if (type == typeof(bool)) return value[0] != 0;
        if (type == typeof(float)) return BinaryPrimitives.ReadSingleLittleEndian(value);
        int number = BinaryPrimitives.ReadInt32LittleEndian(value);
        return type.IsEnum ? Enum.ToObject(type, number) : number;
    }
}

/// <summary>Writes what <see cref="RecordReader"/> reads.</summary>
public static class RecordWriter
{
    public static void Write(BinaryWriter to, Columns columns, object record) => Write(to, columns, 0, record);

    public static void WriteGroup(BinaryWriter to, Columns columns, int key, IReadOnlyCollection<object> records)
    {
        Write(to, key);
        to.Write((short)records.Count);
        foreach (var record in records) Write(to, columns, 1, record);
    }

    static void Write(BinaryWriter to, Columns columns, int first, object record)
    {
        for (int i = first; i < columns.Fields.Length; i++) Write(to, columns.Fields[i].GetValue(record));
    }

    static void Write(BinaryWriter to, object? value)
    {
        byte[] bytes = value switch
        {
            null => [0],
            string text => Encoding.UTF8.GetBytes(text),
            bool flag => [flag ? (byte)1 : (byte)0],
            float number => BitConverter.GetBytes(number),
            _ => BitConverter.GetBytes(Convert.ToInt32(value)),
        };
        if (bytes.Length > short.MaxValue) throw new FormatException("The text is too long for a table.");
        to.Write((short)bytes.Length);
        to.Write(bytes);
    }
}
