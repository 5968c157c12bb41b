using System.Globalization;

namespace Vexils.Bench.Measuring;

/// <summary>What one galaxy measured, as a line that <c>measure</c> reads.</summary>
internal sealed record Figure(int Seed, int Year, string Key, double Value)
{
    public static void Print(int seed, int year, string key, double value) =>
        Console.WriteLine(FormattableString.Invariant($"@ {seed} {year} {key} {value:0.###}"));

    public static Figure? Parse(string line) => line.Split(' ') is ["@", var seed, var year, var key, var value]
        ? new Figure(int.Parse(seed), int.Parse(year), key, double.Parse(value, CultureInfo.InvariantCulture))
        : null;
}
