namespace Vexils.Game.Art.Meshing;

/// <summary>Three vertex numbers.</summary>
public readonly record struct Triangle(int A, int B, int C);

/// <summary>Joins the vertices of neighbouring cells.</summary>
public static class Triangles
{
    /// <summary>A loose piece with fewer triangles than this is a splinter left by a cut.</summary>
    private const int CrumbSize = 90;

    /// <summary>
    /// Each grid edge that the surface crosses is shared by four cells; their vertices make a square.
    /// </summary>
    public static List<Triangle> Connect(SurfaceCells cells, CellVertex[] vertices)
    {
        var triangles = new List<Triangle>(vertices.Length * 2);

        void AddSquare(int a, int b, int c, int d, bool isFlipped)
        {
            if (a < 0 || b < 0 || c < 0 || d < 0)
                return;
            if (isFlipped)
                (b, d) = (d, b);
            float Length(int from, int to) => (vertices[from].Position - vertices[to].Position).LengthSquared();
            if (Length(a, c) < Length(b, d))
                triangles.AddRange([new(a, b, c), new(a, c, d)]);
            else
                triangles.AddRange([new(a, b, d), new(b, c, d)]);
        }

        foreach (var block in cells.Blocks)
            foreach (var cell in block.Cells)
            {
                // Only the three edges that start in the cell's first corner, or each would be counted four times.
                bool isInside = cell.IsInside(0);
                int Neighbour(int x, int y, int z) => cells.VertexAt(cell.X - x, cell.Y - y, cell.Z - z);
                int own = Neighbour(0, 0, 0);
                int left = Neighbour(1, 0, 0), below = Neighbour(0, 1, 0), behind = Neighbour(0, 0, 1);
                if (isInside != cell.IsInside(1))
                    AddSquare(Neighbour(0, 1, 1), behind, own, below, !isInside);
                if (isInside != cell.IsInside(2))
                    AddSquare(Neighbour(1, 0, 1), left, own, behind, !isInside);
                if (isInside != cell.IsInside(4))
                    AddSquare(Neighbour(1, 1, 0), below, own, left, !isInside);
            }
        return triangles;
    }

    public static List<Triangle> WithoutCrumbs(List<Triangle> triangles, int vertexCount)
    {
        // Every vertex points to another one of its piece; following the pointers ends at the piece's chief.
        var chiefs = Enumerable.Range(0, vertexCount).ToArray();
        int ChiefOf(int vertex)
        {
            while (chiefs[vertex] != vertex)
                vertex = chiefs[vertex] = chiefs[chiefs[vertex]];
            return vertex;
        }

        foreach (var (a, b, c) in triangles)
        {
            int chief = ChiefOf(a);
            chiefs[ChiefOf(b)] = chief;
            chiefs[ChiefOf(c)] = chief;
        }
        var sizes = new int[vertexCount];
        foreach (var triangle in triangles)
            sizes[ChiefOf(triangle.A)]++;
        return triangles.FindAll(triangle => sizes[ChiefOf(triangle.A)] >= CrumbSize);
    }
}
