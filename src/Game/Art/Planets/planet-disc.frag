#include "flare.glsl"

// A planet of some dozen pixels on the interface: the inks of the large one, without its maps.

uniform vec3 inks[5];
uniform float seed;
uniform float isBanded;

void main()
{
    vec2 p = fromCentre();
    float radius = length(p);
    vec3 normal = vec3(p, sqrt(max(0.0, 1.0 - radius * radius)));
    vec3 place = mix(normal * 1.9, vec3(normal.x * 0.4, (normal.y + normal.x * 0.25) * 4.5, 0.0), isBanded);
    float height = fractal3(place + seed, 4);

    vec3 colour = inks[0];
    for (int i = 1; i < 5; i++)
        colour = mix(colour, inks[i], smoothstep(-0.015, 0.015, height - 0.32 - 0.075 * float(i)));

    float lit = smoothstep(-0.25, 0.55, dot(normal, normalize(vec3(-0.7, 0.5, 0.5))));
    colour = colour * mix(0.2, 1.15, lit) + tint.rgb * pow(1.0 - normal.z, 2.6) * lit * 0.6;
    result = vec4(colour, tint.a * fadeOut(1.0 - 1.5 * fwidth(radius), 1.0, radius));
}
