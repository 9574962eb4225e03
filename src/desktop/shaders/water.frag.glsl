// A calm surface: bands of light that breathe, and foam where the mesh turns white towards a shore.
centroid in vec3 vWorld;
centroid in vec3 vLamp;
centroid in vec4 vColor;
centroid in vec2 vUv;

uniform vec3 eye;
uniform vec3 sun;
uniform vec3 sky;
uniform vec3 air;
uniform vec2 fog;
uniform vec2 wind;

out vec4 result;

void main() {
    vec2 p = vWorld.xz;
    float t = wind.x;
    float wave = sin(p.x * 1.1 + t * 0.6 + sin(p.y * 1.7 - t * 0.4) * 1.3) + sin(p.y * 2.3 - t * 0.5 + sin(p.x * 1.3 + t * 0.2) * 1.5);
    vec3 toEye = eye - vWorld;
    float distance = length(toEye);
    float flat_ = 1.0 - max(toEye.y / distance, 0.0);
    float near = clamp(1.0 - distance * 0.025, 0.0, 1.0);
    vec3 light = min(sky + sun * 0.55, 1.1);
    vec3 c = mix(vColor.rgb, air, flat_ * flat_ * flat_ * 0.8) + smoothstep(1.1, 1.9, abs(wave)) * 0.09 * near;
    float foam = smoothstep(0.0, 0.1, vColor.r - 0.62 - 0.13 * sin(t * 0.9 + p.x * 1.3 + p.y * 0.9));
    c = mix(c, vec3(0.97, 1.0, 1.0), foam * 0.9) * light + vLamp * 0.25;
    c = mix(c, air, clamp((distance - fog.x) * fog.y, 0.0, 1.0));
    result = vec4(c * vColor.a, vColor.a);
}
