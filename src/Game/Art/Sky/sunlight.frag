// Sunlight in thin gas: a little of it is seen itself, most of it on what it falls on.

in vec2 uv;
in vec4 tint;

uniform sampler2D texture0;
uniform float onGas;

out vec4 result;

void main()
{
    float light = texture(texture0, uv).r * tint.a;
    result = vec4(tint.rgb * light * 0.75, 1.0 + light * onGas);
}
