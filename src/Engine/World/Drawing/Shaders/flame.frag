// Flames. extra.y: what makes each one different.
in vec2 vUv;
in vec4 vColor;
in vec2 vExtra;
uniform sampler2D grainMap;
uniform float time;
out vec4 result;
void main()
{
    float x = vUv.x * 2.0 - 1.0, y = vUv.y;
    // Noise that rises bends the shape more towards its tip.
    float slow = texture(grainMap, vec2(x * 0.10 + vExtra.y, y * 0.13 - time * 0.21)).r - 0.5;
    float fast = texture(grainMap, vec2(x * 0.22 - vExtra.y, y * 0.26 - time * 0.47)).r - 0.5;
    x += (slow * 2.2 + fast * 1.2) * y * 1.1;
    float reach = 0.62 * sqrt(clamp(y * 7.0, 0.0, 1.0)) * pow(1.0 - y, 0.72);
    float inside = reach - abs(x) + fast * 0.22 * y;
    float body = smoothstep(0.0, 0.10, inside);
    float heat = clamp(inside * 2.1 + 0.25 - y * 0.42, 0.0, 1.0);
    vec3 color = mix(vec3(0.85, 0.14, 0.02), vec3(1.0, 0.48, 0.07), smoothstep(0.10, 0.34, heat));
    color = mix(color, vec3(1.0, 0.86, 0.50), smoothstep(0.40, 0.78, heat));
    result = vec4(color * body, body * 0.55) * vColor;
}
