layout(location = 0) in vec3 position;
uniform mat4 place;
void main() { gl_Position = place * vec4(position, 1.0); }
