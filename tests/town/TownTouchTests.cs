/*
 * Sends touches to the real town and checks the camera and the town's state. Drag moves a finger
 * from the middle and leaves it down, so the caller releases it. Find aims the camera and searches
 * the picture for a point that shows the wanted thing, and Tap touches such a point and reports
 * the states that follow. A point from Find holds only until the camera moves.
 */
using System.Numerics;
using Mossbell.Game;
using static Mossbell.Game.MyTownManager;
using static Mossbell.Game.TownObjectData;

namespace Mossbell.Tests;

/// <summary>What a finger does in the town.</summary>
public class TownTouchTests : Stage
{
    static readonly Vector2 middle = new(720, 500);

    public TownTouchTests() => Resources.Open(Repository.BuiltContent);

    static Transform Eye => Camera.Main!.Transform;

    static void Drag(Vector2 way)
    {
        World.Touches.Press(0, middle);
        // Six moves with a step after each, so the town sees a motion and not a jump: 240 across
        // becomes 40 a step.
        for (int i = 1; i <= 6; i++) { World.Touches.Move(0, middle + way * i / 6); Step(); }
    }

    [Fact]
    public void The_town_glides_under_the_finger_and_never_out_of_sight()
    {
        TownVisit.Arrive(late: false);
        TownVisit.LookAt("MiddleLane");
        var place = Eye.Position;
        Drag(new(20, 0));
        Assert.Equal(place, Eye.Position); // a finger is never quite still
        World.Touches.Release(0, middle);

        Drag(new(240, 0));
        var lifted = Eye.Position;
        Assert.True(lifted.X > place.X); // +x lies to the left: the town follows the finger
        World.Touches.Release(0, middle);
        // No finger is down during these steps, so further movement is the glide alone.
        Step(4);
        var glided = Eye.Position;
        Assert.True(glided.X > lifted.X);
        Step(60);
        var rest = Eye.Position;
        // One more step after the sixty must change nothing at all; the positions are compared
        // exactly.
        Step();
        Assert.Equal(rest, Eye.Position);

        var (workshop, furniture, green) = (Stop("Workshop"), Stop("FurnitureShop"), Stop("Green"));
        foreach (var way in (Vector2[])[new(700, 0), new(0, 700), new(-700, 0), new(0, -700)])
        {
            // Eight drags of 700 push far beyond the edge in each direction, and the steps between
            // them let the glide push too.
            for (int i = 0; i < 8; i++) { Drag(way); World.Touches.Release(0, middle); Step(5); }
            Assert.InRange(Eye.Position.X, workshop.X, furniture.X);
            Assert.InRange(Eye.Position.Z, workshop.Z, green.Z);
        }

        static Vector3 Stop(string name) => TownVisit.Ground.Find("Cameras/" + name)!.Transform.Position;
    }

    /// <summary>A point of the picture where such a thing is seen.</summary>
    static Vector2 Find(string camera, Predicate<TownObjectData> isMeant)
    {
        TownVisit.LookAt(camera);
        // Tries every tenth pixel, which at 1440 by 810 means x from 150 to 1280 and y from 100 to
        // 650. A point under a piece of UI is passed over, since the UI would take the touch.
        for (int y = 100; y < Screen.Height - 150; y += 10)
            for (int x = 150; x < Screen.Width - 150; x += 10)
                if (Rays.Cast(Camera.Main!.ScreenToRay(new(x, y)), out var hit) && hit.Object!.Get<TownObjectData>() is { } thing && isMeant(thing) && World.Pointer.Topmost(new(x, y)) is null) return new(x, y);
        throw new InvalidOperationException($"It isn't seen from {camera}.");
    }

    /// <summary>What the town does in the next steps.</summary>
    static List<MYTOWN_STATE> Tap(Vector2 point)
    {
        World.Touches.Press(0, point);
        Step();
        World.Touches.Release(0, point);
        var states = new List<MYTOWN_STATE>();
        // Keeps the state after each of three steps, so that a state that soon gives way to
        // another is still found.
        for (int i = 0; i < 3; i++) { Step(); states.Add(TownVisit.Town.State); }
        return states;
    }

    [Fact]
    public void Houses_shops_and_people_answer_a_tap()
    {
        TownVisit.Arrive(late: true);
        Step(30);
        const int House = 21;
        Predicate<TownObjectData> isHouse = static thing => thing is { mObjectSpecies: OBJECT_SPECIES.BUILDING, mBuildingAnchorId: House };

        World.Touches.Press(0, Find("MiddleLane", isHouse));
        Step();
        // The finger goes down on the house but is lifted at (720, 300), which must not choose the
        // house.
        World.Touches.Release(0, middle - new Vector2(0, 200));
        Step(2);
        Assert.NotEqual(House, TownVisit.Player.GetDestBuildingAnchorId()); // lifted elsewhere
        Tap(Find("MiddleLane", isHouse));
        Assert.Equal(House, TownVisit.Player.GetDestBuildingAnchorId());

        Assert.Contains(MYTOWN_STATE.WAITING_UI, Tap(Find("Workshop", static thing => thing.mObjectSpecies == OBJECT_SPECIES.CARPENTER)));
        // The carpenter's tap left the town waiting for its UI; entering again gives the next tap
        // a fresh town.
        TownVisit.Enter();
        Assert.Contains(MYTOWN_STATE.TALKING, Tap(Find("Workshop", static thing => thing.mObjectSpecies == OBJECT_SPECIES.NPC)));
    }
}
