namespace Vexils.World.Ships.Paths;

/// <summary>The geometry of one path: turns at a limited rate, straight runs, and an arc around the star.</summary>
internal readonly struct PathPlotter(
    List<PathPoint> points, int maxPoints, float speedStep, float speedAngle, float safeRadius, PathPoint start)
{
    public const float Standstill = 0.001f;

    private const float ShortestArc = 5f;
    private const float TurnOutMargin = 0.2f;
    private const float LongestTurn = 210f;

    /// <summary>A turn may cut so far into the safe circle: it gets hot further in.</summary>
    private const float CoolShare = 0.97f;

    private int Room => maxPoints - points.Count;

    private PathPoint Here => points.Count > 0 ? points[^1] : start;

    public void PlotTo(Vector2 destination)
    {
        if (!StarIsInTheWay(Here.position, destination))
            TurnTo(destination, false);

        // Asked again, because the turn itself can put the star in the way.
        if (StarIsInTheWay(Here.position, destination))
            GoAroundStar(destination);
        else
            FlyStraight(destination);
    }

    private static float PolarAngle(Vector2 point) => GameUtils.AngleCalc(Vector2.Zero, point);

    private static Vector2 Nearer(Vector2 to, Vector2 first, Vector2 second) =>
        GameUtils.Dist2(second, to) < GameUtils.Dist2(first, to) ? second : first;

    private void GoTo(Vector2 destination)
    {
        TurnTo(destination, false);
        FlyStraight(destination);
    }

    private bool StarIsInTheWay(Vector2 from, Vector2 to) => GameUtils.IntersectionStar(from, to, safeRadius);

    private void GoAroundStar(Vector2 destination)
    {
        GameUtils.CalcTangentCircle(safeRadius, Here.position, out var entry1, out var entry2);
        GameUtils.CalcTangentCircle(safeRadius, destination, out var exit1, out var exit2);
        var entry = GameUtils.Dist2(entry1, exit2) < GameUtils.Dist2(entry2, exit1) ? entry1 : entry2;
        TurnTo(entry, fromStar: Here.position.Length() < 2f * safeRadius);

        // The turn has carried the ship to where the way round looks different.
        var turnedOut = GameUtils.CorrectPosByRadius(Here.position, safeRadius, TurnOutMargin);
        if (!StarIsInTheWay(turnedOut, destination))
        {
            GoTo(destination);
            return;
        }

        GameUtils.CalcTangentCircle(safeRadius, turnedOut, out entry1, out entry2);
        entry = Nearer(entry, entry1, entry2);
        GoTo(entry);
        WalkCircle(entry == entry1 ? exit2 : exit1);
        FlyStraight(destination);
    }

    /// <param name="fromStar">Turn away from the star, and stop once the ship has been farthest from it.</param>
    private void TurnTo(Vector2 destination, bool fromStar)
    {
        if (Room <= 0)
            return;

        var (heading, place) = Here;
        if (GameUtils.Dist2(destination, place) < speedStep * speedStep)
        {
            points.Add(new PathPoint(heading, destination));
            return;
        }

        var bearing = GameUtils.AngleCalc(place, destination);
        var turn = GameUtils.AngleDist(heading, bearing);
        if (MathF.Abs(turn) < speedAngle)
            return;

        var positive = fromStar
            ? GameUtils.AngleDist(PolarAngle(place), PolarAngle(destination)) <= 0f
                == GameUtils.AngleBetween(GameUtils.AngleCalc(place, Vector2.Zero), heading, bearing)
            : turn > 0f;
        var stride = TurningStride(destination, positive ? 1 : -1, fromStar);
        var closest = MathF.Min(MathF.Min(safeRadius, place.Length()), destination.Length()) * CoolShare;
        var before = points.Count;
        while (stride >= Standstill)
        {
            FlyTurn(destination, positive ? speedAngle : -speedAngle, stride, fromStar);
            if (!ComesCloserThan(closest, before))
                return;

            // Slower, the ship turns in time.
            points.RemoveRange(before, points.Count - before);
            stride *= 0.8f;
        }
    }

    private bool ComesCloserThan(float radius, int first)
    {
        for (var i = first; i < points.Count; i++)
        {
            if (points[i].position.LengthSquared() < radius * radius)
                return true;
        }

        return false;
    }

    /// <summary>
    /// The longest step whose turning circle leaves the destination outside, and doesn't lead most of the way round:
    /// for what lies close behind, a ship slows down and turns tightly. Away from a star it turns as far as it must.
    /// </summary>
    private float TurningStride(Vector2 destination, int side, bool fromStar)
    {
        var (heading, place) = Here;
        var stride = MathF.Min(GameUtils.CalcSpeed(place, destination, heading, speedAngle), speedStep);
        var toCentre = Ship.DirectionOf(heading + side * 90f);
        var turnRadians = GameUtils.AngleDeg2Rad(speedAngle);
        var guard = new DebugStopWhile(100);
        while (stride / turnRadians is var radius && place + toCentre * radius is var centre
            && (radius * radius > 0.95f * GameUtils.Dist2(centre, destination)
                || (!fromStar && TurnAlong(centre, radius, destination, side) > LongestTurn)) && guard.Valid())
        {
            stride *= 0.9f;
        }

        return stride;
    }

    /// <summary>The degrees from here to where the circle's tangent meets the destination.</summary>
    private float TurnAlong(Vector2 centre, float radius, Vector2 destination, int side)
    {
        var arc = 90 + side * (GameUtils.AngleCalc(centre, destination) - Here.angle);
        var tangent = Maths.Acos(MathF.Min(1, radius / GameUtils.Dist(centre, destination))) * Maths.Rad2Deg;
        return GameUtils.AngleCorrect360(GameUtils.AngleCorrect360(arc) - tangent);
    }

    private void FlyTurn(Vector2 destination, float turnPerStep, float stride, bool fromStar)
    {
        var (heading, place) = Here;
        var alignedFrom = Maths.Cos(GameUtils.AngleDeg2Rad(speedAngle));
        var (fromStar2, previous2) = (place.LengthSquared(), float.MaxValue);
        while (Room > 0)
        {
            heading = GameUtils.AngleCorrect360(heading + turnPerStep);
            var direction = Ship.DirectionOf(heading);
            place += direction * stride;
            var distance = GameUtils.Dist(destination, place);
            var arrived = distance < stride;
            points.Add(new PathPoint(heading, arrived ? destination : place));

            var pastFarthest = fromStar && fromStar2 > previous2 && fromStar2 > place.LengthSquared();
            if (arrived || pastFarthest || Vector2.Dot(direction, destination - place) > alignedFrom * distance)
                return;

            (fromStar2, previous2) = (place.LengthSquared(), fromStar2);
        }
    }

    private void FlyStraight(Vector2 destination)
    {
        var from = Here.position;
        var way = destination - from;
        if (Room <= 0 || way.LengthSquared() < Standstill)
            return;

        var heading = GameUtils.AngleCalc(from, destination);
        var length = way.Length();
        if (length <= speedStep)
        {
            points.Add(new PathPoint(heading, from));
            return;
        }

        var stride = way / length * speedStep;
        var steps = Math.Min(Room, Maths.Round(length / speedStep));
        points.EnsureCapacity(points.Count + steps);
        for (var step = 1; step <= steps; step++)
            points.Add(new PathPoint(heading, from + stride * step));
    }

    private void WalkCircle(Vector2 exit)
    {
        var current = PolarAngle(Here.position);
        var target = PolarAngle(exit);
        var arc = GameUtils.AngleDist(current, target);
        if (MathF.Abs(arc) <= ShortestArc)
        {
            GoTo(exit);
            return;
        }

        var stride = MathF.CopySign(speedStep / safeRadius * Maths.Rad2Deg, arc);
        var guard = new DebugStopWhile(1000);
        while (current != target && Room > 0 && guard.Valid())
        {
            current = GameUtils.AngleCorrect360(current + stride);
            if (MathF.Abs(GameUtils.AngleDist(current, target)) < MathF.Abs(stride))
                current = target;

            var heading = GameUtils.AngleCorrect360(current + MathF.CopySign(90f, arc));
            points.Add(new PathPoint(heading, Ship.DirectionOf(current) * safeRadius));
        }
    }
}
