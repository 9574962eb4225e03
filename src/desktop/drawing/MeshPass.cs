/*
 * Turns a range of a DrawList into draw calls, with programs from MeshShaders for a lit view or
 * from the shadow map when one is given. Draw first writes the matrix and colour of the whole
 * range into one instance buffer, then walks the range and joins neighbours that IsCopy accepts. A
 * skinned item goes alone, its bones and tint passed as uniforms. Only neighbours are joined, so
 * the order of the list decides how many calls it takes.
 */
using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;
using Texture = Mossbell.Engine.Texture;

namespace Mossbell.Desktop;

/// <summary>Sends the items of a list to the card; copies of the same part and look go in one call.</summary>
sealed unsafe class MeshPass(GL gl, GpuStore store, MeshShaders shaders)
{
    const int MostBones = 48;

    readonly uint instanceBuffer = gl.GenBuffer();
    readonly Vector4[] bones = new Vector4[MostBones * 3];
    readonly Matrix4x4[] pose = new Matrix4x4[MostBones];
    Instance[] instances = new Instance[1024];

    /// <summary>Of the last picture.</summary>
    public int Triangles { get; set; }
    /// <summary>
    /// Draw only adds to the counters; Picture.Draw sets them to zero before it begins.
    /// </summary>
    public int Calls { get; set; }

    /// <param name="shadows">When only the distance from the sun counts.</param>
    public void Draw(DrawList list, int from, int to, ShadowMap? shadows = null)
    {
        if (from >= to) return;
        var items = list.Items;
        Upload(items[from..to]);
        for (int i = from; i < to;)
        {
            ref readonly var first = ref items[i];
            var skinned = first.Renderer as SkinnedMeshRenderer;
            int end = i + 1;
            // Four equal items followed by a different one give end = i + 4: one call of four
            // instances, and the next round starts at the different one.
            if (skinned is null) while (end < to && IsCopy(items[end], first)) end++;

            var shader = shadows?.Use(skinned is not null) ?? shaders.Use(first.Material, skinned is not null);
            if (shadows is null) gl.BindTexture(TextureTarget.Texture2D, store.Get(first.Material.MainTexture ?? Texture.White).Texture);
            gl.BindVertexArray(store.Get(first.Mesh).Array);
            if (skinned is not null) SetBones(shader, skinned, first.Material);
            else PointToInstances(i - from);
            var part = first.Mesh.Parts[first.Part];
            // The offset is in bytes and an index takes two, so a part that starts at index 300
            // begins at byte 600.
            gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)part.Count, DrawElementsType.UnsignedShort, (void*)(part.Start * 2), (uint)(end - i));
            Triangles += part.Count / 3 * (end - i);
            Calls++;
            i = end;
        }
    }

    static bool IsCopy(in DrawItem a, in DrawItem b) => a.Mesh == b.Mesh && a.Part == b.Part && a.Renderer is MeshRenderer && SameLook(a.Material, b.Material);

    /// <summary>
    /// Colour isn't compared: it travels with each instance, so copies may differ in it.
    /// </summary>
    static bool SameLook(Material a, Material b) =>
        ReferenceEquals(a, b) || a.Shader == b.Shader && ReferenceEquals(a.MainTexture, b.MainTexture) && a.GetOffset("_MainTex") == b.GetOffset("_MainTex");

    void Upload(ReadOnlySpan<DrawItem> items)
    {
        // Grows to twice the need, 1500 items making room for 3000, so that a slowly growing list
        // doesn't resize each time.
        if (instances.Length < items.Length) Array.Resize(ref instances, items.Length * 2);
        for (int i = 0; i < items.Length; i++) instances[i] = new(items[i].Renderer.Transform.Matrix, items[i].Material.Color);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        fixed (Instance* data = instances) gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(items.Length * sizeof(Instance)), data, BufferUsageARB.StreamDraw);
    }

    void PointToInstances(int first)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        for (uint i = 0; i < 4; i++)
        {
            gl.EnableVertexAttribArray(5 + i);
            // The run's first item is reached by moving the pointers, since the draw call itself
            // counts instances from 0.
            gl.VertexAttribPointer(5 + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)(first * sizeof(Instance) + i * 16));
            gl.VertexAttribDivisor(5 + i, 1);
        }
    }

    void SetBones(Shader shader, SkinnedMeshRenderer skinned, Material material)
    {
        skinned.Pose(pose);
        int count = Math.Min(skinned.Bones.Length, MostBones);
        for (int i = 0; i < count; i++)
        {
            ref readonly var m = ref pose[i];
            // Each bone goes as the first three columns of its matrix; the fourth is 0, 0, 0, 1
            // for an affine pose and isn't sent.
            bones[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            bones[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            bones[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        shader.Set("bones", bones.AsSpan(0, count * 3));
        shader.Set("tint", material.Color.Vector);
    }
}
