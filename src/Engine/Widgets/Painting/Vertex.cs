/*
 * Lays out a triangle's corner as 36 bytes, in the order and sizes that TriangleBatch.CreateBuffer
 * declares.
 */
using System.Runtime.InteropServices;

namespace Vexils.Engine.Widgets.Painting;

/// <summary>What canvas.frag does with a triangle; it knows these numbers.</summary>
internal enum Shading { Plain, Letter, Shadow, Line, Shape, Picture }

[StructLayout(LayoutKind.Sequential)]
internal readonly record struct Vertex(Vector2 Position, Vector2 Uv, Vector4 Detail, uint Colour)
{
    /// <summary>
    /// The shading travels as a float in Detail.W, and more in Detail.Z.
    /// </summary>
    public Vertex(Vector2 position, Vector2 uv, Shading shading, Vector2 detail, uint colour, float more = 0)
        : this(position, uv, new Vector4(detail, more, (int)shading), colour) { }
}
