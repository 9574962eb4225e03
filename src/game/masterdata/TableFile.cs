/*
 * Turns the bytes of a table's file into an array of records and an index from key to place, and
 * writes records back in the same layout. TableFile.Read pulls records one by one from
 * RecordReader, which moves forward through the bytes and asks AnyTable what each value means. The
 * bytes carry no field names or types, so reader and writer must go through Columns.Fields in the
 * same order. Damaged data ends the reading; the rows before it are kept, with the exception
 * beside them in Damage.
 */
using System.Buffers.Binary;
using System.Text;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// All rows of a table's file. It handles them as objects, so that one compiled code serves every table: at the start
/// of the game, compiling code for each takes several times as long as reading them.
/// </summary>
sealed class TableFile<TKey> where TKey : notnull
{
    public Array Records { get; private init; } = Array.Empty<object>();
    public Dictionary<TKey, int> Places { get; private init; } = [];
    public InvalidDataException? Damage { get; private init; }

    public static TableFile<TKey> Read(TextResource resource, Columns columns)
    {
        var read = new List<object>();
        var places = new Dictionary<TKey, int>();
        InvalidDataException? damage = null;
        try
        {
            var reader = new RecordReader(resource);
            while (reader.TryRead(columns, out var record))
            {
                // The place is the count before the record is added, so the first key gets 0 and
                // the second 1. A repeated key throws before its record joins the list, which
                // keeps list and index in step.
                if (!places.TryAdd((TKey)columns.Key(record), read.Count)) throw new InvalidDataException($"The key {columns.Key(record)} is there twice.");
                read.Add(record);
            }
        }
        catch (InvalidDataException e) { damage = e; }

        // Made with the record's own type, so that the result can be cast to a typed array; an
        // object[] of boxed structs could not.
        var records = Array.CreateInstance(columns.Record, read.Count);
        for (int i = 0; i < read.Count; i++) records.SetValue(read[i], i);
        return new() { Records = records, Places = places, Damage = damage };
    }
}

/// <summary>Takes records from a table's bytes: each value after its length in two bytes, the lowest first.</summary>
public ref struct RecordReader(TextResource resource)
{
    ReadOnlySpan<byte> rest = resource.Bytes;

    /// <summary>False at the end. A record that the end cuts in two is dropped with a note in the log.</summary>
    public bool TryRead(Columns columns, out object record) => TryRead(columns, 0, record = Activator.CreateInstance(columns.Record)!);

    /// <summary>
    /// The record stays boxed as an object because SetValue changes the box in place. TryReadGroup
    /// passes 1 as first, since it has set the key field itself.
    /// </summary>
    bool TryRead(Columns columns, int first, object record)
    {
        for (int i = first; i < columns.Fields.Length; i++)
        {
            // Only before a row's first value may the bytes run out quietly; later on that means a
            // cut row, which is logged.
            if (!TryTake(i > 0, out var value)) return false;
            columns.Fields[i].SetValue(record, Decode(columns.Fields[i].FieldType, value));
        }
        return true;
    }

    /// <summary>
    /// A group is its key, stored like any value with a length, then a count in two bytes, then the
    /// records without their key field. Each record gets the key copied into its first field.
    /// </summary>
    public bool TryReadGroup(Columns columns, out int key, out List<object> records)
    {
        (key, records) = (0, []);
        if (!TryTake(false, out var value)) return false;
        key = (int)Decode(typeof(int), value)!;
        if (rest.Length < 2) return IsCut();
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

    bool TryTake(bool isWithinRecord, out ReadOnlySpan<byte> value)
    {
        value = default;
        if (rest.Length < 2) return (isWithinRecord || rest.Length > 0) && IsCut();
        // Example: the bytes 02 00 48 69 give the value 48 69 and move rest on by four.
        int length = BinaryPrimitives.ReadInt16LittleEndian(rest);
        if (length < 0) throw new InvalidDataException("A value has a length below 0.");
        if (length > rest.Length - 2) IsCut();
        value = rest.Slice(2, Math.Min(length, rest.Length - 2));
        rest = rest[(2 + value.Length)..];
        return true;
    }

    readonly bool IsCut()
    {
        Log.Error($"{resource.Name} ends inside a row.");
        return false;
    }

    static object? Decode(Type type, ReadOnlySpan<byte> value)
    {
        if (type == typeof(string)) return AnyTable.Getstring(value);
        // A bool needs one byte, numbers and enums four. Checked here because the getters would
        // throw other exceptions, which TableFile.Read does not catch.
        if (value.Length < (type == typeof(bool) ? 1 : 4)) throw new InvalidDataException("A value is shorter than its kind.");
        if (type == typeof(bool)) return AnyTable.Getbool(value);
        if (type == typeof(float)) return AnyTable.Getfloat(value);
        return type.IsEnum ? Enum.ToObject(type, AnyTable.Getint(value)) : AnyTable.Getint(value);
    }
}

/// <summary>What all tables share: the meaning of a value's bytes. Those behind it are skipped.</summary>
public abstract class AnyTable
{
    public static int Getint(ReadOnlySpan<byte> value) => BinaryPrimitives.ReadInt32LittleEndian(value);
    public static int Getenum(ReadOnlySpan<byte> value) => Getint(value);
    public static int Getbit(ReadOnlySpan<byte> value) => Getint(value);
    public static short Getshort(ReadOnlySpan<byte> value) => BinaryPrimitives.ReadInt16LittleEndian(value);
    public static ushort Getushort(ReadOnlySpan<byte> value) => BinaryPrimitives.ReadUInt16LittleEndian(value);
    public static float Getfloat(ReadOnlySpan<byte> value) => BinaryPrimitives.ReadSingleLittleEndian(value);
    public static double Getdouble(ReadOnlySpan<byte> value) => BinaryPrimitives.ReadDoubleLittleEndian(value);
    public static bool Getbool(ReadOnlySpan<byte> value) => value[0] != 0;

    /// <summary>A single zero stands for an absent text.</summary>
    public static string? Getstring(ReadOnlySpan<byte> value) => value is [0] ? null : Encoding.UTF8.GetString(value);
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

    /// <summary>
    /// Null becomes a single zero byte, which Getstring turns back into null, while an empty text
    /// has length 0 and no bytes. Enums fall to the last case and are stored as four-byte integers.
    /// </summary>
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
        // Counts UTF-8 bytes, not letters: the length must fit a signed two-byte number, at most
        // 32767.
        if (bytes.Length > short.MaxValue) throw new FormatException("The text is too long for a table.");
        to.Write((short)bytes.Length);
        to.Write(bytes);
    }
}
