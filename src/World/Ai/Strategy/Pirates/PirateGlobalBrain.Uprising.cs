namespace Vexils.World.Ai.Strategy.Pirates;

// Now and then the clan arms a few ships at a pirate base deep in the coalition's space.
public sealed partial class PirateGlobalBrain
{
    private static float SystemLocationValue(Star star) =>
        GameUtils.PortionInDiapason(Neighbourhood.Score(star, normals: 2, klings: -1, pirates: -2), -20, 20, 5, 20);

    private static SpaceBase? FindHideout(Star star)
    {
        if (star.status.owners != StarOwners.Normals
            || star.status.battle
            || star.IsNoComeRurer()
            || GameScenario.ScriptNoComeRurer(star)
            || star.allActorsList.Exists(actor => actor.IsInvader))
            return null;

        return star.spaceBases.FindLast(station => station is { shipType: TShipType.PirateBase, scriptShip: null });
    }

    private static Character ArmClanWarrior(Planet planet)
    {
        OwnerType realOwner = planet.owner;
        planet.owner = OwnerType.PirateClan;
        try
        {
            return planet.BuyWarrior(100);
        }
        finally
        {
            planet.owner = realOwner;
        }
    }

    private void PiratesSpawnFromPB(Galaxy galaxy)
    {
        if (!IsTimeForUprising(galaxy)
            || galaxy.starList.Select(FindHideout).OfType<SpaceBase>().MaxBy(Promise) is not { } hideout)
            return;

        Star star = hideout.CurrentStar;
        for (int armed = 0; !star.OverpopulatedForBorn && armed < MyRnd.RndOut(1, 3, ref rndOut); armed++)
        {
            if (star.RandomResidentialPlanet() is not { } planet)
                return;

            Character warrior = ArmClanWarrior(planet);
            hideout.TakeOverNewborn(warrior);
            warrior.FDesireConflict = 1;
        }

        WarnOfAttack(star);
    }

    private bool IsTimeForUprising(Galaxy galaxy)
    {
        int aggression = galaxy.PirateAggroDiff;
        if (galaxy.pirateWinType == 5 || galaxy.turn % (50 - 5 * Maths.Round(aggression * 0.125f)) != 0)
            return false;

        float chance = (aggression + 12)
            * GameUtils.PortionInDiapason(galaxy.CoalPirateFrac(), 0.3f, 3, 0.1f, 1)
            * GameUtils.PortionInDiapason(galaxy.warDeltaWin[(int)StarOwners.Pirates], 0, 5, 1, 0.3f);
        return Maths.Round(chance) >= MyRnd.RndOut(1, 100, ref rndOut);
    }

    private float Promise(SpaceBase hideout)
    {
        Star star = hideout.CurrentStar;
        int witnesses = star.allActorsList.Count(
            actor => !actor.IsSpaceBase() || !GameConst.Instance.RuinsAllowed(actor.shipType, StarOwners.Pirates));
        return SystemLocationValue(star) / (2 * witnesses + 10) * MyRnd.RndOut(10, 15, ref rndOut);
    }
}
