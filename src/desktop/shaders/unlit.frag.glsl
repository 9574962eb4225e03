centroid in vec4 vColor;
centroid in vec2 vUv;

uniform sampler2D mainTexture;

out vec4 result;

void main() {
    vec4 base = vColor * texture(mainTexture, vUv);
    result = vec4(base.rgb * vColor.a, base.a);
}
