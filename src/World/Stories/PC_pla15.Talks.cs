/*
 * Lays out the talks as a graph: Talk picks the first message, Says gives a message its text and
 * the numbers of its answers, and an answer leads to another message or ends the talk. Messages
 * and answers are numbered separately, so answer 9 leads to message 10. Meet guards the talks of
 * the crew, who are won over by the right chain of answers, and the code on the last answer does
 * the hiring. The states name these talks, so both sides must use the same names.
 */
namespace Vexils.World.Stories;

// What everybody says. Numbers stand in the order of the talks: the crew, the adviser, and the battle with its guests.
public sealed partial class PC_pla15
{
    private void AddTalks()
    {
        Talk("DialogPlanet", message: 0);
        Talk("DialogDuvivu", () => Meet(message: 3));
        Talk("DialogPlanetCancel", message: 1);
        Talk("DialogVize", () => Meet(message: 14));
        Talk("DialogZur", () => Meet(message: 22));
        Talk("DialogDirud", () =>
        {
            // While a duel is on, he has only the reminder in message 41; CountKnocks clears the
            // field and brings the usual talk back.
            if (dirud_start_hp != 0)
                DChange(41);
            else
                Meet(message: 31);
        });
        Talk("DialogDirudYes", message: 39);
        Talk("DialogPeople", () => Meet(message: 42));
        Talk("DialogAdvisor", () =>
        {
            // Unlike the crew, the adviser needs no good terms, only that he and the player aren't
            // enemies.
            if (!IsFighting)
                DChange(46);
        });
        Talk("DialogRuler", () =>
        {
            // Message 64 is for the battle and 63 for the time before it. Once quest_state is past
            // Fight, no message is chosen here.
            if (quest_state <= Fight)
                DChange(quest_state == Fight ? 64 : 63);
        });
        Talk("DialogOnAWay", message: 58);
        Talk("DialogBusy", message: 59);
        Talk("DialogRulerStart", message: 69);
        Talk("DialogRulerHelp", message: 71);
        Talk("DialogRulerWin", message: 72);
        Talk("DialogAdvisor2", message: 73);
        Talk("DialogLiner", message: 76);
        Talk("DialogBambai", message: 77);
        Talk("DialogContinue", message: 81);
        Talk("DialogPeopleAttack", message: 45);
        Talk("DialogBambaiKill", message: 78);
        Talk("DialogDirudNo", message: 40);
        Talk("DialogCancelPirate", message: 82);

        Says(0, () => Say(Text(310, Player.Name, Player.Name), 0, 2));
        Says(1, () => Say(Text(311, Player.Name), 1));
        // CrewNames is called inside the lambda, so the list is made when the message is shown,
        // not when the talks are set up.
        Says(2, () => Say(Text(285, CrewNames()), 3));
        Says(3, text: 107, 4);
        Says(4, text: 108, 5);
        Says(5, text: 109, 6);
        // Paying is offered only to those who can afford it, which is what lets answer 7 subtract
        // Price without a check of its own.
        Says(6, () => Say(Text(312, Price), ShipMoney(Player) >= Price ? [7, 8] : [8]));
        // Of the answers after paying, only 9 and then 14 lead to answer 16, which hires Duvivu.
        // The rest end in farewell 12, with the money already gone.
        Says(7, text: 286, 9, 10, 11);
        Says(8, text: 112, 12);
        Says(9, text: 113, 12);
        Says(10, text: 114, 13, 14, 15);
        Says(11, text: 115, 12);
        Says(12, text: 116, 16);
        Says(13, text: 117, 12);
        Says(14, text: 287, 17);
        Says(15, text: 135, 18);
        // Vize is won by answer 20 and then 24; 19, 22 and 23 all come to farewell 21.
        Says(16, text: 136, 19, 20);
        Says(17, text: 137, 21);
        Says(18, text: 138, 22, 23, 24);
        Says(19, text: 288, 21);
        Says(20, text: 140, 21);
        Says(21, text: 289, 25);
        // Zur is won by 27, 33, 28, then 31 or 32, and last 35. Answers 26, 29 and 34 lead out of
        // the talk.
        Says(22, text: 150, 26, 27);
        Says(23, text: 290, 29, 33);
        Says(24, text: 152, 30);
        Says(25, text: 304, 31, 32);
        Says(26, text: 154, 28);
        Says(27, text: 155, 34, 35);
        Says(28, text: 156, 34, 35);
        Says(29, text: 157, 36);
        Says(30, text: 158, 30);
        Says(31, text: 168, 37);
        Says(32, text: 169, 38);
        Says(33, text: 170, 39);
        // Answer 41 only adds a message and comes back to 40 and 42, so it costs nothing. The duel
        // lies behind 42 and then 45.
        Says(34, text: 171, 40, 41, 42);
        Says(35, text: 172, 43);
        Says(36, text: 173, 40, 42);
        Says(37, text: 313, 44, 45);
        Says(38, text: 314, 46);
        Says(39, text: 176, 47);
        Says(40, text: 177, 48);
        Says(41, text: 178, 49);
        Says(42, text: 179, 50);
        Says(43, text: 180, 51);
        Says(44, text: 181, 52, 53);
        Says(45, text: 315, 54);
        Says(46, text: 183, 55, 58);
        // Built anew each time, so a captain hired meanwhile is no longer asked about. Answer 68
        // is always added, or the list would be empty once all four are hired.
        Says(47, text: 184, () => [.. StillMissing, 68]);
        Says(48, text: 185, 57);
        Says(49, text: 186, 59);
        Says(50, text: 187, 60, 61);
        // Answer 55 leads back to message 47, so the player can still ask about the crew after
        // this branch.
        Says(51, text: 188, 55);
        Says(52, text: 291, 62);
        Says(53, text: 190, 63);
        Says(54, text: 191, 68);
        Says(55, text: 192, 68);
        Says(56, text: 193, 68);
        Says(57, text: 194, 68);
        Says(58, text: 195, 69);
        Says(59, () => Say(Text(196, Player.Name), 70, 71, 72));
        Says(60, text: 197, 73);
        Says(61, text: 198, 74);
        Says(62, text: 199, 75);
        Says(63, () => Say(Text(233, Player.Name), 76, 78));
        Says(64, text: 234, 80);
        Says(65, text: 235, 77);
        Says(66, text: 236, 79);
        Says(67, text: 237, 81);
        Says(68, () => Say(Text(238, Player.Name), 82));
        Says(69, () => Say(Text(301, Player.Name, Name(PlanetNew), Name(GroupToShip(GroupLiner))), 83));
        Says(70, text: 247, 84);
        Says(71, () => Say(Text(248, Player.Name), 85, 86));
        Says(72, () => Say(Text(249, Player.Name), 87));
        Says(73, text: 254, 88);
        Says(74, text: 255, 89);
        Says(75, text: 256, 90);
        Says(76, text: 257, 91);
        Says(77, text: 258, 92);
        Says(78, text: 259, 93);
        Says(79, text: 260, 94);
        Says(80, text: 261, 95);
        Says(81, text: 272, 96);
        Says(82, () => Say(Text(308, Player.Name, Player.Name), 97));

        Reply(0, text: 99, Begin);
        TakeLeave(1, text: 309);
        TakeLeave(2, text: 119);
        TakeLeave(3, text: 120);
        Reply(4, text: 121, leadsTo: 4);
        Reply(5, text: 122, leadsTo: 5);
        Reply(6, text: 123, leadsTo: 6);
        // Takes the money before moving on, as the questions come only after payment.
        Reply(7, text: 124, () =>
        {
            AddMoney(Player, -Price);
            DChange(7);
        });
        Farewell(8, text: 316);
        Reply(9, text: 293, leadsTo: 10);
        Reply(10, text: 127, leadsTo: 8);
        Reply(11, text: 128, leadsTo: 9);
        Farewell(12, text: 129);
        Reply(13, text: 130, leadsTo: 11);
        Reply(14, text: 131, leadsTo: 12);
        Reply(15, text: 132, leadsTo: 13);
        // Hiring sits on the closing answer, so leaving the talk earlier hires nobody. The change
        // of hired is then noticed by the captain's waiting state, which sends the ship to
        // StarNew.
        ToStar(16, text: 133, () => Hire(Duvivu));
        Reply(17, text: 142, leadsTo: 15);
        Reply(18, text: 143, leadsTo: 16);
        Reply(19, text: 144, leadsTo: 17);
        Reply(20, text: 145, leadsTo: 18);
        Farewell(21, text: 294);
        Reply(22, text: 146, leadsTo: 19);
        Reply(23, text: 147, leadsTo: 20);
        Reply(24, text: 295, leadsTo: 21);
        ToStar(25, text: 149, () => Hire(Vize));
        Farewell(26, text: 159);
        Reply(27, text: 160, leadsTo: 23);
        Reply(28, text: 153, leadsTo: 25);
        Reply(29, text: 161, leadsTo: 24);
        Farewell(30, text: 129);
        Reply(31, text: 162, leadsTo: 27);
        Reply(32, text: 163, leadsTo: 28);
        Reply(33, text: 164, leadsTo: 26);
        Reply(34, text: 165, leadsTo: 30);
        Reply(35, text: 166, leadsTo: 29);
        ToStar(36, text: 167, () => Hire(Zur));
        Reply(37, text: 200, leadsTo: 32);
        Reply(38, text: 201, leadsTo: 33);
        Reply(39, text: 202, leadsTo: 34);
        Reply(40, text: 203, leadsTo: 35);
        Reply(41, text: 204, leadsTo: 36);
        Reply(42, text: 205, leadsTo: 37);
        Farewell(43, text: 206);
        Farewell(44, text: 207);
        Reply(45, text: 208, leadsTo: 38);
        // Only opens the duel; Dirud is hired by answer 47, reached through message 39 when
        // CountKnocks finds the hull worn down enough.
        Farewell(46, text: 209, BeginDuel);
        ToStar(47, text: 210, () => Hire(Dirud));
        Farewell(48, text: 129);
        Farewell(49, text: 129);
        Reply(50, text: 211, leadsTo: 43);
        Reply(51, text: 212, leadsTo: 44);
        Farewell(52, text: 213);
        // Nobody is hired yet at this point. The captain first has to finish the pirate in
        // StateKillPirate, whose code calls Hire.
        ToStar(53, text: 214, CallEvilPirate);
        Farewell(54, text: 215);
        Reply(55, text: 299, leadsTo: 47);
        Reply(56, text: 217, leadsTo: 48);
        Farewell(57, text: 129);
        Reply(58, text: 218, leadsTo: 49);
        Reply(59, text: 219, leadsTo: 50);
        Reply(60, text: 220, leadsTo: 51);
        Reply(61, text: 221, leadsTo: 52);
        Reply(62, text: 222, leadsTo: 53);
        Farewell(63, text: 129);
        // Answers 64 to 67 are the ones StillMissing hands out, one for each captain, and each
        // leads to its own hint and then to farewell 68.
        Reply(64, text: 223, leadsTo: 55);
        Reply(65, text: 224, leadsTo: 56);
        Reply(66, text: 225, leadsTo: 57);
        Reply(67, text: 226, leadsTo: 54);
        Farewell(68, text: 129);
        Farewell(69, text: 129);
        Reply(70, text: 227, leadsTo: 60);
        Reply(71, text: 228, leadsTo: 61);
        Reply(72, text: 229, leadsTo: 62);
        Farewell(73, text: 230);
        Farewell(74, text: 231);
        Farewell(75, text: 232);
        Reply(76, text: 239, leadsTo: 65);
        Farewell(77, text: 240);
        Reply(78, text: 241, leadsTo: 66);
        Farewell(79, text: 242);
        Reply(80, text: 243, leadsTo: 67);
        Reply(81, text: 244, leadsTo: 68);
        Farewell(82, text: 245);
        // The ruler's greeting runs from message 69 through 70 to a farewell; it is opened by
        // GreetAsRuler, not by the player.
        Reply(83, text: 250, leadsTo: 70);
        Farewell(84, text: 129);
        Farewell(85, text: 251);
        Farewell(86, text: 252);
        Farewell(87, text: 253);
        Reply(88, text: 262, leadsTo: 74);
        Reply(89, text: 263, leadsTo: 75);
        Farewell(90, text: 264);
        Farewell(91, text: 265);
        Farewell(92, text: 266);
        Reply(93, text: 267, leadsTo: 79);
        Reply(94, text: 268, leadsTo: 80);
        Farewell(95, text: 269);
        Farewell(96, text: 273);
        TakeLeave(97, text: 309);
    }

    /// <summary>The adviser knows something about each of them but the captain of the People.</summary>
    private IEnumerable<int> StillMissing => new[] { (Dirud, 67), (Vize, 64), (Zur, 65), (Duvivu, 66) }
        .Where(each => hired[each.Item1] == 0).Select(each => each.Item2);

    private static bool IsFighting => IsEnemy(Player, GetTalkShip());

    /// <summary>Only who thinks well of the player listens.</summary>
    private static void Meet(int message)
    {
        // When a condition fails, or there is no ship to talk to, DChange isn't called and the
        // chain of answers is never entered. The relation is that of the ship to the player, not
        // the reverse.
        if (!IsFighting && GetTalkShip() is { } ship && RelationToVexil(ship, Player) >= GoodTerms)
            DChange(message);
    }

    /// <summary>
    /// The wording is a lambda because it names StarNew, which has to be looked up when the answer
    /// is shown. The code passed in runs when the answer is chosen.
    /// </summary>
    private void ToStar(int number, int text, Action code) =>
        Reply(number, text, () => Leaving(Text(text, Name(StarNew))), code);
}
