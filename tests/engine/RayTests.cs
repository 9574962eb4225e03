/*
 * Checks ray casts against every kind of collider. Most rays start at z = -10 and look along +z,
 * so a hit at depth z has the distance z + 10. Colliders are made directly in the scene by At, and
 * casts follow without a step, so changes to place, layer or state must count at once. The tests
 * cover the shapes, which hit is chosen, what is passed over, and that a cast allocates no memory.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class RayTests : Stage
{
    static readonly Ray ahead = new(new(0, 0, -10), Vector3.UnitZ);

    static T At<T>(float x, float y, float z) where T : Collider, new()
    {
        var thing = new SceneObject(typeof(T).Name);
        thing.Transform.LocalPosition = new(x, y, z);
        return thing.Add<T>();
    }

    /// <summary>
    /// The order of the corners decides which side is the front. This square faces -z, towards the
    /// ray, and lies in the plane z = 0.
    /// </summary>
    static Mesh Square(string name = "square") => new()
    {
        // Clockwise as seen from -z.
        Name = name, Indices = [0, 1, 2, 0, 2, 3], Parts = [new("Clay", 0, 6)],
        Vertices = Array.ConvertAll((Vector3[])[new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)], static p => new MeshVertex { Position = p }),
    };

    static T Turned<T>(T collider, float degrees) where T : Collider { collider.Transform.LocalEulerAngles = new(0, degrees, 0); return collider; }
    static T Grown<T>(T collider, float scale) where T : Collider { collider.Transform.LocalScale = new(scale); return collider; }

    /// <summary>
    /// Each entry makes its collider only when called, so it lands in the scene of the running
    /// test. Distances are 10 less the half depth: a unit box gives 9.5, a size of -4 counts as 4
    /// and gives 8, and a sphere of radius 0.5 grown four times also gives 8.
    /// </summary>
    static readonly Dictionary<string, (Func<Collider> Make, float Distance)> shapes = new()
    {
        ["box"] = (static () => At<BoxCollider>(0, 0, 0), 9.5f),
        ["box of a negative size"] = (static () => { var box = At<BoxCollider>(0, 0, 0); box.Size = new(1, 1, -4); return box; }, 8),
        ["turned box"] = (static () => Turned(At<BoxCollider>(0, 0, 0), 90), 9.5f),
        ["sphere"] = (static () => At<SphereCollider>(0, 0, 0), 9.5f),
        ["grown sphere"] = (static () => Grown(At<SphereCollider>(0, 0, 0), 4), 8),
        ["capsule"] = (static () => At<CapsuleCollider>(0, 0, 0), 9.5f),
        ["mesh"] = (static () => { var mesh = At<MeshCollider>(0, 0, 0); mesh.Mesh = Square(); return mesh; }, 10),
    };
    public static TheoryData<string> Shapes => [.. shapes.Keys];

    [Theory, MemberData(nameof(Shapes))]
    public void A_ray_meets_every_shape_where_it_begins(string shape)
    {
        var (make, distance) = shapes[shape];
        var collider = make();
        Assert.True(Rays.Cast(ahead, out var hit));
        Assert.Same(collider, hit.Collider);
        Assert.Same(collider.Object, hit.Object);
        Assert.Equal(distance, hit.Distance, 3);
        Assert.Equal(distance - 10, hit.Point.Z, 3);
        Assert.Equal(-1, hit.Normal.Z, 3);
        Assert.False(Rays.Cast(ahead with { Direction = -Vector3.UnitZ }, out _));
        Assert.False(Rays.Cast(ahead with { Origin = new(9, 0, -10) }, out _));
    }

    /// <summary>
    /// The upper round end has its centre at y = 0.5 and a radius of 0.5. At x = 0.3 it is
    /// sqrt(0.25 - 0.09) = 0.4 high, so the hit is at 0.9. The second ray passes 0.57 from that
    /// centre and misses, though it would hit a box of the same extent.
    /// </summary>
    [Fact]
    public void The_round_ends_of_a_capsule_are_round()
    {
        At<CapsuleCollider>(0, 0, 0);
        Assert.True(Rays.Cast(new(new(0.3f, 5, 0), -Vector3.UnitY), out var hit));
        Assert.Equal(0.5f + 0.4f, hit.Point.Y, 3);
        Assert.False(Rays.Cast(new(new(0.4f, 0.9f, -5), Vector3.UnitZ), out _));
    }

    [Fact]
    public void The_nearest_is_hit_unless_it_is_hidden_disabled_destroyed_or_on_another_layer()
    {
        var colliders = new Collider[6];
        // The farthest is made first, so returning the first collider found would fail.
        for (int i = 5; i >= 0; i--) colliders[i] = At<SphereCollider>(0, 0, i * 2); // the farthest first
        void Expect(int index) { Assert.True(Rays.Cast(ahead, out var hit, Layers.Mask(Layers.Default))); Assert.Same(colliders[index], hit.Collider); }

        Expect(0);
        colliders[0].Object.SetActive(false); Expect(1);
        colliders[1].Enabled = false; Expect(2);
        colliders[2].Object.Destroy(); Expect(3);
        colliders[3].Object.Layer = Layers.TownFloor; Expect(4);
        colliders[4].Transform.Position = new(0, 50, 0); Expect(5);
        // The last sphere, at z = 10, is met at a distance of 19.5, beyond the limit of 15.
        Assert.False(Rays.Cast(ahead, out _, Layers.Mask(Layers.Default), 15));
    }

    /// <summary>
    /// The ray starts inside both own and box, and neither may stop it. The last cast leaves only
    /// the box enabled and must find nothing, not the far wall from within.
    /// </summary>
    [Fact]
    public void A_collider_about_the_origin_is_looked_through()
    {
        var own = At<CapsuleCollider>(0, 0, -10);
        var box = At<BoxCollider>(0, 0, -10);
        var other = At<CapsuleCollider>(0, 0, 0);
        Assert.True(Rays.Cast(ahead, out var hit));
        Assert.Same(other, hit.Collider);
        (own.Enabled, box.Enabled, other.Enabled) = (false, true, false);
        Assert.False(Rays.Cast(ahead, out _));
    }

    [Fact]
    public void A_mesh_is_hit_from_its_front_only_also_when_its_node_is_mirrored_and_the_renderer_lies_below()
    {
        var model = new SceneObject("model");
        var shown = new SceneObject("msh", model);
        shown.Transform.LocalPosition = new(0, 0, 1);
        shown.Add<MeshRenderer>().Mesh = Square();
        // The collider has no mesh of its own and takes the one of the renderer below, with that
        // node's offset: 10 + 1 = 11. The hit still names the object that carries the collider.
        model.Add<MeshCollider>();
        Assert.True(Rays.Cast(ahead, out var hit));
        Assert.Equal(11, hit.Distance, 3);
        Assert.Same(model, hit.Object);
        Assert.False(Rays.Cast(new(new(0, 0, 10), -Vector3.UnitZ), out _));
        // Mirroring one axis reverses the order of the corners as seen by the ray. The front must
        // remain the front, and the normal must still point to the ray.
        model.Transform.LocalScale = new(-1, 1, 1);
        Assert.True(Rays.Cast(ahead, out hit));
        Assert.Equal(-1, hit.Normal.Z, 3);
    }

    [Fact]
    public void A_ray_allocates_nothing()
    {
        for (int i = 0; i < 50; i++) At<BoxCollider>(0, 0, i);
        // One cast before measuring, so that anything set up only on the first call isn't counted.
        Rays.Cast(ahead, out _);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Rays.Cast(ahead, out _);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
