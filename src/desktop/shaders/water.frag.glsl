// A calm surface: slow bands of light, foam towards the rim that the mesh's colour marks.
in vec3 vWorld;
in vec4 vNormal;
in vec4 vColor;
in vec2 vUv;
in vec3 vShadow;

uniform vec3 eye;
uniform vec3 air;
uniform vec2 fog;
uniform vec2 wind;

out vec4 result;

void main() {
    vec2 p = vWorld.xz;
    float wave = sin(p.x * 1.3 + wind.x * 0.7 + sin(p.y * 0.9 - wind.x * 0.4) * 1.4) + sin(p.y * 1.7 - wind.x * 0.5 + sin(p.x * 1.1) * 1.2);
    float glint = smoothstep(1.35, 1.75, wave);
    vec3 toEye = normalize(eye - vWorld);
    float edge = 1.0 - max(toEye.y, 0.0);
    vec3 c = mix(vColor.rgb, air, edge * edge * 0.55) + glint * 0.16 + wave * 0.012;
    c = mix(c, air, clamp((length(eye - vWorld) - fog.x) * fog.y, 0.0, 1.0));
    result = vec4(c, 1.0) * vColor.a;
}
