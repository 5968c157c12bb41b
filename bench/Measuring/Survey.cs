namespace Vexils.Bench.Measuring;

/// <summary>A bench that many galaxies go through, and what is made of their figures.</summary>
/// <param name="Bench">As on the command line.</param>
internal sealed record Survey(string Bench, int Galaxies, params Aim[] Aims);

/// <summary>What a figure should be.</summary>
internal sealed record Aim(string What, double Least, double Most, Func<Sample, double> Take)
{
    private const double Any = double.PositiveInfinity;

    public string Range => Most == Any ? $"from {Least}" : Least == -Any ? $"up to {Most}" : $"{Least} to {Most}";

    public static Aim From(double least, string what, Func<Sample, double> take) => new(what, least, Any, take);

    public static Aim UpTo(double most, string what, Func<Sample, double> take) => new(what, -Any, most, take);

    public bool IsMet(double value) => value >= Least && value <= Most;
}
