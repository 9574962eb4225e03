// Covers the picture with leaves that grow until they meet: range 1 is open, 0 is covered.
in vec2 vUv;
in vec4 vColor;

uniform vec4 tint;
uniform float range;

out vec4 result;

void main() {
    vec2 p = vUv * vec2(16.0, 9.0);
    vec2 cell = floor(p);
    vec2 q = fract(p) - 0.5;
    float late = (cell.x + (9.0 - cell.y)) / 25.0;
    float grown = clamp((1.0 - range) * 2.0 - late, 0.0, 1.0);
    float c = 0.70710678;
    q = vec2(q.x * c - q.y * c, q.x * c + q.y * c);
    float d = abs(q.x) + abs(q.y) * 0.85;
    float cover = smoothstep(0.0, 0.06, grown * 1.25 - d);
    cover = range <= 0.0 ? 1.0 : range >= 1.0 ? 0.0 : cover;
    result = vec4(tint.rgb, 1.0) * cover;
}
