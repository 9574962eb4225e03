/*
 * Two components for viewing models. The first passes requests on to a ClipPlayer, remembers the
 * name last played and the time at which it was stopped, and turns the model by the movement of
 * finger 0 between updates. The second works alone: in each update it places its object from the
 * angle and length last set, then turns it to the target point.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>For looking at a model's motions: plays and holds its clips, and turns it with the mouse while Alt is held.</summary>
public sealed class ActionTargetController : Component
{
    const float PixelsOfAxis = 20;

    ClipPlayer player = null!;
    float animationFlame; // where the clip was stopped
    float rotX;
    float mouse;

    public string? playingAnimation { get; set; }

    protected override void OnCreate() => player = Object.GetOrAdd<ClipPlayer>();

    ClipState? Current => playingAnimation is null ? null : player[playingAnimation];

    /// <summary>A clip that was stopped goes on from there.</summary>
    public void Play(string name)
    {
        if (player[name] is { } clip)
        {
            player.CrossFade(name, 0.3f);
            // Undoes FrameStep(false), which holds a clip by setting its speed to 0.
            clip.Speed = 1;
            // Stopped at 1.2 and played again under the same name, the clip goes on from 1.2. The
            // field returns to 0, so a further Play doesn't jump back there.
            if (playingAnimation == name && animationFlame > 0) (clip.Time, animationFlame) = (animationFlame, 0);
        }
        else Log.Info("MonsterController > Animation data is not found");
        // The name is kept even when there is no such clip; Current is then null, and
        // GetAnimationTime gives 0.
        playingAnimation = name;
    }

    public void Stop()
    {
        if (Current is { Time: > 0 } clip) animationFlame = clip.Time;
        player.Stop();
    }

    public void Stop(string animation) => player.Stop(animation);

    public void SetAnimationMode(WrapMode mode) { foreach (var clip in player.States) clip.Wrap = mode; }
    public WrapMode GetAnimationMode() => player.States.Count > 0 ? player.States[0].Wrap : WrapMode.Once;
    public ClipState? GetAnimationClip(string animName) => player[animName];

    /// <summary>Within one pass of the clip.</summary>
    public float GetAnimationTime()
    {
        // A length of 0 must not reach the loop, which would subtract nothing for ever.
        if (Current is not { Length: > 0 } clip) return 0;
        // A looping clip's time may run past its length: 5 seconds into a clip of 2 gives 1.
        // Exactly 2 stays 2.
        float time = clip.Time;
        while (time > clip.Length) time -= clip.Length;
        return time;
    }

    public void FrameStep(bool flag) { if (Current is { } clip) clip.Speed = flag ? 1 : 0; }

    public void RotateMonster(float x)
    {
        rotX = ClampAngle(rotX + x, -360, 360);
        Transform.LocalEulerAngles = new(0, rotX, 0);
    }

    /// <summary>
    /// Sets only the stored angle; the model takes it up at the next RotateMonster.
    /// </summary>
    public void setRot(float rot) => rotX = rot;

    /// <summary>
    /// Whole turns are taken off before the limits apply, so 725 becomes 5 and isn't cut to 360.
    /// </summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        while (angle < -360) angle += 360;
        while (angle > 360) angle -= 360;
        return Math.Clamp(angle, min, max);
    }

    protected override void OnUpdate()
    {
        float before = mouse;
        foreach (var touch in World.Current.Touches.Now)
        {
            if (touch.Finger != 0) continue;
            // Noted even when Alt isn't held, so that a turn begun in the middle of a drag counts
            // from the last position and doesn't jump.
            mouse = touch.Position.X;
            if (touch.Phase is not (TouchPhase.Moved or TouchPhase.Stationary) || !Keyboard.IsHeld(Key.Alt)) continue;
            // Moving 20 pixels to the right turns the model by -5 degrees.
            RotateMonster(-5 * (mouse - before) / PixelsOfAxis);
            return;
        }
        if (Keyboard.WasPressed(Key.A)) rotX = 0;
    }
}

/// <summary>Keeps its object on a circle about its parent, looking at a point.</summary>
public sealed class ActionTargetControllerPlus : Component
{
    Vector3 targetPos;
    float targetAngle, stages = 1, lengthTarget = 1;

    public void SetTargetPosition(Vector3 pos) => targetPos = pos;
    public void SetTargetAngle(float angle) => targetAngle = angle;
    public void SetStages(float value) => stages = value;
    public float GetStages() => stages;
    public void SetLength(float length) => lengthTarget = length;
    public float GetLengthTarget() => lengthTarget;

    protected override void OnUpdate()
    {
        var (sin, cos) = MathF.SinCos(Angles.Radians(targetAngle));
        // Angle 0 lies on the parent's Z axis and 90 on its X axis. The place must be set before
        // LookAt, whose direction depends on it.
        Transform.LocalPosition = new Vector3(sin, 0, cos) * (1.7f * lengthTarget);
        Transform.LookAt(targetPos);
    }
}
