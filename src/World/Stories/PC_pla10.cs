/*
 * Leads the player through two tasks at one star, first spreading fear in disguise and then
 * selling arms. Propose picks the star to frighten and a second star whose race lends the
 * disguise. NextDay moves quest_state from 0 through Frightening and Selling to Sold, with
 * Frighten and CountArms each reading the day's deeds for their phase. RecordRelations comes
 * before the disguise and RestoreRelations when Undress takes it off, so these calls must stay
 * paired. At Sold, Speak lets the player report to the ruler.
 */
namespace Vexils.World.Stories;

/// <summary>
/// First a star shall be frightened by what looks like a foreign warrior, then it shall be sold arms. Nobody can dress
/// up as a warrior, and nothing notes extortions and kills, so it fails on the first landing there.
/// </summary>
public sealed class PC_pla10 : TimedErrand
{
    private const int MostDays = 120;
    private const int CrimesNeeded = 5;
    private const int ArmsToSell = 300;
    private const int LongestDetour = 100;

    // The values of quest_state.
    private const int Frightening = 1;
    private const int Selling = 2;
    private const int Sold = 3;

    /// <summary>
    /// Net amount: purchases are taken off again, so it can also fall.
    /// </summary>
    private int arms_sold;
    private int count_extorted;
    private int count_killed;
    /// <summary>
    /// The last turn NextDay has seen. It is saved, so loading within a turn does not make that
    /// turn count as new.
    /// </summary>
    private int last_check;

    /// <summary>1 once the frightened star is short of arms.</summary>
    private int message_time_to_sell;
    private Star? quest_star;

    /// <summary>Whose warriors are to be blamed.</summary>
    private Star? quest_star2;
    /// <summary>
    /// Stays 0 until the player first enters quest_star.
    /// </summary>
    private int quest_state;
    private int warrior_race;

    public PC_pla10()
        : base(nameof(PC_pla10))
    {
        State("StateNew");
        TalkOfTask(MostDays);
        Talk("DialogComplete", () =>
        {
            Succeed(Text(93, Name(PlanetNew)));
            DChange(1);
        });
        Talk("DialogPlanetCancel", message: 2);

        Says(0, () => Say(Text(99, Player.Name, Name(quest_star), Name(quest_star2), CrimesNeeded, Name(quest_star),
            Deadline), 0, 2));
        Says(1, () => Say(Text(82, Player.Name), 1));
        Says(2, () => Say(Text(97, Player.Name), 3));

        TakeLeave(0, text: 74, () =>
        {
            // The player is given exactly the amount he has to sell, 300, so he need not buy any
            // if he sells it all at the right star.
            AddItemToStorage(CreateGoods(ItemType.Arms, ArmsToSell));
            Accept(Text(100, Name(PlanetNew), Name(StarNew), CrimesNeeded, Name(quest_star), Deadline), quest_star);
        });
        TakeLeave(1, text: 75);
        TakeLeave(2, text: 76);
        TakeLeave(3, text: 98);
    }

    /// <summary>
    /// Both kinds of deed add up: three extortions and two kills make the five that are needed.
    /// </summary>
    private bool HasFrightened => count_extorted + count_killed >= CrimesNeeded;

    /// <summary>
    /// Evaluated at each use, so a planet that changes its owner joins or drops out at once.
    /// Planets without an owner are left out.
    /// </summary>
    private IEnumerable<Planet> Customers => quest_star!.planetList.Where(planet => planet.owner != OwnerType.None);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("arms_quantity");
        archive.Value(ref arms_sold);
        archive.Value(ref count_extorted);
        archive.Value(ref count_killed);
        archive.Unused("count_sorted", "counter", "counter2", "counter3");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogComplete", "DialogPlanet", "DialogPlanetCancel", "EndState", "extort_flag");
        archive.Value(ref GroupNew);
        archive.Value(ref last_check);
        archive.Value(ref message_time_to_sell);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref quest_star);
        archive.Ref(ref quest_star2);
        archive.Value(ref quest_started);
        archive.Value(ref quest_state);
        archive.Unused("req_num");
        archive.Value(ref script_num);
        archive.Unused("sorted_items");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("temp_planet", "temp_ship", "temp_star");
        archive.Value(ref warrior_race);
        archive.UnusedArrays("locations");
        archive.Optional(ref planet_relation_list);
        archive.Optional(ref relation_list);
        archive.Optional(ref ship_id_list);
    }

    protected override string Propose()
    {
        // The order matters, since the second star is sought from the first. If either is missing,
        // quest_star2 is null and the ruler turns the player away.
        quest_star = Nearest(to: StarNew!);
        quest_star2 = quest_star is null ? null : Nearest(to: quest_star);
        if (quest_star2 is null)
            return "DialogPlanetCancel";

        // Kept as a number for the save and turned back into a RaceType when the disguise is
        // named. If no planet is found, the default race is used.
        warrior_race = (int)(FindPlanet(quest_star2, "NotNone")?.race ?? default);
        return "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && quest_state == Sold && quest_complete == 0)
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        // Guards the counting below: a second call in the same turn would otherwise add the same
        // deeds again.
        bool isNewDay = last_check < CurTurn();
        last_check = CurTurn();
        if (quest_state == 0 && ShipInStar(Player, quest_star))
        {
            quest_state = Frightening;
            // Must come before the disguise and the deeds, so that Undress has the earlier
            // relations to go back to.
            RecordRelations();
            Chameleon(Player, $"Ship.{(RaceType)warrior_race}.Warrior");
            Ether(Text(95));
        }

        // Runs on the day of arrival too. The else keeps CountArms from running in the call in
        // which Frighten switches to Selling.
        if (quest_state == Frightening)
            Frighten(isNewDay);
        else if (quest_state == Selling && isNewDay)
            CountArms();
        // Frighten may have lost the errand just above, so quest_failed is checked to avoid a
        // second report. Once the arms are sold, the deadline no longer counts.
        if (IsLate && quest_failed == 0 && quest_state < Sold)
            Lose(text: 89);
    }

    private Star? Nearest(Star to)
    {
        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, StarNew!, 1, 255);
        // The second call leaves planets in the list, hence the cast, and returns how many there
        // are. With none, the result is null rather than a read from an empty list.
        return StarListToTransitPlanetList(places, StarNew!, to, LongestDetour) > 0 ? ((Planet)places[0]!).star : null;
    }

    private void Frighten(bool isNewDay)
    {
        bool isThere = ShipInStar(Player, quest_star);
        if (isThere && isNewDay)
        {
            count_extorted += DeedsOfToday().Count(IsExtortion);
            count_killed += DeedsOfToday().Count(deed =>
                GalaxyEventType(deed) is "PlayerKillsShip" or "PlayerCompanionKillsShip"
                    && GalaxyEventData(deed, 0) == 2);
        }

        // Happens once, as soon as there are enough deeds: the arms on the star's planets decay
        // and the player is told, while he still wears the disguise.
        if (HasFrightened && message_time_to_sell == 0)
        {
            message_time_to_sell = 1;
            foreach (var planet in Customers)
                DecayGoods(planet, ItemType.Arms);
            Ether(Text(92), quest_star);
        }

        // The phase goes on while the player flies about in the star. Landing or leaving closes
        // it, and the deeds of the day have been counted before that is judged.
        if (isThere && GetShipPlanet(Player) is null)
            return;

        if (HasFrightened)
        {
            // Set before Undress, so that a later Lose does not take off the disguise a second
            // time.
            quest_state = Selling;
            Undress();
        }
        else
        {
            Lose(text: 91);
        }
    }

    private void CountArms()
    {
        // Repeated on each new day of selling, so the planets do not build up a stock of their
        // own.
        foreach (var planet in Customers)
            PlanetSetGoods(planet, ItemType.Arms, 0);
        foreach (int deed in DeedsOfToday())
        {
            // Selling 200 and buying back 50 counts as 150, so trading the same arms to and fro
            // gains nothing.
            int sign = GalaxyEventType(deed) switch
            {
                "PlayerSellsGoodsToPlanet" => 1,
                "PlayerBuysGoodsFromPlanet" => -1,
                _ => 0,
            };
            // Only arms count, and only trade with the owned planets of quest_star.
            if (sign != 0 && GalaxyEventData(deed, 0) == (int)ItemType.Arms
                && Customers.Any(planet => planet.id == GalaxyEventData(deed, 3)))
            {
                arms_sold += sign * (int)GalaxyEventData(deed, 1);
            }
        }

        if (arms_sold < ArmsToSell)
            return;

        quest_state = Sold;
        Ether(Text(90, Name(PlanetNew), Name(StarNew)), PlanetNew);
    }

    private void Lose(int text)
    {
        // The disguise is worn only in this phase: before it there is nothing to undo, and after
        // it Undress has already run.
        if (quest_state == Frightening)
            Undress();
        Fail(Text(text, Name(PlanetNew)));
    }

    /// <summary>Nobody shall remember the captain for what the warrior did.</summary>
    private void Undress()
    {
        ShipKillFactionInCurSystem(Player, StarOwners.Normals, 0);
        // Loops over a copy, so a truce that changes the star's list cannot upset the loop.
        foreach (var ship in ShipStar(Player).allActorsList.ToArray())
        {
            if (IsEnemy(ship, Player))
                TruceBetweenShips(Player, ship);
        }

        RestoreRelations();
        Chameleon(Player, "");
        Ether(Text(96, Name(quest_star2)), quest_star2);
    }
}
