namespace Vexils.Game.Ui.Talks;

/// <summary>The facts of an offer, on a patch with a gold edge.</summary>
public sealed class TalkFacts : Plate
{
    private const int MostInOneRow = 4, InTwoRows = 3;

    public TalkFacts(IReadOnlyList<TalkFact> facts) : base(Cloths.Patch with { Border = Colour.Clear })
    {
        (Width, Padding) = (Length.Fill, (20, 12));
        Add(new Grid
        {
            Columns = facts.Count <= MostInOneRow ? facts.Count : InTwoRows, Gap = Sizes.SmallGap,
            Items = facts.Select(fact => new Column
            {
                Width = Length.Fill,
                Items =
                [
                    new NoteLabel(NameOf(fact), TextSize.Label),
                    new StrongLabel(fact.Value, TextSize.Value) { Width = Length.Fill },
                ],
            }),
        });
    }

    private static string NameOf(TalkFact fact) => fact.Yours is { } yours
        ? "UI_Talk_Yours".Localize("<Name>", fact.Key.Translate(), "<Value>", yours) : fact.Key.Translate();

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        canvas.Fill(Bounds with { Width = 3 }, Palette.Gold);
    }
}
