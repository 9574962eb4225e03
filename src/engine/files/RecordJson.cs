using System.Text.Json;

namespace Mossbell.Engine;

/// <summary>Plain records as text: each public field under its own name, enums as numbers.</summary>
public static class RecordJson
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true, WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

    /// <summary>Names that the record doesn't have are passed over, and so are zeros at the end.</summary>
    /// <exception cref="JsonException">When the text isn't whole.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text.AsSpan().TrimEnd('\0'), options);
}
