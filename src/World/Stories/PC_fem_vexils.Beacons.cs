namespace Vexils.World.Stories;

// Eight beacons for those who have lost their way, on empty planets far from each other.
public sealed partial class PC_fem_vexils
{
    private const int BeaconCount = 8;
    private const int LeastSpread = 25;

    private int beacon_quest_deadline;
    private int beacons_placed;

    /// <summary>The planet where the player got the job, and those for the beacons, by their ids.</summary>
    private ScriptArray planet_list = newarray(0);
    private ScriptArray planet_statuses = newarray(0);

    private static int BeaconDays => 20 * GalaxyTechLevel() + 300;

    /// <summary>The empty planet farthest from all of them; owned stars count as farther still.</summary>
    private static (Planet? Planet, int Spread) FindFarthest(List<Planet> chain) => Neighbours(ShipStar(Player))
        .Where(star => SectorVisible(StarToCon(star)) && Ruvaru()?.CurrentStar != star)
        .Select(star => (Planet: FindPlanet(star, NotInhabited),
            Spread: chain.Min(planet => DistStars(star, planet.star)) + 3 * (int)StarOwner(star)))
        .Where(found => found.Planet is not null).DefaultIfEmpty().MaxBy(found => found.Spread);

    private bool FindBeaconPlanets()
    {
        if (StarPlanets(ShipStar(Player), 0) is not { } start)
            return false;

        List<Planet> chain = [start];
        while (chain.Count <= BeaconCount)
        {
            var (planet, spread) = FindFarthest(chain);
            if (planet is null || spread < LeastSpread)
                return false;

            chain.Add(planet);
        }

        planet_list = newarray(0);
        chain.ForEach(planet => planet_list.Add(planet.id));
        return true;
    }

    private void StartBeacons()
    {
        (quest_status, beacons_placed) = (Mission.Beacons, 0);
        beacon_quest_deadline = CurTurn() + BeaconDays;
        var box = CreateQuestItem("Usl_BeaconBox");
        LinkItemToScript(box, BeaconContainer!);
        AddItemToShip(Player, box);
        planet_statuses = newarray(0);
        foreach (var _ in planet_list)
            planet_statuses.Add("");
        TellBeacons();
        DChange(37);
    }

    private void TellBeacons() => Ether(Text(313, [.. Enumerable.Range(1, BeaconCount).SelectMany(number => new object[]
    {
        Name(IdToPlanet(planet_list[number])), Name(IdToPlanet(planet_list[number])?.star),
        new Plain((string?)planet_statuses[number] ?? ""),
    }), GameDateTxtByTurn(beacon_quest_deadline)]));

    private void PlaceBeacon()
    {
        if (quest_status != Mission.Beacons || GetShipPlanet(Player) is not { } planet
            || BeaconContainer is null || !ItemIn(BeaconContainer, Player))
        {
            return;
        }

        int number = ArrayFind(planet_list, planet.id);
        if (number <= 0 || (string?)planet_statuses[number] is not (null or ""))
            return;

        beacons_placed++;
        planet_statuses[number] = Text(133);
        if (beacons_placed < BeaconCount)
        {
            TellBeacons();
            Ether(Text(beacons_placed == 1 ? 312 : 131, Name(planet), BeaconCount - beacons_placed), planet);
            return;
        }

        quest_status = Mission.BeaconsPlaced;
        FreeItem(GetItemFromShip(Player, BeaconContainer)!);
        Ether(Text(130));
    }

    private void CheckBeacons()
    {
        if (quest_status != Mission.Beacons)
            return;

        bool isThere = BeaconContainer is not null && ItemExist(BeaconContainer);
        int why = !isThere ? 129 : beacon_quest_deadline < CurTurn() ? 128 : CoalitionDefeated() ? 336
            : player_hate == 1 ? 127 : 0;
        if (why == 0)
            return;

        if (isThere)
            ReleaseItemFromScript(BeaconContainer!);
        quest_status = Mission.BeaconsLost;
        Ether(Text(why));
    }
}
