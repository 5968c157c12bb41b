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
    thickness += (hash2(gl_FragCoord.xy) - 0.5) * min(thickness, 0.12);
    float steps = step(0.14, thickness) * 0.25 + step(0.4, thickness) * 0.33 + step(0.66, thickness) * 0.42;
    float tone = mix(thickness, steps, 0.6);
    result = vec4(tint.rgb * tint.rgb, tint.a * tone);
}
