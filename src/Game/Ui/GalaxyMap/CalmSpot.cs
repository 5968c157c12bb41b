using Vexils.Game.Art.Territories;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>
/// Finds room for a constellation's name: near its middle, but clear of stars, their names and seams.
/// </summary>
public static class CalmSpot
{
    private const int Reach = 120;
    private const int Step = 12;
    private const int Probes = 5;
    private const float TroubleOfAUnit = .12f, StarSize = 34;

    /// <summary>Names keep their size on the screen, so from afar they take more of the map.</summary>
    private const float Farthest = 1 / GalaxyMapCameraController.SmallestZoom;

    private static readonly Vector2[] offsets =
    [
        .. from x in Enumerable.Range(-Reach / Step, 2 * Reach / Step + 1)
        from y in Enumerable.Range(-Reach / Step, 2 * Reach / Step + 1)
        orderby x * x + y * y
        select new Vector2(x, y) * Step,
    ];

    /// <summary>In a small land even the calmest place may lie on a star.</summary>
    public static bool HidesStar(Rect name, IEnumerable<MapStar> stars) =>
        stars.Any(star => name.Overlaps(Rect.Around(star.Place, new Vector2(Farthest * StarSize))));

    /// <param name="size">Of the name, with the button under it if there is one.</param>
    public static Rect Find(
        Constellation sector, Vector2[] patch, IEnumerable<MapStar> stars, List<Rect> otherNames, Vector2 size)
    {
        size *= Farthest;
        var middle = sector.Stars.Select(MapPlaces.Of).Aggregate(Vector2.Add) / sector.Stars.Count;
        var near = stars.Where(star => Vector2.Distance(star.Place, middle) < 2.5f * Reach).ToList();
        if (near.Count == 0)
            return Rect.Around(middle, size);

        // Outwards from the middle, until the way there alone is worse than the best spot.
        var (best, least) = (middle, float.MaxValue);
        foreach (var offset in offsets)
        {
            float trouble = offset.Length() * TroubleOfAUnit;
            if (trouble >= least)
                break;
            var name = Rect.Around(middle + offset, size);
            trouble += Trouble(sector, patch, near, name);
            if (otherNames.Exists(other => !name.Within(other).IsEmpty))
                trouble += 100;
            if (trouble < least)
                (best, least) = (middle + offset, trouble);
        }

        return Rect.Around(best, size);
    }

    private static float Trouble(Constellation sector, Vector2[] patch, List<MapStar> near, Rect name)
    {
        float trouble = 0;
        foreach (var star in near)
        {
            // A charted star has its name below it, and may have a flag or marks above.
            var taken = Rect.Around(
                star.Place, Farthest * (star.Owner is null ? new Vector2(26) : new Vector2(88, 94)));
            var covered = name.Within(taken);
            if (!covered.IsEmpty)
                trouble += 40 + covered.Width * covered.Height * .1f;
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

    /// <summary>A seam or a border runs where the nearest star has an equally near one of another kind.</summary>
    private static float SeamTrouble(Constellation sector, List<MapStar> near, Vector2 point)
    {
        var nearest = near[0];
        foreach (var star in near)
        {
            if (Vector2.DistanceSquared(star.Place, point) < Vector2.DistanceSquared(nearest.Place, point))
                nearest = star;
        }

        float toNearest = Vector2.Distance(nearest.Place, point), toOther = 3 * Reach;
        foreach (var star in near)
        {
            if ((star.Constellation, star.Owner) != (nearest.Constellation, nearest.Owner))
                toOther = MathF.Min(toOther, Vector2.Distance(star.Place, point));
        }

        return (nearest.Constellation == sector.FId ? 0 : 30)
            + MathF.Max(0, toNearest - 72) + MathF.Max(0, 30 - (toOther - toNearest));
    }
}
