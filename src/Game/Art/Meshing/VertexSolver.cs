using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Meshing;

/// <summary>The vertex of one cell.</summary>
public readonly record struct CellVertex(Vector3 Position, float Openness, float Sharpness);

/// <summary>Places a cell's vertex where the planes of the surface in it meet.</summary>
public static class VertexSolver
{
    /// <summary>The twelve edges of a cell as pairs of corners.</summary>
    private static readonly (int From, int To)[] Edges =
    [
        (0, 1), (2, 3), (4, 5), (6, 7),
        (0, 2), (1, 3), (4, 6), (5, 7),
        (0, 4), (1, 5), (2, 6), (3, 7),
    ];

    /// <summary>Pulls the vertex towards the middle of the crossings where the planes are nearly parallel.</summary>
    private const float Calm = .06f;

    public static CellVertex Solve(DistanceField field, in Cell cell, float cellSize)
    {
        Span<Vector3> crossings = stackalloc Vector3[12];
        Span<Vector3> normals = stackalloc Vector3[12];
        int count = 0;
        Vector3 middle = Vector3.Zero, meanNormal = Vector3.Zero;
        foreach (var (from, to) in Edges)
        {
            if (cell.IsInside(from) == cell.IsInside(to))
                continue;
            crossings[count] = Crossing(field, cell, from, to, cellSize);
            normals[count] = field.Normal(crossings[count], cellSize * .08f);
            middle += crossings[count];
            meanNormal += normals[count];
            count++;
        }
        middle /= count;
        meanNormal = Vector3.Normalize(meanNormal + new Vector3(1e-9f));

        // The vertex may leave its cell by a hair, not more, or triangles would fold over.
        var position = middle + MeetingPoint(crossings[..count], normals[..count], middle);
        var hair = new Vector3(cellSize * .05f);
        position = Vector3.Clamp(position, cell.Low - hair, cell.Low + new Vector3(cellSize) + hair);
        return new CellVertex(position, Openness(field, position, meanNormal),
            Sharpness(field, position, meanNormal, cellSize));
    }

    private static Vector3 CornerPosition(in Cell cell, int corner, float cellSize) =>
        cell.Low + new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) * cellSize;

    private static Vector3 Crossing(DistanceField field, in Cell cell, int from, int to, float cellSize)
    {
        Vector3 start = CornerPosition(cell, from, cellSize), end = CornerPosition(cell, to, cellSize);
        float startDistance = cell.Distances[from], endDistance = cell.Distances[to];
        var crossing = start;
        for (int step = 0; step < 3; step++)
        {
            crossing = start + (end - start) * (startDistance / (startDistance - endDistance));
            float distance = field.Distance(crossing);
            if (MathF.Abs(distance) < cellSize * .001f)
                break;
            if (distance < 0 == startDistance < 0)
                (start, startDistance) = (crossing, distance);
            else
                (end, endDistance) = (crossing, distance);
        }
        return crossing;
    }

    /// <summary>
    /// The point, seen from the middle, that lies closest to all planes: three equations with three unknowns.
    /// </summary>
    private static Vector3 MeetingPoint(ReadOnlySpan<Vector3> crossings, ReadOnlySpan<Vector3> normals, Vector3 middle)
    {
        float calm = Calm * crossings.Length;
        Vector3 columnX = new(calm, 0, 0), columnY = new(0, calm, 0), columnZ = new(0, 0, calm), heights = Vector3.Zero;
        for (int i = 0; i < crossings.Length; i++)
        {
            var normal = normals[i];
            columnX += normal * normal.X;
            columnY += normal * normal.Y;
            columnZ += normal * normal.Z;
            heights += normal * Vector3.Dot(normal, crossings[i] - middle);
        }
        float determinant = Vector3.Dot(columnX, Vector3.Cross(columnY, columnZ));
        if (MathF.Abs(determinant) < 1e-12f)
            return Vector3.Zero;
        return new Vector3(
            Vector3.Dot(heights, Vector3.Cross(columnY, columnZ)),
            Vector3.Dot(columnX, Vector3.Cross(heights, columnZ)),
            Vector3.Dot(columnX, Vector3.Cross(columnY, heights))) / determinant;
    }

    /// <summary>
    /// Walks away from the surface and compares the room there with the way gone: little room means a corner.
    /// </summary>
    private static float Openness(DistanceField field, Vector3 position, Vector3 normal)
    {
        float sum = 0, weights = 0, weight = 1;
        foreach (var way in (ReadOnlySpan<float>)[.02f, .05f, .11f, .22f])
        {
            sum += weight * Math.Clamp(field.Distance(position + normal * way) / way, 0, 1);
            weights += weight;
            weight *= .85f;
        }
        return sum / weights;
    }

    /// <summary>Dives below the surface: on an edge the surface stays nearer than the way gone.</summary>
    private static float Sharpness(DistanceField field, Vector3 position, Vector3 normal, float cellSize)
    {
        float way = MathF.Max(cellSize * 1.5f, .012f);
        return Math.Clamp((field.Distance(position - normal * way) + way) / way * 1.6f, 0, 1);
    }
}
