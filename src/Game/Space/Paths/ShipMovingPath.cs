namespace Vexils.Game.Space.Paths;

/// <summary>The first day of a path as a track in time, flown at an even pace.</summary>
public sealed class ShipMovingPath
{
    private const int MostPoints = PathResult.PointsPerDay + 1;

    /// <summary>Seconds; across a shorter piece nothing is blended.</summary>
    private const float ShortestPiece = .0002f;

    private readonly PathPoint[] pathPoints = new PathPoint[MostPoints];
    private readonly float[] pathTimes = new float[MostPoints];

    public float pathLength { get; private set; }

    public int pointsCount { get; private set; }

    public void Clear() => (pathLength, pointsCount) = (0, 0);

    public void Calculate(PathResult path)
    {
        Clear();
        if (!path.HasPathPoints)
            return;

        pointsCount = Math.Min(path.PointsCount + 1, MostPoints);
        pathPoints[0] = path.initialPoint;
        for (int i = 1; i < pointsCount; i++)
        {
            pathPoints[i] = path.pathPointList[i - 1];
            pathTimes[i] = pathLength += Vector2.Distance(pathPoints[i - 1].position, pathPoints[i].position);
        }

        // The world is at the end of a short path before the day is out, and lands, jumps or is hit there.
        float duration = (pointsCount - 1) * GameTimeController.StepLength;
        for (int i = 1; i < pointsCount; i++)
            pathTimes[i] = duration * (pathLength > 0 ? pathTimes[i] / pathLength : i / (pointsCount - 1f));
    }

    /// <summary>None without a path; its end for every time after it.</summary>
    public PathPoint? PointAt(float time)
    {
        if (pointsCount < 2)
            return null;

        int piece = 0;
        while (piece < pointsCount - 2 && pathTimes[piece + 1] <= time)
            piece++;
        var (from, to) = (pathPoints[piece], pathPoints[piece + 1]);
        float span = pathTimes[piece + 1] - pathTimes[piece];
        float share = span < ShortestPiece ? 1 : Math.Clamp((time - pathTimes[piece]) / span, 0, 1);
        return new PathPoint(
            GameUtils.LerpAngleUnclamped(from.angle, to.angle, share), Vector2.Lerp(from.position, to.position, share));
    }
}
