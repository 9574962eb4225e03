/*
 * Goes through the player's house levels, comparing each with the level numbered just below it,
 * then checks the camera range of the rooms. A negative id means that the floor or the next level
 * isn't there.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

public sealed class HomeCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var home in tables.Rows<CHomeData.SHomeData>())
        {
            var value = home.Value;
            if (value.mNextHomeId >= 0 && value.mNextHomeId != home.Key + 1) yield return home.Mistake("The next level has the next number.");
            // A building row that isn't found gives null, which doesn't match the pattern, so it
            // isn't reported here.
            if (tables.Find<CTownBuildingData.STownBuildingData>(value.mBuildingId) is { Value.mBuildingCategory: not CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME }) yield return home.Mistake($"The building {value.mBuildingId} is no house of the player's.");
            if (value.mResourceId1F < 0) yield return home.Mistake("It needs a ground floor.");
            // Only growth is tested: if level 4 has one extra floor and level 5 has two, 2 > 1 is
            // reported at 5.
            if (tables.Find<CHomeData.SHomeData>(home.Key - 1) is { } before && Rooms(value) > Rooms(before.Value) && home.Key is not (4 or 7)) yield return home.Mistake("A new room opens at the levels 4 and 7, which come with its papers.");
        }
        foreach (var room in tables.Rows<CHomeRoomResourceData.SHomeRoomResourceData>())
            if (room.Value.mRoomCameraRangeId > 2) yield return room.Mistake("A room is small, medium or large: 0, 1 or 2.");
    }

    static int Rooms(CHomeData.SHomeData home) => (home.mResourceId2F >= 0 ? 1 : 0) + (home.mResourceIdB1 >= 0 ? 1 : 0);
}
