using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Atlases that are loaded, searched and released together.</summary>
/// <param name="complaint">Said when a material is asked for before the group is set up.</param>
sealed class AtlasGroup(DefineResource.RESOURCE_CATEGORY category, string complaint, params string[] names)
{
    /// <param name="mAtlasIndex">The place of its atlas, and of the atlas's material.</param>
    public readonly record struct SpriteParameter(Sprite mSprite, int mAtlasIndex);

    readonly Dictionary<string, SpriteParameter> sprites = [];
    readonly List<Material> materials = [];

    public string[] Names { get; set; } = names;
    public bool IsEmpty => sprites.Count == 0;

    static string PathOf(string name) => DefineResource.PATH_UI_ATLAS + name;
    /// <summary>An atlas may keep its opacity in a texture of its own.</summary>
    static string MaskOf(string name) => PathOf(name) + "_m";

    public void LoadStart()
    {
        foreach (var name in Names)
        {
            ResourceLoader.Load(PathOf(name), category, true);
            if (Resources.Exists(MaskOf(name))) ResourceLoader.Load(MaskOf(name), category);
        }
    }

    /// <summary>After the loading. An atlas that isn't there is passed over; a name that occurs twice means the first sprite.</summary>
    public void Setup()
    {
        Clear();
        foreach (var name in Names)
        {
            var found = ResourceLoader.GetDataAtlas(PathOf(name));
            if (found.Length == 0) continue;
            foreach (var sprite in found) sprites.TryAdd(sprite.Name, new(sprite, materials.Count));
            var material = new Material(name, Material.Canvas);
            if (Resources.Exists(MaskOf(name))) material.SetTexture("_MaskTex", UIManager.GetTexture(MaskOf(name)));
            materials.Add(material);
        }
    }

    public void Release()
    {
        foreach (var name in Names)
            foreach (var path in (ReadOnlySpan<string>)[PathOf(name), MaskOf(name)])
                if (ResourceLoader.SearchInfoFromList(path) is not null) ResourceLoader.Release(path);
        Clear();
    }

    void Clear()
    {
        sprites.Clear();
        materials.Clear();
    }

    public Sprite? Find(string? name) => name is not null && sprites.TryGetValue(name, out var found) ? found.mSprite : null;

    /// <summary>What the atlas of a sprite is drawn with; an unknown sprite counts to the first atlas.</summary>
    public Material? MaterialOf(string? name)
    {
        int index = name is not null && sprites.TryGetValue(name, out var found) ? found.mAtlasIndex : 0;
        if (index < materials.Count) return materials[index];
        if (complaint.Length > 0) SystemLog.OutputLogError(complaint);
        return null;
    }
}
