// Solid things whose light was worked out before; the pixel only adds the grain.
layout(location = 0) in vec3 position;
layout(location = 2) in vec2 uv;
layout(location = 4) in vec4 shade;      // rgb: the finished colour, a: the part that flickers with the fires
layout(location = 5) in vec4 grain;
uniform mat4 place;
uniform float flicker;
out vec2 vUv;
out vec4 vShade;
flat out vec4 vGrain;   // even over a triangle, which spares slow machines work for each pixel
void main()
{
    vUv = uv;
    vShade = vec4(shade.rgb * (1.0 + shade.a * (flicker - 1.0) * 0.5), shade.a);
    vGrain = grain;
    gl_Position = place * vec4(position, 1.0);
}
