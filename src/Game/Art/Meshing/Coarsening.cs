namespace Vexils.Game.Art.Meshing;

/// <summary>
/// Fewer triangles for models far away: all corners in one cell of a wide grid become one. Meshing on that grid
/// would lose wings and fins, which are thinner than a cell; this way they stay as sheets.
/// </summary>
public static class Coarsening
{
    /// <summary>Edges pull harder on the common corner than faces do, so that outlines keep their size.</summary>
    private const float EdgePull = 12;

    public static Corner[] Coarsen(Corner[] corners, float cellSize)
    {
        Vector3 CellOf(in Corner corner) => Vector3.Round(corner.Position / cellSize);

        var sums = new Dictionary<Vector3, Vector4>();
        foreach (var corner in corners)
        {
            sums[CellOf(corner)] = sums.GetValueOrDefault(CellOf(corner))
                + new Vector4(corner.Position, 1) * (1 + EdgePull * corner.Sharpness);
        }

        var kept = new List<Corner>();
        for (int i = 0; i < corners.Length; i += 3)
        {
            Vector3 a = CellOf(corners[i]), b = CellOf(corners[i + 1]), c = CellOf(corners[i + 2]);
            if (a == b || b == c || c == a)
                continue;
            foreach (var corner in corners.AsSpan(i, 3))
            {
                var sum = sums[CellOf(corner)];
                kept.Add(corner with { Position = sum.AsVector3() / sum.W });
            }
        }
        return [.. kept];
    }
}
