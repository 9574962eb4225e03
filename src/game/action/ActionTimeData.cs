namespace Mossbell.Game;

/// <summary>
/// What happens during one motion or skill of a character, by its time in seconds: clips, effects, sounds, hits,
/// conditions that show, and moves of the camera. Action files hold every public field here and in the entries, by its
/// name and in this order; see <see cref="ActionDataSaveManager"/>. Whoever plays an action plays a copy.
/// </summary>
public sealed partial class ActionTimeData
{
    public const int nowVersion = 100;
    /// <summary>Whose motions the clips are; a <see cref="type"/>.</summary>
    public const int TYPE_CHARACTER = 0, TYPE_MONSTER = 1, TYPE_TREE = 2;

    public int version = nowVersion;
    public int nationId;
    public int type;
    public int modelId;
    public float actionLength, time;
    public bool isLoop;
    public short animationDataCnt, effectFileDataCnt, seFileDataCnt, collisionDataCnt, addStatusDataCnt, cameraDataCnt, timeControllDataCnt, uniqueEffectDataCnt;
    public string name = "ActionData";
    public float animationLength;
    public bool isEndTimeIdentity = true;
    public float cancellationTime; // above 0: from then on the action may be interrupted
    public bool isCancellationTimeIdentity = true;
    public bool isUseUniqueEffectData;
    public List<ActionFileDataLight> animationData = [];
    public List<ActionFileData> effectFileData = [];
    public List<ActionFileDataLight> seFileData = [];
    public List<ActionCollisionData> collisionData = [];
    public List<ActionAddStatusData> addStatusData = [];
    public List<ActionCameraShakeData> cameraData = [];
    public List<ActionTimeControllData> timeControllData = []; // kept, and played by nobody
    public List<ActionUniqueEffectData> uniqueEffectData = [];
    public string camAnimPath = "";
    public int camAnimId;
    public bool camAnimUse, camAnimPlayed;
    public float camEndTime; // above 0: from then on the camera's clip counts as over

    /// <summary>A copy that shares nothing with this one.</summary>
    public ActionTimeData Clone()
    {
        var copy = (ActionTimeData)MemberwiseClone();
        copy.animationData = Copy(animationData);
        copy.effectFileData = Copy(effectFileData);
        copy.seFileData = Copy(seFileData);
        copy.collisionData = Copy(collisionData);
        copy.addStatusData = Copy(addStatusData);
        copy.cameraData = Copy(cameraData);
        copy.timeControllData = Copy(timeControllData);
        copy.uniqueEffectData = Copy(uniqueEffectData);
        return copy;

        static List<T> Copy<T>(List<T> entries) where T : ActionEntry => entries.ConvertAll(static e => (T)e.Copy());
    }
}
