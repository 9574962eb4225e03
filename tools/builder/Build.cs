/*
 * Run holds a lock on the output folder, recalls the entries of the last build and goes through
 * the makers stage by stage. In each stage a source whose key still matches keeps its entry, and
 * MakeAll makes the others side by side. A stage with mistakes is the last one; without any, the
 * whole content is checked and leftovers are deleted. The entries are then saved for the next
 * build. Hashes and mistakes are kept for the life of the object, so each Build is good for one
 * Run.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>
/// Brings the built files up to date. It remembers what each was made from and makes only what would come out
/// differently; what has lost its source is removed. Each mistake is told with file, row and column.
/// </summary>
public sealed class Build(string content, string output, IReadOnlyList<Maker> makers, Action<string> say, Action? betweenStages = null)
{
    /// <summary>
    /// Written holds paths under the output folder, Read those under content that the maker used
    /// besides the source itself.
    /// </summary>
    sealed record Entry(string Key, string[] Written, string[] Read);

    readonly string memory = Path.Combine(output, "memory.json");
    /// <summary>
    /// Each path is hashed once, so a file edited during the build still counts as it was when
    /// first read.
    /// </summary>
    readonly ConcurrentDictionary<string, string> hashes = [];
    readonly ConcurrentBag<TextMistake> mistakes = [];

    public IReadOnlyList<TextMistake> Mistakes => [.. mistakes.DistinctBy(static m => m.Message).OrderBy(static m => m.File, StringComparer.Ordinal).ThenBy(static m => m.Row)];
    public int Made { get; private set; }

    public bool Run()
    {
        Directory.CreateDirectory(output);
        using var turn = WaitForTurn();
        var before = Remember();
        var now = new ConcurrentDictionary<string, Entry>();
        var sources = Directory.EnumerateFiles(content, "*", SearchOption.AllDirectories)
            .Select(file => new Source(Path.GetRelativePath(content, file).Replace('\\', '/'), file)).OrderBy(static s => s.Path, StringComparer.Ordinal).ToList();

        foreach (var stage in makers.GroupBy(static m => m.Stage).OrderBy(static g => g.Key))
        {
            // Lets the caller refresh its view of the output, so that this stage finds what the
            // one before it wrote.
            betweenStages?.Invoke();
            var work = (from maker in stage from source in sources where source.Path.EndsWith(maker.Ending, StringComparison.Ordinal) select (maker, source)).ToList();
            var stale = new List<(Maker Maker, Source Source)>();
            foreach (var (maker, source) in work)
            {
                // What a maker reads is known only once it has run, so the key is worked out from
                // the list of last time. A product that was deleted also makes its source stale.
                if (before.TryGetValue(source.Path, out var entry) && entry.Key == KeyOf(maker, source, entry.Read) && Array.TrueForAll(entry.Written, w => File.Exists(Path.Combine(output, w)))) now[source.Path] = entry;
                else stale.Add((maker, source));
            }
            MakeAll(stale, now);
            if (!mistakes.IsEmpty) break; // later stages would only repeat them
        }

        betweenStages?.Invoke();
        if (mistakes.IsEmpty) foreach (var mistake in Check.FindAll(sources).Concat(FindRivals(now))) mistakes.Add(mistake);
        // After a mistake the new entries are incomplete, and files that are still wanted would be
        // deleted.
        if (mistakes.IsEmpty) RemoveLeftovers(now);
        // Sources that failed or weren't reached get their old entries back. The old key of a
        // changed source doesn't match, so it is tried again next time, while untouched ones
        // needn't be made anew.
        foreach (var (path, entry) in before) if (!mistakes.IsEmpty) now.TryAdd(path, entry);
        File.WriteAllText(memory, JsonSerializer.Serialize(now.OrderBy(static e => e.Key, StringComparer.Ordinal).ToDictionary()));
        return mistakes.IsEmpty;
    }

    void MakeAll(List<(Maker Maker, Source Source)> stale, ConcurrentDictionary<string, Entry> now)
    {
        int done = 0;
        // Without buffering each thread takes one item at a time, so none waits in line behind a
        // slow one.
        Parallel.ForEach(Partitioner.Create(stale, EnumerablePartitionerOptions.NoBuffering), item =>
        {
            var (maker, source) = item;
            var products = new Products(content, output);
            try
            {
                maker.Make(source, products);
                now[source.Path] = new Entry(KeyOf(maker, source, products.Read), [.. products.Written], [.. products.Read]);
            }
            catch (TextMistake mistake) { mistakes.Add(mistake); }
            catch (FormatException e) { mistakes.Add(new TextMistake(e.Message, source.Path, 1)); }
            say($"{Interlocked.Increment(ref done)} of {stale.Count}: {source.Path}");
        });
        // Counts the sources that were tried, those with mistakes included.
        Made += stale.Count;
    }

    /// <summary>Two builds at once would write over each other.</summary>
    FileStream WaitForTurn()
    {
        while (true)
        {
            // With FileShare.None a second build gets an IOException here and tries again until
            // the first one closes its stream.
            try { return new FileStream(Path.Combine(output, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
            catch (IOException) { Thread.Sleep(200); }
        }
    }

    Dictionary<string, Entry> Remember()
    {
        // With no memory, or one that can't be read, everything counts as stale.
        try { return File.Exists(memory) ? JsonSerializer.Deserialize<Dictionary<string, Entry>>(File.ReadAllText(memory)) ?? [] : []; }
        catch (JsonException) { return []; }
    }

    /// <summary>Two sources that make the same file: which of them the game got would be luck.</summary>
    static IEnumerable<TextMistake> FindRivals(IReadOnlyDictionary<string, Entry> now) =>
        from file in now.SelectMany(static entry => entry.Value.Written, static (entry, file) => (Source: entry.Key, File: file)).GroupBy(static made => made.File, static made => made.Source)
        where file.Count() > 1 select new TextMistake($"{file.Key} is made from {string.Join(" and ", file.Order(StringComparer.Ordinal))}.", file.Max()!, 1);

    void RemoveLeftovers(IReadOnlyDictionary<string, Entry> now)
    {
        var wanted = now.Values.SelectMany(static e => e.Written).Append("memory.json").Append("lock").ToHashSet();
        foreach (var file in Directory.EnumerateFiles(output, "*", SearchOption.AllDirectories))
            if (!wanted.Contains(Path.GetRelativePath(output, file).Replace('\\', '/'))) File.Delete(file);
    }

    /// <summary>Compares what is in the files, not their dates.</summary>
    string KeyOf(Maker maker, Source source, IEnumerable<string> read)
    {
        var key = new StringBuilder(maker.Version).Append(HashOf(source.Path));
        foreach (var path in read) key.Append(path).Append(HashOf(path));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key.ToString())));
    }

    /// <summary>Of a folder, only what is in it.</summary>
    string HashOf(string path) => hashes.GetOrAdd(path, p =>
    {
        // A missing file has the hash "none", so the key changes once it appears. For a folder the
        // names of its files count, not what is in them or in folders below.
        var file = Path.Combine(content, p);
        if (Directory.Exists(file)) return string.Join(',', Directory.EnumerateFiles(file).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        return File.Exists(file) ? Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file))) : "none";
    });
}
