namespace Vexils.Game.Ui.Journal;

/// <summary>A banner for a list, with what is counted at its far end.</summary>
public sealed class JournalList : Panel
{
    private readonly Label note = new NoteLabel { Anchor = Anchor.Left };

    public JournalList(string titleKey)
    {
        Padding = (14, Sizes.PanelPadding, 14, 22);
        Add(new Row
        {
            Width = Length.Fill, Margin = (14, 0), Gap = 12,
            Items = [new TitleLabel(titleKey.Translate(), TitleSize.Panel), new Spacer(), note],
        }, new Rule { Margin = (14, 4) });
    }

    public string Note
    {
        set => note.Text = value;
    }
}
