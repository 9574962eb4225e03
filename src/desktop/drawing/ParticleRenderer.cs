/*
 * Builds camera-facing squares on the processor and draws them with the canvas shaders, for
 * particle systems and for the halos of lamps. Collect must run first for a view and sorting
 * layer: it fills the list that Count and Draw read. Draw and DrawHalos share one vertex list and
 * one QuadBuffer, so each batch is drawn before the next upload replaces it. Both count on the
 * caller to have blending on, and set the blend function back to premultiplied alpha after
 * drawing.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Mossbell.Engine;
using Silk.NET.OpenGL;
using Texture = Mossbell.Engine.Texture;

namespace Mossbell.Desktop;

/// <summary>Draws particles as squares that face the camera, one call a system.</summary>
sealed unsafe class ParticleRenderer(GL gl, GpuStore store)
{
    readonly Shader shader = new(gl, "canvas.vert", "canvas.frag");
    readonly QuadBuffer quads = new(gl);
    readonly List<CanvasVertex> vertices = [];
    readonly List<ParticleSystem> shown = [];
    readonly Texture halo = MakeHalo();

    public int Count => shown.Count;

    /// <summary>Finds the systems on a sorting layer that the camera draws.</summary>
    public void Collect(Camera camera, string? sortingLayer)
    {
        shown.Clear();
        var all = World.Current.Every<ParticleSystem>();
        for (int i = 0; i < all.Count; i++)
            if (all[i].Count > 0 && all[i].IsRunning && all[i].SortingLayer == sortingLayer && Layers.Contains(camera.Mask, all[i].Object.Layer)) shown.Add(all[i]);
        // The sort isn't stable, so systems of equal order are told apart by Id; otherwise they
        // could swap places from picture to picture.
        shown.Sort(static (a, b) => a.DrawingOrder != b.DrawingOrder ? a.DrawingOrder.CompareTo(b.DrawingOrder) : a.Id.CompareTo(b.Id));
    }

    /// <param name="light">What falls on smoke and leaves; sparks have their own.</param>
    public void Draw(Camera camera, in Matrix4x4 toCard, Vector3 light)
    {
        if (shown.Count == 0) return;
        Begin(toCard);
        var (right, up) = (camera.Transform.Right, camera.Transform.Up);
        foreach (var system in shown)
        {
            vertices.Clear();
            foreach (ref readonly var particle in system.Particles) Add(system, particle, right, up);
            var sprite = system.Sprite;
            shader.Set("tint", system.Glows ? Vector4.One : new(light, 1));
            gl.BindTexture(TextureTarget.Texture2D, store.Get(sprite?.Texture ?? Texture.White).Texture);
            // Colours count as already multiplied by alpha. A glowing system only adds light; the
            // others also dim what is behind them by their alpha.
            gl.BlendFunc(BlendingFactor.One, system.Glows ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);
            quads.Upload(CollectionsMarshal.AsSpan(vertices));
            quads.Draw(0, vertices.Count);
        }
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>
    /// Uniforms stay in the program between uses, so the tint that Draw left for its last system
    /// has to go back to one before halos are drawn.
    /// </summary>
    void Begin(in Matrix4x4 toCard)
    {
        shader.Use();
        shader.Set("view", toCard);
        shader.Set("tint", Vector4.One);
        shader.Set("hasMask", 0f);
        shader.Set("upright", 0f);
    }

    /// <summary>The air about each lamp shines a little.</summary>
    public void DrawHalos(Camera camera, in Matrix4x4 toCard, LampLight lamps)
    {
        if (lamps.Count == 0) return;
        Begin(toCard);
        vertices.Clear();
        var eye = camera.Transform.Position;
        for (int i = 0; i < lamps.Count; i++)
        {
            var (place, reach, light) = lamps[i];
            var towards = Vector3.Normalize(eye - place) * 0.25f; // before the glass
            // These are half sides: a lamp with a reach of 10 gets a square 8 wide.
            var (x, y) = (camera.Transform.Right * (reach * 0.4f), camera.Transform.Up * (reach * 0.4f));
            // W was scaled along with the colour in LampLight.Choose, so it falls as a lamp fades.
            // Alpha stops at 0.3: a W of 2 gives 0.3, a W of 0.5 gives 0.15.
            uint color = new Color(light.X, light.Y, light.Z, 0.3f * MathF.Min(light.W, 1)).Packed;
            vertices.Add(new(place + towards - x - y, Vector2.Zero, color));
            vertices.Add(new(place + towards + x - y, Vector2.UnitX, color));
            vertices.Add(new(place + towards + x + y, Vector2.One, color));
            vertices.Add(new(place + towards - x + y, Vector2.UnitY, color));
        }
        gl.BindTexture(TextureTarget.Texture2D, store.Get(halo).Texture);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        quads.Upload(CollectionsMarshal.AsSpan(vertices));
        quads.Draw(0, vertices.Count);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>White in the middle, and nothing at the rim.</summary>
    static Texture MakeHalo()
    {
        const int size = 64;
        var pixels = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            // The half pixel measures from pixel centres, evenly about the middle. The four middle
            // pixels lie about 0.022 of the radius out and end up as 238; a corner lies beyond 1
            // and is held at 0.
            float far = new Vector2(i % size - size / 2 + 0.5f, i / size - size / 2 + 0.5f).Length() / (size / 2), light = MathF.Max(0, 1 - far);
            // The cube makes the light fall off fast: halfway out only 31 of 255 is left. All four
            // channels get the same value, which is white already multiplied by its alpha.
            pixels.AsSpan(i * 4, 4).Fill((byte)(255 * light * light * light));
        }
        return new Texture("Halo", size, size, pixels);
    }

    void Add(ParticleSystem system, in Particle particle, Vector3 right, Vector3 up)
    {
        var centre = system.InWorld ? particle.Position : system.Transform.ToWorld(particle.Position);
        float half = system.SizeOf(particle) / 2;
        // Only the X scale counts, so the particle stays square under an uneven scale.
        if (!system.InWorld) half *= system.Transform.Scale.X;
        var (sin, cos) = MathF.SinCos(Angles.Radians(particle.Turn));
        // Turns the camera's axes by the particle's angle, counterclockwise on the screen: at 90
        // degrees x points along up, and y against right.
        var x = (right * cos + up * sin) * half;
        var y = (up * cos - right * sin) * half;
        uint color = system.ColorOf(particle).Packed;

        Vector2 low = Vector2.Zero, high = Vector2.One;
        if (system.Sprite is { } s)
        {
            var size = new Vector2(s.Texture.Width, s.Texture.Height);
            // Sprites measure Y from the top, while v grows upwards here. A sprite 16 high at Y 0
            // in a texture 64 high gets v from 0.75 to 1.
            low = new Vector2(s.X, s.Texture.Height - s.Y - s.Height) / size;
            high = low + new Vector2(s.Width, s.Height) / size;
        }
        // The corners go round the square in the order that QuadBuffer's triangles 0, 1, 2 and 0,
        // 2, 3 expect.
        vertices.Add(new(centre - x - y, low, color));
        vertices.Add(new(centre + x - y, new(high.X, low.Y), color));
        vertices.Add(new(centre + x + y, high, color));
        vertices.Add(new(centre - x + y, new(low.X, high.Y), color));
    }
}

/// <summary>Four corners a quad; the order of the corners never changes.</summary>
sealed unsafe class QuadBuffer
{
    /// <summary>
    /// At four corners each, these quads make 65536 vertices, just as many as a 16-bit index can
    /// tell apart.
    /// </summary>
    const int Most = 16384;

    readonly GL gl;
    readonly uint array, buffer;

    public QuadBuffer(GL gl)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        buffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, (uint)sizeof(CanvasVertex), (void*)0);
        gl.EnableVertexAttribArray(1);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, (uint)sizeof(CanvasVertex), (void*)12);
        gl.EnableVertexAttribArray(2);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(CanvasVertex), (void*)20);
        var order = new ushort[Most * 6];
        for (int i = 0; i < Most; i++)
            ((ReadOnlySpan<ushort>)[(ushort)(i * 4), (ushort)(i * 4 + 1), (ushort)(i * 4 + 2), (ushort)(i * 4), (ushort)(i * 4 + 2), (ushort)(i * 4 + 3)]).CopyTo(order.AsSpan(i * 6));
        // The vertex array remembers its index buffer, so this binding must happen while the array
        // is bound; Draw then needs to bind only the array.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        fixed (ushort* data = order) gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(order.Length * 2), data, BufferUsageARB.StaticDraw);
    }

    public void Upload(ReadOnlySpan<CanvasVertex> vertices)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        fixed (CanvasVertex* data = vertices) gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(vertices.Length * sizeof(CanvasVertex)), data, BufferUsageARB.StreamDraw);
    }

    /// <summary>
    /// The count is in vertices, and a rest of fewer than four is dropped. Past 65536 the base
    /// vertex moves on: 70000 vertices take one call of 98304 indices and one of 6696.
    /// </summary>
    public void Draw(int firstVertex, int count)
    {
        gl.BindVertexArray(array);
        for (; count > 0; firstVertex += Most * 4, count -= Most * 4)
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(Math.Min(count, Most * 4) / 4 * 6), DrawElementsType.UnsignedShort, (void*)0, firstVertex);
    }
}
