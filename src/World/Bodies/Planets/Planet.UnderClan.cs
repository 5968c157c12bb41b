namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    private bool RaisesElite => InPirateConstellation && !Galaxy.Instance.IsClanSubdued;

    private void PirateClanPlanetTurn()
    {
        GrowPopulation();
        GoodsCostCnt();
        CollectTaxes();

        var galaxy = Galaxy.Instance;
        if (galaxy.zodireNewResearch == galaxy.GetStarIndex(star)
            && ServiceLocator.Get<IDominatorService>().zodire is { } zodire)
        {
            if (zodire.CurrentStar == star)
                ServeZodire();
        }
        else if (!star.OverpopulatedForBorn)
        {
            BuildClanShips(galaxy);
        }

        if (Draw() < 0.85f || isMainPiratePlanet)
            OpenInventions();
        if (Draw() < 0.5f || isMainPiratePlanet)
            ChangeEquipmentsInEquipmentShop();
    }

    private void ServeZodire()
    {
        if (HasRoomForKlings)
            TryToBuyDomik();
        OpenInventions();
        foreach (var actor in star.allActorsList)
        {
            if (actor.owner == OwnerType.Rurer && actor.port == this && Draw() < 0.2f)
                goverment = (GovermentType)MyRnd.RndOut(0, (int)GovermentType.Democracy, ref rndOut);
        }
    }

    private void BuildClanShips(Galaxy galaxy)
    {
        var plan = new ClanShipbuilding(star, galaxy);
        int pirates = star.CntPowerPirate(false, out _, calcWarriors: false, calcPirates: true);
        int fighters = star.CntPowerPirate(false, out _, calcWarriors: true, calcPirates: false);
        int clanStars = galaxy.CntOwnersSystem(StarOwners.Pirates);

        if (pirates < 3 * plan.PirateQuota
            && galaxy.piratesClanCnt < (6 * plan.WarriorQuota + 3 * plan.PirateQuota) * clanStars
            && Draw() < plan.PiratePace / Math.Max(pirates / 9f, 1) * 0.02f)
            Strengthen(BuyPirate(100), plan.PirateQuota, maxRounds: 9);

        if (fighters < 7 * plan.WarriorQuota
            && Draw() < plan.WarriorPace / Math.Max(fighters / 21f, 1) * 0.05f
            && !star.OverpopulatedForBorn)
            Strengthen(BuyWarrior(plan.MoneyFactor), plan.WarriorQuota, maxRounds: 99);

        if (InPirateConstellation || fighters == 0 || star.OverpopulatedForBorn)
            return;

        if (galaxy.coalitionDefeatedTurn > 0)
            TryToBuyTransport(5 * clanStars, chance: 0.05f, perPlanet: 2);
        else
            TryToBuyTransport(TransportsWanted(galaxy), chance: 0.02f, perPlanet: 1);
    }

    /// <summary>The clan's own sector answers pressure with better ships.</summary>
    private void Strengthen(Character pirate, float pressure, int maxRounds)
    {
        if (!RaisesElite)
            return;

        for (int round = 0; round < maxRounds && pressure > 1; round++, pressure *= 0.85f)
        {
            pirate.ImproveItems();
            pirate.IncPoints(pirate.propExp / 7, ExpType.Misc);
            pirate.propMoney = pirate.propMoney / 7 * 8;
        }

        for (int refit = 0; refit < 3; refit++)
            pirate.Refit();
    }
}
