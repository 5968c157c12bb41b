namespace Vexils.World.Stories;

// The station: how the beacon gets there, and what becomes of it under the klings.
public sealed partial class PC_part3
{
    private const int Klings = 36;

    /// <summary>So long takes the post.</summary>
    private const int DaysOfSiege = 60;

    /// <summary>In parsecs from the player: klings are not called next door.</summary>
    private const int SafeDistance = 15;

    /// <summary>A kind that has no more stations than this would be missed.</summary>
    private const int Enough = 3;

    private int GroupStation;
    private ScenarioItem? SuperBeacon;
    private string station_name = "";

    /// <summary>The day on which klings were first seen there.</summary>
    private int start_defend_date;

    /// <summary>1 once the post has come.</summary>
    private int station_defended;

    /// <summary>1 once the clan has heard that it is gone.</summary>
    private int message_destroy;

    private SpaceBase? Station => (SpaceBase?)GroupToShip(GroupStation);

    private string Beacon => Text(153);

    protected override void NextDay()
    {
        if (quest_taken == 0)
            return;

        base.NextDay();
        if (HasThanksToCollect && GetShipPlanet(Player) is { owner: <= OwnerType.Vize })
            GotoGov(1);
        if (Station is not { } station)
        {
            ReportLoss();
            return;
        }

        bool isPlayerThere = ShipInStar(Player, station.CurrentStar);
        if (isPlayerThere && ShipInNormalSpace(Player) && ItemIn(SuperBeacon!, Player))
            CallKlings(station);
        if (start_defend_date != 0)
            EndSiege(station, isPlayerThere);
        else if (isPlayerThere && ShipInNormalSpace(Player) && station.CurrentStar.allActorsList.Exists(IsKlingInSpace))
            BeginSiege(station);
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        GetItemFromShip(Player, SuperBeacon)?.Destroy();
        SuperBeacon?.Release();
    }

    private void BeginJob()
    {
        if (Station is null && FindStation() is { } found)
        {
            station_name = Name(found);
            ShipJoin(GroupStation, found);
        }

        GotoGov(2);
        if (Station is { } station)
            DChange(Complaints[station.shipType].Page);
    }

    /// <summary>Whoever has lost the beacon gets another, so it must not be worth selling.</summary>
    private void AcceptJob()
    {
        if (!ItemIn(SuperBeacon!, Player))
        {
            var beacon = CreateQuestItem("Usl_BeaconBox");
            SetName(beacon, Beacon);
            ItemCost(beacon, 0);
            LinkItemToScript(beacon, SuperBeacon!);
            AddItemToShip(Player, beacon);
        }

        TakeJob(Complaint(Complaints[Station!.shipType].Text), Station);
    }

    /// <summary>
    /// The nearest that can be spared. Where klings are barred nobody would fight them, so they would stay for good.
    /// </summary>
    private static SpaceBase? FindStation()
    {
        var stars = newarray(0);
        BuildListOfQuestPossibleLocations(stars, ShipStar(Player), SafeDistance, Everywhere);
        var count = Galaxy.starList.SelectMany(star => star.spaceBases)
            .CountBy(station => station.shipType).ToDictionary();
        return stars.Select(star => (Star)star!).Where(star => !ScriptNoComeRurer(star)).Select(star => star.spaceBases)
            .Where(stations => !stations.Exists(station => station.shipType == TShipType.MedicalCenter))
            .SelectMany(stations => stations)
            .FirstOrDefault(station => Complaints.ContainsKey(station.shipType) && count[station.shipType] > Enough
                && !ShipInScript(station));
    }

    /// <summary>They land on the planets, and have the star before anybody knows.</summary>
    private void CallKlings(SpaceBase station)
    {
        GetItemFromShip(Player, SuperBeacon)?.Destroy();
        var star = station.CurrentStar;
        for (int kling = 0; kling < Klings; kling++)
            BuyDomikExtremal(FindPlanet(star, "NotNone") ?? star.planetList[0]);
        Ether(Text(142), station);
        BeginSiege(station);
    }

    private static bool IsKlingInSpace(Character ship) => ship.owner == OwnerType.Rurer && ShipInNormalSpace(ship);

    private void BeginSiege(SpaceBase station)
    {
        start_defend_date = CurTurn();
        Ether(Text(132, station_name, DaysOfSiege), station);
    }

    /// <summary>The crew reads the postcard, packs, and presses the button on the next day.</summary>
    private void EndSiege(SpaceBase station, bool isPlayerThere)
    {
        int day = CurTurn() - start_defend_date;
        if (day > DaysOfSiege && station_defended == 0 && isPlayerThere)
        {
            station_defended = 1;
            Globals.agent_counter++;
            Ether(Text(131, station_name), station);
        }

        if (day <= DaysOfSiege + 1)
            return;

        if (isPlayerThere)
            Ether(Text(130, station_name), station);

        // Whoever is in port goes down with it, so it waits for the player to take off.
        ShipDestroy(station, GetShipRuins(Player) != station);
    }

    private void ReportLoss()
    {
        SuperBeacon!.Release();
        if (message_destroy != 0)
            return;

        message_destroy = 1;
        Ether(Text(141, station_name));
        if (reward_received == 0)
            Ether(Text(154, station_name));
    }
}
