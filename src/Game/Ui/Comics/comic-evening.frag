#include "comic.glsl"

// Air over land: four inks from the horizon up, long clouds, and a sun's warmth.

uniform vec4 air;  // height of the horizon, clouds, seed, how far they have drifted
uniform vec4 sun;  // its place

void main()
{
    vec2 p = place();
    float height = saturate((p.y + 0.5 - air.x) / (1.0 - air.x));
    vec3 light = mix(inks[0], inks[1], smoothstep(0.0, 0.30, height));
    light = mix(light, inks[2], smoothstep(0.22, 0.62, height));
    light = mix(light, inks[3], smoothstep(0.55, 1.0, height));

    float fromSun = length((p - sun.xy) * vec2(0.8, 1.2));
    light += inks[0] * exp(-fromSun * 5.0) * 0.9;

    vec2 q = vec2((p.x - air.w) * 1.1, p.y * 5.5) + air.z;
    float cloud = fractal2(q + 1.2 * fractal2(q * 0.7 + 3.0, 3), 4);
    vec3 lit = mix(inks[1] * 0.55, inks[0] * 1.15, exp(-fromSun * 2.2));
    light = mix(light, lit, smoothstep(0.53, 0.60, cloud) * air.y * fadeOut(0.35, 0.95, height));
    result = vec4(light, 1.0);
}
