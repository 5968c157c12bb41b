/*
 * Registers the player's answers under numbers 0 to 126, each with a text number and either the
 * page it leads to or an action run when it is chosen. AddReplies takes the general ones and calls
 * the helpers for the rest: small talk, diplomat, report, supply and hailing at the end. Actions
 * move the talk on with DChange and leave marks such as player_hate or second_mission_refused.
 * Replies 70 to 93, the report form, come from AddReportReplies.
 */
namespace Vexils.World.Stories;

// What the player can say, and what comes of it.
public sealed partial class PC_fem_vexils
{
    private void AddReplies()
    {
        Farewell(0, 64);
        Farewell(1, 30);
        Reply(2, 31, AskForWork);
        Farewell(3, 65);
        Farewell(4, 66);
        Farewell(5, 67);
        Reply(6, 68, 27);
        Reply(7, 69, 28);
        Farewell(8, 70);
        Reply(9, 71, 29);
        Reply(10, 72, 30);
        Reply(11, 73, 34);
        Farewell(12, 74, () => second_try = 1);
        Farewell(13, 75, () =>
        {
            // Beyond the fight, the two marks last: player_hate brings max_relation down to 0, and
            // pirate_side_chosen stops LookAfterSquad from recruiting.
            AutoBattle(Speaker);
            (player_hate, pirate_side_chosen) = (1, 1);
        });
        BackToHall(14, 76);
        TakeLeave(15, 77);
        Reply(16, 82, 35);
        Reply(17, 85, StartBeacons);
        Reply(18, 84, 36);
        Reply(19, 83, StartBeacons);
        Farewell(20, 86);
        Farewell(21, 87, () => (second_try, mission_briefing) = (1, 1));
        Farewell(22, 142);
        Farewell(23, 143);
        Reply(24, 96, () =>
        {
            FindBeaconPlanets();
            // Reply 21 sets mission_briefing, and from then on this answer leads to page 50
            // instead of 49.
            DChange(mission_briefing != 0 ? 50 : 49);
        });
        Farewell(25, 97);
        AddSmallTalk();
        Reply(39, 135, StartBeacons);
        Farewell(40, 124);
        for (int number = 41; number <= 45; number++)
            Farewell(number, 30);
        Farewell(46, 154);
        Farewell(47, 157);
        AddDiplomatReplies();
        AddReportReplies();
        AddSupplyReplies();
        AddHailReplies();
    }

    private void AddSmallTalk()
    {
        Reply(26, 101, AskForTruce);
        Reply(27, 102, 41);
        // The text is given as a function so that Speaker is looked up when the reply is shown,
        // not when it is registered.
        Reply(28, 103, () => Text(103, Name(Speaker)), () => DChange(41));
        Reply(29, 104, 41);
        Reply(30, 105, () => Haggle(truce / 2));
        Reply(31, 106, () => Haggle(truce * 2));
        // The offer is accepted for comparison at a fiftieth of the speaker's wealth: with a
        // wealth of 100000, a truce of 2000 gives page 47 and 1999 gives page 46.
        Reply(32, 107, () => Text(107, truce), () => DChange(truce * 50 >= ShipWealth(Speaker) ? 47 : 46));
        Reply(33, 108, 42);
        Reply(34, 109, 42);
        Reply(35, 103, () => Text(103, Name(Speaker)), () => DChange(43));
        Reply(36, 104, 44);
        Reply(37, 116, Greet);
        Reply(38, 117, Greet);
    }

    private void AddDiplomatReplies()
    {
        Reply(48, 164, ChooseMission);
        Farewell(49, 143);
        Reply(50, 165, 69);
        Reply(51, 166, 70);
        Reply(52, 167, 71);
        Farewell(53, 168, () => second_mission_refused = 1);
        Reply(54, 169, () =>
        {
            StartEscort();
            DChange(72);
        });
        Farewell(55, 170);
        Reply(56, 177, 74);
        Farewell(57, 178, AnnoyDiplomat);
        Reply(58, 179, 76);
        Farewell(59, 180, AnnoyDiplomat);
        TakeLeave(60, 186);
        TakeLeave(61, 187);
        TakeLeave(62, 188);
        TakeLeave(63, 192);
        Farewell(64, 142);
        Farewell(65, 30);
        Farewell(66, 157);
        Farewell(67, 143);
        Farewell(68, 199);
        Farewell(69, 30);
    }

    private void AddSupplyReplies()
    {
        Reply(94, 261, ChooseMission);
        Farewell(95, 262);
        Reply(96, 251, ChooseMission);
        Reply(97, 263, 107);
        Reply(98, 264, 108);
        Reply(99, 265, 109);
        Reply(100, 266, 110);
        Reply(101, 267, NameBesieged);
        Reply(102, 268, NameBesieged);
        Reply(103, 269, 113);
        // The planet is kept by id, with 0 when besieged is null, and last_start takes the current
        // turn.
        Farewell(104, 86, () =>
        {
            (quest_status, planet_supply, last_start) = (Mission.Supply, besieged?.id ?? 0, CurTurn());
            Ether(Text(272, NameAndStar(besieged)), besieged);
        });
        Reply(105, 273, OpenReport);
        Farewell(106, 275, () => third_mission_refused = 1);
        Reply(107, 279, 115);
        // Setting turns_near_player back to 0 restarts that count, as AnnoyDiplomat does.
        Farewell(108, 64, () => (supply_annoy, turns_near_player) = (1, 0));
        Farewell(109, 64);
        Reply(110, 285, 118);
        Farewell(111, 64, () => center_warning = 1);
        Reply(112, 286, 119);
        Farewell(113, 64);
        TakeLeave(114, 187);
        // The turn picks one of pages 125 to 127, and the next reply one of 128 to 130. On turn
        // 301 the remainder is 1, so they lead to 126 and 129; asking again in the same turn gives
        // the same page.
        Reply(115, 299, () => DChange(125 + CurTurn() % 3));
        Reply(116, 300, () => DChange(128 + CurTurn() % 3));
        Farewell(117, 143);
    }

    private void AddHailReplies()
    {
        Farewell(118, 64);
        Farewell(119, 350, () => PayTruce(Speaker, Player, truce));
        Farewell(120, 351);
        Farewell(121, 352, () => PayTruce(Speaker, Player, truce));
        Farewell(122, 353);
        Farewell(123, 64);
        Farewell(124, 64);
        Farewell(125, 358, () =>
        {
            // The target is whatever the speaker's current order points at. If that is not a
            // ship's Character, or there is none, the player gets no order and no battle starts.
            if (ShipOrderObj(Speaker) is not Character target)
                return;

            OrderFollowShip(Player, target, default, false);
            AutoBattle(target);
        });
        Farewell(126, 359);
    }

    private void AnnoyDiplomat()
    {
        diplo_annoy++;
        turns_near_player = 0;
    }

    /// <summary>
    /// The remainder by 16 splits at 8: a value of 21 leaves 5 and gives page 112, while 27 leaves
    /// 11 and gives page 111.
    /// </summary>
    private void NameBesieged() => DChange(Globals.shu_extra_mission % 16 < 8 ? 112 : 111);
}
