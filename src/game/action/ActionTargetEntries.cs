using System.Numerics;
using System.Text.Json.Serialization;

namespace Mossbell.Game;

/// <summary>One of the two effects that an entry shows on each target.</summary>
readonly record struct TargetEffect(bool IsOn, string Path, int Id, int Attach, Vector3 Position, Vector3 Turn, float Size, float Speed, bool HasLayer, int Layer, bool HasColor, int Color);

/// <summary>What happens to the targets of an action: two effects and a sound on each of them.</summary>
public abstract class ActionTargetEntry : ActionEntry
{
    [JsonPropertyOrder(-2)] public float targetTime;

    public bool isSpEffect;
    public string effectPath = "";
    public int effectId, attach;
    public float pos_x, pos_y, pos_z, rot_x, rot_y, rot_z, startSize = 1, animationSpeed = 1;
    public int layer;
    public bool colorUse;
    public int colorNum;
    public float colorRed, colorGreen, colorBlue;

    public bool isSpEffect_2;
    public string effectPath_2 = "";
    public int effectId_2, attach_2;
    public float pos_x_2, pos_y_2, pos_z_2, rot_x_2, rot_y_2, rot_z_2, startSize_2 = 1, animationSpeed_2 = 1;
    public int layer_2;
    public bool colorUse_2;
    public int colorNum_2;
    public float colorRed_2, colorGreen_2, colorBlue_2;

    public bool isSpSe;
    [JsonPropertyOrder(1)] public bool isUseLayer, isUseLayer_2;

    internal TargetEffect First => new(isSpEffect, effectPath, effectId, attach, new(pos_x, pos_y, pos_z), new(rot_x, rot_y, rot_z), startSize, animationSpeed, isUseLayer, layer, colorUse, colorNum);
    internal TargetEffect Second => new(isSpEffect_2, effectPath_2, effectId_2, attach_2, new(pos_x_2, pos_y_2, pos_z_2), new(rot_x_2, rot_y_2, rot_z_2), startSize_2, animationSpeed_2, isUseLayer_2, layer_2, colorUse_2, colorNum_2);
    /// <summary>None unless <see cref="isSpSe"/>.</summary>
    internal abstract (string Path, int Id)? Sound { get; }
}

/// <summary>A hit. A skill strikes as often as its action has hits.</summary>
public sealed class ActionCollisionData : ActionTargetEntry
{
    [JsonPropertyOrder(-1)] public int attribute;
    public int seId;
    public string sePath = "";
    public bool isDamageMotion, isAddStatus; // the target flinches; it shows the condition that the hit gives
    public bool use, played, isHideEffect;

    internal override (string Path, int Id)? Sound => isSpSe ? (sePath, seId) : null;
}

/// <summary>A condition that shows.</summary>
public sealed class ActionAddStatusData : ActionTargetEntry
{
    [JsonPropertyOrder(-1)] public int statusID;
    public int seId;
    public string sePath = "";
    public bool use, played, isHideEffect;

    internal override (string Path, int Id)? Sound => isSpSe ? (sePath, seId) : null;
}

/// <summary>Effects on targets of their own, see <see cref="ActionController.SetUniqueEffectTargetData(Mossbell.Engine.SceneObject?)"/>.</summary>
public sealed class ActionUniqueEffectData : ActionTargetEntry
{
    [JsonPropertyOrder(-1)] public int targetType;
    public string sePath = "";
    public int seId = -1;
    public bool use, played;

    public ActionUniqueEffectData() => effectId = effectId_2 = -1;

    internal override (string Path, int Id)? Sound => isSpSe ? (sePath, seId) : null;
}
