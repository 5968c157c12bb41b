using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;
using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Talks;

/// <summary>
/// Two ships talk across a piece of sky: whoever is at the other end in a hoop, what they say, and what the player may
/// answer. Leaving it is allowed; whoever has asked something then hears a no.
/// </summary>
public sealed partial class SpaceTalk : GameScreen
{
    private readonly CharacterDialog talk;
    private readonly Player player = Player;
    private readonly Manners? manners;
    private readonly PartnerChoice? partners;
    private TalkPage? page;

    public SpaceTalk(CharacterDialog talk) : base(ScreenType.SPACE_CHAT)
    {
        this.talk = talk;
        Add(new TalkThreads(OtherShip is null ? null : Rod));
        Add(Hoop(out manners));
        if (talk.propTalkType == TalkType.OrderToAllPartners || (!talk.computerTalk && IsPartner))
            partners = new PartnerChoice(player, OtherShip);
        Add(BelowHoop());
    }

    private Character? OtherShip => talk.shipTalk;

    private bool IsPartner => OtherShip?.masterPartner == player;

    private Colour Rod => OtherShip switch
    {
        null => Palette.Gold,
        var ship when ship.relations.ToActorType(player) == RelationType.War => Palette.Hostile,
        var ship => Allegiance.OfShip(ship) is { } flag ? Palette.Of(flag) : Palette.Neutral,
    };

    /// <summary>Whether it goes on when the player calls somebody from a screen that lies over it.</summary>
    public bool Outlasts(CharacterDialog other) => talk.IsRequest || OtherShip == other.shipTalk;

    /// <summary>Leaving is an answer too, and nobody can mean one before the question can be read.</summary>
    public override bool MayLeave => page is not null && !Children.OfType<FirstMoment>().Any();

    public override bool StepOut() => !MayLeave;

    protected internal override Stage CreateStage()
    {
        var stage = new TalkStage(Pictures.SkyOf(player.CurrentStar));
        stage.Show(Pictures.HullOf(player), OtherShip is null ? null : Pictures.HullOf(OtherShip),
            OtherShip is null ? null : Pictures.FlagOf(OtherShip));
        return stage;
    }

    protected override void Refresh()
    {
        if (page is not null)
        {
            page.RefreshSoon();
            return;
        }

        Add(page = new TalkPage(talk, Head, Rod)
        {
            Finished = () => GameScreens.Instance.Close(this),
            Spoken = () => manners?.TurnToCaptain(),
            Footnote = talk.IsRequest ? "UI_Talk_LeavingIsNo".Translate() : null,
        });
        if (talk.computerTalk)
            Add(new FirstMoment());
        if (OtherShip is { } speaker)
            SoundManager.Greet(speaker);
        EventManager.FireEvent(new DialogOpenedEvent(talk));
    }

    protected override bool OnKey(Key key) => key switch
    {
        Key.Tab or Key.Right => partners?.Step(1) == true,
        Key.Left => partners?.Step(-1) == true,
        _ => false,
    };

    /// <summary>The answer may bring the next question, which needs a screen that is quite gone.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Frame.Once(() =>
        {
            if (GameController.Instance.player != player)
                return;
            talk.SendCallback();
            EventManager.FireEvent(new DialogClosedEvent(talk));
        });
    }
}
