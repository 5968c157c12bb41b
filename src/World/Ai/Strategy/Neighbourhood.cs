namespace Vexils.World.Ai.Strategy;

internal static class Neighbourhood
{
    private const int Size = 10;

    /// <summary>Adds up the stars nearest to a star, each with the worth given for its owners.</summary>
    public static int Score(Star star, int normals, int klings, int pirates)
    {
        int score = 0;
        int last = Math.Min(Size, Galaxy.Instance.starList.Count - 1);
        for (int place = 1; place <= last; place++)
        {
            score += star.starDist[place].star.status.owners switch
            {
                StarOwners.Normals => normals,
                StarOwners.Klings => klings,
                _ => pirates,
            };
        }

        return score;
    }
}
