in vec2 at;

uniform vec3 horizon;
uniform vec3 zenith;
uniform vec2 span; // height of the lower edge and of the upper edge: sine of the angle above the horizon

out vec4 result;

void main() {
    float high = mix(span.x, span.y, at.y);
    result = vec4(mix(horizon, zenith, smoothstep(-0.05, 0.65, high)), 1.0);
}
