// Meshes without light: signs and fog.
layout(location = 0) in vec3 position;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 color;      // a: how much of it is there
uniform mat4 place;
uniform vec2 offset;
out vec2 vUv;
out float vThere;
void main()
{
    vUv = uv + offset;
    vThere = color.a;
    gl_Position = place * vec4(position, 1.0);
}
