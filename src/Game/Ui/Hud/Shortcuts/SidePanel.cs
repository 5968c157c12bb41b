namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>A panel at the right edge, with the pennant that opens it. While it is empty neither is shown.</summary>
public abstract class SidePanel : Panel
{
    private readonly string titleKey;
    private readonly Label title = new TitleLabel(size: TitleSize.Small) { Margin = (6, 4, 6, 10) };
    private readonly Label note = new Paragraph(size: TextSize.Label) { Margin = (6, 4, 6, 0) };
    private bool isStale = true;

    protected SidePanel(Player player, string titleKey)
    {
        (Player, this.titleKey) = (player, titleKey);
        (Width, Padding, Gap, IsActive) = (348, (10, 14, 10, 26), 6, false);
        Add(title, Rows, note);
    }

    /// <summary>Something in it was switched, so that it can get out of the way.</summary>
    public event Action? Used;

    public EdgePennant Pennant { get; } = new() { IsActive = false };

    protected Player Player { get; }

    protected Column Rows { get; } = new() { Width = Length.Fill, Gap = 6 };

    protected abstract bool IsEmpty { get; }

    /// <summary>It reads the world again in the next frame in which the day thread doesn't own it.</summary>
    public void UpdatePanel() => isStale = true;

    public void CatchUp()
    {
        if (!isStale)
            return;
        isStale = false;
        title.Text = titleKey.Translate();
        Pennant.Caption = Novelty.Is(titleKey) ? title.Text : "";
        Pennant.Hint = Pennant.IsOpen || Pennant.Caption != "" ? null : title.Text;
        Read();
        Pennant.IsActive = Pennant.IsOpen || !IsEmpty;
    }

    public void Open()
    {
        Pennant.IsOpen = true;
        Novelty.End(titleKey);
        Forget();
        UpdatePanel();
        Unroll();
    }

    public void Close()
    {
        Pennant.IsOpen = false;
        UpdatePanel();
        RollUp();
    }

    /// <summary>Fills the rows and dresses the pennant.</summary>
    protected abstract void Read();

    /// <summary>Drops what was only looked at the last time it was open.</summary>
    protected virtual void Forget() { }

    protected void Say(string text, Colour? colour = null) =>
        (note.IsActive, note.Text, note.Colour) = (text != "", text, colour ?? Palette.Dim);

    protected void ReportUse() => Used?.Invoke();
}
