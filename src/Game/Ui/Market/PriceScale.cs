namespace Vexils.Game.Ui.Market;

/// <summary>A price against the usual one: stitches to the left for cheap, to the right for dear.</summary>
public sealed class PriceScale : Widget
{
    private const int Stitches = 9;
    private const float StitchesForOne = 16, Step = 7;

    public PriceScale() => (Width, Height) = (2 * Stitches * Step + 10, 16);

    /// <summary>0.25 is a quarter above the usual.</summary>
    public float Difference { get; set; }

    public bool IsOnLight { get; set; }

    protected override void Draw(Canvas canvas)
    {
        var (thread, lit) = IsOnLight ? (Palette.NoteOnLight.Fade(.6f), Palette.NoteOnLight)
            : (Palette.Faint, Palette.Straw);
        var middle = canvas.Snap(Bounds.Centre);
        canvas.Fill(canvas.Snap(Rect.Around(middle, new Vector2(2, 16))), thread);
        int count = (int)MathF.Round(Difference * StitchesForOne);
        for (int i = 1; i <= Stitches; i++)
        {
            Stitch(i, isLit: i <= count);
            Stitch(-i, isLit: -i >= count);
        }

        void Stitch(int place, bool isLit) => canvas.Fill(
            canvas.Snap(Rect.Around(middle + new Vector2(place * Step, 0), new Vector2(5, 6))),
            isLit ? lit : thread.Fade(.25f));
    }
}
