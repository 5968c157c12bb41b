namespace Vexils.Game.Ui.Journal;

/// <summary>How a quest stands, until when, for how much, and for whom.</summary>
public sealed class QuestFacts : Row
{
    public QuestFacts() => (Width, Height, Padding, Gap) = (Length.Fill, 78, (22, 0, 12, 0), 12);

    public void Show(params IEnumerable<(Icon Icon, Colour Colour, string Name, string Value)> facts) =>
        Replace(facts.Select(fact => new Row
        {
            Width = Length.Fill, Anchor = Anchor.Left, Gap = 14,
            Items =
            [
                new IconView(fact.Icon, 26, fact.Colour) { Anchor = Anchor.Left },
                new Column
                {
                    Width = Length.Fill, Anchor = Anchor.Left,
                    Items =
                    [
                        new NoteLabel(fact.Name, TextSize.Label) { Width = Length.Fill },
                        new StrongLabel(fact.Value, TextSize.Value) { Width = Length.Fill },
                    ],
                },
            ],
        }));

    protected override void Draw(Canvas canvas)
    {
        canvas.Fill(Bounds, Palette.Ink.Fade(.6f));
        canvas.Fill(Bounds with { Width = 3 }, Palette.Gold);
    }
}
