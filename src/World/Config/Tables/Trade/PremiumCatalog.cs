namespace Vexils.World.Config.Tables.Trade;

/// <summary>The prices of map sectors, stations, jammers and boosters.</summary>
public sealed class PremiumCatalog : Config<PremiumCatalog>
{
    public const string Credits = "CD";
    public const string Cubits = "PT";

    public string version = "";
    public Entry[] Catalog = [];

    /// <summary>A thing for sale with its price in each currency, by the currency's two letters.</summary>
    public sealed record Entry(string ItemId, Dictionary<string, int> VirtualCurrencyPrices);
}
