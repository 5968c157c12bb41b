#include "noise.glsl"
#include "tones.glsl"

// Bakes how thick a few wisps of gas are. Each has a square of its own and thins out before its edges.

in vec2 uv;

uniform float seed;
uniform float across;  // squares in a row

out vec4 result;

void main()
{
    vec2 p = fract(uv * across) * 2.0 - 1.0;
    vec2 s = p * vec2(1.2, 0.9) + floor(uv * across) * 13.7 + seed;
    vec2 bend = vec2(fractal2(s + 7.3, 4), fractal2(s + 41.7, 4)) - 0.47;

    // Strands along a winding middle line, like combed wool.
    float fromMiddle = p.y + bend.y * 1.5;
    float strands = fractal2(vec2(s.x * 1.3 + bend.x * 2.0, fromMiddle * 5.5 + seed), 4);
    float body = exp(-fromMiddle * fromMiddle * 3.5) * fadeOut(0.1, 1.0, abs(p.x)) * fadeOut(0.7, 1.0, abs(p.y));
    float thickness = (strands * 1.5 + body - 1.05) * smoothstep(0.0, 0.5, body) * 0.8;
    result = vec4(vec3(saturate(thickness * 1.5)), 1.0);
}
