namespace Vexils.World.Ships.Paths;

/// <summary>The places that a ship passes through, one a step, today's first.</summary>
public sealed class PathResult : ISerializable
{
    public const int PointsPerDay = GameConst.StepsPerDay;

    /// <summary>Where the ship stands before the first point.</summary>
    public PathPoint initialPoint;

    public List<PathPoint> pathPointList = new(PointsPerDay);

    public int PointsCount => pathPointList.Count;

    public bool HasPathPoints => PointsCount > 0;

    public int DaysCount => (PointsCount + PointsPerDay - 1) / PointsPerDay;

    public void Clear() => pathPointList.Clear();

    public PathPoint GetLastPathPointInDay() => pathPointList[Math.Min(PointsCount, PointsPerDay) - 1];

    /// <summary>Drops the points that have been flown.</summary>
    public void RemovePathPoints(int count)
    {
        if (count > PointsCount)
        {
            Log.Warning(LogCategoryType.GameLogic,
                "Wrong count for remove path points: total count {0}, requested {1}", PointsCount, count);
            count = PointsCount;
        }

        if (count > 0)
        {
            initialPoint = pathPointList[count - 1];
            pathPointList.RemoveRange(0, count);
        }
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Dropped<float>(lastVersion: 32);
        archive.DroppedList<Vector2>(lastVersion: 32);
        archive.DroppedList<int>(lastVersion: 32);
        archive.Values(ref pathPointList);
        archive.DroppedList<Vector2>(lastVersion: 32);
        archive.DroppedList<float>(lastVersion: 32);
        archive.DroppedList<float>(lastVersion: 32);
        if (archive.Version >= 33)
            archive.Value(ref initialPoint);
    }
}
