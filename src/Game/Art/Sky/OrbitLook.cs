namespace Vexils.Game.Art.Sky;

/// <summary>
/// The orbit of the object it is on: a thread that is bright just behind it and fades round the circle.
/// </summary>
public sealed class OrbitLook : Renderer
{
    private const int Pieces = 200;

    private static readonly Colour[] fading =
    [
        .. Enumerable.Range(0, 17).Select(i => Palette.Thread.AsLight(1, .07f + .42f * MathF.Pow(1 - i / 16f, 3.2f))),
    ];

    public OrbitLook() => Order = DrawOrder.Orbits;

    public Vector3 Centre { get; set; }

    /// <summary>As seen from above.</summary>
    public bool IsClockwise { get; set; } = true;

    /// <summary>In interface units; from afar orbits are stitched.</summary>
    public Dash Dash { get; set; }

    protected override void Draw(View view)
    {
        var outwards = Transform.Position - Centre;
        var behind = Vector3.Cross(Vector3.UnitY, outwards) * (IsClockwise ? 1 : -1);
        Span<Vector2> points = stackalloc Vector2[Pieces + 1];
        for (int i = 0; i <= Pieces; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Pieces);
            points[i] = view.ToScreen(Centre + outwards * cos + behind * sin);
        }
        ThreadLine.Draw(points, .8f * view.Scale, fading, Dash with { Period = Dash.Period * view.Scale });
    }
}
