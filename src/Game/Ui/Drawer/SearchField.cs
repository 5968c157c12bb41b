namespace Vexils.Game.Ui.Drawer;

/// <summary>Ready to be written in when it appears.</summary>
public sealed class SearchField : TextField
{
    private bool isNew = true;

    public SearchField() : base(Fonts.Plain(TextSize.Value)) => (Placeholder, Height) = ("Search", 50);

    /// <summary>Enter was pressed; one can go on writing.</summary>
    public Action? Entered { get; set; }

    protected override void Update()
    {
        if (isNew)
            Root?.Select(this);
        isNew = false;
    }

    protected override bool OnFocusedKey(Key key)
    {
        if (key != Key.Enter || Entered is null)
            return base.OnFocusedKey(key);
        Entered();
        return true;
    }
}
