/*
 * Runs one career job as numbered pages and answers, which the constructor registers and which
 * point to each other by number. The state lies in quest_started, set to 1 in the archive, and
 * completion_type, settled at the first delivery. Control goes from BeginJob to LookRoundArchive
 * by way of OfferOnPlanet, then to SellCopy or LoseModule, and at the base through Deliver to
 * OfferModules, where the choice of a module gives the share. Pages read their values from fields
 * when they are shown, so reward_item has to be set before DChange.
 */
namespace Vexils.World.Stories;

/// <summary>
/// From nothing to an eighth share. A government keeps the proof that the clan's founder once paid a tax. Whether the
/// player brings it, sells a copy or has it seized, the clan is happy.
/// </summary>
public sealed class PC_part1 : CareerChapter
{
    // The values of completion_type.
    private const int Delivered = 1;
    /// <summary>
    /// No module was aboard at delivery, whether LoseModule took it or it was lost on the way.
    /// </summary>
    private const int Gone = 2;
    private const int DeliveredAfterCopy = 3;

    /// <summary>
    /// The chapter's handle for the module. LookRoundArchive links the item to it, and
    /// GetItemFromShip finds the item by it.
    /// </summary>
    private ScenarioItem? MemoryModule;
    /// <summary>
    /// Where the archive is. HasMoved takes it by ref and may replace it, but NextDay leaves it
    /// alone once the archive was visited, as later pages still name it.
    /// </summary>
    private Planet? quest_planet;
    private int quest_started;
    /// <summary>
    /// 1 once a copy was sold. The module itself stays aboard then, so Deliver needs this to tell 3
    /// from 1.
    /// </summary>
    private int module_given_to_gov;

    /// <summary>What the player has brought to the base.</summary>
    private int completion_type;

    /// <summary>1 once the modules were shown, of which the player may take one.</summary>
    private int choose_mm;
    /// <summary>
    /// The modules to choose from, of which numbers 0 to 2 are used, so it must hold at least
    /// three. Null until Init or a loaded save fills it.
    /// </summary>
    private ScriptArray? rewards;
    private string reward_item = "";

    /// <summary>
    /// Pages and answers are counted apart: page 5 follows the sale of a copy, while answer 5
    /// belongs to the briefing. Texts with values are lambdas because rewards, quest_planet and
    /// reward_item are not filled yet when the constructor runs.
    /// </summary>
    public PC_part1()
        : base(nameof(PC_part1), rank: 1, price: 1000)
    {
        State("StateNew");
        Talk("DialogPB3", BeginJob);
        Talk("DialogPB1", message: 1);
        Talk("DialogPB2", () => DChange(KlingsHoldMore() ? 2 : 20));
        Talk("DialogPlanet", LookRoundArchive);
        Talk("DialogPB4", Deliver);
        Talk("DialogPB5", message: 21);
        Talk("DialogPB6", message: 22);

        Says(0, () => Say(Briefing, 5, 19));
        Says(1, () => Say(Points(128), 20));
        Says(2, text: 120, 20);
        Says(3, () => Say(Text(111, Player.Name), 0, 1));
        Says(4, text: 77, 2);
        Says(5, () => Say(Text(48, reward_item), 3));
        // Pages 6, 7 and 8 open the delivery for outcomes 3, 1 and 2. Page 6 goes on to 15 or 16,
        // which offer modules without a present, as SellCopy has already given equipment.
        Says(6, () => Say(Text(78, Player.Name), 12, 13));
        Says(7, () => Say(Text(78, Player.Name), 8, 9));
        Says(8, () => Say(Text(79, Player.Name), 10, 11));
        Says(9, () => Say(Text(42, Name(quest_planet)), 6));
        Says(10, text: 43, 7);
        Says(11, () => OfferModules(112, Player.Name, reward_item));
        Says(12, () => OfferModules(113, Player.Name, reward_item));
        Says(13, () => Say(Text(114, Name(quest_planet)), 14));
        Says(14, () => Say(Text(115, Name(quest_planet)), 15));
        Says(15, () => OfferModules(116, Player.Name));
        Says(16, () => OfferModules(116, Player.Name));
        Says(17, () => OfferModules(117, Player.Name, reward_item));
        Says(18, text: 61, 4);
        Says(19, () => OfferModules(102));
        Says(20, text: 103, 20);
        Says(21, GiveShareForNothing);
        Says(22, () => Say(Price(126), CanPay ? [22, 23] : [23]));
        // Answer 22 buys the rank, so it is listed only while CanPay holds. Answer 23 is there in
        // both cases.
        Says(23, () => Say(Text(122, Player.Name), 24));

        Reply(0, text: 49, SellCopy);
        Reply(1, text: 50, leadsTo: 4);
        TakeLeave(2, text: 21, LoseModule);
        TakeLeave(3, text: 90);
        BackToHall(4, text: 85);
        Reply(5, text: 44, leadsTo: 9);
        Reply(6, text: 95, leadsTo: 10);
        BackToHall(7, text: 87, () => TakeJob(Briefing, quest_planet));
        Reply(8, text: 62, () => GivePresent(leadsTo: 11));
        Reply(9, text: 91, () => GivePresent(leadsTo: 12));
        Reply(10, text: 64, leadsTo: 13);
        Reply(11, text: 65, leadsTo: 14);
        Reply(12, text: 62, leadsTo: 15);
        Reply(13, text: 91, leadsTo: 16);
        Reply(14, text: 96, () => GivePresent(leadsTo: 17));
        Reply(15, text: 96, () => GivePresent(leadsTo: 17));
        ReplyWithModule(16, number: 0);
        ReplyWithModule(17, number: 1);
        ReplyWithModule(18, number: 2);
        BackToHall(19, text: 68, () => TakeJob(Briefing, quest_planet));
        BackToHall(20, text: 86);
        BackToHall(21, text: 119);
        Reply(22, text: 123, () => BuyRank(leadsTo: 23));
        BackToHall(23, text: 124);
        BackToHall(24, text: 125);
    }

    protected override string Summons => Text(107);

    /// <summary>Without an archive to send the player to, the share is free.</summary>
    protected override string JobTalk => FindQuestPlanet(quest_planet) is null ? "DialogPB5" : "DialogPB3";

    /// <summary>
    /// The visit to the archive is enough, even if the module is gone since. Deliver sorts out
    /// which it was.
    /// </summary>
    protected override bool IsJobDone => quest_started != 0;

    /// <summary>
    /// Worked out afresh at each reminder, so if no archive is left by then, the player gets the
    /// free share of DialogPB5.
    /// </summary>
    protected override string ReminderTalk => JobTalk;

    private string Briefing => Text(75, Player.Name, Name(quest_planet?.star), Name(quest_planet));

    public override void Init() => rewards = Modules(70, 100);

    /// <summary>
    /// Fields go by ref, so that loading can fill them. The inherited ones, such as quest_taken,
    /// are recorded here too, because their places by name lie between those of this class.
    /// </summary>
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref choose_mm);
        archive.Value(ref completion_type);
        archive.Unused("counter", "counter2");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("cycle_flag", "DialogPB1", "DialogPB2", "DialogPB3", "DialogPB4", "DialogPB5", "DialogPB6",
            "DialogPlanet", "EndState");
        archive.Value(ref GroupNew);
        archive.Unused("item_type");
        archive.Value(ref module_given_to_gov);
        archive.Unused("money_for_rank");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref points_reached);
        archive.Unused("quest_complete");
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_planet);
        archive.UnusedRefs("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref quest_taken);
        archive.Value(ref reward_received);
        archive.Unused("safety_dist");
        archive.Ref(ref StarNew);
        archive.Unused("syst_dom", "syst_pir");
        archive.UnusedTexts("bonus_name");
        archive.UnusedArrays("locations");
        archive.Owned(ref MemoryModule);
        archive.UnusedTexts("points");
        archive.Text(ref reward_item);
        archive.Optional(ref rewards);
        archive.UnusedArrays("rewards_text");
    }

    protected override void OfferOnPlanet(Planet planet)
    {
        // LookRoundArchive sets quest_started, so the archive is offered until the first visit and
        // no second module can be fetched.
        if (IsItsTurn && quest_taken != 0 && quest_started == 0 && planet == quest_planet)
            Offer("DialogPlanet", "FormGov_Career_Archive");
    }

    protected override void NextDay()
    {
        // HasMoved may change quest_planet, so it stands last and runs only between taking the job
        // and visiting the archive. The message then names the new planet.
        if (quest_taken != 0 && quest_started == 0 && HasMoved(ref quest_planet))
            Ether(Text(130, Name(quest_planet), Name(quest_planet?.star)), quest_planet);
    }

    private void BeginJob()
    {
        // Called for what it does to quest_planet, which the briefing on page 0 names. The answer
        // is of no use here.
        HasMoved(ref quest_planet);
        Begin(0);
    }

    private void LookRoundArchive()
    {
        var module = CreateQuestItem("Usl_MemoryModule");
        LinkItemToScript(module, MemoryModule!);
        AddItemToShip(Player, module);
        quest_started = 1;
        Begin(3);
    }

    private void SellCopy()
    {
        module_given_to_gov = 1;
        Globals.agent_counter++;
        GotoGov(0);
        // Comes before DChange, because page 5 puts reward_item into its text.
        reward_item = GiveEquipment(byGovernment: true);
        DChange(5);
    }

    private void LoseModule()
    {
        // quest_started stays 1, so the job still counts as done, and Deliver will find nothing
        // aboard and settle on Gone.
        GetItemFromShip(Player, MemoryModule)?.Destroy();
        if (GetShipPlanet(Player) is { } planet)
            SetRelationToVexil(planet, Player, 0);
        GotoGov(1);
        Ether(Text(39, Player.Name), quest_planet);
    }

    private void Deliver()
    {
        GotoGov(2);
        // Settled once. The module is destroyed here, so a second talk would find none and turn
        // Delivered into Gone.
        if (completion_type == 0)
        {
            var module = GetItemFromShip(Player, MemoryModule);
            module?.Destroy();
            // The missing module is tested first: a copy sold and the module lost gives 2, a copy
            // sold and the module aboard gives 3, and the module aboard without a sale gives 1.
            completion_type = module is null ? Gone : module_given_to_gov == 0 ? Delivered : DeliveredAfterCopy;
        }

        // Once modules were shown, page 19 offers them again without passing GivePresent, so
        // equipment is not given twice.
        DChange(choose_mm != 0 ? 19 : completion_type switch { Delivered => 7, Gone => 8, _ => 6 });
    }

    private void GivePresent(int leadsTo)
    {
        reward_item = GiveEquipment(byGovernment: false);
        DChange(leadsTo);
    }

    private void OfferModules(int text, params object[] values)
    {
        choose_mm = 1;
        // The caller's values come first, then the three descriptions. Answers 16, 17 and 18 stand
        // for modules 0, 1 and 2 in the same order.
        Say(Text(text, [.. values, .. Described(rewards!, 3)]), 16, 17, 18);
    }

    private void ReplyWithModule(int answer, int number) => Reply(
        answer, text: 67, () => Text(67, BonusName(rewards![number])), () => GiveShare(leadsTo: 18, rewards![number]));

    /// <summary>
    /// Page 21 does its work while it is being shown: the rank rises and the player leaves the
    /// chapter, with no job taken and nothing to deliver.
    /// </summary>
    private void GiveShareForNothing()
    {
        RaiseRank();
        Say(118, 21);
        ReleaseItemFromScript(MemoryModule!);
        ShipOut(Player);
    }
}
