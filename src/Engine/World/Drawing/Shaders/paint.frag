// Light of the solid things. Colours are squared on the way in and rooted on the way out (a cheap gamma).
in vec3 vPosition;
in vec2 vUv;
centroid in vec4 vGrain, vColor, vLight, vSurface;
centroid in vec3 vNormal;

uniform sampler2D grainMap;
uniform vec3 eye;
uniform vec3 lampPosition, lampColor, skyColor, groundColor, fireColor, darkness;
uniform vec4 pool;                       // xy: middle, z: where the light begins to fade, w: where it is dark
uniform vec2 flicker;
uniform float exposure, alpha, keeps;    // keeps: 1 if alpha tells what flickers, for the still picture
out vec4 result;

#ifdef SHADOWS
uniform sampler2DShadow shadowMap;
uniform mat4 shadowMatrix;
uniform float shadowTexel;

float lampSeen(vec3 p, vec3 n, float facing)
{
    // Step off the surface, further where the light grazes it; this replaces a large depth bias.
    vec4 s = shadowMatrix * vec4(p + n * mix(0.055, 0.015, clamp(facing, 0.0, 1.0)), 1.0);
    vec3 c = s.xyz / s.w * 0.5 + 0.5;
    if (max(abs(c.x - 0.5), abs(c.y - 0.5)) > 0.5) return 1.0;      // beyond the picture nothing casts a shadow
    c.z -= 0.0004;
    float sum = 0.0;
#ifdef SOFT_SHADOWS
    // Sixteen looks, each already smoothed over four texels by the hardware comparison.
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
            sum += texture(shadowMap, c + vec3((vec2(x, y) - 1.5) * shadowTexel * 1.6, 0.0));
    return sum / 16.0;
#else
    for (int i = 0; i < 4; i++)
        sum += texture(shadowMap, c + vec3((vec2(i & 1, i >> 1) - 0.5) * shadowTexel * 1.5, 0.0));
    return sum / 4.0;
#endif
}
#endif

#ifdef FIRES
uniform vec4 fires[FIRES];               // xyz: place, w: strength now
#endif

// Gentle shoulder: lights roll off instead of clipping. Half of it keeps the hue, so that gold and fire do not turn lemon.
vec3 curve(vec3 c) { return c * (2.51 * c + 0.03) / (c * (2.43 * c + 0.59) + 0.14); }
vec3 film(vec3 c)
{
    c *= exposure;
    float peak = max(max(c.r, c.g), max(c.b, 0.0001));
    return clamp(mix(curve(c), c / peak * curve(vec3(peak)), 0.55), 0.0, 1.0);
}

void main()
{
    float grain = dot(texture(grainMap, vUv) - 0.5, vGrain);
    vec3 n = normalize(vNormal);
    vec3 view = normalize(eye - vPosition);
#ifdef RELIEF
    // Relief from two more looks at the grain, one step along u and one along v. The directions of u and v come from
    // the differences between pixels, so no tangents are stored. It fades out where a step would be a whole pixel.
    vec3 px = dFdx(vPosition), py = dFdy(vPosition);
    vec2 ux = dFdx(vUv), uy = dFdy(vUv);
    float pixel = max(length(ux), length(uy)), strength = RELIEF * smoothstep(0.0060, 0.0015, pixel);
    if (strength > 0.01)
    {
        float e = max(pixel, 0.001);
        vec2 slope = vec2(dot(texture(grainMap, vUv + vec2(e, 0.0)) - 0.5, vGrain), dot(texture(grainMap, vUv + vec2(0.0, e)) - 0.5, vGrain)) - grain;
        vec3 a = cross(py, n), b = cross(n, px);
        vec3 t = a * ux.x + b * uy.x, s = a * ux.y + b * uy.y;
        float turned = sign(dot(px, a)) * inversesqrt(max(max(dot(t, t), dot(s, s)), 1e-20));
        n = normalize(n - (t * slope.x + s * slope.y) * turned * strength);
    }
#endif
    vec3 paint = vColor.rgb * vColor.rgb;
    paint *= clamp(1.0 + grain * 2.0, 0.25, 2.2);
    float open = vLight.x;

    vec3 l = normalize(lampPosition - vPosition);
    float facing = dot(n, l);
    float thin = vSurface.w;
    float lit = mix(max(facing, 0.0), abs(facing) * 0.45 + 0.45, thin * 0.6);
#ifdef SHADOWS
    float seen = lampSeen(vPosition, normalize(vNormal), dot(normalize(vNormal), l));
#else
    float seen = vLight.y;
#endif
    float away = length(vPosition.xz - pool.xy);
    vec3 lamp = lampColor * (1.0 - 0.65 * smoothstep(pool.z * 0.25, pool.w * 0.8, away));
    vec3 light = lamp * lit * seen;

    // Light from the room: cool from above, warm from the table; corners also turn warmer, not only darker.
    vec3 room = mix(groundColor, skyColor, n.y * 0.5 + 0.5);
    light += room * pow(vec3(open), vec3(1.7, 1.9, 2.1));

    // Fires. The baked part knows about walls in the way, the live part about relief.
    vec2 baked = vLight.zw * vLight.zw * 2.0 * flicker;
    float glow = baked.x + baked.y;
#ifdef FIRES
    if (glow > 0.004)
    {
        float even = 0.02, rough = 0.02;
        vec3 g = normalize(vNormal);
        for (int i = 0; i < FIRES; i++)
        {
            vec3 d = fires[i].xyz - vPosition;
            float k = fires[i].w / (0.3 + dot(d, d) * dot(d, d));
            d = normalize(d);
            even += k * max(dot(g, d) * 0.75 + 0.25, 0.0);
            rough += k * max(dot(n, d) * 0.75 + 0.25, 0.0);
        }
        glow *= clamp(rough / even, 0.0, 2.5);
    }
#endif
    light += fireColor * glow;

    vec3 color = paint * light;

    // Shine: a wide lacquer highlight; metal tints it and mirrors a little of the room.
    float gloss = vSurface.x, metal = vSurface.y;
    vec3 h = normalize(l + view);
    float sharp = mix(8.0, 90.0, gloss);
    float spot = pow(max(dot(n, h), 0.0), sharp) * (sharp + 8.0) * 0.02 * gloss;
    float rim = pow(1.0 - max(dot(n, view), 0.0), 4.0) * open;
    vec3 mirror = mix(vec3(0.25), paint * 3.0, metal);
    // Lacquer, water and metal mirror a made-up room: a wide glow around the lamp and a pale ceiling.
    vec3 r = reflect(-view, n);
    float polish = gloss * gloss * open;
    color += mirror * polish * (lamp * 0.28 * pow(max(dot(r, l), 0.0), 5.0) + skyColor * 1.6 * smoothstep(0.1, 0.9, r.y) * (0.25 + rim));
    color += mirror * (lamp * spot * seen * step(0.0, facing) + skyColor * rim * (0.35 + gloss) + fireColor * glow * metal * 0.6);
    color += paint * vSurface.z * 4.0;
    vec3 weights = vec3(0.299, 0.587, 0.114);
    float flickers = dot(paint * fireColor * glow, weights) / max(dot(color, weights), 0.0001);
    color = mix(color, darkness * darkness, smoothstep(pool.z, pool.w, away));
    color = sqrt(film(color));
    // A grain of noise below one step of brightness keeps dark slopes free of bands.
    color += (fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5) / 255.0;
    result = vec4(color, mix(alpha, clamp(flickers, 0.0, 1.0), keeps));
}
