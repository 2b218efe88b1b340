in vec2 vUv;
in float vThere;
uniform sampler2D picture;
uniform vec4 color;
out vec4 result;
void main() { result = texture(picture, vUv) * color * vThere; }
