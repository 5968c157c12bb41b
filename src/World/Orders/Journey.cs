namespace Vexils.World.Orders;

/// <summary>Why the player should think twice before a jump.</summary>
public enum JourneyRisk { None, Klings, NoWayBack }

/// <summary>The jumps from the player's star to another, and how far the tank would last on them.</summary>
/// <param name="Stops">Without the star that is left; none if there is no way.</param>
/// <param name="FuelledJumps">How many of them can be made before the ship has to refuel.</param>
/// <param name="Days">About how long it takes if nothing comes between; 0 for a ship that can't fly.</param>
public sealed record Journey(
    IReadOnlyList<Star> Stops, int FuelNeeded, int FuelAboard, int FuelledJumps, int Days, JourneyRisk Risk)
{
    public static Journey To(Player player, Star star) =>
        Along(player, [.. player.ship.FindStarRoute(player.CurrentStar, star, verbose: false).Skip(1)]);

    public static Journey Along(Player player, IReadOnlyList<Star> stops)
    {
        int aboard = player.ship.FuelTankFuelLevel, needed = 0, fuelled = 0;
        foreach (var parsecs in stops.Prepend(player.CurrentStar).Zip(stops, Star.Distance))
        {
            needed += parsecs;
            if (needed <= aboard)
                fuelled++;
        }

        var risk = stops is [.., var goal] ? RiskAt(player, goal, aboard - needed) : JourneyRisk.None;
        return new Journey(stops, needed, aboard, fuelled, DaysAlong(player, stops), risk);
    }

    /// <param name="fuelLeft">On arrival there.</param>
    public static JourneyRisk RiskAt(Player player, Star star, int fuelLeft)
    {
        if (star.GetOwner() == StarOwners.Klings)
            return JourneyRisk.Klings;

        bool hasFuel = star.planetList.Exists(
                planet => planet.owner != OwnerType.None && planet.IsLandingAllowed(player))
            || star.spaceBases.Exists(station => station.IsLandingAllowed(player));
        bool canGoOn = Array.Exists(
            star.starDist, way => way.star != star && way.star.VisibleOnMap && way.dist <= fuelLeft);
        return hasFuel || canGoOn ? JourneyRisk.None : JourneyRisk.NoWayBack;
    }

    private static int DaysAlong(Player player, IReadOnlyList<Star> stops)
    {
        float daily = player.ship.DailyReach;
        if (daily <= 0)
            return 0;

        var (star, place) = (player.CurrentStar, player.port?.Position ?? player.Position);
        int days = player.IsLanded() ? 1 : 0;
        foreach (var next in stops)
        {
            days += place == player.Position && !player.IsLanded()
                ? DaysFromHere(player, Rim(star, next))
                : Math.Max(1, (int)MathF.Ceiling(GameUtils.Dist(place, Rim(star, next)) / daily));
            (star, place) = (next, Rim(next, star));
        }

        return days;
    }

    /// <summary>With the turn that comes first: it can take longer than the way.</summary>
    private static int DaysFromHere(Player player, Vector2 rim)
    {
        var path = new PathResult();
        player.ship.CalculatePathToPoint(path, rim, visible: false, collision: false);
        return Math.Max(1, path.DaysCount);
    }

    /// <summary>Where ships leave a star for another, give or take a few degrees.</summary>
    private static Vector2 Rim(Star star, Star towards) =>
        Vector2.Normalize(towards.position - star.position) * (star.diametr * GameConst.elf2scene / 2);
}
