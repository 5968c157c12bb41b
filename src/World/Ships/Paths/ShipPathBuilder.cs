namespace Vexils.World.Ships.Paths;

/// <summary>
/// Lays a ship's path to a point of its star, clear of the points at which other ships end their day.
/// </summary>
public sealed class ShipPathBuilder : ISerializable
{
    private const float StartMargin = 0.016f;

    public int maxStepsPerDay = PathResult.PointsPerDay;
    public float speedStep = -1f;
    public float speedAngle = -1f;

    public void SetMaxSteps(int length) => maxStepsPerDay = length;

    public void SetSpeedStepAngle(float step, float angle)
    {
        speedStep = step;
        speedAngle = angle;
    }

    /// <param name="visible">Keep the end clear of the ends that other ships have claimed today.</param>
    /// <param name="firstIteration">The path may be laid once more for that.</param>
    /// <param name="writePointToCollisionList">Claim the end.</param>
    public void GetPathPoints(PathResult result, Vector2 position, float angle, Vector2 destination,
        float starSafeRadius, float starDiametr, bool visible, bool firstIteration, bool writePointToCollisionList)
    {
        result.initialPoint = new PathPoint(angle, position);
        result.Clear();
        if (speedStep < PathPlotter.Standstill || speedAngle < PathPlotter.Standstill)
            return;

        if (destination.Length() > starDiametr * 0.5f)
            destination = destination.Normalized() * (starDiametr * 0.5f);

        var start = new PathPoint(
            GameUtils.AngleCorrect360(angle), GameUtils.CorrectPosByRadius(position, starSafeRadius, StartMargin));
        new PathPlotter(result.pathPointList, maxStepsPerDay, speedStep, speedAngle, starSafeRadius, start)
            .PlotTo(destination);
        if (!visible || !result.HasPathPoints)
            return;

        var end = result.pathPointList[^1].position;
        var freeEnd = CollisionResolver.FixPoint(end);
        if (firstIteration && !Maths.Approximately(freeEnd, end))
        {
            GetPathPoints(result, position, start.angle, freeEnd,
                starSafeRadius, starDiametr, true, false, writePointToCollisionList);
        }
        else if (writePointToCollisionList)
        {
            CollisionResolver.AddPoint(freeEnd);
        }
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref maxStepsPerDay);
        archive.Value(ref speedStep);
        archive.Value(ref speedAngle);
        archive.DroppedList<PathPoint>(lastVersion: 32);
    }
}
