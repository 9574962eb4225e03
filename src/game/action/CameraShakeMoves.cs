/*
 * Runs the two timed moves of the camera, one for its field of view and one for its place. A start
 * method stores the goal and the three durations, and OnLateUpdate then calls the update methods
 * in every step. The field of view is written straight to the camera, while the place only adds an
 * offset to calcPos, which OnLateUpdate puts on top of originPosition together with the shake.
 * Both stop counting while isPause is set.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

// Both moves approach their goal, keep it for a while and return.
public sealed partial class CameraShake
{
    /// <summary>
    /// Each move has its own state of this type, so the two can be in different phases at once.
    /// </summary>
    enum Phase { Approach, Keep, Return }

    // ---- field of view ----

    float originFOV, fovBefore, fov, fovApproach, fovKeep, fovReturn, fovElapsedTime;
    Phase fovState;
    bool isFOVStart;

    public void FOV(ActionCameraShakeData camData) => FOV(camData.fov, camData.fovApproach, camData.fovKeep, camData.fovReturn);

    public void FOV(float fovT, float fovA, float fovK, float fovR)
    {
        // A goal of 0 or less starts nothing and leaves a running change as it is.
        if (fovT <= 0 || Object.Get<Camera>() is not { } camera) return;
        fovBefore = camera.FieldOfView;
        // One that takes over from another still leads back to the view from before both.
        if (!isFOVStart) originFOV = fovBefore;
        (fov, fovApproach, fovKeep, fovReturn) = (fovT, fovA, fovK, fovR);
        (fovElapsedTime, fovState, isFOVStart) = (0, Phase.Approach, true);
    }

    public void FOVUpdate()
    {
        if (!isFOVStart || Clock.Delta <= 0 || isPause || Object.Get<Camera>() is not { } camera) return;
        fovElapsedTime += Clock.Delta;
        // Time counts from the start of the whole move, so later phases subtract the durations
        // before them.
        float since = fovElapsedTime;
        switch (fovState)
        {
            // Sets the goal exactly, since the added steps seldom end on it. This case must come
            // before the plain one: with an approach of 0 it is taken at once, and nothing is
            // divided by 0.
            case Phase.Approach when since > fovApproach: (camera.FieldOfView, fovState) = (fov, Phase.Keep); break;
            // From 60 to 40 in 0.5 seconds, a step of 0.1 seconds adds -4.
            case Phase.Approach: camera.FieldOfView += (fov - fovBefore) * Clock.Delta / fovApproach; break;
            case Phase.Keep when since - fovApproach > fovKeep: fovState = Phase.Return; break;
            case Phase.Return when since - fovApproach - fovKeep > fovReturn: (camera.FieldOfView, isFOVStart) = (originFOV, false); break;
            case Phase.Return: camera.FieldOfView += (originFOV - fov) * Clock.Delta / fovReturn; break;
        }
    }

    // ---- place ----

    Vector3 coordinateTarget;
    float coordinateApproach, coordinateKeep, coordinateReturn, coordinateElapsedTime;
    Phase coordinateState;
    bool isCoordinateStart;

    public void Coordinate(ActionCameraShakeData camData) =>
        Coordinate(camData, new(camData.coordinatePos_x, camData.coordinatePos_y, camData.coordinatePos_z), false);

    /// <summary>Moves by the target, or towards it when it is somebody's place.</summary>
    public void Coordinate(ActionCameraShakeData camData, Vector3 target, bool isObjectTarget)
    {
        // Must come first, as the next line measures from originPosition.
        RememberPosition();
        // Turns a place into an offset from the origin: with the origin's X at 2, the target's at
        // 5 and coordinatePos_x 1, the offset is 4 and the camera ends at 6. The height comes from
        // the data alone.
        if (isObjectTarget) target = new(target.X - originPosition.X + camData.coordinatePos_x, camData.coordinatePos_y, target.Z - originPosition.Z + camData.coordinatePos_z);
        StartCoordinate(target, camData.coordinateApproach, camData.coordinateKeep, camData.coordinateReturn);
    }

    public void Coordinate(Vector3 targetVec, float approachTime, float keepTime, float returnTime)
    {
        originPosition = Transform.LocalPosition;
        StartCoordinate(targetVec, approachTime, keepTime, returnTime);
    }

    void StartCoordinate(Vector3 target, float approachTime, float keepTime, float returnTime)
    {
        (coordinateTarget, coordinateApproach, coordinateKeep, coordinateReturn) = (target, approachTime, keepTime, returnTime);
        (coordinateElapsedTime, coordinateState, isCoordinateStart) = (0, Phase.Approach, true);
    }

    public void CoordinateUpdate()
    {
        if (!isCoordinateStart || Clock.Delta <= 0 || isPause) return;
        coordinateElapsedTime += Clock.Delta;
        // The share of the offset that applies in this step; it stays 1 while keeping and in the
        // steps that change phase.
        float since = coordinateElapsedTime, part = 1;
        switch (coordinateState)
        {
            case Phase.Approach when since > coordinateApproach: coordinateState = Phase.Keep; break;
            // A share of the whole and not an increment, because calcPos starts from zero in every
            // OnLateUpdate: 0.2 of 0.5 seconds gives 0.4.
            case Phase.Approach: part = since / coordinateApproach; break;
            case Phase.Keep when since - coordinateApproach > coordinateKeep: coordinateState = Phase.Return; break;
            case Phase.Return:
                since -= coordinateApproach + coordinateKeep;
                if (since > coordinateReturn)
                {
                    (Transform.LocalPosition, isCoordinateStart) = (originPosition, false);
                    Log.Info($"The camera is back at {originPosition}.");
                    return;
                }
                // Runs from 1 down to 0: 0.1 seconds into a return of 0.5, 0.8 of the offset is
                // left.
                part = 1 - since / coordinateReturn;
                break;
        }
        calcPos += coordinateTarget with { Z = 0 } * part; // never nearer or farther
    }
}
