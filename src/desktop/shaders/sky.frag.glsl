in vec2 at;

uniform vec3 horizon;
uniform vec3 zenith;
uniform vec2 span; // height of the lower edge and of the upper edge: sine of the angle above the horizon

out vec4 result;

void main() {
    float high = mix(span.x, span.y, at.y);
    float t = smoothstep(-0.03, 0.5, high);
    // Red fades first and blue comes last, or the way from warm to blue would lead through grey.
    result = vec4(mix(horizon, zenith, vec3((t + sqrt(t)) * 0.5, t, t * (0.4 + 0.6 * t))), 1.0);
}
