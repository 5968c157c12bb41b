#include "noise.glsl"
#include "tones.glsl"

// Prints a scene: every colour becomes the two inks nearest to its brightness, mixed by spray. What is far more
// colourful than the inks keeps its colour.

in vec2 uv;

uniform sampler2D texture0;
uniform vec3 inks[5];         // from dark to light, as a screen shows them
uniform float colourfulness;  // how much colour something needs to keep it
uniform float brightness;     // at 0 nothing is left but the darkest ink

out vec4 result;

void main()
{
    vec3 light = max(texture(texture0, uv).rgb, vec3(0.0));
    light /= max(1.0, max(light.r, max(light.g, light.b)) * 0.8 + 0.2);
    vec3 colour = pow(light, vec3(1.0 / 2.2)) * brightness;

    // Room for the text below, and calm corners.
    vec2 fromMiddle = uv - 0.5;
    colour *= 1.0 - 0.30 * dot(fromMiddle, fromMiddle);
    colour *= mix(0.42, 1.0, smoothstep(0.04, 0.24, uv.y));
    colour = min(colour, vec3(mix(0.15, 1.0, smoothstep(0.09, 0.26, uv.y)))); // no star may look like a letter's dot

    float tone = luminance(colour), grain = hash2(gl_FragCoord.xy) - 0.5;
    vec3 print = inks[0];
    for (int i = 0; i < 4; i++)
    {
        float low = luminance(inks[i]), high = luminance(inks[i + 1]);
        float share = saturate((tone - low) / (high - low));
        float spray = smoothstep(0.30, 0.70, share + grain * 0.62);
        print = mix(print, inks[i + 1], mix(share, spray, 0.62));
    }

    float difference = length((colour - tone) - (print - luminance(print)));
    float kept = smoothstep(colourfulness, colourfulness * 1.7, difference);
    result = vec4(mix(print, colour * (1.0 + grain * 0.10), kept), 1.0);
}
