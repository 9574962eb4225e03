using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CTownData;

namespace Mossbell.Game;

/// <summary>
/// Slides over the town under the finger and glides on when it is lifted. How high the camera is, and how it is turned,
/// depends on where it stands along a rail: from the player's home over the middle lane to the green.
/// </summary>
public sealed class MyTownCameraController : AreaCameraController
{
    const float CAMERA_SPEED_ATTENUATION = 0.6f, FieldOfView = 11;
    const float CAMERA_INITIAL_POSITION_X = 0, CAMERA_INITIAL_POSITION_Y = 9, CAMERA_INITIAL_POSITION_Z = 23;
    const float CAMERA_INITIAL_ROTATION_X = 20, CAMERA_INITIAL_ROTATION_Y = 180, CAMERA_INITIAL_ROTATION_Z = 0;

    /// <summary>A piece of the rail, between two places where the camera can stop.</summary>
    public readonly struct LINE(Transform in_start, Transform in_end)
    {
        public readonly Transform start = in_start, end = in_end;
    }

    Transform mGroundTransform = null!;
    readonly List<LINE> mListLine = [];
    /// <summary>The last step of the camera.</summary>
    Vector3 mPreMoveVector;

    /// <summary>Where the camera stands for an area of the town; null for an area without such a place.</summary>
    public static Transform? GetCameraAnchor(Transform ground, TOWN_AREA area) =>
        CTownData.GetData(area).mTownResourceId is >= 0 and var resource && CTownResourceData.GetData(resource).mCameraAnchorName is { Length: > 0 } name ? ground.Object.Find(name)?.Transform : null;

    public void Initialize(Transform ground_transform)
    {
        mGroundTransform = ground_transform;
        mCamera = Object.Get<Camera>()!;
        mCamera.FieldOfView = FieldOfView;
        Transform.SetPosition(CAMERA_INITIAL_POSITION_X, CAMERA_INITIAL_POSITION_Y, CAMERA_INITIAL_POSITION_Z);
        Transform.SetRotationByEulerAngle(CAMERA_INITIAL_ROTATION_X, CAMERA_INITIAL_ROTATION_Y, CAMERA_INITIAL_ROTATION_Z);

        // Seen from the camera, which looks along -z.
        var workshop = At(TOWN_AREA.CARPENTER).Position;
        (mPositionLimitRight, mPositionLimitForward) = (workshop.X, workshop.Z);
        mPositionLimitLeft = At(TOWN_AREA.FURNITURE).Position.X;
        mPositionLimitBack = At(TOWN_AREA.PARK).Position.Z;

        mListLine.Clear();
        mListLine.Add(new(At(TOWN_AREA.HOME), At(TOWN_AREA.HOUSE_C)));
        mListLine.Add(new(At(TOWN_AREA.HOUSE_C), At(TOWN_AREA.PARK)));

        Transform At(TOWN_AREA area) => GetCameraAnchor(mGroundTransform, area)!;
    }

    protected override void ProcessCameraMove()
    {
        if (BeginOrGoOn())
        {
            var before = Transform.LocalPosition;
            MoveTo(GetCameraMovePosition());
            mPreMoveVector = Transform.LocalPosition - before;
        }
        else if (!mIsDragging)
        {
            mPreMoveVector *= CAMERA_SPEED_ATTENUATION;
            MoveTo(Transform.LocalPosition + mPreMoveVector);
        }
    }

    void MoveTo(Vector3 target)
    {
        GetNearestPoint(ref target, out _, out var rotation, out _);
        target.X = MathF.Min(MathF.Max(target.X, mPositionLimitRight), mPositionLimitLeft);
        target.Z = MathF.Min(MathF.Max(target.Z, mPositionLimitForward), mPositionLimitBack);
        Transform.LocalPosition = target;
        Transform.LocalEulerAngles = rotation;
    }

    /// <summary>Looks a place up on the rail, seen from above, and gives it the height of the camera there.</summary>
    public void GetNearestPoint(ref Vector3 target_position, out Vector3 nearest_position, out Vector3 nearest_rotation, out float length)
    {
        float best = float.MaxValue;
        var (line, point) = (mListLine[0], default(Vector2));
        var target = FromAbove(target_position);
        foreach (var candidate in mListLine)
        {
            var nearest = Nearest(target, FromAbove(candidate.start.Position), FromAbove(candidate.end.Position));
            float distance = Vector2.DistanceSquared(nearest, target);
            if (distance < best) (best, line, point) = (distance, candidate, nearest);
        }

        float fromStart = Vector2.Distance(FromAbove(line.start.Position), point), toEnd = Vector2.Distance(FromAbove(line.end.Position), point);
        float part = fromStart / (fromStart + toEnd);
        nearest_position = Vector3.Lerp(line.start.Position, line.end.Position, part);
        nearest_rotation = Vector3.Lerp(line.start.EulerAngles, line.end.EulerAngles, part);
        length = MathF.Sqrt(best);
        target_position.Y = nearest_position.Y;
    }

    static Vector2 FromAbove(Vector3 place) => new(place.X, place.Z);

    static Vector2 Nearest(Vector2 target, Vector2 start, Vector2 end)
    {
        var way = end - start;
        return start + way * Math.Clamp(Vector2.Dot(target - start, way) / way.LengthSquared(), 0, 1);
    }
}
