namespace Vexils.World.Tests.Ships;

public class PathTests
{
    private const float Step = 0.15f;
    private const float Turn = 3f;
    private const float SafeRadius = 3f;

    [Fact]
    public void From_anywhere_a_ship_arrives_without_a_snap_turn_or_crossing_the_star()
    {
        foreach (var (from, heading, to) in Journeys())
        {
            var path = Plot(from, heading, to, maxSteps: 2000).pathPointList;
            var journey = $"{from} heading {heading} to {to}";

            Assert.True(GameUtils.Dist(path[^1].position, to) <= Step, $"{journey} ends at {path[^1]}");
            foreach (var (before, after) in path.Prepend(new PathPoint(heading, from)).Zip(path))
            {
                Assert.True(GameUtils.Dist(before.position, after.position) <= 2.01f * Step,
                    $"{journey} leaps at {after}");
                Assert.True(after.position.Length() > SafeRadius - Step, $"{journey} burns at {after}");
                Assert.True(MathF.Abs(GameUtils.AngleDist(before.angle, after.angle)) <= 4 * Turn,
                    $"{journey} snaps from {before} to {after}");
            }
        }
    }

    [Theory]
    [InlineData(230)]
    [InlineData(290)]
    [InlineData(310)]
    public void A_ship_that_heads_for_the_star_slows_down_and_turns_before_the_heat(float heading)
    {
        var path = Plot(new Vector2(SafeRadius + 1, 0), heading, new Vector2(12, 20), maxSteps: 2000).pathPointList;

        Assert.True(path.Min(point => point.position.Length()) > .95f * SafeRadius);
        Assert.True(GameUtils.Dist(path[^1].position, new Vector2(12, 20)) <= Step);
    }

    [Fact]
    public void A_day_has_fifty_points_and_the_rim_holds_the_ship_in()
    {
        Assert.Equal(50, Plot(new Vector2(10, 0), 90, new Vector2(900, 0)).PointsCount);
        Assert.Equal(40, Plot(new Vector2(38, 0), 90, new Vector2(900, 0)).pathPointList[^1].position.X, Step);
        Assert.Equal([new PathPoint(7, new Vector2(10.1f, 0))],
            Plot(new Vector2(10, 0), 7, new Vector2(10.1f, 0)).pathPointList);
    }

    [Theory]
    [InlineData(.5f)]
    [InlineData(2)]
    [InlineData(6)]
    public void What_lies_close_behind_is_not_reached_in_a_full_circle(float distance)
    {
        var path = Plot(new Vector2(20, 0), 90, new Vector2(20 - distance, .1f), maxSteps: 2000);
        Assert.InRange(path.PointsCount, 180 / Turn, 230 / Turn + distance / Step + 5);
    }

    [Fact]
    public void Two_ships_do_not_end_their_day_on_one_spot()
    {
        CollisionResolver.Flush();
        var first = Plot(new Vector2(10, 0), 90, new Vector2(14, 0), visible: true);
        var second = Plot(new Vector2(18, 1), 270, new Vector2(14, 0), visible: true);
        CollisionResolver.Flush();

        Assert.True(GameUtils.Dist(first.pathPointList[^1].position, second.pathPointList[^1].position) > 0.3f);
    }

    [Fact]
    public void A_ship_flies_bow_first_and_a_follower_stays_out_of_the_star()
    {
        using var game = TestGame.InSpace();
        var ship = game.Player.ship;
        var radius = ship.curStar.propSafeRadius;
        ship.SetPathMaxLength(PathResult.PointsPerDay);
        ship.SetPosition(new Vector2(radius + 3, 0), Ship.AngleOf(180));

        ship.SetPathMaxLength(50);
        ship.SetMoveTo(ship.position + new Vector2(0, 10), false);
        ship.MakeStep(9);
        ship.Turn();
        Assert.Equal(10 * ship.speedStep, ship.position.Y, 0.001f);
        Assert.Equal((180, 40), (Maths.Round(ship.Heading), ship.GetTodayPath().PointsCount));

        var burning = new Ship { position = new Vector2(0, radius / 2) };
        ship.SetPathMaxLength(2000);
        ship.CalcFollowPathTo(burning, FollowType.Near, false);
        var end = ship.GetTodayPath().pathPointList[^1].position;
        Assert.Equal(radius + 0.1f, end.Length(), ship.speedStep);
        Assert.True(end.Y > 0);
    }

    [Fact]
    public void A_way_that_ends_between_two_coarse_steps_is_flown_to_its_end()
    {
        using var game = TestGame.InSpace();
        var ship = game.Player.ship;
        ship.SetMoveTo(ship.position + Ship.DirectionOf(ship.Heading) * (3.5f * ship.speedStep), false);
        var end = ship.GetTodayPath().pathPointList[^1].position;
        Assert.InRange(ship.GetTodayPath().PointsCount, 2, 5);

        ship.MakeStep(0);
        Assert.NotEqual(end, ship.position);
        ship.MakeStep(5);
        Assert.Equal(end, ship.position);

        ship.SetPosition(Vector2.One, 0);
        ship.MakeStep(10);
        Assert.Equal(Vector2.One, ship.position);
    }

    private static IEnumerable<(Vector2, float, Vector2)> Journeys() =>
        from distance in new[] { 9f, 20f }
        from heading in new[] { 0f, 85f, 170f, 265f }
        from bearing in new[] { 10f, 100f, 200f, 255f, 270f, 290f }
        select (new Vector2(distance, 0), heading, Ship.DirectionOf(bearing) * 14);

    private static PathResult Plot(Vector2 from, float heading, Vector2 to, int maxSteps = 50, bool visible = false)
    {
        var path = new PathResult();
        new ShipPathBuilder { speedStep = Step, speedAngle = Turn, maxStepsPerDay = maxSteps }
            .GetPathPoints(path, from, heading, to, SafeRadius, 80, visible, true, true);
        return path;
    }
}
