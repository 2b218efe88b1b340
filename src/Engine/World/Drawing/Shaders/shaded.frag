in vec2 vUv;
in vec3 vShade;
flat in vec4 vGrain;
uniform sampler2D grainMap;
uniform float alpha;
out vec4 result;
void main() { result = vec4(vShade * (1.0 + dot(texture(grainMap, vUv) - 0.5, vGrain)), alpha); }
