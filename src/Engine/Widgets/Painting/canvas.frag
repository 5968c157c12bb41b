in vec2 uv;
in vec4 tint;
flat in vec4 detail;

uniform sampler2D picture;
uniform sampler2D letters;

out vec4 result;

const int PLAIN = 0, LETTER = 1, SHADOW = 2, LINE = 3, SHAPE = 4;

vec3 woven(vec3 colour, float strength)
{
    ivec2 thread = ivec2(gl_FragCoord.xy) >> 1;
    float raised = float((thread.x ^ thread.y) & 1) * 2.0 - 1.0;
    return colour + raised * strength * (colour + 0.02);
}

// uv: dashes along the line, pixels across it.
float lineCover(float reach, float period, float share)
{
    float cover = clamp(reach - abs(uv.y), 0.0, 1.0);
    float beyondDash = (abs(fract(uv.x + 0.5 - share * 0.5) - 0.5) - share * 0.5) * period;
    return period > 0.0 ? cover * clamp(0.5 - beyondDash, 0.0, 1.0) : cover;
}

void main()
{
    int shading = int(detail.w);
    result = tint;
    if (shading == PLAIN) result.rgb = woven(tint.rgb, detail.x);
    else if (shading == LETTER) result.a *= texelFetch(letters, ivec2(uv), 0).r;
    else if (shading == SHADOW)
    {
        float near = max(1.0 - length(uv), 0.0);
        result.a *= near * near;
    }
    else if (shading == LINE) result.a *= lineCover(detail.x, detail.y, detail.z);
    else
    {
        vec4 texel = textureLod(picture, uv, 0.0);
        if (shading == SHAPE) result.a *= clamp((texel.a - 0.5) * detail.x + detail.y + 0.5, 0.0, 1.0);
        else result *= texel;
    }
}
