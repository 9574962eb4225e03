// Warm sun, cool sky, ground light from below, soft shadow, a little light at the edges. What changes slowly comes from the corners.
centroid in vec4 vColor;
centroid in vec3 vShadow;
centroid in vec3 vLight;
centroid in vec4 vFacing;
#ifdef TEXTURED
centroid in vec2 vUv;
uniform sampler2D mainTexture;
#endif

uniform sampler2DShadow shadowMap;
uniform float shadowTexel;
uniform vec3 sun;
uniform vec3 air;
uniform vec2 fog; // start, 1 / width

out vec4 result;

void main() {
    vec4 base = vColor;
#ifdef TEXTURED
    base *= texture(mainTexture, vUv);
#endif
    vec3 albedo = base.rgb * base.rgb; // light adds up in linear colours
    float facing = vFacing.x;

    float lit = 1.0;
    if (shadowTexel > 0.0 && facing > -0.15) {
        vec3 s = vShadow - vec3(0.0, 0.0, 0.0016 + 0.003 * (1.0 - max(facing, 0.0)));
        float h = shadowTexel * 0.75;
        lit = 0.25 * (texture(shadowMap, s + vec3(h, h, 0.0)) + texture(shadowMap, s + vec3(-h, h, 0.0))
                    + texture(shadowMap, s + vec3(h, -h, 0.0)) + texture(shadowMap, s + vec3(-h, -h, 0.0)));
    }

    float direct = smoothstep(-0.15, 0.55, facing) * lit;
    float edge = 1.0 - clamp(vFacing.y, 0.0, 1.0);
    vec3 light = vLight + sun * (direct * vFacing.z);
    vec3 c = albedo * light + edge * edge * edge * (0.1 + 0.2 * direct) * sun * (0.25 + albedo);
    c = c / (c * 0.42 + 0.76);
    c = sqrt(c);
    c = mix(c, air, clamp((vFacing.w - fog.x) * fog.y, 0.0, 1.0));
    result = vec4(c * base.a, base.a);
}
