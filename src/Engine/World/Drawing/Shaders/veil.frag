// What is left of a picture behind a dialog: blurred, paler and darker.
in vec2 at;
uniform sampler2D picture;
uniform float brightness;
out vec4 result;
void main()
{
    vec3 c = texture(picture, at).rgb;
    c = mix(vec3(dot(c, vec3(0.299, 0.587, 0.114))), c, 0.75) * brightness;
    c += (fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5) / 255.0;
    result = vec4(c, 1.0);
}
