namespace Vexils.Engine.Rendering;

/// <summary>A thread through places of its object, equally wide at every distance: a path, a range, a route.</summary>
public class LineRenderer : Renderer
{
    private static Vector2[] projected = [];

    public List<Vector3> Points { get; } = [];

    /// <summary>In interface units, like the dash.</summary>
    public float HalfWidth { get; set; } = 1;

    public Dash Dash { get; set; }

    /// <summary>Spread evenly from the first point to the last, as light (<see cref="Colour.AsLight"/>).</summary>
    public Colour[] Colours { get; set; } = [];

    /// <summary>Makes the line a circle around its object, lying flat.</summary>
    public void SetCircle(float radius)
    {
        const int pieces = 128;
        Points.Clear();
        for (int i = 0; i <= pieces; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / pieces);
            Points.Add(new Vector3(cos, 0, -sin) * radius);
        }
    }

    public override bool IsThread => true;

    protected override void Draw(View view)
    {
        if (projected.Length < Points.Count)
            projected = new Vector2[Points.Capacity];
        var place = Transform.Matrix;
        for (int i = 0; i < Points.Count; i++)
            projected[i] = view.ToScreen(Vector3.Transform(Points[i], place));
        ThreadLine.Draw(projected.AsSpan(0, Points.Count), HalfWidth * view.Scale, Colours,
            Dash with { Period = Dash.Period * view.Scale });
    }
}
