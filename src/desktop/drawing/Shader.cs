/*
 * Compiles and links a vertex and a fragment source into one program and sets its uniforms by
 * name. A failed compile or link throws with the driver's log. The Set methods write to whichever
 * program is current, at places looked up in this one, so Use must come first.
 */
using System.Numerics;
using System.Reflection;
using Silk.NET.OpenGL;

namespace Mossbell.Desktop;

/// <summary>A program for the graphics card, with the places of its values looked up once.</summary>
sealed class Shader
{
    readonly GL gl;
    readonly uint program;
    readonly Dictionary<string, int> places = [];

    public Shader(GL gl, string vertex, string fragment, params ReadOnlySpan<string> defines)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        uint v = Compile(ShaderType.VertexShader, vertex, defines), f = Compile(ShaderType.FragmentShader, fragment, defines);
        gl.AttachShader(program, v);
        gl.AttachShader(program, f);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException($"{vertex} and {fragment}: {gl.GetProgramInfoLog(program)}");
        // Deleting only marks the two; they live on while attached to the program.
        gl.DeleteShader(v);
        gl.DeleteShader(f);
    }

    uint Compile(ShaderType type, string name, ReadOnlySpan<string> defines)
    {
        uint shader = gl.CreateShader(type);
        string head = Text("common.glsl");
        foreach (var define in defines) head += $"#define {define}\n";
        // The defines follow common.glsl, which therefore can't test them and must end with a line
        // break. Line numbers in the log count from the top of the joined text.
        gl.ShaderSource(shader, head + Text(name + ".glsl"));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0) throw new InvalidOperationException($"{name}: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    static string Text(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(name) ?? throw new InvalidOperationException($"There is no shader {name}.");
        return new StreamReader(stream).ReadToEnd();
    }

    public void Use() => gl.UseProgram(program);

    /// <summary>
    /// A name the program lacks gets -1, which is remembered too. OpenGL ignores values set at -1,
    /// so callers can set the same values on different programs.
    /// </summary>
    int Place(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        return places[name] = gl.GetUniformLocation(program, name);
    }

    public void Set(string name, int value) => gl.Uniform1(Place(name), value);
    public void Set(string name, float value) => gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(Place(name), value.X, value.Y);
    public void Set(string name, Vector3 value) => gl.Uniform3(Place(name), value.X, value.Y, value.Z);
    public void Set(string name, Vector4 value) => gl.Uniform4(Place(name), value.X, value.Y, value.Z, value.W);
    /// <summary>
    /// Numerics stores row after row for row vectors. Read as columns, without transposing, the
    /// same sixteen numbers suit a matrix times a column vector.
    /// </summary>
    public unsafe void Set(string name, in Matrix4x4 value) { fixed (float* first = &value.M11) gl.UniformMatrix4(Place(name), 1, false, first); }
    public unsafe void Set(string name, ReadOnlySpan<Vector4> values) { fixed (Vector4* first = values) gl.Uniform4(Place(name), (uint)values.Length, (float*)first); }
}

/// <summary>
/// Here z becomes 2z - w: with w at 1, 0 gives -1, 0.5 gives 0 and 1 stays 1. The factor stands on
/// the right because row vectors pass through matrices from left to right.
/// </summary>
static class CardSpace
{
    /// <summary>Depth from 0 to 1 becomes -1 to 1, as this graphics library wants it.</summary>
    public static Matrix4x4 ToCard(this in Matrix4x4 clip) => clip * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
}
