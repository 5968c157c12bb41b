namespace Vexils.World.Research;

/// <summary>What dead klings leave behind: useless aboard, welcome at a science base.</summary>
public static class KlingScrap
{
    /// <summary>Of what somebody has asked for, nothing.</summary>
    public static IEnumerable<UselessItem> Aboard(Ship ship) =>
        ship.GetInventoryList().OfType<UselessItem>().Where(find => !find.isQuestItem);

    public static bool IsTakenAt(IHasSpaceport? port) => port is SpaceBase { shipType: TShipType.ScienceBase };

    /// <summary>A section pays twice for pieces of the machine that it studies.</summary>
    public static int PriceAt(RurerSeries section, UselessItem find) => find.GetCost() * (find.FDS == section ? 2 : 1);
}
