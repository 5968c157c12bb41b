namespace Vexils.World.Tests.Foundation;

public sealed class GeometryTests
{
    [Theory]
    [InlineData(350, 10, 20)]
    [InlineData(10, 350, -20)]
    [InlineData(0, 180, 180)]
    [InlineData(180, 0, -180)]
    public void A_turn_takes_the_shorter_way(float from, float to, float turn) =>
        Assert.Equal(turn, GameUtils.AngleDist(from, to));

    [Theory]
    [InlineData(0, 0, -1)]
    [InlineData(90, 1, 0)]
    [InlineData(180, 0, 1)]
    [InlineData(270, -1, 0)]
    public void Headings_run_from_negative_y_towards_positive_x(float heading, float x, float y)
    {
        Assert.Equal(heading, GameUtils.AngleCalc(Vector2.Zero, new Vector2(x, y)), 1e-3f);
        AssertNear(new Vector2(x, y) * 2, GameUtils.PolarToCartesian(new TPolar(heading, 2)));
    }

    [Theory]
    [InlineData(350, 5, 20, true)]
    [InlineData(350, 40, 20, false)]
    [InlineData(10, 10, 90, true)]
    public void An_arc_includes_its_ends_and_may_cross_north(float from, float heading, float to, bool between) =>
        Assert.Equal(between, GameUtils.AngleBetween(from, heading, to));

    [Theory]
    [InlineData(-20, 0, true, -5)]
    [InlineData(-20, -40, false, -5)]
    [InlineData(-1, 20, true, 5)]
    [InlineData(-5, 0, true, 5)]
    public void A_ray_meets_the_star_where_it_next_crosses_its_rim(
        float fromY, float towardsY, bool ahead, float crossingY)
    {
        Assert.Equal(ahead, GameUtils.IntersectionStarEx(new(0, fromY), new(0, towardsY), 5, out Vector2 crossing));
        AssertNear(new Vector2(0, crossingY), crossing);
    }

    [Theory]
    [InlineData(-20, 1, 20, 1, true)]
    [InlineData(-20, 6, 20, 6, false)]
    [InlineData(-20, 0, 1, 0, false)]
    [InlineData(10, 0, 40, 0, false)]
    public void Only_a_segment_right_through_the_star_crosses_it(
        float x1, float y1, float x2, float y2, bool crosses) =>
        Assert.Equal(crosses, GameUtils.IntersectionStar(new(x1, y1), new(x2, y2), 5));

    [Fact]
    public void Tangents_touch_the_circle_at_right_angles()
    {
        var eye = new Vector2(7, -11);
        GameUtils.CalcTangentCircle(5, eye, out Vector2 left, out Vector2 right);
        Assert.NotEqual(left, right);
        Assert.All([left, right], touch => Assert.Equal(0, Vector2.Dot(touch, eye - touch), 1e-3f));
    }

    [Fact]
    public void A_turns_step_follows_the_circle_through_its_goal()
    {
        Assert.Equal(5 * Maths.Sin(3 * Maths.Deg2Rad), GameUtils.CalcSpeed(Vector2.Zero, new(10, 0), 0, 3), 1e-4f);
        Assert.Equal(0, GameUtils.CalcSpeed(Vector2.Zero, new(0, -10), 0, 3));
    }

    [Fact]
    public void A_cut_leaves_two_cells_whose_shared_edge_is_no_part_of_the_outline()
    {
        TPolygon2D square = Square();
        square.Split(new(5, -1), new(5, 11));

        Assert.Equal([new(5, 10), new(5, 0), new(10, 0), new(10, 10)], square.m_PBound);
        Assert.Equal([new(0, 0), new(5, 0), new(5, 10), new(0, 10)], square.m_Next!.m_PBound);
        Assert.Equal(100, square.GetArea(), 1e-2f);
        Assert.Equal(6, square.CalcBound().Count);
    }

    [Fact]
    public void A_cut_through_corners_doubles_none()
    {
        TPolygon2D square = Square();
        square.Split(new(0, 0), new(10, 10));
        Assert.Equal([3, 3], square.Cells.Select(cell => cell.m_PBound.Count));
    }

    [Fact]
    public void Marked_cells_leave_the_grid_and_keep_their_first_owner()
    {
        var grid = new TPolygon2D();
        grid.Add(Square());
        grid.Split(new(5, -1), new(5, 11));
        grid.Split(new(-1, 5), new(11, 5));
        Assert.True(grid.Mark(new(1, 1), 1) && grid.Mark(new(9, 1), 1) && grid.Mark(new(2, 2), 2));
        Assert.False(grid.Mark(new(11, 1), 1));

        Assert.Null(grid.ExtractConstellation(2));
        TPolygon2D taken = grid.ExtractConstellation(1)!;
        Assert.Equal(50, taken.GetArea(), 1e-2f);
        Assert.True(taken.IsInside(new(9, 1)) && !taken.IsInside(new(9, 9)));
        Assert.True(grid.IsInside(new(9, 9)) && !grid.IsInside(new(9, 1)));
    }

    [Theory]
    [InlineData(new float[] { 0, 0 }, "0:-1")]
    [InlineData(new float[] { 0, 0, 10, 0, 1, 0 }, "0:-1 2:0 1:2")]
    [InlineData(new float[] { 0, 0, 3, 0, 0, 4, 3, 4 }, "0:-1 1:0 2:0 3:2")]
    public void The_spanning_tree_takes_the_lightest_edges(float[] coordinates, string links)
    {
        Vector2[] points = [.. coordinates.Chunk(2).Select(pair => new Vector2(pair))];
        var graph = new GraphHelper();
        int[] nodes = [.. points.Select(_ => graph.AddNode())];
        foreach (var from in nodes)
            nodes.Except(from).ForEach(to => graph.SetAdjacency(from, to, Vector2.Distance(points[from], points[to])));

        graph.MST();
        Assert.Equal(links, string.Join(' ', graph.GetResult().Select(link => $"{link.Key}:{link.Value}")));
    }

    private static TPolygon2D Square()
    {
        var square = new TPolygon2D();
        square.CreateFromRect(new Area(0, 0, 10, 10));
        return square;
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 1e-4f, $"{actual} is not {expected}");
}
