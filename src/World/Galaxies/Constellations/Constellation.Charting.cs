namespace Vexils.World.Galaxies.Constellations;

// The player's map grows ring by ring: one is for sale once all that lie nearer to home are charted.
public sealed partial class Constellation
{
    /// <summary>In credits.</summary>
    public int ChartPrice => ChartPriceIn(GameCurrency.CREDITS);

    public int ChartPriceInCubits => ChartPriceIn(GameCurrency.CUBITS_REAL);

    public bool IsPurchased() => storeId == 0 || FVisible;

    public bool CanBePurchased() =>
        !IsPurchased() && Galaxy.Instance.IsSectorOpened(Math.Max(0, GetSectorNumber() - 1));

    /// <summary>
    /// Those that the player has to chart before this one is sold, in the best order: the cheapest first, and of equals
    /// the one where there are klings to fight.
    /// </summary>
    public List<Constellation> ChartedBefore() => IsPurchased() || CanBePurchased() ? [] :
    [
        .. Galaxy.Instance.constellationList
            .Where(other => !other.IsPurchased() && other.GetSectorNumber() < GetSectorNumber())
            .OrderBy(other => other.GetSectorNumber()).ThenBy(other => other.ChartPrice)
            .ThenByDescending(other => other.Stars.Count(star => star.GetOwner() == StarOwners.Klings)),
    ];

    private int ChartPriceIn(GameCurrency currency) =>
        IAPManager.GetPremiumItemPrice(IAPManager.GetMapSectorItemId(storeId), currency);
}
