namespace Vexils.Game.Ui.Jammers;

/// <summary>
/// The seven sizes of klings in a row. Those that the jammer reaches are lit, and the next one waits.
/// </summary>
public sealed class KlingSizes : Widget
{
    private const float Smallest = 13, Growth = 4.4f;

    public KlingSizes() => (Width, Height) = (Length.Fill, 54);

    public int Reached { get; set; }

    protected override void Draw(Canvas canvas)
    {
        const int count = TechLevelStation.MaxJammerLevel;
        float step = Bounds.Width / count, ground = Bounds.Bottom - 10;
        for (int size = 0; size < count; size++)
        {
            bool isReached = size < Reached;
            float width = Smallest + size * Growth, middle = Bounds.X + step * (size + .5f);
            canvas.DrawIcon(Icon.RavuvuCharge, canvas.Snap(new Vector2(middle, ground - width / 2)), width,
                isReached ? Palette.Cubits : size == Reached ? Palette.Dim : Palette.Faint.Fade(.6f));
            canvas.Fill(new Rect(middle - step / 2 + 2, ground + 5, step - 4, 4),
                isReached ? Palette.Cubits : Palette.Faint.Fade(.35f));
        }
    }
}
