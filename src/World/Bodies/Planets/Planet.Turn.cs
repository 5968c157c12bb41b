namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    private const int MaxVexils = 63, LeastVexilsOnMap = 2;

    /// <summary>Captains roam the whole galaxy, and the player would have nobody to hire.</summary>
    private bool IsMapForsaken => star.VisibleOnMap && LeastVexilsOnMap > Galaxy.Instance.allVexils.Count(vexil =>
        vexil is { isPlayer: false, masterPartner: null, CurrentStar.VisibleOnMap: true });

    public void Turn(int day)
    {
        using var timed = PerfTimerManager.Measure(PerfTimerType.PlanetTurn);
        warriors.RemoveAll(static warrior => warrior is not { isAlive: true });
        landedActors.RemoveAll(static actor => actor is not { isAlive: true });
        isQuestGivenAtThisDay = false;
        wasCalculateQuestDelts = false;
        AttackFirstIntruder();
        KeepAngleInRange();

        try
        {
            if (owner == OwnerType.Rurer)
                RurerPlanetTurn();
            else if (owner == OwnerType.PirateClan)
                PirateClanPlanetTurn();
            else if (owner != OwnerType.None)
                NormalPlanetTurn();

            if (Draw() < 0.01f)
                rnd = rndOut;
            MyRnd.NextRndChange(ref rnd);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.GameLogic, error, "{0}: {1}", this, error.Message);
        }
    }

    private void NormalPlanetTurn()
    {
        GrowPopulation();
        CreateDifferentSituation();
        GoodsCostCnt();
        CollectTaxes();
        if (!isMainPiratePlanet && !star.OverpopulatedForBorn)
        {
            if (!InPirateConstellation)
                BuildCivilianShips();
            BuildWarships();
        }

        if (star.status.owners != StarOwners.Klings)
            OpenInventions();
        ChangeEquipmentsInEquipmentShop();

        if (Alert())
            ScrambleWarriors();
        else
            KeepUpWarriors();
    }

    private void GrowPopulation() => peopleCnt +=
        peopleCnt > MaxPeopleCnt() ? GalaxyGenerator.Instance.ConstPeopleGrowth : (int)(peopleCnt * 0.02f);

    private void CollectTaxes() => money += (int)(peopleCnt * EconomyConfig.Instance.kPeopleMoney);

    private int ShipsInStar(TShipType kind) => star.shipTypeCount[(int)kind];

    private static int TransportsWanted(Galaxy galaxy) =>
        9 * galaxy.CntOwnersSystem(StarOwners.Normals) + 3 * galaxy.CntOwnersSystem(StarOwners.Pirates);

    private void BuildCivilianShips()
    {
        var galaxy = Galaxy.Instance;
        int freeStars = galaxy.CntOwnersSystem(StarOwners.Normals);
        int vexils = galaxy.allVexils.Count;
        if (vexils < MaxVexils && ShipsInStar(TShipType.Vexil) == 0
            && (IsMapForsaken || (vexils < freeStars * 1.5f && Draw() < 0.04f)))
        {
            BuyVexil(100);
        }

        TryToBuyTransport(TransportsWanted(galaxy), chance: 0.05f, perPlanet: 2);

        float tolerance = RaceInfo.kRelationsToStatus[(int)StatusType.Pirate] / 10;
        if (ShipsInStar(TShipType.Pirate) <= 1 && galaxy.pirateCnt < freeStars && Draw() < tolerance * tolerance)
            BuyPirate(100);
    }

    private void TryToBuyTransport(int wantedInGalaxy, float chance, int perPlanet)
    {
        if (ShipsInStar(TShipType.Transport) <= 4
            && Galaxy.Instance.transportCnt < wantedInGalaxy
            && Draw() < chance
            && transportCnt < perPlanet)
            BuyTransport(HullType.Vexil, 100);
    }

    private void BuildWarships()
    {
        var galaxy = Galaxy.Instance;
        float urgency = galaxy.CntOwnersSystem(StarOwners.Normals) < 2 ? 2 : 1;
        if (Draw() >= urgency * 0.01f)
            return;

        if (warriorCnt < urgency * ByRadius(1, 3))
            BuyWarrior(100);
        else if (galaxy.flagmansToBuild[(int)race] >= 1 && Draw() < 0.1f)
            BuyBigWarrior(200);
    }
}
