namespace Vexils.Game.Ui.Items;

/// <summary>
/// A button for something that the player can have done. It shows the price that will be paid; what can't be done stays
/// in its place, dark, tells why under the pointer, and says it aloud when it is clicked.
/// </summary>
public sealed class DeedButton : PennantButton
{
    private readonly Deed deed;
    private readonly PriceView price;

    /// <param name="click">Unless given, the deed is done. A screen that has to ask first gives this.</param>
    public DeedButton(string text, Icon icon, Deed deed, Action? click = null, PennantKind kind = PennantKind.Plain)
        : base(text, icon, kind)
    {
        (this.deed, Width) = (deed, Length.Fill);
        price = new PriceView { Price = deed.Price, IsActive = deed.Price != default };
        (Face.End, Face.ShowsKey) = (price, !price.IsActive);
        if (kind == PennantKind.Gold)
            Shortcut = Key.Enter;
        Click = click ?? (() => Orders.Do(deed));
    }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    protected override void Update()
    {
        Hint = Orders.WhyNot(deed);
        IsEnabled = Hint == null;
        (price.IsOnLight, price.IsFaint) = (IsEnabled && Face.Kind == PennantKind.Gold, !IsEnabled);
    }

    protected override bool OnClick(Vector2 point)
    {
        if (Hint is { } reason)
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
        return base.OnClick(point);
    }
}
