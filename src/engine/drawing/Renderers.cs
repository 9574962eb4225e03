using System.Numerics;

namespace Mossbell.Engine;

/// <summary>Anything in the scene that is drawn as triangles.</summary>
public abstract class Renderer : Component
{
    Material[]? own;
    Mesh? mesh;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            if (value is not null && SharedMaterials.Length != value.Parts.Length)
                SharedMaterials = Array.ConvertAll(value.Parts, static part => Resources.MaterialNamed(part.Material));
            MeshChanged();
        }
    }

    private protected virtual void MeshChanged() { }

    /// <summary>For the order within one layer: higher numbers come later.</summary>
    public int DrawingOrder { get; set; }
    /// <summary>Stands between canvases when set, as "UI_CANVAS_05_3D".</summary>
    public string? SortingLayer { get; set; }
    public bool CastsShadow { get; set; } = true;

    /// <summary>What is drawn until somebody asks for <see cref="Materials"/>; shared by all copies of the template.</summary>
    public Material[] SharedMaterials { get; set; } = [];

    /// <summary>This renderer's own copies, made at the first request: changes show here alone.</summary>
    public Material[] Materials
    {
        get => own ??= Array.ConvertAll(SharedMaterials, static m => m.Copy());
        set => own = value;
    }

    public Material[] DrawnMaterials => own ?? SharedMaterials;
    public Material Material { get => Materials[0]; set => Materials = [value]; }
}

public sealed class MeshRenderer : Renderer;

/// <summary>A mesh that bends with the nodes below an object.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    Transform[]? bones;

    private protected override void MeshChanged() => bones = null;

    /// <summary>The object below which the joints' nodes are; by default the parent.</summary>
    public SceneObject? Root { get; set; }

    /// <summary>The nodes, in the order of the mesh's joints.</summary>
    public Transform[] Bones => bones ??= FindBones();

    Transform[] FindBones()
    {
        var root = Root.Alive() ?? Object.Parent ?? Object;
        return Array.ConvertAll(Mesh?.Joints ?? [], joint =>
        {
            if (joint.Node.Length == 0) return root.Transform;
            if (root.Find(joint.Node) is { } node) return node.Transform;
            Log.ErrorOnce($"{root} has no node \"{joint.Node}\" for the mesh {Mesh!.Name}.");
            return root.Transform;
        });
    }

    /// <summary>From the mesh's space to the world, a matrix a joint. What a hidden node moves shrinks to nothing.</summary>
    public void Pose(Span<Matrix4x4> into)
    {
        var nodes = Bones;
        for (int i = 0; i < nodes.Length && i < into.Length; i++) into[i] = nodes[i].Object.IsActiveInScene ? Mesh!.Joints[i].FromMesh * nodes[i].Matrix : default;
    }
}

/// <summary>The light and the air of a scene. The last one created holds.</summary>
public sealed class Daylight : Component
{
    public Color Sun { get; set; } = Color.Hex(0xffe0b7);
    public float SunStrength { get; set; } = 1.06f;
    public Color Sky { get; set; } = new(0.62f, 0.72f, 0.92f);
    public Color Ground { get; set; } = new(0.62f, 0.52f, 0.44f);
    /// <summary>The picture behind everything, from the horizon to the top.</summary>
    public Color Horizon { get; set; } = Color.Hex(0xcfeaf7);
    public Color Zenith { get; set; } = Color.Hex(0x8cc6ee);
    /// <summary>Distances at which the air begins to hide things, and has hidden them.</summary>
    public float FogStart { get; set; } = 40;
    public float FogEnd { get; set; } = 140;
    /// <summary>Where the sun stands: height above the horizon and compass direction, in degrees.</summary>
    public float SunHeight { get; set; } = 50;
    public float SunTurn { get; set; } = 205;
    /// <summary>How wide the shadows reach about the camera's target, in units.</summary>
    public float ShadowReach { get; set; } = 16;
    /// <summary>How brightly windows and lamps shine: 0 by day, 1 at night.</summary>
    public float Lamps { get; set; }
    /// <summary>How far leaves and grass bend, in units at a unit's height.</summary>
    public float Wind { get; set; } = 0.012f;
    /// <summary>How dark the shadows of passing clouds are: 0 indoors.</summary>
    public float Clouds { get; set; }

    public Vector3 ToSun => Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(new(SunHeight, SunTurn, 0)));
}

/// <summary>Lights what is near it as the <see cref="Daylight"/> allows. Of many, those nearest to what the camera looks at count.</summary>
public sealed class Lamp : Component
{
    public Color Color { get; set; } = new(1, 0.72f, 0.4f);
    public float Strength { get; set; } = 1;
    public float Reach { get; set; } = 3;
}
