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

    /// <summary>That of the last saved game, while none runs. None if it can't be read.</summary>
    public static List<Character>? OfLastSave() =>
        ServiceLocator.Get<IBinarySaveService>().LoadGame(SaveFileType.Main) is { } saved
            ? Of([.. saved.galaxy.allActors.Where(actor => actor.characterType == HullType.Vexil)])
            : null;
}
