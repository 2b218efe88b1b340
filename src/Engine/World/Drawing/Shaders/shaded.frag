in vec2 vUv;
in vec4 vShade;
flat in vec4 vGrain;
uniform sampler2D grainMap;
uniform float alpha, keeps;              // keeps: 1 if alpha tells what flickers, for the still picture
out vec4 result;
void main() { result = vec4(vShade.rgb * (1.0 + dot(texture(grainMap, vUv) - 0.5, vGrain)), mix(alpha, vShade.a, keeps)); }
