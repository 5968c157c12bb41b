namespace Vexils.World.Stories;

/// <summary>
/// A step of the career in the pirate clan: points open a job, and the job, or money, brings the next share. Every
/// chapter waits from the first landing on, and only one has its turn. Answers take the player out of it; what else is
/// in it then goes too. Nobody is stuck in a job: the share stays for sale until it is done.
/// </summary>
/// <param name="rank">The pirate rank to which the chapter leads.</param>
/// <param name="price">What the rank costs without a job.</param>
public abstract partial class CareerChapter(string name, int rank, int price = 0) : GameScenario(name)
{
    private const string StepText = "FormRuins.PB.Career.Step", LastStepText = "FormRuins.PB.Career.LastStep";

    /// <summary>What the next page adds, once there is a new share.</summary>
    private string step = "";

    protected int GroupNew;
    protected Planet? PlanetNew;
    protected Star? StarNew;

    /// <summary>1 once there were points enough for the job.</summary>
    protected int points_reached;
    protected int quest_taken;

    /// <summary>1 once the share was given, 2 from the next day on.</summary>
    protected int reward_received;

    /// <summary>
    /// One step a day: the chapter before must be over at the bases, too. A government may still have to thank the
    /// player in it, which can take for ever.
    /// </summary>
    protected bool IsItsTurn => Player.owner == OwnerType.PirateClan
        && GetShipPirateRank(Player) == (PirateRankType)(rank - 1)
        && Service.GetScenario($"PC_part{rank - 1}") is null or CareerChapter { reward_received: 2 };

    /// <summary>What the news say once there is a job.</summary>
    protected abstract string Summons { get; }

    /// <summary>The talk in which the job is given, or none on a day on which there is none to give.</summary>
    protected virtual string? JobTalk => "DialogPB3";

    protected virtual bool IsJobDone => false;

    /// <summary>Whether the briefing would still make sense.</summary>
    protected virtual bool CanBeReminded => true;

    protected virtual string ReminderTalk => "DialogPB3";

    protected virtual string PurchaseTalk => "DialogPB6";

    /// <summary>With the share the player is out, unless somebody else still has to thank him.</summary>
    protected virtual bool IsOver => GetShipPirateRank(Player) >= (PirateRankType)rank;

    /// <summary>Whoever has the points for the share after it, too, pays a hundredth.</summary>
    private bool IsCheap => ShipPirateRankPoints(Player) >= RankConfig.Instance.mPirateRank[rank];

    private int Fee => IsCheap ? price / 100 : price;

    protected bool CanPay => ShipMoney(Player) >= Fee;

    public override bool ReadyToRun() => GetShipPirateRank(Player) < (PirateRankType)rank;

    public sealed override void DialogBegin()
    {
        if (ScriptGetSS(Player) is null)
            return;

        if (GetShipPlanet(Player) is { } planet)
            OfferOnPlanet(planet);
        else if (IsItsTurn && GetShipRuins(Player) is { shipType: TShipType.PirateBase })
            OfferAtBase();
    }

    public sealed override void NextTurn()
    {
        if (IsOver || ScriptGetSS(Player) is null)
        {
            LetAllGo();
            return;
        }

        if (reward_received == 1)
            reward_received = 2;
        if (points_reached == 0 && IsItsTurn && ShipPirateRankPoints(Player) >= ShipNextPirateRankPoints(Player))
        {
            points_reached = 1;
            Ether(Summons);
        }

        NextDay();
    }

    /// <summary>The chapter's day, while the player is in it.</summary>
    protected virtual void NextDay() { }

    /// <summary>The chapter's answers in a government's hall; it has to ask whether it is its turn.</summary>
    protected virtual void OfferOnPlanet(Planet planet) { }

    /// <summary>The chapter's answers at a pirate base; three fit in there.</summary>
    protected virtual void OfferAtBase()
    {
        if (points_reached == 0)
        {
            Offer("DialogPB1", "FormRuins_PB_Career_Points");
            Offer("DialogPB2", "FormRuins_PB_Career_Stars");
        }
        else if (quest_taken == 0)
        {
            if (JobTalk is { } talk)
                Offer(talk, "FormRuins_PB_Career_Job");
        }
        else if (IsJobDone)
        {
            Offer("DialogPB4", "FormRuins_PB_Career_Done");
            return;
        }
        else if (CanBeReminded)
        {
            Offer(ReminderTalk, "FormRuins_PB_Career_Again");
        }

        Offer(PurchaseTalk, "FormRuins_PB_Career_Buy");
    }

    protected void Offer(string talk, string answer) =>
        AddDialogInject(talk, "", answer, priority: 1, replace: false);

    /// <summary>With which page a talk begins after which the next government speaks first.</summary>
    protected static void Begin(int message)
    {
        GotoGov(2);
        DChange(message);
    }

    /// <summary>
    /// The briefing goes to the news whenever the player has asked for it, and the journal leads to the place.
    /// </summary>
    protected void TakeJob(string briefing, SuperClass? place)
    {
        quest_taken = 1;
        GotoGov(0);
        Ether(briefing, place, isAnew: true);
    }

    /// <summary>How many points the next rank takes, how many there are, and what brings them.</summary>
    protected string Points(int text) => Text(text, ShipNextPirateRankPoints(Player), ShipPirateRankPoints(Player),
        new Plain(CT("FormRuins.PB.RankPoints.RankPoints")));

    /// <summary>Whether the klings hold more of the nearest twenty charted stars than the clan does.</summary>
    protected static bool KlingsHoldMore()
    {
        var near = ShipStar(Player).starDist.Skip(1).Select(near => near.star)
            .Where(star => SectorVisible(StarToCon(star))).Take(20).CountBy(StarOwner).ToDictionary();
        return near.GetValueOrDefault(StarOwners.Klings) > near.GetValueOrDefault(StarOwners.Pirates);
    }

    protected string Price(int text) => $"{Text(text, Player.Name, Fee)}\n\n"
        + CT(IsCheap ? "FormRuins.PB.Career.Cheap"
            : quest_taken != 0 ? "FormRuins.PB.Career.WayOut" : "FormRuins.PB.Career.NoPresent");

    protected void BuyRank(int leadsTo)
    {
        RaiseRank();
        AddMoney(Player, -Fee);
        Sound("Sound.Buy");
        ShipOut(Player);
        DChange(leadsTo);
    }

    protected void RaiseRank()
    {
        while (GetShipPirateRank(Player) < (PirateRankType)rank)
            RaisePirateRank(Player);
        if (PlanetPirateClan() is { } capital)
            Player.ChangePlanetRelation(capital, RelationChange.RelationsToMax, Relation.Good);
        step = TellStep();
    }

    protected override void Say(string text, params int[] offers)
    {
        base.Say(text + step, offers);
        step = "";
    }

    /// <summary>Which share this is, and what the next one takes.</summary>
    private string TellStep() => Service.GetScenario($"PC_part{rank + 1}") is not CareerChapter next
        ? ""
        : "\n\n" + Format(CT(next.Fee > 0 ? StepText : LastStepText), "<Rank>", Player.PirateRankName,
            "<Next>", RankConfig.Instance.GetPirateRankName(Player.pirateRank + 1),
            "<Points>", ShipNextPirateRankPoints(Player), "<Money>", next.Fee);
}
