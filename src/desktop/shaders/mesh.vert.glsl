// Meshes of the scene, many copies a call; INSTANCED or SKINNED.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 uv;
#ifdef SKINNED
layout(location = 4) in vec4 joints; // two numbers, two weights
uniform vec4 bones[144];             // three rows a bone
uniform vec4 tint;
#else
layout(location = 5) in vec4 row0;
layout(location = 6) in vec4 row1;
layout(location = 7) in vec4 row2;
layout(location = 8) in vec4 tint;
#endif

uniform mat4 view;  // to clip space
uniform mat4 light; // to the shadow map
uniform vec2 offset;
uniform vec2 wind;  // time, strength
uniform vec3 lift;  // towards the sun: leaves stand too close to throw shadows on each other
uniform vec2 clouds; // time, how dark their shadows are
uniform vec3 eye;
uniform vec3 toSun;
uniform vec3 sky;
uniform vec3 ground;
uniform int lampCount;
uniform vec4 lampPlaces[12]; // and 1 / reach squared
uniform vec4 lampColors[12];

centroid out vec3 vWorld;
centroid out vec4 vNormal;
centroid out vec4 vColor;
centroid out vec2 vUv;
centroid out vec3 vShadow;
centroid out vec3 vLamp;
centroid out vec3 vLight; // from the sky, the ground and the lamps
centroid out vec4 vFacing; // the sun, the eye; how much of the sun arrives; distance

void main() {
#ifdef SKINNED
    int a = int(joints.x * 255.0 + 0.5) * 3, b = int(joints.y * 255.0 + 0.5) * 3;
    vec4 row0 = bones[a] * joints.z + bones[b] * joints.w;
    vec4 row1 = bones[a + 1] * joints.z + bones[b + 1] * joints.w;
    vec4 row2 = bones[a + 2] * joints.z + bones[b + 2] * joints.w;
#endif
    vec4 p = vec4(position, 1.0);
#ifdef DEPTH
    p.xyz -= normal.xyz * 0.012; // thinner than it looks, so that it throws no shadow on itself
#endif
    vWorld = vec3(dot(row0, p), dot(row1, p), dot(row2, p));
    if (wind.y > 0.0) {
        float high = max(position.y, 0.0);
        vWorld.xz += wind.y * min(high * high, high * 2.0) * vec2(sin(wind.x * 1.7 + vWorld.x + vWorld.z * 0.7), cos(wind.x * 1.3 + vWorld.x * 0.8));
        vWorld.y += wind.y * sin(wind.x * 3.1 + position.x * 9.0 + position.z * 7.0); // each leaf a little for itself
    }
    vNormal = vec4(dot(row0.xyz, normal.xyz), dot(row1.xyz, normal.xyz), dot(row2.xyz, normal.xyz), normal.w);
    vColor = color * tint;
    if (clouds.y > 0.0) { // large soft shadows that wander over the land
        vec2 q = vWorld.xz * 0.16 + vec2(clouds.x * 0.05, clouds.x * 0.02);
        vColor.rgb *= 1.0 - clouds.y * smoothstep(0.1, 1.3, sin(q.x + sin(q.y * 1.3) * 1.2) + sin(q.y * 1.7 + q.x * 0.6));
    }
    vUv = vec2(uv.x + offset.x, 1.0 - uv.y - offset.y); // v counts upwards, rows downwards
    vShadow = (light * vec4(vWorld + lift, 1.0)).xyz;
    vec3 n = normalize(vNormal.xyz), toEye = eye - vWorld;
    float open = 0.45 + 0.55 * max(vNormal.w, 0.0), distance = length(toEye);
    vFacing = vec4(dot(n, toSun), dot(n, toEye) / distance, 0.95 * (0.6 + 0.4 * open), distance);
    vLamp = vec3(0.0);
    for (int i = 0; i < lampCount; i++) {
        vec3 way = lampPlaces[i].xyz - vWorld;
        float near = max(1.0 - dot(way, way) * lampPlaces[i].w, 0.0);
        vLamp += lampColors[i].rgb * (near * near * (0.55 + 0.45 * dot(normalize(way), n)));
    }
    vLight = (mix(ground, sky, n.y * 0.5 + 0.5) * 0.72 + vLamp) * open;
    gl_Position = view * vec4(vWorld, 1.0);
}
