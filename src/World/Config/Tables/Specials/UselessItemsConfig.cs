namespace Vexils.World.Config.Tables.Specials;

/// <summary>Things without a use of their own: trophies, remains, letters.</summary>
public sealed class UselessItemsConfig : Config<UselessItemsConfig>
{
    public UselessItemInfo[] items = [];

    public Dictionary<string, UselessItemInfo> itemsMap { get; private set; } = [];

    // A repeated name is left for the data checker to report.
    public override void Constructor() =>
        itemsMap = items.DistinctBy(item => item.nodeName).ToDictionary(item => item.nodeName);

    public UselessItemInfo Get(string key)
    {
        if (itemsMap.TryGetValue(key, out UselessItemInfo? item))
            return item;

        Log.Error(LogCategoryType.HostLog, $"Failed to find useless item {key}");
        return new UselessItemInfo();
    }
}
