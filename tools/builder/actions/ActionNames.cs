/*
 * Turns the paths and names that an action is written with into row numbers of the resource
 * tables, and tells whether a particle effect goes on without end. Every lookup goes through
 * Table, which reads a table once and keeps it as a map from name to number. Motion first makes
 * sure that the clip stands in its motion set, then looks for its row. Both caches live as long as
 * the instance, so content that changes after the first read isn't noticed.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>Finds the numbers under which actions know their clips, effects and sounds.</summary>
sealed class ActionNames(Products products)
{
    readonly Dictionary<string, Dictionary<string, int>> tables = [];
    readonly Dictionary<string, ClipSet?> sets = [];

    /// <summary>The table that has the clip tells whose it is.</summary>
    public (int Id, int Type, Clip Clip) Motion(string path, Func<string, TextMistake> mistake)
    {
        // The path must hold a slash: "a/b/run" reads the set "a/b.motions" and takes the clip
        // "run" from it.
        int cut = path.LastIndexOf('/');
        // A set without a file is kept as null, so it is looked for once and each clip asked of it
        // ends in the mistake below.
        if (!sets.TryGetValue(path[..cut], out var set)) sets[path[..cut]] = set = products.ReadContent(path[..cut] + ".motions") is { } text ? ClipSet.Parse(text, null) : null;
        if (set?[path[(cut + 1)..]] is not { } clip) throw mistake($"There is no motion {path}.");
        // The place in this list is the Type that Motion returns, from 0 to 2, so the order is
        // part of the result. The first table that has the path wins.
        string[] files = ["Character/CharacterMotionResourceData", "Monster/MonsterMotionResourceData", "Field/FieldTreeMotionResourceData"];
        for (int type = 0; type < files.Length; type++) if (Table(files[type]).TryGetValue(path, out int id)) return (id, type, clip);
        throw mistake($"{path} has no row in {string.Join(", ", files)}.");
    }

    public int Effect(string path) => Find("Effect/EffectResourceData", path);
    public int Sound(string path) => Find("Sound/SoundSeResourceData", path);

    public int Color(string name) => Find("Effect/EffectColorData", name);

    int Find(string table, string name) => Table(table).TryGetValue(name, out int id) ? id : throw new FormatException($"there is no {name} in {table}.");

    /// <summary>Numbers by the text in the column after them; the first one counts.</summary>
    Dictionary<string, int> Table(string path)
    {
        if (tables.TryGetValue(path, out var known)) return known;
        // The empty map is stored before the file is read. A missing table therefore stays known
        // as empty, and Find reports the name as absent.
        tables[path] = known = [];
        path = $"Binary/{path}.table";
        if (products.ReadContent(path) is not { } text) return known;
        var records = TableRecords.Read(path, text).First();
        foreach (var row in records.Rows)
            if (records.Columns.Fields[1].GetValue(row.Record) is string name) known.TryAdd(name, (int)row.Key);
        return known;
    }

    /// <summary>What must be stopped, because it never ends by itself.</summary>
    public bool IsEndless(string effect)
    {
        if (products.ReadContent(effect + ".template") is not { } text) return false;
        var main = products.Assemble(effect + ".template", text).Children.FirstOrDefault()?.Components.Find(static c => c.Type.Equals(nameof(ParticleSystem), StringComparison.OrdinalIgnoreCase));
        // Only a Loop setting of "no" or "false" makes the effect end; a particle system that
        // doesn't mention Loop counts as endless.
        return main is not null && !main.Settings.Exists(static s => s.Key.Equals(nameof(ParticleSystem.Loop), StringComparison.OrdinalIgnoreCase) && s.Value is "no" or "false");
    }
}
