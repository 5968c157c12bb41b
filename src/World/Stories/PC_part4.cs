/*
 * Leads the player through two halves, the captain and then the chest, and remembers the way in
 * flags. BeginJob puts a captain into GroupVexil, and NextDay sets vexil_killed when no ship is
 * left there. That opens the talk at the base in which FindChest settles quest_planet, and setting
 * out sets quest_second_part, which makes IsChestWaiting true. The talk on that planet gives the
 * government's present and ends with text_quest_status at Fetched, which completes the job.
 * ShowModules then offers what is in rewards, in two rounds.
 */
namespace Vexils.World.Stories;

/// <summary>
/// From a third share to half of everything. A vexil gives pirates back the scraps of their flags from the clan's
/// chest. His ship is shot down, he gets away, and a government is glad to return the chest without him.
/// </summary>
public sealed class PC_part4 : ContestedChapter
{
    private const int ModulesOffered = 7;

    /// <summary>The value of text_quest_status once the chest is on its way home.</summary>
    private const int Fetched = 3;

    private int GroupVexil;
    /// <summary>
    /// Kept apart from the ship, because Whereabouts and the news in NextDay name him when it no
    /// longer exists.
    /// </summary>
    private string vexil_name = "";

    /// <summary>1 once his ship is gone.</summary>
    private int vexil_killed;

    /// <summary>1 once a government has let him go, which the clan doesn't like.</summary>
    private int vexil_spared;

    /// <summary>With the chest.</summary>
    private Planet? quest_planet;

    /// <summary>1 once the player knows where the chest is.</summary>
    private int quest_second_part;
    /// <summary>
    /// Only compared with Fetched, so any other value means that the chest is not on its way yet.
    /// </summary>
    private int text_quest_status;

    /// <summary>1 once the government's present was given.</summary>
    private int gov_reward;
    private string reward_item = "";

    /// <summary>What is still on offer, of which the player takes two.</summary>
    private ScriptArray? rewards;
    /// <summary>
    /// At 0 ShowModules opens page 4 with seven modules, and after that page 9 with six, so a
    /// player who leaves between the two choices goes on where he stopped.
    /// </summary>
    private int num_chosen;

    public PC_part4()
        : base(nameof(PC_part4), rank: 4, price: 64_000)
    {
        State("StateNew");
        State("StateVexil", ActorState.BrainFirst);
        Talk("DialogPB3", BeginJob);
        Talk("DialogPB1", message: 1);
        Talk("DialogPB2", () => DChange(KlingsHoldMore() ? 2 : 13));
        Talk("DialogPlanet", message: 3);
        Talk("DialogPB4", ShowModules);
        Talk("DialogPB6", FindChest);
        Talk("DialogPlanet2", message: 11);
        Talk("DialogPB7", message: 14);

        Says(0, () => Say(Briefing, 2));
        Says(1, () => Say(Points(150), 15));
        Says(2, text: 142, 15);
        Says(3, text: 86, 0);
        Says(4, () => OfferModules(132, ModulesOffered));
        Says(5, () => Say(Whereabouts, 4));
        Says(6, () => Say(Request, 3));
        Says(7, () => Say(Text(87, reward_item, Player.Name, Player.Name), 5));
        Says(8, () => Say(Text(77, reward_item), 1));
        Says(9, () => OfferModules(105, ModulesOffered - 1));
        Says(10, text: 78, 1);
        Says(11, () => Say(Text(102, Player.Name), 13));
        Says(12, text: 103, 14);
        Says(13, text: 110, 15);
        Says(14, () => Say(Price(148), CanPay ? [16, 17] : [17]));
        Says(15, () => Say(Text(144, Player.Name), 18));

        Reply(0, text: 90, TakeGovernmentsPresent);
        BackToHall(1, text: 95);
        Reply(2, text: 70, leadsTo: 6);
        // Request asks for the star Vexil is in, so the text of the job is put together now, while
        // he still has a ship.
        BackToHall(3, text: 91, () => TakeJob($"{Briefing}\n\n{Request}", Vexil));
        ToHangar(4, text: 71, SetOutForChest);
        Reply(5, text: 92, leadsTo: 12);
        // Answers 6 to 12 stand for places 0 to 6 in rewards, so answer 8 takes place 2.
        // OfferModules counts from the same 6. An eighth module would need answer 13, which is
        // already used below.
        for (int module = 0; module < ModulesOffered; module++)
            ReplyWithModule(6 + module, module);
        TakeLeave(13, text: 93, EndTalk);
        TakeLeave(14, text: 81, () =>
        {
            // This makes IsChestWaiting false, which takes away the goal, the offer on the planet
            // and the news of moves, and it makes IsJobDone true.
            text_quest_status = Fetched;
            GotoGov(0);
        });
        BackToHall(15, text: 94);
        Reply(16, text: 145, () => BuyRank(leadsTo: 15));
        BackToHall(17, text: 146);
        BackToHall(18, text: 147);
    }

    protected override string Summons => Text(129);

    /// <summary>
    /// Null if no captain has been chosen and none can be found, since BeginJob would have nobody
    /// to name on page 0.
    /// </summary>
    protected override string? JobTalk => Vexil is null && FindVictim() is null ? null : base.JobTalk;

    protected override bool IsJobDone => text_quest_status == Fetched;

    protected override bool CanBeReminded => Vexil is not null;

    protected override string PurchaseTalk => "DialogPB7";

    protected override Star? Goal => IsChestWaiting ? quest_planet?.star : null;

    private Character? Vexil => GroupToShip(GroupVexil);

    private bool IsChestWaiting => quest_second_part != 0 && text_quest_status != Fetched;

    private string Briefing => Text(101, Player.Name, vexil_name, Player.Name);

    private string Request => Text(69, Name(Vexil?.CurrentStar));

    private string Whereabouts => Text(136, vexil_name, Name(quest_planet), Name(quest_planet?.star));

    public override void Init() => rewards = Modules(0, 39);

    /// <summary>
    /// The captain is in his group from the first talk on, so without quest_taken he would be prey
    /// before the player has agreed.
    /// </summary>
    public override bool IsPrey(Character actor) => quest_taken != 0 && actor == Vexil;

    /// <summary>
    /// Fields are passed by ref and without a key, so only their position tells them apart. The
    /// calls for unused and dropped entries hold places in that order, and moving or removing one
    /// would shift what follows it in a saved game.
    /// </summary>
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref alt_message);
        archive.Value(ref block_sys_date);
        archive.Unused("change_loc", "counter", "counter2");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("cycle_flag", "DialogPB1", "DialogPB2", "DialogPB3", "DialogPB4", "DialogPB6", "DialogPB7",
            "DialogPlanet", "DialogPlanet2", "EndState");
        archive.Ref(ref gov_planet);
        archive.Value(ref gov_reward);
        archive.Value(ref gov_talk);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupVexil);
        archive.Unused("item_type", "kill_ratio");
        archive.Value(ref message_from_gov);
        archive.Unused("message_win", "money_for_rank");
        archive.Value(ref num_chosen);
        archive.Ref(ref PlanetNew);
        archive.Value(ref points_reached);
        archive.Unused("quest_complete");
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_planet);
        archive.Value(ref quest_second_part);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_ship", "quest_star");
        archive.Unused("quest_started");
        archive.Value(ref quest_taken);
        archive.Value(ref vexil_killed);
        archive.Value(ref vexil_spared);
        archive.Value(ref reward_received);
        archive.Unused("safety_dist");
        archive.Ref(ref StarNew);
        archive.Unused("syst_dom", "syst_pir", "temp_money");
        archive.Value(ref text_quest_status);
        archive.Unused("tmp_ratio");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("tmp_ship");
        archive.UnusedTexts("bonus_name");
        archive.UnusedArrays("locations");
        archive.UnusedTexts("points", "vexil_fullname");
        archive.Text(ref vexil_name);
        archive.Text(ref reward_item);
        archive.Optional(ref rewards);
        archive.UnusedArrays("rewards_text");
        archive.UnusedTexts("tq_text_fail", "tq_text_win");
    }

    protected override string Invitation(Planet place) => Text(126, Name(place), Name(place.star));

    protected override string NewInvitation(Planet place) => Text(125, Name(place), Name(place.star));

    protected override string Cancellation(Planet place) => Text(124, Name(place.star));

    protected override void OfferAtBase()
    {
        // Stays on offer after the player has set out, so he can ask again where the chest is
        // until it is fetched. Without a planet to name there is no talk.
        if (vexil_killed != 0 && text_quest_status != Fetched && FindQuestPlanet(quest_planet) is not null)
            Offer("DialogPB6", "FormRuins_PB_Career_Vexil");
        base.OfferAtBase();
    }

    protected override void OfferOnPlanet(Planet planet)
    {
        base.OfferOnPlanet(planet);
        if (IsItsTurn && IsChestWaiting && planet == quest_planet)
            Offer("DialogPlanet", "FormGov_Career_Chest");
    }

    protected override void NextDay()
    {
        // Vexil is also null before anyone has been chosen, which would be taken below for the
        // loss of his ship.
        if (quest_taken == 0)
            return;

        base.NextDay();
        // HasMoved gets quest_planet by ref and can change it, so the message is written
        // afterwards and names the new place.
        if (IsChestWaiting && HasMoved(ref quest_planet))
            Ether(Text(152, Name(quest_planet), Name(quest_planet?.star)), quest_planet);
        // Once vexil_killed is set, later days stop here and the news isn't sent twice.
        if (vexil_killed != 0 || Vexil is not null)
            return;

        vexil_killed = 1;
        Ether(Text(128, vexil_name));
        Ether(Text(49));
    }

    private void BeginJob()
    {
        // A captain who is already in the group is kept, so opening the talk again names the same
        // one and doesn't add a second.
        if (Vexil is null && FindVictim() is { } captain)
        {
            vexil_name = Name(captain);
            ShipJoin(GroupVexil, captain);
        }

        Begin(0);
    }

    private void FindChest()
    {
        // The result doesn't matter here, as page 5 names whatever planet quest_planet holds after
        // the call.
        HasMoved(ref quest_planet);
        DChange(5);
    }

    private void SetOutForChest()
    {
        quest_second_part = 1;
        Ether(Whereabouts, quest_planet);
    }

    private void TakeGovernmentsPresent()
    {
        // The player can break off before the chest is sent and open the talk again. He then gets
        // nothing new, and page 7 names the reward_item of the first time.
        if (gov_reward == 0)
            reward_item = GiveEquipment(byGovernment: true);
        (gov_reward, vexil_spared) = (1, 1);
        DChange(7);
    }

    private void ShowModules()
    {
        Begin(num_chosen == 0 ? 4 : 9);
    }

    private void OfferModules(int text, int count) =>
        Say(Text(text, [Player.Name, .. Described(rewards!, count)]), [.. Enumerable.Range(6, count)]);

    /// <summary>
    /// The place in rewards is looked up when the answer is shown, so in the second round the same
    /// answer can name another module.
    /// </summary>
    private void ReplyWithModule(int answer, int number) =>
        Reply(answer, text: 84, () => Text(84, BonusName(rewards![number])), () => TakeModule(number));

    private void TakeModule(int number)
    {
        // Read before Remove, since afterwards the same number stands for a different module.
        int module = rewards![number];
        rewards.Remove(number);
        // Compares the count from before this choice. The first module goes straight into the ship
        // and leads to page 9; the second is passed to GiveShare, which closes the choice.
        if (num_chosen++ == 0)
        {
            AddItemToShip(Player, CreateMM(module));
            DChange(9);
            return;
        }

        // A clan that holds the captain's release against the player adds no equipment. Page 8
        // names reward_item and needs it set first, while page 10 does without it.
        if (vexil_spared == 0)
            reward_item = GiveEquipment(byGovernment: false);
        GiveShare(leadsTo: vexil_spared == 0 ? 8 : 10, module);
    }
}
