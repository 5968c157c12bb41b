using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Hud;
using Vexils.Game.Ui.Talks;
using static Vexils.World.Localization.LocalizationManager;

namespace Vexils.Game.Ui.Port;

/// <summary>
/// A port's hall, and beside it who speaks there and what they say. The bottom bar offers the take-off.
/// </summary>
public sealed class PortScreen : Menu
{
    private const float PanelWidth = 760;

    private readonly IHasSpaceport port;
    private readonly Manners? manners;
    private readonly Player player;
    private TalkPage? page;
    private DialogContext? talk;

    public PortScreen(IHasSpaceport port, Player player)
    {
        (this.port, this.player) = (port, player);
        manners = (Pictures.StageOf(port, parent: this) as AudienceStage)?.Manners;
        Add(new Shade(Anchor.Top, 150), new Shade(Anchor.Bottom, 170));
        if (PortDialog.Of(port) is { } welcome)
            Open(welcome);
        else
            Add(Solitude());
    }

    /// <summary>Back to what the house offers. False if that is shown already.</summary>
    public bool StepOut() => page?.StepOut() == true;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (talk == null)
            return;
        talk.OnClose();
        EventManager.FireEvent(new DialogClosedEvent(talk));
    }

    private Colour Rod => Allegiance.OfPort(port) is { } flag ? Palette.Of(flag) : Palette.Neutral;

    /// <summary>A talk that has come to its end begins anew, for the player is still here.</summary>
    private void Open(DialogContext next)
    {
        talk = next;
        page?.Destroy();
        page = new TalkPage(talk, () => Head(talk), Rod)
        {
            Finished = OpenAgain, Spoken = () => manners?.TurnToCaptain(),
        };
        Add(page);
        EventManager.FireEvent(new DialogOpenedEvent(talk));
    }

    /// <summary>Whoever has run away is not received again while the curtain falls.</summary>
    private void OpenAgain()
    {
        if (UIManager.Instance.TransitionPanel.IsActive)
            page?.RefreshSoon();
        else
            Open(PortDialog.Of(port)!);
    }

    private TalkHead Head(DialogContext talk) => talk is StationDialogContext house
        ? TalkHead.Of((SpaceBase)port, house.Standing) : TalkHead.Of(port, player);

    /// <summary>Where nobody receives the player, or nobody who could be talked to.</summary>
    private Panel Solitude()
    {
        var panel = new Panel
        {
            Width = PanelWidth, Anchor = Anchor.TopRight, Margin = (Sizes.Margin, Sizes.AbovePanels),
            Padding = (28, 24, 28, 32), Gap = 14, Rod = Rod,
            Items = [TalkHead.Of(port, player), new Rule(), new Paragraph(PortGreeting.Of(port), TextSize.Speech)],
        };
        if (port is Planet { owner: OwnerType.None } planet)
            panel.Add(new TalkFacts(
            [
                new TalkFact("UI_Port_Landscape", GetPlanetStyleName(planet).Trim()),
                new TalkFact("UI_Target_Surface", Numbers.Grouped(planet.propPlanetSpace)),
            ]));
        return panel;
    }
}
