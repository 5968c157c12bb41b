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
        for (int ring = 0; ring <= all.Max(one => one.sectorId); ring++)
        {
            if (!CanVisitAll(start, galaxy.starList.FindAll(star => star.constellation.sectorId <= ring)))
                yield return $"a star up to ring {ring} is out of reach of the first shops' engines";
        }
    }

    private static bool CanVisitAll(Star start, List<Star> stars)
    {
        int range = JumpReach.RangeOnSale(JumpReach.StartTechLevel);
        List<Star> visited = [start];
        for (int i = 0; i < visited.Count; i++)
            visited.AddRange([.. stars.Except(visited).Where(star => Star.Distance(visited[i], star) <= range)]);
        return visited.Count == stars.Count;
    }

    private static int Neighbour(Star star, List<Star> among) =>
        among.Where(other => other != star).Select(other => Star.Distance(star, other)).DefaultIfEmpty(int.MaxValue)
            .Min();
}
