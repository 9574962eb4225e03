/*
 * Collects the keys of all tables, then finds the marked columns by reflection and tests each
 * value against the keys of the table it points to.
 */
using System.Reflection;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>Whatever a column marked with <see cref="KeyOfAttribute{T}"/> names must be there.</summary>
public sealed class KeyCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        // Files of the same table share one set, so a key counts as known whichever file holds it.
        var keys = tables.Files.GroupBy(static f => f.Table)
            .ToDictionary(static t => t.Key, static t => t.SelectMany(static f => f.Rows).Select(static r => Convert.ToInt32(r.Key)).ToHashSet());
        // A negative key is a mistake only in a needed column; 0 and above must exist, so a table
        // without files fails each such key.
        return from file in tables.Files where file.Language != "_en"
               from field in file.Columns.Fields
               let named = field.GetCustomAttribute<KeyOfAttribute>()?.Table where named is not null
               let needed = field.IsDefined(typeof(NeededAttribute))
               from row in file.Rows
               let key = Convert.ToInt32(field.GetValue(row.Record))
               where key < 0 ? needed : !(keys.TryGetValue(named, out var known) && known.Contains(key))
               select new TextMistake(key < 0 ? $"{field.Name} is missing." : $"{field.Name}: {named.Name[1..]} has no row {key}.", file.File, row.Row);
    }
}
