// Last step: edge smoothing, focus, glow, colour and vignette.
in vec2 at;
uniform sampler2D picture;
uniform vec2 texel;
uniform float vignette;
#ifdef GLOW
uniform sampler2D glowMap;
#endif
#ifdef FOCUS
uniform sampler2D soft;
uniform vec2 focus;                      // height of the sharp band on the screen, its half width
#endif
out vec4 result;

float light(vec3 c) { return dot(c, vec3(0.299, 0.587, 0.114)); }

#ifdef SMOOTHING
vec3 smoothed(vec2 p)
{
    vec3 m = texture(picture, p).rgb;
    float nw = light(texture(picture, p + texel * vec2(-0.75, -0.75)).rgb), ne = light(texture(picture, p + texel * vec2(0.75, -0.75)).rgb);
    float sw = light(texture(picture, p + texel * vec2(-0.75, 0.75)).rgb), se = light(texture(picture, p + texel * vec2(0.75, 0.75)).rgb);
    float lm = light(m), low = min(lm, min(min(nw, ne), min(sw, se))), high = max(lm, max(max(nw, ne), max(sw, se)));
    if (high - low < max(0.04, high * 0.12)) return m;
    vec2 d = vec2(-((nw + ne) - (sw + se)), (nw + sw) - (ne + se));
    float least = 1.0 / (min(abs(d.x), abs(d.y)) + max((nw + ne + sw + se) * 0.03, 0.008));
    d = clamp(d * least, -6.0, 6.0) * texel;
    vec3 a = 0.5 * (texture(picture, p + d * (1.0 / 3.0 - 0.5)).rgb + texture(picture, p + d * (2.0 / 3.0 - 0.5)).rgb);
    vec3 b = a * 0.5 + 0.25 * (texture(picture, p - d * 0.5).rgb + texture(picture, p + d * 0.5).rgb);
    float lb = light(b);
    return lb < low || lb > high ? a : b;
}
#endif

void main()
{
#ifdef SMOOTHING
    vec3 c = smoothed(at);
#else
    vec3 c = texture(picture, at).rgb;
#endif
#ifdef FOCUS
    c = mix(c, texture(soft, at).rgb, smoothstep(focus.y, focus.y * 2.4, abs(at.y - focus.x)) * 0.9);
#endif
#ifdef GLOW
    vec3 glow = texture(glowMap, at).rgb;
    c = 1.0 - (1.0 - c) * (1.0 - glow * vec3(0.75, 0.62, 0.5));
#endif
    // Colour of an evening room: a little less saturated, shadows towards blue-green, lights towards candle.
    float l = light(c);
    c = mix(vec3(l), c, 0.86);
    c += (1.0 - l) * (1.0 - l) * l * vec3(-0.05, 0.0, 0.05) * 1.6 + l * l * vec3(0.025, 0.008, -0.03);
    vec2 d = (at - 0.5) * vec2(1.1, 1.0);
    c *= 1.0 - vignette * smoothstep(0.12, 0.62, dot(d, d) * 1.35);
    c += (fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5) / 255.0;
    result = vec4(c, 1.0);
}
