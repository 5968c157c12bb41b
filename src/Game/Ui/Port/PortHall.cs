using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Ui.Port;

/// <summary>A port's hall with its speaker, and room at the right for what is said there.</summary>
public abstract class PortHall : Menu
{
    private const float PanelWidth = 760;

    protected readonly IHasSpaceport port;
    protected readonly Player player;

    private readonly Manners? manners;
    private TalkPage? page;
    private DialogContext? talk;

    protected PortHall(IHasSpaceport port, Player player)
    {
        (this.port, this.player) = (port, player);
        manners = (Pictures.StageOf(port, parent: this) as AudienceStage)?.Manners;
        Add(new Shade(Anchor.Top, 150), new Shade(Anchor.Bottom, 170));
        EventManager.AddListener<DeedDoneEvent>(OnDeedDone);
    }

    /// <summary>Back to what the house offers. False if that is shown already.</summary>
    public bool StepOut() => page?.StepOut() == true;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventManager.RemoveListener<DeedDoneEvent>(OnDeedDone);
        if (talk is null)
            return;
        talk.OnClose();
        EventManager.FireEvent(new DialogClosedEvent(talk));
    }

    /// <param name="asksOnce">What the player has said is not offered again.</param>
    protected void Open(DialogContext next, bool asksOnce = false)
    {
        talk = next;
        ClosePage();
        page = new TalkPage(talk, () => Head(talk), Rod)
        {
            Finished = OnFinished, Spoken = () => manners?.TurnToCaptain(), AsksOnce = asksOnce,
        };
        Add(page);
        EventManager.FireEvent(new DialogOpenedEvent(talk));
    }

    /// <summary>The talk has come to its end, and the player is still here.</summary>
    protected abstract void OnFinished();

    protected void RefreshSoon() => page?.RefreshSoon();

    protected void ClosePage()
    {
        page?.Destroy();
        page = null;
    }

    /// <summary>Whose port it is, and below that whatever else there is to see before a talk.</summary>
    protected Panel Welcome(params Widget[] below) => new()
    {
        Width = PanelWidth, Anchor = Anchor.TopRight, Margin = (Sizes.Margin, Sizes.AbovePanels),
        Padding = (28, 24, 28, 32), Gap = 14, Rod = Rod,
        Items = [TalkHead.Of(port, player), new Rule(), .. below],
    };

    /// <summary>Whoever has sold something on the market can afford more here.</summary>
    private void OnDeedDone(DeedDoneEvent done) => RefreshSoon();

    private Colour Rod => Allegiance.OfPort(port) is { } flag ? Palette.Of(flag) : Palette.Neutral;

    private TalkHead Head(DialogContext talk) => talk is StationDialogContext house
        ? TalkHead.Of((SpaceBase)port, house.Standing) : TalkHead.Of(port, player);
}
