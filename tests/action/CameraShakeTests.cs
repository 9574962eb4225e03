/*
 * Checks what moves the main camera during an action: shakes, zooms, moves and a camera clip. Each
 * test starts from a camera at (1, 2, 3) with a view of 40, lets the effect run for some steps at
 * 30 a second, and checks that the camera gets back what it had.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class CameraShakeTests : Stage
{
    readonly Camera camera;
    readonly CameraShake shake;

    public CameraShakeTests()
    {
        camera = new SceneObject("Main Camera").Add(new Camera { FieldOfView = 40 }) as Camera ?? throw new InvalidOperationException();
        camera.Transform.LocalPosition = new(1, 2, 3);
        shake = camera.Object.Add<CameraShake>();
    }

    Vector3 Place => camera.Transform.LocalPosition;

    [Fact]
    public void A_shake_dies_away_and_leaves_the_camera_where_it_was()
    {
        shake.Shake();
        Step(20);
        Assert.NotEqual(new(1, 2, 3), Place);
        // One step before the end the camera is still off its place, but by no more than 0.05.
        Assert.InRange(Vector3.Distance(new(1, 2, 3), Place), 0, 0.05f);
        Assert.True(shake.IsCameraShake());
        Step();
        Assert.Equal((false, new Vector3(1, 2, 3), Quaternion.Identity), (shake.IsCameraShake(), Place, camera.Transform.LocalRotation));
    }

    [Fact]
    public void A_shake_without_end_lasts_as_long_as_its_time()
    {
        // Only the difference counts, 2.5 - 2 = 0.5 seconds or 15 steps; the shake starts at once
        // and doesn't wait for targetTime.
        shake.Shake(new ActionCameraShakeData { targetTime = 2, endTime = 2.5f, pos_x = 0.1f });
        Step(15);
        Assert.True(shake.IsCameraShake());
        Step(2);
        Assert.False(shake.IsCameraShake());
    }

    [Fact]
    public void A_second_zoom_leads_back_to_the_first_view()
    {
        shake.FOV(20, 0.5f, 0, 0.5f);
        Step(8);
        // Eight steps are 0.27 of 0.5 seconds, so the view has gone 53% of the way from 40 to 20,
        // to about 29.3.
        Assert.InRange(camera.FieldOfView, 29, 30);
        shake.FOV(60, 0, 0, 0);
        shake.FOV(0, 1, 1, 1); // none
        Step();
        Assert.Equal(60, camera.FieldOfView);
        Step(3);
        // Back to 40, not to the 29.3 at which the second zoom interrupted the first.
        Assert.Equal(40, camera.FieldOfView);
    }

    [Fact]
    public void A_second_zoom_starts_from_the_view_of_its_moment()
    {
        shake.FOV(20, 0, 1, 0);
        Step();
        shake.FOV(30, 1, 0, 0);
        Step(15);
        // Half a second of one, halfway from 20 to 30. Starting from the original 40 it would be
        // 35.
        Assert.Equal(25, camera.FieldOfView, 0.01f);
    }

    [Fact]
    public void A_move_goes_and_returns_but_never_nearer()
    {
        shake.Coordinate(new Vector3(1, 2, 3), 0.5f, 0.2f, 0.5f);
        Step(17);
        // The way there took 15 steps and the camera now waits. X and Y were added to its place,
        // but Z was left out.
        Assert.Equal(new(2, 4, 3), Place);
        shake.Pause();
        // Longer than the rest of the move, so the return below can only be right if the pause
        // held time still.
        Step(60);
        shake.Restart();
        Step(40);
        Assert.Equal(new(1, 2, 3), Place);
    }

    [Fact]
    public void A_clip_leads_the_camera_and_gives_it_back()
    {
        var root = new SceneObject("CameraAnimationRoot").Add<CameraAnimation>();
        var tracking = camera.Object.Add<CameraAnimationTracking>();
        root.SetAnimationClip(ClipSet.Parse("fly 0.5 loop: keys . move-x 0=5, keys . scale-z 0=25", null).Clips[0], "fly");
        tracking.TrackingStart();
        root.Play("gone");
        Step(2);
        // A clip that doesn't exist ends the tracking by itself and leaves the camera untouched.
        Assert.Equal((new Vector3(1, 2, 3), 40, false), (Place, camera.FieldOfView, tracking.IsTracking()));

        tracking.TrackingStart();
        root.Play("fly");
        Step(5);
        // The clip's move-x gives the place and its scale-z the angle of view.
        Assert.Equal((new Vector3(5, 0, 0), 25), (Place, camera.FieldOfView));
        root.Play("fly");
        Assert.Equal(["Error:他のカメラアニメーションが再生中！！"], TakeErrors());
        // 25 steps in all are 0.83 seconds, past the clip's 0.5: it runs once for the camera
        // although it is marked as a loop.
        Step(20);
        Assert.Equal((new Vector3(1, 2, 3), 40, false), (Place, camera.FieldOfView, tracking.IsTracking()));
    }
}
