// Fog: drifting layers of soft clouds, thicker where the mesh says so and the further it has spread.
in vec2 vUv;
in float vThere;
uniform sampler2D grainMap;
uniform vec4 color;
uniform float time, advance;
out vec4 result;
void main()
{
    // The pattern of cloth is soft blots, which drift against each other here.
    float wide = texture(grainMap, vUv * 0.021 + vec2(time * 0.0009, time * 0.0003)).a;
#ifdef FINE
    float fine = texture(grainMap, vUv * 0.063 - vec2(time * 0.0017, -time * 0.0008)).a;
    wide = wide * 0.65 + fine * 0.35;
#endif
    float clouds = (wide - 0.5) * 2.2;
    float thick = vThere * clamp(0.42 + clouds * 1.1 + (advance - 1.0) * 1.4, 0.0, 1.0);
    float light = 0.5 + 0.8 * clamp(clouds + 0.3, 0.0, 1.0);
    result = vec4(color.rgb * light, 1.0) * thick * color.a;
}
