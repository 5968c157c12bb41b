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
    vec2 s = p * vec2(1.7, 1.1) + floor(uv * across) * 13.7 + seed;
    vec2 bend = vec2(fractal2(s + 7.3, 4), fractal2(s + 41.7, 4)) - 0.5;
    float gas = fractal2(s * 1.3 + bend * 3.2, 5);
    float thickness = (gas * 1.5 - 0.12 - 0.62 * length(p + bend * 0.6)) * fadeOut(0.75, 1.0, length(p));
    result = vec4(vec3(saturate(thickness * 1.5)), 1.0);
}
