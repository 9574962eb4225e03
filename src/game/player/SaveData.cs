using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Texts by their keys, in one enciphered file. Ready-made rooms come as such files among the resources.</summary>
public static class SaveData
{
    /// <summary>Where <see cref="Path"/> names resources and no files.</summary>
    public const string ResourceFolder = "/BundleResources/";

    static Dictionary<string, string> dictionary = [];
    static bool isLoading;
    static string? path;

    public static string Path { get => path ??= Device.Current.DataFolder + "/"; set => path = value; }
    public static string FileName { get; set; } = "Mossbell.Mossbell.savedata.json";

    static string ResourcePath => (Path + FileName).Replace(ResourceFolder, "").Replace(".json", "");

    /// <summary>The file is a resource; it is read when it has come and somebody asks for something.</summary>
    public static void Load()
    {
        ResourceLoader.Load(ResourcePath);
        isLoading = true;
    }

    /// <summary>The texts as they are now.</summary>
    static Dictionary<string, string> Texts
    {
        get
        {
            if (isLoading && ResourceLoader.GetData(ResourcePath) is TextResource resource) dictionary = Read(resource.Text);
            isLoading = false;
            return dictionary;
        }
    }

    static Dictionary<string, string> Read(string text)
    {
        var pairs = new SerializableDictionary<string, string>();
        try
        {
            if (Crypt.Decrypt(text) is { } json) pairs = RecordJson.Read<SerializableDictionary<string, string>>(json) ?? pairs;
        }
        catch (JsonException e) { SystemLog.OutputLogError(e.Message); }
        pairs.Deserialize();
        return pairs.ToObject();
    }

    public static void Save()
    {
        var pairs = new SerializableDictionary<string, string>(Texts);
        pairs.BeforeSerialize();
        File.WriteAllText(Path + FileName, Crypt.Encrypt(RecordJson.Write(pairs, isIndented: false)) + "\n");
    }

    public static void Clear() => dictionary.Clear();
    public static void Remove(string key) => dictionary.Remove(key);

    // ---- values ----

    public static string? GetString(string key) => Texts.GetValueOrDefault(key);
    public static void SetString(string key, string value) => Texts[key] = value;

    /// <summary>Null without the key, 0 when its text is no number.</summary>
    public static int? GetInt(string key) => GetString(key) is { } text ? int.TryParse(text, out int value) ? value : 0 : null;
    public static void SetInt(string key, int value) => SetString(key, value.ToString());

    /// <inheritdoc cref="GetInt"/>
    public static float? GetFloat(string key) => GetString(key) is { } text ? float.TryParse(text, out float value) ? value : 0 : null;
    public static void SetFloat(string key, float value) => SetString(key, value.ToString());

    public static T? GetData<T>(string key) => GetString(key) is { } text ? RecordJson.Read<T>(text) : default;
    public static void SetData<T>(string key, T obj) => SetString(key, RecordJson.Write(obj, isIndented: false));
}

/// <summary>A dictionary as it is written: two lists, and whatever one has more than the other doesn't count.</summary>
public sealed class SerializableDictionary<TKey, TValue>(Dictionary<TKey, TValue> target) where TKey : notnull
{
    public List<TKey> keys = [];
    public List<TValue> values = [];

    public SerializableDictionary() : this([]) { }

    public Dictionary<TKey, TValue> ToObject() => target;

    public void BeforeSerialize() => (keys, values) = ([.. target.Keys], [.. target.Values]);

    public void Deserialize()
    {
        target = new(keys.Count);
        foreach (var (key, value) in keys.Zip(values)) target[key] = value;
    }
}
