using Vexils.Game.Space.Paths;

namespace Vexils.Game.Tests.Space;

public class PathTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(50, 1)]
    [InlineData(51, 2)]
    [InlineData(120, 3)]
    public void Each_day_of_a_drawn_path_ends_where_the_ship_will_be(int steps, int days)
    {
        var path = PathOf(steps, step => new(.1f * step, MathF.Sin(step * .2f)));
        var drawn = new ShipDrawingPath(path);

        Assert.Equal(path.initialPoint.position, drawn.drawingPath[0]);
        Assert.Equal(
            Enumerable.Range(1, days).Select(day => path.pathPointList[Math.Min(day * 50, steps) - 1].position),
            drawn.pathAnchors.Select(anchor => drawn.drawingPath[anchor]));
    }

    [Theory]
    [InlineData(120, 1, 25)]
    [InlineData(120, 2.03f, 50)]
    [InlineData(10, .2f, 5)]
    [InlineData(10, 1, 10)]
    public void A_track_keeps_pace_with_the_steps_and_stops_at_the_end_of_the_day(int steps, float time, float way)
    {
        var track = new ShipMovingPath();
        track.Calculate(PathOf(steps, step => new(step, 0)));

        Assert.Equal(way, track.PointAt(time)!.Value.position.X, .01f);
    }

    [Fact]
    public void A_ship_that_turns_on_the_spot_stays_there_and_turns_the_shorter_way()
    {
        var track = new ShipMovingPath();
        track.Calculate(new PathResult
        {
            initialPoint = new(350, Vector2.One), pathPointList = [new(10, Vector2.One)],
        });

        var halfway = track.PointAt(GameTimeController.StepLength / 2)!.Value;
        Assert.Equal(Vector2.One, halfway.position);
        Assert.Equal(0, MathF.IEEERemainder(halfway.angle, 360), .01f);
    }

    private static PathResult PathOf(int steps, Func<int, Vector2> placeAt) => new()
    {
        initialPoint = new(0, placeAt(0)),
        pathPointList = [.. Enumerable.Range(1, steps).Select(step => new PathPoint(0, placeAt(step)))],
    };
}
