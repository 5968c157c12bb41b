namespace Vexils.World.Galaxies.Stars;

/// <summary>A node of the search for a route between stars.</summary>
public sealed class StarPathData(Star star)
{
    public Star star = star;
    public Star? cameFrom;

    public static List<StarPathData> GetgalaxyStarsData() =>
        Galaxy.Instance.starList.ConvertAll(star => new StarPathData(star));
}
