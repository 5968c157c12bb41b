namespace Vexils.Game.Space.Paths;

/// <summary>A planned path as a smooth line, and where on it each day ends.</summary>
public sealed class ShipDrawingPath
{
    private const float ShortestSplit = .1f;

    /// <summary>
    /// The cosine between the ways from a curve's middle to its ends, below which it counts as straight.
    /// </summary>
    private const float Straight = -.99f;

    public ShipDrawingPath(PathResult path)
    {
        if (!path.HasPathPoints)
            return;

        Vector2[] points = [path.initialPoint.position, .. path.pathPointList.Select(point => point.position)];
        drawingPath.Add(points[0]);
        for (int start = 0; start < points.Length - 1; start += PathResult.PointsPerDay)
        {
            AddDay(points.AsSpan(start, Math.Min(PathResult.PointsPerDay + 1, points.Length - start)));
            pathAnchors.Add(drawingPath.Count - 1);
        }
    }

    public List<Vector2> drawingPath { get; } = [];

    /// <summary>For each day, the index of its last point.</summary>
    public List<int> pathAnchors { get; } = [];

    private static Vector2 PointOn(ReadOnlySpan<Vector2> curve, float t)
    {
        float u = 1 - t;
        return u * u * u * curve[0] + 3 * u * u * t * curve[1] + 3 * u * t * t * curve[2] + t * t * t * curve[3];
    }

    /// <summary>Every four points that share their ends are a cubic curve; those left over stay as they are.</summary>
    private void AddDay(ReadOnlySpan<Vector2> points)
    {
        for (; points.Length >= 4; points = points[3..])
        {
            AddInside(points, 0, 1);
            drawingPath.Add(points[3]);
        }

        drawingPath.AddRange(points[1..]);
    }

    private void AddInside(ReadOnlySpan<Vector2> curve, float from, float to)
    {
        float half = (from + to) / 2;
        Vector2 start = PointOn(curve, from), middle = PointOn(curve, half), end = PointOn(curve, to);
        bool isBent = Vector2.Dot((start - middle).Normalized(), (end - middle).Normalized()) > Straight;
        if (Vector2.Distance(start, end) < ShortestSplit || !(isBent || to - from == 1))
            return;

        AddInside(curve, from, half);
        drawingPath.Add(middle);
        AddInside(curve, half, to);
    }
}
