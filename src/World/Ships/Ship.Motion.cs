namespace Vexils.World.Ships;

public sealed partial class Ship
{
    private const float CloseFollowRadius = 0.6f;
    private const float SafeCircleMargin = 0.1f;

    /// <summary>
    /// Of the distance that others keep. From there the player would miss a fleeing ship half the time.
    /// </summary>
    private const float ShareOfReachInFight = 0.6f;

    /// <summary>The direction of flight in degrees, as paths and missiles count it.</summary>
    public float Heading => AngleOf(angle);

    /// <summary>Turns a heading into the drawn rotation, and the rotation back into the heading.</summary>
    public static float AngleOf(float heading) => -180f - heading;

    public static Vector2 DirectionOf(float heading)
    {
        var radians = GameUtils.AngleDeg2Rad(heading);
        return new Vector2(Maths.Sin(radians), -Maths.Cos(radians));
    }

    /// <summary>A point at that distance from the destination, at a bearing that the seed fixes.</summary>
    public static Vector2 GetFollowPosition(Vector2 destination, float destinationAngle, float distance, int randomSeed)
    {
        var direction = DirectionOf(GameUtils.AngleCorrect360(destinationAngle + 180 + randomSeed % 180 - 90));
        return destination + direction with { Y = -direction.Y } * distance;
    }

    public void SetPosition(Vector2 position, float angle)
    {
        this.position = position;
        this.angle = angle;
    }

    public void Turn()
    {
        lastStep = -1;
        RecalcMoveParams();
        CalculateMass();
        UpdateSpeedPerStep();
    }

    /// <summary>Drops the part of the path that has been flown.</summary>
    public void RecalcMoveParams()
    {
        if (_currentPath.HasPathPoints)
            _currentPath.RemovePathPoints(currentMovePoint + 1);

        currentMovePoint = -1;
    }

    /// <summary>
    /// Far from the player only every fifth step is made. A way that ends between two of them is flown to its end, or a
    /// ship close behind a planet would trail it for months.
    /// </summary>
    public void MakeStep(int step)
    {
        // Its crew falls back like any other when nobody comes to help. One with an engine flew past the rim, where
        // nobody lands.
        if (actor.IsSpaceBase())
            return;

        int last = _currentPath.PointsCount - 1;
        if (step > last && (currentMovePoint < 0 || currentMovePoint >= last))
            return;

        currentMovePoint = Math.Min(step, last);
        var point = _currentPath.pathPointList[currentMovePoint];
        SetPosition(point.position, AngleOf(point.angle));
    }

    public void GetSpeedPerStep()
    {
        speedStep = speedAngle = 0f;
        if (!CanFly)
            return;

        var current = dSpeed();
        var engines = EquipmentConfig.Instance;
        speedStep = DailyReach / PathResult.PointsPerDay;
        speedAngle = GameUtils.PortionInDiapason(
            current, 0.5f * engines.GetEngineParam(1).Speed, engines.GetEngineParam(8).Speed, 1f, 5f);
    }

    public void UpdateSpeedPerStep()
    {
        GetSpeedPerStep();
        _pathBuilder.SetSpeedStepAngle(speedStep, speedAngle);
    }

    /// <summary>How far it gets in a day on a straight way, as it is fitted now.</summary>
    public float DailyReach => ReachAt(dSpeed());

    public float Speed() => speedStep * PathResult.PointsPerDay;

    public PathResult GetTodayPath() => _currentPath;

    private static float ReachAt(int speed) => speed * RangeUnit * 1.5f;

    public void SetPathMaxLength(int length) => _pathBuilder.SetMaxSteps(length);

    public void ClearPath()
    {
        _currentPath.Clear();
        currentMovePoint = -1;
    }

    public void CalculatePathToPoint(PathResult result, Vector2 dest, bool visible, bool collision)
    {
        UpdateSpeedPerStep();
        _pathBuilder.GetPathPoints(
            result, position, Heading, dest, curStar.propSafeRadius, curStar.diametr * RangeUnit, visible, true,
                collision);
    }

    /// <summary>
    /// The whole way through a star, wherever the ship is now. A charge of overdrive lasts a day, so none is counted on.
    /// </summary>
    public PathResult WayThrough(Star star, PathPoint start, Vector2 dest)
    {
        var way = new PathResult();
        UpdateSpeedPerStep();
        _pathBuilder.SetSpeedStepAngle(ReachAt(SpeedWithoutOverdrive) / PathResult.PointsPerDay, speedAngle);
        _pathBuilder.GetPathPoints(way, start.position, start.angle, dest, star.propSafeRadius,
            star.diametr * RangeUnit, visible: false, firstIteration: true, writePointToCollisionList: false);
        UpdateSpeedPerStep();
        return way;
    }

    public void SetMoveTo(Vector2 dest, bool visible, bool attack = false) => LayPath(dest, visible, true);

    public void SetMoveToNoCollision(Vector2 dest, bool visible) => LayPath(dest, visible, false);

    public float CalcFollowRadius(FollowType followType)
    {
        var reach = followType switch
        {
            FollowType.Min => actor.MinWeaponRadius(),
            FollowType.Max => actor.MaxWeaponRadius(),
            _ => 0,
        };

        // Rounded up, the distance could leave the hunter hovering just out of range of a ship that stands still.
        var distance = 0.85f * reach;
        return reach > 0f ? MathF.Min(Maths.Round(distance), 0.95f * reach) : CloseFollowRadius;
    }

    public void CalcFollowPathTo(Ship? target, FollowType followType, bool visible)
    {
        if (target is null || curStar is null)
            return;

        var radius = CalcFollowRadius(followType);
        if (actor.isPlayer && followType == FollowType.Min)
            radius *= ShareOfReachInFight;

        var (targetAngle, targetPlace) = target._currentPath.HasPathPoints
            ? target._currentPath.GetLastPathPointInDay()
            : new PathPoint(target.angle, target.position + Wander());
        LayPath(OutsideTheStar(GetFollowPosition(targetPlace, targetAngle, radius, rnd)), visible, true);

        // Others circle a ship that stands still, at times beyond their reach. The player's weapons fire every day.
        Vector2 Wander() => actor.isPlayer ? Vector2.Zero : MyRnd.RandomOnCircleOut(0.9f * radius, ref rndOut);
    }

    public void CalcFollowPathToAsteroid(Asteroid? target, bool visible)
    {
        if (target is not null)
        {
            LayPath(GetFollowPosition(target.GetTodayPath()[^1], 0f, CalcFollowRadius(FollowType.Min), rnd), visible,
                true);
        }
    }

    private void LayPath(Vector2 destination, bool visible, bool collision)
    {
        CalculatePathToPoint(_currentPath, destination, visible, collision);
        currentMovePoint = -1;
    }

    /// <summary>Bends the part of the way that would lie inside the star's safe circle along that circle.</summary>
    private Vector2 OutsideTheStar(Vector2 destination)
    {
        var radius = curStar.propSafeRadius;
        if (destination.LengthSquared() >= radius * radius)
            return destination;

        if (!GameUtils.IntersectionStarEx(position, destination, radius, out var entry))
            entry = position;

        var entryAngle = GameUtils.AngleCalc(Vector2.Zero, entry);
        var arc = GameUtils.Dist(destination, entry) / radius * Maths.Rad2Deg;
        var side = GameUtils.AngleDist(entryAngle, GameUtils.AngleCalc(position, destination));
        return DirectionOf(entryAngle + MathF.CopySign(arc, side)) * (radius + SafeCircleMargin);
    }
}
