// A picture whose colours are multiplied by its alpha already.

in vec2 uv;
in vec4 tint;

uniform sampler2D texture0;

out vec4 result;

void main()
{
    result = texture(texture0, uv, -0.5) * vec4(tint.rgb, 1.0) * tint.a;
}
