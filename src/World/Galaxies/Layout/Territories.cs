using System.Runtime.InteropServices;

namespace Vexils.World.Galaxies.Layout;

/// <summary>Grows the constellations' territories over the grid, then straightens their borders.</summary>
internal sealed class Territories(Galaxy galaxy, CellGrid grid)
{
    private readonly GalaxyGenerator settings = GalaxyGenerator.Instance;
    private readonly List<Constellation> all = galaxy.constellationList;

    private int GrowthSteps =>
        (int)(settings.GalaxySize / Maths.Sqrt(all.Count) / settings.ConstellationGrowSpeed * 0.5f) + 21;

    public void Draw()
    {
        CalcConstellationsBounds();
        FindNeighbours();
        all.ForEach(constellation => constellation.SortBoundLines());
        CalcExternalGalaxyBound();
        all.ForEach(SmoothConstellationBound);
    }

    private void CalcConstellationsBounds()
    {
        grid.ClearMarks();
        foreach ((int index, Constellation constellation) in all.Index())
        {
            grid.Mark(constellation.FPos, index);
            constellation.CreateStartPoints(settings.ConstellationBoundPoints);
            constellation.FGrowCap = GrowthSteps;
        }

        while (all[0].FGrowCap > 0)
        {
            for (int index = 0; index < all.Count; index++)
                Grow(index);
        }

        foreach ((int index, Constellation constellation) in all.Index())
        {
            constellation.SetPolygons(grid.RegionOf(index));
            constellation.ClearTerrainPoints();
        }
    }

    /// <summary>The front passes through cells that others hold and can still claim free ones behind them.</summary>
    private void Grow(int index)
    {
        float margin = settings.VisualExpandSize;
        var limit = new Vector2(settings.GalaxyWidth + margin, settings.GalaxySize + margin);
        foreach (ref TBoundPoint front in CollectionsMarshal.AsSpan(all[index].FTerrainPoints))
        {
            if (front.Stopped)
                continue;

            Vector2 next = front.Point + settings.ConstellationGrowSpeed * front.ExpandSpeed;
            bool moves = next.X >= -margin && next.X < limit.X && next.Y >= -margin && next.Y < limit.Y;
            if (moves)
                front.Point = next;
            front.Stopped = !grid.Mark(front.Point, index) || !moves;
        }

        all[index].FGrowCap--;
    }

    private void FindNeighbours()
    {
        all.ForEach(constellation => constellation.adjacentConstellations.Clear());
        foreach ((int index, Constellation first) in all.Index())
        {
            foreach (var second in all.Skip(index + 1).Where(first.IsConstellationNear))
            {
                first.AddAdjacentConstellation(second);
                second.AddAdjacentConstellation(first);
            }
        }
    }

    private void CalcExternalGalaxyBound()
    {
        List<Line2D> outline =
        [
            .. all.SelectMany(owner => owner.FPBound.Where(line =>
                !all.Exists(other => other != owner && other.HasBound(line.P1, line.P2)))),
        ];
        Constellation.SortIntoChain(outline);
        galaxy.galaxyBound = [.. outline.Select(line => line.P1).Where((point, i) => i > 0 || Sharing(point) >= 2)];
    }

    /// <summary>Keeps only the corners on the galaxy's edge or between three territories, and fans them.</summary>
    private void SmoothConstellationBound(Constellation constellation)
    {
        Vector2[] corners = [.. constellation.FPBound.Select(line => line.P1).Where(IsConstellationIntersectPoint)];
        constellation.ClearBound();
        constellation.SetPolygons(CellGrid.Link(corners.Select((corner, i) =>
            new TPolygon2D(corner, corners[(i + 1) % corners.Length], constellation.FPos))));
    }

    private bool IsConstellationIntersectPoint(Vector2 point) =>
        galaxy.galaxyBound.Exists(outer => TPolygon2D.Vector2DComparePoints(outer, point)) || Sharing(point) > 2;

    private int Sharing(Vector2 point) => all.Count(constellation => constellation.HasBoundPoint(point));
}
