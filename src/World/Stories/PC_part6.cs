/*
 * Runs the career step of rank 6, from the search for thankful rulers to the hull that the player
 * takes with the share. The constructor ties talks to numbered messages and messages to numbered
 * answers, so a conversation goes from Begin or DChange to a Says entry and on through its
 * replies. Init sets how many rulers must be thankful and lays out their errands, and TakePresent
 * later compares that number with Globals.khan_counter. Taking the clan's hull can call in the
 * government's agent, and IsOver then keeps the chapter open until he has handed over his gifts or
 * the coalition is defeated.
 */
namespace Vexils.World.Stories;

/// <summary>
/// To a double share. The clan would like to be thanked for once, and sends the player round to the rulers of planets.
/// As long as none of them asks for anything, they thank the clan in advance for staying away.
/// </summary>
public sealed partial class PC_part6 : CareerChapter
{
    /// <summary>
    /// Numbers of texts, not marks: Mark looks up the mark by the name in the text. Positions
    /// count, as the three belong to answers 7, 8 and 9, and ShowHulls describes them in the same
    /// order.
    /// </summary>
    private static readonly int[] ClanHulls = [136, 135, 125];
    private static readonly int[] GovernmentHulls = [158, 129, 128];

    /// <summary>
    /// What GiveEquipment returned last, for the clan's present or the agent's. It is kept and
    /// saved because messages 6, 13 and 17 name it and can come up again in a later talk, when
    /// nothing new is given.
    /// </summary>
    private string reward_item = "";

    /// <summary>1 once the clan's present was given.</summary>
    private int pirate_reward;

    /// <summary>1 once the hulls were shown, of which the player may take one.</summary>
    private int mm_choose;

    public PC_part6()
        : base(nameof(PC_part6), rank: 6, price: 1_024_000)
    {
        State("StateNew");
        Talk("DialogPB3", () => Begin(message: 0));
        Talk("DialogPB1", message: 1);
        Talk("DialogPlanet", BeginErrand);
        Talk("DialogPB4", TakePresent);
        // No ruler left gives no message, exactly one opens message 15, where answer 16 can end
        // the game, and two or more are named in message 5.
        Talk("DialogPB2", () => DChange(
            RulersLeft().Count switch { 0 => IScenarioService.NoMessage, 1 => 15, _ => 5 }));
        Talk("DialogPlanet2", message: 10);
        Talk("DialogPlanetAgent", MeetAgent);
        Talk("DialogPB6", message: 18);

        Says(0, () => Say(Text(48, Player.Name), 1));
        Says(1, () => Say(Points(176), 17));
        Says(2, text: 56, 0);
        Says(3, () => Say(Text(49, Player.Name), 2));
        // NearestRulers fills up with empty strings to three, so the text gets its five arguments
        // even when fewer rulers are left.
        Says(4, () => Say(Text(145, [req_quests, .. NearestRulers(), Player.Name]), 3));
        Says(5, () => Say(Text(91, [req_quests - Globals.khan_counter, .. NearestRulers()]), 4));
        Says(6, () => Say(Text(159, reward_item), 5));
        Says(7, text: 160, 6);
        Says(8, () => ShowHulls(131));
        Says(9, () => ShowHulls(132));
        Says(10, () => Say(Text(76, Player.Name), 10, 11));
        Says(11, () => Say(Text(146, Player.Name), 12));
        Says(12, text: 147, 13);
        Says(13, () => Say(Text(149, [reward_item, .. Hulls(GovernmentHulls)]), 19, 20, 21));
        Says(14, text: 148, 14);
        Says(15, () => Say(Text(92, Player.Name), 15, 16));
        Says(16, text: 102, 18);
        Says(17, () => Say(Text(151, [reward_item, .. Hulls(GovernmentHulls)]), 19, 20, 21));
        Says(18, () => Say(Price(173), CanPay ? [23, 22] : [22]));
        Says(19, () => Say(Text(169, Player.Name), 24));
        Says(20, GiveShareInAdvance);

        BackToHall(0, text: 103);
        Reply(1, text: 53, leadsTo: 3);
        Reply(2, text: 54, leadsTo: 4);
        ToHangar(3, text: 110, () => TakeJob(Text(156, req_quests), place: null));
        BackToHall(4, text: 93);
        Reply(5, text: 61, leadsTo: 8);
        Reply(6, text: 62, leadsTo: 9);
        ReplyWithHull(7, ClanHulls[0], TakeClanHull);
        ReplyWithHull(8, ClanHulls[1], TakeClanHull);
        ReplyWithHull(9, ClanHulls[2], TakeClanHull);
        Reply(10, text: 72, leadsTo: 11);
        Reply(11, text: 73, leadsTo: 12);
        // Both ways out of the agent's first talk set gov_talk, which stops NextDay from inviting
        // the player to it again.
        TakeLeave(12, text: 86, () => gov_talk = 1);
        TakeLeave(13, text: 87, () => gov_talk = 1);
        TakeLeave(14, text: 87);
        BackToHall(15, text: 94);
        BackToHall(16, text: 95, DeclareVictory);
        BackToHall(17, text: 93);
        TakeLeave(18, text: 104);
        ReplyWithHull(19, GovernmentHulls[0], TakeGovernmentHull);
        ReplyWithHull(20, GovernmentHulls[1], TakeGovernmentHull);
        ReplyWithHull(21, GovernmentHulls[2], TakeGovernmentHull);
        BackToHall(22, text: 170);
        Reply(23, text: 171, () => BuyRank(leadsTo: 19));
        BackToHall(24, text: 172);
        BackToHall(25, text: 103);
    }

    protected override string Summons => Text(157);

    protected override bool IsOver => base.IsOver && !IsAgentWaiting;

    public override void Init()
    {
        // Whole division: a result of 49 asks for one ruler, 100 for three.
        req_quests = GalaxyDiffLevels() / 50 + 1;
        LayOutErrands();
    }

    public override void Serialize(SaveArchive archive)
    {
        // A new field of this class needs a call of its own here, or its value is lost with the
        // save. The errands are not among these values, as LayOutErrands keeps them in Globals.
        base.Serialize(archive);
        archive.Unused("alt_message", "block_sys_date", "bonus_num");
        archive.Value(ref change_loc);
        archive.Unused("counter", "counter2", "counter3");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPB1", "DialogPB2", "DialogPB3", "DialogPB4", "DialogPB6", "DialogPlanet",
            "DialogPlanet2", "DialogPlanetAgent", "EndState");
        archive.Value(ref gov_hull);
        archive.Ref(ref gov_planet);
        archive.Value(ref gov_reward);
        archive.Value(ref gov_reward_call);
        archive.Value(ref gov_talk);
        archive.Value(ref GroupNew);
        archive.Unused("item_type", "message_from_gov", "message_from_gov2", "message_win");
        archive.Value(ref mm_choose);
        archive.Unused("money_for_rank", "money_reward");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("pirate_hull");
        archive.Value(ref pirate_reward);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref points_reached);
        archive.Unused("quest_complete");
        archive.UnusedRefs("quest_item", "quest_planet", "quest_star");
        archive.Value(ref quest_taken);
        archive.Unused("quests_to_distribute");
        archive.Value(ref req_quests);
        archive.Value(ref reward_received);
        archive.Unused("script_num");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("temp_planet");
        archive.Unused("temp_sector");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("temp_star");
        archive.UnusedArrays("array_planet_reqs");
        archive.UnusedTexts("bonus_name", "hull_desc1", "hull_desc2", "hull_desc3", "hull_name", "hull_name1",
            "hull_name2", "hull_name3");
        archive.UnusedArrays("locations", "nearest_rulers_list", "nearest_rulers_text", "planet_list");
        archive.UnusedTexts("points");
        archive.Text(ref reward_item);
    }

    /// <summary>No ruler speaks of an errand yet, so nobody is sent to them.</summary>
    protected override void OfferAtBase()
    {
        // Points alone open this talk. Whether enough rulers are thankful is tested only in
        // TakePresent.
        if (points_reached != 0)
        {
            Offer("DialogPB4", "FormRuins_PB_Career_Done");
            return;
        }

        Offer("DialogPB1", "FormRuins_PB_Career_Points");
        Offer(PurchaseTalk, "FormRuins_PB_Career_Buy");
    }

    private void TakePresent()
    {
        // With three rulers required and two thankful, message 20 raises the rank at once, without
        // present, hull or a call from the agent.
        if (Globals.khan_counter < req_quests)
        {
            DChange(20);
            return;
        }

        bool isThankedInPerson = Globals.agent_counter > 2;
        // Above 2 the agent has a present of his own, so the clan gives none and message 7
        // replaces 6. pirate_reward keeps a talk that is begun again from giving a second piece.
        if (pirate_reward == 0 && !isThankedInPerson)
        {
            pirate_reward = 1;
            reward_item = GiveEquipment(byGovernment: false);
        }

        // mm_choose is tested first: once the hulls were shown, a new talk returns straight to the
        // choice.
        Begin(mm_choose != 0 ? 8 : isThankedInPerson ? 7 : 6);
    }

    private void GiveShareInAdvance()
    {
        RaiseRank();
        Say(164, 25);
        ShipOut(Player);
    }

    private void ShowHulls(int text)
    {
        mm_choose = 1;
        Say(Text(text, Hulls(ClanHulls)), 7, 8, 9);
    }

    /// <summary>Name and text of the marks that the hulls carry.</summary>
    private object[] Hulls(int[] marks) => [.. marks.Select(Mark)
        .SelectMany(mark => new object[] { BonusName(mark), new Plain(DeleteTags(BonusText(mark))) })];

    private int Mark(int text) => FindBonusByName(CT(Key(text)));

    /// <summary>
    /// Mark is called inside the lambdas, so the mark is looked up when the answer is shown or
    /// taken and not while the constructor runs.
    /// </summary>
    private void ReplyWithHull(int answer, int mark, Action<int> take) =>
        Reply(answer, text: 134, () => Text(134, BonusName(Mark(mark))), () => take(Mark(mark)));

    private void TakeClanHull(int mark)
    {
        GiveHull(mark, GetShipRuins(Player)?.owner);
        // Invite sends word only while gov_planet is null, so the place of an earlier meeting has
        // to be cleared. With change_loc at 0 the agent sends a fresh invitation, not a move, and
        // may wait 70 away instead of 60. This comes before GiveShare, so that IsAgentWaiting
        // already holds when the share is given.
        if (Globals.agent_counter > 2 && !CoalitionDefeated())
            (gov_reward_call, gov_planet, change_loc) = (1, null, 0);
        GiveShare(leadsTo: 2);
    }

    /// <summary>
    /// The hull gets its mark first and then goes to storage, not onto the ship. Where the player
    /// is at no ruins or planet, maker is null and the player's own owner type is used.
    /// </summary>
    private static void GiveHull(int mark, OwnerType? maker)
    {
        var hull = CreateHull(HullType.Pirate, size: 1000, level: 8, maker ?? Player.owner);
        SpecialToEquipment(mark, hull);
        AddItemToStorage(hull);
    }

    private static void DeclareVictory()
    {
        PirateWin(4);
        EndGame(8);
    }
}
