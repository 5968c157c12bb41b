/*
 * Tells the chapter as numbered pages and answers, which the constructor registers along with the
 * talks that open them. A page lists the answers the player can give, and an answer leads to
 * another page, ends the talk or runs a method that hands something out. Pages with a function are
 * put together when shown, so they read Station, station_name, reward_item and the module lists as
 * they are at that time. TakeThanks and TakePresent hand out the equipment, and station_defended,
 * gov_reward and choose_mm decide who gives it and whether it is still due.
 */
namespace Vexils.World.Stories;

/// <summary>
/// From a quarter share to a third. A station bothers the clan, so klings are called there, and its crew is warned by
/// postcard. Whoever holds out with them until the post comes is thanked by a government, and the clan still pays.
/// </summary>
public sealed partial class PC_part3 : ContestedChapter
{
    /// <summary>Each kind of station bothers the clan in a way of its own, on a page of its own.</summary>
    private static readonly Dictionary<TShipType, (int Page, int Text)> Complaints = new()
    {
        [TShipType.WarBase] = (0, 177),
        [TShipType.VexilCenter] = (6, 149),
        [TShipType.ScienceBase] = (7, 150),
        [TShipType.BusinessCenter] = (8, 151),
    };

    // From plain modules to marvels: the player takes three, two or one.
    private ScriptArray? rewards1, rewards2, rewards3;
    private string reward_item = "";

    // 1 once the clan's, or the government's present was given.
    private int choose_mm, gov_reward;

    public PC_part3()
        : base(nameof(PC_part3), rank: 3, price: 16_000)
    {
        State("StateNew");
        State("StateStation");
        Talk("DialogPB3", BeginJob);
        Talk("DialogPB1", message: 1);
        Talk("DialogPB2", () => DChange(KlingsHoldMore() ? 2 : 16));
        Talk("DialogPlanet", TakeThanks);
        Talk("DialogPB4", TakePresent);
        Talk("DialogPlanet2", message: 11);
        Talk("DialogPB6", message: 17);
        AddPages();
        AddAnswers();
    }

    protected override string Summons => Text(158);

    protected override string? JobTalk => Station is null && FindStation() is null ? null : base.JobTalk;

    /// <summary>
    /// A lost station ends the job just as a defended one does; TakePresent tells the two apart by
    /// station_defended.
    /// </summary>
    protected override bool IsJobDone => Station is null || station_defended != 0;

    protected override bool CanBeReminded => start_defend_date == 0;

    /// <summary>
    /// Holds the chapter open until TakeThanks has set gov_reward, so that thanks still due aren't
    /// cut off by its end.
    /// </summary>
    protected override bool IsOver => base.IsOver && !HasThanksToCollect;

    protected override Star? Goal => ItemIn(SuperBeacon!, Player) ? Station?.CurrentStar : null;

    private bool HasThanksToCollect => station_defended != 0 && gov_reward == 0;

    /// <summary>
    /// The lists are null until this has run, and pages 4 and 5 can't be built without them.
    /// </summary>
    public override void Init() =>
        (rewards1, rewards2, rewards3) = (Modules(70, 100), Modules(31, 69), Modules(10, 30));

    protected override string Invitation(Planet place) => Text(157, Name(place.star), Name(place));

    protected override string NewInvitation(Planet place) => Text(156, Name(place), Name(place.star));

    protected override string Cancellation(Planet place) => Text(155, Name(place.star));

    protected override void OfferOnPlanet(Planet planet)
    {
        base.OfferOnPlanet(planet);
        // It need not be a planet near the station: any owner up to Vize in the order of OwnerType
        // will do.
        if (HasThanksToCollect && planet.owner <= OwnerType.Vize)
            Offer("DialogPlanet", "FormGov_Career_Postcard");
    }

    private void AddPages()
    {
        Says(0, () => Say(Complaint(177), 3));
        Says(1, () => Say(Points(176), 13));
        Says(2, text: 167, 13);
        Says(3, () => Say(Text(109, station_name, reward_item), 1));
        Says(4, () => Say(Text(160, [station_name, .. Offers()]), 4, 5, 6));
        Says(5, () => Say(Text(161, [station_name, reward_item, Player.Name, .. Offers()]), 4, 5, 6));
        Says(6, () => Say(Complaint(149), 3));
        Says(7, () => Say(Complaint(150), 3));
        Says(8, () => Say(Complaint(151), 3));
        Says(9, () => Say(Text(69, station_name), 0));
        Says(10, text: 81, 2);
        Says(11, text: 174, 7);
        Says(12, text: 139, 8);
        Says(13, () => Say(Text(88, Name(Station?.CurrentStar), station_name), 9, 10));
        Says(14, text: 89, 11);
        Says(15, () => Say(Text(90, Player.Name), 12));
        Says(16, text: 125, 13);
        // Answer 14 buys the rank, so a player who can't pay is shown answer 15 alone.
        Says(17, () => Say(Price(173), CanPay ? [14, 15] : [15]));
        Says(18, () => Say(Text(169, Player.Name), 16));

        // Lists 3 + 2 + 1 modules in the order of answers 4, 5 and 6. Those answers take the same
        // numbers from the same lists, so a count changed here must be changed there too.
        object[] Offers() => [.. Described(rewards1!, 3), .. Described(rewards2!, 2), .. Described(rewards3!, 1)];
    }

    private void AddAnswers()
    {
        BackToHall(0, text: 91, AcceptJob);
        TakeLeave(1, text: 75);
        BackToHall(2, text: 92);
        Reply(3, text: 70, leadsTo: 9);
        ReplyWithModules(4, text: 78, () => rewards1!.Take(3));
        ReplyWithModules(5, text: 79, () => rewards2!.Take(2));
        ReplyWithModules(6, text: 80, () => rewards3!.Take(1));
        Reply(7, text: 93, leadsTo: 12);
        Reply(8, text: 152, leadsTo: 13);
        TakeLeave(9, text: 95, EndTalk);
        Reply(10, text: 96, () => Text(96, station_name), () => DChange(14));
        Reply(11, text: 97, leadsTo: 15);
        TakeLeave(12, text: 98, EndTalk);
        BackToHall(13, text: 99);
        Reply(14, text: 170, () => BuyRank(leadsTo: 18));
        BackToHall(15, text: 171);
        BackToHall(16, text: 172);
    }

    /// <summary>
    /// The modules come as a function because the constructor runs before Init fills the lists. The
    /// same function names them in the answer and passes them to GiveShare, so the player gets what
    /// he has read.
    /// </summary>
    private void ReplyWithModules(int answer, int text, Func<IEnumerable<ScriptVar?>> modules) => Reply(
        answer, text, () => Text(text, [.. modules().Select(module => BonusName(module))]),
        () => GiveShare(leadsTo: 10, modules()));

    private string Complaint(int text)
    {
        string star = Name(Station?.CurrentStar);
        // Text 150 has star and station_name twice before the beacon and so takes seven arguments,
        // while the others take six.
        return text == Complaints[TShipType.ScienceBase].Text
            ? Text(text, Player.Name, star, station_name, star, station_name, Beacon, star)
            : Text(text, Player.Name, star, station_name, station_name, Beacon, star);
    }

    private void TakeThanks()
    {
        gov_reward = 1;
        // Page 3 names reward_item, so it has to be set before the page is changed.
        reward_item = GiveEquipment(byGovernment: true);
        DChange(3);
    }

    private void TakePresent()
    {
        GotoGov(2);
        // The clan gives equipment only for a station that wasn't defended, and only once. A lost
        // station therefore shows page 5 with reward_item at first and page 4 if the talk is
        // opened again; a defended one shows page 4 from the start.
        bool isFirst = choose_mm == 0 && station_defended == 0;
        if (isFirst)
            reward_item = GiveEquipment(byGovernment: false);
        choose_mm = 1;
        DChange(isFirst ? 5 : 4);
    }
}
