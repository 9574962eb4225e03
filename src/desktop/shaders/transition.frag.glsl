// Covers the picture with leaves that grow from one corner to the other: range 1 is open, 0 is covered.
in vec2 vUv;
in vec4 vColor;

uniform float range;

out vec4 result;

vec2 chance(vec2 cell) {
    return fract(sin(vec2(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)))) * 43758.5453);
}

// How far a place has gone: the lower left corner begins, the upper right one is last.
float grown(vec2 p) {
    return clamp((1.0 - range) * 2.25 - (p.x + 9.0 - p.y) / 20.0, 0.0, 1.0);
}

void main() {
    vec2 p = vec2(vUv.x, vUv.y) * vec2(16.0, 9.0);
    float here = grown(p);
    vec3 color = vec3(0.17, 0.30, 0.20);
    float cover = smoothstep(0.55, 0.85, here);

    for (int layer = 0; layer < 2; layer++)
        for (int y = -1; y <= 1; y++)
            for (int x = -1; x <= 1; x++) {
                vec2 cell = floor(p + 0.5 * float(layer)) + vec2(x, y);
                vec2 luck = chance(cell + 37.0 * float(layer));
                vec2 stem = cell - 0.5 * float(layer) + 0.5 + (luck - 0.5) * 0.5;
                float size = min(1.0, grown(stem) * 1.7);
                size = 1.15 * size * (2.0 - size);
                if (size < 0.02) continue;
                float turn = luck.x * 6.2832 + (1.0 - size) * 1.5;
                vec2 q = p - stem;
                q = vec2(q.x * cos(turn) + q.y * sin(turn), q.y * cos(turn) - q.x * sin(turn)) / size;
                float width = 0.56 * (1.0 - q.x * q.x) * (1.0 - 0.25 * q.x);
                float inside = smoothstep(0.0, 0.03 / size, width - abs(q.y)) * step(abs(q.x), 1.0);
                vec3 leaf = mix(vec3(0.29, 0.47, 0.28), vec3(0.53, 0.72, 0.38), luck.y);
                float vein = smoothstep(0.035, 0.015, abs(q.y)) + 0.5 * smoothstep(0.03, 0.01, abs(fract((q.x - abs(q.y) * 0.8) * 3.0) - 0.5) / 3.0) * step(0.05, width - abs(q.y));
                leaf = mix(leaf, leaf * 1.18 + 0.03, min(vein, 1.0)) * (q.y > 0.0 ? 1.0 : 0.94);
                color = mix(color, leaf, inside);
                cover = max(cover, inside);
            }
    cover = range <= 0.0 ? 1.0 : range >= 1.0 ? 0.0 : cover;
    result = vec4(color, 1.0) * cover;
}
