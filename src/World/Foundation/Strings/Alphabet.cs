namespace Vexils.World.Foundation.Strings;

/// <summary>
/// Sorts names as a reader expects, and the same way on every machine: case doesn't count, and a letter with a mark
/// follows the one without.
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
            int difference = PlaceOf(first[i]) - PlaceOf(second[i]);
            if (difference != 0)
                return difference;
        }

        return first.Length - second.Length;
    }

    private static int PlaceOf(char letter) => char.ToUpperInvariant(letter) switch
    {
        'Ё' => 2 * 'Е' + 1,
        >= 'À' and <= 'Þ' and var marked when Plain[marked - 'À'] != marked => 2 * Plain[marked - 'À'] + 1,
        var plain => 2 * plain,
    };
}
