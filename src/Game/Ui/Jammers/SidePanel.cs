namespace Vexils.Game.Ui.Jammers;

/// <summary>A panel at one side of the jammer, with its title, a note beside it, and a seam below both.</summary>
public abstract class SidePanel : Panel
{
    private readonly Label title = new TitleLabel(size: TitleSize.Panel) { Width = Length.Fill };
    private readonly Label note = new NoteLabel { Anchor = Anchor.Left };

    protected SidePanel(string title, bool isAtRight = false)
    {
        (Width, Title, IsActive) = (400, title, false);
        Anchor = isAtRight ? Anchor.TopRight : Anchor.TopLeft;
        Margin = isAtRight ? (0, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels)
            : (Sizes.BesideTabs, Sizes.AbovePanels, 0, Sizes.BelowPanels);
        Head = new Row { Width = Length.Fill, Items = [this.title, note] };
        Add(Head, new Rule { Margin = (0, 2) });
    }

    protected Row Head { get; }

    protected string Title
    {
        set => title.Text = value;
    }

    protected string Note
    {
        set => note.Text = value;
    }

    public abstract void Refresh();
}
