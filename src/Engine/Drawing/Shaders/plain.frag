// A texture in the colour of its corners, without light.

in vec2 uv;
in vec4 tint;

uniform sampler2D texture0;

out vec4 result;

void main()
{
    result = texture(texture0, uv) * tint;
}
