layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 extra;
uniform mat4 viewProjection;
out vec2 vUv;
out vec4 vColor;
out vec2 vExtra;
void main()
{
    vUv = uv;
    vColor = color;
    vExtra = extra;
    gl_Position = viewProjection * vec4(position, 1.0);
}
