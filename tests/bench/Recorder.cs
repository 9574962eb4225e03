/*
 * Wraps OpenGL functions so that a picture can be sent again without its renderer. Watch gives out
 * a GL whose functions lead to the methods below where there is one; these pass their arguments to
 * Do, which keeps the call and also carries it out on the real library. Forget must come before a
 * new picture, and Repeat then plays the kept calls in their order. The state is static, so there
 * is one recording and one real library at a time.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Mossbell.Bench;

/// <summary>
/// Stands between a renderer and the graphics library and writes down every call of a picture, with its data, so that
/// the very same calls can be sent again in a bare loop.
/// </summary>
static unsafe class Recorder
{
    static readonly List<Action> calls = [];
    static GL gl = null!;

    /// <summary>A library that hands everything on to the real one.</summary>
    public static GL Watch(GL real, Func<string, nint> find)
    {
        gl = real;
        // The attribute picks the methods and the name makes the key: UseProgram is handed out for
        // glUseProgram. A misspelt method would never be asked for.
        var watched = typeof(Recorder).GetMethods(BindingFlags.Static | BindingFlags.NonPublic)
            .Where(static m => m.IsDefined(typeof(UnmanagedCallersOnlyAttribute))).ToDictionary(static m => "gl" + m.Name, static m => m.MethodHandle.GetFunctionPointer());
        // Functions without a method here go straight to the real library: they work but are
        // missing from Repeat, so a new call in a picture needs a method below.
        return GL.GetApi(name => watched.TryGetValue(name, out nint own) ? own : find(name));
    }

    /// <summary>
    /// Both lists are emptied together, since the calls hold bare addresses of the arrays in held.
    /// </summary>
    public static void Forget() { calls.Clear(); held.Clear(); }
    /// <summary>
    /// The kept calls use gl, not the watched library, so repeating adds nothing to the list while
    /// its span is walked.
    /// </summary>
    public static void Repeat() { foreach (var call in CollectionsMarshal.AsSpan(calls)) call(); }

    static void Do(Action call)
    {
        calls.Add(call);
        call();
    }

    /// <summary>The caller may change its data afterwards: a copy that never moves.</summary>
    static nint Copy(void* data, nint bytes)
    {
        // Pinned, so its address stays valid without a handle; uninitialized, since the next line
        // fills it all.
        var copy = GC.AllocateUninitializedArray<byte>((int)bytes, pinned: true);
        new ReadOnlySpan<byte>(data, (int)bytes).CopyTo(copy);
        // The call keeps only a number, which doesn't hold the array alive; this list does, until
        // Forget.
        held.Add(copy);
        return Marshal.UnsafeAddrOfPinnedArrayElement(copy, 0);
    }
    static readonly List<byte[]> held = [];

    // Named as in the library, which finds them so.
    [UnmanagedCallersOnly] static void UseProgram(uint a) => Do(() => gl.UseProgram(a));
    /// <summary>
    /// Such methods take only blittable types, so enums come as int and booleans as byte and are
    /// turned back in the call. Nothing checks the parameters against the native function: their
    /// order and sizes must be kept.
    /// </summary>
    [UnmanagedCallersOnly] static void Uniform1i(int a, int b) => Do(() => gl.Uniform1(a, b));
    /// <summary>
    /// The type of b picks the overload of Uniform1: float here, int above.
    /// </summary>
    [UnmanagedCallersOnly] static void Uniform1f(int a, float b) => Do(() => gl.Uniform1(a, b));
    [UnmanagedCallersOnly] static void Uniform2f(int a, float b, float c) => Do(() => gl.Uniform2(a, b, c));
    [UnmanagedCallersOnly] static void Uniform3f(int a, float b, float c, float d) => Do(() => gl.Uniform3(a, b, c, d));
    [UnmanagedCallersOnly] static void Uniform4f(int a, float b, float c, float d, float e) => Do(() => gl.Uniform4(a, b, c, d, e));
    /// <summary>
    /// A vector is four floats, 16 bytes, so a count of 3 copies 48. The copy is made before Do,
    /// outside the kept call, because the caller's data may be gone when it is repeated.
    /// </summary>
    [UnmanagedCallersOnly] static void Uniform4fv(int a, int count, float* data) { nint copy = Copy(data, count * 16); Do(() => gl.Uniform4(a, (uint)count, (float*)copy)); }
    /// <summary>
    /// A matrix is 4 x 4 floats, 64 bytes.
    /// </summary>
    [UnmanagedCallersOnly] static void UniformMatrix4fv(int a, int count, byte turned, float* data) { nint copy = Copy(data, count * 64); Do(() => gl.UniformMatrix4(a, (uint)count, turned != 0, (float*)copy)); }
    [UnmanagedCallersOnly] static void BindVertexArray(uint a) => Do(() => gl.BindVertexArray(a));
    [UnmanagedCallersOnly] static void BindBuffer(int a, uint b) => Do(() => gl.BindBuffer((GLEnum)a, b));
    /// <summary>
    /// Null only reserves storage, so it is kept as 0 and sent as null again.
    /// </summary>
    [UnmanagedCallersOnly] static void BufferData(int a, nint size, void* data, int use) { nint copy = data is null ? 0 : Copy(data, size); Do(() => gl.BufferData((GLEnum)a, (nuint)size, (void*)copy, (GLEnum)use)); }
    [UnmanagedCallersOnly] static void BufferSubData(int a, nint from, nint size, void* data) { nint copy = Copy(data, size); Do(() => gl.BufferSubData((GLEnum)a, from, (nuint)size, (void*)copy)); }
    [UnmanagedCallersOnly] static void EnableVertexAttribArray(uint a) => Do(() => gl.EnableVertexAttribArray(a));
    /// <summary>
    /// f is an offset into the bound buffer in the shape of a pointer, so there is nothing to copy.
    /// </summary>
    [UnmanagedCallersOnly] static void VertexAttribPointer(uint a, int b, int c, byte d, int e, nint f) => Do(() => gl.VertexAttribPointer(a, b, (GLEnum)c, d != 0, (uint)e, (void*)f));
    [UnmanagedCallersOnly] static void VertexAttribDivisor(uint a, uint b) => Do(() => gl.VertexAttribDivisor(a, b));
    [UnmanagedCallersOnly] static void BindTexture(int a, uint b) => Do(() => gl.BindTexture((GLEnum)a, b));
    [UnmanagedCallersOnly] static void ActiveTexture(int a) => Do(() => gl.ActiveTexture((GLEnum)a));
    [UnmanagedCallersOnly] static void BindFramebuffer(int a, uint b) => Do(() => gl.BindFramebuffer((GLEnum)a, b));
    [UnmanagedCallersOnly] static void BlitFramebuffer(int a, int b, int c, int d, int e, int f, int g, int h, uint i, int j) => Do(() => gl.BlitFramebuffer(a, b, c, d, e, f, g, h, i, (GLEnum)j));
    [UnmanagedCallersOnly] static void Viewport(int a, int b, int c, int d) => Do(() => gl.Viewport(a, b, (uint)c, (uint)d));
    [UnmanagedCallersOnly] static void Scissor(int a, int b, int c, int d) => Do(() => gl.Scissor(a, b, (uint)c, (uint)d));
    [UnmanagedCallersOnly] static void Enable(int a) => Do(() => gl.Enable((GLEnum)a));
    [UnmanagedCallersOnly] static void Disable(int a) => Do(() => gl.Disable((GLEnum)a));
    [UnmanagedCallersOnly] static void BlendFunc(int a, int b) => Do(() => gl.BlendFunc((GLEnum)a, (GLEnum)b));
    [UnmanagedCallersOnly] static void DepthFunc(int a) => Do(() => gl.DepthFunc((GLEnum)a));
    [UnmanagedCallersOnly] static void DepthMask(byte a) => Do(() => gl.DepthMask(a != 0));
    [UnmanagedCallersOnly] static void ColorMask(byte a, byte b, byte c, byte d) => Do(() => gl.ColorMask(a != 0, b != 0, c != 0, d != 0));
    [UnmanagedCallersOnly] static void FrontFace(int a) => Do(() => gl.FrontFace((GLEnum)a));
    [UnmanagedCallersOnly] static void CullFace(int a) => Do(() => gl.CullFace((GLEnum)a));
    [UnmanagedCallersOnly] static void PolygonOffset(float a, float b) => Do(() => gl.PolygonOffset(a, b));
    [UnmanagedCallersOnly] static void ClearColor(float a, float b, float c, float d) => Do(() => gl.ClearColor(a, b, c, d));
    [UnmanagedCallersOnly] static void Clear(uint a) => Do(() => gl.Clear(a));
    [UnmanagedCallersOnly] static void DrawArrays(int a, int b, int c) => Do(() => gl.DrawArrays((GLEnum)a, b, (uint)c));
    [UnmanagedCallersOnly] static void DrawElementsInstanced(int a, int b, int c, nint d, int e) => Do(() => gl.DrawElementsInstanced((GLEnum)a, (uint)b, (GLEnum)c, (void*)d, (uint)e));
    /// <summary>
    /// e is the base vertex here, which may be negative and so stays an int, unlike the count of
    /// instances above.
    /// </summary>
    [UnmanagedCallersOnly] static void DrawElementsBaseVertex(int a, int b, int c, nint d, int e) => Do(() => gl.DrawElementsBaseVertex((GLEnum)a, (uint)b, (GLEnum)c, (void*)d, e));
}
