/*
 * Checks the town's tables in three passes that Find joins into one list. Areas wants a camera for
 * certain areas, Places compares building places with the categories that use them, and Buildings
 * follows each building to its next level. The passes share no state, so their order only decides
 * the order of the mistakes.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CTownBuildingCategoryData;
using static Mossbell.Game.CTownBuildingCategoryData.BUILDING_CATEGORY;
using static Mossbell.Game.CTownData.TOWN_AREA;

namespace Mossbell.Builder;

public sealed class TownCheck : Check
{
    /// <summary>The player has at most so many villager houses.</summary>
    const int HouseLimit = 12;

    /// <summary>
    /// Categories whose own row must lead to a place of the same category. Villager houses aren't
    /// among them: they are counted against HouseLimit instead.
    /// </summary>
    static readonly BUILDING_CATEGORY[] single = [MYHOME, BUILDING_CATEGORY.CARPENTER, BUILDING_CATEGORY.FURNITURE, SHOP, BUILDING_CATEGORY.HOKORA, BUILDING_CATEGORY.MINE, BUILDING_CATEGORY.FARM, BUILDING_CATEGORY.LOTTERY, PAINT, POST];

    public override IEnumerable<TextMistake> Find(Tables tables) => [.. Areas(tables), .. Places(tables), .. Buildings(tables)];

    /// <summary>These places bound the camera's way through the town.</summary>
    static IEnumerable<TextMistake> Areas(Tables tables) =>
        from area in tables.Rows<CTownData.STownData>()
        where area.Value.mTOWN_AREA is HOME or CTownData.TOWN_AREA.CARPENTER or CTownData.TOWN_AREA.FURNITURE or PARK or HOUSE_C
        where tables.Find<CTownResourceData.STownResourceData>(area.Value.mTownResourceId) is not { Value.mCameraAnchorName: not null }
        select area.Mistake($"{area.Value.mTOWN_AREA} needs its camera.");

    /// <summary>
    /// Looks at the places alone first, then from the categories to the places they name.
    /// </summary>
    static IEnumerable<TextMistake> Places(Tables tables)
    {
        var places = tables.Rows<CTownBuildingAnchorData.STownBuildingAnchorData>();
        foreach (var place in places)
            if (place.Value.mNeedTownProgress == CTownProgressEnum.TOWN_PROGRESS.TOWN_PROGRESS_02) yield return place.Mistake("The town grows from the first stage to the third.");
        // Eleven villager places are reported, twelve pass. The test for an empty list comes
        // first, because a mistake about the whole table needs a file to point at.
        if (places.Count > 0 && places.Count(static p => p.Value.mBuildingCategory == VILLAGER) < HouseLimit) yield return tables.Mistake<CTownBuildingAnchorData.STownBuildingAnchorData>($"The town needs {HouseLimit} places for villager houses.");
        // A place that isn't found gives null, which differs from any category, so a missing place
        // is reported just like one of the wrong category.
        foreach (var category in tables.Rows<STownBuildingCategoryData>())
            if (single.Contains(category.Value.mBUILDING_CATEGORY) && tables.Find<CTownBuildingAnchorData.STownBuildingAnchorData>(category.Value.mBuildingAnchorId)?.Value.mBuildingCategory != category.Value.mBUILDING_CATEGORY)
                yield return category.Mistake($"{category.Value.mBUILDING_CATEGORY} needs its own place.");
    }

    static IEnumerable<TextMistake> Buildings(Tables tables)
    {
        foreach (var building in tables.Rows<CTownBuildingData.STownBuildingData>())
        {
            var value = building.Value;
            if (value.mBuildingLv < 1) yield return building.Mistake("Levels count from 1.");
            // A building of level 2 must lead to one of level 3 in the same category. An id that
            // finds no row ends the chain and passes.
            if (tables.Find<CTownBuildingData.STownBuildingData>(value.mNextBuildingId) is { } next && (next.Value.mBuildingCategory != value.mBuildingCategory || next.Value.mBuildingLv != value.mBuildingLv + 1))
                yield return building.Mistake($"The building {next.Key} isn't its next level.");
            // The level itself is the key in the level table, and only villager houses are looked
            // up there.
            if (value.mBuildingCategory == VILLAGER && tables.Find<CTownBuildingLevelData.STownBuildingLevelData>(value.mBuildingLv) is null) yield return building.Mistake($"TownBuildingLevelData has no row {value.mBuildingLv}.");
            if (value is { mCatalogNumber: > 0, mBuildingDescriptionId: < 0 }) yield return building.Mistake("The picture book needs its description.");
            if (value.mDevDwarf > 10) yield return building.Mistake("The carpenter has ten apprentices.");
        }
    }
}
