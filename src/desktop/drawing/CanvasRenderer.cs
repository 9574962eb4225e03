/*
 * Draws a canvas in few calls: the painter turns it into one run of vertices and a list of
 * batches, the vertices are uploaded once, and each batch is drawn from its part of them. Clip and
 * Set prepare the state for each batch. With the depth test off, the order of the batches alone
 * decides what covers what. Painter and buffer are reused by each Draw.
 */
using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;
using Texture = Mossbell.Engine.Texture;

namespace Mossbell.Desktop;

/// <summary>Draws canvases from back to front as the engine's painter wrote them down.</summary>
sealed class CanvasRenderer(GL gl, GpuStore store)
{
    readonly Painter painter = new();
    readonly QuadBuffer quads = new(gl);
    readonly Shader plain = new(gl, "canvas.vert", "canvas.frag"), transition = new(gl, "canvas.vert", "transition.frag");

    /// <summary>
    /// Grows by one for each batch; nothing in this class sets it back, so a count per picture
    /// needs a reset from outside.
    /// </summary>
    public int Calls { get; set; }

    /// <param name="area">The camera's part of the picture, in pixels from the lower left.</param>
    public void Draw(Canvas canvas, Camera camera, in Matrix4x4 toCard, Vector4 area)
    {
        painter.Begin();
        // Pixels for one world unit: an area 810 high and an orthographic size of 5 give 81.
        painter.Paint(canvas, area.W / (camera.OrthographicSize * 2));
        if (painter.Vertices.Length == 0) return;
        quads.Upload(painter.Vertices);

        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha: half-transparent white is 0.5 in all
        // four channels.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        foreach (var batch in painter.Batches)
        {
            Clip(batch.Clip, camera, area);
            var shader = batch.Material?.Shader == Material.Transition ? transition : plain;
            shader.Use();
            shader.Set("view", toCard);
            Set(shader, batch);
            quads.Draw(batch.Start, batch.Count);
            Calls++;
        }
        gl.Disable(EnableCap.ScissorTest);
    }

    void Set(Shader shader, in CanvasBatch batch)
    {
        var mask = batch.Material?.GetTexture("_MaskTex");
        if (mask is not null)
        {
            gl.ActiveTexture(TextureUnit.Texture1);
            gl.BindTexture(TextureTarget.Texture2D, store.Get(mask).Texture);
            // Unit 0 is active again before the batch's own texture is fetched, since the store
            // may bind a texture while it uploads and would push out the mask.
            gl.ActiveTexture(TextureUnit.Texture0);
        }
        gl.BindTexture(TextureTarget.Texture2D, store.Get(batch.Texture).Texture);
        shader.Set("maskTexture", 1);
        shader.Set("hasMask", mask is null ? 0f : 1f);
        shader.Set("upright", batch.Texture is RenderTexture ? 1f : 0f);
        shader.Set("tint", batch.Material?.Color.Vector ?? Vector4.One);
        shader.Set("range", batch.Material?.GetFloat("_Range", 1) ?? 1);
    }

    void Clip(Vector4? clip, Camera camera, Vector4 area)
    {
        // The scissor outlasts a batch, so one without a clip must switch it off.
        if (clip is not { } c) { gl.Disable(EnableCap.ScissorTest); return; }
        var low = camera.WorldToViewport(new(c.X, c.Y, 0));
        var high = camera.WorldToViewport(new(c.Z, c.W, 0));
        // Rounds the edges, not the size, so that clips which share an edge meet at the same
        // pixel. Crossed edges give a size of 0, because a negative number cast to uint would
        // become huge.
        int x = (int)MathF.Round(area.X + low.X * area.Z), y = (int)MathF.Round(area.Y + low.Y * area.W);
        int right = (int)MathF.Round(area.X + high.X * area.Z), top = (int)MathF.Round(area.Y + high.Y * area.W);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x, y, (uint)Math.Max(0, right - x), (uint)Math.Max(0, top - y));
    }
}
