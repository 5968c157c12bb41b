namespace Vexils.Game.Ui.Journal;

/// <summary>One tab of the journal with all that belongs to it.</summary>
public abstract class JournalPage : Widget
{
    protected const float ListWidth = 640;

    protected JournalPage() => (Width, Height) = (Length.Fill, Length.Fill);

    /// <summary>Told when another page has more to say about something.</summary>
    public Action<JournalStates, object>? Leads { get; set; }

    /// <summary>Known before the page has read anything else.</summary>
    public abstract bool HasEntries { get; }

    protected static Player Player => GameController.Instance.player!;

    /// <summary>Reads the world anew. It comes only while the page is shown.</summary>
    public abstract void Refresh();

    /// <summary>Opens the entry that stands for this, if it has one.</summary>
    public virtual void Choose(object subject) { }

    /// <summary>The list at the left, as high as the screen allows.</summary>
    protected static T AtLeft<T>(T panel) where T : Panel
    {
        (panel.Width, panel.Height) = (ListWidth, Length.Fill);
        panel.Margin = (Sizes.BesideTabs, Sizes.AbovePanels, 0, Sizes.BelowPanels);
        return panel;
    }

    /// <summary>All that is left beside the list.</summary>
    protected static T AtRight<T>(T panel) where T : Panel
    {
        (panel.Width, panel.Height) = (Length.Fill, Length.Fill);
        panel.Margin =
            (Sizes.BesideTabs + ListWidth + Sizes.Gap, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels);
        return panel;
    }
}
