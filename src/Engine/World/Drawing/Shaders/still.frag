// Puts back what stands still, with its depth. Alpha is the part of the light that comes from fires, which flicker.
uniform sampler2D picture, depths;
uniform float flicker;
out vec4 result;
void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 kept = texelFetch(picture, at, 0);
    result = vec4(kept.rgb * (1.0 + kept.a * (flicker - 1.0) * 0.5), 1.0);
    gl_FragDepth = texelFetch(depths, at, 0).r;
}
