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
            nearest = MathF.Min(nearest, Vector2.Distance(new(p.X, p.Z), Vector2.Clamp(new(p.X, p.Z), new(-0.5f, -4), new(0.5f, 4))));
        });
        Assert.True(Vector3.Distance(walker.Transform.Position, new(5, 0, 0)) < 0.1f, $"{walker.Transform.Position}");
        Assert.True(nearest > 0.3f, $"came as near as {nearest}");
        Assert.InRange(steps / 30f, 13.4f / 1.5f, 13.4f / 1.5f + 3);
        Assert.Equal(PathStatus.Complete, walker.Status);
    }
}
