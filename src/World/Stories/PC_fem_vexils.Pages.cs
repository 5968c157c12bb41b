/*
 * Builds the table of dialog pages. Each page has a number, a text and the numbers of the answers
 * offered under it; AddPages enters them group by group. Page serves fixed answers, Greeting ends
 * in the common Menu, and Says takes a lambda where names, sums or answers depend on the state of
 * the game. Page and answer numbers are separate series, so the same number can stand for one of
 * each.
 */
namespace Vexils.World.Stories;

// What is said, page by page.
public sealed partial class PC_fem_vexils
{
    private void AddPages()
    {
        Page(0, 33, 0);
        int[] greetings = [33, 34, 35, 23, 36, 25, 37, 27, 38, 39];
        // The texts stand in the order of the pages, from 1 to 10, so moving one changes which
        // page shows it.
        foreach (var (index, text) in greetings.Index())
            Greeting(index + 1, text);
        for (int page = 0; page < 15; page++)
        {
            // Three blocks of five pages; the first two pages of a block lead to another answer
            // than the other three. For page = 6 the block is 1 and the place 1, so page 17 shows
            // text 46 with answer 43.
            Page(11 + page, 40 + page, (page / 5, page % 5 < 2) switch
            {
                (0, true) => 45, (0, _) => 3, (1, true) => 43, (1, _) => 4, (_, true) => 44, _ => 5,
            });
        }

        AddBeaconPages();
        AddStandingPages();
        AddDiplomatPages();
        AddReportPages();
        AddSupplyPages();
        AddHailPages();
    }

    private void AddBeaconPages()
    {
        Page(26, 55, 6);
        Page(27, 56, 7);
        // The name is read inside the lambda, since the speaker differs from one talk to the next.
        Says(28, () => Say(Text(57, Name(Speaker)), 8, 9));
        Page(29, 58, 10);
        Page(30, 59, 11, 12, 13);
        Says(31, () => Say(Text(306, ShipName(Player), reward), 14));
        Page(32, 138, 23);
        Says(33, () => Say(Text(63, ShipName(Player), reward), 15));
        Page(34, 78, 16);
        Page(35, 79, 17, 18, 21);
        Page(36, 80, 19);
        Says(37, () => Say(Text(360, BeaconDays), 20));
        Page(38, 139, 22);
        Says(39, () =>
        {
            // Menu offers answer 2 only while second_try is 0, so from here on it no longer
            // appears.
            second_try = 2;
            Say(Text(95, ShipName(Player)), 24, 25);
        });
        Says(40, text: 98, () =>
        {
            // The answers depend on the price and the purse. With a truce of 100 and 500 in money
            // they are 30, 31, 32 and 38; with no money left they are 30 and 37.
            int money = ShipMoney(Player);
            List<int> offers = [];
            if (truce >= 2)
                offers.Add(30);
            if (truce < money)
                offers.Add(31);
            return money > 0 ? [.. offers, 32, 38] : [.. offers, 37];
        });
    }

    private void AddStandingPages()
    {
        Greeting(41, 99);
        Greeting(42, 100);
        Greeting(43, 110);
        Greeting(44, 111);
        // The truce is made as the page is shown, before its text and menu are put together.
        Greeting(45, 112, () => TruceBetweenShips(Player, Speaker));
        Greeting(46, 113);
        Greeting(47, 114, () => PayTruce(Player, Speaker, truce));
        // Names the speaker if nobody is being guarded.
        Says(48, () => Say(Text(115, Name(guarded ?? Speaker)), Menu()));
        Page(49, 119, 39, 40);
        Page(50, 134, 39, 40);
        Page(51, 140, 22);
        Page(52, 141, 23);
        int[] refusals = [40, 41, 144, 145, 146, 50, 51, 147, 148, 149];
        // Fills pages 53 to 62, the first five with answer 41 and the rest with 42. Page 63
        // follows directly, so a longer list would run into it.
        foreach (var (index, text) in refusals.Index())
            Page(53 + index, text, index < 5 ? 41 : 42);
        Greeting(63, 150);
        Page(64, 152, 46);
        Page(65, 155, 47);
        Page(66, 156, 47);
    }

    private void AddDiplomatPages()
    {
        Page(67, 158, 49);
        Page(68, 159, 50, 51);
        Page(69, 160, 52);
        Page(70, 161, 52);
        Says(71, () => Say(Text(162, ShipName(Player), EscortDays), 53, 54));
        // RepeatEscort may leave goal null, and then the player's own star is named.
        Says(72, () => Say(Text(322, diplo_name, Name(goal ?? ShipStar(Player))), 55));
        Page(73, 172, 56);
        Page(74, 173, 57);
        Page(75, 174, 58);
        Page(76, 175, 59);
        Says(77, () => Say(Text(207, ShipName(Player), diplo_name), 60));
        Says(78, () => Say(Text(307, ShipName(Player), reward), 61));
        Page(79, 249, 62);
        Page(80, 191, 63);
        Page(81, 139, 64);
        Page(82, 193, 64);
        Page(83, 194, 65);
        Page(84, 155, 66);
        Page(85, 195, 66);
        Page(86, 196, 67);
        Page(87, 362, 68);
        Page(88, 198, 69);
    }

    private void AddSupplyPages()
    {
        Page(105, 252, 95);
        // An even shu_extra_mission leads to answer 97, an odd one to 98.
        Says(106, () => Say(Text(253, ShipName(Player), Globals.shu_name, Globals.shu_name),
            Globals.shu_extra_mission % 2 == 0 ? 97 : 98));
        Page(107, 254, 99);
        Page(108, 255, 100, 101, 106);
        Page(109, 256, 100, 101);
        Page(110, 257, 102, 106);
        Says(111, () => Say(Text(270, NameAndStar(besieged)), 103));
        Says(112, () => Say(Text(271, NameAndStar(besieged)), 103));
        Page(113, 260, 104);
        Page(114, 276, 107);
        Page(115, 277, 108);
        Page(116, 302, 109);
        Page(117, 282, 110);
        Page(118, 364, 112);
        Page(119, 284, 111);
        Says(120, () => Say(Text(335, reward), 114));
        // These two loops fill pages 121 to 124 and 125 to 130, with texts numbered in step; page
        // 131 comes right after them.
        for (int mood = 0; mood < 4; mood++)
            Page(121 + mood, 289 + mood, 115, 116);
        for (int answer = 0; answer < 6; answer++)
            Page(125 + answer, 293 + answer, 113);
        Page(131, 308, 117);
    }

    /// <summary>For when one of them calls the player.</summary>
    private void AddHailPages()
    {
        Page(132, 337, 124);
        Says(133, () => Say(Text(347, ShipName(Player), truce), 121, 122));
        Says(134, () => Say(Text(348, ShipName(Player), truce), 119, 120));
        Page(135, 343, 118);
        Page(136, 363, 118);
        Page(137, 345, 118);
        Page(138, 346, 0);
        Page(139, 354, 123);
        Page(140, 355, 123);
        // If the speaker's order has no target, the speaker is named instead.
        Says(141, () => Say(Text(356, ShipName(Player), Name(ShipOrderObj(Speaker) ?? Speaker)), 125, 126));
    }

    /// <summary>Most texts call the player by the ship's name.</summary>
    private void Page(int number, int text, params int[] offers) =>
        Says(number, () => Say(Text(text, ShipName(Player)), offers));

    private void Greeting(int number, int text, Action? effect = null) => Says(number, () =>
    {
        // Runs first, so that Menu already sees what the effect has changed.
        effect?.Invoke();
        Say(Text(text, ShipName(Player)), Menu());
    });

    /// <summary>All that can be said to one of them.</summary>
    private int[] Menu()
    {
        List<int> offers = [];
        // Offers that belong to a mission end with the coalition. They are added first and so
        // stand above the lasting ones.
        if (!CoalitionDefeated())
        {
            // The first three offers need Friendly relations.
            if (max_relation >= Friendly && HasThirdMission)
                offers.Add(Globals.shu_extra_mission != 0 ? 96 : 94);
            if (max_relation >= Friendly && HasSecondMission)
                offers.Add(48);
            if (max_relation >= Friendly && quest_status == Mission.FollowerFound)
                offers.Add(105);
            // The way into the first mission: the player must be in the pirate clan, not be hated,
            // and have neither a mission nor an earlier second_try.
            if (ShipInPirateClan(Player) && player_hate == 0 && quest_status == Mission.None && second_try == 0)
                offers.Add(2);
        }

        // Answer 1 comes last in both lists. At Level 0 the list also has 26, 35 and 36; at other
        // levels 27, 28 and 29 take their place.
        return Level == 0 ? [.. offers, 26, 33, 34, 35, 36, 1] : [.. offers, 33, 34, 27, 28, 29, 1];
    }

    private object[] NameAndStar(Planet? planet)
    {
        // Without a planet PlanetNew stands in. The result is two arguments for a text, the
        // planet's name and then its star's, so callers can spread it into a longer list.
        planet ??= PlanetNew;
        return [Name(planet), Name(planet?.star)];
    }
}
