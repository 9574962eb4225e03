layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;

uniform mat4 view;
uniform float upright; // 1 for what cameras drew: its first row is the lowest

out vec2 vUv;
out vec4 vColor;

void main() {
    vUv = vec2(uv.x, upright > 0.0 ? uv.y : 1.0 - uv.y);
    vColor = vec4(color.rgb * color.a, color.a);
    gl_Position = view * vec4(position, 1.0);
}
