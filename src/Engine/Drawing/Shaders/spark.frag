// A soft round point.

in vec2 uv;
in vec4 tint;

out vec4 result;

void main()
{
    float inside = max(1.0 - length(uv * 2.0 - 1.0), 0.0);
    result = vec4(tint.rgb, tint.a * inside * inside);
}
