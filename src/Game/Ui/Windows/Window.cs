namespace Vexils.Game.Ui.Windows;

/// <summary>A banner in the middle of the dimmed game, which takes all input until it is closed.</summary>
public abstract class Window : Plate
{
    protected Window(MyPrefabType kind) : base(Palette.Dusk.Fade(.6f))
    {
        (Kind, Name, Width, Height, IsSolid, IsModal) = (kind, $"{kind}", Length.Fill, Length.Fill, true, true);
        Add(Panel);
        Dim(0);
        this.Animate("dusk", 0, 1, Pace.Fade, Dim);
    }

    public MyPrefabType Kind { get; }

    /// <summary>Runs after <see cref="Close"/>; not when everything is closed at once.</summary>
    public Action? onCloseCallback { get; set; }

    /// <summary>Escape takes it where no answer has that key of its own.</summary>
    protected Button? WayOn { get; set; }

    protected Panel Panel { get; } = new()
    {
        Width = Sizes.WindowWidth, Anchor = Anchor.Centre, Padding = Sizes.Margin, Gap = Sizes.Gap,
    };

    public void Close()
    {
        if (IsModal)
            UIManager.Instance.CloseWindow(Kind);
    }

    /// <summary>It stays solid to the end, so that the second click of a hasty pair is no order in space.</summary>
    internal void FadeAway()
    {
        IsModal = false;
        this.Animate("dusk", 1, 0, Pace.PanelRollsUp, Dim);
        Panel.RollUp(Destroy);
    }

    protected override bool OnKey(Key key)
    {
        if (key != Key.Escape || !IsModal || WayOn is null)
            return false;
        WayOn.Press();
        return true;
    }

    protected IconButton CloseButton() => new(Icon.Close)
    {
        Shortcut = Key.Escape, Click = Close, Hint = $"{"UI_Window_Close".Translate()}  ·  {KeyCap.NameOf(Key.Escape)}",
    };

    /// <summary>A button that closes the window first and then acts, so that the action may open another.</summary>
    protected PennantButton Answer(string text, PennantKind kind, Key key, Action? chosen) => new(text, null, kind)
    {
        Width = Length.Fill, Shortcut = key,
        Click = () =>
        {
            Close();
            chosen?.Invoke();
        },
    };

    private void Dim(float share) => Paint = Palette.Dusk.Fade(.6f * share);
}
