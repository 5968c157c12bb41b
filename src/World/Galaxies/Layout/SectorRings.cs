namespace Vexils.World.Galaxies.Layout;

/// <summary>Numbers the constellations in rings outward from the player's home: the order in which they open.</summary>
internal sealed class SectorRings
{
    private readonly List<Constellation> unnumbered;
    private List<Constellation> lastRing = [];
    private int nextStoreId;

    private SectorRings(List<Constellation> all) => unnumbered = [.. all];

    /// <summary>True when the rings reached every constellation.</summary>
    public static bool SplitConstellationByLines(List<Constellation> all, Constellation home)
    {
        all.ForEach(constellation => constellation.SetSectorNumber(-1, 0));
        var rings = new SectorRings(all);
        rings.Take([home], ring: 0);
        return EconomyConfig.Instance.constellationSectors.Index()
            .All(circle => rings.AddRing(circle.Index + 1, circle.Item.constellationCount))
            && rings.unnumbered.Count == 0;
    }

    /// <summary>Takes the last ring's neighbours and, when they are too few, the nearest of theirs.</summary>
    private bool AddRing(int ring, int required)
    {
        List<Constellation> candidates = GetAdjacentConstellations();
        lastRing = [];
        Vector2 centre = Vector2.Zero;
        if (candidates.Count > 0 && candidates.Count < required)
        {
            Take(candidates, ring);
            centre = lastRing.Aggregate(Vector2.Zero, (sum, member) => sum + member.FPos) / lastRing.Count;
            candidates = GetAdjacentConstellations();
        }

        candidates.SelfOrderBy(candidate => GameUtils.Dist2(candidate.FPos, centre));
        Take(candidates.Take(required - lastRing.Count), ring);
        return candidates.Count > 0;
    }

    /// <summary>The last constellation of all joins the last ring wherever it lies.</summary>
    private List<Constellation> GetAdjacentConstellations() => unnumbered.Count == 1
        ? [.. unnumbered]
        : unnumbered.FindAll(candidate => lastRing.Exists(candidate.IsConstellationNear));

    private void Take(IEnumerable<Constellation> members, int ring)
    {
        foreach (var member in members)
        {
            member.SetSectorNumber(nextStoreId++, ring);
            lastRing.Add(member);
            unnumbered.Remove(member);
        }
    }
}
