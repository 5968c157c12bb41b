layout(location = 0) in vec2 position;  // pixels from the upper left
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexDetail;
layout(location = 3) in vec4 vertexTint;

uniform vec2 screenSize;

out vec2 uv;
out vec4 tint;
flat out vec4 detail;  // w tells the shading, and the shading what the rest means

void main()
{
    uv = vertexUv;
    tint = vertexTint;
    detail = vertexDetail;
    gl_Position = vec4((position / screenSize * 2.0 - 1.0) * vec2(1.0, -1.0), 0.0, 1.0);
}
