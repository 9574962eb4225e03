/*
 * Draws the depth of solid things as the sun sees them into one texture, against which shaders can
 * test for shade. Draw picks the map's size, centres it on the place in view, collects what falls
 * into it and hands this object to the mesh pass, for which Use switches to the right depth
 * shader. Bind, ToMap and Texel serve whoever draws with the map afterwards, so they are only
 * current once Draw has run.
 */
using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;

namespace Mossbell.Desktop;

/// <summary>What the sun sees about the place that the camera looks at, as distances.</summary>
sealed unsafe class ShadowMap
{
    const float FineReach = 16; // so far the coarse map does, and costs less

    readonly GL gl;
    readonly uint frame, map;
    readonly Shader depth, depthSkinned;
    readonly DrawList shading = new();
    readonly MeshPass meshes;
    uint size;

    /// <summary>From the world to the map; depth from 0 to 1.</summary>
    public Matrix4x4 ToMap { get; private set; } = Matrix4x4.Identity;
    /// <summary>0 while there are no shadows.</summary>
    public float Texel { get; private set; }

    public ShadowMap(GL gl, MeshPass meshes)
    {
        (this.gl, this.meshes) = (gl, meshes);
        depth = new Shader(gl, "mesh.vert", "depth.frag", "DEPTH");
        depthSkinned = new Shader(gl, "mesh.vert", "depth.frag", "DEPTH", "SKINNED");
        (frame, map) = (gl.GenFramebuffer(), gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, map);
        Resize(1024);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        // Past its edges the map reads as 1, the farthest depth, so places that it doesn't cover
        // pass the comparison and count as lit.
        float* white = stackalloc float[4] { 1, 1, 1, 1 };
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, white);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, map, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    void Resize(uint wanted)
    {
        // The constructor's call gets past this, as size starts at 0. A new size keeps the
        // texture's name, so its filters and its place in the framebuffer stay.
        if (size == wanted) return;
        size = wanted;
        gl.BindTexture(TextureTarget.Texture2D, map);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, size, size, 0, PixelFormat.DepthComponent, PixelType.Float, null);
    }

    public void Bind()
    {
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, map);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    public void Draw(Camera camera, Daylight daylight)
    {
        float reach = daylight.ShadowReach;
        // Set before the early return, so that readers see there are no shadows; ToMap and the
        // texture keep their old content then.
        Texel = 0;
        if (reach <= 0) return;
        Resize(reach > FineReach ? 2048u : 1024u);
        Texel = 1f / size;

        var (origin, forward) = (camera.Transform.Position, camera.Transform.Forward);
        // Looking down, the centre is where the view meets height 0: from height 10 with forward.Y
        // at -0.5 that is 20 away. Nearer the horizon this would run off without end, so one reach
        // ahead does.
        float distance = forward.Y < -0.05f ? MathF.Min(-origin.Y / forward.Y, reach * 4) : reach;
        var centre = origin + forward * MathF.Max(distance, 0);
        var turn = Angles.Looking(-daylight.ToSun);

        // Whole texels only, or the edges crawl when the camera moves.
        float texel = reach * 2 / size;
        // Snapped along the light's own axes: a reach of 16 at size 1024 gives steps of 32 / 1024
        // = 0.03125.
        var inLight = Vector3.Transform(centre, Quaternion.Conjugate(turn));
        inLight = new(MathF.Floor(inLight.X / texel) * texel, MathF.Floor(inLight.Y / texel) * texel, inLight.Z);
        centre = Vector3.Transform(inLight, turn);

        // The eye stands two reaches towards the sun and sees four deep, which puts the centre
        // halfway through the depth range.
        Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(centre + daylight.ToSun * reach * 2), out var view);
        var clip = view * Matrix4x4.CreateOrthographicLeftHanded(reach * 2, reach * 2, 0, reach * 4);
        ToMap = clip * Matrix4x4.CreateScale(0.5f, 0.5f, 1) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);

        var toSun = daylight.ToSun;
        // How far a shadow runs sideways for each unit of height: 0.6 / 0.8 = 0.75 for a sun at
        // (0.6, 0.8, 0). The 0.05 prevents a division by zero at the horizon.
        float fall = new Vector2(toSun.X, toSun.Z).Length() / MathF.Max(toSun.Y, 0.05f);
        shading.Collect(clip, centre, camera.Mask, null, 0, true, new(camera.View * camera.Projection, fall));
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, size, size);
        gl.Enable(EnableCap.DepthTest);
        // Clearing the depth obeys this mask, so it comes first.
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.PolygonOffsetFill);
        // Moves the stored depths slightly away from the sun, or lit surfaces would shade
        // themselves in stripes.
        gl.PolygonOffset(1.5f, 2);
        var toCard = clip.ToCard();
        depth.Use();
        depth.Set("view", toCard);
        depthSkinned.Use();
        depthSkinned.Set("view", toCard);
        meshes.Draw(shading, 0, shading.FirstSeeThrough, this);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    public Shader Use(bool skinned)
    {
        var shader = skinned ? depthSkinned : depth;
        shader.Use();
        return shader;
    }
}
