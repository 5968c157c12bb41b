namespace Vexils.World.Foundation.Utilities;

public static partial class GameUtils
{
    /// <summary>The nearest of the characters; maxDist bounds the squared distance.</summary>
    public static Character? FindNearestActor(Character actor, IEnumerable<Character> characters, float maxDist) =>
        characters
            .Where(other => Dist2(other.Position, actor.Position) < maxDist)
            .MinBy(other => Dist2(other.Position, actor.Position));

    public static int FindPlanetByStyle(int style)
    {
        int index = GalaxyGenerator.Instance.GPlanetFC.IndexOf(entry => entry.FStyle == style);
        if (index < 0)
            Log.Error(LogCategoryType.HostLog, "Error: Planet don't found!");

        return index;
    }
}
