namespace Vexils.Bench.Measuring;

/// <summary>What many galaxies measured.</summary>
internal sealed class Sample(IReadOnlyList<Figure> figures)
{
    public int Galaxies => figures.Select(figure => figure.Seed).Distinct().Count();

    /// <param name="place">1 for the least of all, 3 for the third.</param>
    public double Least(string key, int place = 1) => Values(key).Order().ElementAt(place - 1);

    public double Most(string key, int? year = null) => Values(key, year).Max();

    public double Mean(string key) => Values(key).Average();

    public double Median(string key, int? year = null) => Tile(key, 0.5, year);

    public double WorstTenth(string key) => Tile(key, 0.1);

    /// <summary>The percentage of the galaxies in which it was more than nothing.</summary>
    public double PercentAboveZero(string key, int? year = null) =>
        Values(key, year).Average(value => value > 0 ? 100.0 : 0);

    /// <summary>By how much the median grew in the year in which it grew most.</summary>
    public double SteepestYear(string key)
    {
        double[] years = [.. figures.Where(figure => figure.Key == key).GroupBy(figure => figure.Year)
            .OrderBy(year => year.Key).Select(year => Median(key, year.Key))];
        return years.Zip(years.Skip(1)).Max(pair => pair.Second / pair.First);
    }

    private double Tile(string key, double share, int? year = null)
    {
        double[] sorted = [.. Values(key, year).Order()];
        return sorted[(int)(share * sorted.Length)];
    }

    /// <summary>A key that begins with a point is that of any kind of ship or captain.</summary>
    private double[] Values(string key, int? year = null) => [.. figures
        .Where(figure => key[0] == '.' ? figure.Key.EndsWith(key) : figure.Key == key)
        .Where(figure => figure.Year == (year ?? figure.Year))
        .Select(figure => figure.Value).DefaultIfEmpty(double.NaN)];
}
