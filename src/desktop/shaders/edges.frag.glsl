// Smooths the steps of slanted edges: looks which way an edge runs, and blends along it. Small things such as eyes stay sharp.
in vec2 at;

uniform sampler2D world;

out vec4 result;

const vec3 bright = vec3(0.3, 0.59, 0.11);

float brightness(ivec2 spot) { return dot(texelFetch(world, spot, 0).rgb, bright); }

void main() {
    ivec2 size = textureSize(world, 0), spot = ivec2(at * vec2(size));
    vec2 texel = 1.0 / vec2(size);
    float n = brightness(spot + ivec2(0, 1)), s = brightness(spot - ivec2(0, 1)), e = brightness(spot + ivec2(1, 0)), w = brightness(spot - ivec2(1, 0));
    float here = brightness(spot), low = min(here, min(min(n, s), min(e, w))), high = max(here, max(max(n, s), max(e, w)));
    vec2 along = vec2(s - n, e - w);
    along /= max(max(abs(along.x), abs(along.y)), 0.004);
    float strength = smoothstep(0.03, 0.12, high - low);
    vec3 sides = texture(world, at - along * texel * 0.9).rgb + texture(world, at + along * texel * 0.9).rgb;
    vec3 middle = texture(world, at).rgb;
    result = vec4(mix(middle, middle * 0.4 + sides * 0.3, strength), 1.0);
}
