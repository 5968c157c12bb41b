namespace Vexils.Game.Ui.Items;

/// <summary>
/// A button for something that the player can have done. It shows the price that will be paid; what can't be done stays
/// in its place, dark, tells why under the pointer, and says it aloud when it is clicked.
/// </summary>
public sealed class DeedButton : PennantButton
{
    /// <summary>Seconds in which a second press is taken for a slip.</summary>
    private const float Haste = .4f;

    private readonly Func<Deed> deed;
    private readonly PriceView price = new();
    private double pressedAt = -Haste;

    /// <param name="deed">Asked again and again, since prices and reasons change.</param>
    /// <param name="click">Unless given, the deed is done. A screen that has to ask first gives this.</param>
    public DeedButton(string text, Icon? icon, Func<Deed> deed, Action? click = null,
        PennantKind kind = PennantKind.Plain) : base(text, icon, kind)
    {
        (this.deed, Width, Face.End) = (deed, Length.Fill, price);
        if (kind == PennantKind.Gold)
            Shortcut = Key.Enter;
        Click = () => DoOnce(click ?? (() => Orders.Do(deed())));
    }

    protected override void Update()
    {
        // During a day the world is not asked; the button keeps what it knows.
        if (GameTimeController.Instance.IsDayRunning)
            return;
        var now = deed();
        Hint = Orders.WhyNot(now);
        IsEnabled = Hint is null;
        (price.Price, price.IsActive, Face.ShowsKey) = (now.Price, now.Price != default, now.Price == default);
        (price.IsOnLight, price.IsFaint) = (IsEnabled && Face.Kind == PennantKind.Gold, !IsEnabled);
    }

    /// <summary>A hasty second press of its key doesn't pay again.</summary>
    private void DoOnce(Action click)
    {
        bool isHasty = price.Price != default && Clock.UnscaledTime - pressedAt < Haste;
        pressedAt = Clock.UnscaledTime;
        if (!isHasty)
            click();
    }

    /// <summary>Nor does a hasty second click.</summary>
    protected override bool OnDoubleClick(Vector2 point) => price.Price != default;

    protected override bool OnClick(Vector2 point)
    {
        if (Hint is { } reason)
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
        return base.OnClick(point);
    }
}
