namespace Vexils.World.Galaxies.Layout;

/// <summary>Judges a finished layout by what a player would meet, independently of how it was made.</summary>
public static class LayoutAudit
{
    /// <summary>A galaxy of bare stars, laid out as a new game of this seed and race would do it.</summary>
    public static Galaxy LayOut(int seed, RaceType race)
    {
        FreeRandom.Seed(seed);
        var galaxy = new Galaxy();
        for (int index = 0; index < GalaxyGenerator.StarCount; index++)
            galaxy.starList.Add(new Star($"{index}"));
        galaxy.CreateStarsCoordinats(race);
        return galaxy;
    }

    public static IEnumerable<string> Faults(Galaxy galaxy, RaceType race)
    {
        List<Constellation> all = galaxy.constellationList;
        Star start = galaxy.starList[(int)race];
        EquipmentConfig gear = EquipmentConfig.Instance;
        if (!all.Select(one => one.storeId).Order().SequenceEqual(Enumerable.Range(0, all.Count)))
            yield return "the sectors are not numbered from 0 without a gap";
        if (start.constellation.storeId != 0)
            yield return "the start star is not in the home sector";
        if (all.Exists(one => one.Stars.Count == 0))
            yield return "a constellation has no stars";
        if (!all.TrueForAll(one => GalaxyGenerator.PolygonIsConvex(GalaxyGenerator.GetPointsFromLines(one.FPBound))))
            yield return "a territory is not convex";
        if (!galaxy.starList.TrueForAll(star => star.constellation.IsPointInConstellation(star.position)))
            yield return "a star lies outside its constellation";
        if (galaxy.starList.Exists(star => Neighbour(star, galaxy.starList) < 6))
            yield return "two stars crowd each other";
        if (Neighbour(start, start.constellation.Stars) > gear.GetFuelTankParam(1) + 1)
            yield return "the start star has no neighbour in reach";
    }

    /// <summary>The shortest jump range with which all stars up to a ring can be reached through one another.</summary>
    public static int JumpToJoin(Galaxy galaxy, int lastRing)
    {
        List<Star> stars = galaxy.starList.FindAll(star => star.constellation.sectorId <= lastRing);
        Dictionary<Star, int> gaps = stars.Skip(1).ToDictionary(star => star, star => Star.Distance(stars[0], star));
        int longest = 0;
        while (gaps.Count > 0)
        {
            (Star joined, int gap) = gaps.MinBy(entry => entry.Value);
            longest = Math.Max(longest, gap);
            gaps.Remove(joined);
            foreach (Star other in gaps.Keys.ToList())
                gaps[other] = Math.Min(gaps[other], Star.Distance(joined, other));
        }

        return longest;
    }

    /// <summary>The longest jump that an engine and a tank of average size allow, up to a tech level.</summary>
    public static int RangeOnSale(int techLevel)
    {
        EquipmentConfig gear = EquipmentConfig.Instance;
        int tank = GameUtils.FuelTanksCapacity(gear.AverageFuelTanks, techLevel);
        return Math.Min(tank, gear.mEngine.Take(techLevel).Max(engine => engine.Jump));
    }

    private static int Neighbour(Star star, List<Star> among) =>
        among.Where(other => other != star).Select(other => Star.Distance(star, other)).DefaultIfEmpty(int.MaxValue)
            .Min();
}
