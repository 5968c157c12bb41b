namespace Vexils.World.Ai.Strategy.Events;

/// <summary>New stations go up in peaceful sectors that lack their kind, where the player is not looking.</summary>
public static class StationFounding
{
    private const int DaysUnvisited = 70;

    public static void CheckAndCreateRuins(Galaxy galaxy)
    {
        for (var kind = TShipType.VexilCenter; kind <= TShipType.Dominion; kind++)
        {
            if (!IsOnTheMap(galaxy, kind) && MyRnd.RndOut01(ref galaxy.rndOut) < 0.3f)
            {
                CheckAndCreateRuinByType(galaxy, kind);
                return;
            }
        }

        CheckAndCreateRuinByType(galaxy, TShipType.VexilCenter + (galaxy.turn + 100) % 5);
    }

    public static void CheckAndCreateRuinByType(Galaxy galaxy, TShipType ruin)
    {
        foreach (var sector in galaxy.constellationList)
        {
            if (!HasRoomFor(sector, ruin))
                continue;

            Star star = sector.Stars[MyRnd.RndOut(0, sector.Stars.Count - 1, ref galaxy.rndOut)];
            if (HasRoomFor(star, ruin))
            {
                new SpaceBase().Init(ruin, star, farthest: false);
                return;
            }
        }
    }

    private static bool IsOnTheMap(Galaxy galaxy, TShipType kind)
    {
        foreach (var sector in galaxy.constellationList)
        {
            if (sector.FVisible && sector.ShipTypeCount[(int)kind] > 0)
                return true;
        }

        return false;
    }

    private static bool HasRoomFor(Constellation sector, TShipType kind)
    {
        if (sector.FId == GalaxyGenerator.PirateConstellation)
            return false;

        int stations = 0;
        foreach (var star in sector.Stars)
        {
            if (star.status.owners == StarOwners.Klings || star.RurerInSystem() || Holds(star, kind))
                return false;

            stations += star.spaceBases.Count;
        }

        return stations < sector.Stars.Count;
    }

    private static bool HasRoomFor(Star star, TShipType kind) =>
        !star.status.battle
        && GameConst.Instance.RuinsAllowed(kind, star.status.owners)
        && star != GameController.Instance.player?.CurrentStar
        && star.dayWithoutPlayer >= DaysUnvisited
        && star.spaceBases.Count <= 1
        && !(kind == TShipType.PirateBase && Holds(star, TShipType.WarBase))
        && !(kind == TShipType.WarBase && Holds(star, TShipType.PirateBase));

    private static bool Holds(Star star, TShipType kind) => star.shipTypeCount[(int)kind] > 0;
}
