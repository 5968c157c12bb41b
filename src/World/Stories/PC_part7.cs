/*
 * Runs the last career step, from the paid invitation to the first morning as head of the clan.
 * Its fields are flags that move the story on: quest_started shifts the talks from the bases to
 * the capital, attack_started lets NextDay follow the siege, ask_sturm_wb opens the talk about the
 * present, and got_item opens the feast. OfferOnPlanet picks the talk from these flags and
 * EnterCapital picks the message to begin with, so a conversation that was left can be resumed at
 * a fitting point. RuleClan sets the flag that ends the chapter.
 */
namespace Vexils.World.Stories;

/// <summary>
/// To the lion's share. It isn't given at bases but on the clan's own planet, by invitation. A fortress of the Five
/// Flags has bought an invitation too, and has to be met in orbit first.
/// </summary>
public sealed partial class PC_part7 : CareerChapter
{
    /// <summary>
    /// One price for three uses: the test in message 0, the sum taken in BuyInvitation and the
    /// figure in the summons.
    /// </summary>
    private const int Invitation = 9999;

    /// <summary>1 once the invitation was paid.</summary>
    private int quest_started;

    /// <summary>1 once the capital's greeting was heard.</summary>
    private int pirate_greeting;

    private int shop_visited;

    /// <summary>The day on which the fortress came, or 0.</summary>
    private int attack_started;

    /// <summary>1 once the fortress is down.</summary>
    private int ask_sturm_wb;

    /// <summary>1 once the player has the present for that.</summary>
    private int got_item;
    private string reward_item = "";

    /// <summary>1 once the player has taken the share and has heard what it means.</summary>
    private int pirate_ritual;

    /// <summary>1 once the player has said what to do with the first morning.</summary>
    private int player_normal_baron;

    public PC_part7()
        : base(nameof(PC_part7), rank: 7)
    {
        State("StateNew");
        State("StateFree", ActorState.BrainFirst);
        // The state for the fortress: its equipment is renewed on its turns, and it attacks the
        // clan's fighters.
        State("StateFree", ActorState.BrainFirst, turn: KeepUpFortress, attacks: [nameof(GroupPirates)]);
        State("StateFree", ActorState.BrainFirst);
        Talk("DialogPB3", () => Begin(message: 0));
        Talk("DialogPB1", message: 1);
        Talk("DialogPiratePlanet", EnterCapital);
        Talk("DialogPiratePlanetWin", TakePresent);

        // With 9998 in hand only the way back to the hall is offered; from 9999 on, only the
        // purchase.
        Says(0, () => Say(Text(148, Player.Name), ShipMoney(Player) >= Invitation ? 1 : 6));
        Says(1, () => Say(Points(224), 6));
        Says(2, () => Say(Text(193, Player.Name), 2));
        Says(3, () => Say(Text(190, Player.Name), 0));
        Says(4, text: 94, 3);
        Says(5, text: 150, FillTank);
        Says(6, () => Say(Text(194, Player.Name, reward_item, Name(Capital?.star)), 5));
        // From here to message 13 the talk is one chain. Message 8 is a detour that returns to 9,
        // and the choices under 9, 10 and 11 differ in words only, as each set leads to the same
        // next message.
        Says(7, () => Say(Text(215, Player.Name), 8, 9));
        Says(8, text: 166, 10);
        Says(9, text: 216, 11, 12, 13);
        Says(10, text: 168, 14, 15, 16);
        Says(11, text: 169, 17, 18, 19);
        Says(12, () => Say(Text(217, Player.Name), 20));
        Says(13, TakeShare);
        Says(14, () => Say(Text(201, Player.Name), 7));
        Says(15, () => Say(Text(218, Player.Name, Player.Name), 24));
        Says(16, () => Say(Text(197, Player.Name), 25));
        Says(17, () => Say(Text(219, Player.Name, Player.Name), 26, 27, 28));
        Says(18, () => Say(Text(220, Player.Name), 29));

        // The visit is remembered so that the next EnterCapital begins with message 5, where the
        // tank is filled and the take-off against the fortress is offered, and not with message 2
        // again.
        Reply(0, text: 106, () => $"goods~{Text(106)}", () => shop_visited = 1);
        Reply(1, text: 95, BuyInvitation);
        Reply(2, text: 107, leadsTo: 3);
        BackToHall(3, text: 108);
        Reply(4, text: 153, () => $"takeoff~{Text(153)}", MeetFortress);
        Reply(5, text: 131, () => $"takeoff~{Text(131)}", SleepOnIt);
        BackToHall(6, text: 132);
        Reply(7, text: 173, CompleteRitual);
        Reply(8, text: 174, leadsTo: 9);
        Reply(9, text: 214, leadsTo: 8);
        Reply(10, text: 176, leadsTo: 9);
        Reply(11, text: 177, leadsTo: 10);
        Reply(12, text: 178, leadsTo: 10);
        Reply(13, text: 179, leadsTo: 10);
        Reply(14, text: 180, leadsTo: 11);
        Reply(15, text: 181, leadsTo: 11);
        Reply(16, text: 182, leadsTo: 11);
        Reply(17, text: 183, leadsTo: 12);
        Reply(18, text: 184, leadsTo: 12);
        Reply(19, text: 185, leadsTo: 12);
        Reply(20, text: 186, leadsTo: 13);
        Reply(21, text: 221, CompleteRitual);
        Reply(22, text: 188, leadsTo: 14);
        BackToHall(23, text: 198, static () => EndGame(11));
        // This answer and 29 are the two ways to end the chapter, one for each result of
        // FirstMorning.
        Reply(24, text: 222, () => RuleClan(leadsTo: 16));
        ToHangar(25, text: 200);
        Reply(26, text: 204, leadsTo: 18);
        Reply(27, text: 205, leadsTo: 18);
        Reply(28, text: 206, leadsTo: 18);
        BackToHall(29, text: 207, () => RuleClan(IScenarioService.NoMessage));
    }

    protected override string Summons => Text(135, Invitation);

    /// <summary>
    /// Does not ask the base class: the rank already rises in message 13, while the ritual and the
    /// first morning are still to come.
    /// </summary>
    protected override bool IsOver => player_normal_baron != 0;

    /// <summary>
    /// Looked up on each use and possibly null, so callers test it or pass the null on, except
    /// Besiege.
    /// </summary>
    private static Planet? Capital => PlanetPirateClan();

    /// <summary>
    /// Whether the fortress is down and its end was celebrated; or the coalition is, which is as good.
    /// </summary>
    private bool IsFeastOver => got_item != 0 || CoalitionDefeated();

    public override void Serialize(SaveArchive archive)
    {
        // The flags and the three groups have to be saved together: a siege restored without its
        // GroupWB would look won to Besiege.
        base.Serialize(archive);
        archive.Value(ref ask_sturm_wb);
        archive.Value(ref attack_started);
        archive.Unused("counter", "counter2");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPB1", "DialogPB3", "DialogPiratePlanet", "DialogPiratePlanetWin", "diff_level",
            "EndState");
        archive.Value(ref got_item);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupPirates);
        archive.Value(ref GroupWarriors);
        archive.Value(ref GroupWB);
        archive.Unused("item_type", "message_invite");
        archive.Value(ref pirate_greeting);
        archive.Value(ref pirate_ritual);
        archive.Unused("planet_owner", "planet_pirate");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Unused("player_agent");
        archive.Value(ref player_normal_baron);
        archive.Unused("player_pirate", "player_pirate_honor");
        archive.Value(ref points_reached);
        archive.Unused("quest_complete", "quest_end");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_item", "quest_planet", "quest_ship", "quest_star");
        archive.Value(ref quest_started);
        archive.Unused("req_money");
        archive.Value(ref shop_visited);
        archive.Unused("small_delay");
        archive.Ref(ref StarNew);
        archive.Unused("temp_money");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("temp_ship", "temp_star");
        archive.Unused("temp_x", "temp_y", "tq_module_count", "tq_module_num", "tq_status", "wb_destroy", "wb_greeting",
            "wb_hp");
        archive.UnusedTexts("bonus_name");
        archive.UnusedArrays("locations");
        archive.UnusedTexts("points");
        archive.Text(ref reward_item);
        archive.UnusedTexts("tq_base_name");
        archive.UnusedArrays("tq_lose_text");
        archive.UnusedTexts("tq_module_name");
        archive.UnusedArrays("tq_win_text");
    }

    protected override void OfferAtBase()
    {
        if (points_reached == 0)
            Offer("DialogPB1", "FormRuins_PB_Career_Points");
        else if (quest_started == 0)
            Offer("DialogPB3", "FormRuins_PB_Career_Lion");
    }

    /// <summary>The rank rises in the middle of the last talk, which can be left and taken up again.</summary>
    protected override void OfferOnPlanet(Planet planet)
    {
        // Without a capital the comparison fails for any planet, and nothing is offered.
        if (planet != Capital || quest_started == 0 || Player.owner != OwnerType.PirateClan)
            return;

        // got_item is tested first because ask_sturm_wb stays 1 after the present was taken. If
        // the coalition falls before the fortress came, the last branch applies, and EnterCapital
        // still goes on to the feast through IsFeastOver.
        if (got_item != 0)
            Offer("DialogPiratePlanet", "FormGov_Career_Left");
        else if (ask_sturm_wb != 0)
            Offer("DialogPiratePlanetWin", "FormGov_Career_Orbit");
        else
            Offer("DialogPiratePlanet", "FormGov_Career_Invited");
    }

    protected override void NextDay()
    {
        // The greeting waits until the player is in open space at the capital's star, and is sent
        // once.
        if (quest_started != 0 && pirate_greeting == 0 && ShipInNormalSpace(Player)
            && ShipInStar(Player, Capital?.star))
        {
            pirate_greeting = 1;
            Ether(Text(90, Name(Capital)), Capital);
        }

        // Stops by itself, as Besiege sets ask_sturm_wb on the day it finds the fortress gone.
        if (attack_started != 0 && ask_sturm_wb == 0)
            Besiege();
    }

    private void BuyInvitation()
    {
        // From now on OfferAtBase has no talk left once the points are reached, and the capital's
        // talks open instead. Without a capital the map and the directions are left out, but the
        // talk still goes on to message 4.
        quest_started = 1;
        AddMoney(Player, -Invitation);
        GotoGov(0);
        Sound("Sound.Buy");
        if (Capital is { } capital)
        {
            ChartWay(ShipStar(Player), capital.star);
            Ether(Text(140, capital.Name, capital.star.name), capital);
        }

        DChange(4);
    }

    private void EnterCapital()
    {
        // Before the feast the talk starts at 2, or at 5 after a visit to the shop. After it,
        // message 7 comes up until CompleteRitual has run, and then the first morning.
        if (IsFeastOver)
            Begin(pirate_ritual == 0 ? 7 : FirstMorning);
        else
            Begin(shop_visited != 0 ? 5 : 2);
    }

    /// <summary>
    /// Message 17 lets the player choose among three answers and leads through 18; message 15 has a
    /// single answer and leads to 16.
    /// </summary>
    private static int FirstMorning => DomiksDefeated() ? 17 : 15;

    /// <summary>
    /// Refuels whenever message 5 is shown, and returns the answers to offer under it.
    /// </summary>
    private int[] FillTank()
    {
        ShipRefuel(Player);
        return [4];
    }

    private void TakePresent()
    {
        // The present is given once, and reward_item has to be set before message 6, whose text
        // names it.
        if (got_item == 0)
        {
            reward_item = GiveEquipment(byGovernment: false, isBest: true);
            got_item = 1;
        }

        DChange(6);
    }

    /// <summary>
    /// By now got_item is set, so the next landing begins with message 7.
    /// </summary>
    private static void SleepOnIt()
    {
        GotoGov(0);
        ShipRefuel(Player);
        ShipRepairEq(Player);
        ExtremalTakeOff();
    }

    private void TakeShare()
    {
        RaiseRank();
        Say(Text(210, Name(Capital?.star)), 21, 22);
    }

    private void CompleteRitual()
    {
        // Set before the message changes, so that a talk broken off here resumes with the first
        // morning and not with message 7.
        pirate_ritual = 1;
        DChange(FirstMorning);
    }

    /// <summary>
    /// leadsTo is 16 when the talk goes on to a last message, or NoMessage when the answer itself
    /// ends it.
    /// </summary>
    private void RuleClan(int leadsTo)
    {
        player_normal_baron = 1;
        Globals.pirate_planet_unlocked = 1;
        GotoGov(0);
        DChange(leadsTo);
    }
}
