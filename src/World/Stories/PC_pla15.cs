namespace Vexils.World.Stories;

/// <summary>
/// A glorious battle shall be fought over again for its hundredth birthday, before great-grandchildren of the
/// witnesses: one captain of each race, and the ruler's adviser keeps an eye on the search. Then real pirates come to
/// the party. Captains follow only those they think well of, and nothing tells yet what they think.
/// </summary>
public sealed partial class PC_pla15 : Errand
{
    private const int Price = 5000;
    private const int GoodTerms = 10;
    private const int PlacesNeeded = 5;

    // The captains, in the order of the ruler's list.
    private const int Duvivu = 0;
    private const int Vize = 1;
    private const int Zur = 2;
    private const int Dirud = 3;
    private const int People = 4;

    // The values of quest_state, from 0 while the captains are still being found.
    private const int Assembled = 1;
    private const int Ceremony = 2;
    private const int Fight = 3;
    private const int Over = 4;

    private readonly int[] hired = new int[PlacesNeeded];

    private int GroupDuvivu, GroupVize, GroupZur, GroupDirud, GroupPeople;
    private int GroupAdvisor, GroupRuler, GroupLiner, GroupBambai, GroupPirate;
    private ScenarioPlace? PlaceCamera, PlaceGroup, PlaceStart;

    private int quest_state;
    private int quest_failed;

    /// <summary>The day on which all were there.</summary>
    private int prepare_turn;

    /// <summary>The day on which the ceremony began.</summary>
    private int camera_start;
    private int linerOut;
    private int ruler_greeting;

    /// <summary>1 once the captain of the People is after his pirate.</summary>
    private int kill_pirate;

    // The captain of the Dirud wants to be shot at a little; 0 while nobody does.
    private int dirud_start_hp;
    private int dirud_test_date;

    public PC_pla15()
        : base(nameof(PC_pla15))
    {
        AddStates();
        AddTalks();
    }

    private int[] Crew => [GroupDuvivu, GroupVize, GroupZur, GroupDirud, GroupPeople];

    protected override string Propose() => PlanetNew!.owner > OwnerType.Vize ? "DialogCancelPirate"
        : FindPlaces().Length < PlacesNeeded ? "DialogPlanetCancel" : "DialogPlanet";

    private ScriptArray FindPlaces()
    {
        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, ShipStar(Player), 1, 60);
        StarListToTransitPlanetList(places, StarNew!, StarNew!, tolerance: 60);
        return places;
    }

    private void Begin()
    {
        NoComeRurerToStar(StarNew, 1);
        var places = FindPlaces();
        Send(places[Duvivu], RaceType.Duvivu, HullType.Transport, GroupDuvivu);
        Send(places[Vize], RaceType.Vize, HullType.Diplomat, GroupVize);
        Send(places[Zur], RaceType.Zur, HullType.Diplomat, GroupZur);
        Send(places[Dirud], RaceType.Dirud, HullType.Transport, GroupDirud);
        Send(places[People], RaceType.People, HullType.Diplomat, GroupPeople);
        Send(PlanetNew, RaceType.Duvivu, HullType.Diplomat, GroupAdvisor);
        NoTargetToShip(GroupToShip(GroupAdvisor), true);
        Accept(Roster(), PlanetNew, since: CurTurn());
        DChange(2);
    }

    private void Send(Planet? home, RaceType race, HullType kind, int group)
    {
        if (home is not null && BuyAs(home, home.owner, race, () => BuyTransport(home, kind)) is { } ship)
            ShipJoin(group, ship);
    }

    private object[] CrewNames() => [.. Crew.Append(GroupAdvisor).Select(group => Name(GroupToShip(group)))];

    /// <summary>Who has to come, and who will.</summary>
    private string Roster() => Text(302, [Name(PlanetNew), Name(StarNew), .. Crew.Index().SelectMany(captain =>
        new object[] { Name(GroupToShip(captain.Item)), hired[captain.Index] == 0 ? "" : Text(303) })]);

    private void Hire(int captain)
    {
        if (GroupToShip(Crew[captain]) is not { } ship)
            return;

        hired[captain] = 1;
        NoTargetToShip(ship, true);
        foreach (var other in ShipStar(ship).allActorsList.ToArray())
        {
            if (IsEnemy(other, ship))
                TruceBetweenShips(other, ship);
        }

        Ether(Roster(), PlanetNew);
    }

    private void BeginDuel()
    {
        if (GroupToShip(GroupDirud) is not { } ship)
            return;

        OrderFollowShip(ship, Player, default, false);
        (dirud_test_date, dirud_start_hp) = (CurTurn(), 100 - HullDamage(ship));
    }

    private void CallEvilPirate()
    {
        kill_pirate = 1;
        if (GroupToShip(GroupPeople) is not { } captain
            || BuyPirate(FindPlanetByAdvancement(100, StarOwners.Normals)) is not { } pirate)
        {
            return;
        }

        TransferShip(pirate, ShipStar(captain));
        NoTargetToShip(captain, true);
        NoTargetToShip(pirate, true);
        ShipJoin(GroupPirate, pirate);
    }
}
