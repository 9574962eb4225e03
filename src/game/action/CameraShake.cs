using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Shakes the camera, changes its field of view for a while and moves it, each by itself. Offsets are added to the place
/// where the camera stood when the first of them began, and it returns there.
/// </summary>
[UpdateOrder(AfterCameras)]
public sealed partial class CameraShake : Component
{
    /// <summary>When what moves the scene's cameras is done.</summary>
    internal const int AfterCameras = UpdateOrderAttribute.Last;

    bool isPause;
    Vector3 originPosition, calcPos, calcRot;
    Quaternion originRotation;
    bool isReturnOriginalPosition = true;

    protected override void OnLateUpdate()
    {
        calcPos = Vector3.Zero;
        ShakeUpdate();
        FOVUpdate();
        CoordinateUpdate();
        if (isShakeStart || isCoordinateStart) Transform.LocalPosition = originPosition + calcPos;
    }

    public void Pause() => isPause = true;
    public void Restart() => isPause = false;
    public bool IsPause() => isPause;

    // ---- where the camera returns ----

    public void SetReferencePosition(Vector3 newPosition) => originPosition = newPosition;
    public void AddReferencePosition(Vector3 addPosition) => originPosition += addPosition;
    public Vector3 GetReferencePosition() => originPosition;
    public void SetReferenceRotation(Quaternion newRotation) => originRotation = newRotation;
    public void AddReferenceRotation(Quaternion addRotation) => originRotation = Angles.FromEuler(Angles.ToEuler(originRotation) + Angles.ToEuler(addRotation));
    public Quaternion GetReferenceRotation() => originRotation;
    public void SetOriginCameraData(Vector3 pos, Quaternion rot) => (originPosition, originRotation) = (pos, rot);

    /// <summary>What runs already keeps the place from which it began.</summary>
    void RememberPosition() { if (!isShakeStart && !isCoordinateStart) originPosition = Transform.LocalPosition; }

    // ---- shake ----

    Vector3 shakePos, shakeRot; // how far to each side, at most; less in every step
    float attenuationPos, attenuationRot;
    float endTime, elapsedTime; // without an end time, it lasts until nothing is left of it
    bool isShakeStart;

    public void Shake(ActionCameraShakeData camData)
    {
        StopTurned();
        isReturnOriginalPosition = camData.isReturnOriginalPosition;
        StartShake(camData.endTime <= 0 ? 0 : camData.endTime - camData.targetTime, new(camData.pos_x, camData.pos_y, camData.pos_z),
            new(camData.rot_x, camData.rot_y, camData.rot_z), camData.AttenuationPos, camData.AttenuationRot);
    }

    public void Shake(float time, Vector3 pos, Vector3 rot, float attenuationPosition, float attenuationRotation)
    {
        StopTurned();
        StartShake(MathF.Max(0, time), pos, rot, attenuationPosition, attenuationRotation);
    }

    public void Shake() => Shake(1, new(0.2f), new(0.2f), 0.01f, 0.01f);

    void StopTurned() { if (isShakeStart) Transform.LocalRotation = originRotation; }

    void StartShake(float seconds, Vector3 pos, Vector3 rot, float lessPos, float lessRot)
    {
        RememberPosition();
        originRotation = Transform.LocalRotation;
        (shakePos, shakeRot, attenuationPos, attenuationRot) = (pos, rot, lessPos, lessRot);
        (endTime, elapsedTime, isShakeStart) = (seconds, 0, true);
    }

    public void ShakeUpdate()
    {
        if (!isShakeStart || isPause) return;
        elapsedTime += Clock.Delta;
        if (endTime > 0 && elapsedTime > endTime) { ShakeEnd(); return; }
        bool moves = Swing(ref shakePos, attenuationPos, out var offset);
        bool turns = Swing(ref shakeRot, attenuationRot, out calcRot);
        if (!moves && !turns) { ShakeEnd(); return; }
        calcPos += offset;
        Transform.LocalRotation = Angles.FromEuler(Angles.ToEuler(originRotation) + calcRot);
    }

    static bool Swing(ref Vector3 most, float less, out Vector3 offset)
    {
        offset = Vector3.Zero;
        bool any = false;
        for (int axis = 0; axis < 3; axis++)
        {
            if (most[axis] <= 0) continue;
            any = true;
            offset[axis] = Chance.Float(-most[axis], most[axis]);
            most[axis] -= less;
        }
        return any;
    }

    public void ShakeEnd()
    {
        if (!isShakeStart) return;
        if (isReturnOriginalPosition) (Transform.LocalPosition, Transform.LocalRotation) = (originPosition, originRotation);
        isShakeStart = false;
    }

    public bool IsCameraShake() => isShakeStart;
}
