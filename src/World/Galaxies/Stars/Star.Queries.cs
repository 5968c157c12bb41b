namespace Vexils.World.Galaxies.Stars;

// Finding ports, planets and stars from here.
public sealed partial class Star
{
    public bool InPirateConstellation => constellation.FId == GalaxyGenerator.PirateConstellation;

    public List<IHasSpaceport> GetAllPorts() => [.. planetList, .. spaceBases];

    /// <summary>The nearest port of this star that would take the actor in.</summary>
    public IHasSpaceport? FindNearestLoyalPort(Character actor, IHasSpaceport? except = null)
    {
        IHasSpaceport? nearest = null;
        float best = float.MaxValue;
        foreach (var planet in planetList)
        {
            float distance = GameUtils.Dist2(planet.Position, actor.Position);
            if (distance < best && planet != except && planet.HasCouncil && planet.IsLandingAllowed(actor)
                && planet.RelationToActorType(actor) > RelationType.Bad)
            {
                (nearest, best) = (planet, distance);
            }
        }

        foreach (var station in spaceBases)
        {
            float distance = GameUtils.Dist2(station.Position, actor.Position);
            if (distance < best && station != except && station.IsLandingAllowed(actor)
                && station.relations.ToActorType(actor) > RelationType.Bad)
            {
                (nearest, best) = (station, distance);
            }
        }

        return nearest;
    }

    public int CntOwnerPlanet(OwnerType owner) => planetList.Count(planet => planet.owner == owner);

    public Planet? FirstResidentialPlanet() => planetList.Find(IsResidential);

    public Planet? MostAdvancedResidentalPlanet() =>
        planetList.Where(IsResidential).MaxBy(planet => planet.propResearchPoints);

    public Planet? RandomResidentialPlanet() =>
        planetList.FindAll(IsResidential) is { Count: > 0 } planets ? planets[MyRnd.Rnd(0, planets.Count - 1)] : null;

    /// <summary>The nearest planet of the five races on the open map, or else in the dominators' blind spot.</summary>
    public Planet? FindFirstNormalResidentalPlanet() => NearestNormalPlanet()
        ?? Galaxy.Instance.starList.Find(star => star.noComeRurer)?.NearestNormalPlanet();

    /// <summary>A station of the kind in this star, or else in the nearest star of the open map that has one.</summary>
    public SpaceBase? FindClosestStation(TShipType shipType)
    {
        Star? host = shipTypeCount[shipType] > 0
            ? this
            : NearestStar(star => star.shipTypeCount[shipType] != 0 && star.VisibleOnMap);
        return host?.spaceBases.WhereAndFirst(station => station.shipType == shipType);
    }

    /// <summary>The nearest science base of the open map or, if it has none, of the galaxy.</summary>
    public SpaceBase? FindScientists() => FindClosestStation(TShipType.ScienceBase)
        ?? NearestStar(star => star.shipTypeCount[TShipType.ScienceBase] != 0)?
            .FindClosestStation(TShipType.ScienceBase);

    /// <summary>The planet of the five races, within the ship's jump range, that pays most for the goods.</summary>
    public Planet? PlanetInNearestStarForTrade(ItemType goodsType, Character actor)
    {
        if (goodsType > ItemType.Narcotics)
            return null;

        Planet? best = null;
        int bestPrice = 0;
        int range = actor.ship.EngineParsec;
        foreach (var neighbour in starDist)
        {
            if (neighbour.dist > range)
                break;
            if (neighbour.star != this && !neighbour.star.AllowedForJump(actor))
                continue;

            foreach (var planet in neighbour.star.planetList)
            {
                if (!IsOfARace(planet))
                    continue;
                int price = actor.ShopGoodsSellPrice(goodsType, planet);
                if (bestPrice == 0 || price > bestPrice)
                    (best, bestPrice) = (planet, price);
            }
        }

        return best;
    }

    /// <summary>The point on the rim that faces another star, give or take four degrees; in map units.</summary>
    public Vector2 CalcJumpPoint(Star targetStar)
    {
        Vector2 way = targetStar.position - position;
        float angle = Maths.Atan2(way.X, -way.Y) + MyRnd.Rnd(-4, 4) * Maths.Deg2Rad;
        return new Vector2(Maths.Sin(angle), -Maths.Cos(angle)) * (diametr / 2);
    }

    /// <summary>This star is the first candidate.</summary>
    public Star? NearestStar(Func<Star, bool> condition)
    {
        foreach (var neighbour in starDist)
        {
            if (condition(neighbour.star))
                return neighbour.star;
        }

        return null;
    }

    public Star? ClosestStarWithInactiveJammer() =>
        NearestStar(star => star.VisibleOnMap && star.techLevelStation?.IsJammerTurnedOn() == false);

    public void GetBlackHoles(List<BlackHole> result) => Galaxy.Instance.GetBlackHoles(result, this);

    private static bool IsResidential(Planet planet) => planet.owner != OwnerType.None;

    private static bool IsOfARace(Planet planet) => OwnerConfig.OwnerIsAlignedWithNormals(planet.owner);

    private Planet? NearestNormalPlanet() => planetList.Find(IsOfARace)
        ?? NearestStar(star => star.VisibleOnMap && star.planetList.Exists(IsOfARace))?.planetList.Find(IsOfARace);
}
