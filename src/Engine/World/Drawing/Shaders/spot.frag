// Soft round spots: halos, sparks, particles, the shade below things.
in vec2 vUv;
in vec4 vColor;
out vec4 result;
void main()
{
    float r = max(1.0 - length(vUv * 2.0 - 1.0), 0.0);
    result = vColor * r * r;
}
