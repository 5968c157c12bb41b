namespace Vexils.World.Stories;

/// <summary>
/// A chapter whose job the Five Flags would like to end otherwise. On the player's way to it a government asks him to
/// call, and if that planet falls, another one does.
/// </summary>
public abstract class ContestedChapter(string name, int rank, int price) : CareerChapter(name, rank, price)
{
    private const int DaysBarred = 30;

    /// <summary>In percent, from Dirud to Vize: some races would sooner leave it to others.</summary>
    private static readonly int[] RaceWeights = [150, 200, 100, 90, 75];

    /// <summary>Where the player is asked to call.</summary>
    protected Planet? gov_planet;

    /// <summary>1 once the first government has asked.</summary>
    protected int message_from_gov;

    /// <summary>1 once the meeting has moved.</summary>
    protected int alt_message;

    /// <summary>1 once the player has called.</summary>
    protected int gov_talk;

    /// <summary>The day on which klings were barred from the star to which the meeting has moved.</summary>
    protected int block_sys_date;

    /// <summary>Where the job leads, for as long as there is something to talk about.</summary>
    protected abstract Star? Goal { get; }

    protected abstract string Invitation(Planet place);

    protected abstract string NewInvitation(Planet place);

    protected abstract string Cancellation(Planet place);

    protected override void OfferOnPlanet(Planet planet)
    {
        if (IsItsTurn && planet == gov_planet && gov_talk == 0 && Goal is not null)
            Offer("DialogPlanet2", "FormGov_Career_Called");
    }

    protected override void NextDay()
    {
        if (block_sys_date != 0 && block_sys_date + DaysBarred < CurTurn())
            LiftBar();
        if (gov_talk == 0 && Goal is { } goal)
            Invite(goal);
    }

    protected override void OnEnd() => LiftBar();

    protected void EndTalk()
    {
        gov_talk = 1;
        LiftBar();
    }

    /// <summary>It stands in the news until the player has called.</summary>
    private void Invite(Star goal)
    {
        if (gov_planet is null && ShipInNormalSpace(Player))
            ChoosePlace(goal);
        if (gov_planet is not { } place)
            return;

        if (place.owner <= OwnerType.Vize)
        {
            Ether(alt_message == 0 ? Invitation(place) : NewInvitation(place), place);
            return;
        }

        Ether(Cancellation(place), place);
        gov_planet = null;
    }

    private void ChoosePlace(Star goal)
    {
        gov_planet = FindOnWay(goal, RaceWeights);
        if (gov_planet is not null && message_from_gov != 0)
        {
            (alt_message, block_sys_date) = (1, CurTurn());
            NoComeRurerToStar(gov_planet.star, 1);
        }
        else if (gov_planet is not null)
        {
            message_from_gov = 1;
        }
    }

    private void LiftBar()
    {
        if (block_sys_date == 0)
            return;

        block_sys_date = 0;
        NoComeRurerToStar(gov_planet?.star, 0);
    }
}
