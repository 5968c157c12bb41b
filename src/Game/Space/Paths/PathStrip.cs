namespace Vexils.Game.Space.Paths;

/// <summary>
/// A planned way: one thread for the coming day, stitches for the later ones, a knot where each ends.
/// </summary>
public sealed class PathStrip : Renderer
{
    private const float HalfWidth = 1.7f, KnotSize = 6.5f, BottomMargin = 40;

    /// <summary>Units of the interface; of names that would stand closer, the earlier one is left out.</summary>
    private const float LabelRoom = 64;

    private static readonly Vector2 labelReach = new(38, 20);
    private static readonly Dash stitches = new(13, .6f);
    private static readonly float[] knotOutline = [0, 1, 0];

    private readonly List<int> dayEnds;
    private readonly Vector3[] points;
    private readonly Vector2[] projected;
    private readonly Colour colour;
    private readonly int firstPoint;
    private readonly List<Label> labels = [];

    /// <param name="clearance">The thread begins so far from the ship's middle, at its nose.</param>
    public PathStrip(PathResult path, Colour colour, float clearance)
    {
        var drawn = new ShipDrawingPath(path);
        points = [.. drawn.drawingPath.Select(point => LayerManager.ToWorldPos(point))];
        (projected, dayEnds, this.colour, Order) = (new Vector2[points.Length], drawn.pathAnchors, colour,
            DrawOrder.Paths);
        while (firstPoint < dayEnds[0] && Vector3.Distance(points[firstPoint], points[0]) < clearance)
            firstPoint++;
    }

    public IReadOnlyList<Vector3> Points => points;

    protected override void OnCreated()
    {
        for (int day = 1; day <= dayEnds.Count; day++)
        {
            var label = new PlainLabel($"+{day}", TextSize.Label, colour)
            {
                Floats = true, Pivot = Anchor.Centre, Outline = Palette.Outline, Opacity = 0,
            };
            labels.Add(label);
            UIManager.Instance.SpaceUI.Add(label);
        }
    }

    protected override void OnDestroyed() => labels.ForEach(label => label.Destroy());

    protected override void LateUpdate()
    {
        if (TheMovie.Instance.Stage?.Camera is not { } camera)
            return;

        var named = new Vector2(float.PositiveInfinity);
        for (int day = labels.Count - 1; day >= 0; day--)
        {
            var knot = camera.ToUnits(points[dayEnds[day]]);
            bool isShown = Vector2.Distance(knot, named) > LabelRoom
                && knot.X > 0 && knot.Y > 0 && knot.X < Screen.Width && knot.Y < Screen.Height - BottomMargin;
            (labels[day].IsActive, labels[day].Opacity) = (isShown, 1);
            labels[day].Position = knot + Aside(camera, dayEnds[day]) * labelReach;
            if (isShown)
                named = knot;
        }
    }

    /// <summary>Across the thread at one of its points, and rather down the screen than up.</summary>
    private Vector2 Aside(Camera camera, int point)
    {
        var along = camera.ToUnits(points[point]) - camera.ToUnits(points[Math.Max(0, point - 3)]);
        var across = new Vector2(-along.Y, along.X).Normalized();
        return across == Vector2.Zero ? Vector2.UnitY : across * (across.Y < 0 ? -1 : 1);
    }

    public override bool IsThread => true;

    protected override void Draw(View view)
    {
        for (int i = 0; i < points.Length; i++)
            projected[i] = view.ToScreen(points[i]);

        var light = colour.AsLight(1.15f);
        ThreadLine.Draw(projected.AsSpan(firstPoint..(dayEnds[0] + 1)), HalfWidth * view.Scale, light);
        ThreadLine.Draw(projected.AsSpan(dayEnds[0]), HalfWidth * .8f * view.Scale, light,
            stitches with { Period = stitches.Period * view.Scale });
        var reach = new Vector2(KnotSize * view.Scale, 0);
        foreach (var end in dayEnds)
        {
            var knot = projected[end];
            ThreadLine.Draw([knot - reach, knot, knot + reach], reach.X, [light], widths: knotOutline);
        }
    }
}
