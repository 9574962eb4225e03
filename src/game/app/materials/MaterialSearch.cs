using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

static class MaterialSearch
{
    /// <summary>A model's first material whose name contains a word. Models that don't bend are looked at first.</summary>
    public static Material? FindMaterial(this SceneObject model, string word, out bool isSkinned)
    {
        Renderer? renderer = model.GetBelow<MeshRenderer>();
        isSkinned = renderer is null;
        renderer ??= model.GetBelow<SkinnedMeshRenderer>();
        return renderer?.Materials.FirstOrDefault(material => material.Name.Contains(word, StringComparison.Ordinal));
    }

    /// <summary>A material of the object's own renderer by its number; a wrong one is told.</summary>
    public static Material? MaterialAt(this SceneObject thing, int index, string complaint)
    {
        var materials = thing.Get<Renderer>()?.Materials ?? [];
        if (index >= 0 && index < materials.Length) return materials[index];
        SystemLog.OutputLogError(complaint);
        return null;
    }

    /// <summary>Moves the picture on a surface, and its mask with it.</summary>
    public static void ShowPictureAt(this Renderer renderer, Vector2 offset)
    {
        renderer.Material.SetOffset("_MainTex", offset);
        renderer.Material.SetOffset("_AlphaMask", offset);
    }

    /// <summary>Keys count frames of the animation, thirty a second; sums of steps may fall short of them by a hair.</summary>
    public static bool HasReached(this float seconds, int frame) => seconds >= frame / 30f - 0.001f;
}
