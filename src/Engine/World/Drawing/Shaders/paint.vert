// Solid things that are lit pixel by pixel.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 color;      // rgb: paint, a: how strongly the tint colours it
layout(location = 4) in vec4 light;      // x: open to the sky, y: lamp seen, z, w: two groups of fires
layout(location = 5) in vec4 grain;      // weights of stone, wood, earth, cloth
layout(location = 6) in vec4 surface;    // gloss, metal, glow, thinness

uniform mat4 model, viewProjection;
uniform vec3 tint;
uniform vec4 place;                      // x: 1 if the thing moves and takes the light of its place, which follows

// "centroid": without it, multisampling shades thin bevels with values from outside their triangle (dashed edges).
// Position and uv stay plain, because the relief is made from their differences between pixels.
out vec3 vPosition;
out vec2 vUv;
centroid out vec4 vGrain, vColor, vLight, vSurface;
centroid out vec3 vNormal;

void main()
{
    vec4 world = model * vec4(position, 1.0);
    vPosition = world.xyz;
    vUv = uv;
    vGrain = grain;
    vNormal = normalize(mat3(model) * normal);
    vColor = vec4(color.rgb * mix(vec3(1.0), tint, color.a), 1.0);
    vLight = vec4(light.x, mix(light.yzw, place.yzw, place.x));
    vSurface = surface;
    gl_Position = viewProjection * world;
}
