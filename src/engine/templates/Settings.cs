/*
 * Takes settings out of a list one by one as a reader asks for them by key, so that whatever is
 * left when End is called is reported at its place. Call End last, after the known keys have been
 * asked for.
 */
namespace Mossbell.Engine;

/// <summary>The "key=value" words of a line; one that nobody asked for is a mistake.</summary>
public sealed class Settings
{
    readonly Words words;
    readonly List<Setting> settings = [];

    public Settings(Words words)
    {
        this.words = words;
        while (!words.AtEnd && !words.AtBar) settings.Add(words.NextSetting());
    }

    public Settings(IEnumerable<Setting> settings, string file, int row)
    {
        words = new Words("", 0, file, row);
        this.settings.AddRange(settings);
    }

    public string? Text(string key)
    {
        // Takes the first match only: of a key given twice, one is left over for the next request
        // or for End.
        int at = settings.FindIndex(s => s.Key == key);
        if (at < 0) return null;
        string value = settings[at].Value;
        settings.RemoveAt(at);
        return value;
    }

    public float Number(string key, float otherwise) => Read(key, otherwise, Values.Number);
    public bool Flag(string key, bool otherwise) => Read(key, otherwise, static t => (bool)Values.Read(typeof(bool), t)!);

    public T Read<T>(string key, T otherwise, Func<string, T> read)
    {
        // Fetched before Text removes it, since a mistake needs its place.
        var setting = settings.Find(s => s.Key == key);
        if (Text(key) is not { } text) return otherwise;
        try { return read(text); }
        catch (FormatException e) { throw setting.Mistake($"{key}: {e.Message}"); }
    }

    public void End()
    {
        if (settings.Count > 0) throw settings[0].Mistake($"\"{settings[0].Key}\" can't be set here.");
    }
}
