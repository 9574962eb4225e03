/*
 * Builds the mesh programs up front and hands out the one that fits a material, ready to draw
 * with. Begin stores the camera, light and matrices of a view and empties the set of prepared
 * programs. Use then picks a program, makes it current and has SetLight fill in the view's values
 * the first time. Begin must run before the first Use of a view, and after the shadow map is
 * drawn, since it copies that map's matrix.
 */
using System.Numerics;
using Mossbell.Engine;
using Silk.NET.OpenGL;

namespace Mossbell.Desktop;

/// <summary>The programs that draw meshes. Each learns of a view's light when the view first uses it.</summary>
sealed class MeshShaders
{
    /// <summary>Whose surface can do without a texture has a program that asks for none: looking it up costs much of a pixel.</summary>
    readonly record struct Look(string Name, bool Skinned, bool Textured);

    readonly Dictionary<Look, Shader> shaders = [];
    readonly HashSet<Shader> ready = [];
    readonly LampLight lamps;

    Camera camera = null!;
    Daylight daylight = null!;
    Matrix4x4 toCard, toShadow;
    float shadowTexel;

    public MeshShaders(GL gl, LampLight lamps)
    {
        this.lamps = lamps;
        foreach (var (name, fragment) in ((string, string)[])[(Material.Lit, "lit.frag"), (Material.Foliage, "lit.frag"), (Material.Unlit, "unlit.frag"), (Material.Glow, "glow.frag"), (Material.Water, "water.frag")])
            foreach (bool skinned in (bool[])[false, true])
            {
                var plain = skinned ? new Shader(gl, "mesh.vert", fragment, "SKINNED") : new Shader(gl, "mesh.vert", fragment);
                // Both keys lead to the plain program at first; the next step replaces the
                // textured one for lit.frag alone.
                shaders[new(name, skinned, false)] = shaders[new(name, skinned, true)] = plain;
                if (fragment == "lit.frag") shaders[new(name, skinned, true)] = skinned ? new Shader(gl, "mesh.vert", fragment, "SKINNED", "TEXTURED") : new Shader(gl, "mesh.vert", fragment, "TEXTURED");
            }
    }

    public void Begin(Camera camera, Daylight daylight, in Matrix4x4 toCard, ShadowMap shadows)
    {
        (this.camera, this.daylight, this.toCard, toShadow, shadowTexel) = (camera, daylight, toCard, shadows.ToMap, shadows.Texel);
        ready.Clear();
    }

    public Shader Use(Material material, bool skinned)
    {
        bool textured = material.MainTexture is not null;
        // A material whose shader name isn't in the table is drawn as Lit instead of failing.
        if (!shaders.TryGetValue(new(material.Shader, skinned, textured), out var shader)) shader = shaders[new(Material.Lit, skinned, textured)];
        shader.Use();
        // Add is true only the first time since Begin. The program must already be in use, since
        // uniforms go to the current one.
        if (ready.Add(shader)) SetLight(shader);
        // Set at each call, because a program keeps the values of the material before.
        shader.Set("offset", material.GetOffset("_MainTex"));
        if (material.Shader is Material.Foliage or Material.Water) shader.Set("wind", new Vector2(Clock.Now, material.Shader == Material.Foliage ? daylight.Wind : 0));
        if (material.Shader == Material.Foliage) shader.Set("lift", daylight.ToSun * 0.3f);
        return shader;
    }

    void SetLight(Shader shader)
    {
        shader.Set("view", toCard);
        shader.Set("light", toShadow);
        shader.Set("shadowMap", 1);
        shader.Set("shadowTexel", shadowTexel);
        shader.Set("eye", camera.Transform.Position);
        shader.Set("toSun", daylight.ToSun);
        shader.Set("sun", daylight.Sun.Rgb * daylight.SunStrength);
        shader.Set("sky", daylight.Sky.Rgb);
        shader.Set("ground", daylight.Ground.Rgb);
        shader.Set("air", daylight.Horizon.Rgb);
        // The second value is one over the depth of the fog: from 20 to 120 it is 0.01. The floor
        // keeps equal start and end from dividing by zero and gives 100.
        shader.Set("fog", new Vector2(daylight.FogStart, 1 / MathF.Max(daylight.FogEnd - daylight.FogStart, 0.01f)));
        shader.Set("wind", new Vector2(Clock.Now, 0));
        shader.Set("clouds", new Vector2(Clock.Now, daylight.Clouds));
        shader.Set("lamps", daylight.Lamps);
        lamps.Set(shader);
    }
}
