/*
 * Turns records into JSON and back by reflection, with one recursive Write and one recursive Read
 * that choose by type: number, string, list or record. Both take a record's fields from FieldsOf,
 * which looks them up once per type and keeps them in a shared, locked table. The declared type of
 * a field decides which fields are written, not the type of the object found in it. Read fills a
 * record that its constructor has made, so a missing or null field keeps its default.
 */
using System.Buffers;
using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mossbell.Engine;

/// <summary>
/// Plain records as text: each public field under its own name, enums as numbers, what is absent as empty. It handles
/// values as objects, so that one compiled code serves every record: at the start of the game, compiling code for each
/// takes several times as long as reading a save.
/// </summary>
public static class RecordJson
{
    readonly record struct Field(FieldInfo Info, JsonEncodedText Name);

    static readonly JavaScriptEncoder letters = JavaScriptEncoder.UnsafeRelaxedJsonEscaping;
    static readonly Dictionary<Type, Field[]> known = [];

    static Field[] FieldsOf(Type type)
    {
        // The lock also covers the building of the array, so threads can share the table and a
        // type is looked up once.
        lock (known) return known.TryGetValue(type, out var fields) ? fields : known[type] = [.. from field in InOrder(type) select new Field(field, JsonEncodedText.Encode(field.Name))];
    }

    /// <summary>As they are declared, after those of the type's base, unless a <see cref="JsonPropertyOrderAttribute"/> says otherwise.</summary>
    public static IEnumerable<FieldInfo> InOrder(Type type) =>
        from field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)
        where !field.IsDefined(typeof(JsonIgnoreAttribute))
        orderby field.GetCustomAttribute<JsonPropertyOrderAttribute>()?.Order ?? 0, Depth(field.DeclaringType!), field.MetadataToken
        select field;

    /// <summary>
    /// Object is 0 and a class directly below it 1, so sorting by depth puts inherited fields
    /// first.
    /// </summary>
    static int Depth(Type type) => type.BaseType is { } up ? Depth(up) + 1 : 0;

    /// <summary>
    /// Null means that the type is no list. A list type that isn't an array must have its item type
    /// as its first generic argument.
    /// </summary>
    static Type? ItemOf(Type type) =>
        type.IsSZArray ? type.GetElementType() : typeof(IList).IsAssignableFrom(type) ? type.GetGenericArguments()[0] : null;

    public static string Write<T>(T record, bool isIndented = true)
    {
        var text = new ArrayBufferWriter<byte>();
        var options = new JsonWriterOptions { Indented = isIndented, Encoder = letters, SkipValidation = true };
        // The writer has to be disposed before the text is taken, since that flushes what it still
        // holds.
        using (var writer = new Utf8JsonWriter(text, options)) Write(writer, typeof(T), record);
        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    static void Write(Utf8JsonWriter writer, Type type, object? value)
    {
        switch (value)
        {
            case int number: writer.WriteNumberValue(number); break;
            case bool truth: writer.WriteBooleanValue(truth); break;
            case long number: writer.WriteNumberValue(number); break;
            case float number: writer.WriteNumberValue(number); break;
            case double number: writer.WriteNumberValue(number); break;
            // Enums land here, as a boxed enum doesn't match the int case above; so do small
            // numbers such as byte and short.
            case IConvertible and not string: writer.WriteNumberValue(Convert.ToDecimal(value)); break;
            case string or null when type == typeof(string): writer.WriteStringValue((string?)value ?? ""); break;
            // A null carries no type of its own, so the declared type decides: a null list becomes
            // [], a null string "", and a null record falls through to null.
            case IList or null when ItemOf(type) is { } item:
                writer.WriteStartArray();
                foreach (var entry in (IList?)value ?? Array.Empty<object>()) Write(writer, item, entry);
                writer.WriteEndArray();
                break;
            case null: writer.WriteNullValue(); break;
            default:
                writer.WriteStartObject();
                foreach (var field in FieldsOf(type))
                {
                    writer.WritePropertyName(field.Name);
                    Write(writer, field.Info.FieldType, field.Info.GetValue(value));
                }
                writer.WriteEndObject();
                break;
        }
    }

    /// <summary>Fields that the text doesn't name stay as the record's constructor made them. Zeros at the end are passed over.</summary>
    /// <param name="tellUnknown">Hears the names that the record doesn't have.</param>
    /// <exception cref="JsonException">When the text isn't whole or doesn't fit the record.</exception>
    public static T? Read<T>(string text, Action<string>? tellUnknown = null)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text.TrimEnd('\0')));
        try
        {
            reader.Read();
            var record = Read(ref reader, typeof(T), tellUnknown);
            reader.Read(); // complains of whatever follows
            return (T?)record;
        }
        catch (Exception e) when (e is InvalidOperationException or FormatException or OverflowException) { throw new JsonException(e.Message, e); }
    }

    /// <summary>
    /// Expects the reader on the first token of the value and leaves it on the last. The reader is
    /// a struct, so it goes by reference, or the caller would not move on.
    /// </summary>
    static object? Read(ref Utf8JsonReader reader, Type type, Action<string>? tellUnknown)
    {
        if (reader.TokenType == JsonTokenType.Null) return null;
        if (type == typeof(string)) return reader.GetString();
        if (type == typeof(int)) return reader.GetInt32();
        if (type == typeof(bool)) return reader.GetBoolean();
        if (type == typeof(long)) return reader.GetInt64();
        if (type.IsEnum) return Enum.ToObject(type, reader.GetInt64());
        // The remaining primitives go through double; 300 for a byte overflows, which the caller
        // sees as a JsonException.
        if (type.IsPrimitive) return Convert.ChangeType(reader.GetDouble(), type);
        if (ItemOf(type) is { } item) return ReadList(ref reader, type, item, tellUnknown);

        if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException($"A {type.Name} was expected.");
        // A struct stays in this one box while its fields are set, so the values aren't lost in a
        // copy.
        object record = Activator.CreateInstance(type)!;
        var fields = FieldsOf(type);
        for (int next = 0; reader.Read() && reader.TokenType == JsonTokenType.PropertyName; next++)
        {
            // Text in field order matches at the expected place without making a string. With
            // fields A, B, C, D and the text A, C, D, the guess fails at C, Find gives 2, and D is
            // met at 3 again.
            int place = next < fields.Length && reader.ValueTextEquals(fields[next].Name.EncodedUtf8Bytes) ? next : Find(fields, reader.GetString()!);
            if (place < 0)
            {
                tellUnknown?.Invoke(reader.GetString()!);
                reader.Skip();
                continue;
            }
            next = place;
            reader.Read();
            // A null leaves the constructor's value; if a name comes twice, the later value that
            // isn't null wins.
            if (Read(ref reader, fields[place].Info.FieldType, tellUnknown) is { } value) fields[place].Info.SetValue(record, value);
        }
        return record;
    }

    static int Find(Field[] fields, string name) => Array.FindIndex(fields, field => field.Info.Name == name);

    static IList ReadList(ref Utf8JsonReader reader, Type type, Type item, Action<string>? tellUnknown)
    {
        if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException($"A list of {item.Name} was expected.");
        // An array's length isn't known until the end, so its items gather in a list and are
        // copied into the typed array afterwards.
        var list = (IList)Activator.CreateInstance(type.IsArray ? typeof(List<object>) : type)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(Read(ref reader, item, tellUnknown));
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(item, list.Count);
        for (int i = 0; i < array.Length; i++) array.SetValue(list[i], i);
        return array;
    }
}
