// Ring around the silhouettes in the mask: what many neighbours see but the pixel itself does not.
in vec2 at;
uniform sampler2D mask;                  // rgb: colour of the line, a: 1 inside
uniform vec2 texel;
uniform float width;
out vec4 result;
void main()
{
    float self = 0.0, far = 0.0;
    vec4 near = vec4(0.0), glow = vec4(0.0);
    for (int i = 0; i < 12; i++)
    {
        float a = float(i) * 0.5235988;
        vec2 d = vec2(cos(a), sin(a)) * texel;
        self += texture(mask, at + d * 0.8).a;
        near = max(near, texture(mask, at + d * width));
        glow += texture(mask, at + d * width * 3.4);
    }
    self /= 12.0;
    float ring = near.a * (1.0 - smoothstep(0.35, 0.9, self));
    float halo = glow.a / 12.0 * (1.0 - self) * 0.5;
    vec3 color = ring > halo ? near.rgb : glow.rgb / max(glow.a, 0.01);
    result = vec4(color * max(ring, halo), ring * 0.9);
}
