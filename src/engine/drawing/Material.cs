using System.Numerics;

namespace Mossbell.Engine;

/// <summary>How a surface is drawn. Renderers that change a value work on a copy of their own.</summary>
public sealed class Material(string name, string shader = Material.Lit)
{
    /// <summary>The shaders that the renderer knows.</summary>
    public const string Lit = "Lit", Foliage = "Foliage", Unlit = "Unlit", Glow = "Glow", Water = "Water", Canvas = "Canvas", Transition = "Transition";

    static int lastId;
    public int Id { get; } = ++lastId;

    readonly Dictionary<string, Texture> textures = [];
    readonly Dictionary<string, Vector2> offsets = [];
    readonly Dictionary<string, Vector4> values = [];

    public string Name { get; set; } = name;
    public string Shader { get; } = shader;
    /// <summary>Grows with each change, so that the renderer can keep what it worked out.</summary>
    public int Version { get; private set; }

    public Color Color
    {
        get { var v = Get("_Color", Vector4.One); return new(v.X, v.Y, v.Z, v.W); }
        set => Set("_Color", value.Vector);
    }

    public Texture? MainTexture { get => GetTexture("_MainTex"); set => SetTexture("_MainTex", value); }

    public Texture? GetTexture(string parameter) => textures.GetValueOrDefault(parameter);
    public void SetTexture(string parameter, Texture? texture)
    {
        if (texture is null) textures.Remove(parameter); else textures[parameter] = texture;
        Version++;
    }

    /// <summary>Of one texture, in fractions of it; v grows upwards.</summary>
    public Vector2 GetOffset(string texture) => offsets.GetValueOrDefault(texture);
    public void SetOffset(string texture, Vector2 offset) { offsets[texture] = offset; Version++; }

    public float GetFloat(string parameter, float otherwise = 0) => Get(parameter, new(otherwise)).X;
    public void SetFloat(string parameter, float value) => Set(parameter, new(value));

    public Vector4 Get(string parameter, Vector4 otherwise = default) => values.GetValueOrDefault(parameter, otherwise);
    public void Set(string parameter, Vector4 value) { values[parameter] = value; Version++; }

    public Material Copy()
    {
        var copy = new Material(Name, Shader);
        foreach (var (key, value) in textures) copy.textures[key] = value;
        foreach (var (key, value) in offsets) copy.offsets[key] = value;
        foreach (var (key, value) in values) copy.values[key] = value;
        return copy;
    }
}
