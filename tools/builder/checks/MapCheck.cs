/*
 * Compares the lowest map numbers with a fixed list of categories and makes sure that field maps
 * name a stage.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CMapCategoryData.MAP_CATEGORY;

namespace Mossbell.Builder;

/// <summary>Code knows the first maps by their numbers.</summary>
public sealed class MapCheck : Check
{
    /// <summary>
    /// The index is the map's number: 0 is MAP_WORLD, 4 is MAP_HOKORA, and 5 to 8 are all
    /// MAP_MYROOM, so the order must stay.
    /// </summary>
    static readonly CMapCategoryData.MAP_CATEGORY[] first = [MAP_WORLD, MAP_TOWN, MAP_FARM, MAP_MINE, MAP_HOKORA, MAP_MYROOM, MAP_MYROOM, MAP_MYROOM, MAP_MYROOM];

    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        // A table that isn't there is left alone; one with 8 rows is reported.
        if (tables.Has<CMapData.SMapData>() && tables.Rows<CMapData.SMapData>().Count < first.Length) yield return tables.Mistake<CMapData.SMapData>($"The first {first.Length} maps must be there.");
        foreach (var map in tables.Rows<CMapData.SMapData>())
        {
            if (map.Key < first.Length && map.Value.mCategory != first[map.Key]) yield return map.Mistake($"The map {map.Key} must be of the category {first[map.Key]}.");
            if (map.Value is { mCategory: MAP_FIELD, mFieldStageId: < 0 }) yield return map.Mistake("It needs the stage that it shows.");
        }
    }
}
