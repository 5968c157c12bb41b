namespace Vexils.Game.Ui.Items;

/// <summary>
/// A banner with a list: its title, what is counted beside it, and what the values at the rows' free ends mean.
/// </summary>
public class ListPanel : Panel
{
    /// <summary>Rows reach nearer to the edge than titles.</summary>
    private const float Inset = 12;

    private readonly Label note = new NoteLabel { Anchor = Anchor.Left };

    /// <param name="values">A price, what things sell for.</param>
    public ListPanel(string title, string values = "")
    {
        Padding = (14, Sizes.PanelPadding, 14, 20);
        Add(new Row
        {
            Width = Length.Fill, Gap = 12, Margin = (Inset, 0, 34, 0),
            Items =
            [
                new TitleLabel(title, TitleSize.Panel), note, new Spacer(),
                new NoteLabel(values) { Anchor = Anchor.Left },
            ],
        }, new Rule { Margin = (Inset, 2) });
    }

    public string Note
    {
        set => note.Text = value;
    }
}
