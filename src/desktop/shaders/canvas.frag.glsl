// Sprites and letters; textures hold colours already multiplied by their opacity.
in vec2 vUv;
in vec4 vColor;

uniform sampler2D mainTexture;
uniform sampler2D maskTexture;
uniform vec4 tint;
uniform float hasMask;

out vec4 result;

void main() {
    vec4 c = texture(mainTexture, vUv) * vColor * vec4(tint.rgb * tint.a, tint.a);
    if (hasMask > 0.0) c *= texture(maskTexture, vUv).a;
    result = c;
}
