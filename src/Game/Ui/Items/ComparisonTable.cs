namespace Vexils.Game.Ui.Items;

/// <summary>
/// Old against new, one row for each figure: the old value, a row of stitches that both share, and the new value.
/// </summary>
public sealed class ComparisonTable : Column
{
    private const float NewWidth = 76, RowHeight = 30;

    private readonly Label oldName = new NoteLabel { Align = Anchor.Right };
    private readonly Label newName = new StrongLabel(size: TextSize.Note, colour: Palette.Gold)
    {
        Align = Anchor.Right,
    };
    private readonly Rule rule = new();
    private readonly Row columns = new() { Width = Length.Fill, Gap = 48 };

    public ComparisonTable()
    {
        (Width, Gap) = (Length.Fill, 4);
        oldName.Width = newName.Width = Length.Fill;
        Heads = new Row { Width = Length.Fill, Items = [oldName, newName] };
        Add(Heads, rule, columns);
    }

    /// <summary>Where the names of both stand; the thread from a list ends here.</summary>
    public Row Heads { get; }

    /// <summary>In a wide panel the rows stand in two columns.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>What the rows may take together; many stand closer.</summary>
    public float MostHeight { get; set; } = float.MaxValue;

    /// <param name="old">Without names there are no heads.</param>
    public void Show(IEnumerable<ComparedFact> facts, string old = "", string now = "")
    {
        (oldName.Text, newName.Text) = (old, now);
        Heads.IsActive = rule.IsActive = now != "";
        float width = (Bounds.Width - (Columns - 1) * columns.Gap) / Columns;
        var rows = facts.Select(fact => new ComparedRow(fact, width)).ToList();
        int inColumn = Math.Max(1, (rows.Count + Columns - 1) / Columns);
        rows.ForEach(row => row.Height = MathF.Min(RowHeight, MostHeight / inColumn));
        columns.Replace(rows.Chunk(inColumn)
            .Select(part => new Column { Width = Length.Fill, Items = part }));
    }

    protected override void Update()
    {
        if (Bounds.Width > 0)
            oldName.MaxWidth = OldWidth(Bounds.Width);
    }

    private static float OldWidth(float width) => MathF.Min(196, width * .42f);

    private static Colour ColourOf(bool? isBetter) =>
        isBetter switch { true => Palette.Friendly, false => Palette.Hostile, _ => Palette.Bone };

    private sealed class ComparedRow : Row
    {
        private readonly Row old;

        /// <param name="width">What it will most likely have, so that no name is cut off in the first frame.</param>
        public ComparedRow(ComparedFact fact, float width)
        {
            (Width, Gap) = (Length.Fill, 16);
            var colour = ColourOf(fact.IsBetter);
            old = new Row
            {
                Anchor = Anchor.Left, Gap = 8, Width = OldWidth(width > 0 ? width : ItemPanel.UsualWidth),
                Items =
                [
                    new PlainLabel(fact.Name, colour: Palette.Dim) { Width = Length.Fill },
                    new PlainLabel(FactTexts.WithBonus(fact.Old, fact.OldBonus)),
                ],
            };
            Widget middle = fact.NewShare > 0 || fact.OldShare > 0
                ? new Meter
                {
                    Value = fact.OldShare, After = fact.NewShare, Height = 9, Colour = Palette.Neutral,
                    ChangeColour = fact.IsBetter is null ? Palette.Neutral : colour,
                }
                : new Spacer();
            Add(old, middle, new StrongLabel(FactTexts.WithBonus(fact.New, fact.NewBonus), colour: colour)
            {
                MinWidth = NewWidth, Align = Anchor.Right, Anchor = Anchor.Left,
            });
        }

        protected override void Update()
        {
            // A row that was added in this very frame has no bounds yet.
            if (Bounds.Width > 0)
                old.Width = OldWidth(Bounds.Width);
        }
    }
}
