/*
 * Walks a model's scene objects once, when the component is created, and keeps the transforms of
 * those whose names are in a fixed list. Lookups by name, by number or through the named getters
 * all end in the same dictionary and give null for a node that wasn't found. Nodes switched on or
 * added after creation stay unknown.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Finds the nodes of a model at which effects and conditions are shown.</summary>
public sealed class ActionNodesData : Component
{
    public enum ACT_EFF_POS
    {
        ACT_EFF_POS_REFERENCE, ACT_EFF_POS_EP_01, ACT_EFF_POS_EP_02, ACT_EFF_POS_EP_03, ACT_EFF_POS_EP_04, ACT_EFF_POS_HIPS,
        ACT_EFF_POS_MIDDLE, ACT_EFF_POS_R_WEAPON_LOC, ACT_EFF_POS_SHADOW_LOC, ACT_EFF_POS_TOP, ACT_EFF_POS_TOP_FIX, ACT_EFF_POS_NUM,
    }

    /// <summary>
    /// The order is that of ACT_EFF_POS, so its values serve as indexes: ACT_EFF_POS_HIPS is 5,
    /// which gives "Hips".
    /// </summary>
    static readonly string[] nodeFindName = ["Reference", "EP_01", "EP_02", "EP_03", "EP_04", "Hips", "Middle", "R_weapon_loc", "Shadow_loc", "Top", "Top_Fix"];

    readonly Dictionary<string, Transform> nodes = [];

    /// <summary>Only what is shown at this moment is found.</summary>
    protected override void OnCreate() => Collect(Object);

    void Collect(SceneObject at)
    {
        if (!at.IsActiveInScene) return;
        // The walk takes a parent before its children, and the first node of a name stays; later
        // ones are only logged.
        if (Array.IndexOf(nodeFindName, at.Name) >= 0 && !nodes.TryAdd(at.Name, at.Transform)) Log.ErrorOnce($"{Object} has more than one {at.Name}.");
        foreach (var child in at.Children) Collect(child);
    }

    public Transform? GetNode(string? key) => string.IsNullOrEmpty(key) ? null : nodes.GetValueOrDefault(key);
    public Transform? GetNode(int index) => GetNode(GetNodeName(index));
    /// <summary>
    /// The cast turns negative numbers into huge ones, so one comparison rejects both ends: -1 and
    /// ACT_EFF_POS_NUM (11) give null.
    /// </summary>
    public static string? GetNodeName(int index) => (uint)index < (uint)nodeFindName.Length ? nodeFindName[index] : null;

    public Transform? GetNodeReference() => GetNode("Reference");
    public Transform? GetNodeEP01() => GetNode("EP_01");
    public Transform? GetNodeEP02() => GetNode("EP_02");
    public Transform? GetNodeEP03() => GetNode("EP_03");
    public Transform? GetNodeEP04() => GetNode("EP_04");
    public Transform? GetNodeHips() => GetNode("Hips");
    public Transform? GetNodeMiddle() => GetNode("Middle");
    public Transform? GetNodeRWeaponLoc() => GetNode("R_weapon_loc");
    public Transform? GetNodeShadowLoc() => GetNode("Shadow_loc");
    public Transform? GetNodeTop() => GetNode("Top");
    public Transform? GetNodeTopFix() => GetNode("Top_Fix");
}
