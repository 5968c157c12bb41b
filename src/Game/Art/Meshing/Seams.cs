using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Meshing;

/// <summary>
/// Where cloth lies flat on cloth there is no edge for a vertex to find, and the border of two paints would run in
/// steps from cell to cell. So its vertices are moved on to the line where the paints meet.
/// </summary>
public static class Seams
{
    /// <summary>The farthest way in cells: beyond, triangles would fold over.</summary>
    private const float Reach = .7f;

    private const int Halvings = 6;

    private struct Border
    {
        public int PaintA, PaintB, CountA, CountB;
        public Vector3 SumA, SumB;
    }

    public static void Straighten(
        DistanceField field, CellVertex[] vertices, List<Triangle> triangles, float cellSize)
    {
        var borders = new Border[vertices.Length];
        foreach (var (a, b, c) in triangles)
        {
            var middle = (vertices[a].Position + vertices[b].Position + vertices[c].Position) / 3;
            int paint = field.PaintAt(middle);
            Note(ref borders[a], paint, middle);
            Note(ref borders[b], paint, middle);
            Note(ref borders[c], paint, middle);
        }

        Parallel.For(0, vertices.Length, Workers.Some, i =>
        {
            if (borders[i] is { CountA: > 0, CountB: > 0 } border)
                vertices[i] = vertices[i] with { Position = OnSeam(field, vertices[i].Position, border, cellSize) };
        });
    }

    /// <summary>Of three paints that meet in one place, the third has no say.</summary>
    private static void Note(ref Border border, int paint, Vector3 middle)
    {
        if (border.CountA == 0 || border.PaintA == paint)
            (border.PaintA, border.SumA, border.CountA) = (paint, border.SumA + middle, border.CountA + 1);
        else if (border.CountB == 0 || border.PaintB == paint)
            (border.PaintB, border.SumB, border.CountB) = (paint, border.SumB + middle, border.CountB + 1);
    }

    private static Vector3 OnSeam(DistanceField field, Vector3 place, in Border border, float cellSize)
    {
        var across = Vector3.Normalize(border.SumB / border.CountB - border.SumA / border.CountA) * cellSize * Reach;
        Vector3 a = place - across, b = place + across;
        if (field.PaintAt(a) != border.PaintA || field.PaintAt(b) != border.PaintB)
            return place;

        for (int i = 0; i < Halvings; i++)
        {
            var half = (a + b) / 2;
            if (field.PaintAt(half) == border.PaintA)
                a = half;
            else
                b = half;
        }

        return a - field.Normal(a, cellSize * .1f) * field.Distance(a);
    }
}
