using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// The ground on which <see cref="WalkingAgent"/>s walk, drawn in the template as <see cref="AreaShapes"/> about its object.
/// It may stand anywhere and be turned, but not be scaled.
/// </summary>
public sealed class NavigationArea : Component
{
    WalkGrid? grid;
    PathFinder? paths;
    GroundHeight? heights;

    [Body] public AreaShapes Shapes { get; set; } = new();
    /// <summary>The side of a cell: what is narrower gets lost.</summary>
    public float Cell { get; set; } = 0.25f;
    /// <summary>An object whose mesh tells how high the ground is; without one, walkers keep their height.</summary>
    public SceneObject? Ground { get; set; }

    /// <summary>The meshes below this object stand in the way, as they do when the area is made.</summary>
    public SceneObject? Among { get; set; }

    internal WalkGrid Grid => grid ??= new(Shapes, Cell, Among.Alive() is { } things ? Obstacles.Below(things, Inverse, Cell) : []);
    internal PathFinder Paths => paths ??= new(Grid);

    protected internal override void OnCreate()
    {
        _ = Paths;
        if (Ground.Alive()?.Get<Renderer>() is { Mesh: { } mesh } renderer) heights = new(mesh, renderer.Transform.Matrix * Inverse, Grid);
    }

    Matrix4x4 inverse;
    int inverseOf = -1;
    Matrix4x4 Inverse
    {
        get
        {
            if (inverseOf == Transform.Version) return inverse;
            Matrix4x4.Invert(Transform.Matrix, out inverse);
            inverseOf = Transform.Version;
            return inverse;
        }
    }

    internal Vector2 ToPlace(Vector3 world) { var p = Vector3.Transform(world, Inverse); return new(p.X, p.Z); }

    internal Vector3 ToWorld(Vector2 place, float height) => Transform.ToWorld(new(place.X, heights?.At(place) ?? height, place.Y));

    internal float HeightOf(Vector3 world) => Vector3.Transform(world, Inverse).Y;

    public bool Contains(Vector3 point) => RoomAt(point) > 0;

    /// <summary>How far a point is from what can't be walked on.</summary>
    public float RoomAt(Vector3 point) => Grid.Free(ToPlace(point));

    /// <summary>Tells of other points whether somebody that wide can walk there. It looks at the whole area: nothing for every step.</summary>
    public Predicate<Vector3> ReachFrom(Vector3 point, float radius)
    {
        var cells = Grid.Reach(ToPlace(point), radius);
        return other => cells.Contains(Grid.CellAt(ToPlace(other)));
    }

    /// <summary>The area that has a point, else any that is there.</summary>
    public static NavigationArea? Around(Vector3 point)
    {
        NavigationArea? any = null;
        var all = World.Current.Every<NavigationArea>();
        for (int i = 0; i < all.Count; i++)
        {
            if (!all[i].IsRunning) continue;
            if (all[i].Contains(point)) return all[i];
            any ??= all[i];
        }
        return any;
    }

    protected internal override void OnUpdate() => Paths.Step();
}

/// <summary>How high a mesh lies over each cell, seen from above.</summary>
sealed class GroundHeight
{
    readonly WalkGrid grid;
    readonly float[] heights;

    public GroundHeight(Mesh mesh, in Matrix4x4 toArea, WalkGrid grid)
    {
        this.grid = grid;
        heights = new float[grid.Width * grid.Height];
        Array.Fill(heights, float.NegativeInfinity);
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
            Lay(Corner(i, toArea), Corner(i + 1, toArea), Corner(i + 2, toArea));
        for (int i = 0; i < heights.Length; i++) if (float.IsNegativeInfinity(heights[i])) heights[i] = 0;

        Vector3 Corner(int i, in Matrix4x4 matrix) => Vector3.Transform(mesh.Vertices[mesh.Indices[i]].Position, matrix);
    }

    void Lay(Vector3 a, Vector3 b, Vector3 c)
    {
        float area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
        if (MathF.Abs(area) < 1e-9f) return;
        Vector3 min = Vector3.Min(a, Vector3.Min(b, c)), max = Vector3.Max(a, Vector3.Max(b, c));
        int low = grid.CellAt(new(min.X, min.Z)), high = grid.CellAt(new(max.X, max.Z));
        for (int y = low / grid.Width; y <= high / grid.Width; y++)
            for (int x = low % grid.Width; x <= high % grid.Width; x++)
            {
                var p = grid.Middle(y * grid.Width + x);
                float v = ((p.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (p.Y - a.Z)) / area;
                float w = ((b.X - a.X) * (p.Y - a.Z) - (p.X - a.X) * (b.Z - a.Z)) / area;
                if (v < -0.001f || w < -0.001f || v + w > 1.001f) continue;
                ref float height = ref heights[y * grid.Width + x];
                height = MathF.Max(height, a.Y + (b.Y - a.Y) * v + (c.Y - a.Y) * w);
            }
    }

    public float At(Vector2 place) => grid.Between(heights, place);
}
