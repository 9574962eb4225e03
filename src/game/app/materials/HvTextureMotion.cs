using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Moves the textures of one of a model's materials without end, and the masks that cut them out along with them.</summary>
public abstract class HvTextureMotion(bool hasMasks) : Component
{
    /// <summary>A part of the material's name.</summary>
    public string mTargetMaterialName = "";
    public string mTexture1 = "_MainTex", mTexture2 = "_Texture2", mAlpha1 = "_AlphaMask", mAlpha2 = "_AlphaMask2";
    /// <summary>Without it the second texture rests.</summary>
    public bool mIsMultiTexture = !hasMasks;

    Material? mMaterial;

    /// <summary>Where the two textures are now.</summary>
    protected abstract (Vector2 First, Vector2 Second) Offsets { get; }
    protected abstract void Move();

    protected override void OnStart()
    {
        if (mTargetMaterialName.Length == 0) return;
        if (!Take(mTargetMaterialName, out bool isSkinned)) Log.Warning($"[{Name}]({mTargetMaterialName})マテリアルなかったんよ");
        else if (hasMasks && isSkinned) mIsMultiTexture = mMaterial!.GetTexture(mTexture2) is not null;
    }

    public void SetMaterial(string name) { if (!Take(name, out _)) Log.Error($"({name})マテリアルなかったんよ"); }

    bool Take(string name, out bool isSkinned)
    {
        if (Object.FindMaterial(name, out isSkinned) is not { } material) return false;
        mMaterial = material;
        Show(material);
        return true;
    }

    protected override void OnUpdate()
    {
        if (mMaterial is null) return;
        Move();
        Show(mMaterial);
    }

    void Show(Material material)
    {
        var (first, second) = Offsets;
        material.SetOffset(mTexture1, first);
        if (hasMasks) material.SetOffset(mAlpha1, first);
        if (!mIsMultiTexture) return;
        material.SetOffset(mTexture2, second);
        if (hasMasks) material.SetOffset(mAlpha2, second);
    }
}
