using Vexils.Game.Space.Hand;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>An order that is taken closes the panel; one that is refused leaves it open.</summary>
public sealed class OrderButton : PennantButton
{
    public OrderButton(string key, Icon icon, Func<bool> give, PennantKind kind = PennantKind.Plain)
        : base(key.Translate(), icon, kind)
    {
        (Width, Height) = (Length.Fill, Sizes.SmallButtonHeight);
        Click = () =>
        {
            if (give())
                SpaceSelection.HideSelection();
        };
    }

    /// <summary>Makes it dark, and is told under the pointer and after a click.</summary>
    public string? Obstacle
    {
        get;
        set => (field, Hint, IsEnabled) = (value, value, value is null);
    }

    protected override bool OnClick(Vector2 point)
    {
        if (Obstacle is { } reason)
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
        return base.OnClick(point);
    }
}
