/*
 * Sends walkers over small grounds and checks where they end up, how they get there and what a
 * step costs. Ground and Walker build the scene, with shapes given flat in x and z. Setting
 * Destination only states the aim: the walker moves in Step, and Walk repeats that until nothing
 * remains of the way or its limit is reached. Walk returns quietly at that limit, so an arrival
 * has to be checked after it. Times are reckoned at 30 steps a second.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class WalkingTests : Stage
{
    static NavigationArea Ground(string shapes)
    {
        var area = new NavigationArea { Shapes = AreaShapes.Parse(shapes, null) };
        new SceneObject("Ground").Add(area);
        return area;
    }

    static WalkingAgent Walker(float x, float z, float radius = 0.4f)
    {
        var thing = new SceneObject("Walker");
        thing.Transform.Position = new(x, 0, z);
        return (WalkingAgent)thing.Add(new WalkingAgent { Radius = radius });
    }

    /// <summary>
    /// The default limit of 1200 steps is 40 seconds. The callback runs after a step and so sees
    /// the positions that step has left.
    /// </summary>
    static void Walk(WalkingAgent walker, int most = 1200, Action? eachStep = null)
    {
        for (int i = 0; i < most && walker.RemainingDistance > 0; i++) { Step(); eachStep?.Invoke(); }
    }

    [Fact]
    public void A_walker_goes_about_an_obstacle_and_stands_where_it_was_sent()
    {
        Ground("box 0,0 20x12\nwithout box 0,0 1x8");
        var walker = Walker(-5, 0);
        walker.Destination = new(5, 0, 0);
        float nearest = float.MaxValue;
        int steps = 0;
        Walk(walker, eachStep: () =>
        {
            steps++;
            var p = walker.Transform.Position;
            // Clamping the position to the box that was cut out gives the nearest point of that
            // box, so this measures the distance from the walker's centre to the obstacle.
            nearest = MathF.Min(nearest, Vector2.Distance(new(p.X, p.Z), Vector2.Clamp(new(p.X, p.Z), new(-0.5f, -4), new(0.5f, 4))));
        });
        Assert.True(Vector3.Distance(walker.Transform.Position, new(5, 0, 0)) < 0.1f, $"{walker.Transform.Position}");
        Assert.True(nearest > 0.3f, $"came as near as {nearest}");
        // In steps this is 268 to 358. Too few would betray a walker that cut through the
        // obstacle, where the straight way is only 10 long.
        Assert.InRange(steps / 30f, 13.4f / 1.5f, 13.4f / 1.5f + 3);
        Assert.Equal(PathStatus.Complete, walker.Status);
    }

    [Fact]
    public void Who_cannot_arrive_says_so_and_goes_as_near_as_possible()
    {
        var area = Ground("box 0,0 8x8\nbox 20,0 8x8");
        var walker = Walker(0, 0);
        walker.Destination = new(20, 0, 0);
        Step(60);
        Assert.Equal(PathStatus.Partial, walker.Status);
        Walk(walker);
        // The first box ends at x = 4, and the centre has to stay a radius of 0.4 inside it, at
        // 3.6.
        Assert.Equal(3.6f, walker.Transform.Position.X, 0.3f);
        // Destination no longer reads 20 here: it has become the nearest place that can be
        // reached.
        Assert.True(Vector3.Distance(walker.Destination, walker.Transform.Position) < 0.1f);
        Assert.True(walker.IsOnArea);

        // This puts it into the gap between the boxes, which runs from x = 4 to 16.
        walker.Warp(new(10, 0, 0));
        Assert.False(walker.IsOnArea);
        area.Object.Destroy();
        walker.Destination = new(3, 0, 0);
        // With the ground destroyed, the status is Invalid as soon as Destination is set, without
        // waiting for a step.
        Assert.Equal(PathStatus.Invalid, walker.Status);
        Step(10);
        Assert.Equal(new(10, 0, 0), walker.Transform.Position);
    }

    [Fact]
    public void Two_who_meet_step_aside_and_one_who_stands_stays_where_it_is()
    {
        Ground("box 0,0 20x10");
        // The one at x = 3 is in the way of both others, and gets no destination.
        var (left, right, standing) = (Walker(-6, 0), Walker(6, 0), Walker(3, 0));
        (left.Destination, right.Destination) = (new(6, 0, 0), new(-6, 0, 0));
        float nearest = float.MaxValue;
        Walk(left, eachStep: () =>
        {
            foreach (var (a, b) in ((WalkingAgent, WalkingAgent)[])[(left, right), (left, standing), (right, standing)])
                nearest = MathF.Min(nearest, Vector3.Distance(a.Transform.Position, b.Transform.Position));
        });
        Walk(right);
        // Two radii of 0.4 touch at a distance of 0.8, so this allows an overlap of 0.05.
        Assert.True(nearest > 0.75f, $"came as near as {nearest}");
        Assert.Equal(6, left.Transform.Position.X, 0.1f);
        Assert.Equal(-6, right.Transform.Position.X, 0.1f);
        Assert.Equal(new(3, 0, 0), standing.Transform.Position);
    }

    [Fact]
    public void A_walker_turns_no_faster_than_its_rate_and_waits_while_stopped()
    {
        Ground("circle 0,0 10");
        var walker = Walker(0, 0);
        walker.Destination = new(0, 0, -5); // right behind it
        float before = 0, fastest = 0;
        Walk(walker, eachStep: () =>
        {
            float now = walker.Transform.EulerAngles.Y;
            // A yaw wraps round at 360, so plain subtraction would take a turn from 0 to 352 for
            // 352 degrees instead of 8.
            fastest = MathF.Max(fastest, MathF.Abs(Angles.Difference(before, now)));
            before = now;
        });
        // A rate of 240 degrees a second is 8 a step; the lower bound of 4 proves that it really
        // turned.
        Assert.InRange(fastest, 4, 240 / 30f + 0.01f);

        walker.Destination = new(0, 0, 5);
        Step(30);
        walker.Stop();
        // These steps let it come to a halt; only the next twenty must leave it where it is.
        // Resume then needs no new Destination.
        Step(20);
        var at = walker.Transform.Position;
        Step(20);
        Assert.Equal(at, walker.Transform.Position);
        walker.Resume();
        Walk(walker);
        Assert.Equal(5, walker.Transform.Position.Z, 0.1f);
    }

    [Fact]
    public void A_place_that_is_taken_is_reached_beside_it()
    {
        Ground("circle 0,0 10");
        var standing = Walker(5, 0, 0.8f);
        var walker = Walker(-5, 0);
        walker.Destination = new(5, 0, 0);
        Walk(walker, 600);
        Assert.Equal(0, walker.RemainingDistance);
        // Radii of 0.8 and 0.4 touch at 1.2. Destination has moved to the spot beside the other
        // one, which is why nothing remains of the way.
        Assert.InRange(Vector3.Distance(walker.Transform.Position, standing.Transform.Position), 1.1f, 1.5f);
        Assert.Equal(0, Vector3.Distance(walker.Transform.Position, walker.Destination), 0.1f);
    }

    [Fact]
    public void A_walker_that_was_carried_away_or_hidden_goes_on_to_its_destination()
    {
        Ground("box 0,0 20x12\nwithout box 0,0 1x8");
        var walker = Walker(-5, 0);
        void Go() { walker.Destination = new(5, 0, 0); }
        Go();
        walker.Object.SetActive(false);
        Step(10);
        walker.Object.SetActive(true);
        // Setting the same Destination again after each step must not keep the walker from getting
        // on.
        Walk(walker, eachStep: Go);
        Assert.Equal(5, walker.Transform.Position.X, 0.1f);

        // The position is set on the Transform and not through Warp, so the agent is not told of
        // the move.
        walker.Transform.Position = new(-3, 0, 2);
        Go();
        Walk(walker);
        Assert.Equal(5, walker.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void Walkers_follow_the_height_of_the_ground()
    {
        var slope = new SceneObject("Slope");
        slope.Transform.LocalPosition = new(0, 1, 0);
        slope.Add<MeshRenderer>().Mesh = new Mesh
        {
            Name = "slope", Indices = [0, 1, 2, 0, 2, 3], Parts = [new("Clay", 0, 6)],
            Vertices = Array.ConvertAll((Vector3[])[new(-10, 0, -10), new(-10, 0, 10), new(10, 10, 10), new(10, 10, -10)], static p => new MeshVertex { Position = p }),
        };
        new SceneObject("Ground").Add(new NavigationArea { Shapes = AreaShapes.Parse("circle 0,0 8", null), Ground = slope });
        var walker = Walker(0, 0);
        walker.Destination = new(6, 0, 0);
        Walk(walker);
        // The mesh is (x + 10) / 2 high, which is 8 at x = 6, and its object stands 1 above zero.
        // The circle itself has no height; that comes from Ground.
        Assert.Equal(1 + 8, walker.Transform.Position.Y, 0.1f);
    }

    /// <summary>A village for two minutes: who has arrived rests and goes elsewhere.</summary>
    [Fact]
    public void Thirty_walkers_all_get_where_they_want_without_trembling_and_cost_little()
    {
        Ground("circle 0,0 12\nstrip 0,0 18,4 26,-6 3\ncircle 28,-8 5\nwithout box 3,3 3x4 20\nwithout circle -4,-3 1.5\nwithout box -4,5 2x2\nwithout box 0,-8 5x1");
        Vector3[] places = [new(-8, 0, 0), new(8, 0, 3), new(0, 0, 9), new(0, 0, -10), new(28, 0, -8), new(6, 0, -7), new(-7, 0, 7), new(0, 0, 0)];
        // Five rows of six, 3.3 apart in x and 2.8 in z, with a broader walker at each fifth
        // place.
        var walkers = Enumerable.Range(0, 30).Select(i => Walker(-9 + i % 6 * 3.3f, -6 + i / 6 * 2.8f, i % 5 == 0 ? 0.6f : 0.35f)).ToArray();
        // For each walker: the steps of rest still left, where 0 means under way; the steps since
        // it set out; its last yaw; and its last turn.
        var (rest, under, yaw, turned) = (new int[30], new int[30], new float[30], new float[30]);
        int trembles = 0, arrivals = 0;
        var times = new List<double>();
        for (int step = 0; step < 30 * 120; step++)
        {
            for (int i = 0; i < walkers.Length; i++)
            {
                var walker = walkers[i];
                Assert.True(walker.IsOnArea);
                float now = walker.Transform.EulerAngles.Y, turn = Angles.Difference(yaw[i], now);
                // A tremble is a turn against the one before it. 2 degrees and then -1.5 give -3
                // and count; 1 and then -1 give only -1 and do not.
                if (turn * turned[i] < -2) trembles++;
                (yaw[i], turned[i]) = (now, turn);
                if (rest[i] > 0) { if (--rest[i] == 0) { walker.Resume(); walker.Destination = places[Chance.Int(0, places.Length)]; under[i] = 0; } continue; }
                // 1500 steps, or 50 seconds, are the most that one way may take.
                Assert.True(++under[i] < 30 * 50, $"{walker.Transform.Position} never gets to {walker.Destination}");
                // Two radii away is near enough, 1.2 for the broad and 0.7 for the others, since
                // several may want the same place at once.
                if (Vector3.Distance(walker.Transform.Position, walker.Destination) >= walker.Radius * 2) continue;
                walker.Destination = walker.Transform.Position;
                walker.Stop();
                rest[i] = Chance.Int(20, 100);
                arrivals++;
            }
            // Only the step is timed, without the checks above.
            long began = System.Diagnostics.Stopwatch.GetTimestamp();
            Step();
            times.Add(System.Diagnostics.Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        }
        Assert.InRange(arrivals, 180, 1000);
        // 30 walkers over 3600 steps make 108000 looks, and one in 200 of them, 540, may be a
        // tremble.
        Assert.InRange(trembles, 0, 30 * 30 * 120 / 200);
        times.Sort();
        // The median is taken, so a few slow steps, such as those with a garbage collection, do
        // not decide the result.
        Assert.True(times[times.Count / 2] < 0.7, $"a step takes {times[times.Count / 2]} ms");
    }

    [Fact]
    public void Things_that_stand_about_are_in_the_way()
    {
        var root = new SceneObject("Town");
        var wall = new SceneObject("Wall", root);
        wall.Transform.Position = new(2, 0, 0);
        var corners = (Vector3[])[new(0, 0, -3), new(0, 3, 0), new(0, 0, 3)];
        wall.Add(new MeshRenderer { Mesh = new() { Name = "wall", Vertices = Array.ConvertAll(corners, static at => new MeshVertex { Position = at }), Indices = [0, 1, 2], Parts = [new("Clay", 0, 3)] } });
        var area = (NavigationArea)root.Add(new NavigationArea { Shapes = AreaShapes.Parse("box 0,0 10x10", null), Among = root });
        // The wall is an upright triangle at x = 2, from z = -3 to 3 and 3 high in its middle. At
        // z = 2.2 it is still 0.8 high and so takes away the room.
        Assert.InRange(area.RoomAt(new(2, 0, 2.2f)), 0, 0.4f);
        Assert.True(area.RoomAt(new(0, 0, 2.2f)) > 0.4f);
        // ReachFrom returns a check for single places. This one lies at the foot of the wall, so a
        // walker with a radius of 0.4 cannot stand there.
        Assert.False(area.ReachFrom(new(0, 0, 0), 0.4f)(new(2, 0, -2.2f)));
    }
}
