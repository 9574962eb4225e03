// Warm sun, cool sky, ground light from below, soft shadow, a little light at the edges.
in vec3 vWorld;
in vec4 vNormal;
in vec4 vColor;
in vec2 vUv;
in vec3 vShadow;
in vec3 vLamp;

uniform sampler2D mainTexture;
uniform sampler2DShadow shadowMap;
uniform float shadowTexel;
uniform vec3 eye;
uniform vec3 toSun;
uniform vec3 sun;
uniform vec3 sky;
uniform vec3 ground;
uniform vec3 air;
uniform vec2 fog; // start, 1 / width

out vec4 result;

void main() {
    vec4 base = vColor * texture(mainTexture, vUv);
    vec3 albedo = base.rgb * base.rgb; // light adds up in linear colours
    vec3 n = normalize(vNormal.xyz);
    float facing = dot(n, toSun);

    float lit = 1.0;
    if (shadowTexel > 0.0 && facing > -0.15) {
        vec3 s = vShadow - vec3(0.0, 0.0, 0.0016 + 0.003 * (1.0 - max(facing, 0.0)));
        float h = shadowTexel * 0.75;
        lit = 0.25 * (texture(shadowMap, s + vec3(h, h, 0.0)) + texture(shadowMap, s + vec3(-h, h, 0.0))
                    + texture(shadowMap, s + vec3(h, -h, 0.0)) + texture(shadowMap, s + vec3(-h, -h, 0.0)));
    }

    float direct = smoothstep(-0.15, 0.55, facing) * lit;
    vec3 toEye = eye - vWorld;
    float distance = length(toEye);
    float edge = 1.0 - max(dot(n, toEye) / distance, 0.0);
    float open = 0.45 + 0.55 * max(vNormal.w, 0.0);
    vec3 light = mix(ground, sky, n.y * 0.5 + 0.5) * (0.72 * open) + sun * (direct * 0.95 * (0.6 + 0.4 * open)) + vLamp * open;
    vec3 c = albedo * light + edge * edge * edge * (0.1 + 0.2 * direct) * sun * (0.25 + albedo);
    c = c / (c * 0.42 + 0.76);
    c = sqrt(c);
    c = mix(c, air, clamp((distance - fog.x) * fog.y, 0.0, 1.0));
    result = vec4(c * base.a, base.a);
}
