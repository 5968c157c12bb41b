namespace Vexils.World.Characters;

public partial class Character
{
    public void ChangeShipRelation(Character ship, RelationChange relationChange, Percent changePercent)
    {
        if (Judge(relationChange, ship.relations.ToActor(this), changePercent) is not var (setTo, changeBy))
            return;

        if (setTo is { } value)
            ship.relations.SetRelationToVexil(this, value);
        else if (changeBy is { } delta)
            ship.relations.ChangeRelation(this, delta);

        if (isPlayer)
            ship.relations.CalculateToActor(this);
    }

    public void ChangePlanetRelation(Planet planet, RelationChange relationChange, Percent changePercent)
    {
        if (Judge(relationChange, planet.RelationToActor(this), changePercent) is not var (setTo, changeBy))
            return;

        if (setTo is { } value)
            planet.SetRelationToVexil(this, value);
        else if (changeBy is { } delta)
            planet.ChangeRelation(this, delta);

        if (isPlayer)
            planet.RecalculateRelation(this);
    }

    public void ChangeGlobalRelationsShips(RelationChange relationChange, Percent changePercent, TShipType[] shipTypes)
    {
        foreach (var actor in Galaxy.Instance.allActors.Where(actor => shipTypes.Contains(actor.shipType)))
            ChangeShipRelation(actor, relationChange, changePercent);
    }

    public void ChangeGlobalRelationsPlanets(
        Constellation scope, RelationChange relationChange, Percent changePercent, GoodHashSet<OwnerType> ownerSet) =>
        ChangePlanetRelations(planet => planet.star.constellation == scope, relationChange, changePercent, ownerSet);

    public void ChangeGlobalRelationsPlanets(
        Star scope, RelationChange relationChange, Percent changePercent, GoodHashSet<OwnerType> ownerSet) =>
        ChangePlanetRelations(planet => planet.star == scope, relationChange, changePercent, ownerSet);

    /// <summary>Accepting a sentence wipes the slate: the planet turns neutral, and its side's hunters stop.</summary>
    public void PrisonSetNormalRelations(Planet planet)
    {
        var kills = KillsIn(planet.star);
        kills[(int)StarOwners.Normals] = 0;
        kills[(int)StarOwners.Pirates] = 0;
        JudgeOf(planet).SetRelationToVexil(this, Relation.AverageNormal);
        MollifyConstellation(planet);
        foreach (var hunter in CurrentStar.allActorsReadOnly.Where(actor => actor.KeepsOrder()
            && actor.owner == OwnerType.PirateClan == (planet.owner == OwnerType.PirateClan)))
        {
            hunter.TruceWithActor(this);
        }
    }

    public void PrisonUpgradeRelationFromNormalToGood(Planet planet)
    {
        ChangePlanetRelation(JudgeOf(planet), RelationChange.RelationsPercentAdd, 35);
        MollifyConstellation(planet);
    }

    /// <summary>What it costs the player to threaten this actor for money or goods.</summary>
    public void MoneyGoodsChangeRelation(Character player)
    {
        if (!IsNormalShip())
            return;

        var (ownLoss, homeLoss, infamy) = shipType switch
        {
            TShipType.Vexil => (15, 5, 2),
            TShipType.Transport => (15, 2, 2),
            TShipType.Pirate => (15, 1, 1),
            _ => (5, 0, 4),
        };
        ChangeRelationOpenly(player, -ownLoss);
        if (homeLoss > 0 && ship.homePlanet is { } home)
        {
            var before = home.RelationToActorType(player);
            home.ChangeRelation(player, -homeLoss);
            home.RecalculateRelation(player);
            var after = home.RelationToActorType(player);
            if (after != before)
                EventManager.FireEvent(new PlanetChangeRelationEvent(home, before, after));
        }

        player.AddStatusOperation(StatusType.Pirate, (byte)infamy);
    }

    public void ExtortionAndChangeRelations(Character actor)
    {
        relations.ChangeRelation(actor, -5);
        actor.AddStatusOperation(StatusType.Pirate, 2);
    }

    /// <returns>The relation to set or the amount to change it by; null when it is as it should be.</returns>
    private static (int? SetTo, int? ChangeBy)? Judge(RelationChange change, int current, int percent)
    {
        const int Bad = Relation.AverageBad;
        return change switch
        {
            RelationChange.RelationsToMin => current <= percent ? null : (percent, null),
            RelationChange.RelationsToMax => current >= percent ? null : (percent, null),
            RelationChange.RelationsPercentAdd => (null, percent),
            RelationChange.RelationsPercentDec => (null, -percent),
            RelationChange.RelationsPercentDecToBad when current > Bad =>
                current - percent < Bad ? (Bad, null) : (null, -percent),
            _ => (null, null),
        };
    }

    /// <summary>The clan's planets leave judgement to their capital.</summary>
    private static Planet JudgeOf(Planet planet) => planet.owner == OwnerType.PirateClan
        ? ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet ?? planet
        : planet;

    private bool KeepsOrder() =>
        shipType == TShipType.Warrior || (shipType == TShipType.Pirate && pirateType != PirateType.Scavenger);

    private void MollifyConstellation(Planet planet)
    {
        if (planet.owner != OwnerType.PirateClan)
        {
            var races = OwnerConfig.Instance.GetOwnersSetAlignedWith(StarOwners.Normals);
            ChangeGlobalRelationsPlanets(CurrentStar.constellation, RelationChange.RelationsPercentAdd, 15, races);
        }
    }

    private void ChangePlanetRelations(
        Func<Planet, bool> inScope, RelationChange change, Percent percent, GoodHashSet<OwnerType> owners)
    {
        if (shipType != TShipType.Vexil)
            return;

        foreach (var planet in Galaxy.Instance.starList.SelectMany(static star => star.planetList).Where(inScope))
        {
            if (owners.Contains(planet.owner) && planet.inNormalOwner)
                ChangePlanetRelation(planet, change, percent);
        }

        if (isPlayer)
            Achievements.Inc(AchievementType.HATER);
    }

    private void ChangeRelationOpenly(Character towards, int delta)
    {
        var before = relations.ToActorType(towards);
        relations.ChangeRelationAndUpdateCache(towards, delta);
        var after = relations.ToActorType(towards);
        if (after != before)
            EventManager.FireEvent(new ActorChangeRelationEvent(this, before, after));
    }
}
