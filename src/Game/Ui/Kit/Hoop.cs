namespace Vexils.Game.Ui.Kit;

/// <summary>Cloth in a round wooden frame, for maps. The frame lies over the children.</summary>
public class Hoop : Widget
{
    private const float Rim = 7;
    private const int WoodPieces = 12;

    public Hoop(float radius) => (Width, Height, IsSolid) = (2 * radius, 2 * radius, true);

    /// <summary>Without cloth it frames whatever is there already.</summary>
    public bool HasCloth { get; set; } = true;

    public float Radius => Bounds.Width / 2;

    protected override bool Covers(Vector2 point) => Vector2.Distance(point, Bounds.Centre) <= Radius + Rim / 2;

    protected override void Draw(Canvas canvas) =>
        canvas.Disc(Bounds.Centre, Radius, HasCloth ? Cloths.Hoop : Cloths.Hoop with { Top = default, Bottom = null });

    protected override void DrawOver(Canvas canvas)
    {
        var centre = Bounds.Centre;
        canvas.Ring(centre, Radius - 8, 1.4f, Palette.Wood.Fade(.4f), new Dash(MathF.Tau * (Radius - 8) / 100, .65f));
        DrawWood(canvas, Radius + Rim / 4, Rim / 2 + 1, Palette.DarkWood);
        DrawWood(canvas, Radius - Rim / 4, Rim / 2, Palette.Wood);

        var screw = centre - new Vector2(0, Radius + 4);
        canvas.Fill(Rect.Around(screw, new Vector2(24, 11)), Palette.DarkWood.Mix(Palette.Ink, .5f));
        for (int i = 0; i < 6; i++)
            canvas.Fill(Rect.Around(screw + new Vector2(4 * i - 10, 0), new Vector2(2.6f, 11)), Palette.Wood);
    }

    private void DrawWood(Canvas canvas, float radius, float width, Colour wood)
    {
        Colour Lit(float angle) => wood.Mix(Colour.Black, .24f - .24f * MathF.Sin(angle + .9f));
        for (int i = 0; i < WoodPieces; i++)
        {
            // The pieces overlap a little, or the cloth would shine through their joints.
            float from = MathF.Tau * i / WoodPieces, to = MathF.Tau * (i + 1.02f) / WoodPieces;
            canvas.Arc(Bounds.Centre, radius, from, to, width, Lit(from), endColour: Lit(to));
        }
    }
}
