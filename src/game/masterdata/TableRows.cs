using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Mossbell.Game;

/// <summary>Rows by their key, in the order of their file.</summary>
public sealed class TableRows<TKey, TRow> : IReadOnlyDictionary<TKey, TRow> where TKey : notnull
{
    readonly Dictionary<TKey, int> places;
    TRow[] rows;

    public TableRows() : this([], []) { }

    public TableRows(TRow[] rows, Dictionary<TKey, int> places) => (this.rows, this.places) = (rows, places);

    public int Count => places.Count;
    public TRow this[TKey key] => rows[places[key]];
    public IEnumerable<TKey> Keys => places.Keys;
    public IEnumerable<TRow> Values => rows.Take(Count);

    public bool ContainsKey(TKey key) => places.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TRow row)
    {
        bool found = places.TryGetValue(key, out int place);
        row = found ? rows[place] : default;
        return found;
    }

    /// <exception cref="InvalidDataException">When the key is there already.</exception>
    public void Add(TKey key, TRow row)
    {
        if (!places.TryAdd(key, Count)) throw new InvalidDataException($"The key {key} is there twice.");
        if (Count > rows.Length) Array.Resize(ref rows, Math.Max(4, rows.Length * 2));
        rows[Count - 1] = row;
    }

    public IEnumerator<KeyValuePair<TKey, TRow>> GetEnumerator()
    {
        // Keys are never removed, so they come back in the order in which they were added.
        foreach (var (key, place) in places) yield return new(key, rows[place]);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
