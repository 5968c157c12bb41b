using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Meshing;

/// <summary>
/// Turns a sculpture into triangles. Every cell of a grid that the surface passes through gets one vertex, placed
/// where the surface's planes meet, so that edges stay sharp without a fine grid.
/// </summary>
public static class DualContouring
{
    /// <summary>Three corners for each triangle.</summary>
    /// <param name="isSoft">Shades across edges, for skin and cloth; otherwise every face keeps its own light.</param>
    public static Corner[] Build(Sculpture sculpture, Bounds bounds, float cellSize, bool isSoft = false)
    {
        var field = new DistanceField(sculpture, bounds);
        var cells = new SurfaceCells(field, bounds, cellSize);

        var vertices = new CellVertex[cells.Count];
        Parallel.ForEach(cells.Blocks, Workers.Some, block =>
        {
            for (int i = 0; i < block.Cells.Count; i++)
                vertices[block.FirstVertex + i] = VertexSolver.Solve(field, block.Cells[i], cellSize);
        });

        var triangles = Triangles.Connect(cells, vertices);
        triangles = Triangles.WithoutCrumbs(triangles, vertices.Length);
        var corners = Shading.Corners(field, vertices, triangles, cellSize, isSoft);
        return PaintBorders.Draw(field, corners);
    }
}
