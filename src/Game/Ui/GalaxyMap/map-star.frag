#include "flare.glsl"

// A star on the galaxy map. It is added to the finished interface, so it does its own tone mapping.

void main()
{
    vec2 p = abs(fromCentre());
    float radius = length(p);
    float core = exp(-radius * radius * 55.0);
    float rays = exp(-p.x * 40.0 - p.y * 3.8) + exp(-p.y * 40.0 - p.x * 3.2);
    float haze = exp(-radius * 3.4);
    vec3 light = vec3(core * 1.15) + tint.rgb * (rays * 0.4 + haze * 0.9);
    result = vec4(light * fadeOut(0.4, 1.0, radius), 1.0);
}
