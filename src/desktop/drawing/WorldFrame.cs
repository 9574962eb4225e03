/*
 * Holds the off-screen target for the world between Open, which clears it, and Show, which brings
 * it to the window and closes it again. With a card, drawing goes to multisampled buffers in
 * frame, which are joined into single pixels by a blit. Without one, frame and joined are the same
 * framebuffer, drawing goes straight into picture, and a shader smooths that on its way to the
 * window. Make builds all of it anew when the world's size changes.
 */
using Mossbell.Engine;
using Silk.NET.OpenGL;

namespace Mossbell.Desktop;

/// <summary>
/// Where the world is drawn before it comes to the window. A graphics card smooths its edges with several samples a
/// pixel. Where the processor draws, that would take half of its time, so they are smoothed afterwards.
/// </summary>
sealed unsafe class WorldFrame(GL gl, bool hasCard)
{
    const uint Samples = 4;

    readonly Shader edges = new(gl, "sky.vert", "edges.frag");
    /// <summary>
    /// Has no attributes, but a core profile draws nothing unless some vertex array is bound.
    /// </summary>
    readonly uint nothing = gl.GenVertexArray();
    uint frame, color, depth, joined, picture;

    public bool IsOpen { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }

    public void Open()
    {
        // Further calls before Show change nothing, so what is already drawn stays.
        if (IsOpen) return;
        IsOpen = true;
        var (width, height) = Screen.WorldSize;
        if (width != Width || height != Height) Make(width, height);
        // Make leaves joined bound, which with a card is not the one to draw into.
        Bind();
        gl.ClearColor(0, 0, 0, 1);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public void Bind() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);

    void Make(int width, int height)
    {
        // Without a card both names are equal and the second deletion does nothing, as OpenGL
        // ignores names that are no longer in use.
        foreach (uint old in (ReadOnlySpan<uint>)[frame, joined]) if (old != 0) gl.DeleteFramebuffer(old);
        foreach (uint old in (ReadOnlySpan<uint>)[color, depth]) if (old != 0) gl.DeleteRenderbuffer(old);
        if (picture != 0) gl.DeleteTexture(picture);
        (Width, Height) = (width, height);

        picture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, picture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        foreach (var filter in (ReadOnlySpan<TextureParameterName>)[TextureParameterName.TextureMinFilter, TextureParameterName.TextureMagFilter]) gl.TexParameter(TextureTarget.Texture2D, filter, (int)GLEnum.Linear);
        foreach (var wrap in (ReadOnlySpan<TextureParameterName>)[TextureParameterName.TextureWrapS, TextureParameterName.TextureWrapT]) gl.TexParameter(TextureTarget.Texture2D, wrap, (int)GLEnum.ClampToEdge);

        uint samples = hasCard ? Samples : 0;
        frame = joined = gl.GenFramebuffer();
        // Buffer attaches to whatever framebuffer is bound, so this must come before it.
        Bind();
        depth = Buffer(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment, samples);
        color = 0;
        if (hasCard)
        {
            color = Buffer(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0, samples);
            joined = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, joined);
        }
        // Goes to the framebuffer bound last: joined with a card, otherwise frame itself, beside
        // its depth.
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, picture, 0);
    }

    uint Buffer(InternalFormat format, FramebufferAttachment place, uint samples)
    {
        uint buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    /// <summary>Brings the world to the window, in the window's size.</summary>
    public void Show()
    {
        // Without an Open since the last Show there is nothing new to bring over.
        if (!IsOpen) return;
        IsOpen = false;
        if (!hasCard) SmoothEdges();
        else if ((Width, Height) == (Screen.Width, Screen.Height)) Copy(frame, 0, Width, Height, BlitFramebufferFilter.Nearest);
        else
        {
            // A blit from multisampled buffers can't change the size. So 1280 x 720 is first
            // joined at 1280 x 720, and only then stretched to a window of 1920 x 1080.
            Copy(frame, joined, Width, Height, BlitFramebufferFilter.Nearest);
            Copy(joined, 0, Screen.Width, Screen.Height, BlitFramebufferFilter.Linear);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>
    /// The width and height are those of the destination; the source is always the whole world
    /// frame. Depth is left behind.
    /// </summary>
    void Copy(uint from, uint to, int width, int height, BlitFramebufferFilter filter)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, filter);
    }

    void SmoothEdges()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        // The viewport is the window's, so this pass also does the scaling that the second blit
        // does with a card.
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.BindTexture(TextureTarget.Texture2D, picture);
        edges.Use();
        gl.BindVertexArray(nothing);
        // No buffer feeds these three vertices, so the vertex shader has to place them by their
        // index alone.
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
