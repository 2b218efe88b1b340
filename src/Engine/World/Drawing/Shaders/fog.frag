// Fog: two drifting layers of soft clouds, thicker where the mesh says so and the further it has spread.
in vec2 vUv;
in float vThere;
uniform sampler2D grainMap;
uniform vec4 color;
uniform float time, advance;
out vec4 result;
void main()
{
    float wide = texture(grainMap, vUv * 0.11 + vec2(time * 0.0035, time * 0.0011)).r;
    float fine = texture(grainMap, vUv * 0.27 - vec2(time * 0.0052, -time * 0.0023)).r;
    float clouds = wide * 0.65 + fine * 0.35 - 0.5;
    float thick = smoothstep(0.0, 0.9, vThere * (0.35 + 0.65 * advance) + clouds * 1.3 * vThere - (1.0 - advance) * 0.9);
    float light = 0.55 + 0.9 * clamp(clouds + 0.35, 0.0, 1.0);
    result = vec4(color.rgb * light, 1.0) * thick * color.a;
}
