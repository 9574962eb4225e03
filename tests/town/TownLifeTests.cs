/*
 * Checks the finished town as a space: whether walkers get everywhere without entering houses,
 * whether a ray from above meets the right building, and whether the camera keeps its stops. The
 * constructor plays the story to its end, and xUnit makes a new instance for each test, so moved
 * cameras and added walkers don't carry over. Places and IsInAWall serve the walking test.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>The built town with its real houses, after the whole story: that is when it is fullest.</summary>
public class TownLifeTests : Stage
{
    public TownLifeTests()
    {
        Machine.Language = "en";
        Resources.Open(Repository.BuiltContent);
        TownVisit.Arrive(late: true);
    }

    static List<Transform> Places() => [.. TownVisit.Ground.Children.Where(static node => node.Name.StartsWith("CharacterAnchors", StringComparison.Ordinal)).SelectMany(static group => group.Children).Select(static node => node.Transform)];

    /// <summary>From all sides the same building stands before them.</summary>
    static bool IsInAWall(Vector3 feet)
    {
        const float Far = 6;
        var body = feet with { Y = 0.5f };
        // Four rays start 6 away and end at the body, so they meet what lies between. A miss or a
        // thing without a building's id counts as 0. Four times 21 means inside house 21; 21, 22,
        // 0, 0 is a gap between two houses and is allowed.
        var met = Array.ConvertAll((Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ], side =>
            Rays.Cast(new(body + side * Far, -side), out var hit, length: Far) && hit.Object!.Get<TownObjectData>() is { mBuildingAnchorId: > 0 } building ? building.mBuildingAnchorId : 0);
        return met[0] > 0 && met.Distinct().Count() == 1;
    }

    [Fact]
    public void People_can_walk_from_every_place_to_every_other_and_never_through_a_wall()
    {
        foreach (var person in World.FindComponent<MyTownManager>()!.GetTownCharacterManager().GetDictionaryCharacterObject().Values) person.SetActive(false); // they stand in each other's way
        var places = Places();
        var walkers = Enumerable.Range(0, 12).Select(i =>
        {
            var walker = new SceneObject($"Walker{i}");
            // Spreads the twelve evenly over the list: with 48 places, walker 1 starts at place 4
            // and walker 2 at place 8.
            walker.Transform.Position = places[i * places.Count / 12].Position;
            return (WalkingAgent)walker.Add(new WalkingAgent { Speed = 4, Radius = i % 3 == 0 ? 0.7f : 0.4f });
        }).ToList();
        // The first goal is the place where the walker already stands. The first pass therefore
        // counts twelve arrivals and hands out the first real destinations.
        var next = walkers.ConvertAll(walker => walkers.IndexOf(walker) * places.Count / 12);
        var since = new int[walkers.Count];
        int arrived = 0;
        for (int step = 0; arrived < places.Count * 2; step++)
        {
            for (int i = 0; i < walkers.Count; i++)
            {
                var (walker, goal) = (walkers[i], places[next[i]].Position);
                Assert.False(step % 5 == 0 && IsInAWall(walker.Transform.Position), $"{walker.Name} is in a wall at {walker.Transform.Position}.");
                Assert.True(step - since[i] < 900, $"{walker.Name} is stuck at {walker.Transform.Position} on the way to {goal}.");
                // Height is left out, since the anchors and the walkers' feet may differ in it.
                if (Vector3.Distance(walker.Transform.Position with { Y = 0 }, goal with { Y = 0 }) > 1.6f) continue;
                arrived++;
                since[i] = step;
                // As 17 is prime, a walker would come through all places unless their count is a
                // multiple of 17: with 40 places it goes 0, 17, 34, 11.
                next[i] = (next[i] + 17) % places.Count;
                walker.Destination = places[next[i]].Position;
            }
            Step();
        }
    }

    [Fact]
    public void Every_building_answers_the_finger()
    {
        // Looks straight down from 30 above each site that has something on it. The first thing
        // hit must carry the tag and the site's own id; otherwise the site's id ends up in the
        // list, which then names the failures.
        var silent = from site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic!
                     let node = TownVisit.Ground.Find($"BuildingAnchor{site.Key:000}")
                     where node?.Children.Count > 0
                     let above = node.Transform.Position + new Vector3(0, 30, -0.25f)
                     where !Rays.Cast(new(above, -Vector3.UnitY), out var hit) || hit.Object!.Tag != "MyTownObject" || hit.Object.Get<TownObjectData>()?.mBuildingAnchorId != site.Key
                     select site.Key;
        Assert.Empty(silent);
    }

    [Fact]
    public void The_camera_stays_where_it_is_put()
    {
        foreach (var stop in TownVisit.Ground.Find("Cameras")!.Children)
        {
            TownVisit.LookAt(stop.Name);
            var camera = Camera.Main!.Transform;
            // LookAt has stepped the world once by now, so whatever moves the camera has had its
            // chance to pull it away.
            Assert.True(Vector3.Distance(camera.Position, stop.Transform.Position) < 0.05f && MathF.Abs(camera.EulerAngles.X - stop.Transform.EulerAngles.X) < 0.1f, $"{stop.Name}: {camera.Position}, {camera.EulerAngles}");
        }
    }
}
