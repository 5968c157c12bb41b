namespace Vexils.World.Players;

/// <summary>How the galaxy's vexils are ranked.</summary>
public static class Ranking
{
    public const int Places = 100;

    /// <summary>The best come first. A player who is not among them stands last.</summary>
    public static List<Character> Of(IReadOnlyCollection<Character> vexils)
    {
        List<Character> best = [.. vexils.OrderBy(vexil => vexil.rating).Take(Places)];
        if (vexils.FirstOrDefault(vexil => vexil.isPlayer) is { } player && !best.Contains(player))
            best.Add(player);
        return best;
    }
}
