/*
 * Runs the escort from its start to its end. StartEscort clears the counters and lists, brings the
 * diplomat to the player's star and puts him into GroupDiplo. From then on DiplomatDay handles his
 * day: WatchDiplomat records his way, the ships near him and how long the player has been close or
 * away. The outcome is left in quest_status and suspicious_ship_id, which CheckEscort reads once
 * the group is empty.
 */
namespace Vexils.World.Stories;

// A diplomat loses briefcases, and the player is to see who picks them up, without being seen too often himself.
public sealed partial class PC_fem_vexils
{
    private const int EscortDays = 100;
    private const int DaysLost = 15;
    private const int SightDistance = 3000;

    private long diplo_id;
    private string diplo_name = "";

    /// <summary>1 once a government has sent the player after a second diplomat.</summary>
    private int diplo_try;
    private int diplo_annoy;
    private int observe_start;
    private int turns_near_player;
    private int turns_without_player;

    private long last_star;
    private int last_turn_diplo;

    /// <summary>1 if the diplomat was in a port the day before.</summary>
    private int last_turn_in_space;

    private ScriptArray visited_stars_list = newarray(0);
    private ScriptArray visited_planets_list = newarray(0);
    private ScriptArray nearby_stars_list = newarray(0);
    private ScriptArray suspicious_ships_list = newarray(0);

    /// <summary>The follower; 0 while there is none, -1 once the player has lost sight of it all.</summary>
    private long suspicious_ship_id;
    private string suspicious_ship_name = "";

    /// <summary>
    /// Adds only what is not yet in the list, so the lists filled through it hold no doubles.
    /// </summary>
    private static void Note(ScriptArray list, object what)
    {
        if (ArrayFind(list, what) < 0)
            ArrayAdd(list, what);
    }

    /// <summary>
    /// Lazy, so callers that take a few stars do not walk the whole galaxy. Numbers without a star
    /// give null, which OfType drops.
    /// </summary>
    private static IEnumerable<Star> Neighbours(Star star) =>
        Enumerable.Range(1, GalaxyStars() - 1).Select(number => StarNearbyStars(star, number)).OfType<Star>();

    private void RepeatEscort()
    {
        // May be null if no neighbour belongs to the Normals; the page that names the goal then
        // falls back on the player's star.
        goal = Neighbours(ShipStar(Player)).FirstOrDefault(star => StarOwner(star) == StarOwners.Normals);
        diplo_try = 1;
        StartEscort();
        DChange(77);
    }

    private void StartEscort()
    {
        var home = ShipStar(Player);
        (quest_status, observe_start) = (Mission.Escort, CurTurn() + 1);
        (diplo_annoy, turns_near_player, turns_without_player) = (0, 0, 0);
        (last_star, last_turn_diplo, last_turn_in_space) = (0, 0, 0);
        (suspicious_ship_id, suspicious_ship_name) = (0, "");
        (visited_planets_list, suspicious_ships_list) = (newarray(0), newarray(0));
        // Home counts as visited from the start. As last_star is 0, NoteWay will still handle the
        // first star, and Note keeps home from being listed twice.
        visited_stars_list = new ScriptArray(0) { home.id };
        nearby_stars_list = new ScriptArray(0) { home.id };
        foreach (var star in Neighbours(home).Take(4))
            nearby_stars_list.Add(star.id);
        if (BuyTransport(FindPlanetByAdvancement(100, StarOwners.Normals), HullType.Diplomat) is not { } diplomat)
            return;

        (diplo_id, diplo_name) = (diplomat.id, Name(diplomat));
        NoTargetToShip(diplomat, true);
        TransferShip(diplomat, home);
        Ether(Text(311, EscortDays, GameDateTxtByTurn(observe_start), diplo_name), diplomat);
        ShipJoin(GroupDiplo, diplomat);
    }

    private void DiplomatDay()
    {
        var diplomat = currentShip!;
        if (quest_status == Mission.Escort)
            WatchDiplomat(diplomat);
        // Tests the state again because WatchDiplomat may just have changed it. The ship is
        // removed only while he is on a planet in another star than the player's, so it does not
        // vanish before the player's eyes.
        if (quest_status != Mission.Escort && !ShipInStar(diplomat, ShipStar(Player))
            && GetShipPlanet(diplomat) is not null)
        {
            ShipDestroy(diplomat);
            OrderNone(diplomat);
        }
    }

    private void WatchDiplomat(Character diplomat)
    {
        if (Trust(diplomat) < Friendly)
            FailEscort(diplomat, 247);
        // What follows runs at most once a turn, since last_turn_diplo is set at the end. A second
        // pass would count the same day twice.
        if (CurTurn() <= last_turn_diplo)
            return;

        // Must come before last_turn_in_space is renewed below, because NoteWay compares today
        // with the day before.
        NoteWay(diplomat);
        bool isNear = ShipInStar(diplomat, ShipStar(Player));
        // Counts days apart in a row; one day in the same star sets it back to 0.
        turns_without_player = isNear ? 0 : turns_without_player + 1;
        if (IsPlayerHereInSpace(diplomat))
        {
            NoteShips(diplomat);
            NoticePlayer(diplomat);
        }

        // With observe_start on day 11 this can first be true on day 112. It also waits until he
        // is in open space or the player is out of it.
        if (observe_start + EscortDays < CurTurn() && (ShipInNormalSpace(diplomat) || !ShipInNormalSpace(Player)))
        {
            quest_status = Mission.FollowerFound;
            Ether(Text(204));
            Ether(Text(203, Name(diplomat)));
        }

        // The sixteenth day apart in a row loses the trail. The -1 also keeps NoteShips from
        // choosing a follower afterwards.
        if (turns_without_player > DaysLost && suspicious_ship_id == 0)
            (suspicious_ship_id, report_failed) = (-1, 1);
        (last_turn_in_space, last_turn_diplo) = (ShipInNormalSpace(diplomat) ? 0 : 1, CurTurn());
    }

    private void FailEscort(Character diplomat, int why)
    {
        quest_status = Mission.Failed;
        Ether(Text(176, EscortDays, GameDateTxtByTurn(observe_start), Name(diplomat)), diplomat);
        Ether(Text(why, Name(diplomat), ShipName(Player)), diplomat);
    }

    private void NoteWay(Character diplomat)
    {
        if (GetShipPlanet(diplomat) is { } planet)
        {
            // Only the day of arrival is recorded, so a stay of several days counts once, while a
            // later return is added again.
            if (last_turn_in_space == 0)
                visited_planets_list.Add(planet.id);
            ShipRefuel(diplomat);
            ShipRepairEq(diplomat);
        }

        var star = ShipStar(diplomat);
        if (star.id == last_star)
            return;

        last_star = star.id;
        Note(visited_stars_list, star.id);
        Note(nearby_stars_list, star.id);
        // Takes five neighbours first and filters them afterwards, so fewer than five may be
        // noted.
        foreach (var near in Neighbours(star).Take(5).Where(near => StarOwner(near) == StarOwners.Normals))
            Note(nearby_stars_list, near.id);
    }

    /// <summary>The later the day and the more ships around, the likelier one of them is the follower.</summary>
    private void NoteShips(Character diplomat)
    {
        Character[] near = [.. ShipStar(diplomat).allActorsList.Where(ship =>
            ship != diplomat && ShipInNormalSpace(ship) && ShipTypeN(ship) is TShipType.Transport or TShipType.Pirate
            && DistTargets(ship, diplomat) < SightDistance
            && Name(ship) != suspicious_ship_name && !IsEnemy(diplomat, ship) && ShipIsPartner(ship) != Player
            && !ShipInScript(ship))];
        foreach (var ship in near)
            Note(suspicious_ships_list, Name(ship));
        // The sum must exceed 50. With four ships near and a roll of 20, day 75 after
        // observe_start gives 20 + 4 + 1 + 75 - 50 = 50, which is not enough, and day 76 gives 51.
        if (suspicious_ship_id != 0 || near.Length == 0
            || Rnd(1, 25) + near.Length + 1 + CurTurn() - observe_start - EscortDays / 2 <= 50)
        {
            return;
        }

        var follower = near[Rnd(0, near.Length - 1)];
        (suspicious_ship_id, suspicious_ship_name) = (follower.id, Name(follower));
        // The loop above has listed the follower too. Its name is taken out here, and the filter
        // on suspicious_ship_name keeps it out on later days, so the list holds the other ships.
        suspicious_ships_list.Remove(ArrayFind(suspicious_ships_list, suspicious_ship_name));
        object[] names = [Name(follower), Name(diplomat), Name(diplomat), Name(follower)];
        Ether(Text(334, [.. names, .. names, .. names]), follower);
    }

    /// <summary>Whoever fights at the side of a ship may be near it.</summary>
    private void CountDayNear(Character ship)
    {
        bool isAlly = ShipGetBad(ship) is { } enemy && enemy == ShipGetBad(Player);
        // Days must follow one another: a day at FightingDistance or farther, or one as allies,
        // starts the count again.
        turns_near_player = isAlly || DistTargets(ship, Player) >= FightingDistance ? 0 : turns_near_player + 1;
    }

    private void NoticePlayer(Character diplomat)
    {
        CountDayNear(diplomat);
        // While diplo_annoy is 0, it takes a fifth day near him to open the dialog. Once it is
        // set, a third day near him ends the escort.
        if (turns_near_player > 4 && diplo_annoy == 0)
            Dialog(DiplomatSuspects, diplomat);
        if (turns_near_player <= 2 || diplo_annoy == 0)
            return;

        if (diplo_annoy == 1)
            Dialog(DiplomatIsAngry, diplomat);
        FailEscort(diplomat, 246);
    }
}
