in vec3 vertexPosition;  // z is 1 for a line that adds its light, and 0 for one that covers
in vec2 vertexTexCoord;
in vec3 vertexNormal;    // the same for all corners of a line, and it may have been shortened to a length of 1
in vec4 vertexColor;

uniform mat4 mvp;

out vec2 uv;
out vec4 tint;
flat out vec2 thread;
flat out float opacity;

void main()
{
    uv = vertexTexCoord;
    tint = vertexColor;
    thread = vertexNormal.xy / vertexNormal.z;
    opacity = 1.0 - vertexPosition.z;
    gl_Position = mvp * vec4(vertexPosition.xy, 0.0, 1.0);
}
