/*
 * Compares what stands on the town's sites with what the player's data says. Sites turns anchors
 * into short texts of object names, and Give and Clear write the data behind them. One test drives
 * a TownBuildingManager of its own over the same ground; the other completes quests and enters the
 * town again to see the buildings change.
 */
using Mossbell.Game;
using static Mossbell.Game.CCharacterSpeciesEnum.CHARACTER_SPECIES;
using static Mossbell.Game.CQuestEnum.QUEST_STATUS;

namespace Mossbell.Tests;

/// <summary>What stands on the sites of the real town.</summary>
public class TownBuildingTests : Stage
{
    const int StumpHouse = 2001001, TeapotHouse = 2003001, Workshop = 2, Store = 4;

    public TownBuildingTests() => Resources.Open(Repository.BuiltContent);

    static PlayerDataManager Player => TownVisit.Player;

    static string[] On(string node) => [.. TownVisit.Ground.Find(node)!.Children.Select(static thing => thing.Name)];

    /// <summary>
    /// Joins the children of both anchors of a site with spaces: 21 reads BuildingAnchor021 and
    /// SignAnchor021 and may give "StumpHouse Elf", while a site with nothing on it gives an empty
    /// text.
    /// </summary>
    static string[] Sites(params int[] anchors) => [.. anchors.Select(static anchor => string.Join(' ', On($"BuildingAnchor{anchor:000}").Concat(On($"SignAnchor{anchor:000}"))))];

    static void Give(int anchor, int building, CCharacterSpeciesEnum.CHARACTER_SPECIES people) => Player.SetBuildingParam(anchor, new(building, (int)people));

    static void Clear(int anchor) => Player.SetBuildingParam(anchor, new(-1, -1));

    [Fact]
    public void Lots_and_houses_follow_what_the_player_does()
    {
        TownVisit.Arrive(late: false, prepare: static () =>
        {
            Give(21, StumpHouse, ELF);
            Clear(22);
        });
        Assert.Equal(["StumpHouse Elf", "", "Lot"], Sites(21, 22, 23));

        // The world doesn't step this manager, so Changed has to call its Update.
        var buildings = new TownBuildingManager();
        buildings.LoadResource();
        buildings.Initialize(TownVisit.Ground.Transform, false, 0);
        Give(23, TeapotHouse, SAGE);
        // The house comes from the data given just above, since -1 names neither a building nor a
        // people.
        buildings.SetBuilding(23, -1, -1);
        Assert.Equal("TeapotHouse Sage", Changed(23));

        Give(22, StumpHouse, ELF);
        Clear(21);
        buildings.RelocateBuilding(21, 22);
        Assert.Equal("StumpHouse Elf", Changed(22));
        Assert.Equal([""], Sites(21));

        buildings.RemoveBuildingAll();
        Assert.Equal(["Lot", "Lot", "Lot"], Sites(21, 22, 23));

        string Changed(int anchor)
        {
            // Taken after the request was made, so the change has to come in a later Update; had
            // it come at once, StepUntil would give up after 1000 steps.
            var before = Sites(anchor)[0];
            TownVisit.StepUntil(() => { buildings.Update(); return Sites(anchor)[0] != before; });
            return Sites(anchor)[0];
        }
    }

    [Fact]
    public void The_story_opens_the_store_and_raises_the_workshop()
    {
        TownVisit.Arrive(late: false);
        Assert.Empty(On("BuildingAnchor004"));
        // Read before the quests are completed, because entering the town afterwards replaces the
        // workshop's id with that of its next building.
        int first = Player.GetBuildingParam(Workshop).mBuildingId, next = CTownBuildingData.GetData(first).mNextBuildingId;

        foreach (int quest in (int[])[CTownBuildingData.GetData(Player.GetBuildingParam(Store).mBuildingId).mTrigerQuestID, CTownBuildingData.GetData(next).mTrigerQuestID]) Player.SetQuestStatusById(quest, QUEST_COMPLETE);
        TownVisit.Enter();
        Assert.Single(On("BuildingAnchor004"));
        Assert.Equal(next, Player.GetBuildingParam(Workshop).mBuildingId);
    }
}
