/*
 * Visits the town at a given day and hour and saves a picture of each named area. One arrival
 * serves all the areas of a row, so they share one world that moves on by a step with each
 * picture.
 */
using Mossbell.Game;
using Mossbell.Tests;

namespace Mossbell.Pictures;

/// <summary>The areas of the town, on the first day and after the whole story. It should make one want to stay.</summary>
public class TownPictures
{
    const int MostTriangles = 150_000;

    [Theory]
    [InlineData("first day", 11, "en", "Home", "Workshop", "FurnitureShop", "MiddleLane", "SunnyLane", "Green", "EastGarden")]
    [InlineData("late", 11, "ja", "Home", "Workshop", "FurnitureShop", "MiddleLane", "SunnyLane", "ShadyLane", "Green", "EastGarden", "WestGarden", "Lottery")]
    [InlineData("late morning", 7, "en", "Home", "Green")]
    [InlineData("late evening", 18, "en", "Home", "MiddleLane")]
    [InlineData("late night", 22, "en", "Home", "MiddleLane", "Green")]
    public void Areas(string when, int hour, string language, params string[] areas) => PictureStage.Play(() =>
    {
        // The name of the row also picks the state: "late morning" begins with "late" and so shows
        // the town after the story.
        TownVisit.Arrive(when.StartsWith("late", StringComparison.Ordinal), hour);
        for (int i = 0; i < 200; i++) World.Current.Step();
        foreach (var area in areas)
        {
            TownVisit.LookAt(area);
            PictureStage.Save($"town {when} {area}");
            // Must follow Save, whose drawing sets the count for this area.
            Assert.InRange(PictureStage.Picture.Triangles, 0, MostTriangles);
        }
    }, language: language);
}
