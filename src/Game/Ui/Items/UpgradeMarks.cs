namespace Vexils.Game.Ui.Items;

/// <summary>Small diamonds, gold for each upgrade that a thing has had.</summary>
public sealed class UpgradeMarks : Widget
{
    private const float Step = 17;

    private static int Most => ResearchConfig.Instance.maxUpgradeLevel;

    public UpgradeMarks() => (Width, Height, Anchor) = (Most * Step, 20, Anchor.Left);

    public int Count { get; set; }
    public bool IsOnLight { get; set; }

    protected override void Draw(Canvas canvas)
    {
        var colour = IsOnLight ? Palette.NoteOnLight : Palette.Gold;
        for (int i = 0; i < Most; i++)
            canvas.Diamond(canvas.Snap(Bounds.At(Anchor.Left) + new Vector2((i + .5f) * Step, 0)), 5.5f,
                new Paint(i < Count ? colour : Colour.Clear) { Border = colour.Fade(i < Count ? 1 : .55f) });
    }
}
