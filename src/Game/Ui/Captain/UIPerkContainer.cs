namespace Vexils.Game.Ui.Captain;

/// <summary>One thing that acts on the captain, with the colour of its mood at the edge.</summary>
public sealed class UIPerkContainer : Row
{
    private readonly Colour edge;

    public UIPerkContainer(Condition condition)
    {
        (edge, Width, Padding, Gap) = (condition.Colour, Length.Fill, (18, 10, 14, 12), 14);
        string[] lines = Markup.Strip(condition.Text).Split('\n', 2);
        Add(new IconView(condition.Icon, 26, edge) { Anchor = Anchor.TopLeft, Y = 2 }, new Column
        {
            Width = Length.Fill,
            Items =
            [
                new StrongLabel(lines[0]) { Width = Length.Fill, Wraps = true },
                .. lines.Skip(1).Select(text => new Paragraph(text, TextSize.Note, Palette.Dim)),
            ],
        });
    }

    protected override void Draw(Canvas canvas)
    {
        canvas.Fill(Bounds, Palette.Ink.Fade(.55f));
        canvas.Fill(Bounds with { Width = 3 }, edge);
    }
}
