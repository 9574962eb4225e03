using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;
using Texture = Mossbell.Engine.Texture;

namespace Mossbell.Desktop;

/// <summary>Draws meshes and particles as one camera sees them: one pass of light with one shadow map.</summary>
sealed unsafe class SceneRenderer
{
    const int ShadowSize = 2048, MostBones = 48;

    readonly GL gl;
    readonly GpuStore store;
    readonly Dictionary<(string Shader, bool Skinned), Shader> shaders = [];
    readonly Shader depth, depthSkinned, sky;
    readonly DrawList seen = new(), shading = new();
    readonly ParticleRenderer particles;
    readonly LampLight lamps = new();
    readonly uint instanceBuffer, shadowFrame, shadowMap, nothing;
    readonly Vector4[] bones = new Vector4[MostBones * 3];
    readonly Matrix4x4[] pose = new Matrix4x4[MostBones];
    Instance[] instances = new Instance[1024];

    Matrix4x4 light = Matrix4x4.Identity;
    bool hasShadows;
    static readonly Daylight noon = new();

    /// <summary>Triangles and calls of the last picture.</summary>
    public int Triangles { get; set; }
    public int Calls { get; set; }

    public SceneRenderer(GL gl, GpuStore store)
    {
        (this.gl, this.store) = (gl, store);
        foreach (var (name, fragment) in ((string, string)[])[(Material.Lit, "lit.frag"), (Material.Foliage, "lit.frag"), (Material.Unlit, "unlit.frag"), (Material.Glow, "glow.frag"), (Material.Water, "water.frag")])
        {
            shaders[(name, false)] = new Shader(gl, "mesh.vert", fragment);
            shaders[(name, true)] = new Shader(gl, "mesh.vert", fragment, "SKINNED");
        }
        depth = new Shader(gl, "mesh.vert", "depth.frag", "DEPTH");
        depthSkinned = new Shader(gl, "mesh.vert", "depth.frag", "DEPTH", "SKINNED");
        sky = new Shader(gl, "sky.vert", "sky.frag");
        particles = new ParticleRenderer(gl, store);
        instanceBuffer = gl.GenBuffer();
        nothing = gl.GenVertexArray();

        shadowFrame = gl.GenFramebuffer();
        shadowMap = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, shadowMap);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, ShadowSize, ShadowSize, 0, PixelFormat.DepthComponent, PixelType.Float, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        float* white = stackalloc float[4] { 1, 1, 1, 1 };
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, white);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, shadowFrame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, shadowMap, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    static Daylight Light
    {
        get
        {
            var all = World.Current.Every<Daylight>();
            for (int i = all.Count - 1; i >= 0; i--) if (all[i].IsRunning) return all[i];
            return noon;
        }
    }

    /// <summary>Depth from 0 to 1 becomes -1 to 1, as this graphics library wants it.</summary>
    static Matrix4x4 ToClip(Camera camera)
    {
        var m = camera.View * camera.Projection;
        return m * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
    }

    /// <summary>What the sun sees about the place that the camera looks at.</summary>
    public void DrawShadows(Camera camera)
    {
        var daylight = Light;
        hasShadows = daylight.ShadowReach > 0;
        if (!hasShadows) return;

        var (origin, forward) = (camera.Transform.Position, camera.Transform.Forward);
        float distance = forward.Y < -0.05f ? MathF.Min(-origin.Y / forward.Y, daylight.ShadowReach * 4) : daylight.ShadowReach;
        var centre = origin + forward * MathF.Max(distance, 0);
        float reach = daylight.ShadowReach;
        var toSun = daylight.ToSun;
        var turn = Angles.Looking(-toSun);

        // Whole texels only, or the edges crawl when the camera moves.
        float texel = reach * 2 / ShadowSize;
        var inLight = Vector3.Transform(centre, Quaternion.Conjugate(turn));
        inLight = new(MathF.Floor(inLight.X / texel) * texel, MathF.Floor(inLight.Y / texel) * texel, inLight.Z);
        centre = Vector3.Transform(inLight, turn);

        Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(centre + toSun * reach * 2), out var view);
        var projection = Matrix4x4.CreateOrthographicLeftHanded(reach * 2, reach * 2, 0, reach * 4);
        var clip = view * projection;
        light = clip * Matrix4x4.CreateScale(0.5f, 0.5f, 1) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);

        shading.Collect(clip, centre, camera.Mask, null, 0, true);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, shadowFrame);
        gl.Viewport(0, 0, ShadowSize, ShadowSize);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(1.5f, 2);
        var toCard = clip * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
        foreach (var shader in (ReadOnlySpan<Shader>)[depth, depthSkinned]) { shader.Use(); shader.Set("view", toCard); }
        Draw(shading, 0, shading.FirstSeeThrough, (_, skinned) => skinned ? depthSkinned : depth, null);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    public void Draw(Camera camera, string? sortingLayer, float pictureHeight)
    {
        var clip = camera.View * camera.Projection;
        float perUnit = camera.Orthographic ? 1 / camera.OrthographicSize : 1 / MathF.Tan(Angles.Radians(camera.FieldOfView) / 2);
        seen.Collect(clip, camera.Transform.Position, camera.Mask, sortingLayer, perUnit, false);

        var daylight = Light;
        var toCard = ToClip(camera);
        lamps.Choose(camera, daylight);
        foreach (var shader in shaders.Values) SetLight(shader, camera, daylight, toCard);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, shadowMap);
        gl.ActiveTexture(TextureUnit.Texture0);

        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Enable(EnableCap.CullFace);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Disable(EnableCap.Blend);
        Draw(seen, 0, seen.FirstSeeThrough, Find, camera);

        if (camera.Clear == ClearMode.Sky && sortingLayer is null) DrawSky(camera, daylight);

        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        Draw(seen, seen.FirstSeeThrough, seen.Count, Find, camera);
        gl.Disable(EnableCap.CullFace);
        if (sortingLayer is null) particles.DrawHalos(camera, toCard, lamps);
        particles.Draw(camera, toCard, sortingLayer);
        gl.DepthMask(true);
    }

    Shader Find(Material material, bool skinned) => shaders.TryGetValue((material.Shader, skinned), out var shader) ? shader : shaders[(Material.Lit, skinned)];

    void SetLight(Shader shader, Camera camera, Daylight daylight, in Matrix4x4 toCard)
    {
        shader.Use();
        shader.Set("view", toCard);
        shader.Set("light", light);
        shader.Set("shadowMap", 1);
        shader.Set("shadowTexel", hasShadows ? 1f / ShadowSize : 0);
        shader.Set("eye", camera.Transform.Position);
        shader.Set("toSun", daylight.ToSun);
        shader.Set("sun", Rgb(daylight.Sun) * daylight.SunStrength);
        shader.Set("sky", Rgb(daylight.Sky));
        shader.Set("ground", Rgb(daylight.Ground));
        shader.Set("air", Rgb(daylight.Horizon));
        shader.Set("fog", new Vector2(daylight.FogStart, 1 / MathF.Max(daylight.FogEnd - daylight.FogStart, 0.01f)));
        shader.Set("wind", new Vector2(Clock.Now, 0));
        shader.Set("clouds", new Vector2(Clock.Now, daylight.Clouds));
        shader.Set("lamps", daylight.Lamps);
        lamps.Set(shader);
    }

    static Vector3 Rgb(Color c) => new(c.R, c.G, c.B);

    void DrawSky(Camera camera, Daylight daylight)
    {
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.CullFace);
        sky.Use();
        sky.Set("horizon", Rgb(daylight.Horizon));
        sky.Set("zenith", Rgb(daylight.Zenith));
        float pitch = MathF.Asin(Math.Clamp(camera.Transform.Forward.Y, -1, 1)), half = Angles.Radians(camera.FieldOfView) / 2;
        sky.Set("span", new Vector2(MathF.Sin(pitch - half), MathF.Sin(pitch + half)));
        gl.BindVertexArray(nothing);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.DepthFunc(DepthFunction.Less);
        gl.Enable(EnableCap.CullFace);
    }

    /// <summary>Copies of the same part and look go to the card in one call.</summary>
    void Draw(DrawList list, int from, int to, Func<Material, bool, Shader> find, Camera? camera)
    {
        if (from >= to) return;
        var items = list.Items;
        Upload(items[from..to]);
        for (int i = from; i < to;)
        {
            ref readonly var first = ref items[i];
            int end = i + 1;
            if (first.Renderer is MeshRenderer)
                while (end < to && items[end].Mesh == first.Mesh && items[end].Part == first.Part && items[end].Renderer is MeshRenderer && SameLook(items[end].Material, first.Material)) end++;

            var shader = find(first.Material, first.Renderer is SkinnedMeshRenderer);
            shader.Use();
            if (camera is not null) SetMaterial(shader, first.Material);
            var gpu = store.Get(first.Mesh);
            gl.BindVertexArray(gpu.Array);
            if (first.Renderer is SkinnedMeshRenderer skinned) SetBones(shader, skinned, first.Material);
            else PointToInstances(i - from);
            var part = first.Mesh.Parts[first.Part];
            gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)part.Count, DrawElementsType.UnsignedShort, (void*)(part.Start * 2), (uint)(end - i));
            Triangles += part.Count / 3 * (end - i);
            Calls++;
            i = end;
        }
    }

    static bool SameLook(Material a, Material b) =>
        ReferenceEquals(a, b) || a.Shader == b.Shader && ReferenceEquals(a.MainTexture, b.MainTexture) && a.GetOffset("_MainTex") == b.GetOffset("_MainTex");

    void SetMaterial(Shader shader, Material material)
    {
        gl.BindTexture(TextureTarget.Texture2D, store.Get(material.MainTexture ?? Texture.White).Texture);
        shader.Set("offset", material.GetOffset("_MainTex"));
        if (material.Shader is Material.Foliage or Material.Water) shader.Set("wind", new Vector2(Clock.Now, material.Shader == Material.Foliage ? Light.Wind : 0));
        if (material.Shader == Material.Foliage) shader.Set("lift", Light.ToSun * 0.3f);
    }

    void Upload(ReadOnlySpan<DrawItem> items)
    {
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
            bones[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            bones[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            bones[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        shader.Set("bones", bones.AsSpan(0, count * 3));
        shader.Set("tint", material.Color.Vector);
    }
}
