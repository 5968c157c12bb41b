/*
 * Runs the hunt for one captain, from the choice of the victim to the reward. BeginJob picks him
 * and ties him to the Stukach group; once he is gone, the daily check in NextDay drops his capsule
 * and watches over it. The player then gives it to a planet through HandOver or to the base
 * through Deliver, which also handles a capsule that was lost. stukach_killed_date,
 * stukach_resqued and completion_type tell these stages apart, and the pages and answers are
 * joined by number.
 */
namespace Vexils.World.Stories;

/// <summary>
/// From an eighth share to a quarter. Somebody reports what the player has for lunch. He is to be shot down and brought
/// in his capsule, to the clan or to those for whom he writes.
/// </summary>
public sealed partial class PC_part2 : ContestedChapter
{
    /// <summary>The number of the informer's own talk.</summary>
    private const int DialogStukach = 5;

    /// <summary>
    /// Answers 18 to 20 and 21 to 23 are laid out for three modules. With four, the first run would
    /// reach 21 and collide with the second, and the pages list their answers one by one.
    /// </summary>
    private const int ModulesOffered = 3;

    private ScriptArray? rewards;
    /// <summary>
    /// The equipment given last, for the page texts. HandOver or Deliver sets it, and it is saved
    /// with the chapter.
    /// </summary>
    private string reward_item = "";

    /// <summary>What he pays for being left adrift.</summary>
    private int money_offer;

    /// <summary>1 once a government has him.</summary>
    private int stukach_resqued;

    /// <summary>What the clan got.</summary>
    private Outcome completion_type;

    public PC_part2()
        : base(nameof(PC_part2), rank: 2, price: 4000)
    {
        AddStates();
        Talk("DialogPB3", BeginJob);
        Talk("DialogPB1", message: 1);
        Talk("DialogPB2", () => DChange(KlingsHoldMore() ? 2 : 24));
        Talk("DialogPlanet", HandOver);
        Talk("DialogPB4", Deliver);
        // The sixth talk, thus number 5 counted from 0, which is the value of DialogStukach.
        // Putting another talk before it would make the capsule open the wrong one.
        Talk("DialogStukach", Plead);
        Talk("DialogPlanet2", message: 19);
        Talk("DialogPB6", message: 26);
        AddPages();
        AddAnswers();
    }

    /// <summary>Saves know the numbers.</summary>
    private enum Outcome
    {
        None,
        Delivered,
        Gone,
        WithGovernment,
    }

    protected override string Summons => Text(151);

    /// <summary>
    /// Without a captain already chosen and without one to choose, there is no job to talk about.
    /// The chosen one is looked at first, so the job stays open while he flies.
    /// </summary>
    protected override string? JobTalk => Informer is null && FindVictim() is null ? null : base.JobTalk;

    /// <summary>
    /// The day is set by NextDay, so the job is not done at the moment he falls. After that it is
    /// done when the capsule is aboard, destroyed or was never dropped, but not while it drifts.
    /// </summary>
    protected override bool IsJobDone => stukach_killed_date != 0 && !IsAdrift;

    protected override bool CanBeReminded => Informer is not null;

    /// <summary>
    /// Null before the job is taken and again once he is gone, as there is no star to point to.
    /// </summary>
    protected override Star? Goal => quest_taken == 0 ? null : Informer?.CurrentStar;

    private string Briefing =>
        Text(169, Player.Name, Player.Name, Player.Name, stukach_name, Name(Informer?.CurrentStar));

    public override void Init() => rewards = Modules(40, 69);

    public override bool IsPrey(Character actor) => quest_taken != 0 && actor == Informer;

    protected override string Invitation(Planet place) => Text(149, Player.Name, Name(place.star), Name(place));

    protected override string NewInvitation(Planet place) => Text(148, Name(place), Name(place.star));

    protected override string Cancellation(Planet place) => Text(147, Name(place.star));

    protected override void OfferOnPlanet(Planet planet)
    {
        base.OfferOnPlanet(planet);
        // The comparison relies on the order of OwnerType: owners up to and including Vize take
        // the capsule. It has to be in the player's hold, so after HandOver the offer ends by
        // itself.
        if (IsItsTurn && planet.owner <= OwnerType.Vize && ItemIn(Stukach_Capsule!, Player))
            Offer("DialogPlanet", "FormGov_Career_Capsule");
    }

    private void AddPages()
    {
        Says(0, () => Say(Briefing, 3, 4));
        Says(1, () => Say(Points(172), 30));
        Says(2, text: 161, 30);
        Says(3, () => Say(Text(118, reward_item), 31));
        Says(4, () => Say(Text(153, Offers()), 18, 19, 20));
        Says(5, () => Say(Text(154, [Player.Name, Player.Name, reward_item, .. Offers()]), 21, 22, 23));
        Says(6, () => Say(Text(155, [reward_item, .. Offers()]), 18, 19, 20));
        Says(7, text: 61, 6);
        Says(8, text: 141, 5);
        Says(9, text: 56, 2);
        Says(10, text: 57, 2);
        Says(11, text: 144, 7);
        Says(12, text: 122, () => stukach_talk == Paid ? [11] : [8, 11]);
        Says(13, () => Say(Text(64, money_offer), 9, 10));
        Says(14, text: 65, 12, 13);
        Says(15, text: 66, 14, 15);
        Says(16, () => Say(Text(67, Player.Name), 16, 17));
        Says(17, text: 85, 24);
        Says(18, () => Say(Text(86, Player.Name), 1));
        Says(19, () => Say(Text(123, Player.Name), 25));
        Says(20, text: 124, 26, 27);
        Says(21, text: 97, 28);
        Says(22, () => Say(Text(142, stukach_name), 29));
        Says(23, text: 143, 0);
        Says(24, text: 126, 30);
        Says(25, text: 171, 6);
        Says(26, () => Say(Price(167), CanPay ? [32, 33] : [33]));
        Says(27, () => Say(Text(163, Player.Name), 34));

        // Called from inside the page lambdas, so rewards is read when a page is shown and not in
        // the constructor, where it is still null.
        object[] Offers() => Described(rewards!, ModulesOffered);
    }

    private void AddAnswers()
    {
        TakeLeave(0, text: 127);
        BackToHall(1, text: 99);
        BackToHall(2, text: 107, () => TakeJob($"{Briefing}\n\n{Text(56)}", Informer));
        Reply(3, text: 58, leadsTo: 9);
        Reply(4, text: 59, leadsTo: 8);
        Reply(5, text: 60, leadsTo: 10);
        Reply(6, text: 68, leadsTo: 11);
        Reply(7, text: 69, () =>
        {
            // Fixed before page 13 names it, so that answer 9 pays just the sum that was offered.
            money_offer = GalaxyMoney(3);
            DChange(12);
        });
        Reply(8, text: 70, leadsTo: 13);
        Reply(9, text: 71, () =>
        {
            // Any value but 0 keeps him from pleading again, and PleadOrLeave then removes the
            // ship through which he spoke.
            stukach_talk = Paid;
            AddMoney(Player, money_offer);
            Sound("Sound.Buy");
            DChange(16);
        });
        Farewell(10, text: 72);
        Reply(11, text: 73, leadsTo: 14);
        Reply(12, text: 74, leadsTo: 15);
        Farewell(13, text: 145);
        Reply(14, text: 76, leadsTo: 16);
        Farewell(15, text: 77);
        Farewell(16, text: 78);
        Farewell(17, text: 79);
        // The same modules under two sets of answers, because the page after the choice differs:
        // 17 after pages 4 and 6, but 18 after page 5. Passing the loop variable as an argument
        // gives each answer its own number; a lambda capturing it here would see 3 in every
        // answer.
        for (int module = 0; module < ModulesOffered; module++)
            ReplyWithModule(18 + module, module, leadsTo: 17);
        for (int module = 0; module < ModulesOffered; module++)
            ReplyWithModule(21 + module, module, leadsTo: 18);
        BackToHall(24, text: 100);
        Reply(25, text: 101, leadsTo: 20);
        Reply(26, text: 102, () => PromiseNothing(leadsTo: 21));
        Reply(27, text: 103, () => Text(103, stukach_name), () => PromiseNothing(leadsTo: 22));
        TakeLeave(28, text: 104);
        TakeLeave(29, text: 105);
        BackToHall(30, text: 106);
        Reply(31, text: 128, leadsTo: 23);
        Reply(32, text: 164, () => BuyRank(leadsTo: 27));
        BackToHall(33, text: 165);
        BackToHall(34, text: 166);
    }

    private void ReplyWithModule(int answer, int number, int leadsTo) => Reply(
        answer, text: 87, () => Text(87, BonusName(rewards![number])), () => GiveShare(leadsTo, rewards![number]));

    /// <summary>
    /// Both answers of page 20 come here and differ only in the page that follows, 21 or 22.
    /// </summary>
    private void PromiseNothing(int leadsTo)
    {
        EndTalk();
        DChange(leadsTo);
    }

    private void BeginJob()
    {
        // A captain chosen earlier is kept, so hearing the briefing again doesn't change the
        // victim. Name and race are noted now, since they are needed when his ship is gone.
        if (Informer is null && FindVictim() is { } captain)
        {
            stukach_name = Name(captain);
            stukach_race = captain.pilotRace;
            ShipJoin(Stukach, captain);
        }

        Begin(0);
    }

    private void HandOver()
    {
        // Tells Deliver that the missing capsule is with a government and not lost, and keeps
        // WatchCapsule from sending the message with his name.
        stukach_resqued = 1;
        GetItemFromShip(Player, Stukach_Capsule)?.Destroy();
        reward_item = GiveEquipment(byGovernment: true);
        Globals.agent_counter++;
        DChange(3);
    }

    private void Deliver()
    {
        GotoGov(2);
        // Settled once. The capsule is destroyed here, so a second talk would otherwise find it
        // missing and give equipment again.
        if (completion_type == Outcome.None)
        {
            var capsule = GetItemFromShip(Player, Stukach_Capsule);
            capsule?.Destroy();
            // The capsule aboard decides first. Without it, stukach_resqued 0 gives Gone and 1
            // gives WithGovernment.
            completion_type = capsule is not null ? Outcome.Delivered
                : stukach_resqued == 0 ? Outcome.Gone : Outcome.WithGovernment;
            // HandOver has already given equipment in that case, so the clan adds only a module.
            // Even a lost capsule earns both.
            if (completion_type != Outcome.WithGovernment)
                reward_item = GiveEquipment(byGovernment: false);
        }

        DChange(completion_type switch { Outcome.Delivered => 5, Outcome.Gone => 6, _ => 4 });
    }
}
