namespace Vexils.World.Orders;

/// <summary>The jumps from the player's star to another, and how far the tank would last on them.</summary>
/// <param name="Stops">Without the star that is left; none if there is no way.</param>
/// <param name="FuelledJumps">How many of them can be made before the ship has to refuel.</param>
public sealed record Journey(IReadOnlyList<Star> Stops, int FuelNeeded, int FuelAboard, int FuelledJumps)
{
    public static Journey To(Player player, Star star) =>
        Along(player, [.. player.ship.FindStarRoute(player.CurrentStar, star, verbose: false).Skip(1)]);

    public static Journey Along(Player player, IReadOnlyList<Star> stops)
    {
        int aboard = player.ship.FuelTankFuelLevel, needed = 0, fuelled = 0;
        foreach (int parsecs in stops.Prepend(player.CurrentStar).Zip(stops, Star.Distance))
        {
            needed += parsecs;
            if (needed <= aboard)
                fuelled++;
        }

        return new Journey(stops, needed, aboard, fuelled);
    }
}
