/*
 * Checks each world land by its number and category: two numbers are tied to a category, lands of
 * the category FIELD need their egg texts, and a connection needs its text.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CWorldLandCategoryData.LAND_CATEGORY;

namespace Mossbell.Builder;

public sealed class LandCheck : Check
{
    const int Town = 901, EventLand = 501;

    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var land in tables.Rows<CWorldLandData.SWorldLandData>())
        {
            var value = land.Value;
            // This holds both ways: 901 must be MYTOWN and no other land may be, whereas lands
            // other than 501 may be EVENT_FIELD.
            if ((land.Key == Town) != (value.mLandCategory == MYTOWN)) yield return land.Mistake($"The town's land is {Town}.");
            if (land.Key == EventLand && value.mLandCategory != EVENT_FIELD) yield return land.Mistake("It is the land of the timed events.");
            if (value.mLandCategory == FIELD && (value.mEggNameId < 0 || value.mEggDescriptionId < 0 || value.mLandDescriptionId < 0)) yield return land.Mistake("It hatches: the egg needs a name and a description, and the land its own.");
            if (value is { mConnectLandId1: >= 0, mConnectLandTextId1: < 0 } or { mConnectLandId2: >= 0, mConnectLandTextId2: < 0 }) yield return land.Mistake("A new connection is told to the player and needs its text.");
        }
    }
}
