using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;

namespace Mossbell.Desktop;

/// <summary>
/// Draws the whole scene, camera after camera. The world is drawn at its own size and then brought to the window's;
/// canvases are drawn at the window's own size, so that letters stay sharp.
/// </summary>
sealed class Picture
{
    readonly GL gl;
    readonly GpuStore store;
    readonly SceneRenderer scene;
    readonly CanvasRenderer canvases;
    readonly List<Camera> cameras = [];
    readonly List<Canvas> sheets = [];
    readonly WorldFrame world;

    /// <param name="hasCard">Whether a graphics card draws; if not said, the library is asked.</param>
    public Picture(GL gl, bool? hasCard = null)
    {
        this.gl = gl;
        world = new WorldFrame(gl, hasCard ?? !IsSoftware(gl.GetStringS(StringName.Renderer)));
        store = new GpuStore(gl);
        scene = new SceneRenderer(gl, store);
        canvases = new CanvasRenderer(gl, store);
    }

    static bool IsSoftware(string renderer) =>
        Array.Exists((string[])["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render", "GDI Generic"], name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));

    public int Triangles => scene.Meshes.Triangles;
    public int Calls => scene.Meshes.Calls + canvases.Calls;

    public void Draw()
    {
        scene.Meshes.Triangles = scene.Meshes.Calls = canvases.Calls = 0;
        Sort();
        store.FreeForgotten();

        var shadowCaster = cameras.Find(static c => c.Target is null && IsOfWorld(c));
        if (shadowCaster is not null) scene.DrawShadows(shadowCaster);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        gl.ClearColor(0, 0, 0, 1);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);

        foreach (var camera in cameras)
        {
            if (camera.Target is { } target) { DrawInto(target, camera); continue; }
            // The world begins with a camera that covers all; others may join it. What stands on the screens is drawn there.
            if (IsOfWorld(camera) && (world.IsOpen || camera.Clear is ClearMode.Sky or ClearMode.Color)) world.Open(); else world.Show();
            if (world.IsOpen) Draw(camera, world.Width, world.Height); else Draw(camera, Screen.Width, Screen.Height);
        }
        world.Show();
    }

    static bool IsOfWorld(Camera camera) => (camera.Mask & Layers.Mask(Layers.UI, Layers.UIFront)) == 0;

    void Sort()
    {
        cameras.Clear();
        var all = World.Current.Every<Camera>();
        for (int i = 0; i < all.Count; i++) if (all[i].IsRunning) cameras.Add(all[i]);
        cameras.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Id.CompareTo(b.Id));
    }

    void Draw(Camera camera, int width, int height)
    {
        var v = camera.Viewport;
        var area = new Vector4(MathF.Round(v.X * width), MathF.Round(v.Y * height), MathF.Round(v.Width * width), MathF.Round(v.Height * height));
        gl.Viewport((int)area.X, (int)area.Y, (uint)area.Z, (uint)area.W);
        Clear(camera, area);
        scene.Draw(camera, null);
        DrawCanvases(camera, area, height);
    }

    void Clear(Camera camera, Vector4 area)
    {
        if (camera.Clear == ClearMode.Nothing) return;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)area.X, (int)area.Y, (uint)area.Z, (uint)area.W);
        var c = camera.Background;
        gl.ClearColor(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit | (camera.Clear == ClearMode.Color ? ClearBufferMask.ColorBufferBit : 0));
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Canvases by their sorting layers, and after each the effects and models that stand before it.</summary>
    void DrawCanvases(Camera camera, Vector4 area, int height)
    {
        sheets.Clear();
        var all = World.Current.Every<Canvas>();
        for (int i = 0; i < all.Count; i++) if (all[i].IsRunning && all[i].Camera == camera) sheets.Add(all[i]);
        if (sheets.Count == 0) return;
        sheets.Sort(static (a, b) => (SortingLayers.Rank(a.SortingLayer), a.Id).CompareTo((SortingLayers.Rank(b.SortingLayer), b.Id)));
        var toCard = (camera.View * camera.Projection).ToCard();
        foreach (var canvas in sheets)
        {
            canvases.Draw(canvas, camera, toCard, area);
            foreach (var between in SortingLayers.After(canvas.SortingLayer)) scene.Draw(camera, between);
        }
    }

    void DrawInto(RenderTexture target, Camera camera)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, store.Get(target).Frame);
        Draw(camera, target.Width, target.Height);
        if (world.IsOpen) world.Bind(); else gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    // ---- pictures of the picture ----

    /// <summary>What the window shows, as a PNG file.</summary>
    public void Save(string file) => Photo.Write(Photo.Read(gl, 0, Screen.Width, Screen.Height), file);

    /// <summary>What cameras see now, each over those before it, whatever the window shows.</summary>
    public Engine.Texture Take(int width, int height, ReadOnlySpan<Camera> cameras)
    {
        foreach (var camera in cameras) if (IsOfWorld(camera)) { scene.DrawShadows(camera); break; }
        var film = new RenderTexture("Film", width * 2, height * 2);
        uint frame = store.Get(film).Frame;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        foreach (var camera in cameras)
        {
            var before = (camera.Target, camera.Viewport);
            (camera.Target, camera.Viewport) = (film, Mossbell.Engine.Viewport.Full);
            Draw(camera, film.Width, film.Height);
            (camera.Target, camera.Viewport) = before;
        }
        return Photo.Read(gl, frame, width, height, 2);
    }
}
