/*
 * Turns loose corners, three in a row for each triangle, into indexed meshes. Weld calls WeldPiece
 * until the corners run out, and the shared position next tells each call where to begin. Within a
 * piece, corners merge if place and paint are equal and their normals are close; pieces share no
 * vertices.
 */
namespace Vexils.Game.Art.Meshing;

/// <summary>Lets triangles share the corners in which they agree, which leaves about one vertex in four.</summary>
public static class Welding
{
    /// <summary>Normals closer than about twenty degrees count as one; sharper edges stay sharp.</summary>
    private const float SameDirection = .94f;

    public static MeshData[] Weld(Corner[] corners, Func<int, Coat> coatOf)
    {
        var pieces = new List<MeshData>();
        for (int next = 0; next < corners.Length;)
            pieces.Add(WeldPiece(corners, ref next, coatOf));
        return [.. pieces];
    }

    private static MeshData WeldPiece(Corner[] corners, ref int next, Func<int, Coat> coatOf)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<ushort>();
        var atPlace = new Dictionary<(Vector3, int), List<int>>();

        int VertexFor(Corner corner)
        {
            if (!atPlace.TryGetValue((corner.Position, corner.Paint), out var candidates))
                atPlace[(corner.Position, corner.Paint)] = candidates = [];
            foreach (var index in candidates)
            {
                var vertex = vertices[index];
                // The stored normal is a running sum, so it is normalised before the comparison;
                // the corner's own must already have length one.
                if (Vector3.Dot(Vector3.Normalize(vertex.Normal), corner.Normal) < SameDirection)
                    continue;
                // Openness and sharpness stay those of the first corner.
                vertices[index] = vertex with { Normal = vertex.Normal + corner.Normal };
                return index;
            }
            var coat = coatOf(corner.Paint);
            candidates.Add(vertices.Count);
            vertices.Add(new MeshVertex(corner.Position, corner.Normal, coat.Colour,
                new Vector2(corner.Openness, corner.Sharpness), new Vector2(corner.Paint, coat.Glow)));
            return vertices.Count - 1;
        }

        // A triangle may add three vertices, so room for three is checked before each; none is
        // split between pieces.
        while (next < corners.Length && vertices.Count + 3 <= MeshData.MostVertices)
            for (int i = 0; i < 3; i++)
                indices.Add((ushort)VertexFor(corners[next++]));
        return new MeshData([.. vertices.Select(vertex => vertex with { Normal = Vector3.Normalize(vertex.Normal) })],
            [.. indices]);
    }
}
