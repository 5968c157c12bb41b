/*
 * Watches the galaxy each turn for the victories that end the story, and holds the talks through
 * which the player picks an ending. NextTurn sends radio messages, notes the kind of pirate
 * victory and opens the clan's planet. The constructor builds the talks as a graph: a talk opens a
 * page, a page lists replies by number, and a reply leads to another page, ends the game or starts
 * the closing video. Flags that go from 0 to 1 keep each message to a single sending, and
 * Serialize carries them through saves.
 */
namespace Vexils.World.Stories;

/// <summary>
/// What becomes of the clan in the end. It only listens to the galaxy and speaks on the radio. Its talks wait for
/// whoever opens them: the clan's thanks, the chair, and the flag that still hangs by the vexil center's window.
/// </summary>
public sealed class PC_final : GameScenario
{
    /// <summary>The kind of victory after which the clan holds what it can.</summary>
    private const int Conquest = 3;

    private int GroupNew;
    private Planet? PlanetNew;
    private Star? StarNew;

    /// <summary>
    /// 1 once the clan has conquered and is down to a single system.
    /// </summary>
    private int capture_allowed;
    private int capture_attempt;
    /// <summary>
    /// 1 once an answer has opened the clan's planet through OpenClanPlanet.
    /// </summary>
    private int clan_win_choice;
    private int clan_win_ether;
    private int coal_defeat_grats;
    /// <summary>
    /// The last choice other than 0 given to Outro.
    /// </summary>
    private int domic_win_choice;
    private int domic_win_ether;
    private int end_type;
    /// <summary>
    /// The first result of PirateWin other than 0; later ones do not replace it.
    /// </summary>
    private int pirate_win_type;

    public PC_final()
        : base(nameof(PC_final))
    {
        State("StateNew");
        // The message is a page number, matched by the Says and SaysToPlayer calls below, and does
        // not follow the number in the talk's name.
        Talk("DialogRCWin4", message: 4);
        Talk("DialogPBWin1", message: 0);
        Talk("DialogPBWin2", message: 1);
        Talk("DialogPBWin3", message: 2);
        Talk("DialogPBWin4", message: 3);
        Talk("DialogRCWin1", message: 9);
        Talk("DialogRCWin2", message: 8);
        Talk("DialogRCWin3", message: 10);
        Talk("DialogRCWin5", message: 5);
        Talk("DialogPBAfter", EnterShop);
        // Depends on rank at the moment the talk opens, as does the ending behind reply 28, which
        // both pages offer.
        Talk("DialogPBRetire", () => DChange(HasLionsShare ? 20 : 21));
        Talk("DialogPBGrats", message: 24);

        // Pages, texts and replies are numbered separately. After the text come the replies on
        // offer, so page 1 shows text 151 with replies 0 and 1.
        SaysToPlayer(0, text: 149, 0);
        SaysToPlayer(1, text: 151, 0, 1);
        SaysToPlayer(2, text: 125, 2);
        SaysToPlayer(3, text: 126, 2, 3);
        SaysToPlayer(4, text: 154, 6);
        SaysToPlayer(5, text: 240, 4, 5, 36);
        SaysToPlayer(6, text: 152, 26);
        SaysToPlayer(7, text: 146, 7);
        // Three questions about the end of the dominators open here. Page 8 leads to pages 11 to
        // 13 and Outro kind 2, page 10 to pages 16 to 18 and kind 3. Page 9 leads to pages 14 and
        // 15 and kind 1, either directly or by way of page 28.
        Says(8, text: 158, 8, 9, 10);
        Says(9, text: 249, 14, 15, 37);
        Says(10, text: 160, 18, 19, 20);
        Says(11, text: 161, 11, 12, 13);
        Says(12, text: 162, 11, 12, 13);
        Says(13, text: 163, 11, 12, 13);
        Says(14, text: 164, 16, 17);
        Says(15, text: 165, 24, 25);
        Says(16, text: 166, 21, 22, 23);
        Says(17, text: 167, 21, 22, 23);
        Says(18, text: 168, 21, 22, 23);
        SaysToPlayer(19, text: 180, 27);
        SaysToPlayer(20, text: 201, 28, 29);
        SaysToPlayer(21, text: 202, 28, 29);
        Says(22, text: 203, 30);
        // Built when the page is shown, as the planet must be looked up then. EnterShop opens this
        // page only after finding that planet.
        Says(23, () => Say(Text(227, Player.Name, Name(PlanetPirateClan())), 31));
        SaysToPlayer(24, text: 232, 32);
        SaysToPlayer(25, text: 233, 33, 34);
        Says(26, text: 234, 35);
        SaysToPlayer(27, text: 241, 4, 5);
        Says(28, text: 248, 38, 39);

        // The ending is worked out when the reply is chosen: 5 while the Five Flags stand,
        // otherwise 13 or 11 by LastEnding.
        BackToHall(0, text: 116, () => EndGame(CoalitionDefeated() ? LastEnding : 5));
        Reply(1, text: 117, FlyOn);
        BackToHall(2, text: 118, () => EndGame(CoalitionDefeated() ? LastEnding : 6));
        Reply(3, text: 119, FlyOn);
        BackToHall(4, text: 120, () => EndGame(7));
        Reply(5, text: 121, leadsTo: 6);
        BackToHall(6, text: 122, () => EndGame(7));
        ToHangar(7, text: 144);
        Reply(8, text: 169, leadsTo: 12);
        Reply(9, text: 170, leadsTo: 11);
        Reply(10, text: 171, leadsTo: 13);
        BackToHall(11, text: 172, () => Outro(kind: 2));
        BackToHall(12, text: 173, () => Outro(kind: 2));
        BackToHall(13, text: 174, () => Outro(kind: 2));
        Reply(14, text: 175, leadsTo: 14);
        Reply(15, text: 176, leadsTo: 15);
        // Pages 14 and 15 share the kind but pass choice 1 or 2, which is how Outro remembers
        // which of them was taken.
        BackToHall(16, text: 172, () => Outro(kind: 1, choice: 1));
        BackToHall(17, text: 174, () => Outro(kind: 1, choice: 1));
        Reply(18, text: 169, leadsTo: 16);
        Reply(19, text: 170, leadsTo: 17);
        Reply(20, text: 171, leadsTo: 18);
        BackToHall(21, text: 172, () => Outro(kind: 3));
        BackToHall(22, text: 173, () => Outro(kind: 3));
        BackToHall(23, text: 174, () => Outro(kind: 3));
        BackToHall(24, text: 172, () => Outro(kind: 1, choice: 2));
        BackToHall(25, text: 174, () => Outro(kind: 1, choice: 2));
        BackToHall(26, text: 177, OpenClanPlanet);
        ToShop(27, text: 179);
        BackToHall(28, text: 204, () => EndGame(HasLionsShare ? 13 : 14));
        Reply(29, text: 205, leadsTo: 22);
        BackToHall(30, text: 206);
        ToShop(31, text: 228);
        Reply(32, text: 235, () =>
        {
            coal_defeat_grats = 1;
            DChange(25);
        });
        Reply(33, text: 236, leadsTo: 26);
        BackToHall(34, text: 237);
        BackToHall(35, text: 238);
        Reply(36, text: 242, leadsTo: 27);
        Reply(37, text: 244, leadsTo: 28);
        Reply(38, text: 247, leadsTo: 14);
        Reply(39, text: 246, leadsTo: 15);
    }

    /// <summary>
    /// The comparison is strict, so it begins at rank 7.
    /// </summary>
    private static bool HasLionsShare => GetShipPirateRank(Player) > (PirateRankType)6;

    /// <summary>With the Five Flags down, it depends on the dominators.</summary>
    private static int LastEnding => DomiksDefeated() ? 13 : 11;

    public override bool ReadyToRun() => !ServiceLocator.Get<ITutorialService>().IsTutorialActive();

    public override void NextTurn()
    {
        bool inSpace = ShipInNormalSpace(Player);
        // Outside open space the flag stays 0, so the message waits for a later turn instead of
        // being lost.
        if (clan_win_ether == 0 && HasLionsShare && PirateWin() is 1 or 2 or Conquest && inSpace)
        {
            clan_win_ether = 1;
            Ether(Text(PirateWin() == Conquest ? 187 : 186));
        }

        // Asked only until there is an answer, which keeps the first kind of victory even if
        // PirateWin changes later.
        if (pirate_win_type == 0)
            pirate_win_type = PirateWin();
        HearOfDominators();
        if (PlanetPirateClan() is { } planet)
            WatchClanPlanet(planet, inSpace);
    }

    /// <summary>
    /// A field left out here would be back at its default after loading; a clan_win_ether of 0, for
    /// one, would let its message be sent again. The Dropped and Unused calls have no field behind
    /// them but keep their place among the others.
    /// </summary>
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref capture_allowed);
        archive.Value(ref capture_attempt);
        archive.Value(ref clan_win_choice);
        archive.Value(ref clan_win_ether);
        archive.Value(ref coal_defeat_grats);
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPBAfter", "DialogPBGrats", "DialogPBRetire", "DialogPBWin1", "DialogPBWin2",
            "DialogPBWin3", "DialogPBWin4", "DialogRCWin1", "DialogRCWin2", "DialogRCWin3", "DialogRCWin4",
            "DialogRCWin5");
        archive.Value(ref domic_win_choice);
        archive.Value(ref domic_win_ether);
        archive.Unused("dtype");
        archive.Value(ref end_type);
        archive.Unused("EndState");
        archive.Value(ref GroupNew);
        archive.Unused("last_turn_taxes");
        archive.Value(ref pirate_win_type);
        archive.Ref(ref PlanetNew);
        archive.Ref(ref StarNew);
    }

    private void HearOfDominators()
    {
        // Even with the dominators beaten, this waits while Zodire exists and the research value
        // is neither 0 nor 3. A value of 1 holds it back only as long as Zodire() finds something.
        if (domic_win_ether != 0 || !DomiksDefeated()
            || (Globals.zodire_new_research is not (0 or 3) && Zodire() is not null))
            return;

        // Set whether or not a message follows, so the news is weighed once, by how the coalition
        // stands on that turn.
        domic_win_ether = 1;
        if (CoalitionDefeated())
            Ether(Text(197, Player.Name, Player.Name));
    }

    private void WatchClanPlanet(Planet planet, bool inSpace)
    {
        var (home, here) = (planet.star, ShipStar(Player));
        bool hasConquered = PirateWin() == Conquest;
        int held = ControlledSystems(StarOwners.Pirates);
        // Needs exactly one system left to the clan after its conquest. The flag and the call for
        // the home star come first; the message follows only if Normals still hold a system.
        if (capture_allowed == 0 && hasConquered && held == 1)
        {
            capture_allowed = 1;
            NoComeRurerToStar(home, 0);
            if (ControlledSystems(StarOwners.Normals) > 0)
                Ether(Text(229, Name(home)), home);
        }

        // Takes at least three kills of pirates in the current system, which must lie in the same
        // sector as the clan's home. After a conquest it must be the home system itself, with the
        // clan still holding others.
        if (capture_attempt == 0 && inSpace && StarToCon(here) == StarToCon(home) && !CoalitionDefeated()
            && ShipKillFactionInCurSystem(Player, StarOwners.Pirates) > 2
            && (!hasConquered || (here == home && held > 1)))
        {
            capture_attempt = 1;
            Ether(Text(239, Player.Name, Name(here)), here);
        }

        // Tried each turn until the planet has an owner in this range; Unlock then sets the flag
        // that stops the check.
        if (Globals.pirate_planet_unlocked == 0 && planet.owner <= OwnerType.Vize)
            Unlock(planet);
    }

    /// <summary>
    /// The owner decides the page: 19 while the clan holds the planet, 23 once an owner up to Vize
    /// does. In other cases no page is chosen here.
    /// </summary>
    private void EnterShop()
    {
        if (PlanetPirateClan() is { owner: OwnerType.PirateClan })
            DChange(19);
        else if (PlanetPirateClan() is { owner: <= OwnerType.Vize })
            DChange(23);
    }

    /// <summary>
    /// The way to play on after a victory: it marks the thanks as given, opens the planet and shows
    /// page 7, whose one reply goes to the hangar.
    /// </summary>
    private void FlyOn()
    {
        coal_defeat_grats = 1;
        OpenClanPlanet();
        DChange(7);
    }

    private void OpenClanPlanet()
    {
        // Set even if no clan planet is found, since it records the player's answer and not the
        // unlocking.
        clan_win_choice = 1;
        if (PlanetPirateClan() is { } planet)
            Unlock(planet);
    }

    /// <summary>
    /// Flag and landing rule change together. NextTurn and the replies both come here, and the flag
    /// keeps NextTurn from repeating it.
    /// </summary>
    private static void Unlock(Planet planet)
    {
        Globals.pirate_planet_unlocked = 1;
        NoLanding(planet, 0);
    }

    private void Outro(int kind, int choice = 0)
    {
        // A choice of 0 means none was made, so an earlier one is kept. Kinds 2 and 3 rely on
        // this, as they pass no choice.
        domic_win_choice = choice == 0 ? domic_win_choice : choice;
        end_type = kind;
        StartVideo("data/outro.vdo", "Outro");
    }

    /// <summary>
    /// The name goes in twice, for texts with two places to fill, and is read when the page is
    /// shown, not when the story is built.
    /// </summary>
    private void SaysToPlayer(int number, int text, params int[] offers) =>
        Says(number, () => Say(Text(text, Player.Name, Player.Name), offers));

    /// <summary>There is no counter, so the page offers no such answer.</summary>
    private void ToShop(int number, int text) => Reply(number, text, () => $"shop~{Text(text)}", static () => { });
}
