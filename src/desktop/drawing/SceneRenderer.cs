/*
 * Draws what one camera sees in a fixed order: solid meshes, sky, see-through meshes, halos,
 * particles. DrawShadows has to run earlier, because Draw passes the shadow map's matrix on to the
 * shaders. Each Draw refills the shared list, lamps and particles for its own camera and layer. A
 * full Draw ends with depth writing and blending on and face culling off.
 */
using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;

namespace Mossbell.Desktop;

/// <summary>Draws meshes and particles as one camera sees them: one pass of light with one shadow map.</summary>
sealed class SceneRenderer
{
    static readonly Daylight noon = new();

    readonly GL gl;
    readonly Shader sky;
    readonly DrawList seen = new();
    readonly LampLight lamps = new();
    readonly MeshShaders shaders;
    readonly ShadowMap shadows;
    readonly ParticleRenderer particles;
    readonly uint nothing;

    public MeshPass Meshes { get; }

    public SceneRenderer(GL gl, GpuStore store)
    {
        this.gl = gl;
        shaders = new(gl, lamps);
        Meshes = new(gl, store, shaders);
        shadows = new(gl, Meshes);
        sky = new(gl, "sky.vert", "sky.frag");
        particles = new(gl, store);
        nothing = gl.GenVertexArray();
    }

    static Daylight Light
    {
        get
        {
            var all = World.Current.Every<Daylight>();
            // The last running one wins; noon stands in when there is none.
            for (int i = all.Count - 1; i >= 0; i--) if (all[i].IsRunning) return all[i];
            return noon;
        }
    }

    public void DrawShadows(Camera camera) => shadows.Draw(camera, Light);

    /// <param name="sortingLayer">What stands between two canvases; null for the scene itself.</param>
    public void Draw(Camera camera, string? sortingLayer)
    {
        var view = camera.View * camera.Projection;
        // How large one unit looks, in half heights of the view: 0.2 for an orthographic size of
        // 5, and 1 at distance 1 for a field of view of 90 degrees.
        float perUnit = camera.Orthographic ? 1 / camera.OrthographicSize : 1 / MathF.Tan(Angles.Radians(camera.FieldOfView) / 2);
        seen.Collect(view, camera.Transform.Position, camera.Mask, sortingLayer, perUnit, camera.Orthographic);
        particles.Collect(camera, sortingLayer);
        if (sortingLayer is not null)
        {
            if (seen.Count == 0 && particles.Count == 0) return;
            // Clearing depth has no effect while depth writing is off.
            gl.DepthMask(true);
            gl.Clear(ClearBufferMask.DepthBufferBit); // it stands before all that was drawn so far
        }

        var daylight = sortingLayer is null ? Light : noon; // what stands between canvases is no part of the scene
        var toCard = view.ToCard();
        // Lamps are chosen before any mesh is drawn, because MeshShaders sends them at a program's
        // first use in the view.
        lamps.Choose(camera, daylight);
        shaders.Begin(camera, daylight, toCard, shadows);
        shadows.Bind();

        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Enable(EnableCap.CullFace);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Disable(EnableCap.Blend);
        Meshes.Draw(seen, 0, seen.FirstSeeThrough);

        if (camera.Clear == ClearMode.Sky && sortingLayer is null) DrawSky(camera, daylight);

        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // See-through things are still hidden by solid ones, but write no depth, so they can't cut
        // holes in each other.
        gl.DepthMask(false);
        Meshes.Draw(seen, seen.FirstSeeThrough, seen.Count);
        gl.Disable(EnableCap.CullFace);
        if (sortingLayer is null) particles.DrawHalos(camera, toCard, lamps);
        particles.Draw(camera, toCard, Vector3.Min(daylight.Sky.Rgb + daylight.Sun.Rgb * daylight.SunStrength, Vector3.One));
        gl.DepthMask(true);
    }

    void DrawSky(Camera camera, Daylight daylight)
    {
        // With Less, anything at the far depth of 1 would fail against the cleared depth.
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.CullFace);
        sky.Use();
        sky.Set("horizon", daylight.Horizon.Rgb);
        sky.Set("zenith", daylight.Zenith.Rgb);
        // Rounding may push Y just past 1, where Asin gives NaN.
        float pitch = MathF.Asin(Math.Clamp(camera.Transform.Forward.Y, -1, 1)), half = Angles.Radians(camera.FieldOfView) / 2;
        // Sines of the lowest and highest angle up the middle of the view: looking level with 60
        // degrees gives -0.5 and 0.5.
        sky.Set("span", new Vector2(MathF.Sin(pitch - half), MathF.Sin(pitch + half)));
        // The triangle takes no vertex data, but a core profile still wants a vertex array bound.
        gl.BindVertexArray(nothing);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.DepthFunc(DepthFunction.Less);
        gl.Enable(EnableCap.CullFace);
    }
}
