/*
 * Keeps a copy on the card for each mesh and texture that has been asked for, found by Id. Get
 * makes the copy at the first request, and for textures it also sends changed rows when Version
 * has moved on. Owners are held by weak references, so the store doesn't keep them alive, and
 * FreeForgotten deletes the copies of those that were collected. The methods need a current GL
 * context, and Get may change bindings, so callers bind what they draw afterwards.
 */
using System.Runtime.CompilerServices;
using Mossbell.Engine;
using Silk.NET.OpenGL;
using Texture = Mossbell.Engine.Texture;

namespace Mossbell.Desktop;

/// <summary>A mesh on the graphics card.</summary>
sealed class GpuMesh
{
    /// <summary>
    /// Names given out by GL. Array remembers the vertex layout and the index buffer, so binding it
    /// brings both back.
    /// </summary>
    public uint Array, Vertices, Indices;
}

/// <summary>A texture on the graphics card; one that cameras draw into has a frame as well.</summary>
sealed class GpuTexture
{
    /// <summary>
    /// Frame and Depth stay 0 for textures that cameras don't draw into, and FreeForgotten relies
    /// on that.
    /// </summary>
    public uint Texture, Frame, Depth;
    /// <summary>
    /// The texture's Version at the last upload; a difference makes Get send the changed rows.
    /// </summary>
    public int Version;
    /// <summary>Drawn by the card, so its first row is the lowest.</summary>
    public bool Upright;
}

/// <summary>Copies meshes and textures to the graphics card when they are first drawn, and frees them when the game has let go of them.</summary>
sealed unsafe class GpuStore(GL gl)
{
    readonly Dictionary<int, (WeakReference Owner, GpuMesh Gpu)> meshes = [];
    readonly Dictionary<int, (WeakReference Owner, GpuTexture Gpu)> textures = [];
    /// <summary>
    /// The collection count at the last clean-up.
    /// </summary>
    int collections;

    public GpuMesh Get(Mesh mesh)
    {
        // A known mesh is returned without a look at its arrays, so changes made to them later
        // under the same Id don't reach the card.
        if (meshes.TryGetValue(mesh.Id, out var known)) return known.Gpu;
        var gpu = new GpuMesh { Array = gl.GenVertexArray(), Vertices = gl.GenBuffer(), Indices = gl.GenBuffer() };
        // Bound first, because it records the index buffer and the attributes set below.
        gl.BindVertexArray(gpu.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gpu.Vertices);
        fixed (MeshVertex* data = mesh.Vertices) gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(mesh.Vertices.Length * MeshVertex.Size), data, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gpu.Indices);
        fixed (ushort* data = mesh.Indices) gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(mesh.Indices.Length * 2), data, BufferUsageARB.StaticDraw);
        // These offsets must match the fields of MeshVertex, and the places the inputs of the
        // shaders: 12 bytes of floats, 4 signed bytes, 4 unsigned, 8 bytes of floats, 4 unsigned,
        // 32 in all. Normalized bytes reach the shader as fractions, so an unsigned 255 arrives as
        // 1.
        Attribute(0, 3, VertexAttribPointerType.Float, false, 0);
        Attribute(1, 4, VertexAttribPointerType.Byte, true, 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true, 16);
        Attribute(3, 2, VertexAttribPointerType.Float, false, 20);
        Attribute(4, 4, VertexAttribPointerType.UnsignedByte, true, 28);
        meshes[mesh.Id] = (new WeakReference(mesh), gpu);
        return gpu;

        void Attribute(uint place, int count, VertexAttribPointerType type, bool normalized, int offset)
        {
            gl.EnableVertexAttribArray(place);
            // The last argument is a pointer only in its type; it holds the byte offset in the
            // bound vertex buffer.
            gl.VertexAttribPointer(place, count, type, normalized, MeshVertex.Size, (void*)offset);
        }
    }

    public GpuTexture Get(Texture texture)
    {
        if (!textures.TryGetValue(texture.Id, out var known))
        {
            known = (new WeakReference(texture), Create(texture));
            textures[texture.Id] = known;
        }
        // A new copy already has the current Version and passes by. Render textures are left out
        // because the card itself draws their content, and an upload would overwrite it.
        if (known.Gpu.Version != texture.Version && !known.Gpu.Upright) Refresh(texture, known.Gpu);
        return known.Gpu;
    }

    GpuTexture Create(Texture texture)
    {
        var gpu = new GpuTexture { Texture = gl.GenTexture(), Upright = texture is RenderTexture };
        gl.BindTexture(TextureTarget.Texture2D, gpu.Texture);
        int wrap = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        // The filter must fit the levels that exist: with a mipmap filter and only level 0 the
        // texture would be incomplete and not show its picture.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(HasMipmaps(texture) ? GLEnum.LinearMipmapLinear : GLEnum.Linear));
        fixed (byte* data = texture.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, gpu.Upright ? null : data);
        if (HasMipmaps(texture)) gl.GenerateMipmap(TextureTarget.Texture2D);
        gpu.Version = texture.Version;
        texture.Taken();
        if (gpu.Upright) AddFrame(texture, gpu);
        return gpu;
    }

    /// <summary>Letters are drawn pixel by pixel and change all the time; a single white pixel needs none.</summary>
    static bool HasMipmaps(Texture texture) => texture is not RenderTexture && texture.Width > 1 && texture.Version == 1;

    void Refresh(Texture texture, GpuTexture gpu)
    {
        // The end is exclusive. At a width of 256, rows 10 to 14 send 4 rows, starting at byte 10
        // * 256 * 4 = 10240. An empty range sends nothing but still records the Version.
        var (from, to) = texture.Rows;
        gl.BindTexture(TextureTarget.Texture2D, gpu.Texture);
        // Only level 0 is sent again, so smaller levels would keep the old picture; from now on
        // they are not sampled.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        fixed (byte* data = texture.Pixels)
            if (to > from) gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, from, (uint)texture.Width, (uint)(to - from), PixelFormat.Rgba, PixelType.UnsignedByte, data + from * texture.Width * 4);
        gpu.Version = texture.Version;
        texture.Taken();
    }

    /// <summary>
    /// Gives the texture a framebuffer with a depth buffer of the same size. The depth is a
    /// renderbuffer since it is only tested against, not read as a texture. The new framebuffer is
    /// still bound on return.
    /// </summary>
    void AddFrame(Texture texture, GpuTexture gpu)
    {
        gpu.Frame = gl.GenFramebuffer();
        gpu.Depth = gl.GenRenderbuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, gpu.Frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, gpu.Texture, 0);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, gpu.Depth);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)texture.Width, (uint)texture.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, gpu.Depth);
    }

    /// <summary>Only after the runtime has collected can anything have gone.</summary>
    public void FreeForgotten()
    {
        // The count for generation 1 includes full collections but not those of generation 0, so
        // most calls end here cheaply.
        if (collections == GC.CollectionCount(1)) return;
        collections = GC.CollectionCount(1);
        foreach (var (id, (owner, gpu)) in meshes)
        {
            if (owner.IsAlive) continue;
            gl.DeleteVertexArray(gpu.Array);
            gl.DeleteBuffer(gpu.Vertices);
            gl.DeleteBuffer(gpu.Indices);
            // Removing while going through a Dictionary is allowed in current .NET; adding would
            // break the loop.
            meshes.Remove(id);
        }
        foreach (var (id, (owner, gpu)) in textures)
        {
            if (owner.IsAlive) continue;
            gl.DeleteTexture(gpu.Texture);
            if (gpu.Frame != 0) { gl.DeleteFramebuffer(gpu.Frame); gl.DeleteRenderbuffer(gpu.Depth); }
            textures.Remove(id);
        }
    }
}
