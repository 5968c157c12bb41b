namespace Vexils.Game.Ui.Items;

/// <summary>
/// A button for something that the player can have done. It shows the price that will be paid; what can't be done stays
/// in its place, dark, tells why under the pointer, and says it aloud when it is clicked.
/// </summary>
public sealed class DeedButton : PennantButton
{
    private readonly Func<Deed> deed;
    private readonly PriceView price = new();
    private string? reason;

    /// <param name="deed">Made anew from time to time, since prices and reasons change.</param>
    /// <param name="click">Unless given, the deed is done. A screen that has to ask first gives this.</param>
    public DeedButton(string text, Icon icon, Func<Deed> deed, Action? click = null,
        PennantKind kind = PennantKind.Plain) : base(text, icon, kind)
    {
        this.deed = deed;
        (Width, Face.End) = (Length.Fill, price);
        if (kind == PennantKind.Gold)
            Shortcut = Key.Enter;
        Click = click ?? (() => Orders.Do(deed()));
    }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    protected override void Update()
    {
        // During a day the world is not asked; the button keeps what it knows.
        if (GameTimeController.Instance.IsDayRunning)
            return;
        var now = deed();
        reason = Orders.WhyNot(now);
        (Hint, IsEnabled, price.Price) = (reason, reason == null, now.Price);
        price.IsActive = now.Price != default;
        Face.ShowsKey = !price.IsActive;
        price.IsOnLight = IsEnabled && Face.Kind == PennantKind.Gold;
        price.IsFaint = !IsEnabled;
    }

    protected override bool OnClick(Vector2 point)
    {
        if (reason != null)
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
        return base.OnClick(point);
    }
}
