namespace Vexils.Game.GalaxyMap;

/// <summary>
/// Finds room for a constellation's name: near its middle, but clear of stars, their names and seams.
/// </summary>
public static class CalmSpot
{
    private const int Reach = 120;
    private const int Step = 10;
    private const int Probes = 5;

    /// <param name="size">Of the name, with the button under it if there is one.</param>
    public static Vector2 Find(Constellation sector, Vector2[] patch, Vector2 size)
    {
        var middle = sector.Stars.Select(MapPlaces.Of).Aggregate(Vector2.Add) / sector.Stars.Count;
        var near = Galaxy.Instance.starList.FindAll(star => Vector2.Distance(MapPlaces.Of(star), middle) < 3 * Reach);
        var offsets = Enumerable.Range(0, 2 * Reach / Step + 1).Select(i => i * Step - Reach).ToList();
        return offsets.SelectMany(_ => offsets, (x, y) => middle + new Vector2(x, y)).MinBy(spot =>
            Vector2.Distance(spot, middle) * .1f + Trouble(sector, patch, near, Rect.Around(spot, size)));
    }

    private static float Trouble(Constellation sector, Vector2[] patch, List<Star> near, Rect name)
    {
        float trouble = 0;
        foreach (var star in near)
        {
            // A charted star has its name below it, and may have a flag or marks above.
            var taken = Rect.Around(MapPlaces.Of(star), star.VisibleOnMap ? new Vector2(96, 84) : new Vector2(26));
            var covered = name.Within(taken);
            if (!covered.IsEmpty)
                trouble += 20 + covered.Width * covered.Height * .1f;
        }

        for (int i = 0; i < Probes; i++)
        {
            var point = name.At(new Anchor(i / (Probes - 1f), .5f));
            if (sector.FVisible)
                trouble += SeamTrouble(sector, near, point);
            else if (patch.Length > 0)
                trouble += 3 * MathF.Max(0, Polygon.Distance(point, patch) + name.Height / 2);
        }

        return trouble;
    }

    private static float SeamTrouble(Constellation sector, List<Star> near, Vector2 point)
    {
        float toOwn = 3 * Reach, toOther = 3 * Reach;
        foreach (var star in near)
        {
            ref float nearest = ref star.constellation == sector ? ref toOwn : ref toOther;
            nearest = MathF.Min(nearest, Vector2.Distance(MapPlaces.Of(star), point));
        }

        return MathF.Max(0, toOwn - 76) + MathF.Max(0, 30 - (toOther - toOwn)) / 2;
    }
}
