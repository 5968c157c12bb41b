// A picture whose colours are multiplied by its alpha already.

in vec2 uv;
in vec4 tint;

uniform sampler2D texture0;
uniform float isRound;

out vec4 result;

void main()
{
    float radius = length(uv * 2.0 - 1.0);
    float cover = mix(1.0, 1.0 - smoothstep(1.0 - fwidth(radius), 1.0, radius), isRound);
    result = texture(texture0, uv, -0.5) * vec4(tint.rgb, 1.0) * tint.a * cover;
}
