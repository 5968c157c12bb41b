using System.Collections.Concurrent;

namespace Vexils.Bench.Living;

/// <summary>Adds up what each kind of ship earns, by source.</summary>
internal sealed class Income : ITelemetry
{
    private readonly ConcurrentDictionary<(string Kind, IncomeSource Source), long> sums = [];

    public static string KindOf(Character actor) => actor.shipType switch
    {
        TShipType.Transport => "trader",
        TShipType.Vexil => actor.isPlayer ? "player" : "captain",
        TShipType.Pirate => actor.owner != OwnerType.PirateClan ? "pirate"
            : actor.pirateType == PirateType.Scavenger ? "clanpirate" : "clanfighter",
        TShipType.Warrior => "warrior",
        TShipType.Rurer => actor.IsRurerBoss() ? "boss" : "kling",
        _ => "other",
    };

    public void Earned(Character actor, IncomeSource source, int money) =>
        sums.AddOrUpdate((KindOf(actor), source), money, (_, sum) => sum + money);

    public long Of(string kind, IncomeSource source) => sums.GetValueOrDefault((kind, source));

    /// <summary>The percentage of the income that was not given.</summary>
    public double EarnedShare(string kind)
    {
        long all = Enum.GetValues<IncomeSource>().Sum(source => Of(kind, source));
        return 100.0 * (all - Of(kind, IncomeSource.Aid)) / Math.Max(1, all);
    }

    public void Clear() => sums.Clear();
}
