namespace Vexils.World.Orders;

/// <summary>
/// Which constellation to chart next, and for whom. All who give advice ask here, so that none contradicts another.
/// </summary>
public static class NextChart
{
    /// <summary>Of the stewards at war, the one whom the map reaches for the least money.</summary>
    public static Rurer? NearestSteward()
    {
        var bosses = ServiceLocator.Get<IDominatorService>();
        return new[] { bosses.ravuvu, bosses.zodire, bosses.ruvaru }.OfType<Rurer>()
            .Where(boss => Galaxy.Instance.DominatorInWar(boss.series))
            .OrderBy(boss => PriceOfWay(boss.CurrentStar.constellation))
            .ThenBy(boss => Star.Distance(GameController.Instance.player!.CurrentStar, boss.CurrentStar))
            .FirstOrDefault();
    }

    /// <summary>The goal itself or, as long as it isn't for sale, the first on the way there.</summary>
    public static Constellation Towards(Constellation goal) => goal.ChartedBefore().FirstOrDefault() ?? goal;

    /// <summary>Towards the nearest steward. Where none is left to be found, the cheapest will do.</summary>
    public static Constellation? Find() => NearestSteward()?.CurrentStar.constellation is { FVisible: false } lair
        ? Towards(lair)
        : Galaxy.Instance.constellationList.Where(sector => sector.CanBePurchased())
            .MinBy(sector => sector.ChartPrice);

    /// <summary>In credits: the goal's own chart, and all that it takes to have that one sold.</summary>
    public static int PriceOfWay(Constellation goal) =>
        goal.IsPurchased() ? 0 : goal.ChartedBefore().Append(goal).Sum(sector => sector.ChartPrice);
}
