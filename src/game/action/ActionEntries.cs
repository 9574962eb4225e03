namespace Mossbell.Game;

/// <summary>
/// Something in an action that happens at its time. Entries without <c>use</c> never do. An end time of -1 means none;
/// ids are rows of tables, and an attach point is an <see cref="ActionNodesData.ACT_EFF_POS"/>.
/// </summary>
public abstract class ActionEntry
{
    internal ActionEntry Copy() => (ActionEntry)MemberwiseClone();
}

/// <summary>An entry that may belong to a group of which only one is chosen.</summary>
public abstract class ActionFileEntry : ActionEntry
{
    internal abstract int? Group { get; }
    internal abstract bool IsChosen { get; }
    internal abstract void Choose(bool isChosen);
}

/// <summary>A clip, or a sound.</summary>
public sealed class ActionFileDataLight : ActionFileEntry
{
    public float targetTime;
    public string path = "";
    public int id;
    public int flag;
    public bool use, played;
    public bool isLoop; // a clip that plays already fades over to its own beginning
    public float endTime = -1;
    public bool ended;
    public bool isRandom;
    public int randomGroup;
    public bool isRandomPlay;

    internal override int? Group => isRandom ? randomGroup : null;
    internal override bool IsChosen => isRandomPlay;
    internal override void Choose(bool isChosen) { isRandomPlay = isChosen; played |= !isChosen; }
}

/// <summary>An effect on the character, or on each of the targets.</summary>
public sealed class ActionFileData : ActionFileEntry
{
    public float targetTime;
    public string path = "";
    public int id;
    public int flag; // the attach point
    public bool use, played;
    public float pos_x, pos_y, pos_z, rot_x, rot_y, rot_z;
    public float startSize = 1, animationSpeed = 1;
    public bool isFollowParent, ignoreNodeRotate;
    public int layer;
    public bool colorUse;
    public int colorNum;
    public float colorRed = 1, colorGreen = 1, colorBlue = 1;
    public bool isMyself = true;
    public float endTime = -1; // an effect that loops needs one
    public int index;
    public bool ended, isUseLayer;
    public bool isRandom;
    public int randomGroup;
    public bool isRandomDraw;

    internal override int? Group => isRandom ? randomGroup : null;
    internal override bool IsChosen => isRandomDraw;
    internal override void Choose(bool isChosen) { isRandomDraw = isChosen; played |= !isChosen; }
}

/// <summary>A shake of the camera, a change of its field of view and a move; see <see cref="CameraShake"/>.</summary>
public sealed class ActionCameraShakeData : ActionEntry
{
    public float targetTime, endTime = -1;
    public int flag;
    public float pos_x, pos_y, pos_z, rot_x, rot_y, rot_z, AttenuationPos, AttenuationRot;
    public float fovTargetTime, fov, fovApproach, fovKeep, fovReturn;
    public float coordinateTargetTime, coordinatePos_x, coordinatePos_y, coordinatePos_z, coordinateApproach, coordinateKeep, coordinateReturn;
    public bool isOwnFocus; // the move goes towards the character
    public bool use, fovUse, coordinateUse, played, playedFov, playedCoordinate;
    public bool isReturnOriginalPosition = true;
}

public sealed class ActionTimeControllData : ActionEntry
{
    public float targetTime, endTime = -1;
    public int flag;
    public float timeScale = 1;
    public int frame, nowFrame;
    public bool use, played;
}
