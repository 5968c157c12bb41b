namespace Vexils.World.Galaxies.Layout;

/// <summary>
/// Finds the constellations' centres: eight on fixed slots around the edge, the pirates' beside one of them, the rest
/// scattered inside. Tries until the territories grown from them are convex and fall into rings.
/// </summary>
internal sealed class ConstellationLayout(Galaxy galaxy, RaceType race)
{
    private const int Attempts = 100;
    private const int PlacingTries = 100;
    private const int BorderSlots = 8;
    private const int Races = 5;
    private const int LeastSwaps = 4;

    /// <summary>A centre nearer than this to the low edge of an axis stands on that edge.</summary>
    private const float EdgeBand = 20;

    private readonly GalaxyGenerator settings = GalaxyGenerator.Instance;
    private readonly List<Constellation> all = galaxy.constellationList;
    private readonly CellGrid grid = new(GalaxyGenerator.Instance);

    private Constellation Pirates => all[^1];

    private int MinConstellationDist =>
        Maths.Round(0.75f * Maths.Sqrt((float)(settings.GalaxySize * settings.GalaxySize) / all.Count));

    public void GenerateConstellations()
    {
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            int[] slots = CalcConstellationCoord();
            InitConstellationPos(slots);
            CorrectConstellation(slots);
            for (int index = BorderSlots; index < all.Count - 1; index++)
                PlaceInner(index);

            new Territories(galaxy, grid).Draw();
            if (all.TrueForAll(IsConvex) && SectorRings.SplitConstellationByLines(all, all[(int)race]))
                return;
        }
    }

    private static bool IsConvex(Constellation constellation) =>
        GalaxyGenerator.GetPointsFromLines(constellation.FPBound) is { Length: >= 3 } corners
        && GalaxyGenerator.PolygonIsConvex(corners);

    /// <summary>The constellation of each slot, counted around the edge from the corner at the origin.</summary>
    private int[] CalcConstellationCoord()
    {
        int turn = 2 * MyRnd.RndOut(0, 3, ref galaxy.rndOut);
        int[] slots = [.. Enumerable.Range(0, BorderSlots).Select(slot => (slot - turn + BorderSlots) % BorderSlots)];
        int[] raceSlots = [.. Enumerable.Range(0, BorderSlots).Where(slot => slots[slot] < Races)];
        int corner = Array.IndexOf(slots, 2);

        int swaps = 0;
        var guard = new DebugStopWhile(1000);
        while ((swaps < LeastSwaps || slots[corner] != (int)race) && guard.Valid())
        {
            int a = raceSlots[MyRnd.RndOut(0, Races - 1, ref galaxy.rndOut)];
            int b = raceSlots[MyRnd.RndOut(0, Races - 1, ref galaxy.rndOut)];
            if (a == b)
                continue;
            (slots[a], slots[b]) = (slots[b], slots[a]);
            swaps++;
        }

        return slots;
    }

    private void InitConstellationPos(int[] slots)
    {
        float low = 0.6f * MinConstellationDist;
        var middle = new Vector2(settings.GalaxyWidth, settings.GalaxySize) * 0.5f - Vector2.One;
        var high = new Vector2(settings.GalaxyWidth - low - 2, settings.GalaxySize - low - 2);
        float rim = settings.GalaxyWidth - 0.4f * MinConstellationDist - 2;
        Vector2[] places =
        [
            new(low, low), new(middle.X, low), new(high.X, low), new(rim, middle.Y),
            high, new(middle.X, high.Y), new(low, high.Y), new(low, middle.Y),
        ];
        for (int slot = 0; slot < BorderSlots; slot++)
            all[slots[slot]].FPos = places[slot] + new Vector2(MyRnd.Rnd(0, 2), MyRnd.Rnd(0, 2));
    }

    /// <summary>Puts the pirates behind the middle constellation of the player's edge, which makes room.</summary>
    private void CorrectConstellation(int[] slots)
    {
        Vector2 home = all[(int)race].FPos;
        var inward = new Vector2(home.X < EdgeBand ? 1 : -1, home.Y < EdgeBand ? 1 : -1);
        Constellation middle = all[slots[home.Y < EdgeBand ? 1 : 5]];
        Pirates.FPos = middle.FPos + new Vector2(6, -4) * inward;
        middle.FPos.X -= 4 * inward.X;
    }

    private void PlaceInner(int index)
    {
        Vector2[] taken = [.. all.Take(index).Append(Pirates).Select(constellation => constellation.FPos)];
        for (int tries = 0; tries < PlacingTries; tries++)
        {
            int x = MyRnd.Rnd(0, settings.GalaxyWidth - 1) + 1;
            int y = MyRnd.Rnd(0, settings.GalaxySize - 1) + 1;
            all[index].FPos = new Vector2(x, y);
            if (IsFree(all[index].FPos, taken))
                return;
        }
    }

    private bool IsFree(Vector2 point, Vector2[] taken)
    {
        float edge = 0.4f * MinConstellationDist;
        float room = Math.Max(MinConstellationDist, settings.ConstellationDangerDist);
        return point.X >= edge && point.X <= settings.GalaxyWidth - edge
            && point.Y >= edge && point.Y <= settings.GalaxySize - edge
            && taken.All(other =>
                Maths.Round(GameUtils.Dist(point, other)) >= room && grid.CellAt(point) != grid.CellAt(other));
    }
}
