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

    private static readonly Colour[] stitched = [Palette.Thread.AsLight(1, .55f), Palette.Thread.AsLight(1, .2f)];

    public OrbitLook() => Order = DrawOrder.Orbits;

    public Vector3 Centre { get; set; }

    /// <summary>As seen from above.</summary>
    public bool IsClockwise { get; set; } = true;

    /// <summary>From afar an orbit is stitched, and can be followed all the way round.</summary>
    public bool IsStitched { get; set; }

    public override bool IsThread => true;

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
        if (IsStitched)
            ThreadLine.Draw(points, .8f * view.Scale, stitched, new Dash(11 * view.Scale, .62f));
        else
            ThreadLine.Draw(points, .8f * view.Scale, fading);
    }
}
