#include "noise.glsl"
#include "tones.glsl"

// Prints a wisp in three tones of one ink. The cut is made here, so that its spray stays as fine as the screen.

in vec2 uv;
in vec4 tint;

uniform sampler2D texture0;

out vec4 result;

void main()
{
    float thickness = texture(texture0, uv).r;
    thickness += (hash2(gl_FragCoord.xy) - 0.5) * min(thickness, 0.09);
    float tone = step(0.1, thickness) * 0.28 + step(0.34, thickness) * 0.3 + step(0.6, thickness) * 0.42;
    result = vec4(tint.rgb * tint.rgb, tint.a * tone);
}
