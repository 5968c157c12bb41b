namespace Vexils.Engine.Rendering;

/// <summary>One corner of a mesh. What the two pairs of coordinates mean is up to the shader.</summary>
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Colour Colour, Vector2 Uv, Vector2 Uv2);

/// <summary>Triangles in ordinary memory, which any thread may build: three indices each, anticlockwise.</summary>
public sealed record MeshData(MeshVertex[] Vertices, ushort[] Indices)
{
    public const int MostVertices = ushort.MaxValue;

    /// <summary>A disc of diameter 1 that lies flat and faces up.</summary>
    public static MeshData Disc(int pieces = 48)
    {
        var vertices = new MeshVertex[pieces + 1];
        var indices = new List<ushort>();
        for (int i = 0; i <= pieces; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / pieces);
            var place = i == pieces ? Vector2.Zero : new Vector2(cos, -sin) / 2;
            vertices[i] = new MeshVertex(new(place.X, 0, place.Y), Vector3.UnitY, Colour.White,
                place + new Vector2(.5f), default);
            if (i < pieces)
                indices.AddRange((ushort)pieces, (ushort)i, (ushort)((i + 1) % pieces));
        }
        return new MeshData(vertices, [.. indices]);
    }
}
