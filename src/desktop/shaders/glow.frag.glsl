// Windows, lanterns and embers: pale by day, the brightest things of the night.
centroid in vec3 vWorld;
centroid in vec4 vNormal;
centroid in vec4 vColor;
centroid in vec2 vUv;

uniform sampler2D mainTexture;
uniform vec3 eye;
uniform vec3 sun;
uniform vec3 sky;
uniform vec3 air;
uniform vec2 fog;
uniform float lamps;

out vec4 result;

void main() {
    vec4 base = vColor * texture(mainTexture, vUv);
    vec3 day = base.rgb * min((sky + sun * 0.5) * (0.85 + 0.15 * vNormal.y), 1.0);
    vec3 c = mix(day, min(base.rgb * vec3(1.2, 0.98, 0.74), 1.0), lamps);
    c = mix(c, air, clamp((length(eye - vWorld) - fog.x) * fog.y, 0.0, 1.0) * (1.0 - 0.6 * lamps));
    result = vec4(c * base.a, base.a);
}
