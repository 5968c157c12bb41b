namespace Vexils.World.Foundation.Strings;

/// <summary>
/// Sorts names as a reader expects, and the same way on every machine: case doesn't count, and marks on letters only
/// where nothing else tells two names apart.
/// </summary>
public sealed class Alphabet : IComparer<string>
{
    /// <summary>The plain letters for those from À to Þ.</summary>
    private const string Plain = "AAAAAAACEEEEIIIIDNOOOOO×OUUUUYT";

    private Alphabet()
    {
    }

    public static Alphabet Order { get; } = new();

    public int Compare(string? first, string? second)
    {
        if (first is null || second is null)
            return (first is null ? 0 : 1) - (second is null ? 0 : 1);

        for (int i = 0; i < Math.Min(first.Length, second.Length); i++)
        {
            int difference = WithoutMark(first[i]) - WithoutMark(second[i]);
            if (difference != 0)
                return difference;
        }

        return first.Length == second.Length
            ? string.Compare(first, second, StringComparison.OrdinalIgnoreCase)
            : first.Length - second.Length;
    }

    private static char WithoutMark(char letter) => char.ToUpperInvariant(letter) switch
    {
        'Ё' => 'Е',
        >= 'À' and <= 'Þ' and var marked => Plain[marked - 'À'],
        var plain => plain,
    };
}
