/*
 * Finds marked columns by reflection and looks up the names in their rows, either as a resource or
 * as a sprite of the atlas that the attribute gives. Tables in the language "_en" are left out.
 */
using System.Reflection;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>What a column marked with <see cref="ResourceAttribute"/> or <see cref="SpriteInAttribute"/> names must have been made.</summary>
public sealed class ResourceCheck : Check
{
    /// <summary>
    /// Sprite names by atlas, filled by SpritesIn on first use, so that the sheets aren't read
    /// again for each row.
    /// </summary>
    readonly Dictionary<string, HashSet<string>> sprites = [];

    public override IEnumerable<TextMistake> Find(Tables tables) =>
        from file in tables.Files where file.Language != "_en"
        from field in file.Columns.Fields
        let atlas = field.GetCustomAttribute<SpriteInAttribute>()?.Atlas
        where atlas is not null || field.IsDefined(typeof(ResourceAttribute))
        from row in file.Rows
        let name = (string?)field.GetValue(row.Record)
        where name is not null && !(atlas is null ? Resources.Exists(name) : SpritesIn(atlas).Contains(name))
        let what = name == "" ? $"{field.Name} is missing." : $"{field.Name}: there is no {(atlas is null ? name : $"sprite {name} in {atlas}")}."
        select new TextMistake(what, file.File, row.Row);

    /// <summary>
    /// Joins the sprites of the sheets whose path starts with the atlas name, so an atlas may be
    /// spread over several sheets.
    /// </summary>
    HashSet<string> SpritesIn(string atlas)
    {
        if (sprites.TryGetValue(atlas, out var known)) return known;
        var sheets = Resources.Paths.Where(path => path.StartsWith(DefineResource.PATH_UI_ATLAS + atlas, StringComparison.Ordinal));
        return sprites[atlas] = [.. sheets.SelectMany(Resources.SpriteNames)];
    }
}
