namespace Vexils.Engine.Rendering;

/// <summary>A line along the places where its object has lately been.</summary>
public sealed class Trail : Renderer
{
    private const int Pieces = 32;

    private readonly List<(Vector3 Place, double Time)> marks = [];

    /// <summary>Game seconds for which a place stays on the line.</summary>
    public float Lifetime { get; set; } = .6f;

    /// <summary>In units of the world, like the dash.</summary>
    public float HalfWidth { get; set; } = .05f;

    public Dash Dash { get; set; }

    /// <summary>From the tail to the object, as light; the widths likewise, as shares.</summary>
    public Colour[] Colours { get; set; } = [Colour.White.Fade(0), Colour.White];

    public float[] Widths { get; set; } = [];

    /// <summary>Call it after a leap, or the line would span it.</summary>
    public void Clear() => marks.Clear();

    protected override void OnDisabled() => Clear();

    protected override void LateUpdate()
    {
        while (marks.Count > 0 && marks[0].Time < Clock.Time - Lifetime)
            marks.RemoveAt(0);
        var place = Transform.Position;
        if (marks.Count == 0 || (Clock.Time - marks[^1].Time >= Lifetime / Pieces && marks[^1].Place != place))
            marks.Add((place, Clock.Time));
    }

    public override bool IsThread => true;

    protected override void Draw(View view)
    {
        var place = Transform.Position;
        Span<Vector2> points = stackalloc Vector2[marks.Count + 1];
        int count = 0;
        foreach (var mark in marks)
            if (mark.Place != place)
                points[count++] = view.ToScreen(mark.Place);
        points[count++] = view.ToScreen(place);

        float pixels = view.PixelsPerUnit(place);
        ThreadLine.Draw(points[..count], HalfWidth * pixels, Colours, Dash with { Period = Dash.Period * pixels },
            Widths, softness: 1.5f * view.Scale);
    }
}
