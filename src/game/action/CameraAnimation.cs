using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Plays the camera clips of actions on its own object, "CameraAnimationRoot", which <see cref="CameraAnimationTracking"/>
/// lets the main camera follow. Its place and turn are the camera's; its scale's z is the field of view in degrees.
/// </summary>
public sealed class CameraAnimation : Component
{
    ClipPlayer player = null!;
    Vector3 posBuf, etcBuf; // the main camera as it was before the clip
    Quaternion rotBuf = Quaternion.Identity;
    bool animStart;

    protected override void OnCreate() => player = Object.GetOrAdd<ClipPlayer>();

    protected override void OnUpdate()
    {
        if (!animStart || player.IsPlaying) return;
        animStart = false;
        Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>The clip will play once.</summary>
    public void SetAnimationClip(Clip? anim, string? name)
    {
        if (anim is null || string.IsNullOrEmpty(name)) { SystemLog.OutputLogError("クリップかストリングが不正だよ！！"); return; }
        player.AddClip(anim, name).Wrap = WrapMode.Once;
    }

    public void AttachAnimationData(Clip? animData, string animName) { if (animData is not null) player.AddClip(animData, animName); }

    public void Play(string anim)
    {
        if (animStart) { SystemLog.OutputLogError("他のカメラアニメーションが再生中！！"); return; }
        if (player[anim] is null) return;
        Remember();
        player.Play(anim);
        animStart = true;
    }

    internal void Remember()
    {
        if (Camera.Main is not { } camera) return;
        (posBuf, rotBuf, etcBuf.Z) = (camera.Transform.LocalPosition, camera.Transform.LocalRotation, camera.FieldOfView);
    }

    public void End(string anim)
    {
        player.Stop(anim);
        animStart = false;
    }

    public bool IsPlayingAnimation() => player.IsPlaying;
    public bool IsEndAnimation(string anim) => player[anim] is { } state && state.Length <= state.Time;
    public void SetSpeed(string anim, float speed) { if (player[anim] is { } state) state.Speed = speed; }

    public void SetPosition(Vector3 pos) => Transform.LocalPosition = pos;
    public Vector3 GetPosition() => Transform.Position;
    public Quaternion GetRotate() => Transform.Rotation;
    public Vector3 GetScale() => Transform.LocalScale;
    public Vector3 GetOriginPosition() => posBuf;
    public Quaternion GetOriginRotate() => rotBuf;
    public Vector3 GetOriginScale() => etcBuf;
}
