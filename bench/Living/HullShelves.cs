using Vexils.Bench.Measuring;

namespace Vexils.Bench.Living;

/// <summary>What becomes of the hulls in a shop after a captain first sees them.</summary>
internal sealed class HullShelves(Player player)
{
    private const int DaysOfSaving = 90, HalfYear = 180;

    private readonly Dictionary<IHasSpaceport, (Hull[] Hulls, int Day)> seen = [];
    private readonly List<double> waiting = [], changed = [];

    public void NoteDay()
    {
        foreach (var (port, shelf) in seen)
        {
            Hull[] now = HullsOf(port);
            int days = Galaxy.Instance.turn - shelf.Day;
            if (days == DaysOfSaving)
                waiting.AddRange(shelf.Hulls.Except([player.ship.propHull]).Select(old => Percent(now.Contains(old))));
            else if (days == HalfYear)
                changed.Add(Percent(!now.SequenceEqual(shelf.Hulls)));
        }

        if (player.port is { } here && HullsOf(here) is [_, ..] hulls)
            seen.TryAdd(here, (hulls, Galaxy.Instance.turn));
    }

    public void Print(int seed)
    {
        if (changed.Count == 0)
            return;

        Figure.Print(seed, 0, "hulls.waiting%", waiting.Average());
        Figure.Print(seed, 0, "hulls.changed%", changed.Average());
    }

    private static Hull[] HullsOf(IHasSpaceport port) => [.. port.GetEquipmentList().OfType<Hull>()];

    private static double Percent(bool isSo) => isSo ? 100 : 0;
}
